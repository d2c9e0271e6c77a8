using System.Numerics;

namespace Veylorn.Engine;

/// <summary>One finger on the screen; the left mouse button is finger 0. Places are pixels from the bottom left.</summary>
public sealed class Finger(int id)
{
    public int Id { get; } = id;
    public FingerPhase Phase { get; internal set; }
    public Vector2 Position { get; internal set; }
    public Vector2 Start { get; internal set; }

    /// <summary>How far it moved since the last frame.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Real seconds since it came down.</summary>
    public float Held => (float)(Time.RealNow - Since);

    /// <summary>The collider that it came down on, and that keeps it until it leaves.</summary>
    public Collider? Hit { get; internal set; }

    public bool IsDown => Phase is FingerPhase.Began or FingerPhase.Moved or FingerPhase.Stationary;

    /// <summary>What moves along with it.</summary>
    internal IDraggable? Follower;
    internal double Since;
    /// <summary>One of two that the mouse stands in for: it holds what it lies on, but presses and clicks nothing.</summary>
    internal bool IsTwin;
    /// <summary>It moved too far to be a tap.</summary>
    internal bool Dragging;
    /// <summary>Something moves along with it, so its release clicks nothing.</summary>
    internal bool Taken;
    /// <summary>It came down as the second half of a double click, and reaches nothing.</summary>
    internal bool IsUnmeant;
    internal bool Fresh;
}

public enum FingerPhase { Began, Moved, Stationary, Ended, Cancelled }
