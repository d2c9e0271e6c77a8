/*
 * Carries a purchase through its steps: a box check in OnSelectItem, the number in AskCount, the
 * cost and confirmation in OnDecideNum, and the server's answer in OnPurchased. AskCount stores
 * the offer in _currentItem, and the later steps read it from there. Cancelling at any step ends
 * the purchase without a request.
 */
using static Veylorn.PresentCommonUtil;

namespace Veylorn;

// From the tap on an offer to the server's answer.
public sealed partial class PanelItemShop
{
    const int _BENEFIT_ITEM_ID = -100, MostAtOnce = 10, DrumX = -70;
    const string Green = "[c][009900]";

    DrumRoll? _drumRoll;
    ShopItemDesc _currentItem;

    public bool IsDispDrumroll => _drumRoll;

    void OnSelectItem(ShopItemDesc item)
    {
        Sfx.Play("SE_TOUCH");
        var isBenefit = item.goods_id == _BENEFIT_ITEM_ID;
        var check = isBenefit ? CheckBoxSizeType.Before_BenefitGet : CheckBoxSizeType.Before_BuyItem;
        // The box matters only for benefits and for items that are delivered to it; other offers
        // go straight to the choice of number.
        if (!(isBenefit || item.to_present_box) || !IsCloseToBoxSizeLimit(check))
        {
            AskCount(item);
            return;
        }
        _cautionDialog = ShowBoxOverflowWarning(yes =>
        {
            if (yes)
                AskCount(item);
        }, check, _nullCommonWindow, overWebWindow: false);
    }

    void AskCount(ShopItemDesc item)
    {
        // A limit below 1 allows up to 10 at once. With a limit of 5 and 3 bought, 2 remain; with
        // all 5 bought, only the entry for not buying is left.
        var most = item.limit < 1 ? MostAtOnce : Math.Max(0, item.limit - item.bought);
        var drum = _drumRoll = Resources.Instantiate<DrumRoll>("2D/Prefab/Common/Panel_DrumRoll", _nullCommonWindow)!;
        (drum.Object.LocalX, _currentItem) = (DrumX, item);
        // The entry for not buying sits at index 0, so each index equals the number to buy. A null
        // choice counts as 0 too.
        drum.Initialize(["不購買", .. Enumerable.Range(1, most).Select(static count => $"{count}個購買")], 0, choice =>
        {
            drum.Dismiss(destroy: true);
            OnDecideNum(choice?.GetIndex() ?? 0);
        });
        drum.BringIn();
    }

    void OnDecideNum(int count)
    {
        Sfx.Play(count > 0 ? "SE_TOUCH" : "SE_CANCEL");
        if (count == 0)
            return;
        var cost = count * _currentItem.price;
        // Three at a price of 5 need 15 stones; having exactly 15 is enough.
        if (DataManager.user.player!.soulStone < cost)
        {
            _commonDialog = PanelCommonDialog.Caution(_nullCommonWindow, daItem.StoneName + "不足");
            return;
        }
        var question = $"使用{daItem.StoneName}{cost}個\n{Green}{_currentItem.title}{WkitFontColorTag.end}\n{Green}{count}個 {WkitFontColorTag.end}。\n\n確定嗎？";
        _confirmBuyDialog = PanelCommonDialog.Confirm(_nullCommonWindow, "", question, yes =>
        {
            if (!yes)
                return;
            SequenceManager.ShowProgressIcon(true);
            DataManager.accessor.purchaseShopItem(result => OnPurchased(result, count), _currentItem.goods_id, count);
        }, "購入", "取消");
        _confirmBuyDialog.SetASCTButtonDefaultCallback(_currentItem.start, _currentItem.end, null);
    }

    void OnPurchased(DP_RESULT result, int count)
    {
        SequenceManager.ShowProgressIcon(false);
        if (!this)
            return;
        // The local count goes up only on success, so the next AskCount offers the right
        // remainder.
        if (result == DP_RESULT.OK)
            _currentItem.bought += count;
        _finishDialog = PanelCommonDialog.Ask(_nullCommonWindow, result switch
        {
            DP_RESULT.OK => "購買完成",
            DP_RESULT.ERR_SHOP_NOT_SELL => "現在沒有販售\n無法購入",
            DP_RESULT.ERR_SHOP_OVER_LIMIT => "販售數已達上限\n無法購入",
            _ => "因發生錯誤\n無法購入",
        }, title: "確認", titleType: PanelCommonDialog.TitleType.CommonBase);
        _owner.Send("UpdatePlayerData");
        // A limited offer forces a fresh fetch, after a failure as well. For an offer with limit
        // -1, BringIn may merely scroll back to the top.
        if (_currentItem.limit != -1)
            SetForceShopUpdate();
        BringIn();
    }
}
