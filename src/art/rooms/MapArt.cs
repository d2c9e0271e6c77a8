/*
 * Offers the first map's art as two tables of rules, each pairing a name and size with a lambda
 * that paints on the Ink it receives. The private methods are the painters those lambdas call, and
 * they hold no state between calls. Most write their coordinates for the exact size given in the
 * rule, so a size and its painter must change together; ClosedPath and Bar read the size from the
 * ink instead. Within a painter, order is depth: shadows come first, and later shapes cover
 * earlier ones.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The lands of the first map, and the marks, plates and banners that stand on them.</summary>
sealed class MapArt : ArtRoom
{
    /// <summary>
    /// The array is built anew on each read. In a name with ##, n.Number tells which member is
    /// wanted: Map_TownBanner_03 hangs Moss cloth, while 1 and numbers above 4 fall through to
    /// Deep.
    /// </summary>
    public override SpriteRule[] Sprites =>
    [
        new("Map_Plate", 32, 24, 10, (i, n) => i.Box(0, 0, 32, 24, 9, (Palette.White, Palette.Hex(0xDEDEDE)))),
        new("Map_PlateShine", 32, 28, 12, (i, n) => PlateShine(i)),
        new("Map_Balloon", 96, 40, 0, (i, n) => Balloon(i)) { Sides = new(16, 14, 56, 20) },
        new("Map_Fog", 140, 120, 0, (i, n) => Fog(i)),
        new("Map_StatusPlate", 440, 72, 0, (i, n) => StatusPlate(i)),
        new("Map_PathOpen", 32, 14, 0, (i, n) => OpenPath(i)) { Sides = new(8, 0, 8, 0) },
        new("Map_PathClosed", 480, 14, 0, (i, n) => ClosedPath(i)),
        new("Map_RoutePoint", 26, 26, 0, (i, n) => i.Shape(Shapes.Oval(13, 13, 10.5f), (Palette.White, Palette.Shine), Palette.Bark, 3)),
        new("Map_Shadow", 48, 16, 0, (i, n) => i.Soft(Shapes.Oval(24, 8, 17, 4), Palette.Night.Clear(0.45f), 2)),
        new("Map_Ship", 96, 96, 0, (i, n) => new Props(i, Hour.Day).Ship(48, 84, 0.6f)),
        new("Map_NextMark", 96, 64, 0, (i, n) => NextMark(i)),
        new("Map_Bar", 48, 48, 0, (i, n) => Bar(i)),
        new("Map_BarButton", 108, 108, 0, (i, n) => Bar(i)),
        new("Map_TownBanner_##", 84, 190, 0, (i, n) => Banner(i, n.Number switch { 2 => Palette.Plum, 3 => Palette.Moss, 4 => Palette.White, _ => Palette.Deep })),
        SpriteRule.Word("Map_BonusLogo", "BONUS", 80, 24, Palette.Bark),
        SpriteRule.Caption("Map_NewLogo", "NEW", 66, 28, Palette.Red),
    ];

    /// <summary>
    /// HomeMAP_11 is not marked opaque as its base is, because the continent is a layer laid over
    /// the open sea; Home_Minimap_01 stacks the same two into one picture. Home_Minimap_01 also
    /// fits the ## pattern, so it is named outright, ahead of that rule. Under the pattern, 10 is
    /// added to the number: Home_Minimap_03 paints world 13.
    /// </summary>
    public override PictureRule[] Pictures =>
    [
        new("AreaMap_01", 1920, 1440, (i, n, book) => Maps.Plain(i)) { IsOpaque = true },
        new("AreaMap_02", 1920, 1440, (i, n, book) => Maps.Hills(i)) { IsOpaque = true },
        TownUnderKites(201, Place.Bridge, Hour.Dusk, 2),
        TownUnderKites(202, Place.Castle, Hour.Day, 7),
        TownUnderKites(203, Place.Ruins, Hour.Dawn, 5),
        new("HomeMAP_base_L11", 1704, 960, (i, n, book) => Maps.OpenSea(i)) { IsOpaque = true },
        new("HomeMAP_11", 1704, 960, (i, n, book) => Maps.Continent(i)),
        new("Home_Minimap_01", 320, 180, (i, n, book) => Small(i, Maps.OpenSea, Maps.Continent)) { IsOpaque = true },
        // As the world's own picture has it.
        new("Home_Minimap_##", 320, 180, (i, n, book) => Small(i, map => Maps.World(map, 10 + n.Number))) { IsOpaque = true },
    ];

    /// <summary>
    /// The number goes into both the picture's name and its Served text, so the two cannot drift
    /// apart.
    /// </summary>
    static PictureRule TownUnderKites(int number, Place place, Hour hour, int kites) => new($"TownBG_{number}", 1704, 960, (ink, n, book) =>
    {
        // The scenery fills the whole picture, so it has to be painted before the kites.
        new Scenery(ink, place, hour).Paint();
        // Kites start at x 440 and share 1100 units evenly: two stand at 440 and 990, seven stand
        // about 157 apart. The float in 1100f keeps the step from being cut to a whole number.
        for (var i = 0; i < kites; i++)
            Maps.Kite(ink, 440 + i * 1100f / kites, ink.Between(170, 330), ink.Between(0.7f, 1.2f), Palette.OfKind(i));
    }) { IsOpaque = true, Served = $"Town: TownBG_{number}" };

    /// <summary>The middle of a home's map.</summary>
    static void Small(Ink ink, params Action<Ink>[] layers)
    {
        // The 1704 wide map shrinks to 352, wider than the 320 of the picture, and moves 16 left,
        // so 16 units are cut from each side. The height becomes about 198, and the shift of 9 up
        // still covers all 180 rows.
        using var _ = ink.At(-16, -9, 352 / 1704f);
        // This second ink draws on the same canvas, so it inherits the shrinking set just above
        // and must be made after it. Painters see a full 1704 by 960 surface and need not know
        // they are drawing small. The two are disposed in reverse order, this ink first.
        using var map = new Ink(ink.Canvas, 1704, 960, 11);
        // Layers go down in argument order, so the sea must be passed before the continent.
        foreach (var paint in layers)
            paint(map);
    }

    static void StatusPlate(Ink ink)
    {
        // Three layers from back to front: shadow, long bar, then the square badge. The badge ends
        // at x 81 and the bar begins at 30, so the badge hides the bar's left end.
        ink.Soft(Shapes.Box(8, 10, 434, 68, 22), Palette.Night.Clear(0.4f), 2);
        ink.Shape(Shapes.Box(30, 4, 437, 67, 20), (Palette.Deep, Palette.Night), Palette.Gold, 2);
        ink.Shape(Shapes.Box(5, 2, 81, 69, 24), (Palette.Blue, Palette.Deep), Palette.Gold, 3);
    }

    /// <summary>Light and a gold edge over a plate, whatever its colour: a quest's colours are strong, and bare they look like paint.</summary>
    static void PlateShine(Ink ink)
    {
        // These tones are partly clear so that the plate's own colour still shows through them; an
        // opaque tone here would hide it.
        ink.Box(1, 1, 31, 27, 9, (Palette.Shine.Clear(0.42f), Palette.Shine.Clear(0.1f), Palette.Plum.Clear(0.22f)));
        ink.Line(Shapes.Box(3, 3, 29, 25, 7.5f), Palette.White.Clear(0.22f), 1);
        ink.Line(Shapes.Box(1, 1, 31, 27, 9), Palette.Gold.Lit(0.2f), 1.6f);
    }

    /// <summary>Its tip reaches for the button above its right half.</summary>
    static void Balloon(Ink ink)
    {
        // The tip's point lies at x 56, right of the middle at 48, and the body begins at y 11,
        // which leaves the space above it to the tip.
        const string outline = "M13,11 L46,11 L56,2 L64,11 L83,11 C89,11 93,15 93,21 L93,27 C93,33 89,37 83,37 L13,37 C7,37 3,33 3,27 L3,21 C3,15 7,11 13,11 Z";
        // The using covers the shadow alone, so its shift of 1.5 down is undone before the balloon
        // itself is drawn.
        using (ink.At(0, 1.5f))
            ink.Soft(Shapes.Svg(outline), Palette.Night.Clear(0.45f), 1.5f);
        ink.Shape(outline, (Palette.Parchment, Palette.Paper), Palette.Amber, 2);
    }

    /// <summary>What the fog does to places that nobody has reached yet.</summary>
    static void Fog(Ink ink)
    {
        // Width and height are passed as radii: the first oval reaches from x 24 to 116. All six
        // stay within 12 to 130 across and 12 to 104 down, which leaves the blur of 8 room to fade
        // inside the 140 by 120 sprite. Where ovals overlap, the fog grows denser.
        foreach (var (x, y, width, height, opacity) in new[]
            { (70f, 48f, 46f, 36f, 0.55f), (46, 84, 34, 15, 0.7f), (96, 82, 34, 16, 0.7f), (70, 92, 48, 12, 0.75f), (52, 56, 26, 9, 0.4f), (92, 40, 24, 8, 0.35f) })
            ink.Soft(Shapes.Oval(x, y, width, height), Palette.Hex(0xDCE6F7).Clear(opacity), 8);
    }

    /// <summary>White, for the route's own colour; the road shows through and softens it.</summary>
    static void OpenPath(Ink ink)
    {
        ink.Box(1, 1.5f, 31, 12.5f, 5.5f, Palette.White.Clear(0.6f));
        ink.Line(Shapes.Box(2, 2.5f, 30, 11.5f, 4.5f), Palette.Hex(0xC9A468).Clear(0.85f), 1.6f);
    }

    /// <summary>Stepping stones on a strip that hides the open path.</summary>
    static void ClosedPath(Ink ink)
    {
        // The free rim keeps the edge smooth on a slanting road.
        ink.Box(0, 1, ink.Width, ink.Height - 1, 0, Palette.Hex(0xF6E3B4));
        // Stones are 14 wide with gaps of 10. On 480 units the last one covers 460 to 474, and the
        // 6 left over plus the 4 before the first make another gap of 10, so strips laid end to
        // end keep the rhythm.
        for (var x = 4; x < ink.Width; x += 24)
            ink.Box(x, 4, x + 14, 10, 3, Palette.Hex(0xB2915E));
    }

    static void NextMark(Ink ink)
    {
        const string balloon = "M18,4 L78,4 C98,4 98,40 78,40 L61,40 L48,58 L35,40 L18,40 C-2,40 -2,4 18,4 Z";
        // The white line is 6 wide and the dark outline over it 2, both centred on the same path,
        // so 2 units of white stay visible around the balloon.
        ink.Line(balloon, Palette.White, 6);
        ink.Shape(balloon, (Palette.Coral, Palette.Red), Palette.Red.Shaded(0.45f), 2);
        ink.Text("NEXT", 48, 22, 22, Letters.Gold, Palette.Red.Shaded(0.5f), 2.5f);
    }

    /// <summary>A foaming mug on a round sign.</summary>
    static void Bar(Ink ink)
    {
        Buttons.Coin(ink, Palette.Deep);
        // The mug is measured for a sign 108 wide and scaled by the real width, which lets one
        // painter serve both bar sprites. At 108 the scale is 1 and the origin is about (50.8,
        // 49.7), a little left of the middle because the handle sticks out to the right.
        using var _ = ink.At(ink.Width / 2 - ink.Width * 0.03f, ink.Height * 0.46f, ink.Width / 108);
        // The handle comes before the mug, whose side at x 19 covers the handle's open ends at 16.
        // The same curve is drawn dark and then bright at half the width, which leaves a dark rim
        // of 2.5 on each side.
        ink.Line("M16,-8 C36,-10 36,16 16,14", Palette.Bark, 10);
        ink.Line("M16,-8 C36,-10 36,16 16,14", Palette.Shine, 5);
        ink.Shape(Shapes.Box(-19, -16, 19, 26, 6), (Palette.Gold, Palette.Amber), Palette.Bark, 3);
        foreach (var x in new[] { -9, 0, 9 })
            ink.Box(x - 1.5f, -2, x + 1.5f, 19, 1.5f, Palette.Shine);
        // The foam goes last, as it has to cover the mug's upper edge.
        ink.Shape("M-20,-8 C-30,-18 -18,-29 -10,-25 C-6,-34 8,-34 10,-25 C22,-30 29,-14 19,-9 C10,-6 8,-11 2,-8 C0,2 -10,2 -10,-8 Z", Palette.White, Palette.Bark, 2.5f);
    }

    /// <summary>A cloth that hangs from a rod.</summary>
    static void Banner(Ink ink, SKColor color)
    {
        const string cloth = "M9,8 L75,8 L75,166 L42,186 L9,166 Z";
        using (ink.At(1, 2))
            ink.Soft(Shapes.Svg(cloth), Palette.Night.Clear(0.4f), 2);
        ink.Shape(cloth, (color.Lit(0.15f), color.Shaded(0.3f)), color.Shaded(0.6f), 2);
        ink.Line("M14,12 L14,163 L42,180 L70,163 L70,12", Palette.Gold, 1.8f);
        // The rod covers y 3 to 12 and so hides the top of the cloth at 8 and the ends of the gold
        // trim at 12; drawn earlier, it would leave them bare.
        ink.Shape(Shapes.Box(2, 3, 82, 12, 4.5f), (Palette.Shine, Palette.Amber), Palette.Bark, 1.5f);
    }
}
