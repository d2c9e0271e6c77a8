/*
 * Shows two pages of settings and writes each choice straight into the DragMarker or the
 * BattleManager, so closing has nothing to confirm or undo. The owner calls initialize once with a
 * callback, and the taps then run through the Choose methods. PushOK hands the last tab to that
 * callback and destroys the dialog. _func doubles as the sign that the dialog is open.
 */
using ePlayerSwapMode = Veylorn.DragMarker.ePlayerSwapMode;

namespace Veylorn;

/// <summary>How drags onto fellows behave, and whether automatic play may move the units. Changes count at once.</summary>
public sealed class BattleSettingDialog : Component, IWindow
{
    public enum tabEnum { kNone, kTab1, kTab2 }

    [Ui] Toggle _tab01, _tab02, _CheckBox00, _CheckBox01, _CheckBox02, _autoMoveOn, _autoMoveOff;
    [Ui] SceneObject _memberSetting, _autoMoveSetting, _autoMoveNoEntry, _vipBadge;

    Action<tabEnum>? _func;
    DragMarker? _dragMaker;
    tabEnum _selectTab;

    public bool IsOpen() => _func is not null;

    /// <param name="closed">Learns the tab that was shown last.</param>
    public void initialize(Action<tabEnum> closed, tabEnum tab)
    {
        (_func, _dragMaker) = (closed, InterfaceManager.Get()?._dragMarker);
        // A missing marker falls to the first box, like any mode not named here.
        var chosen = _dragMaker?.PlayerSwapMode switch
        {
            ePlayerSwapMode.kNoUse => _CheckBox02,
            ePlayerSwapMode.kNoUse_EnemyPos => _CheckBox01,
            _ => _CheckBox00,
        };
        chosen.SetSilently(true);
        (tab == tabEnum.kTab2 ? _tab02 : _tab01).SetSilently(true);
        setTab(tab);
        setAutoSettingActive(BattleManager.Get()?.IsVipBattleAuto == true);
    }

    /// <summary>
    /// kNone shows the first page but is kept as it is, and PushOK reports it so.
    /// </summary>
    void setTab(tabEnum tab) => (_selectTab, _memberSetting.Active, _autoMoveSetting.Active) = (tab, tab != tabEnum.kTab2, tab == tabEnum.kTab2);

    void setAutoSettingActive(bool mayChoose)
    {
        _vipBadge.Active = _autoMoveOn.IsEnabled = _autoMoveOff.IsEnabled = mayChoose;
        _autoMoveNoEntry.Active = !mayChoose;
        // mayChoose is true only if a BattleManager was found, hence no null check.
        if (mayChoose)
            (BattleManager.Get()!.IsVipBattleAutoMoveSetting ? _autoMoveOn : _autoMoveOff).SetSilently(true);
    }

    void OnTapTab1() => ChooseTab(tabEnum.kTab1);
    void OnTapTab2() => ChooseTab(tabEnum.kTab2);
    void OnActivate0() => ChooseSwapMode(ePlayerSwapMode.kUse);
    void OnActivate1() => ChooseSwapMode(ePlayerSwapMode.kNoUse_EnemyPos);
    void OnActivate2() => ChooseSwapMode(ePlayerSwapMode.kNoUse);
    void OnTapVipAutoMoveSetting_ON() => ChooseAutoMove(true);
    void OnTapVipAutoMoveSetting_OFF() => ChooseAutoMove(false);

    // Choosing what is chosen already makes no sound.
    void ChooseTab(tabEnum tab)
    {
        if (tab != _selectTab)
            Sfx.Play("SE_TOUCH");
        setTab(tab);
    }

    void ChooseSwapMode(ePlayerSwapMode mode)
    {
        // Without a marker there is nothing to set, so the tap has no effect.
        if (!_dragMaker || _dragMaker.PlayerSwapMode == mode)
            return;
        Sfx.Play("SE_TOUCH");
        _dragMaker.PlayerSwapMode = mode;
        _dragMaker.saveBattleSetting();
    }

    void ChooseAutoMove(bool moves)
    {
        // The pattern also turns away a missing manager and a player without the VIP option.
        if (BattleManager.Get() is not { IsVipBattleAuto: true } battle || battle.IsVipBattleAutoMoveSetting == moves)
            return;
        Sfx.Play("SE_TOUCH");
        battle.IsVipBattleAutoMoveSetting = moves;
    }

    protected override void OnFrame()
    {
        // The back button does the same as OK because every change is already in force.
        if (SequenceManager.PollBackButton(this))
            PushOK();
    }

    void PushOK()
    {
        // The callback runs while the dialog still exists and IsOpen is true; clearing _func
        // afterwards keeps a second call from reporting twice.
        _func?.Invoke(_selectTab);
        _func = null;
        Sfx.Play("SE_TOUCH");
        Object.Destroy();
    }
}
