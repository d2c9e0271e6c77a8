using System.Numerics;

namespace Veylorn.Engine;

/// <summary>The quads of one widget in its own space. The panel places them and joins them with its neighbours'.</summary>
public sealed class UiMesh
{
    internal record struct Run(Texture? Texture, Material? Material, int End);

    internal UiVertex[] Vertices = new UiVertex[4];
    internal int Count;
    internal readonly List<Run> Runs = [];

    internal void Clear()
    {
        Count = 0;
        Runs.Clear();
    }

    /// <summary>Adds a quad, clockwise from the bottom left. Without a texture it is a plain surface.</summary>
    public void Quad(Texture? texture, Material? material, in UiVertex a, in UiVertex b, in UiVertex c, in UiVertex d)
    {
        if (Count + 4 > Vertices.Length)
            Array.Resize(ref Vertices, Vertices.Length * 2);
        Vertices[Count++] = a;
        Vertices[Count++] = b;
        Vertices[Count++] = c;
        Vertices[Count++] = d;
        if (Runs.Count > 0 && Runs[^1] is var last && last.Texture == texture && last.Material == material)
            Runs[^1] = last with { End = Count };
        else
            Runs.Add(new(texture, material, Count));
    }

    /// <summary>Adds an upright rectangle.</summary>
    /// <param name="uv">Left, bottom, right, top.</param>
    public void Box(Texture? texture, Material? material, Vector2 min, Vector2 max, Vector4 uv, uint color) => Quad(texture, material,
        new(min, new(uv.X, uv.Y), color), new(new(min.X, max.Y), new(uv.X, uv.W), color),
        new(max, new(uv.Z, uv.W), color), new(new(max.X, min.Y), new(uv.Z, uv.Y), color));
}
