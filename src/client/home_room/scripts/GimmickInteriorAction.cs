/*
 * Holds one step of a furniture script as plain data and runs nothing itself. The kind in _action
 * tells the interpreter what to do, and the words in the kind's name tell which of the fields
 * below it reads: FixedStr0 points to _fixedStr0, FixedAnim to _fixedAnimation. Fields that a kind
 * does not name can keep their defaults. The order of the kinds is part of the contract with the
 * interpreter, so it must not be rearranged here alone.
 */
namespace Veylorn;

/// <summary>One step of a script's rule, with the values that its kind reads.</summary>
public sealed class GimmickInteriorAction
{
    /// <summary>
    /// The target stands first in a name. "Mov" sets it; "Fixed" values are the action's own, all others the script's registers.
    /// Kinds of one family follow each other in the same order; the interpreter's table counts on that.
    /// </summary>
    public enum Actions
    {
        /// <summary>
        /// Numbers follow from position: EnableFixedObject is 9, DisableFixedObject 10,
        /// ToggleFixedObject 11. Enable, Disable, Toggle is the order of each such family. A kind
        /// put in the middle shifts the number of all that follow.
        /// </summary>
        None, PlayBundleSE, PlayBundleVoice, PlayTemplateAudio, StopAudio, PlayAnimationFixedAnim, PlayAnimationFixedAnimFixedStr0,
        PlayAnimationFixedAnimStr0, StopAnimation, EnableFixedObject, DisableFixedObject, ToggleFixedObject, SearchObject0FixedStr0,
        SearchObject0Str0, SearchRegexObject0FixedStr0, SearchRegexObject0Str0, EnableObject0, DisableObject0, ToggleObject0, MovObject0FixedObject,
        EnableRegexObjectsFixedStr0, DisableRegexObjectsFixedStr0, ToggleRegexObjectsFixedStr0, EnableRegexObjectsStr0, DisableRegexObjectsStr0,
        ToggleRegexObjectsStr0, SendSignalFixedStr0NoParam, SendSignalStr0NoParam, SendSignalFixedStr0ParamStr0Val0, SendSignalSaveStr0ParamStr0Val0,
        /// <summary>
        /// The Count family has no Sub, so its Mov stands one place after Add, while in the Val0
        /// family below it stands two places after.
        /// </summary>
        ChangeBGMFixedStr0, StopBGM, ClearCount, AddCountFixedVal0, MovCountFixedVal0, MulCountFixedVal0, DivCountFixedVal0, ModCountFixedVal0,
        /// <summary>
        /// Eleven operations on Val0 with the action's own numbers, from Add to Clamp, then the
        /// same eleven on Val1.
        /// </summary>
        AddVal0FixedVal0, SubVal0FixedVal0, MovVal0FixedVal0, MulVal0FixedVal0, DivVal0FixedVal0, ModVal0FixedVal0, AbsVal0FixedVal0,
        AndVal0FixedVal0, OrVal0FixedVal0, XorVal0FixedVal0, ClampVal0FixedVal0FixedVal1, AddVal1FixedVal0, SubVal1FixedVal0, MovVal1FixedVal0,
        MulVal1FixedVal0, DivVal1FixedVal0, ModVal1FixedVal0, AbsVal1FixedVal0, AndVal1FixedVal0, OrVal1FixedVal0, XorVal1FixedVal0,
        /// <summary>
        /// Between two registers there are nine operations, without Abs and Clamp. And is therefore
        /// six places after Add here, but seven in the families with fixed numbers.
        /// </summary>
        ClampVal1FixedVal0FixedVal1, AddVal0Val1, SubVal0Val1, MovVal0Val1, MulVal0Val1, DivVal0Val1, ModVal0Val1, AndVal0Val1, OrVal0Val1,
        XorVal0Val1, AddVal1Val0, SubVal1Val0, MovVal1Val0, MulVal1Val0, DivVal1Val0, ModVal1Val0, AndVal1Val0, OrVal1Val0, XorVal1Val0, MovVal0Count,
        /// <summary>
        /// Target first, source second: MovSaveVal0Val1 writes SaveVal0 from Val1. The Swap kinds
        /// change both sides.
        /// </summary>
        MovVal1Count, MovCountVal0, MovCountVal1, MovSaveVal0Val0, MovSaveVal0Val1, MovSaveVal1Val0, MovSaveVal1Val1, MovVal0SaveVal0,
        MovVal0SaveVal1, MovVal1SaveVal0, MovVal1SaveVal1, SwapVal0Val1, SwapVal0Count, SwapVal1Count, SwapVal0SaveVal0, SwapVal1SaveVal1,
        MovStr0FixedStr0, MovStr0FixedObject0, MovSaveStr0Str0, MovStr0SaveStr0, SwapStr0SaveStr0, AddStartStr0FixedStr0, AddLastStr0FixedStr0,
        FormatStr0FixedStr0Val0, FormatStr0FixedStr0Val1, MovVal0SignalVal, MovStr0SignalStr, GotoNext, GotoFixedsStr0, GotoStr0, EnableSelfGimmick,
        DisableSelfGimmick, ToggleSelfGimmick, EnableGimmickSendSignalFixedStr0, DisableGimmickSendSignalFixedStr0, ToggleGimmickSendSignalFixedStr0,
        EnableGimmickSendSignalStr0, DisableGimmickSendSignalStr0, ToggleGimmickSendSignalStr0, SendSignalFixedFloat0DelayFixedStr0ParamStr0Val0,
        SendSignalFixedFloat0DelaySaveStr0ParamStr0Val0, MovStr0ItemName, GotoStr0Next, EnableObjectSendSignalFixedStr0,
        DisableObjectSendSignalFixedStr0, ToggleObjectSendSignalFixedStr0, EnableObjectSendSignalStr0, DisableObjectSendSignalStr0,
        ToggleObjectSendSignalStr0, RandomVal0FixedVal0FixedVal1, RandomVal1FixedVal0FixedVal1, SendSignalFixedStr0ParamFixedStr1FixedVal0,
        ClearPlayAudioSource, ClearPlayAnimation, ChangeBGMIntroLoopFixedStr0FixedStr1, ChangeBGMHeadquarter, PauseAnimationSecondFixedAnim,
        PauseAnimationSecondFixedAnimFixedStr0, StopAnimationFixedAnim, PlayBundleSEDelay, PlayBundleVoiceDelay, PlayTemplateAudioDelay,
        /// <summary>
        /// Three runs of eight: unsigned, signed, then rolling shifts. In each, right stands before
        /// left, and the operands go Val0Val1, Val1Val0, Val0FixedVal0, Val1FixedVal0. Signed and
        /// unsigned part ways on negative numbers: -8 shifted right by one is -4 signed, but
        /// 2147483644 unsigned.
        /// </summary>
        ShiftRightUnsignedVal0Val1, ShiftLeftUnsignedVal0Val1, ShiftRightUnsignedVal1Val0, ShiftLeftUnsignedVal1Val0, ShiftRightUnsignedVal0FixedVal0,
        ShiftLeftUnsignedVal0FixedVal0, ShiftRightUnsignedVal1FixedVal0, ShiftLeftUnsignedVal1FixedVal0, ShiftRightSignedVal0Val1,
        ShiftLeftSignedVal0Val1, ShiftRightSignedVal1Val0, ShiftLeftSignedVal1Val0, ShiftRightSignedVal0FixedVal0, ShiftLeftSignedVal0FixedVal0,
        ShiftRightSignedVal1FixedVal0, ShiftLeftSignedVal1FixedVal0, RollShiftRightUnsignedVal0Val1, RollShiftLeftUnsignedVal0Val1,
        RollShiftRightUnsignedVal1Val0, RollShiftLeftUnsignedVal1Val0, RollShiftRightUnsignedVal0FixedVal0, RollShiftLeftUnsignedVal0FixedVal0,
        RollShiftRightUnsignedVal1FixedVal0, RollShiftLeftUnsignedVal1FixedVal0, EnableFixedObjectArray, DisableFixedObjectArray,
        ToggleFixedObjectArray, DelayPlayAnimationFixedAnimFixedVal0, DelayPlayAnimationFixedAnimFixedStr0FixedVal0,
    }

    /// <summary>
    /// Left unset, this is None, the enum's zero.
    /// </summary>
    public Actions _action;

    /// <summary>A cheap sound comes as from a small, bad speaker.</summary>
    public bool _cheapAudio, _audioLoop;
    public float _audioPitch = 1;

    public ClipPlayer? _fixedAnimation;
    public AudioSource? _fixedAudioSource;
    public SceneObject? _fixedObject;
    /// <summary>
    /// Starts empty, not null, but single entries may be null, so whoever walks through it has to
    /// check each.
    /// </summary>
    public SceneObject?[] _fixedObjectArray = [];
    public string _fixedStr0 = "", _fixedStr1 = "";
    /// <summary>
    /// Kinds with FixedVal1 in their name, such as Clamp and Random, need both numbers.
    /// </summary>
    public int _fixedValueInt0, _fixedValueInt1;

    /// <summary>Seconds: a delay, or a moment of a clip.</summary>
    public float _fixedValueFloat0;
}
