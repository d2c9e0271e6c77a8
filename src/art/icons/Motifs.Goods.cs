/*
 * Maps a motif's name to the code that paints it, for treasure, food, vessels, papers and the
 * like, and also holds the painter of rune stones. A painter works on a field of about 100 by 100
 * units and builds its picture from back to front, so the order of calls decides what hides what.
 * Some painters reuse others by name through Draw, as the ring does with the gem and the bag with
 * the coin, so a change to those shows there too. The rune entry passes on to Rune with sign 0,
 * while other callers may choose the sign.
 */
using SkiaSharp;

namespace Veylorn.Art;

static partial class Motifs
{
    /// <summary>What one finds, earns and buys.</summary>
    static readonly Dictionary<string, Action<Ink, SKColor>> Goods = new()
    {
        ["coin"] = (i, c) =>
        {
            // The darker disc lies 4 units lower and is 1 wider, so about 5 units of it show below
            // the face and read as the coin's thickness.
            Body(i, Shapes.Oval(50, 53, 40), c.Shaded(0.25f), 3.4f);
            Body(i, Shapes.Oval(50, 49, 39), c, 3);
            i.Line(Shapes.Oval(50, 49, 30), c.Shaded(0.35f), 3);
            i.Shape(Shapes.Star(50, 49, 22, 10, 5), (c.Lit(0.8f), c.Lit(0.2f)), c.Shaded(0.5f), 2.4f);
            Gleam(i, "M18,42 C22,24 36,14 52,14 C38,20 28,30 25,46 Z");
        },
        ["coins"] = (i, c) =>
        {
            // The order is from the ground up, as each coin covers part of the one below: two on
            // the left 12 units apart, three on the right, and one last on top of the left pile.
            foreach (var (x, y) in new[] { (32f, 74f), (32f, 62f), (66f, 76f), (66f, 64f), (66f, 52f), (40f, 46f) })
            {
                Body(i, Shapes.Oval(x, y + 4, 25, 13), c.Shaded(0.25f), 2.8f);
                Body(i, Shapes.Oval(x, y, 25, 13), c, 2.6f);
                i.Line(Shapes.Oval(x, y, 17, 8), c.Shaded(0.35f), 2);
            }
        },
        ["ring"] = (i, c) =>
        {
            // Dark, main and light strokes on nearly the same circle make the band round; the
            // light one is shifted by 1 left and 2 up.
            i.Line(Shapes.Oval(50, 62, 28), c.Shaded(0.6f), 15);
            i.Line(Shapes.Oval(50, 62, 28), c, 10);
            i.Line(Shapes.Oval(49, 60, 28), c.Lit(0.7f), 3);
            // The stone is drawn last to cover the top of the band at y 34: at this scale it
            // reaches from about y 10 to 45. Its colour is derived from the band's, so the two
            // differ without a second parameter.
            Draw(i, "gem", c.Turned(150), 50, 26, 0.46f);
        },
        ["gem"] = (i, c) =>
        {
            Body(i, "M24,16 L76,16 L96,42 L50,92 L4,42 Z", c, 4);
            // The facets reuse the corners of the body above. What neither fill touches keeps the
            // plain colour, which gives three tones; a moved corner must be changed in the body,
            // both fills and the lines.
            i.Fill("M24,16 L36,42 L4,42 Z M76,16 L64,42 L96,42 Z", c.Lit(0.35f));
            i.Fill("M36,42 L50,16 L64,42 Z M36,42 L64,42 L50,92 Z", c.Lit(0.6f));
            i.Line("M4,42 L96,42 M24,16 L36,42 L50,92 L64,42 L76,16 M36,42 L50,16 L64,42", c.Shaded(0.35f).Clear(0.7f), 2.2f);
            Gleam(i, "M28,22 L44,22 L34,36 L16,36 Z", 0.8f);
        },
        ["crystal"] = (i, c) =>
        {
            Body(i, "M50,4 L72,26 L68,82 L50,96 L32,82 L28,26 Z", c, 3.6f);
            // Only the left half is lightened, so one body in one colour reads as two faces with
            // an edge down the middle.
            i.Fill("M50,4 L50,96 L32,82 L28,26 Z", Palette.White.Clear(0.4f));
            i.Line("M28,26 L50,36 L72,26 M50,36 L50,96", c.Shaded(0.35f).Clear(0.7f), 2.2f);
            i.Fill(Shapes.Star(78, 20, 12, 3.4f, 4), Palette.White);
            i.Fill(Shapes.Star(20, 66, 8, 2.4f, 4), Palette.White);
        },
        ["orb"] = (i, c) =>
        {
            // The glow must come before the ball: it is 50 wide against the ball's 35, so only the
            // outer ring of it stays in view.
            i.Glow(50, 50, 50, c.Lit(0.5f).Clear(0.5f));
            Body(i, Shapes.Oval(50, 50, 35), c, 3.4f);
            i.Oval(50, 66, 23, 14, c.Lit(0.7f).Clear(0.6f));
            i.Oval(38, 34, 12, 8, Palette.White.Clear(0.85f));
        },
        ["ticket"] = (i, c) =>
        {
            // The turn holds until the painter returns, so the paths below are written about 0,0
            // and lean together.
            using var _ = i.At(50, 50, 1, -14);
            // The curves in the short sides bend inward from x 44 to 38 at their deepest, which
            // makes the notches.
            Body(i, "M-44,-24 L44,-24 L44,-8 C36,-6 36,6 44,8 L44,24 L-44,24 L-44,8 C-36,6 -36,-6 -44,-8 Z", c, 3.4f);
            i.Line("M-34,-16 L34,-16 M-34,16 L34,16", c.Lit(0.6f), 2.4f);
            i.Line("M22,-20 L22,-14 M22,-7 L22,-1 M22,6 L22,12", c.Shaded(0.5f), 2.6f);
            i.Shape(Shapes.Star(-6, 1, 15, 7, 5), (Palette.White, Palette.Shine), c.Shaded(0.5f), 2.2f);
        },
        ["key"] = (i, c) =>
        {
            using var _ = i.At(50, 50, 1, 40);
            // The dark ring goes under the shaft and the bright ring over it. The bright stroke
            // covers the top of the shaft at y -10, so that no outline parts the two.
            i.Line(Shapes.Oval(0, -24, 15), c.Shaded(0.62f), 16);
            Body(i, "M-6,-10 L6,-10 L6,42 L-6,42 Z M6,18 L20,18 L20,28 L6,28 Z M6,33 L16,33 L16,42 L6,42 Z", c, 3);
            i.Line(Shapes.Oval(0, -24, 15), c, 10);
            i.Line(Shapes.Oval(-1, -25, 15), c.Lit(0.7f), 3);
            i.Dot(0, -24, 5, c.Turned(160).Lit(0.2f));
        },
        ["bottle"] = (i, c) =>
        {
            Body(i, "M38,14 L62,14 L60,36 C78,44 86,58 82,74 C78,90 66,94 50,94 C34,94 22,90 18,74 C14,58 22,44 40,36 Z", Palette.Ice, 3.4f);
            // This is the bottle's outline drawn in a little. The liquid is a plain wave from x 10
            // to 90 that is cut to it, so its path need not follow the glass.
            using (i.Inside("M40,20 L60,20 L58,38 C75,46 82,58 78,73 C74,87 64,90 50,90 C36,90 26,87 22,73 C18,58 25,46 42,38 Z"))
            {
                i.Fill("M10,56 Q30,48 50,56 Q70,64 90,56 L90,96 L10,96 Z", (c.Lit(0.35f), c));
                i.Dot(38, 74, 5, Palette.White.Clear(0.5f));
                i.Dot(60, 68, 3.4f, Palette.White.Clear(0.5f));
            }
            // The cork comes after the glass, whose neck starts at y 14, and overlaps it by 3
            // units.
            Body(i, "M39,4 L61,4 L59,17 L41,17 Z", Wood, 3);
            Gleam(i, "M28,62 C28,52 34,46 40,44 C36,52 34,62 36,74 C30,74 28,68 28,62 Z", 0.8f);
        },
        ["scroll"] = (i, c) =>
        {
            Body(i, "M22,18 L80,18 L76,82 L18,82 Z", Page, 3.2f);
            i.Line("M32,38 L66,38 M31,50 L65,50 M30,62 L54,62", Wood.Clear(0.7f), 3.2f);
            // The rolls lie over the ends of the sheet, which runs from y 18 to 82, and so hide
            // its straight edges. They alone take the given colour.
            Body(i, Shapes.Box(12, 10, 90, 26, 8), c, 3.2f);
            Body(i, Shapes.Box(8, 74, 86, 90, 8), c, 3.2f);
            i.Shape(Shapes.Oval(70, 64, 9), (Palette.Rose, Palette.Red), Palette.Red.Shaded(0.5f), 2.4f);
        },
        ["book"] = (i, c) =>
        {
            Body(i, "M14,16 C14,10 18,8 24,8 L82,8 L82,80 L24,80 C18,80 14,84 14,88 Z", c, 3.6f);
            i.Shape("M14,86 C14,80 18,78 24,78 L84,78 L84,94 L24,94 C18,94 14,92 14,86 Z", (Page, Palette.Sand), c.Shaded(0.6f), 3);
            i.Line("M26,10 L26,78", c.Shaded(0.4f), 3);
            i.Shape(Shapes.Star(55, 42, 19, 8, 4), (Palette.Shine, Palette.Gold), c.Shaded(0.6f), 2.4f);
            i.Line(Shapes.Box(34, 16, 75, 70, 3), Palette.Gold, 2.4f);
        },
        ["bookmark"] = (i, c) =>
        {
            Body(i, "M28,6 L72,6 L72,94 L50,74 L28,94 Z", c, 3.6f);
            i.Line("M34,12 L34,78 M66,12 L66,78", c.Lit(0.6f), 2.4f);
            i.Shape(Shapes.Star(50, 38, 16, 7, 5), (Palette.White, Palette.Shine), c.Shaded(0.5f), 2.2f);
        },
        ["chest"] = (i, c) =>
        {
            Body(i, "M10,46 C10,20 26,16 50,16 C74,16 90,20 90,46 Z", Wood, 3.8f);
            Body(i, "M10,46 L90,46 L87,86 L13,86 Z", Wood.Shaded(0.12f), 3.8f);
            // All the bands are drawn dark before any is drawn bright. Done band by band, dark
            // rims would cut across the places where they meet.
            i.Line("M12,46 L88,46 M26,20 L26,85 M74,20 L74,85", c.Shaded(0.5f), 10);
            i.Line("M12,46 L88,46 M26,20 L26,85 M74,20 L74,85", c, 6);
            Body(i, Shapes.Box(40, 38, 60, 62, 5), c, 3);
            i.Dot(50, 48, 3.6f, Line);
            i.Box(48.4f, 48, 51.6f, 56, 1, Line);
        },
        ["chestOpen"] = (i, c) =>
        {
            // Back to front: glow, lid, light, coins, then the front of the chest. The front
            // starts at y 54 and hides the lower part of the coins, so they seem to lie inside.
            i.Glow(50, 40, 52, Palette.Shine);
            Body(i, "M12,34 C8,10 24,4 50,4 C76,4 92,10 88,34 L82,44 L18,44 Z", Wood.Shaded(0.2f), 3.6f);
            i.Fill("M18,44 C24,28 76,28 82,44 L82,56 L18,56 Z", (Palette.White, Palette.Shine));
            foreach (var (x, y) in new[] { (34f, 50f), (50f, 46f), (66f, 50f) })
                Body(i, Shapes.Oval(x, y, 11), Palette.Gold, 2.4f);
            Body(i, "M10,54 L90,54 L87,90 L13,90 Z", Wood, 3.8f);
            i.Line("M12,56 L88,56 M26,58 L26,88 M74,58 L74,88", c.Shaded(0.5f), 9);
            i.Line("M12,56 L88,56 M26,58 L26,88 M74,58 L74,88", c, 5.5f);
        },
        ["gift"] = (i, c) =>
        {
            Body(i, Shapes.Box(14, 42, 86, 92, 5), c, 3.6f);
            Body(i, Shapes.Box(8, 30, 92, 48, 5), c.Lit(0.15f), 3.6f);
            i.Box(42, 31, 58, 91, 0, (Palette.Shine, Palette.Gold));
            // One loop is drawn from the knot at 0,0 outward; the side as last argument flips it
            // for the left half.
            foreach (var side in new[] { -1f, 1f })
                using (i.At(50, 29, 1, 0, side))
                    Body(i, "M0,0 C6,-24 32,-28 34,-14 C34,-4 16,2 0,0 Z", Palette.Gold, 3);
        },
        ["bag"] = (i, c) =>
        {
            Body(i, "M34,30 C10,44 6,78 20,90 C34,96 66,96 80,90 C94,78 90,44 66,30 Z", c, 3.8f);
            Body(i, "M32,12 C40,18 60,18 68,12 L64,32 L36,32 Z", c.Lit(0.1f), 3.4f);
            i.Line("M34,31 L66,31", Palette.Gold.Shaded(0.4f), 8);
            i.Line("M34,31 L66,31", Palette.Gold, 4.6f);
            // The coin keeps its gold whatever the colour of the bag.
            Draw(i, "coin", Palette.Gold, 50, 64, 0.36f);
        },
        ["fruit"] = (i, c) =>
        {
            i.Line("M50,30 C50,20 54,12 60,8", Wood.Shaded(0.4f), 7);
            Body(i, "M50,30 C68,16 94,28 92,56 C90,80 70,96 58,92 Q50,88 42,92 C30,96 10,80 8,56 C6,28 32,16 50,30 Z", c, 3.8f);
            Body(i, "M56,20 C62,4 82,2 92,8 C88,24 70,30 56,20 Z", Palette.Leaf, 3);
            Gleam(i, "M18,52 C16,38 26,30 36,32 C26,38 24,46 26,58 C20,62 18,58 18,52 Z", 0.75f);
        },
        ["slice"] = (i, c) =>
        {
            Body(i, "M6,34 C14,84 86,84 94,34 Z", c, 3.8f);
            // The flesh is a shallower curve than the rind: at the lowest point it ends near y
            // 63.5 against 71.5, which leaves a rind of 8 units.
            i.Fill("M16,38 C26,72 74,72 84,38 Z", (Palette.Parchment, c.Lit(0.6f)));
            foreach (var (x, y) in new[] { (36f, 50f), (50f, 56f), (64f, 50f) })
                i.Oval(x, y, 3, 5, Wood.Shaded(0.4f));
        },
        ["food"] = (i, c) =>
        {
            Body(i, "M8,58 C8,34 28,22 50,22 C72,22 92,34 92,58 C92,70 84,74 74,74 L26,74 C16,74 8,70 8,58 Z", c, 3.8f);
            i.Line("M30,34 L38,50 M48,30 L55,48 M66,33 L72,50", c.Lit(0.75f), 5);
            i.Line("M34,16 Q30,10 34,4 M52,14 Q48,8 52,2 M70,16 Q66,10 70,4", Palette.White.Clear(0.85f), 3.4f);
        },
        ["trophy"] = (i, c) =>
        {
            // The ends of the handles lie within the cup, which is drawn later and covers them.
            i.Line("M28,20 C4,18 8,50 34,50 M72,20 C96,18 92,50 66,50", c.Shaded(0.6f), 10);
            i.Line("M28,20 C4,18 8,50 34,50 M72,20 C96,18 92,50 66,50", c, 5.5f);
            Body(i, "M24,10 L76,10 C76,40 70,60 56,64 L56,76 L44,76 L44,64 C30,60 24,40 24,10 Z", c, 3.6f);
            Body(i, Shapes.Box(28, 76, 72, 92, 4), Wood, 3.4f);
            i.Fill(Shapes.Star(50, 34, 13, 6, 5), Palette.White.Clear(0.9f));
        },
        ["medal"] = (i, c) =>
        {
            Body(i, "M28,4 L50,4 L58,44 L42,44 Z", Palette.Red, 3);
            Body(i, "M72,4 L50,4 L42,44 L58,44 Z", Palette.Blue, 3);
            // Twelve points with radii as close as 34 and 28 give a scalloped disc rather than a
            // star. It covers the lower ends of the ribbons.
            Body(i, Shapes.Star(50, 64, 34, 28, 12), c, 3.4f);
            i.Shape(Shapes.Star(50, 64, 17, 8, 5), (Palette.White, c.Lit(0.5f)), c.Shaded(0.5f), 2.2f);
        },
        ["plaque"] = (i, c) =>
        {
            Body(i, "M8,34 L20,24 L80,24 L92,34 L92,68 L80,78 L20,78 L8,68 Z", c, 3.6f);
            i.Line("M16,38 L24,31 L76,31 L84,38 L84,64 L76,71 L24,71 L16,64 Z", c.Lit(0.7f), 2.6f);
            i.Fill(Shapes.Star(50, 51, 15, 6, 4), Palette.White);
            i.Line("M26,51 L32,51 M68,51 L74,51", Palette.White, 3.4f);
        },
        ["letter"] = (i, c) =>
        {
            Body(i, Shapes.Box(6, 20, 94, 82, 7), Page, 3.6f);
            // These folds end where they meet the edge of the flap, so they must move with it.
            i.Line("M8,76 L38,50 M92,76 L62,50", Palette.Sand.Shaded(0.2f), 3);
            i.Shape("M8,22 L92,22 L50,60 Z", (Palette.White, Page), Palette.Bark, 3.2f);
            // The seal reaches from y 42 to 66 and covers the tip of the flap at 60.
            i.Shape(Shapes.Oval(50, 54, 12), (c.Lit(0.3f), c), c.Shaded(0.55f), 3);
        },
        ["flask"] = (i, c) =>
        {
            Body(i, "M40,10 L60,10 L60,38 L86,84 C88,92 84,94 78,94 L22,94 C16,94 12,92 14,84 L40,38 Z", Palette.Ice, 3.4f);
            // Nothing cuts this liquid to the glass, unlike in the bottle, so the path itself must
            // stay inside the flask's outline when either changes.
            i.Fill("M32,58 L68,58 L82,86 C83,90 80,90 76,90 L24,90 C20,90 17,90 18,86 Z", (c.Lit(0.4f), c));
            Body(i, Shapes.Box(34, 4, 66, 14, 4), c.Shaded(0.1f), 3);
            i.Dot(44, 72, 5, Palette.White.Clear(0.6f));
            i.Dot(58, 80, 3.6f, Palette.White.Clear(0.6f));
            i.Dot(52, 50, 3, c.Lit(0.5f));
        },
        ["card"] = (i, c) =>
        {
            // Each card is written about its own middle, so it turns in place; the first transform
            // ends before the second begins.
            using (i.At(42, 54, 1, -16))
                Body(i, Shapes.Box(-27, -38, 27, 38, 6), c.Shaded(0.2f), 3.4f);
            using (i.At(58, 50, 1, 10))
            {
                Body(i, Shapes.Box(-28, -40, 28, 40, 6), Palette.Gold, 3.4f);
                i.Box(-22, -34, 22, 34, 4, (c.Lit(0.5f), c, c.Shaded(0.2f)));
                i.Fill(Shapes.Star(0, 0, 19, 8, 4), Palette.Shine);
            }
        },
        ["fish"] = (i, c) =>
        {
            Body(i, "M8,52 C20,26 52,24 68,44 L92,26 L86,52 L92,78 L68,60 C52,80 20,78 8,52 Z", c, 3.6f);
            i.Dot(28, 46, 6, Palette.White);
            i.Dot(28, 46, 3.2f, Line);
            i.Line("M44,40 Q52,52 44,64", c.Shaded(0.4f), 3.4f);
        },
        ["rune"] = (i, c) => Rune(i, c, 0),
    };

    /// <summary>
    /// Each sign is a path that stays within x 32 to 68 and y 26 to 78, so that it fits on the
    /// stone.
    /// </summary>
    static readonly string[] Glyphs =
    [
        "M50,26 L50,78 M50,34 L68,48 L50,58 M50,58 L34,46", "M36,26 L36,78 M36,30 L66,44 L36,58 M50,52 L68,76", "M34,76 L50,26 L66,76 M40,58 L60,58",
        "M50,26 L50,78 M50,40 L68,26 M50,40 L32,26 M50,62 L66,50", "M32,30 L68,74 M68,30 L32,74 M50,30 L50,74",
    ];

    /// <summary>A stone with one of five signs that glow in its colour.</summary>
    public static void Rune(Ink ink, SKColor color, int glyph)
    {
        // The stone itself has a fixed colour; only the glow and the sign take the given one. The
        // glow follows the stone so that it lies on its face.
        Body(ink, "M30,8 L72,12 L92,44 L80,84 L40,94 L10,68 L12,30 Z", Palette.Steel.Lit(0.2f), 3.6f);
        ink.Fill("M30,8 L72,12 L60,26 L32,26 L20,42 L12,30 Z", Palette.White.Clear(0.35f));
        ink.Glow(50, 52, 36, color.Lit(0.4f).Clear(0.8f));
        // The remainder wraps large numbers round the five signs: 5 gives sign 0 and 7 gives sign
        // 2. The number must not be negative, as the remainder would be too, and the index would
        // fall outside the array. The next line must pick the same sign.
        ink.Line(Glyphs[glyph % Glyphs.Length], color.Shaded(0.2f), 9);
        ink.Line(Glyphs[glyph % Glyphs.Length], color.Lit(0.75f), 4.6f);
    }
}
