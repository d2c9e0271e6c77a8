namespace Veylorn;

/// <summary>One of the items that make the party stronger.</summary>
[Unbuilt("the row")]
public sealed partial class StrengthItem : Component
{
    public int GetItemCode() => 0;
}
