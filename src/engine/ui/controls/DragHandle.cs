using System.Numerics;

namespace Veylorn.Engine;

/// <summary>Drags another object by the collider on this one, or scrolls the scroll view on that object.</summary>
public class DragHandle : Component, IDraggable
{
    Vector2 _speed;
    bool _held;

    public SceneObject? Target { get; set; }

    /// <summary>How much it moves for each unit of the finger; 0 holds an axis.</summary>
    public Vector2 Factor { get; set; } = Vector2.One;

    /// <summary>The target's widgets never leave this panel's clip uncovered; null for no limit.</summary>
    public Panel? Bounds { get; set; }

    /// <summary>Where the target's place may be: left, bottom, right, top; null for anywhere.</summary>
    public Vector4? Area { get; set; }

    /// <summary>The target glides on when the finger leaves it in motion.</summary>
    public bool Coasts { get; set; }

    /// <summary>Ends the gliding, for whoever wants to move the target themselves.</summary>
    public void Stop() => _speed = Vector2.Zero;

    void IDraggable.Hold(bool down)
    {
        _held = down;
        if (down)
            Stop();
        if (Target?.Get<ScrollView>() is IDraggable scroll)
            scroll.Hold(down);
    }

    bool IDraggable.Drag(Vector2 delta)
    {
        if (!Target)
            return false;
        if (Target.Get<ScrollView>() is IDraggable scroll)
            return scroll.Drag(delta);
        if (Coasts && Time.RealDelta > 0)
            _speed = Vector2.Lerp(_speed, delta / Time.RealDelta, 0.67f);
        Move(Target, delta);
        return true;
    }

    protected internal override void OnLate()
    {
        if (_speed == Vector2.Zero || !Target)
            return;
        if (!_held)
            Move(Target, _speed * Time.RealDelta);
        // A finger that rests takes the speed out before it lets go.
        _speed *= _held ? 0.7f : MathF.Exp(-4 * Time.RealDelta);
        if (_speed.Length() < 10)
            Stop();
    }

    void Move(SceneObject target, Vector2 delta)
    {
        var place = target.LocalPosition.AsVector2() + delta * Factor;
        if (Area is { } area)
            place = Vector2.Clamp(place, new(area.X, area.Y), new(area.Z, area.W));
        target.LocalPosition = new(place, target.LocalPosition.Z);
        if (Bounds)
            Bounds.ConstrainToBounds(target);
    }
}
