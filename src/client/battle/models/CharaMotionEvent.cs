/*
 * Receives the events of a body's clips and keeps what they change until the next motion.
 * Initialize must come first: it stores the owner, finds the nodes for weapons, spine and props,
 * and ends with a reset. After that OnClipEvent passes each event to the handler of its name, and
 * resetParameter clears the traces between motions. OnFrame only counts down a delayed hiding of
 * the props.
 */
using System.Numerics;
using System.Text.RegularExpressions;

namespace Veylorn;

/// <summary>Turns the events in a body's clips into strikes, effects, sounds and changes of weapon.</summary>
public sealed partial class CharaMotionEvent : Component, IClipListener
{
    /// <summary>
    /// Has to cover the slots that the GoTime handlers use, 0 to 4.
    /// </summary>
    const int JumpSlots = 5;


    static readonly Regex s_regexExtra = CharacterFactory.NodePattern("joe$"), s_regexNeck = CharacterFactory.NodePattern("neck_a$");

    /// <summary>The nodes that may carry props, the spine and the head first.</summary>
    static readonly Regex[] _searchRegexList =
        Array.ConvertAll(["spine$", "head$", "pelvis$", "l_arm$", "r_arm$", "l_leg$", "r_leg$"], CharacterFactory.NodePattern);

    readonly int[] _repeatCount = new int[JumpSlots];
    readonly List<Held<SceneObject>> _effectForceFinish = [], _attachWeaponModel = [], _attachWeaponModel2 = [];
    ICharaMotionEvent? _motionEvent;
    BattleParam? _battleParam;
    int _effectFlag;
    SceneObject? _transformWeapon, _transformWeapon2, _transformSpine, _transformExtra;
    SceneObject[] _appendCheckList = [];
    bool _bWeaponAutoRelease = true, _isResetParameterDelay;
    float _resetParametarDelayCount;

    /// <summary>A skill is running: its effects are shown however many others there are.</summary>
    public bool EffectHighPriority { get; set; }

    /// <param name="effectFlag">The unit's elements, by <see cref="EFFECT_FLAG"/>.</param>
    public void Initialize(ICharaMotionEvent? owner, string? bone, int effectFlag, eCharaType type)
    {
        (_motionEvent, _effectFlag) = (owner, effectFlag);
        // Makes the link mutual, so that the owner can reach this component as well.
        owner?.setCharaMotionEvent(this);
        CharacterFactory.getMainSubWeaponNode(type, Object, out _transformWeapon, out _transformWeapon2);
        var holders = new SceneObject?[_searchRegexList.Length];
        CharacterFactory.getNodeFromRegexList(_searchRegexList, Object, holders);
        // Index 1 is the head in _searchRegexList. A body without one uses the neck, so the order
        // of that list must not change without this line; the same goes for the spine at 0.
        holders[1] ??= CharacterFactory.getNodeFromRegex(s_regexNeck, Object);
        (_transformSpine, _transformExtra) = (holders[0], CharacterFactory.getNodeFromRegex(s_regexExtra, Object));
        // Props are the children of a node called "append" below these holders. Holders or
        // "append" nodes that are missing drop out here, so HideProps needs no null check.
        _appendCheckList = [.. holders.Select(static node => node?.Child("append")).OfType<SceneObject>()];
        // Comes last because it works on the owner and on _appendCheckList, both set above.
        resetParameter();
    }

    public void SetBattleParam(BattleParam? param) => _battleParam = param;
    public SceneObject? getMainWeaponTransform() => _transformWeapon;
    public SceneObject? getSubWeaponTransform() => _transformWeapon2;

    /// <summary>Another motion begins: what the last one's events set is undone, but for the models that they attached.</summary>
    public void resetParameter()
    {
        EndAll(_effectForceFinish);
        _placing = new();
        // The switch itself outlives the motion: once a clip has turned it off, hidden weapons
        // stay hidden over later motions until it is turned on again.
        if (_bWeaponAutoRelease)
        {
            HideWeapon(isSub: false, false);
            HideWeapon(isSub: true, false);
        }
        HideProps();
        Array.Clear(_repeatCount);
    }

    /// <summary>Hides the last motion's props only after a while, when it has faded out.</summary>
    public void setResetParameterDelay(float delay) => (_isResetParameterDelay, _resetParametarDelayCount) = (true, delay);

    public void WeaponAutoReleaseOn() => _bWeaponAutoRelease = true;
    public void HideAttachModel() => EndAll(_attachWeaponModel);
    public void HideAttachModel2() => EndAll(_attachWeaponModel2);

    /// <summary>
    /// A name without a handler is ignored, and an argument that is no string arrives as an empty
    /// one.
    /// </summary>
    public void OnClipEvent(ClipEvent happening) => Handlers.GetValueOrDefault(happening.Method)?.Invoke(this, happening.Argument as string ?? "");

    protected override void OnFrame()
    {
        if (!_isResetParameterDelay)
            return;
        _resetParametarDelayCount -= Time.Delta;
        // Waits until the count is below zero: a delay of 0.5 with frames of 0.2 leaves 0.3, 0.1
        // and then -0.1, so the third frame hides the props.
        if (_resetParametarDelayCount >= 0)
            return;
        _isResetParameterDelay = false;
        HideProps();
    }

    void HideProps()
    {
        foreach (var holder in _appendCheckList)
            foreach (var prop in holder.Children)
                prop.Active = false;
    }

    /// <summary>
    /// Sets only the clip's own reason for hiding. A weapon that is also hidden for ChangeForm
    /// stays unseen when this one is lifted.
    /// </summary>
    void HideWeapon(bool isSub, bool hide) =>
        (isSub ? _motionEvent?.WeaponModelCtrl2 : _motionEvent?.WeaponModelCtrl1)?.SetHide(CharaWeaponModel.HIDE_TYPE.MotionEvent, hide);

    /// <summary>Jumps within the clip; with a limit, so many times.</summary>
    void GoTime(int slot, MotionOption option)
    {
        // A missing, unreadable or non-positive limit means no limit. With 2, the counts 0 and 1
        // allow a jump and 2 lets the clip run on. Only a jump that the owner accepted is counted.
        var mayJump = !int.TryParse(option.Second, out var limit) || limit < 1 || _repeatCount[slot] < limit;
        if (mayJump && _motionEvent?.setMotionGoTime(option.Motion, MotionOption.Number(option.First) ?? 0) == true)
            _repeatCount[slot]++;
    }

    void ClearJumps(Range slots, MotionOption option)
    {
        if (_motionEvent?.isMotionGoTime(option.Motion) == true)
            _repeatCount.AsSpan(slots).Clear();
    }

    void Turn(Vector3 axis, string degrees)
    {
        // The new turn goes on the left, so it is applied after the earlier ones; X then Y differs
        // from Y then X. Unreadable text leaves the turn as it was.
        if (MotionOption.Number(degrees) is { } angle)
            _placing._qEffectRot = Angles.About(axis, angle) * _placing._qEffectRot;
    }

    static void EndAll(List<Held<SceneObject>> things)
    {
        foreach (var thing in things)
            thing.Value?.Recycle();
        things.Clear();
    }
}
