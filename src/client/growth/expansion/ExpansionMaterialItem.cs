/*
 * Shows an item's icon with a count, grouped as 12,345.
 */
namespace Veylorn;

/// <summary>An ink with a count.</summary>
public sealed class ExpansionMaterialItem : Component
{
    [Ui] CommonItemIcon _itemIcon;
    [Ui] Label _itemNumLabel;

    public void Initialize(int itemId, long count, bool isRedWhenShort = false)
    {
        _itemIcon.Show(TreasureKind.item, itemId);
        // The stock is looked up only when isRedWhenShort is set; owning exactly the count is not
        // short.
        _itemNumLabel.Text = $"{count:#,##0}".Tinted(WkitFontColorTag.red, isRedWhenShort && DataManager.user.player!.GetItemNum(itemId) < count);
    }
}
