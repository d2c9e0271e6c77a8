/*
 * Turns the filtered characters into an endless row of pages using three list objects. ReloadList
 * applies the saved query and fills the middle page and both neighbours. An arrow or a drag leads
 * to FlickList, which slides two lists, advances _curListIndex and _curPage together, and refills
 * the third list on the far side. ListAt and Prepare reckon from these two indices, so both must
 * be up to date before a call.
 */
using System.Numerics;

namespace Veylorn;

// The list: three pages side by side, of which the middle one is seen. They take turns, so that the list goes round.
public sealed partial class PanelBiographiesTop
{
    const PartyManager.ListType SortListType = PartyManager.ListType.Biographies;
    const float PageWidth = 800, FlickPixels = 20;

    [Ui] BiographiesCharaList[] _charaLists;
    [Ui] SceneObject _charaListGrid, _leftArrow, _rightArrow, _nullPager, _nullNonChara, _charaTouchBlock;
    [Ui] Label _curPageLabel, _maxPageLabel;
    [Ui] Button _filterButton;

    Camera _uiCamera = null!;
    List<charaParameter> _initSrcCharaParamList = [], _filteredSrcCharaParamList = [];
    PanelSortFilter? _panelFilter;
    int _maxPage, _curPage, _curListIndex = 1;
    bool _showFavor;
    /// <summary>
    /// Where the present drag began, or null if it began outside the arrows or has already turned a
    /// page.
    /// </summary>
    float? _flickStartX;

    PartyManager Model => field ??= new();

    protected override void OnEnable() => Gestures.Listen(this, dragBegin: OnDragBegin, dragMove: OnDragMove);

    protected override void OnFrame() => _charaTouchBlock.Active = _charaLists[_curListIndex].IsMoving();

    void ReloadList()
    {
        var query = Model.LoadQuery(SortListType);
        _filteredSrcCharaParamList = BiographiesFilter.GetFilterSortList(_initSrcCharaParamList, query);
        var count = _filteredSrcCharaParamList.Count;
        _charaListGrid.Active = _nullPager.Active = count > 0;
        _nullNonChara.Active = count == 0;
        (_curPage, _curListIndex, _flickStartX, _showFavor) = (0, 1, null, query.Sort == PartyManager.SortType.Favor);
        // Rounds up, so one character beyond a full page adds a page. An empty list still counts
        // as one page, which keeps the modulo in Prepare from dividing by zero.
        _maxPage = Math.Max(1, (count + BiographiesCharaList.MaxItemNum - 1) / BiographiesCharaList.MaxItemNum);
        for (var side = -1; side <= 1; side++)
            Prepare(side);
        _leftArrow.Active = _rightArrow.Active = _maxPage > 1;
        (_curPageLabel.Text, _maxPageLabel.Text) = ("1", $"{_maxPage}");
        _filterButton.SetLit(query.IsFiltered, PanelCommonEdge.SortOnSpriteName);
    }

    void ResetInteriorRewardIcon()
    {
        foreach (var page in _charaLists)
            page.ResetInteriorRewardIcon();
    }

    /// <summary>
    /// Side is -1, 0 or 1 from the middle. Adding the length keeps the remainder positive: from
    /// index 0, side -1 gives (0 - 1 + 3) % 3 = 2.
    /// </summary>
    BiographiesCharaList ListAt(int side) => _charaLists[(_curListIndex + side + _charaLists.Length) % _charaLists.Length];

    void Prepare(int side)
    {
        ListAt(side).SetPosX(side * PageWidth);
        // Pages wrap likewise: of four pages, the left neighbour of page 0 is page 3. With two
        // pages both neighbours show the same one.
        ListAt(side).SetData(_filteredSrcCharaParamList, (_curPage + side + _maxPage) % _maxPage, _showFavor);
    }

    void OnTapLeft() => FlickList(-1);
    void OnTapRight() => FlickList(1);

    void FlickList(int step)
    {
        if (_maxPage < 2 || IsDisplayWindow())
            return;
        Sfx.Play("SE_ENSEI_SWITCH_01");
        ListAt(0).MoveToTargetPosX(0, -step * PageWidth);
        ListAt(step).MoveToTargetPosX(step * PageWidth, 0);
        ListAt(step).RestartAnimationInteriorReword();
        _curListIndex = (_curListIndex + step + _charaLists.Length) % _charaLists.Length;
        _curPage = (_curPage + step + _maxPage) % _maxPage;
        // With step 1 from list 1, lists 1 and 2 slide and the middle becomes list 2. ListAt(1) is
        // now list 0, which waited on the left; it jumps to the right and takes the page after the
        // new one. Before the indices advance, this would refill a sliding list.
        Prepare(step);
        _curPageLabel.Text = $"{_curPage + 1}";
    }

    void OnDragBegin(int finger, Vector2 at, Vector2 start) =>
        _flickStartX = start.X >= _uiCamera.WorldToScreen(_leftArrow.Position).X && start.X <= _uiCamera.WorldToScreen(_rightArrow.Position).X ? start.X : null;

    void OnDragMove(int finger, Vector2 at, Vector2 delta)
    {
        if (_flickStartX is not { } start || MathF.Abs(at.X - start) <= FlickPixels)
            return;
        // Cleared before flicking, so one drag turns at most one page however far it goes.
        _flickStartX = null;
        FlickList(at.X > start ? -1 : 1);
    }

    void OnTouchFilter()
    {
        Sfx.Play("SE_TOUCH");
        if (!_panelFilter)
            _panelFilter = PanelSortFilter.Create(_nullFilter, CallbackExecSortFilter, null, SortListType);
        _panelFilter?.Open(Model.LoadQuery(SortListType));
    }

    void CallbackExecSortFilter(bool isAccepted)
    {
        if (isAccepted)
        {
            // Saved first, because ReloadList reads the query back from the model.
            Model.SaveQuery(SortListType, _panelFilter!.GetQuery());
            ReloadList();
        }
        _panelFilter!.Dismiss();
    }
}
