/*
 * Meets a ray with a box by narrowing its range against three pairs of faces in turn;
 * SolidCollider.Cast hands over the ray in local space, relative to Center.
 */
using System.Numerics;

namespace Veylorn.Engine;

public sealed class BoxCollider : SolidCollider
{
    public Vector3 Size { get; set; } = Vector3.One;

    protected override float Meet(Vector3 from, Vector3 direction)
    {
        // Starting at 0 makes a ray from inside meet at 0.
        float enter = 0, leave = float.PositiveInfinity;
        for (var axis = 0; axis < 3; axis++)
        {
            var half = MathF.Abs(Size[axis]) / 2;
            if (MathF.Abs(direction[axis]) < 1e-9f)
            {
                if (MathF.Abs(from[axis]) > half)
                    return -1;
                continue;
            }
            float a = (-half - from[axis]) / direction[axis], b = (half - from[axis]) / direction[axis];
            enter = MathF.Max(enter, MathF.Min(a, b));
            leave = MathF.Min(leave, MathF.Max(a, b));
        }
        return enter <= leave ? enter : -1;
    }
}
