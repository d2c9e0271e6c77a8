using System.Text;
using System.Text.RegularExpressions;

namespace Veylorn;

public static partial class StringExtensions
{
    const string _prohibitedChar = "）」』】、。”！？…・ァィゥェォッャュョっゃゅょ々";

    /// <summary>A line of a wrapped text; the last of its paragraph where the text itself has a line break.</summary>
    sealed class Line(string text, bool endsParagraph)
    {
        public string Text = text;
        public bool EndsParagraph = endsParagraph;
    }

    /// <summary>
    /// Mends a wrapped text in which a line begins with a character that may not stand there: it joins the line before,
    /// and each line after it gives its own first character, so that the lines keep their lengths.
    /// </summary>
    public static string ReProcessText(this string s, string originalTxt)
    {
        var parts = s.Split(['\r', '\n']);
        if (parts.Length < 2)
            return s;

        var lines = new List<Line>();
        var position = 0;
        foreach (var part in parts)
        {
            position += part.Length;
            var isKept = part.Length > 0 && position < originalTxt.Length && originalTxt[position] is '\r' or '\n';
            lines.Add(new(part, isKept || part.Length == 0));
            if (isKept || part.Length == 0)
                position++;
        }

        for (var i = 1; i < lines.Count; i++)
            while (i < lines.Count && lines[i].Text is [var first, ..] && _prohibitedChar.Contains(first) && SlideOneChar(lines, i))
            {
            }

        var text = new StringBuilder();
        for (var i = 0; i < lines.Count; i++)
            text.Append(lines[i].Text).Append(i < lines.Count - 1 || lines[i].EndsParagraph ? "\n" : "");
        return text.ToString();
    }

    static bool SlideOneChar(List<Line> lines, int i)
    {
        if (i <= 0 || i >= lines.Count || lines[i].Text.Length == 0 || lines[i - 1].Text.Length == 0 || lines[i - 1].EndsParagraph)
            return false;
        var (above, line) = (lines[i - 1], lines[i]);
        var length = FirstCharacter().Match(line.Text).Length;
        above.Text += line.Text[..length];
        line.Text = line.Text[length..];
        if (line.Text is "" or "[-]" or "[/c][-]")
        {
            above.Text += line.Text;
            above.EndsParagraph = line.EndsParagraph;
            lines.RemoveAt(i);
        }
        else
        {
            SlideOneChar(lines, i + 1);
        }
        return true;
    }

    // Marks go with the character behind them, and the halves of a pair stay together.
    [GeneratedRegex(@"^(\[[^\[\]]{1,10}\])*([\uD800-\uDBFF][\uDC00-\uDFFF]|.)?", RegexOptions.Singleline)]
    private static partial Regex FirstCharacter();
}
