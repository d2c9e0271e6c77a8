namespace Veylorn;

/// <summary>The request board of the total war: the targets of each difficulty.</summary>
public sealed class TotalWarTargetData
{
    public TotalWarTargetInfo?[]?[]? targetInfo;

    /// <summary>Takes one list of targets for each difficulty; those that the answer leaves out stay.</summary>
    public void setData(List<object?> list)
    {
        if (list.Count == 0)
            return;
        var groups = targetInfo is null ? new TotalWarTargetInfo?[]?[list.Count] : [.. targetInfo];
        for (var difficulty = 0; difficulty < Math.Min(list.Count, groups.Length); difficulty++)
        {
            groups[difficulty] = Json.ToObjectArray2<TotalWarTargetInfo>(list[difficulty]);
            foreach (var target in groups[difficulty] ?? [])
                target?.difficulty = difficulty;
        }
        targetInfo = groups;
    }

    public TotalWarTargetInfo? getTargetInfo(int targetID) =>
        targetInfo?.SelectMany(group => group ?? []).FirstOrDefault(target => target?.target_id == targetID);
}
