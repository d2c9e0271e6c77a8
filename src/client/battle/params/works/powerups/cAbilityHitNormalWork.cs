/*
 * Turns on after param0 attacks past the mark in _attackCount; from then on one attack is enough
 * to renew the wait. While on, Update multiplies the row's values into the sum of the unit or of
 * its buddy. In the buddy's form a param7 of 1 gives them to the unit too, through a second sum,
 * which UpdateStep and Clear reset here because Sum is the buddy's.
 */
namespace Veylorn;

/// <summary>Strengthens a unit, or its buddy, after some attacks and for as long as it keeps attacking.</summary>
internal sealed class cAbilityHitNormalWork(BattleParam owner, skillParameter row, bool forBuddy)
    : AbilityWork(owner, row, forBuddy ? AbilityStep.UpdateAbilityBuddyHitNormal : AbilityStep.UpdateHitNormal)
{
    enum FlagUse { Normal, Skill, Both, OverwriteSkill }

    bool _bUse;
    int _attackCount;
    float _attackWaitTime;

    protected override PowerUp Sum => forBuddy ? Owner._abilityBuddyHitNormalBuddyData : Owner._abilityHitNormalData;

    public override void UpdateStep(AbilityWork[] works, float dt)
    {
        if (forBuddy)
            Owner._abilityBuddyHitNormalData.init();
        base.UpdateStep(works, dt);
    }

    public override void Update(float dt)
    {
        var attacks = Owner._nAttackNum - _attackCount;
        if (attacks >= (_bUse ? 1 : (int)Row.param0))
        {
            if (!_bUse && !forBuddy)
                ShowEffect();
            (_bUse, _attackWaitTime, _attackCount) = (true, Row.param5, Owner._nAttackNum);
        }
        else if (_bUse && RunsOut(ref _attackWaitTime, dt))
        {
            _bUse = false;
            HideEffect();
        }
        if (!_bUse)
            return;

        AddEnableBuddyHitNormal(Sum);
        if (!forBuddy)
            Sum.AddCritical(Row.param7, Row.param8);
        else if ((int)Row.param7 == 1)
            AddEnableBuddyHitNormal(Owner._abilityBuddyHitNormalData);
    }

    public override void Clear()
    {
        base.Clear();
        Owner._abilityBuddyHitNormalData.init();
    }

    void AddEnableBuddyHitNormal(PowerUp sum)
    {
        sum.Multiply(Row.param1, Row.param2, Row.param3, Row.param4);
        // A wait that is not positive is passed on as float.MaxValue, not as a bonus that is over.
        sum.Lasts(_attackWaitTime > 0 ? _attackWaitTime : float.MaxValue);
        var use = (FlagUse)(int)Row.param6;
        // A null overwrite becomes 0 before the flags go in, so several works merge theirs instead
        // of replacing one another.
        if (use == FlagUse.OverwriteSkill)
            sum._attackFlagSkill_OW = (sum._attackFlagSkill_OW ?? 0) | Row.flag;
        else if (use != FlagUse.Skill)
            sum._attackFlagNormal |= Row.flag;
        if (use is FlagUse.Skill or FlagUse.Both)
            sum._attackFlagSkill |= Row.flag;
    }
}
