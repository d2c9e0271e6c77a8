/*
 * Paints the parts of a casino wheel in gold, silver and bronze. Rules multiplies three sprites
 * (word, small wheel, dividing line) by the entries of Metals and adds the fields and captions;
 * Frame paints the large rim for a caller that brings its metal.
 */
using SkiaSharp;
using static Veylorn.Art.SpriteRule;

namespace Veylorn.Art;

/// <summary>The casino's wheel: its frame, its fields, the lines between them, and what the way to it is called.</summary>
static class CasinoSprites
{
    /// <summary>
    /// Must stay above Rules, whose initializer reads it, since static fields are set in the order
    /// they are written. The order also numbers the sprites: Gold becomes "ResultIcon1" and
    /// "roulette_line_01".
    /// </summary>
    public static readonly (string Name, string Word, SKColor Color)[] Metals =
        [("Gold", "GOLD", Palette.Gold), ("Silver", "SILVER", Palette.Silver), ("Bronze", "BRONZE", Palette.Copper)];

    public static readonly SpriteRule[] Rules =
    [
        .. Metals.SelectMany((metal, index) => new SpriteRule[]
        {
            new("Txt" + metal.Name, 260, 72, 0, (i, n) => Letters.Word(i, metal.Word, (Palette.White, metal.Color.Lit(0.4f), metal.Color), metal.Color.Shaded(0.75f))),
            new($"ResultIcon{index + 1}", 128, 128, 0, (i, n) => Wheel(i, metal.Color)),
            new($"roulette_line_{index + 1:D2}", 8, 64, 0, (i, n) => i.Box(1, 0, 7, 64, 3, (metal.Color.Lit(0.6f), metal.Color, metal.Color.Shaded(0.3f)))),
        }),
        // One field of the wheel, white to be tinted; the special one has a star.
        new("Roulette_division_ex", 52, 250, 0, (i, n) => { Field(i, Palette.Gold); i.Fill(Shapes.Star(26, 130, 10, 4, 5), Palette.White); }),
        new("Roulette_division_##", 52, 250, 0, (i, n) => Field(i, Palette.White)),
        Caption("UITable_02", "限定", 84, 34, Palette.Red.Shaded(0.15f)),
        Caption("UITable_##", "一般", 84, 34, Palette.Deep),
    ];

    static void Field(Ink ink, SKColor color) => ink.Fill("M1,4 Q26,-2 51,4 L27,250 L25,250 Z", (color, color, color.Shaded(0.3f)));

    public static void Frame(Ink ink, SKColor metal)
    {
        // What follows is drawn as if the ink were 512 wide; at 256 everything is halved.
        using var _ = ink.At(0, 0, ink.Width / 512);
        ink.Line(Shapes.Oval(256, 256, 232), metal.Shaded(0.6f), 42);
        ink.Line(Shapes.Oval(256, 256, 232), metal, 34);
        ink.Line(Shapes.Oval(256, 254, 240), metal.Lit(0.6f), 7);
        for (var i = 0; i < 16; i++)
        {
            // Sine for x and minus cosine for y start at the top and go clockwise: lamp 4 of 16 is
            // at the far right, (488, 256).
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 16);
            ink.Shape(Shapes.Oval(256 + sin * 232, 256 - cos * 232, 9), (Palette.White, i % 2 == 0 ? Palette.Red : Palette.Shine), metal.Shaded(0.6f), 3);
        }
    }

    static void Wheel(Ink ink, SKColor metal)
    {
        ink.Soft(Shapes.Oval(64, 68, 54), Palette.Night.Clear(0.5f), 4);
        // Twelve wedges of 30 degrees, each slightly wider than its share so that no gaps show.
        // Twelve divides by three, so the colours also differ where the circle closes.
        for (var i = 0; i < 12; i++)
            using (ink.At(64, 64, 1, i * 30))
                ink.Fill("M0,0 L-13.5,-50 Q0,-54 13.5,-50 Z", (i % 3) switch { 0 => Palette.Red, 1 => Palette.Parchment, _ => Palette.Deep });
        // Covers the outer ends of the wedges.
        ink.Line(Shapes.Oval(64, 64, 53), metal.Shaded(0.6f), 13);
        ink.Line(Shapes.Oval(64, 64, 53), metal, 9);
        ink.Shape(Shapes.Star(64, 64, 26, 11, 8), (metal.Lit(0.7f), metal), metal.Shaded(0.6f), 3);
    }
}
