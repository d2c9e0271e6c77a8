/*
 * Shows the balloon with the daily coins in the home room and claims them from the server.
 * DispBalloonDailyItem creates the balloon on demand and picks its state from the home data;
 * OnTouchDailyItemReceive sends the request, and its callback shows either the coins received or
 * an error. Both work on the one balloon field, so nothing can be claimed until the balloon
 * exists.
 */
using System.Numerics;
using static Veylorn.DailyItemObject;
using static Veylorn.HeadquartersManager;

namespace Veylorn;

// The balloon over the notice board, which offers the day's coins.
public sealed partial class InteriorManager
{
    const int _dailyItemQuestNum = 3, BonusCharaId = 20002, DayChanged = 4205;

    readonly Vector3 _boardPosition = new(7.58f, 2.25f, 0);
    DailyItemObject? _uiBalloonDailyItem;

    static HeadquartersHome Home => DataManager.headquarters.home;
    static bool IsVip => HeadquartersManager.Instance is { IsVipTerm: true };
    /// <summary>
    /// With a configured factor of 2, 10 coins are shown as 20; outside the VIP term the factor 1
    /// changes nothing.
    /// </summary>
    static int CoinFactor => IsVip ? DataManager.config.vip_hq_dailycoin : 1;

    public void EnableBalloonDailyItem(bool show) => _uiBalloonDailyItem?.Object.Active = show;
    public bool GetEnableBalloonDailyItem() => _uiBalloonDailyItem is { Object.IsLive: true };

    public void DispBalloonDailyItem()
    {
        if (!_uiBalloonDailyItem)
        {
            _uiBalloonDailyItem = Resources.Instantiate<DailyItemObject>("2D/Prefab/Headquarters/Btn_Balloon_DailyItem", HeadquartersManager.Instance?.NullMainPanel);
            _uiBalloonDailyItem?.init();
        }
        if (_uiBalloonDailyItem is not { } balloon)
            return;
        // The order decides: the balloon's own flag hides it before the home data is asked, then a
        // spent entitlement shows Received, and only then do the quests choose between Receive and
        // Unachieved.
        balloon.RequestDispEnable(
            balloon.IsReceivedDailyItem ? DailyItemType.AllHide
            : !balloon.checkDailyItemEntitlement_Already(Home) ? DailyItemType.Received
            : CheckDailyItemEntitlement_Quest(Home) ? DailyItemType.Receive : DailyItemType.Unachieved);
        balloon.SetDailyQuestNum(_dailyItemQuestNum - Home.quest_clear_cnt);
        balloon.SetDailyItemNum(Home.daily_coin_num * CoinFactor, IsVip);
        UpdateBalloonDailyItem();
    }

    public void OnTouchDailyItemReceive()
    {
        if (HeadquartersManager.Instance is not { } manager || manager.GetNowModeHeadquarters() != ModeHeadquarters.Normal || !checkDailyItemEntitlement())
            return;
        Sfx.Play("SE_FIX");
        SequenceManager.ShowProgressIcon(true);
        // Leaving Normal mode makes the guard above reject further touches until the reply
        // restores it.
        manager.ChangeMode(ModeHeadquarters.DailyItem);
        DataManager.headquarters.UpdateRequest = true;
        DataManager.accessor.ReceiveHeadquartersDailyItem((result, bonus) =>
        {
            SequenceManager.ShowProgressIcon(false);
            // The reply comes later, when the screen may be gone, so both are checked again.
            if (!manager || _uiBalloonDailyItem is not { } balloon)
                return;
            if (result == DP_RESULT.OK)
                ShowReceived(balloon, bonus);
            else
            {
                balloon.RequestDispEnable(DailyItemType.AllHide);
                var text = (int)result == DayChanged ? "日付が変わりました\nホーム画面に移動します" : "因伺服器發生錯誤將返回主畫面";
                manager.CreateErrorDialog(text, static () => SeqHeadquarters.Instance?.ErrorForceEnd());
            }
            manager.ChangeMode(ModeHeadquarters.Normal);
        });
    }

    static void ShowReceived(DailyItemObject balloon, int bonus)
    {
        balloon.SetDailyItemNum(Home.daily_coin_num * CoinFactor, IsVip);
        if (bonus > 0)
            balloon.SetFinalItemNum(bonus * CoinFactor, IsVip);
        balloon.RequestDispEnable(DailyItemType.ReceiveGet, bonus > 0, BonusCharaId);
        // The next DispBalloonDailyItem reads this flag and picks AllHide.
        balloon.IsReceivedDailyItem = true;
    }

    /// <summary>
    /// Without a balloon the comparison with true gives false, so no request goes out.
    /// </summary>
    bool checkDailyItemEntitlement() => CheckDailyItemEntitlement_Quest(Home) && _uiBalloonDailyItem?.checkDailyItemEntitlement_Already(Home) == true;

    void UpdateBalloonDailyItem()
    {
        // The depth of the projected point is dropped, which keeps the balloon in its parent's
        // plane.
        if (GetEnableBalloonDailyItem() && HeadquartersManager.Instance is { } manager)
            _uiBalloonDailyItem!.Object.LocalPosition = manager.GetScreenPosition(_boardPosition) with { Z = 0 };
    }
}
