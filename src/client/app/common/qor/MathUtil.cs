using System.Numerics;

namespace Qor;

public static class MathUtil
{
    /// <summary>Unlike the runtime's own, accepts crossed limits, and gives the lower one for what is no number.</summary>
    public static T Clamp<T>(T val, T min, T max) where T : IComparable<T> =>
        val.CompareTo(min) < 0 ? min : val.CompareTo(max) <= 0 ? val : max;

    /// <summary>Eased interpolation; without slopes at the ends it is the smooth step.</summary>
    public static float Hermite(float p0, float p1, float rate, float t1 = 0, float t2 = 0)
    {
        var h = Ease(rate, t1, t2);
        return h * p1 + (1 - h) * p0;
    }

    /// <inheritdoc cref="Hermite(float, float, float, float, float)"/>
    public static Vector3 Hermite(Vector3 p0, Vector3 p1, float rate, float t1 = 0, float t2 = 0)
    {
        var h = Ease(rate, t1, t2);
        return h * p1 + (1 - h) * p0;
    }

    static float Ease(float rate, float t1, float t2)
    {
        var r = Clamp(rate, 0, 1);
        return r * r * (3 - 2 * r) + r * (r - 1) * (r - 1) * t1 + r * r * (r - 1) * t2;
    }

    /// <summary>The rotation that looks along the matrix's forward axis, with its up axis above.</summary>
    public static Quaternion QuaternionFromMatrix(in Matrix4x4 m)
    {
        var forward = Vector3.Normalize(new(m.M31, m.M32, m.M33));
        var right = Vector3.Normalize(Vector3.Cross(new(m.M21, m.M22, m.M23), forward));
        var up = Vector3.Cross(forward, right);
        return Quaternion.CreateFromRotationMatrix(new(
            right.X, right.Y, right.Z, 0,
            up.X, up.Y, up.Z, 0,
            forward.X, forward.Y, forward.Z, 0,
            0, 0, 0, 1));
    }
}
