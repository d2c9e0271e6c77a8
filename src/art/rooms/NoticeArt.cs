/*
 * Lists the home screens' small sprites, the event banners and the portal's icons. Both tables
 * lean on helpers that turn a short row of name, words, colour and place into a full rule, so a
 * new banner or icon usually needs one more row and no new painter. Banner and PortalIcon are
 * public and keep no state, so other rooms can build rules of the same form. PlateFrame, Unknown
 * and Arrow paint the sprites that need several layers.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The notices, banners and side buttons of the homes, and the portal.</summary>
sealed class NoticeArt : ArtRoom
{
    /// <summary>
    /// The coin icons are spread into the table from rows of name, motif, ground and thing colour.
    /// The row ("Tower", "tower", Blue, Sand) becomes Home_Icon_Tower, a coin of size 72. The first
    /// field ends up in the sprite's name, so renaming it renames the sprite.
    /// </summary>
    public override SpriteRule[] Sprites =>
    [
        new("Notice_Heart", 150, 150, 0, (i, n) => Motifs.Draw(i, "heart", Palette.Rose, 75, 75, 1.4f)),
        new("Home_Soul", 20, 20, 0, (i, n) => Motifs.Draw(i, "flame", Palette.Coral, 10, 10, 0.2f)),
        new("Home_Dot", 16, 16, 0, (i, n) => i.Shape(Shapes.Oval(8, 8, 6.5f), Palette.White, Palette.Night, 1.5f)),
        new("Home_Plate", 64, 40, 16, (i, n) => i.Shape(Shapes.Box(1, 1, 63, 39, 10), (Palette.White, Palette.Silver), Palette.Steel, 2)),
        new("Home_PlateFrame", 64, 60, 20, (i, n) => PlateFrame(i)),
        new("Home_Unknown", 136, 40, 0, (i, n) => Unknown(i)),
        new("Home_Glow", 64, 64, 24, (i, n) => i.Shape(Shapes.Box(1.5f, 1.5f, 62.5f, 62.5f, 14), (Palette.Shine, Palette.Gold), Palette.White, 2)),
        new("Home_Arrow_Left", 44, 44, 0, (i, n) => Arrow(i, "M27,11 L13,22 L27,33 Z")),
        new("Home_Arrow_Right", 44, 44, 0, (i, n) => Arrow(i, "M17,11 L31,22 L17,33 Z")),
        .. new (string Name, string Motif, SKColor Ground, SKColor Thing)[]
        {
            ("Portal", "flag", Palette.Coral, Palette.Gold), ("List", "picture", Palette.Amber, Palette.Sky), ("Beginner", "leaf", Palette.Teal, Palette.Leaf),
            ("Challenge", "swords", Palette.Plum, Palette.Silver), ("Quest", "trophy", Palette.Red, Palette.Gold), ("Uzu", "whirl", Palette.Deep, Palette.Teal),
            ("Tower", "tower", Palette.Blue, Palette.Sand), ("DuelGate", "shield", Palette.Violet, Palette.Red), ("Speedrun", "clock", Palette.Leaf, Palette.Gold),
        }.Select(icon => SpriteRule.Coin("Home_Icon_" + icon.Name, icon.Motif, icon.Ground, icon.Thing, 72)),
    ];

    /// <summary>
    /// Banner leaves Served unset, and the two rows that need it add it using "with", which copies
    /// the rule and changes that one property. Home_BannerPic_## shows the forest for number 1 and
    /// the harbor for any other.
    /// </summary>
    public override PictureRule[] Pictures =>
    [
        Banner("banner_legend", "傳說祭", Palette.Violet, Place.SkyIsles, Hour.Night, 1036),
        Banner("banner_forest", "森林祭", Palette.Leaf, Place.Forest, Hour.Day, 1028),
        Banner("banner_free", "每日免費轉蛋", Palette.Teal, Place.Village, Hour.Dawn, 1012),
        Banner("banner_shop", "旅人的商店", Palette.Amber, Place.Hall, Hour.Day, 1005),
        Banner("banner_lanterns", "提燈祭", Palette.Plum, Place.Village, Hour.Dusk, 1016),
        Banner("banner_harbor", "歸帆港招募中", Palette.Blue, Place.Harbor, Hour.Dusk, 1016),
        Banner("banner_kites", "寄給風箏的信", Palette.Teal, Place.Village, Hour.Day, 1026),
        Banner("banner_report", "米菈・報告", Palette.Rose, Place.Hall, Hour.Day, 1003),
        Banner("banner_past_bridge", "守橋的人", Palette.Moss, Place.Village, Hour.Dusk, 1004),
        Banner("banner_past_lamp", "守燈的人", Palette.Deep, Place.Tower, Hour.Night, 1019),
        Banner("banner_past_pot", "守鍋的人・敬請期待", Palette.Plum, Place.Hall, Hour.Dusk, 1030),
        Banner("banner_guide", "冒險指南", Palette.Deep, Place.Castle, Hour.Day, 1002),
        Banner("banner_challenge", "試膽大會", Palette.Deep, Place.Tower, Hour.Night, 1010),
        Banner("banner_search", "外出探索", Palette.Moss, Place.Forest, Hour.Dawn, 1017),
        Banner("banner_destiny", "命運商店", Palette.Violet, Place.Hall, Hour.Night, 1021),
        Banner("banner_companions", "夥伴們的故事", Palette.Rose, Place.Village, Hour.Dawn, 1001),
        Banner("banner_medal", "獎牌交換所", Palette.Coral, Place.Ruins, Hour.Dusk, 1010),
        Banner("ComeBackFes_02", "歡迎回來", Palette.Rose, Place.Village, Hour.Dusk, 1031) with { Served = "Banner: ComeBackFes_02" },
        Banner("beginner_campagin", "新手應援包", Palette.Amber, Place.Village, Hour.Day, 1028) with { Served = "Banner: beginner_campagin" },
        new("Home_BannerPic_##", 320, 160, (i, n, book) => new Scenery(i, n.Number == 1 ? Place.Forest : Place.Harbor, Hour.Day).Paint()) { IsOpaque = true },
        PortalIcon("Missions", "scroll", Palette.Coral),
        PortalIcon("Medal", "medal", Palette.Gold),
        PortalIcon("Legend", "crown", Palette.Gold),
        PortalIcon("PastStory", "hourglass", Palette.Plum),
        PortalIcon("Stories", "book", Palette.Violet),
    ];

    /// <summary>
    /// Name, size and opacity are fixed here, while the painting waits in the lambda until a book
    /// is there to give the recipe for who. An unknown number would therefore show itself only when
    /// the banner is painted, not when the table is built.
    /// </summary>
    public static PictureRule Banner(string name, string text, SKColor color, Place place, Hour hour, int who) =>
        new(name, 640, 200, (i, n, book) => Posters.Draw(i, text, color, place, hour, book.Recipe(who))) { IsOpaque = true };

    /// <summary>
    /// The name is wrapped on both sides: "Medal" gives Portal_Icon_Medal_00. Callers pass the bare
    /// middle part.
    /// </summary>
    public static PictureRule PortalIcon(string name, string motif, SKColor color) => new($"Portal_Icon_{name}_00", 128, 128, (i, n, book) => Icons.Thing(i, motif, color));

    /// <summary>Light and a gold edge over the colour of an event.</summary>
    static void PlateFrame(Ink ink)
    {
        // The wash stays partly clear so that the event's colour, which lies below this frame, can
        // be seen through it.
        ink.Box(2, 2, 62, 58, 10, (Palette.Shine.Clear(0.34f), Palette.Shine.Clear(0.04f), Palette.Plum.Clear(0.3f)));
        ink.Line(Shapes.Box(5.5f, 5.5f, 58.5f, 54.5f, 7.5f), Palette.Shine.Clear(0.4f), 1);
        // Dark and gold follow the same path, 3.6 and 2.2 wide, so 0.7 of dark is left on both
        // sides of the gold. The dark line reaches 1.8 beyond the path at 2, just inside the
        // sprite's edge; a wider one would be cut off.
        ink.Line(Shapes.Box(2, 2, 62, 58, 10), Palette.Bark, 3.6f);
        ink.Line(Shapes.Box(2, 2, 62, 58, 10), Palette.Gold, 2.2f);
    }

    /// <summary>Night fog over a land without a name.</summary>
    static void Unknown(Ink ink)
    {
        // At 0.93 and 0.96 opacity the land below is almost hidden, and the pale fog is then laid
        // on top.
        ink.Box(0, 0, 136, 40, 0, (Palette.Deep.Clear(0.93f), Palette.Night.Mix(Palette.Plum, 0.4f).Clear(0.96f)));
        // The centres lie close to the edges, or past the lower one at y 44, so only parts of the
        // ovals show and the middle stays dark. The f marks in the first row make the whole array
        // float.
        foreach (var (x, y, width) in new[] { (24f, 38f, 34f), (70, 44, 40), (116, 36, 30), (96, 4, 26) })
            ink.Soft(Shapes.Oval(x, y, width, 9), Palette.Ice.Clear(0.28f), 6);
    }

    static void Arrow(Ink ink, string point)
    {
        // The disc's outline ends at 20 + 1.25 = 21.25 from the centre, within the 22 available.
        // The caller's triangle is drawn on top, and the left and right ones mirror each other
        // about x 22.
        ink.Shape(Shapes.Oval(22, 22, 20), (Palette.Blue, Palette.Deep), Palette.Gold, 2.5f);
        ink.Fill(point, Palette.White);
    }
}
