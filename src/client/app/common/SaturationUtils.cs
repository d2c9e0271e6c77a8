namespace Veylorn;

/// <summary>Turns the results of battle formulas into whole numbers that stop at the ends of their range. What is no number becomes 0.</summary>
public static class SaturationUtils
{
    public static int Add(int a, int b) => CastToInt((long)a + b);

    public static int FloorToInt(double value) => CastToInt(Math.Floor(value));
    public static int CeilToInt(double value) => CastToInt(Math.Ceiling(value));

    /// <summary>Halves go to the even neighbour.</summary>
    public static int RoundToInt(double value) => CastToInt(Math.Round(value, MidpointRounding.ToEven));

    // The runtime's own conversion clamps, and takes NaN for 0.
    public static int CastToInt(double value) => (int)value;
    public static int CastToInt(long value) => (int)Math.Clamp(value, int.MinValue, int.MaxValue);
}
