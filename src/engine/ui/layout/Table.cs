/*
 * Reposition measures the active children's boxes in their parent's space, finds each column's
 * width and each row's height, then shifts the children into their cells. It runs at start, when
 * called directly, or in OnLate after RepositionNow was set, so many changes can share one layout.
 */
using System.Numerics;

namespace Veylorn.Engine;

/// <summary>Lays children of any size out in rows, each as wide as its widest cell, from the top left.</summary>
public class Table : Component
{
    bool _repositionNow;

    /// <summary>Cells in a row; 0 for one endless row.</summary>
    public int Columns { get; set; } = 1;
    /// <summary>
    /// Counts on both sides of a cell, so neighbouring cells' contents lie at least twice this
    /// apart.
    /// </summary>
    public Vector2 Padding { get; set; }
    public bool SortByName { get; set; }

    /// <summary>The size of the last layout.</summary>
    public Vector2 Size { get; private set; }

    public bool RepositionNow { set => _repositionNow = value; }

    public void Reposition()
    {
        _repositionNow = false;
        var found = Object.Children.Where(static c => c.Active);
        SceneObject[] cells = [.. SortByName ? found.Order(Comparer<SceneObject>.Create(Grid.CompareByName)) : found];
        var boxes = Array.ConvertAll(cells, static c => Bounds.Of(c, c.Parent));
        // At least 1, as the divisions below would fail without children.
        var columns = Columns > 0 ? Columns : Math.Max(1, cells.Length);
        // Rows round up: 7 cells in 3 columns give (7 + 2) / 3 = 3.
        var (widths, heights) = (new float[columns], new float[(cells.Length + columns - 1) / columns]);
        for (var i = 0; i < cells.Length; i++)
        {
            var size = boxes[i].Size;
            widths[i % columns] = Math.Max(widths[i % columns], size.X + 2 * Padding.X);
            heights[i / columns] = Math.Max(heights[i / columns], size.Y + 2 * Padding.Y);
        }
        var (x, y) = (0f, 0f);
        for (var i = 0; i < cells.Length; i++)
        {
            // The box includes the child's present position, so this adds only the difference: a
            // left edge at 10 with x 0 and padding 2 moves by -8.
            if (!boxes[i].IsEmpty)
                cells[i].LocalPosition += new Vector3(x + Padding.X - boxes[i].Min.X, y - Padding.Y - boxes[i].Max.Y, 0);
            x += widths[i % columns];
            if (i % columns == columns - 1)
                (x, y) = (0, y - heights[i / columns]);
        }
        Size = new(widths.Sum(), heights.Sum());
        Object.GetAbove<ScrollView>()?.InvalidateBounds();
    }

    protected internal override void OnStart() => Reposition();

    protected internal override void OnLate()
    {
        if (_repositionNow)
            Reposition();
    }
}
