/*
 * Compares the PNG files that lie at the same relative path in two folders, and writes a sheet
 * with both versions for each pair whose pixels or sizes differ. Names lists the files, Compare
 * measures a pair, and SideBySide draws it. The comparisons run in parallel; the sheets are then
 * written one by one in their final order. Names found on one side only are printed, not drawn.
 */
using SkiaSharp;

namespace Veylorn.Desktop;

/// <summary>Lays the pictures that differ between two folders side by side, the most changed first.</summary>
static class ChangedPictures
{
    /// <param name="Share">Of all its pixels.</param>
    /// <param name="Place">Holds all that has changed.</param>
    sealed record Change(string Name, float Share, SKRectI Place);

    public static void Save(Arguments arguments)
    {
        if (arguments.After("--changes").ToArray() is not [var before, var after] || arguments.Shot is not { } folder)
            throw new ArgumentException("Name two folders and a third for what differs, as in --changes before after --shot out");
        var (old, now) = (Names(before), Names(after));
        // Compare gives null for equal pictures, and OfType drops those. Equal shares are ordered
        // by name, so the numbers of the files don't depend on which comparison ends first.
        var changes = old.Intersect(now).AsParallel().Select(name => Compare(name, Path.Combine(before, name), Path.Combine(after, name)))
            .OfType<Change>().OrderByDescending(static change => change.Share).ThenBy(static change => change.Name, StringComparer.Ordinal).ToList();

        // All that the folder held is lost, or sheets of a longer earlier run would stay among the
        // new ones. It happens after comparing, so a picture that can't be read leaves the earlier
        // result in place.
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
        Directory.CreateDirectory(folder);
        foreach (var (at, change) in changes.Index())
        {
            // The most changed one begins with 001. The number also keeps apart pictures from
            // different subfolders that share a file name.
            var file = Path.Combine(folder, $"{at + 1:D3}-{Path.GetFileName(change.Name)}");
            File.WriteAllBytes(file, SideBySide(Path.Combine(before, change.Name), Path.Combine(after, change.Name), change.Place));
            Console.WriteLine($"{change.Share,8:0.000%}  {Path.GetRelativePath(".", file)}");
        }
        // A road that isn't there on one side was not asked for, or has a new name.
        foreach (var name in old.Except(now).Where(name => Directory.Exists(Path.Combine(after, Path.GetDirectoryName(name)!))))
            Console.WriteLine($"    gone  {name}");
        foreach (var name in now.Except(old))
            Console.WriteLine($"     new  {name}");
        Console.WriteLine($"{changes.Count} of {now.Count} pictures differ");
    }

    static SortedSet<string> Names(string folder) =>
        new(Directory.GetFiles(folder, "*.png", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(folder, file)), StringComparer.Ordinal);

    static Change? Compare(string name, string before, string after)
    {
        // Equal bytes need no decoding. Files that differ may still hold the same pixels; those
        // end as null below.
        if (File.ReadAllBytes(before).AsSpan().SequenceEqual(File.ReadAllBytes(after)))
            return null;
        using var old = SKBitmap.Decode(before);
        using var now = SKBitmap.Decode(after);
        // Pixels of different sizes can't be matched by index, so such a picture counts as wholly
        // changed.
        if (old.Info.Size != now.Info.Size)
            return new(name, 1, now.Info.Rect);
        var (was, pixels, count, place) = (old.Pixels, now.Pixels, 0, SKRectI.Empty);
        for (var i = 0; i < pixels.Length; i++)
            if (pixels[i] != was[i])
            {
                // Pixels lie row by row: at a width of 100, index 250 is column 50 in row 2.
                var pixel = SKRectI.Create(i % now.Width, i / now.Width, 1, 1);
                // The first changed pixel replaces the empty rectangle, so that the corner 0,0
                // doesn't get into the frame.
                place = count++ == 0 ? pixel : SKRectI.Union(place, pixel);
            }
        return count == 0 ? null : new(name, (float)count / pixels.Length, place);
    }

    /// <summary>With a frame around what has changed, which may be small.</summary>
    static byte[] SideBySide(string before, string after, SKRectI place)
    {
        const int Gap = 8;
        using var old = SKBitmap.Decode(before);
        using var now = SKBitmap.Decode(after);
        using var sheet = new SKBitmap(old.Width + Gap + now.Width, Math.Max(old.Height, now.Height));
        using var canvas = new SKCanvas(sheet);
        using var frame = new SKPaint { Color = SKColors.Red, Style = SKPaintStyle.Stroke, StrokeWidth = 2 };
        foreach (var (picture, left) in new[] { (old, 0), (now, old.Width + Gap) })
        {
            canvas.DrawBitmap(picture, left, 0);
            // The line is centred 3 pixels outside and 2 thick, so it covers the pixels from 2 to
            // 4 outside and hides nothing that changed. Two frames that reach into the gap of 8
            // from both sides just meet.
            canvas.DrawRect(left + place.Left - 3, place.Top - 3, place.Width + 6, place.Height + 6, frame);
        }
        using var png = sheet.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
