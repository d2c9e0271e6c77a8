using System.Numerics;
using static Veylorn.MotionOption;

namespace Veylorn;

// Every event that a clip may name.
public sealed partial class CharaMotionEvent
{
    delegate void Handler(CharaMotionEvent to, string text);

    static readonly (string Ending, EFFECT_FLAG Flag)[] Elements =
        [("Fire", EFFECT_FLAG.FIRE), ("Ice", EFFECT_FLAG.ICE), ("Poison", EFFECT_FLAG.POISON), ("Slow", EFFECT_FLAG.SLOW), ("Blind", EFFECT_FLAG.BLIND)];

    static readonly Dictionary<string, Handler> Handlers = WithFamilies(new()
    {
        ["ExecActionEvent"] = static (to, _) => to._motionEvent?.ExecActionEvent(),
        ["Fallback"] = Parsed(static (to, option) => to._motionEvent?.startFallback(Number(option.First) ?? 1.5f, (int)(Number(option.Second) ?? 0))),
        ["FaceFront"] = Parsed(static (to, option) => to._motionEvent?.startFaceFront(Number(option.First) ?? 0)),
        ["ExecMotion"] = static (to, clip) => to._motionEvent?.getRendererObj()?.Get<ClipPlayer>()?.Play(clip),
        ["GoTimeAllClear"] = Parsed(static (to, option) => to.ClearJumps(.., option)),

        ["ExecSound"] = Owned(static (place, cue) => SoundManager.GetSePlayer().PlaySE(cue, place)),
        ["ExecSound2D"] = Owned(static (_, cue) => SoundManager.GetSePlayer().PlaySE(cue)),
        ["ExecVoice"] = Owned(static (place, cue) => SoundManager.GetSePlayer().PlayVoice(cue, place, 1)),
        ["ExecShakeCamera"] = Owned(static (_, _) => CameraManager.Get()?.SetShake(1, 1)),
        ["ExecResetZoom"] = Owned(static (_, _) => CameraManager.Get()?.ResetZoom()),

        ["ExecDeadEffect"] = static (to, name) => to.WorldEffect(name, isGlobal: false, to._motionEvent?.DeadEffectSpeed ?? 1),
        ["AttachEffectCenter2"] = static (to, name) => to.CenterEffect(name, isPinned: true),
        ["AttachEffectFitCenter2"] = Fitted(static (to, name) => to.CenterEffect(name, isPinned: true)),

        ["HideAttachModel"] = static (to, _) => to.HideAttachModel(),
        ["HideAttachModel2"] = static (to, _) => to.HideAttachModel2(),
        ["HideModelEffect"] = static (to, node) => to._motionEvent?.ModelEffectCtrl?.HideEffect(node, isResetAnima: true),
        ["DispModelEffect"] = static (to, node) => to._motionEvent?.ModelEffectCtrl?.DispEffect(node),
        ["WeaponAutoReleaseOn"] = static (to, _) => to._bWeaponAutoRelease = true,
        ["WeaponAutoReleaseOff"] = static (to, _) => to._bWeaponAutoRelease = false,

        ["SetEffectForeground"] = static (to, _) => to._placing.Base = GroundManager._vOffsetEffect,
        ["SetEffectBackground"] = static (to, _) => to._placing.Base = GroundManager._vOffsetEffectBack,
        ["SetEffectMultiMode"] = static (to, _) => to._placing.IsSingle = false,
        ["SetEffectSingleMode"] = static (to, _) => to._placing.IsSingle = true,
        ["SetEffectEnemyRot"] = static (to, _) => to._placing.Turns = true,
        ["SetEffectEnemyNoRot"] = static (to, _) => to._placing.Turns = false,
        ["SetEffectEnemyRotUVReverseOn"] = static (to, _) => to._placing.FlipsPicture = true,
        ["SetEffectEnemyRotUVReverseOff"] = static (to, _) => to._placing.FlipsPicture = false,
        ["SetEffectForceFinishOn"] = static (to, _) => to._placing.EndsWithMotion = true,
        ["SetEffectForceFinishOff"] = static (to, _) => to._placing.EndsWithMotion = false,
        ["SetEffectOffsetX"] = static (to, text) => to._placing.Offset.X = Number(text) ?? 0,
        ["SetEffectOffsetY"] = static (to, text) => to._placing.Offset.Y = Number(text) ?? 0,
        ["SetEffectOffsetZ"] = static (to, text) => to._placing.Offset.Z = Number(text) ?? 0,
        ["SetEffectScale"] = static (to, text) => to._placing.Scale = Number(text) ?? to._placing.Scale ?? 1,
        ["SetEffectScaleOff"] = static (to, _) => to._placing.Scale = null,
        ["SetEffectRotAxisX"] = static (to, text) => to.Turn(Vector3.UnitX, text),
        ["SetEffectRotAxisY"] = static (to, text) => to.Turn(Vector3.UnitY, text),
        ["SetEffectRotAxisZ"] = static (to, text) => to.Turn(Vector3.UnitZ, text),
        ["ClearEffectRotAxis"] = static (to, _) => to._placing.Rotation = Quaternion.Identity,
    });

    /// <summary>Adds the events whose names are put together from a place and endings.</summary>
    static Dictionary<string, Handler> WithFamilies(Dictionary<string, Handler> all)
    {
        foreach (var (global, isGlobal) in new[] { ("", false), ("Global", true) })
        {
            AddForElements("ExecEffect" + global, (to, name) => to.WorldEffect(name, isGlobal));
            all["ExecEffectKS" + global] = Parsed((to, names) => to.WorldEffect(to._battleParam?.IsExecKSympathy() == true ? names.Second : names.First, isGlobal));
            all["ExecEffectSS" + global] = Parsed((to, names) => to.WorldEffect(to._battleParam?.IsExecSSympathy() == true ? names.Second : names.First, isGlobal));
        }

        AddPlace("Weapon", static (to, name) => to.NodeEffect(to._transformWeapon, name, keepsTurn: false));
        AddPlace("Weapon2", static (to, name) => to.NodeEffect(to._transformWeapon2, name, keepsTurn: false));
        AddPlace("Spine", static (to, name) => to.NodeEffect(to._transformSpine, name, keepsTurn: true));
        AddPlace("Extra", static (to, name) => to.NodeEffect(to._transformExtra, name, keepsTurn: true));
        AddPlace("Node", Parsed(static (to, option) => to.NodeEffect(to.NodeLike(option.Second), option.First, keepsTurn: false)));
        AddPlace("Center", static (to, name) => to.CenterEffect(name, isPinned: false));

        foreach (var (attach, isWeapon) in new[] { ("AttachModel", false), ("AttachWeaponModel", true) })
        {
            all[attach + "Node"] = Parsed((to, option) => to.AttachModel(to.NodeLike(option.Second), option.First, isWeapon, to._attachWeaponModel));
            all[attach + "FitNode"] = Fitted(all[attach + "Node"]);
            foreach (var (hand, isSub) in new[] { ("Weapon", false), ("Weapon2", true) })
            {
                all["Hide" + hand] = (to, _) => to.HideWeapon(isSub, true);
                all["Disp" + hand] = (to, _) => to.HideWeapon(isSub, false);
                all[attach + hand] = (to, name) =>
                    to.AttachModel(isSub ? to._transformWeapon2 : to._transformWeapon, name, isWeapon, isSub ? to._attachWeaponModel2 : to._attachWeaponModel);
                all[attach + "Switch" + hand] = all["Hide" + hand] + all[attach + hand];
            }
        }

        foreach (var slot in Enumerable.Range(0, JumpSlots))
        {
            all[$"GoTime{slot}"] = Parsed((to, option) => to.GoTime(slot, option));
            all[$"GoTime{slot}Clear"] = Parsed((to, option) => to.ClearJumps(slot..(slot + 1), option));
        }
        return all;

        void AddPlace(string place, Handler handler)
        {
            AddForElements("AttachEffect" + place, handler);
            all["AttachEffectFit" + place] = Fitted(handler);
        }

        void AddForElements(string name, Handler handler)
        {
            all[name] = handler;
            all[name + "NoAttr"] = When(static flags => flags == 0, handler);
            foreach (var (ending, flag) in Elements)
                all[name + ending] = When(flags => flags.Has(flag), handler);
        }
    }

    static Handler When(Func<int, bool> hasElements, Handler handler) => (to, text) =>
    {
        if (hasElements(to._effectFlag))
            handler(to, text);
    };

    static Handler Parsed(Action<CharaMotionEvent, MotionOption> handler) => (to, text) =>
    {
        if (Read(text) is { } option)
            handler(to, option);
    };

    static Handler Owned(Action<Vector3, string> handler) => (to, text) =>
    {
        if (to._motionEvent is { } owner)
            handler(owner.getTransform().Position, text);
    };

    static Handler Fitted(Handler handler) => (static (to, _) => to._fitEffectScale = true) + handler;
}
