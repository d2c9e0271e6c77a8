/*
 * Creates particle effects through BattleEffectManager, hangs most of them on the unit's scene
 * object, and plays cues where the unit stands. Nothing is remembered here: the caller keeps the
 * returned SceneObject and later passes its own variable to Fade or Remove. A null result means
 * that nothing is shown, and both of those accept it.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>Puts the effects and sounds of abilities on a unit.</summary>
internal static class AbilityEffects
{
    public const string SuperAura = "BE_Super_Aura_a", ChargingAura = "BtEffect_OT_Aura_L_02", ChargedAura = "BtEffect_OT_Aura_S_02";
    const string PowerDown = "BtEffect_SP_PowerDown";
    const float FadeSeconds = 0.5f;

    public static SceneObject? AbilityEffectCreate(CharaBehavior unit, string name) =>
        name == "" ? null : Attach(BattleEffectManager.Get()?.SetParticleSystem("Effect/" + name, unit.Position, Vector3.One), unit);

    /// <summary>Stands behind the unit until it is faded or removed.</summary>
    public static SceneObject? Aura(CharaBehavior unit, string name, string fallback = "")
    {
        if (Create(name == "" ? fallback : name) is not { } aura)
            return null;
        // Placed before it is attached, because Attach asks to keep the place that the effect
        // already has.
        aura.Position = unit.Position + GroundManager._vOffsetEffectBack;
        return Attach(aura, unit);
    }

    public static SceneObject? AtNode(CharaBehavior unit, string name, string nodeName)
    {
        // The node is looked up first, so a missing one leaves no effect behind without a parent.
        if (nodeName == "" || CharacterFactory.getNodeFromName(nodeName, unit.Object) is not { } node)
            return null;
        var effect = Create(name);
        effect?.SetParent(node);
        return effect;
    }

    public static void Blast(CharaBehavior unit, string name) => BattleEffectManager.Get()?.SetParticleSystem(
        true, "Prefab/" + (name == "" ? "BE_FireGeyser" : name), unit.Position + GroundManager._vOffsetEffect, Vector3.One);

    public static void ShowWeakened(CharaBehavior unit)
    {
        // Finds the effect of an earlier call by the name given below, so repeated calls don't
        // pile up.
        unit.Object.Child(PowerDown)?.Recycle();
        var scale = unit.BodyTransform?.LocalScale ?? Vector3.One;
        Attach(BattleEffectManager.Get()?.SetParticleSystem("Prefab/" + PowerDown, unit.Position + GroundManager._vOffsetEffect, scale), unit)?.Name = PowerDown;
    }

    public static void Sound(CharaBehavior unit, string cue) => Sfx.Play(cue, unit.Position);

    public static void Fade(ref SceneObject? effect)
    {
        effect?.Recycle(FadeSeconds);
        effect = null;
    }

    /// <summary>
    /// Ends the effect at once, where Fade takes half a second; both empty the caller's variable,
    /// so a recycled object isn't used again.
    /// </summary>
    public static void Remove(ref SceneObject? effect)
    {
        effect?.Recycle();
        effect = null;
    }

    static SceneObject? Create(string name) => name == "" ? null : BattleEffectManager.Get()?.CreateEffectObject("Prefab/" + name);

    static SceneObject? Attach(SceneObject? effect, CharaBehavior unit)
    {
        effect?.SetParent(unit.Object, keepPlace: true);
        return effect;
    }
}
