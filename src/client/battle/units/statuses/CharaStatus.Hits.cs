/*
 * Works out what the statuses of attacker and victim do to a hit. CalcAttack scales the attacker's
 * damage and adds its flags. CalcAttackedPre adjusts the damage for the victim and gathers
 * resists, element rate and armour rate in the Hit, without multiplying those rates into the
 * damage itself. CalcAttackedPost starts the push and lays the statuses that the flags carry;
 * curses have their own pass, as they also depend on the attacker's skill. Both post passes read
 * Resisted, so CalcAttackedPre has to fill it first.
 */
using static Veylorn.ATTACK_FLAG;
using static Veylorn.Constants;
using static Veylorn.SaturationUtils;

namespace Veylorn;

// Every hit passes the statuses three times: the attacker's, then the victim's before and after the damage.
public sealed partial class CharaStatus
{
    const float ResistRate = 0.5f;

    static readonly long BossResists = SILENT.Bit() | MINIMUM.Bit() | MAXIMUM.Bit();

    internal void CalcAttack(eDamageType damageType, ref int damage, ref long attackFlag)
    {
        if (isBone)
            damage = CastToInt(damage * BONE_ATK_RATE);
        // A skill has the slots' factors in its base damage already.
        var isSkill = damageType == eDamageType.Skill;
        // The slots' bonuses add up instead of multiplying: 1.5, 1.25 and 1 give 0.5 + 0.25 + 0 +
        // 1 = 1.75.
        var slots = isSkill ? 1 : Support2._attackNormal - 1 + (Support3._attackNormal - 1) + (Support4._attackNormal - 1) + 1;
        var unseen = isSkill ? 1 : Param.GetInvisible2Buf_attack();
        var crowd = PlayerManager.Get()?.GetAbilityEnemyCount_attack(_myBehavior) ?? 1;
        // The factor of the first slot and that of the crowd count for skills too. The product is
        // cast once, at the end, so fractions aren't lost between the factors.
        damage = CastToInt(crowd * (unseen * (slots * (_support_SupportAttack * damage))));
        attackFlag |= _support_ShieldFlag | GetSupportFlag2to4();
    }

    internal void CalcAttackedPre(ref Hit hit)
    {
        if (isBone)
            hit.Damage = AtLeastOne(hit.Damage * BONE_DMG_RATE);
        if (!hit.PassesDefence)
            Reduce(ref hit);
        // Has to follow Reduce, which lifts the damage to at least 1 and would undo this 0.
        if ((hit.Flags & _support_ShieldRegist) != 0)
            hit.Damage = 0;
        HitShields(ref hit);
        // Must come before ElementRate, which reads Resisted. Call it once per hit, as it may also
        // drop the barrier's bits.
        hit.Resisted = ResistsAgainst(hit);
        hit.ElementRate *= ElementRate(hit, FIRE, WEAK_FLAG.FIRE, _weakFireParamList);
        hit.ElementRate *= ElementRate(hit, ICE, WEAK_FLAG.ICE, _weakIceParamList);
        hit.ArmourRate *= ArmourRate(hit);
        if (isStop && !hit.Flags.IsTick())
            hit.ElementRate *= FREEZE_DMG_RATE;
    }

    internal void CalcAttackedPost(in Hit hit)
    {
        StartPush(hit);
        if (_myBehavior.isGutsInvincibility)
        {
            // An invincible unit is thawed, by a stop time of 0, and takes no new status; the push
            // above has been started all the same.
            if (isStop)
                SetStop(hit.Attacker, 0, 0, true);
            return;
        }
        LayStatuses(hit.Attacker, hit.Flags, hit.Resisted);
        // The statuses are laid even if the attacker is gone; only its own abilities need it.
        if (hit.Attacker is not { IsDestroyed: false, _param: var striker })
            return;
        striker.OnAttackAbilityWeakPoint(_myBehavior, hit.Type, hit.Resisted);
        striker.OnAttackAbilitySuperSkill(_myBehavior, hit.Damage, hit.Type);
        striker.OnAttackAbilityAwakening(_myBehavior, hit.Damage, hit.Type);
        striker.OnAttackAbilityHyperMode(_myBehavior, hit.Damage, hit.Type);
    }

    internal void CalcAttackedPost_Curse(in Hit hit)
    {
        if (!hit.IsSkill || !hit.Flags.Has(CURSE) || _myBehavior.isGutsInvincibility
            || hit.Attacker is not { IsDestroyed: false, SkillType: SKILL_TYPE.SHOOT_CURSE or SKILL_TYPE.ATTACK_CURSE } attacker)
            return;
        // The numbers come from the attacker's _skillUtil if it has one, else from its own
        // parameters.
        var (skill, striker) = (attacker._skillUtil, attacker._param);
        SetCurse(attacker, (int)(skill?.skillparam2 ?? striker.skillparam2), skill?.skillparam3 ?? striker.skillparam3, hit.Resisted);
    }

    /// <summary>Flat guards first, then the shares. Something always comes through.</summary>
    void Reduce(ref Hit hit)
    {
        // Summed as long, so that several large guards can't overflow an int.
        var guard = (long)Param.guardBonus + _support_SupportGuard;
        foreach (var row in Param.GetAbilityList(ABILITY_TYPE.Always2))
            guard += Math.Max(0, (int)row.param4);
        var (answered, flags) = (0L, 0L);
        foreach (var row in Param.GetAbilityList(ABILITY_TYPE.FlagDefense))
            if (hit.Meets(row))
                (answered, flags) = (answered + (int)row.param1, flags | row.flag & hit.Flags);
        // Holds only bits that both the row and the hit have, since & binds tighter than | above.
        hit.FlagDefense_DamageAttackFlag |= flags;
        if (flags != 0)
            hit.FlagDefense_DamageValue = CastToInt(hit.FlagDefense_DamageValue - answered);

        // Slot 2 scales what the guards leave, while slot 3 takes its share of BaseDamage. With
        // 100 for both damages, guard 30, answered 10 and defences of 0.5 and 0.75: 60, then 30,
        // then 30 - 25 = 5.
        var damage = Times(Support2._defense, Math.Max(1, CastToInt(hit.Damage - guard - answered)));
        damage = Math.Max(1, CastToInt((long)damage - CastToInt((1 - Support3._defense) * hit.BaseDamage)));
        if (Param.IsInvisible2Buf())
            damage = Times(Param.GetInvisible2Buf_defense(), damage);
        hit.Damage = Times(PlayerManager.Get()?.GetAbilityEnemyCount_def(_myBehavior) ?? 1, damage);

        // A rate of 1 skips the float, which can't hold every int above 16,777,216 exactly.
        static int Times(float rate, int damage) => rate == 1 ? damage : AtLeastOne(rate * damage);
    }

    long ResistsAgainst(in Hit hit)
    {
        var resists = _support_SupportRegist | _support_ShieldRegist | _healRefistFlag | Param.GetResistFlagAbilityDamageHeal(hit.Flags, hit.Type, hit.IsGuarded);
        if (Param.isBigBossType)
            resists |= BossResists;
        foreach (var row in Param.GetAbilityList(ABILITY_TYPE.ExtraGuard))
            resists |= row.flag;
        // The barrier's bits don't count against the kinds of hit that execReflectionGuardPre
        // turns away as well.
        if (hit.Type != eDamageType.Force && !hit.Flags.Has(ISREFLECTION_BULLET))
            resists |= _reflect_SupportRegist;
        // Only after the bits are read: execReflectionGuardPre can leave them set on a barrier
        // that it has just paused or spent, and they still count for this check.
        ClearReflectionRegist();
        if (Param.GetAbility(ABILITY_TYPE.Fire) is not null)
            resists |= FIRE.Bit();
        if (Param.GetAbility(ABILITY_TYPE.Ice) is not null)
            resists |= ICE.Bit();
        return resists;
    }

    float ElementRate(in Hit hit, ATTACK_FLAG element, WEAK_FLAG weakness, List<WeakPoint> points)
    {
        if (!hit.Flags.Has(element))
            return 1;
        // Resistance goes before weakness: a unit with both takes the lower rate, and its weak
        // points add nothing.
        if (hit.Resisted.Has(element))
            return Param.GetAbility_ParamN(ABILITY_TYPE.ResistWeakRate, 0, high: false)?.param0 ?? ResistRate;
        if (!Param.weakFlag.Has(weakness) && points.Count == 0)
            return 1;
        // Either the unit's own weakness or a weak point in the list is enough to get here; the
        // highest of the points is added to the rate, not multiplied.
        return (Param.GetAbility_ParamN(ABILITY_TYPE.ResistWeakRate, 1, high: false)?.param1 ?? WEAK_RATE) + HighestRate(points);
    }

    /// <summary>A critical hit passes all armour but that of a character made to stand it.</summary>
    float ArmourRate(in Hit hit)
    {
        var isMagic = hit.Flags.Has(ISMAGIC);
        var defends = hit.Type != eDamageType.Critical || Param.Aparam.Has(isMagic ? ACTION_FLAG.DEFMAGIC : ACTION_FLAG.DEFPHYSICS);
        if (!defends || hit.Flags.IsTick() || hit.Flags.Has(GUARD_BREAK))
            return 1;
        // The rate is the share that comes through, so lower protects more: 0.5 with a weapon's
        // 0.5 gives 0.25. The column picks the matching value of the Resist row, param1 for magic
        // and param0 for the rest.
        var (rate, column) = isMagic ? (Param.defmagic * (1 - Param.weaponMagical), 1) : (Param.defphysics * (1 - Param.weaponPhysical), 0);
        var row = Param.GetAbility_ParamN(ABILITY_TYPE.Resist, column, high: true);
        // A row with param2 of 0 works on all hits, with 1 on skill hits only; with another value
        // it is ignored.
        return row is not null && ((int)row.param2 == 0 || ((int)row.param2 == 1 && hit.IsSkill)) ? rate * row.GetParam(column) : rate;
    }

    void StartPush(in Hit hit)
    {
        var standsFast = Param.Aparam.Has(ACTION_FLAG.NOTPUSH) && !hit.Flags.Has(IGNORENOTPUSH);
        // A push that ignores walls can't be replaced while its flag is set.
        if (standsFast || hit.Push <= 0 || hit.IsLockedSkill || _pushedIgnoreWall)
            return;
        (_pushedPower, _pushedTime, _pushedIgnoreWall) = (hit.Push, _pushedTimeMax, hit.Flags.Has(IGNOREWALL));
        _myBehavior.reqState(eCharaState.DamageL);
        if (_pushedIgnoreWall)
            return;
        // Reached only by pushes that stop at walls; the others keep their full power. A push of 8
        // with LowPush 0.5 and weight 0.25 becomes 4, then 3.
        _pushedPower *= Param.GetAbility_ParamN(ABILITY_TYPE.LowPush, 0, high: true)?.param0 ?? 1;
        _pushedPower *= 1 - Param.weaponWeight;
    }

    void LayStatuses(CharaBehavior? attacker, long flags, long resists)
    {
        if (flags.Has(DOWN))
            SetDown(attacker, DOWN_TIME, resists, true);
        if (flags.Has(SLOW))
            SetSlow(attacker, SLOW_ATK_RATE, SLOW_ATK_TIME, resists, true);
        // A new freeze replaces the countdown of hits. Without one, each hit that isn't a tick
        // takes 1 from _stopAtkCount, so a count of 3 thaws the unit on the third. The hp check
        // further down comes after this, so it also undoes a freeze laid by the lethal hit itself.
        if (flags.Has(FREEZE))
            SetStop(attacker, FREEZE_STOP_TIME, resists, true);
        else if (isStop && !flags.IsTick())
        {
            _stopAtkCount--;
            if (_stopAtkCount <= 0)
                SetStop(attacker, 0, 0, true);
        }
        if (flags.Has(BONE))
            SetBone(attacker, BONE_TIME, resists, true);
        if (flags.Has(BLIND))
            SetBlind(attacker, BLIND_TIME, resists, true);
        // Frozen it could not fall.
        if (isStop && Param.hp < 1)
            SetStop(attacker, 0, 0, true);
        if (flags.Has(POISON))
            SetPoison(attacker, POISON_DMG_NUM, POISON_DMG_RATE, POISON_DMG_TIME, resists, true);
        if (flags.Has(CRACKUP))
            SetCrackup(attacker, CRACKUP_DMG_NUM, CRACKUP_DMG_RATE, CRACKUP_DMG_TIME, resists, true);
        if (flags.Has(SILENT))
            SetSilent(attacker, SILENT_TIME, resists, true);
        if (flags.Has(MINIMUM))
            SetMinimum(attacker, MINIMUM_TIME, resists);
        if (flags.Has(MAXIMUM))
            SetMaximum(attacker, MAXIMUM_TIME, resists);
        if (flags.Has(HEAL_REVERSE))
            SetHealReverse(attacker, HEALREVERSE_TIME, resists);
        if (flags.Has(HEAL_CUT))
            SetHealCut(attacker, HEALCUT_TIME, resists);
    }
}
