/*
 * Solves a quadratic for where the ray, in SolidCollider.Cast's local space, enters the sphere.
 */
using System.Numerics;

namespace Veylorn.Engine;

public sealed class SphereCollider : SolidCollider
{
    public float Radius { get; set; } = 0.5f;

    protected override float Meet(Vector3 from, Vector3 direction)
    {
        float a = direction.LengthSquared(), b = Vector3.Dot(from, direction), c = from.LengthSquared() - Radius * Radius;
        var root = b * b - a * c;
        // From inside, the nearer root would be negative and read as a miss.
        if (c <= 0)
            return 0;
        return root < 0 || a == 0 ? -1 : (-b - MathF.Sqrt(root)) / a;
    }
}
