/*
 * Draws the chart's roads by cloning two template sprites, _dot and _road, under this object.
 * Initialize joins the columns of a row, and InitializeVertical lays one road along a column.
 */
namespace Veylorn;

/// <summary>The roads under the chart: those that join the nodes of a row, or the one along a column.</summary>
public sealed class PanelChartLineBase : Component
{
    const int Width = 60;

    [Ui] Sprite _dot, _road;

    public void Initialize(List<int> columns, List<int> nextColumns)
    {
        if (columns.Count == 0 || nextColumns.Count == 0)
            return;
        // Columns found in both lists count once, and the order matters because neighbours are
        // paired below: [1] and [0, 2] give 0, 1, 2, hence three dots and two roads.
        int[] used = [.. columns.Union(nextColumns).Order()];
        foreach (var column in used)
            Add(_dot, column * PanelChartMap.Pitch);
        // A road starts 30 past the left dot's place and ends 30 short of the right one's, so its
        // width is the distance less 60.
        foreach (var (left, right) in used.Zip(used.Skip(1)))
            Add(_road, left * PanelChartMap.Pitch + Width / 2).Width = (right - left) * PanelChartMap.Pitch - Width;
    }

    public void InitializeVertical(int length)
    {
        // The road is made lying flat; its width becomes its height through the quarter turn.
        var road = Add(_road, 0);
        (road.Width, road.Object.LocalAngles) = (length, new(0, 0, 90));
    }

    Sprite Add(Sprite like, float x)
    {
        var made = like.Object.Clone(Object);
        (made.LocalX, made.Active) = (x, true);
        return made.Get<Sprite>()!;
    }
}
