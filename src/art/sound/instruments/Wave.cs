namespace Veylorn.Art;

/// <summary>One turn of a steady tone, for each range of pitch with as many overtones as it has room for.</summary>
/// <param name="strength">Of each overtone; the first is the tone itself.</param>
sealed class Wave(Func<int, float> strength)
{
    public const int SizeBits = 11, Size = 1 << SizeBits;
    const int MostTones = 64;

    readonly float[]?[] _ranges = new float[32][];

    public float[] For(float hertz)
    {
        var (range, top) = (0, 24f);
        while (top < hertz && range < _ranges.Length - 1)
            (range, top) = (range + 1, top * 1.2599f);
        return _ranges[range] ??= Make(Math.Clamp((int)(17000 / top), 1, MostTones));
    }

    float[] Make(int tones)
    {
        var turn = new float[Size + 1];
        var power = 0f;
        for (var tone = 1; tone <= MostTones; tone++)
            power += strength(tone) * strength(tone);
        var gain = 0.35f / MathF.Sqrt(power);
        for (var tone = 1; tone <= tones; tone++)
            if (strength(tone) * gain is var loud and not 0)
                for (var i = 0; i <= Size; i++)
                    turn[i] += loud * Curve.Sine((double)i * tone / Size);
        return turn;
    }
}
