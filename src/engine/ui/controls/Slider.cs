using System.Numerics;

namespace Veylorn.Engine;

/// <summary>A value from 0 to 1 that the player sets by touch, or that only shows how far something is.</summary>
public class Slider : Component, IDraggable
{
    float _value, _finger;

    /// <summary>The part of the bar up to the value: a filled sprite fills, any other widget is made as wide.</summary>
    public Widget? Fill { get; set; }

    /// <summary>Stands at the value.</summary>
    public Widget? Thumb { get; set; }

    /// <summary>So many positions between the ends, both included; 0 for any.</summary>
    public int Steps { get; set; }

    /// <summary>Called with each new value, and once when the slider first comes to life.</summary>
    public List<Action<float>> Changes { get; set; } = [];

    public float Value
    {
        get => _value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (Steps > 1)
                value = MathF.Round(value * (Steps - 1)) / (Steps - 1);
            if (_value == value)
                return;
            _value = value;
            Show();
            Report();
        }
    }

    void Report()
    {
        foreach (var listener in Changes.ToArray())
            listener(_value);
    }

    void Show()
    {
        if (Get<Widget>() is not { } frame)
            return;
        if (Fill is Sprite { Kind: SpriteKind.Filled } filled)
            filled.FillAmount = _value;
        else if (Fill)
            Fill.Width = (int)(frame.Width * _value);
        if (Thumb)
            Thumb.Object.LocalPosition = Thumb.Object.LocalPosition with { X = frame.Min.X + frame.Width * _value };
    }

    protected internal override void OnStart()
    {
        Show();
        Report();
    }

    void IDraggable.Hold(bool down)
    {
        if (down && Get<Widget>() is { Width: > 0 } frame)
            Value = _finger = (Object.ToLocal(UiCamera.LastPoint).X - frame.Min.X) / frame.Width;
    }

    bool IDraggable.Drag(Vector2 delta)
    {
        // Steps round the value; the finger's own place is kept apart, so that small movements add up.
        if (Get<Widget>() is { Width: > 0 } frame)
            Value = _finger += delta.X / frame.Width;
        return true;
    }
}
