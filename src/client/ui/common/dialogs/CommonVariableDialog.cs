namespace Veylorn;

/// <summary>A text with one thing to tap. It answers once each time it is brought in.</summary>
public sealed class CommonVariableDialog : DialogBase
{
    [Ui] SceneObject _dialogTransform;
    [Ui(Optional = true)] Label? _message;

    Panel? _rootPanel;
    Action? _tapCallback, _finishCallback;
    bool _isDecided, _isDestroy;

    protected override void OnCreate()
    {
        base.OnCreate();
        _rootPanel = Get<Panel>();
    }

    /// <param name="finishCallback">Called when it has closed.</param>
    /// <param name="isDestroy">Whether closing destroys it.</param>
    public void BringIn(string text, Action? tapCallback, Action? finishCallback, bool isDestroy)
    {
        BringIn();
        if (_message)
            _message.Text = text;
        (_tapCallback, _finishCallback, _isDestroy, _isDecided) = (tapCallback, finishCallback, isDestroy, false);
    }

    public void SetPanelDepth(int panelDepth)
    {
        if (_rootPanel)
            _rootPanel.Depth = panelDepth;
    }

    public void SetDialogPosition(float position_x, float position_y) => _dialogTransform.LocalPosition = new(position_x, position_y, 0);

    /// <summary>Leaves what lies behind as bright as it is, now and at later openings.</summary>
    public void SetDefaultBackFilterClear()
    {
        _filterDefaultColor.A = 1 / 255f;
        if (_filterSprite)
            _filterSprite.Color = _filterDefaultColor;
    }

    public void OnTapOutside() => Close();

    /// <summary>The tap is answered and the window stays; the caller dismisses it.</summary>
    protected override void Ok() => Answer("SE_FIX");

    protected override void Close()
    {
        if (Answer("SE_CANCEL"))
            Dismiss(_isDestroy);
    }

    protected override void OnFrame()
    {
        if (!IsPlayingTween && SequenceManager.PollBackButton(this))
            Close();
    }

    protected override void TweenFinishClose()
    {
        _finishCallback?.Invoke();
        base.TweenFinishClose();
    }

    bool Answer(string sound)
    {
        if (_isDecided)
            return false;
        _isDecided = true;
        Sfx.Play(sound);
        _tapCallback?.Invoke();
        return true;
    }
}
