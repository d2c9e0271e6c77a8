/*
 * Carries one hit through the unit that is struck and returns the damage taken. Attacked packs its
 * arguments into a Hit for Take, which asks Reaches whether the hit counts, takes off reflected
 * shares, applies defences, adds late extras, lets Absorb swallow it and has Land settle the loss.
 * Land calls LoseHp, then Revive if hp has run out, and Fall if the unit stays down. From ShareOut
 * to Absorb the steps change the same Hit by ref, so each works on the damage that the one before
 * has left.
 */
using static Veylorn.ATTACK_FLAG;
using static Veylorn.SaturationUtils;

namespace Veylorn;

// Taking a hit. One hit may set off others, on this unit too, before it is over.
public sealed partial class CharaBehavior
{
    const float HighAbove = 0.1f, HighRate = 1.5f, ShieldBaneRate = 1.1f;

    /// <summary>
    /// Set by both ReviveBy methods. While it is above 0, Absorb brings damage to 0 and ShareOut
    /// doesn't ask the barrier.
    /// </summary>
    float _fGutsInvincibilityTime;

    public bool isGutsInvincibility => _fGutsInvincibilityTime > 0;

    /// <summary>Bits of <see cref="POWERUP_FLAG"/>.</summary>
    public long CalcPowupFlag() => _charaStatus.GetSupportPowerUpFlag2to4() | _param.GetAbilityPowupFlag();

    /// <returns>The damage taken.</returns>
    public int Attacked(eDamageType damageType, CharaBehavior? attacker, int baseDamage, int damage, float pushPower, long attackFlag, Bullet? bullet = null,
        bool bNoSkillShock = false, int effDmgFlag = 0, bool hitEffect = true, string? hitEffectName = "", bool isPlaySE = true,
        AttackEffectCtrl? atkEffCtrl = null, ExAttackParam exParam = default) => Take(new Hit
        {
            Type = damageType, Attacker = attacker, BaseDamage = baseDamage, Damage = damage, Push = pushPower, Flags = attackFlag, Bullet = bullet,
            NoSkillShock = bNoSkillShock, LookFlags = effDmgFlag, ShowsEffect = hitEffect, EffectName = hitEffectName, PlaysSound = isPlaySE,
            Effects = atkEffCtrl, Options = exParam,
        });

    int Take(Hit hit)
    {
        // An attacker that is gone may still be a reference that isn't null; clearing it lets the
        // pattern and ?. tests further on treat it as nobody.
        if (!hit.Attacker)
            hit.Attacker = null;
        if (IsDestroyed || !Reaches(ref hit))
            return 0;
        hit.Powers = CalcPowupFlag();
        if (hit.Powers.Has(POWERUP_FLAG.NO_PUSH))
            hit.Push = 0;
        DrawGuard(ref hit);

        // Taken after the guard is drawn: the reflected shares are measured against it, and
        // execReflectionGuard gets it at the end.
        var whole = hit.Damage;
        var reflected = ReflectBullet(hit, out var sentBack);
        // A bullet sent back whole costs the unit nothing. Sent back in part it leaves at least 1:
        // a share of 0.25 of 100 leaves 75.
        if (sentBack == 1)
            return 0;
        var barrierTook = ShareOut(ref hit, reflected is null ? whole : Math.Max(1, CastToInt((1 - sentBack) * whole)));
        Defend(ref hit);
        React(ref hit);
        AddLastWords(ref hit);
        Absorb(ref hit);
        // Force reaches Land even at 0 damage, with its shock and status steps; other hits of 0
        // end without them.
        var wasSaved = (hit.Damage > 0 || hit.Type == eDamageType.Force) && Land(ref hit);

        if (!IsAlive)
            reflected?.Object.Destroy();
        if (hit.Damage > 0)
        {
            BattleManager.Get()?.notifyAttackedToEchoArea(this, hit.Damage, hit.Type, hit.Flags);
            hit.Effects?.OnDamagedFrom(this, hit.Type, hit.Resisted);
        }
        // Has to wait for Land: the barrier answers only if no power or revival has saved the
        // unit.
        if (barrierTook && !wasSaved && !isGutsInvincibility)
            _charaStatus.execReflectionGuard(hit.Attacker, whole);
        if (hit.Damage == Constants.OVERFLOW_WARNING_DAMAGE)
            DebugUtils.LogError($"[警告]オーバーフローダメージが発生 It's Over {hit.Damage:#,0}!");
        return hit.Damage;
    }

    bool Reaches(ref Hit hit)
    {
        if ((!hit.IsSkill && isJumpNoDamage) || !Arena.IsFighting)
            return false;
        // Ticks end before the shake and the sound, so a steel guard blocks them without a sign.
        // Under isDamageZero alone they do play the guard sound.
        if (_charaStatus.isSteelGuard && hit.Flags.IsTick())
            return false;
        if (_charaStatus.isSteelGuard || _charaStatus.isDamageZero)
        {
            if (_charaStatus.isSteelGuard)
                Shake(0.3f, 2);
            Sfx.Play("SE_GUARD", Position);
            return false;
        }
        // Force gets past the skill lock and invisibility below, but not past the guards above or
        // the tests of the last line.
        var isForce = hit.Type == eDamageType.Force;
        var mode = GetBehaviorMode();
        if (_bForceSkillProcess && mode is not (eBehaviorMode.Skill or eBehaviorMode.ExAttack))
            return false;
        // In the middle of a skill the party's units are out of reach, but for the skills that take their time.
        hit.IsLockedSkill = mode == eBehaviorMode.Skill && _bSkillAction && !_bSkillAccumulate && IsPlayer && !isForce;
        if (hit.IsLockedSkill && !Constants.isSkillHitDamage(SkillType))
            return false;
        if (!_isVisible && hit.IsShot && !hit.IsSkill && !isForce)
            return false;
        return IsAlive && !isMutating && !isResurrecting && !isParachuting && HeightAbove(hit.Attacker) <= _HitNearAttackHeight;
    }

    /// <summary>An attacker that a skill carries through the air reaches every height.</summary>
    float HeightAbove(CharaBehavior? attacker) => attacker is { _bForceSkillProcess: true } ? 0 : _fJumpHeight - (attacker?._fJumpHeight ?? 0);

    /// <summary>A reflected bullet, the barrier and reflecting abilities each take their share of the whole.</summary>
    /// <returns>Whether the barrier has taken the hit.</returns>
    bool ShareOut(ref Hit hit, int afterBullet)
    {
        // What each share leaves is multiplied: of 200, with 100 left by the bullet, 100 by the
        // barrier and 150 by the ability, 100 * 100 / 200 is 50, and 150 * 50 / 200 comes to 37.
        var (whole, afterBarrier) = (hit.Damage, hit.Damage);
        var barrierTook = !isGutsInvincibility && _charaStatus.execReflectionGuardPre(hit, ref afterBarrier);
        var afterAbility = _param.IsReflectionDamage(whole, hit.Attacker, hit.Flags, hit.Type)
            ? _param.ExecReflectionDamage(whole, hit.Attacker, hit.Flags, hit.Type) : whole;
        // A whole of 0 can't be divided by and stays as it is. The products are made in long, as
        // two large damages would overflow an int.
        if (whole != 0)
            hit.Damage = CastToInt((long)afterAbility * CastToInt((long)afterBullet * afterBarrier / whole) / whole);
        return barrierTook;
    }

    void Defend(ref Hit hit)
    {
        // PassesDefence spares a hit only the ability rows; height, CalcAttackedPre, element and
        // armour still count.
        if (!hit.PassesDefence)
            DefendByAbilities(ref hit);
        if (HeightAbove(hit.Attacker) > HighAbove)
        {
            hit.Damage = CastToInt(hit.Damage * HighRate);
            Stagger();
        }
        // Gets the hit by ref before ElementRate and ArmourRate are read, so a change it makes to
        // them enters the product.
        _charaStatus.CalcAttackedPre(ref hit);
        hit.Keep(FloorToInt(hit.ElementRate * hit.Damage * hit.ArmourRate));
    }

    void DefendByAbilities(ref Hit hit)
    {
        var (defence, rate) = (_param.GetAbilityDefence(_type, hit.Attacker, false, hit.Type), 1f);
        foreach (var row in _param.GetAbilityList(ABILITY_TYPE.FlagDefense))
            if (hit.Meets(row))
                (rate, hit.FlagDefense_DamageAttackFlag) = (rate * row.param0, hit.FlagDefense_DamageAttackFlag | row.flag & hit.Flags);
        // Notes what the flag rows alone have changed: 200 at a rate of 0.75 gives -50. It must
        // come before the mana cost rows, which work on the same rate.
        if (rate != 1)
            hit.FlagDefense_DamageValue = CastToInt((long)FloorToInt(rate * hit.Damage) - hit.Damage);
        if (hit.IsSkill)
            subAttacked_ManaCostDefense(hit.Attacker, ref rate);
        hit.Damage = Math.Max(1, FloorToInt(defence * rate * hit.Damage));
    }

    void subAttacked_ManaCostDefense(CharaBehavior? attacker, ref float rate)
    {
        // A last skill cost outside 0 to 4 leaves the rate alone, which keeps the index for
        // GetParam within 1 to 5.
        if (attacker is not { _param: { LastSkillUsedMana: >= 0 and <= Constants.MANA_USE_SKILL_MAX } striker })
            return;
        foreach (var row in _param.GetAbilityList(ABILITY_TYPE.ManaCostDefense))
            if (IsOfHome(attacker, row.param2) && row.iParam0.Admits(striker.jobType))
                rate *= row.GetParam(1 + striker.LastSkillUsedMana);
    }

    /// <param name="code">0 for any.</param>
    static bool IsOfHome(CharaBehavior unit, float code) => (int)code == 0 || BattleParam.IsTargetHome((int)code, unit);

    /// <summary>What comes on top of all defences.</summary>
    void AddLastWords(ref Hit hit)
    {
        // Comes before the curse, which is therefore not raised: 100 against a shield with a curse
        // of 30 goes to 110 and then 140.
        if (hit.Attacker?._param is { jobType: JOB_TYPE.WARRIOR } striker && striker.Aparam.Has(ACTION_FLAG.WARRIOR) && _param.jobType == JOB_TYPE.SHIELD)
            hit.Damage = CastToInt(hit.Damage * ShieldBaneRate);
        if (_charaStatus.isCurse)
        {
            (hit.Damage, hit.IsCursed) = (SaturationUtils.Add(hit.Damage, _charaStatus.getCurseDamage()), true);
            _charaStatus.decCurse();
        }
        if (IsPlayer && hit.Attacker && hit.Flags.Has(GUARD_BREAK) && PlayerManager.Get()?.GetAntiGuardBreakValue(this) is > 0 and var relief)
            hit.Damage = Math.Max(1, SaturationUtils.Add(hit.Damage, -relief));
    }

    /// <summary>A hit that nothing swallows is shown, even one of no damage.</summary>
    void Absorb(ref Hit hit)
    {
        // A heal that was reversed into a hit must not feed the abilities that heal from damage.
        var mayHeal = hit.Damage >= 1 && !hit.Options.IsRAttackFlag(RATTACK_FLAG.ReversedHeal);
        if (isGutsInvincibility || _isLaserInvincible || _param.isHero || (mayHeal && _param.OnDamageAbilityFlagAbsorb(hit.Attacker, hit.Damage, hit.Flags, hit.Type)))
        {
            hit.Damage = 0;
            return;
        }
        // 1 and not 0, so that Take still goes on to Land, where OnDamageAbilityDamageHeal is
        // called.
        if (mayHeal && _param.IsResistFlagDamageHeal(hit.Flags, hit.Type, hit.IsGuarded))
            hit.Damage = 1;
        EffectDamage(hit);
    }

    /// <returns>Whether something has saved the unit from death.</returns>
    bool Land(ref Hit hit)
    {
        // Taken before the loss. wasUp keeps a unit that was already down from being revived or
        // falling again, and wasWarned lets the pose be renewed only when the warning line is
        // crossed.
        var (wasWarned, wasUp) = (isWarnLife, _param.hp >= 1);
        var wasSaved = LoseHp(hit);
        TakeShock(ref hit);
        wasSaved |= wasUp && _param.hp < 1 && Revive(hit.Damage);

        _charaStatus.CalcAttackedPost(hit);
        _charaStatus.CalcAttackedPost_Curse(hit);
        break_shield(hit.Flags);
        if (hit is { Bullet: { _bHealBullet: true } bullet, Attacker: { } shooter })
            heal_bullet(hit.Damage, shooter, hit.Type, bullet);
        // Under a reversal these heals are hits, and one of them that kills reports the death itself.
        var dies = wasUp && _param.hp < 1;
        if (!hit.Options.IsRAttackFlag(RATTACK_FLAG.ReversedHeal))
        {
            _charaStatus.execReactiveHeal(hit.Flags);
            _param.OnDamageAbilityDamageHeal(hit.Type, hit.IsGuarded, hit.Flags);
        }
        // Asked again, because the heals above may have lifted the unit over 0, and then it
        // doesn't fall.
        if (dies && _param.hp < 1)
            Fall(hit);
        if (!wasWarned && isWarnLife)
            RenewPose();
        _param.OnAttackedAbilitySuperSkill(hit.Damage);
        _param.OnAttackedAbilityAwakening(hit.Damage);
        _param.OnAttackedAbilityHyperMode(hit.Damage);
        return wasSaved;
    }

    /// <returns>Whether a power has left it its last point.</returns>
    bool LoseHp(in Hit hit)
    {
        if (hit.Damage >= 1)
            SetVisible(true);
        _param.hp = CastToInt((long)_param.hp - hit.Damage);
        _param.incDamagedNum(hit.Damage);
        if (!IsPlayer)
            _param.damageAutoCount = SaturationUtils.Add(_param.damageAutoCount, hit.Damage);
        // hp may drop below 0, so tests ask for less than 1: 50 less 80 is -30, which NO_DEAD
        // turns into 1. Land then finds no reason to spend a revival.
        var undying = _param.hp < 1 && hit.Powers.Has(POWERUP_FLAG.NO_DEAD);
        if (undying)
        {
            _param.hp = 1;
            Say(eStatusType.NonDead);
        }
        if (_param.hp >= 1 && hit.Damage >= 1 && hit.Flags.Has(CANCEL) && _charaStatus.CancelSkillRates())
            Say(eStatusType.Cancel);
        // Comes after NO_DEAD has given the point back, or the raid would be told of a boss with
        // nothing left.
        ReportRaidHp();
        return undying;
    }

    void ReportRaidHp()
    {
        if (_param.isRaidBoss)
            EnemyManager.Get()?.SetRaidHp(_param.hp);
    }
}
