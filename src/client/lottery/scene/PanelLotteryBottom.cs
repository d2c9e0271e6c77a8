/*
 * Fills the row of counters for the lottery on show. Initialize wires the stone and card counters
 * to their callbacks, and SetGachaInfo refreshes those two and assigns the given item codes to the
 * remaining counters in order.
 */
namespace Veylorn;

/// <summary>The counters below the lottery's page: cards, what this lottery takes, and stones.</summary>
public sealed class PanelLotteryBottom : Component
{
    const int OthersItemNumMax = 3;

    [Ui] Grid _grid;
    [Ui] CommonMoneyItem _arcanaItem, _stoneItem;
    [Ui] List<CommonMoneyItem> _othersItemList = [];

    public static PanelLotteryBottom? Create(SceneObject parent) => Resources.Instantiate<PanelLotteryBottom>("2D/Prefab/Lottery/Panel_LotteryBottom", parent);

    public void Initialize(Action stoneShopCallback, Action extendStorageCallback)
    {
        _stoneItem.Initialize(stoneShopCallback);
        _arcanaItem.Initialize(extendStorageCallback);
    }

    public void SetGachaInfo(ItemCode[] itemCodes)
    {
        // Too many codes are only logged; the loop runs over the counters, so codes beyond the
        // last one are not shown.
        if (itemCodes.Length > OthersItemNumMax)
            DebugUtils.LogError($"表示するアイテム種類数が上限(３種)を超えています:{itemCodes.Length}");
        _arcanaItem.SetItem(CommonMoneyItem.ItemType.ArcanaNum, 0);
        _stoneItem.SetItem(CommonMoneyItem.ItemType.Stone, 0);
        foreach (var (slot, counter) in _othersItemList.Index())
        {
            // With one code, the first counter shows it and the rest are switched off, which also
            // clears items left from the previous lottery.
            counter.Object.Active = slot < itemCodes.Length;
            if (counter.Object.Active)
                counter.SetItem(CommonMoneyItem.ItemType.Item, (int)itemCodes[slot]);
        }
        _grid.Reposition();
    }
}
