using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;

namespace Veylorn;

// A missing list counts as an empty one: much of the server's data leaves lists out.
public static class ListExtensions
{
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this List<T>? list) => list is not { Count: > 0 };

    /// <summary>The list's own elements, uncopied: it must neither grow nor shrink meanwhile.</summary>
    public static Span<T> AsSpan<T>(this List<T>? list) => CollectionsMarshal.AsSpan(list);
    public static Span<T> AsSpan<T>(this List<T>? list, int start, int length) => list.IsNullOrEmpty() ? [] : list.AsSpan().Slice(start, length);

    public static bool FastListContains<T>(this List<T>? list, T item) => list is not null && list.Contains(item);
    public static bool FastContains<T>(this List<T>? list, T item) => list.FastListContains(item);
    public static int FastIndexOf<T>(this List<T>? list, T item) => list?.IndexOf(item) ?? -1;
    public static bool FastAny<T>(this List<T>? list) => !list.IsNullOrEmpty();
    public static bool FastAny<T>(this List<T>? list, Predicate<T> predicate) => list.AsSpan().FastAny(predicate);

    /// <summary>The place of an equal element in a sorted list, or the complement of where it belongs.</summary>
    public static int FastBinarySearch<T>(this List<T>? list, T item, IComparer<T>? comparer = null) =>
        list.AsSpan().BinarySearch(item, comparer ?? Comparer<T>.Default);
}
