/*
 * Serves as the owner that DuelGateCharaLoader hands to the character factory: it offers weapon
 * and effect controllers ready made, keeps the body and the motion event, and answers null for
 * material and renderer.
 */
namespace Veylorn;

/// <summary>The least that a model needs of an owner: it neither fights nor falls.</summary>
public sealed class DuelGateCharaBehavior : Component, ICharaMotionEvent
{
    public SceneObject? CharaBodyModel { get; set; }
    public CharaMotionEvent? CharaMotionEvent { get; private set; }
    public CharaWeaponModel? WeaponModelCtrl1 { get; } = new();
    public CharaWeaponModel? WeaponModelCtrl2 { get; } = new();
    public CharaModelEffectCtrl? ModelEffectCtrl { get; } = new();

    /// <summary>
    /// A component of another type turns into null through the cast, so readers of CharaMotionEvent
    /// must allow for null.
    /// </summary>
    public void setCharaMotionEvent(Component motionEvent) => CharaMotionEvent = motionEvent as CharaMotionEvent;
    public SceneObject getSceneObject() => Object;
    public SceneObject getTransform() => Object;
    public SceneObject? getBodyTransform() => CharaBodyModel;
    public CharaMaterial? getCharaMaterial() => null;
    public SceneObject? getRendererObj() => null;
}
