using AngleSharp.Html.Dom;

namespace Veylorn.Engine;

/// <summary>Tables fill the width. A narrow column gets what it wants, the wide ones share the rest.</summary>
sealed partial class PageWriter
{
    const float CellPadding = 10, CellLine = 2;

    /// <summary>Each table is set twice, and so is all that it holds.</summary>
    const int MostNestedTables = 4;

    int _tables;
    /// <summary>What is set now will be thrown away.</summary>
    bool _isMeasuring;

    void WriteTable(IHtmlTableElement table, Column at)
    {
        EndRow(at);
        Space(12);
        var rows = table.Rows.Select(static row => row.Cells.ToArray()).Where(static cells => cells.Length > 0).ToArray();
        if (rows.Length == 0)
            return;
        _tables++;
        var widths = Share(Wishes(rows, at), at.Width);
        Take(0);
        foreach (var cells in rows)
            WriteCells(cells, widths, at);
        _tables--;
        Space(12);
    }

    static int Span(IHtmlTableCellElement cell) => Math.Clamp(cell.ColumnSpan, 1, 100);

    /// <param name="From">The first of the cell's pieces on the page, and the one after the last.</param>
    readonly record struct Cell(Sprite Ground, int From, int To, float Bottom);

    void WriteCells(IHtmlTableCellElement[] cells, float[] widths, Column at)
    {
        var (top, x, column) = (_y, at.X, 0);
        var written = new List<Cell>();
        foreach (var cell in cells)
        {
            var isHead = cell.LocalName == "th";
            var style = new PageStyle(cell);
            var width = widths.Skip(column).Take(Span(cell)).Sum();
            column += Span(cell);
            var ground = Copy(isHead ? look.HeadCell : look.Cell, x, top);
            if (style.Ground is { } color)
                ground.Color = color;
            Stretch(ground, width - CellLine);
            var from = _into.Children.Count;
            _y = top + CellPadding;
            Mark(cell);
            WriteCell(cell, style, new(x + CellPadding, width - 2 * CellPadding - CellLine, at.Type, style.Align ?? (isHead ? TextAlign.Center : TextAlign.Left)));
            written.Add(new(ground, from, _into.Children.Count, _y + CellPadding));
            x += width;
        }
        var bottom = written.Max(static cell => cell.Bottom);
        foreach (var cell in written)
        {
            cell.Ground.SetSize(cell.Ground.Width, (int)(bottom - top));
            for (var i = cell.From; i < cell.To; i++)
                _into.Children[i].LocalY -= (bottom - cell.Bottom) / 2;
        }
        (_y, _gap, _atTop) = (bottom + CellLine, 0, false);
    }

    void WriteCell(IHtmlTableCellElement cell, PageStyle style, Column at)
    {
        _atTop = true;
        var marks = Open(style.Marks);
        WriteInside(cell, at);
        EndRow(at);
        Close(marks);
    }

    /// <summary>How wide each column would be if there were room for everything in one line.</summary>
    float[] Wishes(IHtmlTableCellElement[][] rows, Column at)
    {
        var wishes = new float[rows.Max(static cells => cells.Sum(Span))];
        var (into, y, reach, isMeasuring) = (_into, _y, _reach, _isMeasuring);
        // Set once for nothing but the measure.
        (_into, _isMeasuring) = (SceneObject.Detached(""), true);
        foreach (var cells in rows)
        {
            var column = 0;
            foreach (var cell in cells)
            {
                _reach = 0;
                WriteCell(cell, new(cell), at with { X = 0 });
                if (Span(cell) == 1)
                    wishes[column] = Math.Max(wishes[column], _reach + 2 * CellPadding + CellLine + 1);
                column += Span(cell);
            }
        }
        (_into, _y, _reach, _gap, _isMeasuring) = (into, y, reach, 12, isMeasuring);
        return wishes;
    }

    static float[] Share(float[] wishes, float width)
    {
        var (widths, rest, left) = (new float[wishes.Length], width, wishes.Length);
        foreach (var column in Enumerable.Range(0, wishes.Length).OrderBy(column => wishes[column]))
        {
            widths[column] = Math.Min(wishes[column], rest / left--);
            rest -= widths[column];
        }
        var stretch = width / Math.Max(1, widths.Sum());
        return [.. widths.Select(w => w * stretch)];
    }
}
