/*
 * Keeps the index of the chosen reward and draws it with its two neighbours into three cells.
 * Arrow taps and drags both go through FlickList, which moves the index round the ring and calls
 * SetIndex. Subclasses only supply Fill, which puts one reward into one cell. Initialize must have
 * received a filled list before an index is set.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A ring of rewards of which the chosen one is seen. Arrows and flicks turn it.</summary>
public abstract class RewardCarousel : Component
{
    const int ITEM_NUM = 3;
    const float FlickDistance = 10, SpringStrength = 12;

    [Ui] SceneObject _grid, _nullArrow;

    float cellSizeX;
    TeacherRewardList? _teacherRewardList;
    int _selectedIndx;
    bool _enableFlick;
    float _flicked;

    int Count => _teacherRewardList?.list?.Length ?? 0;

    public int GetTableID() => _teacherRewardList?.table_id ?? 0;
    public int GetCurrentIndex() => _selectedIndx;

    public void Initialize(TeacherRewardList? rewardList, int index)
    {
        // An empty or missing list changes nothing, so the table ID stays 0 if no list was set
        // before.
        if (rewardList is not { list.Length: > 0 })
            return;
        _teacherRewardList = rewardList;
        _nullArrow.Active = Count > 1;
        SetIndex(index);
    }

    /// <summary>
    /// Needs a filled list and an index from 0 to Count - 1.
    /// </summary>
    public void SetIndex(int index) => SetList(_selectedIndx = index);

    /// <summary>That reward in the middle cell, between its neighbours.</summary>
    void SetList(int index)
    {
        for (var cell = 0; cell < ITEM_NUM; cell++)
        {
            // Adding Count keeps the left neighbour of the first reward from going negative. With
            // 4 rewards and index 0 the cells show 3, 0 and 1; with a single reward all three show
            // 0.
            var shown = (index + cell - 1 + Count) % Count;
            Fill(cell, _teacherRewardList!.list![shown], _teacherRewardList.comment_list?.ElementAtOrDefault(shown));
        }
    }

    /// <param name="direction">Above 0 the ring moves to the right, which brings the reward before.</param>
    public void FlickList(int direction)
    {
        if (Count < 2)
            return;
        // Direction 1 gives step -1, so from index 0 of 4 the choice becomes (0 - 1 + 4) % 4 = 3.
        var step = direction < 1 ? 1 : -1;
        SetIndex((_selectedIndx + step + Count) % Count);
        _grid.LocalX = step * cellSizeX;
        Sfx.Play("SE_TOUCH");
    }

    protected abstract void Fill(int cell, ItemDetail item, string? comment);

    protected override void OnEnable() => Gestures.Listen(this, dragMove: OnFingerDragMove);

    protected override void OnFrame()
    {
        if (_grid.LocalX != 0)
            _grid.LocalX = MathF.Abs(_grid.LocalX) < 1 ? 0 : _grid.LocalX * MathF.Exp(-SpringStrength * Time.Delta);
    }

    void OnTapLeft() => FlickList(1);
    void OnTapRight() => FlickList(-1);
    void OnPress() => (_enableFlick, _flicked) = (true, 0);
    void OnRelease() => _enableFlick = false;

    void OnFingerDragMove(int finger, Vector2 at, Vector2 delta)
    {
        if (!_enableFlick)
            return;
        // Adds up the small moves of a drag, so a slow one counts too, while moving back takes
        // distance off.
        _flicked += delta.X;
        if (MathF.Abs(_flicked) <= FlickDistance)
            return;
        // One press turns the ring once at most; the next turn needs a new press.
        _enableFlick = false;
        // The distance is above 10 here, so the cast cannot bring it to 0 and the sign still gives
        // the direction.
        FlickList((int)_flicked);
    }
}
