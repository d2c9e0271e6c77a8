/*
 * Joins the player's plans with the shop's offers to tell what can be bought and what has to be
 * announced. GetVipBonusShopInfo looks a plan up in the results of both Convert2Dictionary
 * overloads, and GetVipBonusAlertType compares the alert periods with what LocalSettings remembers
 * as shown. SetVipAlertInfo records that an alert was shown, and the Clear methods forget it.
 * Plans is not cached: each use builds the dictionary again from the navigation data.
 */
using static Veylorn.UtilLoginBonus.VipBonusType;

namespace Veylorn;

/// <summary>The VIP plans: which offer stands for each, whether it can be bought, and whether its end is to be told.</summary>
public static class UtilLoginBonus
{
    /// <summary>A trial is the number of its plan plus <see cref="TrialOffset"/>.</summary>
    public enum VipBonusType { NONE = 0, NORMAL = 1, PREMIUM = 2, VIP00 = 3, NORMAL_TRIAL = 101, VIP00_TRIAL = 103 }

    public enum VipAlertType { NONE, BEFORE_END_HIDDEN, BEFORE_END_DISPLAYED, AFTER_END_HIDDEN, AFTER_END_DISPLAYED }

    public enum VipPurchaseStatus { NONE, BUYABLE, LIMIT_OVERD, NOW_PURCHASED }

    public const int TrialOffset = 100;

    /// <summary>The most rewards that a plan's row may list.</summary>
    public const int ITEM_NUM_LIMIT = 10;

    public static readonly IReadOnlyList<VipBonusType> VipBonusTypeBaseTable = [NONE, NORMAL, PREMIUM, VIP00];
    /// <summary>
    /// Runs parallel to VipBonusTypeBaseTable: NORMAL, at index 1, has 30.
    /// </summary>
    public static readonly IReadOnlyList<int> VipBonusTypeSortPriorities = [0, 30, 20, 10];

    public static int VipBonusTypeBaseMax => VipBonusTypeBaseTable.Count;

    /// <summary>
    /// IsDefined turns away numbers without a name, such as 102: PREMIUM has no trial.
    /// </summary>
    public static bool IsEnableVipBonusType(VipBonusType type) => type != NONE && Enum.IsDefined(type);
    /// <summary>
    /// NORMAL_TRIAL is 101, and 101 % 100 = 1 is NORMAL; a base type gives itself.
    /// </summary>
    public static VipBonusType GetVipBonusTypeBase(VipBonusType type) => (VipBonusType)((int)type % TrialOffset);
    public static bool IsTrial(VipBonusType type) => (int)type >= TrialOffset;
    public static bool IsTrialBase(VipBonusType type) => type is NORMAL or VIP00;
    public static bool IsJoinRewardsRoyalPlan(VipBonusType type) => type is NORMAL or PREMIUM or NORMAL_TRIAL;

    static Dictionary<VipBonusType, VipLoginBonus> Plans => Convert2Dictionary(DataManager.navigation.data?.vip_bonus);

    /// <summary>
    /// A trial is looked up under its plan's type, and the entry's own trial flag tells which of
    /// the two it is.
    /// </summary>
    public static VipLoginBonus? GetVipLoginBonus(VipBonusType type) => Plans.GetValueOrDefault(GetVipBonusTypeBase(type));

    public static bool IsAnyVipBought() => VipBonusTypeBaseTable.Any(Plans.ContainsKey);

    /// <summary>The trial is offered in place of its plan: to who never had the plan, and while the trial has long to run.</summary>
    public static bool IsUsableTrial(VipBonusType type) =>
        IsEnableVipBonusType(type) && GetVipBonusTypeBase(type) is var plan && IsTrialBase(plan)
        && (!DataManager.navigation.IsBoughtVip(plan) || GetVipLoginBonus(plan) is { trial: true } running && running.IsEnoughLeft());

    /// <summary>By their kind; of two of a kind the later counts.</summary>
    public static Dictionary<VipBonusType, VipLoginBonus> Convert2Dictionary(VipLoginBonus?[]? plans)
    {
        var map = new Dictionary<VipBonusType, VipLoginBonus>();
        // Reversed because TryAdd keeps the first it meets: of two NORMAL entries the later is
        // stored, and the earlier is logged and dropped.
        foreach (var plan in Enumerable.Reverse(plans ?? []))
            if (plan is not null && plan.isValidBonusType() && !map.TryAdd(plan.bonus_type, plan))
                DebugUtils.LogError($"vipbonusに同じLoginBonusTypeの情報が入ってました : {plan.bonus_type}");
        return map;
    }

    /// <summary>The offer for each plan. A trial learns the price that it saves.</summary>
    public static Dictionary<VipBonusType, ShopItemDesc> Convert2Dictionary(ShopItemDesc?[]? items)
    {
        var map = new Dictionary<VipBonusType, ShopItemDesc>();
        var offers = Enumerable.Reverse(items ?? []).OfType<ShopItemDesc>().Where(static item => item.isValidBonusType()).ToList();
        foreach (var offer in offers)
        {
            var plan = GetVipBonusTypeBase(offer.login_bonus_type);
            // The offers are changed in place, so a price from an earlier call is cleared first.
            offer._originalPrice = 0;
            // Lets through either the trial or the plain offer of a plan. With NORMAL at 500 and
            // its trial at 100, a player who never bought the plan gets the trial, with 500 as
            // _originalPrice. Once it is bought, and no trial with enough time left is running,
            // the plain offer stands.
            if (offer.IsTrial() != IsUsableTrial(plan))
                continue;
            if (!map.TryAdd(plan, offer) && !IsTrialBase(plan))
                DebugUtils.LogError($"同じLoginBonusTypeの情報が入ってました : {plan}");
            if (offer.IsTrial())
                offer._originalPrice = offers.Find(plain => plain.login_bonus_type == plan)?.price ?? 0;
        }
        return map;
    }

    /// <summary>
    /// The type must be a base type, as the offers are keyed by those: NORMAL_TRIAL would give
    /// NONE.
    /// </summary>
    public static VipPurchaseStatus GetVipBonusShopInfo(VipBonusType type, out VipAlertType alert)
    {
        alert = VipAlertType.NONE;
        if (Convert2Dictionary(DataManager.shop.list).GetValueOrDefault(type) is not { } offer || !offer.enable())
            return VipPurchaseStatus.NONE;
        if (!Plans.TryGetValue(type, out var plan))
            return VipPurchaseStatus.BUYABLE;
        // Set before the checks below, so LIMIT_OVERD and NOW_PURCHASED can carry an alert as
        // well.
        alert = GetVipBonusAlertType(plan);
        if (DataManager.user.player?.CheckBirth() == true && !PanelCoinShop.CheckPurchaseWithoutCheckBirth(offer.price))
            return VipPurchaseStatus.LIMIT_OVERD;
        return plan.IsBuyable() ? VipPurchaseStatus.BUYABLE : VipPurchaseStatus.NOW_PURCHASED;
    }

    public static VipAlertType GetVipBonusAlertType(VipLoginBonus plan)
    {
        var shown = (VipAlertType)LocalSettings.GetInt(GetVipLoginContinueBonusAlertKey(plan.bonus_type));
        // The time after the end is tested first. A player told before the end has
        // BEFORE_END_DISPLAYED stored, which does not match here, so the alert after the end is
        // still due.
        if (plan.isInAfterEndAlertPeriod())
            return shown == VipAlertType.AFTER_END_DISPLAYED ? shown : VipAlertType.AFTER_END_HIDDEN;
        if (plan.isInBeforeEndAlertPeriod())
            return shown == VipAlertType.BEFORE_END_DISPLAYED ? shown : VipAlertType.BEFORE_END_HIDDEN;
        return VipAlertType.NONE;
    }

    /// <summary>
    /// A trial and its plan share one key: 101 and 1 both end in _1.
    /// </summary>
    public static string GetVipLoginContinueBonusAlertKey(VipBonusType type) => $"VipLoginContinueBonusAlert_{(int)GetVipBonusTypeBase(type)}";

    /// <summary>The player has been told.</summary>
    public static void SetVipAlertInfo(VipBonusType type, VipAlertType current)
    {
        // Only a state that is still to be shown can be turned into its shown counterpart;
        // anything else leaves the settings untouched.
        if (current is not (VipAlertType.BEFORE_END_HIDDEN or VipAlertType.AFTER_END_HIDDEN))
        {
            DebugUtils.LogError($"Invalid AlertType : {current}");
            return;
        }
        var shown = current == VipAlertType.BEFORE_END_HIDDEN ? VipAlertType.BEFORE_END_DISPLAYED : VipAlertType.AFTER_END_DISPLAYED;
        LocalSettings.Set(GetVipLoginContinueBonusAlertKey(type), (int)shown);
        LocalSettings.Save();
    }

    public static void ClearVipAlertInfo(VipBonusType type) => LocalSettings.Delete(GetVipLoginContinueBonusAlertKey(type));

    public static void ClearAllVipAlertInfo()
    {
        // The base types are enough, since trials have the same keys.
        foreach (var type in VipBonusTypeBaseTable)
            ClearVipAlertInfo(type);
    }

    public static string GetRestDaysString(int days)
    {
        // A negative number is logged but does not throw, and the result is then empty.
        if (days < 0)
            DebugUtils.LogError($"残り日数が不適切 : {days}");
        return days switch { < 0 => "", 0 => "本日最終日", _ => $"剩餘{days}天" };
    }
}
