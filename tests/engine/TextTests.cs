namespace Veylorn.Tests;

public class TextTests
{
    static TextLayout Set(string text, int width = 0, int lines = 0, bool markup = true) =>
        TextLayout.Set(text, new TextStyle { Size = 20, MaxWidth = width, MaxLines = lines, Markup = markup });

    [Theory]
    [InlineData("[c][FFD100]金[/c][-]幣", "金幣")]
    [InlineData("金幣[-][/c][/b]", "金幣")]
    [InlineData("[FF0000]紅[-]", "紅")]
    [InlineData("[url=help]說明[/url][sup]2[/sup]", "說明2")]
    [InlineData("[攻擊]力 [] [", "[攻擊]力 [] [")]
    public void Marks_are_read_and_unknown_brackets_stay(string text, string printed) =>
        Assert.Equal(printed, Assert.Single(Set(text).Lines));

    [Fact]
    public void Marks_stay_text_when_switched_off() =>
        Assert.Equal("[FF0000]紅[-]", Set("[FF0000]紅[-]", markup: false).Lines[0]);

    /// <summary>
    /// At width 80 four characters would fit, but three are taken so that the fifth is not left
    /// alone. A closing mark may not begin a line nor an opening one end it, so a neighbour moves
    /// along. A space stays at the end of its line even beyond the width.
    /// </summary>
    [Theory]
    [InlineData("一二三四五", 60, "一二三|四五")]
    [InlineData("一二三四五", 80, "一二三|四五")]
    [InlineData("一二三四五。\n六", 80, "一二三|四五。|六")]
    [InlineData("一二三。四", 60, "一二|三。四")]
    [InlineData("一二「三」", 60, "一二|「三」")]
    [InlineData("一二“三”", 60, "一二|“三”")]
    [InlineData("一二　三四", 40, "一二　|三四")]
    [InlineData("one two", 45, "one |two")]
    [InlineData("abcdefghij", 50, "abcd|efghi|j")]
    [InlineData("一\n\n二", 0, "一||二")]
    public void Lines_break_where_readers_expect_it(string text, int width, string lines) =>
        Assert.Equal(lines.Split('|'), Set(text, width).Lines);

    [Fact]
    public void Printed_size_follows_lines_limit_and_letters()
    {
        Assert.Equal(new(60, 24), Set("一二三").PrintedSize);
        Assert.Equal(new(40, 48), Set("一二三", 40).PrintedSize);
        Assert.Equal(new(40, 24), Set("一二三", 40, lines: 1).PrintedSize);
        // An empty text has no height either, not that of one line.
        Assert.Equal(new(0, 0), Set("").PrintedSize);
    }

    [Fact]
    public void Marked_passages_show_their_colour_as_it_is()
    {
        var style = new TextStyle { Color = new(0.5f, 0.5f, 0.5f) };
        // Red stays full red, inside and outside the [c] mark, instead of being darkened by the
        // style's grey, which only the last character takes. Red is the lowest byte and alpha the
        // highest.
        Assert.Equal([0xFF0000FF, 0xFF0000FF, 0xFF808080], ColoursOf("[FF0000]一[c]二[/c][-]三"));

        uint[] ColoursOf(string text)
        {
            var seen = new List<uint>();
            TextLayout.Set(text, style).Draw((_, corner, _, _, _) => seen.Add(corner.Rgba));
            return [.. seen];
        }
    }
}
