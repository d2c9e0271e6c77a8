/*
 * Gives battle code one place to reach the panels, the drag marker and the textures. The getters
 * return the public fields as they stand, so these must be assigned before a getter's result is of
 * use. The calls for input, tips, time counters and the drama chain have empty bodies or fixed
 * answers, so their order leaves no trace.
 */
namespace Veylorn;

[Unbuilt("only the members that others call")]
public sealed partial class InterfaceManager : Component
{
    public enum BaseType { kNONE, kGOLD, kSILVER, kBRONZE }
    public DragMarker _dragMarker;
    public PanelBattleGUI _panelBattleGUI;
    public PanelCharaInfo _panelCharaInfo;
    public PanelManaGage _panelManaGage;
    public CharaTexManager _charaTexMgr;
    public SceneObject _UIRoot, _transformIndicator;
    /// <summary>
    /// The answer is null on each call, and the nullable return type makes callers reckon with
    /// that.
    /// </summary>
    public static InterfaceManager? Get() => null;
    public static StatusGage? CreateStatusGage() => null;
    public PanelBattleGUI GetBattleGUI() => _panelBattleGUI;
    public PanelCharaInfo GetCharaInfo() => _panelCharaInfo;
    public PanelManaGage GetManaGagePanel() => _panelManaGage;
    public CharaTexManager GetCharaTexManager() => _charaTexMgr;
    public SceneObject GetParentIndicator() => _transformIndicator;
    public void ReturnStatusGage(StatusGage gauge) { }
    public void EnableInput(bool enableTouch, bool enableMenu, bool enableSPButton, bool bResetDrag, bool enableISButton) { }
    public void SetTutorialTouch(bool enable) { }
    public void SetTutorialSPButton(bool enable) { }
    public void SetTutorialMenuButton(bool enable) { }
    public void SetTimeCounter(float time, float pretime) { }
    public void SetTimeCounterCasino(int ntime, int npretime, int ngold_time, int nsilver_time) { }
    public bool setBaseType(BaseType type) => default;
    public bool setBaseColor(BaseType type, Color color) => default;
    public void hideTimeCounter() { }
    public void ShowTips() { }
    public void ShowChanceDirection() { }
    public void HideTips() { }
    public void ShowBattleStart() { }
    /// <summary>
    /// Code that waits for the tips to go can carry on at its first look.
    /// </summary>
    public bool IsHideTips() => true;
    public void SetDefaultFastButton() { }
    public void SetDefaultAutoButton() { }
    public bool isDispBattleDramaChain() => default;
    public void startBattleDramaChain() { }
    public void setLifeTimeBattleDramaChain(float time) { }
    public void destroyBattleDramaChain() { }
    public void ResetVeylornSkill() { }
    public void OnClickSpSkill() { }
}
