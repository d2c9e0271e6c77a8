namespace Veylorn.Engine;

/// <summary>
/// The marks that are open at one place of a text. A closer without its opener is dropped, an unknown
/// bracket is text: the server's texts hold both.
/// </summary>
sealed class TextMarks
{
    [Flags]
    public enum Kind { None = 0, Bold = 1, Italic = 2, Underline = 4, Strike = 8, Low = 16, High = 32 }

    static readonly (string Name, Kind Kind)[] Names =
    [
        ("b", Kind.Bold), ("i", Kind.Italic), ("u", Kind.Underline), ("s", Kind.Strike),
        ("sub", Kind.Low), ("sup", Kind.High),
        // Around a coloured passage; the colour alone says enough.
        ("c", Kind.None),
    ];

    readonly Stack<Color> _colors = new();
    Kind _kind;
    string? _url;

    public Look Now { get; private set; }

    /// <summary>What letters under the same marks share.</summary>
    /// <param name="Color">Null for the text's own.</param>
    public readonly record struct Look(Color? Color, Kind Kind, string? Url)
    {
        public float Scale => (Kind & (Kind.Low | Kind.High)) != 0 ? 0.7f : 1;
        public float Rise => (Kind & Kind.High) != 0 ? 0.3f : (Kind & Kind.Low) != 0 ? -0.1f : 0;
    }

    public void Clear()
    {
        _colors.Clear();
        (_kind, _url, Now) = (Kind.None, null, default);
    }

    /// <summary>Reads the mark at the start of <paramref name="text"/>; answers its length, or 0 when it is none.</summary>
    public int Read(ReadOnlySpan<char> text)
    {
        var end = text.IndexOf(']');
        if (end < 2 || !Take(text[1..end]))
            return 0;
        Now = new(_colors.TryPeek(out var color) ? color : null, _kind, _url);
        return end + 1;
    }

    bool Take(ReadOnlySpan<char> mark)
    {
        if (mark is "-")
        {
            _colors.TryPop(out _);
            return true;
        }
        if (Color.TryParse(mark, out var color))
        {
            _colors.Push(color);
            return true;
        }
        if (mark.StartsWith("url=") || mark is "/url")
        {
            _url = mark[0] == '/' ? null : mark[4..].ToString();
            return true;
        }
        var closes = mark[0] == '/';
        foreach (var (name, kind) in Names)
            if (mark[(closes ? 1 : 0)..].Equals(name, StringComparison.OrdinalIgnoreCase))
            {
                _kind = closes ? _kind & ~kind : _kind | kind;
                return true;
            }
        return false;
    }
}
