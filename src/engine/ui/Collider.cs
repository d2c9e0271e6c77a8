using System.Numerics;

namespace Veylorn.Engine;

/// <summary>
/// The box in which an object takes touches. One without a listener still swallows them: that is how a backdrop
/// blocks everything behind it.
/// </summary>
public class Collider : Component
{
    public Vector3 Center { get; set; }
    public Vector3 Size { get; set; } = new(100, 100, 1);

    /// <summary>A tap ended here.</summary>
    public event Action? Clicked;

    /// <summary>A finger has rested here for <see cref="HoldSeconds"/>. Its release is then no tap.</summary>
    public event Action? Held;

    public const float HoldSeconds = 0.5f;

    /// <summary>A finger came down (true) or left.</summary>
    public event Action<bool>? Pressed;

    /// <summary>A held finger moved by so many UI units.</summary>
    public event Action<Vector2>? Dragged;

    /// <summary>A finger that began here is still down.</summary>
    public bool IsPressed => Presses > 0 && IsLive;

    /// <summary>Takes the size and place of a widget.</summary>
    public void Cover(Widget widget)
    {
        Center = new((widget.Min + widget.Max) / 2, 0);
        Size = new(widget.Size, 1);
    }

    /// <summary>Always covers what its panel shows, below everything in it: the gaps between the rows of a list.</summary>
    internal bool CoversPanel;

    internal int Presses, Order;

    internal Panel? Panel;
    internal Widget? Widget;

    /// <summary>The middle of the box as it is now.</summary>
    internal Vector3 Middle => CoversPanel && Panel is { Clips: true } panel ? new(panel.Clip.Center, 0) : Center;

    internal int Depth => CoversPanel ? int.MinValue : Widget?.Depth ?? 0;

    /// <summary>Whether a finger can do anything here now. See <see cref="IOpening"/>.</summary>
    internal bool IsReady => !(Object.GetAbove<IOpening>() is { } window ? window.IsOnItsWay : IsMoved);

    bool IsMoved
    {
        get
        {
            for (var at = Object; at is not null; at = at.Parent)
                foreach (var component in at.Components)
                    if (component is Tween { MovesWindow: true })
                        return true;
            return false;
        }
    }

    internal bool Contains(Vector3 world)
    {
        if (Panel is not null && Panel.ClipsOut(world) || !Matrix4x4.Invert(Object.ToWorld, out var toLocal))
            return false;
        var at = Vector3.Transform(world, toLocal);
        var (center, size) = CoversPanel && Panel is { Clips: true } panel ? panel.Clip : (new(Center.X, Center.Y), new(Size.X, Size.Y));
        return MathF.Abs(at.X - center.X) <= size.X / 2 && MathF.Abs(at.Y - center.Y) <= size.Y / 2;
    }

    internal override Component Copy()
    {
        var copy = (Collider)base.Copy();
        copy.Presses = 0;
        return copy;
    }

    internal bool TakesHold => Held is not null;
    internal bool HearsTaps => Clicked is not null || Pressed is not null;

    internal void Hold() => Held?.Invoke();

    /// <summary>Does what a tap does.</summary>
    public void Click() => Clicked?.Invoke();

    internal void Press(bool down)
    {
        Presses = Math.Max(0, Presses + (down ? 1 : -1));
        Pressed?.Invoke(down);
    }

    internal void Drag(Vector2 delta) => Dragged?.Invoke(delta);
}
