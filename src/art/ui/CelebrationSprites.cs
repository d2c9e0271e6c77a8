/*
 * Paints the lights, the hexagon chart and the treasure chests of the result screens. Rules gives
 * the sizes, and the painters use fixed coordinates that fit them, so a size and its painter must
 * change together. The hexagon and its sides share Middle and Corner and thus fit on each other. A
 * chest is made by Chest, which picks wood and metal from the number and hands them to Body, Lid
 * or Inside; these three share one canvas of 240 by 220, so the parts meet when laid on the same
 * spot.
 */
using SkiaSharp;
using static Veylorn.Art.SpriteRule;

namespace Veylorn.Art;

/// <summary>What results and rewards shine with, in white to be tinted, and the large treasure chests in parts that move.</summary>
static class CelebrationSprites
{
    public static readonly SpriteRule[] Rules =
    [
        // Soft lights may be small: nobody sees that they are stretched.
        new("Result_Rays", 256, 256, 0, (i, n) => Rays(i)),
        new("Result_Glow", 128, 128, 0, (i, n) => i.Glow(64, 64, 63, Palette.White)),
        new("Result_Ring", 160, 160, 0, (i, n) => Ring(i)),
        new("Result_Spark", 64, 64, 0, (i, n) => Spark(i)),
        new("Result_Belt", 64, 128, 0, (i, n) => Belt(i)) { Sides = new(0, 12, 0, 12) },
        Thing("create_weapon_status_eff_##", "crown", Palette.Gold, 64),
        new("Result_Hexagon", 336, 336, 0, (i, n) => Hexagon(i)),
        new("Result_HexagonSide##", 336, 336, 0, (i, n) => HexagonSide(i, n.Number)),
        new("Result_Chest##_Body", 240, 220, 0, (i, n) => Chest(i, n.Number, Body)),
        new("Result_Chest##_Lid", 240, 220, 0, (i, n) => Chest(i, n.Number, Lid)),
        new("Result_Chest##_Inside", 240, 220, 0, (i, n) => Chest(i, n.Number, Inside)),
    ];

    static void Rays(Ink ink)
    {
        // Each ray fades on its way out, and neighbours differ, or the turning would not be seen.
        for (var i = 0; i < 14; i++)
        {
            // Width alternates by twos and length by threes, so the pattern repeats only after six
            // rays. With an even count of 14, wide and narrow still alternate where the circle
            // closes.
            var (spread, reach) = (i % 2 == 0 ? 0.16f : 0.1f, i % 3 == 0 ? 127f : 105f);
            using (ink.At(128, 128, 1, i * 360f / 14))
                ink.Fill(Shapes.Polygon(0, 0, -reach * spread, -reach, reach * spread, -reach), (Palette.White.Clear(0), Palette.White.Clear(0.4f), Palette.White.Clear(0.8f)));
        }
    }

    static void Ring(Ink ink)
    {
        // Each line is as wide as two steps, so that every spot lies under two of them; otherwise the ring has stripes.
        const float Step = 1.25f;
        // The sine makes the ring fade at both edges: about 0.07 for the first and last line, 0.55
        // for the two in the middle. The half step keeps it symmetrical and the outermost lines
        // above zero.
        for (var i = 0; i < 12; i++)
            ink.Line(Shapes.Oval(80, 80, 61 + i * Step), Palette.White.Clear(MathF.Sin((i + 0.5f) * MathF.PI / 12) * 0.55f), 2 * Step);
    }

    static void Spark(Ink ink)
    {
        ink.Glow(32, 32, 26, Palette.White.Clear(0.7f));
        ink.Fill(Shapes.Star(32, 32, 31, 5, 4), Palette.White);
    }

    /// <summary>
    /// The edge lines and the ends of the band lie within the outer 12 at top and bottom, the same
    /// 12 as in the rule's Sides; moving them further in means changing that too.
    /// </summary>
    static void Belt(Ink ink)
    {
        ink.Box(0, 8, 64, 120, 0, (Palette.White.Clear(0.9f), Palette.White.Clear(0.72f), Palette.White.Clear(0.9f)));
        ink.Box(0, 2, 64, 5, 0, Palette.White);
        ink.Box(0, 123, 64, 126, 0, Palette.White);
    }

    /// <summary>Of the hexagon and of its sides, which lie on it.</summary>
    const float Middle = 168;

    /// <summary>
    /// Corner 0 is at the top and the count goes clockwise; 6 is the top again. Corner 1 at radius
    /// 160 is about (307, 88).
    /// </summary>
    static SKPoint Corner(int index, float radius)
    {
        var (sin, cos) = MathF.SinCos(index * MathF.Tau / 6);
        return new(Middle + sin * radius, Middle - cos * radius);
    }

    /// <summary>
    /// Polygon takes x and y in turn, hence the flattened pairs.
    /// </summary>
    static SKPath Hex(float radius) => Shapes.Polygon([.. Enumerable.Range(0, 6).SelectMany(i => new[] { Corner(i, radius).X, Corner(i, radius).Y })]);

    static void Hexagon(Ink ink)
    {
        ink.Shape(Hex(160), (Palette.Deep.Lit(0.1f), Palette.Night), Palette.Gold.Shaded(0.45f), 10);
        ink.Line(Hex(160), Palette.Gold, 5);
        // Guide lines at radius 40, 80 and 120.
        foreach (var share in new[] { 0.25f, 0.5f, 0.75f })
            ink.Line(Hex(160 * share), Palette.White.Clear(0.16f), 2);
        for (var i = 0; i < 6; i++)
            ink.Line(Shapes.Polygon(Middle, Middle, Corner(i, 155).X, Corner(i, 155).Y), Palette.Gold.Clear(0.5f), 2.4f);
    }

    /// <summary>A side's field, with the hexagon's middle in its own.</summary>
    static void HexagonSide(Ink ink, int number)
    {
        SKColor[] colors = [Palette.Blue, Palette.White, Palette.Violet, Palette.Gold, Palette.Leaf, Palette.Red];
        // Number 1 gives colour 0 and 6 gives 5. Adding 5 instead of taking 1 away keeps the index
        // from going negative at 0.
        var color = colors[(number + 5) % 6];
        // Side 1 spans corners 0 and 1, from the top to the upper right. The radius of 152 stays
        // inside the hexagon's gold edge at 160.
        var (a, b) = (Corner(number - 1, 152), Corner(number, 152));
        ink.Shape(Shapes.Polygon(Middle, Middle, a.X, a.Y, b.X, b.Y), (color.Lit(0.35f), color.Shaded(0.1f)), color.Lit(0.75f), 3.2f);
    }

    /// <summary>From 1 on bronze, silver, gold; from 4 on the same on the violet wood of the vortex.</summary>
    static void Chest(Ink ink, int number, Action<Ink, SKColor, SKColor> part)
    {
        // 1, 2 and 3 become 0, 1 and 2, and 4 starts again at copper.
        var metal = ((number + 2) % 3) switch { 0 => Palette.Copper, 1 => Palette.Silver, _ => Palette.Gold };
        ink.Outlined(Palette.White, 3, 3, i => part(i, number > 3 ? Palette.Hex(0x7B5BB5) : Palette.Hex(0xA9703F), metal));
    }

    static void Board(Ink ink, string shape, SKColor color) => ink.Shape(shape, (color.Lit(0.3f), color, color.Shaded(0.3f)), color.Shaded(0.65f), 5);

    /// <summary>
    /// Three strokes along the same path, each narrower than the last, leave a dark edge, the metal
    /// and a bright ridge.
    /// </summary>
    static void Bands(Ink ink, string lines, SKColor metal)
    {
        ink.Line(lines, metal.Shaded(0.55f), 19);
        ink.Line(lines, metal, 13);
        ink.Line(lines, metal.Lit(0.55f), 4);
    }

    static void Body(Ink ink, SKColor wood, SKColor metal)
    {
        // The upper edge, from 24 to 216 at height 112, is the lower edge of the lid.
        Board(ink, "M24,112 L216,112 L208,206 L32,206 Z", wood);
        foreach (var y in new[] { 140f, 172f })
            ink.Line(Shapes.Polygon(32, y, 208, y), wood.Shaded(0.4f), 2.5f);
        Bands(ink, "M62,116 L66,201 M178,116 L174,201", metal);
        // Runs across after the uprights to hide their upper ends.
        Bands(ink, "M28,116 L212,116", metal);
    }

    static void Lid(Ink ink, SKColor wood, SKColor metal)
    {
        Board(ink, "M24,112 C24,54 58,34 120,34 C182,34 216,54 216,112 Z", wood.Lit(0.08f));
        ink.Line("M32,84 C70,76 170,76 208,84", wood.Shaded(0.4f), 2.5f);
        Bands(ink, "M62,108 C60,72 66,52 78,42 M178,108 C180,72 174,52 162,42", metal);
        Bands(ink, "M28,108 L212,108", metal);
        // The clasp reaches 30 below the lid's edge and so hangs over the body.
        ink.Shape(Shapes.Box(100, 92, 140, 142, 9), (metal.Lit(0.55f), metal, metal.Shaded(0.25f)), metal.Shaded(0.65f), 4.5f);
        ink.Dot(120, 112, 7, Palette.Ink);
        ink.Box(117, 112, 123, 130, 2, Palette.Ink);
    }

    static void Inside(Ink ink, SKColor wood, SKColor metal)
    {
        Board(ink, "M28,70 C18,24 52,8 120,8 C188,8 222,24 212,70 L200,96 L40,96 Z", wood.Shaded(0.28f));
        ink.Line("M44,66 C40,34 70,24 120,24 C170,24 200,34 196,66", metal, 6);
        // The treasure goes down to 130, past the body's upper edge at 112, so a body laid over it
        // hides the lower end.
        ink.Fill("M38,96 C56,66 184,66 202,96 L206,130 L34,130 Z", (Palette.White, Palette.Shine, Palette.Gold));
        // The coins stand highest in the middle and are wider than their spacing, so each overlaps
        // the one before.
        foreach (var (x, y) in new[] { (62f, 104f), (92f, 96f), (122f, 92f), (152f, 96f), (180f, 104f) })
            ink.Shape(Shapes.Oval(x, y, 19), (Palette.Shine, Palette.Gold, Palette.Amber), Palette.Amber.Shaded(0.4f), 3.5f);
    }
}
