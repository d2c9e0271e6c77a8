/*
 * Sells the chosen piece and keeps its offer up to date. A tap on the submit button leads through
 * an optional box warning and a confirmation to PurchaseInterior, which checks the condition again
 * and asks the server. TellBought or DealPurchaseError then reports the answer.
 * DisplayInteriorInfo decides whether buying is possible at all, and OnFrame redraws when the
 * number of ended offers changes. Each entry here must carry shopInfo, which the code reads
 * without a null check.
 */
using static Veylorn.PresentCommonUtil;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>Sells furniture for interior coins. Each piece lets the headquarters grow.</summary>
public sealed class PanelInteriorShop : PanelInteriorBase
{
    const int Coin = (int)ItemCode.INTERIOR_COIN, ConditionProgressMinSpriteWidth = 26, ConditionProgressMaxSpriteWidth = 604;
    const string ConditionProgressClearedSpriteName = "Main_Gauge01_Bar01", ConditionProgressDefaultSpriteName = "Main_Gauge01_Bar02";
    const float EndCheckSeconds = 0.2f;

    [Ui] Label _headquarterLvLable, _headquarterNextGrowthPtLable, _growthPtLable, _timeLimitLable, _conditionLable, _conditionProgressLable;
    [Ui] Label _needInteriorCoinLable, _currentInteriorCoinLable;
    [Ui(Optional = true)] Label[]? _headquarterLvLables;
    [Ui] SceneObject _nullRankUpMark, _nullCondition, _nullConditionCleaMark;
    [Ui] Sprite _conditionProgressSprite;

    PanelHeadquartersRankUp? _rankUpDialog;
    float _timer;
    int _endedOffers;
    /// <summary>As they were before the last purchase.</summary>
    int _preRank, _preDailyCoin;

    public override bool IsDisplayDialog => base.IsDisplayDialog || _rankUpDialog;

    static HeadquartersHome Home => DataManager.headquarters.home;

    protected override void OnFrame()
    {
        // The timer starts at zero, so the first frame already checks; after that a check comes
        // about every 0.2 seconds.
        _timer -= Time.Delta;
        if (_timer <= 0)
            UpdateTimeOut();
    }

    void UpdateTimeOut()
    {
        (_timer, var before, _endedOffers) = (EndCheckSeconds, _endedOffers, Entries.Count(static entry => entry.isTimeOut));
        // The right side of the assignment above is read before anything is stored, so before
        // holds the old count. Going from 2 ended offers to 3 redraws once, and an unchanged count
        // costs no redraw.
        if (_endedOffers != before)
            UpdateGroupLineupDisplay();
    }

    protected override void DisplayInteriorInfo(InteriorEntry entry)
    {
        base.DisplayInteriorInfo(entry);
        // Without a player the balance counts as 0, which leaves any offer with a price out of
        // reach.
        var (offer, coins, unit) = (entry.shopInfo!, DataManager.user.player?.GetItemNum(Coin) ?? 0, DataManager.item.GetUnit(Coin));
        _headquarterLvLable.Text = $"{Home.Rank:N0}";
        // The plain level label is the fallback, shown only when DecideRankGradeLabel returns
        // false.
        _headquarterLvLable.Object.Active = !HeadquartersRankInfo.DecideRankGradeLabel(_headquarterLvLables ?? []);
        (_headquarterNextGrowthPtLable.Text, _growthPtLable.Text) = ($"{Home.NextGrowthPoint:N0}pt", $"{entry.Info.growth_pt:N0}pt");
        (_nullRankUpMark.Active, _nullCondition.Active) = (entry.RaisesRank, offer.condition != "none");
        // The end time appears only for a running timed offer without a condition; otherwise the
        // label is emptied, so no text from the last piece is left.
        _timeLimitLable.Text = !_nullCondition.Active && entry is { IsTimed: true, isTimeOut: false } ? DataManager.getTimeString(offer.end, showSecond: false) + "為止" : "";
        (_needInteriorCoinLable.Text, _currentInteriorCoinLable.Text) = ($"{offer.price:N0}{unit}", RedIf(coins < offer.price, coins) + unit);
        // ShowCondition stands first because it also fills the condition's labels and gauge.
        // Behind a failed price test it would be skipped, and the last piece's progress would
        // remain.
        _submitButton.IsEnabled = ShowCondition(offer) && coins >= offer.price && entry.isAvailable;
    }

    /// <returns>Whether it is met.</returns>
    bool ShowCondition(HeadquartersInteriorShop offer)
    {
        var isMet = DataManager.userRecord.IsConditionClear(offer, out var description, out var achieved, out var goal, out _);
        // Math.Max keeps a goal of 0 from dividing by zero, and a met condition fills the gauge
        // whatever the numbers say.
        var share = isMet ? 1 : (float)achieved / Math.Max(1, goal);
        (_conditionLable.Text, _conditionProgressLable.Text, _nullConditionCleaMark.Active) = (description, $"達成度：{achieved:N0}/{goal:N0}", isMet);
        _conditionProgressSprite.Object.Active = share > 0;
        _conditionProgressSprite.SpriteName = isMet ? ConditionProgressClearedSpriteName : ConditionProgressDefaultSpriteName;
        // The width runs from 26 to 604. Half done gives 26 + 0.5 × 578 = 315. At a share of 0 the
        // sprite is hidden above, as the minimum width would still show a stub.
        _conditionProgressSprite.Width = ConditionProgressMinSpriteWidth + (int)(share * (ConditionProgressMaxSpriteWidth - ConditionProgressMinSpriteWidth));
        return isMet;
    }

    void OnTouchSubmit()
    {
        if (!IsActive || _selectedInteriorInfo is not { } entry)
            return;
        Sfx.Play("SE_FIX");
        // Only a purchase that raises the rank can bring up the box warning; any other goes
        // straight to the confirmation.
        if (!entry.RaisesRank || !IsCloseToBoxSizeLimit(CheckBoxSizeType.Before_BuyInterior))
        {
            PurchaseConfirm(entry);
            return;
        }
        _commonDialog = ShowBoxOverflowWarning(yes =>
        {
            if (yes)
                PurchaseConfirm(entry);
        }, CheckBoxSizeType.Before_BuyInterior, _nullCommonDialog, overWebWindow: false);
    }

    static string NameOf(InteriorEntry entry) => $"{red}{entry.Group.name}・{entry.Info.name}{end}";

    void PurchaseConfirm(InteriorEntry entry) => _commonDialog = PanelCommonDialog.Confirm(_nullCommonDialog, "室內裝飾品購買確認", NameOf(entry) + "\n確定要購買嗎？", yes =>
    {
        if (yes)
            PurchaseInterior(entry);
    }, "購入", "放棄");

    void PurchaseInterior(InteriorEntry entry)
    {
        // Time has passed in the dialogs since the button was enabled, so the condition is tested
        // once more before the request goes out.
        if (!ShowCondition(entry.shopInfo!))
        {
            _submitButton.IsEnabled = false;
            DealPurchaseError(DP_RESULT.ERR_INTERIORSHOP_CONDITION_UNREACHED);
            return;
        }
        (var raisesRank, _preRank, _preDailyCoin) = (entry.RaisesRank, Home.Rank, Home.daily_coin_num);
        // The rank, the daily coins and whether the rank will rise are kept above, before the
        // request, because the rank-up dialog needs the old values and Home may have changed by
        // the time of the answer.
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.ExchangeInteriorShopItem(result =>
        {
            // The progress icon goes away even if the panel was destroyed meanwhile. Only the
            // dialogs depend on the panel.
            SequenceManager.ShowProgressIcon(false);
            if (this && result == DP_RESULT.OK)
                TellBought(entry, raisesRank);
            else if (this)
                DealPurchaseError(result);
        }, entry.shopInfo!, 1);
    }

    void TellBought(InteriorEntry entry, bool isRankUp)
    {
        var growth = entry.Info.growth_pt > 0 ? $"\n\n獲得總部pt{red}{entry.Info.growth_pt:N0}pt{end}" : "";
        // The callback ignores which way the dialog was closed, so the follow-up runs for any
        // answer it passes.
        _commonDialog = PanelCommonDialog.Ask(_nullCommonDialog, $"{NameOf(entry)}\n購買完成！{growth}", _ =>
        {
            if (isRankUp)
            {
                _rankUpDialog = Resources.Instantiate<PanelHeadquartersRankUp>("2D/Prefab/Headquarters/Interior/Panel_Headquarters_RankUp", _nullCommonDialog);
                _rankUpDialog?.SetInfo(_preRank, _preDailyCoin);
            }
            HeadquartersManager.Instance?.SetHeadquartersRank();
            // The window reloads the list of owned pieces and the tab marks. The shop's own rows
            // are then redrawn in place, so a piece that has just sold out moves to the end only
            // when the list is next built.
            _window.UpdateInteriorTableInfo();
            UpdateGroupLineupDisplay();
        }, okSound: "SE_FIX", closeAnywhere: true);
    }

    /// <summary>
    /// Two codes mean that the item is gone and ask for a restart. All others, an unmet condition
    /// included, get the general message.
    /// </summary>
    void DealPurchaseError(DP_RESULT result) => _commonDialog = PanelCommonDialog.Ask(_nullCommonDialog,
        result is DP_RESULT.ERR_INTERIORSHOP_NOT_EXIST_SHOP_ITEM or DP_RESULT.ERR_INTERIOR_NOT_EXIST_INTERIOR_ID
            ? $"由於此商品的內容更新，購買過程已中止。\n請重新啟動遊戲後再嘗試一次。\n{red}※亦有可能發生此商品已停止販售的情況，請見諒。{end}"
            : "無法成功購入商品。", closeAnywhere: true);
}
