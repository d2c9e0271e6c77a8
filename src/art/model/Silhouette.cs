using SkiaSharp;

namespace Veylorn.Art;

/// <summary>What a drawing covers, and the way from each place to the edge of it.</summary>
sealed class Silhouette
{
    const int Far = 4000;

    readonly (int X, int Y)[] _toOutside, _toInside;
    readonly int _width, _height;

    public Silhouette(SKBitmap drawing)
    {
        (_width, _height) = (drawing.Width, drawing.Height);
        var pixels = drawing.GetPixelSpan();
        var isInside = new bool[_width * _height];
        for (var i = 0; i < isInside.Length; i++)
            isInside[i] = pixels[i * 4 + 3] > 140;
        (_toOutside, _toInside) = (Ways(isInside, to: false), Ways(isInside, to: true));
    }

    public bool Covers(int x, int y) => x >= 0 && y >= 0 && x < _width && y < _height && _toInside[y * _width + x] == default;

    /// <summary>The nearest place on the edge, and the direction that leads inwards there.</summary>
    public (SKPoint Edge, SKPoint Inward) Nearest(int x, int y)
    {
        var (cx, cy) = (Math.Clamp(x, 0, _width - 1), Math.Clamp(y, 0, _height - 1));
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
    (int X, int Y)[] Ways(bool[] isInside, bool to)
    {
        var ways = new (int X, int Y)[isInside.Length];
        for (var i = 0; i < ways.Length; i++)
            ways[i] = isInside[i] == to ? default : (Far, Far);
        for (var y = 0; y < _height; y++)
        {
            for (var x = 0; x < _width; x++)
                Ask(x, y, [(-1, 0), (0, -1), (-1, -1), (1, -1)]);
            for (var x = _width - 1; x >= 0; x--)
                Ask(x, y, [(1, 0)]);
        }
        for (var y = _height - 1; y >= 0; y--)
        {
            for (var x = _width - 1; x >= 0; x--)
                Ask(x, y, [(1, 0), (0, 1), (-1, 1), (1, 1)]);
            for (var x = 0; x < _width; x++)
                Ask(x, y, [(-1, 0)]);
        }
        return ways;

        void Ask(int x, int y, ReadOnlySpan<(int X, int Y)> neighbours)
        {
            ref var own = ref ways[y * _width + x];
            foreach (var (dx, dy) in neighbours)
            {
                var (nx, ny) = (x + dx, y + dy);
                if (nx < 0 || ny < 0 || nx >= _width || ny >= _height)
                    continue;
                var way = ways[ny * _width + nx];
                way = (way.X + dx, way.Y + dy);
                if (way.X * way.X + way.Y * way.Y < own.X * own.X + own.Y * own.Y)
                    own = way;
            }
        }
    }
}
