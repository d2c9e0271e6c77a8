/*
 * Turns a short text into up to four edge ties and lays a widget out by them. Apply first brings
 * the target's box, or the screen's, into the space of the widget's parent, because the local
 * position is written there. Fit then solves each axis by itself from its two edges. Without a
 * parent, or a box to measure against, the widget stays as it is.
 */
using System.Globalization;
using System.Numerics;

namespace Veylorn.Engine;

/// <summary>Ties a widget's edges to those of another widget, or of the screen when it has no <see cref="Widget.AnchorTarget"/>.</summary>
public sealed class Anchors
{
    /// <summary>Where an edge lies: a share of the target from its left or bottom, plus so many units.</summary>
    public record struct Edge(float Share, float Offset);

    /// <summary>
    /// Null leaves that edge free, which decides in Fit between stretching, moving and staying.
    /// </summary>
    public Edge? Left, Right, Bottom, Top;

    /// <summary>Reads "l=0+10 r=1-10 t=1-34".</summary>
    public static Anchors Parse(string text)
    {
        var anchors = new Anchors();
        foreach (var part in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var value = part.AsSpan(Math.Min(2, part.Length));
            // The first sign ends the share and belongs to the offset: "1-34" gives share 1 and
            // offset -34, while "0.5" alone gets offset 0.
            var sign = value.IndexOfAny('+', '-');
            var edge = new Edge(Number(sign < 0 ? value : value[..sign]), sign < 0 ? 0 : Number(value[sign..]));
            switch (part[..Math.Min(2, part.Length)])
            {
                case "l=": anchors.Left = edge; break;
                case "r=": anchors.Right = edge; break;
                case "b=": anchors.Bottom = edge; break;
                case "t=": anchors.Top = edge; break;
                default: throw new FormatException($"\"{part}\" is no anchor; write l=, r=, b= or t= with a share and an offset, as in t=1-34");
            }
        }
        return anchors;
        static float Number(ReadOnlySpan<char> text) => float.Parse(text, CultureInfo.InvariantCulture);
    }

    internal void Apply(Widget widget)
    {
        var parent = widget.Object.Parent;
        if (parent is null)
            return;
        Vector2 min, max;
        // A target that tests false counts as none, and the screen takes over.
        if (widget.AnchorTarget is { } target && target)
        {
            if (target.Object.PlaceIn(parent) is not { } place)
                return;
            (min, max) = Place(target.Min, target.Max, place);
        }
        else if (widget.Object.GetAbove<UiRoot>() is { } root && root.Object.PlaceIn(parent) is { } place)
            (min, max) = Place(root.Size / -2, root.Size / 2, place);
        else
            return;

        var own = widget.Object.LocalPosition;
        var scale = widget.Object.LocalScale;
        var share = widget.Pivot.Share();
        var (x, width) = Fit(Left, Right, min.X, max.X, own.X, widget.Width, scale.X, share.X);
        var (y, height) = Fit(Bottom, Top, min.Y, max.Y, own.Y, widget.Height, scale.Y, share.Y);
        widget.Object.LocalPosition = new(x, y, own.Z);
        // Size is written only where both edges are tied; otherwise the widget keeps its own.
        if (Left is not null && Right is not null)
            widget.Width = width;
        if (Bottom is not null && Top is not null)
            widget.Height = height;
    }

    static (Vector2, Vector2) Place(Vector2 min, Vector2 max, in Matrix4x4 place)
    {
        var (a, b) = (Vector3.Transform(new(min, 0), place), Vector3.Transform(new(max, 0), place));
        return (new(a.X, a.Y), new(b.X, b.Y));
    }

    /// <summary>Two tied edges stretch, one moves the widget.</summary>
    static (float Place, int Size) Fit(Edge? low, Edge? high, float from, float to, float place, int size, float scale, float pivot)
    {
        var length = to - from;
        var start = low is { } l ? from + length * l.Share + l.Offset : 0;
        var end = high is { } h ? from + length * h.Share + h.Offset : 0;
        // From -200 to 200, l=0+10 and r=1-10 give -190 and 190: with pivot 0.5 the place is 0 and
        // the size 380, or 190 at scale 2, since scale enlarges it again.
        if (low is not null && high is not null)
            return (start + (end - start) * pivot, (int)MathF.Round((end - start) / (scale == 0 ? 1 : scale)));
        // With r=1-10 alone, a widget 100 wide at scale 1 and pivot 0.5 lands at 190 - 50 = 140.
        return low is not null ? (start + size * scale * pivot, size)
            : high is not null ? (end - size * scale * (1 - pivot), size)
            : (place, size);
    }
}
