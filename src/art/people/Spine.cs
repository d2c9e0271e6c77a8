using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The line that a body follows from the neck down. What is drawn upright around x = 0 comes to lie along it.</summary>
sealed class Spine
{
    const int Neck = 96, Step = 12, Steps = 42;
    const float Shoulders = 146, Ribs = 186, Hips = 270, Seat = 300, Hem = 540, HalfWidth = 74;

    public static readonly Spine Upright = new(0, 0, 0, 0);

    readonly (float X, float Y, float Sin, float Cos)[] _line = new (float, float, float, float)[Steps + 1];
    readonly float _turn;

    /// <param name="shoulders">How far the line of the shoulders slants, in degrees; its right end goes down.</param>
    /// <param name="hips">The same of the hips.</param>
    /// <param name="hem">The same of what hangs around the feet.</param>
    /// <param name="turn">How far the chest turns to the right, from -1 to 1.</param>
    public Spine(float shoulders, float hips, float hem, float turn)
    {
        _turn = turn * 15;
        var (x, y) = (0f, (float)Neck);
        for (var i = 0; i <= Steps; i++)
        {
            var height = Neck + i * Step;
            var slant = height < Ribs ? shoulders * Share(height, Neck - 60, Shoulders)
                : height < Seat ? shoulders + (hips - shoulders) * Share(height, Ribs, Hips)
                : hips + (hem - hips) * Share(height, Seat, Hem);
            var (sin, cos) = MathF.SinCos(slant * MathF.PI / 180);
            _line[i] = (x, y, sin, cos);
            (x, y) = (x - sin * Step, y + cos * Step);
        }
    }

    static float Share(float height, float from, float to) => Math.Clamp((height - from) / (to - from), 0, 1);

    public SKPoint At(float x, float y) => At(new SKPoint(x, y));

    public SKPoint At(SKPoint at)
    {
        if (at.Y < Neck)
            return at;
        // A turned chest shows its middle further to the side; its edges stay.
        var x = at.X + _turn * MathF.Max(0, 1 - at.X * at.X / (HalfWidth * HalfWidth));
        var along = MathF.Min((at.Y - Neck) / Step, Steps - 0.001f);
        var (above, below, share) = (_line[(int)along], _line[(int)along + 1], along - (int)along);
        return new(
            above.X + (below.X - above.X) * share + x * (above.Cos + (below.Cos - above.Cos) * share),
            above.Y + (below.Y - above.Y) * share + x * (above.Sin + (below.Sin - above.Sin) * share));
    }
}
