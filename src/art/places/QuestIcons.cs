using SkiaSharp;

namespace Veylorn.Art;

/// <summary>Round pictures of quests: a sign before the place where it leads, or the face of whom it is about.</summary>
static class QuestIcons
{
    /// <summary>The heroes of the main story, in the order of their lines.</summary>
    static readonly int[] Heroes = [7206, 201, 2201, 4201, 5201, 6201];

    static PictureRule Sign(string form, string motif, SKColor color, Place place) =>
        new(form, 192, 192, (i, n, book) => Draw(i, motif, color, place, (Hour)(n.Number % 4)));

    public static readonly PictureRule[] Rules =
    [
        Sign("QI_main01", "crown", Palette.Gold, Place.Castle),
        Sign("QI_Main004001", "crown", Palette.Gold, Place.Castle),
        new("QI_Main######", 192, 192, (i, n, book) =>
        {
            Face(i, Buttons.ColorOf(n.Number), book.Recipe(Heroes[Math.Max(0, n.Number - 1) % Heroes.Length]));
            using (i.At(112, 118, 0.68f))
                i.Outlined(Palette.Bark, 4, 3, inner => Motifs.Draw(inner, "crown", Palette.Gold));
        }),
        Sign("QI_000000", "card", Palette.Violet, Place.Hall),
        Sign("QI_001000", "crown", Palette.Gold, Place.SkyIsles),
        Sign("QI_002000", "star", Palette.Rose, Place.Castle),
        Sign("QI_003000", "bag", Palette.Leaf, Place.Village),
        Sign("QI_004000", "book", Palette.Blue, Place.Forest),
        Sign("QI_005000", "scroll", Palette.Coral, Place.Harbor),
        Sign("QI_006000", "horn", Palette.Gold, Place.Village),
        Sign("QI_007#", "flag", Palette.Rose, Place.Harbor),
        Sign("QI_event##", "flag", Palette.Rose, Place.Harbor),
        Sign("QI_008000", "skull", Palette.Red, Place.Volcano),
        Sign("QI_009000", "swords", Palette.Red, Place.Ruins),
        Sign("QI_010000", "shield", Palette.Blue, Place.Castle),
        Sign("QI_011000", "dice", Palette.Red, Place.Hall),
        Sign("QI_012000", "whirl", Palette.Teal, Place.Cave),
        Sign("QI_012010", "glass", Palette.Gold, Place.Forest),
        Sign("QI_013000", "medal", Palette.Gold, Place.Forest),
        Sign("QI_chain##", "book", Palette.Teal, Place.SkyIsles),
        Sign("QI_Gaiden##", "scroll", Palette.Violet, Place.Forest),
        Sign("QI_character", "heart", Palette.Rose, Place.Village),
        Sign("QI_challenge##", "swords", Palette.Coral, Place.Volcano),
        Sign("QI_free##", "shoe", Palette.Leaf, Place.Forest),
        Sign("QI_gentei##", "hourglass", Palette.Gold, Place.Desert),
        Sign("QI_kikan", "hourglass", Palette.Violet, Place.Ruins),
        Sign("QI_sp_quest", "star", Palette.Gold, Place.SkyIsles),
        Sign("QI_SecretQuest", "question", Palette.Violet, Place.Cave),
        Sign("QI_legend###", "wing", Palette.Gold, Place.SkyIsles),
        Sign("QI_PastStory##", "clock", Palette.Gold, Place.Ruins),
        Sign("QI_GrandSaga##", "castle", Palette.Blue, Place.SkyIsles),
        Sign("QI_MiraEpisode##", "moon", Palette.Gold, Place.Tower),
        Sign("QI_Anniversary##", "gift", Palette.Rose, Place.Castle),
        Sign("QI_speedrun##", "clock", Palette.Red, Place.Desert),
        Sign("QI_UniverseQuest*", "sun", Palette.Gold, Place.Tower),
        Sign("QI_VeylornTower_*", "tower", Palette.Violet, Place.Tower),
        new("QI_Uzu_chara_#####", 192, 192, (i, n, book) => Face(i, Palette.Teal, book.Recipe(n.Number))),
        Sign("QI_Uzu_*", "whirl", Palette.Teal, Place.Cave),
        // Whom one meets there, and on which field.
        new("QI_Foe_#####_##", 192, 192, (i, n, book) =>
        {
            var ground = BattleGroundArt.GroundOf(n.Number);
            Medallion(i, Palette.OfKind(n.Number), inside =>
            {
                Landscape(inside, ground.Place, ground.Hour);
                inside.Glow(96, 104, 88, Palette.White.Clear(0.75f));
                Portraits.Figure(inside, book.Recipe(n.First), 96, 82, 0.4f, Pose.Stand);
            });
        }),
        // What it is about, and on which field.
        new("QI_About_*_##", 192, 192, (i, n, book) =>
        {
            var ground = BattleGroundArt.GroundOf(n.Number);
            Draw(i, n.Text, Props.ColorOf(n.Text, Chance.Seed(n.Text)), ground.Place, ground.Hour);
        }),
        new("QI_*", 192, 192, (i, n, book) =>
        {
            string[] signs = ["swords", "shield", "gem", "key", "map", "leaf", "flame", "crystal", "bell", "chest", "rune", "book"];
            var seed = Chance.Seed(n.Name);
            Draw(i, signs[seed % signs.Length], Palette.OfKind(seed / 12), PlacePictures.Fields[seed / 144 % PlacePictures.Fields.Length], (Hour)(seed / 1500 % 4));
        }),
        new("search_area_icon_##", 192, 192, (i, n, book) =>
            Medallion(i, Palette.Gold, inside => new Scenery(inside, new[] { Place.Forest, Place.Ruins, Place.Hall, Place.Desert }[n.Number % 4], Hour.Day).Paint())),
    ];

    static void Draw(Ink ink, string motif, SKColor color, Place place, Hour hour)
    {
        Medallion(ink, color, inside => Landscape(inside, place, hour));
        using (ink.At(96, 104, 1.08f))
        using (ink.At(-50, -50))
            ink.Outlined(Palette.White, 3, 3, inner => Motifs.Draw(inner, motif, color));
    }

    static void Landscape(Ink inside, Place place, Hour hour)
    {
        using (inside.At(-75, 0, 0.3f))
        using (var far = new Ink(inside.Canvas, 1140, 640, inside.Chance.Next()))
            new Scenery(far, place, hour).Paint();
    }

    static void Face(Ink ink, SKColor color, CharacterRecipe who) => Medallion(ink, color, inside =>
    {
        Portraits.Rays(inside, 96, 110, 150, Palette.White.Clear(0.3f));
        Portraits.Figure(inside, who, 96, 100, 0.62f, Pose.Stand);
    });

    /// <summary>A round picture in a golden ring.</summary>
    static void Medallion(Ink ink, SKColor color, Action<Ink> paint)
    {
        float m = ink.Width / 2, r = m * 0.92f;
        ink.Soft(Shapes.Oval(m, m + 3, r), Palette.Night.Clear(0.5f), 4);
        ink.Dot(m, m, r, color.Shaded(0.6f));
        using (ink.Inside(Shapes.Oval(m, m, r * 0.9f)))
        {
            ink.Dot(m, m, r, (color.Lit(0.7f), color));
            paint(ink);
        }
        ink.Line(Shapes.Oval(m, m, r * 0.93f), Palette.Bark.Shaded(0.3f), r * 0.14f);
        ink.Line(Shapes.Oval(m, m, r * 0.93f), Palette.Gold, r * 0.1f);
        ink.Line(Shapes.Oval(m, m - 1, r * 0.95f), Palette.Shine, r * 0.03f);
    }
}
