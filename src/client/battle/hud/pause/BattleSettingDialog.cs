namespace Veylorn;

/// <summary>How drags onto fellows behave, and whether automatic play may move the units. Changes count at once.</summary>
public sealed class BattleSettingDialog : Component, IWindow
{
    public enum tabEnum { kNone, kTab1, kTab2 }

    [Ui] Toggle _tab01, _tab02, _autoMoveOn, _autoMoveOff;

    /// <summary>By <see cref="DragMarker.ePlayerSwapMode"/>.</summary>
    [Ui] Toggle[] _swapModes;
    [Ui] SceneObject _autoMoveNoEntry, _vipBadge;

    Action<tabEnum>? _func;

    public bool IsOpen() => _func is not null;

    /// <param name="closed">Learns the tab that was shown last.</param>
    public void initialize(Action<tabEnum> closed, tabEnum tab)
    {
        var battle = BattleManager.Get();
        var mayChoose = _vipBadge.Active = _autoMoveOn.IsEnabled = _autoMoveOff.IsEnabled = battle?.IsVipBattleAuto == true;
        _autoMoveNoEntry.Active = !mayChoose;
        _swapModes[(int)(InterfaceManager.Get()?._dragMarker.PlayerSwapMode ?? 0)].SetSilently(true);
        (tab == tabEnum.kTab2 ? _tab02 : _tab01).SetSilently(true);
        if (mayChoose)
            (battle!.IsVipBattleAutoMoveSetting ? _autoMoveOn : _autoMoveOff).SetSilently(true);
        _func = closed;
    }

    void OnTapTab() => Hud.Play("SE_TOUCH");

    void OnTapSwapMode()
    {
        Hud.Play("SE_TOUCH");
        if (InterfaceManager.Get()?._dragMarker is not { } marker)
            return;
        marker.PlayerSwapMode = (DragMarker.ePlayerSwapMode)Array.FindIndex(_swapModes, static choice => choice.Value);
        marker.saveBattleSetting();
    }

    void OnTapAutoMove()
    {
        Hud.Play("SE_TOUCH");
        BattleManager.Get()?.IsVipBattleAutoMoveSetting = _autoMoveOn.Value;
    }

    protected override void OnFrame()
    {
        if (SequenceManager.PollBackButton(this))
            PushOK();
    }

    void PushOK()
    {
        _func?.Invoke(_tab02.Value ? tabEnum.kTab2 : tabEnum.kTab1);
        _func = null;
        Hud.Play("SE_TOUCH");
        Object.Destroy();
    }
}
