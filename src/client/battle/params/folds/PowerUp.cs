namespace Veylorn;

/// <summary>What one family of works adds up to at present. The family builds it anew in each frame; the folds read it.</summary>
internal sealed class PowerUp
{
    public static readonly PowerUp None = new();

    public bool _bPowerup;
    /// <summary>Factors; <see cref="_guard"/> is one of the damage taken, <see cref="_attackSpeed"/> one of the wait.</summary>
    public float _attackNormal, _attackSkill, _move, _guard, _attackSpeed;
    public float _critical, _criticalDmg;
    /// <summary>Seconds until the last of the works ends.</summary>
    public float _longTime;
    public long _attackFlagNormal, _attackFlagSkill;
    /// <summary>Takes the place of a skill's own flags.</summary>
    public long? _attackFlagSkill_OW;

    public PowerUp() => init();

    public bool RaisesAttack => _attackNormal > 1 || _attackSkill > 1;

    public void init()
    {
        _attackNormal = _attackSkill = _move = _guard = _attackSpeed = 1;
        _critical = _criticalDmg = _longTime = 0;
        (_bPowerup, _attackFlagNormal, _attackFlagSkill, _attackFlagSkill_OW) = (false, 0, 0, null);
    }

    public void Multiply(float attackNormal, float attackSkill, float move, float guard)
    {
        _attackNormal *= attackNormal;
        _attackSkill *= attackSkill;
        _move *= move;
        _guard *= guard;
    }

    public void Add(float attackNormal, float attackSkill, float move, float guard)
    {
        _attackNormal += attackNormal;
        _attackSkill += attackSkill;
        _move += move;
        _guard += guard;
    }

    public void AddCritical(float rate, float damage) => (_critical, _criticalDmg) = (_critical + rate, _criticalDmg + damage);

    public void Lasts(float seconds) => (_bPowerup, _longTime) = (true, Math.Max(_longTime, seconds));

    public void Clip(float attackMax, (float Min, float Max) move, (float Min, float Max) guard)
    {
        (_attackNormal, _attackSkill) = (Math.Clamp(_attackNormal, 0, attackMax), Math.Clamp(_attackSkill, 0, attackMax));
        (_move, _guard) = (Math.Clamp(_move, move.Min, move.Max), Math.Clamp(_guard, guard.Min, guard.Max));
    }

    public void ClipCritical((float Min, float Max) rate, (float Min, float Max) damage) =>
        (_critical, _criticalDmg) = (Math.Clamp(_critical, rate.Min, rate.Max), Math.Clamp(_criticalDmg, damage.Min, damage.Max));
}
