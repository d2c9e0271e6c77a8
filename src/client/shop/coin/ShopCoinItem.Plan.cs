/*
 * Fills the parts of a row that only plans have: joining rewards, the daily gift, the renewal note
 * and the continuation gifts. Initialize calls SetLoginBonusInfo for login bonus items, and that
 * method picks the pieces by kind of plan. The prefabs differ in what they contain, so the widgets
 * are optional and a missing one is skipped.
 */
namespace Veylorn;

// What a plan's row tells beyond its price.
public sealed partial class ShopCoinItem
{
    const int IconsInOneLine = 5;

    [Ui(Optional = true)] Grid? _loginBonusItemGrid;
    [Ui(Optional = true)] Label? _loginBonusItemButtonLabel, _loginBonusDailyItemNumLabel, _loginBonusDailyTotalNumLabel, _loginBonusDailyExplainLabel;
    [Ui(Optional = true)] Label? _loginBonusDailyBonusItemNameLabel, _loginBonusRemarkLabel, _attentionLabel;
    [Ui(Optional = true)] CommonItemIcon? _loginBonusDailyItem;
    [Ui(Optional = true)] Sprite? _loginBonusPaidFreeSprite;
    [Ui(Optional = true)] SceneObject? _continueBonus;
    [Ui(Optional = true)] CommonItemIconExtend[]? _continueBonusItems;
    [Ui(Optional = true)] RoyalPlanVipInfoArea? _royalPlanVipInfoArea;

    /// <summary>
    /// Added on first use and found again afterwards, so the row's reward icons share one manager.
    /// </summary>
    CardResourceManager Pictures => Get<CardResourceManager>() ?? Object.Add<CardResourceManager>();

    void SetLoginBonusInfo(StoneShopInfo plan)
    {
        if (plan.IsVipPass())
            _royalPlanVipInfoArea?.SetShopInfo(plan);
        else if (UtilLoginBonus.IsJoinRewardsRoyalPlan(plan.login_bonus_type))
            ShowJoinRewards(plan.join_bonus_item_list);
        _loginBonusItemButtonLabel?.Text = plan.IsVipPass() ? $"{plan.price}中購買{plan.name}" : $"{plan.price}中加入{plan.name}";
        if (plan.login_bonus_item is { } daily)
            ShowDailyGift(daily, plan.login_bonus_days, verb: plan.IsVipPass() ? "購買" : "加入");
        // The price sentence appears for a trial whose OriginalPrice was filled in by CreateList.
        // A continuation offer replaces the whole text further down.
        _attentionLabel?.Text = "※沒有自動更新。" + (plan.IsTrial() && plan.OriginalPrice != "" ? "下次購買價格為" + plan.OriginalPrice : "");

        // Continuation gifts need a running plan of this type that shows its remaining days and is
        // inside the alert period before its end, as well as a gift list from the server.
        var isContinued = UtilLoginBonus.GetVipLoginBonus(plan.login_bonus_type) is { } running && running.IsShowLeftDays() && running.isInBeforeEndAlertPeriod()
            && plan.continue_bonus_item_list is not null;
        _continueBonus?.Active = isContinued;
        if (!isContinued)
        {
            // Nothing stands beside the button then.
            _btnItem.Object.LocalX = 0;
            _attentionLabel?.Object.LocalX = 0;
            return;
        }
        _attentionLabel?.Text = "※只有在持續期間內購買才能獲得持續獎勵";
        foreach (var (index, icon) in (_continueBonusItems ?? []).Index())
        {
            // Icons beyond the gifts are hidden: with two gifts and three icons, the one at index
            // 2 goes dark.
            icon.Object.Active = index < plan.continue_bonus_item_list!.Length;
            if (icon.Object.Active)
                icon.Initialize(plan.continue_bonus_item_list[index], cleared: false, Pictures, null, forceShowNum: true);
        }
    }

    void ShowJoinRewards(ItemDetail[]? rewards)
    {
        // A null, empty or overlong list is logged and nothing is drawn; the logged flag tells a
        // missing list from one of the wrong length.
        if (rewards is not { Length: > 0 and <= UtilLoginBonus.ITEM_NUM_LIMIT })
        {
            DebugUtils.LogError($"アイテム情報: {rewards is not null}");
            return;
        }
        if (!_loginBonusItemGrid)
            return;
        foreach (var reward in rewards)
            RoyalPlanShopItemIcon.Create(_loginBonusItemGrid.Object)?.InitializeEx(reward, cleared: false, Pictures);
        // Up to five rewards stay on one line. More are split over two with the longer line first:
        // 7 gives (7 + 1) / 2 = 4, so 4 and 3. Reposition has to follow, as it lays the icons out
        // by this value.
        _loginBonusItemGrid.PerLine = rewards.Length > IconsInOneLine ? (rewards.Length + 1) / 2 : rewards.Length;
        _loginBonusItemGrid.Reposition();
    }

    void ShowDailyGift(ItemDetail gift, int days, string verb)
    {
        var name = ItemTreasureBox.GetIconName(gift.type, gift.id, 0).itemName;
        // The total over the whole term: 50 a day for 30 days shows 1500.
        _loginBonusDailyTotalNumLabel?.Text = $"{gift.val * days}";
        _loginBonusDailyExplainLabel?.Text = $"{verb}隔天開始{days}天內登入獎勵追加{name}！";
        _loginBonusRemarkLabel?.Text = $"＊目前的方案天數{days}天會加算上去";
        _loginBonusDailyBonusItemNameLabel?.Text = name;
        _loginBonusDailyItemNumLabel?.Text = $"×{gift.val}";
        _loginBonusDailyItem?.Initialize(gift.type, gift.id, null, null, forceAssignIconName: gift.type == TreasureKind.stone);
        RoyalPlanShopItemIcon.SetIconBatch(_loginBonusPaidFreeSprite, gift.id, gift.type, gift.is_free);
    }
}
