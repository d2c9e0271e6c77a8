/*
 * Gathers what charge and super-critical abilities lend to one attack, and offers it as rates,
 * flags, push, extra hits and effect names. A calc method draws or spends an ability and keeps the
 * outcome, the getters read that outcome, and a reset method empties it. The second charge attack
 * keeps its state in its own work; the others keep theirs in fields of this class. An ability that
 * is not armed adds nothing.
 */
using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

// What changes a single attack. The attack arms it (calc…), reads it, and ends it (reset…).
public sealed partial class BattleParam
{
    cAbilitySuperCriticalData _abilitySuperCriticalData;
    cAbilitySuperCriticalBulletData _abilitySuperCriticalBulletData = cAbilitySuperCriticalBulletData.None;

    internal bool IsInAttackMode => myCharaBehavior.GetBehaviorMode()
        is eBehaviorMode.AttackNear or eBehaviorMode.AttackLine or eBehaviorMode.AttackDragon or eBehaviorMode.JumpAttack or eBehaviorMode.ExAttack;

    /// <summary>
    /// Skills count here but not in IsInAttackMode. The charge works read this one, so a skill
    /// holds up their charging just as a blow does.
    /// </summary>
    internal bool IsAttacking => IsInAttackMode || myCharaBehavior.GetBehaviorMode() == eBehaviorMode.Skill;

    cAbilityChargeAttack2Work? _abilityChargeAttack2Work => Works<cAbilityChargeAttack2Work>().First();
    cAbilitySuperCriticalWork? _abilitySuperCriticalWork => Works<cAbilitySuperCriticalWork>().First(SuperCritical);
    cAbilitySuperCriticalWork? _abilitySuperCriticalBulletWork => Works<cAbilitySuperCriticalWork>().First(SuperCriticalBullet);
    /// <summary>
    /// Built anew from the unit's row at each read, and not yet armed. With no work the row is
    /// null, and Serves is then false.
    /// </summary>
    cAbilitySuperCriticalData SuperCriticalOffer => new(_abilitySuperCriticalWork?.Row);
    float ChargeAttack2Rate => _abilityChargeAttack2Data?._attack ?? 1;
    /// <summary>
    /// Null until Arm has raised _bAttack, so a finished charge lends nothing before the hit.
    /// </summary>
    cAbilityChargeAttack2Work? _abilityChargeAttack2Data => _abilityChargeAttack2Work is { _bAttack: true } work ? work : null;

    public void calcAbilityChargeAttack()
    {
        // Emptied first because each work adds its share. SpendInto also zeroes the work's own
        // charge, so a second call before any new charging leaves only zeros.
        _abilityChargeAttackData.init();
        foreach (var work in Works<cAbilityChargeAttackWork>())
            work.SpendInto(_abilityChargeAttackData);
    }

    public void resetAbilityChargeAttack() => _abilityChargeAttackData.init();

    public void calcAbilityChargeAttack2() => _abilityChargeAttack2Work?.Arm();
    public void resetAbilityChargeAttack2() => _abilityChargeAttack2Work?.Clear();
    public bool IsEffectiveChargeAttack2() => _abilityChargeAttack2Work is { IsEffective: true };
    public skillParameter? getChargeAttack2Param() => _abilityChargeAttack2Work?.Row;
    public bool haveChargeAttack2Motion() => _abilityChargeAttack2Work?.Row.str2 is { Length: > 0 };

    /// <param name="attackType">0 for a blow, 1 for a shot.</param>
    public void calcSuperCritical(float criticalRate, int attackType)
    {
        // Serves comes first: it proves that the work exists, and it keeps an attack of the wrong
        // type from starting the rest in TryArm. With a base rate of 0.1, an over rate of 0.5 and
        // a critical rate of 1.4, the chance is 0.1 + 0.4 × 0.5 = 0.3. A failed draw leaves the
        // field as it was, so an earlier result lasts until resetSuperCritical.
        if (SuperCriticalOffer.Serves(attackType) && _abilitySuperCriticalWork!.TryArm(GetSuperCriticalRate(criticalRate)))
            _abilitySuperCriticalData = SuperCriticalOffer;
    }

    /// <summary>The chance of a super critical. A critical rate above 1 is not wasted: it raises this one.</summary>
    public float GetSuperCriticalRate(float criticalRate) => SuperCriticalOffer._base_rate + Math.Max(criticalRate - 1, 0) * SuperCriticalOffer._over_rate;

    /// <summary>What an armed super critical adds to the critical damage.</summary>
    public float GetSuperCriticalRate() => Math.Clamp(_abilitySuperCriticalData._attack, -1, 2);

    public void resetSuperCritical() => _abilitySuperCriticalData = default;
    public bool IsEffectiveSuperCritical() => _abilitySuperCriticalData._ability is not null;
    public skillParameter? getSuperCriticalParam() => _abilitySuperCriticalData._ability;
    /// <summary>
    /// Asks the unit's work and not the armed data, so the answer is the same before and after the
    /// draw.
    /// </summary>
    public bool HasSuperCriticalMotion(int attackType) =>
        _abilitySuperCriticalWork?.Row.GetStr(attackType == cAbilitySuperCriticalData.NearAttack ? 0 : 1) is { Length: > 0 };

    public bool calcSuperCriticalBullet(float criticalRate)
    {
        // A successful TryArm starts the rest, so a second call for the same shot would fail if
        // there is a cool time. On false, the data of an earlier shot stays until it is reset.
        if (_abilitySuperCriticalBulletWork is not { } work || !work.TryArm(GetSuperCriticalBulletRate(criticalRate)))
            return false;
        _abilitySuperCriticalBulletData = new(work.Row);
        return true;
    }

    public float GetSuperCriticalBulletRate(float criticalRate) => _abilitySuperCriticalBulletWork?.Row.param1 ?? 0;
    public void resetSuperCriticalBullet() => _abilitySuperCriticalBulletData = cAbilitySuperCriticalBulletData.None;
    public bool IsEffectiveSuperCriticalBullet() => _abilitySuperCriticalBulletData._isEffective;
    public skillParameter? getSuperCriticalBulletParam() => _abilitySuperCriticalBulletData._ability;
    public cAbilitySuperCriticalBulletData GetSuperCriticalBulletData() => _abilitySuperCriticalBulletData;
    public bool HasSuperCriticalBulletMotion() => _abilitySuperCriticalBulletWork?.Row.str0 is { Length: > 0 };

    public string GetAbilityHitEffect() => _abilitySuperCriticalData._hit_effect ?? "";
    /// <summary>
    /// An armed super critical that serves shots goes first, even if its name is empty; the bullet
    /// data is asked only when the left side is null.
    /// </summary>
    public string GetAbilityBulletEffectName() => _abilitySuperCriticalData.bullet_hit_name ?? _abilitySuperCriticalBulletData.bulletHitName;

    // A row that names no bullet keeps the weapon's.
    public string GetAbilityBulletName() =>
        (_abilitySuperCriticalData.bullet_name ?? _abilitySuperCriticalBulletData.bulletName) is { Length: > 0 } name ? "Prefab/" + name : "";

    /// <summary>
    /// The charge attack's flags were drawn once in Arm, but the super critical's are drawn at each
    /// call, so two reads during one attack may differ.
    /// </summary>
    public long getAbilityAttackFlag() =>
        (_abilityChargeAttack2Data?.AttackFlag ?? 0) | (_abilitySuperCriticalData._debuf_rate > Rng.Value ? _abilitySuperCriticalData._attack_flag : 0);
    public long getAbilityBulletAttackFlag() => _abilitySuperCriticalBulletData.GetDebufRate() > Rng.Value ? _abilitySuperCriticalBulletData.GetAttackFlag() : 0;
    public float getAbilityPushPower() => (_abilityChargeAttack2Data?._push_power ?? 0) + _abilitySuperCriticalData._push_power;
    public float getAbilityBulletPushPower() => _abilitySuperCriticalBulletData.GetPushPower();
    public int getAbilityNormalAddAttackNumber() => (_abilityChargeAttack2Data?._add_attack_number ?? 0) + _abilitySuperCriticalData._add_attack_number;
    /// <summary>
    /// Adds the bullet's extra hits to the other two: 1 from the charge, 2 from the super critical
    /// and 3 from the bullet make 6.
    /// </summary>
    public int getAbilityNormalAddAttackNumber_line() => getAbilityNormalAddAttackNumber() + _abilitySuperCriticalBulletData.GetAddAttackNumber();
}
