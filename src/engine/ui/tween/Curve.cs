/*
 * Turns a time from 0 to 1 into how far a movement has come, which may pass 1 on the way. Parse
 * hands out one of the shared named curves or builds a new one whose function closes over its
 * points. At only calls that function, so a curve holds no running state.
 */
using System.Globalization;

namespace Veylorn.Engine;

/// <summary>How a movement gets from 0 to 1.</summary>
public sealed class Curve
{
    readonly Func<float, float> _at;

    Curve(string name, Func<float, float> at) => (Name, _at) = (name, at);

    public string Name { get; }

    public float At(float time) => _at(time);

    public static readonly Curve Linear = new("linear", static t => t);
    /// <summary>Begins slowly.</summary>
    public static readonly Curve In = new("in", static t => 1 - MathF.Cos(t * MathF.PI / 2));
    /// <summary>Ends slowly.</summary>
    public static readonly Curve Out = new("out", static t => MathF.Sin(t * MathF.PI / 2));
    public static readonly Curve InOut = new("inout", static t => (1 - MathF.Cos(t * MathF.PI)) / 2);
    public static readonly Curve BounceIn = new("bouncein", static t => 1 - Bounce(1 - t));
    public static readonly Curve BounceOut = new("bounceout", Bounce);
    /// <summary>Goes a little too far and comes back.</summary>
    public static readonly Curve Back = new("back", static t => 1 + 2.70158f * MathF.Pow(t - 1, 3) + 1.70158f * MathF.Pow(t - 1, 2));

    /// <summary>
    /// Must stay below the curves: static fields are set in the order of the text, and higher up
    /// this would collect nulls.
    /// </summary>
    static readonly Curve[] Named = [Linear, In, Out, InOut, BounceIn, BounceOut, Back];

    /// <summary>A curve's name, or its own points as "0:0 0.3:1.2 1:1": time and value, joined smoothly.</summary>
    public static Curve Parse(string text)
    {
        if (Array.Find(Named, c => c.Name.Equals(text, StringComparison.OrdinalIgnoreCase)) is { } named)
            return named;
        // The colon also makes sure that Along gets at least one point.
        if (!text.Contains(':'))
            throw new FormatException($"\"{text}\" is no curve; there are {string.Join(", ", Named.Select(c => c.Name))}, and points such as 0:0 0.3:1.2 1:1");
        var points = Array.ConvertAll(text.Split(' ', StringSplitOptions.RemoveEmptyEntries), static p =>
        {
            var colon = p.IndexOf(':');
            return (Time: float.Parse(p.AsSpan(0, colon), CultureInfo.InvariantCulture), Value: float.Parse(p.AsSpan(colon + 1), CultureInfo.InvariantCulture));
        });
        return new(text, t => Along(points, t));
    }

    /// <summary>
    /// Expects the points in ascending order of time, as it stops at the first that is not before
    /// t. Ahead of the first point and after the last, their values hold.
    /// </summary>
    static float Along((float Time, float Value)[] points, float t)
    {
        var i = 0;
        while (i < points.Length && points[i].Time < t)
            i++;
        if (i == 0 || i == points.Length)
            return i == 0 ? points[0].Value : points[^1].Value;
        var (a, b) = (points[i - 1], points[i]);
        // Here a.Time < t <= b.Time, so the divisor is above zero. With 0:0 0.3:1.2 1:1 and t =
        // 0.15, s is 0.5 and the result 0.6.
        var s = (t - a.Time) / (b.Time - a.Time);
        return a.Value + (b.Value - a.Value) * s * s * (3 - 2 * s);
    }

    /// <summary>
    /// Four arcs of one parabola. The subtraction in each arm changes t before the second factor
    /// reads it, which makes the square.
    /// </summary>
    static float Bounce(float t) => t switch
    {
        < 1 / 2.75f => 7.5625f * t * t,
        < 2 / 2.75f => 7.5625f * (t -= 1.5f / 2.75f) * t + 0.75f,
        < 2.5f / 2.75f => 7.5625f * (t -= 2.25f / 2.75f) * t + 0.9375f,
        _ => 7.5625f * (t -= 2.625f / 2.75f) * t + 0.984375f,
    };
}
