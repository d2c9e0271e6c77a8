namespace Veylorn;

/// <summary>The characters that an area favours now; -1 favours any.</summary>
public sealed class PickUpArea
{
    public int location_id, home, jobtype, weapontype;
    public string text = "";
}

public sealed class SearchLimitItem
{
    public int id;
    public TreasureKind type;
    public int val;
}

/// <summary>How many of its limited items an area has given.</summary>
public sealed class SearchLimitItemList
{
    public int location_id;
    public SearchLimitItem[]? list;
}

/// <summary>The character that the list of searches shows.</summary>
public sealed class SearchBanner
{
    public string file = "", text = "";
}

/// <summary>The areas that were opened by sending characters.</summary>
public sealed class SearchMaterialInfo
{
    public int[]? open_locations;

    public void FromJSONDictionary(Dictionary<string, object?>? dic) =>
        open_locations = Json.ToConvertArrayInt32(dic?.GetValueOrDefault("open_locations")) ?? open_locations;
}
