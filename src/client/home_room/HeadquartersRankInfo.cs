namespace Veylorn;

/// <summary>The window about the headquarters' rank.</summary>
[Unbuilt("the window")]
public sealed partial class HeadquartersRankInfo : Component
{
    public static HeadquartersHome.RankupReward? NextRankReward;

    /// <summary>Shows the rank on the label of its grade; false when none has it.</summary>
    public static bool DecideRankGradeLabel(Label[] labels) => false;
}
