using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Veylorn.Art;

// The drawing library computes each pixel of a gradient on its own. Most of ours run from top to bottom, and rows of
// one colour take a tenth of the time.
public sealed partial class Ink
{
    // Most pictures are drawn once, so their loops must be quick the first time.
    const MethodImplOptions Hot = MethodImplOptions.AggressiveOptimization;
    const int WorthRows = 3000, GlowSteps = 512;

    /// <summary>Fills what is clipped with colours from top to bottom; false when that is better left to the library.</summary>
    [MethodImpl(Hot)]
    bool FillRows(SKPath path, SKColor[] colors)
    {
        var matrix = Canvas.TotalMatrix;
        var area = matrix.MapRect(path.Bounds);
        if (area.Width * area.Height < WorthRows || Math.Abs(matrix.SkewX) > Math.Abs(matrix.ScaleY) * 0.25f)
            return false;
        Canvas.Save();
        Canvas.ClipPath(path, SKClipOperation.Intersect, true);
        Canvas.ResetMatrix();
        var clip = Canvas.DeviceClipBounds;
        _paint.Shader = null;
        _paint.IsAntialias = false;
        var color = default(SKColor);
        var from = clip.Top;
        for (var y = clip.Top; y <= clip.Bottom; y++)
        {
            var share = Math.Clamp((y + 0.5f - area.Top) / area.Height, 0, 1);
            var next = y == clip.Bottom ? default : At(colors, matrix.ScaleY < 0 ? 1 - share : share);
            if (next == color && y < clip.Bottom)
                continue;
            if (y > from)
            {
                _paint.Color = color;
                Canvas.DrawRect(clip.Left, from, clip.Width, y - from, _paint);
            }
            (color, from) = (next, y);
        }
        _paint.IsAntialias = true;
        Canvas.Restore();
        return true;
    }

    static SKColor At(SKColor[] colors, float share)
    {
        var place = share * (colors.Length - 1);
        var index = Math.Min((int)place, colors.Length - 2);
        return colors[index].Mix(colors[index + 1], place - index);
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
