/*
 * CheckEntry looks for enemies in the lane, draws for a critical hit and starts the motion; each
 * strike event then fires one bullet through ExecActionEvent until the attack's number of shots is
 * reached. The bullet is an ordinary one or, for an enemy unit that breaks mana, a BulletBreak.
 * The counters and the kind of damage live in bhAttack, and finishTask uses them to shorten the
 * pause of a gun that was interrupted.
 */
using System.Numerics;
using static Veylorn.SaturationUtils;

namespace Veylorn;

/// <summary>Shoots along the lane as long as an enemy stands ahead in it.</summary>
public sealed class bhAttackLine(CharaBehavior chara) : bhAttack(chara, eBehaviorMode.AttackLine)
{
    /// <summary>A short bow's arrow flies no further, and is the stronger the sooner it strikes.</summary>
    const float _shortshot_length = 4.5f;
    /// <summary>
    /// One rate for each stage of the flight: a damage of 100 becomes 120, 110 and 100.
    /// </summary>
    static readonly float[] ShortShotRates = [1.2f, 1.1f, 1];

    readonly List<NearEnemy> _lineEnemyList = new(8);
    readonly bool _bWeaponGunType = chara._param.WeaponParam?.type is WeaponKind.GUN or WeaponKind.RIFLE;

    /// <summary>Those whose job is not to shoot do it once, and plainly.</summary>
    bool IsUntrained => Param.jobType is JOB_TYPE.WARRIOR or JOB_TYPE.HEALER or JOB_TYPE.SHIELD;
    int Shots => HitsOf(Param.getAbilityNormalAddAttackNumber_line());
    Vector2 Velocity => new(Param.shotSpeed * _chara.Forward, 0);

    public int getAttackNumber() => IsUntrained ? 1 : Shots;

    public override bool CheckEntry()
    {
        if (!MayAct || _chara._isCounterReq || IsLasering || Status.isBlind)
            return false;
        _lineEnemyList.Clear();
        BattleManager.Get()?.FindLine(_lineEnemyList, _chara, _chara.OtherSide, Constants.FIND_LINE, !_chara.IsPlayer, _chara.IsPlayer);
        if (_lineEnemyList.Count == 0)
            return false;
        // The draw comes first because it fixes _dmgType, on which the number of hits and their
        // strength depend. BeginHits comes after it, since it reads the time left of the motion
        // just started.
        BeginMotion(null, shoots: true);
        _chara.ResetActionTime(PauseRate, -Param.weaponContAtk);
        _chara.FaceFront();
        BeginHits();
        return true;
    }

    public override bool Execute() => PlayOut();

    protected override void AtMotionEnd()
    {
        // A single shot still goes off if its clip has no strike event; if the event has fired it,
        // _bAttackEnd turns this call away.
        if (Shots == 1)
            ExecActionEvent();
    }

    public override void ExecActionEvent()
    {
        if (_bAttackEnd)
            return;
        // With no mana left, or no mana object at all, the comparison is false and an ordinary
        // shot is fired.
        var breaksMana = !_chara.IsPlayer && Param.battleType == BATTLE_TYPE.LONG_MANA_BREAK && Arena.Mana?.GetCurrentManaNum() > 0;
        if (!breaksMana)
            Param.calcAbilityChargeAttack2();
        var shots = getAttackNumber();
        // Counted before the bullet is made, so that _isLastNormalAttack already holds for the
        // last one.
        CountHit(shots);
        var damage = CastToInt(Param.normalAtk * (IsUntrained ? 1 : Revision));
        if (Param.GetAbility_ParamN(ABILITY_TYPE.InFighter, 1, high: true) is { } brawler)
            damage = CastToInt(brawler.param1 * damage);
        var flags = OwnFlags | Param.getAbilityAttackFlagNormal();
        var bullet = breaksMana ? manabreak_attack_normal(damage, flags) : normal_attack_line(damage, flags);
        if (Param.IsEffectiveSuperCriticalBullet())
            bullet.SuperCriticalBulletData = Param.GetSuperCriticalBulletData();
        // This must come after the bullet is built: on the last shot it resets the second charge
        // attack, which CreateAttackEffectCtrl reads.
        EndHit(shots);
    }

    public override void finishTask()
    {
        base.finishTask();
        // With 1 of 4 shots fired, a gun gets 0.75 of its attackSpeed taken off the pause; with
        // none fired, the whole of it.
        Param.resetSuperCriticalBullet();
        // A gun need not reload what it has not fired.
        if (_bWeaponGunType && getAttackNumber() is var shots && _nAttackNum < shots)
            _chara.subActionTime((1 - _nAttackNum / (float)shots) * Param.attackSpeed);
    }

    SceneObject? Look() => BattleEffectManager.Get() is { } effects ? effects.Instantiate(effects.getBulletPrefab(Param, BtlEffectUtil.WeaponOf(Param), _dmgType)) : null;

    Bullet normal_attack_line(int plain, long ownFlags)
    {
        // Charged spends the stored charge, which a mana-breaking shot leaves untouched because it
        // doesn't pass through here.
        var (damage, flags, push) = Charged(plain, shoots: true);
        flags |= ownFlags | (Param.jobType == JOB_TYPE.WIZARD ? ATTACK_FLAG.ISMAGIC.Bit() : 0);
        var bullet = Bullet.Create<Bullet>();
        bullet._seType = Status.GetOverrideBulletSeType(BULLET_SE_TYPE.NORMAL);
        if (Param.jobType == JOB_TYPE.ARCHERY && Param.Aparam.Has(ACTION_FLAG.SHORTSHOT) && BtlEffectUtil.WeaponOf(Param) == WeaponKind.BOW)
            bullet.Initialize(BattleEffectManager.Get()?.getBulletPrefab_ShortShot(ShortShotRates.Length, Param) ?? [], _chara, _chara._type, Velocity,
                [.. ShortShotRates.Select(rate => CastToInt(damage * rate))], flags, push, _dmgType, true, _shortshot_length);
        else
            bullet.Initialize(Look(), _chara, _chara._type, Velocity, damage, flags, push, _dmgType, true);
        bullet._atkEffCtrl = CreateAttackEffectCtrl(shoots: true) ?? bullet._atkEffCtrl;
        return bullet;
    }

    Bullet manabreak_attack_normal(int damage, long flags)
    {
        flags |= Param is { jobType: JOB_TYPE.WIZARD, genderType: not GENDER_TYPE.Gel } ? ATTACK_FLAG.ISMAGIC.Bit() : 0;
        var bullet = Bullet.Create<BulletBreak>();
        bullet.Initialize(Look(), _chara, _chara._type, Velocity, damage, flags, 0, _dmgType, true);
        if (Param.GetAbilityBulletEffectName() is { Length: > 0 } effect)
            bullet._hitEffectName = effect;
        return bullet;
    }
}
