namespace Veylorn;

/// <summary>Colours the widget beside it by whether a button can be pressed.</summary>
public sealed class UIWidgetSyncButton : ButtonFollower
{
    public Color _enableColor = Color.White, _disableColor = Color.White;

    [Ui] Button _syncButton;

    protected override Button? Followed => _syncButton;

    protected override void Show(bool enabled)
    {
        if (Get<Widget>() is { } widget)
            widget.Color = enabled ? _enableColor : _disableColor;
    }
}
