/*
 * Paints large pictures by name, each with a method of its own that Rules binds to a width and
 * height. The methods draw in fixed coordinates meant for just that size, such as a centre of 360
 * in the 720 wide clock, so a size changed in Rules needs new numbers in its method too. Layers go
 * from back to front, and their order decides what covers what. Stars takes its places and sizes
 * from ink.Between; the others are fixed.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>What covers the screen between two places: the clock of the ages, towers, clouds, a kaleidoscope, the stars, a gate.</summary>
static class Covers
{
    public static readonly PictureRule[] Rules =
    [
        new("cover_clock", 720, 720, (i, n, book) => Clock(i)),
        new("cover_hand", 60, 320, (i, n, book) => Hand(i)),
        new("cover_tower", 240, 900, (i, n, book) => Tower(i)),
        new("cover_cloud", 900, 560, (i, n, book) => Cloud(i)),
        new("cover_glass", 900, 900, (i, n, book) => Glass(i)),
        new("cover_stars", 1400, 1400, (i, n, book) => Stars(i)),
        new("cover_gate", 640, 760, (i, n, book) => Gate(i)),
    ];

    /// <summary>
    /// Draws the face alone. The hand is a picture of its own, which leaves it free to turn over
    /// the face.
    /// </summary>
    static void Clock(Ink ink)
    {
        ink.Glow(360, 360, 355, Palette.Gold.Clear(0.5f));
        ink.Line(Shapes.Oval(360, 360, 300), Palette.Gold, 16);
        // A thin bright line on the same circle as the broad gold one makes the ring look round.
        ink.Line(Shapes.Oval(360, 360, 300), Palette.Shine, 4);
        ink.Line(Shapes.Oval(360, 360, 262), Palette.Gold.Clear(0.7f), 3);
        ink.Line(Shapes.Oval(360, 360, 120), Palette.Gold.Clear(0.6f), 3);
        ink.Line(Shapes.Star(360, 360, 258, 124, 12), Palette.Shine.Clear(0.35f), 2);
        // Each hour turns the drawing 30 degrees about the centre, so a mark is always drawn as if
        // at twelve, with negative y pointing outward. Hours 0, 3, 6 and 9 get a star, the other
        // eight a bar.
        for (var hour = 0; hour < 12; hour++)
            using (ink.At(360, 360, 1, hour * 30))
                if (hour % 3 == 0)
                    ink.Shape(Shapes.Star(0, -232, 34, 11, 4), (Palette.White, Palette.Gold), Palette.Amber, 2);
                else
                    ink.Box(-4, -254, 4, -214, 4, (Palette.Shine, Palette.Amber));
    }

    /// <summary>Points up, and turns about its lower end.</summary>
    static void Hand(Ink ink) =>
        ink.Shape("M30,6 L40,230 C52,250 50,262 36,268 L34,316 L26,316 L24,268 C10,262 8,250 20,230 Z", (Palette.White, Palette.Shine, Palette.Gold), Palette.Amber, 3);

    static void Tower(Ink ink)
    {
        SKColor stone = Palette.Steel.Mix(Palette.Deep, 0.45f);
        ink.Box(18, 60, 222, 900, 0, (stone.Lit(0.2f), stone, stone.Shaded(0.5f)));
        // Bricks are 68 wide, and odd rows start 34 further right, half a brick. The clamps to 18
        // and 222 cut them at the edges of the wall: the first brick of an even row would run from
        // -16 to 52 and is drawn from 20 to 50. The 21 rows end at 900, the foot of the picture.
        for (var row = 0; row < 21; row++)
            for (var x = row % 2 * 34 - 16; x < 222; x += 68)
                ink.Line(Shapes.Box(Math.Max(x, 18) + 2, 62 + row * 40, Math.Min(x + 68, 222) - 2, 100 + row * 40, 5), stone.Shaded(0.5f).Clear(0.45f), 2);
        // Five battlements, from 4 to 230. They reach down to 70, and the ledge painted next
        // starts at 58 and hides their feet.
        for (var x = 4; x < 230; x += 48)
            ink.Shape(Shapes.Box(x, 18, x + 34, 70, 4), (stone.Lit(0.4f), stone), stone.Shaded(0.7f), 3);
        ink.Shape(Shapes.Box(4, 58, 236, 92, 6), (stone.Lit(0.45f), stone.Shaded(0.1f)), stone.Shaded(0.7f), 3);
        // Windows: the glow goes first, to shine out from behind the frame. The curve pulls
        // towards y but turns at y + 8.5.
        foreach (var y in new[] { 170, 420, 670 })
        {
            ink.Glow(120, y + 46, 90, Palette.Gold.Clear(0.6f));
            ink.Shape(FormattableString.Invariant($"M96,{y + 90} L96,{y + 34} C96,{y} 144,{y} 144,{y + 34} L144,{y + 90} Z"), (Palette.Shine, Palette.Gold), stone.Shaded(0.7f), 4);
        }
    }

    static void Cloud(Ink ink)
    {
        (float X, float Y, float Size)[] puffs = [(190, 350, 150), (330, 240, 180), (520, 220, 190), (700, 330, 165), (450, 380, 200), (280, 400, 130), (620, 410, 130)];
        // With the winding rule overlapping circles join into one outline; with even-odd the
        // overlaps would become holes.
        using var all = new SKPath { FillType = SKPathFillType.Winding };
        foreach (var (x, y, size) in puffs)
            all.AddCircle(x, y, size * 0.72f);
        // The soft edge must come before the clip below, which would cut off the part that spreads
        // outside the outline.
        ink.Soft(all, Palette.Ice, 26);
        using (ink.Inside(all))
        {
            ink.Fill(all, (Palette.White, Palette.White, Palette.Ice.Mix(Palette.Sky, 0.35f)));
            // A light a little up and to the left in each puff brings back the single puffs that
            // the joined fill has flattened.
            foreach (var (x, y, size) in puffs)
                ink.Glow(x - size * 0.12f, y - size * 0.16f, size * 0.8f, Palette.White);
        }
    }

    static void Glass(Ink ink)
    {
        SKColor[] panes = [Palette.Violet, Palette.Sky, Palette.Rose, Palette.Gold, Palette.Teal, Palette.Coral];
        ink.Fill(Shapes.Oval(450, 450, 446), (Palette.Plum, Palette.Night));
        // From the outermost ring inward, so that inner panes lie over the outer ones. Each ring
        // is turned 15 degrees from the next, half the step between panes.
        for (var ring = 3; ring >= 0; ring--)
            for (var i = 0; i < 12; i++)
                using (ink.At(450, 450, 1, i * 30 + ring * 15))
                {
                    // Ring 0 reaches from 0 to 170, ring 3 from 270 to 446, which is the radius of
                    // the disc behind them.
                    var (near, far, half) = (ring * 90f, 170f + ring * 92, 40f + ring * 22);
                    // Neighbours alternate between two colours three places apart: violet and gold
                    // in ring 0, sky and teal in ring 1. In ring 3 the sum reaches 6 and wraps to
                    // violet.
                    var pane = panes[(i % 2 * 3 + ring) % panes.Length];
                    ink.Shape(Shapes.Polygon(0, -near, half, -(near + far) / 2, 0, -far, -half, -(near + far) / 2), (pane.Lit(0.55f), pane.Clear(0.9f)), Palette.White.Clear(0.7f), 2.5f);
                }
        ink.Glow(450, 450, 130, Palette.White);
    }

    static void Stars(Ink ink)
    {
        ink.Box(0, 0, 1400, 1400, 0, Palette.Night.Shaded(0.55f));
        ink.Glow(700, 700, 690, Palette.Plum);
        for (var i = 0; i < 220; i++)
        {
            // Two arms of a spiral.
            var way = MathF.Sqrt(ink.Between(0.01f, 1));
            // The angle grows with the distance, up to 7 radians at the rim, which bends the arms.
            // Odd numbers add half a turn and so form the second arm, and the last term scatters
            // the glows around the curve.
            var (sin, cos) = MathF.SinCos(way * 7 + i % 2 * MathF.PI + ink.Between(-0.5f, 0.5f));
            // Five is tested before three, so 15 is rose and not sky.
            var color = i % 5 == 0 ? Palette.Rose : i % 3 == 0 ? Palette.Sky : Palette.Violet;
            ink.Glow(700 + cos * way * 660, 700 + sin * way * 660, ink.Between(24, 90), color.Clear(0.22f));
        }
        for (var i = 0; i < 420; i++)
            ink.Dot(ink.Between(0, 1400), ink.Between(0, 1400), ink.Between(0.8f, 2.6f), Palette.White.Clear(ink.Between(0.35f, 1)));
        for (var i = 0; i < 26; i++)
            ink.Fill(Shapes.Star(ink.Between(0, 1400), ink.Between(0, 1400), ink.Between(8, 20), 2, 4), Palette.Shine);
        ink.Glow(700, 700, 170, Palette.White);
    }

    /// <summary>The left wing; its right edge closes.</summary>
    static void Gate(Ink ink)
    {
        ink.Box(0, 0, 640, 760, 0, (Palette.Plum, Palette.Night, Palette.Night.Shaded(0.6f)));
        for (var i = 0; i < 5; i++)
            ink.Shape(Shapes.Box(20 + i * 122, 28, 128 + i * 122, 732, 12), (Palette.Plum.Lit(0.16f), Palette.Plum, Palette.Night), Palette.Night.Shaded(0.7f), 4);
        // The bands start at -10, which leaves their rounded left ends outside the picture, and
        // the edge strip painted later covers their right ends.
        foreach (var y in new[] { 110f, 610 })
        {
            ink.Shape(Shapes.Box(-10, y, 632, y + 44, 8), (Palette.Shine, Palette.Gold, Palette.Amber), Palette.Bark, 4);
            for (var i = 0; i < 6; i++)
                ink.Dot(50 + i * 110, y + 22, 9, (Palette.White, Palette.Amber));
        }
        ink.Box(618, 0, 640, 760, 0, (Palette.Gold, Palette.Shine, Palette.Amber));
        // The seal is centred on the closing edge, x 640, so its left half shows and the clip cuts
        // the rest away.
        using (ink.Inside(Shapes.Box(0, 0, 640, 760)))
        {
            ink.Line(Shapes.Oval(640, 380, 150), Palette.Gold, 22);
            ink.Line(Shapes.Oval(640, 380, 150), Palette.Shine, 5);
            ink.Fill(Shapes.Oval(640, 380, 128), (Palette.Red, Palette.Red.Shaded(0.6f)));
            ink.Shape(Shapes.Star(640, 380, 120, 44, 8), (Palette.Shine, Palette.Gold), Palette.Bark, 4);
        }
    }
}
