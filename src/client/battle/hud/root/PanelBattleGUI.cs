/*
 * Handles the speed and auto buttons, the wave and boss signs, and the result panels. Button
 * handlers go through SetFast and SetAuto, which keep the flag, the sprites and the managers in
 * step. Each SetPanelResult method goes through ShowResult, which creates the panel, fills it and
 * then shuts the battle's controls with DisableGUI. OnFrame watches the back button and drives the
 * mascot.
 */
namespace Veylorn;

/// <summary>The buttons and signs around the field, and the place where the results are shown.</summary>
public sealed partial class PanelBattleGUI : Component
{
    const string ButtonOff = "main_gui_button_base_10", ButtonOn = "main_gui_button_base_10a";
    const string _panelResultWin = "Battle/Panel_Result_Win", _panelResultLose = "Battle/Panel_Result_Lose", _panelResultCasino = "Battle/Panel_Result_Casino";
    const string _panelResultTower = "Battle/Panel_Result_Tower", _panelResultSpeedrun = "Battle/Panel_Result_Speedrun";
    const int WaveFlashes = 8;

    static readonly Color AutoBarred = new(0.5f, 0.5f, 0.5f, 0.7254902f);

    [Ui] public Camera _guiCam;
    [Ui] public SceneObject _parentResult, _BattlePanel;
    [Ui] public Collider _pauseButton, _fastButton, _autoButton;
    [Ui] public Button _rangeButton, _skillButton, _denjuSkillButton, _unionSkillButton, _veylornSkillButton;
    [Ui] SceneObject _battleGuiRoot, _nullButton, _nullBossWarning;
    [Ui] Label _txtWaveInfo;
    [Ui] Sprite _fastSpriteBase, _fastSpriteLabel, _autoSpriteBase, _autoSpriteLabel;
    [Ui] KSympathyGauge _KSympathyGaugeRoot;

    public bool _bFastPlayButton;

    /// <summary>
    /// The wave last passed to SetWaveNum, kept so that a repeated call doesn't flash the sign
    /// again.
    /// </summary>
    int _nNowWave;
    bool _isAutoPlayButton;
    PanelCoopRaidResultWin? _panelCoopRaidResultWin;

    public bool IsDisableAutoButton => SequenceManager.IsTutorial();

    static InterfaceManager Hub => InterfaceManager.Get()!;

    protected override void OnFrame()
    {
        // The back button pauses the game only in Standby; in other modes it isn't even polled
        // here.
        if (_mode == eMode.Standby && SequenceManager.PollBackButton(this))
            OnPauseButton();
        // During a battle drama the mascot's countdown stands still. Without an EnemyManager the
        // update still runs.
        if (EnemyManager.Get()?.isBattleDrama != true)
            UpdateToflaHelp();
    }

    public void dispButton(bool show) => _nullButton.Active = show;
    public void SetHide() => _battleGuiRoot.Active = false;
    public void DispKSympathyGauge(bool show) => _KSympathyGaugeRoot.Object.Active = show;
    public void KSympahyGaugeNum(int num) => _KSympathyGaugeRoot.DispGaugeNum(num);

    public void OnFastPlayButton()
    {
        // The collider serves as the switch, so after DisableGUI a call that doesn't come from a
        // tap is refused as well.
        if (!_fastButton.Enabled)
            return;
        // The sound is chosen before SetFast flips the flag: a button that is on gives the cancel
        // sound.
        Sfx.Play(_bFastPlayButton ? "SE_CANCEL" : "SE_TOUCH");
        SetFast(!_bFastPlayButton);
    }

    public void SetDefaultFastButton()
    {
        // A stored 0 changes nothing here; it doesn't switch the fast speed off.
        if (LocalSettings.GetInt("BSpeedUP") != 0)
            SetFast(true);
    }

    void SetFast(bool on)
    {
        _bFastPlayButton = on;
        (_fastSpriteBase.SpriteName, _fastSpriteLabel.SpriteName) = on ? (ButtonOn, "btl_gui_logo_FF_02") : (ButtonOff, "btl_gui_logo_FF_01");
        if (on)
            BattleManager.Get()?.SetBattleFastSpeed();
        else
            BattleManager.Get()?.SetBattleSpeed(1);
    }

    public void OnAutoPlayButton()
    {
        if (!_autoButton.Enabled)
            return;
        Sfx.Play("SE_TOUCH");
        SetAuto(!AutoCtrlManager.enableAutoCtrl);
    }

    public void SetDefaultAutoButton()
    {
        // A tutorial forces auto off, whatever is stored. Otherwise it comes on if it was already
        // running or if the stored setting isn't 0.
        SetAuto(!IsDisableAutoButton && (AutoCtrlManager.enableAutoCtrl || LocalSettings.GetInt("BAuto") != 0));
        if (IsDisableAutoButton)
            (_autoButton.Enabled, _autoSpriteBase.Color) = (false, AutoBarred);
    }

    /// <summary>
    /// Without an AutoCtrlManager the result is false even when on is asked for. The value assigned
    /// is also the one passed on, so the button shows what was really set.
    /// </summary>
    void SetAuto(bool on) => SetAutoPlayButtonState(AutoCtrlManager.enableAutoCtrl = on && AutoCtrlManager.Get(), force: false);

    public void SetAutoPlayButtonState(bool on, bool force)
    {
        // With force, the sprites are set again though the state is the same, and if it is on, the
        // mission is told again.
        if (on == _isAutoPlayButton && !force)
            return;
        _isAutoPlayButton = on;
        (_autoSpriteBase.SpriteName, _autoSpriteLabel.SpriteName) =
            on ? (ButtonOn, "btl_gui_Logo_AUTO_01a") : (ButtonOff, "btl_gui_Logo_AUTO_01");
        if (on)
            BattleManager.Get()?.Mission_setAuto();
    }

    public void SetWaveNum(int wave, int waves)
    {
        if (wave == _nNowWave)
            return;
        _nNowWave = wave;
        // A wave of 0 or less is remembered but not shown, so the wave before it can be announced
        // again afterwards.
        if (wave <= 0)
            return;
        _txtWaveInfo.Text = $"WAVE {wave}/{waves}";
        StartRoutine(FlashWave());
    }

    IEnumerator FlashWave()
    {
        // Sixteen steps of 0.1 seconds, red on odd and white on even ones: the text flashes eight
        // times and ends white.
        for (var i = 1; i <= WaveFlashes * 2; i++)
        {
            _txtWaveInfo.Color = i % 2 == 1 ? Hud.Red : Color.White;
            yield return Wait.Seconds(0.1f);
        }
    }

    public void SetBossWarning() => StartRoutine(WarnOfBoss());

    IEnumerator WarnOfBoss()
    {
        _nullBossWarning.Active = true;
        yield return Wait.Seconds(1.5f);
        _nullBossWarning.Active = false;
    }

    public void BatleDisableGUI() => DisableGUI();

    /// <summary>The fight is over. Time runs on at its usual speed, for the results.</summary>
    public void DisableGUI()
    {
        _pauseButton.Enabled = _fastButton.Enabled = _autoButton.Enabled = false;
        _rangeButton.IsEnabled = _skillButton.IsEnabled = _veylornSkillButton.IsEnabled = _denjuSkillButton.IsEnabled = _unionSkillButton.IsEnabled = false;
        BattleManager.Get()?.PauseGame(false);
        // Goes through SetFast rather than setting the speed alone, so that the button's flag and
        // sprites go back too.
        SetFast(false);
        // This sets the state to Max, so the updates that OnFrame still makes do nothing.
        StopToflaHelp();
    }

    public PanelResultWin SetPanelResultWin(daBattleEarning earning, bool timeUp, bool openTreasure) =>
        ShowResult<PanelResultWin>(_panelResultWin, panel => panel.SetResult(earning, timeUp, openTreasure));

    public PanelResultLose SetPanelResultLose(bool overLine, long numRevival, int numStone, BattleMode mode, float addTime, bool canContinue) =>
        ShowResult<PanelResultLose>(_panelResultLose, panel => panel.SetResult(overLine, numRevival, numStone, mode, addTime, canContinue));

    public PanelResultCasino SetPanelResultCasino(CasinoRewardData? reward, int playTime, int bestTime) =>
        ShowResult<PanelResultCasino>(_panelResultCasino, panel => panel.SetResult(reward, playTime, bestTime));

    public PanelResultTower SetPanelResultTower(TowerResultInfo result, bool isWin, bool isExtra) =>
        ShowResult<PanelResultTower>(_panelResultTower, panel => panel.SetResult(result, isWin, isExtra));

    public PanelResultSpeedrun SetPanelResultSpeedrun(QuestDigest? quest, int playTime, int bestTime, bool isCounted = true) =>
        ShowResult<PanelResultSpeedrun>(_panelResultSpeedrun, panel => panel.SetResult(quest, playTime, bestTime, isCounted));

    /// <summary>
    /// The template must carry a T, since the created panel is used without a null check. The panel
    /// is filled before the controls are shut, and the caller gets it back to follow its progress.
    /// </summary>
    T ShowResult<T>(string template, Action<T> fill) where T : Component
    {
        var panel = Templates.Create<T>(template, _parentResult)!;
        fill(panel);
        DisableGUI();
        return panel;
    }

    public bool DoesPlayingAngerRaidResultWin() => _panelCoopRaidResultWin;
    public bool IsPlayingSPEffect() => DoesPlayingAngerRaidResultWin();

    public void PlayAngerRaidResultWin()
    {
        // While a panel is up, a second call does nothing, so two can't overlap.
        if (_panelCoopRaidResultWin)
            return;
        _panelCoopRaidResultWin = Templates.Create<PanelCoopRaidResultWin>("NetEvent/CoopRaid/Panel_CoopRaidResult_Win", _parentResult);
        // The callback clears the field through StopAngerRaidResultWin. Until then
        // IsPlayingSPEffect reports true.
        _panelCoopRaidResultWin?.BringIn(_ => StopAngerRaidResultWin());
    }

    public void StopAngerRaidResultWin()
    {
        // Does nothing when no panel is up, so it can be called at any time.
        _panelCoopRaidResultWin?.Dismiss(true);
        _panelCoopRaidResultWin = null;
    }
}
