/*
 * Holds tables of inputs and results for the text helpers, and short checks of the sorting and
 * list helpers. The tests share no state.
 */
namespace Veylorn.Tests;

public class StringTests
{
    /// <summary>
    /// A half-width letter and its voicing mark become one letter, ｶﾞ to ガ. A pair without such a
    /// letter, like ｱﾞ, vanishes inside a longer text but comes back unchanged when it is the whole
    /// text.
    /// </summary>
    [Theory]
    [InlineData("abc 123", "ａｂｃ　１２３")]
    [InlineData("~～", "\u301C\u301C")]
    [InlineData("ｶﾞｷﾞｸﾞﾊﾟｳﾞ", "ガギグパヴ")]
    [InlineData("aｱﾞbｶﾟcﾞd", "ａｂｃｄ")]
    [InlineData("ｱﾞ", "ｱﾞ")]
    [InlineData("aﾟ｡ｰｯ", "ａﾟ。ーッ")]
    [InlineData("\"'-\\ゔ}", "”’\u2010\uFFE5ヴ｝")]
    [InlineData("天ひＡ", "天ひＡ")]
    [InlineData("", "")]
    [InlineData(null, null)]
    public void Typed_names_become_full_width(string? typed, string? expected) => Assert.Equal(expected, typed.ToZenkaku());

    /// <summary>
    /// An odd length gets a leading zero, so "abc" is 0a bc. A pair with anything but hexadecimal
    /// digits counts as 00 as a whole: "+1" doesn't become 01.
    /// </summary>
    [Theory]
    [InlineData("abc", "0abc")]
    [InlineData("zz10", "0010")]
    [InlineData("0AfF", "0aff")]
    [InlineData("+1 2", "0000")]
    [InlineData("", "")]
    public void Bytes_written_in_hexadecimal(string text, string expected) => Assert.Equal(expected, StringUtil.ToHex(text.HexToBytes()));

    /// <summary>
    /// The mark moves up to the line before, and the line it left is filled from the next one, so
    /// "h" joins "efg". Breaks that the original has stay. Colour tags don't count as letters, and
    /// an emoji moves whole although it is two chars.
    /// </summary>
    [Theory]
    [InlineData("no break at all", "no break at all", "no break at all")]
    [InlineData("abcd\n」efg\nhij", "abcd」efghij", "abcd」\nefgh\nij")]
    [InlineData("abcd\n」efg\nhij", "abcd」efg\nhij", "abcd」\nefg\nhij")]
    [InlineData("abcd\n」efg", "abcd\n」efg", "abcd\n」efg")]
    [InlineData("ab\n\n」cd", "ab\n\n」cd", "ab\n\n」cd")]
    [InlineData("[ff0000]ab\n」[-]", "[ff0000]ab」[-]", "[ff0000]ab」[-]")]
    [InlineData("ab\n」」\ncd", "ab」」cd", "ab」」\ncd")]
    [InlineData("ab\n", "ab\n", "ab\n\n")]
    [InlineData("ab\n、cd\n[ff0000]e[-]f", "ab、cd[ff0000]e[-]f", "ab、\ncd[ff0000]e\n[-]f")]
    [InlineData("ab\n、cd\n😀f", "ab、cd😀f", "ab、\ncd😀\nf")]
    public void No_line_begins_with_a_closing_mark(string wrapped, string original, string expected) =>
        Assert.Equal(expected, wrapped.ReProcessText(original));

    /// <summary>
    /// RemoveBBCode leaves a [b] that is never closed, while RemoveBBCodeTag takes it away. Neither
    /// touches brackets around other text, and both drop line breaks, real or written as \n.
    /// </summary>
    [Theory]
    [InlineData("[b]Hi[/b] [ff0000]Red[-]", "Hi Red", "Hi Red")]
    [InlineData("a\\nb\nc", "abc", "abc")]
    [InlineData("[url=x.y]link[/URL][80]!", "link!", "link!")]
    [InlineData("[c][1E90FF]海[/c][-]", "海", "海")]
    [InlineData("[b]open [注]", "[b]open [注]", "open [注]")]
    public void Markup_is_taken_away(string text, string inPairs, string everyTag)
    {
        Assert.Equal(inPairs, StringUtil.RemoveBBCode(text));
        Assert.Equal(everyTag, StringUtil.RemoveBBCodeTag(text));
    }

    [Fact]
    public void Numbers_and_vertical_texts()
    {
        Assert.Equal(["25", "-31", "5000000000", "1,234", "007"],
            [StringUtil.IntToString(25), StringUtil.IntToString(-31), StringUtil.LongToString(5_000_000_000), StringUtil.IntToString(1234, "#,##0"), StringUtil.IntToString(7, "D3")]);
        // The long vowel mark is turned upright for vertical writing.
        Assert.Equal("カ｜ド", StringUtil.GetVerticalString("カード"));
    }

    [Fact]
    public void Equal_elements_keep_their_order()
    {
        string[] words = ["bb", "a", "cc", "d", "aa"];
        // Compares lengths only, so "aa" must stay behind "bb" and "cc".
        SpanUtil.BubbleSort(words.AsSpan(), (a, b) => a.Length.CompareTo(b.Length));
        Assert.Equal(["a", "d", "bb", "cc", "aa"], words);
    }

    [Fact]
    public void Missing_lists_count_as_empty()
    {
        List<int>? none = null;
        Assert.True(none.IsNullOrEmpty() && !none.FastListContains(0) && none.AsSpan().IsEmpty);
        // A missing item gives the complement of the index where it belongs: 4 would go to index
        // 2, hence -3, and 9 to index 3, hence -4.
        Assert.Equal([-3, -4, 1], new[] { 4, 9, 3 }.Select(item => new List<int> { 1, 3, 5 }.FastBinarySearch(item)));
        Assert.False(((string?)null).FastEquals(""));
    }
}
