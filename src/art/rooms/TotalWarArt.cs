/*
 * Provides the total war's hall, clerk, notice boards, wanted pictures and marks as rules with
 * painting delegates. Paper, Board, Wanted and Banner build their pictures in layers from back to
 * front, so the order of their calls matters. Characters are fetched from the ArtBook by id when a
 * picture is painted, and numbers in the names choose a board's grade, a banner's motif or the
 * person wanted.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The total war: the guild's hall, its clerk, and the wanted posters on its boards.</summary>
sealed class TotalWarArt : ArtRoom
{
    const int Clerk = 1;

    public override SpriteRule[] Sprites =>
    [
        new("TotalWar_Paper", 176, 250, 0, (i, n) => Paper(i)),
        SpriteRule.Coin("TotalWar_Mark", "swords", Palette.Red, Palette.Silver, 48),
        SpriteRule.Coin("TotalWar_MarkRare", "crown", Palette.Violet, Palette.Gold, 48),
        SpriteRule.Thing("TotalWar_Chest", "chest", Palette.Gold, 56),
    ];

    public override PictureRule[] Pictures =>
    [
        new("TownBG_5000", 1704, 960, (i, n, book) => new Scenery(i, Place.Guild, Hour.Dusk).Paint()) { IsOpaque = true },
        new("cha_2d_whole_00001", 1024, 1024, (i, n, book) => Portraits.Whole(i, book.Recipe(Clerk), Pose.Offering)) { Served = "Trimmed_Whole: cha_2d_whole_00001" },
        new("field_board_##", 1280, 800, (i, n, book) => Board(i, n.Number)) { Served = "TotalWar: field_board_0{1-3}" },
        new("TotalWar_RequestChara_#", 384, 384, (i, n, book) => Wanted(i, book.Recipe(n.Number))) { IsOpaque = true },
        new("TotalWarBanner##", 448, 160, (i, n, book) => Banner(i, isRing: n.Number == 2)) { Served = "TotalWar: TotalWarBanner0{1-2}" },
        new("special_reward_icon", 160, 160, (i, n, book) => Icons.Thing(i, "gift", Palette.Rose)) { Served = "TotalWar: special_reward_icon" },
        new("banner_totalwar", 960, 300, (i, n, book) => Posters.Draw(i, "總力戰", Palette.Red, Place.Ruins, Hour.Dusk, book.Recipe(90054)))
            { IsOpaque = true, Served = "Banner: banner_totalwar" },
        new("Portal_Icon_Totalwar_00", 128, 128, (i, n, book) => Icons.Thing(i, "swords", Palette.Silver)),
    ];

    static void Paper(Ink ink)
    {
        // The small notches at the right, left and lower edges make the sheet look torn. It stays
        // within the sprite of 176 by 250, with room at the right and below for the shadow.
        const string Sheet = "M8,10 L168,8 L170,120 L165,128 L170,136 L168,242 L96,240 L90,234 L84,241 L7,242 L9,70 L14,62 L8,56 Z";
        ink.Soft(Shapes.Box(10, 14, 171, 245), Palette.Night.Clear(0.5f), 3);
        ink.Shape(Sheet, (Palette.Parchment, Palette.Paper, Palette.Sand.Lit()), Palette.Bark, 1.5f);
        // The pin sits at 88, half the sheet's width, and comes last so that it lies on the paper.
        ink.Shape(Shapes.Oval(88, 12, 7), (Palette.Rose, Palette.Red), Palette.Red.Shaded(0.6f), 1.5f);
    }

    static void Board(Ink ink, int grade)
    {
        // Grade 1 is copper with steel, 2 is bark with silver, and any other number gets the dark
        // red with gold.
        var (wood, metal) = grade switch { 1 => (Palette.Copper, Palette.Steel), 2 => (Palette.Bark, Palette.Silver), _ => (Palette.Hex(0x5A2436), Palette.Gold) };
        for (var plank = 0; plank < 6; plank++)
        {
            // Six planks of 124 fill y 28 to 772, and the frame painted later covers their outer
            // ends. Each plank takes a slightly different shade, so the joints can be told apart.
            var (top, shade) = (28 + plank * 124f, wood.Shaded(ink.Between(0.05f, 0.25f)));
            ink.Shape(Shapes.Box(24, top, 1256, top + 124), (shade.Lit(0.1f), shade), wood.Shaded(0.65f), 4);
            for (var grain = 0; grain < 7; grain++)
                ink.Oval(ink.Between(200, 1080), top + ink.Between(16, 108), ink.Between(60, 170), 2, wood.Shaded(0.6f).Clear(0.3f));
        }
        // The frame is one path drawn twice: 46 wide in dark, then 34 in light, which leaves a
        // dark edge of 6 on either side.
        ink.Line(Shapes.Box(26, 26, 1254, 774, 14), wood.Shaded(0.7f), 46);
        ink.Line(Shapes.Box(26, 26, 1254, 774, 14), wood.Lit(0.12f), 34);
        // The fittings lie over the frame's corners, their points 2 from the picture's edge.
        foreach (var (x, y) in new[] { (34, 34), (1246, 34), (34, 766), (1246, 766) })
            ink.Shape(Shapes.Star(x, y, 32, 20, 4), (metal.Lit(), metal), metal.Shaded(0.6f), 4);
    }

    static void Wanted(Ink ink, CharacterRecipe who)
    {
        ink.Box(0, 0, 384, 384, 0, (Palette.Sand, Palette.Copper));
        // The rays reach 400 from their middle, past the farthest corner at about 277, so their
        // ends don't show.
        Portraits.Rays(ink, 192, 200, 400, Palette.Parchment.Clear(0.35f));
        Portraits.Figure(ink, who, 192, 120, 0.5f, Pose.Ready);
        // Comes last, to frame the figure where the picture's edge cuts it.
        ink.Line(Shapes.Box(3, 3, 381, 381), Palette.Bark, 8);
    }

    static void Banner(Ink ink, bool isRing)
    {
        ink.Shape(Shapes.Box(3, 3, 445, 157, 22), (Palette.Coral.Shaded(0.15f), Palette.Red.Shaded(0.5f)), Palette.Gold, 5);
        // The motif keeps to the left, around x 72. The text is centred on 282 and held to a width
        // of 290, so it spans at most 137 to 427 and stays clear of both the motif and the border.
        Motifs.Draw(ink, isRing ? "ring" : "swords", isRing ? Palette.Gold : Palette.Silver, 72, 80, 1.05f);
        ink.Text("公會的委託", 282, 64, 54, Letters.Gold, Palette.Red.Shaded(0.75f), 6, 290);
    }
}
