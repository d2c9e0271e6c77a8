using System.Text;
using SkiaSharp;

namespace Veylorn.Engine;

/// <summary>The system's faces for Traditional Chinese, and how wide each letter is. Any thread may ask.</summary>
static class Fonts
{
    static readonly string[] Families = ["Noto Sans CJK TC", "Noto Sans TC", "PingFang TC", "Microsoft JhengHei", "Heiti TC", "WenQuanYi Zen Hei"];

    static readonly Lock Gate = new();
    static readonly SKTypeface Regular = Open(SKFontStyle.Normal), Bold = Open(SKFontStyle.Bold);
    static readonly Dictionary<(int Rune, bool Bold), SKTypeface> Others = [];
    static readonly float[]?[] Widths = new float[]?[2 * 0x1100];

    /// <summary>The letter's advance at size 1.</summary>
    public static float Width(int rune, bool bold)
    {
        // Two threads may measure the same letter; both write the same number.
        var page = Widths[(rune >> 8) * 2 + (bold ? 1 : 0)] ??= Enumerable.Repeat(-1f, 256).ToArray();
        ref var width = ref page[rune & 0xFF];
        if (width < 0)
            width = Measure(rune, bold);
        return width;
    }

    public static SKFont Get(int rune, bool bold, float size) =>
        new(FaceFor(rune, bold), size) { Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };

    static float Measure(int rune, bool bold)
    {
        using var font = Get(rune, bold, 100);
        return font.MeasureText(new Rune(rune).ToString()) / 100;
    }

    static SKTypeface FaceFor(int rune, bool bold)
    {
        var usual = bold ? Bold : Regular;
        if (usual.ContainsGlyph(rune))
            return usual;
        lock (Gate)
        {
            if (!Others.TryGetValue((rune, bold), out var face))
                Others[(rune, bold)] = face = SKFontManager.Default.MatchCharacter(null, bold ? SKFontStyle.Bold : SKFontStyle.Normal, ["zh-Hant"], rune) ?? usual;
            return face;
        }
    }

    static SKTypeface Open(SKFontStyle style)
    {
        foreach (var family in Families)
            if (SKFontManager.Default.MatchFamily(family, style) is { } face && face.ContainsGlyph('繁'))
                return face;
        if (SKFontManager.Default.MatchCharacter(null, style, ["zh-Hant"], '繁') is { } any)
            return any;
        Log.ErrorOnce("No font for Traditional Chinese is installed; on Debian: apt install fonts-noto-cjk");
        return SKTypeface.Default;
    }
}
