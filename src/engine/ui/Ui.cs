using System.Numerics;

namespace Veylorn.Engine;

/// <summary>All of the interface that is in the scene: what the screen draws and what a finger can meet.</summary>
public static class Ui
{
    static readonly List<Panel> Ordered = [];
    /// <summary>The same with outer panels before those in them, which take over alpha and clip.</summary>
    static readonly List<Panel> Nested = [];
    static readonly List<Collider> Touchable = [];
    static readonly List<UiCamera> Cameras = [];
    static int _seen = -1;

    /// <summary>The live panels from the undermost to the topmost, as of the last <see cref="Refresh"/>.</summary>
    public static IReadOnlyList<Panel> Panels => Ordered;

    internal static IReadOnlyList<Collider> Colliders => Touchable;

    /// <summary>The topmost collider under a point of the screen, through the uppermost camera that has one.</summary>
    public static Collider? HitTest(Vector2 screen) => HitTest(screen, out _);

    internal static Collider? HitTest(Vector2 screen, out Vector3 world)
    {
        world = default;
        Collect();
        foreach (var panel in Nested)
            panel.Place();
        foreach (var camera in Cameras)
            if (camera.IsLive && camera.HitTest(screen, out world) is { } hit)
                return hit;
        return null;
    }

    /// <summary>Brings all batches up to date. Runs at the end of each frame, just before it is drawn.</summary>
    public static void Refresh()
    {
        Collect();
        foreach (var panel in Nested)
            panel.Refresh();
        // Depths may change at any time; a sorted list costs one look at each neighbour.
        for (var i = 1; i < Ordered.Count; i++)
            if (Panel.Compare(Ordered[i - 1], Ordered[i]) > 0)
            {
                Ordered.Sort(Panel.Compare);
                break;
            }
    }

    static void Collect()
    {
        if (_seen == World.Structure)
            return;
        _seen = World.Structure;
        Ordered.Clear();
        Touchable.Clear();
        Cameras.Clear();
        foreach (var child in World.Top.Children)
            if (child.IsLive)
                Collect(child, null, null);
        foreach (var panel in Ordered)
            panel.EndEntering();
        Nested.Clear();
        Nested.AddRange(Ordered);
        Cameras.Sort(static (a, b) => b.Camera.Depth.CompareTo(a.Camera.Depth));
    }

    static void Collect(SceneObject at, Panel? panel, Widget? above)
    {
        var components = at.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is Panel own)
            {
                own.Enter(panel, above, Ordered.Count);
                Ordered.Add(panel = own);
                above = null;
                break;
            }
        Widget? widget = null;
        for (var i = 0; i < components.Count; i++)
            switch (components[i])
            {
                case Widget found:
                    panel?.Enter(found, above);
                    widget = found;
                    break;
                case Collider collider:
                    (collider.Panel, collider.Order) = (panel, Touchable.Count);
                    collider.Widget = at.GetBelow<Widget>() ?? above;
                    Touchable.Add(collider);
                    break;
                case UiCamera camera:
                    Cameras.Add(camera);
                    break;
            }
        above = widget ?? above;
        var children = at.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i].IsLive)
                Collect(children[i], panel, above);
    }

    internal static void Reset()
    {
        _seen = -1;
        Ordered.Clear();
        Nested.Clear();
        Touchable.Clear();
        Cameras.Clear();
        UiCamera.LastHit = null;
    }
}
