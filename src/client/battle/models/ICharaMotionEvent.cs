namespace Veylorn;

/// <summary>The owner of a character's model, as the events in the model's clips see it. Outside a battle nobody strikes or is pushed.</summary>
public interface ICharaMotionEvent
{
    void setCharaMotionEvent(Component motionEvent) { }

    /// <summary>The holders of the weapons; none where weapons can't be hidden.</summary>
    CharaWeaponModel? WeaponModelCtrl1 { get; }
    CharaWeaponModel? WeaponModelCtrl2 { get; }
    CharaModelEffectCtrl? ModelEffectCtrl { get; }

    /// <summary>The kind of the skill that runs; effects may be bound to one.</summary>
    int getSkillType() => (int)SKILL_TYPE.MAX;
    SceneObject getSceneObject();
    SceneObject getTransform();

    /// <summary>The moment in which an attack strikes or a shot leaves.</summary>
    void ExecActionEvent() { }
    SceneObject? getBodyTransform();
    CharaMaterial? getCharaMaterial();
    float DeadEffectSpeed => 1;
    void startFallback(float time, int type) { }
    void startFaceFront(float time) { }
    SceneObject? getRendererObj();

    /// <summary>Moves the clip to a time, if it is the one of that name; an empty name means any.</summary>
    bool setMotionGoTime(string name, float time) => false;
    bool isMotionGoTime(string name) => false;
}
