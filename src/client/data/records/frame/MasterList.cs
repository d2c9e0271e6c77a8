namespace Veylorn;

/// <summary>
/// The rows of one game table, sorted by an int key. A new table appears by one assignment, so whoever
/// reads while a worker fills sees the old rows or the new ones, never a half-filled table.
/// </summary>
/// <remarks>
/// Every store of master rows is built like this, and departs from it only where its rules do:
/// <code>
/// public sealed class daThing
/// {
///     readonly MasterList&lt;ThingRow> _things = new(row => row.id);
///
///     public ThingRow[]? things => _things.Rows;
///     public ThingRow? get(int id) => _things.Find(id);
///     public void clear() => _things.Clear();
///     public void FromJSONDictionary(Dictionary&lt;string, object?> dic) =>
///         _things.Publish(Json.ReadRows&lt;ThingRow>(dic, "things"));
/// }
/// </code>
/// Publishing sorts, so a store has no step for that, and a loader needs no <c>clear</c> before it fills:
/// an answer without the list keeps the rows. A store whose table also ships with the game has a second list
/// with the prefix <c>ab</c>, filled from <see cref="VeylornArchiveData"/> and asked after the first:
/// <c>_things.Find(id) ?? _abThings.Find(id)</c>.
/// </remarks>
public sealed class MasterList<T>(Func<T, int> keyOf) where T : class
{
    sealed record Table(T[] Rows, Dictionary<int, T> ByKey);

    volatile Table? _table;

    /// <summary>The rows in key order; none until the table was filled.</summary>
    public T[]? Rows => _table?.Rows;

    public int Count => _table?.Rows.Length ?? 0;

    /// <summary>Sorts the rows (equal keys keep their order) and shows them to readers. Null changes nothing.</summary>
    public void Publish(T[]? rows)
    {
        if (rows is null)
            return;
        // Battles and card lists ask all the time, and halving a big table takes five times as long as this.
        var byKey = new Dictionary<int, T>(rows.Length);
        foreach (var row in rows)
            byKey[keyOf(row)] = row;
        _table = new Table(IsAscending(rows) ? rows : [.. rows.OrderBy(keyOf)], byKey);
    }

    public void Clear() => _table = null;

    /// <summary>Of several rows with this key, the last.</summary>
    public T? Find(int key) => _table is { } table && table.ByKey.TryGetValue(key, out var row) ? row : null;

    bool IsAscending(T[] rows)
    {
        for (var i = 1; i < rows.Length; i++)
            if (keyOf(rows[i]) < keyOf(rows[i - 1]))
                return false;
        return true;
    }
}
