/*
 * Turns a treasure kind and item id into the name, held amount and stock text shown for an
 * exchange. The kind decides which data store is asked, so each switch has to know a kind for it
 * to show anything. GetUserStockNumText builds on GetUserStockNum and relies on its -1 to tell a
 * character not owned from one without limit breaks.
 */
namespace Veylorn;

/// <summary>An exchange chosen on an exchange page, with the texts of its confirmation.</summary>
public sealed class ExchangeItemInfo
{
    public TreasureKind Kind { get; set; }
    public int ItemId { get; set; }
    /// <summary>What one exchange gives, and the number of exchanges.</summary>
    public long Num { get; set; }
    public long BuyNum { get; set; }

    /// <summary>
    /// With Num 10 and BuyNum 3 the player receives 30.
    /// </summary>
    public long TotalNum => Num * BuyNum;

    /// <summary>
    /// A character, reinforcement or evolution that is not found gives an empty name, while a
    /// missing honor still gives its label with empty brackets.
    /// </summary>
    public string GetItemName() => Kind switch
    {
        TreasureKind.card => DataManager.chara.get(ItemId) is { } chara ? $"{chara.title} {chara.name}" : "",
        TreasureKind.chara_rf => DataManager.chara.getReinforce(ItemId)?.name ?? "",
        TreasureKind.chara_lb => DataManager.chara.getLimitBreak(ItemId)?.name ?? "",
        TreasureKind.weapon_rf => DataManager.weapon.getReinforce(ItemId)?.name ?? "",
        TreasureKind.weapon_ev => DataManager.weapon.getEvolve(ItemId) is { } card ? $"[{WeaponTypeName(card)}]{card.name}" : "",
        TreasureKind.item => DataManager.item.GetName(ItemId),
        TreasureKind.stone => daItem.StoneName,
        TreasureKind.event_point => EventPointName(),
        TreasureKind.tower_point => "Veylorn之塔分數",
        TreasureKind.gold => "金幣",
        TreasureKind.honor_phrase => $"稱號PHRASE『{DataManager.honor.GetPhrase(ItemId)?.phrase}』",
        TreasureKind.honor_plate => $"稱號PLATE『{DataManager.honor.GetPlate(ItemId)?.name}』",
        _ => "",
    };

    /// <summary>What the player holds now; of a character, the limit breaks, and -1 for none.</summary>
    public static long GetUserStockNum(ArcanaItemAccessor? accessor, TreasureKind kind, int itemId)
    {
        // May be null; the lookups then fall back to 0, or to -1 for a character.
        var player = DataManager.user.player;
        // The best copy counts for a character: copies with 0 and 2 limit breaks give 2. Without
        // an accessor, reinforcement and evolution items count as 0.
        return kind switch
        {
            TreasureKind.card => CardsOf(CardType.Chara, itemId).Select(card => (long)card.limit_break).DefaultIfEmpty(-1).Max(),
            TreasureKind.chara_lb => CardsOf(CardType.CharaLimitBreak, itemId).Count(),
            TreasureKind.chara_rf or TreasureKind.weapon_rf => accessor?.GetArcanaItem(itemId)?.itemNum ?? 0,
            TreasureKind.weapon_ev => accessor?.GetWeaponEvolve(itemId)?.itemNum ?? 0,
            TreasureKind.item => player?.GetItemNum(itemId) ?? 0,
            TreasureKind.stone => player?.soulStone ?? 0,
            TreasureKind.event_point => DataManager.cover.point?.GetPoint(itemId) ?? 0,
            TreasureKind.tower_point => DataManager.tower.player?.point ?? 0,
            TreasureKind.gold => player?.money ?? 0,
            _ => 0,
        };
    }

    public string GetUserStockNumText(ArcanaItemAccessor? accessor) => GetUserStockNumText(accessor, Kind, ItemId);

    public static string GetUserStockNumText(ArcanaItemAccessor? accessor, TreasureKind kind, int itemId)
    {
        var stock = GetUserStockNum(accessor, kind, itemId);
        switch (kind)
        {
            // A character not owned has stock -1, fails this guard and falls to the next case,
            // where Math.Max shows 0 held.
            case TreasureKind.card when stock >= 0:
                // Stock 2 with limit 4 reads 2/4; a limit below 1 leaves out the slash part.
                var limit = DataManager.chara.get(itemId)?.limit_break ?? 0;
                return $"（現在的界限突破數：{stock:#,0}{(limit >= 1 ? $"/{limit:#,0}" : "")}）";
            case TreasureKind.card or TreasureKind.chara_rf or TreasureKind.weapon_rf or TreasureKind.weapon_ev
                or TreasureKind.item or TreasureKind.stone or TreasureKind.chara_lb or TreasureKind.gold:
                return $"（持有數：{Math.Max(0, stock):#,0}）";
            case TreasureKind.event_point or TreasureKind.tower_point:
                return $"（現在的Point：{stock:#,0}）";
            default:
                // Kinds without a countable stock, such as honors, show no text.
                return "";
        }
    }

    static IEnumerable<CardInfo> CardsOf(CardType type, int id) =>
        (DataManager.user.player?.card ?? []).Where(card => card.type == type && card.ID == id);

    /// <summary>
    /// The type comes from the weapon found under evol_dst; an unknown weapon or a type outside the
    /// name table gives an empty string.
    /// </summary>
    static string WeaponTypeName(weaponEvolve card) =>
        DataManager.weapon.get(card.evol_dst) is { } weapon ? WeaponInfo._weaponTypeName.ElementAtOrDefault((int)weapon.type) ?? "" : "";

    /// <summary>
    /// The cover point, or a missing point list, takes the fixed name.
    /// </summary>
    string EventPointName() =>
        ItemId != daCover.COVER_POINT_ID && DataManager.gameinfo.cover?.point_list is { } points ? points.GetName(ItemId) : "戰功點數";
}
