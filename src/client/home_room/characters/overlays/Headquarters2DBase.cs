using System.Numerics;

namespace Veylorn;

/// <summary>Something flat that floats over a resident. The nearer its resident, the higher it lies.</summary>
public abstract class Headquarters2DBase : Component, IComparable<Headquarters2DBase>
{
    const int DepthsOfEach = 20;

    /// <summary>How far the room's buttons reach down from the screen's upper edge: below the room's name, below the VIP button, and between.</summary>
    const int Left = 112, Right = 134, Middle = 72;

    /// <summary>How far the first two reach in from their edges.</summary>
    const int LeftWidth = 210, RightWidth = 158;

    /// <summary>How far the day's present, below them, reaches in from the right edge.</summary>
    const int Present = 92;

    /// <summary>Left of the day's present, from the screen's middle.</summary>
    protected static float RightEnd => UiRoot.Current!.Size.X / 2 - Present;

    int _nowOrder;

    public void SetOrder(int order)
    {
        if (order != _nowOrder)
            ChangeDepth((order - _nowOrder) * DepthsOfEach);
        _nowOrder = order;
    }

    /// <summary>Near the camera a head reaches up to the buttons. What floats over it gives way by its own height at most, and so stays at the head.</summary>
    protected static Vector3 BelowButtons(Vector3 at, float width, float height)
    {
        var edge = UiRoot.Current!.Size / 2 - new Vector2(width / 2, 0);
        var buttons = at.X > edge.X - RightWidth ? Right : at.X < LeftWidth - edge.X ? Left : Middle;
        return at with { Y = at.Y - Math.Clamp(at.Y + height - (edge.Y - buttons), 0, height) };
    }

    /// <summary>How far something that reaches so high can lie to the left and to the right, and still beside the buttons.</summary>
    protected static (float Left, float Right) RoomAt(float top)
    {
        // What has just given way downwards touches their edge.
        var (half, below) = (UiRoot.Current!.Size.X / 2, UiRoot.Current.Size.Y / 2 - top + 1);
        return (below < Left ? LeftWidth - half : -half, below < Right ? half - RightWidth : RightEnd);
    }

    /// <summary>The farthest comes first.</summary>
    public int CompareTo(Headquarters2DBase? other) => other?.Object.LocalPosition.Z.CompareTo(Object.LocalPosition.Z) ?? 1;

    void ChangeDepth(int by) => Object.GetAllBelow<Widget>().ForEach(widget => widget.Depth += by);
}
