/*
 * Offers effects for power, absorption and reflection, and lookups of taught skills. The effect
 * methods do nothing when called, and both lookups yield null, so callers must cope with a unit
 * that has no taught skill.
 */
namespace Veylorn;

public static partial class BtlEffectUtil
{
    public static void SetEffect_PowerUp(CharaBehavior? chara) { }
    public static void SetEffect_PowerDown(CharaBehavior? chara) { }
    public static void SetEffect_Absorb(CharaBehavior? chara, bool forward) { }
    public static void SetEffect_Reflection(CharaBehavior? chara, bool forward) { }
}

[Unbuilt("taught skills")]
public static partial class BtlCharaUtil
{
    public static BattleDenju? GetBattleDenju(FriendInfo? friend) => null;

    public static void GetDenjuSkill(charaParameter? teacher, int limitBreak, out BattleBossSkill? skill, out List<BattleBossPattern>? patterns) =>
        (skill, patterns) = (null, null);
}
