namespace Veylorn;

/// <summary>
/// The rows of one game table, sorted by an int key. A new table appears by one assignment, so whoever
/// reads while a worker fills sees the old rows or the new ones, never a half-filled table.
/// </summary>
public sealed class MasterList<T>(Func<T, int> keyOf) where T : class
{
    sealed record Table(int[] Keys, T[] Rows);

    volatile Table? _table;

    /// <summary>The rows in key order; none until the table was filled.</summary>
    public T[]? Rows => _table?.Rows;

    public int Count => _table?.Keys.Length ?? 0;

    /// <summary>Sorts the rows (equal keys keep their order) and shows them to readers.</summary>
    public void Publish(IEnumerable<T> rows)
    {
        var sorted = rows.OrderBy(keyOf).ToArray();
        _table = new Table(Array.ConvertAll(sorted, row => keyOf(row)), sorted);
    }

    public void Clear() => _table = null;

    public T? Find(int key)
    {
        var table = _table;
        if (table is null)
            return null;
        var at = Array.BinarySearch(table.Keys, key);
        return at < 0 ? null : table.Rows[at];
    }
}
