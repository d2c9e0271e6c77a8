/*
 * Describes the art of the lottery screens: posters and icons for each lottery, the teller's
 * props, backgrounds and card frames. A lottery's number is looked up in Bills, and Poster and
 * Icon paint from the Bill found or from AnyTavern. Cards choose their metal by number, and Back
 * builds on Circle and Frame. Recipes for the figures come from the book handed to the drawing
 * function. The tables are only read, so a new lottery needs an entry in Bills and no new method.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The lotteries' posters, the fortune teller and her things, the cards' frames, and the forge.</summary>
sealed class LotteryArt : ArtRoom
{
    /// <summary>
    /// Faces are recipe numbers and their order counts: the first gets the middle of the poster and
    /// the icon. At least one is needed, as Icon reads Faces[0]. From the third on they share one
    /// position, so a fourth would cover the third or be covered by it.
    /// </summary>
    sealed record Bill(string Title, SKColor Color, Place Place, Hour Hour, params int[] Faces);

    /// <summary>By the lottery's id.</summary>
    static readonly Dictionary<int, Bill> Bills = new()
    {
        [1] = new("晨鐘鎮的酒館", Palette.Amber, Place.Tavern, Hour.Dawn, 1031, 1008, 1004),
        [2] = new("歸帆港的酒館", Palette.Teal, Place.Harbor, Hour.Dusk, 1016, 1014, 1017),
        [11] = new("傳說祭", Palette.Violet, Place.SkyIsles, Hour.Night, 1036, 1203, 1019),
        [12] = new("森林祭", Palette.Leaf, Place.Forest, Hour.Day, 1028, 1202, 1207),
        [13] = new("歡迎回來", Palette.Rose, Place.Village, Hour.Dusk, 1031, 1016),
        [21] = new("聖靈幣轉蛋", Palette.Blue, Place.Hall, Hour.Day, 1005),
        [22] = new("挑戰轉蛋", Palette.Coral, Place.Volcano, Hour.Dusk, 1010),
        [23] = new("戒指轉蛋", Palette.Plum, Place.Ruins, Hour.Night, 1023, 1034),
        [24] = new("活動券轉蛋", Palette.Rose, Place.Castle, Hour.Day, 1007, 1038),
        [25] = new("每日免費", Palette.Leaf, Place.Village, Hour.Day, 1012, 1026),
        [26] = new("廣告轉蛋", Palette.Teal, Place.Tower, Hour.Day, 1024),
        [27] = new("寶石轉蛋", Palette.Rose, Place.Cave, Hour.Night, 1203, 1036),
        [28] = new("魔神轉蛋", Palette.Red, Place.Volcano, Hour.Storm, 1039),
        [29] = new("魔神轉蛋EX", Palette.Violet, Place.Volcano, Hour.Night, 1034, 1206),
    };

    /// <summary>
    /// Stands in for a number without an entry in Bills. Poster and icon both fall back to it, so
    /// they still match.
    /// </summary>
    static readonly Bill AnyTavern = new("旅途的酒館", Palette.Blue, Place.Tavern, Hour.Dusk, 1019, 1034, 1017);
    /// <summary>
    /// Used for the tutorial's posters whatever their number.
    /// </summary>
    static readonly Bill FirstDraw = new("最初的夥伴", Palette.Amber, Place.Village, Hour.Day, 1004);

    /// <summary>Bronze, silver and gold.</summary>
    static readonly SKColor[] Metals = [Palette.Hex(0xC98A56), Palette.Hex(0xC9D6EA), Palette.Gold];

    public override SpriteRule[] Sprites =>
    [
        new("Lot_Ball", 160, 160, 0, (i, n) => Ball(i)),
        new("Lot_Circle", 320, 320, 0, (i, n) => Circle(i)),
        new("Lot_Rainbow", 256, 256, 0, (i, n) => Rainbow(i)),
        new("Lot_Anvil", 240, 150, 0, (i, n) => i.Shape(
            "M8,14 L228,14 L228,44 L184,56 L168,100 L200,124 L200,144 L64,144 L64,124 L98,100 L86,58 C50,54 20,38 8,14 Z", (Palette.White, Palette.Silver, Palette.Steel), Palette.Night, 4)),
        new("Lot_Hammer", 204, 90, 0, (i, n) =>
        {
            // The handle goes first, and the head covers its end between 60 and 70.
            i.Shape(Shapes.Box(60, 38, 200, 52, 7), (Palette.Sand, Palette.Bark), Palette.Night, 3);
            i.Shape(Shapes.Box(14, 4, 70, 86, 8), (Palette.White, Palette.Silver, Palette.Steel), Palette.Night, 3);
        }),
    ];

    /// <summary>
    /// Lottery 25 has a round icon of its own, 164 wide, and not the usual 228. Cards take their
    /// metal by number modulo 3, so 1 is silver, 2 is gold, and 3 wraps round to bronze.
    /// </summary>
    public override PictureRule[] Pictures =>
    [
        new("lot_poster_#", 1280, 440, (i, n, book) => Poster(i, Bills.GetValueOrDefault(n.Number, AnyTavern), book)) { IsOpaque = true },
        new("tut_gacha_##", 1280, 480, (i, n, book) => Poster(i, FirstDraw, book)) { IsOpaque = true },
        new("lot_icon_25", 164, 164, (i, n, book) => Free(i)),
        new("lot_icon_#", 228, 164, (i, n, book) => Icon(i, Bills.GetValueOrDefault(n.Number, AnyTavern), book)),
        new("lot_teller", 1024, 1024, (i, n, book) => Portraits.Whole(i, book.Recipe(1020), Pose.Spell)),
        new("lot_aldra", 1024, 1024, (i, n, book) => Portraits.Whole(i, book.Recipe(1011), Pose.Offering)),
        new("lot_night", 1704, 960, (i, n, book) => Night(i)) { IsOpaque = true },
        new("lot_forge", 1704, 960, (i, n, book) => new Scenery(i, Place.Forge, Hour.Dusk).Paint()) { IsOpaque = true },
        new("card_base_v00_##", 640, 960, (i, n, book) => Frame(i, Metals[n.Number % Metals.Length])),
        new("card_reverse_v00_##", 640, 960, (i, n, book) => Back(i, Metals[n.Number % Metals.Length])),
        // Clouds drift over it, and a teller stands before it: seen from above, she would be a giant.
        new("BG_WorldV#", 1704, 960, (i, n, book) => new Scenery(i, Place.SkyIsles, n.Number == 3 ? Hour.Day : Hour.Dusk).Paint(0.7f)) { IsOpaque = true, Served = "Common: BG_WorldV{3-4}" },
        new("BG_WorldCloud#", 640, 256, (i, n, book) => Cloud(i)) { Served = "Common: BG_WorldCloud{1-2}" },
        new("cha_2d_whole_07017", 1024, 1024, (i, n, book) => Portraits.Whole(i, book.Recipe(1020), Pose.Cheer)) { Served = "Trimmed_Whole: cha_2d_whole_07017" },
        new("EventBG_16", 1704, 960, (i, n, book) => new Scenery(i, Place.Tavern, Hour.Dusk).Paint()) { IsOpaque = true },
    ];

    /// <summary>
    /// Paints back to front: scenery, tint, light, figures, title, border. Faces are gone through
    /// in reverse, so the first is painted last and stands before the second at 0.9 and the third
    /// at 0.58 of the width.
    /// </summary>
    static void Poster(Ink ink, Bill bill, ArtBook book)
    {
        // Positions are shares of the size, because the same method paints posters 440 and 480
        // high.
        float w = ink.Width, h = ink.Height;
        new Scenery(ink, bill.Place, bill.Hour).Paint(0.8f);
        ink.Box(0, 0, w, h, 0, bill.Color.Clear(0.22f));
        ink.Glow(w * 0.74f, h * 0.5f, h * 0.9f, Palette.Shine.Clear(0.75f));
        Portraits.Rays(ink, w * 0.74f, h * 0.5f, w * 0.7f, Palette.Shine.Clear(0.35f));
        // The first face stands in the middle, before the others.
        foreach (var (index, face) in bill.Faces.Index().Reverse())
            Portraits.Figure(ink, book.Recipe(face), w * (index switch { 0 => 0.74f, 1 => 0.9f, _ => 0.58f }), h * (index == 0 ? 0.42f : 0.46f), index == 0 ? 0.95f : 0.72f,
                index == 0 ? Pose.Cheer with { Carried = Carried.Nowhere } : Pose.InMood(book.Recipe(face), Mood.Glad), isFacing: index == 1);
        // A dark band keeps the title readable on the scenery. On a width of 1280 it ends at 640,
        // while the title, centred at 333 with room for 576, ends at 621 at most.
        ink.Soft(Shapes.Box(-40, h * 0.33f, w * 0.5f, h * 0.67f, 60), bill.Color.Shaded(0.7f).Clear(0.8f), 30);
        ink.Text(bill.Title, w * 0.26f, h * 0.49f, 118, Letters.Gold, bill.Color.Shaded(0.75f), 11, w * 0.45f);
        // Half of these strokes falls towards the outside. Inside the gold, which ends at 9.5, the
        // dark line shows up to 13.
        ink.Line(Shapes.Box(4, 4, w - 4, h - 4, 0), Palette.Bark.Shaded(0.2f), 18);
        ink.Line(Shapes.Box(4, 4, w - 4, h - 4, 0), Palette.Gold, 11);
    }

    static void Icon(Ink ink, Bill bill, ArtBook book)
    {
        var plate = Shapes.Box(5, 5, 223, 159, 22);
        // The limit holds for the background and the figure, whose shoulders would otherwise stick
        // out over the round corners.
        using (ink.Inside(plate))
        {
            ink.Box(0, 0, 228, 164, 0, (bill.Color.Lit(), bill.Color.Shaded()));
            Portraits.Figure(ink, book.Recipe(bill.Faces[0]), 114, 62, 0.34f);
        }
        // Drawn after the limit has ended, as inside it the outer half of the line would be cut
        // off.
        ink.Line(plate, Palette.Gold, 7);
        ink.Text(bill.Title, 114, 132, 40, Letters.Gold, bill.Color.Shaded(0.75f), 6, 196);
    }

    static void Free(Ink ink)
    {
        ink.Shape(Shapes.Star(82, 82, 76, 62, 12), (Palette.Leaf.Lit(), Palette.Leaf), Palette.White, 5);
        ink.Text("免費", 82, 80, 50, Letters.Gold, Palette.Leaf.Shaded(0.7f), 6, 110);
    }

    static void Night(Ink ink)
    {
        // The gradient fills the whole picture, which its rule declares opaque; glow and stars
        // only add to it.
        ink.Box(0, 0, ink.Width, ink.Height, 0, (Palette.Night.Shaded(0.3f), Palette.Deep.Shaded(0.3f), Palette.Plum.Shaded(0.3f)));
        ink.Glow(ink.Width / 2, ink.Height / 2, 700, Palette.Violet.Clear(0.4f));
        for (var i = 0; i < 160; i++)
            ink.Fill(Shapes.Star(ink.Between(0, ink.Width), ink.Between(0, ink.Height), ink.Between(3, 11), 1.4f, 4), Palette.Shine.Clear(ink.Between(0.3f, 0.9f)));
    }

    static void Cloud(Ink ink)
    {
        // Nine puffs stand 50 apart. The sine makes them 30 at the ends and 64 in the middle,
        // before a variation of -6 to 8. The list fixes the values, since both passes below must
        // find the same puffs.
        var puffs = Enumerable.Range(0, 9).Select(i => (X: 110 + i * 50f, Y: ink.Between(96, 128), Size: 30 + 34 * MathF.Sin(i * MathF.PI / 8) + ink.Between(-6, 8))).ToList();
        using var _ = ink.Faded(0.85f);
        // The shadows of the whole cloud come before the white, so that no puff casts its blue on
        // a white neighbor.
        puffs.ForEach(puff => ink.Soft(Shapes.Oval(puff.X + 4, puff.Y + 10, puff.Size * 1.3f, puff.Size * 0.85f), Palette.Ice, 5));
        puffs.ForEach(puff => ink.Soft(Shapes.Oval(puff.X, puff.Y - 4, puff.Size * 1.2f, puff.Size * 0.8f), Palette.White, 4));
    }

    static void Ball(Ink ink)
    {
        ink.Shape("M46,124 L114,124 L128,154 L32,154 Z", (Palette.Shine, Palette.Gold, Palette.Amber), Palette.Bark, 3);
        // The ball reaches down to 134 and covers the top of the foot, which begins at 124, so it
        // seems to rest in it.
        ink.Shape(Shapes.Oval(80, 72, 62), (Palette.Ice, Palette.Sky, Palette.Violet), Palette.Plum, 3);
        ink.Glow(84, 80, 46, Palette.White.Clear(0.8f));
        ink.Fill(Shapes.Star(84, 80, 26, 6, 4), Palette.White);
        ink.Line("M36,60 C40,40 54,28 70,24", Palette.White.Clear(0.85f), 6);
    }

    /// <summary>
    /// White lines centred on 160, 160. The eight-pointed star touches the ring of 122 with its
    /// tips, and its inner corners stay just outside the ring of 62.
    /// </summary>
    static void Circle(Ink ink)
    {
        foreach (var (radius, width) in new[] { (154, 3f), (146, 1.2f), (122, 2f), (62, 1.5f) })
            ink.Line(Shapes.Oval(160, 160, radius), Palette.White, width);
        ink.Line(Shapes.Star(160, 160, 122, 66, 8), Palette.White, 1.6f);
        // Small stars every 15 degrees, at 134, midway between the rings of 122 and 146. Every
        // third is larger, which makes eight, one for each point of the big star.
        for (var i = 0; i < 24; i++)
            using (ink.At(160, 160, 1, i * 15))
                ink.Fill(Shapes.Star(0, -134, i % 3 == 0 ? 9 : 5, 2, 4), Palette.White);
    }

    static void Rainbow(Ink ink)
    {
        // Hue and angle both advance by 10 with each step, so the colors run once round the
        // circle. The glows are about 17 apart with a radius of 28 and so melt into one band,
        // which reaches 98 + 28 = 126, inside the 128.
        for (var i = 0; i < 36; i++)
            using (ink.At(128, 128, 1, i * 10))
                ink.Glow(0, -98, 28, SKColor.FromHsl(i * 10, 100, 68).Clear(0.75f));
    }

    /// <summary>
    /// Paints just the border and the corner stars and leaves the middle clear, so it can lie over
    /// a card's picture or over the pattern in Back.
    /// </summary>
    static void Frame(Ink ink, SKColor metal)
    {
        var rim = Shapes.Box(14, 14, 626, 946, 26);
        // Width 27 centred on 14 reaches out to 0.5, just inside the card. The 19 wide metal on
        // top leaves a dark rim of 4 on both sides.
        ink.Line(rim, metal.Shaded(0.6f), 27);
        ink.Line(rim, metal, 19);
        ink.Line(Shapes.Box(12, 12, 628, 948, 26), metal.Lit(0.7f), 4);
        foreach (var (x, y) in new[] { (36, 36), (604, 36), (36, 924), (604, 924) })
            ink.Shape(Shapes.Star(x, y, 34, 13, 4), (metal.Lit(0.7f), metal), metal.Shaded(0.6f), 3);
    }

    static void Back(Ink ink, SKColor metal)
    {
        ink.Box(8, 8, 632, 952, 26, (Palette.Deep.Lit(0.15f), Palette.Deep, Palette.Night));
        ink.Glow(320, 480, 330, metal.Clear(0.75f));
        // Circle is drawn for a field of 320. At 1.7 it becomes 544, and 48 at the left and 208 at
        // the top bring its centre to 320, 480, where glow and crystal sit too.
        using (ink.At(48, 208, 1.7f))
            Circle(ink);
        Motifs.Draw(ink, "crystal", metal, 320, 480, 2.6f);
        // The frame comes last, so that it covers the outer edge of the background, which starts
        // at 8.
        Frame(ink, metal);
    }
}
