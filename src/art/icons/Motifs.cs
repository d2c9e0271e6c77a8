using SkiaSharp;

namespace Veylorn.Art;

/// <summary>Single things on a field of 100 by 100, each in one leading colour. Icons of all kinds are made of them.</summary>
static partial class Motifs
{
    static readonly SKColor Line = Palette.Ink;

    public static void Draw(Ink ink, string motif, SKColor color)
    {
        if (!All.TryGetValue(motif, out var paint))
            throw new ArgumentException($"There is no motif \"{motif}\"");
        paint(ink, color);
    }

    static void Body(Ink ink, string shape, SKColor color, float line = 3) => ink.Shape(shape, (color.Lit(0.42f), color, color.Shaded(0.24f)), color.Shaded(0.62f), line);

    static void Body(Ink ink, SKPath shape, SKColor color, float line = 3) => ink.Shape(shape, (color.Lit(0.42f), color, color.Shaded(0.24f)), color.Shaded(0.62f), line);

    static void Gleam(Ink ink, string shape, float opacity = 0.6f) => ink.Fill(shape, Palette.White.Clear(opacity));

    static readonly SKColor Wood = Palette.Hex(0xA9703F), Page = Palette.Hex(0xFFF3D6);

    // Put together when first asked for: the parts of a class are set up in no certain order.
    public static IReadOnlyDictionary<string, Action<Ink, SKColor>> All => field ??= Goods.Concat(Variants).Concat(Materials).Concat(Gear).Concat(Signs).ToDictionary();

    /// <summary>A motif within another, around a middle point.</summary>
    public static void Draw(Ink ink, string motif, SKColor color, float x, float y, float scale, float turn = 0)
    {
        using (ink.At(x, y, scale, turn))
        using (ink.At(-50, -50))
            Draw(ink, motif, color);
    }
}
