namespace Veylorn;

// Who likes which present most.
public sealed partial class BelovedItem
{
    /// <summary>Stands in filters for the characters without a favourite.</summary>
    public const int PresentItemNone = -1;

    public BelovedItemInfo? GetBelovedItemInfoByCharaId(int cid) => itemList?.FirstOrDefault(item => item.IsFavoritePresent(cid));

    /// <summary>The presents by which card lists can be filtered, in the order of their buttons.</summary>
    public Dictionary<int, string> GetPresentItemFilterIndexNameList()
    {
        var names = new Dictionary<int, string> { [PresentItemNone] = "沒喜歡的物品" };
        foreach (var present in itemList ?? [])
            if (present.cid_list is not [] && DataManager.item.find(present.item_id) is { } item)
                names.TryAdd(present.item_id, item.name ?? "");
        return names;
    }
}
