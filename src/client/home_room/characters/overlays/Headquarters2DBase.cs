namespace Veylorn;

/// <summary>Something flat that floats over a resident. The nearer its resident, the higher it lies.</summary>
public abstract class Headquarters2DBase : Component, IComparable<Headquarters2DBase>
{
    const int DepthsOfEach = 20;

    int _nowOrder;

    public void SetOrder(int order)
    {
        if (order != _nowOrder)
            ChangeDepth((order - _nowOrder) * DepthsOfEach);
        _nowOrder = order;
    }

    /// <summary>The farthest comes first.</summary>
    public int CompareTo(Headquarters2DBase? other) => other?.Object.LocalPosition.Z.CompareTo(Object.LocalPosition.Z) ?? 1;

    void ChangeDepth(int by) => Object.GetAllBelow<Widget>().ForEach(widget => widget.Depth += by);
}
