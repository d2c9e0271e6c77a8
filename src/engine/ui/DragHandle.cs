using System.Numerics;

namespace Veylorn.Engine;

/// <summary>Drags another object by the collider on this one, or scrolls the scroll view on that object.</summary>
public class DragHandle : Component, IDraggable
{
    public SceneObject? Target { get; set; }

    /// <summary>How much it moves for each unit of the finger; 0 holds an axis.</summary>
    public Vector2 Factor { get; set; } = Vector2.One;

    /// <summary>The target's widgets never leave this panel's clip uncovered; null for no limit.</summary>
    public Panel? Bounds { get; set; }

    /// <summary>Hears each movement of the target.</summary>
    public Action? Moved { get; set; }

    public bool IsDragging { get; private set; }

    void IDraggable.Hold(bool down)
    {
        IsDragging = false;
        if (Target?.Get<ScrollView>() is IDraggable scroll)
            scroll.Hold(down);
    }

    bool IDraggable.Drag(Vector2 delta)
    {
        if (!Target)
            return false;
        if (Target.Get<ScrollView>() is IDraggable scroll)
            return scroll.Drag(delta);
        IsDragging = true;
        Target.LocalPosition += new Vector3(delta * Factor, 0);
        if (Bounds)
            Bounds.ConstrainToBounds(Target, instant: true);
        Moved?.Invoke();
        return true;
    }
}
