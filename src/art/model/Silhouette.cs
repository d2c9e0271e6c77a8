using System.Buffers;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>
/// What a drawing covers, and the way from each place to the edge of it. Its outermost pixels are bare.
/// Hundreds of models are made in a row, and each has dozens of these: their arrays are lent, or they would fill the memory.
/// </summary>
sealed class Silhouette : IDisposable
{
    /// <summary>What lets more light through is no part of the thing, as a shadow on the ground.</summary>
    public const byte Opaque = 140;

    const short Far = 4000;

    // As long as they were lent, which is longer than the drawing.
    readonly bool[] _isInside;
    readonly (short X, short Y)[] _toOutside, _toDeep;
    readonly int _width, _height;

    int Size => _width * _height;

    /// <param name="rim">How wide the rim is that <see cref="Spread"/> paints over.</param>
    public Silhouette(SKBitmap drawing, float rim)
    {
        (_width, _height) = (drawing.Width, drawing.Height);
        var pixels = drawing.GetPixelSpan();
        _isInside = ArrayPool<bool>.Shared.Rent(Size);
        for (var i = 0; i < Size; i++)
            _isInside[i] = pixels[i * 4 + 3] > Opaque;
        _toOutside = Ways(_isInside, to: false);
        var isDeep = ArrayPool<bool>.Shared.Rent(Size);
        _toDeep = Ways(FindDeep(rim, isDeep) ? isDeep : _isInside, to: true);
        ArrayPool<bool>.Shared.Return(isDeep);
    }

    public void Dispose()
    {
        ArrayPool<bool>.Shared.Return(_isInside);
        ArrayPool<(short, short)>.Shared.Return(_toOutside);
        ArrayPool<(short, short)>.Shared.Return(_toDeep);
    }

    public bool Covers(int x, int y) => x >= 0 && y >= 0 && x < _width && y < _height && _isInside[y * _width + x];

    /// <summary>The edge as one reaches it from a place that is bare.</summary>
    public SKPoint Edge(int x, int y)
    {
        var (cx, cy) = (Math.Clamp(x, 1, _width - 2), Math.Clamp(y, 1, _height - 2));
        var (wayX, wayY) = _toDeep[cy * _width + cx];
        var steps = Math.Max(Math.Abs(wayX), Math.Abs(wayY));
        for (var step = 0; step < steps; step++)
            if (Covers(cx + wayX * step / steps, cy + wayY * step / steps))
                return new(cx + wayX * step / steps, cy + wayY * step / steps);
        return new(cx + wayX, cy + wayY);
    }

    /// <summary>
    /// Lets the colours behind the rim run over it with its contour, and on over all that is bare: a surface turns away there, so a
    /// line on it would be smeared, and seen from afar the picture's ground would show through.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Spread(SKBitmap drawing)
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(drawing.GetPixelSpan());
        for (var y = 0; y < _height; y++)
        {
            var cy = Math.Clamp(y, 1, _height - 2);
            for (var x = 0; x < _width; x++)
            {
                var cx = Math.Clamp(x, 1, _width - 2);
                var (wayX, wayY) = _toDeep[cy * _width + cx];
                pixels[y * _width + x] = pixels[(cy + wayY) * _width + cx + wayX];
            }
        }
    }

    /// <summary>What lies behind the rim, and the middle of what is narrow everywhere.</summary>
    /// <returns>Whether there is any of it.</returns>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    bool FindDeep(float rim, bool[] isDeep)
    {
        const int leastSquare = 9;
        isDeep.AsSpan(0, Size).Clear();
        var isAny = false;
        for (var y = 1; y < _height - 1; y++)
            for (var x = 1; x < _width - 1; x++)
            {
                var i = y * _width + x;
                var square = Square(_toOutside[i]);
                isAny |= isDeep[i] = square >= rim * rim || square >= leastSquare && IsRidge(i, square);
            }
        return isAny;

        bool IsRidge(int i, int square)
        {
            for (var row = -_width; row <= _width; row += _width)
                for (var column = -1; column <= 1; column++)
                    if (Square(_toOutside[i + row + column]) > square)
                        return false;
            return true;
        }
    }

    /// <summary>Both sides of a thing take on the same colours towards the edge where they meet.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Blend(SKBitmap front, SKBitmap back, float width)
    {
        var one = MemoryMarshal.Cast<byte, uint>(front.GetPixelSpan());
        var other = MemoryMarshal.Cast<byte, uint>(back.GetPixelSpan());
        for (var i = 0; i < one.Length; i++)
        {
            var distance = MathF.Sqrt(Square(_toOutside[i]));
            if (distance >= width || one[i] == other[i])
                continue;
            var share = (uint)(128 * (1 + distance / width));
            (one[i], other[i]) = (Mix(one[i], other[i], share), Mix(other[i], one[i], share));
        }

        // Red and blue in one go: there is room for their products between them.
        static uint Mix(uint a, uint b, uint share) =>
            ((a & 0xFF00FF) * share + (b & 0xFF00FF) * (256 - share) >> 8 & 0xFF00FF) | ((a >> 8 & 0xFF00FF) * share + (b >> 8 & 0xFF00FF) * (256 - share) & 0xFF00FF00);
    }

    static int Square((short X, short Y) way) => way.X * way.X + way.Y * way.Y;

    /// <summary>From each place the way to the nearest one that is inside or not, found by asking the neighbours twice.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    (short X, short Y)[] Ways(bool[] isInside, bool to)
    {
        var ways = ArrayPool<(short X, short Y)>.Shared.Rent(Size);
        for (var i = 0; i < Size; i++)
            ways[i] = isInside[i] == to ? default : (Far, Far);
        for (var y = 1; y < _height - 1; y++)
            Sweep(ways.AsSpan(y * _width, _width), ways.AsSpan((y - 1) * _width, _width), -1);
        for (var y = _height - 2; y > 0; y--)
            Sweep(ways.AsSpan(y * _width, _width), ways.AsSpan((y + 1) * _width, _width), 1);
        return ways;
    }

    /// <summary>Along a row and back again.</summary>
    /// <param name="back">Where the row that is done lies, and the place that is done in this one: -1 or 1.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Sweep(Span<(short X, short Y)> row, ReadOnlySpan<(short X, short Y)> done, int back)
    {
        var (first, last) = back < 0 ? (1, row.Length - 2) : (row.Length - 2, 1);
        for (var x = first; x != last - back; x -= back)
        {
            var way = new Way(row[x]);
            if (way.Square == 0)
                continue;
            way.Try(row[x + back], back, 0);
            way.Try(done[x], 0, back);
            way.Try(done[x - 1], -1, back);
            way.Try(done[x + 1], 1, back);
            row[x] = way.Best;
        }
        for (var x = last; x != first + back; x += back)
        {
            var way = new Way(row[x]);
            if (way.Square == 0)
                continue;
            way.Try(row[x - back], -back, 0);
            row[x] = way.Best;
        }
    }

    /// <summary>The shortest way so far.</summary>
    struct Way((short X, short Y) known)
    {
        int _x = known.X, _y = known.Y;

        public int Square { get; private set; } = known.X * known.X + known.Y * known.Y;
        public readonly (short X, short Y) Best => ((short)_x, (short)_y);

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public void Try((short X, short Y) neighbours, int dx, int dy)
        {
            var (x, y) = (neighbours.X + dx, neighbours.Y + dy);
            if (x * x + y * y < Square)
                (_x, _y, Square) = (x, y, x * x + y * y);
        }
    }
}
