namespace Veylorn;

/// <summary>The chart of all stories.</summary>
[Unbuilt("the chart")]
public sealed partial class PanelStoryChart
{
    /// <summary>It opens on the characters' own quests.</summary>
    public static bool CharaQuestOpenFlag;
}
