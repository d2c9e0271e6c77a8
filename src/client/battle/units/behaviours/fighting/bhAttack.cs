namespace Veylorn;

/// <summary>What a unit's ordinary blows and shots have in common. Each strike event of the motion delivers one of the attack's hits.</summary>
public abstract class bhAttack(CharaBehavior chara, eBehaviorMode mode) : baseBehavior(chara, mode)
{
    protected const float Fade = 0.3f;

    protected CharaBehavior? _targetChara;
    protected eDamageType _dmgType;
    protected int _nAttackNum;
    protected bool _bAttackEnd;

    protected BattleParam Param => _chara._param;
    protected CharaStatus Status => _chara._charaStatus;
    protected bool IsCritical => _dmgType == eDamageType.Critical;

    /// <summary>Its job is to fight from afar.</summary>
    protected bool IsRanged => Param.jobType is JOB_TYPE.ARCHERY or JOB_TYPE.WIZARD;

    /// <summary>The share of the attack value in each hit.</summary>
    protected float Revision => IsCritical ? Param.CRIrevision : Param.revision + Status.GetAddAttackRevision();

    // The rows that may add to a hit now.
    EnabledAbilities Ability_EnchantWeapon => Param.GetAbilityList(ABILITY_TYPE.EnchantWeapon);
    EnabledAbilities Ability_EnchantShockWave => Param.GetAbilityList(ABILITY_TYPE.EnchantShockWave);
    skillParameter? Ability_CriticalEnchant => Param.GetAbility(ABILITY_TYPE.CriticalEnchant);
    skillParameter? Ability_ChargeAttack2 => Param.IsEffectiveChargeAttack2() ? Param.getChargeAttack2Param() : null;
    skillParameter? Ability_SuperCritical => Param.IsEffectiveSuperCritical() ? Param.getSuperCriticalParam() : null;

    public override void finishTask()
    {
        base.finishTask();
        (_chara._isLastNormalAttack, _targetChara) = (false, null);
        Param.resetAbilityChargeAttack2();
        Param.resetSuperCritical();
    }

    /// <param name="byAbilities">Above 0 it takes the place of the unit's own number.</param>
    protected int HitsOf(int byAbilities) => byAbilities >= 1 ? byAbilities : IsCritical ? Param.CRInumber : Param.atknumber + Status.GetAddAttackNum();

    protected float CriticalChance(CharaBehavior? target) => Param.GetAbilityCritical(_chara._type, target, false, eDamageType.Normal) + Param.criticalRate
        + Status._support_SupportCritical + Status.Support2._critical + Status.Support3._critical + Param.GetInvisible2Buf_critical();

    /// <summary>Draws for a critical hit and starts the motion that goes with the outcome.</summary>
    protected void BeginMotion(CharaBehavior? target, bool shoots)
    {
        var (chance, kind) = (CriticalChance(target), shoots ? 1 : 0);
        var isCharged = Param.IsEffectiveChargeAttack2() && Param.haveChargeAttack2Motion();
        _dmgType = !isCharged && Arena.Chance(chance) ? eDamageType.Critical : eDamageType.Normal;
        if (IsCritical)
            Param.calcSuperCritical(chance, kind);
        var special = isCharged ? "ChargeAttack"
            : !IsCritical ? null
            : Param.IsEffectiveSuperCritical() && Param.HasSuperCriticalMotion(kind) ? "SuperCritical0"
            : shoots && Param.calcSuperCriticalBullet(chance) && Param.HasSuperCriticalBulletMotion() ? "SuperCritical1"
            : null;
        if (special is not null)
            _chara.SetExtraState(special, Fade);
        else
            _chara.SetState((shoots, IsCritical) switch
            {
                (true, true) => eCharaState.SpShot,
                (true, false) => eCharaState.Shot,
                (false, true) => eCharaState.SpAttack,
                (false, false) => eCharaState.Attack,
            });
    }

    protected void Aim(CharaBehavior target)
    {
        const float turnSlack = 0.01f;
        _chara.FaceTowards(target.Position, turnSlack);
        _targetChara = _chara._attackTarget = target;
        BeginHits();
    }

    protected void BeginHits() => (_bAttackEnd, _nAttackNum, _animetionTime) = (false, 0, _chara.MotionTimeLeft);

    /// <summary>The last one has a heavier sound.</summary>
    protected void CountHit(int hits) => _chara._isLastNormalAttack = ++_nAttackNum >= hits;

    protected void EndHit(int hits)
    {
        _bAttackEnd = _nAttackNum >= hits;
        if (_bAttackEnd)
            Param.resetAbilityChargeAttack2();
    }

    /// <summary>Spends what the unit has charged up.</summary>
    protected (int Damage, long Flags, float Push) Charged(int damage, bool shoots)
    {
        Param.calcAbilityChargeAttack();
        var hit = (SaturationUtils.CastToInt(Param.getAbilityNormalAttackRate() * damage),
            Param.getAbilityAttackFlag() | (shoots ? Param.getAbilityBulletAttackFlag() : 0), Param.getAbilityPushPower() + (shoots ? Param.getAbilityBulletPushPower() : 0));
        Param.resetAbilityChargeAttack();
        return hit;
    }

    /// <summary>All that enchantments and abilities add to one hit; null for nothing.</summary>
    protected AttackEffectCtrl? CreateAttackEffectCtrl(bool shoots)
    {
        AttackEffectCtrl? carrier = null;
        foreach (var row in Ability_EnchantWeapon)
            Add(row);
        if (Status.IsEnchantedWeapon() && Status.GetEnchantWeaponParam() is var weapon)
            Add(new()
            {
                param0 = weapon._damageRate, param1 = weapon._effectiveTime, param2 = weapon._usableCount, param3 = weapon._addEffectRate,
                str0 = weapon._effectName, str1 = shoots ? weapon._effectName2 : "", str2 = shoots ? weapon._effectName3 : "",
            });
        Add(Ability_CriticalEnchant);
        foreach (var row in Ability_EnchantShockWave)
            Add(row);
        Add(Ability_ChargeAttack2);
        Add(Ability_SuperCritical);
        Add(shoots && Param.IsEffectiveSuperCriticalBullet() ? Param.getSuperCriticalBulletParam() : null);
        return carrier;

        void Add(skillParameter? row)
        {
            if (row is not null)
                (carrier ??= new(_chara)).AddSkillParam(row);
        }
    }

    /// <summary>The one that it was sent against, else the one that it fought last, else the nearest.</summary>
    protected CharaBehavior? ChooseTarget() => (_chara._enemyTarget ? _chara.GetNearEnemy(_chara._enemyTarget, Constants.NEAR_ATTACK_RATE) : null)
        ?? (_chara._attackTarget ? _chara.GetNearEnemy(_chara._attackTarget, 1) : null) ?? (Touches ? _chara._nearAttackChara : null);

    /// <summary>Strikes the target if it is still in reach, or with the flag for many hits all who are.</summary>
    protected void StrikeNear(CharaBehavior? target, int damage, float push, long flags, bool enchanted)
    {
        var near = _chara._nearEnemyList;
        if (flags.Has(ATTACK_FLAG.MULTIHIT))
            for (var i = 0; i < near.Count; i++)
                Strike(near[i].Chara, "");
        else if (_chara.GetNearEnemy(target, 1) is { } found)
            Strike(found, enchanted ? Param.GetAbilityHitEffect() : "");
        else if (near.Count > 0)
            _chara.ResetReturnTime();

        void Strike(CharaBehavior enemy, string effect) =>
            _chara.Attack(_dmgType, enemy, damage, push, flags, hitEffectName: effect, atkEffCtrl: enchanted ? CreateAttackEffectCtrl(shoots: false) : null);
    }
}
