using System.Numerics;

namespace Veylorn.Engine;

/// <summary>Quads that one call can draw: the same picture, material and clip. Four vertices a quad, clockwise from the bottom left.</summary>
public sealed class UiBatch
{
    public Texture? Texture;
    public Material? Material;
    public UiVertex[] Vertices = new UiVertex[64];
    public int Count;

    /// <summary>Grows with each change of the vertices, so that the screen can keep what it has uploaded.</summary>
    public int Version;

    internal GpuMesh? Gpu;

    /// <summary>Whether the quads reach beyond the picture, which then goes on from its other side.</summary>
    internal bool Repeats;

    /// <summary>The least and the most of the picture's width and height that one unit of a quad shows; infinite if any is turned or bent.</summary>
    Vector2 _leastShown, _mostShown;

    /// <summary>To be called when the vertices have changed.</summary>
    internal void Survey()
    {
        var (low, high) = (Vector2.Zero, Vector2.Zero);
        (_leastShown, _mostShown) = (Vector2.PositiveInfinity, Vector2.Zero);
        for (var i = 0; i + 3 < Count; i += 4)
        {
            var quad = Vertices.AsSpan(i, 4);
            foreach (ref readonly var vertex in quad)
                (low, high) = (Vector2.MinNative(low, vertex.Uv), Vector2.MaxNative(high, vertex.Uv));
            var size = Vector2.Abs(quad[2].Position - quad[0].Position);
            var isUpright = IsBox(quad[0].Position, quad[1].Position, quad[2].Position, quad[3].Position) && IsBox(quad[0].Uv, quad[1].Uv, quad[2].Uv, quad[3].Uv);
            if (isUpright && size.X * size.Y == 0)
                continue;
            var shown = isUpright ? Vector2.Abs(quad[2].Uv - quad[0].Uv) / size : Vector2.PositiveInfinity;
            (_leastShown, _mostShown) = (Vector2.MinNative(_leastShown, shown), Vector2.MaxNative(_mostShown, shown));
        }
        Repeats = Math.Min(low.X, low.Y) < -0.001f || Math.Max(high.X, high.Y) > 1.001f;

        static bool IsBox(Vector2 a, Vector2 b, Vector2 c, Vector2 d) => a.X == b.X && b.Y == c.Y && c.X == d.X && d.Y == a.Y;
    }

    /// <summary>The quickest filter that shows these quads as they should be.</summary>
    /// <param name="toClip">From the panel to the picture, which runs from -1 to 1.</param>
    /// <param name="pixels">That picture's size.</param>
    internal Filter FilterFor(in Matrix4x4 toClip, Vector2 pixels)
    {
        const float Slack = 0.002f;
        if (Texture is null || Material is not null || toClip is not { M12: 0, M21: 0, M14: 0, M24: 0, M44: 1 })
            return Filter.AnySize;
        var scale = new Vector2(Texture.Width, Texture.Height) / Vector2.Abs(new Vector2(toClip.M11, toClip.M22) * pixels / 2);
        if (!Vector2.LessThanAll(_mostShown * scale, new(GpuTexture.MostAtFullSize)))
            return Filter.OneSize;
        // Only letters are put on whole pixels, and those are counted from the middle.
        var isOnPixels = Texture.IsText && pixels.X % 2 == 0 && pixels.Y % 2 == 0;
        var isOwnSize = Vector2.GreaterThanAll(_leastShown * scale, new(1 - Slack)) && Vector2.LessThanAll(_mostShown * scale, new(1 + Slack));
        return isOnPixels && isOwnSize ? Filter.PixelForPixel : Filter.FullSize;
    }
}
