/*
 * Paints the gate with its scenery, and a pattern of mirrored rhombs that serves both in a small
 * round mirror and, dimmed, behind a list. Two picture names share Gate, so a change there alters
 * both. Kaleidoscope fills the whole surface before it draws its rings, so it has to come first or
 * be clipped.
 */
namespace Veylorn.Art;

/// <summary>The duel gate, and the kaleidoscope through which the anomalies are seen.</summary>
sealed class DuelGateArt : ArtRoom
{
    public override SpriteRule[] Sprites =>
    [
        new("Gate_Row", 64, 64, 20, (i, n) => i.Shape(Shapes.Box(1.5f, 1.5f, 62.5f, 62.5f, 14), (Palette.Hex(0x4A1E3A), Palette.Hex(0x22102A)), Palette.Gold, 2.5f)),
        new("Gate_Shadow", 130, 36, 0, (i, n) => i.Glow(65, 18, 62, Palette.Night.Clear(0.8f), flat: 0.27f)),
        new("Universe_Title", 272, 64, 0, (i, n) => i.Shape("M3,32 L24,4 L248,4 L269,32 L248,60 L24,60 Z", (Palette.Hex(0x8C8C8C), Palette.Hex(0x545454)), Palette.White, 3)),
        new("Universe_Glow", 200, 200, 0, (i, n) => i.Glow(100, 100, 100, Palette.White)),
        new("Universe_Mirror", 160, 160, 0, (i, n) =>
        {
            // The clip at 70 keeps the pattern's background out of the corners; the rim, 10 wide
            // at radius 72, covers 67 to 77 and so hides the cut.
            using (i.Inside(Shapes.Oval(80, 80, 70)))
                Kaleidoscope(i, 80, 80, 80, 1);
            i.Line(Shapes.Oval(80, 80, 72), Palette.Amber, 10);
            i.Line(Shapes.Oval(80, 80, 72), Palette.Shine, 4);
        }),
    ];

    public override PictureRule[] Pictures =>
    [
        new("TownBG_8000", 1704, 960, (i, n, book) => Behind(i)) { IsOpaque = true, Served = "Town: TownBG_8000" },
        new("DuelGate_Picture", 1704, 960, (i, n, book) => Gate(i)) { IsOpaque = true, Served = "DuelGate: DuelGate_Picture" },
        // For the story that is told before it.
        new("EventBG_8000", 1704, 960, (i, n, book) => Gate(i)) { IsOpaque = true },
    ];

    /// <summary>The same pattern, far off and dim: a list lies on it.</summary>
    static void Behind(Ink ink)
    {
        ink.Distant(static far => Kaleidoscope(far, 852, 480, 1500, 0.34f));
        ink.Box(0, 0, ink.Width, ink.Height, 0, (Palette.Night.Clear(0.82f), Palette.Deep.Shaded(0.4f).Clear(0.62f), Palette.Night.Clear(0.86f)));
        ink.Glow(360, 400, 620, Palette.Violet.Lit(0.3f).Clear(0.45f));
        // Painted after the veil, so that it does not dim the stars.
        for (var i = 0; i < 90; i++)
            ink.Fill(Shapes.Star(ink.Between(0, ink.Width), ink.Between(0, ink.Height), ink.Between(3, 10), 1.4f, 4), Palette.Shine.Clear(ink.Between(0.2f, 0.7f)));
    }

    static void Kaleidoscope(Ink ink, float x, float y, float radius, float strength)
    {
        const int Mirrors = 12, Rings = 6;
        var colors = new[] { Palette.Gold, Palette.Rose, Palette.Sky, Palette.Violet, Palette.Teal, Palette.Coral };
        ink.Box(0, 0, ink.Width, ink.Height, 0, (Palette.Deep, Palette.Night));
        // Rings go from the outside in, so the smaller lie on top. With radius 80, ring 3 has
        // scale 0.4 and its rhombs reach from 17.6 to 40. Odd rings are turned by half a step, 15
        // degrees, and odd mirrors take the colour two further on.
        for (var ring = Rings; ring > 0; ring--)
            for (var mirror = 0; mirror < Mirrors; mirror++)
                using (ink.At(x, y, radius * ring / Rings / 100, (mirror + ring % 2 / 2f) * 360 / Mirrors))
                    ink.Shape("M0,-100 L19,-72 L0,-44 L-19,-72 Z", colors[(ring + mirror % 2 * 2) % colors.Length].Clear(strength), Palette.Shine.Clear(strength), 0.6f);
        ink.Glow(x, y, radius / 3, Palette.Shine.Clear(strength));
    }

    static void Gate(Ink ink)
    {
        // Painted as the opening and then used as the clip for its light, which would otherwise
        // spill over the stones. Its arc and the outer one share the centre 852,350, with radii of
        // 140 and 210.
        const string Opening = "M712,620 L712,350 A140,140 0 0 1 992,350 L992,620 Z";
        new Scenery(ink, Place.Ruins, Hour.Dusk).Paint(horizon: 0.56f);
        ink.Glow(852, 420, 460, Palette.Coral.Clear(0.6f));
        ink.Shape("M642,620 L642,350 A210,210 0 0 1 1062,350 L1062,620 Z", (Palette.Silver, Palette.Steel.Shaded()), Palette.Plum, 7);
        ink.Shape(Opening, (Palette.Plum.Shaded(), Palette.Red), Palette.Gold, 8);
        using (ink.Inside(Opening))
            ink.Glow(852, 600, 300, Palette.Shine);
        Motifs.Draw(ink, "swords", Palette.Gold, 852, 176, 1.3f);
        // The steps come late to cover the arch's foot at 620.
        ink.Shape(Shapes.Box(600, 612, 1104, 648, 8), (Palette.Silver, Palette.Steel), Palette.Plum, 5);
        ink.Shape(Shapes.Box(550, 644, 1154, 684, 8), (Palette.Silver, Palette.Steel), Palette.Plum, 5);
    }
}
