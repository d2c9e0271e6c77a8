namespace Veylorn;

/// <summary>The character storage is full: the player makes room or gives up.</summary>
public sealed class PanelCardNumOver : Component, IWindow
{
    public enum ExecType { Cancel, Sell, Expand, Max }

    [Ui] Tween _tweenScale;
    [Ui] Sprite _touchBlock;
    [Ui] Label _labelText;
    [Ui] Grid _buttonGrid;
    [Ui] Button _cancelButton, _execButton;
    [Ui] Label _execButtonLabel;

    Action<ExecType>? _pushedCallback, _closedCallback;
    bool _selected;
    ExecType _execMode;
    float _filterAlpha;

    protected override void OnCreate() => _filterAlpha = _touchBlock.Alpha;

    /// <summary>Offers more room as long as there is any to be had, else the sale.</summary>
    public void Initialize()
    {
        var canExpand = DataManager.user.player?.cardMax < DataManager.config.card_limit;
        (_execMode, _execButtonLabel.Text, _labelText.Text) = canExpand
            ? (ExecType.Expand, "進行擴張", "角色持有欄不足。\n\n請擴張持有格數，或進行出售。\n請減少角色。")
            : (ExecType.Sell, "進行出售", "角色持有欄不足。\n\n因為持有數已達最大值、\n請販賣\n請減少角色。");
        _buttonGrid.Reposition();
    }

    /// <param name="pushCallback">Hears of the pressed button, and dismisses the window.</param>
    /// <param name="closedCallback">Hears what was on offer when the window has closed.</param>
    public void BringIn(Action<ExecType>? pushCallback, Action<ExecType>? closedCallback)
    {
        (_pushedCallback, _closedCallback, _selected) = (pushCallback, closedCallback, false);
        _touchBlock.Object.Active = true;
        _touchBlock.Alpha = _filterAlpha;
        _tweenScale.ResetToStart();
        _tweenScale.PlayForward();
    }

    public void OnTapCancel() => Choose(ExecType.Cancel, "SE_CANCEL");
    public void OnTapExec() => Choose(_execMode, "SE_TOUCH");

    void Choose(ExecType type, string sound)
    {
        if (_selected)
            return;
        Sfx.Play(sound);
        Answer(type);
    }

    /// <summary>Answers as the cancel button does, without its sound.</summary>
    public void Close()
    {
        if (!_selected)
            Answer(ExecType.Cancel);
    }

    void Answer(ExecType type)
    {
        _selected = true;
        _pushedCallback?.Invoke(type);
    }

    bool IWindow.IsOpen() => _touchBlock.Object.Active;

    protected override void OnFrame()
    {
        // The key still calls off what was tapped, until the window closes.
        if (_pushedCallback is null || _tweenScale.Direction != TweenDirection.Forward || !SequenceManager.PollBackButton(this))
            return;
        Sfx.Play("SE_CANCEL");
        Answer(ExecType.Cancel);
    }

    public void Dismiss()
    {
        _touchBlock.Alpha = 1 / 255f;
        _touchBlock.Object.Active = false;
        _tweenScale.PlayReverse();
    }

    void OnFinishTween()
    {
        if (_tweenScale.Direction == TweenDirection.Forward)
        {
            _cancelButton.IsEnabled = _execButton.IsEnabled = true;
            return;
        }
        _closedCallback?.Invoke(_execMode);
        Object.Active = false;
        Object.Destroy();
    }
}
