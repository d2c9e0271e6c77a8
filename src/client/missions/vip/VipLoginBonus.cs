namespace Veylorn;

/// <summary>The state of a running VIP plan. A pass ends at a time; the other plans count days.</summary>
public sealed class VipLoginBonus
{
    const int Day = 86400;

    public UtilLoginBonus.VipBonusType bonus_type;

    /// <summary>Today's gift, if there is one.</summary>
    public ItemDetail? get_item;

    public string bonus_name = "", icon_name = "";

    /// <summary>The player is told so many days before the end, and so many after it.</summary>
    public int days_alert_from, days_alert_to;

    public int days_left, expiration_time;
    public int[]? bg_color;
    public bool trial;

    bool IsTimed => IsVipPass() && expiration_time > 0;
    long SecondsLeft => (long)expiration_time - DataManager.getServerTime();

    public Color bgColor
    {
        get
        {
            if (bg_color is [var r, var g, var b, var a])
                return new(r / 255f, g / 255f, b / 255f, a / 255f);
            DebugUtils.LogError("Color情報が無かったのでダミーを作成");
            return new(12 / 255f, 26 / 255f, 32 / 255f);
        }
    }

    public bool isValidBonusType() => UtilLoginBonus.IsEnableVipBonusType(bonus_type);
    public bool IsVipPass() => bonus_type is UtilLoginBonus.VipBonusType.VIP00 or UtilLoginBonus.VipBonusType.VIP00_TRIAL;
    public bool IsTrial() => trial;

    public bool IsTimeLeft() => IsTimed ? SecondsLeft > 0 : days_left > 0;
    public bool IsEnoughLeft() => isValidBonusType() && (IsTimed ? SecondsLeft > (long)days_alert_from * Day : days_left > days_alert_from);
    public bool IsBuyable() => isValidBonusType() && !(IsTimeLeft() && IsEnoughLeft());
    public bool IsUnderDayLeft(int day) => isValidBonusType() && (IsTimed ? SecondsLeft < (long)day * Day : days_left < day);

    public bool isInBeforeEndAlertPeriod() => IsTimeLeft() && IsBuyable();

    public bool isInAfterEndAlertPeriod() =>
        isValidBonusType() && !IsTimeLeft() && (IsTimed ? -SecondsLeft < (long)days_alert_to * Day : -days_left < days_alert_to);

    /// <summary>Today is the last day on which the plan can be continued; a pass lasts one day longer than it can.</summary>
    public bool isContinueBonusLastDay() => isValidBonusType() && (IsTimed ? SecondsLeft is > Day and <= 2 * Day : days_left == 1);

    public bool IsShowLeftDays() => isValidBonusType() && IsTimeLeft() && (IsTimed || !IsVipPass());
    public bool IsShowLoginBonusStaging() => isValidBonusType() && days_left >= 0 && get_item is not null;

    public string GetRestTermString(int nowTime) => !IsVipPass() ? UtilLoginBonus.GetRestDaysString(days_left) : (expiration_time - nowTime) switch
    {
        >= Day and var left => $"剩餘{left / Day}日",
        >= 3600 and var left => $"剩餘{left / 3600}小時",
        >= 60 and var left => $"剩餘{left / 60}分",
        > 0 => "僅剩些許",
        _ => "",
    };
}
