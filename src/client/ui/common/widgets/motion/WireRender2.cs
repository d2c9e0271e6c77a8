/*
 * Shifts the inner points of the base's line sideways in the XY plane by a sine wave whose height
 * grows with the distance between the ends.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A wavy line between two objects.</summary>
public sealed class WireRender2 : Wire
{
    public float m_Value = 1, m_WaveScale = 1;
    /// <summary>In degrees.</summary>
    public float m_WaveOffset;

    protected override void OnEnable() => OnFrame();
    protected override void OnDisable() => Get<LineRenderer>()?.Points.Clear();

    protected override Vector3 Aside(Vector3 way, float t)
    {
        var side = Vector3.Cross(way, Vector3.UnitZ);
        // A way along Z or of no length has no side, and normalizing a zero vector would give NaN.
        if (side.Length() <= 0.00001f)
            return default;
        return way.Length() * m_Value * MathF.Sin(float.DegreesToRadians(t * 180 * m_WaveScale + m_WaveOffset)) * Vector3.Normalize(side);
    }
}
