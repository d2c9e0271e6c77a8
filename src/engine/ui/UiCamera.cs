using System.Numerics;

namespace Veylorn.Engine;

/// <summary>Lets the player touch what the camera on the same object shows. Switch it off to block its layers.</summary>
public class UiCamera : Component
{
    Camera? _camera;

    public Camera Camera => _camera ??= Object.GetOrAdd<Camera>();

    /// <summary>The collider that the last finger to come down met, on any camera; null when it met none.</summary>
    public static Collider? LastHit { get; internal set; }

    /// <summary>Where in the world that finger came down.</summary>
    public static Vector3 LastPoint { get; internal set; }

    /// <summary>The topmost collider under a point of the screen, and that point in the world.</summary>
    internal Collider? HitTest(Vector2 screen, out Vector3 world)
    {
        world = Camera.ScreenToWorld(new(screen, 0));
        var ray = Camera.ScreenRay(screen);
        Collider? top = null;
        var reached = 0f;
        foreach (var collider in Ui.Colliders)
        {
            if (!collider.IsLive || !Camera.Sees(collider.Object.Layer))
                continue;
            var distance = Camera.Orthographic ? 0 : DistanceTo(collider.Object, ray);
            if (!(distance >= 0) || top is not null && !IsAbove(collider, top, reached - distance))
                continue;
            var point = Camera.Orthographic ? world : ray.At(distance);
            if (collider.Contains(point))
                (top, reached, world) = (collider, distance, point);
        }
        return top;
    }

    /// <summary>In perspective each collider is met at its own distance. No number where the ray runs past.</summary>
    static float DistanceTo(SceneObject node, Ray ray)
    {
        var distance = Vector3.Dot(node.Position - ray.Origin, node.Forward) / Vector3.Dot(ray.Direction, node.Forward);
        return float.IsFinite(distance) ? distance : float.NaN;
    }

    /// <summary>As it is seen: panels are painted by their depths, however far away, and what stands outside them hides what is behind it.</summary>
    static bool IsAbove(Collider a, Collider b, float nearer)
    {
        var across = Panel.Compare(a.Panel, b.Panel);
        if (across != 0)
            return across > 0;
        if (a.Panel is null && nearer != 0)
            return nearer > 0;
        return a.Depth != b.Depth ? a.Depth > b.Depth : a.Order > b.Order;
    }
}
