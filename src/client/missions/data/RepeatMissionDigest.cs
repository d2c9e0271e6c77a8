namespace Veylorn;

/// <summary>A daily or weekly mission of the table; one id may serve both kinds.</summary>
public sealed class RepeatMissionDigest : MissionEntry
{
    public daMission.RepeatMissionType type;

    /// <summary>Until then the reward of a finished one can be had.</summary>
    public int limit_time;

    public bool is_vip;

    /// <summary>Of an earlier period, its reward still waits.</summary>
    public bool isWaiting;

    public bool IsDailyMission() => type == daMission.RepeatMissionType.DailyMission;
    public bool IsWeeklyMission() => type == daMission.RepeatMissionType.WeeklyMission;

    public RepeatMissionDigest DeepCopy() => Copy<RepeatMissionDigest>();
}
