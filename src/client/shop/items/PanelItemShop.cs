/*
 * Fetches and lists what stones can buy, with rows that lead to the stone shop, the plans and the
 * storage expansion. BringIn either reuses the current rows or starts Load, which clears them,
 * asks the store catalogue and then the server, and ends in CreateList. _isLoading keeps a second
 * load from starting meanwhile. _forceShopUpdate is static, so a purchase or another screen can
 * demand a reload without holding the panel; the next load uses it up.
 */
using static Veylorn.UtilLoginBonus;

namespace Veylorn;

/// <summary>One list of all that stones buy, below the ways to stones, plans and more room.</summary>
public sealed partial class PanelItemShop : Component
{
    const float ExpiryCheckSeconds = 0.2f;

    static bool _forceShopUpdate;

    [Ui] SceneObject _nullCommonWindow, _scrollBarObj;
    [Ui] Table _listTable;
    [Ui] ScrollView _scrollView;
    [Ui] ShopListDefaultItem _purchaseStone, _purchaseExpand;

    readonly List<ShopListItem> _itemObjList = [];
    readonly List<ShopListDefaultItem> _vipLoginBonusItemList = [];
    SceneObject _owner;
    PanelCoinShop? _coinShop;
    PanelStorageExpansionSelect? _panelStorageExpansion;
    PanelCommonDialog? _commonDialog, _cautionDialog, _confirmBuyDialog, _finishDialog;
    PanelWebDialog? _webDialog;
    shopStoneInfo.ItemType _itemIconType;
    bool _isLoading, _firstBringIn, _isSaleStone;
    float _updateTimer;

    public bool IsDispWindow => _commonDialog || _cautionDialog || _confirmBuyDialog || _finishDialog
        || _coinShop?.IsLive == true || _panelStorageExpansion || FirstDesc.IsShowFirstDesc();

    /// <summary>The lists are fetched when the tab is next shown, however young they are.</summary>
    public static void SetForceShopUpdate() => _forceShopUpdate = true;

    public void Initialize(SceneObject owner) => _owner = owner;

    public void BringIn()
    {
        if (_isLoading)
            return;
        // A load is needed on the first showing, on demand, once the server's list has expired, or
        // when the catalogue is out of date. Otherwise the rows stay and only the scroll position
        // is reset.
        if (!_firstBringIn || _forceShopUpdate || DataManager.getServerTime() >= DataManager.shop.validtime || !StoreCatalog.IsCurrent)
            StartRoutine(Load());
        else
            _scrollView.ResetPosition();
    }

    protected override void OnFrame()
    {
        if (_isLoading)
            return;
        // The countdowns are updated about every 0.2 seconds instead of on each frame.
        _updateTimer -= Time.Delta;
        if (_updateTimer >= 0)
            return;
        _updateTimer = ExpiryCheckSeconds;
        // TrueForAll stops at the first row that returns false. The rows after it miss this
        // update, which doesn't matter, since the reload replaces them all.
        if (_itemObjList.TrueForAll(static row => row.UpdateTimeLeft()))
            return;
        SetForceShopUpdate();
        BringIn();
    }

    IEnumerator Load()
    {
        // The demand is read before the flag is cleared. One that arrives during the load sets the
        // flag again and is kept for the next BringIn.
        var isForced = _forceShopUpdate;
        (_isLoading, _firstBringIn, _forceShopUpdate) = (true, true, false);
        _scrollBarObj.Active = _purchaseStone.Object.Active = _purchaseExpand.Object.Active = false;
        foreach (var row in _itemObjList.Concat<Component>(_vipLoginBonusItemList))
            row.Object.DestroyNow();
        // The lists are emptied along with the objects, or OnFrame would go on updating destroyed
        // rows.
        _itemObjList.Clear();
        _vipLoginBonusItemList.Clear();
        // A forced load also expires the stored list, so its old validity can't outlast the
        // demand.
        if (isForced)
            DataManager.shop.validtime = 0;

        SequenceManager.ShowProgressIcon(true);
        // The catalogue comes first because CreateList uses the sale flag and icon type found
        // there.
        yield return LoadPurchase(isForced);
        yield return LoadList();
    }

    /// <summary>While the store names no product, the stones' row stays as it was.</summary>
    IEnumerator LoadPurchase(bool force)
    {
        yield return StoreCatalog.WaitServerList(force);
        yield return StoreCatalog.WaitPurchase();
        // The pattern matches only a list with at least one product, which Max needs, as it throws
        // on an empty one. Trials don't count, and the highest type_num decides the icon.
        if (StoreCatalog.Products.Where(static row => !row.IsTrial()).ToList() is [_, ..] products)
            (_isSaleStone, _itemIconType) = (products.Exists(static row => row.is_sale), (shopStoneInfo.ItemType)products.Max(static row => row.type_num));
    }

    IEnumerator LoadList()
    {
        DP_RESULT? result = null;
        DataManager.accessor.checkShopItem(answer => result = answer);
        // The request answers through a callback, so the routine waits here until the result is
        // set.
        yield return Wait.For(() => result is not null);
        SequenceManager.FinishTransition();
        SequenceManager.ShowProgressIcon(false);
        _owner.Send("UpdatePlayerData");
        _owner.Send("AppearCharacter");
        // The loading state ends before the result is examined. If a failure left it set, BringIn
        // would refuse every later attempt.
        _isLoading = false;

        // Not modified counts as success: the list already held in DataManager.shop is then shown.
        if (result is not (DP_RESULT.OK or DP_RESULT.ERR_API_NOT_MODIFIED))
        {
            _commonDialog = PanelCommonDialog.Ask(_nullCommonWindow, "商店的情報無法取得。");
            yield break;
        }
        CreateList();
        // Comparing with false leaves out a missing player, for whom the call gives null, so the
        // guide appears only when the flag is known to be unset.
        if (DataManager.user.player?.CheckClientFlag((int)USER_FLAGS.READ_SHOP_GUIDE) == false)
            FirstDesc.ShowFirstDesc(null, eFirstDescID.SHOP_GUIDE, _nullCommonWindow, resetPosition: true);
    }

    void CreateList()
    {
        _purchaseStone.Object.Active = DataManager.gameinfo.settings?.purchase == true && DataManager.shop.purchase is not null;
        _purchaseStone.Initialize(_isSaleStone, _itemIconType);
        CreatePlanRows();
        _purchaseExpand.Object.Active = _scrollBarObj.Active = true;
        // Offers that belong to a plan are left out, because CreatePlanRows has already handled
        // them.
        foreach (var offer in (DataManager.shop.GetSortedList() ?? []).Where(static offer => offer.login_bonus_type == VipBonusType.NONE && offer.enable()))
        {
            var row = Resources.Instantiate<ShopListItem>("2D/Prefab/Shop/ShopListItem", _listTable.Object)!;
            row.Initialize(_itemObjList.Count, offer, Object);
            _itemObjList.Add(row);
        }
        // The table can be laid out only after the plan rows and the item rows are both in it.
        _listTable.Reposition();
        _scrollView.ResetPosition();
        _owner.Send("UpdateItemShopBadge");
    }

    void CreatePlanRows()
    {
        // Zip would silently drop the types beyond the shorter table, so on a mismatch an error is
        // logged and no plan row is made.
        if (VipBonusTypeBaseMax != VipBonusTypeSortPriorities.Count)
        {
            DebugUtils.LogError("ロイヤルプランの数とソートプライオリティテーブルの数が合っていません");
            return;
        }
        var offers = Convert2Dictionary(DataManager.shop.list);
        foreach (var (type, priority) in VipBonusTypeBaseTable.Zip(VipBonusTypeSortPriorities))
        {
            if (offers.GetValueOrDefault(type) is not { } offer || !offer.enable())
                continue;
            var row = Resources.Instantiate<ShopListDefaultItem>("2D/Prefab/Shop/Ver3/ShopVipItem", _listTable.Object)!;
            // Two digits make the names sort as the numbers do: 03 comes before 10, while a bare 3
            // would come after it.
            row.Object.Name = $"B_ShopVipItem{priority:D2}";
            row.InitializeViploginBonus(GetVipBonusShopInfo(type, out _), offer, GetVipLoginBonus(type), () => OnSelectVipLoginBonus(offer.login_bonus_type));
            _vipLoginBonusItemList.Add(row);
        }
    }

    void OnSelectStoneShop() => OnSelectVipLoginBonus(VipBonusType.NONE);

    void OnSelectVipLoginBonus(VipBonusType kind)
    {
        Sfx.Play("SE_TOUCH");
        // The coin shop is created on the first tap and used again afterwards; kind tells it what
        // to open with, NONE being the plain stone shop.
        if (!_coinShop)
            _coinShop = Resources.Instantiate<PanelCoinShop>("2D/Prefab/Shop/Null_CoinShop", _nullCommonWindow)!;
        _coinShop.setCloseCallback(Object, nameof(OnCloseStoneShop));
        _coinShop.BringIn(kind);
    }

    void OnCloseStoneShop(bool update)
    {
        // The lists are fetched again only if the coin shop reports a change.
        if (!update)
            return;
        SetForceShopUpdate();
        BringIn();
    }

    void OnSelectArcanaSlot()
    {
        Sfx.Play("SE_TOUCH");
        if (!_panelStorageExpansion)
            _panelStorageExpansion = Resources.Instantiate<PanelStorageExpansionSelect>(PanelStorageExpansionSelect.TemplatePath, _nullCommonWindow);
        _panelStorageExpansion?.ShowStorageExpansionDialog(hasAsked =>
        {
            // Forgetting the panel makes IsDispWindow stop counting it and the next tap create a
            // new one.
            _panelStorageExpansion = null;
            if (hasAsked)
                _owner.Send("UpdatePlayerData");
        });
    }

    void OnSelectDetail(string url)
    {
        Sfx.Play("SE_TOUCH");
        // While a web dialog is still up, a further tap opens no second one.
        if (!_webDialog)
            _webDialog = MapCommonUtil.CreateWeb(Object, "", DataAccessor.getWebURL2(url), null, alwaysHideGoBackButton: false);
    }
}
