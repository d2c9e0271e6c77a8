/*
 * Shows the icon, name and balance of one kind of points, and reports its type when tapped.
 */
namespace Veylorn;

/// <summary>A kind of points, with what the player has of it.</summary>
public sealed class ExchangeSelectItem : Component
{
    [Ui] Picture _itemImage;
    [Ui] Label _nameLabel, _numLabel;
    [Ui] Button _button;

    public void Initialize(ExchangeShopSingle shop, Action<int> tapped)
    {
        var icon = shop.GetIcon((int)CoverPoint.IconSize.Size_L);
        // A picture that can't be loaded is only logged; the name, balance and button are still
        // set up.
        if (!_itemImage.LoadTextureFromBundle(PanelExchangeShop.IconFolder, icon))
            DebugUtils.LogError($"EventItem(ID:{shop.point_type}) AssetBundle not found. BundleName={icon}");
        (Object.Name, _nameLabel.Text) = ($"ExchangeSelectItem_{shop.point_type}", shop.point_name);
        // A balance of 12345 is grouped as 12,345, and zero shows as 0.
        _numLabel.Text = $"{DataManager.exchangeShop.GetPoint(shop.point_type):#,##0}";
        _button.Clicks = [() => tapped(shop.point_type)];
    }
}
