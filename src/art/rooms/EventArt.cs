/*
 * Describes the art of event screens as lists of rules, each a name, a size and a drawing
 * function, so reading a list paints nothing by itself. Town and Page build rules for pictures of
 * a shared layout. Town paints scenery and then calls the landmark it was given, such as Signposts
 * or Lanterns, on the same ink. The class keeps no state, and its lists are built anew at each
 * reading.
 */
namespace Veylorn.Art;

/// <summary>The lands, banners and frames of the festivals and the point races, and the pages that explain the mop-up.</summary>
sealed class EventArt : ArtRoom
{
    public override SpriteRule[] Sprites =>
    [
        new("Event_Board", 64, 64, 20, (i, n) => i.Shape(Shapes.Box(2, 2, 62, 62, 16), (Palette.Deep, Palette.Night), Palette.Gold, 2.5f)),
    ];

    public override PictureRule[] Pictures =>
    [
        new("AreaMap_1001", 1920, 1440, (i, n, book) => Maps.Highway(i)) { IsOpaque = true, Served = "Map: AreaMap_1001" },
        new("AreaMap_1002", 1920, 1440, (i, n, book) => Maps.HuntingGround(i)) { IsOpaque = true, Served = "Map: AreaMap_1002" },
        Town(1301, Place.Desert, Hour.Dawn, ink => Signposts(ink, 1)),
        Town(1302, Place.Desert, Hour.Dusk, ink => Signposts(ink, 5)),
        Town(1303, Place.Forest, Hour.Day, ink => new Props(ink, Hour.Day).Cabin(1110, 800, 3.4f)),
        Town(1304, Place.Forest, Hour.Night, ink =>
        {
            // The crystals are listed by rising y, from 760 to 900, so a nearer one is painted
            // over those behind it.
            foreach (var (x, y, size) in new[] { (760, 760, 150), (1320, 790, 190), (980, 850, 270), (1180, 900, 120) })
                new Props(ink, Hour.Night).Crystal(x, y, size, Palette.Violet);
        }),
        Town(1361, Place.Village, Hour.Night, Lanterns),
        Town(1362, Place.Harbor, Hour.Night, Lanterns),
        NoticeArt.Banner("banner_signposts", "路標大遠征", Palette.Amber, Place.Ruins, Hour.Dawn, 1026),
        NoticeArt.Banner("banner_hunt", "大狩獵戰", Palette.Moss, Place.Forest, Hour.Dusk, 90058),
        NoticeArt.Banner("banner_legend_tale", "傳說本人的說法", Palette.Gold, Place.Tavern, Hour.Dusk, 1036),
        NoticeArt.Banner("banner_legend_sleeper", "還沒睡醒的傳說", Palette.Violet, Place.Tower, Hour.Night, 1203),
        NoticeArt.Banner("banner_duty", "騎士團值日表", Palette.Blue, Place.Castle, Hour.Day, 1034),
        NoticeArt.Banner("banner_soup", "湯與麵包", Palette.Coral, Place.Kitchen, Hour.Day, 1204),
        NoticeArt.Banner("banner_saga", "第一百零一首歌", Palette.Deep, Place.Harbor, Hour.Dusk, 1029),
        NoticeArt.Banner("banner_cake", "用斧頭切的蛋糕", Palette.Rose, Place.Village, Hour.Day, 1201),
        NoticeArt.PortalIcon("Touha", "map", Palette.Amber),
        NoticeArt.PortalIcon("Collabo", "food", Palette.Coral),
        NoticeArt.PortalIcon("GrandSaga", "tome", Palette.Deep),
        NoticeArt.PortalIcon("Anniversary", "gift", Palette.Rose),
        NoticeArt.PortalIcon("Mopup", "star", Palette.Leaf),
        Page("MopUp_HowTo_01", Place.Village, "swords acorn stardust gift", "在活動區域獲勝，收集橡實與星砂", "拿到交換所，可以換成道具和夥伴"),
        Page("MopUp_HowTo_02", Place.Ruins, "swords flame coins chest", "累計點數達到目標，就有報酬", "每贏三場進入RUSH，接下來兩場收穫加倍"),
    ];

    static PictureRule Town(int number, Place place, Hour hour, Action<Ink> landmark) => new($"TownBG_{number}", 1704, 960, (ink, n, book) =>
    {
        // The scenery has to come first, as it would cover the landmark.
        new Scenery(ink, place, hour).Paint();
        landmark(ink);
    }) { IsOpaque = true, Served = $"Town: TownBG_{number}" };

    /// <summary>
    /// Posts fan out from the middle in pairs, left then right, each pair 190 further out, 50
    /// higher and one size smaller. The integer division gives the pair: i = 0 stands at 1060, 860
    /// in size 5.5, i = 1 at 870, 810 and i = 2 at 1250, 810, both in size 4.5. Above a count of 11
    /// the size would fall below zero.
    /// </summary>
    static void Signposts(Ink ink, int count)
    {
        for (var i = 0; i < count; i++)
            Maps.Signpost(ink, 1060 + (i + 1) / 2 * (i % 2 == 0 ? 190 : -190), 860 - (i + 1) / 2 * 50, 5.5f - (i + 1) / 2, Palette.OfKind(i));
    }

    /// <summary>On lines across the sky.</summary>
    static void Lanterns(Ink ink)
    {
        var props = new Props(ink, Hour.Night);
        // The sine repeats after seven lanterns, so fourteen make two waves, and the odd ones hang
        // 46 lower. The last stands at x = 1624, inside the width of 1704.
        for (var i = 0; i < 14; i++)
            props.Lantern(90 + i * 118, 180 + 70 * MathF.Sin(i * MathF.PI / 3.5f) + i % 2 * 46, ink.Between(0.8f, 1.15f));
    }

    /// <summary>
    /// The things are motif names parted by single spaces. The layout is meant for four: they stand
    /// at 141, 331, 521 and 711, whose middle is 426, half the width. Another number would sit off
    /// centre.
    /// </summary>
    static PictureRule Page(string name, Place place, string things, string first, string second) => new(name, 852, 480, (ink, n, book) =>
    {
        new Scenery(ink, place, Hour.Day).Paint();
        foreach (var (i, thing) in things.Split(' ').Index())
        {
            var x = 141 + i * 190;
            ink.Shape(Shapes.Oval(x, 160, 72), (Palette.White, Palette.Parchment), Palette.Amber, 4);
            Motifs.Draw(ink, thing, thing == "stardust" ? Palette.Violet : Palette.Coral, x, 160, 1);
            // The arrow stands halfway back to the previous thing, so the first has none.
            if (i > 0)
                Motifs.Draw(ink, "right", Palette.Gold, x - 95, 160, 0.4f);
        }
        ink.Shape(Shapes.Box(40, 300, 812, 450, 20), (Palette.Deep, Palette.Night), Palette.Gold, 3);
        ink.Text(first, 426, 346, 36, Palette.White);
        ink.Text(second, 426, 406, 32, Palette.Gold);
    }) { IsOpaque = true, Served = "MopUp: " + name };
}
