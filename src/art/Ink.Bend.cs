using SkiaSharp;

namespace Veylorn.Art;

public sealed partial class Ink
{
    Func<SKPoint, SKPoint>? _bend;
    SKMatrix _toBend;

    /// <summary>Each outline that is drawn meanwhile gives way: a place in the present units comes to lie where <paramref name="bend"/> says.</summary>
    public void Bent(Func<SKPoint, SKPoint> bend, Action paint)
    {
        _toBend = Canvas.TotalMatrix.Invert();
        _bend = bend;
        paint();
        _bend = null;
    }

    SKPath Given(SKPath path)
    {
        if (_bend is null)
            return path;
        // What is drawn may have been moved and turned since.
        var there = _toBend.PreConcat(Canvas.TotalMatrix);
        var back = there.Invert();
        SKPoint At(SKPoint point) => back.MapPoint(_bend(there.MapPoint(point)));

        var given = new SKPath { FillType = path.FillType };
        using var strokes = path.CreateRawIterator();
        Span<SKPoint> at = stackalloc SKPoint[4];
        while (strokes.Next(at) is var verb and not SKPathVerb.Done)
            switch (verb)
            {
                case SKPathVerb.Move: given.MoveTo(At(at[0])); break;
                case SKPathVerb.Line:
                    // Straight lines are bent in their middle.
                    var (from, middle, to) = (At(at[0]), At(new((at[0].X + at[1].X) / 2, (at[0].Y + at[1].Y) / 2)), At(at[1]));
                    given.QuadTo(new(middle.X * 2 - (from.X + to.X) / 2, middle.Y * 2 - (from.Y + to.Y) / 2), to);
                    break;
                case SKPathVerb.Quad: given.QuadTo(At(at[1]), At(at[2])); break;
                case SKPathVerb.Conic: given.ConicTo(At(at[1]), At(at[2]), strokes.ConicWeight()); break;
                case SKPathVerb.Cubic: given.CubicTo(At(at[1]), At(at[2]), At(at[3])); break;
                case SKPathVerb.Close: given.Close(); break;
            }
        GC.KeepAlive(path);
        return given;
    }
}
