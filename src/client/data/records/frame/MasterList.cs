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
    sealed record Table(int[] Keys, T[] Rows);

    volatile Table? _table;

    /// <summary>The rows in key order; none until the table was filled.</summary>
    public T[]? Rows => _table?.Rows;

    public int Count => _table?.Keys.Length ?? 0;

    /// <summary>Sorts the rows (equal keys keep their order) and shows them to readers. Null changes nothing.</summary>
    public void Publish(T[]? rows)
    {
        if (rows is null)
            return;
        var keys = Array.ConvertAll(rows, row => keyOf(row));
        if (!IsAscending(keys))
        {
            rows = [.. rows.OrderBy(keyOf)];
            Array.Sort(keys);
        }
        _table = new Table(keys, rows);
    }

    public void Clear() => _table = null;

    public T? Find(int key)
    {
        var table = _table;
        if (table is null || table.Keys.Length == 0)
            return null;
        // Battles and card lists ask all the time. Halving without a branch is several times as fast, since the
        // processor can't guess which half comes next.
        var keys = table.Keys;
        var at = 0;
        for (var left = keys.Length; left > 1;)
        {
            var half = left / 2;
            var isBelow = (int)(((long)key - keys[at + half]) >> 63);
            at += half & ~isBelow;
            left -= half;
        }
        return keys[at] == key ? table.Rows[at] : null;
    }

    static bool IsAscending(int[] keys)
    {
        for (var i = 1; i < keys.Length; i++)
            if (keys[i] < keys[i - 1])
                return false;
        return true;
    }
}
