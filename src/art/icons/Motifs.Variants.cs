/*
 * Maps further names to painters, of the same kind as the signs and merged with them in All. Most
 * build their picture from shapes, but the coins and the fruit with stars draw other motifs by
 * name. Such a name is looked up only while painting, so it may come from any table, and a wrong
 * one throws only then. No motif may lead back to itself this way, or the drawing would never end.
 */
using SkiaSharp;

namespace Veylorn.Art;

static partial class Motifs
{
    /// <summary>Goods that lie in one list with their like, where a colour alone would not tell them apart.</summary>
    static readonly Dictionary<string, Action<Ink, SKColor>> Variants = new()
    {
        ["spiritCoin"] = (i, c) => Minted(i, c, "wing", Palette.White),
        ["demonCoin"] = (i, c) => Minted(i, c, "skull", c),
        ["diceCoin"] = (i, c) => Minted(i, c, "dice", Palette.Red),
        ["luckyCoin"] = (i, c) => Minted(i, c, "heart", Palette.Shine),
        ["superFruit"] = (i, c) =>
        {
            // The stars come after the borrowed fruit, or it would cover them.
            Draw(i, "fruit", c);
            i.Shape(Shapes.Star(52, 61, 24, 11, 5), (Palette.White, Palette.Shine), c.Shaded(0.55f), 2.6f);
            i.Shape(Shapes.Star(16, 18, 15, 4.5f, 4), (Palette.White, Palette.Gold), Palette.Amber, 2);
        },
        ["acorn"] = (i, c) =>
        {
            // Tilts the whole acorn around the middle of the field; the shapes below therefore
            // have their origin there.
            using var _ = i.At(50, 50, 1, 16);
            // Starts at -32, just under the cap's top at about -33, so the cap drawn later hides
            // its lower end.
            i.Line("M0,-32 Q0,-42 7,-45", Wood.Shaded(0.45f), 7);
            Body(i, "M-28,-8 C-32,22 -14,38 0,46 C14,38 32,22 28,-8 Z", c, 3.6f);
            Body(i, "M-36,-6 C-38,-42 38,-42 36,-6 Q0,4 -36,-6 Z", Wood.Shaded(0.15f), 3.6f);
            i.Line("M-24,-14 L-16,-26 M-8,-10 L0,-28 M8,-10 L14,-25 M23,-11 L26,-19", Wood.Lit(0.5f), 2.4f);
            Gleam(i, "M-21,4 L-13,6 C-13,18 -10,26 -6,33 C-16,27 -21,17 -21,4 Z");
        },
        ["stardust"] = (i, c) =>
        {
            Body(i, "M34,20 L66,20 C78,26 82,34 82,46 L82,84 Q82,95 71,95 L29,95 Q18,95 18,84 L18,46 C18,34 22,26 34,20 Z", c.Lit(0.15f), 3.6f);
            Body(i, Shapes.Box(33, 5, 67, 22, 4), Wood, 3);
            // The second radius is always 0.45 of the first, such as 9 for 20, so small and large
            // stars have the same shape.
            foreach (var (x, y, size) in new[] { (44f, 68f, 20f), (66f, 47f, 11f), (69f, 81f, 8f), (38f, 38f, 7f) })
                i.Fill(Shapes.Star(x, y, size, size * 0.45f, 5), (Palette.Shine, Palette.Gold));
        },
        ["voucher"] = (i, c) =>
        {
            using var _ = i.At(50, 50, 1, -10);
            Body(i, Shapes.Box(-44, -30, 44, 30, 6), c, 3.4f);
            // Runs 7 inside the ticket's edge on every side: 44 - 37 and 30 - 23.
            i.Line(Shapes.Box(-37, -23, 37, 23, 3), c.Lit(0.7f), 2.4f);
            i.Text("SSR", 0, 0, 32, Palette.White, c.Shaded(0.62f), 3, room: 66);
        },
        ["statue"] = (i, c) =>
        {
            // A side of -1 mirrors the wing around x = 50. The roots, at 44 and 56, are then
            // covered by the body.
            foreach (var side in new[] { -1, 1 })
                using (i.At(50, 0, 1, 0, side))
                    Body(i, "M6,42 C14,22 30,16 44,16 C44,40 32,58 10,62 Z", c.Lit(0.4f), 3);
            Body(i, "M42,34 L58,34 C62,50 68,66 70,80 L30,80 C32,66 38,50 42,34 Z", c, 3.2f);
            Body(i, Shapes.Oval(50, 23, 14), c, 3.2f);
            i.Line("M42,24 Q45,27 47,24 M53,24 Q55,27 58,24 M42,46 L50,54 L58,46", c.Shaded(0.55f), 2.2f);
            Body(i, Shapes.Box(22, 79, 78, 95, 4), c.Shaded(0.25f), 3.2f);
        },
        ["figurine"] = (i, c) =>
        {
            // Comes first, as the figure stands on it; the statue's plinth comes last and covers
            // the body's lower edge.
            Body(i, Shapes.Oval(50, 86, 30, 9), Wood, 3);
            Body(i, "M42,52 L58,52 L66,84 L34,84 Z", c, 3.2f);
            Body(i, Shapes.Oval(50, 38, 19), Page, 3.2f);
            i.Line("M43,38 L43,42 M57,38 L57,42", Line, 3.4f);
        },
        ["inkPot"] = (i, c) =>
        {
            // A block, so that the tilt ends before the upright pot is drawn. The quill's point at
            // 50,56 then vanishes behind the collar, which spans 49 to 60.
            using (i.At(50, 56, 1, 24))
            {
                Body(i, "M0,0 C-14,-20 -12,-42 4,-56 C14,-38 12,-18 0,0 Z", Page, 2.8f);
                i.Line("M0,4 L2,-40", Wood, 2.2f);
            }
            Body(i, "M34,58 L66,58 C78,62 82,72 82,86 Q82,94 74,94 L26,94 Q18,94 18,86 C18,72 22,62 34,58 Z", c, 3.4f);
            Body(i, Shapes.Box(34, 49, 66, 60, 3), Palette.Gold, 3);
            Gleam(i, "M25,82 C25,72 29,67 36,65 C32,71 31,77 32,86 Z", 0.75f);
        },
        ["inkJar"] = (i, c) =>
        {
            Body(i, "M32,20 L68,20 C82,26 86,34 86,46 L86,86 Q86,95 77,95 L23,95 Q14,95 14,86 L14,46 C14,34 18,26 32,20 Z", c, 3.6f);
            Body(i, Shapes.Box(28, 5, 72, 22, 4), Palette.Gold, 3);
            // The label covers the middle of the jar, and the drop on it repeats the ink's colour.
            i.Shape(Shapes.Box(29, 42, 71, 85, 5), Page, c.Shaded(0.6f), 2.4f);
            Body(i, "M50,47 C56,57 62,63 62,70 C62,84 38,84 38,70 C38,63 44,57 50,47 Z", c, 2.2f);
            Gleam(i, "M20,50 C20,36 24,31 34,27 C27,36 25,42 25,60 Z", 0.75f);
        },
    };

    static void Minted(Ink ink, SKColor color, string sign, SKColor signColor)
    {
        // The coin's thickness: this disc ends at 93 and the face at 88, so 5 units of darker rim
        // show below, and none above.
        Body(ink, Shapes.Oval(50, 53, 40), color.Shaded(0.25f), 3.4f);
        Body(ink, Shapes.Oval(50, 49, 39), color);
        ink.Line(Shapes.Oval(50, 49, 31), color.Shaded(0.35f), 3);
        // At 0.48 the sign's field is 48 across, within a ring 62 wide.
        Draw(ink, sign, signColor, 50, 49, 0.48f);
        Gleam(ink, "M18,42 C22,24 36,14 52,14 C38,20 28,30 25,46 Z");
    }
}
