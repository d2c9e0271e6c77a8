using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

// What changes a single attack. The attack arms it (calc…), reads it, and ends it (reset…).
public sealed partial class BattleParam
{
    const int NearAttack = 0, RangedAttack = 1, EitherAttack = 2;

    skillParameter? _superCritical;
    cAbilitySuperCriticalBulletData _superBullet = cAbilitySuperCriticalBulletData.None;

    internal bool IsInAttackMode => myCharaBehavior.GetBehaviorMode()
        is eBehaviorMode.AttackNear or eBehaviorMode.AttackLine or eBehaviorMode.AttackDragon or eBehaviorMode.JumpAttack or eBehaviorMode.ExAttack;

    internal bool IsAttacking => IsInAttackMode || myCharaBehavior.GetBehaviorMode() == eBehaviorMode.Skill;

    cAbilityChargeAttack2Work? Charge2 => Works<cAbilityChargeAttack2Work>().First();
    cAbilitySuperCriticalWork? SuperCriticalWork => Works<cAbilitySuperCriticalWork>().First(SuperCritical);
    cAbilitySuperCriticalWork? SuperBulletWork => Works<cAbilitySuperCriticalWork>().First(SuperCriticalBullet);
    float ChargeAttack2Rate => Math.Max(Charge2?.Armed?.param2 ?? 1, 0);

    public void calcAbilityChargeAttack()
    {
        _charge.init();
        foreach (var work in Works<cAbilityChargeAttackWork>())
            work.SpendInto(_charge);
    }

    public void resetAbilityChargeAttack() => _charge.init();

    public void calcAbilityChargeAttack2() => Charge2?.Arm();
    public void resetAbilityChargeAttack2() => Charge2?.Clear();
    public bool IsEffectiveChargeAttack2() => Charge2 is { IsEffective: true };
    public skillParameter? getChargeAttack2Param() => Charge2?.Row;
    public bool haveChargeAttack2Motion() => Charge2?.Row.str2 is { Length: > 0 };

    /// <param name="attackType">0 for a blow, 1 for a shot.</param>
    public void calcSuperCritical(float criticalRate, int attackType)
    {
        if (SuperCriticalWork is { } work && Serves(work.Row, attackType) && work.TryArm(GetSuperCriticalRate(criticalRate)))
            _superCritical = work.Row;
    }

    /// <summary>The chance of a super critical. A critical rate above 1 is not wasted: it raises this one.</summary>
    public float GetSuperCriticalRate(float criticalRate) => SuperCriticalWork?.Row is { } row ? row.param1 + Math.Max(criticalRate - 1, 0) * row.param2 : 0;

    /// <summary>What an armed super critical adds to the critical damage.</summary>
    public float GetSuperCriticalRate() => Math.Clamp(_superCritical?.param0 ?? 0, -1, 2);

    public void resetSuperCritical() => _superCritical = null;
    public bool IsEffectiveSuperCritical() => _superCritical is not null;
    public skillParameter? getSuperCriticalParam() => _superCritical;
    public bool HasSuperCriticalMotion(int attackType) => SuperCriticalWork?.Row.GetStr(attackType == NearAttack ? 0 : 1) is { Length: > 0 };

    public bool calcSuperCriticalBullet(float criticalRate)
    {
        if (SuperBulletWork is not { } work || !work.TryArm(GetSuperCriticalBulletRate(criticalRate)))
            return false;
        _superBullet = new(work.Row);
        return true;
    }

    public float GetSuperCriticalBulletRate(float criticalRate) => SuperBulletWork?.Row.param1 ?? 0;
    public void resetSuperCriticalBullet() => _superBullet = cAbilitySuperCriticalBulletData.None;
    public bool IsEffectiveSuperCriticalBullet() => _superBullet._isEffective;
    public skillParameter? getSuperCriticalBulletParam() => _superBullet._ability;
    public cAbilitySuperCriticalBulletData GetSuperCriticalBulletData() => _superBullet;
    public bool HasSuperCriticalBulletMotion() => SuperBulletWork?.Row.str0 is { Length: > 0 };

    public string GetAbilityHitEffect() => ArmedFor(NearAttack)?.str1 ?? "";
    public string GetAbilityBulletEffectName() => ArmedFor(RangedAttack)?.str3 ?? _superBullet.bulletHitName;

    // A row that names no bullet keeps the weapon's.
    public string GetAbilityBulletName() => (ArmedFor(RangedAttack)?.str2 ?? _superBullet.bulletName) is { Length: > 0 } name ? "Prefab/" + name : "";

    public long getAbilityAttackFlag() => (Charge2?.AttackFlag ?? 0) | ((_superCritical?.param7 ?? 0) > Rng.Value ? _superCritical!.flag : 0);
    public long getAbilityBulletAttackFlag() => _superBullet.GetDebufRate() > Rng.Value ? _superBullet.GetAttackFlag() : 0;
    public float getAbilityPushPower() => (Charge2?.Armed?.param5 ?? 0) + (_superCritical?.param6 ?? 0);
    public float getAbilityBulletPushPower() => _superBullet.GetPushPower();
    public int getAbilityNormalAddAttackNumber() => (int)(Charge2?.Armed?.param8 ?? 0) + (int)(_superCritical?.param8 ?? 0);
    public int getAbilityNormalAddAttackNumber_line() => getAbilityNormalAddAttackNumber() + _superBullet.GetAddAttackNumber();

    static bool Serves(skillParameter row, int attackType) => (int)row.param3 == attackType || (int)row.param3 == EitherAttack;

    skillParameter? ArmedFor(int attackType) => _superCritical is { } row && Serves(row, attackType) ? row : null;
}
