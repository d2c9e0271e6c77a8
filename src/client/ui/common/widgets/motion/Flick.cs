using System.Numerics;

namespace Veylorn;

/// <summary>Tells once for each drag that a finger which came down on something in it has moved sideways. That finger then taps nothing.</summary>
public sealed class Flick : Component, IDraggable
{
    const float Distance = 10;

    float? _way;

    /// <summary>1 to the right, -1 to the left.</summary>
    public event Action<int>? Flicked;

    void IDraggable.Hold(bool down) => _way = down ? 0 : null;

    bool IDraggable.Drag(Vector2 delta)
    {
        _way += delta.X;
        if (_way is not { } way || Math.Abs(way) <= Distance)
            return false;
        _way = null;
        Flicked?.Invoke(Math.Sign(way));
        return true;
    }
}
