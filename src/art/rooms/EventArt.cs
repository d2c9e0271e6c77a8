namespace Veylorn.Art;

/// <summary>The pages that explain the mop-up.</summary>
sealed class EventArt : ArtRoom
{
    public override PictureRule[] Pictures =>
    [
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
