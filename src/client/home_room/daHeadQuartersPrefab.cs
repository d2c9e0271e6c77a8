namespace Veylorn;

/// <summary>Which model the main room wears in which season.</summary>
public sealed partial class daHeadQuartersPrefab
{
    public HeadQuartersPrefabData[]? headQuartersPrefabDataList { get; private set; }

    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        headQuartersPrefabDataList = Json.ReadRows<HeadQuartersPrefabData>(dic, "head_quarters_prefab") ?? headQuartersPrefabDataList;

    public void clear() => headQuartersPrefabDataList = null;
}

public sealed class HeadQuartersPrefabData
{
    public string prefab = "";
    /// <summary>Unix seconds, both included.</summary>
    public int start, end;
}
