using System.Numerics;

namespace Veylorn.Engine;

/// <summary>A half line; its direction has length 1.</summary>
public readonly record struct Ray
{
    public Ray(Vector3 origin, Vector3 direction) => (Origin, Direction) = (origin, Vector3.Normalize(direction));

    public Vector3 Origin { get; }
    public Vector3 Direction { get; }

    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>Where it meets an endless plane, if it does.</summary>
    public bool Meets(Plane plane, out float distance)
    {
        var slope = Vector3.Dot(plane.Normal, Direction);
        distance = MathF.Abs(slope) < 1e-6f ? -1 : -(Vector3.Dot(plane.Normal, Origin) + plane.D) / slope;
        return distance >= 0;
    }
}
