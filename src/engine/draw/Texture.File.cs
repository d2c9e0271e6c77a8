using SkiaSharp;

namespace Veylorn.Engine;

public partial class Texture
{
    /// <summary>What every graphics card takes. A small file can claim to be far larger than the memory.</summary>
    const int LargestSide = 8192;

    /// <summary>Opens a picture file; null when it isn't one. Any thread may do it.</summary>
    public static Texture? FromFile(string name, ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec is null || codec.Info.Width > LargestSide || codec.Info.Height > LargestSide)
            return null;
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        if (codec.GetPixels(info, out var pixels) != SKCodecResult.Success)
            return null;
        SpreadColors(pixels, info.Width);
        return new(name, info.Width, info.Height) { Pixels = pixels };
    }

    /// <summary>
    /// Gives clear pixels the colour of their neighbours. The screen mixes the colours of neighbouring pixels before it
    /// looks at their opacity, and black ones would leave a dark rim.
    /// </summary>
    [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.AggressiveOptimization)]
    static void SpreadColors(byte[] pixels, int width)
    {
        var colors = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(pixels.AsSpan());
        for (var i = 1; i < colors.Length; i++)
            if (colors[i] >> 24 == 0)
                colors[i] = (colors[i - 1] != 0 || i < width ? colors[i - 1] : colors[i - width]) & 0xFFFFFF;
        for (var i = colors.Length - 2; i >= 0; i--)
            if (colors[i] == 0)
                colors[i] = (colors[i + 1] != 0 || i + width >= colors.Length ? colors[i + 1] : colors[i + width]) & 0xFFFFFF;
    }
}
