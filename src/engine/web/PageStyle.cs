/*
 * Gathers what one element says about its own looks, from its old attributes, its inline style and
 * its tag name. The constructor does all the reading, and what it can't make out becomes null, so
 * that the caller's default holds. Letters come out as pairs of marks to put around the text.
 * Length stands apart and reads sizes for callers.
 */
using System.Globalization;
using AngleSharp.Dom;

namespace Veylorn.Engine;

/// <summary>The little that a page may say about its looks: colours, alignment, and bold or struck letters.</summary>
readonly struct PageStyle
{
    static readonly Dictionary<string, (string, string)> MarksOf = new()
    {
        ["b"] = ("[b]", "[/b]"), ["strong"] = ("[b]", "[/b]"), ["th"] = ("[b]", "[/b]"), ["dt"] = ("[b]", "[/b]"),
        ["i"] = ("[i]", "[/i]"), ["em"] = ("[i]", "[/i]"), ["u"] = ("[u]", "[/u]"), ["ins"] = ("[u]", "[/u]"),
        ["s"] = ("[s]", "[/s]"), ["del"] = ("[s]", "[/s]"), ["sub"] = ("[sub]", "[/sub]"), ["sup"] = ("[sup]", "[/sup]"),
    };

    public TextAlign? Align { get; }
    public Color? Ground { get; }
    public bool IsHidden { get; }

    /// <summary>How the letters differ from those around them.</summary>
    public IReadOnlyList<(string Open, string Close)> Marks { get; }

    public PageStyle(IElement element)
    {
        // The attributes come first so that the style can overwrite them; among style rules the
        // last one wins.
        var (color, ground, align) = (element.GetAttribute("color"), element.GetAttribute("bgcolor"), element.GetAttribute("align"));
        foreach (var rule in (element.GetAttribute("style") ?? "").Split(';'))
            if (rule.Split(':', 2) is [var name, var value])
                switch (name.Trim().ToLowerInvariant())
                {
                    case "color": color = value; break;
                    case "background" or "background-color": ground = value; break;
                    case "text-align": align = value; break;
                    case "display": IsHidden = value.Trim().StartsWith("none", StringComparison.OrdinalIgnoreCase); break;
                }
        Ground = ReadColor(ground);
        // Null leaves the choice to the caller: WriteRow then centres a head cell and sets others
        // to the left.
        Align = align?.Trim().ToLowerInvariant() switch { "left" => TextAlign.Left, "center" => TextAlign.Center, "right" => TextAlign.Right, _ => null };
        var marks = new List<(string, string)>();
        // The colour is added before the tag's own mark, so a red b element lists the colour first
        // and [b] second.
        if (ReadColor(color) is { } letters)
            marks.Add(($"[{PageWriter.Hex(letters)}]", "[-]"));
        if (MarksOf.TryGetValue(element.LocalName, out var mark))
            marks.Add(mark);
        Marks = marks;
    }

    /// <summary>Reads "#C00", "#CC0000" or a colour's name.</summary>
    static Color? ReadColor(string? text)
    {
        text = text?.Trim() ?? "";
        // Matches exactly four characters and doubles each digit: #C00 becomes #CC0000.
        if (text is ['#', var r, var g, var b])
            text = $"#{r}{r}{g}{g}{b}{b}";
        if (text.StartsWith('#'))
            return Color.TryParse(text.AsSpan(1), out var color) ? color : null;
        // An unknown name still yields a colour, hence the test for a known one; the test of A
        // turns away "transparent".
        return System.Drawing.Color.FromName(text) is { IsKnownColor: true, A: 255 } known ? new(known.R / 255f, known.G / 255f, known.B / 255f) : null;
    }

    /// <summary>Reads "120", "120px" or, of a whole, "50%".</summary>
    public static float? Length(string? text, float whole)
    {
        // With a whole of 300, "50%" gives 150 and "120px" gives 120. Zero, negative numbers and
        // words such as "auto" give null.
        text = text?.Trim().Replace("px", "");
        var isShare = text?.EndsWith('%') == true && whole > 0;
        return float.TryParse(text?.TrimEnd('%'), CultureInfo.InvariantCulture, out var length) && length > 0 && float.IsFinite(length)
            ? isShare ? whole * length / 100 : length : null;
    }
}
