/*
 * Compares the attack counter that param0 chooses with the mark in _attackCount, and turns new
 * attacks into growing totals. Each growth also renews the wait; when that runs out without an
 * attack, the totals return to zero. While in use, each step adds the totals to the shared sum and
 * clips that sum, but the totals themselves are not clipped.
 */
namespace Veylorn;

/// <summary>Grows with every attack, and is lost when the unit rests.</summary>
internal sealed class cAbilityHitNormalPlusWork : AbilityWork
{
    bool _bUse;
    int _attackCount;
    float _attackWaitTime;
    float _sum_attackNormal, _sum_attackSkill, _sum_move, _sum_guard, _sum_critical, _sum_criticalDmg;

    /// <summary>
    /// Starts the mark at the present counter, so that attacks made before do not count.
    /// </summary>
    public cAbilityHitNormalPlusWork(BattleParam owner, skillParameter row) : base(owner, row, AbilityStep.UpdateHitNormalPlus) => _attackCount = Counter;

    protected override PowerUp Sum => Owner._abilityHitNormalPlusData;

    int Counter => (int)Row.param0 switch
    {
        1 => Owner._nNomalAttackNum,
        2 => Owner._nSkillAttackNum,
        _ => Owner._nAttackNum,
    };

    public override void Update(float dt)
    {
        // Three attacks found at once count as 1 when the bonus starts, but as 3 when it is
        // already running.
        if (Counter - _attackCount is > 0 and var attacks)
            Grow(_bUse ? attacks : 1);
        else if (_bUse)
        {
            _attackWaitTime -= dt;
            if (_attackWaitTime <= 0)
            {
                _bUse = false;
                _sum_attackNormal = _sum_attackSkill = _sum_move = _sum_guard = _sum_critical = _sum_criticalDmg = 0;
                HideEffect();
            }
        }
        if (_bUse)
        {
            Sum.Add(_sum_attackNormal, _sum_attackSkill, _sum_move, -_sum_guard);
            Sum.AddCritical(_sum_critical, _sum_criticalDmg);
            Sum.Lasts(_attackWaitTime);
        }
        clipSumValue();
    }

    void clipSumValue()
    {
        Sum.Clip(attackMax: 2, move: (0, 2), guard: (0.5f, 2));
        Sum.ClipCritical(rate: (0, 0.5f), damage: (-1.5f, 1));
    }

    void Grow(int times)
    {
        if (!_bUse)
            ShowEffect();
        (_bUse, _attackWaitTime, _attackCount) = (true, Row.param5, Counter);
        _sum_attackNormal += Row.param1 * times;
        _sum_attackSkill += Row.param2 * times;
        _sum_move += Row.param3 * times;
        _sum_guard += Row.param4 * times;
        _sum_critical += Row.param6;
        _sum_criticalDmg += Row.param7;
    }
}
