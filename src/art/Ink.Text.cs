using SkiaSharp;

namespace Veylorn.Art;

public sealed partial class Ink
{
    static readonly SKTypeface Plain = Open("Noto Sans CJK TC", "Noto Sans TC", "PingFang TC", "Microsoft JhengHei");
    static readonly SKTypeface Story = Open("Noto Serif CJK TC", "Noto Serif TC", "Songti TC", "PMingLiU", "Noto Sans CJK TC");

    /// <summary>A line of text around a middle point. It shrinks until it fits into <paramref name="room"/>.</summary>
    /// <param name="tone">Without one there is only the contour.</param>
    public void Text(string text, float x, float y, float size, Tone tone, SKColor line = default, float lineWidth = 0, float room = 0, bool story = true)
    {
        using var font = new SKFont(story ? Story : Plain, size) { Hinting = SKFontHinting.None, Subpixel = true };
        var width = font.MeasureText(text);
        if (room > 0 && width + lineWidth * 2 > room)
            font.Size = size *= (room - lineWidth * 2) / width;
        using var path = font.GetTextPath(text, new SKPoint(0, 0));
        // Capitals and Chinese letters stand 0.76 of the size over the baseline; the middle of that is the middle of the line.
        path.Transform(SKMatrix.CreateTranslation(x - font.MeasureText(text) / 2, y + size * 0.36f));
        if (lineWidth > 0)
            Line(path, line, lineWidth * 2);
        if (tone.Colors is not null)
            Fill(path, tone);
    }

    static SKTypeface Open(params string[] families)
    {
        foreach (var family in families)
            if (SKFontManager.Default.MatchFamily(family, SKFontStyle.Bold) is { } face && face.ContainsGlyph('繁'))
                return face;
        return SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, ["zh-Hant"], '繁') ?? SKTypeface.Default;
    }
}
