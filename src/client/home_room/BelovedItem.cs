namespace Veylorn;

/// <summary>The presents for characters.</summary>
[Unbuilt("which presents are offered")]
public sealed partial class BelovedItem
{
    public BelovedItemInfo[]? itemList { get; private set; }

    public void FromJSONDictionary(Dictionary<string, object?> dic)
    {
        if (Json.ReadRows<BelovedItemInfo>(dic, "beloved_item_info") is not { } items)
            return;
        foreach (var boom in Json.ReadRows<BelovedBoomInfo>(dic, "boom_beloved_item_info") ?? [])
            foreach (var item in items.Where(item => item.item_id == boom.item_id))
                (item.boom, item.start, item.end) = (true, boom.start, boom.end);
        itemList = items;
    }

    public void Clear() => itemList = null;
}

public sealed class BelovedItemInfo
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
}

sealed class BelovedBoomInfo
{
    public int item_id;
    public long start, end;
}
