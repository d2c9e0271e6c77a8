/*
 * Each frame, OnFrame lets the back button cancel, else pulls an untouched, slow list towards a
 * row and reports a new middle entry. SteerTo names a row that Snap aims for until it is reached;
 * from then on the nearest valid row counts.
 */
namespace Veylorn;

// How the list comes to rest on a whole row.
public sealed partial class DrumRoll
{
    float ScrollPosition => targetPanel.Object.LocalPosition.Y;

    /// <summary>
    /// With cells of 60 and an offset of 30, position -90 gives row -2, which is index 1 when
    /// _gridYMin is -3.
    /// </summary>
    int CurrentRow => (int)MathF.Round((ScrollPosition - _offsetY) / _cellSizeY);
    int SnappedRow => Math.Max(_gridYMin, Math.Min(_gridYMax, CurrentRow));

    public int GetSnappedIndex() => SnappedRow - _gridYMin;
    public DrumRollItem? GetSnappedItem() => _drumRollItemList.ElementAtOrDefault(GetSnappedIndex());

    void SteerTo(int index) => (_snapIndex, _snapFlag) = (index + _gridYMin, true);

    protected override void OnFrame()
    {
        if (!_enableFlag)
            return;
        if (SequenceManager.PollBackButton(ignoreBlockFlag: true))
        {
            CallSelect(null);
            return;
        }
        if (!targetPanel.IsPressed && MathF.Abs(ScrollPosition - _lastScrollPosY) < RestSpeed)
            Snap();
        ReportChange();
        _lastScrollPosY = ScrollPosition;
    }

    void Snap()
    {
        if (CurrentRow == _snapIndex)
            _snapFlag = false;
        var row = _snapFlag ? _snapIndex : SnappedRow;
        // Covers a fifth of the remaining way each time, so the list slows down as it nears the
        // row.
        targetPanel.MoveRelative(new(0, (_cellSizeY * row + _offsetY - ScrollPosition) * 0.2f, 0));
    }

    void ReportChange()
    {
        if (changeIndexCallback is null)
            return;
        // The entry first steered to counts as already reported.
        if (_preSelectIndex < 0)
            _preSelectIndex = _snapIndex - _gridYMin;
        if (GetSnappedItem() is not { } item || item.GetIndex() == _preSelectIndex)
            return;
        changeIndexCallback(this, item);
        _preSelectIndex = item.GetIndex();
    }
}
