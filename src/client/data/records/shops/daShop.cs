namespace Veylorn;

/// <summary>What the shops share, and when the VIP plan is suggested.</summary>
public static class daShop
{
    public const string ShowSuggestRoyalPlanPrefsName = "ShowSuggestRoyalPlan";
    public const string StoreBillingLibraryVersion = "7.0.0";

    const int SuggestionMinLevel = 5;

    public static int ObfuscateFixedValue => ServiceSettings.PurchaseAccountKey;
    public static string PaymentRuleUrl => ServiceSettings.PaymentRuleUrl;

    /// <summary>The plan is suggested again from the first day of the next month on.</summary>
    public static void SaveSuggestPlanDialogPrefs()
    {
        var today = DataManager.getDateTime(DataManager.getServerTime());
        var next = new DateTime(today.Year, today.Month, 1, 11, 0, 0).AddMonths(1);
        LocalSettings.Set(ShowSuggestRoyalPlanPrefsName, DataManager.GetUnixTimeByDateTime(next));
        LocalSettings.Save();
    }

    public static bool IsSuggestPlanDialogOpen() =>
        DataManager.user.player?.lv >= SuggestionMinLevel && DataManager.clientData.IsHome() && !UtilLoginBonus.IsAnyVipBought()
        && DataManager.getServerTime() >= LocalSettings.GetInt(ShowSuggestRoyalPlanPrefsName);
}
