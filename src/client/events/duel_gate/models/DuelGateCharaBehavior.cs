namespace Veylorn;

/// <summary>The least that a model needs of an owner: it neither fights nor falls.</summary>
public sealed class DuelGateCharaBehavior : Component, ICharaMotionEvent
{
    public SceneObject? CharaBodyModel { get; set; }
    public CharaMotionEvent? CharaMotionEvent { get; private set; }
    public CharaWeaponModel? WeaponModelCtrl1 { get; } = new();
    public CharaWeaponModel? WeaponModelCtrl2 { get; } = new();
    public CharaModelEffectCtrl? ModelEffectCtrl { get; } = new();
    public float DeadEffectSpeed => 1;

    public void setCharaMotionEvent(Component motionEvent) => CharaMotionEvent = motionEvent as CharaMotionEvent;
    public int getSkillType() => (int)SKILL_TYPE.MAX;
    public SceneObject getGameObject() => Object;
    public SceneObject getTransform() => Object;
    public SceneObject? getBodyTransform() => CharaBodyModel;
    public CharaMaterial? getCharaMaterial() => null;
    public SceneObject? getRendererObj() => null;
    public bool setMotionGoTime(string name, float time) => false;
    public bool isMotionGoTime(string name) => false;
    public void ExecActionEvent() { }
    public void startFallback(float time, int type) { }
    public void startFaceFront(float time) { }
}
