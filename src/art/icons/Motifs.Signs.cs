/*
 * Maps the names of signs, places and plain marks to painters that draw them on a field of 100 by
 * 100, with y running downwards. All merges this table with the others by ToDictionary, so a name
 * used twice anywhere makes that merge throw. Callers come through Draw, which looks the name up
 * and hands its painter the ink and one leading colour. Within a painter later shapes cover
 * earlier ones, so the order of calls is the order of depth.
 */
using SkiaSharp;

namespace Veylorn.Art;

static partial class Motifs
{
    /// <summary>Nature, places and plain marks.</summary>
    static readonly Dictionary<string, Action<Ink, SKColor>> Signs = new()
    {
        ["star"] = (i, c) =>
        {
            Body(i, Shapes.Star(50, 53, 46, 22, 5), c, 4);
            Gleam(i, "M50,14 L59,38 L30,52 L16,44 L40,40 Z", 0.4f);
        },
        ["heart"] = (i, c) =>
        {
            Body(i, "M50,90 C10,60 4,40 8,26 C14,8 38,8 50,28 C62,8 86,8 92,26 C96,40 90,60 50,90 Z", c, 4);
            Gleam(i, "M18,40 C14,22 28,16 38,20 C28,24 24,30 24,42 Z", 0.75f);
        },
        ["flame"] = (i, c) =>
        {
            Body(i, "M50,4 C56,24 86,38 82,66 C80,86 66,96 50,96 C34,96 18,86 18,64 C18,48 28,42 30,28 C38,34 42,40 42,46 C48,36 50,22 50,4 Z", c, 3.6f);
            // The core keeps its white and gold whatever colour is asked for, and as a plain fill
            // it has no outline.
            i.Fill("M50,44 C54,56 68,62 66,76 C64,88 58,92 50,92 C42,92 34,86 34,76 C34,66 44,62 50,44 Z", (Palette.White, Palette.Shine, Palette.Gold));
        },
        ["wing"] = (i, c) =>
        {
            // Counts down so that the longest feather lies on top. Feather 4 comes first, at 20,78
            // with scale 0.72 and turn 18; feather 0 comes last, at 12,42 with scale 1.24 and turn
            // -50.
            for (var feather = 4; feather >= 0; feather--)
                using (i.At(12 + feather * 2, 42 + feather * 9, 1.24f - feather * 0.13f, feather * 17 - 50))
                    Body(i, "M0,9 C14,-12 40,-18 68,-10 C56,5 28,17 0,14 Z", c, 2.8f);
            // Covers the roots of the feathers, so it must follow them.
            Body(i, "M6,66 C-2,44 8,22 30,14 C36,28 34,54 22,74 C16,76 10,74 6,66 Z", c.Lit(0.2f), 2.8f);
        },
        ["leaf"] = (i, c) =>
        {
            Body(i, "M16,86 C6,40 40,8 90,10 C94,60 62,96 16,86 Z", c, 3.6f);
            // The stem starts at 12,92, outside the blade's corner at 16,86, so that a piece of it
            // sticks out.
            i.Line("M12,92 C34,66 54,44 76,24 M36,64 L34,42 M50,50 L50,30 M36,66 L58,70 M50,50 L72,50", c.Shaded(0.4f), 3);
        },
        ["speech"] = (i, c) =>
        {
            // The bubble stays white; the leading colour shows only in the lines of writing.
            Body(i, "M12,14 L88,14 C94,14 96,18 96,24 L96,60 C96,66 94,70 88,70 L52,70 L32,92 L34,70 L12,70 C6,70 4,66 4,60 L4,24 C4,18 6,14 12,14 Z", Palette.White, 3.6f);
            i.Line("M22,32 L78,32 M22,44 L78,44 M22,56 L56,56", c, 5);
        },
        ["people"] = (i, c) =>
        {
            // The middle person comes last and stands in front. At 0.8 the left one reaches from
            // 7.2 to 48.8, while the middle one begins at 24, so they overlap.
            foreach (var (x, y, size, color) in new[] { (28f, 36f, 0.8f, c.Turned(40)), (72f, 36f, 0.8f, c.Turned(-40)), (50f, 40f, 1f, c) })
                using (i.At(x, y, size))
                {
                    Body(i, "M-26,48 C-26,16 -14,12 0,12 C14,12 26,16 26,48 Z", color, 3.6f);
                    i.Shape(Shapes.Oval(0, -4, 17), (Palette.Hex(0xFFEBD9), Palette.Hex(0xF8CDAE)), Line.Clear(0.8f), 3.4f);
                    i.Fill("M-18,-4 C-20,-28 20,-28 18,-4 C10,-14 -10,-14 -18,-4 Z", color.Shaded(0.4f));
                }
        },
        ["house"] = (i, c) =>
        {
            // Only the roof takes the leading colour. Page and Wood are read when the painter
            // runs, not when the table is built, so the order in which static fields are set up
            // does not matter here.
            Body(i, "M20,46 L80,46 L80,92 L20,92 Z", Page, 3.6f);
            Body(i, "M68,12 L80,12 L80,36 L68,28 Z", Palette.Steel, 3);
            Body(i, "M4,54 L50,10 L96,54 L86,60 L50,28 L14,60 Z", c, 3.6f);
            Body(i, "M41,92 L41,70 C41,60 59,60 59,70 L59,92 Z", Wood, 3);
        },
        ["question"] = (i, c) => i.Text("?", 50, 50, 96, (Palette.White, c.Lit(0.3f), c), c.Shaded(0.65f), 5, story: false),
        ["exclamation"] = (i, c) => i.Text("!", 50, 50, 96, (Palette.White, c.Lit(0.3f), c), c.Shaded(0.65f), 5, story: false),
        ["tower"] = (i, c) =>
        {
            // Moves the origin to the foot of the picture, where the tower is then placed at 0,0.
            // The leading colour is not used, nor is it for the castle.
            using var _ = i.At(50, 96, 0.27f, 0, 0.46f);
            new Props(i, Hour.Day).GreatTower(0, 0, 1);
        },
        ["castle"] = (i, c) =>
        {
            using var _ = i.At(50, 92, 0.46f);
            new Props(i, Hour.Day).Castle(0, 0, 1);
        },
        ["whirl"] = (i, c) =>
        {
            i.Glow(50, 50, 50, c.Clear(0.6f));
            // Quarter turns of 0, 90, 180 and 270. Even arms are plain and odd ones lighter, so
            // opposite arms match.
            for (var t = 0; t < 4; t++)
                using (i.At(50, 50, 1, t * 90))
                    Body(i, "M0,0 C8,-24 34,-34 44,-12 C36,-20 24,-18 18,-8 C14,0 8,4 0,0 Z", t % 2 == 0 ? c : c.Lit(0.4f), 2.8f);
            // Hides the point where all four arms meet.
            i.Dot(50, 50, 8, (Palette.White, c.Lit(0.6f)));
        },
        ["moon"] = (i, c) =>
        {
            Body(i, "M64,8 C30,10 10,34 14,60 C18,84 44,96 70,86 C90,78 94,64 92,60 C70,72 46,62 42,42 C40,26 50,14 64,8 Z", c, 3.6f);
            i.Fill(Shapes.Star(74, 34, 13, 5, 4), Palette.White);
        },
        ["sun"] = (i, c) =>
        {
            Body(i, Shapes.Star(50, 50, 47, 31, 12), c, 3.4f);
            i.Shape(Shapes.Oval(50, 50, 24), (Palette.White, c.Lit(0.5f)), c.Shaded(0.4f), 2.6f);
        },
        ["skull"] = (i, c) =>
        {
            // The bone has a colour of its own and the leading one fills only the eye sockets, so
            // on a coin the sign's colour shows just there.
            Body(i, "M50,8 C78,8 92,28 90,50 C88,62 80,66 76,70 L76,88 L24,88 L24,70 C20,66 12,62 10,50 C8,28 22,8 50,8 Z", Palette.Hex(0xFFF6E6), 3.8f);
            i.Oval(33, 48, 12, 13, (c.Shaded(0.6f), c));
            i.Oval(67, 48, 12, 13, (c.Shaded(0.6f), c));
            i.Fill("M50,60 L56,72 L44,72 Z", Line);
            i.Line("M40,78 L40,88 M50,78 L50,88 M60,78 L60,88", Line, 3);
        },
        ["up"] = (i, c) => Body(i, "M50,6 L92,50 L68,50 L68,92 L32,92 L32,50 L8,50 Z", c, 4),
        ["right"] = (i, c) => Body(i, "M94,50 L50,92 L50,68 L8,68 L8,32 L50,32 L50,8 Z", c, 4),
        ["back"] = (i, c) => Body(i, "M6,42 L44,8 L44,28 C80,28 96,48 92,88 C82,64 66,56 44,58 L44,78 Z", c, 4),
        ["check"] = (i, c) =>
        {
            // An open stroke has no area for Body to fill, so the outline is a wider stroke
            // beneath: 24 under 15 leaves a rim of 4.5 on each side.
            i.Line("M16,54 L40,78 L86,20", c.Shaded(0.65f), 24);
            i.Line("M16,54 L40,78 L86,20", c, 15);
            i.Line("M17,51 L40,73 L84,18", c.Lit(0.6f), 4);
        },
        ["cross"] = (i, c) =>
        {
            // Both bars are in one path, so the whole dark stroke lies below the coloured one. Bar
            // by bar, the second's rim would cut across the first.
            i.Line("M22,22 L78,78 M78,22 L22,78", c.Shaded(0.65f), 24);
            i.Line("M22,22 L78,78 M78,22 L22,78", c, 15);
        },
        ["plus"] = (i, c) => Body(i, "M38,8 L62,8 L62,38 L92,38 L92,62 L62,62 L62,92 L38,92 L38,62 L8,62 L8,38 L38,38 Z", c, 4),
        ["horse"] = (i, c) =>
        {
            // Mane, ears, head and neck, muzzle.
            Body(i, "M52,14 C66,4 84,14 88,30 C98,44 98,72 92,94 L70,94 L58,36 Z", c.Shaded(0.5f), 3);
            Body(i, "M56,26 C56,14 60,6 66,2 C70,10 70,20 66,28 Z", c.Shaded(0.2f), 3);
            Body(i, "M44,24 C44,12 48,4 53,1 C60,8 61,16 59,24 C74,34 84,62 84,96 L36,96 C42,82 46,72 45,62 C38,66 32,70 27,78 C23,84 13,83 8,76 C4,70 6,64 11,58 C20,46 30,32 44,24 Z", c, 3.8f);
            // Follows the same points as the muzzle in the head's outline above, from 27,78 to
            // 11,58. Whoever reshapes one must reshape the other.
            i.Fill("M27,78 C23,84 13,83 8,76 C4,70 6,64 11,58 C18,60 26,68 27,78 Z", c.Lit(0.5f).Clear(0.7f));
            i.Line("M45,62 C52,60 57,54 58,46 M14,76 C18,75 21,73 23,70", c.Shaded(0.62f), 2.6f);
            i.Fill("M58,22 C66,26 70,36 68,44 C62,42 56,34 50,22 Z", c.Shaded(0.5f));
            i.Oval(38, 42, 4, 5, Line);
            // The glint sits up and to the left of the eye's middle at 38,42, and has to be drawn
            // after it.
            i.Dot(36.6f, 40, 1.5f, Palette.White);
            i.Dot(13, 66, 2.4f, Line);
        },
    };
}
