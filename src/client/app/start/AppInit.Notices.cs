/*
 * Sets the device's notices for full recovery, finished searches and ending plans. OnPause and
 * OnQuit call ManageRecoverNotification, which withdraws the old notices and sets those that the
 * player's options allow; the start and the return to the game only withdraw them. Times are
 * handed down as server time in seconds, and SetLocalNotification turns them into a delay. A
 * notice can be withdrawn only by the number it was set with, so setting and clearing must agree
 * on the numbers.
 */
namespace Veylorn;

// What the player is told while the game is not in sight.
public sealed partial class AppInit
{
    /// <summary>The numbers of the notices. That of a VIP plan is added to the last one.</summary>
    enum RecoverNotify { AP_FULL = 105, SOUL_FULL, BRAVE_FULL, SEARCH_RESULT_01, SEARCH_RESULT_02, SEARCH_RESULT_03, VIP_PURCHASE = 1000 }

    /// <summary>
    /// Matches the three SEARCH_RESULT numbers, 108 to 110. A fourth search would get 111, which
    /// ClearRecoverNotification does not reach.
    /// </summary>
    const int MostSearches = 3;

    /// <summary>
    /// The delay is the distance from the server's present time, so a wrong clock on the device
    /// does no harm: 1000 at server time 400 means 600 seconds from now.
    /// </summary>
    static void SetLocalNotification(int refillTime, string message, int notificationId) =>
        NativePlugin.Platform.Notify(notificationId, "Brasswyn", message, TimeSpan.FromSeconds(refillTime - DataManager.getServerTime()));

    static void ClearRecoverNotification()
    {
        // Counts through the numbers 105 to 110, so these members must stay consecutive.
        for (var id = RecoverNotify.AP_FULL; id <= RecoverNotify.SEARCH_RESULT_03; id++)
            NativePlugin.Platform.CancelNotice((int)id);
        // Goes through the defined types rather than the player's plans, so the notice of a plan
        // that has since left the list is withdrawn too.
        foreach (var plan in Enum.GetValues<UtilLoginBonus.VipBonusType>())
            NativePlugin.Platform.CancelNotice((int)RecoverNotify.VIP_PURCHASE + (int)plan);
    }

    /// <summary>
    /// VIP_PURCHASE must stand above the &gt;= arm, because 1000 satisfies that one as well. The
    /// addIndex keeps notices of the same kind apart.
    /// </summary>
    static void SetRecoverNotification(int refillTime, RecoverNotify mode, string text = "", int addIndex = 0) =>
        SetLocalNotification(refillTime, mode switch
        {
            RecoverNotify.SOUL_FULL => daRaid.RaidStaminaName + "全回復囉！\n立刻挑戰魔神討伐吧！",
            RecoverNotify.BRAVE_FULL => "勇氣值已經全部回復囉！\n立刻就挑戰討伐戰吧！",
            RecoverNotify.VIP_PURCHASE => $"<{text}加入期間結束>{text}每日特典領取期間結束",
            >= RecoverNotify.SEARCH_RESULT_01 => $"探索結束，{text}已經歸隊！",
            _ => "ＡＰ完全回復囉！\n立刻繼續任務吧！",
        }, (int)mode + addIndex);

    static void ManageRecoverNotification()
    {
        // The pattern fails for a missing player as well as for one who has asked to have the
        // account deleted.
        if (DataManager.user.player is not { RequestedAccountDeleteFlag: false } player)
            return;
        // Comes before the options are read, so that one switched off since leaves no old notice
        // behind.
        ClearRecoverNotification();
        if (player.CheckOptionFlag((int)OPTION_FLAGS.NOTIFY_FULL_RECOVER))
            NotifyRecovery(player);
        if (player.CheckOptionFlag((int)OPTION_FLAGS.NOTIFY_SEARCH_FINISH))
            NotifySearches(player);
        if (player.CheckOptionFlag((int)OPTION_FLAGS.NOTIFY_VIP_PURCHASE))
            NotifyPlans();
    }

    static void NotifyRecovery(PlayerInfo player)
    {
        var now = DataManager.getServerTime();
        if (player.stmRefillTime > now)
            SetRecoverNotification(player.stmRefillTime, RecoverNotify.AP_FULL);
        // Soul that is full only after the raid has closed is of no use. Without a raid the
        // comparison with null is false, and no notice is set.
        if (player.pwrRefillTime > now && player.pwrRefillTime < DataManager.gameinfo.raid?.close)
            SetRecoverNotification(player.pwrRefillTime, RecoverNotify.SOUL_FULL);
        // Needs an event that is still running when the courage is full; a missing event list
        // counts as none.
        if (DataManager.conquest is { data.cmdRefillTime: var brave } conquest && brave > now && conquest.isConquestPlayable()
            && DataManager.gameinfo.subjugation?.Any(e => e.event_end > brave) == true)
            SetRecoverNotification(brave, RecoverNotify.BRAVE_FULL);
    }

    static void NotifySearches(PlayerInfo player)
    {
        var searches = DataManager.search.explorer_list ?? [];
        // An empty or finished place is passed over but keeps its index: the third search has
        // number 110 even when the first two are missing.
        for (var i = 0; i < Math.Min(searches.Length, MostSearches); i++)
            if (searches[i] is { } search && search.end_time > DataManager.getServerTime() && search.card_idx > 0
                && player.GetCardInfoByIndex(search.card_idx) is { } card)
                SetRecoverNotification(search.end_time, RecoverNotify.SEARCH_RESULT_01, card.cacheCharaParameter?.name ?? "", i);
    }

    /// <summary>At a quarter past noon of a plan's last day.</summary>
    static void NotifyPlans()
    {
        var now = DataManager.getServerTime();
        var today = DataManager.getDateTime(now);
        foreach (var plan in DataManager.navigation.data?.vip_bonus ?? [])
            if (plan is not null && UtilLoginBonus.IsEnableVipBonusType(plan.bonus_type) && !plan.IsVipPass() && !plan.IsUnderDayLeft(1))
            {
                // With two days left at 20:00 on the 10th, this is 12:15 on the 12th, 144900
                // seconds away.
                var end = today.Date.AddDays(plan.days_left).Add(new(12, 15, 0));
                SetRecoverNotification(now + (int)(end - today).TotalSeconds, RecoverNotify.VIP_PURCHASE, plan.bonus_name, (int)plan.bonus_type);
            }
    }
}
