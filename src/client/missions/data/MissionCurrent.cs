namespace Veylorn;

/// <summary>The player's progress in a mission.</summary>
public sealed class MissionCurrent
{
    public int mission_id;
    public int num;
    public daMission.MissionStatus status;
}

/// <summary>The player's progress in a daily or weekly mission, in one period.</summary>
public sealed class RepeatMissionCurrent
{
    public int mission_id;
    public int num;
    public daMission.MissionStatus status;
    public daMission.RepeatMissionType type;
    public int start, end, limit_time;
    public bool is_vip;
    /// <summary>Of an earlier period, its reward still waits.</summary>
    public bool isWaiting;

    public bool IsSame(RepeatMissionCurrent other) =>
        (mission_id, type, start, isWaiting) == (other.mission_id, other.type, other.start, other.isWaiting);
}
