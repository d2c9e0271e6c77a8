namespace Veylorn;

/// <summary>The enemies of one wave, as the entry answer tells them.</summary>
public sealed class EnesetList
{
    public int seq;
    public EnemyInfo?[]? enemy;
    public bool boss;
}

public sealed class EnemyInfo
{
    /// <summary>The enemy's character.</summary>
    public int eneid;
    /// <summary>Seconds after the enemy before it.</summary>
    public int wait;
    /// <summary>Column and lane.</summary>
    public int px, pz;
    /// <summary>How it comes onto the field.</summary>
    public int advent;
    /// <summary>Percent of the character's own values.</summary>
    public int hp, attack;
    /// <summary>What earlier battles have left of a raid boss.</summary>
    public int hpCrnt, hpMax;
    /// <summary>The server's number of this enemy.</summary>
    public int enemyIdx;
    public TreasureType treasure;
    public float m_spd, atk_spd;
    public int skill0, skill1, skill2, skill3;
    public int generateIdx;
    public int warningInfo;
    public bool is_random_drop_box;

    public EnemyInfo makeEnemyInfo() => (EnemyInfo)MemberwiseClone();
}

/// <summary>The enemies that give event points: which kind of points, and how many enemies appear.</summary>
public sealed class MopUpTargetData
{
    public int target_point_id, normal, rare;
}
