using System.Buffers.Binary;

namespace Veylorn.Engine;

/// <summary>How somebody in a picture breathes and blinks. Places count in the picture's pixels, from its top left.</summary>
/// <param name="Lids">What is seen at (<paramref name="LidsLeft"/>, <paramref name="LidsTop"/>) while the eyes are shut; null for who doesn't blink.</param>
/// <param name="Seed">Sets neighbours apart, who would else breathe as one.</param>
public sealed record Living(int Shoulders, int Hips, Texture? Lids, int LidsLeft, int LidsTop, int Seed)
{
    const double Breath = 3.9, BlinkEvery = 3.6, Blink = 0.17;

    /// <summary>How far the chest lifts the shoulders, as a share of its height.</summary>
    const float Depth = 0.022f;

    /// <summary>A smaller step than this share of a pixel is not seen, and would have the panel put together anew.</summary>
    const float Finest = 4;

    /// <summary>For photographs: everybody holds their breath with open eyes.</summary>
    public static bool StandsStill { get; set; }

    /// <param name="now">In seconds.</param>
    /// <returns>How many pixels the shoulders are lifted, and how opaque the lids are.</returns>
    public (float Lift, float Lids) At(double now)
    {
        if (StandsStill)
            return default;
        var own = (Seed & 0xFF) / 256.0;
        var breath = 0.5 - Math.Cos((now / (Breath + own * 0.6) + own) * Math.Tau) / 2;
        return (MathF.Round((float)breath * Depth * (Hips - Shoulders) * Finest) / Finest, Lids is null ? 0 : LidsAt(now / BlinkEvery + own));
    }

    /// <summary>Once in each turn, at another moment of its first half each time.</summary>
    float LidsAt(double turns)
    {
        var turn = (int)turns;
        var chance = (uint)(Seed + turn) * 2654435761 >> 16 & 0xFF;
        var since = (turns - turn) * BlinkEvery - chance / 512.0 * BlinkEvery;
        return since is < 0 or > Blink ? 0 : Math.Min(since, Blink - since) < Blink / 5 ? 0.5f : 1;
    }

    /// <summary>Reads it out of a picture's file; null for all that has no life.</summary>
    /// <param name="open">Opens a picture file.</param>
    internal static Living? Read(string name, ReadOnlySpan<byte> file, Func<string, ReadOnlySpan<byte>, Texture?> open)
    {
        // It follows the file's mark and the chunk that every picture begins with.
        const int Start = 33, Head = 8;
        if (file.Length < Start + 8 + Head || !file[(Start + 4)..].StartsWith("liFE"u8))
            return null;
        var length = BinaryPrimitives.ReadInt32BigEndian(file[Start..]);
        var content = file[(Start + 8)..];
        if (length < Head || length > content.Length)
            return null;
        var lids = length > Head ? open(name, content[Head..length]) : null;
        return new(Number(content, 0), Number(content, 1), lids, Number(content, 2), Number(content, 3), Rng.SeedOf(name, 0));

        static int Number(ReadOnlySpan<byte> from, int index) => BinaryPrimitives.ReadInt16BigEndian(from[(index * 2)..]);
    }
}
