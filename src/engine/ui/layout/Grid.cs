using System.Numerics;

namespace Veylorn.Engine;

/// <summary>Lays its object's children out in equal cells, ordered by name.</summary>
public class Grid : Component
{
    bool _repositionNow;

    public float CellWidth { get; set; } = 100;
    public float CellHeight { get; set; } = 100;
    public GridArrangement Arrangement { get; set; }

    /// <summary>Cells in a row (horizontal) or column (vertical); 0 for any number.</summary>
    public int PerLine { get; set; }

    public Pivot Pivot { get; set; } = Pivot.TopLeft;
    public bool SkipInactive { get; set; } = true;
    public bool SortByName { get; set; } = true;

    /// <summary>Lays out at the frame's end; for many changes in a row.</summary>
    public bool RepositionNow { set => _repositionNow = value; }

    /// <summary>The order of cells: by the characters' codes.</summary>
    public static int CompareByName(SceneObject a, SceneObject b) => string.CompareOrdinal(a.Name, b.Name);

    /// <summary>The children that get a cell, in order.</summary>
    public List<SceneObject> Cells()
    {
        var cells = Object.Children.Where(c => !SkipInactive || c.Active);
        return [.. SortByName ? cells.Order(Comparer<SceneObject>.Create(CompareByName)) : cells];
    }

    public void Reposition()
    {
        _repositionNow = false;
        ResetPosition(Cells());
        Object.GetAbove<ScrollView>()?.InvalidateBounds();
    }

    /// <summary>Gives each child its place.</summary>
    protected virtual void ResetPosition(List<SceneObject> cells)
    {
        var line = PerLine > 0 ? PerLine : Math.Max(1, cells.Count);
        var lines = (cells.Count + line - 1) / line;
        var longest = Math.Min(line, cells.Count);
        var (columns, rows) = Arrangement == GridArrangement.Horizontal ? (longest, lines) : (lines, longest);
        var share = Pivot.Share();
        var corner = new Vector2((columns - 1) * -CellWidth * share.X, (rows - 1) * CellHeight * (1 - share.Y));
        for (var i = 0; i < cells.Count; i++)
        {
            var (across, along) = (i / line, i % line);
            var (column, row) = Arrangement == GridArrangement.Horizontal ? (along, across) : (across, along);
            cells[i].LocalPosition = new(corner.X + column * CellWidth, corner.Y - row * CellHeight, cells[i].LocalPosition.Z);
        }
    }

    /// <summary>The width of all cells, active or not.</summary>
    public int GetWidth() => (int)(CellWidth * (Arrangement == GridArrangement.Horizontal ? Along : Across));
    public int GetHeight() => (int)(CellHeight * (Arrangement == GridArrangement.Horizontal ? Across : Along));

    /// <summary>The middle of all cells, seen from the first cell's middle.</summary>
    public Vector3 GetCenter()
    {
        var share = Pivot.Share();
        return new((GetWidth() / 2 - CellWidth / 2) * (1 - 2 * share.X), (GetHeight() / 2 - CellHeight / 2) * (1 - 2 * share.Y), 0);
    }

    int Along => PerLine > 0 ? Math.Min(Object.Children.Count, PerLine) : Object.Children.Count;
    int Across => PerLine > 0 ? (Object.Children.Count + PerLine - 1) / PerLine : 1;

    protected internal override void OnStart() => Reposition();

    protected internal override void OnLate()
    {
        if (_repositionNow)
            Reposition();
    }
}

/// <summary>Whether a grid fills rows or columns first.</summary>
public enum GridArrangement { Horizontal, Vertical }
