/*
 * Answers the screens' questions about each VIP service by passing them on to its ServiceRange.
 * The data comes from the last Update and is gone after Clear. Each question goes through a chain
 * of null checks, so a missing service yields false, an empty string or zero instead of an
 * exception.
 */
namespace Veylorn;

// The services of the VIP pass, under the names by which the screens ask. Without a service nothing runs, and no date is shown.
public sealed partial class daNavigation
{
    SubscriptionService? Services => data?.vip_service;

    /// <summary>
    /// True when the services are there, not when they are missing.
    /// </summary>
    public bool dataNullCheck() => Services is not null;

    public bool IsValidApBoost(int time) => Services?.vip_ap_boost?.IsValid(time) ?? false;
    /// <summary>
    /// True from 86400 seconds before the start: for a start at 200000, from 113600 on, and no
    /// longer once the service runs.
    /// </summary>
    public bool IsPreviousDayApBoost(int time) => Services?.vip_ap_boost?.IsPreviousDay(time) ?? false;
    public bool IsLastDayApBoost(int time) => Services?.vip_ap_boost?.IsLastDay(time) ?? false;
    /// <summary>
    /// Shows the date of the second before the end, so a service that ends at midnight shows the
    /// day before.
    /// </summary>
    public string GetEndDateStringApBoost() => Services?.vip_ap_boost?.GetEndDateString() ?? "";
    /// <summary>
    /// The amount that the server last reported; it does not depend on whether the boost still
    /// runs.
    /// </summary>
    public int GetApBoostRemainingPoint() => RemainingApBoostValue;

    public bool IsValidMaxSpeed(int time) => Services?.vip_max_speed?.IsValid(time) ?? false;

    public bool IsValidAutoReinforce(int time) => Services?.vip_auto_reinforce?.IsValid(time) ?? false;

    public bool IsValidDailyMissionBonus(int time) => Services?.vip_daily_mission_bonus?.IsValid(time) ?? false;
    public bool IsPreviousDayDailyMissionBonus(int time) => Services?.vip_daily_mission_bonus?.IsPreviousDay(time) ?? false;

    public bool IsValidHeadquartersBonus(int time) => Services?.vip_headquarters_bonus?.IsValid(time) ?? false;
    public bool IsPreviousDayHeadquartersBonus(int time) => Services?.vip_headquarters_bonus?.IsPreviousDay(time) ?? false;
    public bool IsLastDayHeadquartersBonus(int time) => Services?.vip_headquarters_bonus?.IsLastDay(time) ?? false;
    public string GetEndDateStringHeadquartersBonus() => Services?.vip_headquarters_bonus?.GetEndDateString() ?? "";
    /// <summary>
    /// Both times are 0 without the service.
    /// </summary>
    public (int Start, int End) GetStartEndTimeHeadquartersBonus() =>
        Services?.vip_headquarters_bonus is { } range ? (range.start_time, range.expiration_time) : default;

    public bool IsValidSortieBonus(int time) => Services?.vip_sortie_bonus?.IsValid(time) ?? false;
    public bool IsPreviousDaySortieBonus(int time) => Services?.vip_sortie_bonus?.IsPreviousDay(time) ?? false;
    public bool IsLastDaySortieBonus(int time) => Services?.vip_sortie_bonus?.IsLastDay(time) ?? false;
    public string GetEndDateStringSortieBonus() => Services?.vip_sortie_bonus?.GetEndDateString() ?? "";

    public bool IsValidOwnHelper(int time) => Services?.vip_self_friend?.IsValid(time) ?? false;
    /// <summary>
    /// 0 stands for no service, so check IsValidOwnHelper before showing it as a time.
    /// </summary>
    public int GetEndTimeOwnHelper() => Services?.vip_self_friend?.End ?? 0;
}
