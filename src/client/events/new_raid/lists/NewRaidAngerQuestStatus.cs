/*
 * Shows one of four displays for a boss: time left, receivable, delete or time up. SetQuest works
 * out the state at once, and OnFrame does so again while the boss is playable.
 */
namespace Veylorn;

/// <summary>Counts a raging boss's time down, and then says what a tap will do.</summary>
public sealed class NewRaidAngerQuestStatus : Component
{
    enum Status { None, Playable, Receivable, Delete, TimeUpLabel }

    [Ui] SceneObject _nullLeftTime, _nullReceive, _nullDelete, _nullTimeUp;
    [Ui] Label _leftTimeLabel;

    Action? _timeUpCallback;
    NewRaidQuestInfo _questInfo;
    Status _status;
    int _shownTime;
    bool _isTimeUpLabelOnly;

    public void Initialize(Action? timeUp, bool isTimeUpLabelOnly) => (_timeUpCallback, _isTimeUpLabelOnly) = (timeUp, isTimeUpLabelOnly);

    /// <summary>
    /// Starting from None keeps a boss that is already over from raising the callback.
    /// </summary>
    public void SetQuest(NewRaidQuestInfo info)
    {
        (_questInfo, _status) = (info, Status.None);
        UpdateParameters();
    }

    protected override void OnFrame()
    {
        // Server time is compared with the last shown one, so the labels are rebuilt only when it
        // changes. Once out of Playable, the state waits for another SetQuest.
        if (_status == Status.Playable && _shownTime != DataManager.getServerTime())
            UpdateParameters();
    }

    void UpdateParameters()
    {
        var before = _status;
        _status = _questInfo.IsPlayable(_shownTime = DataManager.getServerTime()) ? Status.Playable
            : _isTimeUpLabelOnly ? Status.TimeUpLabel : _questInfo.IsRewardsReceivable() ? Status.Receivable : Status.Delete;
        (_nullLeftTime.Active, _nullReceive.Active, _nullDelete.Active, _nullTimeUp.Active) =
            (_status == Status.Playable, _status == Status.Receivable, _status == Status.Delete, _status == Status.TimeUpLabel);
        _leftTimeLabel.Text = _questInfo.GetLeftTimeString(_shownTime);
        // The callback comes last because it may call SetQuest on this same object, as the list
        // row does.
        if (before == Status.Playable && _status != before)
            _timeUpCallback?.Invoke();
    }
}
