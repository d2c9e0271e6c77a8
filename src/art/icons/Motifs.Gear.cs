/*
 * Maps a motif's name to the code that paints it, for tools, furniture and the like. A painter
 * gets an ink and one main colour, and draws on a field of about 100 by 100 units with its middle
 * near 50,50. The painters keep no state of their own: a picture rests on the order of its
 * strokes, as later ones cover earlier ones. Parts with a fixed colour stay the same whatever tint
 * is passed in. Names must match in letter case, and a name set twice here would silently keep the
 * later painter.
 */
using SkiaSharp;

namespace Veylorn.Art;

static partial class Motifs
{
    /// <summary>Tools, signs of rank and the furniture of the home room.</summary>
    static readonly Dictionary<string, Action<Ink, SKColor>> Gear = new()
    {
        ["swords"] = (i, c) =>
        {
            // The side sets both place and turn: -1 puts a sword at x 36 turned by 40, and 1 puts
            // one at x 64 turned by -40, so the two cross.
            foreach (var side in new[] { -1f, 1f })
                using (i.At(50 + side * 14, 66, 0.4f, side * -40))
                    new Weapon(i, c, Palette.Gold).Draw(Arm.Sword, 1);
        },
        ["shield"] = (i, c) =>
        {
            // The discard holds the transform until the painter returns, so the shield below is
            // still drawn under it.
            using var _ = i.At(50, 50, 0.54f);
            new Weapon(i, c, Palette.Gold).Draw(Arm.Shield, 1);
        },
        ["anvil"] = (i, c) =>
        {
            Body(i, "M6,42 L34,36 L90,36 L90,50 C74,52 66,60 66,68 L78,86 L22,86 L34,68 C34,58 22,54 6,42 Z", Palette.Steel, 3.6f);
            // The hammer is drawn upright about 0,0 and then turned by 34 as a whole, so handle
            // and head stay in line. The head comes second and covers the top of the handle.
            using (i.At(62, 24, 1, 34))
            {
                Body(i, Shapes.Box(-4, -4, 5, 30, 3), Wood, 3);
                Body(i, Shapes.Box(-17, -18, 17, 1, 4), c, 3.2f);
            }
            foreach (var (x, y) in new[] { (26f, 18f), (14f, 28f), (38f, 10f) })
                i.Fill(Shapes.Star(x, y, 8, 2.6f, 4), Palette.Gold);
        },
        ["gear"] = (i, c) =>
        {
            // The teeth and the disc are gathered in one path first, so that the wheel gets one
            // outline instead of one for each part.
            using var gear = new SKPath();
            for (var t = 0; t < 8; t++)
            {
                using var tooth = Shapes.Polygon(40, -44, 60, -44, 64, -20, 36, -20);
                // The order matters: the tooth is first moved so that the wheel's middle is at
                // 0,0, then turned, then moved to 50,50. Turned before the first move, it would
                // swing about the wrong point. Tooth 0 ends up with its tip at y 6 and its foot at
                // y 30; eight steps of 45 degrees close the circle.
                tooth.Transform(SKMatrix.CreateTranslation(-50, 0).PostConcat(SKMatrix.CreateRotationDegrees(t * 45)).PostConcat(SKMatrix.CreateTranslation(50, 50)));
                gear.AddPath(tooth);
            }
            // A radius of 33 swallows the feet of the teeth, whose corners lie about 24 from the
            // middle, while the tips at 44 stand out.
            gear.AddCircle(50, 50, 33);
            // Simplify merges the overlapping contours; without it the outline would also run
            // through the inside of the wheel.
            Body(i, gear.Simplify(), c, 3.6f);
            // The hub is painted over the wheel, not cut out of it, so the ground does not show
            // through.
            i.Shape(Shapes.Oval(50, 50, 14), (Palette.Night, c.Shaded(0.4f)), c.Shaded(0.62f), 3);
        },
        ["clock"] = (i, c) =>
        {
            Body(i, Shapes.Oval(50, 52, 40), c, 3.8f);
            i.Shape(Shapes.Oval(50, 52, 30), (Palette.White, Page), c.Shaded(0.6f), 2.8f);
            // The long hand is 20 units and points straight up, the short one about 16 and points
            // some 120 degrees round, so the clock reads four. Both stay well within the face's
            // radius of 30.
            i.Line("M50,52 L50,32 M50,52 L64,60", Line, 5.4f);
            i.Dot(50, 52, 4, Palette.Red);
        },
        ["hourglass"] = (i, c) =>
        {
            Body(i, "M26,14 L74,14 C74,36 58,44 54,50 C58,56 74,64 74,86 L26,86 C26,64 42,56 46,50 C42,44 26,36 26,14 Z", Palette.Ice, 3.2f);
            i.Fill("M32,28 L68,28 C64,38 54,42 50,48 C46,42 36,38 32,28 Z M30,84 C32,70 46,68 50,62 C54,68 68,70 70,84 Z", (Palette.Shine, Palette.Gold));
            // The two plates come last because they hide the ends of the glass, which reaches from
            // y 14 to 86 and so runs 3 units under each.
            Body(i, Shapes.Box(18, 5, 82, 17, 5), c, 3.2f);
            Body(i, Shapes.Box(18, 83, 82, 95, 5), c, 3.2f);
        },
        ["bell"] = (i, c) =>
        {
            // The clapper goes first: it reaches from y 74 to 94, and the bell, which ends at 80,
            // leaves only its lower part in view.
            Body(i, Shapes.Oval(50, 84, 10), c.Shaded(0.3f), 3);
            Body(i, "M50,8 C56,8 58,12 58,18 C80,26 76,52 82,66 C86,72 92,74 92,80 L8,80 C8,74 14,72 18,66 C24,52 20,26 42,18 C42,12 44,8 50,8 Z", c, 3.8f);
            i.Line("M16,68 L84,68", c.Lit(0.65f), 3.6f);
            Gleam(i, "M32,56 C30,40 34,30 42,26 C38,36 38,46 40,58 Z");
        },
        ["lock"] = (i, c) =>
        {
            // The same path is drawn twice, wide and dark and then narrower and bright, which
            // leaves a rim of 3 units on each side. Both paths must change together. The case
            // starts at y 44 and hides the ends at 50.
            i.Line("M30,50 L30,32 C30,8 70,8 70,32 L70,50", Palette.Steel.Shaded(0.55f), 15);
            i.Line("M30,50 L30,32 C30,8 70,8 70,32 L70,50", Palette.Silver, 9);
            Body(i, Shapes.Box(16, 44, 84, 94, 10), c, 3.8f);
            i.Dot(50, 64, 7, Line);
            i.Box(46.5f, 64, 53.5f, 80, 2, Line);
        },
        ["glass"] = (i, c) =>
        {
            i.Line("M64,64 L90,90", Wood.Shaded(0.6f), 18);
            i.Line("M64,64 L90,90", Wood, 11);
            // The handle starts about 31 units from the lens's middle, right at the ring's radius
            // of 30, so the ring has to be drawn after it to cover the joint.
            i.Shape(Shapes.Oval(42, 42, 30), (Palette.White, Palette.Ice, Palette.Sky), c.Shaded(0.6f), 13);
            i.Line(Shapes.Oval(42, 42, 30), c, 7.5f);
            Gleam(i, "M24,44 C24,30 34,22 46,22 C36,28 32,34 32,46 Z", 0.9f);
        },
        ["dice"] = (i, c) =>
        {
            // The three faces share the corner 50,48 and meet along common edges, so a moved
            // corner must be moved in each face that uses it.
            Body(i, "M50,8 L90,28 L50,48 L10,28 Z", Palette.White, 3.4f);
            Body(i, "M10,28 L50,48 L50,94 L10,72 Z", c, 3.4f);
            Body(i, "M90,28 L50,48 L50,94 L90,72 Z", c.Shaded(0.15f), 3.4f);
            i.Oval(50, 28, 9, 5, Palette.Red);
            // The first three spots belong to the left face, the other four to the right one.
            foreach (var (x, y) in new[] { (22f, 46f), (30f, 60f), (38f, 74f), (62f, 62f), (78f, 54f), (62f, 80f), (78f, 72f) })
                i.Oval(x, y, 4, 5, Palette.White);
        },
        ["horn"] = (i, c) =>
        {
            Body(i, "M90,10 C96,30 96,56 90,76 C66,62 46,60 20,60 C6,60 4,34 20,32 C48,32 68,26 90,10 Z", c, 3.6f);
            i.Line("M28,34 L28,58 M40,33 L40,59", Palette.Gold, 5);
            Body(i, "M26,62 L42,62 L48,90 L32,90 Z", Wood, 3);
        },
        ["chair"] = (i, c) =>
        {
            Body(i, "M22,86 L30,86 L32,70 L68,70 L70,86 L78,86 L78,52 L22,52 Z", Wood, 3.2f);
            Body(i, "M20,14 C30,4 70,4 80,14 L78,56 L22,56 Z", c, 3.6f);
            // The seat is last since it covers both joints: the legs begin at y 52 and the back
            // ends at 56, within its 50 to 68.
            Body(i, Shapes.Box(14, 50, 86, 68, 8), c.Lit(0.15f), 3.6f);
            i.Dot(50, 30, 4.6f, (Palette.Shine, Palette.Gold));
        },
        ["bed"] = (i, c) =>
        {
            Body(i, "M6,30 L18,30 L18,88 L6,88 Z M82,44 L94,44 L94,88 L82,88 Z", Wood, 3.2f);
            Body(i, Shapes.Box(12, 54, 90, 80, 7), c, 3.6f);
            Body(i, Shapes.Box(18, 42, 46, 62, 8), Palette.White, 3.2f);
            i.Line("M50,58 L88,58 M50,66 L88,66", c.Lit(0.6f), 3);
        },
        ["table"] = (i, c) =>
        {
            Body(i, "M16,54 L27,54 L24,94 L15,94 Z M73,54 L84,54 L85,94 L76,94 Z", Wood, 3.2f);
            Body(i, "M8,44 L92,44 L90,62 Q80,74 70,64 Q60,76 50,64 Q40,76 30,64 Q20,74 10,62 Z", c, 3.2f);
            Body(i, Shapes.Box(3, 36, 97, 48, 6), c.Lit(0.35f), 3.2f);
            // The flowers are drawn before the vase, whose rim at y 18 then hides their lower
            // petals. The vase stands at y 36, the top edge of the table.
            foreach (var (x, y, color) in new[] { (38f, 13f, Palette.Rose), (62f, 12f, Palette.Gold), (50f, 7f, Palette.Coral) })
                i.Shape(Shapes.Star(x, y, 10, 6, 6), (Palette.White, color), color.Shaded(0.5f), 2);
            Body(i, "M42,36 C34,30 36,22 43,18 L57,18 C64,22 66,30 58,36 Z", Palette.Sky, 2.8f);
        },
        ["lamp"] = (i, c) =>
        {
            Body(i, "M46,50 L54,50 L55,84 L45,84 Z", Wood, 3);
            Body(i, "M30,84 L70,84 L74,94 L26,94 Z", Wood, 3.2f);
            Body(i, "M32,10 L68,10 L84,52 L16,52 Z", c, 3.6f);
            i.Fill("M27,26 L73,26 L80,45 L20,45 Z", (Palette.Shine.Clear(0), Palette.Shine.Clear(0.85f)));
            i.Line("M18,46 L82,46", Palette.Gold, 3.6f);
        },
        ["plant"] = (i, c) =>
        {
            // A leaf grows up from 0,0, so each turn swings it about its root at 50,62. The pot is
            // drawn afterwards and hides the roots, as it starts at y 58.
            foreach (var turn in new[] { -52f, -22f, 8f, 36f, 60f })
                using (i.At(50, 62, 1, turn))
                    Body(i, "M0,2 C-18,-18 -14,-46 0,-56 C14,-46 18,-18 0,2 Z", Palette.Leaf, 3);
            Body(i, "M24,58 L76,58 L68,94 L32,94 Z", c, 3.6f);
            i.Line("M25,66 L75,66", c.Lit(0.6f), 4);
        },
        ["picture"] = (i, c) =>
        {
            Body(i, Shapes.Box(8, 14, 92, 86, 5), Palette.Gold, 3.6f);
            i.Box(18, 24, 82, 76, 2, (Palette.Sky, Palette.Ice));
            // The hill runs past the picture on purpose, from x 10 to 90 and down to y 80, and is
            // cut off at this box. The box must stay the same as that of the sky above.
            using (i.Inside(Shapes.Box(18, 24, 82, 76, 2)))
            {
                i.Fill("M10,80 L36,44 L52,64 L64,52 L90,80 Z", c);
                i.Dot(66, 38, 6, Palette.Shine);
            }
        },
        ["rug"] = (i, c) =>
        {
            Body(i, "M22,26 L78,26 L96,76 L4,76 Z", c, 3.6f);
            i.Line("M29,34 L71,34 L83,68 L17,68 Z", Palette.Shine, 3.4f);
            i.Fill(Shapes.Star(50, 51, 15, 6, 4), Palette.Shine);
        },
        ["shoe"] = (i, c) =>
        {
            Body(i, "M22,12 L54,12 L56,48 C62,58 92,58 92,76 L92,84 L18,84 Z", c, 3.8f);
            i.Line("M20,82 L92,82", Wood.Shaded(0.4f), 9);
            i.Line("M22,24 L54,24", Palette.Gold, 6);
            // Two points make a plain stroke; the three strokes lie behind the heel, clear of the
            // shoe, which starts near x 18.
            foreach (var y in new[] { 30f, 42f, 54f })
                i.Line(Shapes.Polygon(2, y, 14, y), Palette.White.Clear(0.9f), 4);
        },
        ["balloon"] = (i, c) =>
        {
            Body(i, "M50,4 C82,4 92,36 76,56 L62,72 L38,72 L24,56 C8,36 18,4 50,4 Z", c, 3.6f);
            i.Fill("M50,6 C36,18 36,50 44,70 L56,70 C64,50 64,18 50,6 Z", Palette.White.Clear(0.6f));
            i.Line("M40,72 L43,82 M60,72 L57,82", Wood, 2.6f);
            // The basket starts at y 80 and so hides the ends of the ropes, which stop at 82.
            Body(i, Shapes.Box(39, 80, 61, 96, 4), Wood, 3);
        },
        ["map"] = (i, c) =>
        {
            Body(i, "M6,24 L34,12 L66,24 L94,12 L94,78 L66,90 L34,78 L6,90 Z", Page, 3.6f);
            i.Fill("M8,52 C24,36 30,58 34,50 L34,76 L8,88 Z M66,24 L92,14 L92,44 C80,52 74,38 66,46 Z", Palette.Leaf.Clear(0.65f));
            // The folds run through the corners of the sheet at x 34 and 66, where its edge
            // changes direction.
            i.Line("M34,12 L34,78 M66,24 L66,90", Palette.Sand.Shaded(0.25f), 2.6f);
            i.Line("M18,72 L30,62 M38,58 L50,62 M56,60 L68,46", Palette.Red, 4.4f);
            i.Line("M72,32 L84,42 M84,32 L72,42", c, 5.5f);
        },
        ["flag"] = (i, c) =>
        {
            i.Line("M22,8 L22,94", Wood.Shaded(0.5f), 9);
            i.Line("M22,8 L22,94", Wood.Lit(0.2f), 5);
            Body(i, "M26,12 C44,4 60,24 90,12 L82,36 L90,58 C62,70 44,48 26,58 Z", c, 3.4f);
            i.Fill(Shapes.Star(54, 36, 12, 5, 4), Palette.Shine);
        },
        ["crown"] = (i, c) =>
        {
            Body(i, "M12,82 L6,30 L30,50 L50,14 L70,50 L94,30 L88,82 Z", c, 3.8f);
            i.Line("M14,72 L86,72", c.Lit(0.7f), 4);
            foreach (var (x, y, jewel) in new[] { (50f, 56f, Palette.Red), (27f, 62f, Palette.Blue), (73f, 62f, Palette.Leaf) })
                i.Shape(Shapes.Oval(x, y, 6), (Palette.White, jewel), c.Shaded(0.6f), 2);
            // The balls sit 2 units above the three points of the crown and are drawn last to
            // cover them.
            foreach (var (x, y) in new[] { (6f, 28f), (50f, 12f), (94f, 28f) })
                Body(i, Shapes.Oval(x, y, 6), c, 2.6f);
        },
    };
}
