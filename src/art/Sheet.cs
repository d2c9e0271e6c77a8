/*
 * Decodes each drawing's file, flows the pictures left to right into rows, and returns the whole
 * as PNG bytes. It takes two passes: the first notes a place and scale for each picture and so
 * settles how high the sheet must be, the second paints picture and name at those places. The
 * bitmaps stay open between the passes and are disposed as they are painted.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>Lays pictures side by side with their names, to judge them together.</summary>
public static class Sheet
{
    public static byte[] Draw(IReadOnlyList<Drawing> drawings, int width = 1600, int cell = 0)
    {
        const int Gap = 12, Caption = 16;
        var places = new List<(Drawing Drawing, SKBitmap Bitmap, float X, float Y, float Scale)>();
        float x = Gap, y = Gap, row = 0;
        foreach (var drawing in drawings)
        {
            var bitmap = SKBitmap.Decode(drawing.File);
            // It shrinks but does not enlarge: with a cell of 100, a 400 by 200 picture gets 0.25
            // and a 50 by 50 one stays at 1. A cell of 0 keeps full size.
            var scale = cell > 0 ? Math.Min(1f, (float)cell / Math.Max(bitmap.Width, bitmap.Height)) : 1;
            var room = Math.Max(bitmap.Width * scale, 90);
            // The right side is worked out before anything is assigned, so y still moves down by
            // the height of the finished row although row goes back to 0 here.
            if (x + room > width)
                (x, y, row) = (Gap, y + row + Caption + Gap, 0);
            places.Add((drawing, bitmap, x, y, scale));
            x += room + Gap;
            row = Math.Max(row, bitmap.Height * scale);
        }
        using var sheet = new SKBitmap(width, (int)(y + row + Caption + Gap));
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(Palette.Hex(0x8FA3C4));
        using var font = new SKFont(SKTypeface.Default, 11);
        using var paint = new SKPaint { IsAntialias = true, Color = Palette.Night };
        foreach (var (drawing, bitmap, left, top, scale) in places)
        {
            using var image = SKImage.FromBitmap(bitmap);
            canvas.DrawImage(image, new SKRect(left, top, left + bitmap.Width * scale, top + bitmap.Height * scale), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            canvas.DrawText(drawing.Name, left, top + bitmap.Height * scale + 12, font, paint);
            bitmap.Dispose();
        }
        using var png = sheet.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
