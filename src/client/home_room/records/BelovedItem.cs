/*
 * Keeps the presents that can be given to characters and sorts those now on offer.
 * FromJSONDictionary reads the items and marks those with a boom period. MakeList then splits the
 * open ones into the boom list and the normal list by the server's time. The lookups by item id
 * read these two lists, not itemList, so they need MakeList after a load and again when an offer
 * opens or a period begins or ends.
 */
namespace Veylorn;

/// <summary>The presents for characters.</summary>
public sealed partial class BelovedItem
{
    public BelovedItemInfo[]? itemList { get; private set; }

    /// <summary>What is on offer, as of the last <see cref="MakeList"/>: each item stands in one of the two.</summary>
    public List<BelovedItemInfo> itemNormalList { get; } = [];
    public List<BelovedItemInfo> itemBoomList { get; } = [];

    /// <summary>
    /// Lists are cleared and refilled in place, so a reference to either one stays valid. A boom
    /// item outside its period goes to the normal list, and an item not yet open to neither.
    /// </summary>
    public void MakeList()
    {
        itemNormalList.Clear();
        itemBoomList.Clear();
        foreach (var item in (itemList ?? []).Where(static item => item.IsOpen()))
            (item.IsBoomItem() && item.IsEnable() ? itemBoomList : itemNormalList).Add(item);
    }

    public bool IsBoom() => itemBoomList.Count > 0;

    /// <summary>Only the first one counts; 0 without any.</summary>
    public int GetBoomItem() => IsBoom() ? itemBoomList[0].item_id : 0;
    /// <summary>
    /// Compares the id with the head of the boom list alone, in keeping with GetBoomItem.
    /// </summary>
    public BelovedItemInfo? GetBoomItemInfo(int id) => IsBoom() && GetBoomItem() == id ? itemBoomList[0] : null;
    public BelovedItemInfo? GetItemInfo(int id) => itemNormalList.Find(item => item.item_id == id);
    /// <summary>
    /// Looks in the normal list first, then at the boom item; 0 when neither has the id.
    /// </summary>
    public int GetRarity(int id) => (GetItemInfo(id) ?? GetBoomItemInfo(id))?.grade ?? 0;

    public void FromJSONDictionary(Dictionary<string, object?> dic)
    {
        if (Json.ReadRows<BelovedItemInfo>(dic, "beloved_item_info") is not { } items)
            return;
        // The boom data is entered before the items are published, so itemList does not show them
        // half filled. Without an item table the old list stays.
        SetBoomParam(items, Json.ReadRows<BelovedBoomInfo>(dic, "boom_beloved_item_info") ?? []);
        itemList = items;
    }

    /// <summary>
    /// The two offer lists keep their entries until the next MakeList, which then empties them.
    /// </summary>
    public void Clear() => itemList = null;

    static void SetBoomParam(BelovedItemInfo[] items, BelovedBoomInfo[] booms)
    {
        // When several rows name the same item, the last one decides its period.
        foreach (var boom in booms)
            foreach (var item in items.Where(item => item.item_id == boom.item_id))
                (item.boom, item.start, item.end) = (true, boom.start, boom.end);
    }
}

public sealed class BelovedItemInfo : IComparable<BelovedItemInfo>
{
    public int item_id;
    /// <summary>The rarity.</summary>
    public int grade;
    public string text = "";
    /// <summary>Who likes it most, and where it is found.</summary>
    public int[]? cid_list, quest_id_list;
    /// <summary>Offered from then on.</summary>
    public long open;
    /// <summary>Worth more within these server times.</summary>
    public bool boom;
    public long start, end;

    public bool IsOpen() => DataManager.getServerTime() >= open;
    /// <summary>
    /// Both ends belong to the period, and the time is read once so that both comparisons use the
    /// same moment.
    /// </summary>
    public bool IsEnable() => DataManager.getServerTime() is var now && start <= now && now <= end;
    public bool IsBoomItem() => boom;
    public bool IsFavoritePresent(int cid) => cid_list?.Contains(cid) ?? false;
    /// <summary>
    /// The first quest of the list, or 0 when it is empty or missing.
    /// </summary>
    public int GetAvailableQuest() => quest_id_list is [var first, ..] ? first : 0;
    public string GetPeriod() => $"{DataManager.getDateTime((int)start):M月d日 H:mm}～{DataManager.getDateTime((int)end):M月d日 H:mm}";
    /// <summary>
    /// Orders by rarity, then by id: grade 2 with id 9 comes before grade 3 with id 1. Null sorts
    /// before any item.
    /// </summary>
    public int CompareTo(BelovedItemInfo? other) => other is null ? 1 : (grade, item_id).CompareTo((other.grade, other.item_id));
}

sealed class BelovedBoomInfo
{
    public int item_id;
    public long start, end;
}
