namespace Veylorn;

static class CountText
{
    /// <summary>A count that can't grow any more.</summary>
    public static string Red(long count) => WkitFontColorTag.pureRed + StringUtil.LongToString(count) + WkitFontColorTag.end;
}
