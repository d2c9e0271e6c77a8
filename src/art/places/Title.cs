/*
 * Paints the two pictures of the title: the name as lettering and the scene behind it. Rules gives
 * each a file name, a size and its painter. Logo joins the outlines of Letters into one path
 * through Word and builds rims, colour and gloss from that path. Ground lays a meadow over a
 * Scenery of floating isles and sets the Heroes on it, matching them by index with a list of
 * places.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The game's name in letters of its own, and the picture behind it.</summary>
static class Title
{
    /// <summary>
    /// Only the ground covers its whole canvas and is marked opaque; the logo leaves the space
    /// around the word empty.
    /// </summary>
    public static readonly PictureRule[] Rules =
    [
        new("title_logo", 1440, 480, (i, n, book) => Logo(i)),
        new("title_ground", 1920, 1080, (i, n, book) => Ground(i)) { IsOpaque = true },
    ];

    /// <summary>Each letter on a baseline at 100, and how far the next one stands from it.</summary>
    static readonly (string Shape, float Step)[] Letters =
    [
        ("M0,0 L44,0 C66,0 77,9 77,24 C77,36 69,44 57,47 C73,50 82,59 82,73 C82,91 68,101 44,101 L0,101 L0,93 C8,93 10,91 10,84 L10,17 C10,10 8,8 0,8 Z M30,9 L30,44 L39,44 C51,44 57,38 57,26 C57,14 51,9 39,9 Z M30,53 L30,92 L41,92 C55,92 61,85 61,72 C61,59 55,53 41,53 Z", 87),
        ("M0,40 L21,36 L22,48 C27,40 33,36 41,36 C49,36 54,41 54,48 C54,54 50,58 44,58 C39,58 36,55 35,51 C28,52 23,57 23,64 L23,86 C23,92 25,94 32,94 L32,101 L0,101 L0,94 C5,94 6,92 6,86 L6,52 C6,48 4,47 0,47 Z", 56),
        ("M28,36 C46,36 54,43 54,58 L54,86 C54,92 56,94 62,94 L62,100 C52,104 42,102 38,94 C32,100 26,102 18,102 C7,102 0,95 0,85 C0,71 14,66 37,63 L37,57 C37,47 34,43 28,43 C23,43 21,46 21,51 C21,56 17,59 12,59 C7,59 4,56 4,51 C4,42 14,36 28,36 Z M37,70 C24,72 18,76 18,84 C18,90 21,92 26,92 C32,92 37,87 37,81 Z", 66),
        ("M24,36 C32,36 39,38 44,40 L44,56 L37,56 C35,48 31,43 24,43 C18,43 15,46 15,50 C15,62 49,61 49,82 C49,95 39,102 25,102 C16,102 7,100 1,97 L1,79 L8,79 C10,89 16,95 24,95 C31,95 35,92 35,87 C35,74 1,76 1,55 C1,43 11,36 24,36 Z", 54),
        ("M24,36 C32,36 39,38 44,40 L44,56 L37,56 C35,48 31,43 24,43 C18,43 15,46 15,50 C15,62 49,61 49,82 C49,95 39,102 25,102 C16,102 7,100 1,97 L1,79 L8,79 C10,89 16,95 24,95 C31,95 35,92 35,87 C35,74 1,76 1,55 C1,43 11,36 24,36 Z", 54),
        ("M-2,38 L30,38 L30,45 C25,45 24,48 25,53 L33,78 L46,40 L56,40 L69,78 L76,53 C77,48 76,45 70,45 L70,38 L95,38 L95,45 C89,46 86,49 84,56 L69,102 L60,102 L47,64 L34,102 L25,102 L8,54 C6,48 4,45 -2,45 Z", 100),
        ("M-2,38 L33,38 L33,45 C27,45 26,48 28,53 L41,80 L51,53 C53,48 52,45 46,45 L46,38 L71,38 L71,45 C65,46 62,49 59,56 L39,108 C33,123 24,131 12,131 C4,131 -1,126 -1,120 C-1,113 4,109 10,109 C15,109 18,112 19,116 C24,115 27,111 30,104 L31,100 L9,54 C6,48 4,45 -2,45 Z", 70),
        ("M0,40 L21,36 L22,47 C28,40 35,36 44,36 C57,36 63,44 63,58 L63,86 C63,92 64,94 69,94 L69,101 L40,101 L40,94 C45,94 46,92 46,86 L46,60 C46,51 43,47 37,47 C30,47 23,53 23,61 L23,86 C23,92 24,94 29,94 L29,101 L0,101 L0,94 C5,94 6,92 6,86 L6,52 C6,48 4,47 0,47 Z", 72),
    ];

    /// <summary>
    /// Ground pairs these by index with its five places, so reordering them moves the figures, and
    /// adding or removing one means changing the places and the drawing order too.
    /// </summary>
    public static readonly CharacterRecipe[] Heroes =
    [
        Hero(1004, "巴爾多", Job.Knight, Arm.Spear, 4), Hero(1001, "璃音", Job.Archer, Arm.Bow, 2), Hero(7015, "艾倫", Job.Warrior, Arm.Sword, 7),
        Hero(1003, "米菈", Job.Healer, Arm.Staff, 1), Hero(1002, "諾伊", Job.Wizard, Arm.Wand, 3),
    ];

    static CharacterRecipe Hero(int id, string name, Job job, Arm arm, int home) => CharacterRecipe.Of(id, new(name, job, arm, home, id == 7015 ? 4 : 3));

    static SKPath Word()
    {
        // Even-odd filling turns the inner outlines of a letter into holes whichever way they run.
        // The letters must not overlap, since an overlap would be cut out as well.
        var word = new SKPath { FillType = SKPathFillType.EvenOdd };
        var x = 0f;
        foreach (var (shape, step) in Letters)
        {
            // Each letter starts at the sum of the steps before it: 0, 87, 143 and so on. The last
            // step places nothing.
            word.AddPath(Shapes.Svg(shape), x, 0);
            x += step;
        }
        return word;
    }

    /// <summary>
    /// Works in the units of the letters, twice enlarged at a height of 480. The wings are drawn
    /// before the word, so its rims cover their roots.
    /// </summary>
    public static void Logo(Ink ink)
    {
        using var word = Word();
        var bounds = word.Bounds;
        using var _ = ink.At(ink.Width / 2, ink.Height * 0.5f, ink.Height / 240f);
        // Puts the middle of the word on the origin set above, so the logo stays centred when
        // letters change. Everything after this line uses letter coordinates.
        ink.Canvas.Translate(-bounds.MidX, -bounds.MidY);
        ink.Soft(Shapes.Oval(bounds.MidX, 66, 290, 44), Palette.White.Clear(0.55f), 16);
        // A wing on each side carries the word.
        foreach (var side in new[] { -1f, 1f })
            using (ink.At(side < 0 ? bounds.Left + 6 : bounds.Right - 4, 62, 1, 0, side))
                for (var i = 3; i >= 0; i--)
                    using (ink.At(-4, i * 10 - 4, 1, i * 15 - 34))
                        ink.Shape("M0,8 C14,-12 40,-17 66,-10 C54,4 28,16 0,14 Z", (Palette.White, Palette.Ice, Palette.Sky), Palette.Night, 3);
        // The strokes must go from wide to narrow, since each covers all but the outer edge of the
        // last. Half of a stroke lies outside the outline, so the rims reach 12, 9.5, 6.25 and
        // 4.25 units out. The fill comes last and hides the inner halves.
        ink.Line(word, Palette.Night.Clear(0.4f), 24);
        ink.Line(word, Palette.Night, 19);
        ink.Line(word, Palette.Gold, 12.5f);
        ink.Line(word, Palette.Deep.Shaded(0.3f), 8.5f);
        ink.Fill(word, new Tone(Palette.White, Palette.Shine, Palette.Hex(0xFFCE58), Palette.Hex(0xF39A35), Palette.Hex(0xFFD77A)));
        // The gloss is wider than the word and is clipped to the letters; its lower edge sags from
        // 56 to 67 in the middle. The invariant format keeps a decimal point in the path, where a
        // comma from the local culture would read as a separator.
        using (ink.Inside(word))
            ink.Fill(FormattableString.Invariant($"M-20,-20 L{bounds.Right + 20},-20 L{bounds.Right + 20},56 Q{bounds.MidX},78 -20,56 Z"), Palette.White.Clear(0.34f));
        // The gem and the sparkles stand partly or wholly outside the letters, so they are drawn
        // after the clip has ended.
        ink.Shape("M38,-42 L49,-26 L38,-8 L27,-26 Z", (Palette.White, Palette.Sky, Palette.Deep), Palette.Night, 3);
        foreach (var (x, y, size) in new[] { (178f, 10f, 9f), (372f, 20f, 12f), (520f, 118f, 8f), (92f, 112f, 7f) })
            ink.Fill(Shapes.Star(x, y, size, size * 0.24f, 4), Palette.White);
    }

    static void Ground(Ink ink)
    {
        // The horizon at 0.77 lies at about 832 of 1080, just above the meadow that follows. The
        // meadow and the figures use fixed coordinates that fit only the 1920 by 1080 given in
        // Rules.
        new Scenery(ink, Place.SkyIsles, Hour.Dawn).Paint(0.77f);
        ink.Glow(ink.Width / 2, 190, 560, Palette.Shine.Clear(0.5f), 0.5f);
        ink.Fill("M0,1090 L0,896 C240,840 560,836 960,872 C1360,836 1680,840 1920,896 L1920,1090 Z", (Palette.Hex(0xB9E27E), Palette.Leaf, Palette.Moss));
        for (var i = 0; i < 90; i++)
        {
            // Squaring near gathers the plants towards the back: 0.5 gives a y of 945 and a size
            // of 8.5. Every third is a flower, 30 of the 90, and the rest are tufts of grass.
            var (near, x) = (ink.Between(0, 1), ink.Between(0, ink.Width));
            var (y, size) = (900 + near * near * 180, 4 + near * 9);
            if (i % 3 == 0)
                ink.Fill(Shapes.Star(x, y, size, size * 0.5f, 5), ink.Chance.Pick(Palette.White, Palette.Shine, Palette.Rose.Lit(0.5f)));
            else
                ink.Fill(Shapes.Polygon(x - size, y, x - size * 0.7f, y - size * 2, x, y - 2, x + size * 0.4f, y - size * 2.4f, x + size, y), Palette.Moss.Clear(0.55f));
        }
        (float X, float Y, float Size)[] places = [(292, 540, 0.86f), (498, 586, 0.86f), (1632, 540, 0.94f), (1438, 582, 0.86f), (1276, 620, 0.74f)];
        // Who stands behind carries what would else cross a neighbour's face.
        foreach (var i in new[] { 4, 3, 2, 0, 1 })
        {
            var (x, y, size) = places[i];
            // They look at the island between them, and nobody's hands or weapon cover a face.
            var isFacing = Heroes[i].Job != Job.Knight;
            // Look must point to the middle of the picture. The comparison gives 0.6 to the archer
            // on the left and -0.6 to the warrior on the right, and turns the sign over for the
            // knight, who is drawn with isFacing false. The with expression changes a copy and
            // leaves the shared pose as it was.
            var pose = Heroes[i].Job == Job.Healer ? Pose.Stand : Pose.OwnOf(Heroes[i]);
            Portraits.Figure(ink, Heroes[i], x, y, size, pose with { Look = x < ink.Width / 2 == isFacing ? 0.6f : -0.6f }, isFacing: isFacing);
        }
    }
}
