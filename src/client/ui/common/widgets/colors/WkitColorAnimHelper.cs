namespace Veylorn;

/// <summary>Draws the widget beside it anew whenever its colour has changed.</summary>
public sealed class WkitColorAnimHelper : Component
{
    Widget? _widget;
    Color _lastColor;

    protected override void OnEnable()
    {
        _widget = Get<Widget>();
        _lastColor = _widget?.Color ?? default;
        Enabled = _widget;
    }

    protected override void OnFrame()
    {
        if (!_widget || _widget.Color == _lastColor)
            return;
        _widget.MarkChanged();
        _lastColor = _widget.Color;
    }
}
