/*
 * Answers questions about patterns, skills, hit shapes and field areas. Nearly all answers are
 * fixed whatever the arguments: null for a pattern, false, a default rectangle or an empty array.
 * Only GetExecSkillInfo looks at the unit it is given.
 */
using System.Numerics;

namespace Veylorn;

[Unbuilt("the choice of a pattern")]
public partial class bhExAttack
{
    public static BattleBossPattern? think_attack(BattleParam param, List<BossPatternCtrl> list, int cost, bool first, bool random, bool counts, bool subMana, bool nextChain) => null;
}

public readonly record struct ExecSkillInfo(string name, int mana, int patternID = -1, bool isSSkill = false, bool isDenju = false, bool isHeroic = false,
    bool isUnionOrder = false, bool isUnionSkill = false, bool isSympathy = false, bool isKSympathy = false, bool isSSympathy = false);

[Unbuilt("the units' tools")]
static class HudCalls
{
    extension(BtlCharaUtil)
    {
        public static bool EnableDenjuSkill(int cid, int supporterCid, int limitBreak) => false;
        // The name has a fallback for a unit without _CharaParameter. The rest keeps the record's
        // defaults, so patternID is -1 and all the flags are false.
        public static ExecSkillInfo GetExecSkillInfo(CharaBehavior unit) => new(unit._param._CharaParameter?.skillname ?? "", unit._param.skillCost);
    }

    extension(Constants)
    {
        public static bool isRandomTargetType(TARGET_TYPE type) => false;
    }
}

[Unbuilt("the units' tools")]
public static partial class BtlHitUtil
{
    public static HitRect ConvXXYYZZVtoRect(int code, Vector3 position, bool facesLeft) => default;
}

[Unbuilt("the units' tools")]
public static partial class BtlTargetUtil
{
    /// <summary>
    /// The outer array has no rows whatever column and row say, so check its length before
    /// indexing.
    /// </summary>
    public static bool[][] MakeFieldBitArea(int mask, int column, int row, bool edge) => [];
}
