using System.Numerics;

namespace Veylorn.Engine;

/// <summary>One of the forms of <see cref="Solids"/>. What can stand has its origin in the middle of its base, all else in its middle.</summary>
sealed class SolidForm
{
    public readonly record struct Corner(Vector3 Place, Vector3 Normal, Vector2 Uv = default, float Opacity = 1);

    public List<Corner> Corners { get; } = [];
    public List<(int A, int B, int C)> Triangles { get; } = [];

    /// <summary>Null for a name or a count of sizes that no form has.</summary>
    public static SolidForm? Of(string name, float[] sizes, bool isRough) => (name, sizes) switch
    {
        // Width, height, depth, and how round its edges are.
        ("box", [var w, var h, var d, ..]) when isRough => Box(new(w, h, d), 0),
        ("box", [var w, var h, var d]) => Box(new(w, h, d), Math.Min(0.025f, Math.Min(w, Math.Min(h, d)) / 3)),
        ("box", [var w, var h, var d, var edge]) => Box(new(w, h, d), edge),

        // Radius and height, and the radius at the top.
        ("cyl", [var r, var h]) => Lathe(isRough, [new(0, 0), new(r, 0), new(r, h), new(0, h)]),
        ("cyl", [var r, var h, var top]) => Lathe(isRough, [new(0, 0), new(r, 0), new(top, h), new(0, h)]),
        ("ball", [var r]) => Lathe(isRough, Arc(new(0, 0), r, -90, 180, r < 0.12f || isRough ? 4 : 7)),
        ("ring", [var r, var thick]) => Lathe(isRough, Arc(new(r, 0), thick, -180, 360, isRough ? 4 : 6)),

        // Radius and height by turns, from the bottom up.
        ("lathe", { Length: >= 4 }) when sizes.Length % 2 == 0 => Lathe(isRough, [.. sizes.Chunk(2).Select(static pair => new Vector2(pair[0], pair[1]))]),

        // Flat ones: a rectangle that faces up; one that faces forward and can show a picture; a disc; and one that fades towards its rim.
        ("tile", [var w, var d]) => Flat(new(w / 2, 0, 0), new(0, 0, -d / 2), Vector3.UnitY),
        ("pane", [var w, var h]) => Flat(new(-w / 2, 0, 0), new(0, h / 2, 0), Vector3.UnitZ),
        ("disc", [var r]) => Lathe(isRough, [new(r, 0), new(0, 0)]),
        ("spot", [var r]) => Lathe(isRough, [new(r, 0), new(r * 0.55f, 0), new(0, 0)], [0, 0.4f, 1]),
        _ => null,
    };

    static Vector2[] Arc(Vector2 middle, float radius, float from, float degrees, int steps) =>
    [
        .. Enumerable.Range(0, steps + 1).Select(i => MathF.SinCos((from + degrees * i / steps) * MathF.PI / 180)).Select(at => middle + radius * new Vector2(at.Cos, at.Sin)),
    ];

    static SolidForm Flat(Vector3 right, Vector3 up, Vector3 normal)
    {
        var form = new SolidForm();
        form.Sheet(2, 2, (u, v) => new(right * (2 * u - 1) + up * (2 * v - 1), normal, new(u, v)));
        return form;
    }

    /// <summary>Eight corners that are drawn apart, each with one point for each of its three faces. Light and outline run round the edges between them.</summary>
    static SolidForm Box(Vector3 size, float edge)
    {
        var form = new SolidForm();
        for (var point = 0; point < 24; point++)
        {
            var (sign, normal) = (new Vector3(point / 3 & 1, point / 6 & 1, point / 12) * 2 - Vector3.One, Vector3.Zero);
            normal[point % 3] = sign[point % 3];
            form.Corners.Add(new(sign * (size / 2 - new Vector3(edge)) + normal * edge + Vector3.UnitY * size.Y / 2, normal));
        }
        for (var corner = 0; corner < 8; corner++)
        {
            form.Face(3 * corner, 3 * corner + 1, 3 * corner + 2);
            for (var axis = 0; axis < 3; axis++)
            {
                var (u, v) = ((axis + 1) % 3, (axis + 2) % 3);
                if ((corner & (1 << u | 1 << v)) == 0)
                    form.Quad(At(0, axis), At(1 << u, axis), At(1 << u | 1 << v, axis), At(1 << v, axis));
                if ((corner & 1 << axis) == 0)
                    form.Quad(At(0, u), At(1 << axis, u), At(1 << axis, v), At(0, v));
            }

            int At(int step, int face) => 3 * (corner | step) + face;
        }
        return form;
    }

    /// <summary>An outline turned about the y axis; it is smooth where it bends by less than a right angle would.</summary>
    static SolidForm Lathe(bool isRough, Vector2[] outline, float[]? opacities = null)
    {
        var form = new SolidForm();
        var sides = outline.Max(static point => point.X) switch { < 0.12f => 8, < 0.5f => 14, < 2 => 24, _ => 48 };
        sides = isRough ? sides / 2 + 1 : sides;
        var rows = new List<(Vector2 Point, Vector2 Normal, float Opacity)>();
        for (var i = 0; i < outline.Length; i++)
        {
            var (before, after) = (NormalOf(Math.Max(i - 1, 0)), NormalOf(Math.Min(i, outline.Length - 2)));
            foreach (var normal in Vector2.Dot(before, after) > 0.45f ? [before + after] : new[] { before, after })
                rows.Add((outline[i], normal, opacities?[i] ?? 1));
        }
        form.Sheet(sides + 1, rows.Count, (side, row) =>
        {
            var ((sin, cos), (point, normal, opacity)) = (MathF.SinCos(MathF.Tau * side / sides), rows[row]);
            return new(new(point.X * cos, point.Y, point.X * sin), new(normal.X * cos, normal.Y, normal.X * sin), default, opacity);
        });
        return form;

        Vector2 NormalOf(int i) => outline[i + 1] - outline[i] is var way && way != Vector2.Zero ? Vector2.Normalize(new(way.Y, -way.X)) : Vector2.UnitY;
    }

    void Sheet(int columns, int rows, Func<int, int, Corner> corner)
    {
        for (var i = 0; i < columns * rows; i++)
            Corners.Add(corner(i % columns, i / columns));
        for (var i = 0; i < columns * (rows - 1); i++)
            if (i % columns < columns - 1)
                Quad(i, i + 1, i + 1 + columns, i + columns);
    }

    void Quad(int a, int b, int c, int d)
    {
        Face(a, b, c);
        Face(a, c, d);
    }

    /// <summary>Its front is where its normals point. One without an area is left out.</summary>
    void Face(int a, int b, int c)
    {
        var front = Vector3.Cross(Corners[b].Place - Corners[a].Place, Corners[c].Place - Corners[a].Place);
        if (front.LengthSquared() > 1e-14f)
            Triangles.Add(Vector3.Dot(front, Corners[a].Normal + Corners[b].Normal + Corners[c].Normal) > 0 ? (a, b, c) : (a, c, b));
    }
}
