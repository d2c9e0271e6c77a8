using System.Runtime.CompilerServices;

namespace Veylorn.Art;

/// <summary>A string that is let go and runs through itself, duller each time.</summary>
sealed record Plucked : Instrument
{
    /// <summary>Seconds until the middle c is over; deeper strings ring longer.</summary>
    public float Ring { get; init; } = 2.5f;
    /// <summary>Seconds until it is silent once it is let go.</summary>
    public float Damp { get; init; } = 1.5f;
    /// <summary>0 for wool, 1 for wire.</summary>
    public float Bright { get; init; } = 0.5f;
    /// <summary>Where the finger is, as a share of the string.</summary>
    public float Place { get; init; } = 0.28f;

    public override float Length(float seconds) => Math.Min(seconds + Damp, Ring * 1.6f);

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public override void Play(Span<float> sound, float key, float seconds, float force, int seed)
    {
        var period = Curve.Rate / Curve.Hertz(key);
        // Each turn takes half a sample in the first filter; the second one makes up for the rest.
        var soft = 0.5f - 0.35f * Bright;
        var length = (int)(period - soft - 0.1f);
        var rest = period - soft - length;
        var tune = (1 - rest) / (1 + rest);
        var ring = Ring * Curve.Exp2((60 - key) / 24);
        var fall = Curve.Exp2(-9.966 * period / (ring * Curve.Rate));
        Span<float> line = stackalloc float[length];
        Pluck(line, force, new(seed));

        float last = 0, turned = 0, before = 0;
        int at = 0, held = (int)(seconds * Curve.Rate);
        var (level, damp) = (1f, Curve.Fall(Damp));
        for (var i = 0; i < sound.Length; i++)
        {
            var value = line[at];
            var dull = value + (last - value) * soft;
            last = value;
            turned = tune * (dull - turned) + before;
            before = dull;
            line[at] = turned * fall;
            if (++at == length)
                at = 0;
            if (i > held)
                level *= damp;
            sound[i] = value * level;
        }
        // The string leaves the finger within a millisecond, not at once.
        for (var i = 0; i < Math.Min(sound.Length, Curve.Rate / 1000); i++)
            sound[i] *= i * 1000f / Curve.Rate;
        FadeOut(sound);
    }

    /// <summary>The string's shape at the finger, with a little of its grain.</summary>
    void Pluck(Span<float> line, float force, Noise chance)
    {
        var mean = 0f;
        var peak = Math.Max(1, (int)(line.Length * Place));
        for (var i = 0; i < line.Length; i++)
        {
            var shape = i < peak ? (float)i / peak : 1 - (float)(i - peak) / (line.Length - peak);
            line[i] = shape * 1.5f + chance.Next() * Bright * 0.35f;
            mean += line[i] / line.Length;
        }
        foreach (ref var value in line)
            value = (value - mean) * force;
        // A soft finger rounds the edges.
        for (var pass = 0; pass < (int)(6 * (1 - Bright * force)); pass++)
            for (var i = 0; i < line.Length; i++)
                line[i] = (line[i] + line[(i + 1) % line.Length]) / 2;
    }

    internal static void FadeOut(Span<float> sound)
    {
        var length = Math.Min(sound.Length, Curve.Rate / 50);
        for (var i = 1; i <= length; i++)
            sound[^i] *= (float)i / length;
    }
}
