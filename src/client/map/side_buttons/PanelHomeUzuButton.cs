/*
 * Shows a mark while the running schedule is unread and its time left afterwards. OnTouch stores
 * the schedule's ID in LocalSettings, and SetIconDisp compares that ID with the running one.
 */
namespace Veylorn;

/// <summary>Leads to the vortex. Each new one is marked until the player has looked.</summary>
public sealed class PanelHomeUzuButton : HomeTimedButton
{
    public const string HomeUzuFirstReadPrefsName = "HomeUzuFirstReadPrefs";

    const int WatchedSeconds = 3000;

    UzuMasterSchedule? _shown;

    protected override string Message => "OpenUzuSchedule";

    public override void UpdateDispInfo()
    {
        var now = DataManager.getServerTime();
        _shown = Running(now);
        // The next expected change: the running schedule's end, else the next one's start, else 0
        // for none.
        _updateTime = _shown?.end ?? (daUzu.IsUzuOpen() ? DataManager.Uzu.GetNextSchedule(now)?.start : null) ?? 0;
        SetIconDisp();
    }

    /// <summary>
    /// With 4000 seconds to go the schedules aren't compared yet, with 2999 they are; an
    /// _updateTime of 0 ends the refreshing.
    /// </summary>
    protected override bool IsOutdated(int now) => _updateTime > 0 && _updateTime - now < WatchedSeconds && Running(now)?.schedule_id != _shown?.schedule_id;

    protected override void OnTouch()
    {
        base.OnTouch();
        if (_shown is null)
            return;
        LocalSettings.Set(HomeUzuFirstReadPrefsName, _shown.schedule_id);
        SetIconDisp();
    }

    void SetIconDisp()
    {
        _nullMark.Active = _shown is not null && _shown.schedule_id != LocalSettings.GetInt(HomeUzuFirstReadPrefsName);
        _timeLeft.Show(_nullMark.Active ? null : _shown?.end);
    }

    static UzuMasterSchedule? Running(int now) => daUzu.IsUzuOpen() && DataManager.Uzu.IsSomeUzuAppear(now) ? DataManager.Uzu.GetOpenedSchedule(now) : null;
}
