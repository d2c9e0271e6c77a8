/*
 * Describes the art laid over a home screen: motif icons, balloons and gauges, present icons, four
 * room views and a door. The tables Things and Presents are turned into rules by Select, so a new
 * entry there is enough for a new icon. Room paints the same shell for each view and takes the
 * wall color and the furniture from an entry of Rooms. Portraits come from recipes in the book.
 * The remaining helpers paint in layers from back to front, with coordinates fixed to the sizes in
 * their rules.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>What lies over the home room: balloons, buttons and gauges, the presents, and the doors between the rooms.</summary>
sealed class HomeRoomArt : ArtRoom
{
    /// <summary>
    /// Name becomes part of the sprite's name, so Heart is found as Room_Heart, and renaming an
    /// entry renames the sprite. Motif may repeat, as the two hearts differ by color.
    /// </summary>
    static readonly (string Name, string Motif, SKColor Color)[] Things =
    [
        ("Heart", "heart", Palette.Rose), ("HeartVip", "heart", Palette.Gold), ("Gift", "gift", Palette.Rose), ("Quill", "wing", Palette.Parchment),
        ("Shop", "bag", Palette.Gold), ("Chair", "chair", Palette.Coral), ("Chest", "chest", Palette.Copper), ("People", "people", Palette.Sky),
        ("House", "house", Palette.Coral), ("Lamp", "lamp", Palette.Gold), ("Map", "map", Palette.Sand), ("Glass", "glass", Palette.Sky),
    ];

    /// <summary>
    /// The id goes into the picture's name. The number after it does not reach the drawing, so the
    /// variants of one present look alike.
    /// </summary>
    static readonly (int Id, string Motif, SKColor Color)[] Presents =
        [(3904, "plant", Palette.Leaf), (3905, "letter", Palette.Paper), (3906, "bell", Palette.Gold), (3907, "star", Palette.Sky)];

    /// <summary>By room: its walls, and what stands in it.</summary>
    static readonly (SKColor Wall, Action<Props> Furnish)[] Rooms =
    [
        (Palette.Hex(0xF6DDB0), static room =>
        {
            // Positions are those of the finished 656 by 328 view. The y values from 222 to 272
            // lie below the wall's foot at 205, which puts the pieces on the floor. Later pieces
            // are painted over earlier ones.
            room.Shelf(150, 222, 0.5f);
            room.Hearth(512, 226, 0.5f, Palette.Hex(0xB98A72), false);
            room.Table(328, 272, 0.62f, "plant", "book");
        }),
        (Palette.Hex(0xCFE6C2), static room =>
        {
            room.Thing("plant", Palette.Leaf, 140, 232, 1.1f);
            room.Shelf(514, 222, 0.5f, "plant", "flask", "plant");
            room.Table(328, 272, 0.62f, "plant", "fruit", "plant");
        }),
        (Palette.Hex(0xC9DDF5), static room =>
        {
            // This room has no table; the chest takes the place on the rug.
            room.Shelf(140, 222, 0.5f);
            room.Thing("bed", Palette.Rose, 492, 250, 1.7f);
            room.Thing("chest", Palette.Copper, 300, 262, 0.8f);
        }),
        (Palette.Hex(0xE8CDE8), static room =>
        {
            room.Shelf(140, 222, 0.5f, "trophy", "medal", "trophy");
            room.Thing("chair", Palette.Violet, 506, 244, 1.1f);
            room.Table(328, 272, 0.62f, "trophy", "food");
        }),
    ];

    /// <summary>
    /// Shared by the floor and panels in Room and by the planks in Door, so a change shows in both.
    /// </summary>
    static readonly SKColor Wood = Palette.Hex(0xB97C48);

    /// <summary>
    /// The gauge's base is 40 by 34 and its filling 32 by 26, which leaves a rim of 4 on each side
    /// when one is centred in the other.
    /// </summary>
    public override SpriteRule[] Sprites =>
    [
        .. Things.Select(thing => SpriteRule.Thing("Room_" + thing.Name, thing.Motif, thing.Color, 76)),
        new("Room_Mirror", 170, 170, 0, (i, n) => Mirror(i)),
        new("Room_Bubble", 104, 116, 0, (i, n) => i.Shape("M52,4 C80,4 100,24 100,51 C100,75 84,93 63,98 L52,113 L41,98 C20,93 4,75 4,51 C4,24 24,4 52,4 Z",
            (Palette.White, Palette.Parchment), Palette.Copper, 4)),
        new("Room_Balloon", 64, 44, 20, (i, n) => i.Shape(Shapes.Box(2, 2, 62, 42, 17), Palette.Hex(0xFFFCF2), Palette.Copper, 2.5f)),
        new("Room_BalloonTail", 24, 18, 0, (i, n) => Tail(i)),
        new("Room_Chat", 34, 34, 0, (i, n) => Chat(i)),
        new("Room_GaugeBase", 40, 34, 16, (i, n) => i.Shape(Shapes.Box(2, 2, 38, 32, 15), Palette.Night, Palette.Gold, 3)),
        new("Room_Gauge", 32, 26, 12, (i, n) => i.Box(0, 0, 32, 26, 12, (Palette.Hex(0x9BE4FF), Palette.Violet))),
        new("Room_GaugeLight", 32, 26, 12, (i, n) => i.Box(0, 0, 32, 26, 12, Palette.White)),
        SpriteRule.Word("Room_Boom", "BOOM", 92, 34, Palette.Red),
        SpriteRule.Coin("Main_Icon01_InteriorCoin01*", "house", Palette.Amber, Palette.Shine),
    ];

    /// <summary>
    /// Room views are numbered from 1 and the table from 0: (1 + 3) % 4 is 0 and (4 + 3) % 4 is 3.
    /// Some portraits use a recipe other than the number in their name; the face 20002 is drawn
    /// from 1003.
    /// </summary>
    public override PictureRule[] Pictures =>
    [
        .. Presents.Select(present => new PictureRule($"Main_Icon01_{present.Id}_##", 128, 128, (i, n, book) => Icons.Thing(i, present.Motif, present.Color))),
        new("RoomIcon_##", 656, 328, (i, n, book) => Room(i, Rooms[(n.Number + 3) % 4])) { IsOpaque = true, Served = "Headquarters: RoomIcon_0{1-4}" },
        new("Room_Door", 600, 780, (i, n, book) => Door(i)) { IsOpaque = true },
        new("cha_2d_face_20002", 256, 256, (i, n, book) => Portraits.Figure(i, book.Recipe(1003), 128, 140, 0.8f, Pose.Ready))
            { Served = "Trimmed_BustUp: cha_2d_face_20002" },

        // She is never seen without her buddy, unless a portrait is told to leave him out.
        new("cha_2d_face_01206", 512, 512, (i, n, book) => Pair(i, book.Recipe(1206), book.Recipe(1291))),
        new("cha_2d_face_01208", 512, 512, (i, n, book) => Portraits.Figure(i, book.Recipe(1206), 256, 250, 1.55f)) { Served = "Trimmed_BustUp: cha_2d_face_01208" },
    ];

    static void Pair(Ink ink, CharacterRecipe who, CharacterRecipe buddy)
    {
        // She is drawn first, so the smaller buddy at the lower right stands in front of her.
        Portraits.Figure(ink, who, 210, 230, 1.4f);
        Portraits.Figure(ink, buddy, 390, 385, 0.85f);
    }

    /// <summary>Its top covers the balloon's line.</summary>
    static void Tail(Ink ink)
    {
        // The filling starts at 0 but the line only at 3.5 and leaves the top open, so no stroke
        // parts the tail from the balloon.
        ink.Fill("M1,0 L23,0 L22,3 L12,16 L2,3 Z", Palette.Hex(0xFFFCF2));
        ink.Line("M2,3.5 L12,16 L22,3.5", Palette.Copper, 2.5f);
    }

    static void Chat(Ink ink)
    {
        const string strokes = "M7,15 L13,5 M12,20 L25,11 M14,28 L28,26";
        // The same strokes are drawn wide in white and then half as wide in coral, which leaves a
        // white rim of 1.75 on both sides.
        ink.Line(strokes, Palette.White, 7);
        ink.Line(strokes, Palette.Coral, 3.5f);
    }

    static void Mirror(Ink ink)
    {
        ink.Shape(Shapes.Star(85, 85, 82, 66, 12), (Palette.Shine, Palette.Amber), Palette.Bark, 4);
        ink.Shape(Shapes.Oval(85, 85, 58), (Palette.Hex(0x9BE4FF), Palette.Plum), Palette.Bark, 4);
        // Each gem is drawn around a moved and turned origin at the mirror's centre. It spans 8 to
        // 52 outwards and so stays inside the glass, whose radius is 58.
        for (var ray = 0; ray < 6; ray++)
            using (ink.At(85, 85, degrees: ray * 60))
                ink.Shape("M0,-8 L13,-32 L0,-52 L-13,-32 Z", Palette.OfKind(ray).Lit(0.5f), Palette.White, 2);
        ink.Fill(Shapes.Star(85, 85, 18, 6, 4), Palette.White);
    }

    static void Room(Ink ink, (SKColor Wall, Action<Props> Furnish) room)
    {
        // The back wall's foot and sides. Left and Right lie evenly about 328, the middle of the
        // view, and the path of the floor starts from these corners.
        const int Back = 205, Left = 70, Right = 586;
        // This covers the whole view; what the back wall and the floor leave free remains as the
        // darker side walls.
        ink.Box(0, 0, 656, 328, 0, (room.Wall.Shaded(0.2f), room.Wall.Shaded(0.1f)));
        ink.Box(Left, 0, Right, Back, 0, (room.Wall.Lit(0.25f), room.Wall));
        // Panels cover the lowest 46 of the wall, and the rail after them hides their upper edge.
        ink.Box(Left, Back - 46, Right, Back, 0, (Wood.Lit(0.35f), Wood.Lit(0.1f)));
        ink.Box(Left, Back - 50, Right, Back - 44, 0, Wood.Shaded(0.1f));
        ink.Fill($"M{Left},{Back} L{Right},{Back} L656,262 L656,328 L0,328 L0,262 Z", (Wood.Lit(0.15f), Wood.Lit(0.45f)));
        // Boards are 40 apart at the wall and 78 at the front, which gives the depth. The outer
        // ones end at negative x, such as 328 - 5 * 78 = -62, and the invariant format keeps a
        // culture's own minus sign out of the path.
        for (var board = -6; board <= 6; board++)
            ink.Line(FormattableString.Invariant($"M{328 + board * 40},{Back} L{328 + board * 78},328"), Wood.Shaded(0.2f).Clear(0.5f), 1.6f);
        ink.Line($"M0,262 L{Left},{Back} L{Right},{Back} L656,262 M{Left},0 L{Left},{Back} M{Right},0 L{Right},{Back}", Palette.Bark.Clear(0.7f), 3);
        // The rug has to come before the furniture that stands on it.
        ink.Shape("M196,232 L460,232 L530,306 L126,306 Z", Palette.Red.Lit(0.2f), Palette.Shine, 4);
        ink.Line("M210,240 L446,240 L500,298 L156,298 Z", Palette.Gold.Clear(0.8f), 2.5f);
        var props = new Props(ink, Hour.Day);
        props.Window(328, 92, 0.62f, (Palette.Sky, Palette.Shine), Palette.Leaf);
        props.Lantern(236, 64, 0.5f);
        props.Lantern(420, 64, 0.5f);
        room.Furnish(props);
        // Drawn last, so that the light also falls on the furniture.
        ink.Glow(328, 120, 240, Palette.Shine.Clear(0.25f));
    }

    /// <summary>The left wing; the right one is its mirror image.</summary>
    static void Door(Ink ink)
    {
        ink.Box(0, 0, 600, 780, 0, (Wood, Wood.Shaded(0.25f)));
        // The first and last seams are half outside the picture. Where the mirrored wing meets
        // this one, the two halves make a seam of full width.
        for (var x = 0; x <= 600; x += 100)
            ink.Box(x - 2, 0, x + 2, 780, 0, Palette.Bark.Shaded(0.3f));
        foreach (var y in new[] { 130, 650 })
        {
            // The band starts at -30, beyond its corner radius of 22, so it runs straight off the
            // left edge and shows a round end only at 560.
            ink.Shape(Shapes.Box(-30, y - 22, 560, y + 22, 22), (Palette.Steel, Palette.Night), Palette.Ink, 3);
            for (var x = 50; x < 560; x += 96)
                ink.Dot(x, y, 7, (Palette.Shine, Palette.Amber));
        }
        ink.Line(Shapes.Oval(530, 450, 36), Palette.Bark, 16);
        ink.Line(Shapes.Oval(530, 450, 36), Palette.Gold, 10);
        // The knob is painted after the ring and covers its top at 414, so the ring seems to hang
        // from it.
        ink.Shape(Shapes.Oval(530, 412, 18), (Palette.Shine, Palette.Amber), Palette.Bark, 3);
    }
}
