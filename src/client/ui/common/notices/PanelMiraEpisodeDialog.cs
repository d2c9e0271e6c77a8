namespace Veylorn;

/// <summary>The Mira episode can be read from now on; one of the buttons leads there.</summary>
public sealed class PanelMiraEpisodeDialog : Component
{
    [Ui] Button _buttonOK, _buttonMira;
    [Ui] Tween _panelTweener;

    public Action? _callback, _finaCallback;

    bool _destroyOnDismiss, _decided;

    public void Initialize()
    {
        _destroyOnDismiss = _decided = false;
        Object.Active = true;
        _panelTweener.PlayForward();
    }

    public void SetOkButtonCallback(Action? callback) => _callback = callback;
    public void SetMiraButtonCallback(Action? callback) => _finaCallback = callback;

    public void OK() => Answer(_callback);
    public void Mira() => Answer(_finaCallback);

    public void Dismiss(bool destroy)
    {
        _destroyOnDismiss = destroy;
        _buttonOK.IsEnabled = false;
        _panelTweener.PlayReverse();
    }

    protected override void OnFrame()
    {
        if (_buttonOK.IsEnabled && SequenceManager.PollBackButton(this))
            OK();
    }

    void Answer(Action? callback)
    {
        if (_decided)
            return;
        _decided = true;
        callback?.Invoke();
        _buttonOK.IsEnabled = false;
    }

    void OnFinishTween()
    {
        if (_panelTweener.Direction == TweenDirection.Forward)
        {
            _buttonOK.IsEnabled = !_decided;
            return;
        }
        // Kept or not, it must no longer darken the screen and take its touches.
        Object.Active = false;
        if (_destroyOnDismiss)
            Object.Destroy();
    }
}
