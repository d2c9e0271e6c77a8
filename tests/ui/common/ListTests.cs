/*
 * Checks the scrolling lists and grids on a stage that is opened for each test. Endless builds a
 * clipped scroll view with a grid whose few cells are reused for many elements, and records which
 * element each cell was last given. The other tests set up a clipping grid, a drum, a scroll mover
 * and a shrinking grid themselves. They move the view, let frames run and then compare indices,
 * active cells or positions.
 */
using System.Numerics;

namespace Veylorn.Tests;

public sealed class ListTests : IDisposable
{
    readonly Stage _stage = Stage.Open();

    public void Dispose() => _stage.Dispose();

    (UIEndlessGrid Grid, ScrollView Scroll, int[] Shown) Endless(int cells, int perRow, int total)
    {
        var scroll = new SceneObject("Scroll", _stage.Root).Add<WkitScrollViewEndless>();
        (scroll.Panel.Clips, scroll.Panel.ClipSize) = (true, new(300, 300));
        var grid = new SceneObject("Grid", scroll.Object).Add<UIEndlessGrid>();
        // Two digits keep the alphabetical order of the names equal to their number order, on
        // which SortAlphabetically depends.
        for (var i = 0; i < cells; i++)
            new SceneObject($"Cell{i:D2}", grid.Object).Add<Widget>();
        var shown = new int[cells];
        (grid.maxElemHol, grid.totalElem) = (perRow, total);
        // Set before the first frame, so that the initial fill is recorded too. An entry keeps its
        // last value when its cell is not filled again.
        grid.onInitializeItem = (cell, wrap, real) => shown[wrap] = real;
        _stage.Run();
        return (grid, scroll, shown);
    }

    [Fact]
    public void A_list_makes_the_cells_that_its_view_needs_and_keeps_its_place()
    {
        var (grid, scroll, _) = Endless(cells: 0, perRow: 2, total: 0);
        grid.cellPrefab = SceneObject.Detached("Cell");
        grid.cellPrefab.Add<Label>();
        void Show(int count) => grid.Show<Label>(count, (cell, index) => cell.Text = $"#{index}", keepPosition: true);

        Show(2000);
        // With two cells a row, element 1001 is in row 500. The shorter list must keep that place,
        // so rows 499 to 501, elements 998 to 1003, are in view.
        grid.ScrollTo(1001);
        Show(1999);
        _stage.Run(2);
        // Three rows of 100 fill the view of 300; five rows of two cells are made, whatever the
        // length of the list.
        Assert.Equal(10, grid.Object.GetAllBelow<Label>().Count);
        Assert.All(Enumerable.Range(998, 6), index => Assert.True(_stage.Sees($"#{index}")));

        // The old place no longer exists in a list of three, so the view has to come back to the
        // beginning and the spare cells go inactive.
        Show(3);
        _stage.Run(2);
        Assert.Equal(["#0", "#1", "#2"], grid.Object.GetAllBelow<Label>(inactive: false).Select(cell => cell.Text).Order());
    }

    [Fact]
    public void Endless_grid_shows_any_length_with_few_cells()
    {
        var (grid, scroll, shown) = Endless(cells: 5, perRow: 1, total: 100);
        Assert.Equal([0, 1, 2, 3, 4], shown);
        // The bounds cover all 100 rows of 100, not just the five real cells; the scroll range
        // depends on it.
        Assert.Equal(10_000, scroll.ContentBounds.Size.Y);

        // A fling of more than three blocks.
        scroll.MoveRelative(new(0, 1700, 0));
        // 1700 units are 17 rows, so the view begins at element 17 and one spare cell stays above
        // it.
        Assert.Equal([16, 17, 18, 19, 20], shown.Order());
        scroll.SetPosition(Vector2.One);
        // Four elements are certain at the end; the number held by the fifth cell is left open.
        Assert.Equal([96, 97, 98, 99], shown.Order().Skip(1));
        scroll.ResetPosition();
        Assert.Equal([0, 1, 2, 3], shown.Order().Take(4));

        grid.totalElem = 3;
        grid.SortAlphabetically();
        Assert.Equal([true, true, true, false, false], grid.Object.Children.Take(5).Select(c => c.Active));
    }

    [Fact]
    public void Endless_grid_leaves_the_end_of_its_last_row_alone()
    {
        var (grid, scroll, shown) = Endless(cells: 6, perRow: 3, total: 7);
        // Marks the cells that the callback does not touch, since 0 would be a valid element.
        Array.Fill(shown, -1);
        scroll.MoveRelative(new(0, 60, 0));
        // Seven elements at three a row leave element 6 alone in row 2, at -200. Its two
        // neighbours would be 7 and 8, which do not exist, so the callback must not run for them.
        Assert.Equal([6, -1, -1, -1, -1, -1], shown);
        Assert.Equal(-200, grid.Object.Children[^1].LocalPosition.Y);
    }

    [Fact]
    public void Clipped_grid_keeps_a_window_of_cells()
    {
        var scroll = new SceneObject("Scroll", _stage.Root).Add<ScrollView>();
        (scroll.Panel.Clips, scroll.Panel.ClipSize) = (true, new(100, 300));
        var grid = new SceneObject("Grid", scroll.Object).Add<WkitGridClipping>();
        (grid._targetPanel, grid._dispNum, grid._margin, grid.PerLine) = (scroll.Panel, 5, 0, 1);
        for (var i = 0; i < 20; i++)
            new SceneObject($"Cell{i:D2}", grid.Object).Add<Widget>();
        grid.Initialize(isReposition: true);
        _stage.Run(3);
        Assert.Equal("0-5 19", Active());
        scroll.MoveRelative(new(0, 1000, 0));
        _stage.Run(2);
        Assert.NotEqual("9-14 19", Active());
        // The window follows the scroll over several frames, so it needs more time here. The first
        // and last cells stay active outside the window.
        _stage.Run(20);
        Assert.Contains("0 8-13 19", Active());

        string Active()
        {
            // Index minus position is the same within an unbroken run: 0 to 5 give 0 and 19 at
            // position 6 gives 13, which prints as "0-5 19".
            var on = grid.Object.Children.Select((c, i) => (c, i)).Where(x => x.c.Active).Select(x => x.i).ToList();
            return string.Join(" ", on.GroupBy(i => i - on.IndexOf(i)).Select(g => g.Count() > 1 ? $"{g.First()}-{g.Last()}" : $"{g.First()}"));
        }
    }

    [Fact]
    public void Drum_brings_an_entry_to_the_middle_and_picks_it_there()
    {
        var picks = new List<string>();
        var changes = new List<string>();
        var drum = Resources.Instantiate<DrumRoll>("2D/Prefab/Common/Panel_DrumRoll", _stage.Root)!;
        drum.Initialize(["零", "一", "二", "三"], 1, item => picks.Add(item?.GetText() ?? "none"));
        drum.changeIndexCallback = (_, item) => changes.Add(item.GetText());
        drum.BringIn();
        _stage.Run(60);
        Assert.Equal(1, drum.GetSnappedIndex());

        _stage.Tap("Item_0002").Run(60);
        // A tap on an entry outside the middle only turns the drum; the next tap on it picks.
        Assert.Empty(picks);
        _stage.Tap("Item_0002");
        // The long drag runs past the end and has to stop at the last entry, 3.
        _stage.Drag("Item_0002", 0, 900).Run(90);
        Assert.Equal(3, drum.GetSnappedIndex());
        _stage.PressBack();
        Assert.Equal(["二", "none"], picks);
        Assert.Equal("三", changes[^1]);

        var closed = false;
        drum.Dismiss(destroy: true, destroyed => closed = destroyed);
        // A tap during the closing must not pick anything, so the count stays at two.
        _stage.TapAt(new(5, 5)).WaitUntil(() => closed && !drum);
        Assert.Equal(2, picks.Count);
    }

    [Fact]
    public void Lists_scroll_by_themselves_unless_all_is_seen()
    {
        var (_, scroll, _) = Endless(5, 1, 100);
        var mover = scroll.Object.Add<MoveScrollView>();
        mover.Initialize(null, scroll);
        var from = scroll.Object.LocalY;
        mover.SetTarget(new(0, 300, 0), 1);
        mover.Play();
        _stage.WaitUntil(() => !mover.IsPlaying());
        // The stop may fall a little short of 300, but must hardly go beyond it.
        Assert.InRange(scroll.Object.LocalY - from, 280, 301);
    }

    /// <summary>
    /// Three cells of 100 fill the room of 300 at full size. Six are scaled by 3/6 and stand 50
    /// apart: from the left the first centre moves to -25, so that its left edge stays at -50, and
    /// the last is at -25 + 5 × 50 = 225.
    /// </summary>
    [Theory]
    [InlineData(Pivot.TopLeft, 3, 0, 200)]
    [InlineData(Pivot.TopLeft, 6, -25, 225)]
    [InlineData(Pivot.Center, 6, -125, 125)]
    public void Cells_that_are_too_many_for_a_snug_grid_shrink_into_its_room(Pivot pivot, int count, float first, float last)
    {
        var grid = new SceneObject("Grid", _stage.Root).Add<SnugGrid>();
        (grid.Pivot, grid.CellWidth, grid.Room) = (pivot, 100, new(300, 100));
        for (var i = 0; i < count; i++)
            new SceneObject($"Cell{i}", grid.Object);
        grid.Reposition();
        Assert.Equal((first, last, 3f / Math.Max(3, count)), (grid.Object.Children[0].LocalX, grid.Object.Children[^1].LocalX, grid.Object.Children[0].LocalScale.X));
    }
}
