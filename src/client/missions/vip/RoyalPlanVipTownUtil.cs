/*
 * Works out how the AP boost stands in a town and explains it in a dialog. InitVipTown must run
 * first: it takes the flags and the dialog's parent, and gives the button CreateVipDialogWindow as
 * its callback. The button calls that only when the boost can't be switched, and the dialog in
 * turn gets Close to call on its Ok.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>Looks after a town's VIP button, and explains the AP boost to who can't use it.</summary>
public sealed class RoyalPlanVipTownUtil
{
    RoyalPlanVipDetailDialog? _royalDialog;
    SceneObject? _dialogParent;

    public bool IsVipTerm { get; private set; }
    public bool IsVipLast { get; private set; }
    public bool IsVipPreviousDay { get; private set; }
    public int TimeInTown { get; private set; }

    public bool IsVip => IsVipTerm || IsVipPreviousDay;

    public bool IsDispWindow() => _royalDialog;

    public void InitVipTown(RoyalPlanVipButton? vipBadge, SceneObject? parent)
    {
        var (plans, now) = (DataManager.navigation, DataManager.getServerTime());
        var canBoost = !(SeqMap.isCoverOrMopupEventAreaStrict || SeqMap.isTimeAttackTown || SeqMap.isCasinoTown);
        (_dialogParent, TimeInTown) = (parent, now);
        // In a town where the boost can't be used all three flags are false, whatever plan the
        // player holds.
        IsVipTerm = canBoost && plans.IsValidApBoost(now);
        IsVipPreviousDay = canBoost && plans.IsPreviousDayApBoost(now);
        IsVipLast = canBoost && plans.IsLastDayApBoost(now);
        if (canBoost)
            vipBadge?.SetDispParamTown(IsVip, IsVipTerm, IsVipPreviousDay, IsVipLast, CreateVipDialogWindow);
        // Comes after the flags are handed over, because a button without them ignores SetEnable.
        vipBadge?.SetEnable(canBoost);
    }

    public void CreateVipDialogWindow()
    {
        // An earlier dialog goes first, so there is one at most and its reference is not lost.
        Close();
        var (message, term) = !IsVip || IsVipPreviousDay
            ? ($"持有VIP通行證時追加消耗AP，\n即可讓相對應的任務中一部分獎勵增加喔！\n{green}敵人掉落的寶箱內容物等會增加！{end}", $"{red}※踏破・大狩獵戰等一部分活動中無法使用\n※從購買隔天起可使用{end}")
            : DataManager.navigation.GetApBoostRemainingPoint() < 1
                ? ("今日分的AP BOOST格已用完！", $"{red}※BOOST格會於隔天0點追加\n※若未更新，請重新啟動應用程式{end}")
                : ("", "");
        _royalDialog = RoyalPlanVipDetailDialog.Create(_dialogParent);
        _royalDialog?.BringIn("AP BOOST", "", message, term, "VIP通行證詳情", daNavigation.VipPassHelpUrl, "chapter_03", Close);
    }

    void Close()
    {
        _royalDialog?.Dismiss(destroy: true);
        _royalDialog = null;
    }
}
