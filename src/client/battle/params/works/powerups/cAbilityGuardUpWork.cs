/*
 * Turns on once enough guards have come since the last mark, and stays on while further guards
 * renew its time. Count feeds the work's own counter, while the buddy's step reads the owner's
 * total instead. Update multiplies the row's values into the sum that the step selects. For the
 * buddy there is a second sum, for the unit itself, which a param6 of 1 fills; it is not Sum, so
 * UpdateStep and Clear reset it here.
 */
namespace Veylorn;

/// <summary>Strengthens a unit, its side or its buddy after some guards; the step says which.</summary>
internal sealed class cAbilityGuardUpWork(BattleParam owner, skillParameter row, AbilityStep step) : AbilityWork(owner, row, step)
{
    bool _bUse;
    int _nGuardNum, _guardCount;
    float _guardWaitTime;

    /// <summary>For the buddy every guard of the unit counts.</summary>
    int Guards => IsForBuddy ? Owner._nGuardNum : _nGuardNum;
    bool IsForBuddy => Step == AbilityStep.UpdateAbilityBuddyGuardUp;

    protected override PowerUp Sum => IsForBuddy ? Owner._abilityBuddyGuardUpBuddyData
        : Step == AbilityStep.UpdateGuardUpAll ? Owner._abilityGuardUpAllData : Owner._abilityGuardUpData;

    /// <summary>Counters count only where a bit of param6 says so.</summary>
    public void Count(CharaBehavior? attacker, eGuardType type)
    {
        // An ordinary guard needs no bit. For other types the number picks the bit: type 2 counts
        // when param6 contains 4.
        if (attacker != null && attacker._param.Matches(Row.iParam0) && (type == eGuardType.kGuard || ((int)Row.param6 >> (int)type & 1) != 0))
            _nGuardNum++;
    }

    public override void UpdateStep(AbilityWork[] works, float dt)
    {
        if (IsForBuddy)
            Owner._abilityBuddyGuardUpData.init();
        base.UpdateStep(works, dt);
    }

    public override void Update(float dt)
    {
        // With param0 3, the third guard turns it on and moves the mark to 3; the fourth alone
        // renews the time. After a lapse the mark stays, so three more are needed.
        if (Guards - _guardCount >= (_bUse ? 1 : (int)Row.param0))
        {
            if (!_bUse)
                Announce();
            (_bUse, _guardWaitTime, _guardCount) = (true, Row.param5, Guards);
        }
        else if (_bUse && _guardWaitTime >= 0)
        {
            // A negative param5 never gets here, so that bonus does not lapse.
            _guardWaitTime -= dt;
            if (_guardWaitTime <= 0)
            {
                _bUse = false;
                HideEffect();
            }
        }
        if (!_bUse)
            return;

        AddEnableBuddyGuardUp(Sum);
        if (!IsForBuddy)
            Sum.AddCritical(Row.param7, Row.param8);
        else if ((int)Row.param6 == 1)
            AddEnableBuddyGuardUp(Owner._abilityBuddyGuardUpData);
    }

    public override void Clear()
    {
        base.Clear();
        Owner._abilityBuddyGuardUpData.init();
    }

    void AddEnableBuddyGuardUp(PowerUp sum) => sum.Multiply(Row.param1, Row.param2, Row.param3, Row.param4);

    void Announce()
    {
        if (!IsForBuddy || (int)Row.param6 != 0)
            ShowWords(Unit);
        if (IsForBuddy)
        {
            ShowWords(Owner.Buddy);
            return;
        }
        ShowEffect();
        foreach (var comrade in Members.OnField(Owner._CharaType))
        {
            if (comrade == Unit)
                continue;
            ShowWords(comrade);
            AbilityEffects.AbilityEffectCreate(comrade, Row.str0);
        }
    }

    void ShowWords(CharaBehavior? unit)
    {
        if (Row.param1 > 1 || Row.param2 > 1)
            unit?._statusGage?.SetResultStatus(eStatusType.AttackUp);
        if (Row.param4 < 1)
            unit?._statusGage?.SetResultStatus(eStatusType.GuardUp);
    }
}
