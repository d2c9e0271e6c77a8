using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

// How hard a skill strikes and heals, and with which flags. Products stay in float: in double 500 × 1.4 would fall short of 700.
public sealed partial class bhSkillUtil
{
    /// <summary>More orbs than this add nothing to an attack.</summary>
    const int CountedOrbs = 8;

    float _lastCalcAtkBase;
    AttackEffectCtrl? _atkEffCtrl;

    /// <param name="bCheckArtsFlag">Abilities may make it strike all in reach. What else they add by chance is drawn with each hit.</param>
    public static long AttackSkill_AttackFlag(CharaBehavior? chara, long skill_flag, bool bCheckArtsFlag)
    {
        if (chara?._param is not { } param)
            return skill_flag;
        if (param.isAbilityAttackFlagSkill_OW())
            return param.getAbilityAttackFlagSkill_OW();
        // Both kinds draw, whatever the first has given.
        if (bCheckArtsFlag && DrawsMultiHit(param, ArtsFlag) | DrawsMultiHit(param, ManaArtsFlag))
            skill_flag |= ATTACK_FLAG.MULTIHIT.Bit();
        return skill_flag | param.getAbilityAttackFlagSkill();
    }

    /// <param name="heal_reg_time">Seconds for which the healed resist what was cured.</param>
    public static long HealSkill_HealFlag(CharaBehavior? chara, long skill_flag, out float heal_reg_time)
    {
        heal_reg_time = 0;
        if (chara?._param is not { } param)
            return skill_flag;
        foreach (var row in param.GetAbilityList(ArtsHealFlag))
            if (Rng.Value <= row.param0)
                (skill_flag, heal_reg_time) = (skill_flag | row.flag, MathF.Max(heal_reg_time, row.param1));
        foreach (var row in param.GetAbilityList(ManaArtsHealFlag))
            if (HasManaFor(row) && Rng.Value <= row.param0)
                (skill_flag, heal_reg_time) = (skill_flag | row.flag, MathF.Max(heal_reg_time, row.param4));
        return skill_flag;
    }

    /// <summary>What a rate of 1 deals. Asking spends a stored charge, so a blow with several rates asks once.</summary>
    /// <param name="bSkillAtk">False leaves the unit's attack out, for skills that deal by its HP.</param>
    public float getBasicSkillAttack(bool bSkillAtk = true)
    {
        var status = _attacker._charaStatus;
        Param.calcAbilityChargeAttack();
        var supports = 1 + (status.Support2._attackSkill - 1) + (status.Support3._attackSkill - 1) + (status.Support4._attackSkill - 1);
        var attack = (Param.weaponSkillAtk + 1) * supports * abilityShorcutAttackRate * Param.getAbilitySkillAttackRate() * statusAtk * _skillChainRate;
        if (bSkillAtk)
            attack *= skillAtk;
        Param.resetAbilityChargeAttack();
        return _lastCalcAtkBase = attack * OrbFactor(Param.GetAbility(BugManaAttack)) * OrbFactor(Param.GetAbility(ManaAttack)) * CalcSkillAbilityAttack();
    }

    /// <summary>The one carrier of this step; null when none of its abilities acts through hits.</summary>
    public AttackEffectCtrl? CreateAttackEffectCtrl()
    {
        if (_atkEffCtrl is not null)
            return _atkEffCtrl;
        foreach (var row in _skillAbility)
            if (AttackEffectCtrl.IsSupportAbility(row))
                (_atkEffCtrl ??= new(_attacker) { skllAttackBase = _lastCalcAtkBase }).AddSkillParam(row);
        return _atkEffCtrl;
    }

    internal int Damage(float rate) => Share(getBasicSkillAttack(), rate);

    /// <summary>Flags with the weapon's, and without a draw.</summary>
    long SureFlags(long flags) => AttackSkill_AttackFlag(_attacker, flags, false) | weaponTypeAttackFlag;

    internal long DrawnFlags(long flags) => AttackSkill_AttackFlag(_attacker, flags, true) | weaponTypeAttackFlag;

    static int Share(float attack, float rate) => SaturationUtils.FloorToInt(attack * rate);

    static bool DrawsMultiHit(BattleParam param, ABILITY_TYPE kind)
    {
        foreach (var row in param.GetAbilityList(kind))
            if (row.flag.Has(ATTACK_FLAG.MULTIHIT) && (kind == ArtsFlag || HasManaFor(row)) && Rng.Value <= row.param0)
                return true;
        return false;
    }

    static bool HasManaFor(skillParameter row) => Arena.Mana is { } gauge
        && ((int)row.param3 == 0 ? gauge.isCurrentManaJob_or(row.iParam0, (int)row.param2) : gauge.isCurrentManaJob_and(row.iParam0, (int)row.param2));

    static float OrbFactor(skillParameter? row) => row is null ? 1
        : row.param2 + (row.param3 - row.param2) * Math.Min(Arena.Mana?.GetCurrentJobManaNum() ?? 0, CountedOrbs) / CountedOrbs;
}
