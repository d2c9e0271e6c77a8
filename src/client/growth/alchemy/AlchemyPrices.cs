namespace Veylorn;

/// <summary>What one alchemy costs, with the running event or without any.</summary>
static class AlchemyPrices
{
    public static bool IsGoldEvent(this AlchemyEventData? running) => running?.IsEvent(AlchemyEventData.EventType.Gold) ?? false;

    public static long CalcNeedMoney(this AlchemyEventData? running) =>
        DataManager.alchemy.GetSelectedArcanaInfoList().Sum(card => (long)(running?.GetGold(card.rarity) ?? DataManager.alchemy.GetBaseGold(card.rarity)));

    /// <summary>The colour of the price.</summary>
    public static string? PriceTag(this AlchemyEventData? running) => running.IsGoldEvent() ? WkitFontColorTag.yellow : null;
}
