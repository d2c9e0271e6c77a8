namespace Veylorn;

/// <summary>A boost for the units of listed cards, characters or heroes, and the choices that a battle offers between its waves.</summary>
public sealed class daBattleCondition
{
    public long[]? idx;
    public int[]? bcid, heroid;
    public float attack;
    /// <summary>Factors of the damage taken; below 1 they protect.</summary>
    public float defphysics, defmagic;
    public float critical, movspeed, drop, hp;
    public BattleDramaInfo[]? battle_drama_param;
}

/// <summary>A short scene before a wave, in which the player picks one of two boosts.</summary>
public sealed class BattleDramaInfo
{
    /// <summary>The wave, from 1.</summary>
    public int w;
    public BattleDramaSelect? d;
}

public sealed class BattleDramaSelect
{
    public BattleDramaUpPara? select1, select2;
    public BattleDramaTarget? target;
}

public sealed class BattleDramaTarget
{
    /// <summary>2 for the units of one job, 3 for those of one character, else all.</summary>
    public int kind;
    /// <summary>That job or character.</summary>
    public int val;
    /// <summary>Seconds that the boost lasts.</summary>
    public int time;
}

public sealed class BattleDramaUpPara
{
    public float atk;
    /// <summary>Restored at once.</summary>
    public int hp;
    public float def, speed, skill;
    public int mana;
    /// <summary>Percent of the super-skill and awakening gauges.</summary>
    public int super_skill;
}
