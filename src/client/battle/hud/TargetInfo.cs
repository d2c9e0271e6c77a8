namespace Veylorn;

/// <summary>An enemy that gives event points.</summary>
[Unbuilt("the treasure targets of the result screen")]
public sealed partial class TargetInfo
{
    public enum TargetType { Normal, Rare, MAX }
}
