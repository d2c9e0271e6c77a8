using System.Numerics;
using System.Text;
using Look = Veylorn.Engine.TextMarks.Look;
using Kind = Veylorn.Engine.TextMarks.Kind;

namespace Veylorn.Engine;

/// <summary>A text set into lines: its printed size is known at once, its quads are made when it is drawn.</summary>
public sealed partial class TextLayout
{
    /// <summary>The height of a line for size 1; the letters stand in its middle.</summary>
    public const float LineHeight = 1.2f;

    // Where the baseline runs below the line's top: Chinese letters fill the square from -0.12 to 0.88.
    const float Baseline = LineHeight / 2 + 0.38f;

    // Punctuation that may not begin or end a line.
    const string NeverFirst = "、。，．,.！？!?：；:;）)」』】〕》〉］]｝}…‥・ー～%％”’ぁぃぅぇぉっゃゅょァィゥェォッャュョ";
    const string NeverLast = "（(「『【〔《〈［[｛{“‘";

    record struct Letter(int Rune, float X, float Width, Look Look, int Source);
    readonly record struct Row(int From, int To, float Width);

    Letter[] _letters = [];
    Row[] _rows = [];

    public string Text { get; private init; } = "";
    public TextStyle Style { get; private set; }

    /// <summary>The colour of letters to which no mark gives another. It may change without a new layout.</summary>
    public Color Color { set => Style = Style with { Color = value }; }

    /// <summary>Shorter lines move in the printed box; nothing else does.</summary>
    public int Align { set => Style = Style with { Align = value }; }

    /// <summary>There is more text than the lines that were allowed.</summary>
    public bool IsCut { get; private set; }

    public Vector2 PrintedSize { get; private set; }

    /// <summary>The printed lines without their marks.</summary>
    public IReadOnlyList<string> Lines => field ??= [.. _rows.Select(ReadRow)];

    /// <summary>The whole text, marks included, with a line feed wherever a line was broken.</summary>
    public string Wrapped
    {
        get
        {
            var text = new StringBuilder(Text);
            for (var r = _rows.Length - 1; r > 0; r--)
                if (_rows[r].From is var from && from < _letters.Length && _letters[from - 1].Rune != '\n')
                    if (_letters[from].Source is var at && IsSpace(Text[at - 1]))
                        text[at - 1] = '\n';
                    else
                        text.Insert(at, '\n');
            return text.ToString();
        }
    }

    float Pitch => Style.Size * LineHeight + Style.LineSpacing;

    public static TextLayout Set(string text, in TextStyle style)
    {
        var layout = new TextLayout { Text = text ?? "", Style = style };
        layout.Read();
        layout.Break();
        return layout;
    }

    /// <summary>The address behind the text at that place, counted from the box's top left corner, y up.</summary>
    public string? UrlAt(Vector2 place)
    {
        var row = (int)MathF.Floor(-place.Y / Pitch);
        if (row < 0 || row >= _rows.Length)
            return null;
        var x = place.X - Indent(_rows[row]);
        foreach (ref readonly var letter in _letters.AsSpan(_rows[row].From, _rows[row].To - _rows[row].From))
            if (x >= letter.X && x < letter.X + letter.Width)
                return letter.Look.Url;
        return null;
    }

    /// <summary>The gap between two letters that lies nearest to that place, as an index into the text.</summary>
    public int IndexAt(Vector2 place)
    {
        if (_rows.Length == 0)
            return 0;
        var row = _rows[Math.Clamp((int)MathF.Floor(-place.Y / Pitch), 0, _rows.Length - 1)];
        var x = place.X - Indent(row);
        for (var i = row.From; i < row.To; i++)
            if (x < _letters[i].X + _letters[i].Width / 2)
                return _letters[i].Source;
        return row.To < _letters.Length ? _letters[row.To].Source : Text.Length;
    }

    void Read()
    {
        var letters = new List<Letter>(Text.Length);
        var marks = new TextMarks();
        for (var i = 0; i < Text.Length;)
        {
            if (Style.Ruby && ReadRuby(ref i, letters.Count))
                continue;
            if (Style.Markup && Text[i] == '[' && marks.Read(Text.AsSpan(i)) is > 0 and var length)
            {
                i += length;
                continue;
            }
            Rune.DecodeFromUtf16(Text.AsSpan(i), out var rune, out var used);
            var source = i;
            i += used;
            // Carriage returns, joiners and variation marks have no picture of their own.
            if (rune.Value is '\r' or >= 0x200B and <= 0x200F or >= 0xFE00 and <= 0xFE0F or 0xFEFF)
                continue;
            var look = marks.Now;
            var width = rune.Value < ' ' ? 0 : Fonts.Width(rune.Value, (look.Kind & Kind.Bold) != 0) * Style.Size * look.Scale + Style.LetterSpacing;
            letters.Add(new(rune.Value, 0, width, look, source));
        }
        _letters = [.. letters];
    }

    void Break()
    {
        var rows = new List<Row>();
        int from = 0, best = -1;
        float x = 0;
        for (var i = 0; i < _letters.Length; i++)
        {
            ref var letter = ref _letters[i];
            if (letter.Rune == '\n')
            {
                rows.Add(Close(from, i));
                (from, best, x) = (i + 1, -1, 0);
                continue;
            }
            if (i > from && MayBreak(_letters[i - 1].Rune, letter.Rune))
                best = i;
            if (Style.MaxWidth > 0 && i > from && !IsSpace(letter.Rune) && x + letter.Width - Style.LetterSpacing > Style.MaxWidth + 0.01f)
            {
                var to = best > from ? best : i;
                rows.Add(Close(from, to));
                (from, best, x) = (to, -1, 0);
                for (i = from; i < _letters.Length && IsSpace(_letters[i].Rune); i++)
                    from = i + 1;
                i = from - 1;
                continue;
            }
            letter.X = x;
            x += letter.Width;
        }
        if (_letters.Length > 0)
            rows.Add(Close(from, _letters.Length));
        IsCut = Style.MaxLines > 0 && rows.Count > Style.MaxLines;
        if (IsCut)
            rows.RemoveRange(Style.MaxLines, rows.Count - Style.MaxLines);
        _rows = [.. rows];
        if (_rows.Length > 0)
            PrintedSize = new(MathF.Round(_rows.Max(static r => r.Width), 2), _rows.Length * Pitch - Style.LineSpacing);
    }

    Row Close(int from, int to)
    {
        var last = to - 1;
        while (last >= from && IsSpace(_letters[last].Rune) && Style.MaxWidth > 0)
            last--;
        return new(from, to, last < from ? 0 : _letters[last].X + _letters[last].Width - Style.LetterSpacing);
    }

    static bool MayBreak(int before, int after) =>
        before == ' ' || (IsWide(before) || IsWide(after)) && !NeverFirst.Contains((char)after) && !NeverLast.Contains((char)before);

    static bool IsWide(int rune) => rune >= 0x2E80;

    // Spaces hang over a line's end and never begin the next one; Chinese texts part things with wide ones.
    static bool IsSpace(int rune) => rune is ' ' or '\u3000';

    string ReadRow(Row row)
    {
        var text = new StringBuilder();
        for (var i = row.From; i < row.To; i++)
            text.Append(new Rune(_letters[i].Rune));
        return text.ToString();
    }

    float Indent(Row row) => (PrintedSize.X - row.Width) * (Style.Align + 1) / 2;
}
