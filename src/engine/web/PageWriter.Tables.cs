using AngleSharp.Html.Dom;

namespace Veylorn.Engine;

/// <summary>Tables fill the width. A narrow column gets what it wants, the wide ones share the rest.</summary>
sealed partial class PageWriter
{
    const float CellPadding = 10, CellLine = 2, RowLine = 6;

    /// <summary>Keeps what is in a row off the rounded ends of its ground.</summary>
    const float RowInset = 8;

    /// <summary>Each table is set twice, and so is all that it holds.</summary>
    const int MostNestedTables = 4;

    int _tables;
    /// <summary>What is set now will be thrown away.</summary>
    bool _isMeasuring;

    void WriteTable(IHtmlTableElement table, Column at)
    {
        EndRow(at);
        Space(12);
        if (table.Caption is { } caption)
            Write(caption, at);
        var rows = Arrange(table);
        if (rows.Length == 0)
            return;
        _tables++;
        var inner = at with { X = at.X + RowInset, Width = at.Width - 2 * RowInset };
        var widths = Share(Wishes(rows, inner), inner.Width);
        Take(0);
        var open = new List<Box>();
        for (var row = 0; row < rows.Length;)
        {
            // Rows that a tall cell joins lie on one ground. A head needs none.
            var (ground, top) = (rows[row].Any(static cell => cell.Element.LocalName != "th") ? Copy(look.Row, at.X, _y) : null, _y);
            do
                WriteRow(rows[row], row, widths, open, inner);
            while (++row < rows.Length && open.Count > 0);
            ground?.SetSize((int)at.Width - (int)CellLine, (int)(_y - CellLine - top));
            _y += RowLine - CellLine;
        }
        _tables--;
        Space(12);
    }

    static int Span(IHtmlTableCellElement cell) => Math.Clamp(cell.ColumnSpan, 1, 100);

    /// <param name="Column">The first one that it fills.</param>
    /// <param name="LastRow">The row in which it ends.</param>
    readonly record struct Cell(IHtmlTableCellElement Element, int Column, int LastRow);

    /// <summary>A cell that stands on the page.</summary>
    /// <param name="From">The first of its pieces there, and the one after the last.</param>
    readonly record struct Box(Sprite Ground, int From, int To, float Top, float Bottom, int LastRow);

    /// <summary>Finds each cell's column: those that reach down from above push it aside.</summary>
    static Cell[][] Arrange(IHtmlTableElement table)
    {
        var rows = table.Rows.Select(static row => row.Cells.ToArray()).Where(static cells => cells.Length > 0).ToArray();
        var freeFrom = new Dictionary<int, int>();
        return [.. rows.Select((cells, row) =>
        {
            var column = 0;
            return Array.ConvertAll(cells, cell =>
            {
                while (freeFrom.GetValueOrDefault(column) > row)
                    column++;
                var found = new Cell(cell, column, row + Math.Clamp(cell.RowSpan, 1, rows.Length - row) - 1);
                for (var end = column + Span(cell); column < end; column++)
                    freeFrom[column] = found.LastRow + 1;
                return found;
            });
        })];
    }

    /// <param name="open">Cells from above that reach into this row or beyond.</param>
    void WriteRow(Cell[] cells, int row, float[] widths, List<Box> open, Column at)
    {
        var top = _y;
        foreach (var (cell, column, lastRow) in cells)
        {
            var isHead = cell.LocalName == "th";
            var style = new PageStyle(cell);
            var width = widths.Skip(column).Take(Span(cell)).Sum();
            var x = at.X + widths.Take(column).Sum();
            var ground = Copy(isHead ? look.HeadCell : look.Cell, x, top);
            if (style.Ground is { } color)
                ground.Color = color;
            Stretch(ground, width - CellLine);
            var from = _into.Children.Count;
            _y = top + CellPadding;
            Mark(cell);
            WriteCell(cell, style, new(x + CellPadding, width - 2 * CellPadding - CellLine, at.Type, style.Align ?? (isHead ? TextAlign.Center : TextAlign.Left)));
            open.Add(new(ground, from, _into.Children.Count, top, _y + CellPadding, lastRow));
        }
        var complete = open.FindAll(box => box.LastRow == row);
        open.RemoveAll(box => box.LastRow == row);
        var bottom = complete.Select(static box => box.Bottom).DefaultIfEmpty(top).Max();
        foreach (var box in complete)
        {
            box.Ground.SetSize(box.Ground.Width, (int)(bottom - box.Top));
            for (var i = box.From; i < box.To; i++)
                _into.Children[i].LocalY -= (bottom - box.Bottom) / 2;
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
    float[] Wishes(Cell[][] rows, Column at)
    {
        var wishes = new float[rows.Max(static cells => cells.Max(static cell => cell.Column + Span(cell.Element)))];
        var (into, y, reach, gap, atTop, isMeasuring) = (_into, _y, _reach, _gap, _atTop, _isMeasuring);
        // Set once for nothing but the measure.
        (_into, _isMeasuring) = (SceneObject.Detached(""), true);
        foreach (var (cell, column, _) in rows.SelectMany(static cells => cells))
        {
            _reach = 0;
            WriteCell(cell, new(cell), at with { X = 0 });
            if (Span(cell) == 1)
                wishes[column] = Math.Max(wishes[column], _reach + 2 * CellPadding + CellLine + 1);
        }
        (_into, _y, _reach, _gap, _atTop, _isMeasuring) = (into, y, reach, gap, atTop, isMeasuring);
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
        // What is left over goes to the wide columns, so that a picture keeps close to the name beside it.
        var (spare, weight) = (width - widths.Sum(), Math.Max(1, widths.Sum(static w => w * w)));
        return [.. widths.Select(w => w + spare * w * w / weight)];
    }
}
