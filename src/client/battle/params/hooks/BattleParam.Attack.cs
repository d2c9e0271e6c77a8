/*
 * Counts a unit's attacks and lets its ability rows react to them. The OnAttack methods walk the
 * rows of one kind, draw a chance that depends on the damage type, and on success put a support or
 * weak point on the target, or on both sides for PowerDrain. ChanceFor picks the chance and Draws
 * rolls it, with a separate roll for each row.
 */
using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

// What a unit's own hits and its side's skills set off.
public sealed partial class BattleParam
{
    public int _nAttackNum, _nNomalAttackNum, _nSkillAttackNum;

    /// <summary>
    /// Only Skill counts as a skill attack; critical hits go into the normal count.
    /// </summary>
    public void incAttackNum(eDamageType damageType)
    {
        _nAttackNum++;
        if (damageType == eDamageType.Skill)
            _nSkillAttackNum++;
        else
            _nNomalAttackNum++;
    }

    public void OnExecSkillAbilityCommon(CharaBehavior attacker, int chainNum)
    {
        foreach (var work in Works<cAbilityChainBuffWork>())
            work.OnChain(chainNum);
    }

    public void OnAttackAbilityPowerDrain(CharaBehavior target, eDamageType damageType)
    {
        foreach (var row in GetAbilityList(PowerDrain))
        {
            // One draw decides both halves, so the owner's support from param4 onwards and the
            // target's from param7 onwards come together or not at all.
            if (!Reacts(row, damageType))
                continue;
            myCharaBehavior.Support(target, row, row.SupportFrom(4), row.param0, refresh: true);
            target.Support(myCharaBehavior, row, row.SupportFrom(7), row.param0, refresh: true);
        }
    }

    public void OnAttackAbilityDamageStatus(CharaBehavior target, eDamageType damageType)
    {
        foreach (var row in GetAbilityList(DamageStatus))
            if (((int)row.param7 != 0 || target._type != _CharaType) && Reacts(row, damageType))
                target.Support(myCharaBehavior, row, row.SupportFrom(4), row.param0, refresh: true);
    }

    public void OnAttackAbilityPowerDown(CharaBehavior target, eDamageType damageType)
    {
        foreach (var row in GetAbilityList(PowerDown))
            if (Reacts(row, damageType))
                target._charaStatus.setSupport4(myCharaBehavior, row, row.skillid, row.ability, SKILL_TYPE.NONE,
                    new() { _attackNormal = row.param4, _attackSkill = row.param4, _criticalDmgRate = row.param4 }, row.param0, true);
    }

    public void OnAttackAbilityWeakPoint(CharaBehavior target, eDamageType damageType, long registFlag)
    {
        foreach (var row in GetAbilityList(WeakPoint))
            if (CheckRumdomDamageTypeTrigger(row.param1, row.param2, row.param3, damageType))
                target._charaStatus.SetWeakPoint(myCharaBehavior, row.skillid, (WEAK_FLAG)(int)row.param5, row.param0, row.param4, registFlag, false);
    }

    /// <summary>
    /// Takes the skill rate before the critical rate, while ChanceFor wants critical first, hence
    /// the swap. A chance of 1 or more succeeds without a draw.
    /// </summary>
    public static bool CheckRumdomDamageTypeTrigger(float normalRate, float skillRate, float criRate, eDamageType damageType) =>
        ChanceFor(damageType, normalRate, criRate, skillRate) is var chance && (chance >= 1 || Draws(chance));

    internal static float ChanceFor(eDamageType damageType, float normal, float critical, float skill) => damageType switch
    {
        eDamageType.Normal => normal,
        eDamageType.Critical => critical,
        eDamageType.Skill => skill,
        _ => 0,
    };

    /// <summary>
    /// Expects the row's chances in the order normal, critical, skill. WeakPoint rows keep skill in
    /// param2 and critical in param3, so they go through CheckRumdomDamageTypeTrigger instead.
    /// </summary>
    static bool Reacts(skillParameter row, eDamageType damageType) => Draws(ChanceFor(damageType, row.param1, row.param2, row.param3));
}
