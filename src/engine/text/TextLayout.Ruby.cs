using System.Numerics;

namespace Veylorn.Engine;

// Readings over the letters that they explain. They take no room in the line.
public sealed partial class TextLayout
{
    /// <param name="From">The letters below it, up to <paramref name="To"/>.</param>
    readonly record struct Reading(int From, int To, string Text);

    const float ReadingScale = 0.48f;

    List<Reading>? _readings;

    /// <summary>While a base is read: its first letter, and where its colon and closing brace stand in the text.</summary>
    (int From, int Colon, int End)? _base;

    /// <summary>Passes over the marks of a reading at that place; a brace that begins none is text.</summary>
    bool ReadRuby(ref int at, int letters)
    {
        if (_base is var (from, colon, end))
        {
            if (at < colon)
                return false;
            (_readings ??= []).Add(new(from, letters, Text[(colon + 1)..end]));
            (at, _base) = (Math.Max(at, end + 1), null);
            return true;
        }
        if (Text[at] != '{' || Text.IndexOf('}', at) is not (> 0 and var closes) || Text.IndexOf(':', at, closes - at) is not (> 0 and var parts))
            return false;
        _base = (letters, parts, closes);
        at++;
        return true;
    }

    void DrawReadings(Action<Texture, UiVertex, UiVertex, UiVertex, UiVertex> quad, Row row, Vector2 corner, float line, Color color)
    {
        if (_readings is null)
            return;
        var (scale, size, rgba) = (_pixels, Style.Size * ReadingScale, color.Packed);
        foreach (var (from, to, text) in _readings)
        {
            if (from < row.From || from >= Math.Min(to, row.To))
                continue;
            var (last, width) = (Letters[Math.Min(to, row.To) - 1], text.EnumerateRunes().Sum(rune => Fonts.Width(rune.Value, Face.Plain)) * size);
            var pen = corner + new Vector2((Letters[from].X + last.X + last.Width - width) / 2, 0);
            foreach (var rune in text.EnumerateRunes())
            {
                if (GlyphAtlas.Get(rune.Value, size * scale, line * scale / 2, Face.Plain) is { Page: { } page, Uv: var uv } glyph)
                {
                    var (at, box) = (Snap(pen, scale), glyph.Box / scale);
                    quad(page, new(at + new Vector2(box.X, box.Y), new(uv.X, uv.Y), rgba), new(at + new Vector2(box.X, box.W), new(uv.X, uv.W), rgba),
                        new(at + new Vector2(box.Z, box.W), new(uv.Z, uv.W), rgba), new(at + new Vector2(box.Z, box.Y), new(uv.Z, uv.Y), rgba));
                }
                pen.X += Fonts.Width(rune.Value, Face.Plain) * size;
            }
        }
    }
}
