using System.Numerics;

namespace Veylorn.Engine;

/// <summary>Moves with a finger that came down on it or on something below it.</summary>
public interface IDraggable
{
    /// <summary>A finger came down or left.</summary>
    void Hold(bool down);

    /// <summary>The finger moved by so many UI units.</summary>
    /// <returns>Whether the finger is now moving something, and so no longer taps.</returns>
    bool Drag(Vector2 delta);
}
