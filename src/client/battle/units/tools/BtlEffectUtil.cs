/*
 * Builds the resource names of battle effects and hangs some of them on units. Most names join the
 * prefix in Special, a family and an ending that Tint or Element reads from the flags; bullets and
 * arrow rain first pick the family by body, weapon or job. CheckOverwriteEffectName then lets a
 * row's name replace the built one. The SetEffect methods end in Replace, which clears the unit's
 * earlier effect of that name first.
 */
using System.Numerics;
using static Veylorn.EFFECT_FLAG;

namespace Veylorn;

/// <summary>The names of effects by a unit's element, weapon and body. A row's own name, where it gives one, wins over all of them.</summary>
public static class BtlEffectUtil
{
    const string Special = "Prefab/BtEffect_SP_";
    static readonly Dictionary<string, string> Paths = [];

    /// <summary>Each blow asks for one of the same few.</summary>
    public static string PathOf(string effect) => Paths.TryGetValue(effect, out var path) ? path : Paths[effect] = "Prefab/" + effect;

    /// <summary>
    /// Only the overwrite gets "Prefab/" put in front. The name comes back as it is, so callers
    /// must pass a full path: "BE_X" as overwrite gives "Prefab/BE_X", null or empty gives the
    /// name.
    /// </summary>
    public static string CheckOverwriteEffectName(string name, string? overwrite) => string.IsNullOrEmpty(overwrite) ? name : PathOf(overwrite);

    /// <summary>The ending of an effect's name for a word of <see cref="EFFECT_FLAG"/> bits.</summary>
    public static string Tint(int flags) => flags.Has(BLIND) ? "Dark" : flags.Has(SLOW) ? "Slow" : flags.Has(POISON) ? "Poison" : Element(flags);

    /// <summary>The same for effects that only come in ice and fire.</summary>
    public static string Element(int flags, string none = "Nml") => flags.Has(ICE) ? "Ice" : flags.Has(FIRE) ? "Fire" : none;

    public static string GetAirStrike_BombMagicEffName(int flags, string? overwrite) => Tinted("MagicRain_c_", flags, overwrite);
    public static string GetAirStrike_BombMagicExplosionEffName(int flags, string? overwrite) => Tinted("MagicExplosion_a_", flags, overwrite);
    public static string GetAirStrike_MagicEffNameThunderbolt(int flags) => Tinted("Thunderbolt_02_", flags);
    public static string GetAirStrike_ThunderEffName(int flags) => Tinted("Thunderbolt_01_", flags);
    public static string GetAirStrike_SlashEffName(int flags) => Tinted("SlashRain", flags);
    public static string GetAirStrike_SpearEffName(int flags) => Tinted("SpearRain", flags);
    /// <summary>
    /// Goes by Element, not Tint, so a unit with only the POISON bit gets MagicFall_Nml.
    /// </summary>
    public static string GetAirStrike_MagicEffName(int flags) => $"{Special}MagicFall_{Element(flags)}";
    public static string GetLaserEffName(int flags, string? overwrite) => Tinted("LaserBeam_a_", flags, overwrite);
    public static string GetLaserFireEffName(int flags, string? overwrite) => Tinted("MagicFlash_a_", flags, overwrite);
    public static string GetBombEffect_SPREAD(int bombType, int flags, string? overwrite) => Tinted(bombType == 0 ? "Bomb1_" : "Bomb2_", flags, overwrite);
    public static string GetShootAlert_MakerEffectName(int flags, string? overwrite) => CheckOverwriteEffectName("Prefab/BE_TargetSight_a", overwrite);
    public static string GetShootAlert_BulletEffectName(int flags, string? overwrite) => CheckOverwriteEffectName("Prefab/BE_HighExplosive_a", overwrite);
    public static string GetShootAlert_BurstEffectName(int flags, string? overwrite) => CheckOverwriteEffectName("Prefab/BE_FireGeyser", overwrite);

    public static string GetMarkerName(eCharaType side, string? forPlayer, string? forEnemy) => side == eCharaType.PLAYER
        ? CheckOverwriteEffectName("prefab/BE_Arrow_Bomb_b_Left", forPlayer) : CheckOverwriteEffectName("prefab/BE_Arrow_Bomb_b_Right", forEnemy);

    /// <summary>
    /// The inner call gets null because the overwrite is applied once, out here. Types other than 1
    /// to 3 fall to arrow rain, which also looks at body and weapon.
    /// </summary>
    public static string GetAirStrike_EffectName(int effectType, CharaBehavior attacker, string? overwrite) => CheckOverwriteEffectName(effectType switch
    {
        1 => GetAirStrike_SlashEffName(attacker._param.effectFlag),
        2 => GetAirStrike_SpearEffName(attacker._param.effectFlag),
        3 => GetAirStrike_ThunderEffName(attacker._param.effectFlag),
        _ => GetAirStrike_ArrowEffName(attacker._param, null),
    }, overwrite);

    /// <summary>
    /// The first arm that fits wins, so their order matters: a Kraken with a GUN still gets
    /// ikasumi, and a WIZARD whose weapon is FIST gets Hadou_tama, not MgLance.
    /// </summary>
    public static string GetBulletName_ShootNormal(BattleParam param, string? overwrite) => CheckOverwriteEffectName(param switch
    {
        { genderType: GENDER_TYPE.Giantbird } => Tinted("Tatumaki2_L_", param.effectFlag),
        { genderType: GENDER_TYPE.Kraken } => $"{Special}ikasumi{Ink(param.effectFlag, "")}",
        _ when Shoots(param) => Tinted("Gun_", param.effectFlag),
        _ when WeaponOf(param) == WeaponKind.FIST => "Prefab/BtEffect_Sp_Hadou_tama_" + Tint(param.effectFlag),
        { jobType: JOB_TYPE.WIZARD } => $"{Special}MgLance_{Element(param.effectFlag, "Ene")}_a",
        _ => $"{Special}ArrowHard{Element(param.effectFlag)}_b",
    }, overwrite);

    public static string GetAirStrike_ArrowEffName(BattleParam param, string? overwrite) => CheckOverwriteEffectName(param switch
    {
        { genderType: GENDER_TYPE.Kraken } => $"{Special}ikasumiRain{Ink(param.effectFlag, "_Nml")}",
        { genderType: GENDER_TYPE.Gel } => Tinted("DorrowRain_", param.effectFlag),
        _ when Shoots(param) => Tinted("GunRain_", param.effectFlag),
        _ => $"{Special}ArrowRain{Element(param.effectFlag)}",
    }, overwrite);

    /// <summary>
    /// The weapon already on the param goes before the table row of weaponID. With neither, ALL
    /// matches none of the weapon tests here, and the choice falls through to the later arms.
    /// </summary>
    public static WeaponKind WeaponOf(BattleParam param) => (param.WeaponParam ?? DataManager.weapon.get(param.weaponID))?.type ?? WeaponKind.ALL;

    // A unit carries at most one of each of these.
    public static void SetEffect_PowerUp(CharaBehavior? chara) => SetEffect_Common(false, chara, "BtEffect_SP_PowerUp");
    public static void SetEffect_PowerDown(CharaBehavior? chara) => SetEffect_Common(false, chara, "BtEffect_SP_PowerDown");
    /// <summary>
    /// The effect's name doubles as the child's name, so power up and power down can show side by
    /// side while each replaces itself.
    /// </summary>
    public static void SetEffect_Common(bool highPriority, CharaBehavior? chara, string effectName) => Replace(chara, effectName, "Prefab/" + effectName, null, highPriority);
    public static void SetEffect_Absorb(CharaBehavior? chara, bool forward) => ReplaceTurned(chara, "ABSORB_EFF", "Prefab/BE_Drain_a", forward);

    /// <summary>
    /// The child's name stays the same whatever the effect, so a different reflection still takes
    /// the place of the last one.
    /// </summary>
    public static void SetEffect_Reflection(CharaBehavior? chara, bool forward, string effect = "Prefab/BE_Reflection_Damage_a") =>
        ReplaceTurned(chara, "REFLECTION_EFF", effect, forward);

    static string Tinted(string family, int flags, string? overwrite = null) => CheckOverwriteEffectName(Special + family + Tint(flags), overwrite);
    /// <summary>
    /// Ice is asked before poison, the reverse of Tint: with both bits set this gives "_Ice" where
    /// Tint gives "Poison".
    /// </summary>
    static string Ink(int flags, string none) => flags.Has(ICE) ? "_Ice" : flags.Has(POISON) ? "_Poison" : none;
    static bool Shoots(BattleParam param) => param.genderType == GENDER_TYPE.Metal || WeaponOf(param) is WeaponKind.GUN or WeaponKind.RIFLE;

    /// <summary>
    /// Gives the effect the unit's body scale and turns it half round the vertical axis when not
    /// forward.
    /// </summary>
    static void ReplaceTurned(CharaBehavior? chara, string name, string effect, bool forward) =>
        Replace(chara, name, effect, chara?.bodyLocalScale, false)?.LocalRotation = Angles.About(Vector3.UnitY, forward ? 0 : 180);

    static SceneObject? Replace(CharaBehavior? chara, string name, string effect, Vector3? scale, bool important)
    {
        if (!chara)
            return null;
        // Must come before the new effect gets the same name. If AttachEffect then gives null, the
        // unit is left with neither.
        chara.Object.Child(name)?.RecycleNow();
        var shown = chara.AttachEffect(effect, scale, important);
        // The next call finds the effect by this name; without it they would pile up.
        shown?.Name = name;
        return shown;
    }
}
