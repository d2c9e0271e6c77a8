using System.Numerics;

namespace Veylorn;

/// <summary>Strikes an enemy in reach, or strikes back after a parry.</summary>
public sealed class bhAttackNear(CharaBehavior chara) : bhAttack(chara, eBehaviorMode.AttackNear)
{
    const float CounterStart = 0.01f;

    bool _bCounterAttack;
    skillParameter? _criticalCounter;
    Vector3 _counterPlace;

    bool HasCounter => _chara._isCounterReq && _chara._CounterTarget && _chara._CounterTarget.IsAlive;
    bool IsOffField => !_chara.IsPlayer && !GroundManager.isInboundX(Position);
    int Hits => HitsOf(Param.getAbilityNormalAddAttackNumber() + (int)(_criticalCounter?.param9 ?? 0));

    public override bool CheckEntry()
    {
        (_bCounterAttack, _criticalCounter) = (false, null);
        if (!MayAct || IsLasering || IsOffField || (HasCounter ? _chara._CounterTarget : ChooseTarget()) is not { } target)
            return false;
        if (HasCounter)
            BeginCounter(target);
        else
            BeginMotion(target, shoots: false);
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
        var hits = IsRanged ? 1 : Hits;
        CountHit(hits);
        Param.calcAbilityChargeAttack2();
        var (plain, brawling) = IsRanged ? Brawl() : (SaturationUtils.CastToInt(Param.normalAtk * Revision), 0);
        var (damage, flags, push) = Charged(plain, shoots: false);
        flags |= brawling | OwnFlags | Param.getAbilityAttackFlagNormal();
        if (_bCounterAttack)
        {
            flags |= _chara._CounterAttackFlag;
            _chara.Say(eStatusType.Counter);
        }
        if (_criticalCounter is { } row)
            StrikeArea(row, damage, push, flags);
        else
            StrikeNear(_targetChara, damage, push, flags, enchanted: true);
        EndHit(hits);
    }

    public override void finishTask()
    {
        base.finishTask();
        if (_chara._isCounterAttack)
            (_chara._CounterAttackFlag, _chara._CounterTarget, _chara._counterRate, _chara._isCounterAttack) = (0, null, 1, false);
    }

    void BeginCounter(CharaBehavior target)
    {
        (_bCounterAttack, _chara._isCounterAttack, _criticalCounter, _counterPlace) = (true, true, _chara._criticalCounter, target.Position);
        _dmgType = _criticalCounter is null ? eDamageType.Normal : eDamageType.Critical;
        if (_criticalCounter is { str0: not "" })
            _chara.SetExtraState("CriticalCounter", CounterStart);
        else
            _chara.SetState(eCharaState.SpAttack, 0, 1, CounterStart);
    }

    /// <summary>Archers and wizards are poor at close range, unless they have learnt it.</summary>
    (int Damage, long Flags) Brawl()
    {
        var row = Param.GetAbility(ABILITY_TYPE.InFighter);
        var rate = row is { param0: not 0 } ? row.param0 : Constants.LONGER_RATE;
        return (SaturationUtils.CastToInt(rate * Param.normalAtk), row is not null && Arena.Chance(row.param3) ? row.flag : 0);
    }

    /// <summary>The area lies around where the attacker stood. Its digits are width or radius, depth, and how far beyond, in tenths.</summary>
    void StrikeArea(skillParameter row, int damage, float push, long flags)
    {
        const int sphere = 0, box = 1;
        var (tenth, code) = (0.1f * Status.AreaScale, (int)row.param6);
        var centre = _counterPlace + Vector3.UnitX * (row.param6 % 100 * tenth * _chara.Forward);
        var area = new HitRect(centre.X, centre.Z, code / 10000 % 100 * tenth, code / 100 % 100 * tenth);
        Arena.Effect(row.str2 != "" ? row.str2 : "Prefab/BtEffect_SP_MagicExplosion_a_Nml", centre, important: true, forward: !_chara.IsPlayer);
        foreach (var enemy in BtlTargetUtil.GetEnemies(_chara))
            if ((int)row.param5 == sphere ? Vector3.Distance(enemy.Position, centre) <= area.width : (int)row.param5 == box && BtlHitUtil.IsHit_Rect(enemy, area, 1))
                _chara.Attack(_dmgType, enemy, damage, push + row.param7, flags, hitEffectName: row.str1, atkEffCtrl: CreateAttackEffectCtrl(shoots: false));
    }
}
