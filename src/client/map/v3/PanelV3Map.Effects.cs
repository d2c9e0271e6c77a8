namespace Veylorn;

// Hands the effects after a battle to whichever screen is there to play them.
public sealed partial class PanelV3Map
{
    /// <summary>The list of quests that is on the screen.</summary>
    public IQuestListEffects? QuestList => _panelV3Town?.QuestList ?? (IQuestListEffects?)_panelEventArea ?? _panelUniverseQuestArea;

    public PanelTower? Tower => _panelTower;

    public bool IsTween() => _panelV3Area?.IsTween() == true;
    public void PlayNextEffect(int town_id) => _panelV3Area?.PlayNextEffect(town_id);
    public void SetNextActive(int town_id, bool enable) => _panelV3Area?.SetNextActive(town_id, enable);
    public void PlayTweenPos(int town_id) => _panelV3Area?.PlayTweenPos(town_id);
    public void SetTownPos(int town_id) => _panelV3Area?.SetTownPos(town_id);
}
