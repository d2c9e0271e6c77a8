using System.Diagnostics.CodeAnalysis;

namespace Veylorn;

// A missing array counts as an empty one: much of the server's data leaves arrays out.
public static class ArrayExtensions
{
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this T[]? array) => array is not { Length: > 0 };

    public static bool FastContains<T>(this T[]? array, T item) => array.FastIndexOf(item) >= 0;
    public static int FastIndexOf<T>(this T[]? array, T item) => array is null ? -1 : Array.IndexOf(array, item);
    public static bool FastAny<T>([NotNullWhen(true)] this T[]? array) => !array.IsNullOrEmpty();
    public static bool FastAny<T>(this T[]? array, Predicate<T> predicate) => array.AsSpan().FastAny(predicate);

    /// <summary>The place of an equal element in a sorted array, or the complement of where it belongs.</summary>
    public static int FastBinarySearch<T>(this T[]? array, T item, IComparer<T>? comparer = null) =>
        array.AsSpan().BinarySearch(item, comparer ?? Comparer<T>.Default);

    public static void FastClearAll<T>(this T[]? array) => array.AsSpan().Clear();
    public static void FastFill<T>(this T[]? array, T val) => array.AsSpan().Fill(val);
}
