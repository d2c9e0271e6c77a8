/*
 * Builds a tab for each kind of points and shows the web page of the chosen one in a single shared
 * PanelRingShop. Initialize has to come first, as it creates both the tabs and the page; BringIn
 * then opens the tab of a point type. Messages from the page are passed on to the owning scene.
 */
namespace Veylorn;

/// <summary>The exchange's tabs, over the page of the chosen one.</summary>
public sealed class PanelExchangeListBase : Component
{
    /// <summary>
    /// One or two tabs are 300 wide each; three share the room at 680 / 3 = 226. The divisor is at
    /// least 1, so an empty shop list doesn't divide by zero.
    /// </summary>
    const int DefaultXSize = 300, TabRoom = 680;

    [Ui] Grid _tabTable;
    [Ui] Sprite _base;

    readonly List<ExchangeToggleTab> _tabList = [];
    PanelRingShop _exchangeList;
    SceneObject _owner;
    int _selectedTabId;

    public bool IsDispWindow => _exchangeList.IsDispWindow;

    public void Initialize(SceneObject owner)
    {
        var shops = DataManager.exchangeShop.shop_setting ?? [];
        (_owner, _tabTable.CellWidth) = (owner, Math.Min(DefaultXSize, TabRoom / Math.Max(1, shops.Length)));
        foreach (var (index, shop) in shops.Index())
        {
            _tabList.Add(Resources.Instantiate<ExchangeToggleTab>("2D/Prefab/ExchangeShop/ExchangeToggleTab", _tabTable.Object)!);
            // The index is both the tab's id and its place in _tabList, which BringInByTabId
            // relies on.
            _tabList[index].Initialize(index, shop, (int)_tabTable.CellWidth, OnTapTab);
        }
        _tabTable.Reposition();
        _exchangeList = PanelRingShop.Create(Object);
        _exchangeList.Initialize(Object, _base, PanelRingShop.ShopMode.Exchange);
    }

    public void BringIn(int pointTypeId)
    {
        // A point type without a tab gives -1, which Max turns into the first tab. With no tabs at
        // all, nothing opens.
        if (_tabList.Count > 0)
            BringInByTabId(Math.Max(0, _tabList.FindIndex(tab => tab.PointTypeId == pointTypeId)));
    }

    public void SetRingShopActive(bool active) => _exchangeList.Object.Active = active;

    void BringInByTabId(int tabId)
    {
        var tab = _tabList[_selectedTabId = tabId];
        tab.SetTabActive();
        DataManager.exchangeShop.NowShowPointTypeId = tab.PointTypeId;
        _base.SpriteName = tabId == 0 ? "MopUp_DialogPost01_01" : "MopUp_DialogPost01_02";
        _exchangeList.BringIn(DataAccessor.getWebURL($"web/mopupshop?pt={tab.PointTypeId}"));
    }

    void OnTapTab(int tabId)
    {
        if (tabId == _selectedTabId)
            return;
        Sfx.Play("SE_TOUCH");
        // The event may end while the scene is open, so it is checked at each change of tab. If it
        // is over, the page is hidden before the scene is told to show its message.
        if (DataManager.exchangeShop.IsExchangeShopOpen())
        {
            BringInByTabId(tabId);
            return;
        }
        _exchangeList.SetWebViewVisible(false);
        _owner.Send("TransitionEventFinished");
    }

    /// <summary>
    /// The page has this object as its owner, so these handlers relay to the scene by method name.
    /// Renaming one means renaming its counterpart there.
    /// </summary>
    void UpdatePlayerData() => _owner.Send(nameof(UpdatePlayerData));
    void OnShopDoesNotExist() => _owner.Send(nameof(OnShopDoesNotExist));
    void SetTouchFilter(bool active) => _owner.Send(nameof(SetTouchFilter), active);
}
