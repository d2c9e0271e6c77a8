namespace Veylorn;

/// <summary>Stands in for every kind of story that has no template yet.</summary>
[Unbuilt("the pages of events, chain stories, characters and the other books")]
public sealed class PanelBlankStory : PanelScenarioBase
{
    PanelScenario.ScenarioType _category;

    public static PanelBlankStory Create(PanelScenario.ScenarioType category, SceneObject parent)
    {
        var page = new SceneObject($"Panel{category}", parent).Add<PanelBlankStory>();
        page._category = category;
        return page;
    }

    public override void SetScenarioPage()
    {
        Log.Unbuilt();
        _panelScenario.SetCategory(_category);
    }
}

[Unbuilt("the page")]
public sealed partial class PanelCampaign
{
    public static int _targetQuestID = -1;
}

[Unbuilt("the page")]
public sealed partial class PanelVeylorn
{
    public static int _targetEventID = -1;
}
