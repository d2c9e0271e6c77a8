namespace Veylorn.Art;

/// <summary>The lands, banners and frames of the festivals and the point races, and the pages that explain the mop-up.</summary>
sealed class EventArt : ArtRoom
{
    public override PictureRule[] Pictures =>
    [
        new("AreaMap_1001", 1920, 1440, (i, n, book) => Maps.Highway(i)) { IsOpaque = true, Served = "Map: AreaMap_1001" },
        new("AreaMap_1002", 1920, 1440, (i, n, book) => Maps.HuntingGround(i)) { IsOpaque = true, Served = "Map: AreaMap_1002" },
        NoticeArt.Banner("banner_signposts", "路標大遠征", Palette.Amber, Place.Ruins, Hour.Dawn, 1026),
        NoticeArt.Banner("banner_hunt", "大狩獵戰", Palette.Moss, Place.Forest, Hour.Dusk, 1028),
        NoticeArt.Banner("banner_legend_tale", "傳說本人的說法", Palette.Gold, Place.Castle, Hour.Dusk, 1036),
        NoticeArt.PortalIcon("Touha", "map", Palette.Amber),
        NoticeArt.PortalIcon("Mopup", "star", Palette.Leaf),
        Page("MopUp_HowTo_01", Place.Village, "在活動區域獲勝，收集橡實與星砂", "拿到交換所，可以換成道具和夥伴"),
        Page("MopUp_HowTo_02", Place.Ruins, "累計點數達到目標，就有報酬", "每贏三場進入RUSH，接下來兩場收穫加倍"),
    ];

    static PictureRule Page(string name, Place place, string first, string second) => new(name, 852, 480, (ink, n, book) =>
    {
        new Scenery(ink, place, Hour.Day).Paint();
        ink.Shape(Shapes.Box(40, 300, 812, 450, 20), (Palette.Deep, Palette.Night), Palette.Gold, 3);
        ink.Text(first, 426, 346, 36, Palette.White);
        ink.Text(second, 426, 406, 32, Palette.Gold);
    }) { IsOpaque = true, Served = "MopUp: " + name };
}
