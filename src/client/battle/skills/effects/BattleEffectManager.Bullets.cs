/*
 * Picks the effect template for a unit's normal shot by trying sources in order, from names lent
 * by abilities down to a name built from the unit's kind, job, weapon and element. Lent and own
 * names go through the shared effect table, where a bundle's version comes first, while built
 * names are loaded from local resources into a separate cache. Most results are shared templates
 * that the caller must instantiate; the short shot alone returns new instances.
 */
using static Veylorn.GENDER_TYPE;

namespace Veylorn;

// What a unit's normal shots look like.
public sealed partial class BattleEffectManager
{
    /// <summary>The weakest stage first.</summary>
    static readonly string[] _ShortShotEffectName = ["Prefab/BtEffect_NM_ArrowVer2S_Nml", "Prefab/BtEffect_NM_ArrowVer2M_Nml", "Prefab/BtEffect_NM_ArrowVer2L_Nml"];

    /// <summary>
    /// Kept apart from _effectHashTable, so checkEffectRef never drops these. A null or destroyed
    /// entry doesn't count as known and is loaded again at the next request.
    /// </summary>
    readonly Dictionary<string, SceneObject?> _bulletCacheDic = [];

    public static SceneObject? getBullet_MAGIC_CIRCLE(BattleParam param)
    {
        // An untinted unit asks for the name ending in "_Nml", never for the bare one.
        var name = "Prefab/BtEffect_NM_Magic_Cutter" + Suffix(param);
        var template = Get()?.ResourcesLoadBullet(name);
        if (template is null)
            Log.ErrorOnce($"not found MAGIC_CIRCLE prefab. attacker cid:{param.cid} effectName:{name}");
        return template;
    }

    /// <summary>One of the game's own, which is kept through all waves.</summary>
    public SceneObject? ResourcesLoadBullet(string name) =>
        _bulletCacheDic.GetValueOrDefault(name) is { IsDestroyed: false } known ? known : _bulletCacheDic[name] = Resources.Load<SceneObject>($"{LocalFolder}/{name}");

    /// <summary>The template; abilities and forms come before the unit's own, and that before its kind's.</summary>
    public SceneObject? getBulletPrefab(BattleParam param, WeaponKind weaponKind, eDamageType damageType)
    {
        // Without a living unit behind the parameters nothing is lent. An empty or failing name
        // loads as null, which lets the next source in the chain have its turn.
        var lent = param.myCharaBehavior ? param.GetAbilityBulletName().Or(param.charaStat.GetOverrideBulletName()) : "";
        var own = damageType switch { eDamageType.Critical => param.criticalBulletEffName, eDamageType.Normal => param.noramlBulletEffName, _ => "" };
        return ResourcesLoadEffect(lent) ?? ResourcesLoadEffect(SkillScene.Effect(own))
            ?? ResourcesLoadBullet(SkillScene.Prefab + UsualBullet(param, weaponKind, damageType == eDamageType.Critical));
    }

    /// <summary>New effects for a shot that weakens as it flies, the strongest stage first.</summary>
    public SceneObject?[] getBulletPrefab_ShortShot(int count, BattleParam param) => param.GetAbilityBulletName() is { Length: > 0 } lent
        ? [CreateEffectObject(lent)] : [.. _ShortShotEffectName.Take(count).Reverse().Select(CreateEffectObject)];

    /// <summary>
    /// The order of the arms decides: kind beats job, and job beats weapon, so a wizard's gun
    /// changes nothing. A wizard with both ICE and FIRE shoots ice.
    /// </summary>
    static string UsualBullet(BattleParam param, WeaponKind weapon, bool isCritical) => param.genderType switch
    {
        Gel or Butterfly => Suffix(param) switch
        {
            "_Slow" => "BtEffect_EN_AtkGreen_a",
            "_Poison" => "BtEffect_EN_AtkPurple_a",
            ("_Ice" or "_Fire") and var element => "BtEffect_NM_Magic" + element,
            _ => "BtEffect_EN_AtkPoison_a",
        },
        Clione or Dangan or Bat => (isCritical ? "BtEffect_SP_SoundWave_L2" : "BtEffect_SP_SoundWave_S2") + Suffix(param, plain: ""),
        Crab or Frog => "BtEffect_SP_Bubble1" + Suffix(param),
        Metal => "BE_Ballet_Club_Gun_a",
        Bird => "BtEffect_SP_Tatumaki2_SS" + Suffix(param),
        Giantbird => (isCritical ? "BtEffect_SP_Tatumaki2_L" : "BtEffect_SP_Tatumaki2_S") + Suffix(param),
        _ when param.jobType == JOB_TYPE.WIZARD => param.effectFlag.Has(EFFECT_FLAG.ICE) ? "BtEffect_NM_Magic_Ice"
            : param.effectFlag.Has(EFFECT_FLAG.FIRE) ? "BtEffect_NM_Magic_Fire"
            : param.effectFlag.Has(EFFECT_FLAG.BLIND) ? "BE_Magic_Ball_a_Dark" : "BtEffect_NM_Magic_Nml",
        _ when weapon is WeaponKind.GUN or WeaponKind.RIFLE => "BtEffect_NM_Gun" + Suffix(param),
        _ => "BtEffect_NM_Arrow_Nml",
    };

    /// <summary>
    /// A tint of "Ice" gives "_Ice"; "Nml" gives the plain ending, which callers leave empty where
    /// the untinted prefab has none.
    /// </summary>
    static string Suffix(BattleParam param, string plain = "_Nml") => BtlEffectUtil.Tint(param.effectFlag) is not "Nml" and var tint ? "_" + tint : plain;
}
