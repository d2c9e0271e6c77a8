using System.Runtime.CompilerServices;

namespace Veylorn.Art;

/// <summary>Bells, bars and drums with a pitch: tones that begin together and each fade in their time.</summary>
sealed record Struck(params Struck.Part[] Parts) : Instrument
{
    /// <param name="Ratio">To the key's pitch.</param>
    public readonly record struct Part(float Ratio, float Strength, float Seconds);

    /// <summary>How much of the stick is heard.</summary>
    public float Click { get; init; }

    /// <summary>Bars too short to ring stop when the hand does.</summary>
    public float Damp { get; init; } = 10;

    public override float Length(float seconds) => Math.Min(seconds + Damp, Parts.Max(static part => part.Seconds));

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public override void Play(Span<float> sound, float key, float seconds, float force, int seed)
    {
        var hertz = Curve.Hertz(key);
        foreach (var part in Parts)
        {
            if (hertz * part.Ratio > 18000)
                continue;
            var turns = hertz * part.Ratio / Curve.Rate;
            float sin = Curve.Sine(turns), cos = Curve.Sine(turns + 0.25), fall = Curve.Fall(part.Seconds);
            // Soft strokes wake the high tones least.
            var (x, y) = (0f, 0.4f * part.Strength * (part.Ratio > 1.5f ? force * force : force));
            (sin, cos) = (sin * fall, cos * fall);
            // Nobody hears the rest of it.
            foreach (ref var sample in sound[..Math.Min(sound.Length, (int)(part.Seconds * 1.3f * Curve.Rate))])
            {
                sample += x;
                (x, y) = (x * cos + y * sin, y * cos - x * sin);
            }
        }
        var chance = new Noise(seed);
        var (level, end) = (Click * force, Curve.Fall(0.02f));
        for (var i = 0; i < Math.Min(sound.Length, Curve.Rate / 40); i++, level *= end)
            sound[i] += chance.Next() * level;
        var held = (int)(seconds * Curve.Rate);
        var (quiet, damp) = (1f, Curve.Fall(Damp));
        if (Damp < 5)
            for (var i = held; i < sound.Length; i++)
                sound[i] *= quiet *= damp;
        Plucked.FadeOut(sound);
    }
}
