/*
 * Works out what a unit's stats are at this moment. A getter starts from the factors that skills,
 * works and buddies have left in fields, and Fold then joins the value of each row listed for that
 * stat, as the row's rule allows. Where the party has a share, it comes last, outside the limits.
 * IndexFolds must have sorted _listSkill into the lists first; until then they are empty and Fold
 * returns the total it was given.
 */
using static Veylorn.ABILITY_TYPE;
using static Veylorn.FoldColumns;
using Rule = Veylorn.AbilityFold.Rule;

namespace Veylorn;

// A stat is its base value times what skills, works, rows and the party make of it at this moment.
// Every hit folds several, so nothing here allocates. The order of the factors fixes the last digit.
public sealed partial class BattleParam
{
    /// <summary>
    /// The orbs at which a ramp row reaches its full value; more add nothing.
    /// </summary>
    const int ManaRampOrbs = 8;
    FoldRows _listSkill_AbilityAttackUp = new(FoldStat.Attack, []);
    FoldRows _listSkill_AbilityMoveUp = new(FoldStat.Move, []);
    FoldRows _listSkill_AbilityDefenceUp = new(FoldStat.Defence, []);
    FoldRows _listSkill_AbilityCriticalUp = new(FoldStat.CriRate, []);
    FoldRows _listSkill_AbilityCriticalDmgUp = new(FoldStat.CriDmg, []);
    FoldRows _listSkill_AbilityAtkSpeed = new(FoldStat.AttackSpeed, []);
    FoldRows _listSkill_AbilityNormalHealUp = new(FoldStat.Heal, []);

    /// <summary>
    /// Without a mana gauge the unit counts as having no orbs.
    /// </summary>
    static int JobManaNum => Arena.Mana?.GetCurrentJobManaNum() ?? 0;

    /// <param name="noMark">Only asks; a real hit also remembers whom the unit hunts.</param>
    public float GetAbilityAttack(eCharaType side, CharaBehavior? target, bool noMark, eDamageType damageType)
    {
        // A real hit moves the hunted target to the previous one and clears it, and Hunts sets it
        // again during Fold if a row still hunts. Clearing after Fold would lose the new target.
        if (!noMark && myCharaBehavior is { } unit)
            (unit._PreAbilityHuntTarget, unit._AbilityHuntTarget) = (unit._AbilityHuntTarget, null);
        // Skill damage leaves out statusAtk and the factors for normal hits, guards and buddies,
        // and takes _attackSkill for moving.
        var rate = damageType == eDamageType.Skill
            ? skillAtkRate * _abilityPositionData._attackNormal * _abilityCharaCountData._attackNormal * _abilityStateCountData._attackNormal
                * _abilityMoveUpData._attackSkill * _abilityStopUpData._attackNormal * _abilityDamagedUpPlusData._attackNormal * _manaCycle._attackNormal
            : skillAtkRate * statusAtk * _abilityPositionData._attackNormal * _abilityHitNormalData._attackNormal
                * _abilityHitNormalPlusData._attackNormal * _abilityGuardUpData._attackNormal * _abilityCharaCountData._attackNormal
                * _abilityStateCountData._attackNormal * _abilityMoveUpData._attackNormal * _abilityStopUpData._attackNormal
                * _abilityBuddyHitNormalData._attackNormal * _abilityBuddyGuardUpData._attackNormal * _abilityDamagedUpPlusData._attackNormal
                * _abilityGuardUpAllData_UseBuffData._attackNormal * _manaCycle._attackNormal * GetBuddyAbilityAttack();
        return Fold(_listSkill_AbilityAttackUp, rate, target, damageType, noMark) * (Party(side)?.GetAbilityAttack(this, damageType) ?? 1);
    }

    /// <summary>A factor of the damage taken.</summary>
    public float GetAbilityDefence(eCharaType side, CharaBehavior? target, bool noMark, eDamageType damageType)
    {
        var rate = skillDefRate * statusDef * _abilityPositionData._guard * _abilityHitNormalData._guard * _abilityHitNormalPlusData._guard
            * _abilityGuardUpData._guard * _abilityCharaCountData._guard * _abilityStateCountData._guard * _abilityMoveUpData._guard
            * _abilityStopUpData._guard * _abilityBuddyHitNormalData._guard * _abilityBuddyGuardUpData._guard * _abilityDamagedUpPlusData._guard
            * _abilityGuardUpAllData_UseBuffData._guard * _manaCycle._guard * GetBuddyAbilityDefence();
        return Fold(_listSkill_AbilityDefenceUp, rate, target) * (Party(side)?.GetAbilityDefence(this) ?? 1);
    }

    /// <summary>
    /// No target is passed, so the rows are tested without one, and the result has no limit here.
    /// </summary>
    public float GetAbilityWalkSpeed(eCharaType side) =>
        Fold(_listSkill_AbilityMoveUp, skillMovRate * fieldMoveSpeed) * (Party(side)?.GetAbilityWalkSpeed(this) ?? 1);

    public float GetAbilityCritical(eCharaType side, CharaBehavior? target, bool noMark, eDamageType damageType)
    {
        var rate = skillCriticalRate + _abilityPositionData._critical + _abilityMoveUpData._critical + _abilityStopUpData._critical
            + _abilityCharaCountData._critical + _abilityHitNormalData._critical + _abilityHitNormalPlusData._critical + _abilityGuardUpData._critical
            + _abilityGuardUpAllData_UseBuffData._critical + _manaCycle._critical;
        // The limit holds for the unit's own part alone. An own rate of 0.7 is cut to 0.5, and a
        // party share of 0.1 then makes 0.6.
        return Math.Clamp(Fold(_listSkill_AbilityCriticalUp, rate, target), 0, 0.5f) + (Party(side)?.GetAbilityCritical(this) ?? 0);
    }

    public float GetAbilityCriticalDmgRate(eCharaType side, CharaBehavior? target, bool noMark, eDamageType damageType)
    {
        var rate = skillCriticalDamage + _abilityPositionData._criticalDmg + _abilityStopUpData._criticalDmg + _abilityCharaCountData._criticalDmg
            + _abilityHitNormalData._criticalDmg + _abilityHitNormalPlusData._criticalDmg + _abilityGuardUpData._criticalDmg
            + _abilityGuardUpAllData_UseBuffData._criticalDmg + _abilityMoveUpData._criticalDmg + _manaCycle._criticalDmg;
        // As with the critical rate, the party's share can go past the limit.
        return Math.Clamp(Fold(_listSkill_AbilityCriticalDmgUp, rate, target), -1, 2) + (Party(side)?.GetAbilityCriticalDmg(this) ?? 0);
    }

    /// <summary>A factor of the wait between attacks.</summary>
    public float GetAbilityAtkSpeedRate() =>
        Math.Clamp(Fold(_listSkill_AbilityAtkSpeed, _abilityStopUpData._attackSpeed * _abilityPositionData._attackSpeed + GetManaCycleAtkSpeed()), 0.5f, 2);

    public float GetAbilityNormalHealRate() => Math.Clamp(Fold(_listSkill_AbilityNormalHealUp, 1), 0, 2);

    public float GetAbilityNormalHealRange()
    {
        // The rows add to 1 instead of multiplying, and one without enough orbs adds 0.
        var range = 1f;
        foreach (var row in GetAbilityList(ManaHealer))
            range += GetAbility_ManaHealder_HealRange(row);
        return Math.Clamp(range, 0.5f, 2);
    }

    public long GetAbilityNormalHealFlag()
    {
        var flags = 0L;
        foreach (var row in GetAbilityList(ManaHealer))
            flags |= GetAbility_ManaHealder_HealFlag(row);
        return flags;
    }

    /// <summary>The rows' sum takes the place of the factor: two rows of 1.5 make 3.</summary>
    public float GetAbilityNearAtkRangeRate() => OrOne(GetAbilityList(ChargeAttack2).Sum(1) + GetAbilityList(ChangeFormUp).Sum(0));

    public int GetAbilityNearAtkScopeXXYY() => (int)(GetAbilityLast(ChargeAttack2)?.param7 ?? 0);

    public long GetAbilityPowupFlag()
    {
        var flags = 0L;
        // param0 is the number of a bit: 3 sets the value 8. A long has bits 0 to 63, and a higher
        // number wraps round.
        foreach (var row in GetAbilityList(ChangeFormUp2))
            flags |= 1L << (int)row.param0;
        return flags;
    }

    /// <param name="def">Positive protects.</param>
    public void AddSkillBonus(float atk, float mov, float def, float criticalRate, float criticalDamage)
    {
        // The limit applies at each call, so what goes over it is lost: at the maximum, adding a
        // bonus and then taking it back ends below the maximum.
        skillAtkRate = Math.Clamp(skillAtkRate + atk, Constants.SKILL_ATK_MIN, Constants.SKILL_ATK_MAX);
        skillMovRate = Math.Clamp(skillMovRate + mov, Constants.SKILL_WLK_MIN, Constants.SKILL_WLK_MAX);
        // The rate is a factor of the damage taken, so protection is subtracted.
        skillDefRate = Math.Clamp(skillDefRate - def, Constants.SKILL_DEF_MIN, Constants.SKILL_DEF_MAX);
        skillCriticalRate = Math.Clamp(skillCriticalRate + criticalRate, Constants.SKILL_CRI_MIN, Constants.SKILL_CRI_MAX);
        skillCriticalDamage = Math.Clamp(skillCriticalDamage + criticalDamage, Constants.SKILL_CRI_DMG_MIN, Constants.SKILL_CRI_DMG_MAX);
    }

    /// <summary>How far a count has come between two ends, from 0 to 1.</summary>
    public static float GetManaRate(int minMana, int maxMana, int manaNum) =>
        manaNum <= minMana ? 0 : manaNum > maxMana ? 1 : (manaNum - minMana) / (float)(maxMana - minMana);

    /// <summary>
    /// Only the player's side has a party. The callers replace null with what changes nothing: 1
    /// for a factor, 0 for an amount.
    /// </summary>
    static PlayerManager? Party(eCharaType side) => side == eCharaType.PLAYER ? PlayerManager.Get() : null;

    static float GetAbility_ManaHealder_HealRate(skillParameter row) => ManaHealerBonus(row, row.param4, row.param5);

    static float GetAbility_ManaHealder_HealRange(skillParameter row) => ManaHealerBonus(row, row.param2, row.param3);

    /// <summary>
    /// The flag needs param0 orbs and does not depend on how many more there are.
    /// </summary>
    static long GetAbility_ManaHealder_HealFlag(skillParameter row) => JobManaNum >= (int)row.param0 ? row.flag : 0;

    /// <summary>
    /// Below param0 orbs there is no bonus, and at param0 itself it is least. With ends of 4 and 8
    /// orbs, bonuses of 0.1 and 0.3 and 6 orbs held, it is 0.1 + 0.2 * 0.5 = 0.2.
    /// </summary>
    static float ManaHealerBonus(skillParameter row, float least, float most) =>
        JobManaNum < (int)row.param0 ? 0 : least + (most - least) * GetManaRate((int)row.param0, (int)row.param1, JobManaNum);

    void IndexFolds()
    {
        (_listSkill_AbilityAttackUp, _listSkill_AbilityDefenceUp) = (For(FoldStat.Attack), For(FoldStat.Defence));
        (_listSkill_AbilityMoveUp, _listSkill_AbilityAtkSpeed) = (For(FoldStat.Move), For(FoldStat.AttackSpeed));
        (_listSkill_AbilityCriticalUp, _listSkill_AbilityCriticalDmgUp) = (For(FoldStat.CriRate), For(FoldStat.CriDmg));
        _listSkill_AbilityNormalHealUp = For(FoldStat.Heal);

        FoldRows For(FoldStat stat) => FoldRows.Of(stat, _listSkill);
    }

    float Fold(FoldRows list, float total, CharaBehavior? target = null, eDamageType damageType = eDamageType.Normal, bool noMark = true)
    {
        var (stat, neutral) = (list.Stat, Neutral(list.Stat));
        foreach (var (row, fold) in list.Rows)
        {
            // The column depends on the damage type as well, as some kinds keep a separate one for
            // skills.
            var value = row.GetParam(fold.Columns.Of(stat, damageType));
            // Stage rows are older than their column for the attack speed, and most leave it empty.
            if (stat == FoldStat.AttackSpeed && row.ability == TargetStage && value <= 0)
                continue;
            // A rule whose test fails falls to the neutral value. Where neutral is 1, PerOrb with
            // three orbs and 0.1 gives 1.3. PerGauge subtracts for defence and attack speed, where
            // lower is better, so 0.2 at half a gauge gives 0.9. ManaRamp goes from param0 without
            // orbs to the column's value at ManaRampOrbs: from 1 to 1.8, four orbs give 1.4. For
            // skill damage only BugManaAttack ramps.
            total = Join(stat, total, fold.By switch
            {
                Rule.Condition when IsEnableAbility(row, target) => value,
                Rule.Comrades when HasEnoughComrades(row, row.param8) => value,
                Rule.HeldMana when HoldsMana(row, everyJob: (int)row.param6 != 0) => value,
                Rule.PerOrb => neutral + CountedMana(row) * value,
                Rule.PerGauge => neutral + (stat is FoldStat.Defence or FoldStat.AttackSpeed ? -value : value) * hyperGauge / Constants.HYPER_GAUGE_MAX,
                Rule.ManaRamp when row.ability == BugManaAttack || damageType != eDamageType.Skill =>
                    row.param0 + (value - row.param0) * Math.Min(JobManaNum, ManaRampOrbs) / ManaRampOrbs,
                Rule.Hunt when Hunts(row, target, damageType, noMark) => damageType == eDamageType.Critical ? row.param2 : value,
                Rule.ManaHealer => GetAbility_ManaHealder_HealRate(row),
                _ => neutral,
            });
        }
        return total;
    }

    bool Hunts(skillParameter row, CharaBehavior? target, eDamageType damageType, bool noMark)
    {
        // The count kept by the target must have reached param0, and damage of other types neither
        // gains from the hunt nor marks it.
        if (target == null || target.countHuntAttacked(row.iParam0) < (int)row.param0
            || damageType is not (eDamageType.Normal or eDamageType.Critical or eDamageType.Skill))
            return false;
        // With noMark the answer is the same but the unit stays untouched, so merely asking cannot
        // change the hunt. Rows are folded in order, so the last one that hunts decides the status
        // type.
        if (!noMark && myCharaBehavior is { } unit)
            (unit._AbilityHuntTarget, unit._AbilityHuntStatusType) = (target, (int)row.param4 != 0 ? eStatusType.HuntSpark : eStatusType.HuntPowerup);
        return true;
    }
}
