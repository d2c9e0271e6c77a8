/*
 * Builds road pieces by cloning two templates: Initialize lays the dots and horizontal roads of a
 * row, InitializeVertical one upright road for a column.
 */
namespace Veylorn;

/// <summary>The roads under the chart: those that join the nodes of a row, or the one along a column.</summary>
public sealed class PanelChartLineBase : Component
{
    enum SpriteType { Center, Horizon, Vertical }

    const int Width = 60;

    [Ui] Sprite _dot, _road;

    public void Initialize(List<int> columns, List<int> nextColumns)
    {
        if (columns.Count == 0 || nextColumns.Count == 0)
            return;
        // Columns of both rows count, so the road reaches from those used here to those used next.
        // Columns 1 and 3 give dots at 200 and 600, and one road from 230 that is 340 long, which
        // fills the gap between the dots.
        int[] used = [.. columns.Union(nextColumns).Order()];
        foreach (var column in used)
            CreateSprite(SpriteType.Center, column * PanelChartMap.Pitch, Width);
        foreach (var (left, right) in used.Zip(used.Skip(1)))
            CreateSprite(SpriteType.Horizon, left * PanelChartMap.Pitch + Width / 2, (right - left) * PanelChartMap.Pitch - Width);
    }

    public void InitializeVertical(int length) => CreateSprite(SpriteType.Vertical, 0, length);

    void CreateSprite(SpriteType type, float x, int length)
    {
        var made = (type == SpriteType.Center ? _dot : _road).Object.Clone(Object);
        (made.LocalX, made.LocalAngles, made.Active) = (x, new(0, 0, type == SpriteType.Vertical ? 90 : 0), true);
        made.Get<Sprite>()!.Width = length;
    }
}
