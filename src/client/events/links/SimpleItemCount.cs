/*
 * Shows an item's icon beside the number the player holds. SetItem remembers the code and draws
 * both; UpdateData only counts that code again, so SetItem has to come first.
 */
namespace Veylorn;

/// <summary>An item's small icon, and how many of it the player holds.</summary>
public sealed class SimpleItemCount : Component
{
    [Ui] Sprite _base, _itemIcon;
    [Ui] Label _numLabel;

    ItemCode _itemCode;

    public void SetItem(ItemCode code)
    {
        _itemCode = code;
        SetItemIcon(ItemTreasureBox.GetAtlasIconNameByItemId((int)code, true));
        UpdateData();
    }

    /// <summary>
    /// An empty name hides the sprite.
    /// </summary>
    public void SetItemIcon(string name) => (_itemIcon.Enabled, _itemIcon.SpriteName) = (name.Length > 0, name);
    /// <summary>
    /// Without a player the count is 0. The code is not remembered, so the next UpdateData returns
    /// to the item of SetItem.
    /// </summary>
    public void SetItemNum(ItemCode code) => _numLabel.Text = $"{DataManager.user.player?.GetItemNum((int)code) ?? 0:#,0}";
    public void UpdateData() => SetItemNum(_itemCode);
    public void SetDepthBase(int depth) => (_base.Depth, _itemIcon.Depth, _numLabel.Depth) = (depth, depth + 5, depth + 10);
}
