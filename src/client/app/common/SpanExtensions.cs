/*
 * Searches spans from the front; the predicate forms of FastAny for arrays and lists end here.
 */
namespace Veylorn;

public static class SpanExtensions
{
    public static bool FastSpanContains<T>(this ReadOnlySpan<T> span, T item) where T : IEquatable<T>? => span.Contains(item);

    public static bool FastAny<T>(this Span<T> span, Predicate<T> predicate)
    {
        // Without this, a null predicate would go unnoticed on an empty span.
        ArgumentNullException.ThrowIfNull(predicate);
        foreach (var item in span)
            if (predicate(item))
                return true;
        return false;
    }
}
