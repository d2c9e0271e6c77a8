using SkiaSharp;

namespace Veylorn.Engine;

// Pictures out of files.
public partial class Texture
{
    /// <summary>What every graphics card takes. A small file can claim to be far larger than the memory.</summary>
    const int LargestSide = 8192;

    /// <summary>Opens a picture file; null when it isn't one. Any thread may do it.</summary>
    /// <param name="hasRoom">Asked with the number of pixels before any memory is taken.</param>
    public static Texture? FromFile(string name, ReadOnlySpan<byte> file, Func<int, bool>? hasRoom = null)
    {
        Texture? Open(string name, ReadOnlySpan<byte> file) => Decode(name, file, hasRoom);
        var picture = Decode(name, file, hasRoom);
        picture?.Living = Living.Read(name, file, Open);
        return picture;
    }

    static Texture? Decode(string name, ReadOnlySpan<byte> file, Func<int, bool>? hasRoom) =>
        PixelsOf(file, hasRoom) is var (pixels, width, height) ? new(name, width, height) { Pixels = pixels, File = file.ToArray() } : null;

    static (byte[] Pixels, int Width, int Height)? PixelsOf(ReadOnlySpan<byte> file, Func<int, bool>? hasRoom = null)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec is null || codec.Info.Width > LargestSide || codec.Info.Height > LargestSide
            || hasRoom?.Invoke(codec.Info.Width * codec.Info.Height) == false)
            return null;
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        return codec.GetPixels(info, out var pixels) == SKCodecResult.Success ? (pixels, info.Width, info.Height) : null;
    }
}
