using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Veylorn.Art;

// The drawing library computes each pixel of a gradient on its own, which takes longer than everything else together.
// Most of ours run from top to bottom: a column of colours, drawn as a picture as wide as the shape, costs a quarter.
public sealed partial class Ink
{
    // Most pictures are drawn once, so their loops must be quick the first time.
    const MethodImplOptions Hot = MethodImplOptions.AggressiveOptimization;
    const int GlowSteps = 512, MostShades = 256;

    /// <summary>Fills a shape with colours from its top to its bottom.</summary>
    void Shade(SKPath path, SKColor[] colors)
    {
        var matrix = Canvas.TotalMatrix;
        // Where the shape leans a little, its colours may stay level.
        if (Math.Abs(matrix.SkewX) > Math.Abs(matrix.ScaleY) * 0.25f)
        {
            Shade(path, colors, false);
            return;
        }
        using var placed = new SKPath(path);
        GC.KeepAlive(path);
        placed.Transform(matrix);
        Canvas.Save();
        Canvas.ResetMatrix();
        Shade(placed, colors, matrix.ScaleY < 0);
        Canvas.Restore();
    }

    [MethodImpl(Hot)]
    void Shade(SKPath path, SKColor[] colors, bool isUpsideDown)
    {
        var area = path.Bounds;
        using var column = new SKBitmap(new SKImageInfo(1, Math.Clamp((int)area.Height, 2, MostShades), SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        var shades = MemoryMarshal.Cast<byte, uint>(column.GetPixelSpan());
        for (var i = 0; i < shades.Length; i++)
        {
            var color = At(colors, (i + 0.5f) / shades.Length);
            shades[isUpsideDown ? shades.Length - 1 - i : i] = Tinted(color, color.Alpha);
        }
        column.SetImmutable();
        using var shader = SKShader.CreateBitmap(column, SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, SKMatrix.CreateScaleTranslation(area.Width, area.Height / shades.Length, area.Left, area.Top));
        _paint.Color = SKColors.White;
        _paint.Shader = shader;
        Draw(path);
        _paint.Shader = null;
    }

    static SKColor At(SKColor[] colors, float share)
    {
        var place = share * (colors.Length - 1);
        var index = Math.Min((int)place, colors.Length - 2);
        return colors[index].Mix(colors[index + 1], place - index);
    }

    /// <summary>Colours what of a shape lies beyond a copy that is moved by so much: a rim of light, or a shadow's crescent.</summary>
    public void Beyond(SKPath path, float x, float y, Tone tone)
    {
        if (Canvas.QuickReject(path))
            return;
        // Taking one shape from the other is quicker than drawing inside it.
        using var moved = new SKPath();
        moved.AddPath(path, x, y);
        using var crescent = path.Op(moved, SKPathOp.Difference);
        if (crescent is not null)
            Fill(crescent, tone);
    }

    /// <summary>A spot whose light fades towards its rim.</summary>
    [MethodImpl(Hot)]
    public void Glow(float x, float y, float radius, SKColor color, float flat = 1)
    {
        var matrix = Canvas.TotalMatrix;
        var middle = matrix.MapPoint(x, y);
        var (radiusX, radiusY) = (radius * MathF.Abs(matrix.ScaleX), radius * flat * MathF.Abs(matrix.ScaleY));
        var area = Canvas.DeviceClipBounds;
        area.Intersect(new SKRectI((int)(middle.X - radiusX), (int)(middle.Y - radiusY), (int)(middle.X + radiusX) + 1, (int)(middle.Y + radiusY) + 1));
        if (area.Width <= 0 || area.Height <= 0)
            return;

        Span<uint> shades = stackalloc uint[GlowSteps + 1];
        for (var i = 0; i < GlowSteps; i++)
        {
            var distance = MathF.Sqrt(i / (float)GlowSteps);
            var alpha = color.Alpha / 255f * (distance < 0.4f ? 1 - distance * 1.375f : (1 - distance) * 0.75f);
            // Blue lies first in memory, as the library's own format on this machine says.
            var (first, third) = SKImageInfo.PlatformColorType == SKColorType.Bgra8888 ? (color.Blue, color.Red) : (color.Red, color.Blue);
            shades[i] = (uint)(first * alpha) | (uint)(color.Green * alpha) << 8 | (uint)(third * alpha) << 16 | (uint)(255 * alpha) << 24;
        }
        using var spot = new SKBitmap(new SKImageInfo(area.Width, area.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        var pixels = MemoryMarshal.Cast<byte, uint>(spot.GetPixelSpan());
        for (var row = 0; row < area.Height; row++)
        {
            var line = pixels.Slice(row * area.Width, area.Width);
            var up = (area.Top + row + 0.5f - middle.Y) / radiusY;
            var side = (area.Left + 0.5f - middle.X) / radiusX;
            for (var column = 0; column < line.Length; column++, side += 1 / radiusX)
                line[column] = shades[(int)Math.Min(GlowSteps, (up * up + side * side) * GlowSteps)];
        }
        spot.SetImmutable();
        Canvas.Save();
        Canvas.ResetMatrix();
        Canvas.DrawBitmap(spot, area.Left, area.Top);
        Canvas.Restore();
    }

    /// <summary>
    /// Draws what is meant to be out of focus over the whole picture: at half its size, and then enlarged by mixing neighbours.
    /// </summary>
    [MethodImpl(Hot)]
    public void Distant(Action<Ink> paint)
    {
        int width = (int)Width / 2, height = (int)Height / 2;
        using var half = new SKBitmap(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(half))
        {
            canvas.Scale(0.5f);
            using var ink = new Ink(canvas, Width, Height, Chance.Next());
            paint(ink);
        }
        using var whole = new SKBitmap(new SKImageInfo(width * 2, height * 2, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        var from = MemoryMarshal.Cast<byte, uint>(half.GetPixelSpan());
        var to = MemoryMarshal.Cast<byte, uint>(whole.GetPixelSpan());
        for (var y = 0; y < height; y++)
        {
            var row = from.Slice(y * width, width);
            var below = from.Slice(Math.Min(y + 1, height - 1) * width, width);
            var upper = to.Slice(y * 4 * width, width * 2);
            var lower = to.Slice((y * 4 + 2) * width, width * 2);
            for (var x = 0; x < row.Length; x++)
            {
                var next = Math.Min(x + 1, row.Length - 1);
                var (side, under) = (Half(row[x], row[next]), Half(row[x], below[x]));
                (upper[x * 2], upper[x * 2 + 1], lower[x * 2], lower[x * 2 + 1]) = (row[x], side, under, Half(side, Half(below[x], below[next])));
            }
        }
        whole.SetImmutable();
        Canvas.DrawBitmap(whole, 0, 0);

        // The mean of all four bytes at once.
        static uint Half(uint a, uint b) => (a & b) + (((a ^ b) & 0xFEFEFEFE) >> 1);
    }
}
