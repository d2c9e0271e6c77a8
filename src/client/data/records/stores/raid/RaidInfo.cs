namespace Veylorn;

/// <summary>One raid boss that the player can see.</summary>
public sealed class RaidInfo
{
    public int boss_id;
    public int discoverer;
    public string discoverer_name = "";
    public BossParam? boss_param;
    public RaidAttacker[]? attacker;
    public string boss_comment = "";
    /// <summary>Server time at which the fight ends.</summary>
    public int validtime;
    /// <summary>The player found this boss.</summary>
    public bool own;
    public bool smashed;
    public int combo_num;
    public int anger_preset_mana_num;
    public int anger_strength;

    public bool isAnger() => boss_param is { anger_flg: true };

    public bool isParticipate(int uid) => attacker?.Any(player => player?.uid == uid) ?? false;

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
