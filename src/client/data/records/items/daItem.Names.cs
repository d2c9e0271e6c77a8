/*
 * Turns a kind and an id into a display name and a counter word, as in the reward line of
 * ItemDetail. The kind decides which master the id is looked up in, so an id means nothing without
 * its kind. A row or name that is missing falls back to a generic text, so callers get a string
 * rather than null.
 */
namespace Veylorn;

// Names and counter words of everything that an item reference can name.
public sealed partial class daItem
{
    public string GetName(TreasureKind itemType, int itemId)
    {
        switch (itemType)
        {
            case TreasureKind.card: return DataManager.chara.get(itemId)?.name ?? "聖靈卡";
            case TreasureKind.chara_rf: return DataManager.chara.getReinforce(itemId)?.name ?? "成長卡";
            case TreasureKind.chara_lb: return DataManager.chara.getLimitBreak(itemId)?.name ?? "界限突破聖靈";
            case TreasureKind.weapon_rf: return DataManager.weapon.getReinforce(itemId)?.name ?? "武器強化聖靈";
            case TreasureKind.weapon_ev: return DataManager.weapon.getEvolve(itemId)?.name ?? "武器進化聖靈";
            case TreasureKind.item: return GetName(itemId);
            case TreasureKind.stone: return StoneName;
            // The cover point id and an unknown point both give null here and end up with the
            // general name.
            case TreasureKind.event_point: return MopUpPointName(itemId) ?? "戰功點數";
            case TreasureKind.tower_point: return "Veylorn之塔分數";
            case TreasureKind.gold: return "金幣";
            case TreasureKind.box: return "";
            case TreasureKind.honor_phrase: return Titled("稱號PHRASE", DataManager.honor.GetPhrase(itemId)?.phrase);
            case TreasureKind.honor_plate: return Titled("稱號PLATE", DataManager.honor.GetPlate(itemId)?.name);
        }
        // Every named kind has returned above, so only a number outside the enum gets here.
        DebugUtils.LogError($"未知のアイテムが排出されたみたいです type:{(int)itemType}");
        return "不明的道具";

        static string Titled(string kind, string? title) => string.IsNullOrEmpty(title) ? kind : $"{kind} 『{title}』";
    }

    /// <summary>
    /// The guard for the card kinds comes first; gold and the honor titles fall to the empty
    /// counter. ItemDetail.GetItemName words cards and boxes itself and doesn't ask here for them.
    /// </summary>
    public string GetUnit(TreasureKind itemType, int itemId) => itemType switch
    {
        _ when itemType.IsCard() => "枚",
        TreasureKind.item => GetUnit(itemId),
        TreasureKind.stone or TreasureKind.box => "個",
        TreasureKind.event_point or TreasureKind.tower_point => "pt",
        _ => "",
    };

    static string? MopUpPointName(int pointId) =>
        pointId == daCover.COVER_POINT_ID ? null : DataManager.gameinfo.cover?.point_list?.GetName(pointId);
}
