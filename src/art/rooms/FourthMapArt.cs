/*
 * Describes the sprites and pictures of a map screen, its story chart and its start page as rules
 * that draw on demand. Card and Banner build picture rules from a place and an hour, while Frame,
 * Rails, Unlaid, Node, Sandbank and ChartGround paint straight onto the ink they are given.
 * Characters are fetched by number from the book passed to the drawing function. Several drawings
 * get their depth or outline by painting one shape twice, so the order of their calls matters.
 */
namespace Veylorn.Art;

/// <summary>The fourth map, which is the first one's land thirty years later, and the chart of the third story.</summary>
sealed class FourthMapArt : ArtRoom
{
    /// <summary>
    /// Recipe numbers for the three start page characters. The picture's number picks one through
    /// (number + 2) % 3, so 1 gives 1009, 2 gives 1471 and 3 gives 20001. Adding 2 rather than
    /// taking 1 away keeps the index from going negative at number 0.
    /// </summary>
    static readonly int[] Openers = [1009, 1471, 20001];

    public override SpriteRule[] Sprites =>
    [
        new("V4Map_Frame", 96, 96, 32, (i, n) => Frame(i)),
        new("V4Map_Rails", 16, 20, 0, (i, n) => Rails(i)),
        new("V4Map_Unlaid", 480, 22, 0, (i, n) => Unlaid(i)),
        SpriteRule.Coin("V4Home_Headquarters", "house", Palette.Teal, Palette.Gold, 72),
        SpriteRule.Coin("V4Home_ThirdMap", "map", Palette.Violet, Palette.Sand, 72),
        SpriteRule.Thing("V4Home_DailyCoin", "coin", Palette.Gold, 40),
        new("Story_Node", 140, 76, 0, (i, n) => Node(i)),
        new("Story_Sandbank", 140, 64, 0, (i, n) => Sandbank(i)) { Sides = new(30, 30, 30, 30) },
        SpriteRule.Thing("Story_Lock", "lock", Palette.Steel, 56),
        SpriteRule.Coin("Story_Boss", "skull", Palette.Red, Palette.White, 64),
        SpriteRule.Coin("Story_Destiny", "whirl", Palette.Violet, Palette.Gold, 44),
        SpriteRule.Thing("Story_Treasure", "chest", Palette.Gold, 44),
    ];

    /// <summary>
    /// A name with a star hands the matched part over as n.Text, and the V3MainStory posters choose
    /// their title by it: ChapterEnd gets its own word and other endings share one. The cards take
    /// an object as their area because most are numbers and one is the word ComingSoon.
    /// </summary>
    public override PictureRule[] Pictures =>
    [
        new("AreaMap_4001", 1920, 1440, (i, n, book) => Maps.RailwayPlain(i)) { IsOpaque = true },
        new("AreaMap_4002", 1920, 1440, (i, n, book) => Maps.Shoal(i)) { IsOpaque = true },
        new("AreaMap_4011", 1920, 1440, (i, n, book) => Maps.FirstShore(i)) { IsOpaque = true },
        new("Main_V4WorldMap01", 1704, 960, (i, n, book) => Maps.RailwayWorld(i)) { IsOpaque = true },
        Card(4001, Place.Harbor, Hour.Day),
        Card(4002, Place.Ruins, Hour.Night),
        Card(4003, Place.Desert, Hour.Dusk),
        Card(4011, Place.Tower, Hour.Dawn),
        Card("ComingSoon", Place.SkyIsles, Hour.Night),
        new("V4Select_Sky", 1704, 960, (i, n, book) => new Scenery(i, Place.SkyIsles, Hour.Dusk).Paint()) { IsOpaque = true },
        Banner("Home_BannerV4_Prolog", "序章", Hour.Dawn),
        Banner("Home_BannerV4_Default01", "有人叫的名字", Hour.Day),
        Banner("Home_BannerV4_4003", "退件沙洲", Hour.Dusk, Place.Desert),
        Banner("Home_BannerV4_4011", "最初的岸", Hour.Dawn, Place.Tower),
        new("Home_StoryStart_Bg01", 1704, 960, (i, n, book) => new Scenery(i, Place.Harbor, Hour.Dawn).Paint()) { IsOpaque = true, Served = "V4MainStory: Home_StoryStart_Bg01" },
        new("Home_StoryStart_Char##", 1024, 1024, (i, n, book) => Portraits.Whole(i, book.Recipe(Openers[(n.Number + 2) % 3]), Pose.Ready))
            { Served = "V4MainStory: Home_StoryStart_Char0{1-3}" },
        new("Home_StoryStart_Logo01", 1440, 480, (i, n, book) => i.Text("第四部　有人叫的名字", 720, 240, 130, Letters.Gold, Palette.Deep, 16))
            { Served = "V4MainStory: Home_StoryStart_Logo01" },
        new("V3MainStory_*", 740, 650, (i, n, book) => Posters.Draw(i, n.Text == "ChapterEnd" ? "完結" : "集結", Palette.Deep, Place.Tower, Hour.Dawn, book.Recipe(201)))
            { IsOpaque = true, Served = "Common: V3MainStory_7Chapter V3MainStory_13Chapter V3MainStory_ChapterEnd" },
        new("Story_Ground", 1500, 1274, (i, n, book) => ChartGround(i)) { IsOpaque = true },
    ];

    /// <summary>The middle of a landscape, cut upright.</summary>
    static PictureRule Card(object area, Place place, Hour hour) => new($"WorldArea_{area}", 524, 600, (ink, n, book) =>
    {
        // The scenery is 1065 wide and the card 524, so moving left by 270, about half the
        // difference, shows the part from 270 to 794.
        using var _ = ink.At(-270, 0);
        // A second ink on the same canvas gives the scenery a landscape size to work with in place
        // of the card's narrow one. It is disposed before the shift above, as usings end in
        // reverse order.
        using var wide = new Ink(ink.Canvas, 1065, 600, 4);
        new Scenery(wide, place, hour).Paint();
    }) { IsOpaque = true, Served = $"V4MainStory: WorldArea_{area}" };

    /// <summary>
    /// The banners differ in text, hour and place but share one character, recipe 1471. A caller
    /// that names no place gets the harbor.
    /// </summary>
    static PictureRule Banner(string name, string text, Hour hour, Place place = Place.Harbor) =>
        new(name, 640, 200, (i, n, book) => Posters.Draw(i, text, Palette.Deep, place, hour, book.Recipe(1471), start: 0.14f, end: 0.565f)) { IsOpaque = true, Served = "V4MainStory: " + name };

    static void Frame(Ink ink)
    {
        // The same box is drawn in width 10 and then 6, which leaves a dark rim of 2 on either
        // side of the gold. The studs come last and hide the corners.
        ink.Line(Shapes.Box(5, 5, 91, 91, 8), Palette.Bark, 10);
        ink.Line(Shapes.Box(5, 5, 91, 91, 8), Palette.Gold, 6);
        foreach (var (x, y) in new[] { (9, 9), (87, 9), (9, 87), (87, 87) })
            ink.Shape(Shapes.Oval(x, y, 7), (Palette.Shine, Palette.Amber), Palette.Bark, 2);
    }

    static void Rails(Ink ink)
    {
        // The upright bar goes first so that the two crossbars lie over it. They run from -2 to 18
        // on a sprite 16 wide, which keeps their ends out of sight.
        ink.Box(5, 0, 11, 20, 1, Palette.Hex(0x9A6A40));
        foreach (var y in new[] { 4, 13 })
            ink.Box(-2, y, 18, y + 3, 0, Palette.Hex(0x4E5872));
    }

    /// <summary>Hides the rails where no train has run yet.</summary>
    static void Unlaid(Ink ink)
    {
        ink.Box(0, 1, ink.Width, ink.Height - 1, 0, Palette.Hex(0xF6E3B4));
        // Dots stand every 24 from 8 to 464. As 480 is 20 times 24, the spacing carries on
        // unbroken if strips are laid end to end.
        for (var x = 8; x < ink.Width; x += 24)
            ink.Dot(x, 11, 3, Palette.Hex(0xB2915E));
    }

    static void Node(Ink ink)
    {
        // The brown oval lies 9 lower than the green one painted over it, and what still shows
        // below looks like the thickness of the ground.
        ink.Shape(Shapes.Oval(70, 43, 66, 29), Palette.Hex(0xB98E62), Palette.Bark, 2.5f);
        ink.Shape(Shapes.Oval(70, 34, 66, 29), (Palette.Hex(0xC5E69A), Palette.Hex(0x8FC86C)), Palette.Hex(0xFFF3CF), 4);
    }

    /// <summary>Where heroes wait beside a place; it is as long as their row.</summary>
    static void Sandbank(Ink ink)
    {
        // The round ends start at 3 and have a radius of 26, so they finish at 29, within the 30
        // that the rule sets as Sides. A larger radius would reach into the middle part.
        ink.Shape(Shapes.Box(3, 8, 137, 61, 26), Palette.Hex(0xB98E62), Palette.Bark, 2.5f);
        ink.Shape(Shapes.Box(3, 3, 137, 55, 26), (Palette.Hex(0xFBE9BE), Palette.Hex(0xEBCB8E)), Palette.Hex(0xFFF3CF), 4);
    }

    /// <summary>A sea chart whose upper edge meets its lower one.</summary>
    static void ChartGround(Ink ink)
    {
        // The height of 1274 is 7 times 182, the grid's step, so the lines keep their distance
        // across the joint of lower and upper edge. Change one and the other must follow.
        ink.Box(0, 0, ink.Width, ink.Height, 0, Palette.Hex(0x62B6DE));
        // One loop over the width draws both directions. Its last two passes put their level lines
        // below the picture, at 1364 and 1546, where they do not show.
        for (var at = 0; at < ink.Width; at += 182)
        {
            ink.Box(at + 90, 0, at + 92, ink.Height, 0, Palette.White.Clear(0.14f));
            ink.Box(0, at + 90, ink.Width, at + 92, 0, Palette.White.Clear(0.14f));
        }
        for (var i = 0; i < 110; i++)
        {
            // A wave rises 5 above its y, so the range from 12 to 6 short of the height keeps it
            // whole at the upper and lower edges, where a cut wave would betray the joint.
            var (x, y) = (ink.Between(0, ink.Width), ink.Between(12, ink.Height - 6));
            ink.Line(Shapes.Curve(false, x, y, x + 9, y - 5, x + 18, y, x + 27, y - 5, x + 36, y), Palette.White.Clear(0.4f), 2.2f);
        }
        var props = new Props(ink, Hour.Day);
        props.Ship(1250, 300, 0.6f);
        props.Ship(130, 900, 0.5f);
    }
}
