/*
 * Carries a tapped product through its checks, the purchase and the closing message. Select checks
 * the sales term and the birth date, toBuy warns of a nearly full box, and ExecPurchase splits
 * trials from paid goods. Paid goods run in the Purchase coroutine, which polls the shared
 * purchase status and leaves the verdict to EndPurchase. TellAndLeave shows the last message and
 * closes the shop. _state and _commonDialog keep further taps out meanwhile.
 */
using static Veylorn.DialogConstants;
using static Veylorn.PresentCommonUtil;
using static Veylorn.PurchaseDelegate;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

// From the tap on a product to its receipt.
public sealed partial class PanelCoinShop
{
    StoneShopInfo Selected => _items[_selectedIdx];

    /// <summary>
    /// Only an explicit false sends the player to the age dialog; a trial skips it whatever the
    /// player's data says.
    /// </summary>
    public bool CheckBirth() => DataManager.user.player?.CheckBirth() != false || UtilLoginBonus.IsTrial(_bonusType);

    public void DispPurchaseLimit() => PanelCommonDialog.Ask(Object,
        $"{red}年齡認證錯誤{end}\n\n您已經達到目前年齡的使用金額上限\n已達限定額度，無法使用。\n\n每個月的使用額度是{red}13歲以下{end}是{red}5,000元{end}、\n{red}20歲以下{end}是{red}20,000元{end}。\n", ok: "是");

    void Select(int index)
    {
        if (_state != PanelState.Select || _commonDialog)
            return;
        _selectedIdx = index;
        Sfx.Play("SE_TOUCH");
        // EndPurchase reads this status even when the player declines before buying, so an earlier
        // purchase's result must not linger.
        ResetPurchaseStatus();
        if (!Selected.IsNowBuyableTerm())
            TellAndLeave("已逾購買期限\n無法購買。");
        else if (CheckBirth())
            toBuy();
        else
            _ageAttestation.setStart(GoOnIf(toBuy));
    }

    /// <summary>
    /// A no does not lead back to the list: EndPurchase shows its message and the shop closes.
    /// </summary>
    Action<bool> GoOnIf(Action next) => yes => (yes ? next : EndPurchase)();

    void toBuy()
    {
        if (!Selected.is_sale || !IsCloseToBoxSizeLimit(CheckBoxSizeType.Before_BuyStone))
        {
            ExecPurchase();
            return;
        }
        _commonDialog = ShowBoxOverflowWarning(GoOnIf(ExecPurchase), CheckBoxSizeType.Before_BuyStone, Object, overWebWindow: false);
    }

    void ExecPurchase()
    {
        // Paid goods start at once, while a trial asks first. A no to that question leaves _state
        // at Select, so the list can be used again.
        if (!Selected.IsTrial())
            StartRoutine(Purchase());
        else
            _commonDialog = PanelCommonDialog.Confirm(Object, "購入確認", $"{Selected.name}所需\n{Selected.price}確定購入嗎？", yes =>
            {
                if (yes)
                    TakeTrial();
            }, "購入", "否");
    }

    void TakeTrial()
    {
        UtilLoginBonus.ClearVipAlertInfo(_bonusType);
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.PurchaseVipLoginBonusTrial(result =>
        {
            SequenceManager.ShowProgressIcon(false);
            // The panel may have been destroyed before the answer came; the progress icon is
            // hidden either way.
            if (this)
                TellAndLeave(result == DP_RESULT.OK ? PURCHASE__BUYPRODUCT_SUCCESS : PURCHASE__BUYPRODUCT_FAIL, "SE_FIX");
        }, Selected.itemid);
    }

    IEnumerator Purchase()
    {
        // Outside Select, both a tap on a row and the back button are refused until the purchase
        // has ended.
        _state = PanelState.Purchasing;
        SequenceManager.ShowProgressIcon(true);
        Buy(Selected.itemid, $"{DataManager.session.uid ^ daShop.ObfuscateFixedValue}");
        if (Selected.isLoginBonusItem())
            UtilLoginBonus.ClearVipAlertInfo(_bonusType);
        yield return Wait.For(static () => GetPurchaseStatus() != ePurchaseStatus.Purchasing);
        // PurchasingWait means that transactions are still to be committed. The second wait ends
        // when none is left or when the store or the server reports an error, and EndPurchase
        // tells these apart.
        if (GetPurchaseStatus() == ePurchaseStatus.PurchasingWait)
        {
            ExecTransactionCommit();
            yield return Wait.For(static () => PurchasePlugin.isIAPError() || GetCommitingNum() < 1 || GetPurchaseStatus() == ePurchaseStatus.ServerError);
        }
        SequenceManager.ShowProgressIcon(false);
        EndPurchase();
    }

    void EndPurchase()
    {
        // The order matters: a server error or a success decides the message even if the store
        // plugin also holds an error.
        var message = GetPurchaseStatus() switch
        {
            ePurchaseStatus.ServerError => PURCHASE__TRANSACTION_ERROR_SERVER,
            ePurchaseStatus.Success => PURCHASE__BUYPRODUCT_SUCCESS,
            _ when PurchasePlugin.isIAPError() => string.Format(PURCHASE__TRANSACTION_ERROR_WITH_CODE_SHOP,
                PurchasePlugin.getIAPErrorCode(), PurchasePlugin.getIAPErrorCodeResponse(), PurchasePlugin.getIAPErrorTotal()),
            _ => PURCHASE__BUYPRODUCT_FAIL,
        };
        // Cleared only now, because the message above takes its codes from the plugin.
        PurchasePlugin.clearIAPError();
        if (!daShopItem.HaveStoreRewardProduct(PurchasePlugin.GetPurchaseItemConsumedProductIds()))
        {
            TellAndLeave(message);
            return;
        }
        _state = PanelState.EndPurchase;
        _commonDialog = PanelCommonDialog.Ask(Object, message, _ => TellAndLeave(PURCHASE__TRANSACTION_FINISH_STOREPOINT));
    }

    void TellAndLeave(string message, string sound = "SE_TOUCH")
    {
        _state = PanelState.EndPurchase;
        // This sets the list's validity to 0, so the next opening asks the server again instead of
        // using the held list.
        StoreCatalog.Expire();
        // Beside the shop, which may be gone before the dialog has closed.
        _commonDialog = PanelCommonDialog.Ask(Object.Parent!, message, _ => Dismiss(), okSound: sound);
    }
}
