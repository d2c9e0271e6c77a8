/*
 * Fills a horizontal row with one cell for each version that may be shown, and reports the version
 * tapped. SetCharacters builds the cells; SetSelect, FocusOnItem and
 * UpdateAllVersionCharaGoodsInfo then work on whatever cells it left. A tap passes through
 * CallbackSelectItem, which moves the mark before it calls the callback stored by Initialize.
 */
namespace Veylorn;

/// <summary>The row of a character's versions, of which one is chosen.</summary>
public sealed class BiographiesCharaVersion : Component
{
    const float FocusMargin = 5;

    [Ui] Label _title;
    [Ui] ScrollView _scrollView;
    [Ui] Grid _grid;

    readonly List<BiographiesCharaListItem> _itemList = [];
    Action<charaParameter>? _selectCallback;

    /// <returns>The wanted version if it is owned, else the first that is, else 0.</returns>
    public static int OwnedOrFirst(List<daGroupExpansion.OwnCharaPair> versions, int charaId) =>
        (versions.Find(pair => pair.IsOwn && pair.CharaParam.cid == charaId) ?? versions.Find(pair => pair.IsOwn))?.CharaParam.cid ?? 0;

    public void Initialize(Action<charaParameter> selectCallback) => _selectCallback = selectCallback;

    public void SetPanelDepth(int depth) => _scrollView.Panel.Depth = depth;

    public void SetCharacters(charaParameter? source, List<daGroupExpansion.OwnCharaPair> versions, bool showsParameters, bool showsBadge)
    {
        if (source is null)
            return;
        _title.Text = source.name == "" ? "" : source.name + "的歷程";
        // An owned version stays in any case. One not owned drops out only while IsHideFrame
        // answers true, so without charaTiming it is shown.
        var shown = versions.FindAll(pair => pair.IsOwn || DataManager.chara.charaTiming?.IsHideFrame(pair.CharaParam.cid, DataManager.getServerTime()) != true);
        _itemList.Resize(shown.Count, "2D/Prefab/Biographies/Biographies_IconChara_2", _grid.Object);
        foreach (var (cell, pair) in _itemList.Zip(shown))
        {
            cell.Initialize(CallbackSelectItem);
            cell.SetVersion(pair.CharaParam, showsParameters, showsBadge);
        }
        _grid.Reposition();
        _scrollView.ResetPosition();
    }

    public void SetSelect(int charaId)
    {
        foreach (var cell in _itemList)
            cell.SetSelectState(cell.Chara!.cid == charaId);
    }

    /// <summary>
    /// An id with no cell falls back to the first cell; an empty row, or one that need not scroll,
    /// stays as it is.
    /// </summary>
    public void FocusOnItem(int charaId)
    {
        if (!_scrollView.ShouldMoveHorizontally || (_itemList.Find(cell => cell.Chara!.cid == charaId) ?? _itemList.FirstOrDefault()) is not { } cell)
            return;
        var (center, size) = _scrollView.Panel.Clip;
        // With a clip 600 wide and cells of 100, room is 250: a cell 300 right of the centre gives
        // a move of -55, margin included, one 300 left of it gives 50, and one within 250 gives 0.
        var (away, room) = (_grid.Object.LocalX + cell.Object.LocalX - center.X, (size.X - _grid.CellWidth) / 2);
        _scrollView.MoveRelative(new(away < -room ? -room - away : away > room ? room - away - FocusMargin : 0, 0, 0));
    }

    public void UpdateAllVersionCharaGoodsInfo()
    {
        foreach (var cell in _itemList)
            cell.UpdateCharaGoodsInfo();
    }

    void CallbackSelectItem(BiographiesCharaListItem cell)
    {
        SetSelect(cell.Chara!.cid);
        _selectCallback?.Invoke(cell.Chara);
    }
}
