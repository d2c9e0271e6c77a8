/*
 * Gives the battle one point of access to its interface, through the instance that Get finds in
 * _mgr. EnableInput stores what the battle asks for and puts it on the buttons, with the
 * tutorial's masks laid over touch and skill. A loading overlay needs a fixed order of calls:
 * ShowTips or ShowChanceDirection, then HideTips, then IsHideTips until it returns true. Gauges go
 * round between CreateStatusGage and ReturnStatusGage, while the drama sign is tracked only by the
 * name of its object.
 */
namespace Veylorn;

/// <summary>The hub of the battle's interface: it holds the panels, switches the player's input and lends out unit gauges.</summary>
public sealed partial class InterfaceManager : Component
{
    const string DramaChain = "__Panel_DramaChain__", DyingDramaChain = DramaChain + "destroy";

    static InterfaceManager? _mgr;

    [Ui] public DragMarker _dragMarker;
    [Ui] public PanelBattleGUI _panelBattleGUI;
    [Ui] public PanelCharaInfo _panelCharaInfo;
    [Ui] public PanelManaGage _panelManaGage;
    [Ui] public PanelSpSkillCutIn _panelSpSkillCutIn;
    [Ui] public CharaTexManager _charaTexMgr;
    [Ui] public SceneObject _UIRoot, _transformIndicator;
    [Ui] SceneObject _rootPanel, _DummyBG, _nullDramaChain;

    readonly Stack<StatusGage> _poolStatusGageList = new(32);
    bool _inputEnableTouch, _inputEnableMenu, _inputEnableSPButton, _inputEnableISButton, _tutorialTouchOff, _tutorialSPButtonOff;

    /// <summary>The window was minimised during a cut-in; the menu opens when that is over.</summary>
    bool _reqPause;
    BattleLoading? _battleLoading;

    public static InterfaceManager? Get() => _mgr ? _mgr : null;

    public PanelBattleGUI GetBattleGUI() => _panelBattleGUI;
    public PanelCharaInfo GetCharaInfo() => _panelCharaInfo;
    public PanelManaGage GetManaGagePanel() => _panelManaGage;
    public CharaTexManager GetCharaTexManager() => _charaTexMgr;
    public SceneObject GetParentIndicator() => _transformIndicator;

    public bool IsEnableInputTouch() => _inputEnableTouch;
    public bool IsEnableInputMenu() => _inputEnableMenu;
    public bool IsEnableInputISButton() => _inputEnableISButton;
    public bool IsEnableInputSPButton() => _inputEnableSPButton && !_tutorialSPButtonOff;

    /// <summary>
    /// The first live instance keeps the place; a later one gets it only if Get finds none.
    /// </summary>
    protected override void OnCreate() => _mgr = Get() ?? this;
    /// <summary>
    /// Puts the stored switches on the widgets; they start as false, so input is off until it is
    /// asked for.
    /// </summary>
    protected override void OnStart() => EnableInput(_inputEnableTouch, _inputEnableMenu, _inputEnableSPButton, true, _inputEnableISButton);

    protected override void OnDestroy()
    {
        if (_mgr == this)
            _mgr = null;
    }

    /// <param name="enableSPButton">Only lets the unit panel enable the skill button, when the skill can be paid.</param>
    /// <param name="enableISButton">The toggles of the taught skill and the union skill.</param>
    public void EnableInput(bool enableTouch, bool enableMenu, bool enableSPButton, bool bResetDrag, bool enableISButton)
    {
        (_inputEnableTouch, _inputEnableMenu, _inputEnableSPButton, _inputEnableISButton) = (enableTouch, enableMenu, enableSPButton, enableISButton);
        if (bResetDrag)
            _dragMarker.ResetDrag();
        var gui = _panelBattleGUI;
        _dragMarker.Enabled = gui._rangeButton.IsEnabled = enableTouch && !_tutorialTouchOff;
        gui._pauseButton.Enabled = gui._fastButton.Enabled = enableMenu;
        if (!gui.IsDisableAutoButton)
            gui._autoButton.Enabled = enableMenu;
        if (IsEnableInputSPButton())
            gui.SetVeylornSkillButtonEnabled(true);
        else
            gui._skillButton.IsEnabled = gui._veylornSkillButton.IsEnabled = false;
        gui._denjuSkillButton.IsEnabled = gui._unionSkillButton.IsEnabled = enableISButton;
    }

    // The tutorial's masks stay until it lifts them, whatever the battle switches meanwhile.
    public void SetTutorialTouch(bool enable)
    {
        (_tutorialTouchOff, _panelBattleGUI._autoButton.Enabled) = (!enable, false);
        _dragMarker.Enabled = _panelBattleGUI._rangeButton.IsEnabled = enable;
    }

    /// <summary>
    /// Turning on only lifts the mask: &amp;= leaves a button that was off as it is, whereas false
    /// forces it off. The battle's stored wish is overwritten too.
    /// </summary>
    public void SetTutorialSPButton(bool enable)
    {
        (_tutorialSPButtonOff, _inputEnableSPButton, _panelBattleGUI._autoButton.Enabled) = (!enable, enable, false);
        _panelBattleGUI._skillButton.IsEnabled &= enable;
    }

    /// <summary>
    /// Sets only the widgets. No mask is kept, so the next EnableInput decides the pause and fast
    /// buttons again by its enableMenu.
    /// </summary>
    public void SetTutorialMenuButton(bool enable) =>
        (_panelBattleGUI._pauseButton.Enabled, _panelBattleGUI._fastButton.Enabled, _panelBattleGUI._autoButton.Enabled) = (enable, enable, false);

    /// <summary>
    /// Prefers an idle gauge to a new one. A pooled gauge comes out reset but still inactive, as
    /// ReturnStatusGage left it; without a hub the result is null.
    /// </summary>
    public static StatusGage? CreateStatusGage() => Get() is not { } hud ? null
        : hud._poolStatusGageList.TryPop(out var idle) ? idle : Templates.Create<StatusGage>("Battle/StatusGage", hud._transformIndicator);

    public void ReturnStatusGage(StatusGage? gauge)
    {
        if (!gauge)
            return;
        gauge.Reset();
        gauge.Object.Active = false;
        gauge.SetParent(_transformIndicator);
        // Hand each gauge in once: one pushed twice would be lent to two takers.
        _poolStatusGageList.Push(gauge);
    }

    public void ShowTips() => ShowOverlay(BattleLoading.Create(_rootPanel), withTip: true);
    public void ShowChanceDirection() => ShowOverlay(BattleLoading.CreateChance(_rootPanel), withTip: false);
    public void HideTips() => _battleLoading?.HideStart();
    public void ShowBattleStart() => _battleLoading?.ShowBattleStart();

    void ShowOverlay(BattleLoading? overlay, bool withTip)
    {
        (_battleLoading, _DummyBG.Active) = (overlay, false);
        overlay?.Show(withTip);
    }

    /// <summary>
    /// Asking has effects: once the overlay has finished it is destroyed and forgotten, so later
    /// calls return true. Without HideTips the answer stays false while the overlay lives, because
    /// IsFinish waits for the closing.
    /// </summary>
    public bool IsHideTips()
    {
        if (_battleLoading && !_battleLoading.IsFinish())
            return false;
        _battleLoading?.Object.Destroy();
        _battleLoading = null;
        return true;
    }

    public void SetDefaultFastButton() => _panelBattleGUI.SetDefaultFastButton();
    public void SetDefaultAutoButton() => _panelBattleGUI.SetDefaultAutoButton();

    public bool isDispBattleDramaChain() => _nullDramaChain.Child(DramaChain);

    /// <summary>The sign that a choice in a drama has strengthened the party.</summary>
    public void startBattleDramaChain()
    {
        // A sign that is running out would overlap the new one, so it goes first; one still in
        // force is kept and not doubled.
        _nullDramaChain.Child(DyingDramaChain)?.DestroyNow();
        if (!isDispBattleDramaChain())
            Templates.Create("Battle/Panel_DramaChain", _nullDramaChain)?.Name = DramaChain;
    }

    /// <param name="time">With none it stays until the next one comes.</param>
    public void setLifeTimeBattleDramaChain(float time)
    {
        // Renamed before its time runs, the sign counts as gone at once: after a call with 2,
        // isDispBattleDramaChain is false though the sign lingers. A second call finds nothing
        // under the first name and leaves the running time alone.
        var sign = _nullDramaChain.Child(DramaChain);
        sign?.Name = DyingDramaChain;
        if (time > 0)
            sign?.Destroy(time);
    }

    public void destroyBattleDramaChain()
    {
        _nullDramaChain.Child(DramaChain)?.DestroyNow();
        _nullDramaChain.Child(DyingDramaChain)?.DestroyNow();
    }

    protected override void OnFrame()
    {
        // Waits for both kinds of cut-in, then drops the request so that it is served once.
        if (_reqPause && _panelSpSkillCutIn.IsCutInEnd() && !_veylornCutIn)
        {
            _reqPause = false;
            _panelBattleGUI.OnPauseButton();
        }
        PulseTimeCounter();
    }

    protected override void OnPause(bool paused)
    {
        if (!paused)
            return;
        // The button is pressed now in either case; during a cut-in the request makes OnFrame
        // press it again afterwards. Coming back to the window does not cancel it.
        _reqPause = !_panelSpSkillCutIn.IsCutInEnd() || _veylornCutIn;
        _panelBattleGUI.OnPauseButton();
    }
}
