namespace Veylorn;

/// <summary>The entry rules of one difficulty of a quest.</summary>
public sealed class EntryLimited
{
    public LimitBattleData[]? rules;
    public int difficulty_kind;
}

public enum LimitBattleType { cost, job, rarity, characost, home, newgeneration, up_job, up_home, up_newgeneration, MAX }

public enum LimitParamType { only, under, over, MAX }

/// <summary>One rule: it restricts the party, or (the up_ categories) strengthens the units that qualify.</summary>
public sealed class LimitBattleData
{
    public LimitBattleType category;
    public LimitBattleParam? param;

    public bool IsPowerUp => category is >= LimitBattleType.up_job and <= LimitBattleType.up_newgeneration;
}

public sealed class LimitBattleParam
{
    public int border;
    public LimitParamType compare;
    public int rarity;
    public int[]? enable_jobs;
    public int[]? home;
    public bool is_ref_battle_home;
    public BuildupBattleParam? state;
    public bool generation;
}

/// <summary>Multipliers for the units that qualify; only a value above 1 strengthens.</summary>
public sealed class BuildupBattleParam
{
    public float atk_up;
    public float hp_up;
}
