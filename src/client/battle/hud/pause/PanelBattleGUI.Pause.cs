/*
 * Leads the player through the pause menu, the settings, the question about giving up and the
 * choice of a unit. EnterMenu is the single way in: it takes _mode out of Standby and stops the
 * battle, and each dialog then opens the next from its callback while the pause lasts. Only
 * PauseCallback with a yes and selectPlayerChara return to Standby and resume. PauseGame keeps the
 * input state from before the pause for that moment.
 */
using System.Numerics;
using TitleType = Veylorn.PanelCommonDialog.TitleType;

namespace Veylorn;

// Everything that stops the battle at the player's wish.
public sealed partial class PanelBattleGUI
{
    public enum eMode { Standby, PauseMenu }

    const float _vipMaxSpeed = 4, _normalMaxSpeed = 3, _normalMinSpeed = 1.5f, NormalSliderEnd = 0.75f;

    eMode _mode;
    bool _preTouchFlag, _preSPButtonFlag, _preISButtonFlag, _bSelectPlayerChara;
    PanelBattlePause? _statusWindow;
    BattleSettingDialog? _BattleSettingDialog;
    BattleSettingDialog.tabEnum _settingDialogTab = BattleSettingDialog.tabEnum.kTab1;

    public void OnPauseButton()
    {
        if (!EnterMenu())
            return;
        CreatePauseDialog();
        BattleManager.Get()?.Mission_incPauseCount();
    }

    bool EnterMenu()
    {
        // The check of _mode keeps a second menu from opening over the first.
        if (!Arena.IsFighting || Hud.IsPaused || !_pauseButton.Enabled || _mode != eMode.Standby)
            return false;
        _mode = eMode.PauseMenu;
        PauseGame(true);
        Sfx.Play("SE_TOUCH");
        return true;
    }

    /// <summary>Switches the input off with the time, and afterwards back to what it was.</summary>
    public void PauseGame(bool pause)
    {
        // A repeated pause must stop here, or it would save the input already switched off as the
        // state to return to.
        if (BattleManager.Get() is not { } battle || Hud.IsPaused == pause)
            return;
        battle.PauseGame(pause);
        if (!pause)
        {
            // The second switch comes on regardless of its earlier state. The fourth stays off
            // when selectPlayerChara resumes the battle.
            Hub.EnableInput(_preTouchFlag, true, _preSPButtonFlag, !_bSelectPlayerChara, _preISButtonFlag);
            return;
        }
        (_preTouchFlag, _preSPButtonFlag, _preISButtonFlag) = (Hub.IsEnableInputTouch(), Hub.IsEnableInputSPButton(), Hub.IsEnableInputISButton());
        Hub.EnableInput(false, false, false, true, false);
    }

    void CreatePauseDialog()
    {
        // The tutorial gets a plain box with one button, which leads neither to the settings nor
        // to giving up.
        if (SequenceManager.IsTutorial())
        {
            Ask(TitleType.Prefab, PanelCommonDialog.PauseTitlePrefab, "", canRefuse: false, PauseCallback).SetOKButtonTxt("繼續");
            return;
        }
        // The window survives a visit to the settings or the give-up question and is opened again;
        // a new one is made only after play went on.
        if (!_statusWindow)
            _statusWindow = Templates.Create<PanelBattlePause>("Battle/Panel_BattlePause", _battleGuiRoot)!;
        _statusWindow.Open(PauseCallback, pushBattleSetting);
    }

    void PauseCallback(bool goesOn)
    {
        // There is no window in the tutorial, hence the null check.
        _statusWindow?.Dismiss(destroy: goesOn);
        Sfx.Play(goesOn ? "SE_CANCEL" : "SE_TOUCH");
        // The battle stays stopped and _mode stays PauseMenu while the question is open.
        if (!goesOn)
        {
            CreateGiveUpDialog();
            return;
        }
        (_statusWindow, _mode) = (null, eMode.Standby);
        PauseGame(false);
    }

    void CreateGiveUpDialog()
    {
        // An anger raid cannot be given up: the box has one button, and its answer leads back to
        // the pause menu. The boss is named only if its quest data is at hand.
        if (BattleManager.Get()?.isAngerRaid == true)
        {
            var boss = DataManager.battle.lastMode == BattleMode.NewRaidAngerBoss ? DataManager.gameinfo.new_raid?.angerBossQuestData : null;
            var text = boss is null ? "暴走魔神中\n不可放棄。" : $"與{boss._bossName} 的戰鬥\n不可放棄。";
            Ask(TitleType.Prefab, PanelCommonDialog.CautionTitlePrefab, text, canRefuse: false, _ => CreatePauseDialog());
            return;
        }
        var dialog = Ask(TitleType.TextOnly, "真的要放棄戰鬥嗎？", "已經獲得的寶箱或金幣、經驗值都會\n損失。\n\n真的確定嗎？", canRefuse: true, GiveUpCallback);
        dialog.SetOKButtonTxt("是");
        dialog.SetCancelButtonTxt("否");
    }

    void GiveUpCallback(bool givesUp)
    {
        Sfx.Play(givesUp ? "SE_TOUCH" : "SE_CANCEL");
        if (!givesUp)
        {
            CreatePauseDialog();
            return;
        }
        // _mode stays PauseMenu, so EnterMenu opens nothing more after this.
        DisableGUI();
        BattleManager.Get()?.RequestGiveUp();
    }

    PanelCommonDialog Ask(TitleType titleType, string title, string text, bool canRefuse, Action<bool> answer)
    {
        var dialog = PanelCommonDialog.CreateCommonDialog(_battleGuiRoot)!;
        dialog.SetCommonDialog(agreed =>
        {
            // Goes before the answer, which may open the next dialog in the same place.
            dialog.Dismiss(true);
            answer(agreed);
        }, titleType, title, text, true, canRefuse);
        return dialog;
    }

    void pushBattleSetting()
    {
        _statusWindow?.Dismiss();
        CreateBattleSettingDialog();
    }

    void CreateBattleSettingDialog()
    {
        // Guards against a second dialog; BattleSettingCallback clears the field so that the next
        // visit can create one.
        if (_BattleSettingDialog)
            return;
        Sfx.Play("SE_TOUCH");
        _BattleSettingDialog = Templates.Create<BattleSettingDialog>("Battle/BattleSettingGUI", _battleGuiRoot);
        _BattleSettingDialog?.initialize(BattleSettingCallback, _settingDialogTab);
    }

    void BattleSettingCallback(BattleSettingDialog.tabEnum tab)
    {
        (_settingDialogTab, _BattleSettingDialog) = (tab, null);
        CreatePauseDialog();
    }

    /// <param name="value">Is pinned to the end of what the player may choose.</param>
    public static float SliderValue2BattleFastSpeed(ref float value, bool vip)
    {
        // Normal players stop at 0.75 of the slider and speed 3, VIP players at its end and speed
        // 4.
        var (end, fastest) = vip ? (1, _vipMaxSpeed) : (NormalSliderEnd, _normalMaxSpeed);
        // The formula below comes to 2 * value + 1.5, so 0 gives 1.5 and 0.5 gives 2.5. For a
        // normal player it meets 3 smoothly at 0.75; for a VIP it nears 3.5 and jumps to 4 at the
        // very end.
        value = Math.Min(value, end);
        // In this order a tenth of the slider's way gives whole tenths of speed, which are cut off, not rounded.
        return value >= end ? fastest : value * 1.3333334f * 1.5f + _normalMinSpeed;
    }

    /// <param name="speed">Is kept within what the player may choose.</param>
    public static float BattleFastSpeed2SliderValue(ref float speed, bool vip)
    {
        var (end, fastest) = vip ? (1, _vipMaxSpeed) : (NormalSliderEnd, _normalMaxSpeed);
        // Undoes the formula above, as (speed - 1.5) / 2: 2.5 gives 0.5. A normal player's 5 gives
        // 0.75, and speed becomes 3.
        var value = speed >= fastest ? end : (speed - _normalMinSpeed) * 0.6666667f * 0.75f;
        speed = Math.Clamp(speed, _normalMinSpeed, fastest);
        return value;
    }

    /// <summary>
    /// Cuts after one decimal and drops a zero there: 2.59 shows as 2.5, and 3 as 3.
    /// </summary>
    public static string BattleFastSpeed2Text(float speed) => $"{(int)(speed * 10) / 10m:0.#}倍速";

    /// <summary>Stops the battle while the player picks a unit from the party's faces.</summary>
    /// <param name="command">The way in which the faces slide in.</param>
    public void StartCharaSelectPanel(DragMarker.eFaceFlickCommand command)
    {
        if (EnterMenu())
            CreateCharaSelect(command);
    }

    void CreateCharaSelect(DragMarker.eFaceFlickCommand command)
    {
        // The offset is opposite to the flick, so the faces travel along with it: a flick to the
        // right starts them on the left. Vertical flicks use the screen width too, and an unknown
        // command gives no offset.
        var from = command switch
        {
            DragMarker.eFaceFlickCommand.kRight => -Vector3.UnitX,
            DragMarker.eFaceFlickCommand.kLeft => Vector3.UnitX,
            DragMarker.eFaceFlickCommand.kDown => Vector3.UnitY,
            DragMarker.eFaceFlickCommand.kUp => -Vector3.UnitY,
            _ => default,
        };
        Templates.Create<PanelPauseSelect>("Battle/Panel_pauseSelectPanel", _battleGuiRoot)!.Open(from * Hud.Width, selectPlayerChara);
    }

    void selectPlayerChara(CharaBehavior? unit)
    {
        // Without a unit the selection stays as it was, but the battle still goes on.
        if (unit)
            Hub._dragMarker.SelectPlayerCharacter(unit);
        // PauseGame reads this flag when it restores the input, so it is set before the call and
        // cleared after it, leaving the next ordinary resume unaffected.
        _bSelectPlayerChara = true;
        PauseGame(false);
        (_mode, _bSelectPlayerChara) = (eMode.Standby, false);
    }
}
