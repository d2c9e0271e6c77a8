/*
 * Follows the speedrun's state by asking for it once per server second. UpdateButton rewrites the
 * time left on each such pass while the event is battlable, but touches the title, remark,
 * visibility and badge just when the state differs from the last one seen.
 */
using static Veylorn.UtilSpeedrun;

namespace Veylorn;

/// <summary>Leads to the speedrun, and tells how that stands.</summary>
public sealed class PanelHomeSpeedrunButton : Component
{
    [Ui] Button _button;
    [Ui] Label _titleLabel, _nummberLabel, _numeralLabel, _remarkLabel;
    [Ui] SceneObject _nullRestTime;
    [Ui] PanelNumCrc _badge;

    SceneObject? _owner;
    int _lastCheckTime;
    EventState _lastCheckEventState;

    /// <summary>
    /// Time 0 and NotInitialized make the following UpdateButton take a full pass, even after an
    /// earlier Initialize. Enabled is set again because SetButtonState clears it for None.
    /// </summary>
    public void Initialize(SceneObject owner)
    {
        (_owner, Enabled, _lastCheckTime, _lastCheckEventState) = (owner, true, 0, EventState.NotInitialized);
        UpdateButton();
    }

    protected override void OnFrame() => UpdateButton();

    void UpdateButton()
    {
        var now = DataManager.getServerTime();
        if (!_owner || now == _lastCheckTime)
            return;
        _lastCheckTime = now;
        var master = GetCurrentEventMaster(now);
        var state = GetEventState(now, master, out var period);
        if (state == EventState.Battlable)
        {
            DataManager.SetRestTimeInfo(now, GetBattlableLimitTime(master, period), out var number, out var unit);
            (_nummberLabel.Text, _numeralLabel.Text) = (number, unit);
        }
        // The badge's count lies behind this check too, so it is not recounted while the state
        // lasts.
        if (state == _lastCheckEventState)
            return;
        _lastCheckEventState = state;
        SetButtonState(state, master, period);
        _badge.ShowCount(GetChallengableApFreeQuestNum(now, master));
    }

    void SetButtonState(EventState state, SpeedrunMaster? master, int period)
    {
        // Other states than None show the button, but it can be pressed just while battlable or in
        // LossTime.
        _button.Object.Active = Enabled = state != EventState.None;
        _button.IsEnabled = state is EventState.Battlable or EventState.LossTime;
        _nullRestTime.Active = state == EventState.Battlable;
        _titleLabel.Text = state == EventState.NotYetOpen ? "" : GetEventName(master, period, state);
        _remarkLabel.Text = state switch { EventState.InAggregate => "統計中", EventState.LossTime => "結果發表", EventState.NotYetOpen => "未開催", _ => "" };
    }

    void OnTouch() => _owner?.Send("OnTapSpeedrunIcon");
}
