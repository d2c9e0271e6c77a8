/*
 * Derives one status from the user data, the server time and the event period, and sets the
 * button, balloon and countdown from it. Initialize must come first, as it gives the countdown its
 * callback, which works the status out again from the current user data. The tap itself is passed
 * to the owner.
 */
namespace Veylorn;

/// <summary>Takes the daily souls, or counts down to the next ones.</summary>
public sealed class NewRaidDailySoulButton : Component
{
    enum Status { Receivable, Received, FinalReceived, Hide }

    [Ui] Label _soulNum, _updateTime;
    [Ui] SceneObject _nullBalloon, _nullNextTime, _nullNoNextTime;
    [Ui] TimerCountdown _countdown;
    [Ui] Button _button;

    Action? _tapCallback;

    public void Initialize(Action tapCallback)
    {
        (_tapCallback, _soulNum.Text) = (tapCallback, $"×{DataManager.config.new_raid_daily_soul_num}");
        _countdown.Initialize(() => SetParameter(DataManager.newRaid._userData));
    }

    public void SetParameter(NewRaidUserData? user)
    {
        var now = DataManager.getServerTime();
        // The order matters: a missing user or a time outside the main event is ruled out first,
        // so the later checks have a user, and the final receipt takes precedence over an ordinary
        // one.
        var status = user is null || DataManager.gameinfo.GetNewRaidPeriod(now) != daGameInfo.NewRaidPeriod.MainEvent ? Status.Hide
            : user.IsFinalReceivedDailySoul(now) ? Status.FinalReceived : user.IsReceivedDailySoul(now) ? Status.Received : Status.Receivable;
        (_button.Object.Active, _button.IsEnabled, _nullBalloon.Active) = (status != Status.Hide, status == Status.Receivable, status == Status.Receivable);
        (_nullNextTime.Active, _nullNoNextTime.Active) = (status == Status.Received, status == Status.FinalReceived);
        _updateTime.Text = status == Status.FinalReceived ? "" : $"{DataManager.config.new_raid_daily_soul_update_hour}點更新";
        _countdown.SetTimer(user?.next_recover_time ?? 0);
        // Only a received status has a next time worth counting down to.
        if (status == Status.Received)
            _countdown.Play();
    }

    void OnTapButton()
    {
        Sfx.Play("SE_FIX");
        _tapCallback?.Invoke();
    }
}
