namespace Veylorn;

/// <summary>The state of a running VIP plan.</summary>
public sealed partial class VipLoginBonus
{
    public UtilLoginBonus.VipBonusType bonus_type;
    public ItemDetail? get_item;
    public string bonus_name = "", icon_name = "";
    public int days_left, days_alert_from, days_alert_to;
    public int[]? bg_color;
    public bool trial;
    public int expiration_time;
}
