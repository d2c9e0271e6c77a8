/*
 * Paints the maps of one story: LaterWorld as a whole, and LaterCoast, Desert and Snowland through
 * LaterLand. LaterLand fixes the order: sea, land, road and rails within the coast, then the
 * land's own furnishings, then the plants that keep clear of the road and its stops. Outlines,
 * stops and patches count y upwards, as Through and Straight expect, while what is given to Props
 * counts y downwards. A point moved from one kind to the other needs its sign changed.
 */
using SkiaSharp;

namespace Veylorn.Art;

// The lands of the third story: the first world a generation on. The fog has left the isles, rails and bridges lead to them,
// and the coast has a second tower. Places stand where the table "worldinfo" has them.
static partial class Maps
{
    /// <summary>
    /// Kinds of ground for Land. Other maps give it bare numbers, and these two have to agree with
    /// them.
    /// </summary>
    const int Sand = 1, Snow = 2;

    public static void LaterWorld(Ink ink)
    {
        Sea(ink);
        // From here on (0, 0) is the middle of the picture and one unit is 1.5 pixels. The sea was
        // painted before that, in the picture's own measure.
        using var view = ink.At(ink.Width / 2, ink.Height / 2, PixelsOfUnit);
        using var desert = Through(true, 190, -160, 240, -112, 330, -108, 410, -140, 440, -210, 360, -256, 240, -240);
        using var snow = Through(true, 180, 120, 220, 190, 310, 214, 410, 180, 420, 100, 340, 52, 230, 60);
        using var coast = Through(true, -470, 60, -400, 150, -280, 175, -190, 215, -60, 200, 10, 150, 105, 105, 196, 34, 200, -40, 135, -108, 20, -160, -70, -150,
            -140, -205, -260, -190, -345, -215, -450, -160, -430, -85, -495, -25);
        using var river = Through(false, -120, 150, -55, 90, -70, 20, -25, -50, -50, -160);
        Land(ink, desert, Sand);
        Land(ink, snow, Snow);
        Land(ink, coast, 0);
        // Only the river is cut off at the coast. The rails below are not, because they run on to
        // the other lands.
        using (ink.Inside(coast))
            Water(ink, river, 11);
        using var rails = Through(false, -420, 10, -250, -10, -110, -30, 66, -24, 160, 50, 282, 110);
        // Starts at (66, -24), a point of the main line, so that the two join there. If one moves,
        // the other has to move too.
        using var branch = Through(false, 66, -24, 150, -100, 290, -176);
        Rails(ink, rails, 7);
        Rails(ink, branch, 7);
        // Each lies 10 above the point of the railway that it belongs to.
        SKPoint[] areas = [new(66, -14), new(290, -166), new(282, 120)];
        // A strip of 20 to each side of the main line and 16 to each side of the river's course.
        // The banks can be disposed of at once, since AddPath copies their outline.
        using var taken = Band(rails, 40);
        using (var banks = Band(river, 32))
            taken.AddPath(banks);
        // Area y counts upwards and at.Y downwards, so their sum is the distance below the area.
        // For (66, -14) this keeps x from 6 to 126 and y from -36 to 84 free.
        bool IsTaken(SKPoint at) => taken.Contains(at.X, at.Y) || areas.Any(area => Math.Abs(area.X - at.X) < 60 && at.Y + area.Y is > -50 and < 70);
        Plant(ink, coast, 0.44f, IsTaken,
        [
            new(Growth.Leaves, -350, 80, 90, 60, 22), new(Growth.Peaks, -200, 140, 130, 36, 18), new(Growth.Pines, -220, -150, 50, 26, 9),
            new(Growth.Houses, -10, 80, 60, 40, 8), new(Growth.Houses, 10, -105, 70, 30, 7), new(Growth.Houses, -150, -90, 80, 40, 7), new(Growth.Leaves, -30, 150, 50, 30, 8),
        ]);
        Plant(ink, snow, 0.4f, IsTaken, [new(Growth.Peaks, 350, 140, 60, 50, 7), new(Growth.Pines, 230, 140, 40, 50, 7)]);
        var props = new Props(ink, Hour.Day);
        // These count y downwards: the pyramid at 200 stands in the desert, whose outline runs
        // from -108 to -256.
        props.Pyramid(380, 200, 26);
        props.Palm(228, 190, 0.36f);
        props.Palm(356, 150, 0.32f);
        props.Lighthouse(104, 100, 0.2f);
        props.Ship(96, 196, 0.4f);
        props.Ship(90, -190, 0.34f);
        Kite(ink, -430, 70, 0.3f, Palette.Red);
    }

    /// <summary>Where all that the fog once took is washed ashore.</summary>
    public static void LaterCoast(Ink ink)
    {
        // The first stop is added again at the end of the list, which makes the railway a ring.
        SKPoint[] places = [new(-333, -19), new(-60, -100), new(307, 0), new(160, 200), new(-200, 190)];
        LaterLand(ink, 0, [.. places, places[0]],
            [-360, 560, 0, 620, 500, 540, 560, 300, 500, 120, 540, -40, 420, -200, 200, -290, 0, -340, -200, -290, -330, -170, -440, -60, -420, 90, -350, 230, -440, 380],
            [
                new(Growth.Peaks, 60, 400, 320, 50, 16), new(Growth.Houses, -20, 60, 130, 50, 9), new(Growth.Houses, -220, -170, 70, 50, 5), new(Growth.Leaves, 380, 220, 110, 110, 30),
                new(Growth.Pines, -300, 340, 90, 70, 16), new(Growth.Leaves, 260, -190, 130, 60, 16), new(Growth.Bushes, 0, 0, 480, 320, 28),
            ], props =>
            {
                // Fields and Pier turn y round themselves and take it upwards, unlike the props
                // after them.
                Fields(ink, 80, -230, 4, -6);
                Pier(ink, -510, -20);
                props.Lighthouse(470, 110, 0.42f);
                props.Ship(-540, 190, 0.55f);
                props.Ship(400, 370, 0.45f);
            });
    }

    public static void Desert(Ink ink) => LaterLand(ink, Sand, [new(-700, -60), new(-333, -19), new(-70, -60), new(180, 60)],
        [-760, 560, 0, 600, 460, 520, 560, 260, 520, 20, 560, -200, 380, -340, 100, -380, -200, -340, -480, -400, -780, -320, -820, 100], [], props =>
        {
            // No patches are given for this land, so all that stands on it is listed here.
            foreach (var (x, y, size) in new[] { (-120, -300, 84), (30, -260, 56), (380, -240, 70), (-480, -260, 50), (300, 240, 48) })
                props.Pyramid(x, y, size);
            foreach (var (x, y) in new[] { (-480, -90), (-200, 190), (-150, 220), (-440, 220), (60, 200), (370, 20), (420, 50), (-110, -90) })
                props.Palm(x, y, 0.7f);
            foreach (var (x, y) in new[] { (20, -90), (-300, 270), (180, 290), (-300, -210) })
                props.Rock(x, y, 0.4f, Palette.Hex(0xD9A066));
            props.Ship(330, -90, 0.5f);
        });

    public static void Snowland(Ink ink) => LaterLand(ink, Snow, [new(-460, -330), new(-128, -115), new(90, -90), new(307, 0)],
        [-560, 560, 0, 620, 620, 560, 720, 200, 580, -60, 500, -260, 240, -330, -60, -370, -330, -420, -520, -360, -500, -120, -560, 120],
        [
            new(Growth.Peaks, 40, 300, 480, 130, 46), new(Growth.Pines, -360, 40, 130, 130, 34), new(Growth.Pines, 200, -230, 200, 60, 26),
            new(Growth.Peaks, 500, 60, 60, 120, 6), new(Growth.Houses, -60, 60, 90, 40, 5),
        ], static _ => { });

    /// <param name="stops">The railway passes them in this order.</param>
    static void LaterLand(Ink ink, int kind, SKPoint[] stops, float[] shore, Patch[] patches, Action<Props> furnish)
    {
        Sea(ink);
        using var view = ink.At(ink.Width / 2, ink.Height / 2, PixelsOfUnit);
        using var coast = Through(true, shore);
        using var road = Straight(stops);
        Land(ink, coast, kind);
        using (ink.Inside(coast))
        {
            // The road is the bed of the railway: 30 wide below a gauge of 13, so it has to be
            // painted first.
            Roads(ink, road, 30, stops);
            Rails(ink, road, 13);
        }
        using var taken = Band(road, 86);
        // Comes after the clip has ended, so that ships and piers can lie outside the coast, and
        // before Plant, whose plants therefore cover what they overlap.
        furnish(new(ink, Hour.Day));
        Plant(ink, coast, 0.72f, at => taken.Contains(at.X, at.Y) || IsNear(stops, at), patches);
        Compass(ink, 540, 400, 44);
    }

    /// <summary>
    /// A dashed stroke 1.7 gauges wide gives the sleepers: at a gauge of 13 they are 22 long and
    /// 4.6 thick, with 7.8 between them. For the rails, the line is widened to the gauge and the
    /// edge of that band is drawn, which gives two parallel lines at once. They close in a half
    /// circle at an open end, because Band rounds its ends.
    /// </summary>
    static void Rails(Ink ink, SKPath line, float gauge)
    {
        using var pen = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = gauge * 1.7f, PathEffect = SKPathEffect.CreateDash([gauge * 0.35f, gauge * 0.6f], 0) };
        using var sleepers = pen.GetFillPath(line)!;
        using var track = Band(line, gauge);
        ink.Fill(sleepers, Palette.Hex(0xA8703F));
        ink.Line(track, Palette.Hex(0x5E6680), gauge * 0.16f);
    }
}
