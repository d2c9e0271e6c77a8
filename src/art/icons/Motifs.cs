using SkiaSharp;

namespace Veylorn.Art;

/// <summary>Single things on a field of 100 by 100, each in one leading colour. Icons of all kinds are made of them.</summary>
static class Motifs
{
    static readonly SKColor Line = Palette.Ink;

    public static void Draw(Ink ink, string motif, SKColor color)
    {
        if (!All.TryGetValue(motif, out var paint))
            throw new ArgumentException($"There is no motif \"{motif}\"");
        paint(ink, color);
    }

    static void Body(Ink ink, string shape, SKColor color, float line = 3) => ink.Shape(shape, (color.Lit(0.42f), color, color.Shaded(0.24f)), color.Shaded(0.62f), line);

    static void Body(Ink ink, SKPath shape, SKColor color, float line = 3) => ink.Shape(shape, (color.Lit(0.42f), color, color.Shaded(0.24f)), color.Shaded(0.62f), line);

    static void Gleam(Ink ink, string shape, float opacity = 0.6f) => ink.Fill(shape, Palette.White.Clear(opacity));

    /// <summary>Colour one thing as its own parts need.</summary>
    static readonly SKColor Wood = Palette.Hex(0xA9703F), Page = Palette.Hex(0xFFF3D6);

    public static readonly Dictionary<string, Action<Ink, SKColor>> All = new()
    {
        ["coin"] = (i, c) =>
        {
            Body(i, Shapes.Oval(50, 53, 40), c.Shaded(0.25f), 3.4f);
            Body(i, Shapes.Oval(50, 49, 39), c, 3);
            i.Line(Shapes.Oval(50, 49, 30), c.Shaded(0.35f), 3);
            i.Shape(Shapes.Star(50, 49, 22, 10, 5), (c.Lit(0.8f), c.Lit(0.2f)), c.Shaded(0.5f), 2.4f);
            Gleam(i, "M18,42 C22,24 36,14 52,14 C38,20 28,30 25,46 Z");
        },
        ["coins"] = (i, c) =>
        {
            foreach (var (x, y) in new[] { (32f, 74f), (32f, 62f), (66f, 76f), (66f, 64f), (66f, 52f), (40f, 46f) })
            {
                Body(i, Shapes.Oval(x, y + 4, 25, 13), c.Shaded(0.25f), 2.8f);
                Body(i, Shapes.Oval(x, y, 25, 13), c, 2.6f);
                i.Line(Shapes.Oval(x, y, 17, 8), c.Shaded(0.35f), 2);
            }
        },
        ["ring"] = (i, c) =>
        {
            i.Line(Shapes.Oval(50, 62, 28), c.Shaded(0.6f), 15);
            i.Line(Shapes.Oval(50, 62, 28), c, 10);
            i.Line(Shapes.Oval(49, 60, 28), c.Lit(0.7f), 3);
            Draw(i, "gem", c.Turned(150), 50, 26, 0.46f);
        },
        ["gem"] = (i, c) =>
        {
            Body(i, "M24,16 L76,16 L96,42 L50,92 L4,42 Z", c, 4);
            i.Fill("M24,16 L36,42 L4,42 Z M76,16 L64,42 L96,42 Z", c.Lit(0.35f));
            i.Fill("M36,42 L50,16 L64,42 Z M36,42 L64,42 L50,92 Z", c.Lit(0.6f));
            i.Line("M4,42 L96,42 M24,16 L36,42 L50,92 L64,42 L76,16 M36,42 L50,16 L64,42", c.Shaded(0.35f).Clear(0.7f), 2.2f);
            Gleam(i, "M28,22 L44,22 L34,36 L16,36 Z", 0.8f);
        },
        ["crystal"] = (i, c) =>
        {
            Body(i, "M50,4 L72,26 L68,82 L50,96 L32,82 L28,26 Z", c, 3.6f);
            i.Fill("M50,4 L50,96 L32,82 L28,26 Z", Palette.White.Clear(0.4f));
            i.Line("M28,26 L50,36 L72,26 M50,36 L50,96", c.Shaded(0.35f).Clear(0.7f), 2.2f);
            i.Fill(Shapes.Star(78, 20, 12, 3.4f, 4), Palette.White);
            i.Fill(Shapes.Star(20, 66, 8, 2.4f, 4), Palette.White);
        },
        ["orb"] = (i, c) =>
        {
            i.Glow(50, 50, 50, c.Lit(0.5f).Clear(0.5f));
            Body(i, Shapes.Oval(50, 50, 35), c, 3.4f);
            i.Oval(50, 66, 23, 14, c.Lit(0.7f).Clear(0.6f));
            i.Oval(38, 34, 12, 8, Palette.White.Clear(0.85f));
        },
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
        ["ticket"] = (i, c) =>
        {
            using var _ = i.At(50, 50, 1, -14);
            Body(i, "M-44,-24 L44,-24 L44,-8 C36,-6 36,6 44,8 L44,24 L-44,24 L-44,8 C-36,6 -36,-6 -44,-8 Z", c, 3.4f);
            i.Line("M-34,-16 L34,-16 M-34,16 L34,16", c.Lit(0.6f), 2.4f);
            i.Line("M22,-20 L22,-14 M22,-7 L22,-1 M22,6 L22,12", c.Shaded(0.5f), 2.6f);
            i.Shape(Shapes.Star(-6, 1, 15, 7, 5), (Palette.White, Palette.Shine), c.Shaded(0.5f), 2.2f);
        },
        ["key"] = (i, c) =>
        {
            using var _ = i.At(50, 50, 1, 40);
            i.Line(Shapes.Oval(0, -24, 15), c.Shaded(0.62f), 16);
            Body(i, "M-6,-10 L6,-10 L6,42 L-6,42 Z M6,18 L20,18 L20,28 L6,28 Z M6,33 L16,33 L16,42 L6,42 Z", c, 3);
            i.Line(Shapes.Oval(0, -24, 15), c, 10);
            i.Line(Shapes.Oval(-1, -25, 15), c.Lit(0.7f), 3);
            i.Dot(0, -24, 5, c.Turned(160).Lit(0.2f));
        },
        ["bottle"] = (i, c) =>
        {
            Body(i, "M38,14 L62,14 L60,36 C78,44 86,58 82,74 C78,90 66,94 50,94 C34,94 22,90 18,74 C14,58 22,44 40,36 Z", Palette.Ice, 3.4f);
            using (i.Inside("M40,20 L60,20 L58,38 C75,46 82,58 78,73 C74,87 64,90 50,90 C36,90 26,87 22,73 C18,58 25,46 42,38 Z"))
            {
                i.Fill("M10,56 Q30,48 50,56 Q70,64 90,56 L90,96 L10,96 Z", (c.Lit(0.35f), c));
                i.Dot(38, 74, 5, Palette.White.Clear(0.5f));
                i.Dot(60, 68, 3.4f, Palette.White.Clear(0.5f));
            }
            Body(i, "M39,4 L61,4 L59,17 L41,17 Z", Wood, 3);
            Gleam(i, "M28,62 C28,52 34,46 40,44 C36,52 34,62 36,74 C30,74 28,68 28,62 Z", 0.8f);
        },
        ["scroll"] = (i, c) =>
        {
            Body(i, "M22,18 L80,18 L76,82 L18,82 Z", Page, 3.2f);
            i.Line("M32,38 L66,38 M31,50 L65,50 M30,62 L54,62", Wood.Clear(0.7f), 3.2f);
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
            i.Line("M12,46 L88,46 M26,20 L26,85 M74,20 L74,85", c.Shaded(0.5f), 10);
            i.Line("M12,46 L88,46 M26,20 L26,85 M74,20 L74,85", c, 6);
            Body(i, Shapes.Box(40, 38, 60, 62, 5), c, 3);
            i.Dot(50, 48, 3.6f, Line);
            i.Box(48.4f, 48, 51.6f, 56, 1, Line);
        },
        ["chestOpen"] = (i, c) =>
        {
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
            Draw(i, "coin", Palette.Gold, 50, 64, 0.36f);
        },
        ["flame"] = (i, c) =>
        {
            Body(i, "M50,4 C56,24 86,38 82,66 C80,86 66,96 50,96 C34,96 18,86 18,64 C18,48 28,42 30,28 C38,34 42,40 42,46 C48,36 50,22 50,4 Z", c, 3.6f);
            i.Fill("M50,44 C54,56 68,62 66,76 C64,88 58,92 50,92 C42,92 34,86 34,76 C34,66 44,62 50,44 Z", (Palette.White, Palette.Shine, Palette.Gold));
        },
        ["wing"] = (i, c) =>
        {
            foreach (var (turn, size) in new[] { (34f, 0.8f), (14f, 0.92f), (-8f, 1f), (-30f, 1f) })
                using (i.At(20, 76, size, turn))
                    Body(i, "M-4,0 C2,-34 34,-66 72,-66 C70,-40 40,-8 6,8 Z", c, 3);
        },
        ["leaf"] = (i, c) =>
        {
            Body(i, "M16,86 C6,40 40,8 90,10 C94,60 62,96 16,86 Z", c, 3.6f);
            i.Line("M12,92 C34,66 54,44 76,24 M36,64 L34,42 M50,50 L50,30 M36,66 L58,70 M50,50 L72,50", c.Shaded(0.4f), 3);
        },
        ["food"] = (i, c) =>
        {
            Body(i, "M8,58 C8,34 28,22 50,22 C72,22 92,34 92,58 C92,70 84,74 74,74 L26,74 C16,74 8,70 8,58 Z", c, 3.8f);
            i.Line("M30,34 L38,50 M48,30 L55,48 M66,33 L72,50", c.Lit(0.75f), 5);
            i.Line("M34,16 Q30,10 34,4 M52,14 Q48,8 52,2 M70,16 Q66,10 70,4", Palette.White.Clear(0.85f), 3.4f);
        },
        ["trophy"] = (i, c) =>
        {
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
        ["speech"] = (i, c) =>
        {
            Body(i, "M12,14 L88,14 C94,14 96,18 96,24 L96,60 C96,66 94,70 88,70 L52,70 L32,92 L34,70 L12,70 C6,70 4,66 4,60 L4,24 C4,18 6,14 12,14 Z", Palette.White, 3.6f);
            i.Line("M22,32 L78,32 M22,44 L78,44 M22,56 L56,56", c, 5);
        },
        ["people"] = (i, c) =>
        {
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
            Body(i, "M20,46 L80,46 L80,92 L20,92 Z", Page, 3.6f);
            Body(i, "M68,12 L80,12 L80,36 L68,28 Z", Palette.Steel, 3);
            Body(i, "M4,54 L50,10 L96,54 L86,60 L50,28 L14,60 Z", c, 3.6f);
            Body(i, "M41,92 L41,70 C41,60 59,60 59,70 L59,92 Z", Wood, 3);
        },
        ["map"] = (i, c) =>
        {
            Body(i, "M6,24 L34,12 L66,24 L94,12 L94,78 L66,90 L34,78 L6,90 Z", Page, 3.6f);
            i.Fill("M8,52 C24,36 30,58 34,50 L34,76 L8,88 Z M66,24 L92,14 L92,44 C80,52 74,38 66,46 Z", Palette.Leaf.Clear(0.65f));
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
            foreach (var (x, y) in new[] { (6f, 28f), (50f, 12f), (94f, 28f) })
                Body(i, Shapes.Oval(x, y, 6), c, 2.6f);
        },
        ["swords"] = (i, c) =>
        {
            foreach (var side in new[] { -1f, 1f })
                using (i.At(50 + side * 14, 66, 0.4f, side * -40))
                    Weapons.Draw(i, Arm.Sword, 1, c, Palette.Gold);
        },
        ["shield"] = (i, c) =>
        {
            using var _ = i.At(50, 50, 0.54f);
            Weapons.Draw(i, Arm.Shield, 1, c, Palette.Gold);
        },
        ["anvil"] = (i, c) =>
        {
            Body(i, "M6,42 L34,36 L90,36 L90,50 C74,52 66,60 66,68 L78,86 L22,86 L34,68 C34,58 22,54 6,42 Z", Palette.Steel, 3.6f);
            using (i.At(62, 24, 1, 34))
            {
                Body(i, Shapes.Box(-4, -4, 5, 30, 3), Wood, 3);
                Body(i, Shapes.Box(-17, -18, 17, 1, 4), c, 3.2f);
            }
            foreach (var (x, y) in new[] { (26f, 18f), (14f, 28f), (38f, 10f) })
                i.Fill(Shapes.Star(x, y, 8, 2.6f, 4), Palette.Gold);
        },
        ["flask"] = (i, c) =>
        {
            Body(i, "M40,10 L60,10 L60,38 L86,84 C88,92 84,94 78,94 L22,94 C16,94 12,92 14,84 L40,38 Z", Palette.Ice, 3.4f);
            i.Fill("M32,58 L68,58 L82,86 C83,90 80,90 76,90 L24,90 C20,90 17,90 18,86 Z", (c.Lit(0.4f), c));
            Body(i, Shapes.Box(34, 4, 66, 14, 4), c.Shaded(0.1f), 3);
            i.Dot(44, 72, 5, Palette.White.Clear(0.6f));
            i.Dot(58, 80, 3.6f, Palette.White.Clear(0.6f));
            i.Dot(52, 50, 3, c.Lit(0.5f));
        },
        ["gear"] = (i, c) =>
        {
            using var gear = new SKPath();
            for (var t = 0; t < 8; t++)
            {
                using var tooth = Shapes.Polygon(40, -44, 60, -44, 64, -20, 36, -20);
                tooth.Transform(SKMatrix.CreateTranslation(-50, 0).PostConcat(SKMatrix.CreateRotationDegrees(t * 45)).PostConcat(SKMatrix.CreateTranslation(50, 50)));
                gear.AddPath(tooth);
            }
            gear.AddCircle(50, 50, 33);
            Body(i, gear.Simplify(), c, 3.6f);
            i.Shape(Shapes.Oval(50, 50, 14), (Palette.Night, c.Shaded(0.4f)), c.Shaded(0.62f), 3);
        },
        ["letter"] = (i, c) =>
        {
            Body(i, Shapes.Box(6, 20, 94, 82, 7), Page, 3.6f);
            i.Line("M8,76 L38,50 M92,76 L62,50", Palette.Sand.Shaded(0.2f), 3);
            i.Shape("M8,22 L92,22 L50,60 Z", (Palette.White, Page), Palette.Bark, 3.2f);
            i.Shape(Shapes.Oval(50, 54, 12), (c.Lit(0.3f), c), c.Shaded(0.55f), 3);
        },
        ["clock"] = (i, c) =>
        {
            Body(i, Shapes.Oval(50, 52, 40), c, 3.8f);
            i.Shape(Shapes.Oval(50, 52, 30), (Palette.White, Page), c.Shaded(0.6f), 2.8f);
            i.Line("M50,52 L50,32 M50,52 L64,60", Line, 5.4f);
            i.Dot(50, 52, 4, Palette.Red);
        },
        ["hourglass"] = (i, c) =>
        {
            Body(i, "M26,14 L74,14 C74,36 58,44 54,50 C58,56 74,64 74,86 L26,86 C26,64 42,56 46,50 C42,44 26,36 26,14 Z", Palette.Ice, 3.2f);
            i.Fill("M32,28 L68,28 C64,38 54,42 50,48 C46,42 36,38 32,28 Z M30,84 C32,70 46,68 50,62 C54,68 68,70 70,84 Z", (Palette.Shine, Palette.Gold));
            Body(i, Shapes.Box(18, 5, 82, 17, 5), c, 3.2f);
            Body(i, Shapes.Box(18, 83, 82, 95, 5), c, 3.2f);
        },
        ["bell"] = (i, c) =>
        {
            Body(i, Shapes.Oval(50, 84, 10), c.Shaded(0.3f), 3);
            Body(i, "M50,8 C56,8 58,12 58,18 C80,26 76,52 82,66 C86,72 92,74 92,80 L8,80 C8,74 14,72 18,66 C24,52 20,26 42,18 C42,12 44,8 50,8 Z", c, 3.8f);
            i.Line("M16,68 L84,68", c.Lit(0.65f), 3.6f);
            Gleam(i, "M32,56 C30,40 34,30 42,26 C38,36 38,46 40,58 Z");
        },
        ["lock"] = (i, c) =>
        {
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
            i.Shape(Shapes.Oval(42, 42, 30), (Palette.White, Palette.Ice, Palette.Sky), c.Shaded(0.6f), 13);
            i.Line(Shapes.Oval(42, 42, 30), c, 7.5f);
            Gleam(i, "M24,44 C24,30 34,22 46,22 C36,28 32,34 32,46 Z", 0.9f);
        },
        ["question"] = (i, c) => i.Text("?", 50, 50, 96, (Palette.White, c.Lit(0.3f), c), c.Shaded(0.65f), 5, story: false),
        ["exclamation"] = (i, c) => i.Text("!", 50, 50, 96, (Palette.White, c.Lit(0.3f), c), c.Shaded(0.65f), 5, story: false),
        ["tower"] = (i, c) =>
        {
            using var _ = i.At(50, 96, 0.27f);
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
            for (var t = 0; t < 4; t++)
                using (i.At(50, 50, 1, t * 90))
                    Body(i, "M0,0 C8,-24 34,-34 44,-12 C36,-20 24,-18 18,-8 C14,0 8,4 0,0 Z", t % 2 == 0 ? c : c.Lit(0.4f), 2.8f);
            i.Dot(50, 50, 8, (Palette.White, c.Lit(0.6f)));
        },
        ["dice"] = (i, c) =>
        {
            Body(i, "M50,8 L90,28 L50,48 L10,28 Z", Palette.White, 3.4f);
            Body(i, "M10,28 L50,48 L50,94 L10,72 Z", c, 3.4f);
            Body(i, "M90,28 L50,48 L50,94 L90,72 Z", c.Shaded(0.15f), 3.4f);
            i.Oval(50, 28, 9, 5, Palette.Red);
            foreach (var (x, y) in new[] { (22f, 46f), (30f, 60f), (38f, 74f), (62f, 62f), (78f, 54f), (62f, 80f), (78f, 72f) })
                i.Oval(x, y, 4, 5, Palette.White);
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
            Body(i, "M50,8 C78,8 92,28 90,50 C88,62 80,66 76,70 L76,88 L24,88 L24,70 C20,66 12,62 10,50 C8,28 22,8 50,8 Z", Palette.Hex(0xFFF6E6), 3.8f);
            i.Oval(33, 48, 12, 13, (c.Shaded(0.6f), c));
            i.Oval(67, 48, 12, 13, (c.Shaded(0.6f), c));
            i.Fill("M50,60 L56,72 L44,72 Z", Line);
            i.Line("M40,78 L40,88 M50,78 L50,88 M60,78 L60,88", Line, 3);
        },
        ["rune"] = (i, c) =>
        {
            Body(i, "M30,8 L72,12 L92,44 L80,84 L40,94 L10,68 L12,30 Z", Palette.Steel.Lit(0.2f), 3.6f);
            i.Fill("M30,8 L72,12 L60,26 L32,26 L20,42 L12,30 Z", Palette.White.Clear(0.35f));
            i.Glow(50, 52, 36, c.Lit(0.4f).Clear(0.8f));
            i.Line("M50,26 L50,78 M50,34 L68,48 L50,58 M50,58 L34,46", c.Shaded(0.2f), 9);
            i.Line("M50,26 L50,78 M50,34 L68,48 L50,58 M50,58 L34,46", c.Lit(0.75f), 4.6f);
        },
        ["card"] = (i, c) =>
        {
            using (i.At(42, 54, 1, -16))
                Body(i, Shapes.Box(-27, -38, 27, 38, 6), c.Shaded(0.2f), 3.4f);
            using (i.At(58, 50, 1, 10))
            {
                Body(i, Shapes.Box(-28, -40, 28, 40, 6), Palette.Gold, 3.4f);
                i.Box(-22, -34, 22, 34, 4, (c.Lit(0.5f), c, c.Shaded(0.2f)));
                i.Fill(Shapes.Star(0, 0, 19, 8, 4), Palette.Shine);
            }
        },
        ["up"] = (i, c) => Body(i, "M50,6 L92,50 L68,50 L68,92 L32,92 L32,50 L8,50 Z", c, 4),
        ["right"] = (i, c) => Body(i, "M94,50 L50,92 L50,68 L8,68 L8,32 L50,32 L50,8 Z", c, 4),
        ["back"] = (i, c) => Body(i, "M6,42 L44,8 L44,28 C80,28 96,48 92,88 C82,64 66,56 44,58 L44,78 Z", c, 4),
        ["check"] = (i, c) =>
        {
            i.Line("M16,54 L40,78 L86,20", c.Shaded(0.65f), 24);
            i.Line("M16,54 L40,78 L86,20", c, 15);
            i.Line("M17,51 L40,73 L84,18", c.Lit(0.6f), 4);
        },
        ["cross"] = (i, c) =>
        {
            i.Line("M22,22 L78,78 M78,22 L22,78", c.Shaded(0.65f), 24);
            i.Line("M22,22 L78,78 M78,22 L22,78", c, 15);
        },
        ["plus"] = (i, c) => Body(i, "M38,8 L62,8 L62,38 L92,38 L92,62 L62,62 L62,92 L38,92 L38,62 L8,62 L8,38 L38,38 Z", c, 4),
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
            Body(i, "M20,46 L28,46 L26,90 L18,90 Z M72,46 L80,46 L82,90 L74,90 Z", Wood, 3.2f);
            Body(i, "M8,34 L92,34 L92,48 L84,60 L76,48 L64,62 L50,48 L36,62 L24,48 L16,60 L8,48 Z", c, 3.4f);
            Body(i, "M42,12 L58,12 L62,34 L38,34 Z", Palette.Sky, 3);
            Draw(i, "leaf", Palette.Leaf, 52, 8, 0.2f);
        },
        ["lamp"] = (i, c) =>
        {
            i.Glow(50, 36, 50, Palette.Shine.Clear(0.9f));
            Body(i, "M46,50 L54,50 L55,84 L45,84 Z", Wood, 3);
            Body(i, "M30,84 L70,84 L74,94 L26,94 Z", Wood, 3.2f);
            Body(i, "M32,10 L68,10 L84,52 L16,52 Z", c, 3.6f);
            i.Line("M18,46 L82,46", Palette.Gold, 3.6f);
        },
        ["plant"] = (i, c) =>
        {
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
            foreach (var y in new[] { 30f, 42f, 54f })
                i.Line(Shapes.Polygon(2, y, 14, y), Palette.White.Clear(0.9f), 4);
        },
        ["fish"] = (i, c) =>
        {
            Body(i, "M8,52 C20,26 52,24 68,44 L92,26 L86,52 L92,78 L68,60 C52,80 20,78 8,52 Z", c, 3.6f);
            i.Dot(28, 46, 6, Palette.White);
            i.Dot(28, 46, 3.2f, Line);
            i.Line("M44,40 Q52,52 44,64", c.Shaded(0.4f), 3.4f);
        },
        ["balloon"] = (i, c) =>
        {
            Body(i, "M50,4 C82,4 92,36 76,56 L62,72 L38,72 L24,56 C8,36 18,4 50,4 Z", c, 3.6f);
            i.Fill("M50,6 C36,18 36,50 44,70 L56,70 C64,50 64,18 50,6 Z", Palette.White.Clear(0.6f));
            i.Line("M40,72 L43,82 M60,72 L57,82", Wood, 2.6f);
            Body(i, Shapes.Box(39, 80, 61, 96, 4), Wood, 3);
        },
        ["horse"] = (i, c) =>
        {
            Body(i, "M30,94 C30,70 22,58 14,52 L8,40 C14,26 36,18 50,10 L54,20 C78,26 88,54 84,94 Z", c, 3.8f);
            Body(i, "M52,8 C76,10 96,40 92,88 C84,84 80,70 76,60 C72,50 70,44 62,40 C64,30 60,22 54,20 Z", c.Shaded(0.45f), 3);
            i.Dot(36, 36, 4.4f, Line);
            i.Dot(15, 45, 2.6f, Line);
        },
    };

    /// <summary>A motif within another, around a middle point.</summary>
    public static void Draw(Ink ink, string motif, SKColor color, float x, float y, float scale, float turn = 0)
    {
        using (ink.At(x, y, scale, turn))
        using (ink.At(-50, -50))
            Draw(ink, motif, color);
    }
}
