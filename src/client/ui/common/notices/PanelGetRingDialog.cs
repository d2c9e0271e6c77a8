using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>What a sale of cards brought. It goes with the screen that owns it.</summary>
public sealed class PanelGetRingDialog : NoticePanel
{
    public enum GetItemType { Gold, Ring, SpRing, DestinyBookmark, Max }

    const int RowHeight = 30;

    static readonly ItemCode[] Items = [ItemCode.GOLD, ItemCode.RING, ItemCode.SUPER_RING, ItemCode.DESTINY_BOOKMARK];

    /// <summary>All by <see cref="GetItemType"/>.</summary>
    [Ui] SceneObject[] _itemIcon, _nullItemText;
    [Ui] Label[] _labelItemGetNum;
    [Ui] Widget _itemTextSize;
    [Ui] Grid _itemGrid;

    protected override bool TakesBackKey => false;

    public void CreateDialog(Action<bool>? okButtonCallback, long gold, long ring, long spRing, long destinyBookmark)
    {
        Open(okButtonCallback);
        long[] counts = [gold, ring, spRing, destinyBookmark];
        for (var i = 0; i < counts.Length; i++)
        {
            _itemIcon[i].Active = _nullItemText[i].Active = counts[i] > 0;
            _labelItemGetNum[i].Text = $"{green}{counts[i]:#,0}{DataManager.item.GetUnit((int)Items[i])}{end}";
        }
        // Gold has its place even when there is none.
        _itemTextSize.Height = RowHeight * (1 + counts.Skip(1).Count(count => count > 0));
        _itemGrid.Reposition();
    }

    protected override void OnClosed() { }
}
