/*
 * Draws vortexes at every size, from map icons to a full background, along with the plates, rungs,
 * arrows and banners that go with them. Nearly all the swirling comes from Whirl, which computes
 * six spiral arms; Eye puts a whirl on a round, white-rimmed disc, and its shorter forms merely
 * choose colours. Tides ties icons and banners together, since both look up their colour by
 * number. The rules hold lambdas, so colours and texts are settled when a rule is built or drawn,
 * not stored as images here.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The vortexes: violet depths with a pale eye.</summary>
sealed class VortexArt : ArtRoom
{
    static readonly SKColor Abyss = Palette.Hex(0x1C1038), Dusk = Palette.Hex(0x3A2270), Mist = Palette.Hex(0xD9B8FF);

    /// <summary>
    /// The order counts: icon and banner of the same number must get the same entry. Icons wrap
    /// around, so 7 is violet again like 1, and 0 counts as 1; banners don't, so their numbers must
    /// stay from 1 to 6.
    /// </summary>
    static readonly SKColor[] Tides = [Palette.Violet, Palette.Teal, Palette.Rose, Palette.Amber, Palette.Blue, Palette.Leaf];

    public override SpriteRule[] Sprites =>
    [
        Plate("Uzu_Row", Dusk, Palette.Gold),
        Plate("main_gui_Uzu_Soul3", Dusk, Palette.Violet),
        Plate("main_gui_Uzu_Soul6", Palette.Plum.Lit(0.15f), Palette.Gold),
        new("Uzu_Plate", 40, 40, 12, (i, n) => i.Shape(Shapes.Box(1, 1, 39, 39, 11), (Abyss.Clear(0.92f), Palette.Night.Clear(0.92f)), Palette.Violet, 1.5f)),
        new("Uzu_Level", 64, 16, 0, (i, n) => i.Box(0, 0, 64, 16, 0, (Mist, Palette.Hex(0xB03CF0)))),
        new("Uzu_Gem", 30, 30, 0, (i, n) => i.Shape(Shapes.Star(15, 15, 13, 8, 4), (Palette.White, Palette.Gold), Palette.Plum, 2)),
        new("Uzu_Arrow_Up", 96, 44, 0, (i, n) => i.Shape("M48,5 L82,38 L48,30 L14,38 Z", (Palette.Shine, Palette.Gold), Palette.Plum, 3)),
        new("Uzu_Arrow_Down", 96, 44, 0, (i, n) => i.Shape("M48,39 L82,6 L48,14 L14,6 Z", (Palette.Shine, Palette.Gold), Palette.Plum, 3)),
        new("Uzu_Whirl", 240, 240, 0, (i, n) => Whirl(i, 120, 120, 112, Mist)),
        new("map_icon_92", 120, 120, 0, (i, n) => Eye(i, 60, 54)),
        // Two vortexes may be open in one area; each has the colour of its banner.
        new("map_icon_92_##", 120, 120, 0, (i, n) => Eye(i, 60, 54, Tides[Math.Max(0, n.Number - 1) % Tides.Length])),
        SpriteRule.Thing("Uzu_Key", "key", Palette.Teal.Lit(0.2f), 48),
        Rung("main_gui_Uzu_TUM_OFF", Palette.White, Palette.Silver),
        Rung("main_gui_Uzu_TUMCho", Palette.Shine, Palette.Gold),
        new("Uzu_Sheen", 100, 52, 0, (i, n) => i.Oval(50, 24, 42, 18, (Palette.White.Clear(0.55f), Palette.White.Clear(0.1f)))),
        SpriteRule.Coin("main_gui_Uzu_TMM", "skull", Palette.Steel, Palette.White, 72),
    ];

    public override PictureRule[] Pictures =>
    [
        new("TownBG_3002", 1704, 960, (i, n, book) =>
        {
            i.Box(0, 0, 1704, 960, 0, (Dusk, Abyss));
            // Middle of the 1704 by 960 picture. Its corners are about 978 away, so the whirl's
            // radius of 1000 carries the arms beyond them.
            i.Glow(852, 480, 800, Palette.Violet.Clear(0.5f));
            using (i.Faded(0.5f))
                Whirl(i, 852, 480, 1000, Palette.Violet);
            for (var star = 0; star < 140; star++)
                i.Dot(i.Between(0, 1704), i.Between(0, 960), i.Between(1, 3.5f), Mist.Clear(i.Between(0.2f, 0.8f)));
        }) { IsOpaque = true },
        // The lord who stays while the others change also speaks beside it.
        new("banner_uzu", 640, 200, (i, n, book) => Posters.Draw(i, "深淵之渦", Palette.Plum, Place.SkyIsles, Hour.Night, book.Recipe(1321))) { IsOpaque = true },
        Banner(1, "影子之渦", Place.Cave, 1321),
        Banner(2, "驟雨之渦", Place.Harbor, 1318),
        Banner(3, "星屑之渦", Place.SkyIsles, 1303),
        new("banner_drill", 640, 200, (i, n, book) => Posters.Draw(i, "守門人的特訓", Palette.Amber, Place.Castle, Hour.Dawn, book.Recipe(1004))) { IsOpaque = true },
        // The portal asks for one for each day of the week.
        new("Portal_Icon_Uzu_*", 128, 128, (i, n, book) => Eye(i, 64, 58)) { Served = "Portal: " + string.Join(' ', Enumerable.Range(1, 6).Select(day => $"Portal_Icon_Uzu_{day:D2}")) },
    ];

    /// <summary>
    /// The ground colour always runs into Abyss, which keeps plates with different grounds alike.
    /// The edge, 2.5 wide at 1.5 from the border, just fits inside the sprite.
    /// </summary>
    static SpriteRule Plate(string name, SKColor ground, SKColor edge) =>
        new(name, 64, 64, 20, (i, n) => i.Shape(Shapes.Box(1.5f, 1.5f, 62.5f, 62.5f, 14), (ground, Abyss), edge, 2.5f));

    static SpriteRule Rung(string name, SKColor top, SKColor bottom) => new(name, 100, 52, 0, (i, n) =>
    {
        i.Shape(Shapes.Oval(50, 26, 47, 23), (top, bottom), Palette.Plum, 3);
        i.Line("M14,28 C16,10 70,6 84,22 M86,26 C82,44 34,46 20,34", bottom.Shaded(), 2);
    });

    /// <summary>
    /// The number names the banner and picks its colour from Tides, one place earlier as the array
    /// starts at 0: banner 2 is teal.
    /// </summary>
    static PictureRule Banner(int number, string text, Place place, int boss) =>
        new($"Banner_UZU_{number:D2}", 640, 200, (i, n, book) => Posters.Draw(i, text, Tides[number - 1], place, Hour.Night, book.Recipe(boss))) { IsOpaque = true };

    /// <summary>
    /// One value serves as x and y of the middle, so the picture has to be square. Leave room for
    /// the rim: 60 + 54 + 1.5 = 115.5 of 120.
    /// </summary>
    static void Eye(Ink ink, float middle, float radius) => Eye(ink, middle, radius, (Dusk, Abyss), Mist);
    static void Eye(Ink ink, float middle, float radius, SKColor tide) => Eye(ink, middle, radius, (tide.Shaded(0.35f), tide.Shaded(0.75f)), tide.Lit(0.7f));

    static void Eye(Ink ink, float middle, float radius, (SKColor, SKColor) depth, SKColor foam)
    {
        // The disc comes first, as the whirl has no ground of its own; with the same radius, the
        // tips of its arms just touch the rim.
        ink.Shape(Shapes.Oval(middle, middle, radius), depth, Palette.White, 3);
        Whirl(ink, middle, middle, radius, foam);
    }

    static void Whirl(Ink ink, float x, float y, float radius, SKColor color)
    {
        const int Arms = 6, Steps = 24;
        // The glow lies beneath the arms and fills the gaps between them.
        ink.Glow(x, y, radius, color.Clear(0.45f));
        for (var arm = 0; arm < Arms; arm++)
        {
            var outline = new List<float>();
            // Out along one edge of the arm, and back along the other.
            for (var step = -Steps; step <= Steps; step++)
            {
                // Runs from 0 at the middle to 1 at the tip and back to 0, as step goes from -24
                // over 0 to 24. The cast matters: whole numbers would leave only 0 and 1.
                var along = 1 - Math.Abs(step) / (float)Steps;
                // Three parts: the arm's place, 60 degrees from the next; a twist that grows to 4
                // radians at the tip; and half the arm's width, whose sign tells the two edges
                // apart. The sine makes that width 0 at both ends, so the edges meet there.
                // Halfway out, steps -12 and 12 lie at 2 - 0.22 and 2 + 0.22 radians, about 25
                // degrees apart, so neighbouring arms don't overlap.
                var angle = arm * MathF.Tau / Arms + along * 4 + Math.Sign(step) * 0.22f * MathF.Sin(along * MathF.PI);
                outline.AddRange([x + radius * along * MathF.Cos(angle), y + radius * along * MathF.Sin(angle)]);
            }
            ink.Fill(Shapes.Polygon([.. outline]), color.Clear(0.55f));
        }
        // Last, to cover the spot where all six arms run together in a point.
        ink.Glow(x, y, radius * 0.3f, Palette.White.Clear(0.8f));
    }
}
