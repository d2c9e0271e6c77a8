/*
 * Pairs the names of the raid screens' sprites and pictures with their sizes and with delegates
 * that paint them on an Ink. The two lists are built anew whenever they are read, and nothing is
 * painted until a rule's delegate is called. Bosses are looked up by id in the ArtBook at that
 * moment. Backgrounds, icons and posters are left to the shared painters, while Frame, Looming and
 * Strip draw the rest.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The grounds, banners, cut-ins and icons of both raids.</summary>
sealed class RaidArt : ArtRoom
{
    const int Dragon = 90110, Colossus = 90106, Ghost = 90105;

    public override SpriteRule[] Sprites =>
    [
        SpriteRule.Thing("Raid_Soul", "flame", Palette.Coral, 48),
        SpriteRule.Thing("Raid_Chest", "chest", Palette.Gold),
        SpriteRule.Thing("Raid_Skull", "skull", Palette.Red, 64),
        new("Raid_Frame", 48, 48, 16, (i, n) => Frame(i)),
    ];

    public override PictureRule[] Pictures =>
    [
        new("TownBG_2000", 1704, 960, (i, n, book) => new Scenery(i, Place.Volcano, Hour.Dusk).Paint()) { IsOpaque = true },
        new("TownBG_2001", 1704, 960, (i, n, book) => new Scenery(i, Place.Ruins, Hour.Night).Paint()) { IsOpaque = true },
        new("RaidBanner", 768, 768, (i, n, book) => Looming(i, book.Recipe(Dragon))) { Served = "RaidBanner: RaidBanner RaidBossCutin" },
        Poster("banner_raid", "魔神襲來", Palette.Red, Place.Volcano, Ghost),
        Poster("banner_new_raid", "脅敵襲來", Palette.Plum, Place.Ruins, Colossus),
        new("Portal_Icon_Raid_00", 128, 128, (i, n, book) => Icons.Thing(i, "skull", Palette.Red)),
        new("Portal_Icon_NewRaid_00", 128, 128, (i, n, book) => Icons.Thing(i, "bell", Palette.Gold)),
        new("NewRaid_Bell_##", 128, 128, (i, n, book) => Icons.Thing(i, "bell", Palette.Gold)) { Served = "NewRaid: NewRaid_Bell_0{1-2} AngerBossKOText_00" },
        new("NewRaid_Strip_##", 1704, 96, Strip) { IsOpaque = true, Served = "NewRaid: NewRaid_Strip_0{1-2}" },
        new("QI_Raid_#", 192, 192, (i, n, book) =>
        {
            i.Shape(Shapes.Box(4, 4, 188, 188, 20), (Palette.Coral, Palette.Plum), Palette.Gold, 6);
            i.Glow(96, 96, 88, Palette.Shine.Clear(0.7f));
            // The number in the picture's name is the character's id, so QI_Raid_90110 shows the
            // boss that Dragon names.
            Portraits.Figure(i, book.Recipe(n.Number), 96, 66, 0.36f);
        }),
    ];

    static PictureRule Poster(string name, string text, SKColor color, Place place, int who) =>
        new(name, 640, 200, (i, n, book) => Posters.Draw(i, text, color, place, Hour.Dusk, book.Recipe(who))) { IsOpaque = true };

    /// <summary>Around a boss's picture, whose corners it covers.</summary>
    static void Frame(Ink ink)
    {
        // The three lines share one path and go from wide to narrow, so each leaves a band of the
        // one below. The widest reaches 4 - 8 / 2 = 0, just to the sprite's edge; a wider one
        // would be cut off.
        var edge = Shapes.Box(4, 4, 44, 44, 7);
        ink.Line(edge, Palette.Plum.Shaded(0.4f), 8);
        ink.Line(edge, Palette.Amber, 5);
        ink.Line(edge, Palette.Shine, 2);
    }

    static void Looming(Ink ink, CharacterRecipe boss)
    {
        ink.Glow(384, 384, 380, Palette.Coral.Clear(0.8f));
        Portraits.Figure(ink, boss, 384, 300, 1, Pose.Ready);
    }

    static void Strip(Ink ink, NameParts name, ArtBook book)
    {
        ink.Box(0, 0, ink.Width, ink.Height, 0, (Palette.Gold, Palette.Amber));
        ink.Box(0, 6, ink.Width, ink.Height - 6, 0, (Palette.Red.Shaded(0.2f), Palette.Plum));
        // Six texts, at 142, 426 and so on to 1562. The margin of 142 is half the step of 284, so
        // strips laid end to end keep even spacing.
        for (var x = 142; x < ink.Width; x += 284)
            ink.Text(name.Number == 1 ? "緊急警報" : "全軍集合", x, 48, 50, Letters.Gold, Palette.Night, 3, 230);
    }
}
