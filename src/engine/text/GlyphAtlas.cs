using System.Numerics;
using System.Text;
using SkiaSharp;

namespace Veylorn.Engine;

/// <summary>Letters as pictures at the screen's real pixel size, packed into a few textures.</summary>
public static class GlyphAtlas
{
    /// <param name="Box">Left, bottom, right and top around the pen on the baseline, in pixels.</param>
    internal readonly record struct Glyph(Texture? Page, Vector4 Box, Vector4 Uv);

    readonly record struct Key(int Rune, int Size, int Line, Face Face);

    const int Side = 1024, MostPages = 12, Dot = 4;

    static readonly Lock Gate = new();
    static readonly Dictionary<Key, Glyph> Known = [];
    static readonly List<Texture> Pages = [];
    static float _scale = 1;
    static int _x, _y, _rowHeight;

    /// <summary>Screen pixels for one UI unit. The window sets it, so that text is sharp at every size.</summary>
    public static float PixelScale
    {
        get => _scale;
        set
        {
            if (!(value > 0) || MathF.Abs(value - _scale) < 0.001f)
                return;
            lock (Gate)
            {
                _scale = value;
                Clear();
            }
        }
    }

    /// <summary>Grows when quads made earlier show the wrong letters and text must be drawn anew.</summary>
    public static int Version { get; private set; }

    /// <param name="size">The letter's height in pixels.</param>
    /// <param name="line">The width of the line around it in pixels; 0 for the letter itself.</param>
    internal static Glyph Get(int rune, float size, float line, Face face)
    {
        var key = new Key(rune, (int)MathF.Round(size * 4), (int)MathF.Round(line * 4), face);
        lock (Gate)
        {
            if (!Known.TryGetValue(key, out var glyph))
                Known[key] = glyph = Paint(key);
            return glyph;
        }
    }

    /// <summary>A fully white spot, for lines under and through text.</summary>
    internal static (Texture Page, Vector2 Uv) White()
    {
        lock (Gate)
        {
            if (Pages.Count == 0)
                AddPage();
            return (Pages[^1], new Vector2(Dot / 2f / Side, 1 - Dot / 2f / Side));
        }
    }

    static Glyph Paint(Key key)
    {
        var text = new Rune(key.Rune).ToString();
        using var font = Fonts.Get(key.Rune, key.Face, key.Size / 4f);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        if (key.Line > 0)
        {
            paint.Style = SKPaintStyle.StrokeAndFill;
            paint.StrokeWidth = key.Line / 2f;
            paint.StrokeJoin = SKStrokeJoin.Round;
        }
        font.MeasureText(text, out var bounds, paint);
        if (bounds.IsEmpty)
            return default;
        var margin = key.Line / 4f + 1;
        int left = (int)MathF.Floor(bounds.Left - margin), top = (int)MathF.Floor(bounds.Top - margin);
        var width = Math.Min(Side - Dot, (int)MathF.Ceiling(bounds.Right + margin) - left);
        var height = Math.Min(Side - Dot, (int)MathF.Ceiling(bounds.Bottom + margin) - top);
        var (page, x, y) = Place(width, height);

        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Alpha8, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear();
            canvas.DrawText(text, -left, -top, font, paint);
        }
        var from = bitmap.GetPixelSpan();
        for (var row = 0; row < height; row++)
            from.Slice(row * bitmap.RowBytes, width).CopyTo(page.Pixels.AsSpan((y + row) * Side + x));
        page.Changed(y, height);

        return new(page, new(left, -(top + height), left + width, -top),
            new Vector4(x, Side - y - height, x + width, Side - y) / Side);
    }

    static (Texture Page, int X, int Y) Place(int width, int height)
    {
        if (Pages.Count == 0)
            AddPage();
        if (_x + width > Side)
            (_x, _y, _rowHeight) = (0, _y + _rowHeight, 0);
        if (_y + height > Side)
        {
            if (Pages.Count == MostPages)
                Clear();
            AddPage();
        }
        var at = (Pages[^1], _x, _y);
        _x += width;
        _rowHeight = Math.Max(_rowHeight, height);
        return at;
    }

    static void AddPage()
    {
        var pixels = new byte[Side * Side];
        for (var y = 0; y < Dot; y++)
            pixels.AsSpan(y * Side, Dot).Fill(255);
        Pages.Add(new Texture("letters", Side, Side) { Pixels = pixels, IsText = true });
        (_x, _y, _rowHeight) = (Dot, 0, Dot);
    }

    static void Clear()
    {
        Known.Clear();
        foreach (var page in Pages)
            page.Release();
        Pages.Clear();
        Version++;
    }
}
