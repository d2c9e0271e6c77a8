using System.Numerics;
using Kind = Veylorn.Engine.TextMarks.Kind;

namespace Veylorn.Engine;

public sealed partial class TextLayout
{
    /// <summary>Pixels for one unit, where the letters will be seen.</summary>
    float _pixels;

    /// <summary>Adds the quads of the letters, clockwise from the bottom left, with the text's box at the origin's right and below it. They hold until <see cref="GlyphAtlas.Version"/> grows.</summary>
    /// <param name="zoom">How many times larger the quads will be shown, so that the letters are sharp there.</param>
    public void Draw(Action<Texture, UiVertex, UiVertex, UiVertex, UiVertex> quad, float zoom = 1)
    {
        _pixels = GlyphAtlas.PixelScale * zoom;
        // Shadows and lines come first, so that none covers a neighbour's letter.
        if (Style.Shadow)
            DrawLetters(quad, Style.OutlineWidth, Style.Outline, new Vector2(1, -1) * MathF.Max(1, Style.Size / 16f));
        if (Style.OutlineWidth > 0)
            DrawLetters(quad, Style.OutlineWidth, Style.Outline, default);
        DrawLetters(quad, 0, null, default);
    }

    void DrawLetters(Action<Texture, UiVertex, UiVertex, UiVertex, UiVertex> quad, float line, Color? fixedColor, Vector2 shift)
    {
        var scale = _pixels;
        for (var r = 0; r < Rows.Length; r++)
        {
            var indent = Indent(Rows[r]);
            var top = -r * Pitch;
            DrawReadings(quad, Rows[r], new Vector2(indent, top) + shift, line, fixedColor ?? Style.Color);
            for (var i = Rows[r].From; i < Rows[r].To; i++)
            {
                ref readonly var letter = ref Letters[i];
                var look = letter.Look;
                var color = fixedColor ?? ColorOf(look);
                var plain = fixedColor is null && look.Color is null;
                // On whole pixels to each other; the screen then moves the text as one.
                var pen = Snap(new Vector2(indent + letter.X, top - (Baseline - look.Rise) * Style.Size) + shift, scale);
                if ((look.Kind & Kind.Underline) != 0 || look.Url is not null)
                    DrawBar(quad, pen, letter.Width, -0.1f, line, color);
                if ((look.Kind & Kind.Strike) != 0)
                    DrawBar(quad, pen, letter.Width, 0.33f, line, color);
                if (letter.Rune <= ' ')
                    continue;
                var glyph = GlyphAtlas.Get(letter.Rune, Style.Size * look.Scale * scale, line * scale, FaceOf(look));
                if (glyph.Page is null)
                    continue;
                var box = glyph.Box / scale;
                var lean = (look.Kind & Kind.Italic) != 0 ? 0.2f : 0;
                uint low = Shade(color, top, pen.Y + box.Y, plain), high = Shade(color, top, pen.Y + box.W, plain);
                var uv = glyph.Uv;
                quad(glyph.Page,
                    new(pen + new Vector2(box.X + box.Y * lean, box.Y), new(uv.X, uv.Y), low),
                    new(pen + new Vector2(box.X + box.W * lean, box.W), new(uv.X, uv.W), high),
                    new(pen + new Vector2(box.Z + box.W * lean, box.W), new(uv.Z, uv.W), high),
                    new(pen + new Vector2(box.Z + box.Y * lean, box.Y), new(uv.Z, uv.Y), low));
            }
        }
    }

    void DrawBar(Action<Texture, UiVertex, UiVertex, UiVertex, UiVertex> quad, Vector2 pen, float width, float rise, float line, Color color)
    {
        var (page, uv) = GlyphAtlas.White();
        var height = MathF.Max(1 / _pixels, Style.Size / 18f);
        float low = pen.Y + rise * Style.Size - line, high = low + height + line * 2;
        var rgba = color.Packed;
        quad(page, new(new(pen.X - line, low), uv, rgba), new(new(pen.X - line, high), uv, rgba),
            new(new(pen.X + width + line, high), uv, rgba), new(new(pen.X + width + line, low), uv, rgba));
    }

    // A marked passage shows its colour as it is: a warning stays red on dark text, too.
    Color ColorOf(TextMarks.Look look) => look.Color is { } color ? (Style.TonesMarks ? Toned(color) : color) with { A = color.A * Style.Color.A } : Style.Color;

    /// <summary>
    /// Dark letters stand on a light ground, where a bright green fades; light ones on a dark ground, where a deep red or green does.
    /// A pure magenta glares on both.
    /// </summary>
    Color Toned(Color mark)
    {
        const float Dark = 0.35f, Light = 0.7f, GreenOnPaper = 0.52f, GreenLift = 0.4f, RedLift = 0.45f, PinkLift = 0.6f, PlumDepth = 0.4f;
        var own = Style.Color.R * 0.3f + Style.Color.G * 0.6f + Style.Color.B * 0.1f;
        if (mark.G > 2 * Math.Max(mark.R, mark.B))
            return own < Dark && mark.G > GreenOnPaper ? Color.Lerp(Color.Black, mark, GreenOnPaper / mark.G)
                : own > Light ? Color.Lerp(mark with { G = 1 }, Color.White, GreenLift) : mark;
        if (Math.Min(mark.R, mark.B) > 3 * mark.G)
            return own > Light ? Color.Lerp(mark, Color.White, PinkLift) : Color.Lerp(mark, Color.Black, PlumDepth);
        return own > Light && mark.R > 3 * Math.Max(mark.G, mark.B) ? Color.Lerp(mark with { R = 1 }, Color.White, RedLift) : mark;
    }

    uint Shade(Color color, float top, float y, bool gradient)
    {
        if (gradient && Style.Gradient is var (above, below))
            color *= Color.Lerp(above, below, Math.Clamp((top - y) / (Style.Size * LineHeight), 0, 1));
        return color.Packed;
    }

    static Vector2 Snap(Vector2 at, float scale) => new(MathF.Round(at.X * scale) / scale, MathF.Round(at.Y * scale) / scale);
}
