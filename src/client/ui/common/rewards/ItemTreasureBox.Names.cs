/*
 * Turns the kind and id of a reward into a sprite name and a display name, without touching the
 * state of any box. GetIconFileName picks the sprite by kind: cards go by rarity, items go through
 * the table by item code and then to daItem, and the rest have fixed names. Display names come
 * from the data tables through DataManager. An empty sprite name means that there is nothing to
 * draw, and ShowIcon hides the icon then. The position in the item table is the item code, so a
 * new entry belongs at the end and gaps stay as empty strings.
 */
namespace Veylorn;

// Names and sprites of everything that a player can get. Any screen may ask.
public sealed partial class ItemTreasureBox
{
    /// <summary>
    /// These sprite names are complete, with their ending, and are returned as they stand, so
    /// asking for a small one changes nothing. The names in the item table below get "_01" or "_02"
    /// added.
    /// </summary>
    public const string _fairyStone = "Main_Icon01_Stone01_01";
    public const string _achievePt = "Main_Icon02_Achievement01_01";
    public const string _towerPt = "Main_Icon01_Point01_01";
    /// <summary>
    /// The special tickets share this sprite, whatever the size. Their codes are checked before the
    /// table is read, so they need no entries there.
    /// </summary>
    public const string _spTicketIconName = "Main_Icon01_Ticket03_01";

    public const string _fairyStoneName = daItem.StoneName;
    public const string _achievePtName = "戰功點數";
    public const string _towerPtName = "Veylorn之塔分數";
    public const string _goldName = "金幣";

    /// <summary>Short names by job.</summary>
    public static readonly IReadOnlyList<string> _jobTypeName = ["戰", "弓", "魔", "僧", "騎", "ALL"];

    /// <summary>Sprites by item code, without the ending for the size.</summary>
    public static readonly IReadOnlyList<string> _itemIconName =
    [
        "", "Main_Icon02_Stamina01", "Main_Icon02_Guts01", "Main_Icon02_Revival01", "Main_Icon02_Stamina02", "Main_Icon02_Guts02",
        "Main_Icon02_Revival02", "Main_Icon01_Ticket01", "Main_Icon01_Ticket02", "Main_Icon01_Ticket02", "Main_Icon01_Coin01", "Main_Icon01_Coin02",
        "Main_Icon01_Coin03", "Main_Icon01_Ring01", "Main_Icon02_Bless01", "Main_Icon01_Coin04", "Main_Icon02_Stamina11", "Main_Icon02_Achievement01",
        "Main_Icon02_Awake01", "main_gui_icon_awakegold", "Main_Icon01_Coin05", "Main_Icon02_Bless01", "Main_Icon02_Bless02", "Main_Icon02_Bottle01",
        "Main_Icon02_Bottle03", "Main_Icon02_Bottle02", "Main_Icon02_Scroll01", "Main_Icon02_Scroll01", "Main_Icon02_Scroll01",
        "Main_Icon02_Scroll02", "Main_Icon02_Scroll02", "Main_Icon02_Scroll02", "Main_Icon01_Ticket05", "main_gui_icon_scroll_01",
        "Main_Icon01_Soulpiece", "Main_Icon01_Challenge", "Main_Icon01_Ticket06", "Main_Icon01_Ticket07", "Main_Icon01_Ticket08",
        "Main_Icon01_SRing01", "Main_Icon01_Key01", "Main_Icon01_Mana01", "", "Main_Icon01_SRing02", "Main_Icon01_Jewel01", "Main_Icon01_SRing03",
        "Main_Icon01_Bookmark01", "Main_Icon01_InteriorCoin01",
    ];

    /// <summary>
    /// For item 1, small gives "Main_Icon02_Stamina01_02", as IsExistAtlasSizeS lists code 1. Item
    /// 2 is not listed and gives "Main_Icon02_Guts01_01" in both sizes. Item 42 has an empty entry,
    /// so its name comes from daItem.
    /// </summary>
    public static (string iconName, string itemName) GetIconNameByItemDetail(TreasureKind itemType, int itemID, bool small = false) =>
        (GetIconFileName(itemType, itemID, small), GetItemNameByItemDetail(itemType, itemID));

    public static (string iconName, string itemName) GetIconNameByItemDetail(ItemDetail item, bool small = false) =>
        GetIconNameByItemDetail(item.type, item.id, small);

    /// <param name="val">The count makes no difference to the names.</param>
    public static (string iconName, string itemName) GetIconName(TreasureKind type, int id, long val, bool small = false) =>
        GetIconNameByItemDetail(type, id, small);

    public static string GetItemNameByItemDetail(ItemDetail item) => GetItemNameByItemDetail(item.type, item.id);

    /// <summary>
    /// Cards and their reinforcing kind live in two separate tables of DataManager.chara. An id
    /// that is missing there gets a general name instead of failing. Other kinds are left to the
    /// item table.
    /// </summary>
    public static string GetItemNameByItemDetail(TreasureKind itemType, int itemID) => itemType switch
    {
        TreasureKind.card => DataManager.chara.get(itemID)?.name ?? "聖靈",
        TreasureKind.chara_rf => DataManager.chara.getReinforce(itemID)?.name ?? "成長的聖靈",
        _ => DataManager.item.GetName(itemType, itemID),
    };

    /// <summary>The sprite; empty for a card that is in no table.</summary>
    public static string GetIconFileName(TreasureKind type, int id, bool small) => type switch
    {
        _ when type.IsCard() => CardSprite(daCharacter.RarityOf(type, id), small),
        TreasureKind.item => GetAtlasIconNameByItemId(id, small) is { Length: > 0 } name ? name
            : daItem.GetIconName(id, small ? daItem.IconSize.Size_S : daItem.IconSize.Size_M),
        TreasureKind.stone => _fairyStone,
        TreasureKind.event_point => _achievePt,
        TreasureKind.tower_point => _towerPt,
        TreasureKind.gold => "main_gui_icon_coin_01",
        TreasureKind.box => daItem.RandomBoxIconName,
        TreasureKind.honor_phrase => "Main_Icon01_Phrase_01",
        TreasureKind.honor_plate => "Main_Icon01_Plate_01",
        _ => "UNKNOWN",
    };

    /// <summary>The sprite of an item; empty when its picture is no sprite.</summary>
    public static string GetAtlasIconNameByItemId(int itemId, bool small) =>
        IsSpecialTicket(itemId) ? _spTicketIconName
        : itemId <= 0 || itemId >= _itemIconName.Count || _itemIconName[itemId].Length == 0 ? ""
        : _itemIconName[itemId] + (small && IsExistAtlasSizeS(itemId) ? "_02" : "_01");

    /// <summary>Whether the item has a small sprite, too.</summary>
    public static bool IsExistAtlasSizeS(int itemCode) =>
        itemCode is 1 or 3 or 10 or 11 or 12 or 13 or 15 or 16 or 20 or 39 or 41 or 43 or 44 or 45 or 46 or 47;

    /// <summary>
    /// Both ends belong to the range. Only the number is checked, and ids of other kinds can have
    /// the same one, so callers test for TreasureKind.item first.
    /// </summary>
    public static bool IsSpecialTicket(int itemId) => itemId is >= (int)ItemCode.SP_TICKET_01 and <= (int)ItemCode.SP_TICKET_35;

    /// <summary>What tells the special tickets apart: their names up to the words that all of them share.</summary>
    public static string GetSpecialTicketName(int itemId)
    {
        var name = DataManager.item.GetName(itemId);
        // Finds the first place where either of the shared words begins: "火ＳＰ券" gives 1, and the
        // result is "火".
        var end = name.AsSpan().IndexOfAny(TicketWords);
        // A name without these words is returned whole; one that begins with them becomes empty.
        return end < 0 ? name : name[..end];
    }

    /// <summary>
    /// The comparison is ordinal, so the full-width letters must match exactly: a name with a
    /// half-width "SP" would not be cut.
    /// </summary>
    static readonly System.Buffers.SearchValues<string> TicketWords = System.Buffers.SearchValues.Create(["ＳＰ券", "ＳＰチケット"], StringComparison.Ordinal);

    /// <summary>
    /// The number is the rarity index plus one, in two digits, followed by 01 for normal or 02 for
    /// small: index 4 and small give "Main_Icon01_Arcana05_02". An unknown rarity gives the empty
    /// name.
    /// </summary>
    static string CardSprite(int? rarity, bool small) =>
        rarity is { } known ? $"Main_Icon01_Arcana{CardInfo.GetRarityIndex(known) + 1:D2}_{(small ? 2 : 1):D2}" : "";
}
