/*
 * Answers the tower's callers with constants: questions about finished effects get yes, those
 * about dialogs or playing effects get no, so a caller that polls is not held up. Create gives
 * null, so its callers must manage without a panel.
 */
namespace Veylorn;

/// <summary>The tower's top view and its floors.</summary>
[Unbuilt("the panel")]
public sealed partial class PanelTower : Component
{
    public static PanelTower? Create(SceneObject parent) => null;
    public void Initialize(SceneObject owner, SceneObject root3D, PanelNotify? notices, TowerMaster? master, bool isFirst) => Log.Unbuilt();
    public bool IsSpDramaWait() => false;
    /// <summary>
    /// TowerFloor obeys the back button only if this is true and IsOpenSomeDialog is false.
    /// </summary>
    public bool IsStateWait() => true;
    public bool IsOpenSomeDialog() => false;
    public bool IsOverCardNum() => false;
    /// <summary>
    /// Runs the callback with true before returning, whatever the type.
    /// </summary>
    public void CheckPresentBoxRecommend(PresentCommonUtil.CheckBoxSizeType type, Action<bool> callback) => callback(true);
    public void PlayTowerQuestClearEffect() => Log.Unbuilt();
    public void PlayTowerQuestNextEffect() => Log.Unbuilt();
    public void SetFinishGetTowerQuestReward() => Log.Unbuilt();
    public void SetFinishGetTowerFloorReward() => Log.Unbuilt();
    public bool IsFinishTowerQuestClearEffect() => true;
    public bool IsFinishTowerFloorEffect() => true;
    public bool IsPlayingFloorClearEffect() => false;
    public bool IsFinishTowerFloorUpdate() => true;
}
