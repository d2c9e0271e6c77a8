/*
 * Feeds SideStoryPage with the side stories and their menu category, and keeps the chosen quest in
 * a static field that outlives the page object.
 */
namespace Veylorn;

/// <summary>The side stories of this world.</summary>
public sealed class PanelSideStory : SideStoryPage
{
    public static int _targetQuestID = -1;

    protected override int TargetQuestID { get => _targetQuestID; set => _targetQuestID = value; }
    protected override EpisodeList[] Stories => DataManager.episode.getSideStoryEpisode();
    protected override PanelScenario.ScenarioType Category => PanelScenario.ScenarioType.SideStory;
}
