using System.Numerics;

namespace Veylorn;

/// <summary>
/// Shows a list of any length with the few cells that are its children: what leaves the view comes back at the other
/// end and is filled anew. <see cref="Show"/> does all that is needed; who makes the cells themselves sets
/// <see cref="totalElem"/>, calls <see cref="SortAlphabetically"/> and resets the scroll view.
/// </summary>
public class UIEndlessGrid : Component
{
    /// <param name="wrapIndex">The cell's own number.</param>
    /// <param name="realIndex">The element that it now shows.</param>
    public delegate void OnInitializeItem(SceneObject cell, int wrapIndex, int realIndex);

    public int itemHeight = 100, itemWidth = 100;
    /// <summary>The first line to which a cell may go.</summary>
    public int minIndex;
    /// <summary>Cells in a column of a list that scrolls sideways, and in a row of one that scrolls up and down.</summary>
    public int maxElemVer = 1, maxElemHol = 1;
    public int totalElem = 1;

    /// <summary>The cell that <see cref="Show"/> copies as often as the view needs it.</summary>
    public SceneObject? cellPrefab;

    /// <summary>Without it no cell moves.</summary>
    public OnInitializeItem? onInitializeItem { get; set; }

    List<SceneObject> mChildren = [];
    readonly List<SceneObject> mEndPointNullList = [];
    Panel? mPanel;
    ScrollView? mScroll;
    bool mHorizontal, mFirstTime = true, mLateReposition;

    public int PerLine => mHorizontal ? maxElemVer : maxElemHol;
    public int Pitch => mHorizontal ? itemWidth : itemHeight;
    public int Lines => (totalElem + PerLine - 1) / PerLine;

    /// <summary>Shows so many elements. A cell comes to <paramref name="fill"/> with whatever it showed before.</summary>
    /// <param name="keepPosition">Stays where the player has scrolled to, as far as the new list reaches.</param>
    public void Show<TCell>(int count, Action<TCell, int> fill, bool keepPosition = false) where TCell : Component
    {
        if (!CacheScrollView())
            throw new InvalidOperationException($"{Object} must lie in a scroll view that moves along one axis");
        var place = mPanel!.Object.LocalPosition;
        AddCells(count);
        (totalElem, mFirstTime, mLateReposition) = (count, false, false);
        onInitializeItem = (cell, _, index) =>
        {
            cell.Active = true;
            fill(cell.Get<TCell>()!, index);
        };
        mPanel.ClipMoved = null;
        SortAlphabetically();
        mPanel.ClipMoved = OnMove;
        if (keepPosition)
            ScrollBy(place - mPanel.Object.LocalPosition);
    }

    /// <summary>Brings an element to the middle of the view, or as near as the list's ends allow.</summary>
    public void ScrollTo(int index)
    {
        var away = new Vector3(mPanel!.Clip.Center, 0) - mPanel.Object.ToLocal(Object.FromLocal(PlaceOf(index)));
        ScrollBy(away * (mHorizontal ? Vector3.UnitX : Vector3.UnitY));
    }

    void ScrollBy(Vector3 offset)
    {
        mScroll!.MoveRelative(offset);
        mScroll.RestrictWithinBounds(instant: true);
    }

    /// <summary>Enough to cover the view, with a line to spare at each end.</summary>
    void AddCells(int count)
    {
        var view = mPanel!.Clip.Size;
        var lines = Math.Min((int)MathF.Ceiling((mHorizontal ? view.X : view.Y) / Pitch) + 2, (count + PerLine - 1) / PerLine);
        for (var have = Object.Children.Count - mEndPointNullList.Count; cellPrefab && have < lines * PerLine; have++)
            cellPrefab.Clone(Object, $"Cell{have:D3}");
    }

    protected override void OnStart()
    {
        if (!mFirstTime)
            return;
        SortAlphabetically();
        WrapContent();
        if (mScroll)
            mScroll.Panel.ClipMoved = OnMove;
        mFirstTime = false;
        mLateReposition = true;
    }

    protected override void OnLate()
    {
        if (!mLateReposition)
            return;
        mLateReposition = false;
        mScroll?.ResetPosition();
    }

    protected virtual void OnMove(Panel panel) => WrapContent();

    /// <summary>Begins anew with the cells in the order of their names.</summary>
    public void SortAlphabetically()
    {
        if (!CacheScrollView())
            return;
        foreach (var marker in mEndPointNullList)
            marker.DestroyNow();
        mEndPointNullList.Clear();
        mChildren = [.. Object.Children.Order(Comparer<SceneObject>.Create(Grid.CompareByName))];
        // The view measures its content next, and the spare cells of a longer list must not count.
        foreach (var spare in mChildren.Skip(totalElem))
            spare.Active = false;
        CreateEndpointNulls();
        ResetChildPositions();
        for (var i = mChildren.Count - 1; i >= 0; i--)
            mChildren[i].Active = i < totalElem;
    }

    public bool CacheScrollView()
    {
        mPanel = Object.GetAbove<Panel>();
        mScroll = mPanel?.Get<ScrollView>();
        mHorizontal = mScroll?.Movement == ScrollMovement.Horizontal;
        return mHorizontal || mScroll?.Movement == ScrollMovement.Vertical;
    }

    /// <summary>Two unseen widgets on the first and the last line tell the scroll view how long the whole list is.</summary>
    void CreateEndpointNulls()
    {
        for (var i = 0; i < 2; i++)
        {
            var marker = new SceneObject("EndPoint", Object);
            marker.Add<Widget>().SetSize(itemWidth, itemHeight);
            mEndPointNullList.Add(marker);
        }
    }

    void ResetChildPositions()
    {
        for (var i = 0; i < mChildren.Count; i++)
            UpdateItem(mChildren[i], i, PlaceOf(i));
        mEndPointNullList[1].LocalPosition = PlaceOf(Math.Max(0, Lines - 1) * PerLine);
        mScroll!.ResetPosition();
    }

    Vector3 PlaceOf(int index)
    {
        var (line, across) = Math.DivRem(index, PerLine);
        return mHorizontal ? new(line * itemWidth, -across * itemHeight, 0) : new(across * itemWidth, -line * itemHeight, 0);
    }

    /// <summary>Lets every cell that is too far from the view's middle jump by whole blocks to the other side.</summary>
    public void WrapContent()
    {
        if (!mPanel || mChildren.Count < PerLine)
            return;
        var block = mChildren.Count / PerLine * Pitch;
        var half = block * 0.5f;
        // The corners come in a new array, which a list must not ask for in every frame of its scrolling.
        // A clip is not asked by way of the world, where a window that is just opening has no size.
        var center = Along(mPanel.Clips
            ? Vector3.Transform(new(mPanel.Clip.Center, 0), mPanel.Object.PlaceIn(Object) ?? Matrix4x4.Identity)
            : Object.ToLocal((mPanel.WorldCorners[0] + mPanel.WorldCorners[2]) / 2));
        for (var i = 0; i < mChildren.Count; i++)
        {
            var cell = mChildren[i];
            var place = Along(cell.LocalPosition);
            var away = place - center;
            var wanted = away < -half ? place + Blocks(-away) : away > half ? place - Blocks(away) : place;
            if (wanted != place && IsInList(wanted))
                UpdateItem(cell, i, mHorizontal ? cell.LocalPosition with { X = wanted } : cell.LocalPosition with { Y = wanted });
            else if (wanted == place && mFirstTime)
                UpdateItem(cell, i, cell.LocalPosition);
        }

        float Along(Vector3 at) => mHorizontal ? at.X : at.Y;
        float Blocks(float distance) => Math.Max(1, MathF.Ceiling((distance - half) / block)) * block;
        bool IsInList(float place) =>
            (mHorizontal ? place >= 0 : place <= 0) && LineAt(place, Pitch) is var line && line < Lines && line >= minIndex;
    }

    static int LineAt(float place, int pitch) => (int)MathF.Abs(MathF.Round(place / pitch));

    /// <summary>Puts a cell at a place and has it filled with the element that belongs there. Where there is none, it stays as it was.</summary>
    protected virtual void UpdateItem(SceneObject cell, int wrapIndex, Vector3 position)
    {
        if (onInitializeItem is null)
            return;
        var (column, row) = (LineAt(position.X, itemWidth), LineAt(position.Y, itemHeight));
        var realIndex = mHorizontal ? column * maxElemVer + row : row * maxElemHol + column;
        if (realIndex >= totalElem)
            return;
        cell.LocalPosition = position;
        onInitializeItem(cell, wrapIndex, realIndex);
    }

    /// <summary>Fills all cells again after the list's data changed.</summary>
    public void ForceUpdateItems()
    {
        for (var i = 0; i < mChildren.Count; i++)
            UpdateItem(mChildren[i], i, mChildren[i].LocalPosition);
    }

    /// <summary>Destroys all cells at once.</summary>
    public void ClearChildrenCache()
    {
        foreach (var cell in mChildren)
            cell.DestroyNow();
        mChildren.Clear();
    }
}
