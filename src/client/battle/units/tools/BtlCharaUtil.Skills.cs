/*
 * Turns character rows and units into skill steps and patterns, and tells which skill a unit would
 * use next. CharaParamToBossSkill copies a row, or writes a unit's current values over such a
 * copy. EnableDenjuSkill decides whether a supporter can teach, GetBattleDenju fetches what is
 * taught, and GetDenjuSkill gives step and patterns together. GetExecSkillInfo asks Preview, which
 * tries heroic, union, taught and own skill in that order, and fills in a missing name.
 */
namespace Veylorn;

// A character's own skill and the one that its supporter teaches, as the steps that a battle runs.
public static partial class BtlCharaUtil
{
    /// <summary>Null for a character without a skill.</summary>
    public static BattleBossSkill? CharaParamToBossSkill(charaParameter? row) => row is not { skillid: [var kind, ..] } ? null : new()
    {
        skillid0 = kind, spmotname = row.spmotname ?? "", chargemotion = row.chargemotion, charge = row.charge, atkspeed = row.atkspeed, s_ability = row.s_ability,
        skillparam0 = row.skillparam0, skillparam1 = row.skillparam1, skillparam2 = row.skillparam2, skillparam3 = row.skillparam3, skillparam4 = row.skillparam4,
        skillparam5 = row.skillparam5, skillparam6 = row.skillparam6, skillparam7 = row.skillparam7, skillparam8 = row.skillparam8, skillparam9 = row.skillparam9,
        skillflag = row.skillflag, skillflag1 = row.skillflag1, iparam0 = row.iparam0, iparam1 = row.iparam1,
        str0 = row.str0, str1 = row.str1, str2 = row.str2, str3 = row.str3, str4 = row.str4, str5 = row.str5,
    };

    /// <summary>With the values that the unit has in this battle.</summary>
    public static BattleBossSkill? CharaParamToBossSkill(CharaBehavior? chara)
    {
        // Null also when the row names no skill. The step is a fresh copy, so the values written
        // below don't touch the row.
        if (chara?._param is not { } own || CharaParamToBossSkill(own._CharaParameter) is not { } step)
            return null;
        // Motions, charge, attack speed and s_ability stay as the row has them; the other values
        // are taken from the unit.
        step.skillid0 = (int)own.atvSkillID;
        (step.skillflag, step.skillflag1, step.iparam0, step.iparam1) = (own.skillflag, own.skillflag1, own.iparam0, own.iparam1);
        (step.skillparam0, step.skillparam1, step.skillparam2, step.skillparam3) = (own.skillparam0, own.skillparam1, own.skillparam2, own.skillparam3);
        (step.skillparam4, step.skillparam5, step.skillparam6) = (own.skillparam4, own.skillparam5, own.skillparam6);
        (step.skillparam7, step.skillparam8, step.skillparam9) = (own.skillparam7, own.skillparam8, own.skillparam9);
        (step.str0, step.str1, step.str2, step.str3, step.str4, step.str5) = (own.str0, own.str1, own.str2, own.str3, own.str4, own.str5);
        return step;
    }

    public static ExecSkillInfo GetExecSkillInfo(CharaBehavior? chara)
    {
        if (!chara)
            return new("", 0);
        var info = Preview(chara, chara._param);
        // Only the name is borrowed from the row; cost, pattern and marks stay those of the
        // Preview.
        return string.IsNullOrEmpty(info.name) ? info with { name = chara._param._CharaParameter?.skillname ?? "" } : info;
    }

    /// <summary>The kind of the weapon that the unit holds right now.</summary>
    public static WeaponKind GetDispWepKind(CharaBehavior? chara, WeaponKind otherwise) => chara?._param switch
    {
        not { WeaponParam: not null } => otherwise,
        { hasDenjuSkill: true, DenjuWeaponParameter: { } taught } when chara.WeaponModelCtrl1.GetDispType() != CharaWeaponModel.DISP_TYOE.Normal => taught.type,
        var param => param.WeaponParam.type,
    };

    /// <summary>
    /// Both rows must allow it, the jobs must match, and the table needs an entry for the supporter
    /// at this limit break.
    /// </summary>
    public static bool EnableDenjuSkill(charaParameter? chara, charaParameter? supporter, int limitBreak) =>
        chara is { isDenjuFrom: true } && supporter is { isDenjuTo: true } && chara.jobtype == supporter.jobtype
        && DataManager.limitBreakDenju.GetDenju(supporter.cid, limitBreak) is not null;

    /// <summary>
    /// Ids below 1 are turned down before a table is asked.
    /// </summary>
    public static bool EnableDenjuSkill(int cid, int supporterCid, int limitBreak) =>
        cid >= 1 && supporterCid >= 1 && EnableDenjuSkill(DataManager.chara.get(cid), DataManager.chara.get(supporterCid), limitBreak);

    public static BattleDenju? GetBattleDenju(int cid, int supporterCid, int limitBreak) =>
        EnableDenjuSkill(cid, supporterCid, limitBreak) ? DataManager.limitBreakDenju.GetDenju(supporterCid, limitBreak) : null;

    /// <summary>
    /// Goes by PartyManager.IsDenjuCheck instead of EnableDenjuSkill; a friend without card or
    /// supporter gets null.
    /// </summary>
    public static BattleDenju? GetBattleDenju(FriendInfo? friend) => friend is { sup_cid: > 0, card: { } card } && PartyManager.IsDenjuCheck(card.ID, friend.sup_cid)
        ? DataManager.limitBreakDenju.GetDenju(friend.sup_cid, friend.initiation_lb) : null;

    /// <summary>
    /// Step and patterns are found separately: a teacher without a skill gives a null step but may
    /// still give patterns.
    /// </summary>
    public static void GetDenjuSkill(charaParameter? teacher, int limitBreak, out BattleBossSkill? skill, out List<BattleBossPattern>? patterns)
    {
        (skill, patterns) = (CharaParamToBossSkill(teacher), GetDenjuPattern(teacher, limitBreak));
        skill?.skillid = -1;
    }

    public static List<BattleBossPattern>? GetDenjuPattern(int cid, int limitBreak) => GetDenjuPattern(DataManager.chara.get(cid), limitBreak);

    /// <summary>A teacher without patterns for teaching passes on its own.</summary>
    public static List<BattleBossPattern>? GetDenjuPattern(charaParameter? teacher, int limitBreak)
    {
        if (teacher is null)
            return null;
        var taught = DataManager.limitBreakDenju.GetDenju(teacher.cid, limitBreak);
        taught?.MakePatternList();
        // The spread hands out a new list, so a caller that changes it leaves the one in the table
        // alone.
        return taught is not null && !taught.getPatternList().IsEmpty ? [.. taught.getPatternList()] : PatternsOf(teacher);
    }

    /// <summary>The character's own, with their steps looked up.</summary>
    public static List<BattleBossPattern> PatternsOf(charaParameter chara) =>
        BossPatternCtrl.ListOf(chara.GetBossPatternArray(stackalloc int[charaParameter.BOSS_PATTERN_NUM])).ConvertAll(static move => move._pattern);

    /// <summary>
    /// The first case that applies wins, even when it finds no move: a hero with a heroic skill but
    /// no fitting move gets an empty name, which GetExecSkillInfo fills from the row.
    /// </summary>
    static ExecSkillInfo Preview(CharaBehavior chara, BattleParam param)
    {
        if (param.isHero && chara.haveHeroicSkill())
            return Next(param.heroicListPattern, 0) is { } heroic ? new(heroic.skillname, 0, heroic.patternid, isHeroic: true) : new("", 0, isHeroic: true);
        if (chara._charaStatus.GetEnchantUnionSkillParam() is var union && union.IsEffective())
            return union._skillPattern is { } lent ? new(lent.skillname, lent.skillcost, lent.patternid, isUnionSkill: true) : new("", param.skillCost, isUnionSkill: true);
        // Name and cost come from the taught skill itself; the search only adds the pattern id, -1
        // when no move fits.
        if (param is { isSelectDenjuSkill: true, denju: { } denju })
            return new(denju.skillname, denju.skillcost, Next(param.denjuListPattern, denju.skillcost)?.patternid ?? -1, isDenju: true);
        if (Next(param._listPattern, param.skillCost) is not { } own)
            return new("", param.skillCost);
        // K goes before S: with both bits set only isKSympathy is true.
        var isK = own.flag.Has(BOSS_PATTERN_FLAG.KSYMPATHY_FLAG);
        var isS = !isK && own.flag.Has(BOSS_PATTERN_FLAG.SSYMPATHY_FLAG);
        // Either sympathy costs 0. Otherwise the move's cost counts if above 0, else the unit's:
        // at a unit cost of 5, a move of 3 costs 3 and a move of 0 costs 5.
        return new(own.skillname, isK || isS ? 0 : own.skillcost > 0 ? own.skillcost : param.skillCost, own.patternid,
            isSSkill: own.flag.Has(BOSS_PATTERN_FLAG.SSKILL_FULL), isUnionOrder: own.flag.Has(BOSS_PATTERN_FLAG.UNION_ORDER),
            isSympathy: own.flag.Has(BOSS_PATTERN_FLAG.SYMPATHY_FLAG), isKSympathy: isK, isSSympathy: isS);

        // Heroic, taught and own moves go through this one call, so they differ by list and cost
        // alone.
        BattleBossPattern? Next(List<BossPatternCtrl> moves, int cost) => bhExAttack.think_attack(param, moves, cost, false, false, false, true, true);
    }
}
