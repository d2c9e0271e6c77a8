/*
 * Collects the ability rows of an attack and applies them around its hits. AddSkillParam sorts
 * them: a damage area row becomes an object that remembers whether its area was made, the others
 * stay rows that are looked up by kind. ExecSA_ArtsFlag, CalcAttackRate and CalcAttackFlag shape a
 * hit, while OnDamagedFrom, OnDamagedTo and OnKilled act on its outcome. Set skllAttackBase before
 * adding rows, because a damage area takes the value it has at that moment.
 */
using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

/// <summary>Travels with one normal attack, or with all that one step of a skill puts out, and holds the abilities that work through its hits.</summary>
public sealed partial class AttackEffectCtrl(CharaBehavior attacker)
{
    readonly List<skillParameter> _skillParamList = [];
    readonly List<AttackEffect_DamageArea> _atkEffList = [];

    public CharaBehavior attacker { get; } = attacker;

    /// <summary>The skill's attack when the carrier was made.</summary>
    public float skllAttackBase { get; set; }

    /// <summary>Whether a row of a skill belongs into its carrier.</summary>
    public static bool IsSupportAbility(skillParameter? param) =>
        param?.ability is (>= SA_ArtsFlag and <= SA_FlagKiller) or SA_EnchantWeapon or (>= SA_SupportTarget and <= SA_TargetCategory);

    public void AddSkillParam(skillParameter? param)
    {
        // A null row makes no effect and is dropped by the second test. Damage area rows enter
        // only the effect list, so haveAbility doesn't find them.
        if (CreateAttackEffect(param) is { } effect)
            _atkEffList.Add(effect);
        else if (param is not null)
            _skillParamList.Add(param);
    }

    public bool haveAbility(ABILITY_TYPE kind) => GetAbilityList(kind).Length > 0;

    /// <summary>Most hits find none, and then nothing is made.</summary>
    public skillParameter[] GetAbilityList(ABILITY_TYPE kind)
    {
        // Rows come out in the order they were added, in an array the caller may rearrange.
        skillParameter[] found = [];
        foreach (var row in _skillParamList)
            if (row.ability == kind)
                found = [.. found, row];
        return found;
    }

    public void ExecSA_ArtsFlag(ref long atkFlag, ref float pushPow, eDamageType damageType)
    {
        if (damageType != eDamageType.Skill)
            return;
        // Rows draw separately and their pushes add up: two that succeed with 1 and 2 raise
        // pushPow by 3.
        foreach (var row in GetAbilityList(SA_ArtsFlag))
            if (Rng.Value <= row.param0)
                (atkFlag, pushPow) = (atkFlag | row.flag, pushPow + row.param1);
    }

    public float CalcAttackRate(CharaBehavior? target, eDamageType damageType)
    {
        // Matching rows multiply, so 1.5 and 1.2 make 1.8; no match, or no target, leaves 1. For
        // SA_FlagKiller one shared status bit is enough.
        var rate = 1f;
        foreach (var row in _skillParamList)
            if (target && (IsOfCategory(target, row) || (row.ability == SA_FlagKiller && (row.flag & target._charaStatus.getCharaStatusAttackFlag()) != 0)))
                rate *= row.param1;
        return rate;
    }

    public long CalcAttackFlag(CharaBehavior? target, eDamageType damageType)
    {
        var flags = 0L;
        foreach (var row in _skillParamList)
            if (target && IsOfCategory(target, row))
                flags |= bhSkillUtil.CalcSkillAbilityAttackFlag(row);
        return flags;
    }

    /// <summary>After a hit that has dealt something.</summary>
    /// <param name="defaultDamage">What the hit was worth before any factor.</param>
    public void OnDamagedTo(CharaBehavior target, eDamageType damageType, int damage, int defaultDamage, long attackFlag, Bullet? bullet)
    {
        if (!attacker || !target)
            return;
        // HP theft reckons with the damage of the hit, follow-ups with its worth before any
        // factor. The damage areas below are offered the hit whatever its type.
        if (damageType == eDamageType.Skill)
        {
            DrainPower(target);
            StealHp(target, damage);
        }
        else if (damageType is eDamageType.Normal or eDamageType.Critical)
            FollowUp(target, damageType, defaultDamage, attackFlag, bullet);
        foreach (var area in _atkEffList)
            area.OnDamagedTo(target);
    }

    public void OnKilled(CharaBehavior target, eDamageType damageType)
    {
        const int ManaKinds = 4;
        // The cast to uint turns negative kinds into huge numbers, so one comparison keeps 0 to 3.
        // A row's chance is param1, plus param2 on the stage param3 names: 0.2 and 0.1 make 0.3
        // there. A param3 of 0 means no stage bonus.
        if (damageType == eDamageType.Skill && attacker.IsPlayer)
            foreach (var row in GetAbilityList(SA_ManaHunter).Where(row => (uint)(int)row.param4 < ManaKinds).OrderBy(row => (int)row.param4))
                if (Happens(row.param1 + ((int)row.param3 != 0 && BattleParam.IsTargetStage((int)row.param3) ? row.param2 : 0)))
                    PlayerManager.Get()?.GenerateManaTypeUtil(attacker.Position, row.iParam0, (int)row.param4, 1);
        foreach (var area in _atkEffList)
            area.OnKilled(target);
    }

    /// <summary>While the struck unit takes the hit, with what it resists in it.</summary>
    public void OnDamagedFrom(CharaBehavior target, eDamageType damageType, long registFlag)
    {
        if (damageType != eDamageType.Skill)
            return;
        foreach (var row in GetAbilityList(SA_Curse))
            target._charaStatus.SetCurse(attacker, (int)row.param1, row.param2, registFlag);
    }

    /// <summary>Null for a row without a state of its own.</summary>
    AttackEffect_DamageArea? CreateAttackEffect(skillParameter? param) => param is { ability: SA_DamageArea } ? new(attacker, param, skllAttackBase) : null;

    static bool IsOfCategory(CharaBehavior target, skillParameter row) => row.ability == SA_TargetCategory && (int)row.param0 == (int)target._param.genderType;

    /// <summary>
    /// The first test matters when 0 is drawn, which would otherwise pass a chance of 0.
    /// </summary>
    static bool Happens(float chance) => chance > 0 && Rng.Value <= chance;

    void DrainPower(CharaBehavior target)
    {
        foreach (var row in GetAbilityList(SA_PowerDrain))
        {
            // One draw decides for both sides: the attacker gets param4 to param6 and the target
            // param7 to param9, for the same time, each with the other as giver.
            if (!Happens(row.param3))
                continue;
            attacker._charaStatus.setSupport2(target, row, row.skillid, row.ability, SKILL_TYPE.NONE,
                new() { _attack = row.param4, _move = row.param5, _defense = row.param6 }, row.param0, true);
            target._charaStatus.setSupport2(attacker, row, row.skillid, row.ability, SKILL_TYPE.NONE,
                new() { _attack = row.param7, _move = row.param8, _defense = row.param9 }, row.param0, true);
        }
    }

    void StealHp(CharaBehavior target, int damage)
    {
        if (GetAbilityList(SA_StealHP) is not [_, ..] rows)
            return;
        // Shares are summed per unit over all rows first, so a unit served by several rows is
        // healed once.
        Dictionary<CharaBehavior, (long Amount, long Flags)> heals = [];
        var healFlags = 0L;
        foreach (var row in rows)
        {
            // The row with the highest over-heal rate lends its flags to all the heals, including
            // those of units that only other rows serve.
            if (Constants.GetOverHealRate(row.flag) > Constants.GetOverHealRate(healFlags))
                healFlags = row.flag;
            // A param1 of 0 serves the attacker alone; otherwise those present on its side who
            // pass the job, weapon and home filters.
            foreach (var unit in (int)row.param1 == 0 ? [attacker] : Arena.Present(attacker._type).OfJobs(row.iParam0).OfWeapons(row.flag).OfHome(row.param2))
            {
                var (amount, flags) = heals.GetValueOrDefault(unit);
                // Rounding down happens per row: 0.25 of 30 is 7.5 and counts as 7, so two such
                // rows give 14, not 15. A unit not yet listed starts from 0.
                heals[unit] = (amount + SaturationUtils.FloorToInt(row.param0 * damage), flags | (row.flag & Constants.sOverHealFlagMask));
            }
        }
        var isHindered = CharaBehavior.ApplyAbilityAntiStealHP(heals, [.. target._param.GetAbilityList(AntiStealHP)], eDamageType.Skill);
        // When hindered, amounts of 0 or less reach Heal too, with the Protect move; otherwise
        // they are skipped.
        foreach (var (unit, (amount, _)) in heals)
            if (isHindered || amount > 0)
                unit.Heal(SaturationUtils.CastToInt(amount), healFlags, healer: attacker, moveType: isHindered ? eMoveType.Protect : eMoveType.Normal);
    }
}
