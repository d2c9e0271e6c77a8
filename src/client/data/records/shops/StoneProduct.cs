namespace Veylorn;

/// <summary>What a paid product and its display have in common.</summary>
public abstract class StoneProduct
{
    public string sale = "", bonus = "";
    /// <summary>The sale's times; an end of 0 for none.</summary>
    public int start, end;
    public int icon;
    /// <summary>What was bought in this period, and the most that may be; 0 or less for any number.</summary>
    public int buy_num, num;
    public bool is_sale;
    public int color;
    /// <summary>When the period ends; above 0 for limited products only.</summary>
    public int reset_time;
    public bool soldout;
    public string title = "";
    public UtilLoginBonus.VipBonusType login_bonus_type;
    public ItemDetail? login_bonus_item;
    public ItemDetail[]? join_bonus_item_list, continue_bonus_item_list;
    public int login_bonus_days;
    public int type_num;

    public bool IsTrial() => UtilLoginBonus.IsTrial(login_bonus_type);
}
