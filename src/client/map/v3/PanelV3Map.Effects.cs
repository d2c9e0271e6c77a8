namespace Veylorn;

// Hands the effects after a battle to whichever screen is there to play them.
public sealed partial class PanelV3Map
{
    /// <summary>The list of quests that is on the screen.</summary>
    public IQuestListEffects? QuestList => _panelV3Town?.QuestList ?? (IQuestListEffects?)_panelEventArea ?? _panelUniverseQuestArea;


    public bool HasArea => _panelV3Area;
    public bool HasTower => _panelTower;

    public bool IsTween() => _panelV3Area?.AreaMap.isTween == true;
    public void PlayNextEffect(int town_id) => _panelV3Area?.AreaMap.PlayNextEffect(town_id);
    public void SetNextActive(int town_id, bool enable) => _panelV3Area?.AreaMap.SetNextActive(town_id, enable);
    public void PlayTweenPos(int town_id) => _panelV3Area?.AreaMap.PlayTweenPos(town_id);
    public void SetTownPos(int town_id) => _panelV3Area?.AreaMap.UpdatePos(town_id);

    public void PlayTowerQuestClearEffect() => _panelTower?.PlayTowerQuestClearEffect();
    public void PlayTowerQuestNextEffect() => _panelTower?.PlayTowerQuestNextEffect();
    public void SetFinishGetTowerQuestReward() => _panelTower?.SetFinishGetQuestReward();
    public void SetFinishGetTowerFloorReward() => _panelTower?.SetFinishGetFloorReward();

    // A tower that has gone keeps nobody waiting.
    public bool IsFinishTowerQuestClearEffect() => _panelTower?.IsFinishTowerQuestClearEffect() != false;
    public bool IsFinishTowerFloorEffect() => _panelTower?.IsFinishTowerFloorEffect() != false;
    public bool IsFinishTowerFloorClearEffect() => _panelTower?.IsPlayingFloorClearEffect() != true;
    public bool IsFinishTowerFloorUpdate() => _panelTower?.IsFinishTowerFloorUpdate() != false;
}
