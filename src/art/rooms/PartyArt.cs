/*
 * Paints the frames of card cells and the small marks around them on the party screens. A card's
 * frame comes in two sprites of equal width, PictureFrame above and FigureFrame below; each lets
 * its outline run past the edge where they meet, so that together they read as one border. Both
 * take their colour from Metal and their border from Rim, so a change there alters both halves
 * alike. The other painters stand alone, and the number or text matched in a sprite's name picks
 * its variant.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The frames and marks of card cells, and what the party screens show around them.</summary>
sealed class PartyArt : ArtRoom
{
    /// <summary>Frames are a little wider than the card, for their shadow and their glow.</summary>
    const float Halo = 4;

    /// <summary>
    /// For prt_gui_arrow_* the matched text decides the direction: "L" points left and anything
    /// else points right. The Shade box reaches 2 units past the sprite on three sides, which keeps
    /// its own edges out of view.
    /// </summary>
    public override SpriteRule[] Sprites =>
    [
        new("prt_gui_tnzk_Top##", 164, 120, 0, (i, n) => PictureFrame(i, n.Number)) { Sides = new(56, 56, 56, 56) },
        new("prt_gui_tnzk_Bottom##", 164, 80, 0, (i, n) => FigureFrame(i, n.Number)) { Sides = new(30, 30, 30, 30) },
        new("prt_gui_tnzk_tag_##", 48, 28, 10, (i, n) => Tag(i, n.Number)),
        new("prt_gui_tnzk_Shade", 8, 64, 0, (i, n) => i.Box(-2, 0, 10, 66, 0, (Palette.Night.Clear(0), Palette.Night.Clear(0.62f), Palette.Night.Clear(0.85f)))),
        new("prt_gui_tnzk_Spark", 48, 48, 0, (i, n) => Spark(i)),
        new("prt_gui_tnzk_Bond", 70, 70, 16, (i, n) => Frames.Ring(i, Palette.Gold)),
        new("prt_gui_tnzk_Empty", 64, 64, 22, (i, n) => EmptySlot(i)),
        new("prt_gui_tnzk_Button", 48, 36, 14, (i, n) => Frames.Strip(i, Palette.Hex(0xD8D8D8))),
        new("prt_gui_Sheen", 48, 36, 12, (i, n) => Sheen(i)),
        new("prt_gui_tnzk_Coin", 44, 44, 0, (i, n) => Buttons.Coin(i, Palette.Deep)),
        new("prt_gui_tnzk_Info", 44, 44, 0, (i, n) => Sign(i, "i")),
        new("prt_gui_help", 44, 44, 0, (i, n) => Sign(i, "?")),
        new("prt_gui_tnzk_Track", 24, 10, 5, (i, n) => i.Box(0, 0, 24, 10, 5, Palette.Night.Clear(0.7f))),
        new("prt_gui_tnzk_Thumb", 24, 10, 5, (i, n) => i.Box(0, 0, 24, 10, 5, (Palette.Shine, Palette.Gold))),
        new("prt_gui_arrow_*", 44, 72, 0, (i, n) => Arrow(i, isLeft: n.Text == "L")),
        new("main_gui_narabikae_01", 104, 48, 0, (i, n) => Hint(i, "交換", Palette.Leaf)),
        new("main_gui_narabikae_02", 104, 48, 0, (i, n) => Hint(i, "任命隊長", Palette.Coral)),
        SpriteRule.Thing("prt_gui_tnzk_Ring", "ring", Palette.Sky, 32),
        SpriteRule.Thing("prt_gui_tnzk_SuperRing", "ring", Palette.Rose, 32),
        SpriteRule.Thing("prt_gui_tnzk_Bookmark", "bookmark", Palette.Violet, 32),
        SpriteRule.Thing("prt_gui_plus", "plus", Palette.Ice, 64),
        SpriteRule.Word("main_gui_logo_selecet_Already", "已出擊", 110, 36, Palette.Deep),
    ];

    public override PictureRule[] Pictures => [new("cha_2d_icon_empty", 192, 192, (i, n, book) => EmptyIcon(i))];

    /// <summary>Frame 1 is for the rarest cards.</summary>
    static SKColor Metal(int number) => number switch { 1 => Palette.Gold, 2 => Palette.Silver, _ => Palette.Copper };

    /// <summary>
    /// Number 3 gets the bare rim, number 2 adds the upper corners, and number 1 adds ornaments at
    /// the foot as well.
    /// </summary>
    static void PictureFrame(Ink ink, int number)
    {
        var (metal, w, h) = (Metal(number), ink.Width, ink.Height);
        // The outline ends 20 below the sprite, so its lower side and rounded corners are cut off
        // and the sides run straight down to the lower frame.
        var edge = Shapes.Box(Halo + 3, 3.5f, w - Halo - 3, h + 20, 9);
        Rim(ink, edge, metal);
        if (number == 3)
            return;
        // One side is drawn and then mirrored about the middle. With a width of 164 the middle is
        // 82, so x 75 lands on 157 and on 7, exactly on the rim's path. Changing the width or Halo
        // means changing these shapes too.
        foreach (var side in new[] { 1, -1 })
            using (ink.At(w / 2, 0, 1, scaleX: side))
            {
                ink.Shape("M75 6 L75 44 Q71 14 36 6 Z", (metal.Lit(0.7f), metal), metal.Shaded(0.45f), 1);
                if (number == 1)
                    ink.Shape($"M75 {h} L75 {h - 50} Q72 {h - 30} 66 {h - 22} Q72 {h - 12} 75 {h} Z", (metal.Lit(0.7f), metal), metal.Shaded(0.45f), 1);
            }
    }

    static void FigureFrame(Ink ink, int number)
    {
        var (metal, w, h) = (Metal(number), ink.Width, ink.Height);
        var ground = number switch { 1 => Palette.Plum, 2 => Palette.Deep, _ => Palette.Hex(0x4A3A48) };
        // This outline starts 20 above the sprite, the counterpart of the upper frame's open foot,
        // and keeps the same left and right edges.
        var edge = Shapes.Box(Halo + 3, -20, w - Halo - 3, h - 3.5f, 9);
        ink.Fill(edge, (ground, ground.Shaded(0.5f)));
        Rim(ink, edge, metal);
        // A metal bar across the top marks the seam between picture and figure. It is drawn after
        // the rim so that it crosses the rim's sides.
        ink.Box(Halo + 2, 0, w - Halo - 2, 4, 0, (metal.Lit(0.7f), metal.Shaded(0.2f)));
        if (number == 3)
            return;
        foreach (var x in new[] { Halo + 5, w - Halo - 5 })
            ink.Shape(Shapes.Star(x, h - 9, 8, 3.5f, 4), (Palette.White, metal), metal.Shaded(0.45f), 1);
    }

    static void Rim(Ink ink, SKPath edge, SKColor metal)
    {
        // Four lines on one path, each narrower than the last, build a bevel: 2 of shadow, 1.25 of
        // dark metal and 1.85 of plain metal remain on each side of a bright core 1.8 wide.
        // Reversed, the widest line would hide the rest. The shadow reaches 6 out from x 7, which
        // still fits inside the sprite.
        ink.Line(edge, Palette.Night.Clear(0.35f), 12);
        ink.Line(edge, metal.Shaded(0.5f), 8);
        ink.Line(edge, metal, 5.5f);
        ink.Line(edge, metal.Lit(0.8f), 1.8f);
    }

    static void Tag(Ink ink, int number)
    {
        // Numbers without a row of their own, such as 4, get the dark tone, which is also the only
        // one that lets a little of the background through.
        Tone tone = number switch
        {
            1 => (Palette.Red.Lit(0.15f), Palette.Red.Shaded(0.25f)),
            2 => (Palette.Blue.Lit(0.15f), Palette.Blue.Shaded(0.25f)),
            3 => (Palette.Coral.Lit(0.15f), Palette.Amber.Shaded(0.1f)),
            5 => (Palette.Teal, Palette.Teal.Shaded(0.3f)),
            14 => (Palette.Red, Palette.Plum),
            15 => (Palette.Violet, Palette.Plum),
            _ => (Palette.Deep.Clear(0.92f), Palette.Night.Clear(0.92f)),
        };
        ink.Shape(Shapes.Box(1.5f, 1.5f, ink.Width - 1.5f, ink.Height - 1.5f, 8), tone, Palette.Shine, 1.5f);
    }

    /// <summary>Makes an enamelled plate of the bare, strong colour below it.</summary>
    static void Sheen(Ink ink)
    {
        float w = ink.Width, h = ink.Height;
        // The tones go from light to dark and are partly clear, so the strong colour below gives
        // the plate its hue; the edge and the upper gleam follow on top.
        ink.Box(1, 1, w - 1, h - 1, 8, (Palette.White.Clear(0.38f), Palette.Deep.Clear(0.25f), Palette.Night.Clear(0.5f)));
        ink.Line(Shapes.Box(1.5f, 1.5f, w - 1.5f, h - 1.5f, 8), Palette.Shine, 2);
        ink.Box(6, 4, w - 6, 8, 2, Palette.White.Clear(0.35f));
    }

    static void Spark(Ink ink)
    {
        ink.Glow(24, 24, 22, Palette.Shine.Clear(0.9f));
        ink.Fill(Shapes.Star(24, 24, 23, 4, 4), Palette.White);
    }

    static void Sign(Ink ink, string letter)
    {
        Buttons.Coin(ink, Palette.Blue);
        ink.Text(letter, ink.Width / 2, ink.Height / 2 - 1, 26, Palette.White, Palette.Deep, 2);
    }

    static void Arrow(Ink ink, bool isLeft)
    {
        // The shape points right around the sprite's centre at (22, 36), so a horizontal scale of
        // -1 is enough to turn it left.
        using var _ = ink.At(22, 36, 1, scaleX: isLeft ? -1 : 1);
        const string shape = "M-14 -30 L17 0 L-14 30 L-6 0 Z";
        ink.Line(shape, Palette.Night.Clear(0.8f), 8);
        ink.Shape(shape, (Palette.White, Palette.Gold, Palette.Amber), Palette.Shine, 2);
    }

    static void Hint(Ink ink, string text, SKColor color)
    {
        // The body spans y 3 to 35 and the tail drops to 45 at x 52, half the width. The words are
        // therefore centred on 19, the middle of the body and not of the sprite.
        ink.Shape("M12 3 H92 Q101 3 101 12 V26 Q101 35 92 35 H61 L52 45 L43 35 H12 Q3 35 3 26 V12 Q3 3 12 3 Z", (color.Lit(0.2f), color.Shaded(0.2f)), Palette.White, 2);
        ink.Text(text, 52, 19, 20, Palette.White, color.Shaded(0.6f), 3, room: 88, story: false);
    }

    static void EmptySlot(Ink ink)
    {
        ink.Box(2, 2, 62, 62, 12, Palette.Night.Clear(0.6f));
        ink.Line(Shapes.Box(3, 3, 61, 61, 11), Palette.Ice.Clear(0.75f), 2.5f);
        ink.Line(Shapes.Box(9, 9, 55, 55, 7), Palette.Ice.Clear(0.2f), 1.5f);
    }

    static void EmptyIcon(Ink ink)
    {
        ink.Box(0, 0, 192, 192, 20, (Palette.Deep.Clear(0.85f), Palette.Night.Clear(0.9f)));
        // Both bars of the plus belong to one path, so the partly clear colour is not laid twice
        // where they cross.
        ink.Line("M96 58 V134 M58 96 H134", Palette.Ice.Clear(0.7f), 16);
    }
}
