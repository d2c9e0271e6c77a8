namespace Veylorn;

/// <summary>The state of a running VIP plan.</summary>
public sealed partial class VipLoginBonus
{
    const int Day = 86400;

    public UtilLoginBonus.VipBonusType bonus_type;
    public ItemDetail? get_item;
    public string bonus_name = "", icon_name = "";
    public int days_left, days_alert_from, days_alert_to;
    public int[]? bg_color;
    public bool trial;
    public int expiration_time;

    public bool IsVipPass() => bonus_type is UtilLoginBonus.VipBonusType.VIP00 or UtilLoginBonus.VipBonusType.VIP00_TRIAL;

    /// <summary>Today is the last day on which the plan can be continued; a pass lasts one day longer than it can.</summary>
    public bool isContinueBonusLastDay()
    {
        if (!UtilLoginBonus.IsEnableVipBonusType(bonus_type))
            return false;
        return IsVipPass() && expiration_time > 0
            ? expiration_time - DataManager.getServerTime() is > Day and <= 2 * Day
            : days_left == 1;
    }
}
