namespace Veylorn;

/// <summary>The window about the headquarters' rank.</summary>
[Unbuilt("the window")]
public sealed partial class HeadquartersRankInfo : Component
{
    public static HeadquartersHome.RankupReward? NextRankReward;
}
