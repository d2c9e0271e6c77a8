using System.Numerics;

namespace Veylorn;

// Whom and where a row means: its sets of jobs and weapons, its codes for homes, stages and zones.
public sealed partial class BattleParam
{
    const int SmallEnemyArea = 3;

    internal static bool IsBossWave => EnemyManager.Get()?.IsBossMode ?? false;

    internal eCharaType OtherSide => _CharaType == eCharaType.PLAYER ? eCharaType.ENEMY : eCharaType.PLAYER;
    internal bool IsNewGeneration => _CharaParameter?.denju_from >= 1;
    internal bool HasJob(int jobs) => (jobs >> (int)jobType & 1) != 0;
    internal bool HasWeapon(long weapons) => (weapons & weaponTypeAttackFlag) != 0;

    /// <summary>Passes every filter that is not 0.</summary>
    internal bool Matches(int jobs, long weapons = 0, float home = 0) =>
        (jobs == 0 || HasJob(jobs)) && (weapons == 0 || HasWeapon(weapons)) && ((int)home == 0 || IsTargetHome((int)home, this));

    /// <summary>Passes some filter that is not 0.</summary>
    internal bool MatchesAny(int jobs, long weapons, float home) =>
        HasJob(jobs) || HasWeapon(weapons) || (int)home != 0 && IsTargetHome((int)home, this);

    /// <summary>The weapon bits of a row whose flag carries other bits, too.</summary>
    internal static long WeaponsOf(skillParameter row) => row.flag & Constants.sAttackFlagWeaponMask;

    /// <param name="code">Up to three homes as pairs of digits; 0 for any.</param>
    public static bool IsTargetHome(int code, int home) => code == 0 || home == code % 100 || home == code / 100 % 100 || home == code / 10000 % 100;
    public static bool IsTargetHome(int code, CharaBehavior? unit) => unit != null && IsTargetHome(code, unit._param);

    public static bool IsTargetHome(int code, BattleParam? param) =>
        param?._CharaParameter is { } row && (IsTargetHome(code, row.home) || row.battle_home != 0 && IsTargetHome(code, row.battle_home));

    /// <summary>The bits that a code names with its pairs of digits; only the first pair may name bit 0.</summary>
    internal static int BitsOf(int code) => 1 << code % 100 | (1 << code / 100 % 100 | 1 << code / 10000 % 100) & ~1;

    /// <param name="code">Up to three bits of the stage's flags as pairs of digits; 0 for any stage.</param>
    public static bool IsTargetStage(int code) => code == 0 || (Arena.StageFlags & BitsOf(code) & ~1) != 0;

    public static bool IsInPositionAbility(bool fromRight, float length, Vector3 position) =>
        length > 0 && (fromRight ? position.X > RightZoneStart(length) : position.X <= LeftZoneEnd(length));

    /// <summary>A unit's own zones include their edge, whatever their length.</summary>
    internal bool StandsInZone(float edge, float length) =>
        (int)edge == 0 ? myCharaBehavior.Position.X >= RightZoneStart(length) : myCharaBehavior.Position.X <= LeftZoneEnd(length);

    static float RightZoneStart(float length) => GroundManager.groundWidth * GroundManager.boxWidth - length;

    // The enemies' half is wider on the large field, and its zones grow with it.
    static float LeftZoneEnd(float length) =>
        (GroundManager.groundWidth - GroundManager.playerAreaWidth) is not SmallEnemyArea and var columns ? columns * (1f / SmallEnemyArea) * length : length;

    /// <summary>Counts the active units that pass all three filters.</summary>
    public static int CalcCharaNum(eCharaType side, int jobs, long weapons, int home, IReadOnlyList<CharaBehavior> units) =>
        jobs != 0 && (jobs & Members.FieldJobs(side)) == 0 ? 0 : Count(units, jobs, weapons, home);

    /// <summary>0 unless every one of the jobs is on the field.</summary>
    public static int CalcCharaJobNum(eCharaType side, int jobs, IReadOnlyList<CharaBehavior> units) =>
        jobs == 0 || (jobs & ~Members.FieldJobs(side)) != 0 ? 0 : CalcCharaNum(side, jobs, 0, 0, units);

    public static int GetAbilityTargetNum_CountUpAll(skillParameter row, IReadOnlyList<CharaBehavior> units) =>
        Math.Max(Math.Min(Count(units, row.iParam0, WeaponsOf(row), row.param8), (int)row.param0), 0);

    static int Count(IReadOnlyList<CharaBehavior> units, int jobs, long weapons, float home)
    {
        var count = 0;
        for (var i = 0; i < units.Count; i++)
            if (units[i] is var unit && unit != null && unit._isActive && unit.IsAlive && unit._param.Matches(jobs, weapons, home))
                count++;
        return count;
    }

    /// <summary>At least param0 of the side match the row's jobs, weapons and homes.</summary>
    internal bool HasEnoughComrades(skillParameter row, float home) =>
        CalcCharaNum(_CharaType, row.iParam0, row.flag, (int)home, Arena.Units(_CharaType)) >= (int)row.param0;

    /// <summary>The gauge holds param0 orbs of every one of the row's jobs, or of one of them.</summary>
    internal static bool HoldsMana(skillParameter row, bool everyJob) => Arena.HoldsMana(row.iParam0, (int)row.param0, ofEach: everyJob);

    /// <summary>The orbs of the row's jobs (scrap with a param0 of 0), up to param1 if that is set.</summary>
    internal static int CountedMana(skillParameter row)
    {
        var colours = (int)row.param0 != 0 ? (int)Constants.ConvJobFlagToElementFlag(row.iParam0) : (int)ELEMENT_TYPE_FLAG.SCRAP;
        return UpTo(Arena.Mana?.GetCurrentManaNum(colours) ?? 0, (int)row.param1);
    }

    /// <param name="limit">Below 1 for none.</param>
    internal static int UpTo(int count, int limit) => limit >= 1 ? Math.Min(count, limit) : count;

    /// <param name="xxyy">In the hundreds: 1 for the holder only, 3 for its comrades only, else the whole side.</param>
    public static bool IsExecOnUseSkillTarget(int xxyy, CharaBehavior skillUser, CharaBehavior abilityHolder) =>
        IsAbilityTarget(xxyy / 100, skillUser, abilityHolder);

    public static bool IsAbilityTarget(int xx, CharaBehavior target, CharaBehavior abilityHolder) =>
        target._type == abilityHolder._type && xx switch
        {
            1 => target == abilityHolder,
            3 => target != abilityHolder,
            _ => true,
        };

    /// <param name="targetType">1 for the holder, 2 for its side, 3 for its comrades.</param>
    public static List<CharaBehavior> CalcAbilityCommonTarget(int targetType, CharaBehavior abilityHolder)
    {
        List<CharaBehavior> units = targetType == 1 ? [abilityHolder] : [];
        if (targetType is 2 or 3)
            foreach (var unit in Members.Fighting(abilityHolder._type))
                if (IsAbilityTarget(targetType, unit, abilityHolder))
                    units.Add(unit);
        return units;
    }

    /// <param name="type">0 for any two units, 1 for foes, 2 for comrades.</param>
    public static bool IsTargetType(int type, CharaBehavior? chara0, CharaBehavior? chara1) =>
        chara0 != null && chara1 != null && (type == 0 || type == (chara0._type == chara1._type ? 2 : 1));

    public static bool IsEnablePTAbility_StrengthHome(skillParameter row, BattleParam unit) => unit.Matches(row.iParam0, 0, row.param0);
    public static bool IsEnablePTAbility_Backup(skillParameter row, BattleParam unit) => unit.Matches(row.iParam0, row.flag, row.param0);
}
