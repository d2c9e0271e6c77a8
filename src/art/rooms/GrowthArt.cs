/*
 * Describes small interface sprites, a book cover, two radiant backgrounds and two figures for the
 * growth screens. Sprites are drawn inline, often with a color or motif chosen by the number in
 * their name. The pictures go through Cover, Radiance and Smith, and Smith poses its characters
 * with the shared ToSlots. The fixed coordinates in the helpers match the sizes given in the
 * rules, so the two have to change together.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The biographies, the expansions, the rune board and the forge.</summary>
sealed class GrowthArt : ArtRoom
{
    /// <summary>
    /// A changed copy of the offering pose: the left elbow and hand are moved, and nothing is
    /// carried. Pose.Offering itself stays as it was.
    /// </summary>
    static readonly Pose ToSlots = Pose.Offering with { LeftElbow = new(-104, 208), LeftHand = new(-148, 178), Carried = Carried.Nowhere };
    /// <summary>
    /// The order matters, as the icon's number modulo 4 is the index: 1 and 5 both give the
    /// figurine, 4 wraps round to the scroll.
    /// </summary>
    static readonly string[] Goods = ["scroll", "figurine", "statue", "picture"];

    public override SpriteRule[] Sprites =>
    [
        new("Ink_Plate", 32, 14, 6, (i, n) => i.Box(0, 0, 32, 14, 6, Palette.White)),
        new("Goods_Icon_#", 64, 64, 0, (i, n) => Motifs.Draw(i, Goods[n.Number % Goods.Length], Palette.OfKind(n.Number), 32, 32, 0.6f)),
        new("Goods_Mark", 48, 48, 0, (i, n) => i.Outlined(Palette.White, 2, 0, inner => Motifs.Draw(inner, "gift", Palette.Red, 24, 24, 0.42f))),
        new("Goods_Pip", 20, 20, 0, (i, n) => i.Shape("M10,1 L19,10 L10,19 L1,10 Z", Palette.White, Palette.Steel, 1.5f)),
        new("Exp_textbase_##", 64, 38, 16, (i, n) => i.Shape(Shapes.Box(1, 1, 63, 37, 9), n.Number switch { 2 => Palette.Red, 3 => Palette.Plum, _ => Palette.Deep }, Palette.Gold, 1.5f)),
        new("Rune_Socket", 104, 104, 0, (i, n) => i.Shape(Shapes.Oval(52, 52, 47), (Palette.Night, Palette.Deep), Palette.Gold, 4)),
        new("alche_gui_num_luminous##", 36, 36, 0, (i, n) => i.Text($"{n.Number}", 18, 18, 26, Palette.Ice, Palette.Deep, 2, story: false)),
    ];

    public override PictureRule[] Pictures =>
    [
        new("Expansion_Book_00", 700, 740, (i, n, book) => Cover(i)) { Served = "Expansion: Expansion_Book_00" },
        new("ExpansionEffectBg_01", 1136, 640, (i, n, book) => Radiance(i, Palette.Deep)) { IsOpaque = true, Served = "Expansion: ExpansionEffectBg_01" },
        // The forge's guides point at its slots. The screen has no room for their weapons.
        Smith("cha_2d_wholeLong_01320", 1320),
        Smith("cha_2d_wholeLong_13210", 13210),
        new("BG_WorldAldra01", 1136, 640, (i, n, book) => Radiance(i, Palette.Plum)) { IsOpaque = true, Served = "Common: BG_WorldAldra01" },
    ];

    /// <summary>
    /// Both figures share place, scale and pose, so their hands point at the same spot whichever
    /// recipe is drawn.
    /// </summary>
    static PictureRule Smith(string name, int who) =>
        new(name, 768, 1152, (i, n, book) => Portraits.Figure(i, book.Recipe(who), 366, 342, 1.38f, ToSlots, isFacing: false));

    static void Cover(Ink ink)
    {
        // The cover comes first, then the darker spine over its left 60. Title and swords are
        // centred on x = 376, the middle of the gold border from 92 to 660, and not on the middle
        // of the whole book.
        ink.Shape(Shapes.Box(3, 3, 697, 737, 22), (Palette.Deep, Palette.Night), Palette.Night, 5);
        ink.Box(3, 3, 60, 737, 14, Palette.Night);
        ink.Line(Shapes.Box(92, 40, 660, 700, 14), Palette.Gold, 5);
        ink.Text("義勇軍記", 376, 190, 104, Letters.Gold, Palette.Night, 8);
        Motifs.Draw(ink, "swords", Palette.Gold, 376, 460, 3);
    }

    static void Radiance(Ink ink, SKColor color)
    {
        ink.Box(0, 0, 1136, 640, 0, (Palette.Night, color));
        // The rays reach 1000 from the centre while a corner is only about 652 away, so their tips
        // lie outside the picture.
        ink.Fill(Shapes.Star(568, 320, 1000, 120, 18), color.Lit(0.5f).Clear(0.2f));
        ink.Glow(568, 320, 480, Palette.Shine.Clear(0.45f));
        for (var i = 0; i < 60; i++)
            ink.Fill(Shapes.Star(ink.Between(0, 1136), ink.Between(0, 640), ink.Between(4, 11), 2, 4), Palette.Shine.Clear(0.7f));
    }
}
