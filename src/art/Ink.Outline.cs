using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Veylorn.Art;

// The drawing library can do this with filters, and takes ten times as long.
public sealed partial class Ink
{
    /// <summary>Draws something with one contour around it all, and a soft shadow below.</summary>
    public void Outlined(SKColor line, float width, float shadow, Action<Ink> paint)
    {
        var matrix = Canvas.TotalMatrix;
        var area = Canvas.DeviceClipBounds;
        if (area.Width <= 0 || area.Height <= 0)
            return;
        var scale = MathF.Sqrt(matrix.ScaleX * matrix.ScaleX + matrix.SkewY * matrix.SkewY);
        using var layer = new SKBitmap(new SKImageInfo(area.Width, area.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(layer))
        {
            canvas.SetMatrix(matrix.PostConcat(SKMatrix.CreateTranslation(-area.Left, -area.Top)));
            using var ink = new Ink(canvas, Width, Height, Chance.Next());
            paint(ink);
        }
        var pixels = MemoryMarshal.Cast<byte, uint>(layer.GetPixelSpan());
        var rim = Grow(pixels, area.Width, area.Height, width * scale);
        var dark = (byte[])rim.Clone();
        var drop = (int)MathF.Round(shadow * scale) * area.Width;
        if (drop > 0)
            Blur(dark, area.Width, area.Height, Math.Max(1, (int)(shadow * scale * 0.6f)));
        Join(pixels, rim, line, dark, drop);
        layer.SetImmutable();
        Canvas.Save();
        Canvas.ResetMatrix();
        Canvas.DrawBitmap(layer, area.Left, area.Top);
        Canvas.Restore();
    }

    /// <param name="drop">How many pixels later in the picture the shadow lies.</param>
    [MethodImpl(Hot)]
    static void Join(Span<uint> pixels, byte[] rim, SKColor line, byte[] shadow, int drop)
    {
        for (var i = 0; i < pixels.Length; i++)
        {
            if (pixels[i] >> 24 == 255)
                continue;
            var under = drop > 0 && i >= drop && shadow[i - drop] > 0 ? Tinted(Palette.Night, shadow[i - drop] * 115 / 255) : 0;
            pixels[i] = Over(pixels[i], rim[i] > 0 ? Over(Tinted(line, rim[i]), under) : under);
        }
    }

    /// <summary>How much of each pixel the shape covers after growing evenly to all sides.</summary>
    [MethodImpl(Hot)]
    static byte[] Grow(ReadOnlySpan<uint> pixels, int width, int height, float by)
    {
        var cover = new byte[pixels.Length];
        for (var i = 0; i < cover.Length; i++)
            cover[i] = (byte)(pixels[i] >> 24);
        // A blurred edge falls off evenly outside the shape: where it has fallen to 14, we are that far away.
        var radius = Math.Max(1, (int)MathF.Round(by * 0.75f));
        Blur(cover, width, height, radius);
        Blur(cover, width, height, radius);
        // It must be steep enough to leave nothing where there is nothing.
        var gain = MathF.Max(radius / 0.75f / 56.6f * 255, 128 / 14f);
        for (var i = 0; i < cover.Length; i++)
            cover[i] = (byte)Math.Clamp((cover[i] - 14) * gain + 128, 0, 255);
        return cover;
    }

    /// <summary>Each value becomes the mean of its neighbours, first along the rows, then along the columns.</summary>
    static void Blur(byte[] values, int width, int height, int radius)
    {
        var line = new byte[Math.Max(width, height)];
        for (var y = 0; y < height; y++)
            Blur(values.AsSpan(y * width), 1, line.AsSpan(0, width), radius);
        for (var x = 0; x < width; x++)
            Blur(values.AsSpan(x), width, line.AsSpan(0, height), radius);
    }

    [MethodImpl(Hot)]
    static void Blur(Span<byte> values, int step, Span<byte> line, int radius)
    {
        int sum = 0, any = 0;
        for (var i = 0; i < line.Length; i++)
            any |= line[i] = values[i * step];
        if (any == 0)
            return;
        // A multiplication is quicker than a division for each pixel.
        var share = 65536 / (radius * 2 + 1);
        for (var i = 0; i < Math.Min(radius, line.Length); i++)
            sum += line[i];
        for (var i = 0; i < line.Length; i++)
        {
            if (i + radius < line.Length)
                sum += line[i + radius];
            if (i > radius)
                sum -= line[i - radius - 1];
            values[i * step] = (byte)(sum * share >> 16);
        }
    }

    static uint Tinted(SKColor color, int alpha)
    {
        var (first, third) = SKImageInfo.PlatformColorType == SKColorType.Bgra8888 ? (color.Blue, color.Red) : (color.Red, color.Blue);
        return (uint)(first * alpha / 255 | color.Green * alpha / 255 << 8 | third * alpha / 255 << 16 | alpha << 24);
    }

    static uint Over(uint front, uint back)
    {
        var open = 255 - (front >> 24);
        if (open == 0 || back == 0)
            return front;
        // Two bytes at a time.
        return front + (((back & 0xFF00FF) * open + 0x800080 >> 8) & 0xFF00FF) + ((((back >> 8) & 0xFF00FF) * open + 0x800080) & 0xFF00FF00);
    }
}
