namespace Veylorn;

/// <summary>A larger window with a title, a text and OK. Each object is shown once.</summary>
public sealed class PanelCommonRichDialog : Component
{
    const int SmallestHeight = 412, LargestHeight = 612, RoomAroundText = 220;

    [Ui] SceneObject _nullPanel;
    [Ui] Widget _baseWidget;
    [Ui] Collider _touchBlock;
    [Ui] Label _labelTitle, _labelText;
    [Ui] Button _buttonOK;
    [Ui] Tween _panelTweener;

    Action<bool>? _okButtonCallback;
    bool _decided, _isPlayingTween;

    protected override void OnCreate() => Dismiss();

    public void CreateDialog(Action<bool>? okButtonCallback, string title, string message)
    {
        _nullPanel.Active = true;
        _decided = false;
        _buttonOK.Object.Active = _buttonOK.IsEnabled = true;
        _touchBlock.Enabled = true;
        Play(TweenDirection.Forward);
        _okButtonCallback = okButtonCallback;
        _labelTitle.Text = title;
        _labelText.Text = message;
        _baseWidget.Height = Math.Clamp(_labelText.Height + RoomAroundText, SmallestHeight, LargestHeight);
        SoundManager.GetSePlayer().PlaySE("SE_QUEST_NEXT_02");
    }

    public void OnTouchOK()
    {
        if (_decided)
            return;
        _decided = true;
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        _okButtonCallback?.Invoke(true);
        SetEnableButtonAll(false);
    }

    public bool IsDialogClosed() => !_nullPanel.Active;
    public void SetEnableButtonAll(bool enable) => _buttonOK.IsEnabled = enable;

    public void Dismiss() => Dismiss(destroy: true);

    /// <summary>It is destroyed in any case.</summary>
    public void Dismiss(bool destroy)
    {
        SetEnableButtonAll(false);
        Play(TweenDirection.Reverse);
    }

    protected override void OnFrame()
    {
        if (!_isPlayingTween && !IsDialogClosed() && SequenceManager.PollBackButton())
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
            SetEnableButtonAll(!_decided);
            return;
        }
        _nullPanel.Active = false;
        _touchBlock.Enabled = false;
        Object.Destroy();
    }
}
