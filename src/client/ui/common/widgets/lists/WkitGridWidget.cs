/*
 * Gives the grid's pivot to its own widget and the cells' widgets before the base lays the cells
 * out, then sizes its own widget to the box around them.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A grid with a widget beside it that is as large as all its cells.</summary>
public sealed class WkitGridWidget : Grid
{
    protected override void ResetPosition(List<SceneObject> cells)
    {
        var own = Get<Widget>();
        if (own)
            own.Pivot = Pivot;
        foreach (var cell in cells)
            if (cell.Get<Widget>() is { } widget)
                widget.Pivot = Pivot;
        base.ResetPosition(cells);
        if (!own)
            return;
        // Both corners begin at the grid's origin, so the box includes that point even when no
        // cell reaches it, and measures 0 by 0 without cells.
        var (min, max) = (Vector2.Zero, Vector2.Zero);
        foreach (var cell in cells)
        {
            var size = cell.Get<Widget>()?.Size ?? new((int)CellWidth, (int)CellHeight);
            var corner = new Vector2(cell.LocalPosition.X, cell.LocalPosition.Y) - size * Pivot.Share();
            (min, max) = (Vector2.Min(min, corner), Vector2.Max(max, corner + size));
        }
        own.SetSize((int)max.X - (int)min.X, (int)max.Y - (int)min.Y);
    }
}
