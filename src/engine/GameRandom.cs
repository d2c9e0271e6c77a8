namespace Veylorn.Engine;

/// <summary>The one source of chance. Whoever seeds it decides every draw that follows, on the main thread.</summary>
public static class GameRandom
{
    static Random _random = new();

    public static void Seed(int seed) => _random = new Random(seed);

    /// <summary>From <paramref name="min"/> up to but not including <paramref name="max"/>.</summary>
    public static int Range(int min, int max) => _random.Next(min, max);

    /// <summary>Both ends can come.</summary>
    public static float Range(float min, float max) => min + (max - min) * (_random.Next(0x1000001) / (float)0x1000000);
}
