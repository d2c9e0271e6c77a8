namespace Veylorn;

/// <summary>
/// What a support does to a unit. In a support every value is a change, 0 for none. In the totals of a slot
/// attack, move, defence and attack speed are factors around 1.
/// </summary>
public sealed class TimePowerUpData
{
    /// <summary><see cref="_attack"/> counts for blows and for skills.</summary>
    public float _attack, _attackNormal, _attackSkill;
    public float _move;
    /// <summary>Of the damage taken: less is better.</summary>
    public float _defense;
    public float _critical, _criticalDmgRate;
    /// <summary>Of the time between attacks: less is better.</summary>
    public float _atkSpeedUp;
    public float _nearAtkRange;
    /// <summary>Bits of <see cref="ATTACK_FLAG"/> for the unit's hits.</summary>
    public long _flagUp;
    /// <summary>Bits of <see cref="POWERUP_FLAG"/>.</summary>
    public long _powupFlag;
    /// <summary>The row that it stems from.</summary>
    public skillParameter? _sparam;

    public bool isPowerUpAttack => _attack > 0 || _attackNormal > 0 || _attackSkill > 0;
    public bool isPowerUpDefense => _defense < 0;
    public bool isPowerUp => Leans(1);
    public bool isPowerDown => Leans(-1);

    bool Leans(float sign) => sign * _attack > 0 || sign * _attackNormal > 0 || sign * _attackSkill > 0 || sign * _move > 0 || sign * _critical > 0
        || sign * _criticalDmgRate > 0 || sign * _nearAtkRange > 0 || sign * _defense < 0 || sign * _atkSpeedUp < 0;
}
