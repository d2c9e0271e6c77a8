using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The game's name in letters of its own, and the picture behind it.</summary>
static class Title
{
    public static readonly PictureRule[] Rules =
    [
        new("title_logo", 1440, 480, (i, n, book) => Logo(i)),
        new("title_ground", 1920, 1080, (i, n, book) => Ground(i)) { IsOpaque = true },
    ];

    /// <summary>Each letter on a baseline at 100, and how far the next one stands from it.</summary>
    static readonly (string Shape, float Step)[] Letters =
    [
        ("M-6,0 L40,0 L40,9 C31,9 30,13 33,21 L54,74 L74,22 C77,14 76,9 66,9 L66,0 L102,0 L102,9 C93,10 89,15 85,24 L52,104 L46,104 L10,22 C6,12 3,9 -6,9 Z", 79),
        ("M30,36 C50,36 60,50 59,71 L18,71 C18,84 26,91 38,91 C46,91 52,88 57,83 L61,88 C54,97 44,102 32,102 C12,102 0,90 0,69 C0,49 12,36 30,36 Z M18,63 L42,63 C42,50 38,43 30,43 C22,43 18,51 18,63 Z", 61),
        ("M-2,38 L33,38 L33,45 C27,45 26,48 28,53 L41,80 L51,53 C53,48 52,45 46,45 L46,38 L71,38 L71,45 C65,46 62,49 59,56 L39,108 C33,123 24,131 12,131 C4,131 -1,126 -1,120 C-1,113 4,109 10,109 C15,109 18,112 19,116 C24,115 27,111 30,104 L31,100 L9,54 C6,48 4,45 -2,45 Z", 70),
        ("M0,-2 L23,-7 L23,86 C23,92 25,94 31,94 L31,101 L0,101 L0,94 C5,94 6,92 6,86 L6,11 C6,7 4,6 0,6 Z", 35),
        ("M32,36 C52,36 64,50 64,69 C64,88 52,102 32,102 C12,102 0,88 0,69 C0,50 12,36 32,36 Z M32,44 C22,44 18,54 18,69 C18,84 22,94 32,94 C42,94 46,84 46,69 C46,54 42,44 32,44 Z", 69),
        ("M0,40 L21,36 L22,48 C27,40 33,36 41,36 C49,36 54,41 54,48 C54,54 50,58 44,58 C39,58 36,55 35,51 C28,52 23,57 23,64 L23,86 C23,92 25,94 32,94 L32,101 L0,101 L0,94 C5,94 6,92 6,86 L6,52 C6,48 4,47 0,47 Z", 56),
        ("M0,40 L21,36 L22,47 C28,40 35,36 44,36 C57,36 63,44 63,58 L63,86 C63,92 64,94 69,94 L69,101 L40,101 L40,94 C45,94 46,92 46,86 L46,60 C46,51 43,47 37,47 C30,47 23,53 23,61 L23,86 C23,92 24,94 29,94 L29,101 L0,101 L0,94 C5,94 6,92 6,86 L6,52 C6,48 4,47 0,47 Z", 72),
    ];

    public static readonly CharacterRecipe[] Heroes =
    [
        Hero(1004, "巴爾多", Job.Knight, Arm.Spear, 4), Hero(1001, "璃音", Job.Archer, Arm.Bow, 2), Hero(7015, "艾倫", Job.Warrior, Arm.Sword, 7),
        Hero(1003, "米菈", Job.Healer, Arm.Staff, 1), Hero(1002, "諾伊", Job.Wizard, Arm.Wand, 3),
    ];

    static CharacterRecipe Hero(int id, string name, Job job, Arm arm, int home) => CharacterRecipe.Of(id, new(name, job, arm, home, id == 7015 ? 4 : 3));

    static SKPath Word()
    {
        var word = new SKPath { FillType = SKPathFillType.EvenOdd };
        var x = 0f;
        foreach (var (shape, step) in Letters)
        {
            word.AddPath(Shapes.Svg(shape), x, 0);
            x += step;
        }
        return word;
    }

    public static void Logo(Ink ink)
    {
        using var word = Word();
        var bounds = word.Bounds;
        using var _ = ink.At(ink.Width / 2, ink.Height * 0.5f, ink.Height / 214f);
        ink.Canvas.Translate(-bounds.MidX, -bounds.MidY);
        ink.Soft(Shapes.Oval(bounds.MidX, 66, 250, 44), Palette.White.Clear(0.55f), 16);
        // A wing on each side carries the word.
        foreach (var side in new[] { -1f, 1f })
            using (ink.At(side < 0 ? bounds.Left + 6 : bounds.Right - 4, 62, 1, 0, side))
                for (var i = 3; i >= 0; i--)
                    using (ink.At(-4, i * 10 - 4, 1, i * 15 - 34))
                        ink.Shape("M0,8 C14,-12 40,-17 66,-10 C54,4 28,16 0,14 Z", (Palette.White, Palette.Ice, Palette.Sky), Palette.Night, 3);
        ink.Line(word, Palette.Night.Clear(0.4f), 24);
        ink.Line(word, Palette.Night, 19);
        ink.Line(word, Palette.Gold, 12.5f);
        ink.Line(word, Palette.Deep.Shaded(0.3f), 8.5f);
        ink.Fill(word, new Tone(Palette.White, Palette.Shine, Palette.Hex(0xFFCE58), Palette.Hex(0xF39A35), Palette.Hex(0xFFD77A)));
        using (ink.Inside(word))
            ink.Fill(FormattableString.Invariant($"M-20,-20 L{bounds.Right + 20},-20 L{bounds.Right + 20},56 Q{bounds.MidX},78 -20,56 Z"), Palette.White.Clear(0.34f));
        ink.Shape("M50,-32 L63,-14 L50,8 L37,-14 Z", (Palette.White, Palette.Sky, Palette.Deep), Palette.Night, 3);
        foreach (var (x, y, size) in new[] { (178f, 10f, 9f), (372f, 20f, 12f), (432f, 118f, 8f), (92f, 112f, 7f) })
            ink.Fill(Shapes.Star(x, y, size, size * 0.24f, 4), Palette.White);
    }

    static void Ground(Ink ink)
    {
        new Scenery(ink, Place.SkyIsles, Hour.Dawn).Paint(0.72f);
        ink.Glow(ink.Width / 2, 300, 760, Palette.Shine.Clear(0.65f));
        ink.Fill("M0,1090 L0,896 C240,840 560,836 960,872 C1360,836 1680,840 1920,896 L1920,1090 Z", (Palette.Hex(0xB9E27E), Palette.Leaf, Palette.Moss));
        (float X, float Y, float Size)[] places = [(190, 540, 0.86f), (424, 586, 0.86f), (1742, 540, 0.94f), (1512, 582, 0.86f), (1318, 620, 0.74f)];
        for (var i = Heroes.Length - 1; i >= 0; i--)
        {
            var (x, y, size) = places[i];
            ink.Soft(Shapes.Oval(x, y + 570 * size, 110, 16), Palette.Night.Clear(0.35f), 10);
            Portraits.Figure(ink, Heroes[i], x, y, size, isFacing: true);
        }
    }
}
