using System.Numerics;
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

    const int Flat = 0xDE1, Rgba = 0x1908, Bytes = 0x1401;

    /// <summary>Rows that are worked on at a time, and how often they can be halved until one is left, with the first size.</summary>
    const int Band = 64, BandSizes = 7;

    static uint[] _band = [];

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
        if (texture.Gpu is not null && texture.Stale.From >= texture.Stale.To || texture.Pixels is not { } pixels)
            return texture.Gpu;
        int width = texture.Width, height = texture.Height;
        var (from, to) = texture.Gpu is null ? (0, height) : texture.Stale;
        texture.Stale = default;
        // Letters have the screen's own size; other pictures are often drawn much smaller than they are.
        var sizes = texture.IsText ? 1 : BitOperations.Log2((uint)Math.Max(width, height)) + 1;
        texture.Gpu ??= Load(null, width, height, sizes);
        texture.Gpu.Send(pixels, texture.IsText, width, height, from, to, sizes);
        texture.ForgetPixels();
        return texture.Gpu;
    }

    /// <summary>
    /// Sends rows, and ever smaller copies of them. A card makes those in no time, but a machine that draws without one takes a second
    /// for a screenful. Band by band, all of it stays in memory that the processor has at hand.
    /// </summary>
    void Send(byte[] pixels, bool isText, int width, int height, int from, int to, int sizes)
    {
        if (_band.Length < Band * width)
            _band = new uint[Band * width];
        // A band's last size is one row. What is smaller yet is made of all these rows, when the whole picture is sent.
        var last = Math.Min(sizes, BandSizes) - 1;
        int lastWidth = Math.Max(1, width >> last), lastHeight = Math.Max(1, height >> last);
        var rest = sizes > BandSizes && to - from == height ? new uint[lastWidth * lastHeight] : [];
        Rlgl.EnableTexture(Id);
        for (var y = (height - to) / Band * Band; y < height - from; y += Band)
        {
            var rows = Math.Min(Band, height - y);
            for (var row = 0; row < rows; row++)
            {
                var at = (height - 1 - y - row) * width;
                var target = _band.AsSpan(row * width, width);
                if (isText)
                    Whiten(pixels.AsSpan(at, width), target);
                else
                    Multiply(pixels.AsSpan(at * 4, width * 4), target);
            }
            var (w, h) = (width, rows);
            for (var size = 0; h > 0; size++)
            {
                SendRows(size, y >> size, w, h, _band);
                if (size == last)
                {
                    if (rest.Length > 0)
                        _band.AsSpan(0, w).CopyTo(rest.AsSpan((y >> size) * w));
                    break;
                }
                // The rows left over at the top belong to no smaller copy, unless there is nothing else.
                if (h == 1 && y > 0)
                    break;
                (w, h) = Halve(_band, w, h);
            }
        }
        for (var size = BandSizes; rest.Length > 0 && size < sizes; size++)
        {
            (lastWidth, lastHeight) = Halve(rest, lastWidth, lastHeight);
            SendRows(size, 0, lastWidth, lastHeight, rest);
        }
        int made;
        if (GpuCalls.SendPart is null && sizes > 1)
            Rlgl.GenTextureMipmaps(Id, width, height, PixelFormat.UncompressedR8G8B8A8, &made);
        Rlgl.DisableTexture();
    }

    void SendRows(int size, int y, int width, int height, uint[] rows)
    {
        fixed (uint* data = rows)
            if (GpuCalls.SendPart is not null)
                GpuCalls.SendPart(Flat, size, 0, y, width, height, Rgba, Bytes, data);
            else if (size == 0)
                Rlgl.UpdateTexture(Id, 0, y, width, height, PixelFormat.UncompressedR8G8B8A8, data);
    }

    /// <summary>Mixes each four pixels into one, in place.</summary>
    /// <returns>The new size.</returns>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static (int Width, int Height) Halve(Span<uint> pixels, int width, int height)
    {
        const uint every2nd = 0xFF00FF, half = 0x20002;
        var (w, h) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
        var (right, down) = (width > 1 ? 1 : 0, height > 1 ? width : 0);
        for (var y = 0; y < h; y++)
            for (var x = 0; x < w; x++)
            {
                var at = y * 2 * width + x * 2;
                uint a = pixels[at], b = pixels[at + right], c = pixels[at + down], d = pixels[at + down + right];
                pixels[y * w + x] = (a & every2nd) + (b & every2nd) + (c & every2nd) + (d & every2nd) + half >> 2 & every2nd
                    | ((a >> 8 & every2nd) + (b >> 8 & every2nd) + (c >> 8 & every2nd) + (d >> 8 & every2nd) + half >> 2 & every2nd) << 8;
            }
        return (w, h);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Multiply(ReadOnlySpan<byte> from, Span<uint> target)
    {
        var source = MemoryMarshal.Cast<byte, uint>(from);
        for (var i = 0; i < source.Length; i++)
        {
            uint pixel = source[i], alpha = pixel >> 24;
            // Red and blue in one go: there is room for their products between them.
            target[i] = (pixel & 0xFF00FF) * (alpha + 1) >> 8 & 0xFF00FF | (pixel & 0xFF00) * (alpha + 1) >> 8 & 0xFF00 | alpha << 24;
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Whiten(ReadOnlySpan<byte> alphas, Span<uint> target)
    {
        for (var i = 0; i < alphas.Length; i++)
            target[i] = alphas[i] * 0x1010101u;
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
