/*
 * Drives a member's window through Inactive, AnimIn, Active and AnimOut. BringIn fills it and
 * starts the opening clip, and OnFrame moves on to the next state when a clip has stopped. The
 * buttons go through Tell or CloseWith, which act only in Active, so taps during a clip are
 * dropped. The values and the detail pages are updated together, and _styleInfo keeps the member
 * for the callbacks.
 */
namespace Veylorn;

/// <summary>The window with all about one member. Its buttons wait until it has come in.</summary>
public sealed class DuelGateCharaInfo : Component
{
    enum State { Inactive, AnimIn, Active, AnimOut }

    const string InAnimationName = "DuelGate_CharaDetailAll_In", OutAnimationName = "DuelGate_CharaDetailAll_Out";

    [Ui] ClipPlayer _animation;
    [Ui] DuelGatePartyCharaParameter _parameter;
    [Ui] DuelGateCharaDetails _charaDetail;

    Action<DuelGateStyleInfo>? _styleCallback, _memoryEditCallback;
    Action? _closeCallback;
    State _dispState;
    DuelGateStyleInfo _styleInfo;

    /// <summary>
    /// True during both clips as well, until the closing one has ended and the object is hidden.
    /// </summary>
    public bool IsActive => _dispState != State.Inactive;

    public void Initialize(Action<DuelGateStyleInfo>? styleCallback, Action<DuelGateStyleInfo>? memoryEditCallback, Action? closeCallback)
    {
        (_styleCallback, _memoryEditCallback, _closeCallback) = (styleCallback, memoryEditCallback, closeCallback);
        _parameter.Initialize(CallStyleChange, CallKizunaMemoryEdit, CallCharaInfo);
        _charaDetail.Initialize(CallClose);
        (_dispState, Object.Active) = (State.Inactive, false);
    }

    public void BringIn(DuelGateStyleInfo styleInfo, daDuelGate.ListViewMode viewMode)
    {
        (_dispState, Object.Active) = (State.AnimIn, true);
        UpdateInfo(styleInfo);
        UpdateView(viewMode);
        _animation.Play(InAnimationName);
    }

    /// <summary>
    /// This also works while the window is open, and later button taps then report the new member.
    /// </summary>
    public void UpdateInfo(DuelGateStyleInfo styleInfo)
    {
        _parameter.SetParameters(_styleInfo = styleInfo);
        _charaDetail.SetCharacter(styleInfo);
    }

    public void UpdateView(daDuelGate.ListViewMode viewMode) => _parameter.SetViewMode(viewMode);

    /// <summary>
    /// Unlike the buttons, this does not check the state. The listener hears of it when the closing
    /// clip starts, not when it ends.
    /// </summary>
    public void Close()
    {
        _dispState = State.AnimOut;
        _animation.Play(OutAnimationName);
        _closeCallback?.Invoke();
    }

    protected override void OnFrame()
    {
        if (_dispState == State.AnimIn && !_animation.IsPlaying())
            _dispState = State.Active;
        else if (_dispState == State.AnimOut && !_animation.IsPlaying())
            (_dispState, Object.Active) = (State.Inactive, false);
    }

    void CallStyleChange() => Tell(_styleCallback);
    void CallKizunaMemoryEdit() => Tell(_memoryEditCallback);
    /// <summary>
    /// Here the info button closes the window just as the close button does, only with another
    /// sound.
    /// </summary>
    void CallCharaInfo() => CloseWith("SE_TOUCH");
    void CallClose() => CloseWith("SE_CANCEL");

    void Tell(Action<DuelGateStyleInfo>? listener)
    {
        if (_dispState == State.Active)
            listener?.Invoke(_styleInfo);
    }

    void CloseWith(string sound)
    {
        if (_dispState != State.Active)
            return;
        Sfx.Play(sound);
        Close();
    }
}
