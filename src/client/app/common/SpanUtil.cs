namespace Veylorn;

public static class SpanUtil
{
    /// <summary>Sorts in place; equal elements keep their order, which the runtime's own sort doesn't promise.</summary>
    public static void BubbleSort<T>(Span<T> span, Comparison<T> comparison)
    {
        for (var i = 1; i < span.Length; i++)
            for (var j = i; j > 0 && comparison(span[j - 1], span[j]) > 0; j--)
                (span[j - 1], span[j]) = (span[j], span[j - 1]);
    }
}
