/*
 * Builds one row per text, slides the list in and out with a tween, and reports the chosen row's
 * value to the parent. InitSelectPanel comes first, because it stores the receiver and width and
 * empties the list; CreatePartySelectList then fills it and BringIn shows it. A tap reaches
 * OnSelectItem, which sends the value, marks the row and closes the list. Rows have a place and a
 * value, which may differ: _curSelIdx holds a place, while the message carries a value.
 */
namespace Veylorn;

/// <summary>A list of texts that drops down; the player chooses one, and the owner hears of it by a message.</summary>
public sealed class PanelCommonSelectList : Component, IWindow
{
    const int _minListSizeY = 235, _maxListSizeY = 450, RowHeight = 65, Margin = 40;

    [Ui] Sprite _listBase;
    [Ui] ScrollView _scrollView;
    [Ui] Grid _gridItems;
    [Ui(Optional = true)] Panel? _panelBase;
    [Ui] Tween _tweenBase;

    readonly List<CommonSelectItem> _selItems = [];
    SceneObject? _parentObj;
    string _method = "";
    /// <summary>
    /// A copy of the caller's texts, so SetText does not alter the caller's list.
    /// </summary>
    List<string> _itemStrList = [];
    /// <summary>
    /// Held by reference, not copied. When it is not empty it needs an entry for each row, or
    /// filling the list throws.
    /// </summary>
    IReadOnlyList<int>? _partyIdxList;
    /// <summary>
    /// -1 stands for no choice; IsRow turns it away like other places outside the list.
    /// </summary>
    int _curSelIdx = -1, _listWidth;
    bool _isTweenEnd;

    protected override void OnCreate()
    {
        // Leaves the tween's direction at Reverse, so IsOpen is false until BringIn plays it
        // forward.
        _tweenBase.PlayReverse();
        _tweenBase.Object.Active = false;
        _isTweenEnd = true;
        _scrollView.Object.Active = false;
    }

    /// <param name="methodName">What the parent is sent, with the chosen row's value.</param>
    public void InitSelectPanel(SceneObject? parent, string methodName, int width, int depth)
    {
        (_parentObj, _method, _listWidth) = (parent, methodName, width);
        _listBase.Width = width;
        SetPanelDepth(depth);
        Resize(0);
        _curSelIdx = -1;
    }

    public void SetPanelDepth(int depth)
    {
        if (_panelBase)
            _panelBase.Depth = depth;
        _scrollView.Panel.Depth = depth + 1;
    }

    /// <param name="partyIdxList">The rows' values; their places when there are none.</param>
    public void CreatePartySelectList(IReadOnlyList<string> listItems, int curSelectedIdx, IReadOnlyList<int>? partyIdxList = null)
    {
        (_curSelIdx, _itemStrList, _partyIdxList) = (curSelectedIdx, [.. listItems], partyIdxList);
        // Must come before the loop, which runs over the rows and reads a text for each.
        Resize(listItems.Count);
        for (var i = 0; i < _selItems.Count; i++)
        {
            // With the values 4, 7 and 9 the second row reports 7; with no values it reports its
            // place, 1.
            var value = partyIdxList is { Count: > 0 } ? partyIdxList[i] : i;
            _selItems[i].Initialize(_scrollView, value, listItems[i], _listWidth, Object, nameof(OnSelectItem));
            _selItems[i].SetSelected(i == curSelectedIdx);
        }
        _gridItems.Reposition();
        // Five rows give 65 * 5 + 40 = 365. Two rows would give 170 and are raised to 235; seven
        // would give 495 and are held at 450.
        _listBase.Height = Math.Clamp(RowHeight * listItems.Count + Margin, _minListSizeY, _maxListSizeY);
    }

    void Resize(int count) => _selItems.Resize(count, "2D/Prefab/Common/Ver3/CommonSelectItem", _gridItems.Object);

    public void SetText(int idx, string txt, bool selected)
    {
        if (!IsRow(idx))
            return;
        _itemStrList[idx] = txt;
        _selItems[idx].SetItemTxt(txt);
        if (selected)
            _curSelIdx = idx;
        _selItems[idx].SetSelected(selected);
    }

    /// <summary>
    /// The old mark goes first, so choosing the same row again leaves it marked. A place outside
    /// the list is stored but marks nothing.
    /// </summary>
    public void SetSelected(int idx)
    {
        if (IsRow(_curSelIdx))
            _selItems[_curSelIdx].SetSelected(false);
        if (IsRow(idx))
            _selItems[idx].SetSelected(true);
        _curSelIdx = idx;
    }

    public void BringIn()
    {
        // The scroll view was switched off when the list last closed, so it has to be active again
        // before its position is reset.
        _scrollView.Object.Active = true;
        _tweenBase.Object.Active = true;
        _scrollView.ResetPosition();
        for (var i = 0; i < _selItems.Count; i++)
            _selItems[i].SetSelected(i == _curSelIdx);
        Play(TweenDirection.Forward);
    }

    /// <summary>
    /// The rows stay visible during the movement; OnFinishTween hides them at its end.
    /// </summary>
    public void Dismiss() => Play(TweenDirection.Reverse);

    /// <summary>Already while it opens.</summary>
    public bool IsOpen() => _tweenBase.Object.Active && _tweenBase.Direction == TweenDirection.Forward;
    public bool IsTweenEnd() => _isTweenEnd;
    public int GetCurrentSelectIdx() => _curSelIdx;
    public string GetCurrentSelectStr() => IsRow(_curSelIdx) ? _itemStrList[_curSelIdx] : "";

    /// <param name="idx">The tapped row's value.</param>
    public void OnSelectItem(int idx)
    {
        // A closing list has told its choice.
        if (!IsOpen())
            return;
        _parentObj?.Send(_method, idx);
        // The message carried a value, but the mark needs a place, so it is looked up: 7 among 4,
        // 7 and 9 gives 1.
        SetSelected(GetListIndex(idx));
        Dismiss();
    }

    /// <summary>The place of the row with that value.</summary>
    int GetListIndex(int value)
    {
        // Without a list the count is null, the comparison is false and the value itself serves as
        // the place. Of equal values the first one wins.
        for (var i = 0; i < _partyIdxList?.Count; i++)
            if (_partyIdxList[i] == value)
                return i;
        return value;
    }

    bool IsRow(int idx) => idx >= 0 && idx < _selItems.Count;

    void Play(TweenDirection direction)
    {
        _isTweenEnd = false;
        _tweenBase.Play(direction);
    }

    /// <summary>
    /// Runs after both directions: opening lays the grid out again, closing switches the scroll
    /// view off.
    /// </summary>
    void OnFinishTween()
    {
        _isTweenEnd = true;
        if (_tweenBase.Direction == TweenDirection.Forward)
            _gridItems.Reposition();
        else
            _scrollView.Object.Active = false;
    }
}
