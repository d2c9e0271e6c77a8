/*
 * Paints the first story's lands and holds the tools that the other maps are built with. Plain,
 * Hills and Continent each set a view from the middle, build outlines with Through and Straight,
 * paint the ground within the coast, and then let Plant fill it. Band turns a line into an area,
 * which serves both for painting and for keeping plants off. Outlines, places and patches count y
 * upwards, but finished paths, Blot and Props count it downwards. So a test that mixes a place
 * with a point on the picture adds their y instead of subtracting.
 */
using SkiaSharp;

namespace Veylorn.Art;

// The lands of the first story. They are drawn in the units of the table "worldinfo", from the middle and with y going up,
// so that places stand on land and routes run on roads.
static partial class Maps
{
    /// <summary>
    /// Shared by the maps that set this view. The sizes in them are units as well, so a road 30
    /// wide covers 45 pixels.
    /// </summary>
    const float PixelsOfUnit = 1.5f;

    static readonly SKColor Shore = Palette.Hex(0xFFF3CF), Stone = Palette.Hex(0x8FA0BC);

    enum Growth { Leaves, Pines, Peaks, Houses, Bushes }

    /// <summary>So many of one kind within an oval.</summary>
    readonly record struct Patch(Growth Kind, float X, float Y, float Width, float Height, int Count);

    /// <summary>The plain: from the wood through the town and over the long bridge to the harbour, and up the cape to the tower.</summary>
    public static void Plain(Ink ink)
    {
        Sea(ink);
        using var view = ink.At(ink.Width / 2, ink.Height / 2, PixelsOfUnit);
        using var coast = Through(true, -760, 560, 0, 600, 300, 540, 330, 410, 420, 330, 530, 260, 565, 140, 500, 30, 450, -70, 400, -150, 335, -215, 280, -275,
            190, -310, 100, -365, -60, -395, -250, -350, -450, -410, -760, -390, -820, 0);
        // Has (75, -145) among its points, the middle of the road from the second place to the
        // third. The bridge below stands there.
        using var river = Through(false, 40, 560, 90, 380, 20, 220, 105, 50, 75, -145, 15, -260, 30, -420);
        SKPoint[] places = [new(-440, 150), new(-150, -70), new(300, -220), new(350, 15)];
        using var road = Straight(places);

        Land(ink, coast, 0);
        using (ink.Inside(coast))
        {
            ink.Soft(Shapes.Oval(-450, -210, 260, 190), Palette.Moss.Clear(0.4f), 40);
            Fields(ink, -290, -215, 4, -8);
            Fields(ink, -95, 95, 3, 10);
            // The water comes before the roads, so that the road crosses it unbroken and the
            // bridge can be laid on top.
            Water(ink, river, 26);
            Roads(ink, road, 30, places);
        }
        // The road falls 150 over 450 here, which is 18.4 degrees. The bridge is painted after the
        // clip has ended, as is the pier, which reaches out over the water.
        Bridge(ink, 75, -145, 18.4f);
        Pier(ink, 335, -250);

        using var taken = Band(road, 86);
        using (var banks = Band(river, 66))
            taken.AddPath(banks);
        Plant(ink, coast, 0.72f, at => taken.Contains(at.X, at.Y) || IsNear(places, at),
        [
            new(Growth.Leaves, -500, 230, 190, 150, 70), new(Growth.Pines, -540, 30, 130, 110, 30), new(Growth.Pines, -300, 260, 110, 90, 20),
            new(Growth.Peaks, -160, 390, 190, 60, 14), new(Growth.Peaks, 210, 400, 70, 50, 5), new(Growth.Pines, 250, 220, 90, 80, 16),
            new(Growth.Houses, -110, -215, 70, 40, 5), new(Growth.Houses, 230, 130, 60, 34, 5), new(Growth.Leaves, -520, -250, 110, 80, 16),
            new(Growth.Leaves, 450, 170, 60, 70, 14), new(Growth.Leaves, 430, 90, 60, 34, 8), new(Growth.Bushes, -40, -20, 560, 360, 34),
        ]);
        var props = new Props(ink, Hour.Day);
        props.Ship(450, 350, 0.5f);
        props.Rock(590, -20, 0.5f, Stone);
        // The area's name lies over the corner.
        Compass(ink, 570, 250, 44);
        // Painted last, so that the white lies over plants and sea alike.
        foreach (var (x, y) in new[] { (-640, -480), (640, -480), (-640, 480), (150, 510), (660, 120) })
            ink.Glow(x, y, 210, Palette.White.Clear(0.7f), 0.6f);
    }

    /// <summary>The hills: from the post station up to the manor, and down into the valley where lost kites land.</summary>
    public static void Hills(Ink ink)
    {
        Sea(ink);
        using var view = ink.At(ink.Width / 2, ink.Height / 2, PixelsOfUnit);
        using var coast = Through(true, -560, 560, 0, 620, 760, 560, 800, 0, 740, -300, 470, -290, 300, -350, 90, -330, -90, -410, -330, -420, -500, -340, -545, -170,
            -490, 0, -560, 170, -520, 340);
        SKPoint[] places = [new(260, -40), new(-230, 90), new(-330, -130)];
        using var road = Straight([new(700, 30), .. places]);

        Land(ink, coast, 3);
        using (ink.Inside(coast))
        {
            // The hills count y upwards. Each has two steps, the wide one first, so that the
            // smaller one lies on top of it.
            foreach (var (x, y, width) in new[] { (-60f, 330f, 170f), (-230, 110, 230), (110, 170, 130), (10, -170, 160) })
                foreach (var share in new[] { 1, 0.68f })
                {
                    // A shade 12 lower goes under each step. The upper step has 0.68 of the width,
                    // is raised by 0.32 * 40 = 12.8 and is lighter.
                    ink.Oval(x, 12 - y - (1 - share) * 40, width * share, width * share * 0.46f, Palette.Moss.Clear(0.3f));
                    ink.Oval(x, -y - (1 - share) * 40, width * share, width * share * 0.46f, Palette.Hex(0xC5D992).Lit((1 - share) * 0.7f));
                }
            Fields(ink, 410, 130, 4, -6);
            Roads(ink, road, 30, places);
        }
        using var taken = Band(road, 86);
        Plant(ink, coast, 0.72f, at => taken.Contains(at.X, at.Y) || IsNear(places, at),
        [
            new(Growth.Peaks, 300, 390, 280, 50, 14), new(Growth.Pines, -400, 330, 100, 100, 22), new(Growth.Leaves, 540, -150, 120, 80, 18),
            new(Growth.Houses, 330, -200, 70, 40, 4), new(Growth.Pines, -130, -320, 100, 50, 12), new(Growth.Peaks, -450, -120, 30, 60, 3),
            new(Growth.Bushes, 0, 0, 520, 340, 30),
        ]);
        var props = new Props(ink, Hour.Day);
        // The two mills stand on the hills at (-60, 330) and (10, -170) of the list above, with y
        // turned round.
        props.Windmill(-60, -330, 0.5f);
        props.Windmill(20, 165, 0.5f);
        foreach (var (i, (x, y)) in new[] { (-120, 260), (60, 250), (170, 200), (-370, 190), (120, -110), (-190, -150) }.Index())
            Kite(ink, x, -y, 0.42f, Palette.OfKind(i));
        Compass(ink, 560, 346, 44);
    }

    public static void Kite(Ink ink, float x, float y, float size, SKColor color)
    {
        using var _ = ink.At(x, y, size, ink.Between(-26, -8));
        // The string comes before the body, which hides its beginning. Position and tilt apply to
        // string and tail as well, so the whole kite leans as one.
        ink.Line("M0,0 C-14,70 -40,130 -104,190", Palette.White.Clear(0.75f), 1.8f);
        ink.Line("M0,52 C22,70 -8,88 18,106 C34,118 24,132 40,140", color.Shaded(0.2f), 4);
        ink.Shape("M0,-40 L32,-6 L0,54 L-32,-6 Z", (color.Lit(0.3f), color), color.Shaded(0.55f), 3);
        // The outline crosses itself on the middle line. It fills two opposite quarters, the upper
        // right and the lower left, and so makes a lighter pattern.
        ink.Fill("M0,-38 L30,-6 L-30,-6 L0,51 Z", Palette.White.Clear(0.4f));
        ink.Line("M0,-38 L0,52 M-30,-6 L30,-6", color.Shaded(0.55f), 1.8f);
    }

    public static void OpenSea(Ink ink) => Sea(ink);

    /// <summary>The first world without its sea: the continent, and in the fog the lands that nobody has named yet.</summary>
    public static void Continent(Ink ink)
    {
        // No sea is painted here, so whoever calls this has to have done it before.
        using var view = ink.At(ink.Width / 2, ink.Height / 2, PixelsOfUnit);
        foreach (var (x, y, width, kind, growth) in new[] { (385f, -150f, 70f, 1, Growth.Bushes), (330, 150, 62, 5, Growth.Peaks), (330, -30, 46, 3, Growth.Bushes), (-440, 110, 50, 2, Growth.Pines) })
        {
            // Blot needs y downwards and the patch below needs it upwards, so y is turned round in
            // one and not in the other.
            using var isle = Blot(ink, x, -y, width, width * 0.55f, 10);
            Land(ink, isle, kind);
            Plant(ink, isle, 0.36f, _ => false, [new(growth, x, y, width, width * 0.5f, 9)]);
            // The fog comes after the isle's plants, to veil them too, and before the continent,
            // which stays clear of it.
            ink.Glow(x + 20, 8 - y, width * 1.9f, Palette.White.Clear(0.7f), 0.55f);
        }
        using var coast = Through(true, -340, 60, -270, 150, -150, 175, -60, 215, 70, 200, 140, 140, 215, 95, 265, 20, 215, -35, 225, -105, 150, -160, 60, -150,
            -10, -205, -130, -190, -215, -215, -320, -160, -300, -85, -365, -25);
        using var river = Through(false, 10, 150, 75, 90, 60, 20, 105, -50, 80, -160);
        Land(ink, coast, 0);
        using (ink.Inside(coast))
        {
            Water(ink, river, 11);
            // RailwayWorld lays its track along these same points, so the two lists have to stay
            // alike.
            Roads(ink, Through(false, -220, 20, -120, -10, -30, -30, 90, -62, 175, -85), 9, [new(-30, -30), new(-225, -132)]);
        }
        using var banks = Band(river, 36);
        // Three areas stay free: the river, a box around the place at (-30, -30), with x from -130
        // to 70, and a strip of 24 above and below the middle for the western end of the road.
        Plant(ink, coast, 0.44f, at => banks.Contains(at.X, at.Y) || Math.Abs(at.X + 30) < 100 && at.Y is > -40 and < 110 || at.X < -100 && Math.Abs(at.Y) < 24,
        [
            new(Growth.Leaves, -220, 80, 90, 60, 40), new(Growth.Peaks, -70, 140, 130, 36, 18), new(Growth.Pines, -90, -150, 50, 26, 9),
            new(Growth.Pines, 140, 70, 50, 40, 10), new(Growth.Houses, 165, -70, 44, 36, 5), new(Growth.Bushes, 0, -130, 70, 30, 4),
        ]);
        var props = new Props(ink, Hour.Day);
        props.GreatTower(222, -22, 0.2f);
        props.Ship(270, 190, 0.42f);
        Kite(ink, -300, 70, 0.3f, Palette.Red);
        Compass(ink, 20, 262, 34);
    }

    /// <summary>
    /// The numbers are pairs of x and y, so their count has to be even. Each second one changes its
    /// sign here, which makes (40, 560) the point (40, -560) on the picture.
    /// </summary>
    static SKPath Through(bool closed, params float[] xy) => Shapes.Curve(closed, [.. xy.Select((value, i) => i % 2 == 0 ? value : -value)]);

    /// <summary>
    /// Formatted without regard to the system's language: a decimal comma would be read as a break
    /// between two numbers of the path.
    /// </summary>
    static SKPath Straight(SKPoint[] points) => SKPath.ParseSvgPathData("M" + string.Join(" L", points.Select(at => FormattableString.Invariant($"{at.X},{-at.Y}"))));

    /// <summary>What stands here would be hidden by a place's icon or its name.</summary>
    static bool IsNear(SKPoint[] places, SKPoint at) => places.Any(place => Math.Abs(place.X - at.X) < 92 && at.Y + place.Y is > -46 and < 112);

    /// <summary>
    /// Gives the outline of the line drawn with a thick round pen. Asking whether it contains a
    /// point is then the same as asking whether the point is within half the width: 86 keeps 43
    /// free on either side and around the ends. The caller owns the new path.
    /// </summary>
    static SKPath Band(SKPath line, float width)
    {
        using var pen = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        return pen.GetFillPath(line)!;
    }

    static void Water(Ink ink, SKPath course, float width)
    {
        // From wide to narrow, each on top of the last: at 26 the pale banks measure 35, the water
        // 26 and the gleam 9.
        ink.Line(course, Shore, width * 1.35f);
        ink.Line(course, Palette.Hex(0x5DB6E2), width);
        ink.Line(course, Palette.Hex(0x9ADCF2), width * 0.35f);
    }

    static void Roads(Ink ink, SKPath road, float width, SKPoint[] places)
    {
        // The whole darker rim is painted before any of the light surface. Done one road or place
        // at a time, rims would cut across the spots where a road enters a place.
        foreach (var (color, more) in new[] { (Palette.Hex(0xCDAE76), 3), (Palette.Hex(0xF6E3B4), 0) })
        {
            ink.Line(road, color, width + 2 * more);
            foreach (var place in places)
                ink.Oval(place.X, 4 - place.Y, 70 + more, 32 + more, color);
        }
    }

    static void Fields(Ink ink, float x, float y, int count, float turn)
    {
        using var _ = ink.At(x, -y, 1, turn);
        for (var i = 0; i < count; i++)
        {
            // Two columns, 72 by 42 with gaps of 6. Four fields fill x from -76 to 74 and y from
            // -46 to 44, so the given point is about their middle. Fields 0 and 3 share a colour,
            // which makes a chequered pattern.
            var (left, top, crop) = (i % 2 * 78 - 76, i / 2 * 48 - 46, Palette.Hex(i is 0 or 3 ? 0xEBD27Au : 0xC3DB7Bu));
            ink.Shape(Shapes.Box(left, top, left + 72, top + 42, 7), crop, crop.Shaded(0.25f), 2);
            for (var row = 1; row < 5; row++)
                ink.Box(left + 6, top + row * 8.4f - 1, left + 66, top + row * 8.4f + 1, 1, crop.Shaded(0.18f));
        }
    }

    static void Bridge(Ink ink, float x, float y, float turn)
    {
        using var _ = ink.At(x, -y, 1, turn);
        Planks(ink, 40, 19);
        // The road runs on over it, as wide as what routes lay on roads.
        ink.Box(-46, -13, 46, 13, 0, Palette.Hex(0xF6E3B4));
        foreach (var side in new[] { -20, 20 })
            ink.Shape(Shapes.Box(-45, side - 3, 45, side + 3, 3), Palette.Hex(0xA8703F), Palette.Bark, 1.5f);
    }

    static void Pier(Ink ink, float x, float y)
    {
        // The point given is close to the pier's upper left end, not its middle, which lies 40
        // further right. The turn lowers the right end.
        using var _ = ink.At(x + 40, 6 - y, 1, 24);
        Planks(ink, 52, 11);
    }

    static void Planks(Ink ink, float halfLength, float halfWidth)
    {
        ink.Shape(Shapes.Box(-halfLength, -halfWidth, halfLength, halfWidth, 3), Palette.Hex(0xD9A774), Palette.Bark, 2);
        // The first seam lies one board in from the edge, and the last stays short of the other
        // edge. A half length of 40 gives seams from -32 to 32, which makes ten boards of 8.
        for (var at = 8 - halfLength; at < halfLength; at += 8)
            ink.Box(at - 0.6f, -halfWidth, at + 0.6f, halfWidth, 0, Palette.Bark.Clear(0.45f));
    }

    /// <summary>
    /// Chooses all the spots first and paints afterwards, because the order of painting depends on
    /// the whole list. Size scales the plants, the room between them and their distance from the
    /// coast together.
    /// </summary>
    static void Plant(Ink ink, SKPath coast, float size, Func<SKPoint, bool> isTaken, Patch[] patches)
    {
        var planted = new List<(SKPoint At, Growth Kind)>();
        // A patch gives up after twelve tries for each plant wanted, so a crowded one stays
        // thinner instead of running on without end. What it lacks is not made up for by the next
        // patch.
        foreach (var patch in patches)
            for (int tries = 0, wanted = planted.Count + patch.Count; tries < patch.Count * 12 && planted.Count < wanted; tries++)
            {
                // The root spreads the points evenly over the oval. Without it they would crowd in
                // the middle, since a small ring has less area than a large one.
                var ((sin, cos), reach) = (MathF.SinCos(ink.Between(0, MathF.Tau)), MathF.Sqrt(ink.Between(0, 1)));
                var at = new SKPoint(patch.X + cos * reach * patch.Width, sin * reach * patch.Height - patch.Y);
                // Trees may stand closer than the rest: at a size of 0.72 they need 21.6 sideways
                // and 13 up or down, the others 37.4 and 22.5. The newcomer's kind decides, not
                // that of its neighbour.
                var room = (patch.Kind is Growth.Leaves or Growth.Pines ? 30 : 52) * size;
                // The three points are the two lower corners and the top of the plant's ground,
                // which keeps it off the shore. One of the two distances is enough to stand apart,
                // so rows can overlap a little in depth.
                if (!isTaken(at) && coast.Contains(at.X - 36 * size, at.Y + 16 * size) && coast.Contains(at.X + 36 * size, at.Y + 16 * size) && coast.Contains(at.X, at.Y - 24 * size)
                    && planted.TrueForAll(other => Math.Abs(other.At.X - at.X) > room || Math.Abs(other.At.Y - at.Y) > room * 0.6f))
                    planted.Add((at, patch.Kind));
            }
        var props = new Props(ink, Hour.Day);
        // From top to bottom of the picture, so that nearer plants cover those behind them,
        // whichever patch they came from.
        foreach (var (at, kind) in planted.OrderBy(plant => plant.At.Y))
        {
            var own = size * ink.Between(0.85f, 1.15f);
            switch (kind)
            {
                case Growth.Peaks: props.Peak(at.X, at.Y, own * 1.5f, Stone, hasSnow: true); break;
                case Growth.Houses: props.House(at.X, at.Y, own * 0.75f); break;
                case Growth.Bushes: props.Bush(at.X, at.Y, own * 0.4f, Palette.Leaf, planted.Count % 2 == 0 ? Palette.White : Palette.Rose); break;
                default: props.Tree(at.X, at.Y, own, isPine: kind == Growth.Pines); break;
            }
        }
    }
}
