/*
 * Holds the runner's model and answers the motion events that ask for its parts. The body arrives
 * through initDefaultBodyDataObject; until then the members that read it give null or a default,
 * and playMotion and Face do nothing.
 */
namespace Veylorn;

// The model. A runner without one still runs, so the race goes on.
public sealed partial class RaceCharaBehavior : ICharaMotionEvent
{
    const float MotionFade = 0.5f;

    CharaBehavior.charaBodyData? _dispBody;
    CharaMotionEvent? _charaMotionEvent;
    /// <summary>
    /// The clip last faded to, kept so that playMotion can tell a new motion from a change of
    /// speed.
    /// </summary>
    ClipState? _animState;
    SceneObject? _ScopeObject;

    public CharaWeaponModel? WeaponModelCtrl1 { get; } = new();
    public CharaWeaponModel? WeaponModelCtrl2 { get; } = new();
    public CharaModelEffectCtrl? ModelEffectCtrl => null;

    public SceneObject? BodyTransform => _dispBody?.body;
    public CharaMaterial? charaMat => _dispBody?.charaMat;
    /// <summary>
    /// Used to set start and goal positions, so the body should be in place before Initialize;
    /// without a collider it counts as 0.5.
    /// </summary>
    public float BodyRadius => _dispBody?.sphereCollider?.Radius ?? 0.5f;

    /// <summary>The collider of a large body is smaller.</summary>
    public float HalfHeight => charaMat?.GetOrgBoundsRadius() ?? BodyRadius;

    /// <summary>Only people have one.</summary>
    public SceneObject? Head { get; set; }

    public void initDefaultBodyDataObject(CharaBehavior.charaBodyData body)
    {
        (_dispBody, _ScopeObject) = (body, Object.Child("Scope"));
        // The shadow is moved under the body and starts out fully transparent.
        if (_ScopeObject?.GetBelow<Renderer>() is { } shadow)
            (shadow.Object.Position, shadow.Material!.Color) = (body.body.Position, Color.Clear);
    }

    // The goal lies the way that enemies face.
    public void Face(bool toGoal) => charaMat?.SetDirection(toGoal ? eCharaType.ENEMY : eCharaType.PLAYER);

    public void playMotion(eCharaMotionState motion, float speed)
    {
        if (_dispBody?.charaAnim is not { } player || player[CharaBehavior.getCharaMotionStateName(motion)] is not { } state)
            return;
        // Asking for the running motion again changes only its speed. A new one first resets the
        // events of the old motion, then fades over.
        if (state != _animState)
        {
            _charaMotionEvent?.resetParameter();
            player.CrossFade(state.Name, MotionFade);
        }
        (state.Speed, _animState) = (speed, state);
    }

    /// <summary>
    /// A component of another type becomes null, and playMotion then skips the reset.
    /// </summary>
    public void setCharaMotionEvent(Component motionEvent) => _charaMotionEvent = motionEvent as CharaMotionEvent;
    public SceneObject getSceneObject() => Object;
    public SceneObject getTransform() => Object;
    public SceneObject? getBodyTransform() => BodyTransform;
    public CharaMaterial? getCharaMaterial() => charaMat;
    public SceneObject? getRendererObj() => charaMat?.getRendererObj();

    protected override void OnDestroy()
    {
        WeaponModelCtrl1?.Clear();
        WeaponModelCtrl2?.Clear();
    }
}
