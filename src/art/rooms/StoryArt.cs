/*
 * Draws what the story scenes put on stage, as rules that join a name and a size to a painting
 * delegate. Tables drive part of it: Homes picks the scenery of a title, while Held and Marks each
 * give one picture per row, named after the row. The remaining painters are plain vector drawings
 * in fixed coordinates. Many first move the origin with ink.At, whose result must be disposed to
 * bring the canvas back, and then paint from back to front, so the order of their calls decides
 * what covers what.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The stage of the dramas: window, titles, things that are held up, and what flies about.</summary>
sealed class StoryArt : ArtRoom
{
    /// <summary>Where the story of each hero begins.</summary>
    static readonly (Place Place, Hour Hour)[] Homes =
    [
        (Place.Forest, Hour.Dawn), (Place.Castle, Hour.Day), (Place.Tower, Hour.Night), (Place.Desert, Hour.Dusk), (Place.Snow, Hour.Dawn),
        (Place.Ruins, Hour.Dusk), (Place.Harbor, Hour.Dawn),
    ];

    /// <summary>
    /// Each motif names both the drawing and its picture, so "key" is served as story_key. Board,
    /// spoon, bottle and conch have painters of their own and are not in this table.
    /// </summary>
    static readonly (string Motif, SKColor Color)[] Held =
    [
        ("letter", Palette.Coral), ("key", Palette.Gold), ("bell", Palette.Gold), ("fish", Palette.Sky), ("shoe", Palette.Amber), ("clock", Palette.Teal),
        ("book", Palette.Violet),
    ];

    public override SpriteRule[] Sprites =>
    [
        new("Drama_Window", 96, 96, 30, (i, n) => Window(i)),
        new("Drama_Choice", 96, 96, 32, (i, n) => Frames.Window(i, Palette.Deep)),
        new("Drama_Face", 112, 112, 0, (i, n) => FaceFrame(i)),
        new("Drama_Jem_Base", 112, 112, 0, (i, n) => Jem(i, isFilled: false)),
        new("Drama_Jem", 112, 112, 0, (i, n) => Jem(i, isFilled: true)),
        // Names are written on it in black.
        new("main_gui_TextBox_05", 160, 48, 0, (i, n) => Frames.Plate(i, Palette.Hex(0xFBCB78))) { Sides = new(40, 14, 40, 14) },
    ];

    /// <summary>
    /// The rows of Held and Marks are spread into the list, so a new row there adds a picture here
    /// without further change. Marks needs the name without its prefix: "burst" becomes
    /// drama_burst.
    /// </summary>
    public override PictureRule[] Pictures =>
    [
        new("title_artwork_##", 1704, 960, (i, n, book) => TitleArtwork(i, n.Number)) { IsOpaque = true },
        new("EventBGDeco_#", 1704, 960, (i, n, book) => Leaves(i, n.Number)) { Served = "Event_BG: EventBGDeco_{1-2}" },
        new("story_board", 512, 512, (i, n, book) => Board(i, 256, 256, 1)) { Served = "DramaItem: story_board" },
        new("story_spoon", 512, 512, (i, n, book) => Spoon(i, 256, 256, 1)) { Served = "DramaItem: story_spoon" },
        new("story_bottle", 512, 512, (i, n, book) => Bottle(i)) { Served = "DramaItem: story_bottle" },
        new("story_conch", 512, 512, (i, n, book) => Conch(i)) { Served = "DramaItem: story_conch" },
        .. Held.Select(held => new PictureRule("story_" + held.Motif, 512, 512, (i, n, book) => Hold(i, held.Motif, held.Color)) { Served = $"DramaItem: story_{held.Motif}" }),
        new("drama_curtain", 600, 680, (i, n, book) => Curtain(i)),
        .. Marks.Select(mark => new PictureRule("drama_" + mark.Name, 256, 256, (i, n, book) => mark.Paint(i))),
    ];

    /// <summary>White, to be tinted by the effect that shows them.</summary>
    static readonly (string Name, Action<Ink> Paint)[] Marks =
    [
        ("burst", Burst),
        ("circle", Circle),
        ("cut", i => Cut(i, 128)),
        ("claw", i => Array.ForEach([88, 128, 168], y => Cut(i, y))),
        ("beam", i => i.Box(0, 64, 256, 192, 0, (Palette.White.Clear(0), Palette.White, Palette.White.Clear(0)))),
        ("drop", i => i.Box(125, 10, 131, 246, 3, (Palette.White.Clear(0), Palette.White))),
        ("puff", i => i.Soft(Shapes.Oval(128, 128, 70), Palette.White, 24)),
        ("flake", i => i.Soft(Shapes.Oval(128, 128, 84), Palette.White, 12)),
        ("star", i => i.Fill(Shapes.Star(128, 128, 124, 22, 4), Palette.White)),
        ("note", i => i.Fill("M118,20 C130,60 196,62 184,130 C176,100 156,92 138,88 L138,190 A44,36 -20 1 1 118,156 Z", Palette.White)),
        ("heart", i => i.Fill("M128,226 C-40,110 60,-10 128,76 C196,-10 296,110 128,226 Z", Palette.White)),
        ("bolt", i => i.Line("M150,8 L112,78 L148,96 L96,168 L128,176 L92,250 M112,78 L70,104 M148,96 L190,150", Palette.White, 5)),
        ("gust", i => i.Line("M12,100 L160,100 C220,100 216,36 172,48 M40,136 L210,136 M16,170 L140,170 C200,170 196,230 152,220", Palette.White, 7)),
        ("bubble", Bubble),
    ];

    static void Hold(Ink ink, string motif, SKColor color)
    {
        ink.Glow(256, 256, 250, Palette.White.Clear(0.7f));
        // Two moves are needed because the motif is drawn about its own point (50, 50). The inner
        // one brings that point to the origin and is itself enlarged, being nested, so the point
        // lands on (256, 256). A point 50 to its right lands at 256 + 50 * 4.2 = 466.
        using (ink.At(256, 256, 4.2f))
        using (ink.At(-50, -50))
            ink.Outlined(Palette.White, 2, 2, inner => Motifs.Draw(inner, motif, color));
    }

    static void Window(Ink ink)
    {
        ink.Box(2, 2, 94, 94, 18, (Palette.Night.Mix(Palette.Deep, 0.3f), Palette.Night));
        ink.Line(Shapes.Box(2, 2, 94, 94, 18), Palette.Gold, 2.5f);
        ink.Line(Shapes.Box(7, 7, 89, 89, 14), Palette.Gold.Clear(0.3f), 1);
    }

    /// <summary>The face lies on it, and ends at its golden edge.</summary>
    static void FaceFrame(Ink ink)
    {
        ink.Box(3, 3, 109, 109, 10, Palette.Night);
        ink.Box(7, 7, 105, 105, 4, (Palette.Ice, Palette.Sky, Palette.Blue));
        // Centred on 4 and 5 wide, the gold covers 1.5 to 6.5 and stops just short of the sky,
        // which starts at 7. What is laid on the sky doesn't touch the rim.
        ink.Line(Shapes.Box(4, 4, 108, 108, 9), Palette.Gold, 5);
    }

    static void Jem(Ink ink, bool isFilled)
    {
        // Shared by the empty and the filled jewel, so that one can be laid over the other without
        // a shift.
        const string outline = "M56,8 L96,34 L96,76 L56,104 L16,76 L16,34 Z";
        ink.Shape(outline, isFilled ? (Palette.Rose.Lit(0.6f), Palette.Rose, Palette.Red.Shaded()) : (Palette.Night, Palette.Night, Palette.Plum), Palette.Gold, 6);
        // The empty setting ends here; the inner facet and the glint belong to the filled stone.
        if (!isFilled)
            return;
        ink.Shape("M56,30 L78,44 L78,68 L56,82 L34,68 L34,44 Z", (Palette.White.Clear(0.7f), Palette.Rose.Lit()), Palette.White.Clear(0.6f), 2);
        ink.Fill(Shapes.Star(38, 36, 18, 3.5f, 4), Palette.White);
    }

    static void TitleArtwork(Ink ink, int hero)
    {
        // The remainder keeps any number from zero up within the table: hero 1 gets the castle by
        // day, and hero 7 wraps round to row 0, the forest at dawn.
        var (place, hour) = Homes[hero % Homes.Length];
        new Scenery(ink, place, hour).Paint(0.6f);
        // The lower part darkens gradually from y 420, where the shade is still fully clear, so no
        // edge shows across the scenery.
        ink.Box(0, 420, ink.Width, ink.Height, 0, (Palette.Night.Clear(0), Palette.Night.Clear(0.6f)));
    }

    static void Leaves(Ink ink, int kind)
    {
        // Odd kinds are green and even ones coral, so EventBGDeco_1 and EventBGDeco_2 differ in
        // colour.
        var color = kind % 2 == 1 ? Palette.Moss : Palette.Coral.Shaded(0.2f);
        for (var i = 0; i < 150; i++)
        {
            // How far the leaf lies from the side, from 0 to 1. It sets x and also limits y, so
            // the leaves thin out towards the middle: near the side they hang as low as 250, at x
            // 500 no lower than 0.
            var reach = ink.Between(0, 1);
            var x = reach * 520 - 20;
            // Even leaves go to the left and odd ones, measured from the right edge, to the right.
            // The turn of 20 to 160 degrees points each tip downwards, as the leaf is drawn along
            // the x axis. Shading falls from 0.5 to about 0.03 over the 150 leaves, so later ones,
            // lying on top, are brighter; past 160 leaves it would turn negative.
            using (ink.At(i % 2 == 0 ? x : ink.Width - x, ink.Between(-30, 250 * (1 - reach)), ink.Between(0.7f, 1.3f), ink.Between(20, 160)))
                ink.Shape("M0,0 C24,-28 66,-24 96,0 C66,24 24,28 0,0 Z", color.Shaded(0.5f - i / 320f).Lit(i / 900f), color.Shaded(0.6f), 2);
        }
    }

    /// <summary>
    /// Takes a place and a scale, so the board can also be set into a larger picture. At scale 1
    /// its glow has a radius of 250, which just fits a picture of 512.
    /// </summary>
    public static void Board(Ink ink, float x, float y, float scale)
    {
        // Held until the method ends, so the coordinates below are counted from the board's middle
        // and tilted with it. The same holds for the spoon, the bottle and the conch.
        using var _ = ink.At(x, y, scale, -9);
        ink.Glow(0, 0, 250, Palette.Shine.Clear(0.8f));
        ink.Shape("M-214,-74 L196,-82 L222,-44 L194,-20 L226,16 L198,40 L212,78 L-208,72 Q-226,0 -214,-74 Z", (Palette.Copper.Lit(), Palette.Copper, Palette.Bark), Palette.Bark.Shaded(), 7);
        ink.Line("M-190,-50 Q0,-62 170,-54 M-180,54 Q20,44 176,56", Palette.Bark.Clear(0.5f), 3);
        // The scrawl goes on after the grain, which would otherwise run across it.
        ink.Line("M-130,16 C-110,-50 -90,-30 -96,14 C-70,-24 -56,-10 -52,14 C-30,-30 -4,-14 -22,12 C10,20 16,-36 24,-30 C26,30 56,20 66,-8 C70,26 104,22 124,-6", Palette.Parchment, 9);
        ink.Dot(-184, 0, 10, (Palette.Silver, Palette.Steel));
    }

    public static void Spoon(Ink ink, float x, float y, float scale)
    {
        using var _ = ink.At(x, y, scale, 38);
        ink.Glow(0, 0, 250, Palette.Shine.Clear(0.8f));
        ink.Shape("M0,-210 C84,-210 88,-70 14,-40 L26,186 C26,222 -26,222 -26,186 L-14,-40 C-88,-70 -84,-210 0,-210 Z", (Palette.White, Palette.Silver, Palette.Steel), Palette.Steel.Shaded(), 7);
        // The hollow of the bowl. Its shades run from dark to light, against those of the spoon,
        // which makes it look sunken.
        ink.Oval(0, -128, 42, 60, (Palette.Steel.Lit(), Palette.White));
    }

    static void Bottle(Ink ink)
    {
        using var _ = ink.At(256, 256, 1, 20);
        ink.Glow(0, 0, 250, Palette.Shine.Clear(0.8f));
        // The cork comes before the glass, whose neck starts at -176 and so covers the cork's
        // lowest 26.
        ink.Shape(Shapes.Box(-26, -216, 26, -150, 8), (Palette.Copper, Palette.Bark), Palette.Bark.Shaded(), 6);
        ink.Shape("M-34,-176 L34,-176 L34,-100 C96,-70 92,-30 92,0 L92,170 Q92,204 58,204 L-58,204 Q-92,204 -92,170 L-92,0 C-92,-30 -96,-70 -34,-100 Z",
            (Palette.Ice.Clear(0.9f), Palette.Teal.Clear(0.85f)), Palette.Teal.Shaded(0.5f), 7);
        // The scroll and its ribbon are painted over the glass, not under it: at an opacity of
        // about 0.9 the glass would nearly hide them. The ribbon stands out 4 on either side of
        // the scroll.
        ink.Shape(Shapes.Box(-28, -40, 30, 176, 12), (Palette.Parchment, Palette.Sand), Palette.Bark, 4);
        ink.Box(-32, 56, 34, 76, 4, Palette.Red);
        ink.Box(-72, -10, -58, 150, 7, Palette.White.Clear(0.7f));
    }

    static void Conch(Ink ink)
    {
        using var _ = ink.At(256, 256, 1.05f, -24);
        ink.Glow(0, 0, 250, Palette.Shine.Clear(0.8f));
        var (shell, edge) = (Palette.Sand.Lit(0.3f), Palette.Bark);
        // The whorls are painted from the tip down, and each starts above the lower edge of the
        // one before, hiding the seam between them.
        ink.Shape("M-16,-222 C6,-222 20,-196 30,-172 L-60,-172 C-50,-196 -38,-222 -16,-222 Z", (shell.Lit(), shell), edge, 6);
        ink.Shape("M-70,-180 C-30,-196 14,-196 44,-180 C62,-164 70,-142 72,-122 L-104,-122 C-102,-146 -92,-168 -70,-180 Z", (shell.Lit(), shell, Palette.Copper.Lit()), edge, 6);
        ink.Shape("M-112,-134 C-60,-158 40,-158 92,-134 C176,-104 196,-20 160,58 C132,120 74,174 26,222 C2,180 -40,150 -92,92 C-152,24 -158,-90 -112,-134 Z",
            (shell.Lit(), shell, Palette.Copper), edge, 7);
        ink.Line("M-128,-84 Q-96,-108 -40,-112 M-138,-34 Q-104,-66 -36,-74 M-128,18 Q-96,-20 -32,-30 M-98,66 Q-70,32 -24,16", Palette.Copper.Clear(0.7f), 6);
        // The opening covers the right ends of the body's lines and shading, so it has to follow
        // them.
        ink.Shape("M62,-98 C140,-86 158,-6 126,56 C100,108 62,152 30,196 C34,132 -18,72 -10,0 C-6,-52 22,-104 62,-98 Z", (Palette.Rose.Lit(0.5f), Palette.Rose, Palette.Plum), edge, 5);
        ink.Line("M66,-80 C118,-62 130,-8 108,44", Palette.White.Clear(0.7f), 7);
    }

    static void Curtain(Ink ink)
    {
        var cloth = Palette.Red.Shaded(0.3f);
        ink.Box(0, 0, 600, 680, 0, cloth);
        // Eight folds, from x 20 to 538, each a light ridge with a dark groove 44 further on. The
        // bars run from -40 to 720, past the picture's 680, so that their soft ends stay out of
        // sight.
        for (var x = 20; x < 600; x += 74)
        {
            ink.Soft(Shapes.Box(x, -40, x + 20, 720), cloth.Lit(0.25f), 10);
            ink.Soft(Shapes.Box(x + 44, -40, x + 56, 720), cloth.Shaded(0.6f), 7);
        }
        ink.Box(0, 618, 600, 640, 0, (Palette.Shine, Palette.Amber));
        ink.Box(590, 0, 600, 680, 0, Palette.Amber);
    }

    static void Burst(Ink ink)
    {
        ink.Glow(128, 128, 110, Palette.White);
        ink.Fill(Shapes.Star(128, 128, 126, 16, 8), Palette.White.Clear(0.85f));
        // Turned by half the 45 degrees between two points, so the shorter rays fall into the gaps
        // of the longer ones.
        ink.Fill(Shapes.Star(128, 128, 84, 18, 8, MathF.PI / 8), Palette.White.Clear(0.6f));
    }

    static void Circle(Ink ink)
    {
        ink.Glow(128, 128, 126, Palette.White.Clear(0.5f));
        foreach (var radius in new[] { 120, 104, 44 })
            ink.Line(Shapes.Oval(128, 128, radius), Palette.White, 3);
        // The star's points touch the ring of 104, and its inner corners at 56 stay clear of the
        // ring of 44.
        ink.Line(Shapes.Star(128, 128, 104, 56, 8), Palette.White, 2.5f);
        // 24 dots in steps of 15 degrees close the circle. Their distance of 112 is midway between
        // the rings of 104 and 120.
        for (var i = 0; i < 24; i++)
            using (ink.At(128, 128, 1, i * 15))
                ink.Dot(0, -112, 3, Palette.White);
    }

    /// <summary>
    /// A blade lying across the picture at height y: about 12 thick in the middle and pointed at
    /// both ends. Called once for the cut and three times, 40 apart, for the claw.
    /// </summary>
    static void Cut(Ink ink, int y)
    {
        using var blade = Shapes.Curve(true, 6, y + 8, 128, y - 12, 250, y + 8, 128, y);
        // The blurred copy goes underneath as a halo, and the sharp one keeps the edge clear.
        ink.Soft(blade, Palette.White, 6);
        ink.Fill(blade, Palette.White);
    }

    static void Bubble(Ink ink)
    {
        // The filling is faint, so that what lies behind the bubble shows through it.
        ink.Shape(Shapes.Oval(128, 128, 112), (Palette.White.Clear(0.1f), Palette.White.Clear(0.4f)), Palette.White, 9);
        ink.Oval(84, 76, 24, 16, Palette.White);
    }
}
