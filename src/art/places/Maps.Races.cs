/*
 * Paints two lands that share the same two places, a crossroads country and a wooded hunting
 * ground. Both go from sea and coast to what is clipped to the land, then to the plants, then to
 * signposts or crystals on top. Before planting, each gathers the areas that have to stay free, so
 * a new road or water belongs in that test as well as in the painting.
 */
using SkiaSharp;

namespace Veylorn.Art;

// The lands of the two point races.
static partial class Maps
{
    /// <summary>The highway: side roads leave it everywhere, and the signposts at them disagree.</summary>
    public static void Highway(Ink ink)
    {
        Sea(ink);
        using var view = ink.At(ink.Width / 2, ink.Height / 2, PixelsOfUnit);
        using var coast = Through(true, -780, 540, 0, 620, 780, 540, 820, 0, 760, -330, 520, -420, 260, -380, 0, -440, -300, -400, -760, -440, -820, 0);
        // Passes through (15, 25), the middle of the straight road between the two places, where
        // the bridge stands.
        using var river = Through(false, -60, 560, -10, 380, -50, 220, 15, 25, -20, -150, 60, -290, 30, -470);
        SKPoint[] places = [new(260, -40), new(-230, 90)];
        using var road = Straight([new(700, -150), .. places, new(-700, 150)]);
        // One path holds all three side roads, so that one call paints them and one band keeps
        // them free. Each starts at one of the two places.
        using var byways = Through(false, 260, -40, 330, 110, 280, 250, 400, 380);
        foreach (var byway in new[] { Through(false, -230, 90, -300, 220, -240, 340, -330, 470), Through(false, -230, 90, -190, -60, -300, -180, -250, -300) })
            using (byway)
                byways.AddPath(byway);

        Land(ink, coast, 1);
        using (ink.Inside(coast))
        {
            Fields(ink, 490, 60, 4, 8);
            Fields(ink, 140, -230, 3, -10);
            Water(ink, river, 24);
            // The side roads come first and without places, so that the main road covers their
            // beginnings.
            Roads(ink, byways, 16, []);
            Roads(ink, road, 30, places);
        }
        // Between the places the road falls 130 over 490, and the arctangent of that is 14.9
        // degrees. If a place moves, the bridge's point and turn have to be worked out anew.
        Bridge(ink, 15, 25, 14.9f);
        using var taken = Band(road, 86);
        // These keep 33 free to each side, the main road 43.
        foreach (var way in new[] { river, byways })
            using (var band = Band(way, 66))
                taken.AddPath(band);
        Plant(ink, coast, 0.72f, at => taken.Contains(at.X, at.Y) || IsNear(places, at),
        [
            new(Growth.Peaks, 140, 390, 130, 50, 8), new(Growth.Peaks, -500, 350, 110, 70, 7), new(Growth.Leaves, 540, 260, 100, 90, 18),
            new(Growth.Houses, 400, -240, 80, 40, 4), new(Growth.Pines, -480, -120, 110, 110, 22), new(Growth.Bushes, 0, 0, 600, 380, 40),
        ]);
        // The list counts y upwards, but Signpost takes it downwards, hence the minus. The
        // position in the list picks the colour.
        foreach (var (i, (x, y)) in new[] { (400, -20), (120, 50), (-100, 0), (-390, 160), (230, 210), (-170, 260), (-130, -110) }.Index())
            Signpost(ink, x, -y, 1, Palette.OfKind(i));
        Compass(ink, 560, 410, 44);
    }

    /// <summary>The hunting ground: a deep wood around a lodge, and the hollow in which the star sand lies.</summary>
    public static void HuntingGround(Ink ink)
    {
        Sea(ink);
        using var view = ink.At(ink.Width / 2, ink.Height / 2, PixelsOfUnit);
        using var coast = Through(true, -780, 560, 0, 640, 780, 560, 840, 0, 780, -560, 200, -600, -150, -440, -430, -400, -600, -240, -820, -60);
        SKPoint[] places = [new(260, -40), new(-230, 90)];
        using var road = Straight([new(520, -520), .. places]);
        // Blot takes y downwards, so the pond lies in the upper half, as the leaves at 250 do.
        using var pond = Blot(ink, 90, -250, 110, 56, 9);
        using var hollow = Blot(ink, -240, -110, 200, 120, 10);

        Land(ink, coast, 0);
        using (ink.Inside(coast))
        {
            // Painted within the coast, so that its soft edge does not darken the sea.
            ink.Soft(Shapes.Oval(0, 0, 700, 520), Palette.Moss.Clear(0.45f), 60);
            ink.Shape(hollow, (Palette.Hex(0xC9C2EE), Palette.Hex(0xA9A6DE)), Palette.Hex(0x8A86C4), 5);
            ink.Shape(pond, Palette.Hex(0x7CC8EA), Shore, 7);
            Roads(ink, road, 26, places);
        }
        using var taken = Band(road, 100);
        // A band of 35 to each side of the pond's edge. It leaves the middle of the pond open, so
        // the test below needs the pond itself, too. The hollow has no such margin, and plants may
        // stand right up to its edge.
        using var shore = Band(pond, 70);
        Plant(ink, coast, 0.8f, at => new[] { taken, pond, shore, hollow }.Any(clear => clear.Contains(at.X, at.Y)) || IsNear(places, at),
        [
            new(Growth.Leaves, 420, 220, 240, 230, 110), new(Growth.Pines, -250, 380, 380, 110, 70), new(Growth.Leaves, 20, -230, 260, 150, 70),
            new(Growth.Pines, -520, 20, 110, 200, 36), new(Growth.Pines, 560, -200, 110, 160, 30), new(Growth.Bushes, 0, 0, 560, 360, 30),
        ]);
        var props = new Props(ink, Hour.Day);
        foreach (var (x, y) in new[] { (-370, 160), (-330, 200), (-120, 170), (-385, 90), (-160, 205) })
            props.Crystal(x, -y, 0.3f, Palette.Violet);
        Compass(ink, -560, 410, 44);
    }

    /// <summary>
    /// The point is the foot of the post, and y counts downwards. The tilt is drawn anew for each
    /// post and turns it about that foot.
    /// </summary>
    public static void Signpost(Ink ink, float x, float y, float size, SKColor color)
    {
        using var _ = ink.At(x, y, size, ink.Between(-9, 9));
        ink.Oval(0, 0, 16, 5, Palette.Night.Clear(0.2f));
        ink.Shape(Shapes.Box(-3, -58, 3, 0, 2), Palette.Hex(0xA8703F), Palette.Bark, 1.5f);
        ink.Shape("M-14,-54 L18,-54 L28,-46 L18,-38 L-14,-38 Z", color.Lit(0.3f), Palette.Bark, 2);
        ink.Shape("M14,-34 L-18,-34 L-28,-26 L-18,-18 L14,-18 Z", Shore, Palette.Bark, 2);
    }
}
