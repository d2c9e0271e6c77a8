using System.Collections;

namespace Veylorn.Engine;

/// <summary>Somebody else's list, to read. Unlike the bare interface it allocates nothing in a foreach.</summary>
public readonly struct ListView<T>(List<T>? list) : IReadOnlyList<T>
{
    static readonly List<T> None = [];

    public int Count => Items.Count;
    public T this[int index] => Items[index];

    /// <summary>`[]` makes a view without a list.</summary>
    List<T> Items => list ?? None;

    public List<T>.Enumerator GetEnumerator() => Items.GetEnumerator();
    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
