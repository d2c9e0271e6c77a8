using System.Numerics;

namespace Veylorn.Engine;

/// <summary>Shows how much of something is seen and where; the player can drag it.</summary>
public class ScrollBar : Component, IDraggable
{
    const float ShortestThumb = 16;

    float _value, _size = 1, _finger, _length;

    /// <summary>The thumb.</summary>
    public Widget? Foreground { get; set; }

    /// <summary>What the thumb moves in; the widget on the bar's own object unless set.</summary>
    public Widget? Background { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>Hears of every new value.</summary>
    public event Action<float>? Changed;

    /// <summary>From 0 at the top or left to 1.</summary>
    public float Value
    {
        get => _value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (_value == value)
                return;
            _value = value;
            ForceUpdate();
            Changed?.Invoke(value);
        }
    }

    /// <summary>The thumb's share of the bar.</summary>
    public float BarSize
    {
        get => _size;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (_size == value)
                return;
            _size = value;
            ForceUpdate();
        }
    }

    /// <summary>Where everything is in view there is nothing to drag, and the bar isn't seen.</summary>
    public bool IsNeeded
    {
        set
        {
            foreach (var widget in (ReadOnlySpan<Widget?>)[Frame, Foreground])
                if (widget)
                    widget.Enabled = value;
        }
    }

    /// <summary>Puts the thumb where it belongs.</summary>
    public void ForceUpdate()
    {
        if (Frame is not { } frame || !Foreground)
            return;
        var length = _length = LengthOf(frame);
        var thumb = ThumbIn(length);
        var start = (length - thumb) * _value;
        var share = Foreground.Pivot.Share();
        if (Vertical)
        {
            Foreground.Height = (int)thumb;
            Place(y: frame.Max.Y - start - thumb * (1 - share.Y));
        }
        else
        {
            Foreground.Width = (int)thumb;
            Place(x: frame.Min.X + start + thumb * share.X);
        }
    }

    float LengthOf(Widget frame)
    {
        frame.UpdateAnchors();
        return Vertical ? frame.Height : frame.Width;
    }

    float ThumbIn(float length) => Math.Max(length * _size, Math.Min(length, ShortestThumb));

    Widget? Frame => Background ? Background : Get<Widget>();

    void Place(float? x = null, float? y = null)
    {
        var at = Foreground!.Object.LocalPosition;
        Foreground.Object.LocalPosition = new(x ?? at.X, y ?? at.Y, at.Z);
    }

    protected internal override void OnStart() => ForceUpdate();

    protected internal override void OnLate()
    {
        // A bar that is tied to a window's edges grows with it.
        if (Frame is { } frame && LengthOf(frame) != _length)
            ForceUpdate();
    }

    void IDraggable.Hold(bool down) => _finger = _value;

    bool IDraggable.Drag(Vector2 delta)
    {
        if (Frame is not { } frame)
            return false;
        var length = LengthOf(frame);
        var room = length - ThumbIn(length);
        // The finger may go beyond the end; the thumb waits there until it is back.
        if (room > 0)
            Value = _finger += (Vertical ? -delta.Y : delta.X) / room;
        return true;
    }
}
