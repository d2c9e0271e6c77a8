/*
 * Paints maps in layers, where later paint covers earlier: the sea first, then land, then what
 * stands on it, and pale glows at the edges last. Area makes one land that fills the picture, and
 * World sets five islands side by side. Both take a random coastline from Blot and hand the same
 * path to Land, which paints the ground, and to Grow, which uses it to test where props may stand.
 * Grow picks the places, and Stand turns a land and a group number into a prop.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The land from above, as on a traveller's painted map.</summary>
static partial class Maps
{
    /// <summary>
    /// The index is the kind of land, taken as kind % 6, so kind must not be negative. Stand
    /// switches on the same index for its props and peak colours, so a pair that moves here has to
    /// move there too.
    /// </summary>
    static readonly (SKColor Ground, SKColor Dark)[] Lands =
    [
        (Palette.Hex(0xA9D67C), Palette.Hex(0x7DBB62)), (Palette.Hex(0xF0D695), Palette.Hex(0xDDB66F)), (Palette.Hex(0xF1F7FC), Palette.Hex(0xC9DCEE)),
        (Palette.Hex(0xB8C98B), Palette.Hex(0x8FA76C)), (Palette.Hex(0xC9A18C), Palette.Hex(0xA77868)), (Palette.Hex(0xC4B5E3), Palette.Hex(0x9D8CCB)),
    ];

    /// <summary>
    /// The waves keep their size in pixels whatever the size of the picture: 28 wide and 4 high,
    /// scattered without a check, since Land paints over those that fall on its ground.
    /// </summary>
    static void Sea(Ink ink)
    {
        ink.Box(0, 0, ink.Width, ink.Height, 0, (Palette.Hex(0x7CCFE8), Palette.Hex(0x4FA6DA), Palette.Hex(0x3D86C9)));
        for (var i = 0; i < 90; i++)
        {
            var (x, y) = (ink.Between(0, ink.Width), ink.Between(0, ink.Height));
            ink.Line(Shapes.Curve(false, x, y, x + 7, y - 4, x + 14, y, x + 21, y - 4, x + 28, y), Palette.White.Clear(0.35f), 1.8f);
        }
    }

    /// <summary>
    /// Sets points at equal angles around an ellipse, pulls each in or out by its own random reach,
    /// and closes a curve through them. With a radius of 100 a point lies 80 to 112 from the
    /// middle, so callers read Bounds instead of trusting the radii. The caller disposes the path.
    /// </summary>
    static SKPath Blot(Ink ink, float x, float y, float radiusX, float radiusY, int points = 16)
    {
        Span<float> rim = stackalloc float[points * 2];
        for (var i = 0; i < points; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / points);
            var reach = ink.Between(0.8f, 1.12f);
            (rim[i * 2], rim[i * 2 + 1]) = (x + cos * radiusX * reach, y + sin * radiusY * reach);
        }
        return Shapes.Curve(true, rim);
    }

    static void Land(Ink ink, SKPath coast, int kind)
    {
        var (ground, dark) = Lands[kind % Lands.Length];
        // These strokes lie centred on the coast and the ground covers their inner half later, so
        // 17 and 9 pixels of pale shallows remain outside.
        ink.Line(coast, Palette.White.Clear(0.25f), 34);
        ink.Line(coast, Palette.White.Clear(0.35f), 18);
        // The same shape, 9 lower and painted before the ground, leaves a brown strip along the
        // lower shore that looks like a cliff.
        using (ink.At(0, 9))
            ink.Fill(coast, Palette.Hex(0xB98E62));
        ink.Fill(coast, ground);
        // Patches are thrown over the bounding box, so some reach past the coast and must be
        // clipped. The clip also halves the light stroke, of which only the inner 4.5 pixels show
        // as a beach.
        using (ink.Inside(coast))
        {
            var bounds = coast.Bounds;
            for (var i = 0; i < 14; i++)
                using (var patch = Blot(ink, ink.Between(bounds.Left, bounds.Right), ink.Between(bounds.Top, bounds.Bottom), bounds.Width * ink.Between(0.06f, 0.16f), bounds.Height * ink.Between(0.04f, 0.12f), 9))
                    ink.Fill(patch, (i % 3 == 0 ? ground.Lit(0.35f) : dark).Clear(0.42f));
            ink.Line(coast, Palette.Hex(0xFFF3CF), 9);
        }
        // Drawn after the clip has ended, so that the outline keeps its full width on both sides
        // of the coast.
        ink.Line(coast, dark.Shaded(0.5f), 2.4f);
    }

    /// <summary>Woods, hills and villages in groups, as people remember a land; roads and lakes stay free.</summary>
    static void Grow(Ink ink, SKPath coast, SKPath? free, int kind, int groups, float size)
    {
        var props = new Props(ink, Hour.Day);
        var bounds = coast.Bounds;
        // The search below reads this list while it grows, so each group keeps away from those
        // already placed. A free spot scores 1 for the first group, later its squared distance to
        // the nearest middle, and a spot that is not free scores 0. If all twenty fail, the first
        // is taken, and its props must still pass IsFree one by one.
        var middles = new List<SKPoint>();
        for (var group = 0; group < groups; group++)
            // Of twenty places on land, the one that is farthest from the other groups.
            middles.Add(Enumerable.Range(0, 20).Select(_ => new SKPoint(ink.Between(bounds.Left, bounds.Right), ink.Between(bounds.Top, bounds.Bottom)))
                .MaxBy(at => IsFree(at) ? middles.Select(other => SKPoint.DistanceSquared(at, other)).DefaultIfEmpty(1).Min() : 0));
        var places = new List<(SKPoint At, int Group)>();
        for (var group = 0; group < groups; group++)
            for (var i = 0; i < 14; i++)
            {
                // Two throws make the middle of a group denser than its rim.
                var at = new SKPoint(middles[group].X + (ink.Between(-1, 1) + ink.Between(-1, 1)) * 70 * size, middles[group].Y + (ink.Between(-1, 1) + ink.Between(-1, 1)) * 42 * size);
                // Between two groups there is a gap: a wood that grows over a village hides it.
                var far = SKPoint.Distance(at, middles[group]) * 1.5f;
                // The own middle is always within far + 1, so a count of 1 means that no other is.
                // A place 40 from its own middle needs every other middle at least 61 away. The
                // last test refuses a place only if it is close to another both across and down.
                if (IsFree(at) && middles.Count(other => SKPoint.Distance(at, other) < far + 1) <= 1 && places.TrueForAll(other => Math.Abs(other.At.X - at.X) > 26 * size || Math.Abs(other.At.Y - at.Y) > 13 * size))
                    places.Add((at, group));
            }
        // From top to bottom, so that what stands nearer is painted over what stands behind it.
        foreach (var (at, group) in places.OrderBy(place => place.At.Y))
            Stand(props, kind % Lands.Length, group, at.X, at.Y, size * ink.Between(0.85f, 1.15f));

        // Props rise from their foot, hence the wide margin at the top and the probe 40 above but
        // only 10 below. Without a free path the test for it passes, as null is not true.
        bool IsFree(SKPoint at) => at.X > 60 * size && at.X < ink.Width - 60 * size && at.Y > 80 * size && free?.Contains(at.X, at.Y) != true
            && coast.Contains(at.X - 40 * size, at.Y) && coast.Contains(at.X + 40 * size, at.Y) && coast.Contains(at.X, at.Y - 40 * size) && coast.Contains(at.X, at.Y + 10 * size);
    }

    /// <summary>
    /// Groups take turns by group % 4: 1 gives houses, 3 gives peaks, and 0 and 2 depend on the
    /// land. On land 1, group 4 becomes palms and group 2 pyramids; on land 0 both are trees, with
    /// pines for group 4.
    /// </summary>
    static void Stand(Props props, int land, int group, float x, float y, float size)
    {
        if (group % 4 == 1)
            props.House(x, y, size * 0.82f);
        else if (group % 4 == 3)
            props.Peak(x, y, size * 1.2f, land switch { 1 => Palette.Hex(0xD9A066), 4 => Palette.Hex(0x8C5F62), 5 => Palette.Hex(0x8E7CC0), _ => Palette.Hex(0x8FA0BC) }, hasSnow: land is not 1 and not 4);
        else
            switch (land)
            {
                // The case with the guard has to come before the plain case 1, which takes
                // whatever is left of that land.
                case 1 when group % 4 == 0: props.Palm(x, y, size * 0.9f); break;
                case 1: props.Pyramid(x, y, 44 * size); break;
                case 2: props.Tree(x, y, size, isPine: true); break;
                case 3 when group % 4 == 2: props.Column(x, y, size * 0.7f, isBroken: (int)x % 3 != 0); break;
                case 4 when group % 4 == 2: props.Volcano(x, y, 40 * size); break;
                case 5 when group % 4 == 2: props.Crystal(x, y, 38 * size, Palette.Violet); break;
                default: props.Tree(x, y, size, isPine: group % 8 == 4); break;
            }
    }

    /// <summary>One area: its land fills the picture, with water at an edge and a road through it.</summary>
    public static void Area(Ink ink, int kind)
    {
        // Sizes are meant for a height of 640; at 1440 the unit is 2.25.
        float w = ink.Width, h = ink.Height, unit = h / 640;
        Sea(ink);
        using var coast = Blot(ink, w / 2, h / 2, w * 0.5f, h * 0.47f, 22);
        Land(ink, coast, kind);
        using var road = Shapes.Curve(false, w * 0.08f, h * 0.7f, w * 0.24f, h * 0.52f, w * 0.4f, h * 0.62f, w * 0.56f, h * 0.42f, w * 0.74f, h * 0.5f, w * 0.94f, h * 0.3f);
        using var lake = Blot(ink, w * ink.Between(0.3f, 0.7f), h * ink.Between(0.74f, 0.82f), 96 * unit, 38 * unit, 12);
        // Clipped, so the road ends at the shore wherever the random coast runs. The broad dark
        // stroke comes first and stays visible as the road's border; the lake then covers the road
        // where they meet.
        using (ink.Inside(coast))
        {
            ink.Line(road, Palette.Hex(0xC79F68).Clear(0.6f), 25 * unit);
            ink.Line(road, Palette.Hex(0xFBE9BE), 18 * unit);
            ink.Shape(lake, (Palette.Sky, Palette.Blue.Lit(0.2f)), Palette.Hex(0xFFF3CF), 5 * unit);
            ink.Line(Shapes.Oval(lake.Bounds.MidX - 20 * unit, lake.Bounds.MidY - 6 * unit, 30 * unit, 5 * unit), Palette.White.Clear(0.5f), 2.5f * unit);
        }
        // Turns the road into an area 66 units wide, against 18 for the paved part, so that props
        // keep clear of both sides.
        using var wide = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = 66 * unit };
        using var free = wide.GetFillPath(road)!;
        // What stands below the lake would hide it.
        free.AddRect(new SKRect(lake.Bounds.Left - 20 * unit, lake.Bounds.Top - 20 * unit, lake.Bounds.Right + 20 * unit, lake.Bounds.Bottom + 66 * unit));
        Grow(ink, coast, free, kind, 17, unit * 0.85f);
        Mist(ink);
    }

    /// <summary>Several lands in one sea, with a compass.</summary>
    public static void World(Ink ink, int kind)
    {
        float w = ink.Width, h = ink.Height, unit = h / 640;
        Sea(ink);
        (float X, float Y, float Size)[] islands = [(0.24f, 0.3f, 0.17f), (0.72f, 0.26f, 0.2f), (0.48f, 0.6f, 0.2f), (0.16f, 0.74f, 0.12f), (0.8f, 0.63f, 0.13f)];
        for (var i = 0; i < islands.Length; i++)
        {
            var (x, y, size) = islands[i];
            using var coast = Blot(ink, w * x, h * y, w * size, h * size * 0.95f);
            // Five islands with consecutive kinds out of six never share a ground: kind 4 gives 4,
            // 5, 0, 1, 2.
            Land(ink, coast, kind + i);
            var hasCastle = i % 2 == 0;
            // Keeps the middle empty for the castle, which is painted after the props. The other
            // islands pass null, and using accepts that.
            using var free = hasCastle ? Shapes.Oval(w * x, h * y, 62 * unit, 50 * unit) : null;
            Grow(ink, coast, free, kind + i, 6, unit * 0.72f);
            if (hasCastle)
                new Props(ink, Hour.Day).Castle(w * x, h * y + 22 * unit, unit * 0.5f);
        }
        Compass(ink, w * 0.52f, h * 0.9f, 40 * unit);
        new Props(ink, Hour.Day).Ship(w * 0.36f, h * 0.86f, unit * 0.7f);
        Mist(ink);
    }

    static void Compass(Ink ink, float x, float y, float size)
    {
        ink.Shape(Shapes.Oval(x, y, size), (Palette.Parchment, Palette.Paper), Palette.Bark, size * 0.07f);
        // The smaller star is turned by 45 degrees and goes first, so the upright one lies over
        // it.
        ink.Shape(Shapes.Star(x, y, size * 0.72f, size * 0.16f, 4, MathF.PI / 4), Palette.Sand, Palette.Bark, 1.5f);
        ink.Shape(Shapes.Star(x, y, size * 0.92f, size * 0.18f, 4), (Palette.Red, Palette.Gold), Palette.Bark, 2);
        ink.Dot(x, y, size * 0.1f, Palette.White);
    }

    static void Mist(Ink ink)
    {
        foreach (var (x, y) in new[] { (0f, 0f), (1f, 0f), (0f, 1f), (1f, 1f), (0.5f, 1.06f) })
            for (var i = 0; i < 4; i++)
                ink.Glow(ink.Width * x + ink.Between(-90, 90), ink.Height * y + ink.Between(-40, 40), ink.Height * 0.2f, Palette.White.Clear(0.75f), 0.6f);
    }
}
