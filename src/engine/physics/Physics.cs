namespace Veylorn.Engine;

/// <summary>Rays against the colliders of the scene. There are no bodies that fall or push.</summary>
public static class Physics
{
    public const int UsualLayers = ~(1 << Layers.IgnoreRays);

    /// <summary>Fills the buffer with what the ray meets, in no order, and answers how many there are.</summary>
    public static int Cast(in Ray ray, Span<RayHit> hits, float reach = float.PositiveInfinity, int layers = UsualLayers)
    {
        var count = 0;
        foreach (var collider in SolidCollider.All)
        {
            if (count == hits.Length)
                break;
            if ((layers >> collider.Object.Layer & 1) != 0 && collider.Cast(ray, out var hit, reach))
                hits[count++] = hit;
        }
        return count;
    }

    /// <summary>The nearest collider that the ray meets.</summary>
    public static bool Cast(in Ray ray, out RayHit nearest, float reach = float.PositiveInfinity, int layers = UsualLayers)
    {
        nearest = default;
        foreach (var collider in SolidCollider.All)
            if ((layers >> collider.Object.Layer & 1) != 0 && collider.Cast(ray, out var hit, reach))
                (nearest, reach) = (hit, hit.Distance);
        return nearest.Collider is not null;
    }
}
