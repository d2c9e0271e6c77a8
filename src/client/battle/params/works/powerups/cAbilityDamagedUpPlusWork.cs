/*
 * Watches a running counter of the unit, of hits or of damage, and adds each rise to _count. When
 * a rise brings _count to _upNum the bonus starts, and each later rise renews its time. Only steps
 * without a rise let the time run down, and its end clears the count. The works of this step share
 * one sum, so it is clipped after the base step.
 */
namespace Veylorn;

/// <summary>Grows with the hits, or with the damage, that a unit takes.</summary>
internal sealed class cAbilityDamagedUpPlusWork(BattleParam owner, skillParameter row) : AbilityWork(owner, row, AbilityStep.UpdateAbilityDamagedUpPlus)
{
    const float EndlessSeconds = 99;

    /// <summary>Counts hits; else points of damage.</summary>
    readonly bool _useDamageNum = (int)row.param0 != 0;
    readonly int _upNum = (int)row.param0 != 0 ? (int)row.param0 : (int)row.param1;
    int _prevData, _count;
    float _time;
    bool _bPowerup;

    protected override PowerUp Sum => Owner._abilityDamagedUpPlusData;


    public override void UpdateStep(AbilityWork[] works, float dt)
    {
        base.UpdateStep(works, dt);
        Sum.Clip(attackMax: 2, move: (0.5f, 2), guard: (0, 2));
    }

    public override void Update(float dt)
    {
        var taken = _useDamageNum ? Owner._nDamagedNum : Owner._nTotalDamaged;
        var added = Math.Max(taken - _prevData, 0);
        (_prevData, _count) = (taken, SaturationUtils.Add(_count, added));
        if (added > 0 && _count >= _upNum)
            (_bPowerup, _time) = (true, Row.param9);
        else if (added == 0 && RunsOut(ref _time, dt))
            (_bPowerup, _count, _time) = (false, 0, 0);
        if (!_bPowerup)
            return;

        // The first step gives the base values; param2 more can follow.
        var (more, most) = (_count / _upNum - 1, (int)Row.param2);
        // With _upNum 5, a count of 12 gives 12 / 5 - 1 = 1 extra step, so attack is param3 +
        // param4 if param2 allows it.
        var extra = Math.Min(more, most);
        var attack = Row.param3 + Row.param4 * extra;
        Sum.Add(attack, attack, Row.param5 + Row.param6 * extra, Row.param7 + Row.param8 * extra);
        Sum.Lasts(_time < 0 ? EndlessSeconds : _time);
        if (more < most)
            return;
        Sum._attackFlagNormal |= Row.flag;
        Sum._attackFlagSkill |= Row.flag1;
    }
}
