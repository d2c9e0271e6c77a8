/*
 * Tests number helpers: conversions and sums that stop at the limits of int instead of wrapping,
 * an ease between two values, a Hermite curve, and the rotation taken out of a matrix. Each test
 * computes its expectation independently of the helper.
 */
using System.Numerics;
using Qor;

namespace Veylorn.Tests;

public class NumberTests
{
    /// <summary>
    /// 2.5 and 3.5 show that halves round to the even neighbour, giving 2 and 4, while the cast
    /// cuts towards zero. NaN becomes 0.
    /// </summary>
    [Theory]
    [InlineData(2.5, 2, 3, 2, 2)]
    [InlineData(3.5, 3, 4, 4, 3)]
    [InlineData(-2.5, -3, -2, -2, -2)]
    [InlineData(-0.5, -1, 0, 0, 0)]
    [InlineData(-1.9, -2, -1, -2, -1)]
    [InlineData(1e30, int.MaxValue, int.MaxValue, int.MaxValue, int.MaxValue)]
    [InlineData(-3e9, int.MinValue, int.MinValue, int.MinValue, int.MinValue)]
    [InlineData(double.PositiveInfinity, int.MaxValue, int.MaxValue, int.MaxValue, int.MaxValue)]
    [InlineData(double.NegativeInfinity, int.MinValue, int.MinValue, int.MinValue, int.MinValue)]
    [InlineData(double.NaN, 0, 0, 0, 0)]
    public void Formula_results_stop_at_the_ends(double value, int floor, int ceiling, int round, int cast) =>
        Assert.Equal((floor, ceiling, round, cast),
            (SaturationUtils.FloorToInt(value), SaturationUtils.CeilToInt(value), SaturationUtils.RoundToInt(value), SaturationUtils.CastToInt(value)));

    /// <summary>
    /// 4294967296 is 2 to the power of 32, whose lower 32 bits are zero, so a plain cast would give
    /// 0 instead of the maximum.
    /// </summary>
    [Fact]
    public void Sums_stop_at_the_ends() =>
        Assert.Equal([int.MaxValue, int.MinValue, -2, int.MaxValue],
            [SaturationUtils.Add(int.MaxValue, 1), SaturationUtils.Add(int.MinValue, -1), SaturationUtils.Add(-5, 3), SaturationUtils.CastToInt(4294967296L)]);

    /// <summary>
    /// At 0.25 the weight is 3 × 0.0625 − 2 × 0.015625 = 0.15625, times 10. A rate above 1 stays at
    /// the end.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 5)]
    [InlineData(2, 10)]
    [InlineData(0.25f, 1.5625f)]
    [InlineData(float.NaN, 0)]
    public void Eases_between_two_values(float rate, float expected) => Assert.Equal(expected, MathUtil.Hermite(0, 10, rate), 5);

    [Fact]
    public void A_curve_meets_its_ends_and_goes_on_straight()
    {
        Vector3 start = new(1, 0, 0), leave = new(0, 4, 0), end = new(5, 2, 0), arrive = new(8, 0, 2);
        var curve = new HermiteCurve(start, leave, end, arrive);
        // Halfway, both ends weigh a half and the tangents an eighth, the arriving one negative.
        // Beyond 1 the curve stays at its end, unless false lets it go on along the tangent.
        Assert.Equal([start, end, end, (start + end) / 2 + (leave - arrive) / 8], [curve.GetPos(0), curve.GetPos(1), curve.GetPos(1.5f), curve.GetPos(0.5f)]);
        Assert.Equal([end + arrive / 2, start - leave], [curve.GetPos(1.5f, false), curve.GetPos(-1, false)]);
        Assert.Equal([leave, arrive], [curve.GetTangent(0), curve.GetTangent(1)]);

        var middle = curve.GetPos(0.5f);
        // The end itself moves at once, but points between use the old coefficients until
        // UpdateCoefs is called.
        curve.SetEndPos(Vector3.Zero);
        Assert.Equal([Vector3.Zero, middle], [curve.GetPos(1), curve.GetPos(0.5f)]);
        curve.UpdateCoefs();
        Assert.NotEqual(middle, curve.GetPos(0.5f));
    }

    [Fact]
    public void A_matrix_gives_its_rotation_back()
    {
        var turn = Quaternion.CreateFromYawPitchRoll(0.5f, -0.3f, 1.2f);
        var found = MathUtil.QuaternionFromMatrix(Matrix4x4.CreateScale(3) * Matrix4x4.CreateFromQuaternion(turn));
        // A quaternion and its negative are the same turn, so the sign is dropped; the scale of 3
        // must not disturb the result.
        Assert.Equal(1, MathF.Abs(Quaternion.Dot(turn, found)), 4);
    }
}
