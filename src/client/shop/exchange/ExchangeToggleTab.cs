/*
 * Sets up one tab for a kind of points and fits its parts to the width that PanelExchangeListBase
 * has worked out. A tap reports the tab's index, not its point type.
 */
namespace Veylorn;

/// <summary>The tab of one kind of points.</summary>
public sealed class ExchangeToggleTab : Component
{
    [Ui] Toggle _toggle;
    [Ui] Sprite _base;
    [Ui] Picture _icon;
    [Ui] Label _label;

    public int PointTypeId { get; private set; }

    public void Initialize(int tabId, ExchangeShopSingle shop, int width, Action<int> tapped)
    {
        (Object.Name, PointTypeId, _label.Text) = ($"ExchangeToggleTab_{tabId:X2}", shop.point_type, shop.name == "" ? "點數" : shop.name);
        (_toggle.OnSprite, _toggle.OffSprite) = tabId == 0 ? ("MopUp_Tab01_01", "MopUp_Tab01_11") : ("MopUp_Tab02_02", "MopUp_Tab02_12");
        (_toggle.Group, _toggle.Clicks) = (Object.Parent, [() => tapped(tabId)]);
        // The label and icon are moved by the difference to the old width, so both come before the
        // base is resized. Going from 300 to 226, the label loses 74 and the icon moves 37 to the
        // right.
        _label.Width += width - _base.Width;
        _icon.Object.LocalX -= (width - _base.Width) / 2;
        _base.Width = width;
        Get<Collider>()?.Cover(_base);
        _icon.LoadTextureFromBundle(PanelExchangeShop.IconFolder, shop.GetIcon((int)CoverPoint.IconSize.Size_S));
    }

    public void SetTabActive() => _toggle.SetSilently(true);
}
