using System.Numerics;
using System.Runtime.InteropServices;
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

    // Punctuation that may not begin or end a line, and signs that stay with their number.
    const string NeverFirst = "、。，．,.！？!?：；:;）)」』】〕》〉］]｝}…‥・ー～%％”’ぁぃぅぇぉっゃゅょァィゥェォッャュョ";
    const string NeverLast = "（(「『【〔《〈［[｛{“‘＋－";

    record struct Letter(int Rune, float X, float Width, Look Look, int Source);
    readonly record struct Row(int From, int To, float Width);

    // Kept from text to text, so that a list which fills its cells again and again allocates nothing.
    readonly List<Letter> _letters = [];
    readonly List<Row> _rows = [];
    TextMarks? _marks;
    IReadOnlyList<string>? _lines;

    Span<Letter> Letters => CollectionsMarshal.AsSpan(_letters);
    Span<Row> Rows => CollectionsMarshal.AsSpan(_rows);

    public string Text { get; private set; } = "";
    public TextStyle Style { get; private set; }

    /// <summary>The colour of letters to which no mark gives another. It may change without a new layout.</summary>
    public Color Color { set => Style = Style with { Color = value }; }

    /// <summary>Shorter lines move in the printed box; nothing else does.</summary>
    public int Align { set => Style = Style with { Align = value }; }

    /// <summary>There is more text than the lines that were allowed.</summary>
    public bool IsCut { get; private set; }

    public Vector2 PrintedSize { get; private set; }

    /// <summary>The printed lines without their marks.</summary>
    public IReadOnlyList<string> Lines => _lines ??= _rows.ConvertAll(ReadRow);

    /// <summary>The whole text, marks included, with a line feed wherever a line was broken.</summary>
    public string Wrapped
    {
        get
        {
            var text = new StringBuilder(Text);
            for (var r = Rows.Length - 1; r > 0; r--)
                if (Rows[r].From is var from && from < Letters.Length && Letters[from - 1].Rune != '\n')
                    if (Letters[from].Source is var at && IsSpace(Text[at - 1]))
                        text[at - 1] = '\n';
                    else
                        text.Insert(at, '\n');
            return text.ToString();
        }
    }

    float Pitch => Style.Size * LineHeight + Style.LineSpacing;

    public static TextLayout Set(string text, in TextStyle style) => new TextLayout().Reset(text, style);

    /// <summary>Sets another text in the room of the last one.</summary>
    public TextLayout Reset(string text, in TextStyle style)
    {
        Text = text ?? "";
        Style = style;
        PrintedSize = default;
        _lines = null;
        _base = null;
        _readings?.Clear();
        Read();
        Break();
        return this;
    }

    /// <summary>The address behind the text at that place, counted from the box's top left corner, y up.</summary>
    public string? UrlAt(Vector2 place)
    {
        var row = (int)MathF.Floor(-place.Y / Pitch);
        if (row < 0 || row >= Rows.Length)
            return null;
        var x = place.X - Indent(Rows[row]);
        foreach (ref readonly var letter in Letters[Rows[row].From..Rows[row].To])
            if (x >= letter.X && x < letter.X + letter.Width)
                return letter.Look.Url;
        return null;
    }

    /// <summary>The gap between two letters that lies nearest to that place, as an index into the text.</summary>
    public int IndexAt(Vector2 place)
    {
        if (Rows.Length == 0)
            return 0;
        var row = Rows[Math.Clamp((int)MathF.Floor(-place.Y / Pitch), 0, Rows.Length - 1)];
        var x = place.X - Indent(row);
        for (var i = row.From; i < row.To; i++)
            if (x < Letters[i].X + Letters[i].Width / 2)
                return Letters[i].Source;
        return row.To < Letters.Length ? Letters[row.To].Source : Text.Length;
    }

    void Read()
    {
        _letters.Clear();
        _letters.EnsureCapacity(Text.Length);
        _marks?.Clear();
        for (var i = 0; i < Text.Length;)
        {
            if (Style.Ruby && ReadRuby(ref i, _letters.Count))
                continue;
            if (Style.Markup && Text[i] == '[' && (_marks ??= new()).Read(Text.AsSpan(i)) is > 0 and var length)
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
            var look = _marks?.Now ?? default;
            var width = rune.Value < ' ' ? 0 : Fonts.Width(rune.Value, FaceOf(look)) * Style.Size * look.Scale + Style.LetterSpacing;
            _letters.Add(new(rune.Value, 0, width, look, source));
        }
    }

    Face FaceOf(TextMarks.Look look) => Style.Story ? Face.Story : (look.Kind & Kind.Bold) != 0 ? Face.Bold : Face.Plain;

    void Break()
    {
        _rows.Clear();
        int from = 0, best = -1;
        float x = 0;
        for (var i = 0; i < Letters.Length; i++)
        {
            ref var letter = ref Letters[i];
            if (letter.Rune == '\n')
            {
                _rows.Add(Close(Accompany(from, i), i));
                (from, best, x) = (i + 1, -1, 0);
                continue;
            }
            if (i > from && MayBreak(Letters[i - 1].Rune, letter.Rune))
                best = i;
            if (Style.MaxWidth > 0 && i > from && !IsSpace(letter.Rune) && x + letter.Width - Style.LetterSpacing > Style.MaxWidth + 0.01f)
            {
                var to = best > from ? best : i;
                _rows.Add(Close(from, to));
                (from, best, x) = (to, -1, 0);
                for (i = from; i < Letters.Length && IsSpace(Letters[i].Rune); i++)
                    from = i + 1;
                i = from - 1;
                continue;
            }
            letter.X = x;
            x += letter.Width;
        }
        if (Letters.Length > 0)
            _rows.Add(Close(Accompany(from, Letters.Length), Letters.Length));
        IsCut = Style.MaxLines > 0 && _rows.Count > Style.MaxLines;
        if (IsCut)
            _rows.RemoveRange(Style.MaxLines, _rows.Count - Style.MaxLines);
        foreach (var row in _rows)
            PrintedSize = new(MathF.Max(PrintedSize.X, MathF.Round(row.Width, 2)), _rows.Count * Pitch - Style.LineSpacing);
    }

    /// <summary>A letter that would stand alone on a paragraph's last line gets company from the line above.</summary>
    /// <returns>Where the last line begins.</returns>
    int Accompany(int from, int to)
    {
        if (Rows is not [.., var above] || above.To != from || from == to || !IsWide(Letters[from].Rune))
            return from;
        for (var i = from + 1; i < to; i++)
            if (!NeverFirst.Contains((char)Letters[i].Rune))
                return from;
        var start = from - 1;
        while (start > above.From && !MayBreak(Letters[start - 1].Rune, Letters[start].Rune))
            start--;
        var (kept, moved) = (Letters[start].X, Letters[from - 1].X + Letters[from - 1].Width - Letters[start].X);
        if (kept + 0.01f < moved + Letters[to - 1].X + Letters[to - 1].Width)
            return from;
        foreach (ref var letter in Letters[start..from])
            letter.X -= kept;
        foreach (ref var letter in Letters[from..to])
            letter.X += moved;
        Rows[^1] = Close(above.From, start);
        return start;
    }

    Row Close(int from, int to)
    {
        var last = to - 1;
        while (last >= from && IsSpace(Letters[last].Rune) && Style.MaxWidth > 0)
            last--;
        return new(from, to, last < from ? 0 : Letters[last].X + Letters[last].Width - Style.LetterSpacing);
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
            text.Append(new Rune(Letters[i].Rune));
        return text.ToString();
    }

    float Indent(Row row) => (PrintedSize.X - row.Width) * (Style.Align + 1) / 2;
}
