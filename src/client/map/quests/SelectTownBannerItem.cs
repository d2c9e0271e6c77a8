/*
 * Shows rows as fixed banners or as a ring that wraps round. Initialize picks the mode and keeps
 * it in _nullArrow.Active, which the other methods read back. A flick moves the choice itself and
 * then reports the row; a tap only reports an index, and the choice moves when UpdateIndex is
 * called.
 */
namespace Veylorn;

/// <summary>One or two banners side by side, or a ring of them with the chosen one in the middle.</summary>
public sealed class SelectTownBannerItem : Component
{
    const int ItemNum = 3, SideBySideStep = 226, RingStep = 202;

    [Ui] Grid _grid;
    [Ui] Flick _flickCollider;
    [Ui] PositionTween _slide;
    [Ui] SceneObject _nullArrow;
    [Ui] TownBannerItem[] _itemList;

    QuestGroup[] _rows = [];
    Action<int>? _tapped;
    Action<QuestGroup>? _flicked;
    int _selectedIndex;

    bool IsRing => _rows is [OpenSeaAreaInfo, ..] || _rows.Length >= ItemNum;

    protected override void OnCreate() => _flickCollider.Flicked += FlickList;

    public void Initialize(QuestGroup[] rows, int index, Action<int> tapped, Action<QuestGroup> flicked)
    {
        (_rows, _tapped, _flicked) = (rows, tapped, flicked);
        _nullArrow.Active = IsRing && rows.Length > 1;
        _grid.CellWidth = _nullArrow.Active ? RingStep : SideBySideStep;
        UpdateIndex(index);
    }

    public void UpdateIndex(int index)
    {
        _selectedIndex = index;
        foreach (var (place, banner) in _itemList.Index())
        {
            banner.Object.Active = _nullArrow.Active || place < _rows.Length;
            // In a ring of five with row 0 chosen, the three places show rows 4, 0 and 1.
            var row = _nullArrow.Active ? Wrap(index + place - 1) : place;
            if (banner.Object.Active)
                banner.SetBannerInfo(_rows[row], row, isChosen: row == index, _tapped);
            banner.SetCenter(!_nullArrow.Active || place == ItemNum / 2);
        }
        _grid.Reposition();
    }

    /// <param name="direction">From 1 on towards the row before.</param>
    public void FlickList(int direction)
    {
        if (!_nullArrow.Active || !SequenceManager.IsTransitionStateNone())
            return;
        Sfx.Play("SE_TOUCH");
        var step = direction < 1 ? 1 : -1;
        UpdateIndex(Wrap(_selectedIndex + step));
        // The banners already show the new choice, so the slide starts one cell off: 202 for the
        // next row, -202 for the one before.
        _slide.From = new(step * _grid.CellWidth, 0, 0);
        _slide.Restart();
        _flicked?.Invoke(_rows[_selectedIndex]);
    }

    /// <summary>
    /// Takes -1 to the last row. It is reached only in a ring, which has at least two rows, so the
    /// divisor is not zero.
    /// </summary>
    int Wrap(int index) => (index + _rows.Length) % _rows.Length;

    void OnTapLeft() => FlickList(1);
    void OnTapRight() => FlickList(-1);
}
