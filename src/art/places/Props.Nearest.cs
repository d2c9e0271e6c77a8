/*
 * Draws the plants and objects of the foreground, and also pennants and a gull in the air. Most of
 * the work is a scope from ink.At and then shapes from back to front, so what is painted later
 * stands nearer. Solid is handed plain colours, while those given straight to ink go through Tint
 * first, except for the gull's white. Pennants alone works between two points in the caller's
 * coordinates.
 */
using SkiaSharp;

namespace Veylorn.Art;

// What grows or stands before one's feet. It tells at once which land this is.
sealed partial class Props
{
    /// <summary>Sunflowers behind a white fence.</summary>
    public void Garden(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        var leaf = Palette.Hex(0x5DA34E);
        // Flowers come before the fence and so stand behind it. Their centres are at least 58 up
        // and the pickets end at 47, so they look over it.
        foreach (var (at, up, half) in new[] { (-40f, 62f, 15f), (-6f, 78f, 17f), (34f, 58f, 14f) })
        {
            ink.Line(Shapes.Polygon(at, 6, at, -up), Tint(leaf).Shaded(0.3f), 5);
            Solid(Shapes.Oval(at + 11, 14 - up * 0.7f, 11, 5), leaf);
            Solid(Shapes.Star(at, -up, half * 1.35f, half * 0.9f, 12), Palette.Gold);
            Solid(Shapes.Oval(at, -up, half * 0.62f), Palette.Hex(0x8A5532));
        }
        foreach (var up in new[] { 14f, 32 })
            Solid(Shapes.Box(-72, -up - 4, 72, -up + 3, 2), Palette.Parchment);
        for (var at = -60; at <= 60; at += 24)
            Solid(Shapes.Polygon(at - 7, 12, at - 7, -38, at, -47, at + 7, -38, at + 7, 12), Palette.White);
    }

    /// <summary>A clipped hedge with roses, and a ball of leaves on it.</summary>
    public void Hedge(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        var leaf = Palette.Hex(0x4B9658);
        // Painted before the box, which hides the lowest 5 of the ball.
        Solid(Shapes.Oval(0, -56, 25), leaf.Lit(0.1f), 2.2f);
        Solid(Shapes.Box(-66, -36, 66, 14, 9), leaf, 2.2f);
        ink.Line("M-56,-27 L56,-27 M-12,-68 C-6,-75 6,-75 12,-68", Tint(leaf).Lit(0.5f).Clear(0.6f), 4);
        foreach (var (at, up) in new[] { (-46f, 8f), (-18f, 18f), (12f, 4f), (42f, 14f), (8f, 52f) })
        {
            Solid(Shapes.Oval(at, -up, 7.5f), Palette.Rose);
            ink.Line(Shapes.Oval(at, -up, 3), Tint(Palette.Rose).Shaded(0.35f), 1.6f);
        }
    }

    /// <summary>Ferns with mushrooms under them.</summary>
    public void Fern(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        var leaf = Palette.Hex(0x4F9A55);
        // The order is from the outermost fronds inward, so that the upright one lies on top. They
        // turn about one root at (0, 10), and the farther a frond leans, the lighter it is.
        foreach (var turn in new[] { -74f, 70, -48, 46, -22, 20, 0 })
            using (ink.At(0, 10, 1, turn))
            {
                Solid("M0,0 C-15,-26 -13,-62 0,-86 C13,-62 15,-26 0,0 Z", leaf.Lit(Math.Abs(turn) / 300), 2);
                ink.Line("M0,-6 L0,-76 M0,-24 L-8,-34 M0,-24 L8,-34 M0,-42 L-8,-52 M0,-42 L8,-52", Tint(leaf).Shaded(0.35f).Clear(0.7f), 1.8f);
            }
        foreach (var (at, high) in new[] { (-34f, 20f), (-16f, 30f) })
        {
            Solid(Shapes.Box(at - 5, -high, at + 5, 12, 4), Palette.Parchment);
            // Path data needs a point in decimals and a plain minus, whatever the machine's
            // culture, hence the invariant format. For the first mushroom this gives M-51,-17
            // C-49,-39 -19,-39 -17,-17 Z.
            Solid(FormattableString.Invariant($"M{at - 17},{-high + 3} C{at - 15},{-high - 19} {at + 15},{-high - 19} {at + 17},{-high + 3} Z"), Palette.Red);
            ink.Dot(at - 5, -high - 5, 2.6f, Tint(Palette.White));
            ink.Dot(at + 6, -high - 3, 2, Tint(Palette.White));
        }
    }

    /// <summary>For the ropes of ships.</summary>
    public void Bollard(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        var rope = Palette.Hex(0xE2C08A);
        Solid("M-17,8 L-13,-44 L13,-44 L17,8 Z", Iron, 2.4f);
        Solid(Shapes.Box(-23, -60, 23, -42, 8), Iron.Lit(0.15f), 2.4f);
        foreach (var up in new[] { 10f, 19, 28 })
            Solid(Shapes.Box(-21, -up - 5, 21, -up + 5, 5), rope, 2);
        // Counts down so that the widest ring lies at the bottom: half widths 37, 30 and 23 at
        // heights 8, 2 and -4.
        for (var ring = 3; ring > 0; ring--)
            Solid(Shapes.Oval(46, 8 - (3 - ring) * 6, 16 + ring * 7, 6 + ring * 2.4f), rope, 2);
    }

    /// <summary>
    /// Twig and berries come first, and the drift then buries the twig's foot. The berries sit on
    /// the ends of the three twigs, so the two lists of points belong together.
    /// </summary>
    public void Snowdrift(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        ink.Line("M-30,-20 L-44,-62 M-37,-42 L-54,-50 M-35,-36 L-26,-56", Tint(Palette.Bark), 4);
        foreach (var (at, up) in new[] { (-44f, 64f), (-55f, 51f), (-25f, 58f) })
            Solid(Shapes.Oval(at, -up, 5.5f), Palette.Red);
        Solid("M-76,14 C-66,-22 -38,-34 -16,-24 C0,-46 40,-44 50,-16 C66,-16 76,0 78,14 Z", Palette.Hex(0xE4F0FC), 2);
        ink.Fill("M-60,-2 C-48,-22 -32,-26 -18,-16 C-2,-36 28,-36 38,-18 C16,-26 0,-18 -10,-6 C-26,-14 -44,-12 -60,-2 Z", Tint(Palette.White));
    }

    public void Cactus(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        var green = Palette.Hex(0x62A565);
        // Stem and arms are one path, so no outline runs between them.
        Solid("M-11,10 L-11,-18 L-20,-18 C-36,-18 -38,-30 -38,-54 C-38,-66 -22,-66 -22,-54 L-22,-34 L-11,-34 L-11,-82 C-11,-98 13,-98 13,-82 L13,-46 L22,-46 L22,-62 C22,-74 38,-74 38,-62 C38,-40 34,-30 22,-30 L13,-30 L13,10 Z", green, 2.4f);
        ink.Line("M-3,4 L-3,-80 M6,4 L6,-80 M-30,-30 L-30,-54 M30,-42 L30,-62", Tint(green).Shaded(0.35f).Clear(0.6f), 2);
        Solid(Shapes.Star(1, -95, 11, 6, 6), Palette.Rose);
    }

    /// <summary>Small flags on a string that hangs between two points.</summary>
    public void Pennants(float fromX, float fromY, float toX, float toY, float size)
    {
        const int Count = 9;
        // A parabola added to the straight line: 4 * share * (1 - share) is 0 at both ends and 1
        // in the middle. At size 1 the string sags by 34 there and by 25.5 at a quarter.
        SKPoint At(float share) => new(fromX + (toX - fromX) * share, fromY + (toY - fromY) * share + 4 * share * (1 - share) * 34 * size);
        ink.Line(Shapes.Curve(false, [.. Enumerable.Range(0, Count + 1).Select(i => At(i / (float)Count)).SelectMany(static at => new[] { at.X, at.Y })]), Tint(Palette.Bark), 2.4f * size);
        // Flags hang in the middle of their ninths, so none sits on an end point. Each is 26 *
        // size wide, and they overlap if the ends are less than 234 * size apart sideways.
        for (var i = 0; i < Count; i++)
            using (ink.At(At((i + 0.5f) / Count).X, At((i + 0.5f) / Count).Y, size))
                Solid("M-13,-1 L13,-1 L0,30 Z", new[] { Palette.Red, Palette.Gold, Palette.Blue, Palette.Leaf }[i % 4], 1.6f);
    }

    /// <summary>
    /// One stroke painted twice, 7 and then 4 wide, which leaves a rim of 1.5 on either side. Both
    /// paths must stay equal.
    /// </summary>
    public void Gull(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        ink.Line("M-30,-6 C-20,-18 -8,-14 0,0 C8,-14 22,-18 32,-8", Tint(Palette.Steel), 7);
        ink.Line("M-30,-6 C-20,-18 -8,-14 0,0 C8,-14 22,-18 32,-8", Palette.White, 4);
    }
}
