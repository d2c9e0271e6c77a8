/*
 * Blends alpha in a straight line from From to To, reading and writing it through Value, so both
 * look for a panel before a widget.
 */
namespace Veylorn.Engine;

/// <summary>Fades the panel on its object, or else the widget.</summary>
public class AlphaTween : Tween
{
    public float From { get; set; } = 1;
    public float To { get; set; } = 1;

    public float Value
    {
        // With neither on the object, reading gives 1 and writing does nothing.
        get => Get<Panel>()?.Alpha ?? Get<Widget>()?.Alpha ?? 1;
        set
        {
            if (Get<Panel>() is { } panel)
                panel.Alpha = value;
            else if (Get<Widget>() is { } widget)
                widget.Alpha = value;
        }
    }

    public override void SetStartToCurrent() => From = Value;
    public override void SetEndToCurrent() => To = Value;
    protected override void Apply(float factor, bool isFinished) => Value = From + (To - From) * factor;
}
