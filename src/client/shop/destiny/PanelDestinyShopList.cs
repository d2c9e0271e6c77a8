/*
 * Shows the shop's tabs and, in an endless grid, the offers of the chosen tab. Initialize fetches
 * the tabs once. After that a touched tab or a changed filter goes through ReLoadList, which picks
 * the offers anew and redraws the tab colours, message, scroll bar and grid.
 */
namespace Veylorn;

/// <summary>The destiny shop's tabs, and the offers of the chosen one that pass the filter.</summary>
public sealed class PanelDestinyShopList : Component
{
    const string NoOffers = "沒有可交換的角色", _tabBGTextureBundleName = "Shop";

    /// <summary>By the tab's id, from 1.</summary>
    static readonly string[] _tabBGTextureNameList = ["DestinyShop_Tab_01", "DestinyShop_Tab_02"];
    static readonly Color Unchosen = new(0.55f, 0.55f, 0.62f);

    [Ui] Picture[] _tabList;
    [Ui] UIEndlessGrid _scrollGrid;
    [Ui] SceneObject _scrollBarObj;
    [Ui] Label _nullListInfoText;

    List<DestinyShopInfo> _tabs = [];
    SceneObject _owner;
    CardResourceManager _cardResourceManager;
    int _selectedTabNO;

    public void Initialize(SceneObject owner, CardResourceManager cardResourceManager)
    {
        (_owner, _cardResourceManager) = (owner, cardResourceManager);
        CreateItemList();
    }

    /// <summary>
    /// Keeps the chosen tab, and only filters its offers again.
    /// </summary>
    public void ExecFilter() => ReLoadList(_selectedTabNO);

    void CreateItemList()
    {
        _tabs = DataManager.destinyShop.GetShopInfos() ?? [];
        // Zip ends with the shorter side: tabs beyond the last slot aren't shown, and slots
        // without a tab are left untouched.
        foreach (var (slot, tab) in _tabList.Zip(_tabs))
        {
            slot.Object.Active = true;
            slot.Object.GetBelow<Label>()!.Text = tab.tabName;
            // Tab id 2 gives index 1, the second texture. An id outside the list, such as 3, falls
            // back to the first.
            slot.LoadTextureFromBundle(_tabBGTextureBundleName, _tabBGTextureNameList.ElementAtOrDefault(tab.tabID - 1) ?? _tabBGTextureNameList[0]);
        }
        ReLoadList(_selectedTabNO);
    }

    void ReLoadList(int tabNO)
    {
        _selectedTabNO = tabNO;
        // Offers with a negative price are dropped before the filter runs. A tab that doesn't
        // exist counts as an empty one.
        var offers = Array.FindAll(_tabs.ElementAtOrDefault(_selectedTabNO)?.itemList ?? [], static offer => offer.price >= 0);
        var shown = DestinyFilter.Load().ExecuteFiliter(offers);
        foreach (var (index, slot) in _tabList.Index())
            slot.Color = index == _selectedTabNO ? Color.White : Unchosen;
        // Tells a tab with nothing to offer from one whose offers were all filtered out.
        _nullListInfoText.Text = offers.Length == 0 ? NoOffers : shown.Length == 0 ? "沒有該角色" : "";
        _scrollBarObj.Active = shown.Length > _scrollGrid.maxElemHol;
        _scrollGrid.Show<DestinyShopListItem>(shown.Length, (cell, index) => cell.Initialize(_owner, _cardResourceManager, shown[index]));
    }

    void OnTouchTab(SceneObject tab)
    {
        var index = Array.FindIndex(_tabList, slot => slot.Object == tab);
        if (index == _selectedTabNO)
            return;
        Sfx.Play("SE_TOUCH");
        ReLoadList(index);
    }
}
