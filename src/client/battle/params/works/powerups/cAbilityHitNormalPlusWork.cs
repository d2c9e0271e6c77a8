namespace Veylorn;

/// <summary>Grows with every attack, and is lost when the unit rests.</summary>
internal sealed class cAbilityHitNormalPlusWork : AbilityWork
{
    bool _bUse;
    int _attackCount;
    float _attackWaitTime;
    (float Normal, float Skill, float Move, float Guard, float Critical, float CriticalDmg) _grown;

    public cAbilityHitNormalPlusWork(BattleParam owner, skillParameter row) : base(owner, row, AbilityStep.HitPlus) => _attackCount = Counter;

    protected override PowerUp Sum => Owner._hitPlus;

    int Counter => (int)Row.param0 switch
    {
        1 => Owner._nNomalAttackNum,
        2 => Owner._nSkillAttackNum,
        _ => Owner._nAttackNum,
    };

    public override void Update(float dt)
    {
        if (Counter - _attackCount is > 0 and var attacks)
            Grow(_bUse ? attacks : 1);
        else if (_bUse && (_attackWaitTime -= dt) <= 0)
        {
            (_bUse, _grown) = (false, default);
            HideEffect();
        }
        if (_bUse)
        {
            Sum.Add(_grown.Normal, _grown.Skill, _grown.Move, -_grown.Guard);
            Sum.AddCritical(_grown.Critical, _grown.CriticalDmg);
            Sum.Lasts(_attackWaitTime);
        }
        Sum.Clip(attackMax: 2, move: (0, 2), guard: (0.5f, 2));
        Sum.ClipCritical(rate: (0, 0.5f), damage: (-1.5f, 1));
    }

    void Grow(int times)
    {
        if (!_bUse)
            ShowEffect();
        (_bUse, _attackWaitTime, _attackCount) = (true, Row.param5, Counter);
        _grown.Normal += Row.param1 * times;
        _grown.Skill += Row.param2 * times;
        _grown.Move += Row.param3 * times;
        _grown.Guard += Row.param4 * times;
        _grown.Critical += Row.param6;
        _grown.CriticalDmg += Row.param7;
    }
}
