/*
 * CheckEntry takes the unit to counter if there is one, else a target from ChooseTarget, and
 * starts the motion; each strike event then lands one hit through ExecActionEvent. A counter can
 * also break into a blow under way, in which case Execute starts the motion and the count of hits
 * afresh. _criticalCounter, set when a counter begins, decides whether hits fall on an area or on
 * the target. finishTask clears the counter's state on the unit.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>Strikes an enemy in reach, or strikes back after a parry.</summary>
public sealed class bhAttackNear(CharaBehavior chara) : bhAttack(chara, eBehaviorMode.AttackNear)
{
    const float CounterStart = 0.01f;

    /// <summary>A counter that strikes an area, by the columns of its row.</summary>
    readonly record struct CriticalCounter(skillParameter Row, Vector3 _counterCriticalTargetPos)
    {
        public int _counterCriticalForm => (int)Row.param5;
        /// <summary>Its digits are width or radius, depth, and how far beyond the target, in tenths.</summary>
        public float _counterCriticalFormValue => Row.param6;
        public float _counterCriticalPushPow => Row.param7;
        public int _counterCriticalAtkNum => (int)Row.param9;
        public bool _counterCriticalHaveMotion => Row.str0 != "";
        public string _counterCriticalEffect => Row.str1;
        public string _counterCriticalCenterEffect => Row.str2 != "" ? Row.str2 : "Prefab/BtEffect_SP_MagicExplosion_a_Nml";
    }

    bool _bCounterAttack;
    CriticalCounter? _criticalCounter;

    bool HasCounter => _chara._isCounterReq && _chara._CounterTarget && _chara._CounterTarget.IsAlive;
    bool IsOffField => !_chara.IsPlayer && !GroundManager.isInboundX(Position);
    /// <summary>
    /// A counter's own number takes the place of the usual one: with 3 in its row and none from
    /// abilities, it strikes 3 times whatever CRInumber is.
    /// </summary>
    int Hits => HitsOf(Param.getAbilityNormalAddAttackNumber() + (_criticalCounter?._counterCriticalAtkNum ?? 0));

    public override bool CheckEntry()
    {
        (_bCounterAttack, _criticalCounter) = (false, null);
        if (!MayAct || IsLasering || IsOffField || (HasCounter ? _chara._CounterTarget : ChooseTarget()) is not { } target)
            return false;
        if (HasCounter)
            BeginCounter(target);
        else
            BeginMotion(target, shoots: false);
        // The row's param2 replaces the usual pause of an archer or wizard only if it is above 0.
        if (IsRanged && Param.GetAbility(ABILITY_TYPE.InFighter) is { param2: > 0 } brawler)
            _chara.SetActionTime(PauseRate * brawler.param2);
        else
            _chara.ResetActionTime(PauseRate, 0);
        PutOffWalk();
        Aim(target);
        return true;
    }

    public override bool Execute()
    {
        if (!_chara.IsAlive || IsOffField)
            return true;
        // _bCounterAttack keeps the same counter from starting again in each call.
        if (HasCounter && !_bCounterAttack)
        {
            BeginCounter(_chara._CounterTarget!);
            _chara.ResetActionTime(PauseRate, 0);
            _bOnMove |= _chara._isMoveReq;
            Aim(_chara._CounterTarget!);
            return false;
        }
        return PlayOut();
    }

    protected override void AtMotionEnd()
    {
        // A single blow needs no event in its clip.
        if (Hits == 1)
            ExecActionEvent();
        ResumeWalk();
    }

    public override void ExecActionEvent()
    {
        if (_bAttackEnd)
            return;
        Param.calcAbilityChargeAttack2();
        // Archers and wizards land a single hit at close range, whatever number their abilities
        // give.
        var hits = IsRanged ? 1 : Hits;
        CountHit(hits);
        var (plain, brawling) = IsRanged ? Brawl() : (SaturationUtils.CastToInt(Param.normalAtk * Revision), 0);
        var (damage, flags, push) = Charged(plain, shoots: false);
        flags |= brawling | OwnFlags | Param.getAbilityAttackFlagNormal();
        if (_bCounterAttack)
        {
            flags |= _chara._CounterAttackFlag;
            _chara.Say(eStatusType.Counter);
        }
        if (_criticalCounter is { } counter)
            StrikeArea(counter, damage, push, flags);
        else
            StrikeNear(_targetChara, damage, push, flags, enchanted: true);
        // Only after the strikes, because the last hit resets the second charge attack that their
        // effects are built from.
        EndHit(hits);
    }

    public override void finishTask()
    {
        base.finishTask();
        // Reset only when this attack was a counter, so that a counter still waiting after an
        // ordinary blow isn't lost.
        if (_chara._isCounterAttack)
            (_chara._CounterAttackFlag, _chara._CounterTarget, _chara._counterRate, _chara._isCounterAttack) = (0, null, 1, false);
    }

    void BeginCounter(CharaBehavior target)
    {
        _bCounterAttack = _chara._isCounterAttack = true;
        // The target's place is taken now, so the area stays there even if the target moves before
        // the strike. The outcome isn't drawn by chance: a counter with a row is critical, one
        // without is normal.
        _criticalCounter = _chara._criticalCounter is { } row ? new(row, target.Position) : null;
        _dmgType = _criticalCounter is null ? eDamageType.Normal : eDamageType.Critical;
        if (_criticalCounter is { _counterCriticalHaveMotion: true })
            _chara.SetExtraState("CriticalCounter", CounterStart);
        else
            _chara.SetState(eCharaState.SpAttack, 0, 1, CounterStart);
    }

    /// <summary>Archers and wizards are poor at close range, unless they have learnt it.</summary>
    (int Damage, long Flags) Brawl()
    {
        var row = Param.GetAbility(ABILITY_TYPE.InFighter);
        // Without a row, or with 0 in param0, the general rate applies. The row's flags are added
        // only when the draw on param3 succeeds.
        var rate = row is { param0: not 0 } ? row.param0 : Constants.LONGER_RATE;
        return (SaturationUtils.CastToInt(rate * Param.normalAtk), row is not null && Arena.Chance(row.param3) ? row.flag : 0);
    }

    /// <summary>The area lies around where the attacker stood.</summary>
    void StrikeArea(CriticalCounter counter, int damage, float push, long flags)
    {
        const int sphere = 0, box = 1;
        // The digits are read in pairs from the right. With an area scale of 1, 302015 gives 1.5
        // beyond the target, a depth of 2 and a width of 3. A sphere takes the width as its radius
        // and ignores the depth.
        var (tenth, form, digits) = (0.1f * Status.AreaScale, counter._counterCriticalForm, counter._counterCriticalFormValue);
        var centre = counter._counterCriticalTargetPos + Vector3.UnitX * (digits % 100 * tenth * _chara.Forward);
        var area = new HitRect(centre.X, centre.Z, (int)digits / 10000 % 100 * tenth, (int)digits / 100 % 100 * tenth);
        Arena.Effect(counter._counterCriticalCenterEffect, centre, important: true, forward: !_chara.IsPlayer);
        // A form that is neither sphere nor box hits nobody.
        foreach (var enemy in BtlTargetUtil.GetEnemies(_chara))
            if (form == sphere ? Vector3.Distance(enemy.Position, centre) <= area.width : form == box && BtlHitUtil.IsHit_Rect(enemy, area, 1))
                _chara.Attack(_dmgType, enemy, damage, push + counter._counterCriticalPushPow, flags,
                    hitEffectName: counter._counterCriticalEffect, atkEffCtrl: CreateAttackEffectCtrl(shoots: false));
    }
}
