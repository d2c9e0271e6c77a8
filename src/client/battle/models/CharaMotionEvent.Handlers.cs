/*
 * Maps the method names found in clips to the code that carries them out. OnClipEvent looks a name
 * up in Handlers and calls the delegate with the receiving component and the event's text. Small
 * factories build the delegates by wrapping one another: Parsed reads options, Owned demands an
 * owner, When tests elements and Fitted sets a flag beforehand. The tables are static and shared
 * by all bodies, so handlers keep no state of their own and reach everything through their first
 * argument.
 */
using System.Numerics;
using static Veylorn.MotionOption;

namespace Veylorn;

// Every event that a clip may name.
public sealed partial class CharaMotionEvent
{
    /// <summary>
    /// The receiver is passed in because one delegate serves every instance. The text is the
    /// event's argument, or an empty string if that was no string.
    /// </summary>
    delegate void Handler(CharaMotionEvent to, string text);

    /// <summary>
    /// The endings are joined to the names in ByElement, so "ExecEffect" with "Fire" answers to
    /// "ExecEffectFire". A new element needs only a new pair here.
    /// </summary>
    static readonly (string Ending, EFFECT_FLAG Flag)[] Elements =
        [("Fire", EFFECT_FLAG.FIRE), ("Ice", EFFECT_FLAG.ICE), ("Poison", EFFECT_FLAG.POISON), ("Slow", EFFECT_FLAG.SLOW), ("Blind", EFFECT_FLAG.BLIND)];

    /// <summary>Each of these is also there with an element's ending, for units of that element only, and with "NoAttr" for those of none.</summary>
    static readonly Dictionary<string, Handler> ByElement = new()
    {
        ["ExecEffect"] = static (to, name) => to.WorldEffect(name, isGlobal: false),
        ["ExecEffectGlobal"] = static (to, name) => to.WorldEffect(name, isGlobal: true),
        ["AttachEffectWeapon"] = static (to, name) => to.NodeEffect(to._transformWeapon, name, keepsTurn: false),
        ["AttachEffectWeapon2"] = static (to, name) => to.NodeEffect(to._transformWeapon2, name, keepsTurn: false),
        ["AttachEffectSpine"] = static (to, name) => to.NodeEffect(to._transformSpine, name, keepsTurn: true),
        ["AttachEffectExtra"] = static (to, name) => to.NodeEffect(to._transformExtra, name, keepsTurn: true),
        ["AttachEffectNode"] = Parsed(static (to, option) => to.NodeEffect(to.NodeLike(option.Second), option.First, keepsTurn: false)),
        ["AttachEffectCenter"] = static (to, name) => to.CenterEffect(name, isPinned: false),
    };

    /// <summary>
    /// Must stay below Elements and ByElement: static fields are initialised in the order of the
    /// text, and both are read while this one is built. Moved above them, it would meet null and
    /// the type would fail to initialise. Entries for numbers fall back to a default when the text
    /// is unreadable: an offset becomes 0, while a scale keeps its last value, or 1 if there was
    /// none.
    /// </summary>
    static readonly Dictionary<string, Handler> Handlers = WithElements(new()
    {
        ["ExecActionEvent"] = static (to, _) => to._motionEvent?.ExecActionEvent(),
        ["Fallback"] = Parsed(static (to, option) => to._motionEvent?.startFallback(Number(option.First) ?? 1.5f, (int)(Number(option.Second) ?? 0))),
        ["FaceFront"] = Parsed(static (to, option) => to._motionEvent?.startFaceFront(Number(option.First) ?? 0)),
        ["ExecMotion"] = static (to, clip) => to._motionEvent?.getRendererObj()?.Get<ClipPlayer>()?.Play(clip),
        ["GoTime0"] = Jump(0), ["GoTime0Clear"] = Rearm(0..1),
        ["GoTime1"] = Jump(1), ["GoTime1Clear"] = Rearm(1..2),
        ["GoTime2"] = Jump(2), ["GoTime2Clear"] = Rearm(2..3),
        ["GoTime3"] = Jump(3), ["GoTime3Clear"] = Rearm(3..4),
        ["GoTime4"] = Jump(4), ["GoTime4Clear"] = Rearm(4..5),
        ["GoTimeAllClear"] = Rearm(..),

        ["ExecSound"] = Owned(static (place, cue) => Sfx.Play(cue, place)),
        ["ExecSound2D"] = Owned(static (_, cue) => Sfx.Play(cue)),
        ["ExecVoice"] = Owned(static (place, cue) => SoundManager.GetSePlayer().PlayVoice(cue, place, 1)),
        ["ExecShakeCamera"] = Owned(static (_, _) => CameraManager.Get()?.SetShake(1, 1)),
        ["ExecResetZoom"] = Owned(static (_, _) => CameraManager.Get()?.ResetZoom()),

        ["ExecDeadEffect"] = static (to, name) => to.WorldEffect(name, isGlobal: false, to._motionEvent?.DeadEffectSpeed ?? 1),
        ["ExecEffectKS"] = Either(static unit => unit.IsExecKSympathy(), isGlobal: false),
        ["ExecEffectKSGlobal"] = Either(static unit => unit.IsExecKSympathy(), isGlobal: true),
        ["ExecEffectSS"] = Either(static unit => unit.IsExecSSympathy(), isGlobal: false),
        ["ExecEffectSSGlobal"] = Either(static unit => unit.IsExecSSympathy(), isGlobal: true),
        ["AttachEffectFitWeapon"] = Fitted(ByElement["AttachEffectWeapon"]),
        ["AttachEffectFitWeapon2"] = Fitted(ByElement["AttachEffectWeapon2"]),
        ["AttachEffectFitSpine"] = Fitted(ByElement["AttachEffectSpine"]),
        ["AttachEffectFitExtra"] = Fitted(ByElement["AttachEffectExtra"]),
        ["AttachEffectFitNode"] = Fitted(ByElement["AttachEffectNode"]),
        ["AttachEffectFitCenter"] = Fitted(ByElement["AttachEffectCenter"]),
        ["AttachEffectCenter2"] = static (to, name) => to.CenterEffect(name, isPinned: true),
        ["AttachEffectFitCenter2"] = Fitted(static (to, name) => to.CenterEffect(name, isPinned: true)),

        ["AttachModelWeapon"] = InHand(isSub: false, isWeapon: false),
        ["AttachModelWeapon2"] = InHand(isSub: true, isWeapon: false),
        ["AttachWeaponModelWeapon"] = InHand(isSub: false, isWeapon: true),
        ["AttachWeaponModelWeapon2"] = InHand(isSub: true, isWeapon: true),
        ["AttachModelSwitchWeapon"] = InPlaceOfWeapon(isSub: false, isWeapon: false),
        ["AttachModelSwitchWeapon2"] = InPlaceOfWeapon(isSub: true, isWeapon: false),
        ["AttachWeaponModelSwitchWeapon"] = InPlaceOfWeapon(isSub: false, isWeapon: true),
        ["AttachWeaponModelSwitchWeapon2"] = InPlaceOfWeapon(isSub: true, isWeapon: true),
        ["AttachModelNode"] = AtNode(isWeapon: false),
        ["AttachModelFitNode"] = Fitted(AtNode(isWeapon: false)),
        ["AttachWeaponModelNode"] = AtNode(isWeapon: true),
        ["AttachWeaponModelFitNode"] = Fitted(AtNode(isWeapon: true)),
        ["HideWeapon"] = static (to, _) => to.HideWeapon(isSub: false, true),
        ["HideWeapon2"] = static (to, _) => to.HideWeapon(isSub: true, true),
        ["DispWeapon"] = static (to, _) => to.HideWeapon(isSub: false, false),
        ["DispWeapon2"] = static (to, _) => to.HideWeapon(isSub: true, false),

        ["HideAttachModel"] = static (to, _) => to.HideAttachModel(),
        ["HideAttachModel2"] = static (to, _) => to.HideAttachModel2(),
        ["HideModelEffect"] = static (to, node) => to._motionEvent?.ModelEffectCtrl?.HideEffect(node, isResetAnima: true),
        ["DispModelEffect"] = static (to, node) => to._motionEvent?.ModelEffectCtrl?.DispEffect(node),
        ["WeaponAutoReleaseOn"] = static (to, _) => to._bWeaponAutoRelease = true,
        ["WeaponAutoReleaseOff"] = static (to, _) => to._bWeaponAutoRelease = false,

        ["SetEffectForeground"] = static (to, _) => to._placing._effectOffset = GroundManager._vOffsetEffect,
        ["SetEffectBackground"] = static (to, _) => to._placing._effectOffset = GroundManager._vOffsetEffectBack,
        ["SetEffectMultiMode"] = static (to, _) => to._placing._bEffectMultiMode = true,
        ["SetEffectSingleMode"] = static (to, _) => to._placing._bEffectMultiMode = false,
        ["SetEffectEnemyRot"] = static (to, _) => to._placing._bEffectNoRotation = false,
        ["SetEffectEnemyNoRot"] = static (to, _) => to._placing._bEffectNoRotation = true,
        ["SetEffectEnemyRotUVReverseOn"] = static (to, _) => to._placing._bEffectUVChange = true,
        ["SetEffectEnemyRotUVReverseOff"] = static (to, _) => to._placing._bEffectUVChange = false,
        ["SetEffectForceFinishOn"] = static (to, _) => to._placing._bForceFinishEffect = true,
        ["SetEffectForceFinishOff"] = static (to, _) => to._placing._bForceFinishEffect = false,
        ["SetEffectOffsetX"] = static (to, text) => to._placing._fEffectOffsetX = Number(text) ?? 0,
        ["SetEffectOffsetY"] = static (to, text) => to._placing._fEffectOffsetY = Number(text) ?? 0,
        ["SetEffectOffsetZ"] = static (to, text) => to._placing._fEffectOffsetZ = Number(text) ?? 0,
        ["SetEffectScale"] = static (to, text) => to._placing._fEffectScale = Number(text) ?? to._placing._fEffectScale ?? 1,
        ["SetEffectScaleOff"] = static (to, _) => to._placing._fEffectScale = null,
        ["SetEffectRotAxisX"] = static (to, text) => to.Turn(Vector3.UnitX, text),
        ["SetEffectRotAxisY"] = static (to, text) => to.Turn(Vector3.UnitY, text),
        ["SetEffectRotAxisZ"] = static (to, text) => to.Turn(Vector3.UnitZ, text),
        ["ClearEffectRotAxis"] = static (to, _) => to._placing._qEffectRot = Quaternion.Identity,
    });

    /// <summary>
    /// Adds seven entries for each name in ByElement: the plain one, "NoAttr" and five elements, so
    /// 56 for the eight names. It fills and returns the dictionary it is given. The Fit events are
    /// not in ByElement and so get no element endings.
    /// </summary>
    static Dictionary<string, Handler> WithElements(Dictionary<string, Handler> all)
    {
        foreach (var (name, handler) in ByElement)
        {
            // Assigned by index, so a name already in the dictionary would be replaced without an
            // error.
            all[name] = handler;
            // The plain name runs for every unit, this one only for a unit with no flag at all. A
            // unit with both FIRE and ICE answers to the "Fire" and the "Ice" event, so a clip
            // naming both shows it two effects.
            all[name + "NoAttr"] = When(static flags => flags == 0, handler);
            foreach (var (ending, flag) in Elements)
                all[name + ending] = When(flags => flags.Has(flag), handler);
        }
        return all;
    }

    /// <summary>Of two effects, the second during that kind of sympathy skill.</summary>
    static Handler Either(Func<BattleParam, bool> isSympathy, bool isGlobal) =>
        Parsed((to, names) => to.WorldEffect(to._battleParam is { } unit && isSympathy(unit) ? names.Second : names.First, isGlobal));

    /// <summary>
    /// The hand decides both the node and the list. Models of the main hand end with
    /// HideAttachModel, those of the other with HideAttachModel2, and resetParameter ends neither
    /// list. isWeapon only changes how the prefab is loaded, not which list keeps the model.
    /// </summary>
    static Handler InHand(bool isSub, bool isWeapon) => (to, name) =>
        to.AttachModel(isSub ? to._transformWeapon2 : to._transformWeapon, name, isWeapon, isSub ? to._attachWeaponModel2 : to._attachWeaponModel);

    /// <summary>
    /// Combined delegates run from left to right with the same text, so the hand's own weapon is
    /// hidden before the model is attached. The weapon returns with the hand's DispWeapon event or,
    /// while auto release is on, with the next motion; the model needs its own HideAttachModel
    /// event.
    /// </summary>
    static Handler InPlaceOfWeapon(bool isSub, bool isWeapon) => ((to, _) => to.HideWeapon(isSub, true)) + InHand(isSub, isWeapon);

    /// <summary>
    /// The first option names the model and the second the node, where an empty pattern means the
    /// owner's root. The model joins the main hand's list whatever node it hangs on, so
    /// HideAttachModel ends it as well.
    /// </summary>
    static Handler AtNode(bool isWeapon) => Parsed((to, option) => to.AttachModel(to.NodeLike(option.Second), option.First, isWeapon, to._attachWeaponModel));

    /// <summary>
    /// Each slot counts its own jumps, so a clip can hold up to five loops with separate limits.
    /// The slot must be below JumpSlots, as it indexes _repeatCount.
    /// </summary>
    static Handler Jump(int slot) => Parsed((to, option) => to.GoTime(slot, option));
    /// <summary>
    /// The range excludes its end: 2..3 clears slot 2 alone, and .. clears all of them.
    /// </summary>
    static Handler Rearm(Range slots) => Parsed((to, option) => to.ClearJumps(slots, option));

    /// <summary>
    /// The flags are read when the event fires and not when the table is built, so a later
    /// Initialize with other elements takes effect at once. A unit that does not match passes over
    /// the event silently.
    /// </summary>
    static Handler When(Func<int, bool> hasElements, Handler handler) => (to, text) =>
    {
        if (hasElements(to._effectFlag))
            handler(to, text);
    };

    /// <summary>
    /// Splits the text into First, Second and Motion before the handler runs. When analyseOption
    /// gives null the whole event is dropped, so no handler has to deal with a missing option.
    /// </summary>
    static Handler Parsed(Action<CharaMotionEvent, MotionOption> handler) => (to, text) =>
    {
        if (analyseOption(text) is { } option)
            handler(to, option);
    };

    /// <summary>
    /// For sounds and the camera, which need the owner's position or at least that there is an
    /// owner. Before Initialize has set one, nothing plays and nothing shakes.
    /// </summary>
    static Handler Owned(Action<Vector3, string> handler) => (to, text) =>
    {
        if (to._motionEvent is { } owner)
            handler(owner.getTransform().Position, text);
    };

    /// <summary>
    /// The flag has to be raised first, because Attach and AttachModel look at it or lower it while
    /// the handler runs. It is lowered there once something was attached, so the events that follow
    /// are not affected.
    /// </summary>
    static Handler Fitted(Handler handler) => (static (to, _) => to._fitEffectScale = true) + handler;
}
