/*
 * Opens and closes by one tween and passes on a single answer. Initialize plays the tween forward,
 * and OnFinishTween then enables OK; both buttons and the back key end in Answer, which runs the
 * matching callback but closes nothing itself. Closing is a separate call to Dismiss, which plays
 * the tween in reverse, after which the panel is destroyed if that was asked.
 */
namespace Veylorn;

/// <summary>The Fina episode can be read from now on; one of the buttons leads there.</summary>
public sealed class PanelFinaEpisodeDialog : Component
{
    [Ui] Button _buttonOK, _buttonFina;
    [Ui] Tween _panelTweener;

    public Action? _callback, _finaCallback;

    bool _destroyOnDismiss, _decided, _isPlayingTween;

    public void Initialize()
    {
        _destroyOnDismiss = false;
        Play(TweenDirection.Forward);
    }

    public void SetOkButtonCallback(Action? callback) => _callback = callback;
    public void SetFinaButtonCallback(Action? callback) => _finaCallback = callback;

    public void OK() => Answer(_callback);
    public void Fina() => Answer(_finaCallback);

    public void Dismiss(bool destroy)
    {
        _destroyOnDismiss = destroy;
        _buttonOK.IsEnabled = false;
        Play(TweenDirection.Reverse);
    }

    protected override void OnFrame()
    {
        if (_buttonOK.IsEnabled && SequenceManager.PollBackButton())
            OK();
    }

    void Answer(Action? callback)
    {
        if (_decided)
            return;
        // Set before the callback, so that a second answer given from inside it is dropped.
        _decided = true;
        callback?.Invoke();
        _buttonOK.IsEnabled = false;
    }

    void Play(TweenDirection direction)
    {
        _isPlayingTween = true;
        _panelTweener.Play(direction);
    }

    void OnFinishTween()
    {
        _isPlayingTween = false;
        // An answer may come while the panel is still opening; OK then stays off.
        if (_panelTweener.Direction == TweenDirection.Forward)
            _buttonOK.IsEnabled = !_decided;
        else if (_destroyOnDismiss)
        {
            Object.Active = false;
            Object.Destroy();
        }
    }
}
