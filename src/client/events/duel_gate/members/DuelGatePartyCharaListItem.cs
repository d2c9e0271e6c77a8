/*
 * Shows one member in the party row and reports taps on the model, style, memory and info controls
 * together with that member. Initialize stores the callbacks and puts the values in their shown
 * pose. The Call methods read _styleInfo at the time of the tap, so a later SetParameters needs no
 * new callbacks. The value display either plays its clips or jumps to their end.
 */
namespace Veylorn;

/// <summary>One member's place in the row: room for their picture, and their values below.</summary>
public sealed class DuelGatePartyCharaListItem : Component
{
    const string InAnimationName = "DuelGatePartyCharaListItem_In", OutAnimationName = "DuelGatePartyCharaListItem_Out";

    [Ui] SceneObject _charaPos;
    [Ui] DuelGatePartyCharaParameter _parameter;
    [Ui] ClipPlayer _paramDispAnimation;

    Action<DuelGateStyleInfo>? _modelCallback, _styleCallback, _memoryEditCallback, _infoCallback;
    DuelGateStyleInfo _styleInfo;

    public SceneObject CharaPos => _charaPos;

    public void Initialize(Action<DuelGateStyleInfo>? modelCallback, Action<DuelGateStyleInfo>? styleCallback,
        Action<DuelGateStyleInfo>? memoryEditCallback, Action<DuelGateStyleInfo>? infoCallback)
    {
        (_modelCallback, _styleCallback, _memoryEditCallback, _infoCallback) = (modelCallback, styleCallback, memoryEditCallback, infoCallback);
        _parameter.Initialize(CallSelectStyle, CallMemoryEdit, CallSelectInfo);
        PlayParamAnimationIn(skip: true);
    }

    /// <summary>
    /// Null keeps the current member and applies it again.
    /// </summary>
    public void SetParameters(DuelGateStyleInfo? styleInfo) => _parameter.SetParameters(_styleInfo = styleInfo ?? _styleInfo);
    public void SetViewMode(daDuelGate.ListViewMode mode) => _parameter.SetViewMode(mode);
    public void PlayParamAnimationIn(bool skip) => Play(InAnimationName, skip);
    public void PlayParamAnimationOut(bool skip) => Play(OutAnimationName, skip);

    void Play(string clip, bool skip)
    {
        // Skipping shows the clip's last pose at once. A missing clip counts as length 0.
        if (skip)
            _paramDispAnimation.Sample(clip, _paramDispAnimation[clip]?.Length ?? 0);
        else
            _paramDispAnimation.Play(clip);
    }

    void CallSelectStyle() => _styleCallback?.Invoke(_styleInfo);
    void CallMemoryEdit() => _memoryEditCallback?.Invoke(_styleInfo);
    void CallSelectInfo() => _infoCallback?.Invoke(_styleInfo);
    void OnTapCharaModel() => _modelCallback?.Invoke(_styleInfo);
}
