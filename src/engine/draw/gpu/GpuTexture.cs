using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Veylorn.Engine;

/// <summary>
/// A texture's copy on the card, bottom row first, so that v runs upwards everywhere. Its colours are multiplied by
/// their alpha, as those are that a camera draws: else the black behind clear places would bleed into the edges.
/// </summary>
sealed unsafe class GpuTexture : GpuThing
{
    const int WrapS = 0x2802, WrapT = 0x2803, MagFilter = 0x2800, MinFilter = 0x2801, SizeBias = 0x4000;
    const int Repeat = 0x2901, ClampToEdge = 0x812F, Nearest = 0x2600, Linear = 0x2601, LinearMipNearest = 0x2701, LinearMipLinear = 0x2703;

    /// <summary>In hundredths of a halving: the next copy takes over just before a picture is drawn at half its size.</summary>
    const int LateSwitch = -45;

    /// <summary>So many of a picture's pixels then lie along one of the screen's.</summary>
    public const float MostAtFullSize = 1.93f;

    static byte[] _rows = [];

    readonly bool _hasCopies;
    bool _repeats = true;
    int _shrinking;

    public uint Id { get; }

    GpuTexture(uint id, bool hasCopies)
    {
        (Id, _hasCopies) = (id, hasCopies);
        Unload = () => Rlgl.UnloadTexture(id);
    }

    /// <summary>The copy of the texture, sent or renewed when need be; null when there is nothing to see.</summary>
    public static GpuTexture? Of(Texture texture)
    {
        if (texture is RenderTexture target)
            return GpuTarget.Of(target).Color;
        if (texture.Pixels is not { } pixels || texture.Gpu is not null && texture.Stale.From >= texture.Stale.To)
            return texture.Gpu;
        int width = texture.Width, height = texture.Height;
        var (from, to) = texture.Gpu is null ? (0, height) : texture.Stale;
        texture.Stale = default;
        var stride = width * 4;
        // All smaller copies together take a third of the first one's room.
        if (_rows.Length < (to - from) * stride * 3 / 2 + 64)
            _rows = new byte[(to - from) * stride * 3 / 2 + 64];
        for (var row = from; row < to; row++)
            Multiply(pixels.AsSpan(row * stride, stride), _rows.AsSpan((to - 1 - row) * stride));
        // Letters have the screen's own size; other pictures are often drawn much smaller than they are.
        var isFirst = texture.Gpu is null;
        var sizes = isFirst && !texture.IsText ? Shrink(MemoryMarshal.Cast<byte, uint>(_rows.AsSpan()), width, height) : 1;
        fixed (byte* data = _rows)
            if (texture.Gpu is null)
                texture.Gpu = Load(data, width, height, sizes);
            else
                Rlgl.UpdateTexture(texture.Gpu.Id, 0, height - to, width, to - from, PixelFormat.UncompressedR8G8B8A8, data);
        if (!isFirst && !texture.IsText)
        {
            int steps;
            Rlgl.GenTextureMipmaps(texture.Gpu.Id, width, height, PixelFormat.UncompressedR8G8B8A8, &steps);
        }
        return texture.Gpu;
    }

    /// <summary>
    /// Puts ever smaller copies behind the picture. A card does that in no time, but a machine that draws without one
    /// takes a second for a screenful.
    /// </summary>
    /// <returns>How many sizes there are now.</returns>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static int Shrink(Span<uint> pixels, int width, int height)
    {
        const uint every2nd = 0xFF00FF, half = 0x20002;
        var sizes = 1;
        for (; width > 1 || height > 1; sizes++)
        {
            var from = pixels;
            pixels = pixels[(width * height)..];
            var (w, h) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
            var (right, down) = (width > 1 ? 1 : 0, height > 1 ? width : 0);
            for (var y = 0; y < h; y++)
                for (var x = 0; x < w; x++)
                {
                    var at = y * 2 * width + x * 2;
                    uint a = from[at], b = from[at + right], c = from[at + down], d = from[at + down + right];
                    pixels[y * w + x] = (a & every2nd) + (b & every2nd) + (c & every2nd) + (d & every2nd) + half >> 2 & every2nd
                        | ((a >> 8 & every2nd) + (b >> 8 & every2nd) + (c >> 8 & every2nd) + (d >> 8 & every2nd) + half >> 2 & every2nd) << 8;
                }
            (width, height) = (w, h);
        }
        return sizes;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Multiply(ReadOnlySpan<byte> from, Span<byte> into)
    {
        var source = MemoryMarshal.Cast<byte, uint>(from);
        var target = MemoryMarshal.Cast<byte, uint>(into);
        for (var i = 0; i < source.Length; i++)
        {
            uint pixel = source[i], alpha = pixel >> 24;
            // Red and blue in one go: there is room for their products between them.
            target[i] = (pixel & 0xFF00FF) * (alpha + 1) >> 8 & 0xFF00FF | (pixel & 0xFF00) * (alpha + 1) >> 8 & 0xFF00 | alpha << 24;
        }
    }

    public static GpuTexture Load(void* data, int width, int height, int sizes = 1)
    {
        var id = Rlgl.LoadTexture(data, width, height, PixelFormat.UncompressedR8G8B8A8, sizes);
        var texture = new GpuTexture(id, hasCopies: sizes > 1);
        texture.SetFilter(Filter.AnySize);
        texture.SetRepeat(false);
        return texture;
    }

    public void SetFilter(Filter filter)
    {
        var shrinking = filter switch
        {
            Filter.PixelForPixel => Nearest,
            Filter.OneSize when _hasCopies => LinearMipNearest,
            Filter.AnySize when _hasCopies => LinearMipLinear,
            _ => Linear,
        };
        if (_shrinking == shrinking)
            return;
        _shrinking = shrinking;
        Rlgl.TextureParameters(Id, MinFilter, shrinking);
        Rlgl.TextureParameters(Id, SizeBias, shrinking == LinearMipNearest ? LateSwitch : 0);
        Rlgl.TextureParameters(Id, MagFilter, shrinking == Nearest ? Nearest : Linear);
    }

    public void SetRepeat(bool repeats)
    {
        if (_repeats == repeats)
            return;
        _repeats = repeats;
        Rlgl.TextureParameters(Id, WrapS, repeats ? Repeat : ClampToEdge);
        Rlgl.TextureParameters(Id, WrapT, repeats ? Repeat : ClampToEdge);
    }
}
