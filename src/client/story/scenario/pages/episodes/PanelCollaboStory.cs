/*
 * Gives the side story page its guest episodes, its category and a static marked quest, which is
 * not tied to one page object.
 */
namespace Veylorn;

/// <summary>The side stories with guests from other worlds.</summary>
public sealed class PanelCollaboStory : SideStoryPage
{
    public static int _targetQuestID = -1;

    protected override int TargetQuestID { get => _targetQuestID; set => _targetQuestID = value; }
    protected override EpisodeList[] Stories => DataManager.episode.getCollaboStoryEpisode();
    protected override PanelScenario.ScenarioType Category => PanelScenario.ScenarioType.CollaboStory;
}
