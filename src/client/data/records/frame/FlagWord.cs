namespace Veylorn;

/// <summary>Sixty-four flags that a table sends as two 32-bit numbers.</summary>
public static class FlagWord
{
    public static long Of(int low, int high) => (long)high << 32 | (uint)low;
}
