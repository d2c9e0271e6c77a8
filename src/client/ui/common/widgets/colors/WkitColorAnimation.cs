namespace Veylorn;

/// <summary>Hands a colour that a clip drives on to every widget below. Widgets that come later are seen at the next enabling.</summary>
public sealed class WkitColorAnimation : Component
{
    public Color color = Color.White;
    public bool inheritOnlyAlpha;

    List<Widget> _children = [];
    Color _lastColor;

    protected override void OnEnable()
    {
        _lastColor = color;
        _children = WidgetsBelow(Object);
        Enabled = Object.Children.Count > 0;
    }

    protected override void OnFrame()
    {
        // Compared with the last frame's colour, not with the present one: clips count on that rhythm.
        foreach (var widget in _children)
            if (inheritOnlyAlpha)
            {
                if (widget.Alpha != _lastColor.A)
                    widget.Alpha = color.A;
            }
            else if (widget.Color != _lastColor)
                widget.Color = color;
        _lastColor = color;
    }

    /// <summary>Parents before their children, without the object's own.</summary>
    internal static List<Widget> WidgetsBelow(SceneObject top) => [.. top.Children.SelectMany(child => child.GetAllBelow<Widget>())];
}
