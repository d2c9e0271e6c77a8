namespace Veylorn;

/// <summary>The state of the headquarters.</summary>
[Unbuilt("all but the rank")]
public sealed partial class HeadquartersHome
{
    public int lv;

    public int Rank => Math.Max(1, lv);
}
