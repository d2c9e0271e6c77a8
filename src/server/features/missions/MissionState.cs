namespace Veylorn.Server;

public sealed partial class Player
{
    public SortedDictionary<int, MissionProgress> mission = [];
    public List<RepeatProgress> repeatMission = [];
    public LoginBonusState loginBonus = new();

    /// <summary>While a VIP pass brings its daily mission.</summary>
    public Period? vipMissions;

    public bool HasVipMissions(int now) => vipMissions?.Contains(now) == true;
}

public sealed class MissionProgress
{
    public int mission_id, num, status;

    /// <summary>Which of an event's rounds it belongs to; 0 for other missions.</summary>
    public int round;
}

/// <summary>A daily or weekly mission in one of its periods.</summary>
public sealed record RepeatProgress
{
    public int mission_id, type, num, status = Missions.Running;
    public int start, end, limit_time;
}

public sealed class LoginBonusState
{
    /// <summary>Whoever was away for so long is welcome for as long.</summary>
    public const int AbsentDays = 14;

    /// <summary>The day of the last bonus, its week, and the stamps of that week.</summary>
    public int day, week, stamps;

    /// <summary>After a long absence: how many of its gifts were given, and the last day for them.</summary>
    public int welcomes, welcomeUntil;

    /// <summary>A welcome that would last longer than any comes from a clock that was ahead.</summary>
    public bool IsWelcome(int today) => today <= welcomeUntil && welcomeUntil <= today + AbsentDays;
}
