/*
 * Builds the grid of rewards and tells the owner when it is complete. In the usual showing the
 * rewards without the special mark fall in, rest for a second and end the list. In the special
 * showing these same rewards are in place from the start, and the special ones fall in after
 * FinishFade, taking the next free cells. OnFrame drives the steps and plays the queued sounds,
 * while each cell reports its own arrival through IsAnimationEnd.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>All rewards of a battle in a grid, into which they fall one after another. Special ones follow in a second step.</summary>
public sealed class PanelTreasureItemList : Component
{
    public enum Sequense { None, NormalStart, NormalWait, NormalPost, SpecialInit, SpecialWaitFade, SpecialStart, SpecialWait, End, Max }

    const float FallHeight = 640, FallSeconds = 0.2f, TurnSeconds = 0.1f, FirstDelay = 0.2f, DelayStep = 0.1f, RestSeconds = 1;

    [Ui] Grid _grid;

    SceneObject? _ownerObject;
    IReadOnlyList<ItemDetail> _itemList = [];
    /// <summary>
    /// Its count is also the index of the next free cell in the grid, so cells must be added in the
    /// order in which they are shown.
    /// </summary>
    readonly List<TreasureItemListItem> _treasureItemListItems = [];
    /// <summary>When the sounds of the falling rewards are due, in seconds of the present step.</summary>
    readonly Queue<float> _SECounterList = [];
    Sequense _seq;
    float _sequenseTime;

    /// <param name="isSpecial">The usual rewards are there from the start, and the special ones wait for <see cref="FinishFade"/>.</param>
    public void Initialize(SceneObject owner, IReadOnlyList<ItemDetail>? itemList, bool isSpecial)
    {
        _ownerObject = owner;
        // Without a list the step stays at None, and the owner gets no end message.
        if (itemList is null)
            return;
        _itemList = itemList;
        _SECounterList.Clear();
        var columns = Math.Min(itemList.Count, _grid.PerLine);
        var rows = (itemList.Count - 1) / _grid.PerLine + 1;
        // Centres the grid. With 5 per line, 7 rewards fill 5 columns and 2 rows, so it moves left
        // by two cells and up by half a cell. Special rewards count from the start, so nothing
        // shifts when they arrive. The move is added to the present position, so a second call
        // would shift the grid again.
        _grid.Object.LocalPosition += new Vector3((1 - columns) * _grid.CellWidth / 2, (rows - 1) * _grid.CellHeight / 2, 0);
        SetSequence(isSpecial ? Sequense.SpecialInit : Sequense.NormalStart);
    }

    /// <summary>
    /// Also true without cells, so an empty list does not hold up the waiting steps.
    /// </summary>
    public bool isAnimationEnd() => _treasureItemListItems.TrueForAll(static cell => cell.IsAnimationEnd);

    /// <summary>
    /// Before the first cells are created the empty list would pass as ready, so those two steps
    /// are ruled out.
    /// </summary>
    public bool isTexutureReady() =>
        _seq is not (Sequense.NormalStart or Sequense.SpecialInit) && _treasureItemListItems.TrueForAll(static cell => cell.IsTextureReady);

    public void SetSequence(Sequense seq) => (_seq, _sequenseTime) = (seq, 0);
    public void FinishFade() => SetSequence(Sequense.SpecialStart);
    public void TweenPlay() => _treasureItemListItems.ForEach(static cell => cell.TweenPlay());

    protected override void OnFrame()
    {
        // The times were queued in rising order, so a look at the first is enough. At most one
        // sound starts per frame.
        if (_SECounterList.TryPeek(out var due) && due < _sequenseTime)
        {
            _SECounterList.Dequeue();
            Sfx.Play("SE_HOUSHU_OPEN_02");
        }
        _sequenseTime += Time.Delta;
        switch (_seq)
        {
            case Sequense.NormalStart:
                CreateCells(special: false, animated: true);
                SetSequence(Sequense.NormalWait);
                break;
            case Sequense.NormalWait when isAnimationEnd():
                SetSequence(Sequense.NormalPost);
                break;
            case Sequense.NormalPost when _sequenseTime > RestSeconds:
                // Leaves the step before sending, so that the message goes out once.
                SetSequence(Sequense.End);
                _ownerObject?.Send(nameof(PanelMultiTreasure.OnItemListNormalEnd));
                break;
            case Sequense.SpecialInit:
                CreateCells(special: false, animated: false);
                SetSequence(Sequense.SpecialWaitFade);
                break;
            case Sequense.SpecialStart:
                CreateCells(special: true, animated: true);
                SetSequence(Sequense.SpecialWait);
                break;
            // The usual rewards were marked as finished when they were created, so only the
            // special ones are waited for.
            case Sequense.SpecialWait when isAnimationEnd():
                SetSequence(Sequense.End);
                _ownerObject?.Send(nameof(PanelMultiTreasure.OnItemListSpecialEnd));
                break;
        }
    }

    void CreateCells(bool special, bool animated)
    {
        var delay = FirstDelay;
        foreach (var reward in _itemList.Where(reward => reward.special == special))
        {
            var index = _treasureItemListItems.Count;
            // All cells use the same prefab, so if one cannot be made the rest are not tried.
            if (Resources.Instantiate<TreasureItemListItem>("2D/Prefab/Common/TreasureItemListItem", _grid.Object) is not { } cell)
                return;
            cell.Initialize(Object, reward, reverse: false);
            _treasureItemListItems.Add(cell);
            // Rows grow downwards, hence the minus. With 5 per line, index 7 lands in column 2 of
            // row 1, both counted from 0.
            var target = new Vector3(_grid.CellWidth * (index % _grid.PerLine), -_grid.CellHeight * (index / _grid.PerLine), 0);
            cell.Object.LocalPosition = target;
            if (!animated)
            {
                // Has to follow the setting of the position, because it pushes the cell back in
                // depth and that would be overwritten.
                cell.SetAnimationEnd(true);
                continue;
            }
            cell.Object.Move(target + new Vector3(0, FallHeight, 0), target, FallSeconds, delay, Curve.Linear, cell.OnFinished);
            // Starts with no width, so the cell seems to turn to the front as it begins to fall.
            cell.Object.Grow(new(0, 1, 1), TurnSeconds, delay, Curve.Linear);
            // The sound is due when the fall begins. The step is set anew right after this method,
            // so its clock starts at zero and fits these delays.
            _SECounterList.Enqueue(delay);
            delay += DelayStep;
        }
    }
}
