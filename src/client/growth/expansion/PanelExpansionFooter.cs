/*
 * Initialize picks the codes the player has had and builds one item for each; UpdateDisp then
 * rewrites the amounts, pairing items and codes by position.
 */
namespace Veylorn;

/// <summary>The strip of the book's inks that the player has met.</summary>
public sealed class PanelExpansionFooter : Component
{
    const int ShownInks = 7;

    [Ui] Grid _itemGrid;

    readonly List<ExpansionMaterialItem> _itemList = [];
    int[] _codes = [];

    public void Initialize()
    {
        _codes = [.. Enumerable.Range((int)ItemCode.EXPANSION_ITEM_START, ShownInks).Where(DataManager.user.player!.IsHadItem)];
        _itemList.Resize(_codes.Length, "2D/Prefab/Expansion/ExpansionMaterialItem", _itemGrid.Object);
        _itemGrid.Reposition();
        UpdateDisp();
    }

    public void UpdateDisp()
    {
        // The codes stay as Initialize found them; an ink first met later needs another
        // Initialize.
        foreach (var (item, code) in _itemList.Zip(_codes))
            item.Initialize(code, DataManager.user.player!.GetItemNum(code));
    }
}
