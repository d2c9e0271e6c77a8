/*
 * Turns the vertices of the live panels into a flat list of parallelograms, so that checks can ask
 * what covers a point and how strongly. All takes the snapshot; Covers and OpacityAt then place a
 * point within a quad through ShareAt and respect the panel's clip. List order is drawing order,
 * so a higher index lies on top.
 */
using System.Numerics;
using Veylorn.Engine;

namespace Veylorn.Desktop;

/// <summary>A piece of the interface as it is drawn, in the world's units.</summary>
readonly record struct DrawnQuad(Panel Panel, Texture? Texture, float Alpha, Vector2 Corner, Vector2 Right, Vector2 Up, Vector2 Uv, Vector2 UvRight, Vector2 UvUp)
{
    const string Letters = "letters";

    public bool IsLetter => Texture?.Name == Letters;
    public Vector2 Middle => Corner + (Right + Up) / 2;

    /// <summary>All that the screen shows, from the undermost to the topmost.</summary>
    public static List<DrawnQuad> All()
    {
        var all = new List<DrawnQuad>();
        // Panels, batches and quads keep their order here, because callers compare indices to tell
        // what lies above.
        foreach (var panel in Ui.Panels.Where(static panel => panel.IsLive))
            foreach (var batch in panel.Batches)
                for (var i = 0; i + 3 < batch.Count; i += 4)
                {
                    // Four vertices make a quad: 0 is the corner, 1 lies up from it and 3 to the
                    // right. The first one's alpha, in the top byte, counts for the whole quad.
                    var (from, up, right) = (batch.Vertices[i], batch.Vertices[i + 1], batch.Vertices[i + 3]);
                    var corner = At(from);
                    all.Add(new(panel, batch.Texture, (from.Rgba >> 24) / 255f, corner, At(right) - corner, At(up) - corner, from.Uv, right.Uv - from.Uv, up.Uv - from.Uv));
                    Vector2 At(in UiVertex vertex) => panel.Object.FromLocal(new(vertex.Position, 0)).AsVector2();
                }
        return all;
    }

    /// <summary>Whether it reaches this point and its panel shows it there.</summary>
    public bool Covers(Vector2 point) => ShareAt(point) is not null && IsShownBy(Panel, point);

    /// <summary>
    /// A panel without a clip shows everything; X and Y are the lower bounds, Z and W the upper,
    /// edges included.
    /// </summary>
    public static bool IsShownBy(Panel panel, Vector2 point) => panel.WorldClip is not { } clip || point.X >= clip.X && point.X <= clip.Z && point.Y >= clip.Y && point.Y <= clip.W;

    /// <summary>How much of what lies below it hides at this point, from 0 to 1.</summary>
    public float OpacityAt(Vector2 point)
    {
        if (ShareAt(point) is not { } share || !IsShownBy(Panel, point))
            return 0;
        // Without readable pixels the quad's own alpha counts, but a render texture is taken as
        // hiding nothing.
        if (Texture is not { Pixels: { } pixels })
            return Texture is RenderTexture ? 0 : Alpha;
        var uv = Uv + UvRight * share.X + UvUp * share.Y;
        // Rows are stored from the top while V grows upwards, hence the flip. The clamp keeps U =
        // 1 inside: width 64 gives 64, held to 63.
        var (x, y) = (Math.Clamp((int)(uv.X * Texture.Width), 0, Texture.Width - 1), Math.Clamp((int)((1 - uv.Y) * Texture.Height), 0, Texture.Height - 1));
        var at = y * Texture.Width + x;
        // Letters have one byte per pixel, other textures four with alpha last.
        return Alpha * pixels[IsLetter ? at : at * 4 + 3] / 255f;
    }

    Vector2? ShareAt(Vector2 point)
    {
        // Solves point = Corner + x * Right + y * Up, which also holds for turned or mirrored
        // quads. With Right (4, 0), Up (0, 2) and an offset of (1, 1), the area is 8 and the share
        // (0.25, 0.5). A flat quad has area 0 and covers nothing.
        var (from, area) = (point - Corner, Cross(Right, Up));
        var share = new Vector2(Cross(from, Up), Cross(Right, from)) / area;
        return area != 0 && share == Vector2.Clamp(share, Vector2.Zero, Vector2.One) ? share : null;
    }

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
