/*
 * Holds the table that ties forms of picture names to a size and a painter. A PictureRule stores
 * its lambda, which runs when a picture is painted and reads the numbers and text found in the
 * name. Scene and Thing shorten the two common cases, a scenery and a single motif. Names that fit
 * no rule go through ForFolder, which picks by folder and lets a seed made from the name decide
 * what is shown.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>Backgrounds, maps, and whatever else comes as a picture of its own.</summary>
static partial class PlacePictures
{
    /// <summary>
    /// Town rules take n % 8 as the index here and n / 8 for the hour, so the hour moves on after
    /// each full round: 10 is the harbor with hour 1. The 8 is written out in those rules and has
    /// to follow the length of this list.
    /// </summary>
    internal static readonly Place[] Towns = [Place.Village, Place.Castle, Place.Harbor, Place.Forest, Place.Snow, Place.Desert, Place.SkyIsles, Place.Tower];
    /// <summary>
    /// The order counts, because event grounds, banners and the last folder rule take an index into
    /// this list from a number or a seed. Moving an entry changes which place an existing name
    /// shows.
    /// </summary>
    internal static readonly Place[] Fields = [Place.Forest, Place.Ruins, Place.Volcano, Place.Cave, Place.Snow, Place.Desert, Place.Castle, Place.Harbor, Place.Village, Place.SkyIsles];

    /// <summary>
    /// Wraps a choice of place and hour into a rule. The function choose is called with the number
    /// from the name at each painting, not when the table is built, so it must give the same answer
    /// for the same number.
    /// </summary>
    static PictureRule Scene(string form, int width, int height, Func<int, (Place, Hour)> choose, float horizon = 0.66f) =>
        new(form, width, height, (i, n, book) =>
        {
            var (place, hour) = choose(n.Number);
            new Scenery(i, place, hour).Paint(horizon);
        }) { IsOpaque = true };

    /// <summary>
    /// One motif on a square picture; the size serves as both width and height.
    /// </summary>
    static PictureRule Thing(string form, string motif, SKColor color, int size = 192) => new(form, size, size, (i, n, book) => Icons.Thing(i, motif, color));

    /// <summary>Behind the counters of the game: expansions, exchange, smithy, shops, and the lotteries in the order of their kinds.</summary>
    static readonly (string Name, Place Place, Hour Hour)[] Named =
    [
        ("TownBG_269", Place.Hall, Hour.Dawn), ("TownBG_534", Place.Shop, Hour.Day), ("TownBG_6001", Place.Forge, Hour.Day), ("EventBG_515", Place.Shop, Hour.Dusk), ("EventBG_534", Place.Shop, Hour.Day),
        ("EventBG_311", Place.Tavern, Hour.Night), ("EventBG_6002", Place.Tavern, Hour.Dawn), ("EventBG_6003", Place.Guild, Hour.Day), ("EventBG_6004", Place.Shop, Hour.Dusk),
        ("EventBG_6005", Place.Volcano, Hour.Dusk), ("EventBG_6006", Place.Volcano, Hour.Storm), ("EventBG_6011", Place.Cave, Hour.Night),
    ];

    /// <summary>Stories and towns name the place and, with the last digit, the hour. Higher numbers begin again: another server may know more places.</summary>
    static (Place, Hour) Told(int number) => ((Place)(number / 10 % Enum.GetValues<Place>().Length), (Hour)(number % 10));

    /// <summary>
    /// Yields only the first four hours, 0 to 3, while Told above takes the last digit as it is.
    /// </summary>
    static Hour HourOf(int number) => (Hour)(number % 4);
    /// <summary>
    /// Every fifth number, 4, 9, 14 and so on, is the hall by day. The others take their place from
    /// n % 10 and change the hour after three numbers: 12 gives the volcano with hour 12 / 3 % 4 =
    /// 0.
    /// </summary>
    static (Place, Hour) EventGround(int n) => n % 5 == 4 ? (Place.Hall, Hour.Day) : (Fields[n % Fields.Length], HourOf(n / 3));

    /// <summary>
    /// Named must stay above this field: static fields are set from top to bottom, and the spread
    /// reads Named at once. Narrow forms stand ahead of wider ones that fit the same name, such as
    /// TownBG_269 before TownBG_# and HomeMAP_## before HomeMAP_*; put new rules in by the same
    /// order. Area maps count from 1 in their names and from 0 in Maps, hence the minus one. Where
    /// a name has no number, its text length or its seed chooses instead; the seed gives a recipe
    /// id from 1000 to 9999.
    /// </summary>
    public static readonly PictureRule[] Rules =
    [
        // Behind lists, and so a little out of focus.
        .. new[] { ("MenuHall", Place.Guild), ("MenuStudy", Place.Study), ("MenuForge", Place.Forge), ("MenuShop", Place.Shop) }.Select(static menu =>
            new PictureRule(menu.Item1, 1704, 960, (i, n, book) => i.Distant(far => new Scenery(far, menu.Item2, Hour.Dusk).Paint())) { IsOpaque = true }),
        .. Named.Select(static named => Scene(named.Name, 1704, 960, n => (named.Place, named.Hour))),
        Scene("TownBG_9###", 1704, 960, Told),
        Scene("TownBG_#", 1704, 960, n => (Towns[n % Towns.Length], HourOf(n / 8))),
        Scene("Panel_TownBG_##", 1704, 960, n => (Towns[n % Towns.Length], HourOf(n / 8))),
        Scene("EventBG_9###", 1704, 960, Told),
        Scene("EventBG_#", 1704, 960, EventGround),
        Scene("Vignet####", 1704, 960, n => (Towns[(n + 3) % Towns.Length], HourOf(n))),
        Scene("search_EventBG_thum_#", 320, 180, EventGround),
        new("search_area_EventBG_*", 320, 180, (i, n, book) => Uncharted(i)),
        Scene("SearchMaterialBG##", 1704, 960, n => (Place.Ruins, Hour.Dawn)),
        Scene("main_tut_BG_##", 1704, 960, n => (Place.SkyIsles, Hour.Dawn)),
        Scene("DuelGate_BG", 1704, 960, n => (Place.Ruins, Hour.Storm)),

        new("HomeMAP_##", 1704, 960, (i, n, book) => Maps.World(i, n.Number)) { IsOpaque = true },
        new("HomeMAP_*", 1704, 960, (i, n, book) => Maps.World(i, n.Text.Length)) { IsOpaque = true },
        new("Main_*WorldMap##", 1704, 960, (i, n, book) => Maps.World(i, n.Number)) { IsOpaque = true },
        new("AreaMap_##", 1920, 1440, (i, n, book) => Maps.Area(i, n.Number - 1)) { IsOpaque = true },
        new("main_tut_WholeMap_##", 1704, 960, (i, n, book) => Maps.World(i, n.Number)) { IsOpaque = true },

        Thing("main_gui_icon_free_01", "shoe", Palette.Leaf, 128),
        Thing("main_gui_icon_main_01", "crown", Palette.Gold, 128),
        Thing("main_gui_icon_chain_01", "book", Palette.Teal, 128),
        Thing("main_gui_icon_event_01", "flag", Palette.Rose, 128),
        Thing("main_gui_icon_sp_quest", "star", Palette.Gold, 128),
        Thing("main_gui_icon_challenge_01", "swords", Palette.Coral, 128),
        Thing("main_gui_icon_Gaiden_01", "scroll", Palette.Violet, 128),
        Thing("main_gui_icon_casino_01", "dice", Palette.Red, 128),
        Thing("main_gui_icon_gentei_01", "hourglass", Palette.Gold, 128),

        // The portal and the home screen.
        new("Portal_ButtonBase_##", 480, 200, (i, n, book) => Frames.Row(i, n.Number switch { 1 => Palette.Hex(0xDDEBFF), 2 => Palette.Hex(0xFFE9D6), _ => Palette.Hex(0xEAF7DD) }, Buttons.ColorOf(n.Number))),
        .. new (string Kind, string Text, SKColor Color)[]
        {
            ("Anniversary", "週年慶", Palette.Rose), ("Collabo", "合作活動", Palette.Coral), ("Daily", "每日任務", Palette.Leaf), ("Event", "活動任務", Palette.Blue), ("Favorite", "喜愛任務", Palette.Rose),
            ("GrandSaga", "大章", Palette.Deep), ("Legend", "傳說", Palette.Amber), ("Mopup", "大狩獵戰", Palette.Moss), ("NewRaid", "脅敵襲來", Palette.Red), ("PastStory", "傳承篇", Palette.Plum), ("Raid", "魔神襲來", Palette.Red),
            ("SideStory", "外傳", Palette.Violet), ("Sortie", "出擊", Palette.Coral), ("Totalwar", "總力戰", Palette.Deep), ("Touha", "踏破", Palette.Teal), ("Trade", "獎牌交換", Palette.Amber), ("Weekly", "每週任務", Palette.Teal),
        }.Select(t => new PictureRule($"Portal_Text_{t.Kind}_00", 400, 88, (i, n, book) => i.Text(t.Text, 200, 44, 66, t.Color.Shaded(0.6f), room: 390))),
        Thing("Portal_Icon_Favorite_00", "heart", Palette.Rose),

        new("HonorPlate_####", 560, 180, (i, n, book) => HonorPlate(i, n.Number)),
        new("Honor_RankIcon_##", 128, 128, (i, n, book) => Icons.Thing(i, "crown", n.Number switch { 1 => Palette.Gold, 2 => Palette.Silver, _ => Palette.Copper })),
        new("HomeIcon_####", 128, 128, (i, n, book) => IconSprites.Emblem(i, n.Number)),
        new("GachaIcon_####", 128, 128, (i, n, book) => IconSprites.Emblem(i, n.Number + 5)),
        new("Story_Symbol_##", 256, 256, (i, n, book) => IconSprites.Emblem(i, n.Number)),
        new("Party_Rune_*#_02", 64, 64, (i, n, book) => Rune(i, n.Text, n.First)),
        new("Party_Rune_*#_##", 128, 128, (i, n, book) => Rune(i, n.Text, n.First)),
        new("Item_MedalHunt_##_01", 64, 64, (i, n, book) => Medal(i, n.First)),
        new("Item_MedalHunt_##_##", 128, 128, (i, n, book) => Medal(i, n.First)),
        Thing("Main_Icon13_graduate", "trophy", Palette.Gold, 256),

        // Built-in stand-ins.
        new("cha_2d_icon_*", 192, 192, (i, n, book) => Nobody(i)),
        new("cha_2d_tanz_*", 240, 720, (i, n, book) => Nobody(i)),
        new("main_gui_question_##", 192, 192, (i, n, book) => { Nobody(i); Motifs.Draw(i, "question", Palette.Gold, 96, 96, 1.1f); }),
        new("cha_2d_whole*_*", 1024, 1024, (i, n, book) => Portraits.Whole(i, book.Recipe(Chance.Seed(n.Name) % 9000 + 1000))),
        new("ad_*_#x#", 1280, 720, (i, n, book) => Splash(i)) { IsOpaque = true },

        // Walls and floors of the home room.
    ];

    /// <summary>Where nobody has been sent yet: a chart with a way on it.</summary>
    static void Uncharted(Ink ink)
    {
        // All places here are pixels of the 320 by 180 picture that the rule asks for, so another
        // size in the rule needs new numbers.
        ink.Shape(Shapes.Box(3, 3, 317, 177, 14), (Palette.Paper, Palette.Sand), Palette.Bark, 4);
        // Ten dots from 92 to 236 follow almost one whole wave, 26 up and down, and lead from the
        // people on the left to the chest on the right.
        for (var x = 92; x < 240; x += 16)
            ink.Dot(x, 96 + 26 * MathF.Sin((x - 92) / 24f), 4.5f, Palette.Bark);
        Motifs.Draw(ink, "people", Palette.Blue, 52, 104, 0.7f);
        Motifs.Draw(ink, "chest", Palette.Copper, 266, 92, 0.7f);
        Motifs.Draw(ink, "glass", Palette.Gold, 146, 48, 0.6f);
    }

    static void Medal(Ink ink, int number) => Icons.Thing(ink, inner =>
    {
        // The index (number + 4) % 5 is number - 1 for the first five and then begins again, so 1
        // and 6 are both the plaque. Adding 4 instead of taking 1 away keeps the index from going
        // negative at 0, which gives the fish.
        string[] signs = ["plaque", "leaf", "flame", "moon", "fish"];
        Motifs.Draw(inner, "medal", Palette.OfKind(number));
        // The disc covers the middle of the medal, so that the sign, which has the same colour as
        // the medal, can be seen on it.
        inner.Dot(50, 64, 23, Palette.Parchment);
        Motifs.Draw(inner, signs[(number + 4) % signs.Length], Palette.OfKind(number), 50, 64, 0.42f);
    });

    /// <summary>What belongs into a folder when no rule knows the name.</summary>
    public static PictureRule ForFolder(string folder)
    {
        // The first part found in the folder name wins, whatever its case, so the order of Folders
        // decides when several fit.
        foreach (var (part, rule) in Folders)
            if (folder.Contains(part, StringComparison.OrdinalIgnoreCase))
                return rule;
        // The last entry doubles as the fallback and so has to stay last.
        return Folders[^1].Rule;
    }

    /// <summary>
    /// DramaItem has to stand before Item, which is contained in it; otherwise its pictures would
    /// shrink from 512 to 128. A new part that contains another one likewise goes above it. In the
    /// last entry place and hour use different pieces of the seed: 53 gives Fields[3], the cave,
    /// with hour 53 / 16 = 3.
    /// </summary>
    static readonly (string Part, PictureRule Rule)[] Folders =
    [
        ("Banner", new("*", 640, 200, AnyBanner) { IsOpaque = true }),
        ("HomeSelect", new("*", 640, 200, AnyBanner) { IsOpaque = true }),
        ("Map", new("*", 1704, 960, (i, n, book) => Maps.Area(i, Chance.Seed(n.Name))) { IsOpaque = true }),
        ("DramaItem", new("*", 512, 512, AnyThing)),
        ("Item", new("*", 128, 128, AnyThing)),
        ("MopUp", new("*", 128, 128, AnyThing)),
        ("Medal", new("*", 128, 128, AnyThing)),
        ("Raid", new("*", 128, 128, AnyThing)),
        ("Lottery", new("*", 192, 192, AnyThing)),
        ("Shop", new("*", 192, 192, AnyThing)),
        ("Headquarters", new("*", 192, 192, (i, n, book) => Icons.Thing(i, Furniture.MotifOf(Chance.Seed(n.Name)), Furniture.ColorOf(Chance.Seed(n.Name))))),
        ("", new("*", 960, 540, (i, n, book) => new Scenery(i, Fields[Chance.Seed(n.Name) % Fields.Length], HourOf(Chance.Seed(n.Name) / 16)).Paint()) { IsOpaque = true }),
    ];

    /// <summary>A name that tells what it is, such as "old_letter", gets that.</summary>
    static void AnyThing(Ink ink, NameParts name, ArtBook book)
    {
        // Takes the first motif whose key occurs anywhere in the name, and a colour by the name's
        // seed. If none occurs the result is null, the pattern fails, and the seed picks one of a
        // thousand codes for Goods.
        if (Motifs.All.Keys.FirstOrDefault(motif => name.Name.Contains(motif, StringComparison.OrdinalIgnoreCase)) is { } motif)
            Icons.Thing(ink, motif, Palette.OfKind(Chance.Seed(name.Name)));
        else
            Goods.ByCode(ink, Chance.Seed(name.Name) % 1000);
    }

    /// <summary>
    /// Place, hour and person all come from the seed of the one name, so no table has to list these
    /// banners.
    /// </summary>
    static void AnyBanner(Ink ink, NameParts name, ArtBook book) => Posters.Draw(
        ink, "", Palette.Blue, Fields[Chance.Seed(name.Name) % Fields.Length], HourOf(Chance.Seed(name.Name) / 16), book.Recipe(Chance.Seed(name.Name) % 9000 + 1000));
}
