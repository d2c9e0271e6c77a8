/*
 * Keeps the unit's bodies by type and swaps the one on show. A body is first made and kept hidden
 * by AddBody or Dress, then SetEnableDispBodyType turns its type on or off and
 * GetCurrentDispBodyType says which should show. If that differs from _dispBody, weapons, look and
 * motion are handed over and changeModelBody completes the swap. Making a body doesn't show it, so
 * it has to exist before its type is enabled.
 */
using System.Numerics;

namespace Veylorn;

// A unit has up to four bodies and shows one. The others are made when they are first needed.
public sealed partial class CharaBehavior
{
    readonly charaBodyData?[] _bodies = new charaBodyData[(int)eCharaDispBodyType.Num];
    /// <summary>
    /// A type may be enabled while its body is still missing; it is then passed over.
    /// </summary>
    readonly bool[] _enableDispType = new bool[(int)eCharaDispBodyType.Num];
    charaBodyData? _dispBody;

    public CharaWeaponModel WeaponModelCtrl1 { get; } = new();
    public CharaWeaponModel WeaponModelCtrl2 { get; } = new();
    public CharaModelEffectCtrl ModelEffectCtrl { get; } = new();

    /// <summary>
    /// This and the properties below follow the shown body, so a reference kept across a swap may
    /// belong to a hidden one.
    /// </summary>
    public SceneObject? BodyTransform => _dispBody?.body;
    public CharaMaterial? charaMat => _dispBody?.charaMat;
    public ClipPlayer? charaAnim => _dispBody?.charaAnim;
    public SphereCollider? sphereCollider => _dispBody?.sphereCollider;
    public Vector3 BodyScale => BodyTransform?.LocalScale ?? Vector3.One;
    public float DeadEffectSpeed => IsLastDeadSpeed ? bhBase.SlowDeathSpeed : 1;

    public int getSkillType() => (int)SkillType;
    public SceneObject getSceneObject() => Object;
    public SceneObject getTransform() => Object;
    public SceneObject? getBodyTransform() => BodyTransform;
    public CharaMaterial? getCharaMaterial() => charaMat;
    public SceneObject? getRendererObj() => charaMat?.getRendererObj();

    public void initDefaultBodyDataObject(SceneObject body, CharaMaterial? mat, ClipPlayer? anim, SphereCollider? collider)
    {
        KeepBody(eCharaDispBodyType.Default, new() { body = body, charaMat = mat, charaAnim = anim, sphereCollider = collider });
        ModelEffectCtrl.SetParentNode(body);
    }

    /// <summary>Its clips then go by the fixed steps, and so do the blows that they strike.</summary>
    public void SetPlayPhysics(bool isPhisics)
    {
        // Remembered for the unit because only the shown body's player is set here;
        // changeModelBody gives it to the next one.
        _animPhisics = isPhisics;
        charaAnim?.InSteps = isPhisics;
    }

    /// <summary>The first that is enabled and could be made.</summary>
    public eCharaDispBodyType GetCurrentDispBodyType()
    {
        var type = eCharaDispBodyType.Bone;
        // Goes up from Bone, so a lower type hides a higher one. Default ends the search without
        // being tested, and is the answer even when it isn't enabled.
        while (type < eCharaDispBodyType.Default && !(_enableDispType[(int)type] && _bodies[(int)type] is not null))
            type++;
        return type;
    }

    /// <param name="body_scale">Of a changed form or of the unit's own body; 0 keeps the size.</param>
    public void SetEnableDispBodyType(eCharaDispBodyType type, bool bEnable, float body_scale)
    {
        // The flag stays set even when the method returns early below, and counts again at the
        // next call.
        _enableDispType[(int)type] = bEnable;
        var shown = GetCurrentDispBodyType();
        if (_bodies[(int)shown] is not { } next || _dispBody is not { } old || next == old)
            return;
        // A fresh copy comes with its own look and weapons.
        var isFreshCopy = bEnable && type == eCharaDispBodyType.Mutate && shown == type;
        next.body.Active = true;
        // A body without motion events of its own leaves the unit with those it has.
        _charaMotionEvent = next.body.Get<CharaMotionEvent>() ?? _charaMotionEvent;
        if (!isFreshCopy)
        {
            if (next.charaMat is { } material)
                old.charaMat?.toMaterial(material);
            WeaponModelCtrl1.SetParentNode(CharacterFactory.getMainWeaponNode(_type, next.body));
            WeaponModelCtrl2.SetParentNode(CharacterFactory.getSubWeaponNode(_type, next.body));
        }
        // A paused unit stays paused in its new body, except in a fresh copy, which starts
        // running.
        next.charaAnim?.Paused = !isFreshCopy && old.charaAnim is { Paused: true };
        // The size is meant for a changed form or the own body. If another type comes on show, 0
        // makes it take the old body's scale.
        changeModelBody(old, next, shown is eCharaDispBodyType.ChangeForm or eCharaDispBodyType.Default ? body_scale : 0);
    }

    internal void initializeBoneBody()
    {
        if (_bodies[(int)eCharaDispBodyType.Bone] is null)
            AddBody(eCharaDispBodyType.Bone, CharacterFactory.CreateSkeleton(), -1, 0);
    }

    /// <summary>Where the model isn't loaded, the unit keeps the body that it has.</summary>
    internal void initializeChangeFormBody(string modelName, int mot_id, float body_scale)
    {
        if (_bodies[(int)eCharaDispBodyType.ChangeForm] is null)
            AddBody(eCharaDispBodyType.ChangeForm, AssetBundleManager.Get().GetObject<SceneObject>(modelName)?.Clone(), mot_id, body_scale);
    }

    void AddBody(eCharaDispBodyType type, SceneObject? model, int motionId, float scale)
    {
        // Without a model the slot stays empty, so the type is never chosen and a later call tries
        // again. The default body must come first, as its scale and place are copied.
        if (!model || _bodies[(int)eCharaDispBodyType.Default]?.body is not { } own)
            return;
        model.LocalScale = scale > 0 ? new(scale) : own.LocalScale;
        var others = IsPlayer ? PlayerManager.GetOtherAbilityList(Arena.Units(_type).Select(static unit => unit._param.cid)) : null;
        CharacterFactory.setAnimations(_param._CharaParameter ?? new(), _type, model.GetOrAdd<ClipPlayer>(), _param, motionId, others);
        Dress(type, model, "bone_body");
        (model.LocalPosition, model.LocalRotation) = (own.LocalPosition, own.LocalRotation);
    }

    /// <summary>Makes a model one of the unit's bodies, hidden for now.</summary>
    void Dress(eCharaDispBodyType type, SceneObject model, string name)
    {
        // Setting up the model is handed the unit itself and may change its motion events. Those
        // of the shown body are put back, since this one is still hidden.
        var events = _charaMotionEvent;
        CharacterFactory.CharaBodySetting(_type, _param, this, model, out var material, out var player, out var collider);
        KeepBody(type, new() { body = model, charaMat = material, charaAnim = player, sphereCollider = collider });
        (model.Name, model.Active, _charaMotionEvent) = (name, false, events);
    }

    void KeepBody(eCharaDispBodyType type, charaBodyData body)
    {
        var old = _bodies[(int)type];
        old?.body.Destroy();
        // True for the first body, when both are null, and when the shown body is replaced. A
        // further type leaves the display alone.
        if (_dispBody == old)
            _dispBody = body;
        _bodies[(int)type] = body;
        body.charaAnim?.PlayAutomatically = false;
        body.charaMat?.AfterInitializeCharaMaterial();
    }

    /// <summary>The new body takes over the old one's place, facing and motion.</summary>
    void changeModelBody(charaBodyData from, charaBodyData to, float scale)
    {
        if (to.charaAnim is { } player)
        {
            // The unit's own clip goes first; if it has stopped, any clip still playing on the old
            // body is taken.
            var playing = _animState is { IsPlaying: true } ? _animState : from.charaAnim?.States.FirstOrDefault(static clip => clip.IsPlaying);
            if (playing is not null && player[playing.Name] is { } same)
            {
                (same.Speed, same.Time, same.Wrap, same.Layer) = (playing.Speed, playing.Time, playing.Wrap, playing.Layer);
                // From here the unit must hold the new player's state, as the old one belongs to a
                // body about to be hidden. A clip that the new body lacks gives way to MotionWait.
                _animState = same;
            }
            else
                _animState = player[nameof(eCharaMotionState.MotionWait)];
            player.InSteps = _animPhisics;
            player.Play(_animState?.Name ?? "");
        }
        if (from.charaMat is { } old && to.charaMat is { } material)
        {
            // Both directions are copied, so a body whose current direction differs from its
            // direction keeps that difference.
            material.SetDirection(old.GetDirection());
            material.SetCurrentDirection(old.GetCurrentDirection());
        }
        (to.body.LocalPosition, to.body.LocalRotation) = (from.body.LocalPosition, from.body.LocalRotation);
        to.body.LocalScale = scale > 0 ? new(scale) : from.body.LocalScale;
        // How much taller the body is than the unit's normal scale. With 2 as normal and 3 now,
        // growth is 0.5; an object scale of 1.2 then hands 0.6 to GaugeOffset.
        var growth = _bodyLocalScale.Y == 0 ? 1 : to.body.LocalScale.Y / _bodyLocalScale.Y - 1;
        _statusGage?._offset3DPosition2 = GaugeOffset(growth * Object.LocalScale.Y);
        (from.body.Active, _dispBody) = (false, to);
    }

    /// <summary>
    /// Reaches only the body on show at this moment, and does nothing if that has no material.
    /// </summary>
    void Shake(float seconds, float power) => charaMat?.SetShake(CharaMaterial.eShakeMode.OneShot, seconds, power);
}
