namespace Veylorn.Engine;

/// <summary>The one generator that the whole game draws from, so that a test can set its seed.</summary>
public static class Rng
{
    static Random _random = new();

    public static void Seed(int seed) => _random = new Random(seed);

    /// <summary>A seed for the so-manieth time of something. Unlike a string's hash code it is the same in every process.</summary>
    public static int SeedOf(string what, int time) => what.Append((char)time).Append('.').Aggregate(17, static (sum, letter) => unchecked((sum ^ letter) * 16777619));

    /// <summary>A whole number from <paramref name="from"/> up to, not including, <paramref name="to"/>; <paramref name="from"/> when there is none.</summary>
    public static int Range(int from, int to) => to <= from ? from : _random.Next(from, to);

    /// <summary>A number between the two, both included.</summary>
    public static float Range(float from, float to) => from + (to - from) * Value;

    public static void Shuffle<T>(T[] items) => _random.Shuffle(items);

    /// <summary>A number from 0 to 1, both included.</summary>
    public static float Value => _random.Next(0, 1 << 24) / (float)((1 << 24) - 1);
}
