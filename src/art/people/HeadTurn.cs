using SkiaSharp;

namespace Veylorn.Art;

/// <summary>
/// What a turn does to a drawn head. Everything on it lies on a ball: its middle moves furthest, its edge stays where it is,
/// what comes nearer grows wide and what goes away narrow.
/// </summary>
/// <param name="look">-1 to the left, 1 to the right, 0 straight ahead.</param>
readonly struct HeadTurn(float look)
{
    const float Reach = 22, Face = 80, Crown = 132;

    /// <summary>How far hair and hats stand from the middle of the head.</summary>
    public const float Hair = 98;

    /// <summary>Even a slight turn is meant to be seen.</summary>
    public float Look { get; } = MathF.CopySign(MathF.Sqrt(MathF.Abs(look)), look);

    /// <summary>Below the brows the head is a column, above them it closes.</summary>
    public float X(float x, float y = 0, float radius = Face)
    {
        var up = MathF.Min(y, 0) / Crown;
        return x + Look * Reach * MathF.Max(0, 1 - x * x / (radius * radius) - up * up);
    }

    /// <summary>How wide something small becomes at this place.</summary>
    public float Width(float x) => MathF.Min(1 - 2 * Look * Reach * x / (Face * Face), 1.08f);

    /// <summary>A shape that lies around the head.</summary>
    public SKPath Bend(SKPath shape, float radius = Hair)
    {
        if (Look == 0)
            return shape;
        var bent = new SKPath { FillType = shape.FillType };
        using var strokes = shape.CreateRawIterator();
        Span<SKPoint> points = stackalloc SKPoint[4];
        var stroke = new SKPoint[4];
        for (var verb = strokes.Next(stroke); verb != SKPathVerb.Done; verb = strokes.Next(stroke))
        {
            for (var i = 0; i < points.Length; i++)
                points[i] = new(X(stroke[i].X, stroke[i].Y, radius), stroke[i].Y);
            switch (verb)
            {
                case SKPathVerb.Move: bent.MoveTo(points[0]); break;
                case SKPathVerb.Line: bent.LineTo(points[1]); break;
                case SKPathVerb.Quad: bent.QuadTo(points[1], points[2]); break;
                case SKPathVerb.Cubic: bent.CubicTo(points[1], points[2], points[3]); break;
                case SKPathVerb.Close: bent.Close(); break;
            }
        }
        return bent;
    }
}
