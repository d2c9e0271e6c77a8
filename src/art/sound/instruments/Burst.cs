using System.Runtime.CompilerServices;

namespace Veylorn.Art;

/// <summary>Drums, blows and wind: a tone that glides and noise that moves through the bands, each with an end of its own.</summary>
sealed record Burst : Instrument
{
    const int Block = 32;

    public float Tone { get; init; }
    public float ToneSeconds { get; init; } = 0.2f;
    /// <summary>Hertz at the start and at the end.</summary>
    public (float From, float To) Pitch { get; init; } = (200, 60);
    /// <summary>0 a pure tone, 1 a rough one.</summary>
    public float Edge { get; init; }
    /// <summary>How fast the tone trembles, and by how much of its pitch.</summary>
    public (float Hertz, float Depth) Tremble { get; init; }

    public float Air { get; init; }
    public float AirSeconds { get; init; } = 0.2f;
    public (float From, float To) Band { get; init; } = (2000, 2000);
    /// <summary>1 lets much through, 0.1 nearly whistles.</summary>
    public float Width { get; init; } = 1;

    /// <summary>Seconds until it is loudest.</summary>
    public float Attack { get; init; } = 0.001f;

    /// <summary>Pitches reach their end after this share of the time.</summary>
    public float Glide { get; init; } = 1;

    public override float Length(float seconds) => Attack + Math.Max(Tone > 0 ? ToneSeconds : 0, Air > 0 ? AirSeconds : 0);

    /// <param name="key">60 plays it as it is.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public override void Play(Span<float> sound, float key, float seconds, float force, int seed)
    {
        var shift = Curve.Exp2((key - 60) / 12);
        var chance = new Noise(seed);
        float phase = 0, low = 0, band = 0, dull = 0, tone = 0, air = 0;
        var pitch = new Slide(Pitch, Glide * (Attack + ToneSeconds));
        var centre = new Slide(Band, Glide * (Attack + AirSeconds));
        for (var from = 0; from < sound.Length; from += Block)
        {
            var time = (from + Block) / (float)Curve.Rate;
            var hertz = Math.Min(16000, shift * pitch.Next() * (1 + Tremble.Depth * Curve.Sine(time * Tremble.Hertz)));
            var turn = Math.Min(1.1f, MathF.Tau * shift * centre.Next() / Curve.Rate);
            // Without it, all noise hisses alike above its band.
            var clear = Math.Min(1, 1.2f * turn);
            var (toneStep, airStep) = ((Level(time, ToneSeconds) * Tone * force - tone) / Block, (Level(time, AirSeconds) * Air * force - air) / Block);
            foreach (ref var sample in sound.Slice(from, Math.Min(Block, sound.Length - from)))
            {
                phase += hertz / Curve.Rate;
                phase -= (int)phase;
                var wave = phase < 0.5f ? 16 * phase * (0.5f - phase) : -16 * (phase - 0.5f) * (1 - phase);
                wave += Edge * (1 - 2 * phase - wave);
                low += turn * band;
                band += turn * (chance.Next() - low - Width * band);
                dull += clear * (band - dull);
                sample = wave * tone + dull * air;
                tone += toneStep;
                air += airStep;
            }
        }
    }

    /// <summary>Loudest after the attack, then gone in a curve that ends at nothing.</summary>
    float Level(float time, float seconds)
    {
        var rest = time < Attack ? time / Attack : Math.Max(0, 1 - (time - Attack) / seconds);
        return rest * rest * (time < Attack ? 1 : rest);
    }

    /// <summary>A pitch on its way, as the ear hears it: by the same interval in each block.</summary>
    struct Slide((float From, float To) range, float seconds)
    {
        readonly float _step = range.From == range.To ? 1 : Curve.Exp2(Curve.Log2(range.To / range.From) * Block / (seconds * Curve.Rate));
        float _now = range.From;

        public float Next()
        {
            _now *= _step;
            return _now = _step > 1 ? Math.Min(_now, range.To) : Math.Max(_now, range.To);
        }
    }
}
