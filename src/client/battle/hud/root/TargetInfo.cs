namespace Veylorn;

/// <summary>An enemy that gives event points.</summary>
[Unbuilt("the treasure targets of the result screen")]
public sealed partial class TargetInfo
{
    public enum TargetType { Normal, Rare, MAX }

    /// <summary>What the result tells of them: the kind of points, and how many enemies of each type were beaten.</summary>
    public sealed class TargetTreasure
    {
        public int point_id, normal, rare;
    }
}
