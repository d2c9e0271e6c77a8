namespace Veylorn;

/// <summary>A paid product as the shop shows it, with the price that the platform's store tells.</summary>
public sealed class StoneShopInfo : StoneProduct
{
    public string name = "", price = "";
    public int serverPrice;
    public string itemid = "";
    public int itemnum = 1;

    /// <summary>For a trial plan, the price of the full plan.</summary>
    public string OriginalPrice { get; set; } = "";

    /// <summary>What the server tells of a product, with the store's title and price. A trial never goes through the store.</summary>
    public static StoneShopInfo Of(shopStoneInfo row) => new()
    {
        itemid = row.id, serverPrice = row.price,
        name = row.IsTrial() ? row.title : PurchaseDelegate.GetTitle(row.id) ?? "",
        price = row.IsTrial() ? $"${row.price}" : PurchaseDelegate.GetPrice(row.id) ?? "",
        end = row.end, sale = row.sale, bonus = row.bonus, icon = row.icon, buy_num = row.buy_num, num = row.num, is_sale = row.is_sale, color = row.color,
        reset_time = row.reset_time, soldout = row.soldout, title = row.title, type_num = row.type_num,
        login_bonus_type = row.login_bonus_type, login_bonus_days = row.login_bonus_days, login_bonus_item = row.login_bonus_item,
        join_bonus_item_list = row.join_bonus_item_list, continue_bonus_item_list = row.continue_bonus_item_list,
    };

    /// <summary>A copy that shares the item lists.</summary>
    public StoneShopInfo DeepCopy() => (StoneShopInfo)MemberwiseClone();

    public bool isLoginBonusItem() => UtilLoginBonus.IsEnableVipBonusType(login_bonus_type);

    public bool IsSaleItem() => is_sale;

    public bool IsNowBuyableTerm() => end == 0 || end > 0 && DataManager.getServerTime() < end;

    public bool IsLimitedItem() => reset_time > 0;

    /// <summary>For limited products; an unlimited one is never buyable by this rule.</summary>
    public bool IsBuyable() =>
        IsNowBuyableTerm() && DataManager.getServerTime() < reset_time && (num < 1 || buy_num < num) && !soldout;

    public bool IsVipPass() =>
        login_bonus_type is UtilLoginBonus.VipBonusType.VIP00 or UtilLoginBonus.VipBonusType.VIP00_TRIAL;
}
