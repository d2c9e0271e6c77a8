/*
 * Gathers a page's letters in one buffer, with the marks for style and links between them, and
 * turns them into a label once something else follows. Say squeezes white space, Open and Close
 * keep the stack of marks in force, and EndText makes the label, adds it to the row and writes the
 * open marks anew. Links are numbered by their place in _links, which labels look up when clicked.
 */
using System.Globalization;
using System.Text;
using AngleSharp.Dom;

namespace Veylorn.Engine;

/// <summary>Text with its marks, gathered until something else follows.</summary>
sealed partial class PageWriter
{
    readonly StringBuilder _text = new();
    readonly List<(string Open, string Close)> _marks = [];
    readonly List<IElement> _links = [];
    /// <summary>
    /// _blank is white space read but not yet written; _hasText tells real text from a buffer that
    /// holds only marks.
    /// </summary>
    bool _hasText, _hasLink, _blank;

    void Say(string text, bool keepsLines = false)
    {
        foreach (var letter in text)
            if (letter == '\n' && keepsLines)
                BreakLine();
            else if (char.IsWhiteSpace(letter) && letter != '\u3000')
                _blank = true;
            else
            {
                // A blank is written only before a letter that follows text: several become one,
                // and those at the start or after a line break vanish.
                if (_blank && _hasText && _text[^1] != '\n')
                    _text.Append(' ');
                _text.Append(letter);
                // What stands in brackets is the page's text, no mark: the unseen joint tells them apart.
                if (letter == '[')
                    _text.Append('\u200B');
                (_blank, _hasText) = (false, true);
            }
    }

    void BreakLine()
    {
        _text.Append('\n');
        (_blank, _hasText) = (false, true);
    }

    int Open(IReadOnlyList<(string Open, string Close)> marks)
    {
        // A pending blank goes before the opening mark; otherwise the next letter would put it
        // inside the mark.
        if (_blank && _hasText && marks.Count > 0)
            (_blank, _) = (false, _text.Append(' '));
        foreach (var mark in marks)
        {
            _text.Append(mark.Open);
            _marks.Add(mark);
        }
        return marks.Count;
    }

    void Close(int count)
    {
        for (; count > 0; count--)
        {
            _text.Append(_marks[^1].Close);
            _marks.RemoveAt(_marks.Count - 1);
        }
    }

    string LinkTo(IElement element)
    {
        _links.Add(element);
        _hasLink = true;
        return $"[url={_links.Count - 1}]";
    }

    /// <summary>Makes a label of the text so far. Marks that are still open begin again with the next one.</summary>
    void EndText(Column at)
    {
        if (_hasText)
        {
            for (var i = _marks.Count - 1; i >= 0; i--)
                _text.Append(_marks[i].Close);
            var label = Copy(at.Type, 0, 0);
            label.MaxWidth = (int)at.Width;
            label.Align = at.Align;
            label.Text = _text.ToString().TrimEnd('\n');
            label.Object.Name = string.Concat(label.Lines);
            _row.Add(label);
            if (_hasLink)
                MakeTouchable(label).Clicked += () =>
                {
                    if (label.LinkAt(UiCamera.LastPoint) is { } link)
                        follow(_links[int.Parse(link, CultureInfo.InvariantCulture)]);
                };
        }
        _text.Clear();
        foreach (var (open, _) in _marks)
            _text.Append(open);
        (_hasText, _blank) = (false, false);
        // A link that is still open goes on in the next label, which then has to be touchable too.
        _hasLink = _marks.Exists(static mark => mark.Close == "[/url]");
    }

    internal static string Hex(Color color)
    {
        // The lowest byte comes first: 0x332211 gives "112233".
        var bits = color.Packed;
        return $"{bits & 0xFF:X2}{bits >> 8 & 0xFF:X2}{bits >> 16 & 0xFF:X2}";
    }
}
