/*
 * Takes a Hit by reference and settles what the unit makes of it, rewriting its Type, Damage and
 * Push on the way. DrawGuard decides IsGuarded; React acts on that flag, trying the guard first
 * and a counter after it, while TakeShock handles staggering and ReflectBullet the shots that fly
 * back. DrawGuard has to run before the other two that read the flag, React and ReflectBullet.
 * Shared state ties them together: a requested counter sets _isCounterReq, which bars further
 * guards and counters, and a broken shield clears HaveShield, which bars guards for units that use
 * one.
 */
using static Veylorn.ATTACK_FLAG;

namespace Veylorn;

// How a unit answers a hit: it guards, counters, sends the shot back, or staggers.
public sealed partial class CharaBehavior
{
    const float QuickMotion = 2;

    /// <summary>Seconds before the next bullet can be sent back.</summary>
    float _fReflectionBulletTime;

    bool IsCountering => _isCounterReq || _isCounterAttack;

    void DrawGuard(ref Hit hit)
    {
        // The three states form one pattern, so the counter and shield conditions hold for Walk
        // and Wait as well as for Guard.
        var isReady = _state is eCharaState.Walk or eCharaState.Wait or eCharaState.Guard && !IsCountering && (!_param.UseShield || _param.HaveShield);
        if (!isReady || _charaStatus.isStop || hit.Type == eDamageType.Force || (hit.IsSkill && !hit.Flags.Has(GUARDABLE)))
            return;
        // A close blow is left to this roll. So is a shot, unless the unit has the SHIELD job or
        // the hit carries GUARD_BULLET; then it is guarded whatever the roll gave.
        hit.IsGuarded = Arena.Chance(_param.guardRate);
        if (!hit.IsShot || (_param.jobType != JOB_TYPE.SHIELD && !hit.Powers.Has(POWERUP_FLAG.GUARD_BULLET)))
            return;
        hit.IsGuarded = true;
        if (_param.Aparam.Has(ACTION_FLAG.MULTIHITGURD))
            hit.Bullet?.StopMultihit();
    }

    void React(ref Hit hit)
    {
        if (hit.Type is eDamageType.Normal or eDamageType.Critical && !hit.IsShot && !hit.Options.IsRAttackFlag(RATTACK_FLAG.NoSaveDamageSource))
            _damagedTarget = hit.Attacker;
        Attacked_GuardUpdate(ref hit);
        if (_state == eCharaState.Walk && _param.Aparam.Has(ACTION_FLAG.HIT_DamageS) && MayFalter(hit))
            Flinch(eCharaState.DamageS, QuickMotion);
        // The critical counter goes first, and the plain one gets its own roll when that fails. A
        // hit guarded just above has the type Guard by now and may still be countered; both
        // scalings then apply in turn.
        if (CanCounterCommon(hit) && !Attacked_abilityCriticalCounterUpdate(ref hit))
            Attacked_abilityCounterUpdate(ref hit);
    }

    void Attacked_GuardUpdate(ref Hit hit)
    {
        if (hit.IsGuarded && !_isCounterReq)
            Guard(ref hit);
        else if (_state == eCharaState.Walk && _param.Aparam.Has(ACTION_FLAG.KNOCKBACK) && IsShotFromTheFront(hit) && MayFalter(hit))
            Flinch(eCharaState.DamageS, QuickMotion);
    }

    void Guard(ref Hit hit)
    {
        // Rows add up by their distance from the base rate. Were GUARD_RATE 0.5, one row of 0.3
        // would give 0.3, and rows of 0.3 and 0.4 together 0.5 - 0.2 - 0.1 = 0.2.
        var rate = Constants.GUARD_RATE;
        foreach (var row in _param.GetAbilityList(ABILITY_TYPE.HighGuard))
            rate += row.param0 - Constants.GUARD_RATE;
        _param.incGuardNum(hit.Attacker, eGuardType.kGuard);
        hit.Scale(rate);
        // A hit that still kills after scaling keeps its type and starts no guard motion, though
        // it has been counted and reduced.
        if (_param.hp <= hit.Damage)
            return;
        if (_param.Aparam.Has(ACTION_FLAG.HITSTOP))
            SetMotionStateSpeed(eCharaMotionState.MotionGuard, QuickMotion, true);
        else
            Flinch(eCharaState.Guard, QuickMotion);
        Shake(0.4f, 1);
        // The look and the sound of the hit follow from this type, so it must be set before
        // EffectDamage sees the hit.
        hit.Type = eDamageType.Guard;
    }

    /// <summary>
    /// Opposite signs mean that the bullet flies towards the unit's face: facing 1 and a velocity
    /// of -5 give -5, a shot from the front. A shot without a bullet does not count.
    /// </summary>
    bool IsShotFromTheFront(in Hit hit) => hit.IsShot && !hit.Flags.Has(NOT_FALTER) && hit.Bullet is { } bullet && bullet._velocity.X * Facing < 0;

    bool MayFalter(in Hit hit) => !IsFalterGuard() && !hit.Powers.Has(POWERUP_FLAG.NO_DAMAGES);

    /// <summary>
    /// One row that holds is enough. A row of 0.5 protects at an hpRate of 0.5 or more and stops
    /// doing so below it.
    /// </summary>
    bool IsFalterGuard()
    {
        foreach (var row in _param.GetAbilityList(ABILITY_TYPE.FalterGuard))
            if (row.param0 <= _param.hpRate)
                return true;
        return false;
    }

    /// <summary>By way of waiting, so that a second hit starts the motion anew.</summary>
    void Flinch(eCharaState state, float speed)
    {
        reqStateSpeed(state, speed);
        SetState(eCharaState.Wait);
    }

    /// <summary>Breaks off whatever the unit is doing.</summary>
    void Stagger()
    {
        Flinch(eCharaState.DamageS, 1);
        // An index one past the last behaviour selects none of them.
        SetBehaviorIndex(_behaviorArray.Length);
    }

    void TakeShock(ref Hit hit)
    {
        var isBusyBoss = _param.isBigBossType && _state is not (eCharaState.Walk or eCharaState.Wait);
        // A hit of type Veylorn shocks unless NoSkillShock is set. A skill has to pass the whole
        // list; without a bullet it passes the bullet test, since null is not true.
        var shocks = !hit.NoSkillShock && (hit.Type == eDamageType.Veylorn || (hit.IsSkill && hit.Bullet?._isNoSkillDamageS != true
            && !hit.Flags.Has(GUARDABLE) && !hit.Flags.Has(NOT_FALTER) && !hit.IsLockedSkill && !isBusyBoss && !(IsPlayer && _bSkillAccumulate)));
        var armourHolds = false;
        // Armour wears down over several hits. With a param0 of 1000, a hit of 600 is held, as
        // 1000 > 600; a further 400 brings the sum to 1000, which is no longer below the limit,
        // and the unit staggers. The sum grows even from hits that would not shock, if the column
        // for their kind is above zero.
        if (!IsPlayer && _bSkillAction && _param.GetAbility_ParamN(ABILITY_TYPE.SuperArmor, 0, high: true) is { } armour)
        {
            if ((hit.IsSkill ? armour.param2 : armour.param1) > 0)
                SuperArmorDamage = SaturationUtils.Add(SuperArmorDamage, hit.Damage);
            armourHolds = shocks && armour.param0 > SuperArmorDamage;
        }
        if (armourHolds || hit.IsShieldArmour)
            hit.Push = 0;
        else if (shocks && MayFalter(hit))
            Stagger();
    }

    /// <summary>
    /// Needs a close blow from a known attacker, since the blow back has to have a target.
    /// </summary>
    bool CanCounterCommon(in Hit hit) => hit is { Type: not (eDamageType.Skill or eDamageType.Force), Attacker: not null, Bullet: null, IsShot: false }
        && !hit.Flags.IsTick() && !IsCountering && _CounterRigorTime <= 0 && GetBehaviorMode() != eBehaviorMode.Skill;

    bool Attacked_abilityCriticalCounterUpdate(ref Hit hit)
    {
        if (_param.GetAbility(ABILITY_TYPE.CriticalCounter) is not { } row || !BeginCounter(ref hit, row.param0, row.param1, row.param2, row.param3, row.param4))
            return false;
        (_criticalCounter, _CounterAttackFlag) = (row, row.param8 > 0 && Arena.Chance(row.param8) ? row.flag : 0);
        return true;
    }

    /// <summary>Of several rows the best of each value counts.</summary>
    void Attacked_abilityCounterUpdate(ref Hit hit)
    {
        // The values may come from different rows: chances of 0.2 and 0.3 with blow-back rates of
        // 1.5 and 1 give 0.3 and 1.5. For the rigor, column 4, the lowest counts.
        var rows = _param.GetAbilityList(ABILITY_TYPE.Counter);
        if (rows.IsEmpty || !BeginCounter(ref hit, Best(0), Best(1), Best(2), Best(3), Best(4, high: false)))
            return;
        (_criticalCounter, _CounterAttackFlag) = (null, 0);
        foreach (var row in rows)
            _CounterAttackFlag |= row.flag;

        float Best(int param, bool high = true) => _param.GetAbility_ParamN(ABILITY_TYPE.Counter, param, high)?.GetParam(param) ?? 0;
    }

    /// <summary>Parries the hit; the blow back is up to <see cref="bhAttackNear"/>.</summary>
    bool BeginCounter(ref Hit hit, float chance, float backRate, float takenRate, float againstCriticals, float rigor)
    {
        // All refusals come before the first change, so on false the hit is as it was and the
        // caller may try another counter.
        if ((hit.Type == eDamageType.Critical && againstCriticals <= 0) || !Arena.Chance(chance) || !IsNear(hit.Attacker))
            return false;
        _param.incGuardNum(hit.Attacker, eGuardType.kCounter);
        ResetActionTime(0, 0);
        (_isCounterReq, _CounterTarget, _counterRate, _CounterRigorTime) = (true, hit.Attacker, backRate, rigor);
        SetMotionStateSpeed(eCharaMotionState.MotionGuard, QuickMotion, true);
        Shake(0.4f, 0.6f);
        hit.Type = eDamageType.Counter;
        hit.Scale(takenRate);
        return true;
    }

    /// <param name="share">How much of the hit the unit is spared.</param>
    /// <returns>The bullet that flies back, if any.</returns>
    Bullet? ReflectBullet(in Hit hit, out float share)
    {
        share = 0;
        // A bullet that was sent back once is refused here, or two units with this ability could
        // pass it to and fro without end.
        if (_fReflectionBulletTime > 0 || hit is not { IsSkill: false, IsShot: true, Bullet: { } shot } || hit.Flags.Has(ISREFLECTION_BULLET)
            || _isDownReq || _charaStatus.isStop || _charaStatus.isBone || _param.GetAbility(ABILITY_TYPE.ReflectionBullet) is not { } first)
            return null;
        const int always = 0, whenGuarded = 1;
        var isMagic = hit.Flags.Has(ISMAGIC);
        var (rate, speed) = isMagic ? (Most(2), Most(3)) : (Most(0), Most(1));
        // The mode comes from the first row alone, while rate and speed are the highest of all
        // rows, with zero as the floor.
        if (!((int)first.param6 == always || ((int)first.param6 == whenGuarded && hit.IsGuarded)) || rate <= 0 || speed <= 0)
            return null;

        Sfx.Play("SE_BATTLE_ALERT");
        (share, _fReflectionBulletTime) = (Most(4), float.MaxValue);
        var flags = hit.Flags | ISREFLECTION_BULLET.Bit();
        // The wait starts at float.MaxValue so that the first row replaces it; rows of 5 and 3
        // seconds leave 3.
        foreach (var row in _param.GetAbilityList(ABILITY_TYPE.ReflectionBullet))
            (flags, _fReflectionBulletTime) = (flags | row.flag, Math.Min(_fReflectionBulletTime, row.param5));
        // Direction is turned round and the speed comes from the rows: a shot at -6 with a row
        // speed of 8 returns at +8. Its damage is taken from the bullet, not from the hit, which
        // defences may have reduced.
        var forward = shot._velocity.X < 0;
        var back = Bullet.Create<Bullet>();
        back.Initialize(CopyLook(shot._myEffect), this, _type, new(forward ? speed : -speed, 0), SaturationUtils.CastToInt(rate * shot._damage),
            flags, shot._pushPower, hit.Type, false);
        BtlEffectUtil.SetEffect_Reflection(this, forward, isMagic ? "Prefab/BtEffect_SP_BarrierShield4" : "Prefab/BtEffect_SP_BarrierShield3");
        shot.StopMultihit();
        return back;

        float Most(int param) => Math.Max(0, _param.GetAbility_ParamN(ABILITY_TYPE.ReflectionBullet, param, high: true)?.GetParam(param) ?? 0);
    }

    static SceneObject? CopyLook(SceneObject? effect)
    {
        if (!effect)
            return null;
        var copy = effect.Clone();
        // The loop reaches the systems below by itself, so playing children too would start them
        // more than once.
        foreach (var particles in copy.GetAllBelow<ParticleSystem>())
            particles.Play(withChildren: false);
        return copy;
    }

    /// <summary>
    /// Breaks a shield that is down to its last life; with more than 1 left nothing happens, and
    /// this method does not count the life down.
    /// </summary>
    void break_shield(long attackFlag)
    {
        if (!_param.UseShield || !_param.HaveShield || !attackFlag.Has(SHIELD_BREAK) || _param.ShieldLife > 1)
            return;
        (_param.ShieldLife, _param.HaveShield) = (0, false);
        var hand = _param.ShieldNodeIndex switch { 1 => WeaponModelCtrl1, 2 => WeaponModelCtrl2, _ => null };
        // The weapon is fetched before the hand is cleared, as it is still needed for the breaking
        // effect. With any other node index the shield is lost without one.
        var shield = hand?.GetNormalWeapon();
        hand?.ClearNormal();
        if (shield)
            shield.Add<ShieldBreakCtrl>().InitializeBreak(Rng.Range(2f, 3f) * -Facing, false, _index);
    }
}
