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
