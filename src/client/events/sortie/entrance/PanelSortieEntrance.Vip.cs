/*
 * Shows the state of the VIP pass on a button and explains it in a dialog. SetRoyalPlanVip derives
 * the flags from _entryTime, which must be set before, and hands CallRoyalPlanVipButton to the
 * button. That method later words the dialog from the same flags, so button and dialog agree.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

// What the VIP pass adds to a sortie.
public sealed partial class PanelSortieEntrance
{
    const string VipBonusText = "絆之大出擊後即會發生下述加成喔！\n[c][14F05A]報酬寶箱數量+3個！" + end;

    [Ui] RoyalPlanVipButton _royalPlanVipButton;

    RoyalPlanVipDetailDialog? _royalPlanVipDialog;
    bool _isVipJoin, _isSortieVipValid, _isVipLast, _vipPreviousDay;

    public bool IsShowRoyalPlanVipDialog => _royalPlanVipDialog;

    void SetRoyalPlanVip()
    {
        var plans = DataManager.navigation;
        (_isVipLast, _vipPreviousDay) = (plans.IsLastDaySortieBonus(_entryTime), plans.IsPreviousDaySortieBonus(_entryTime));
        _isSortieVipValid = plans.IsValidSortieBonus(_entryTime);
        // A pass whose bonus starts the next day counts as joined too, though it isn't valid yet.
        _isVipJoin = _isSortieVipValid || _vipPreviousDay;
        _royalPlanVipButton.SetDispParam(_isVipJoin, _isSortieVipValid, _vipPreviousDay, _isVipLast, plans.GetEndDateStringSortieBonus(), CallRoyalPlanVipButton);
        _royalPlanVipButton.SetEnable(true);
    }

    void CallRoyalPlanVipButton()
    {
        // A further press does nothing while the dialog stands.
        if (_royalPlanVipDialog)
            return;
        var dialog = RoyalPlanVipDetailDialog.Create(DialogAnchor);
        _royalPlanVipDialog = dialog;
        if (!dialog)
            return;
        PanelDepth.SetDepthToAllChildren(dialog.Object, DialogDepth);
        var state = !_isVipJoin ? "" : _isVipLast ? "VIP通行證最終日！" : "VIP通行證加入中！";
        // Without a pass the bonus text is led by a condition, the day before by "from tomorrow"
        // in red, and with a running bonus by nothing.
        var when = !_isVipJoin ? "VIP通行證加入時、\n" : _vipPreviousDay ? red + "明天開始" + end : "";
        var term = DataManager.navigation.data?.vip_service?.vip_sortie_bonus;
        dialog.BringIn("VIP加成獎勵～絆之大出擊～", state, when + VipBonusText, _entryTime, term?.start_time ?? 0, term?.expiration_time ?? 0,
            "VIP通行證相關詳情", daSortie.VipServiceSortieHelpUrl, "chapter_06", () => dialog.Dismiss(true));
    }
}
