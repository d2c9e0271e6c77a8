/*
 * Fills a row that opens another part of the shop instead of selling an item itself. Initialize
 * dresses the stones' row with its icon, sale text and plate, while InitializeViploginBonus fills
 * a plan's row from the offer, its purchase status and the plan the player has. The optional
 * fields differ between the two templates, so a row must be given only the method that fits it.
 */
using static Veylorn.UtilLoginBonus;

namespace Veylorn;

/// <summary>A row of the item shop that leads elsewhere: to stones, to more room, or to a plan.</summary>
public sealed class ShopListDefaultItem : Component
{
    /// <summary>A running plan's row grows by it, for the offer to go on below the text.</summary>
    const int RoomToRenew = 54;

    static readonly Color SalePlate = new(1, 0.4f, 0, 0.55f), PlainPlate = new(1, 1, 1, 0.1f);

    [Ui] Button _base;
    [Ui] Sprite _itemSprite;

    // Only the stones' row has the first, only a plan's the others.
    [Ui(Optional = true)] Sprite? _titleBase;
    [Ui(Optional = true)] SceneObject? _saleObj, _lockSprite, _nullPurchasing, _goOnceLimit;
    [Ui(Optional = true)] Picture? _itemTexture;
    [Ui(Optional = true)] Label? _saleText, _titleLabel, _explainLabel, _additionalLabel, _pricelLabel, _monthlyLimitLabel;
    [Ui(Optional = true)] Label? _goPriceReductionLabel, _restDateLabel, _onceLimitLabel;

    public void Initialize(bool sale, shopStoneInfo.ItemType itemType)
    {
        SetStoneShopItemIcon(itemType);
        SetSaleText(itemType);
        SetBaseDecoration(sale);
    }

    void SetStoneShopItemIcon(shopStoneInfo.ItemType itemType) =>
        _itemSprite.SpriteName = itemType == shopStoneInfo.ItemType.WithArcana ? "Shop_Icon_StoneCard01" : ItemTreasureBox._fairyStone;

    void SetSaleText(shopStoneInfo.ItemType itemType) =>
        _saleText?.Text = itemType == shopStoneInfo.ItemType.WithArcana ? "「期間限定聖靈卡組」到貨！" : "「期間限定商品」到貨！";

    /// <summary>
    /// An empty file name falls back to a stock icon.
    /// </summary>
    void SetRoyalPlanItemIcon(string fileName) => ShopListItem.ShowIcon(_itemSprite, _itemTexture!, fileName == "" ? "Icon_FukubukuroRed" : fileName);

    void SetBaseDecoration(bool sale)
    {
        _saleObj?.Active = sale;
        _titleBase?.Color = sale ? SalePlate : PlainPlate;
        _base.NormalSprite = sale ? "Main_Frame04_05" : "Main_Frame04_01";
        // The colour is refreshed after the new sprite is set.
        _base.UpdateColor();
    }

    /// <param name="plan">Null for one that the player doesn't have.</param>
    public void InitializeViploginBonus(VipPurchaseStatus status, ShopItemDesc offer, VipLoginBonus? plan, Action onTapCallback)
    {
        // For a missing plan the comparison with true gives false, so it counts as not running.
        var (isRunning, isBuyable, isOver) = (plan?.IsTimeLeft() == true, status == VipPurchaseStatus.BUYABLE, status == VipPurchaseStatus.LIMIT_OVERD);
        // A trial that can't be bought is treated like any other locked plan, without its trial
        // mark or old price.
        var isTrial = isBuyable && offer.IsTrial();
        // Assigning a new list replaces earlier handlers, so one tap runs just this callback.
        _base.Clicks = [onTapCallback];
        SetRoyalPlanItemIcon(offer.img);
        (_nullPurchasing!.Active, _lockSprite!.Active, _goOnceLimit!.Active) = (isRunning, !isBuyable, isTrial);
        (_titleLabel!.Text, _pricelLabel!.Text) = (offer.title, $"${offer.price:#,0}");
        (_monthlyLimitLabel!.Text, _explainLabel!.Text) = isOver ? ("已達課金上限，無法購買", "") : ("", offer.text);
        _onceLimitLabel!.Text = offer.login_bonus_type switch { VipBonusType.VIP00_TRIAL => "試用免費!", VipBonusType.NORMAL_TRIAL => "初次免費!", _ => "只限一次!" };
        // The former price shows only for a trial that has one: 1200 becomes $1,200, while 0
        // leaves the label empty.
        _goPriceReductionLabel!.Text = isTrial && offer._originalPrice > 0 ? $"${offer._originalPrice:#,0}" : "";
        _restDateLabel!.Text = isRunning ? plan!.GetRestTermString(DataManager.getServerTime()) : "";
        // Only a running plan that can be bought again needs the renewal text; all other rows keep
        // their height.
        if (!isBuyable || !isRunning)
            return;
        // The last-day notice needs exactly one day left, and passes don't get it.
        var lastCall = plan is { days_left: 1 } && !plan.IsVipPass() ? $"{WkitFontColorTag.red}【只到今天！】{WkitFontColorTag.end}" : "";
        var frame = _base.Get<Widget>()!;
        // The height is added to, not set, so this method may run only once per row; a second call
        // would make it 108 taller. PanelItemShop creates new rows on each load.
        frame.Height += RoomToRenew;
        // The collider is fitted after the frame has grown, so that the added part takes taps as
        // well.
        _base.Get<Collider>()!.Cover(frame);
        _additionalLabel!.Object.Active = true;
        _additionalLabel.Text = $"※目前的方案日數會加上{offer.login_bonus_days}天\n{lastCall}現在購買可以獲得持續獎勵！";
    }
}
