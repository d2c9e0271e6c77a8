using System.Numerics;

namespace Veylorn;

/// <summary>Something flat that floats over a resident. The nearer its resident, the higher it lies.</summary>
public abstract class Headquarters2DBase : Component, IComparable<Headquarters2DBase>
{
    const int DepthsOfEach = 20;

    /// <summary>How far the room's buttons reach down from the screen's upper edge: the VIP button is the lowest.</summary>
    const int Buttons = 134;

    int _nowOrder;

    public void SetOrder(int order)
    {
        if (order != _nowOrder)
            ChangeDepth((order - _nowOrder) * DepthsOfEach);
        _nowOrder = order;
    }

    /// <summary>Near the camera a head reaches up to the buttons. What floats over it gives way by its own height at most, and so stays at the head.</summary>
    protected static Vector3 BelowButtons(Vector3 at, float height) =>
        at with { Y = at.Y - Math.Clamp(at.Y + height - (UiRoot.Current!.Size.Y / 2 - Buttons), 0, height) };

    /// <summary>The farthest comes first.</summary>
    public int CompareTo(Headquarters2DBase? other) => other?.Object.LocalPosition.Z.CompareTo(Object.LocalPosition.Z) ?? 1;

    void ChangeDepth(int by) => Object.GetAllBelow<Widget>().ForEach(widget => widget.Depth += by);
}
