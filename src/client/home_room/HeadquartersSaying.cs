/*
 * Keeps each character's lines as rows read from a dictionary, until Clear drops them or another
 * read replaces them.
 */
namespace Veylorn;

/// <summary>What each character says alone in the headquarters.</summary>
[Unbuilt("the choice of a line")]
public sealed partial class HeadquartersSaying
{
    public HeadquartersSayingInfo[]? sayingInfo { get; private set; }

    /// <summary>
    /// When the key yields no rows, the previous lines stay.
    /// </summary>
    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        sayingInfo = Json.ReadRows<HeadquartersSayingInfo>(dic, "head_quarter_saying_info") ?? sayingInfo;

    public void Clear() => sayingInfo = null;
}

public sealed class HeadquartersSayingInfo
{
    public int cid;
    public HeadquartersSayingList[]? head_quarter_saying_list;
}

public sealed class HeadquartersSayingList
{
    public string[]? saying;
}
