using System.Numerics;

namespace Veylorn.Engine;

/// <summary>A box around something; empty until a point is in it.</summary>
public record struct Bounds(Vector3 Min, Vector3 Max)
{
    public static readonly Bounds Empty = new(new(float.MaxValue), new(float.MinValue));

    public readonly bool IsEmpty => Min.X > Max.X;
    public readonly Vector3 Size => IsEmpty ? Vector3.Zero : Max - Min;
    public readonly Vector3 Center => IsEmpty ? Vector3.Zero : (Min + Max) / 2;

    public readonly Bounds With(Vector3 point) => new(Vector3.Min(Min, point), Vector3.Max(Max, point));

    /// <summary>
    /// The box around all widgets of a subtree, right at once after any change. Clipped content counts with its clip.
    /// </summary>
    /// <param name="within">Whose space the answer is in; the root's own when not given.</param>
    public static Bounds Of(SceneObject root, SceneObject? within = null, bool inactive = false)
    {
        var bounds = Empty;
        if (root && root.PlaceIn(within ?? root) is { } place)
            Add(ref bounds, root, root, place, inactive);
        return bounds;
    }

    /// <param name="place">From the object's space to the answer's.</param>
    static void Add(ref Bounds bounds, SceneObject at, SceneObject root, in Matrix4x4 place, bool inactive)
    {
        if (at != root && at.Get<Panel>() is { Clips: true } panel)
        {
            var (center, size) = (panel.Clip.Center, panel.Clip.Size / 2);
            Add(ref bounds, center - size, center + size, place);
            return;
        }
        foreach (var component in at.Components)
            if (component is Widget { Width: > 0, Height: > 0 } widget && (widget.Enabled || inactive))
                Add(ref bounds, widget.Min, widget.Max, place);
        foreach (var child in at.Children)
            if (child.Active || inactive)
                Add(ref bounds, child, root, child.ToParent * place, inactive);
    }

    static void Add(ref Bounds bounds, Vector2 min, Vector2 max, in Matrix4x4 place) =>
        bounds = bounds.With(Vector3.Transform(new(min, 0), place)).With(Vector3.Transform(new(max, 0), place))
            .With(Vector3.Transform(new(min.X, max.Y, 0), place)).With(Vector3.Transform(new(max.X, min.Y, 0), place));
}
