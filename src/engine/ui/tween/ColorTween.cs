/*
 * Blends the widget's colour from From to To; Value is the one way to it, for taking over the
 * present colour as well as for showing the next.
 */
namespace Veylorn.Engine;

/// <summary>Changes the colour of the widget on its object.</summary>
public class ColorTween : Tween
{
    public Color From { get; set; } = Color.White;
    public Color To { get; set; } = Color.White;

    Color Value
    {
        get => Get<Widget>()?.Color ?? Color.White;
        set
        {
            // Without a widget this does nothing, and reading gives white.
            if (Get<Widget>() is { } widget)
                widget.Color = value;
        }
    }

    public override void SetStartToCurrent() => From = Value;
    public override void SetEndToCurrent() => To = Value;
    protected override void Apply(float factor, bool isFinished) => Value = Color.Lerp(From, To, factor);
}
