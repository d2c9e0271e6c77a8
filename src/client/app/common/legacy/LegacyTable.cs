using System.Globalization;
using System.Reflection;

namespace Veylorn;

/// <summary>Reads the old tables: cells between commas, a row's cells in the order of the record's fields.</summary>
static class LegacyTable
{
    /// <summary>The first cell is no data. What stands behind the last whole row, or the last one that counts, is left out.</summary>
    public static List<T> Read<T>(string text, int size) where T : new()
    {
        var columns = typeof(T).GetFields(BindingFlags.Instance | BindingFlags.Public);
        var rows = new List<T>();
        foreach (var cells in text.Split(',').Skip(1).Chunk(columns.Length))
        {
            if (rows.Count == size || cells.Length < columns.Length)
                break;
            object row = new T();
            for (var i = 0; i < columns.Length; i++)
                columns[i].SetValue(row, Cell(columns[i].FieldType, cells[i].StartsWith('\n') ? cells[i][1..] : cells[i]));
            rows.Add((T)row);
        }
        return rows;
    }

    static object Cell(Type type, string cell)
    {
        if (type == typeof(string))
            return cell;
        if (type == typeof(float))
            return float.TryParse(cell, NumberStyles.Float, CultureInfo.InvariantCulture, out var fraction) ? fraction : 0f;
        var isNumber = int.TryParse(cell, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number);
        DebugUtils.Assert(isNumber, "Failed to Parse = " + cell);
        return number;
    }
}
