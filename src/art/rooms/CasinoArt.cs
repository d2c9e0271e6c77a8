/*
 * Paints the casino's small sprites, its halls, the back of a card, and the pictures for games,
 * dealers and banners. Sprites and Pictures list the rules; the helpers below them either paint a
 * shared shape or build a whole rule from a name and a few values. Figures are looked up in the
 * book by number when a picture is painted, not when its rule is made.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The casino: velvet, felt and small lamps. The prison's hall has the same furniture in colder colours.</summary>
sealed class CasinoArt : ArtRoom
{
    static readonly SKColor Velvet = Palette.Hex(0x9C2248), Felt = Palette.Hex(0x1F7F5C);

    /// <summary>
    /// Casino_Cup01 also fits the pattern Casino_Cup## after it but has a motif of its own, so the
    /// exact name comes first.
    /// </summary>
    public override SpriteRule[] Sprites =>
    [
        SpriteRule.Coin("Main_Icon01_Coin04_##", "dice", Palette.Gold, Palette.Red),
        SpriteRule.Thing("Casino_Material", "tome", Palette.Violet, 96),
        SpriteRule.Coin("Casino_Cup01", "horse", Felt, Palette.Parchment),
        SpriteRule.Coin("Casino_Cup##", "crown", Palette.Plum, Palette.Gold),
        new("Casino_Plate", 64, 64, 22, (i, n) => Plate(i, (Velvet.Shaded(0.45f), Velvet.Shaded(0.75f)), Palette.Gold, 2.5f)),
        new("Casino_Felt", 64, 64, 22, (i, n) => Plate(i, (Felt, Felt.Shaded(0.45f)), Palette.Amber, 5)),
        Bet("Casino_High", Palette.Blue),
        Bet("Casino_Low", Palette.Red),
        new("Casino_Marker", 64, 64, 22, (i, n) => i.Line(Shapes.Box(4, 4, 60, 60, 16), Palette.Shine, 6)),
        new("ItemFrame", 48, 48, 18, (i, n) => Row(i, Palette.Parchment, Palette.Sand)),
        new("ItemFrameActive", 48, 48, 18, (i, n) => Row(i, Palette.Hex(0xFFE28A), Palette.White)),
        new("ItemFrameBActive", 48, 48, 18, (i, n) => Row(i, Palette.Rose.Lit(0.6f), Palette.White)),
        new("Casino_Pointer", 56, 64, 0, (i, n) => i.Shape("M6,6 L50,6 L28,58 Z", (Palette.Coral, Palette.Red), Palette.Shine, 5)),
        new("Casino_Hub", 128, 128, 0, (i, n) => i.Shape(Shapes.Oval(64, 64, 58), (Palette.White, Palette.Silver), Palette.Steel, 6)),
        new("Casino_Turn", 200, 70, 0, (i, n) =>
            i.Shape("M8,44 Q80,0 150,24 L156,6 L194,52 L136,64 L142,46 Q80,24 18,62 Z", (Palette.White, Palette.Gold), Palette.Bark, 4)),
    ];

    /// <summary>
    /// The wheels pair each metal with a character by position, so the text must keep the order of
    /// CasinoSprites.Metals. Zip ends with the shorter of the two: three characters allow three
    /// wheels at most, each with a frame and a logo. For the halls, an even number gives velvet and
    /// an odd one the colder cloth.
    /// </summary>
    public override PictureRule[] Pictures =>
    [
        new("TownBG_300#", 1704, 960, (i, n, book) => Hall(i, n.Number % 2 == 0 ? Velvet : Palette.Deep)) { IsOpaque = true },
        new("AreaMap_12", 1920, 1440, (i, n, book) => Maps.Area(i, 11)) { IsOpaque = true, Served = "Map: AreaMap_12" },
        Dealer("csn", 1305),
        Dealer("p_csn", 1023),
        new("casino_card_back_l", 640, 960, (i, n, book) => Back(i)) { Served = "Casino: casino_card_back_l" },
        Game("casino_high_low", "猜大小", Velvet, ("card", Palette.Blue), ("card", Palette.Red)),
        Game("casino_prin_rece", "人偶賽跑", Felt, ("flag", Palette.Red), ("trophy", Palette.Gold)),
        Game("casino_coming_soon", "敬請期待", Palette.Plum, ("lock", Palette.Gold), ("hourglass", Palette.Sky)),
        Banner("banner_casino", "骰子館", Velvet, 1305),
        Banner("banner_time_attack", "競速挑戰", Palette.Deep, 1023),
        .. CasinoSprites.Metals.Zip("金銀銅").SelectMany(wheel => new PictureRule[]
        {
            new("RouletteFrame" + wheel.First.Name, 1024, 1024, (i, n, book) => CasinoSprites.Frame(i, wheel.First.Color))
                { Served = "Casino: RouletteFrame" + wheel.First.Name },
            new("Logo_Roulette" + wheel.First.Name, 640, 160, (i, n, book) =>
                Letters.Word(i, wheel.Second + "的輪盤", (Palette.White, wheel.First.Color.Lit(0.4f), wheel.First.Color), wheel.First.Color.Shaded(0.75f)))
                { Served = "Casino: Logo_Roulette" + wheel.First.Name },
        }),
    ];

    static void Plate(Ink ink, Tone tone, SKColor edge, float width) => ink.Shape(Shapes.Box(3, 3, 61, 61, 16), tone, edge, width);
    static SpriteRule Bet(string name, SKColor color) => new(name, 96, 64, 0, (i, n) => Buttons.Wide(i, color)) { Sides = new(24, 30, 24, 30) };
    static void Row(Ink ink, SKColor color, SKColor edge) => ink.Shape(Shapes.Box(2, 2, 46, 46, 10), (color.Lit(0.4f), color), edge, 2.5f);

    /// <summary>
    /// csn and banner_casino both use figure 1305, p_csn and banner_time_attack both 1023; change a
    /// number in both places to keep dealer and banner alike.
    /// </summary>
    static PictureRule Dealer(string name, int who) =>
        new($"cha_2d_whole_{name}_dealer", 1024, 1024, (i, n, book) => Portraits.Whole(i, book.Recipe(who), Pose.Offering));

    static PictureRule Banner(string name, string text, SKColor color, int who) =>
        new(name, 640, 200, (i, n, book) => Posters.Draw(i, text, color, Place.Castle, Hour.Night, book.Recipe(who))) { IsOpaque = true };

    static PictureRule Game(string name, string text, SKColor color, params (string Motif, SKColor Color)[] things) => new(name, 640, 360, (ink, n, book) =>
    {
        var board = Shapes.Box(8, 8, 632, 352, 30);
        ink.Fill(board, (color.Lit(0.1f), color.Shaded(0.55f)));
        using (ink.Inside(board))
            Portraits.Rays(ink, 320, 140, 520, Palette.Shine.Clear(0.22f));
        ink.Glow(320, 135, 170, Palette.Shine.Clear(0.6f));
        // Laid out for two things: they stand at 245 and 395, evenly about the middle at 320, and
        // lean by -12 and 12. A third would stand at 545 and lean by 36, off balance.
        foreach (var (index, thing) in things.Index())
            Motifs.Draw(ink, thing.Motif, thing.Color, 245 + index * 150, 132, 1.7f, index * 24 - 12);
        ink.Text(text, 320, 272, 84, Letters.Gold, color.Shaded(0.8f), 10, 520);
        ink.Line(board, Palette.Gold, 12);
        // Lamps run from 50 to 590, equally far from both sides. Their radius of 5 is less than
        // half the gold line's width of 12, so painted before it they would vanish.
        for (var x = 50; x < 600; x += 45)
            foreach (var y in (int[])[8, 352])
                ink.Dot(x, y, 5, Palette.White);
    }) { Served = "Casino: " + name };

    static void Hall(Ink ink, SKColor cloth)
    {
        const int Floor = 660;
        ink.Box(0, 0, 1704, Floor, 0, (cloth.Shaded(0.8f), cloth.Shaded(0.5f)));
        // The last row of diamonds begins at 600 and ends at 720, below the wall's foot at 660;
        // the floor, painted next, covers what hangs over.
        Diamonds(ink, 1704, Floor, 120, Palette.Gold.Clear(0.08f));
        ink.Box(0, Floor, 1704, 960, 0, (Palette.Night, cloth.Shaded(0.55f)));
        ink.Box(0, Floor - 10, 1704, Floor + 6, 0, (Palette.Gold, Palette.Amber));
        foreach (var x in (int[])[330, 852, 1374])
        {
            ink.Glow(x, 360, 300, Palette.Gold.Clear(0.35f));
            ink.Shape(Shapes.Box(x - 130, 210, x + 130, 540, 120), (Palette.Night, Palette.Plum), Palette.Amber, 9);
            Motifs.Draw(ink, x == 852 ? "crown" : "dice", Palette.Gold, x, 375, 1.3f);
            ink.Box(x - 150, 740, x + 150, 850, 12, (Palette.Bark.Shaded(0.3f), Palette.Bark.Shaded(0.7f)));
            ink.Shape(Shapes.Oval(x, 735, 210, 52), (Felt, Felt.Shaded(0.4f)), Palette.Bark, 14);
            Motifs.Draw(ink, "coins", Palette.Gold, x + 70, 708, 0.7f);
        }
        // The two sides mirror each other, starting 96 from either edge. Each further fold stands
        // 40 outward, overlaps the last by 16 and hangs 30 lower.
        for (var fold = 0; fold < 4; fold++)
            foreach (var x in (int[])[96 - fold * 40, 1608 + fold * 40])
                ink.Shape(Shapes.Box(x - 28, -30, x + 28, 760 + fold * 30, 28), (cloth, cloth.Shaded(0.45f)), cloth.Shaded(0.6f), 4);
        for (var x = 0; x <= 1704; x += 213)
            ink.Shape(Shapes.Oval(x, 10, 130, 105), (cloth.Shaded(0.4f), cloth.Lit(0.08f)), Palette.Gold, 7);
        for (var x = 0; x <= 1704; x += 53)
        {
            // The string of lamps shares the rhythm of the swags: 426 is twice 213, so it is
            // highest, at 130, where x is 0 or 426, and hangs down to 176 near x = 213.
            var y = 130 + 46 * MathF.Abs(MathF.Sin(x * MathF.PI / 426));
            ink.Glow(x, y, 30, Palette.Shine.Clear(0.8f));
            ink.Dot(x, y, 7, Palette.Shine);
        }
    }

    static void Back(Ink ink)
    {
        var card = Shapes.Box(10, 10, 630, 950, 36);
        ink.Fill(card, (Velvet, Velvet.Shaded(0.5f)));
        using (ink.Inside(card))
            Diamonds(ink, 640, 1000, 80, Palette.Gold.Clear(0.2f));
        ink.Line(card, Palette.Gold, 18);
        ink.Shape(Shapes.Oval(320, 480, 190), (Palette.Plum, Palette.Night), Palette.Gold, 14);
        ink.Text("?", 320, 480, 280, Letters.Gold);
    }

    /// <summary>
    /// Diamonds touch at their corners and reach past the given area at the sides and below, so
    /// callers clip them or paint over the rest. With x &lt;= width a column can stand on the right
    /// edge itself: at width 640 and size 80, the last is centred on 640. The size must be above 0,
    /// or the loops never end.
    /// </summary>
    static void Diamonds(Ink ink, float width, float height, float size, SKColor color)
    {
        for (var y = 0f; y < height; y += size)
            for (var x = 0f; x <= width; x += size)
                ink.Fill(Shapes.Polygon(x, y, x + size / 2, y + size / 2, x, y + size, x - size / 2, y + size / 2), color);
    }
}
