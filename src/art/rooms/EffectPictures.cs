/*
 * Turns small drawing actions into square pictures named fx_, and adds a few coloured clouds.
 * Shape moves the origin to the middle and scales it, so that each action works in units from -50
 * to 50 whatever the size in pixels. Solid gives closed shapes a grey contour and Stroked does the
 * same for open lines; other shapes are built from plain fills and lines, and Dome draws Ring as
 * its rim.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>
/// The shapes of which battle effects are made. They are white with grey lines, so that one tint gives each its colour and a darker
/// contour in it. What flies points to the right.
/// </summary>
sealed class EffectPictures : ArtRoom
{
    static readonly SKColor White = SKColors.White, Pale = Palette.Hex(0xD8D8D8), Edge = Palette.Hex(0x6E6478);

    /// <summary>
    /// Built once when the room is created, for the property has an initializer instead of a body.
    /// Sizes are 128 pixels unless given. The beam's box runs from -51 to 51, so that its side
    /// edges fall outside the picture.
    /// </summary>
    public override PictureRule[] Pictures { get; } =
    [
        Shape("star", ink => ink.Fill("M0,-48 Q5,-5 48,0 Q5,5 0,48 Q-5,5 -48,0 Q-5,-5 0,-48Z", White)),
        Shape("twinkle", ink => Solid(ink, Shapes.Star(0, 2, 44, 21, 5), 5)),
        Shape("burst", ink => ink.Fill("M0,-48 7,-19 25,-36 18,-11 47,-16 22,2 42,22 15,15 17,44 1,20 -17,40 -14,14 -46,20 -22,0 -41,-23 -14,-14 -18,-35 -5,-19Z", White)),
        Shape("disc", ink => ink.Dot(0, 0, 47, White)),
        Shape("streak", ink => ink.Fill("M48,0 Q36,-40 -48,0 Q36,40 48,0Z", White)),
        Shape("slash", ink => ink.Fill("M-14,-47 C62,-40 62,40 -14,47 C36,28 36,-28 -14,-47Z", White), 256),
        Shape("flame", ink => Solid(ink, Shapes.Svg("M2,-46 C8,-22 34,-10 32,16 C30,52 -32,52 -32,16 C-32,4 -24,-4 -20,-14 C-16,-6 -12,-4 -10,-4 C-12,-20 -8,-34 2,-46Z"), 2)),
        Shape("shard", Shard),
        Shape("bubble", Bubble),
        Shape("swirl", ink => Stroked(ink, "M0,0 C8,-8 16,4 8,13 C-4,25 -24,10 -20,-7 C-14,-32 22,-32 31,-6 C38,18 18,40 -8,38", 9)),
        Shape("wisp", ink => Solid(ink, Shapes.Svg("M14,-44 A45,45 0 1 0 43,16 A34,34 0 1 1 14,-44Z"), 3)),
        Shape("smoke", Smoke),
        Shape("chunk", ink => Solid(ink, Shapes.Polygon(-38, -12, -10, -38, 30, -28, 42, 10, 12, 38, -28, 28), 6)),
        Shape("drop", ink => Solid(ink, Shapes.Svg("M0,-44 C10,-20 28,-4 28,16 C28,52 -28,52 -28,16 C-28,-4 -10,-20 0,-44Z"), 5)),
        Shape("plus", ink => Solid(ink, Shapes.Svg("M-13,-40 h26 v27 h27 v26 h-27 v27 h-26 v-27 h-27 v-26 h27Z"), 5)),
        Shape("chevron", ink => Solid(ink, Shapes.Svg("M44,0 2,-38 2,-16 -42,-16 -42,16 2,16 2,38Z"), 5)),
        Shape("arrow", Arrow, 192),
        Shape("lance", ink => Solid(ink, Shapes.Svg("M48,0 16,-13 20,-4 -48,0 20,4 16,13Z"), 1.5f), 192),
        Shape("shell", ink => Solid(ink, Shapes.Svg("M46,0 C36,-22 0,-22 -22,-10 L-44,-22 -36,0 -44,22 -22,10 C0,22 36,22 46,0Z"), 4)),
        Shape("blade", Blade),
        Shape("wave", ink => Stroked(ink, "M10,-42 Q58,0 10,42 M-8,-29 Q26,0 -8,29 M-26,-16 Q-6,0 -26,16", 7)),
        Shape("funnel", ink => Stroked(ink, "M-38,-34 Q0,-18 40,-36 M-34,-18 Q2,-2 30,-18 M-22,-1 Q6,12 27,0 M-17,16 Q2,26 16,16 M-6,33 Q2,38 8,32", 8)),
        Shape("bolt", ink => ink.Fill("M-8,-50 22,-50 4,-28 26,-26 0,-2 22,0 -4,24 12,26 0,50 -2,32 -24,29 -2,6 -26,3 -2,-20 -24,-23Z", White), 256),
        Shape("shield", Shield),
        Shape("skull", Skull),
        Shape("ring", Ring, 256),
        Shape("dome", Dome, 256),
        Shape("rune", Rune, 256),
        Shape("range", Range, 256),
        Shape("sight", Sight, 192),
        Shape("pillar", ink => ink.Soft(Shapes.Svg("M-22,40 Q0,46 22,40 L8,-42 -8,-42Z"), White, 6)),
        Shape("beam", ink => ink.Box(-51, -50, 51, 50, 0, new Tone(White.Clear(0), White.Clear(0.75f), White, White, White.Clear(0.75f), White.Clear(0))), 64),
        Cloud("red", Palette.Coral), Cloud("blue", Palette.Sky), Cloud("green", Palette.Hex(0x7FE08A)),
    ];

    /// <summary>Drawn in a square of 100 around the origin.</summary>
    static PictureRule Shape(string name, Action<Ink> paint, int pixels = 128) => new("fx_" + name, pixels, pixels, (ink, _, _) =>
    {
        // With 256 pixels the scale is 2.56, so 50 units reach the edge, 128 from the middle; a
        // shape needs no change when its size does.
        using (ink.At(pixels / 2f, pixels / 2f, pixels / 100f))
            paint(ink);
    });

    /// <summary>
    /// Unlike the fx_ shapes it brings its own colour, and it is painted in pixels from 0 to 128
    /// without a shift of the origin.
    /// </summary>
    static PictureRule Cloud(string name, SKColor color) => new($"cloud_{name}_01", 128, 128, (ink, _, _) =>
    {
        ink.Box(0, 0, 128, 128, 0, color.Clear(0.8f));
        for (var i = 0; i < 60; i++)
            ink.Glow(ink.Between(0, 128), ink.Between(0, 128), ink.Between(8, 20), White.Clear(0.6f));
    });

    static void Solid(Ink ink, SKPath path, float line) => ink.Shape(path, (White, White, Pale), Edge, line);

    /// <summary>
    /// An open line has no area for Solid to fill, so it is drawn twice. The white is 4 narrower,
    /// which leaves 2 of grey on each side: width 9 gives 12 under 8. The width has to be above 1,
    /// or no white is left.
    /// </summary>
    static void Stroked(Ink ink, string path, float width)
    {
        ink.Line(path, Edge, width + 3);
        ink.Line(path, White, width - 1);
    }

    static void Shard(Ink ink)
    {
        ink.Shape("M0,-46 22,-6 0,46 -22,-6Z", Pale, Edge, 3);
        ink.Fill("M0,-43 0,42 -19,-6Z", White);
    }

    static void Bubble(Ink ink)
    {
        ink.Shape(Shapes.Oval(0, 0, 42), Pale.Clear(0.55f), White, 7);
        ink.Line(Shapes.Oval(0, 0, 46), Edge, 3);
        ink.Line("M-26,-8 Q-22,-22 -8,-26", White, 8);
    }

    static void Smoke(Ink ink)
    {
        // Triples of x, y and radius; a length that is not a multiple of 3 would run past the end.
        // The first three puffs, at i = 0, 3 and 6, are the lower, greyer ones, and the two white
        // ones lie over them.
        ReadOnlySpan<float> puffs = [-20, 10, 24, 20, 12, 24, 0, 22, 22, -14, -16, 25, 16, -14, 23];
        for (var i = 0; i < puffs.Length; i += 3)
            ink.Soft(Shapes.Oval(puffs[i], puffs[i + 1], puffs[i + 2]), i < 9 ? Pale : White, 1.5f);
    }

    static void Arrow(Ink ink)
    {
        // The shaft ends at 30, in the notch at the back of the head.
        Stroked(ink, "M-42,0 H30", 3);
        Solid(ink, Shapes.Svg("M48,0 26,-9 30,0 26,9Z M-28,0 -36,-8 -48,-8 -41,0 -48,8 -36,8Z"), 2);
    }

    static void Blade(Ink ink)
    {
        for (var i = 0; i < 4; i++)
            using (ink.At(0, 0, 1, i * 90))
                Solid(ink, Shapes.Svg("M-12,-12 Q-8,-42 24,-41 Q6,-30 14,-8Z"), 3);
        Solid(ink, Shapes.Oval(0, 0, 16), 3);
        ink.Dot(0, 0, 6, Edge);
    }

    static void Shield(Ink ink)
    {
        Solid(ink, Shapes.Svg("M0,-44 Q18,-32 36,-32 Q40,24 0,45 Q-40,24 -36,-32 Q-18,-32 0,-44Z"), 5);
        // In the colour of the lines, since white would not show on the white shield.
        ink.Fill(Shapes.Star(0, -2, 24, 8, 4), Edge.Clear(0.6f));
    }

    static void Skull(Ink ink)
    {
        Solid(ink, Shapes.Svg("M-20,22 C-56,4 -40,-42 0,-42 C40,-42 56,4 20,22 V40 H-20Z"), 5);
        ink.Dot(-16, -6, 11, Edge);
        ink.Dot(16, -6, 11, Edge);
        ink.Line("M-7,28 V39 M7,28 V39 M0,10 V14", Edge, 4);
    }

    static void Ring(Ink ink)
    {
        // The outer edges of the three lines lie close together, at 47 to 48.25, while the inner
        // ones are at 35, 40.5 and 44.75, so the light fades inward.
        ink.Line(Shapes.Oval(0, 0, 41), White.Clear(0.22f), 12);
        ink.Line(Shapes.Oval(0, 0, 44), White.Clear(0.4f), 7);
        ink.Line(Shapes.Oval(0, 0, 46.5f), White, 3.5f);
    }

    static void Dome(Ink ink)
    {
        ink.Dot(0, 0, 47, White.Clear(0.16f));
        // A star with equal radii and three points is a hexagon. Radius 12 gives a step of 12 *
        // 1.732 = 20.8 across and 18 down, with odd rows moved by half a step. For row -3, row & 1
        // is 1, whereas -3 % 2 would be -1.
        using (ink.Inside(Shapes.Oval(0, 0, 47)))
            for (var row = -3; row <= 3; row++)
                for (var column = -3; column <= 3; column++)
                    ink.Line(Shapes.Star(column * 20.8f + (row & 1) * 10.4f, row * 18, 12, 12, 3), White.Clear(0.35f), 0.8f);
        // Outside the clip, which would cut the rim at 47; it reaches 48.25.
        Ring(ink);
        ink.Line("M-34,-16 Q-28,-30 -14,-35", White, 3);
    }

    static void Rune(Ink ink)
    {
        ink.Dot(0, 0, 48, White.Clear(0.14f));
        ink.Line(Shapes.Oval(0, 0, 48), White, 2.2f);
        ink.Line(Shapes.Oval(0, 0, 39), White, 1.2f);
        ink.Line(Shapes.Oval(0, 0, 15), White, 1.2f);
        ink.Line(Shapes.Star(0, 0, 39, 21, 8), White, 1.4f);
        // The small stars sit at 43.5, midway between the rings at 39 and 48; the larger ones, 3.6
        // in radius, just fit between them.
        for (var i = 0; i < 16; i++)
            using (ink.At(0, 0, 1, i * 22.5f))
                ink.Fill(Shapes.Star(0, -43.5f, i % 2 == 0 ? 3.6f : 1.8f, 1.3f, 4), White);
    }

    static void Range(Ink ink)
    {
        ink.Dot(0, 0, 49, White.Clear(0.2f));
        ink.Line(Shapes.Oval(0, 0, 48.6f), White, 2);
        for (var i = 0; i < 12; i++)
            using (ink.At(0, 0, 1, i * 30))
                ink.Fill("M-3,-46 3,-46 0,-40Z", White);
    }

    static void Sight(Ink ink)
    {
        ink.Dot(0, 0, 36, White.Clear(0.3f));
        ink.Line(Shapes.Oval(0, 0, 36), White, 5);
        // The arms cross the ring and stop at 22, which leaves a gap around the dot in the middle.
        ink.Line("M0,-47 V-22 M0,47 V22 M-47,0 H-22 M47,0 H22", White, 5);
        ink.Dot(0, 0, 7, White);
    }
}
