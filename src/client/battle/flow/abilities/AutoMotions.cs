/*
 * Answers the start of a skill: for one holder on the attacker's side, Answer walks four kinds of
 * ability rows. For each row a check method decides whether this attacker and skill set it off,
 * and its exec partner turns the row's parameters into a TimePowerUpData. Three kinds then share
 * ExecAutoMotionTargeType, which spreads heal and support by Scope, while AutoMotion2 picks its
 * receivers through Members.Chosen. No state is kept here; the count of uses of an AutoMotion2 row
 * lives in the holder's BattleParam.
 */
using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

/// <summary>The supports and heals with which a unit answers the start of a skill on its side.</summary>
internal static class AutoMotions
{
    /// <summary>param0 of most rows: whose skills are answered, and whether the holder or the whole side gains.</summary>
    enum Scope { AnyForSelf, AnyForAll, OthersForSelf, OthersForAll, OwnForSelf }

    public static void Answer(CharaBehavior attacker, CharaBehavior holder, int useMana)
    {
        var param = holder._param;
        foreach (var row in param.GetAbilityList(AutoMotion))
            if (checkAbility_AutoMotion(attacker, holder, row, useMana))
                execAbility_AutoMotion(holder, row);
        foreach (var row in param.GetAbilityList(AutoMotionFieldJob))
            if (checkAbility_AutoMotionFieldJob(attacker, holder, row))
                execAbility_AutoMotionFieldJob(holder, row);
        // The "is var" pattern matches whatever the count is; it only names the number, so that
        // the check and the support work with the same one.
        foreach (var row in param.GetAbilityList(AutoMotionEnemyCount))
            if (param.GetEnemyCount() is var foes && checkAbility_AutoMotionEnemyCount(attacker, holder, row, foes))
                execAbility_AutoMotionEnemyCount(holder, row, foes);
        // The check hands its rate on, so the tier by orbs is worked out once per row.
        foreach (var row in param.GetAbilityList(AutoMotion2))
            if (checkAbility_AutoMotion2(attacker, holder, row, useMana, out var rate))
                execAbility_AutoMotion2(holder, row, rate);
    }

    /// <summary>Normal attack, skill attack, move and defence in param1 to param4, as the sympathy rows have them too.</summary>
    public static TimePowerUpData SupportOf(skillParameter row, int critical) => new()
    {
        _attackNormal = row.param1,
        _attackSkill = row.param2,
        _move = row.param3,
        _defense = row.param4,
        _critical = row.GetParam(critical),
        _criticalDmgRate = row.GetParam(critical + 1),
    };

    /// <summary>
    /// A share that comes to less than one hit point skips the call altogether, and then the flags
    /// have no effect either.
    /// </summary>
    public static void Heal(CharaBehavior unit, CharaBehavior holder, float share, long flags)
    {
        if (unit._param.HpShare(share) >= 1)
            unit.HealShare(share, holder, flags);
    }

    /// <summary>
    /// Scope values outside the first four are refused here, OwnForSelf among them. The cost code
    /// in param7 reads like this: 3 asks for exactly 3, 12 for at least 2, 23 for at most 3, and 30
    /// or more matches nothing.
    /// </summary>
    static bool checkAbility_AutoMotion(CharaBehavior attacker, CharaBehavior holder, skillParameter row, int useMana) =>
        ScopeOf(row) is >= Scope.AnyForSelf and <= Scope.OthersForAll && isEnableAutoMotionTargetType(ScopeOf(row), attacker, holder)
        && attacker._param.Matches(row.iParam0) && CostsAsAsked((int)row.param7, useMana);

    static void execAbility_AutoMotion(CharaBehavior holder, skillParameter row) =>
        ExecAutoMotionTargeType(row, holder, SupportOf(row, critical: 8), row.param6, row.param5, row.flag | row.flag1);

    /// <summary>
    /// A param1 of 0 is content with one of the row's jobs on the field; any other whole number
    /// wants them all.
    /// </summary>
    static bool checkAbility_AutoMotionFieldJob(CharaBehavior attacker, CharaBehavior holder, skillParameter row) =>
        CompFieldJobType(holder._type, row.iParam0, isCompTypeOR: (int)row.param1 == 0) && isEnableAutoMotionTargetType(ScopeOf(row), attacker, holder);

    static void execAbility_AutoMotionFieldJob(CharaBehavior holder, skillParameter row) => ExecAutoMotionTargeType(row, holder,
        new() { _attackNormal = row.param2, _attackSkill = row.param3, _critical = row.param4, _move = row.param5, _defense = row.param6 }, row.param8, row.param7);

    static bool checkAbility_AutoMotionEnemyCount(CharaBehavior attacker, CharaBehavior holder, skillParameter row, int foes) =>
        foes >= (int)row.param1 && isEnableAutoMotionTargetType(ScopeOf(row), attacker, holder);

    /// <summary>
    /// Each stat is a base plus a step per enemy: with param3 at 0.1, param6 at 0.05 and 3 enemies,
    /// attack gets 0.25.
    /// </summary>
    static void execAbility_AutoMotionEnemyCount(CharaBehavior holder, skillParameter row, int foes) => ExecAutoMotionTargeType(row, holder, new()
    {
        _attack = row.param3 + row.param6 * foes,
        _move = row.param4 + row.param7 * foes,
        _defense = row.param5 + row.param8 * foes,
        _atkSpeedUp = row.param9,
        _flagUp = row.flag,
    }, row.param2, refresh: true);

    /// <param name="rate">Of the support, by the orbs that the skill took.</param>
    static bool checkAbility_AutoMotion2(CharaBehavior attacker, CharaBehavior holder, skillParameter row, int useMana, out float rate)
    {
        // For a player's unit the orbs last paid count, not the cost that was passed in.
        var mana = attacker.IsPlayer ? attacker._param.LastSkillUsedMana : useMana;
        rate = mana < 2 ? row.param6 : mana == 2 ? row.param7 : row.param8;
        // Param0 and iParam0 choose whose skills set the row off; who gains is chosen apart from
        // that, by param9 and iParam1. A rate of 0 or less keeps the row silent for that tier and
        // spends no use.
        return Members.Chosen(holder._param, row.param0, row.iParam0).Contains(attacker)
            && !BattleParam.IsUsedUp(holder._param.GetCurrentAutoMotionUseNum(row), row.param5) && rate > 0;
    }

    static void execAbility_AutoMotion2(CharaBehavior holder, skillParameter row, float rate)
    {
        // One use is counted per activation, however many units gain from it, even none.
        holder._param.IncleaseCurrentAutoMotionUseNum(row);
        var attack = row.param1 * rate;
        var data = new TimePowerUpData { _attackNormal = attack, _attackSkill = attack, _move = row.param2 * rate, _defense = row.param3 * rate };
        foreach (var unit in Members.Chosen(holder._param, row.param9, row.iParam1))
        {
            if (row.param4 != 0)
                unit.Support(holder, row, data, row.param4);
            // This does not depend on the support above: a row with a param4 of 0 can still act
            // through its flag.
            if (row.flag > 0)
                unit._charaStatus.CalcHeal(row.flag, 0);
        }
    }

    /// <param name="code">0 for any cost; below 10 exactly that, from 10 at least, from 20 at most the last digit.</param>
    static bool CostsAsAsked(int code, int cost) => (code / 10) switch
    {
        0 => code == 0 || code == cost,
        1 => cost >= code % 10,
        2 => cost <= code % 10,
        _ => false,
    };

    /// <summary>
    /// With jobs 6 and only bit 2 present, the strict test fails and the OR test passes. Jobs of 0
    /// pass both ways, since present is then 0 as well.
    /// </summary>
    static bool CompFieldJobType(eCharaType side, int jobs, bool isCompTypeOR) =>
        (Members.FieldJobs(side) & jobs) is var present && (present == jobs || isCompTypeOR && present != 0);

    static Scope ScopeOf(skillParameter row) => (Scope)(int)row.param0;

    /// <summary>
    /// The holder's own skill fails only the Others scopes, and a comrade's skill only OwnForSelf.
    /// </summary>
    static bool isEnableAutoMotionTargetType(Scope scope, CharaBehavior attacker, CharaBehavior holder) =>
        attacker == holder ? scope is not (Scope.OthersForSelf or Scope.OthersForAll) : scope is not Scope.OwnForSelf;

    static void ExecAutoMotionTargeType(skillParameter row, CharaBehavior holder, TimePowerUpData data, float seconds,
        float healShare = 0, long healFlags = 0, bool refresh = false)
    {
        foreach (var unit in Members.Fighting(holder._type))
        {
            // The "or" joins patterns, not conditions, so the test for the holder applies to all
            // three ForSelf scopes.
            if (unit != holder && ScopeOf(row) is Scope.AnyForSelf or Scope.OthersForSelf or Scope.OwnForSelf)
                continue;
            Heal(unit, holder, healShare, healFlags);
            unit.Support(holder, row, data, seconds, refresh);
        }
    }
}
