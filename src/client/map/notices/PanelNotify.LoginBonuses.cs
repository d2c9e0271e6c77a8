/*
 * Shows the login bonuses of the day in turn, then goes through the plans' gifts, expiry notices
 * and shop offers. The show methods are run by their steps in Steps and move the queue on with
 * Next. The old and the ordinary bonus also set _bAfterLoginBonus, which makes the plans' step
 * due. That step is a coroutine, which waits for its own windows and calls Next once, after the
 * last plan.
 */
using static Veylorn.PanelCommonDialog;
using static Veylorn.UtilLoginBonus;

namespace Veylorn;

// The day's login bonuses, and the plans' gifts and reminders that follow them.
public sealed partial class PanelNotify
{
    /// <summary>
    /// Polled by VipBonusShopCoroutine and raised by OnCloseVipBonusShop. It is lowered before each
    /// shop opens, since one run may open several and an old true would end the wait at once.
    /// </summary>
    bool _onCloseVipBonusShop;

    static SessionClientData Shown => Session.clientData;

    void showCountdownLoginBonus()
    {
        Shown.countdown_loginbonus_done = true;
        if (PanelCountdownLoginBonus.Create(_nullLoginBonus) is not { } panel)
        {
            Next();
            return;
        }
        panel.Initialize(_cardResourceManager, ThenNext(panel.Object.Destroy));
        panel.BringIn(Session.countdown_login_bonus!);
    }

    void showOldLoginBonus()
    {
        _bAfterLoginBonus = true;
        var banner = Session.day_to_bonus is { } days
            ? new BannerItem("Bundle/Banner", "banner_LoginBonus01", new(540, 128), BannerPosition.Bottom, days)
            : new BannerItem("", "", new(540, 128), BannerPosition.Bottom);
        if (_commonDialog.Create() is { } dialog)
            dialog.SetCommonDialogWithBanner(WhileAlive<bool>(Close), TitleType.Prefab, LogInBonusTitlePrefab, Session.old_login_bonus!.text, banner, true, false);
        else
            Close(false);

        // Also called directly when no dialog could be made, so the bonus is marked as shown and
        // the queue moves on either way.
        void Close(bool _)
        {
            _commonDialog.Dismiss("SE_FIX");
            Session.setLoginBonusShown();
            Next();
        }
    }

    void showReturnLoginBonus()
    {
        // The step's test reads this flag. It is set before the panel is made, so the bonus counts
        // as shown whatever becomes of the panel.
        Shown.return_bonus_done = true;
        Open(PanelReturnLoginBonus.Create(_nullLoginBonus), panel => panel.Initialize(), _ => Next());
    }

    void showEventLoginBonus()
    {
        Shown.event_bonus_done = true;
        Open(PanelEventLoginBonus.Create(_nullLoginBonus), panel => panel.Initialize(), _ => Next());
    }

    void showLoginBonus()
    {
        Shown.login_bonus_done = _bAfterLoginBonus = true;
        Open(PanelLoginBonus.Create(_nullLoginBonus), panel => panel.Initialize(), _ => Next());
    }

    IEnumerator showVipLoginBonus()
    {
        // Passes come from the navigation data alone and the other plans from the session alone. A
        // null list counts as empty.
        var gifts = Convert2Dictionary((VipLoginBonus?[])
        [
            .. Session.vip_login_bonus_list?.Where(bonus => !bonus.IsVipPass()) ?? [],
            .. DataManager.navigation.data?.vip_bonus?.Where(bonus => bonus.IsVipPass()) ?? [],
        ]);
        yield return RequestShopItemCoroutine();
        var offers = Convert2Dictionary(DataManager.shop.list);
        foreach (var plan in VipBonusTypeBaseTable.Skip(1).Reverse())
        {
            var status = GetVipBonusShopInfo(plan, out var alert);
            if (gifts.GetValueOrDefault(plan) is { } gift && gift.IsShowLoginBonusStaging())
                yield return PresentVipGift(gift);
            // A gift is presented even for a plan without an offer; only the notices below need
            // one.
            if (!offers.TryGetValue(plan, out var offer))
                continue;
            if (alert == VipAlertType.AFTER_END_HIDDEN)
                yield return VipLoginBonusFinishDialog(offer.title, plan, alert);
            // The pattern takes both alerts together before &&, so either one opens the shop only
            // for a BUYABLE plan. AFTER_END_HIDDEN with BUYABLE brings the finish dialog and then
            // the shop, with another status the dialog alone.
            if (alert is VipAlertType.BEFORE_END_HIDDEN or VipAlertType.AFTER_END_HIDDEN && status == VipPurchaseStatus.BUYABLE)
                yield return VipBonusShopCoroutine(plan, alert);
        }
        Next();
    }

    IEnumerator RequestShopItemCoroutine()
    {
        var isAnswered = false;
        this.Request(DataManager.accessor.checkShopItem, _ => isAnswered = true);
        yield return Wait.For(() => isAnswered);
    }

    IEnumerator PresentVipGift(VipLoginBonus gift)
    {
        if (PanelGetItem.Create(_nullVipLoginBonus, PanelGetItem.Type.GetVipLoginBonusItem, isMultiple: false) is not { } effect)
            yield break;
        effect.InitEffect(gift.get_item!, $"{gift.bonus_name}每日特典獲得！ {GetRestDaysString(gift.days_left)}", _cardResourceManager);
        effect.SetEffect();
        yield return Wait.For(effect.IsEffectEnd);
        effect.DestroyEffect();
    }

    IEnumerator VipLoginBonusFinishDialog(string title, VipBonusType plan, VipAlertType alert)
    {
        SetVipAlertInfo(plan, alert);
        // The callback is empty because the coroutine waits for the dialog itself; a Next here
        // would move the queue on while plans are still left.
        Tell(title + "結束", () => { }, ok: "關閉");
        yield return Wait.For(() => !_commonDialog.IsOpen);
    }

    IEnumerator VipBonusShopCoroutine(VipBonusType plan, VipAlertType alert)
    {
        SetVipAlertInfo(plan, alert);
        if (Make<PanelCoinShop>("Shop/Null_CoinShop") is not { } shop)
            yield break;
        _onCloseVipBonusShop = false;
        shop.setCloseCallback(Object, nameof(OnCloseVipBonusShop));
        shop.BringIn(plan);
        yield return Wait.For(() => _onCloseVipBonusShop);
    }

    void OnCloseVipBonusShop(bool hasBought) => _onCloseVipBonusShop = true;
}
