/*
 * Paints the first story's lands with a railway, and two small isles. RailwayPlain and
 * RailwayWorld let Plain and Continent paint the older map, then lay houses, trains and ships over
 * it. Those methods undo their own view when they return, so it is set again here. Shoal and
 * FirstShore share the coast in Isle and differ in ground, places and what the callback sets at
 * each point.
 */
using SkiaSharp;

namespace Veylorn.Art;

// The lands of the fourth story. Like those of the first they are drawn in the units of the table "worldinfo".
static partial class Maps
{
    /// <summary>The plain of the first story, where the harbour has grown and the sea is full of sails.</summary>
    public static void RailwayPlain(Ink ink)
    {
        Plain(ink);
        using var view = ink.At(ink.Width / 2, ink.Height / 2, PixelsOfUnit);
        var props = new Props(ink, Hour.Day);
        // Sorted by y, so that a house further down covers the one behind it. The list itself can
        // stand in any order.
        foreach (var (x, y) in new[] { (150, 105), (190, 135), (250, 60), (430, -50), (-30, 262), (150, 265), (190, 285), (-250, 135), (-290, 120), (-30, -20), (10, 0), (-210, 280) }.OrderBy(at => at.Item2))
            props.House(x, y, 0.6f);
        foreach (var (x, y) in new[] { (-545, -175), (-520, -200), (-350, -190) })
            Chimney(ink, x, y, 1);
        props.Lighthouse(470, 70, 0.4f);
        foreach (var (x, y) in new[] { (470, 190), (400, 380), (260, 430), (520, -340) })
            props.Ship(x, y, 0.42f);
        // Beside the route, whose strip would cut it in two.
        Train(ink, -20, 97, 1, 18.4f);
        Balloon(ink, 130, -270, 1);
    }

    /// <summary>The sandbank that shows at low tide, with the names that nobody calls.</summary>
    public static void Shoal(Ink ink) => Isle(ink, 5, [new(-260, -110), new(220, 0)], (props, at) =>
    {
        // The whole part of the chance position chooses: x = 12.9 gives 12 and a crystal, x = 13.2
        // gives 13 and a column. The same rest of y decides whether a column is broken. Negative
        // numbers work too, since only a rest of 0 counts.
        if ((int)at.X % 3 == 0)
            props.Crystal(at.X, at.Y, 30, Palette.Sky);
        else
            props.Column(at.X, at.Y, 0.5f, isBroken: (int)at.Y % 3 != 0);
    });

    /// <summary>The end of the wood, where it all began.</summary>
    public static void FirstShore(Ink ink) => Isle(ink, 0, [new(-200, -90), new(230, 110)], (props, at) => props.Tree(at.X, at.Y, 0.75f, isPine: at.X > 100));

    /// <summary>
    /// Places count y upwards, while the points given to the callback count it downwards, ready for
    /// Props.
    /// </summary>
    static void Isle(Ink ink, int kind, SKPoint[] places, Action<Props, SKPoint> stand)
    {
        Sea(ink);
        using var view = ink.At(ink.Width / 2, ink.Height / 2, PixelsOfUnit);
        using var coast = Through(true, -560, -140, -470, 90, -250, 200, -60, 330, 240, 350, 500, 240, 540, 40, 380, -130, 150, -200, -60, -330, -380, -340);
        using var road = Straight(places);
        using var taken = Band(road, 110);
        Land(ink, coast, kind);
        Roads(ink, road, 30, places);
        var props = new Props(ink, Hour.Day);
        // At most 130 things stand here: a point that fails a test is dropped, not drawn again.
        // Three points around the foot have to lie on land, so that nothing hangs over the water.
        // Sorting by y lets the nearer ones cover the others.
        foreach (var at in Enumerable.Range(0, 130).Select(_ => new SKPoint(ink.Between(-540, 520), ink.Between(-330, 320))).ToArray().OrderBy(at => at.Y))
            if (coast.Contains(at.X - 30, at.Y + 20) && coast.Contains(at.X + 30, at.Y + 20) && coast.Contains(at.X, at.Y - 20) && !taken.Contains(at.X, at.Y) && !IsNear(places, at))
                stand(props, at);
        props.Ship(300, 290, 0.5f);
        Compass(ink, -560, -240, 44);
    }

    /// <summary>The first world with all its lands found, and a railway across it.</summary>
    public static void RailwayWorld(Ink ink)
    {
        // Continent paints no sea, so it has to come first here. Plain brings its own.
        Sea(ink);
        Continent(ink);
        using var view = ink.At(ink.Width / 2, ink.Height / 2, PixelsOfUnit);
        // The same points as the road in Continent, so that the track lies on it. Change both
        // together.
        using var track = Through(false, -220, 20, -120, -10, -30, -30, 90, -62, 175, -85);
        ink.Line(track, Palette.Hex(0x4E5872), 6);
        ink.Line(track, Shore, 2.5f);
        var props = new Props(ink, Hour.Day);
        foreach (var (x, y) in new[] { (-70, -20), (-40, -30), (-5, -12), (-55, 5), (20, 10), (-235, 125), (-205, 138) })
            props.House(x, y, 0.4f);
        Chimney(ink, -190, -30, 0.6f);
        Train(ink, -30, 32, 0.6f, 12);
        foreach (var (x, y) in new[] { (110, 240), (-120, 275), (430, 260), (180, -220) })
            props.Ship(x, y, 0.36f);
        Balloon(ink, -60, -240, 0.7f);
    }

    /// <summary>
    /// The point is the middle of the foot. The steam starts 8 above the rim, which is at -56.
    /// </summary>
    static void Chimney(Ink ink, float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        ink.Shape("M-9,0 L-6,-56 L6,-56 L9,0 Z", (Palette.Coral, Palette.Red), Palette.Bark, 2);
        Steam(ink, 0, -64);
    }

    static void Steam(Ink ink, float x, float y)
    {
        // Three puffs go up and to the left, with radii of 6, 8.5 and 11, each fainter than the
        // last.
        for (var i = 0; i < 3; i++)
            ink.Dot(x - i * 11, y - i * 8, 6 + i * 2.5f, Palette.White.Clear(0.85f - i * 0.15f));
    }

    static void Train(Ink ink, float x, float y, float size, float turn)
    {
        using var _ = ink.At(x, y, size, turn);
        ink.Shape(Shapes.Box(-70, -26, -30, -4, 4), (Palette.Coral, Palette.Red), Palette.Bark, 2);
        // The funnel reaches down to -18 and the boiler up to -23, so the boiler, painted next,
        // hides its foot.
        ink.Shape(Shapes.Box(12, -36, 20, -18, 2), Palette.Night, Palette.Bark, 2);
        ink.Shape("M-26,-4 L-26,-34 L-6,-34 L-6,-23 L22,-23 C30,-23 30,-4 22,-4 Z", (Palette.Blue, Palette.Deep), Palette.Night, 2);
        foreach (var at in new[] { -60, -42, -16 })
            ink.Box(at - 5, -22, at + 5, -14, 2, Palette.Shine);
        foreach (var at in new[] { -60, -40, -16, 2, 18 })
            ink.Shape(Shapes.Oval(at, -3, 5.5f), Palette.Gold, Palette.Bark, 2);
        Steam(ink, 14, -44);
    }

    static void Balloon(Ink ink, float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        // The ropes come first: their upper ends vanish behind the balloon and their lower ends
        // behind the basket. The point given is the middle of the balloon, not the basket.
        ink.Line("M-14,20 L-7,44 M14,20 L7,44", Palette.Bark, 1.5f);
        ink.Shape(Shapes.Box(-9, 42, 9, 54, 3), Palette.Amber, Palette.Bark, 2);
        ink.Shape(Shapes.Oval(0, 0, 28, 30), (Palette.Coral, Palette.Red), Palette.Bark, 2);
        ink.Oval(0, 0, 11, 29, Palette.Parchment);
    }
}
