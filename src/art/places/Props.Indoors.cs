/*
 * Draws the furniture and fittings of rooms, from shelves and tables to a forge, a bell and a
 * tower's light. Apart from Thing, the public drawing methods first open a scope with ink.At that
 * lasts until they return, so their numbers are local: x and y give the origin, size the scale,
 * and heights are negative because y grows downward. Shapes are painted back to front and later
 * ones hide the edges of earlier ones, so the order of calls matters. Counter, Table and Stand
 * hand their wares to Laid, which asks ColorOf and MeasureOf; Shelf places its own.
 */
using SkiaSharp;

namespace Veylorn.Art;

// What stands, hangs and burns under a roof. Here size 1 fits a picture 640 high.
sealed partial class Props
{
    static readonly uint[] Spines = [0xC9574F, 0x4E7DC0, 0xDDA944, 0x5C9E6A, 0x8664B4, 0xE9D9B8];
    /// <summary>
    /// Shared with the class's other methods: Bollard is made of Iron and the posts of Pier are
    /// Timber, so a new shade here changes the outdoors too.
    /// </summary>
    static readonly SKColor Timber = Palette.Hex(0x8A583A), Stone = Palette.Hex(0x9C97A8), Iron = Palette.Hex(0x515B78);

    /// <summary>Bread is brown wherever it lies; bottles come in any colour.</summary>
    public static SKColor ColorOf(string ware, int number) => ware switch
    {
        "food" or "acorn" => Palette.Hex(0xD9924A), "fruit" => Palette.Red, "slice" => Palette.Leaf, "fish" => Palette.Steel, "trophy" or "coins" or "medal" or "chest" or "chestOpen" or "lamp" or "moon" => Palette.Gold,
        "scroll" or "map" => Palette.Amber, "bag" or "shoe" => Palette.Copper, "plant" => Palette.Leaf, "gear" or "anvil" or "whetstone" or "fineWhetstone" or "swords" => Palette.Steel,
        _ => Palette.OfKind(number),
    };

    /// <summary>Four boards with books on them, or with these wares.</summary>
    public void Shelf(float x, float y, float size, params string[] wares)
    {
        using var _ = ink.At(x, y, size);
        ink.Soft(Shapes.Oval(8, 0, 76, 9), Palette.Night.Clear(0.35f), 6);
        Solid(Shapes.Box(-64, -296, 64, 0, 6), Timber, 3);
        for (var row = 0; row < 4; row++)
        {
            // The boards lie at -222, -152, -82 and -12. Of the 70 between two of them the dark
            // recess takes 62 and the board 7, which leaves a hairline of the case.
            var at = -222 + row * 70;
            ink.Box(-55, at - 62, 55, at, 2, (Timber.Shaded(0.72f), Timber.Shaded(0.45f)));
            // The test of the length stands in the loop's condition, so the remainder is never
            // taken by zero. Wares go round across the boards: two of them give 0, 1, 0 on the
            // first and 1, 0, 1 on the second. The colour number depends on the place, so that
            // equal bottles can differ.
            for (var i = 0; wares.Length > 0 && i < 3; i++)
                Motifs.Draw(ink, wares[(row * 3 + i) % wares.Length], ColorOf(wares[(row * 3 + i) % wares.Length], row * 5 + i * 2), -35 + i * 35, at - 20, 0.42f);
            // Books fill the boards only when no wares are given. One of the seven places stays
            // empty, at 0, 3, 6 and 2 from the top board down, so the gaps don't line up.
            for (var i = 0; wares.Length == 0 && i < 7; i++)
                if (i != row * 3 % 7)
                    Solid(Shapes.Box(-53 + i * 15, at - ink.Between(34, 54), -40 + i * 15, at, 2), Palette.Hex(ink.Chance.Pick(Spines)), 1.4f);
            // Painted after the books and wares, so that the board's edge covers the outline at
            // their feet.
            ink.Box(-62, at, 62, at + 7, 2, Timber.Lit(0.25f));
        }
    }

    /// <summary>A long table closed to the front, with wares on it.</summary>
    public void Counter(float x, float y, float size, params string[] wares)
    {
        using var _ = ink.At(x, y, size);
        ink.Soft(Shapes.Oval(6, 4, 172, 14), Palette.Night.Clear(0.4f), 8);
        // Goes before the body and the top, whose upper edge is also at -132 and so overlaps the
        // feet of the wares. They lie 76 apart: four reach centres at 114 on either side, five
        // reach 152, and the top ends at 162. Nothing limits their number.
        Laid(wares, -132, 40);
        Solid(Shapes.Box(-150, -116, 150, 4, 6), Timber, 3.4f);
        for (var i = -1; i <= 1; i++)
            Solid(Shapes.Box(i * 96 - 40, -90, i * 96 + 40, -12, 5), Timber.Lit(0.12f), 2.4f);
        Solid(Shapes.Box(-162, -132, 162, -112, 7), Timber.Lit(0.4f), 3.4f);
    }

    /// <summary>
    /// The same order as in Counter: legs, wares, then the top over both. The top's upper edge and
    /// the height given to Laid are both -90 and must move together. Wares lie 68.4 apart, so three
    /// have their outer centres at 68.4, on a top that ends at 112.
    /// </summary>
    public void Table(float x, float y, float size, params string[] wares)
    {
        using var _ = ink.At(x, y, size);
        ink.Soft(Shapes.Oval(6, 2, 110, 11), Palette.Night.Clear(0.4f), 7);
        Solid("M-92,0 L-84,-74 L-70,-74 L-76,0 Z M92,0 L84,-74 L70,-74 L76,0 Z", Timber.Shaded(0.15f), 3);
        Laid(wares, -90, 36);
        Solid(Shapes.Box(-112, -90, 112, -72, 7), Timber.Lit(0.3f), 3.4f);
    }

    /// <summary>A round table for one thing.</summary>
    public void Stand(float x, float y, float size, string ware)
    {
        using var _ = ink.At(x, y, size);
        ink.Soft(Shapes.Oval(4, 1, 38, 7), Palette.Night.Clear(0.4f), 5);
        Solid("M-24,2 L-6,-14 L-5,-80 L5,-80 L6,-14 L24,2 Z", Timber.Shaded(0.15f), 3);
        Laid([ware], -88, 40);
        Solid(Shapes.Box(-36, -88, 36, -76, 6), Timber.Lit(0.3f), 3);
    }

    /// <summary>How large things are beside a person's hand, since on icons all have one size, and how low they reach there.</summary>
    static (float Size, float Foot) MeasureOf(string ware) => ware switch
    {
        "fruit" or "gem" or "medal" => (0.44f, 92),
        "slice" => (0.44f, 71),
        "food" => (0.6f, 74),
        "coins" or "inkPot" or "gear" => (0.6f, 90),
        "bottle" or "flask" or "trophy" or "scroll" or "orb" or "hourglass" => (0.7f, 90),
        _ => (0.8f, 90),
    };

    /// <summary>Small things lie there in threes.</summary>
    void Laid(string[] wares, float top, float half)
    {
        // An empty array draws nothing, so a bare table needs no case of its own.
        foreach (var (i, ware) in wares.Index())
        {
            var (size, foot) = MeasureOf(ware);
            // Centres the row on x = 0: three wares with half 40 come to -76, 0 and 76. Half also
            // sets the scale, so a flask there gets 40 / 56 * 0.7 = 0.5.
            var (x, color, scale) = ((i - (wares.Length - 1) / 2f) * half * 1.9f, ColorOf(ware, i * 3 + 8), half / 56 * size);
            // Sizes below 0.5 make a heap, two side by side and a third on top, painted last. An
            // icon is drawn about its middle, at 50, so foot - 50 is how far its lowest point
            // hangs below that; lifting it by this much sets it on the top. For foot 90 and scale
            // 0.5 the middle is 20 above.
            foreach (var (side, row) in size < 0.5f ? new[] { (-36f, 0f), (36, 0), (0, 48) } : [(0, 0)])
                Motifs.Draw(ink, ware, color, x + side * scale, top - (foot - 50 + row) * scale, scale);
        }
    }

    /// <summary>One of the things that icons are made of, as large as a chair.</summary>
    public void Thing(string motif, SKColor color, float x, float y, float size)
    {
        // Opens no scope, so size has to be multiplied into each offset and radius by hand. Here y
        // is the ground, and the icon's middle floats 44 sizes above it.
        ink.Soft(Shapes.Oval(x + 4 * size, y, 40 * size, 6 * size), Palette.Night.Clear(0.3f), 4 * size);
        Motifs.Draw(ink, motif, color, x, y - 44 * size, size);
    }

    /// <summary>A chimney with a fire, on which something may cook.</summary>
    public void Hearth(float x, float y, float size, SKColor stone, bool isForge)
    {
        // Used both to paint the opening and to clip the fire, so the flames end just where the
        // dark does. It is 156 wide and 132 high in the middle.
        const string Mouth = "M-78,0 L-78,-84 C-78,-148 78,-148 78,-84 L78,0 Z";
        using var _ = ink.At(x, y, size);
        ink.Soft(Shapes.Oval(8, 2, 150, 13), Palette.Night.Clear(0.45f), 8);
        // The flue ends 700 * size above y. Its end comes into the picture once y is greater than
        // that.
        Solid("M-128,0 L-128,-196 C-96,-214 -84,-250 -80,-700 L80,-700 C84,-250 96,-214 128,-196 L128,0 Z", stone, 3.4f);
        for (var row = 0; row < 9; row++)
            for (var i = 0; i < 4; i++)
            {
                var (at, side) = (-22 - row * 42f, -96 + i * 62 + row % 2 * 22f);
                // The first test keeps stones within the outline, which is narrower from row 4 on;
                // the second keeps low rows off the mouth. Row 4 has sides -96, -34, 28 and 90,
                // which give 76, 14, 48 and 110 against 60, so the middle two are drawn.
                if (Math.Abs(side + 20) < (row < 4 ? 112 : 60) && (row > 3 || Math.Abs(side + 24) > 84))
                    ink.Box(side, at - 16, side + ink.Between(30, 48), at + 14, 7, stone.Lit(ink.Between(0.1f, 0.3f)).Clear(0.55f));
            }
        ink.Shape(Mouth, (Palette.Hex(0x2A1730), Palette.Hex(0x6B2A24)), stone.Shaded(0.6f), 7);
        using (ink.Inside(Mouth))
        {
            ink.Glow(0, -10, 130, Palette.Coral);
            // Listed from back to front: large red flames, then gold, then the bright core. The
            // height is handed on as a scale, so it widens a flame too; 1.15 makes the tallest
            // about 106 high.
            foreach (var (at, height, tone) in new[] { (-40f, 0.8f, 0), (40f, 0.86f, 0), (0f, 1.15f, 0), (-22f, 0.62f, 1), (24f, 0.66f, 1), (2f, 0.7f, 2) })
                using (ink.At(at, 2, height))
                    ink.Fill("M-34,0 C-44,-38 -14,-46 -18,-92 C6,-72 8,-58 12,-46 C16,-54 16,-60 16,-66 C38,-40 40,-20 32,0 Z",
                        (tone == 0 ? Palette.Coral : tone == 1 ? Palette.Gold : Palette.Shine, tone == 0 ? Palette.Red : Palette.Coral));
            // Six small coals for a forge, two long logs otherwise. They come after the flames and
            // hide their feet.
            foreach (var at in isForge ? new[] { -60f, -36, -10, 16, 42, 64 } : [-34f, 30])
                ink.Shape(Shapes.Oval(at, -4, isForge ? 17 : 44, 11), (Palette.Hex(0x6A3A34), Palette.Hex(0x2E1C30)), Palette.Hex(0x2A1730), 2);
        }
        if (isForge)
            Solid("M-150,-176 L-96,-262 L96,-262 L150,-176 Z", Iron, 4);
        // Follows the hood, because it covers the hood's lower edge at -176.
        Solid(Shapes.Box(-146, -198, 146, -174, 5), isForge ? Iron.Lit(0.2f) : Timber, 3.4f);
        ink.Glow(0, -40, 330, Palette.Hex(0xFFA850).Clear(0.5f));
    }

    /// <summary>Three casks on their sides, with taps.</summary>
    public void Casks(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        ink.Soft(Shapes.Oval(6, 2, 120, 11), Palette.Night.Clear(0.4f), 7);
        // The centres are about 108 apart and the radius is 55, so the casks just touch. The upper
        // one comes last and rests on both. A new radius needs new centres.
        foreach (var (at, up) in new[] { (-54f, 58f), (54f, 58f), (0f, 152f) })
        {
            Solid(Shapes.Oval(at, -up, 55), Iron, 3);
            Solid(Shapes.Oval(at, -up, 46), Palette.Hex(0xB57A48), 2.4f);
            // Staves get shorter toward the sides to stay in the round lid: half a length is 42 in
            // the middle and 42 - 2 * 2 * 4 = 26 at the outermost.
            for (var i = -2; i <= 2; i++)
                ink.Line(Shapes.Polygon(at + i * 16, -up - 42 + i * i * 4, at + i * 16, -up + 42 - i * i * 4), Timber.Shaded(0.3f).Clear(0.6f), 2);
            Solid(Shapes.Box(at - 5, -up + 14, at + 5, -up + 34, 3), Palette.Gold, 2);
        }
        Solid("M-118,0 L-104,-16 L104,-16 L118,0 Z", Timber.Shaded(0.2f), 3);
    }

    /// <summary>Pans and herbs on a rail.</summary>
    public void Rail(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        ink.Line("M-150,0 L150,0", Iron, 7);
        // Here things hang, so y is positive. A pan's centre lies half below the hook's end at 44,
        // which makes its rim touch the hook whatever its size.
        foreach (var (at, half, color) in new[] { (-116f, 26f, Palette.Copper), (-40f, 20f, Iron), (104f, 30f, Palette.Copper) })
        {
            ink.Line(Shapes.Polygon(at, 2, at, 44), Iron, 6);
            Solid(Shapes.Oval(at, 44 + half, half), color, 3);
            ink.Line(Shapes.Oval(at, 44 + half, half * 0.7f), color.Shaded(0.3f).Clear(0.6f), 2);
        }
        // The bunches are turned by -9, 0 and 9 degrees, so they fan out around the middle one at
        // 34.
        foreach (var at in new[] { 16f, 34, 52 })
            using (ink.At(at, 6, 1, (at - 34) / 2))
                Solid("M0,0 C-16,22 -12,54 0,70 C12,54 16,22 0,0 Z", Palette.Moss.Lit(0.15f), 2);
    }

    /// <summary>A board full of papers.</summary>
    public void Notices(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        Solid(Shapes.Box(-150, -186, 150, 0, 8), Timber, 4);
        ink.Box(-138, -174, 138, -12, 4, (Palette.Hex(0xC99A63), Palette.Hex(0xB5824F)));
        // The index chooses the paper, the sign and its colour, so reordering the places changes
        // what hangs there. Signs repeat after four papers, and the pale paper comes at 1, 4 and
        // 7.
        foreach (var (i, (at, up)) in new[] { (-104f, 138f), (-44f, 128f), (18f, 140f), (84f, 130f), (-88f, 62f), (-22f, 54f), (48f, 60f), (108f, 56f) }.Index())
            using (ink.At(at, -up, 1, ink.Between(-7, 7)))
            {
                ink.Soft(Shapes.Box(-22, -26, 28, 34), Palette.Night.Clear(0.3f), 3);
                ink.Shape(Shapes.Box(-25, -30, 25, 30, 2), i % 3 == 1 ? Palette.Paper : Palette.Parchment, Palette.Sand.Shaded(0.3f), 1.6f);
                Motifs.Draw(ink, new[] { "swords", "map", "skull", "star" }[i % 4], Palette.OfKind(i), 0, -8, 0.3f);
                ink.Line("M-16,14 L16,14 M-16,21 L8,21", Palette.Bark.Clear(0.6f), 2.4f);
                ink.Dot(0, -28, 3.6f, Palette.Red);
            }
    }

    /// <summary>Cloth with a sign, hanging from the given point.</summary>
    public void Banner(float x, float y, float size, SKColor color, string motif)
    {
        using var _ = ink.At(x, y, size);
        ink.Soft(Shapes.Svg("M-36,4 L48,4 L48,168 L6,206 L-36,168 Z"), Palette.Night.Clear(0.3f), 6);
        Solid("M-42,0 L42,0 L42,160 L0,196 L-42,160 Z", color, 3);
        // Left open at the top, where the rod painted last closes it.
        ink.Line("M-34,6 L-34,156 L0,185 L34,156 L34,6", Palette.Gold, 3);
        Motifs.Draw(ink, motif, Palette.Gold, 0, 84, 0.62f);
        Solid(Shapes.Box(-52, -8, 52, 4, 5), Timber, 3);
    }

    /// <summary>
    /// The block's top is painted before the iron so that the iron stands on it. The hot bar's line
    /// is 9 wide at -131 and so rests on the face at -126; its place must follow the face.
    /// </summary>
    public void Anvil(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        ink.Soft(Shapes.Oval(6, 2, 62, 10), Palette.Night.Clear(0.45f), 6);
        Solid("M-44,0 C-38,-20 -38,-44 -42,-62 L42,-62 C38,-44 38,-20 44,0 Z", Timber, 3);
        Solid(Shapes.Oval(0, -62, 42, 9), Timber.Lit(0.45f), 2.4f);
        Solid("M-78,-124 C-60,-124 -52,-122 -40,-126 L62,-126 L62,-108 C40,-106 28,-98 26,-84 L40,-66 L-36,-66 L-22,-84 C-24,-100 -50,-102 -78,-124 Z", Iron, 3.4f);
        ink.Line("M-40,-122 L58,-122", Palette.White.Clear(0.6f), 3);
        // What lies on it still glows.
        ink.Glow(10, -132, 60, Palette.Coral.Clear(0.8f));
        ink.Line("M-34,-131 L50,-131", Palette.Coral, 9);
        ink.Line("M-28,-132 L44,-132", Palette.Shine, 4);
    }

    /// <summary>
    /// Hangs from a beam, so the origin is inside the bell and there is no shadow on the ground.
    /// Rope and clapper come first: the bell then hides their upper ends, and the clapper shows
    /// only below the rim.
    /// </summary>
    public void Bell(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        ink.Line("M0,70 L0,300", Palette.Hex(0x8F6B45), 9);
        ink.Line("M0,74 L0,300", Palette.Hex(0xD9B98A), 5);
        ink.Dot(0, 74, 17, Iron);
        Solid("M-98,60 C-78,34 -70,-6 -64,-50 C-58,-96 58,-96 64,-50 C70,-6 78,34 98,60 C60,76 -60,76 -98,60 Z", Palette.Hex(0xE0A840), 5);
        ink.Fill("M-60,44 C-46,10 -44,-30 -40,-60 C-34,-76 -18,-80 -10,-78 C-26,-50 -28,10 -32,52 Z", Palette.White.Clear(0.45f));
        ink.Line("M-78,30 C-30,44 30,44 78,30 M-64,-34 C-30,-24 30,-24 64,-34", Palette.Hex(0x8C5A24), 4);
        Solid("M-118,-118 L118,-118 L104,-84 L-104,-84 Z", Timber, 4);
        Solid(Shapes.Box(-16, -92, 16, -74, 4), Iron, 3);
    }

    /// <summary>The light of a tower, behind its glass.</summary>
    public void Beacon(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        ink.Soft(Shapes.Oval(6, 2, 116, 14), Palette.Night.Clear(0.45f), 8);
        Solid("M-100,0 L-84,-30 L-56,-38 L-44,-92 L44,-92 L56,-38 L84,-30 L100,0 Z", Stone, 4);
        // Painted before the glass, so it spreads around the lantern without washing out what is
        // inside.
        ink.Glow(0, -176, 320, Palette.Hex(0xFFE08A).Clear(0.85f));
        ink.Shape("M-58,-98 C-84,-140 -84,-216 -58,-256 L58,-256 C84,-216 84,-140 58,-98 Z", (Palette.White, Palette.Shine, Palette.Gold), Iron, 4);
        // The bars follow the bulge of the glass: half a bar is 62, 66, 70, 66 and 62 from the
        // lowest up.
        for (var i = 0; i < 5; i++)
            ink.Line(Shapes.Polygon(-70 + Math.Abs(i - 2) * 4, -122 - i * 27, 70 - Math.Abs(i - 2) * 4, -122 - i * 27), Palette.Amber.Clear(0.55f), 3);
        ink.Fill("M-18,-112 C-40,-150 -8,-170 -6,-226 C20,-196 44,-150 20,-112 Z", Palette.White);
        Solid("M-70,-254 L0,-310 L70,-254 Z", Iron, 4);
        // Covers the seam between the glass, which ends at -98, and the foot, which begins at -92.
        Solid(Shapes.Box(-72, -104, 72, -88, 5), Iron, 3.4f);
    }
}
