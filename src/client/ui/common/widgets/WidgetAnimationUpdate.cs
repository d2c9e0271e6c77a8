namespace Veylorn;

/// <summary>Draws the widget beside it anew in each frame.</summary>
public sealed class WidgetAnimationUpdate : Component
{
    protected override void OnFrame() => Get<Widget>()?.MarkChanged();
}
