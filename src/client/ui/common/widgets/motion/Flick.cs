using System.Numerics;

namespace Veylorn;

/// <summary>Tells once for each drag that a finger which came down on an area has moved sideways.</summary>
public sealed class Flick : Component
{
    const float Distance = 10;

    float? _start;

    /// <summary>1 to the right, -1 to the left.</summary>
    public event Action<int>? Flicked;

    protected override void OnEnable() => Gestures.Listen(this, dragBegin: OnDragBegin, dragMove: OnDragMove);

    void OnDragBegin(int finger, Vector2 position, Vector2 start) =>
        _start = Object.GetAllBelow<Collider>(inactive: false).Exists(static area => area.IsPressed) ? position.X : null;

    void OnDragMove(int finger, Vector2 position, Vector2 delta)
    {
        if (position.X - _start is not { } way || Math.Abs(way) <= Distance)
            return;
        _start = null;
        Flicked?.Invoke(Math.Sign(way));
    }
}
