/*
 * Maps names to painters for knots, whetstones, books and a spoon, on the same field of about 100
 * by 100 units. The knots and stones share helpers and differ by the colours and counts passed in.
 * Knots and plain whetstones ignore the caller's colour, so each kind keeps its own look.
 */
using SkiaSharp;

namespace Veylorn.Art;

static partial class Motifs
{
    /// <summary>What is used up to make people and weapons stronger. The number in a name is the rarity.</summary>
    static readonly Dictionary<string, Action<Ink, SKColor>> Materials = new()
    {
        ["knot1"] = (i, c) => Knot(i, Palette.Sand, 1),
        ["knot2"] = (i, c) => Knot(i, Palette.Leaf, 2),
        ["knot3"] = (i, c) => Knot(i, Palette.Sky, 3),
        ["knot4"] = (i, c) => Knot(i, Palette.Red, 4),
        ["knot5"] = (i, c) => Knot(i, Palette.Gold, 5),
        ["friendsKnot"] = (i, c) => Knot(i, Palette.Copper, Palette.Leaf, Palette.Blue, Palette.Gold),
        ["whetstone"] = (i, c) => Whetstone(i, Palette.Steel.Lit(0.2f)),
        ["fineWhetstone"] = (i, c) =>
        {
            Whetstone(i, Palette.Ice);
            foreach (var (x, y, size) in new[] { (26f, 24f, 18f), (84f, 16f, 11f) })
                i.Shape(Shapes.Star(x, y, size, size * 0.3f, 4), (Palette.White, Palette.Gold), Palette.Amber, 2);
        },
        ["swordWhetstone"] = (i, c) =>
        {
            // The stone's colour is fixed; the given one reaches only the sword.
            Whetstone(i, Palette.Copper);
            using (i.At(28, 50, 0.34f, 58))
                new Weapon(i, c, Palette.Gold).Draw(Arm.Sword, 1);
        },
        ["tome"] = (i, c) =>
        {
            Body(i, Shapes.Box(10, 66, 90, 97, 8), c.Shaded(0.2f), 3.6f);
            i.Shape(Shapes.Box(19, 62, 88, 91, 4), (Page, Palette.Sand), c.Shaded(0.6f), 2.6f);
            i.Line("M24,75 L84,75 M24,83 L84,83", Palette.Sand.Shaded(0.2f), 2);
            Body(i, Shapes.Box(10, 6, 90, 68, 7), c, 3.6f);
            i.Line("M23,8 L23,66", c.Shaded(0.4f), 3);
            Body(i, Shapes.Box(50, 52, 64, 95, 3), Wood, 2.6f);
            i.Shape(Shapes.Star(57, 32, 20, 9, 5), (Palette.Shine, Palette.Gold), c.Shaded(0.6f), 2.4f);
        },
        ["openBook"] = (i, c) =>
        {
            Body(i, "M2,42 L98,42 L98,88 L58,88 Q50,96 42,88 L2,88 Z", Palette.Red, 3.4f);
            i.Shape("M50,42 C38,30 20,32 8,36 L8,82 C22,78 38,76 50,86 C62,76 78,78 92,82 L92,36 C80,32 62,30 50,42 Z", (Page, Palette.Paper), Wood, 2.6f);
            i.Line("M16,47 Q30,42 42,50 M16,58 Q30,53 42,61 M16,69 Q30,64 42,72", Palette.Sand.Shaded(0.2f), 2.4f);
            i.Shape("M50,42 C52,24 64,14 78,12 L80,60 C66,62 54,70 50,86 Z", (Palette.White, Page), Wood, 2.6f);
            i.Shape(Shapes.Star(28, 15, 14, 4.5f, 4), (Palette.White, Palette.Gold), Palette.Amber, 2);
        },
        ["spoon"] = (i, c) =>
        {
            Body(i, Shapes.Box(44, 40, 56, 98, 6), c, 3);
            // The bowl reaches down to y 50 and covers the top of the handle at 40.
            Body(i, Shapes.Oval(50, 26, 19, 24), c, 3);
            Gleam(i, "M38,28 C37,16 43,9 50,8 C45,14 43,20 43,32 Z", 0.85f);
        },
    };

    /// <summary>A cord with one loop for each star of those whom it binds.</summary>
    static void Knot(Ink ink, SKColor color, int loops) => Knot(ink, color, [.. Enumerable.Repeat(color, loops)]);

    /// <summary>
    /// The number of colours decides the number of loops, their spread and the figure shown; the
    /// first colour is for the hanging ends only.
    /// </summary>
    static void Knot(Ink ink, SKColor ends, params SKColor[] loops)
    {
        void Cord(string path, SKColor color)
        {
            ink.Line(path, color.Shaded(0.62f), 11);
            ink.Line(path, color.Lit(0.15f), 6);
        }

        Cord("M50,50 C46,66 40,74 36,86 M50,50 C54,66 60,74 64,86", ends);
        // The tassels start at y 82, above the cord ends at 86, and hide them.
        foreach (var x in new[] { 35, 65 })
            Body(ink, Shapes.Polygon(x - 3, 82, x + 3, 82, x + 8, 99, x - 8, 99), ends, 2.6f);
        // Loops are spread evenly about straight up, which leaves the bottom free for the ends.
        // One loop gets turn 0; three are 96.7 degrees apart, at -96.7, 0 and 96.7; five are 58
        // apart, from -116 to 116. Two use 110 instead of 145, so they stand at -55 and 55.
        foreach (var (at, color) in loops.Index())
            using (ink.At(50, 48, 1, (at - (loops.Length - 1) / 2f) * (loops.Length == 2 ? 110 : 290f / loops.Length)))
                Cord("M0,0 C-32,-54 32,-54 0,0", color);
        // The disc goes on last because cords and loops all start beneath it.
        Body(ink, Shapes.Oval(50, 49, 13), Palette.Parchment, 2.8f);
        ink.Text($"{loops.Length}", 50, 49, 20, Palette.Ink, story: false);
    }

    static void Whetstone(Ink ink, SKColor color)
    {
        Body(ink, "M2,72 L66,46 L98,60 L98,70 L36,97 L2,82 Z", Wood, 3.2f);
        Body(ink, "M10,54 L66,31 L90,42 L90,60 L36,84 L10,72 Z", color.Shaded(0.2f), 3.2f);
        // The top face shares its corners with the block above, and the line below carries its
        // front corner 36,65 down to the foot.
        ink.Shape("M10,54 L66,31 L90,42 L36,65 Z", (color.Lit(0.6f), color.Lit(0.2f)), color.Shaded(0.62f), 2.6f);
        ink.Line("M36,65 L36,84", color.Shaded(0.62f), 2.6f);
    }
}
