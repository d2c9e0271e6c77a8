/*
 * Converts between degrees and quaternions; From gives angles that ToRotation turns into the same
 * rotation, though not always those first put in: 100 about X comes back as 80, 180, 180.
 */
using System.Numerics;

namespace Veylorn.Engine;

/// <summary>Turns in degrees, as templates and the game's numbers give them.</summary>
public static class Angles
{
    const float ToRadians = MathF.PI / 180;

    public static Quaternion ToRotation(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * ToRadians, degrees.X * ToRadians, degrees.Z * ToRadians);

    public static Quaternion About(Vector3 axis, float degrees) =>
        Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), degrees * ToRadians);

    /// <summary>Each angle from 0 up to 360.</summary>
    public static Vector3 From(Quaternion q)
    {
        var sinX = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1);
        float y, z;
        if (MathF.Abs(sinX) > 0.99999f)
        {
            // With X at 90 or -90, Y and Z turn about one axis, so Y takes the whole turn.
            y = 2 * MathF.Atan2(q.Y, q.W);
            z = 0;
        }
        else
        {
            y = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            z = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }
        return new(Round(MathF.Asin(sinX)), Round(y), Round(z));
    }

    static float Round(float radians)
    {
        var degrees = radians / ToRadians;
        // -90 becomes 270, but a rounding error such as -0.00005 becomes 0, not nearly 360.
        return degrees < -0.0001f ? degrees + 360 : MathF.Max(0, degrees);
    }
}
