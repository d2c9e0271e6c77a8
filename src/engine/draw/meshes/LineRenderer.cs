/*
 * Builds a flat band along the points, anew at each call of Shape, because its sides depend on the
 * camera. Each point gives two corners in world space, one to either side, so the matrix handed
 * out is the identity. The mesh is kept between calls, and its arrays are replaced only when the
 * count of points changes.
 */
using System.Numerics;

namespace Veylorn.Engine;

/// <summary>A band through some points that always faces the camera.</summary>
public sealed class LineRenderer : Renderer
{
    Mesh? _mesh;

    public List<Vector3> Points { get; private set; } = [];

    /// <summary>Whether the points are places in the world, not in the object's space.</summary>
    public bool InWorld { get; set; } = true;
    public float StartWidth { get; set; } = 1;
    public float EndWidth { get; set; } = 1;
    public Color StartColor { get; set; } = Color.White;
    public Color EndColor { get; set; } = Color.White;

    public override Bounds Bounds => Place(Points.Aggregate(Bounds.Empty, static (box, point) => box.With(point)), InWorld ? Matrix4x4.Identity : Object.ToWorld);

    internal override Mesh? Shape(Camera camera, out Matrix4x4 toWorld)
    {
        toWorld = Matrix4x4.Identity;
        if (Points.Count < 2)
            return null;
        var mesh = _mesh ??= new("line");
        if (mesh.Positions.Length != Points.Count * 2)
        {
            (mesh.Positions, mesh.Uvs, mesh.Colors) = (new Vector3[Points.Count * 2], new Vector2[Points.Count * 2], new Color[Points.Count * 2]);
            // Point i owns corners 2i and 2i + 1, so the first stretch takes 0, 1, 3, 0, 3, 2 and
            // the second 2, 3, 5, 2, 5, 4.
            mesh.Parts = [[.. Enumerable.Range(0, (Points.Count - 1) * 6).Select(static i => (ushort)(i / 6 * 2 + "013032"[i % 6] - '0'))]];
        }
        var eye = camera.Object;
        for (var i = 0; i < Points.Count; i++)
        {
            var share = i / (Points.Count - 1f);
            Vector3 at = Point(i), along = Point(Math.Min(i + 1, Points.Count - 1)) - Point(Math.Max(i - 1, 0));
            var side = Vector3.Cross(along, camera.Orthographic ? eye.Forward : at - eye.Position);
            // Where neighbours coincide or the band runs along the sight, the cross product is
            // zero; normalizing it would give NaN, so the width there is zero.
            side = side == default ? default : Vector3.Normalize(side) * float.Lerp(StartWidth, EndWidth, share) / 2;
            (mesh.Positions[i * 2], mesh.Positions[i * 2 + 1]) = (at - side, at + side);
            (mesh.Uvs[i * 2], mesh.Uvs[i * 2 + 1]) = (new(share, 0), new(share, 1));
            mesh.Colors[i * 2] = mesh.Colors[i * 2 + 1] = Color.Lerp(StartColor, EndColor, share);
        }
        mesh.Changed();
        return mesh;
    }

    Vector3 Point(int i) => InWorld ? Points[i] : Object.FromLocal(Points[i]);

    internal override Component Copy()
    {
        var copy = (LineRenderer)base.Copy();
        (copy._mesh, copy.Points) = (null, [.. Points]);
        return copy;
    }
}
