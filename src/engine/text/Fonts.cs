/*
 * Picks a typeface for each letter and remembers the letter's width. Width fills its table through
 * Measure, whose font comes from Get, which asks FaceFor for the usual face or a substitute.
 * Threads share the widths without a lock; Gate guards the substitutes in Others.
 */
using System.Text;
using SkiaSharp;

namespace Veylorn.Engine;

enum Face { Plain, Bold, Story }

/// <summary>The system's faces for Traditional Chinese, and how wide each letter is. Any thread may ask.</summary>
static class Fonts
{
    /// <summary>
    /// Static fields are set in the order they stand, so both lists must stay above Usual, which
    /// reads them.
    /// </summary>
    static readonly string[] Families = ["Noto Sans CJK TC", "Noto Sans TC", "PingFang TC", "Microsoft JhengHei", "Heiti TC", "WenQuanYi Zen Hei"];

    static readonly string[] StoryFamilies = ["Noto Serif CJK TC", "Noto Serif TC", "Songti TC", "PMingLiU", .. Families];

    static readonly Lock Gate = new();
    /// <summary>By <see cref="Face"/>.</summary>
    static readonly SKTypeface[] Usual = [Open(Families, SKFontStyle.Normal), Open(Families, SKFontStyle.Bold), Open(StoryFamilies, SKFontStyle.Bold)];
    static readonly Dictionary<(int Rune, Face Face), SKTypeface> Others = [];
    /// <summary>
    /// One page for each 256 code points and face: 0x110000 / 256 = 0x1100, times 3. Bold U+7E41 is
    /// slot 0x41 of page 0x7E * 3 + 1 = 379.
    /// </summary>
    static readonly float[]?[] Widths = new float[]?[3 * 0x1100];

    /// <summary>The letter's advance at size 1.</summary>
    public static float Width(int rune, Face face)
    {
        // Two threads may measure the same letter; both write the same number.
        var page = Widths[(rune >> 8) * 3 + (int)face] ??= Enumerable.Repeat(-1f, 256).ToArray();
        ref var width = ref page[rune & 0xFF];
        // A negative width means not measured yet; 0 is a result and is kept.
        if (width < 0)
            width = Measure(rune, face);
        return width;
    }

    /// <summary>
    /// The caller disposes the font, but not its typeface, which is shared.
    /// </summary>
    public static SKFont Get(int rune, Face face, float size) =>
        new(FaceFor(rune, face), size) { Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };

    static float Measure(int rune, Face face)
    {
        using var font = Get(rune, face, 100);
        return font.MeasureText(new Rune(rune).ToString()) / 100;
    }

    static SKTypeface FaceFor(int rune, Face face)
    {
        var usual = Usual[(int)face];
        if (usual.ContainsGlyph(rune))
            return usual;
        lock (Gate)
        {
            // When the system has no match, the usual face is stored, so the search isn't
            // repeated.
            if (!Others.TryGetValue((rune, face), out var other))
                Others[(rune, face)] = other = SKFontManager.Default.MatchCharacter(null, face == Face.Plain ? SKFontStyle.Normal : SKFontStyle.Bold, ["zh-Hant"], rune) ?? usual;
            return other;
        }
    }

    static SKTypeface Open(string[] families, SKFontStyle style)
    {
        // A family counts only if it holds this letter; otherwise the next one is tried.
        foreach (var family in families)
            if (SKFontManager.Default.MatchFamily(family, style) is { } face && face.ContainsGlyph('繁'))
                return face;
        if (SKFontManager.Default.MatchCharacter(null, style, ["zh-Hant"], '繁') is { } any)
            return any;
        Log.ErrorOnce("No font for Traditional Chinese is installed; on Debian: apt install fonts-noto-cjk");
        return SKTypeface.Default;
    }
}
