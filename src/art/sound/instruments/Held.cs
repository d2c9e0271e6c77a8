using System.Runtime.CompilerServices;

namespace Veylorn.Art;

/// <summary>Wind, strings, voices: tones that last as long as they are held, and are brighter the louder they get.</summary>
sealed record Held(Wave Soft, Wave Bright) : Instrument
{
    const int Block = 64;

    public float Attack { get; init; } = 0.05f;
    public float Release { get; init; } = 0.15f;
    /// <summary>What is left of the first strength while the note is held, and how many seconds it takes to get there.</summary>
    public float Sustain { get; init; } = 0.85f;
    public float Decay { get; init; } = 0.4f;
    /// <summary>In half tones.</summary>
    public float Vibrato { get; init; }
    /// <summary>In half tones: how far below a note begins, as lips and fingers do.</summary>
    public float Scoop { get; init; }
    /// <summary>How much air is heard beside the tone.</summary>
    public float Breath { get; init; }
    /// <summary>Players of one note, a little out of tune with each other.</summary>
    public int Players { get; init; } = 1;
    /// <summary>In half tones, from the lowest player to the highest.</summary>
    public float Spread { get; init; } = 0.16f;
    /// <summary>In half tones: how far off the whole instrument is.</summary>
    public float Off { get; init; }

    /// <summary>Each player of an ensemble sits somewhere else.</summary>
    public override IEnumerable<Instrument> Seats() => Players == 1 ? [this]
        : from player in Enumerable.Range(0, Players)
          let side = (float)player / (Players - 1) - 0.5f
          select this with { Players = 1, Off = side * Spread, Pan = Pan + side * 0.9f, Gain = Gain / MathF.Sqrt(Players) };

    public override float Length(float seconds) => seconds + Release;

    public override void Play(Span<float> sound, float key, float seconds, float force, int seed)
    {
        var chance = new Noise(seed);
        for (var player = 0; player < Players; player++)
        {
            var off = Players == 1 ? Off : ((float)player / (Players - 1) - 0.5f) * Spread;
            Play(sound, Curve.Hertz(key + off), seconds, force / MathF.Sqrt(Players), force, chance.Next() * 0.5f + 0.5f);
        }
        if (Breath > 0)
            Blow(sound, Curve.Hertz(key), seconds, force * Breath, chance);
    }

    float Strength(float time, float seconds)
    {
        var level = time < Attack ? time / Attack : 1 - (1 - Sustain) * Math.Min(1, (time - Attack) / Decay);
        // A note that ends within its attack goes on from where it got to.
        if (time > seconds)
            level = Math.Min(level, Sustain + (1 - Sustain) * Math.Max(0, 1 - seconds / Decay)) * Math.Max(0, 1 - (time - seconds) / Release);
        return level * level * (3 - 2 * level);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    unsafe void Play(Span<float> sound, float hertz, float seconds, float gain, float force, float start)
    {
        // A turn of the wave is the whole range of the phase, which comes round by itself.
        const int shareBits = 32 - Wave.SizeBits;
        const float share = 1f / (1 << shareBits);
        var phase = (uint)(start * uint.MaxValue);
        float level = 0, light = 0;
        fixed (float* soft = Soft.For(hertz), bright = Bright.For(hertz), samples = sound)
            for (var from = 0; from < sound.Length; from += Block)
            {
                var time = (float)from / Curve.Rate;
                var next = Strength(time + (float)Block / Curve.Rate, seconds);
                var levelStep = (next * gain - level) / Block;
                var lightStep = (Math.Min(1, next * force) - light) / Block;
                var off = Vibrato * Math.Min(1, time * 2) * Curve.Sine(time * (4.9 + 0.8 * start) + start) - Scoop * Math.Max(0, 1 - time * 14);
                var step = (uint)(hertz * (1 + off * 0.0595f) * (4294967296.0 / Curve.Rate));
                var end = Math.Min(from + Block, sound.Length);
                for (var i = from; i < end; i++)
                {
                    var at = phase >> shareBits;
                    var rest = (phase & (1 << shareBits) - 1) * share;
                    var dark = soft[at] + (soft[at + 1] - soft[at]) * rest;
                    var clear = bright[at] + (bright[at + 1] - bright[at]) * rest;
                    samples[i] += (dark + (clear - dark) * light) * level;
                    level += levelStep;
                    light += lightStep;
                    phase += step;
                }
            }
    }

    void Blow(Span<float> sound, float hertz, float seconds, float gain, Noise chance)
    {
        var turn = Math.Min(0.9f, 2 * hertz * MathF.Tau / Curve.Rate);
        float low = 0, band = 0, level = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            if (i % Block == 0)
                level = Strength((float)i / Curve.Rate, seconds) * gain;
            low += turn * band;
            band += turn * (chance.Next() - low - 0.5f * band);
            sound[i] += band * level;
        }
    }
}
