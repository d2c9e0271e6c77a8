using System.Runtime.CompilerServices;

namespace Veylorn.Art;

/// <summary>A voice without words: breath and tone through a mouth that changes its shape.</summary>
/// <param name="Size">The mouth's: 1 a man's, 1.2 a woman's, 1.35 a child's.</param>
sealed record Throat(float Size, string Sounds) : Instrument
{
    const int Block = 64, Tops = 3;

    /// <summary>Where the mouth lets most through, in hertz.</summary>
    static readonly Dictionary<char, float[]> Mouths = new()
    {
        ['a'] = [760, 1180, 2550],
        ['e'] = [500, 1850, 2550],
        ['i'] = [300, 2250, 3000],
        ['o'] = [500, 880, 2500],
        ['u'] = [330, 900, 2300],
        ['m'] = [250, 1000, 2100],
    };

    static readonly Wave Cords = new(static n => 1f / n * Curve.Exp2(-n / 24f));

    /// <summary>How breathy it is.</summary>
    public float Breath { get; init; } = 0.12f;
    /// <summary>In half tones: where the pitch is after the first sound and at the end.</summary>
    public float Rise { get; init; } = 2;
    public float Fall { get; init; } = -5;

    public override float Length(float seconds) => seconds + 0.08f;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public override void Play(Span<float> sound, float key, float seconds, float force, int seed)
    {
        var chance = new Noise(seed);
        var wave = Cords.For(Curve.Hertz(key + 4));
        Span<float> low = stackalloc float[Tops], band = stackalloc float[Tops], turn = stackalloc float[Tops];
        low.Clear();
        band.Clear();
        float phase = 0, level = 0, wander = 0;
        for (var from = 0; from < sound.Length; from += Block)
        {
            var time = (float)from / Curve.Rate;
            var place = Math.Min(0.999f, time / seconds) * Sounds.Length;
            var now = (int)place;
            // The mouth moves in the last third of each sound.
            var move = Math.Clamp((place - now - 0.66f) * 3, 0, 1);
            var (mouth, next) = (Mouths[Sounds[now]], Mouths[Sounds[Math.Min(now + 1, Sounds.Length - 1)]]);
            for (var top = 0; top < Tops; top++)
                turn[top] = MathF.Tau * Size * (mouth[top] + (next[top] - mouth[top]) * move) / Curve.Rate;
            wander += (chance.Next() * 0.6f - wander) * 0.05f;
            var share = Math.Min(1, time / seconds);
            var tune = share < 0.3f ? Rise * share / 0.3f : Rise + (Fall - Rise) * (share - 0.3f) / 0.7f;
            var step = Curve.Hertz(key + tune + wander + 0.25f * share * Curve.Sine(time * 5.6)) * Wave.Size / Curve.Rate;
            // Between two sounds the voice sinks a little, and an m closes the lips.
            var open = (Sounds[now] == 'm' ? 0.45f : 1) * (1 - 0.45f * move * (Sounds.Length > 1 ? 1 : 0));
            var edge = Math.Min(1, time / 0.025f) * Math.Clamp((seconds + 0.07f - time) / 0.12f, 0, 1);
            var levelStep = (edge * edge * open * force - level) / Block;
            // Each voice begins with an h.
            var air = Breath + 0.5f * Math.Max(0, 1 - time / 0.06f);
            foreach (ref var sample in sound.Slice(from, Math.Min(Block, sound.Length - from)))
            {
                var at = (int)phase & Wave.Size - 1;
                var source = wave[at] + chance.Next() * air;
                var sum = 0f;
                for (var top = 0; top < Tops; top++)
                {
                    low[top] += turn[top] * band[top];
                    band[top] += turn[top] * (source - low[top] - 0.12f * (1 + top) * band[top]);
                    sum += band[top] / (1 + 0.8f * top);
                }
                sample = (sum + 0.05f * source) * level;
                level += levelStep;
                phase += step;
            }
            phase -= (int)(phase / Wave.Size) * Wave.Size;
        }
    }
}
