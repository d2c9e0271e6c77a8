namespace Veylorn;

/// <summary>The sounds that several kinds of skill share.</summary>
static class SkillCues
{
    public const string Hit = "SE_HISSATSU_HIT_01", Start = "SE_HISSATSU_START_01", Cure = "SE_MAGIC_CURE_01", Bomb = "SE_TS_BOMB_01";

    public static string Shot(eCharaType side, long flags) => (flags.Has(ATTACK_FLAG.ISMAGIC), side == eCharaType.PLAYER) switch
    {
        (true, true) => "SE_MAGIC_SHOT_01",
        (true, false) => "SE_MAGIC_SHOT_02",
        (false, true) => "SE_ARROW_SHOT_01",
        _ => "SE_ARROW_SHOT_02",
    };

    /// <param name="many">A volley, not one shot.</param>
    /// <returns>Null for who has no firearm.</returns>
    public static string? Volley(CharaBehavior unit, WeaponKind weapon, bool many) =>
        unit._param.genderType == GENDER_TYPE.Kraken ? many ? "SE_GIANTSQUID_SHOOT_R" : "SE_IKA_SUMI2"
        : weapon == WeaponKind.RIFLE ? many ? "SE_RIFLE_WAZA" : "SE_RIFLE_GUN2"
        : weapon == WeaponKind.GUN ? many ? "SE_GUN_WAZA" : "SE_GUN_SHOT_01"
        : null;
}
