namespace Veylorn;

/// <summary>One raid boss that the player can see.</summary>
public sealed class RaidInfo : RaidBoss
{
    /// <summary>Server time at which the fight ends.</summary>
    public int validtime;
    public bool smashed;

    public bool isAnger() => boss_param is { anger_flg: true };

    public bool isParticipate(int uid) => GetRaidAttacker(uid) is not null;

    public bool IsAttacked() => isParticipate(DataManager.session.uid);

    /// <summary>Nothing is left to do or to collect here. Whoever fought a smashed boss still has the reward to fetch.</summary>
    public bool isRemovable()
    {
        if (own)
            return false;
        var isOver = validtime < DataManager.getServerTime();
        return IsAttacked() ? isOver && !smashed : isOver || smashed;
    }
}
