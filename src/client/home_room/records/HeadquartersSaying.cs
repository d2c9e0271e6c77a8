namespace Veylorn;

/// <summary>What each character says alone in the headquarters.</summary>
public sealed partial class HeadquartersSaying
{
    public HeadquartersSayingInfo[]? sayingInfo { get; private set; }

    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        sayingInfo = Json.ReadRows<HeadquartersSayingInfo>(dic, "head_quarter_saying_info") ?? sayingInfo;

    public HeadquartersSayingInfo? GetSayingInfo(int cid) => Array.Find(sayingInfo ?? [], info => info.cid == cid);

    public void Clear() => sayingInfo = null;
}

public sealed class HeadquartersSayingInfo
{
    public int cid;
    public HeadquartersSayingList[]? head_quarter_saying_list;

    /// <summary>The room knows no grades: the first list is all that is ever said.</summary>
    public string[] Lines => head_quarter_saying_list is [{ saying: { } lines }, ..] ? lines : [];
}

public sealed class HeadquartersSayingList
{
    public string[]? saying;
}
