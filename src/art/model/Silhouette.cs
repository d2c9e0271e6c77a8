using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>What a drawing covers, and the way from each place to the edge of it. Its outermost pixels are bare.</summary>
sealed class Silhouette
{
    /// <summary>What lets more light through is no part of the thing, as a shadow on the ground.</summary>
    public const byte Opaque = 140;

    const short Far = 4000;

    readonly (short X, short Y)[] _toOutside, _toInside;
    readonly int _width, _height;

    public Silhouette(SKBitmap drawing)
    {
        (_width, _height) = (drawing.Width, drawing.Height);
        var pixels = drawing.GetPixelSpan();
        var isInside = new bool[_width * _height];
        for (var i = 0; i < isInside.Length; i++)
            isInside[i] = pixels[i * 4 + 3] > Opaque;
        (_toOutside, _toInside) = (Ways(isInside, to: false), Ways(isInside, to: true));
    }

    public bool Covers(int x, int y) => x >= 0 && y >= 0 && x < _width && y < _height && _toInside[y * _width + x] == default;

    /// <summary>The nearest place on the edge, and the direction that leads inwards there.</summary>
    public (SKPoint Edge, SKPoint Inward) Nearest(int x, int y)
    {
        var (cx, cy) = (Math.Clamp(x, 1, _width - 2), Math.Clamp(y, 1, _height - 2));
        var isInside = _toInside[cy * _width + cx] == default;
        var (wayX, wayY) = (isInside ? _toOutside : _toInside)[cy * _width + cx];
        var edge = new SKPoint(cx + wayX, cy + wayY);
        var (outX, outY) = (edge.X - x, edge.Y - y);
        var length = MathF.Max(0.01f, MathF.Sqrt(outX * outX + outY * outY)) * (isInside ? -1 : 1);
        return (edge, new(outX / length, outY / length));
    }

    /// <summary>The nearest place that is so far from the edge, or as far as it gets in a narrow part.</summary>
    public SKPoint Inside(SKPoint at, float depth)
    {
        // In small steps: near the edge the way inwards is known only roughly.
        for (var step = 0; step < 16; step++)
        {
            var (x, y) = ((int)MathF.Round(at.X), (int)MathF.Round(at.Y));
            var (edge, inward) = Nearest(x, y);
            var missing = Covers(x, y) ? depth - SKPoint.Distance(edge, new(x, y)) : depth + SKPoint.Distance(edge, new(x, y));
            if (missing <= 0.5f)
                break;
            missing = MathF.Min(missing, 1.5f);
            at = new(at.X + inward.X * missing, at.Y + inward.Y * missing);
        }
        return at;
    }

    /// <summary>From each place the way to the nearest one that is inside or not, found by asking the neighbours twice.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    (short X, short Y)[] Ways(bool[] isInside, bool to)
    {
        var ways = new (short X, short Y)[isInside.Length];
        for (var i = 0; i < ways.Length; i++)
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
