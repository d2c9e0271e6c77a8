/*
 * Supplies the shop's sprites and pictures as rules that give a name, a size and a delegate that
 * paints. Three small factories, Thing, Tab and Promise, build the rules that share a layout and
 * set the folder and name under which each is served. Their colours and motifs are captured when
 * the list is read, and used when the picture is painted.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The shops' goods, the exchange's points and what the VIP pass promises.</summary>
sealed class ShopArt : ArtRoom
{
    /// <summary>
    /// The motif is both the key of the drawing and the end of the picture's name: "bag" gives
    /// Shop_Goods_bag. Changing one changes the other.
    /// </summary>
    static readonly (string Motif, SKColor Color)[] Wares =
    [
        ("bag", Palette.Amber), ("book", Palette.Coral), ("food", Palette.Amber), ("crown", Palette.Gold), ("chest", Palette.Gold), ("gem", Palette.Sky),
    ];

    public override SpriteRule[] Sprites =>
    [
        new("Shop_Lock", 48, 48, 0, (i, n) => Icons.Thing(i, "lock", Palette.Gold)),
        new("Shop_Storage", 96, 96, 0, (i, n) => Icons.Thing(i, "chest", Palette.Blue)),
    ];

    public override PictureRule[] Pictures =>
    [
        .. Wares.Select(ware => Thing("Shop", "Shop_Goods_" + ware.Motif, ware.Motif, ware.Color)),
        new("Shop_Item_#", 192, 192, (i, n, book) => Goods.ByCode(i, n.Number)),
        Thing("Shop", "Icon_FukubukuroRed", "gift", Palette.Red),
        Thing("Shop", "Icon_FukubukuroBlue", "gift", Palette.Blue),
        .. new[] { "01", "03" }.SelectMany(size => new[]
        {
            Thing("MopUp", "Exchange_Acorn_" + size, "acorn", Palette.Copper), Thing("MopUp", "Exchange_Stardust_" + size, "stardust", Palette.Deep),
        }),
        Promise("Shop_Pic_VIP00_3", "特典１", Palette.Blue, ("clock", "4倍速"), ("shoe", "自動移動"), ("people", "自家幫手")),
        Promise("Shop_Pic_VIP00_2", "特典２", Palette.Violet, ("flame", "AP BOOST"), ("scroll", "每日任務"), ("gift", "每日特典")),
        Tab("DestinyShop_Tab_01", Palette.Teal),
        Tab("DestinyShop_Tab_02", Palette.Amber),
        new("DestinyShopBG_01", 1704, 960, (i, n, book) => new Scenery(i, Place.Shop, Hour.Night).Paint()) { IsOpaque = true, Served = "Shop: DestinyShopBG_01" },
    ];

    static PictureRule Thing(string folder, string name, string motif, SKColor color) =>
        new(name, 192, 192, (i, n, book) => Icons.Thing(i, motif, color)) { Served = $"{folder}: {name}" };

    /// <summary>
    /// The box runs down to 130 while the picture ends at 104, so the lower edge and its round
    /// corners are cut off and the tab stands open at the bottom.
    /// </summary>
    static PictureRule Tab(string name, SKColor color) =>
        new(name, 320, 104, (i, n, book) => i.Shape(Shapes.Box(4, 4, 316, 130, 26), (color.Lit(0.2f), color.Shaded(0.3f)), Palette.Gold, 5)) { Served = "Shop: " + name };

    static PictureRule Promise(string name, string title, SKColor color, params (string Motif, string Text)[] services) => new(name, 680, 280, (ink, n, book) =>
    {
        ink.Shape(Shapes.Box(4, 4, 676, 276, 24), (color.Shaded(0.1f), color.Shaded(0.55f)), Palette.Gold, 5);
        ink.Text(title, 340, 46, 48, Letters.Gold, Palette.Night, 5);
        foreach (var (index, (motif, text)) in services.Index())
        {
            // The columns are centred on 125, 340 and 555, even about the middle of the 680 wide
            // card. A fourth service would fall at 770, outside it.
            ink.Glow(125 + index * 215, 140, 80, Palette.Shine.Clear(0.5f));
            Motifs.Draw(ink, motif, Palette.OfKind(index + 1), 125 + index * 215, 140, 1.1f);
            ink.Text(text, 125 + index * 215, 232, 38, Palette.White, Palette.Night, 4, 200);
        }
    }) { Served = "Shop: " + name };
}
