namespace Veylorn;

/// <summary>
/// How a quest changes the strength of both sides, as the entry answer tells it. A factor near zero counts as not set.
/// </summary>
public sealed class daBattleRule
{
    /// <summary>Seconds, for raid bosses; 0 or less for none.</summary>
    public int timelimit;
    /// <summary>The player's side in the conquest, and against a raid boss fought at full power.</summary>
    public float atk_up, hp_up;
    /// <summary>The factor of every enemy.</summary>
    public float strength;
    /// <summary>The mascot leaves once the boss has died.</summary>
    public bool p_help;
    public daBattleSubjugation? subjugation;
    public int preset_mana;
    public float limited_atk_rate, limited_hp_val, limited_spd_rate;
    /// <summary>The player's side against a raging boss; a percentage in the new raid.</summary>
    public float anger_strength;
    public int anger_preset_mana_num;
    /// <summary>In the vortex, units from other homes than the target's.</summary>
    public float atk_down = 1, def_down = 1, spd_down = 1, hp_down = 1;
    /// <summary>The most mana of the battle; -1 leaves it as it is.</summary>
    public int boss_mana = -1;
    public daBattleHomeUp? up_home;
    public daBattleJobUp? up_job;
    public daBattleNewGenerationUp? up_newgeneration;
    /// <summary>Every unit of the player, whatever else holds.</summary>
    public float debuff_atk = 1, debuff_def = 1, debuff_spd = 1, debuff_hp = 1;
}

public sealed class daBattleSubjugation
{
    /// <summary>The wave, less two, with which a conquest battle goes on.</summary>
    public int wave;
}

/// <summary>A boost for units from some homes.</summary>
public sealed class daBattleHomeUp
{
    public float atk_up, hp_up;
    public int[]? home;
}

/// <summary>A boost for units with some jobs.</summary>
public sealed class daBattleJobUp
{
    public float atk_up, hp_up;
    public int[]? enable_jobs;
}

/// <summary>A boost for characters of the new generation.</summary>
public sealed class daBattleNewGenerationUp
{
    public float atk_up, hp_up;
}
