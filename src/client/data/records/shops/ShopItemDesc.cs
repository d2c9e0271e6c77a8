namespace Veylorn;

/// <summary>One offer of the item shop.</summary>
public sealed class ShopItemDesc
{
    public int goods_id;
    public string title = "", text = "", img = "";
    /// <summary>The first and the last second of the sale; negative for an open side.</summary>
    public int start, end;
    /// <summary>How often it may be bought; 0 or less for any number.</summary>
    public int limit;
    public int price, bought;
    public ItemDetail[]? item_list;
    public int priority;
    public UtilLoginBonus.VipBonusType login_bonus_type;
    public int login_bonus_days;
    public string url = "";
    public bool to_present_box;
    /// <summary>For a trial plan, the price of the full plan, set by the client.</summary>
    public int _originalPrice;

    public bool enable()
    {
        var now = DataManager.getServerTime();
        return (limit < 1 || bought < limit) && (start < 0 || start <= now) && (end < 0 || now <= end);
    }

    public bool isValidBonusType() => UtilLoginBonus.IsEnableVipBonusType(login_bonus_type);

    public bool IsTrial() => UtilLoginBonus.IsTrial(login_bonus_type);
}
