/*
 * Carries the opening, the single answer and the closing for the windows derived from it. Open
 * starts the movement, and OnFinishTween, at its end, either frees the button or hides the window
 * and calls OnClosed. OnTouchOK answers without closing, so somebody has to call Dismiss
 * afterwards.
 */
namespace Veylorn;

/// <summary>A window that one movement opens and closes, with OK as its only answer. It begins closed.</summary>
public abstract class NoticePanel : Component, IWindow
{
    [Ui] SceneObject _nullPanel;
    [Ui] Collider _touchBlock;
    [Ui] Button _buttonOK;
    [Ui] Tween _panelTweener;

    Action<bool>? _okButtonCallback;
    bool _decided, _isPlayingTween;

    protected override void OnCreate()
    {
        Dismiss();
        // Switched off at once instead of at the end of the movement, so an unopened window holds
        // back no touches.
        _touchBlock.Object.Active = false;
    }

    protected void Open(Action<bool>? okButtonCallback)
    {
        (_okButtonCallback, _decided) = (okButtonCallback, false);
        _nullPanel.Active = _touchBlock.Object.Active = true;
        _buttonOK.Object.Active = _buttonOK.IsEnabled = true;
        Play(TweenDirection.Forward);
    }

    public void OnTouchOK()
    {
        if (_decided)
            return;
        _decided = true;
        Sfx.Play("SE_TOUCH");
        _okButtonCallback?.Invoke(true);
        SetEnableButtonAll(false);
    }

    /// <summary>
    /// Stays false while the closing movement runs, because the panel is hidden only at its end.
    /// </summary>
    public bool IsDialogClosed() => !_nullPanel.Active;

    bool IWindow.IsOpen() => !IsDialogClosed();
    public void SetEnableButtonAll(bool enable) => _buttonOK.IsEnabled = enable;

    public void Dismiss() => Dismiss(destroy: true);

    /// <param name="destroy">Makes no difference: each kind of window has its own end.</param>
    public void Dismiss(bool destroy)
    {
        SetEnableButtonAll(false);
        Play(TweenDirection.Reverse);
    }

    /// <summary>The window has closed.</summary>
    protected virtual void OnClosed() => Object.Destroy();

    /// <summary>Whether the back key stands for OK.</summary>
    protected virtual bool TakesBackKey => true;

    protected override void OnFrame()
    {
        if (TakesBackKey && !_isPlayingTween && !IsDialogClosed() && SequenceManager.PollBackButton(this))
            OnTouchOK();
    }

    void Play(TweenDirection direction)
    {
        _isPlayingTween = true;
        _panelTweener.Play(direction);
    }

    void OnFinishTween()
    {
        _isPlayingTween = false;
        if (_panelTweener.Direction == TweenDirection.Forward)
        {
            // The button works during the opening, too; if OK was touched by then, it must not be
            // enabled again.
            SetEnableButtonAll(!_decided);
            return;
        }
        // Hidden before OnClosed, so an override that keeps the object finds it closed.
        _nullPanel.Active = _touchBlock.Object.Active = false;
        OnClosed();
    }
}
