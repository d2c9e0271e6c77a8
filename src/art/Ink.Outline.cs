using System.Buffers;
using System.Numerics;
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
            // A light around something casts no rim.
            cover[i] = pixels[i] >> 24 is var alpha and > 110 ? (byte)alpha : (byte)0;
        // A blurred edge falls off evenly outside the shape: where it has fallen to 14, we are that far away.
        var radius = Math.Max(1, (int)MathF.Round(by * 0.75f));
        Blur(cover, width, height, radius);
        Blur(cover, width, height, radius);
        // It must be steep enough to leave nothing where there is nothing.
        var gain = MathF.Max(radius / 0.75f / 56.6f * 255, 128 / 14f);
        Span<byte> steep = stackalloc byte[256];
        for (var i = 0; i < steep.Length; i++)
            steep[i] = (byte)Math.Clamp((i - 14) * gain + 128, 0, 255);
        for (var i = 0; i < cover.Length; i++)
            cover[i] = steep[cover[i]];
        return cover;
    }

    /// <summary>Each value becomes the mean of its neighbours, first along the rows, then along the columns.</summary>
    [MethodImpl(Hot)]
    static void Blur(byte[] values, int width, int height, int radius)
    {
        // A multiplication is quicker than a division for each pixel.
        var share = 65536 / (radius * 2 + 1);
        // Large new arrays cost more than the sums.
        var before = ArrayPool<byte>.Shared.Rent(values.Length);
        for (var y = 0; y < height; y++)
            BlurRow(values.AsSpan(y * width, width), before.AsSpan(y * width, width), radius, share);
        // All columns at once: each row's sums follow from those of the row above.
        var sums = new ushort[width];
        for (var y = -radius; y < height; y++)
        {
            if (y + radius < height)
                Add(sums, before.AsSpan((y + radius) * width, width), 1);
            if (y > radius)
                Add(sums, before.AsSpan((y - radius - 1) * width, width), -1);
            if (y >= 0)
                Take(sums, values.AsSpan(y * width, width), share);
        }
        ArrayPool<byte>.Shared.Return(before);
    }

    [MethodImpl(Hot)]
    static void Add(Span<ushort> sums, ReadOnlySpan<byte> row, int sign)
    {
        var x = 0;
        for (; x <= row.Length - Vector<byte>.Count; x += Vector<byte>.Count)
        {
            Vector.Widen(new Vector<byte>(row[x..]), out var left, out var right);
            var first = sums[x..];
            var second = first[Vector<ushort>.Count..];
            (sign > 0 ? new Vector<ushort>(first) + left : new Vector<ushort>(first) - left).CopyTo(first);
            (sign > 0 ? new Vector<ushort>(second) + right : new Vector<ushort>(second) - right).CopyTo(second);
        }
        for (; x < row.Length; x++)
            sums[x] += (ushort)(row[x] * sign);
    }

    [MethodImpl(Hot)]
    static void Take(ReadOnlySpan<ushort> sums, Span<byte> row, int share)
    {
        var x = 0;
        var factor = new Vector<uint>((uint)share);
        for (; x <= row.Length - Vector<byte>.Count; x += Vector<byte>.Count)
            Vector.Narrow(Mean(sums[x..], factor), Mean(sums[(x + Vector<ushort>.Count)..], factor)).CopyTo(row[x..]);
        for (; x < row.Length; x++)
            row[x] = (byte)(sums[x] * share >> 16);

        static Vector<ushort> Mean(ReadOnlySpan<ushort> sums, Vector<uint> factor)
        {
            Vector.Widen(new Vector<ushort>(sums), out var left, out var right);
            return Vector.Narrow((left * factor) >> 16, (right * factor) >> 16);
        }
    }

    [MethodImpl(Hot)]
    static void BlurRow(ReadOnlySpan<byte> row, Span<byte> to, int radius, int share)
    {
        if (row.IndexOfAnyExcept((byte)0) < 0)
        {
            to.Clear();
            return;
        }
        var sum = 0;
        for (var x = -radius; x < row.Length; x++)
        {
            if (x + radius < row.Length)
                sum += row[x + radius];
            if (x > radius)
                sum -= row[x - radius - 1];
            if (x >= 0)
                to[x] = (byte)(sum * share >> 16);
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
