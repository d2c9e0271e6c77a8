/*
 * Lets the tower's flow run on without these two views: the rule bar ignores its input, and the
 * detail window reports itself closed as soon as it is opened.
 */
namespace Veylorn;

[Unbuilt("the rules of a floor, as the quest's bar shows them")]
public sealed partial class TowerFloorRule : Component
{
    public void Initialize(SceneObject owner) { }
    public void SetRules(LimitBattleData[]? rules) { }
}

[Unbuilt("the window")]
public sealed partial class PanelTowerDetailWindow : Component
{
    public static PanelTowerDetailWindow? Create(SceneObject parent) => new SceneObject("Panel_TowerDetailWindow", parent).Add<PanelTowerDetailWindow>();
    /// <summary>
    /// Calls closed before returning, so whatever the callback uses must be ready before the call.
    /// </summary>
    public void Open(SceneObject owner, int questNo, TowerFloorQuestSetting quest, Action closed) => closed();
    public void Dismiss(bool destroy) => Object.Destroy();
}
