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
            if ((Scope)(int)row.param0 is >= Scope.AnyForSelf and <= Scope.OthersForAll && attacker._param.Matches(row.iParam0)
                && CostsAsAsked((int)row.param7, useMana))
                Give(row, attacker, holder, SupportOf(row, critical: 8), row.param6, row.param5, row.flag | row.flag1);

        foreach (var row in param.GetAbilityList(AutoMotionFieldJob))
            if (CompFieldJobType(holder._type, row.iParam0, isCompTypeOR: (int)row.param1 == 0))
                Give(row, attacker, holder,
                    new() { _attackNormal = row.param2, _attackSkill = row.param3, _critical = row.param4, _move = row.param5, _defense = row.param6 },
                    row.param8, row.param7);

        foreach (var row in param.GetAbilityList(AutoMotionEnemyCount))
            if (param.GetEnemyCount() is var foes && foes >= (int)row.param1)
                Give(row, attacker, holder, SupportAgainst(row, foes), row.param2, refresh: true);

        foreach (var row in param.GetAbilityList(AutoMotion2))
            AnswerByMana(row, attacker, holder, attacker.IsPlayer ? attacker._param.LastSkillUsedMana : useMana);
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

    public static void Heal(CharaBehavior unit, CharaBehavior holder, float share, long flags)
    {
        if (unit._param.HpShare(share) >= 1)
            unit.HealShare(share, holder, flags);
    }

    static TimePowerUpData SupportAgainst(skillParameter row, int foes) => new()
    {
        _attack = row.param3 + row.param6 * foes,
        _move = row.param4 + row.param7 * foes,
        _defense = row.param5 + row.param8 * foes,
        _atkSpeedUp = row.param9,
        _flagUp = row.flag,
    };

    /// <param name="code">0 for any cost; below 10 exactly that, from 10 at least, from 20 at most the last digit.</param>
    static bool CostsAsAsked(int code, int cost) => (code / 10) switch
    {
        0 => code == 0 || code == cost,
        1 => cost >= code % 10,
        2 => cost <= code % 10,
        _ => false,
    };

    static bool CompFieldJobType(eCharaType side, int jobs, bool isCompTypeOR) =>
        (Members.FieldJobs(side) & jobs) is var present && (present == jobs || isCompTypeOR && present != 0);

    static void Give(skillParameter row, CharaBehavior attacker, CharaBehavior holder, TimePowerUpData data, float seconds,
        float healShare = 0, long healFlags = 0, bool refresh = false)
    {
        var scope = (Scope)(int)row.param0;
        if (attacker == holder ? scope is Scope.OthersForSelf or Scope.OthersForAll : scope is Scope.OwnForSelf)
            return;
        foreach (var unit in Members.Fighting(holder._type))
        {
            if (unit != holder && scope is Scope.AnyForSelf or Scope.OthersForSelf or Scope.OwnForSelf)
                continue;
            Heal(unit, holder, healShare, healFlags);
            unit.Support(holder, row, data, seconds, refresh);
        }
    }

    static void AnswerByMana(skillParameter row, CharaBehavior attacker, CharaBehavior holder, int mana)
    {
        var uses = holder._param.GetCurrentAutoMotionUseNum(row);
        var rate = mana < 2 ? row.param6 : mana == 2 ? row.param7 : row.param8;
        if (!Members.Chosen(holder._param, row.param0, row.iParam0).Contains(attacker) || BattleParam.IsUsedUp(uses, row.param5) || rate <= 0)
            return;
        holder._param.IncleaseCurrentAutoMotionUseNum(row);
        var attack = row.param1 * rate;
        var data = new TimePowerUpData { _attackNormal = attack, _attackSkill = attack, _move = row.param2 * rate, _defense = row.param3 * rate };
        foreach (var unit in Members.Chosen(holder._param, row.param9, row.iParam1))
        {
            if (row.param4 != 0)
                unit.Support(holder, row, data, row.param4);
            if (row.flag > 0)
                unit._charaStatus.CalcHeal(row.flag, 0);
        }
    }
}
