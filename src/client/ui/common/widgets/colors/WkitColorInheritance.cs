/*
 * Remembers the colours of the widgets below and writes colours derived from the target's onto
 * them. Enabling and ForceUpdateColor go through Follow, which gathers the widgets where needed
 * and applies at once. After that, OnFrame applies again only when the target's colour has moved.
 * OnDisable writes the remembered colours back.
 */
namespace Veylorn;

/// <summary>
/// Makes all widgets below follow another widget's colour: only its opacity, its brightness, both, or the colour itself.
/// They get their own colours back when this is disabled.
/// </summary>
public sealed class WkitColorInheritance : Component
{
    readonly record struct ChildWidget(Widget _widget, Label? _label, Color _defaultCol, Color _labelCol);

    public Widget? target;
    /// <summary>The first of these that is set holds.</summary>
    public bool inheritOnlyAlpha, inheritGrayScale, inheritGrayScaleAndAlpha;

    List<ChildWidget>? _children;
    Color _lastTargetCol;
    int _lastChildCnt;

    protected override void OnEnable() => Follow(rebuild: false);

    /// <summary>Takes a new look at what is below.</summary>
    public void ForceUpdateColor() => Follow(rebuild: true);

    void Follow(bool rebuild)
    {
        if (!target)
            return;
        var count = Object.Children.Count;
        if (count > 0)
        {
            // While the number of direct children stays the same, the list outlives a disabling,
            // and with it the remembered colours. The target may itself lie below and is left out,
            // or it would be tinted by its own colour.
            if (rebuild || _children is null || count != _lastChildCnt)
                _children = [.. WkitColorAnimation.WidgetsBelow(Object).Where(widget => widget != target).Select(widget =>
                    new ChildWidget(widget, widget as Label, widget.Color, (widget as Label)?.EffectColor ?? Color.White))];
            _lastTargetCol = target.Color;
            Apply();
        }
        _lastChildCnt = count;
        Enabled = count > 0;
    }

    protected override void OnFrame()
    {
        if (!target || !target.Enabled || IsNear(target.Color, _lastTargetCol))
            return;
        Apply();
        _lastTargetCol = target.Color;
    }

    protected override void OnDisable()
    {
        foreach (var child in _children ?? [])
        {
            child._widget.Color = child._defaultCol;
            if (child._label)
                child._label.EffectColor = child._labelCol;
        }
    }

    void Apply()
    {
        var color = target!.Color;
        // The weights add up to 1, so white gives 1 and black 0. A target of (0.5, 0.5, 0.5) gives
        // 0.5, which turns a child's red of 0.8 into 0.4.
        var light = 0.299f * color.R + 0.587f * color.G + 0.114f * color.B;
        foreach (var child in _children!)
        {
            if (!child._widget || !child._widget.Enabled)
                continue;
            if (inheritOnlyAlpha)
                child._widget.Alpha = color.A;
            else if (inheritGrayScale || inheritGrayScaleAndAlpha)
            {
                // Starts from the remembered colour, not the present one, or each change would
                // darken the widget further.
                child._widget.Color = Darken(child._defaultCol);
                if (child._label)
                    child._label.EffectColor = Darken(child._labelCol);
            }
            else
                child._widget.Color = color;
        }

        Color Darken(Color own) => new(own.R * light, own.G * light, own.B * light, inheritGrayScale ? own.A : color.A);
    }

    static bool IsNear(Color a, Color b)
    {
        var (r, g, bl, al) = (a.R - b.R, a.G - b.G, a.B - b.B, a.A - b.A);
        // A squared distance: colours less than 0.00001 apart count as the same.
        return r * r + g * g + bl * bl + al * al < 1e-10f;
    }
}
