/*
 * Sorts skill rows into filter categories and supplies the category names for the kizuna and
 * ability lists. CalcSkillFilterType reads a row's ability, numbers and flags and packs the
 * matching categories into skillTypeFlag, one bit each; IsFilterType only tests that field. The
 * calculation therefore has to run after the row's values are set, and again when they change. One
 * enum value serves as bit position, name index and dictionary key alike.
 */
using static Veylorn.ABILITY_TYPE;
using Filter = Veylorn.skillParameter.eSkillFilterType;

namespace Veylorn;

// The categories by which players filter their cards.
public sealed partial class skillParameter
{
    /// <summary>
    /// SkillFilterTypeName is indexed by these values, so both must keep the same order. A new
    /// category goes before kMax, with its name at the same position; the int mask has room for 32.
    /// </summary>
    public enum eSkillFilterType
    {
        Mana, AttackFar, Heal, BossSP, BackUp, Status, Stage, GoldUp, ExpUp, TreasureUp, RecoverAp, UzuPointUp, kMax,
    }

    public static readonly string[] SkillFilterTypeName =
    [
        "法珠系", "遠距離系", "回復系", "對BOSS系", "備用", "狀態異常系", "地形戰鬥系", "金幣UP", "經驗值UP", "寶箱UP", "AP回復", "漩渦點",
    ];

    static readonly eSkillFilterType[] _kizunaFilterTypeList =
        [Filter.Mana, Filter.AttackFar, Filter.Heal, Filter.BossSP, Filter.BackUp, Filter.Status, Filter.Stage, Filter.GoldUp, Filter.ExpUp, Filter.TreasureUp];

    static readonly eSkillFilterType[] _abilityFilterTypeList = [Filter.BackUp, Filter.GoldUp, Filter.ExpUp, Filter.TreasureUp, Filter.RecoverAp, Filter.UzuPointUp];

    /// <summary>
    /// Bit n stands for the category with value n; 0, no category, until CalcSkillFilterType has
    /// run.
    /// </summary>
    int skillTypeFlag;

    /// <summary>Whether the row is in a category; always false for rows that battle makes for itself.</summary>
    public bool IsFilterType(eSkillFilterType type) => type is >= 0 and < Filter.kMax && (skillTypeFlag >> (int)type & 1) != 0;

    public static Dictionary<int, string> GetKizunaFilterIndexNameList() => NamesOf(_kizunaFilterTypeList);
    public static Dictionary<int, string> GetAbilityFilterIndexNameList() => NamesOf(_abilityFilterTypeList);

    /// <summary>
    /// Keys are enum values, not positions: the ability list gives 4, 7, 8, 9, 10 and 11. A type
    /// listed twice would make ToDictionary throw.
    /// </summary>
    static Dictionary<int, string> NamesOf(eSkillFilterType[] types) =>
        types.ToDictionary(type => (int)type, type => SkillFilterTypeName[(int)type]);

    /// <summary>Finds the row's categories: a kind counts only where its numbers have an effect (a rate of 1 has none).</summary>
    public void CalcSkillFilterType() => skillTypeFlag = ability switch
    {
        BossBattle or BossBattleAll =>
            When(IsRate(param1, param2, param3), Filter.BossSP) | When(param4 > 0, Filter.Heal),
        TargetStage => When((int)param0 != 0 && IsRate(param1, param2, param3, param4), Filter.Stage),
        TargetStageAll => When((int)param0 != 0 && IsRate(param1, param2, param3), Filter.Stage),
        ABILITY_TYPE.Bullet =>
            When(param1 != 0 || param2 != 0 || (flag & 1) != 0, Filter.AttackFar) | When(flag != 0 && (flag & 1) == 0, Filter.Status),
        CriticalFlag => When(param0 > 0 && (flag != 0 || param1 > 0), Filter.Status),
        ExtraFlag => When(param0 > 0 && flag != 0, Filter.Status),
        ExtraGuard => When(flag != 0, Filter.Status),
        WaveHeal or Heal or WaveHealAll or WaveHealOne => When(param0 > 0, Filter.Heal),
        Backup or BackupHeal or BackupBarrier or BackUpTargetStage => When(IsRate(param1, param2, param3), Filter.BackUp),
        StrengthHealer or ChangeFormHeal or BuffHealer => When(ChangesHealing(), Filter.Heal),
        StealHP => When(param0 > 0 || param1 > 0 || param2 > 0, Filter.Heal),
        Revenge => When(param2 > 0 || param5 > 0, Filter.Heal),
        ManaGet => Bit(Filter.Mana) | When((int)param2 >= 1 && (int)param3 != 0, Filter.Stage),
        ManaLot => When(param0 > 0 || param1 > 0, Filter.Mana) | When(GivesManaOnStage(), Filter.Mana, Filter.Stage),
        FlagKiller => When(flag != 0 && IsRate(param1, param3), Filter.Status),
        FlagUp => When(flag != 0 && IsRate(param1, param2, param3, param4), Filter.Status),
        InFighter =>
            When(param0 > 0 || param1 > 0 || param2 > 0, Filter.AttackFar) | When(param3 > 0 && flag != 0, Filter.AttackFar, Filter.Status),
        LowStatus => When(param0 != 1, Filter.Status),
        LowPush => When(param0 != 0, Filter.Status),
        AddScrap => When((int)param0 != 0, Filter.Mana),
        TenmaMana or MajinMana or MajinManaSlot or ToflaExtend => Bit(Filter.Mana),
        Gold => Bit(Filter.GoldUp),
        Treasure => Bit(Filter.TreasureUp),
        Experience => Bit(Filter.ExpUp),
        WalkPoint => Bit(Filter.RecoverAp),
        UzuID => Bit(Filter.UzuPointUp),
        _ => 0,
    };

    // A healer's own range of 3.5 with nothing else set is what healers do anyway.
    bool ChangesHealing() =>
        param0 != 3.5f || IsRate(param1, param2) || (int)param3 != 0 || (int)param4 != 0 || (int)param5 != 0 || flag != 0;

    /// <summary>
    /// Needs a positive param2 or param3 and also a stage in param4 to param6. The cast drops
    /// fractions, so 0.5 there counts as 0.
    /// </summary>
    bool GivesManaOnStage() =>
        (param2 > 0 || param3 > 0) && ((int)param4 != 0 || (int)param5 != 0 || (int)param6 != 0);

    /// <summary>
    /// True as soon as one value differs from exactly 1: (1, 1.2, 1) passes, (1, 1, 1) doesn't, and
    /// a 0 passes too.
    /// </summary>
    static bool IsRate(params ReadOnlySpan<float> rates) => rates.ContainsAnyExcept(1f);

    static int Bit(eSkillFilterType type) => 1 << (int)type;

    /// <summary>
    /// Sets all the given types or none. A ManaLot row that meets both its conditions gives 1 | (1
    /// | 64) = 65, Mana and Stage; adding instead of OR would give 66, which reads as AttackFar and
    /// Stage.
    /// </summary>
    static int When(bool condition, params ReadOnlySpan<eSkillFilterType> types)
    {
        var bits = 0;
        if (condition)
            foreach (var type in types)
                bits |= Bit(type);
        return bits;
    }
}
