/*
 * Draws a five-storey tower in two looks, night and dusk: interface sprites, the sky and the
 * building as separate pictures, and four help pages. Sprites and Pictures only build lists of
 * rules, each pairing a name and a size with the drawing to be done. Where a name ends in ##, the
 * number found there picks the look: 1 is night, anything else dusk. Later strokes cover earlier
 * ones throughout, so the order of the calls is part of the picture. The tower's measures depend
 * on each other, and some are written out as plain coordinates.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The tower by night and, as the hard one, at dusk.</summary>
sealed class TowerArt : ArtRoom
{
    /// <summary>
    /// The roof and star in Body have fixed places that suit five storeys: 1900 - 5 * 300 - 14 =
    /// 386, where the roof's foot lies. Another count needs them moved.
    /// </summary>
    const int Storeys = 5;

    static SKColor Band(int look) => look == 1 ? Palette.Deep : Palette.Hex(0x7A2848);

    public override SpriteRule[] Sprites =>
    [
        new("Tower_Plate_##", 96, 96, 24, (i, n) => Plate(i, Band(n.Number))),
        new("Tower_Bar_##", 64, 64, 12, (i, n) =>
        {
            i.Box(0, 0, 64, 64, 0, (Band(n.Number).Shaded(0.3f), Band(n.Number).Shaded(0.7f)));
            // A stroke lies half on either side of its path, so 3 wide at 1.5 and 62.5 it exactly
            // fills the outermost 3 pixels.
            i.Line("M0,1.5 L64,1.5 M0,62.5 L64,62.5", Palette.Gold, 3);
        }),
        new("Tower_gui_Main_headline_##", 96, 48, 20, (i, n) => Frames.Plate(i, n.Number == 1 ? Palette.Blue : Palette.Red.Shaded(0.15f))),
        new("Tower_Ring_##", 300, 300, 0, (i, n) => Ring(i, n.Number == 1 ? Palette.Ice : Palette.Coral.Lit())),
        new("Tower_Glow", 64, 64, 24, (i, n) =>
        {
            // 11 wide and 6 from the edge, this stroke ends half a pixel inside the sprite; a
            // wider one would be cut off.
            i.Line(Shapes.Box(6, 6, 58, 58, 14), Palette.Gold.Clear(0.45f), 11);
            i.Line(Shapes.Box(6, 6, 58, 58, 14), Palette.Shine, 4);
        }),
        new("Tower_Veil", 64, 64, 20, (i, n) => i.Box(0, 0, 64, 64, 16, Palette.Hex(0x0A0F24))),
        SpriteRule.Coin("Tower_Got", "check", Palette.Leaf, Palette.White, 40),
        SpriteRule.Coin("Tower_Power", "wing", Palette.Violet, Palette.Shine, 64),
    ];

    public override PictureRule[] Pictures =>
    [
        new("Tower_Sky_##", 1420, 1420, (i, n, book) => Sky(i, n.Number)) { IsOpaque = true, Served = "Tower: Tower_Sky_0{1-2}" },
        new("Tower_Body_##", 720, 2040, (i, n, book) => Body(i, n.Number)) { Served = "Tower: Tower_Body_0{1-2}" },
        Page(1, "tower", Palette.Violet, "一層一層往上爬", "贏下一層的每一戰，就能前往下一層"),
        Page(2, "people", Palette.Sky, "同一層，每人只能出擊一次", "在「編隊」準備好幾支塔專用的隊伍"),
        Page(3, "ticket", Palette.Teal, "每層消耗一次挑戰資格", "每天補滿三次。輸了就從第１戰重來"),
        Page(4, "wing", Palette.Gold, "每通過一層，Veylorn之力就會升級", "上一季爬過的樓層可以SKIP"),
    ];

    /// <summary>
    /// The number ends the name with two digits, as in Tutorial_Tower_Help_01_03, and also sets the
    /// hour: odd pages are at night, even ones at dusk. Text is centred on 426, half of 852.
    /// </summary>
    static PictureRule Page(int number, string motif, SKColor color, string first, string second) => new($"Tutorial_Tower_Help_01_{number:D2}", 852, 480, (ink, n, book) =>
    {
        new Scenery(ink, Place.Tower, number % 2 == 1 ? Hour.Night : Hour.Dusk).Paint();
        ink.Glow(170, 180, 150, Palette.Shine.Clear(0.7f));
        Motifs.Draw(ink, motif, color, 170, 180, 1.7f);
        // Painted over the scenery to give both lines of text an even ground; its top at 320
        // leaves the motif around 180 free.
        ink.Shape(Shapes.Box(40, 320, 812, 460, 20), (Palette.Deep, Palette.Night), Palette.Gold, 3);
        ink.Text(first, 426, 362, 38, Palette.Gold);
        ink.Text(second, 426, 420, 30, Palette.White);
    }) { IsOpaque = true };

    static void Plate(Ink ink, SKColor band)
    {
        ink.Shape(Shapes.Box(2, 2, 94, 94, 16), (band.Shaded(0.25f).Clear(0.94f), band.Shaded(0.62f).Clear(0.94f)), Palette.Gold, 2.5f);
        ink.Line(Shapes.Box(6.5f, 6.5f, 89.5f, 89.5f, 12), Palette.Shine.Clear(0.25f), 1);
    }

    static void Ring(Ink ink, SKColor color)
    {
        foreach (var (radius, width) in new[] { (146f, 3f), (138f, 1f), (112f, 2f) })
            ink.Line(Shapes.Oval(150, 150, radius), color, width);
        ink.Line(Shapes.Star(150, 150, 112, 78, 8), color.Clear(0.7f), 1.5f);
        // 24 marks, 15 degrees apart, close the circle. Every third is large, which puts eight
        // large ones 45 degrees apart, as many as the star has points. At 125 from the middle and
        // reaching 10 either way, they stay between the circles of 112 and 138.
        for (var mark = 0; mark < 24; mark++)
            using (ink.At(150, 150, 1, mark * 15))
                ink.Fill(Shapes.Star(0, -125, mark % 3 == 0 ? 10 : 5, 2, 4), color);
    }

    static void Sky(Ink ink, int look)
    {
        // The looks differ in these three colours alone; hills and clouds are mixed from them too.
        var (high, middle, low) = look == 1 ? (Palette.Hex(0x0D1440), Palette.Hex(0x33479B), Palette.Hex(0xA9B9F0)) : (Palette.Hex(0x2A1240), Palette.Hex(0xA8405E), Palette.Hex(0xFFC07A));
        ink.Box(0, 0, ink.Width, ink.Height, 0, (high, middle, low));
        // Stars keep to the upper 900, clear of the hills, whose crest stays below 1200.
        for (var star = 0; star < 170; star++)
            ink.Fill(Shapes.Star(ink.Between(0, ink.Width), ink.Between(0, 900), ink.Between(3, 9), 1.4f, 4), Palette.Shine.Clear(ink.Between(0.3f, 0.9f)));
        ink.Glow(800, 250, 260, Palette.Shine.Clear(0.5f));
        ink.Dot(800, 250, 84, (Palette.White, Palette.Shine));
        // Written for 1420 by 1420, while the sky behind follows the ink's own size: a picture of
        // another size needs a new path.
        ink.Fill("M0,1420 L0,1270 Q180,1170 380,1260 Q600,1190 820,1270 Q1120,1150 1420,1260 L1420,1420 Z", (middle.Mix(low, 0.4f), middle));
        for (var cloud = 0; cloud < 46; cloud++)
            ink.Soft(Shapes.Oval(ink.Between(0, ink.Width), ink.Between(620, 1400), ink.Between(110, 260), ink.Between(14, 34)), low.Lit(0.5f).Clear(0.3f), 14);
    }

    static void Body(Ink ink, int look)
    {
        const float Middle = 360, Foot = 1900, Height = 300;
        var (stone, trim) = look == 1 ? (Palette.Hex(0xDAD8F2), Palette.Hex(0x6B63C4)) : (Palette.Hex(0xF0CDBB), Palette.Hex(0xA23A58));
        var line = trim.Shaded(0.6f);
        ink.Glow(Middle, 190, 190, Palette.Shine.Clear(0.85f));
        ink.Shape("M14,2040 Q60,1904 200,1882 L520,1882 Q660,1904 706,2040 Z", (Palette.Leaf.Shaded(0.2f), Palette.Moss.Shaded(0.2f), Palette.Moss.Shaded(0.5f)), line, 4);
        // From the ground up, because each wall must cover the upper part of the ledge below it to
        // seem to stand on it.
        for (var storey = 0; storey < Storeys; storey++)
        {
            // Each storey is 15 narrower on either side, and its wall leans in by 12. The first
            // goes from 176 to 164, so the second, starting at 161, fits on top.
            var (bottom, half) = (Foot - storey * Height, 176 - storey * 15f);
            var wall = Shapes.Polygon(Middle - half, bottom, Middle - half + 12, bottom - Height, Middle + half - 12, bottom - Height, Middle + half, bottom);
            ink.Shape(wall, (stone.Shaded(0.25f), stone, stone.Lit()), line, 4);
            using (ink.Inside(wall))
            {
                // Courses and joints are drawn wider than any storey and rely on Inside to end at
                // the wall. The widest wall spans 184 to 536, the joints 160 to 560.
                for (var row = 1; row < 10; row++)
                {
                    ink.Line(Shapes.Polygon(0, bottom - row * 30, 720, bottom - row * 30), line.Clear(0.14f), 2);
                    // Odd rows start 30 further right, half a stone, so that joints don't line up.
                    // Each joint hangs down from its row's line; the topmost course gets none, but
                    // the ledge hides most of it.
                    for (var x = 160f + row % 2 * 30; x < 560; x += 60)
                        ink.Line(Shapes.Polygon(x, bottom - row * 30, x, bottom - row * 30 + 30), line.Clear(0.14f), 2);
                }
                // Shade on the right side. It reaches past the wall on three sides, so only its
                // left edge shows as a soft border.
                ink.Soft(Shapes.Box(Middle + half * 0.55f, bottom - Height - 40, Middle + half + 60, bottom + 40), line.Clear(0.4f), 26);
            }
            foreach (var side in new[] { -1, 1 })
                Arch(ink, Middle + side * half * 0.6f, bottom - 90, 0.55f, line);
            // The ground floor gets a door standing on the ground, 1.4 * 146 = 204 high; the
            // others get a window 60 above their floor. Both stay below the 300 of a storey.
            Arch(ink, Middle, bottom - (storey == 0 ? 0 : 60), storey == 0 ? 1.4f : 1.1f, line);
            ink.Shape(Shapes.Box(Middle - half - 14, bottom - Height - 14, Middle + half + 14, bottom - Height + 24, 8), (trim.Lit(), trim, trim.Shaded()), line, 4);
            for (var stud = -3; stud <= 3; stud++)
                ink.Fill(Shapes.Star(Middle + stud * half * 0.3f, bottom - Height + 5, 10, 4, 4), Palette.Gold);
        }
        Stairs(ink, Middle, Foot, stone, line);
        ink.Shape("M250,386 Q330,330 360,210 Q390,330 470,386 Z", (trim.Lit(), trim), line, 4);
        ink.Shape(Shapes.Star(Middle, 170, 74, 20, 4), (Palette.White, Palette.Gold), Palette.Amber, 3);
    }

    /// <summary>They lead down from the door between bushes, and get wider towards whoever comes.</summary>
    static void Stairs(Ink ink, float x, float y, SKColor stone, SKColor line)
    {
        // From the lowest step to the highest: each is 24 high but only 20 above the next, so the
        // upper one covers 4 pixels of the lower.
        for (var step = 5; step >= 0; step--)
        {
            var (half, top) = (62 + step * 11f, y - 2 + step * 20f);
            ink.Shape(Shapes.Box(x - half, top, x + half, top + 24, 5), (stone.Lit(0.5f), stone.Shaded(0.2f), stone.Shaded(0.45f)), line, 3);
        }
        // Small bushes come last, in front of the large ones, and the uneven distances keep the
        // two sides from mirroring each other.
        foreach (var (side, away, size) in new[] { (-1, 128f, 1f), (1, 128f, 1f), (-1, 190f, 0.72f), (1, 196f, 0.8f), (-1, 170f, 0.5f), (1, 158f, 0.55f) })
            using (ink.At(x + side * away, y + 18 - size * 6, size))
            {
                ink.Shape("M-46,14 Q-62,-14 -36,-22 Q-30,-50 0,-44 Q30,-52 36,-22 Q62,-14 46,14 Z", (Palette.Leaf, Palette.Moss, Palette.Moss.Shaded(0.35f)), line, 4);
                foreach (var (bloomX, bloomY) in new[] { (-24f, -8f), (2f, -26f), (26f, -6f) })
                    ink.Dot(bloomX, bloomY, 6, Palette.Shine);
            }
    }

    static void Arch(Ink ink, float x, float y, float scale, SKColor line)
    {
        // Moves the origin to the middle of the threshold until the method ends, so all points
        // below are measured from there, upwards being negative.
        using var _ = ink.At(x, y, scale);
        ink.Glow(0, -60, 100, Palette.Gold.Clear(0.5f));
        ink.Shape("M-36,0 L-36,-90 Q-36,-126 0,-146 Q36,-126 36,-90 L36,0 Z", (Palette.Shine, Palette.Gold, Palette.Coral), line, 6);
        ink.Line("M0,0 L0,-144 M-36,-76 L36,-76", line, 4);
    }
}
