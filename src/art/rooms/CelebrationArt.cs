using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The stage on which results, rewards and risen levels are shown. The template Common/Celebration sets it up.</summary>
sealed class CelebrationArt : ArtRoom
{
    static readonly SKColor Dusk = Palette.Hex(0x5A4FB0), Tiles = Palette.Hex(0x8E9DE6);

    public override SpriteRule[] Sprites =>
    [
        new("Stage_Sky", 16, 128, 0, (i, n) => i.Box(-1, 0, 17, 128, 0, new Tone(Palette.Night, Palette.Deep.Shaded(0.15f), Dusk, Palette.Rose.Mix(Dusk, 0.35f)))),
    ];

    public override PictureRule[] Pictures =>
    [
        new("StageFloor", 1720, 400, (i, n, book) => Floor(i)),
        new("StageFlags", 1720, 260, (i, n, book) => Flags(i)),
        new("StagePlinth", 420, 160, (i, n, book) => Plinth(i)),
    ];

    /// <summary>A round floor of pale tiles, whose rim is the stage's edge; the lamps stand behind it.</summary>
    static void Floor(Ink ink)
    {
        const float X = 860, Y = 560, Wide = 1500, High = 500;
        ink.Glow(X, Y - High + 10, 900, Palette.Shine.Clear(0.55f), 0.07f);
        ink.Oval(X, Y, Wide, High, (Palette.Shine, Palette.Amber));
        ink.Oval(X, Y + 9, Wide, High, Palette.Amber.Shaded(0.45f));
        var top = Shapes.Oval(X, Y + 14, Wide, High);
        ink.Fill(top, (Tiles.Lit(0.45f), Tiles, Tiles.Shaded(0.5f)));
        using (ink.Inside(top))
        {
            // The seams run to one point behind the stage, and the rings grow wider towards the player.
            for (var i = -12; i <= 12; i++)
                ink.Line(Shapes.Polygon(X + i * 46, 60, X + i * 190, 420), Palette.White.Clear(0.16f), 3);
            for (var ring = 1; ring < 5; ring++)
                ink.Line(Shapes.Oval(X, Y + 14 + ring * ring * 13, Wide, High), Palette.White.Clear(0.16f), 2 + ring * 0.5f);
            ink.Glow(X, 215, 620, Palette.Shine.Clear(0.85f), 0.24f);
        }
    }

    /// <summary>Strings of flags from both upper corners; captions stand between them.</summary>
    static void Flags(Ink ink)
    {
        var props = new Props(ink, Hour.Day);
        foreach (var side in new[] { -1f, 1f })
            using (ink.At(860, 0, 1, 0, side))
                foreach (var (from, high, to, low) in new[] { (170f, -16f, 500f, 62f), (500, 62, 730, -6), (730, -6, 1060, 62) })
                    props.Pennants(from, high, to, low, 1.25f);
    }

    /// <summary>A round pedestal with a cushion, for a single prize.</summary>
    static void Plinth(Ink ink)
    {
        ink.Soft(Shapes.Oval(210, 128, 190, 24), Palette.Night.Clear(0.45f), 8);
        foreach (var (y, half, height) in new[] { (108f, 176f, 30f), (78f, 142f, 28f) })
        {
            ink.Fill(Shapes.Box(210 - half, y - 6, 210 + half, y + height, 16), (Palette.Blue.Lit(0.1f), Palette.Deep));
            ink.Shape(Shapes.Oval(210, y - 6, half, half * 0.13f), (Palette.White, Palette.Hex(0xC9D3F5)), Palette.Gold, 4);
        }
        ink.Shape("M94,52 C100,34 320,34 326,52 C336,62 332,76 318,76 C270,84 150,84 102,76 C88,76 84,62 94,52 Z", (Palette.Rose.Lit(0.3f), Palette.Rose, Palette.Red.Shaded(0.2f)), Palette.Red.Shaded(0.55f), 3.5f);
        foreach (var x in new[] { 94, 326 })
            ink.Shape(Shapes.Oval(x, 64, 9), (Palette.Shine, Palette.Gold), Palette.Bark, 2.5f);
    }
}
