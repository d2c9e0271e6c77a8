/*
 * Decides when a healer casts, plays the motion, and applies the effects when it ends. CheckEntry
 * works out the current values, looks for a unit that needs something, picks the pose and sets the
 * waiting times. AtMotionEnd works the values out again, then Cast heals, buffs and fills gauges,
 * and Strike hurts enemies. The range tests and target lists read _healer, so it has to be
 * refreshed before they are used.
 */
using System.Numerics;
using static Veylorn.SaturationUtils;

namespace Veylorn;

/// <summary>A healer's cast. It heals the hurt in its area, and with abilities also supports them, fills their gauges and hurts the enemies there.</summary>
public sealed class bhHeal(CharaBehavior chara) : baseBehavior(chara, eBehaviorMode.Heal)
{
    const float ShortWait = 1.5f;
    const int OwnSide = 0, OtherSide = 1;

    /// <summary>
    /// Own values merged with the added ones, as of the last CurrentValues call. Reaches, IsHurt
    /// and AmountFor depend on it.
    /// </summary>
    sHealerParam _healer;
    /// <summary>
    /// Earliest time for the next heal. It is moved on just for a short wait; otherwise the action
    /// time alone holds the healer back.
    /// </summary>
    float _healActionTime;

    BattleParam Param => _chara._param;
    bool StrikesCritically => Param.IsAbilityCriticalHealDamage() && Param.IsCriticalHealDamageAttack();
    bool Strikes => Param.IsAbilityHealDamage() && Param.IsHealDamageAttack();

    public override bool CheckEntry()
    {
        if (!MayAct || Arena.Now < _healActionTime || _chara._isCounterReq || IsLasering)
            return false;
        // Must come before IsNeeded, which measures the area with these values.
        _healer = CurrentValues();
        if (!IsNeeded())
            return false;
        // The special pose needs a strike that is ready, an ability that shows it, and an enemy in
        // the area. Otherwise the usual shot pose plays, though a strike may still follow at its
        // end.
        var mayShowStrike = (StrikesCritically && Param.IsAbilityCriticalHealDamageAttackMotion()) || (Strikes && Param.IsIsAbilityHealDamageAttackMotion());
        if (mayShowStrike && GetAttackTargetList().Count > 0)
            _chara.SetExtraState("HealDamage", 0.3f);
        else
            _chara.SetState(eCharaState.Shot);
        // With a short wait it may walk and strike long before it may heal again.
        _chara.SetActionTime(_healer._healSpeed * (_healer._isShortWaitTime ? ShortWait : Constants.HEALER_TIME));
        // At a heal speed of 2 the unit may act again after 2 * 1.5 = 3, but heal again after 2 *
        // HEALER_TIME.
        if (_healer._isShortWaitTime)
            _healActionTime = Arena.Now + _healer._healSpeed * Constants.HEALER_TIME;
        // Read after the state is set, so that it measures the motion just begun.
        _animetionTime = _chara.MotionTimeLeft;
        return true;
    }

    public override bool Execute() => PlayOut();

    protected override void AtMotionEnd()
    {
        // Abilities may have come or gone during the motion, so the values from entry are not
        // reused.
        _healer = CurrentValues();
        if (_healer._healRadius > 0)
            Cast();
        // A critical strike takes the place of a plain one. Either can happen with a heal radius
        // of 0, which skips just the cast.
        if (StrikesCritically || Strikes)
            Strike(StrikesCritically);
    }

    /// <summary>The healer's own values with what abilities add for the time being.</summary>
    sHealerParam CurrentValues()
    {
        var own = Param.getHealerParam();
        if (!Param.isHealerParamAdd())
            return own;
        var added = Param.getHealerParamAdd();
        // What is not listed here, such as the range type, the width and depth, the short wait and
        // the length flag, comes from the added values. Radius and offset add up, speed and rates
        // multiply: a radius of 3 and 1 gives 4, a speed of 2 and 0.5 gives 1. The flat _healAdd
        // stays the healer's own.
        return added with
        {
            _healRadius = own._healRadius + added._healRadius, _healRangeOffsetX = own._healRangeOffsetX + added._healRangeOffsetX,
            _healSpeed = own._healSpeed * added._healSpeed, _healRate = own._healRate * added._healRate,
            _healNearRate = own._healNearRate * added._healNearRate, _healFarRate = own._healFarRate * added._healFarRate,
            _healFlag = own._healFlag | added._healFlag, _healAdd = own._healAdd,
        };
    }

    /// <summary>
    /// The side does not matter here; callers sort that out. A missing, inactive or dead unit is
    /// out of reach.
    /// </summary>
    bool Reaches(CharaBehavior unit)
    {
        if (!unit || !unit._isActive || !unit.IsAlive)
            return false;
        var size = _chara._charaStatus.AreaScale;
        // The offset runs along X in the direction the healer faces, and grows with the area's
        // scale.
        var centre = Position + Vector3.UnitX * (size * _healer._healRangeOffsetX * _chara.Forward);
        // The ability's range rate widens the circle but not the rectangle. An unknown range type
        // reaches nobody.
        return _healer._healRangeType switch
        {
            HEAL_RANGE_TYPE.CIRCLE => Vector3.Distance(unit.Position, centre) <= _healer._healRadius * Param.GetAbilityNormalHealRange() * size,
            HEAL_RANGE_TYPE.SQUARE => BtlHitUtil.IsHit_Rect(unit, new(centre.X, centre.Z, size * _healer._healRangeWidth, size * _healer._healRangeDepth), 1),
            _ => false,
        };
    }

    List<CharaBehavior> GetTargetList() => Arena.Units(eCharaType.ALL).FindAll(unit => Reaches(unit) && IsHurt(unit));
    List<CharaBehavior> GetAttackTargetList() => Arena.Units(_chara.OtherSide).FindAll(Reaches);
    List<CharaBehavior> GetBuffTargetList(cHealerBuffParam buff) => Arena.Units(eCharaType.ALL).FindAll(unit => Reaches(unit) && Gets(unit, buff));
    List<CharaBehavior> GetSupportTargetList(cHealerSupportParam support) => Arena.Units(eCharaType.ALL).FindAll(unit => Reaches(unit) && Gets(unit, support));
    /// <summary>
    /// Sides are relative to the healer: 0 is its own, 1 the opposing one, and any other code means
    /// both.
    /// </summary>
    eCharaType SideOf(int code) => code switch { OwnSide => _chara._type, OtherSide => _chara.OtherSide, _ => eCharaType.ALL };
    /// <summary>
    /// The heal flags go into the ceiling, so they have a say in who still counts as hurt.
    /// </summary>
    bool IsHurt(CharaBehavior unit) => unit._type == _chara._type && unit._param.hp < unit.MostHp(_healer._healFlag);
    bool IsOfSide(CharaBehavior unit, int code) => SideOf(code) is var side && (side == eCharaType.ALL || side == unit._type);
    bool Gets(CharaBehavior unit, cHealerBuffParam buff) => (buff.IsPowerUp || buff.IsPowerDown) && IsOfSide(unit, buff._target);

    /// <summary>
    /// The unit must pass the tests for side, job, weapon and home. A weapon mask without weapon
    /// bits, or a home of 0, lets everybody through.
    /// </summary>
    bool Gets(CharaBehavior unit, cHealerSupportParam support) => IsOfSide(unit, support._target) && support._job.Admits(unit._param.jobType)
        && (Constants.MaskAttackFlagWeapon(support._weapon) == 0 || (support._weapon & unit._param.weaponTypeAttackFlag) != 0)
        && (support._home == 0 || BattleParam.IsTargetHome(support._home, unit));

    static bool HasRoomInGauge(BattleParam unit, cHealerSupportParam support) =>
        (support._superSkillInclease > 0 && unit.haveAbility(ABILITY_TYPE.AddSuperSkill) && !unit.isSSkillGaugeFull)
        || (unit.haveAbility(ABILITY_TYPE.AddSuperSkill2) && !unit.isOverSSkillGaugeFull);

    /// <summary>
    /// One unit with one need is enough, and the search stops there. An enemy in the area is no
    /// reason by itself to cast for the sake of the strike; it counts if a buff or support is meant
    /// for it.
    /// </summary>
    bool IsNeeded()
    {
        foreach (var unit in Arena.Units(eCharaType.ALL))
        {
            if (!Reaches(unit))
                continue;
            if (IsHurt(unit))
                return true;
            foreach (var buff in Param.getHealerBuffParamList())
                if (Gets(unit, buff))
                    return true;
            foreach (var support in Param.getHealerSupportParamList())
                if (Gets(unit, support) && HasRoomInGauge(unit._param, support))
                    return true;
        }
        return false;
    }

    void Cast()
    {
        // The list is complete before the first heal, so healing one unit does not change who else
        // is healed in this loop.
        foreach (var unit in GetTargetList())
            unit.Heal(AmountFor(unit), Param.GetAbilityNormalHealFlag() | _healer._healFlag, healer: _chara);
        foreach (var buff in Param.getHealerBuffParamList())
            foreach (var unit in GetBuffTargetList(buff))
                unit._charaStatus.setSupport2(_chara, buff._skillParam, 0, ABILITY_TYPE.BuffHealer, SKILL_TYPE.NONE, new()
                {
                    _attack = buff._atkRate, _move = buff._movRate, _defense = buff._defRate, _critical = buff._criRate, _criticalDmgRate = buff._criDmgRate,
                }, buff._buffTime, true);
        // Targets are picked by side, job, weapon and home; the gauge grows just for those with
        // the ability and a positive increase.
        foreach (var support in Param.getHealerSupportParamList())
            foreach (var unit in GetSupportTargetList(support))
                if (support._superSkillInclease > 0 && unit._param.haveAbility(ABILITY_TYPE.AddSuperSkill))
                    unit._param.AddSuperSkill(support._superSkillInclease, true);
        // These follow whenever Cast runs, even if by now nobody was left to heal.
        Param.OnHealActionAbilitySuperSkill();
        Param.OnHealActionAbilityAwakening();
        Param.OnHealActionAbilityHyperMode();
        Sfx.Play("SE_MAGIC_CURE_02", Position);
    }

    int AmountFor(CharaBehavior unit)
    {
        var rate = Param.GetAbilityNormalHealRate();
        // The rate by distance replaces the ability's rate instead of multiplying it.
        if (_healer._healLengthFlag)
        {
            // Share of the radius that lies between the healer itself and the unit: 2 away at a
            // radius of 4 and a range rate of 1 gives 0.5.
            var far = Vector3.Distance(Position, unit.Position) / (_healer._healRadius * Param.GetAbilityNormalHealRange());
            // A straight line from near to far: with 1.5 near, 0.5 far and a share of 0.5 the rate
            // is 1.
            rate = _healer._healNearRate + far * (_healer._healFarRate - _healer._healNearRate);
        }
        // The rate scales just the part from normalAtk. The flat addition and the weapon's share
        // are the same at any distance.
        return CastToInt(_healer._healAdd + Param.weaponAtk * Constants.HEALER_RATE2 + rate * (_healer._healRate * Param.normalAtk * Constants.HEALER_RATE));
    }

    void Strike(bool critically)
    {
        // With nobody in the area it leaves before the intervals below are set, so the strike is
        // not used up.
        if (GetAttackTargetList() is not { Count: > 0 } enemies)
            return;
        // Push power of its own comes with the critical strike; the plain one adds 0 to the
        // ability's.
        var (rate, push, flags, effect) = critically
            ? (Param.GetCriticalHealDamageAttack(), Param.getCriticalHealDamagePushPower(), Param.GetCriticalHealDamageFlag(), Param.GetCriticalHealDamageEffect())
            : (Param.GetHealDamageAttack(), 0, Param.GetHealDamageFlag(), Param.GetHealDamageEffect());
        flags |= OwnFlags | Param.getAbilityAttackFlagNormal();
        // An effect that hangs on a unit would freeze with it.
        var standsAlone = flags.Has(ATTACK_FLAG.FREEZE) && !string.IsNullOrEmpty(effect);
        foreach (var enemy in enemies)
        {
            var again = critically ? Param.GetCriticalHealDamageCountAttack(enemy) : Param.GetHealDamageCountAttack(enemy);
            if (standsAlone)
                Arena.Effect("Prefab/" + effect, enemy.Position);
            // One blow is made a whole number before the count for this enemy multiplies it. The
            // hit effect is switched off where the loop has already placed one on the ground.
            _chara.Attack(critically ? eDamageType.Critical : eDamageType.Normal, enemy, CastToInt(again * CastToInt(rate * Param.normalAtk)),
                Param.getAbilityPushPower() + push, flags, hitEffect: !standsAlone, hitEffectName: effect);
        }
        // Both intervals start anew, whichever of the two strikes was dealt.
        Param.SetHealDamageInterval();
        Param.SetCriticalHealDamageInterval();
    }
}
