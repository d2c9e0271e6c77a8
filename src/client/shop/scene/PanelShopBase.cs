/*
 * Switches between the item shop and a web page that the ring and sphere tabs share. Both panels
 * are created on first use and kept. Each tab handler calls Choose first, which stores the tab in
 * the client data and shows the matching container, and then brings its panel in. Messages that
 * concern the whole scene are passed on to the owner given to Initialize.
 */
using static Veylorn.ClientData;

namespace Veylorn;

/// <summary>The shop's three tabs. The one chosen last opens on the next visit.</summary>
public sealed class PanelShopBase : Component
{
    const int BadgeMax = 99;

    [Ui] SceneObject _nullItemShop, _nullWebPage;
    [Ui] Widget _base;

    [Ui] Toggle _toggleItem, _toggleRing, _toggleSphere;
    [Ui] PanelNumCrc _itemShopBadge;

    PanelItemShop? _panelItemShop;
    PanelRingShop? _panelRingShop;
    SceneObject? _owner;

    /// <summary>
    /// While this is true the scene leaves the back key alone; the item shop's drumroll counts as a
    /// window too.
    /// </summary>
    public bool IsDispWindow => _panelItemShop is { IsDispWindow: true } or { IsDispDrumroll: true } || _panelRingShop is { IsDispWindow: true };

    /// <summary>The chosen tab opens its shop when it comes to life.</summary>
    public void Initialize(SceneObject owner)
    {
        _owner = owner;
        var last = DataManager.clientData.showShopType switch { ShopToggleType.Ring => _toggleRing, ShopToggleType.Sphere => _toggleSphere, _ => _toggleItem };
        last.SetSilently(true);
        UpdateItemShopBadge();
    }

    public void SetRingShopActive(bool active) => _panelRingShop?.Object.Active = active;

    void OnTapItemShopTab()
    {
        Choose(ShopToggleType.None);
        if (!_panelItemShop)
        {
            _panelItemShop = Resources.Instantiate<PanelItemShop>("2D/Prefab/Shop/Ver3/Panel_ItemShop", _nullItemShop)!;
            _panelItemShop.Initialize(Object);
        }
        _panelItemShop.BringIn();
    }

    void OnTapRingShopTab() => OnTapShopTab(ShopToggleType.Ring, PanelRingShop.ShopMode.Ring, "web/token?state=item");
    void OnTapSphereShopTab() => OnTapShopTab(ShopToggleType.Sphere, PanelRingShop.ShopMode.Sphere, "web/premium_token?state=item");

    void OnTapShopTab(ShopToggleType tab, PanelRingShop.ShopMode mode, string page)
    {
        Choose(tab);
        // One panel serves both tabs, so it is initialized again on each tap to take over the
        // mode.
        _panelRingShop ??= PanelRingShop.Create(_nullWebPage);
        _panelRingShop.Initialize(Object, _base, mode);
        _panelRingShop.BringIn(DataAccessor.getWebURL(page), forceReload: true);
        AppearCharacter();
    }

    void Choose(ShopToggleType tab)
    {
        // Reopening the remembered tab is silent, since it equals the stored value; the comparison
        // must therefore come before the assignment.
        if (tab != DataManager.clientData.showShopType)
            Sfx.Play("SE_TOUCH");
        DataManager.clientData.showShopType = tab;
        (_nullItemShop.Active, _nullWebPage.Active) = (tab == ShopToggleType.None, tab != ShopToggleType.None);
    }

    void UpdateItemShopBadge()
    {
        // Counts enabled offers with a real deadline; one with a negative end is left out. A
        // missing list counts as 0, which hides the badge.
        var count = DataManager.shop.list?.Count(static offer => offer is { start: >= 0, end: > 0 } && offer.enable()) ?? 0;
        _itemShopBadge.Object.Active = count > 0;
        if (_itemShopBadge.Object.Active)
            _itemShopBadge.Initialize(count, BadgeMax);
    }

    void UpdatePlayerData() => _owner?.Send(nameof(UpdatePlayerData));
    void AppearCharacter() => _owner?.Send(nameof(AppearCharacter));
    void SetTouchFilter(bool active) => _owner?.Send(nameof(SetTouchFilter), active, required: true);
}
