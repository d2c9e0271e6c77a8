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

    public override PictureRule[] Pictures => [new("StageFloor", 1720, 400, (i, n, book) => Floor(i))];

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
}
