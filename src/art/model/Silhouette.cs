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
    (short X, short Y)[] Ways(bool[] isInside, bool to)
    {
        var ways = new (short X, short Y)[isInside.Length];
        for (var i = 0; i < ways.Length; i++)
            ways[i] = isInside[i] == to ? default : (Far, Far);
        for (var y = 1; y < _height - 1; y++)
        {
            for (var i = y * _width + 1; i < (y + 1) * _width - 1; i++)
            {
                Ask(ways, i, -1, 0);
                Ask(ways, i, 0, -1);
                Ask(ways, i, -1, -1);
                Ask(ways, i, 1, -1);
            }
            for (var i = (y + 1) * _width - 2; i > y * _width; i--)
                Ask(ways, i, 1, 0);
        }
        for (var y = _height - 2; y > 0; y--)
        {
            for (var i = (y + 1) * _width - 2; i > y * _width; i--)
            {
                Ask(ways, i, 1, 0);
                Ask(ways, i, 0, 1);
                Ask(ways, i, -1, 1);
                Ask(ways, i, 1, 1);
            }
            for (var i = y * _width + 1; i < (y + 1) * _width - 1; i++)
                Ask(ways, i, -1, 0);
        }
        return ways;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    void Ask((short X, short Y)[] ways, int place, int dx, int dy)
    {
        ref var own = ref ways[place];
        if (own == default)
            return;
        var way = ways[place + dy * _width + dx];
        var (x, y) = (way.X + dx, way.Y + dy);
        if (x * x + y * y < own.X * own.X + own.Y * own.Y)
            own = ((short)x, (short)y);
    }
}
