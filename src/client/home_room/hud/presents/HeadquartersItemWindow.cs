/*
 * Fills the grid with one cell for each present, and each cell reports its pick to the callback.
 * UpdateItemNum refreshes a single cell without sorting again, so a present that has just run out
 * keeps its place.
 */
namespace Veylorn;

/// <summary>The row of presents to choose from.</summary>
public sealed class HeadquartersItemWindow : Component
{
    [Ui] Grid _nullGrid;
    [Ui] ScrollView _scrollView;

    /// <summary>The boom's items, the resident's wish, what the player holds, and then the rest.</summary>
    public static IEnumerable<BelovedItemInfo> InOrder(BelovedItem presents, int favoItem) => presents.itemBoomList.Concat(
        presents.itemNormalList.OrderBy(item => item.item_id != favoItem).ThenBy(static item => HeadquartersItem.HeldOf(item.item_id) == 0).ThenBy(static item => item));

    public void Init(int favoItem, Action<int> callback)
    {
        // The sort keys are conditions, and false comes before true: the wish leads the normal
        // items, then those with a count above 0.
        foreach (var info in InOrder(DataManager.headquarters.belovedItem, favoItem))
        {
            var cell = HeadquartersManager.Create<HeadquartersItem>("Icon_HeadquartersItem", _nullGrid.Object);
            cell.Object.Name = $"Item_{info.item_id:D3}";
            cell.Init(info, callback);
        }
        // The grid is laid out once all cells exist, and the scroll is reset after that.
        _nullGrid.Reposition();
        _scrollView.ResetPosition();
    }

    public void UpdateItemNum(int itemid) => _nullGrid.Object.GetAllBelow<HeadquartersItem>().Find(cell => cell.ItemId == itemid)?.UpdateItemNum();
}
