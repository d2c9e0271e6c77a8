namespace Veylorn;

/// <summary>The sign of a mission's kind, with the day of a daily one or the last day of a weekly one.</summary>
public sealed class MissionItemIcon : Component
{
    const string FlagIconName = "Mission_Icon01_02", CrownIconName = "Mission_Icon01_01", DailyIconName = "Mission_Icon01_03";

    /// <summary>The server's day turns an hour before the one on the calendar.</summary>
    const int EarlyTurn = 3600;

    [Ui] Sprite _icon;
    [Ui] Label _dayLabel;

    public void Set(MissionEntry mission, bool isDone)
    {
        _icon.SpriteName = isDone ? CrownIconName : mission is RepeatMissionDigest ? DailyIconName : FlagIconName;
        if (mission is not RepeatMissionDigest repeat)
            ClearDate();
        else if (repeat.IsDailyMission())
            SetDate(repeat.start_time + EarlyTurn);
        else
            SetDateTo(repeat.end_time);
    }

    void ClearDate() => _dayLabel.Text = "";
    void SetDate(int time) => _dayLabel.Text = DateOf(time);
    void SetDateTo(int time) => _dayLabel.Text = "～" + DateOf(time);

    static string DateOf(int time) => DataManager.getDateTime(time) is var date ? $"{date.Month}/{date.Day}" : "";
}
