namespace Veylorn;

/// <summary>The offers of the item shop and the paid products.</summary>
public sealed class daShopItem
{
    // The store marks rewards for watching an advert so.
    const string RewardEnding = ".rew";

    public ShopItemDesc[]? list;
    public purchaseItem? purchase;
    /// <summary>Until when the offers are current; 0 asks the server again.</summary>
    public int validtime;

    public ShopItemDesc? findItemByGoodsID(int goodsId) => list?.FirstOrDefault(offer => offer.goods_id == goodsId);

    public ShopItemDesc? findItemByTitle(string title) => list?.FirstOrDefault(offer => offer.title == title);

    public bool isItemBuyable(int itemId) =>
        list?.Any(offer => offer.enable()
            && offer.item_list?.Any(item => item.type == TreasureKind.item && item.id == itemId) == true) ?? false;

    public ShopItemDesc[]? GetSortedList() => list?.Order(Comparer<ShopItemDesc>.Create(CompareByPriority)).ToArray();

    public static int CompareByPriority(ShopItemDesc a, ShopItemDesc b) =>
        (b.priority, a.goods_id).CompareTo((a.priority, b.goods_id));

    public static bool IsStoreRewardProductId(string? productId) =>
        productId?.EndsWith(RewardEnding, StringComparison.Ordinal) ?? false;

    public static bool HaveStoreRewardProduct(string[]? productIds) => productIds?.Any(IsStoreRewardProductId) ?? false;

    public static bool HavePurchaseProduct(string[]? productIds) => productIds?.Any(id => !IsStoreRewardProductId(id)) ?? false;
}
