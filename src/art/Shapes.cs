using System.Collections.Concurrent;
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>Outlines that many pictures share.</summary>
static class Shapes
{
    static readonly ConcurrentDictionary<string, SKPath> Known = new();

    /// <summary>A shape written as in the "d" of an SVG path. It is shared: neither change nor dispose it.</summary>
    public static SKPath Svg(string data) => Known.GetOrAdd(data, static data =>
    {
        var path = SKPath.ParseSvgPathData(data) ?? throw new ArgumentException($"Not a path: {data}");
        // Reading the bounds once now keeps later readers from writing them at the same time.
        _ = path.Bounds;
        return path;
    });

    public static SKPath Box(float left, float top, float right, float bottom, float radius = 0)
    {
        var path = new SKPath();
        path.AddRoundRect(new SKRect(left, top, right, bottom), radius, radius);
        return path;
    }

    public static SKPath Oval(float x, float y, float radiusX, float radiusY = 0)
    {
        var path = new SKPath();
        path.AddOval(new SKRect(x - radiusX, y - (radiusY > 0 ? radiusY : radiusX), x + radiusX, y + (radiusY > 0 ? radiusY : radiusX)));
        return path;
    }

    public static SKPath Polygon(params ReadOnlySpan<float> xy)
    {
        var path = new SKPath();
        path.MoveTo(xy[0], xy[1]);
        for (var i = 2; i < xy.Length; i += 2)
            path.LineTo(xy[i], xy[i + 1]);
        path.Close();
        return path;
    }

    /// <summary>A star, flower or cog: points between two radii, the first at the top.</summary>
    public static SKPath Star(float x, float y, float outer, float inner, int points, float turn = 0)
    {
        var path = new SKPath();
        for (var i = 0; i < points * 2; i++)
        {
            var (sin, cos) = MathF.SinCos(turn + i * MathF.PI / points);
            var reach = i % 2 == 0 ? outer : inner;
            if (i == 0)
                path.MoveTo(x + sin * reach, y - cos * reach);
            else
                path.LineTo(x + sin * reach, y - cos * reach);
        }
        path.Close();
        return path;
    }

    /// <summary>A smooth line through points, closed or open.</summary>
    public static SKPath Curve(bool closed, params ReadOnlySpan<float> xy)
    {
        var path = new SKPath();
        var count = xy.Length / 2;
        path.MoveTo(xy[0], xy[1]);
        for (var i = 0; i < (closed ? count : count - 1); i++)
        {
            var (p0, p1, p2, p3) = (At(xy, i - 1), At(xy, i), At(xy, i + 1), At(xy, i + 2));
            path.CubicTo(p1.X + (p2.X - p0.X) / 6, p1.Y + (p2.Y - p0.Y) / 6, p2.X - (p3.X - p1.X) / 6, p2.Y - (p3.Y - p1.Y) / 6, p2.X, p2.Y);
        }
        if (closed)
            path.Close();
        return path;

        SKPoint At(ReadOnlySpan<float> xy, int i)
        {
            i = closed ? (i + count) % count : Math.Clamp(i, 0, count - 1);
            return new(xy[i * 2], xy[i * 2 + 1]);
        }
    }
}
