/*
 * Paints the scene around a figure on a picture of 640 by 960, in two passes. Behind fills the
 * whole picture, so it has to run before the figure is drawn; Before lays its pieces on top and
 * has to run after. Both choose the element by who.Job and take a job they don't list as fire, so
 * a new job needs a case in each. The scenes of the elements take nothing else from the recipe.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The light that the rarest stand in. Each job has its element: fire, wind, stars, feathers, ice.</summary>
sealed class Splendor(CharacterRecipe who)
{
    const float X = 320, Y = 400;

    readonly SKColor _light = Portraits.Light(who);

    public void Behind(Ink ink)
    {
        // Only the ground and the wide glow use this colour. Archers and healers get one of their
        // own there, while Before still tints their glows with _light.
        var deep = who.Job switch { Job.Archer => Palette.Hex(0x0F9C86), Job.Healer => Palette.Hex(0x2E7F9A), _ => _light };
        ink.Box(0, 0, 640, 960, 0, (deep.Shaded(0.78f), deep.Shaded(0.35f), deep.Shaded(0.6f)));
        ink.Glow(X, Y, 560, deep.Lit(0.45f));
        Portraits.Rays(ink, X, Y, 900, Palette.Shine.Clear(0.17f));
        ink.Glow(X, Y, 330, Palette.Shine.Clear(0.85f));
        Seal(ink, 292);
        switch (who.Job)
        {
            case Job.Archer: Wind(ink); break;
            case Job.Wizard: Stars(ink); break;
            case Job.Healer: Window(ink); break;
            case Job.Knight: Ice(ink); break;
            default: Fire(ink); break;
        }
    }

    /// <summary>What flies between the figure and the eye. It keeps clear of the face.</summary>
    public void Before(Ink ink)
    {
        // Nine places, each with x at most 140 or at least 540, which leaves the middle column
        // free. The pieces are drawn around (0, 0) at much the same size, so the third number sets
        // how large one gets.
        foreach (var (x, y, size) in new[] { (70f, 200f, 1.1f), (566f, 150f, 0.9f), (572f, 590f, 1.5f), (66f, 640f, 1.3f), (140f, 92f, 0.6f), (590f, 380f, 0.7f), (100f, 800f, 1.7f), (540f, 790f, 1.2f), (52f, 420f, 0.7f) })
            using (ink.At(x, y, size, ink.Between(-70, 70)))
            {
                ink.Glow(0, 0, 34, _light.Lit(0.6f).Clear(0.6f));
                switch (who.Job)
                {
                    case Job.Archer: ink.Shape("M-24,8 C-16,-14 8,-18 26,-8 C14,12 -8,18 -24,8 Z", (Palette.Hex(0xD5F08A), Palette.Leaf), Palette.Moss, 2); break;
                    case Job.Healer: ink.Shape("M-28,8 C-14,-14 14,-16 30,-6 C18,12 -8,16 -28,8 Z M-36,14 L20,-2", (Palette.White, Palette.Ice), Palette.Sky.Shaded(0.2f), 2); break;
                    case Job.Knight: ink.Shape("M0,-26 L11,0 L0,26 L-11,0 Z", (Palette.White, Palette.Sky), Palette.Deep, 2); break;
                    case Job.Wizard: ink.Fill(Shapes.Star(0, 0, 24, 5, 4), Palette.White); break;
                    default: ink.Fill("M0,-26 C14,-8 16,8 6,16 C-2,22 -14,16 -12,4 C-10,-6 0,-10 0,-26 Z", (Palette.Shine, Palette.Gold, Palette.Coral)); break;
                }
            }
    }

    static void Seal(Ink ink, float size)
    {
        ink.Line(Shapes.Oval(X, Y, size), Palette.Shine.Clear(0.9f), 9);
        ink.Line(Shapes.Oval(X, Y, size * 0.9f), Palette.White.Clear(0.8f), 4);
        ink.Line(Shapes.Star(X, Y, size * 0.9f, size * 0.52f, 6), Palette.Shine.Clear(0.7f), 5);
        for (var i = 0; i < 12; i++)
        {
            // Twelve stars, 30 degrees apart, clockwise from the top. With size 292 the one at i =
            // 3 lies at (612, 400) and reaches 24 further to 636, just inside the width of 640.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            ink.Fill(Shapes.Star(X + sin * size, Y - cos * size, 24, 9, 4), Palette.White);
        }
    }

    static void Fire(Ink ink)
    {
        const string Tongue = "M0,0 C-70,-60 -64,-150 -20,-210 C-24,-170 2,-160 6,-190 C10,-240 -10,-270 -4,-320 C40,-270 50,-220 44,-180 C60,-190 64,-210 62,-230 C96,-170 84,-60 40,0 Z";
        // The coral row comes first, and the lower gold one stands 26 further right in front of
        // it. Tongues are taller towards the sides, by a factor of 1 at i = 3 and 1.39 at i = 0
        // and 6, which leaves the middle open. Their feet at 990 lie below the picture's edge at
        // 960.
        foreach (var (layer, color) in new[] { (0, Palette.Coral), (1, Palette.Gold) })
            for (var i = 0; i < 7; i++)
                using (ink.At(i * 106 - 10 + layer * 26, 990, (1.9f - layer * 0.6f) * ink.Between(0.85f, 1.2f) * (1 + Math.Abs(i - 3) * 0.13f), 0, i % 2 == 0 ? 1.2f : -1.2f))
                    ink.Fill(Tongue, (color.Lit(0.5f), color));
        Sparks(ink, Palette.Hex(0xFFD27A));
    }

    static void Wind(Ink ink)
    {
        foreach (var (y, turn, size, color) in new[] { (250f, -14f, 1f, Palette.White), (560f, 12f, 1.15f, Palette.Hex(0xBDF3DC)), (720f, -10f, 1.2f, Palette.White), (130f, 16f, 0.8f, Palette.Hex(0xF9F2A8)), (850f, 8f, 1.3f, Palette.Hex(0xBDF3DC)) })
            using (ink.At(X, y, size, turn))
                ink.Fill("M-420,40 C-240,-60 -60,70 130,10 C250,-30 300,-90 240,-120 C200,-138 170,-104 196,-86 C150,-100 170,-164 240,-152 C330,-130 290,10 140,50 C-50,100 -230,0 -420,40 Z", color.Clear(0.5f));
        Sparks(ink, Palette.Hex(0xF4FFC4));
    }

    static void Stars(Ink ink)
    {
        for (var i = 0; i < 90; i++)
            ink.Dot(ink.Between(0, 640), ink.Between(0, 960), ink.Between(1.2f, 4), Palette.White.Clear(ink.Between(0.4f, 1)));
        foreach (var (x, y, size, color) in new[] { (96f, 150f, 46f, Palette.Coral), (560f, 250f, 34f, Palette.Sky), (70f, 560f, 30f, Palette.Gold), (575f, 690f, 52f, Palette.Teal) })
        {
            ink.Dot(x, y, size, (color.Lit(0.55f), color, color.Shaded(0.5f)));
            using (ink.At(x, y, 1, -18))
                ink.Line(Shapes.Oval(0, 0, size * 1.6f, size * 0.34f), Palette.Shine.Clear(0.85f), 5);
        }
        ink.Line(Shapes.Oval(X, 900, 330, 90), Palette.Shine.Clear(0.7f), 7);
        ink.Line(Shapes.Oval(X, 900, 280, 74), Palette.White.Clear(0.6f), 4);
    }

    /// <summary>A rose window, and the light that falls through it.</summary>
    static void Window(Ink ink)
    {
        SKColor[] panes = [Palette.Sky, Palette.Rose.Lit(0.2f), Palette.Gold, Palette.Leaf.Lit(0.2f)];
        // Sixteen panes of 22.5 degrees close the circle, and the four colours go round four
        // times. The panes reach 282 from the middle, within the seal's ring at 292.
        for (var i = 0; i < 16; i++)
            using (ink.At(X, Y, 1, i * 22.5f))
                ink.Shape("M-34,-176 C-46,-230 -30,-268 0,-282 C30,-268 46,-230 34,-176 Q0,-160 -34,-176 Z", (panes[i % 4].Lit(0.6f), panes[i % 4].Clear(0.8f)), Palette.Shine, 6);
        // Each beam widens from 50 at the top to 150 at the bottom: for x = -190 it runs from
        // 243..293 down to -44..106.
        foreach (var x in new[] { -190f, -60f, 90f, 210f })
            ink.Fill(Shapes.Polygon(X + x * 0.3f - 20, 0, X + x * 0.3f + 30, 0, X + x * 1.6f + 90, 960, X + x * 1.6f - 60, 960), (Palette.Shine.Clear(0.4f), Palette.Shine.Clear(0.05f)));
        Sparks(ink, Palette.White);
    }

    static void Ice(Ink ink)
    {
        // The crystals stand on 980, below the picture's edge, and lean outwards. The tallest are
        // near the sides; the lowest, drawn last, are nearest the middle.
        foreach (var (x, height, half, turn) in new[] { (40f, 520f, 74f, -12f), (600f, 560f, 78f, 12f), (140f, 330f, 58f, -5f), (506f, 350f, 60f, 6f), (-6f, 300f, 60f, -24f), (650f, 320f, 60f, 24f), (240f, 190f, 46f, -4f), (410f, 200f, 48f, 5f) })
            using (ink.At(x, 980, 1, turn))
            {
                ink.Shape(Shapes.Polygon(-half, 0, -half * 0.9f, -height * 0.72f, 0, -height, half * 0.9f, -height * 0.72f, half, 0), (Palette.White, Palette.Sky.Lit(0.3f), Palette.Blue), Palette.Deep, 5);
                // The shaded side repeats the right-hand points of the outline, so both have to
                // change together.
                ink.Fill(Shapes.Polygon(0, -height, half * 0.9f, -height * 0.72f, half, 0, half * 0.2f, 0, half * 0.1f, -height * 0.64f), Palette.Deep.Clear(0.35f));
            }
        Sparks(ink, Palette.White);
    }

    static void Sparks(Ink ink, SKColor color)
    {
        for (var i = 0; i < 26; i++)
            ink.Glow(ink.Between(0, 640), ink.Between(0, 960), ink.Between(5, 17), color.Clear(0.9f));
    }
}
