/*
 * Draws goods in two ways. Named gives motif and colour by icon name, and Rules turns each entry
 * into sprite rules for its small, numbered and plain names. Two further forms in Rules carry a
 * code instead, which ByCode resolves: low codes lead through Codes back to an entry of Named,
 * higher ones fall into ranges that reckon motif and colour from the number. Static fields are
 * filled in written order, so Named must stay above Rules, which reads it at once.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>What can be owned, bought or won: by the name of its icon, or by its code in the game's tables.</summary>
static class Goods
{
    /// <summary>
    /// Must stay above Named, which reads it while the static fields are being filled; further down
    /// it would still be the default colour there.
    /// </summary>
    static readonly SKColor Pearl = Palette.Hex(0xF3E7FA);

    /// <summary>
    /// The order matters to ByCode, which takes the first name with the right ending. "Coin01" also
    /// ends Main_Icon01_InteriorCoin01, and "Ring01" also ends Main_Icon01_SRing01, so the plain
    /// coin and ring must stay above those two. Names stand here without their size ending, which
    /// Rules adds.
    /// </summary>
    static readonly (string Name, string Motif, SKColor Color)[] Named =
    [
        ("Main_Icon01_Coin01", "coin", Palette.Gold),
        ("Main_Icon01_Coin02", "spiritCoin", Palette.Violet.Lit(0.2f)),
        ("Main_Icon01_Coin03", "demonCoin", Palette.Red.Lit(0.15f)),
        ("Main_Icon01_Coin04", "diceCoin", Palette.Gold),
        ("Main_Icon01_Coin05", "luckyCoin", Palette.Teal.Lit(0.15f)),
        ("Main_Icon01_InteriorCoin01", "house", Palette.Coral),
        ("Main_Icon01_Ring01", "ring", Palette.Gold),
        ("Main_Icon01_SRing01", "ring", Palette.Rose),
        ("Main_Icon01_SRing02", "orb", Palette.Blue),
        ("Main_Icon01_SRing03", "orb", Palette.Red),
        ("Main_Icon01_Jewel01", "gem", Palette.Rose),
        ("Main_Icon01_Mana01", "crystal", Palette.Teal),
        ("Main_Icon01_Bookmark01", "bookmark", Palette.Violet),
        ("Main_Icon01_Key01", "key", Palette.Gold),
        ("Main_Icon01_Soulpiece", "flame", Palette.Sky),
        ("Main_Icon01_Challenge", "flag", Palette.Violet),
        ("Main_Icon01_Phrase", "speech", Palette.Blue),
        ("Main_Icon01_Plate", "plaque", Palette.Deep),
        ("Main_Icon01_Point01", "medal", Palette.Gold),
        ("Main_Icon01_RandomBox", "gift", Palette.Violet),
        ("Main_Icon01_Ticket01", "ticket", Palette.Blue),
        ("Main_Icon01_Ticket02", "ticket", Palette.Leaf),
        ("Main_Icon01_Ticket03", "ticket", Palette.Rose),
        ("Main_Icon01_Ticket05", "voucher", Palette.Violet),
        ("Main_Icon01_Ticket06", "voucher", Palette.Gold),
        ("Main_Icon01_Ticket07", "voucher", Pearl),
        ("Main_Icon01_Ticket08", "voucher", Palette.Leaf),
        ("Main_Icon02_Stamina01", "fruit", Palette.Hex(0xF5A531)),
        ("Main_Icon02_Stamina02", "superFruit", Palette.Hex(0xF5A531)),
        ("Main_Icon02_Stamina11", "slice", Palette.Hex(0xF5A531)),
        ("Main_Icon02_Guts01", "fruit", Palette.Red),
        ("Main_Icon02_Guts02", "superFruit", Palette.Red),
        ("Main_Icon02_Revival01", "fruit", Palette.Teal.Lit(0.25f)),
        ("Main_Icon02_Revival02", "superFruit", Palette.Teal.Lit(0.25f)),
        ("Main_Icon02_Bless01", "statue", Palette.Silver),
        ("Main_Icon02_Bless02", "statue", Palette.Gold),
        ("Main_Icon02_Bottle01", "bottle", Palette.Red),
        ("Main_Icon02_Bottle02", "bottle", Palette.Leaf),
        ("Main_Icon02_Bottle03", "bottle", Palette.Blue),
        ("Main_Icon02_Scroll01", "scroll", Palette.Steel),
        ("Main_Icon02_Scroll02", "scroll", Palette.Gold),
        ("Main_Icon02_Achievement01", "trophy", Palette.Gold),
        ("Main_Icon02_Awake01", "horn", Palette.Silver),
        ("main_gui_icon_awakegold", "horn", Palette.Gold),
        ("main_gui_icon_scroll", "scroll", Palette.Leaf),
    ];

    /// <summary>The first codes, from 1.</summary>
    static readonly string[] Codes =
        """
        Stamina01 Guts01 Revival01 Stamina02 Guts02 Revival02 Ticket01 Ticket02 Ticket02 Coin01 Coin02 Coin03 Ring01 Bless01 Coin04 Stamina11 Achievement01 Awake01 awakegold Coin05
        Bless01 Bless02 Bottle01 Bottle03 Bottle02 Scroll01 Scroll01 Scroll01 Scroll02 Scroll02 Scroll02 Ticket05 scroll Soulpiece Challenge Ticket06 Ticket07 Ticket08 SRing01 Key01
        Mana01 Mana01 SRing02 Jewel01 SRing03 Bookmark01 InteriorCoin01
        """.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    /// <summary>The inks that wake a character's hidden abilities, small ones first.</summary>
    static readonly SKColor[] Inks = [Palette.Blue, Palette.Silver, Palette.Violet, Palette.Gold, Palette.Leaf, Palette.Red];

    /// <summary>The names that end in _02 are the small ones.</summary>
    public static readonly SpriteRule[] Rules =
    [
        .. Named.SelectMany(thing => new[] { ("_02", 48), ("_##", 96), ("", 96) }.Select(size => new SpriteRule(thing.Name + size.Item1, size.Item2, size.Item2, 0, (i, n) => Icons.Thing(i, thing.Motif, thing.Color)))),
        new("Main_Icon01_##_02", 48, 48, 0, (i, n) => ByCode(i, n.First)),
        new("Main_Icon01_##_#", 96, 96, 0, (i, n) => ByCode(i, n.First)),
    ];

    /// <summary>
    /// Rules passes the first number of the name here, for the small icons and the large ones
    /// alike. Code 10 is the tenth word of Codes, "Coin01", and so draws the gold coin.
    /// </summary>
    public static void ByCode(Ink ink, int code)
    {
        // The first arm holds for 1 up to the length of Codes; "is var thing" is true for whatever
        // First finds and just gives it a name. A word in Codes that ends no name in Named would
        // make First throw. Codes 2001 to 2006 are pots and 2007 to 2012 jars in the same six
        // inks, so 2001 and 2007 are both blue. What no range takes goes by its last digit: 57 is
        // a "rune" in colour kind 62, from 5 + 57.
        var (motif, color) = code switch
        {
            > 0 when code <= Codes.Length && Named.First(thing => thing.Name.EndsWith(Codes[code - 1])) is var thing => (thing.Motif, thing.Color),
            >= 1000 and < 2000 => ("ticket", Palette.OfKind(code)),
            > 2000 and <= 2012 => (code <= 2006 ? "inkPot" : "inkJar", Inks[(code - 2001) % 6]),
            >= 3000 and < 4000 => (Furniture.MotifOf(code), Furniture.ColorOf(code)),
            >= 91000 and < 92000 => ("book", Palette.OfKind(code)),
            >= 92000 and < 93000 => ("rune", Palette.OfKind(code)),
            _ => (new[] { "gem", "crystal", "orb", "flask", "leaf", "fish", "bag", "rune", "bell", "medal" }[code % 10], Palette.OfKind(code / 10 + code)),
        };
        Icons.Thing(ink, motif, color);
    }
}
