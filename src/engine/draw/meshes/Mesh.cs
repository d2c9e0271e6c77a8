using System.Numerics;

namespace Veylorn.Engine;

/// <summary>A surface made at run time: corners, and triangles that run clockwise when seen from their front.</summary>
public sealed class Mesh(string name = "")
{
    Bounds? _bounds;

    public string Name { get; set; } = name;

    public Vector3[] Positions { get; set; } = [];
    /// <summary>Needed for outlines and shading; may be empty, as may all that follow.</summary>
    public Vector3[] Normals { get; set; } = [];
    public Vector2[] Uvs { get; set; } = [];
    public Color[] Colors { get; set; } = [];

    /// <summary>Three corners a triangle; one list for each material of the renderer.</summary>
    public ushort[][] Parts { get; set; } = [];

    /// <summary>The bones that move each corner, for a <see cref="SkinRenderer"/>.</summary>
    public BoneShare[] Bones { get; set; } = [];

    /// <summary>From the mesh's space to each bone's, in the pose in which the mesh was made.</summary>
    public Matrix4x4[] BindPoses { get; set; } = [];

    /// <summary>Grows when the screen must take the mesh again.</summary>
    public int Version { get; private set; }

    internal GpuMesh? Gpu;

    public Bounds Bounds
    {
        get
        {
            if (_bounds is { } known)
                return known;
            var bounds = Bounds.Empty;
            foreach (var position in Positions)
                bounds = bounds.With(position);
            _bounds = bounds;
            return bounds;
        }
    }

    /// <summary>To be called after a change of what the arrays hold.</summary>
    public void Changed()
    {
        Version++;
        _bounds = null;
    }

    /// <summary>Takes four corners a face and makes two triangles of it.</summary>
    public void SetQuads(ReadOnlySpan<ushort> corners)
    {
        var triangles = new ushort[corners.Length / 4 * 6];
        for (var i = 0; i < triangles.Length; i++)
            triangles[i] = corners[i / 6 * 4 + "012023"[i % 6] - '0'];
        Parts = [triangles];
        Changed();
    }

    /// <summary>Makes smooth normals from the triangles.</summary>
    public void ComputeNormals()
    {
        var normals = new Vector3[Positions.Length];
        foreach (var part in Parts)
            for (var i = 0; i + 2 < part.Length; i += 3)
            {
                var (a, b, c) = (part[i], part[i + 1], part[i + 2]);
                var face = Vector3.Cross(Positions[b] - Positions[a], Positions[c] - Positions[a]);
                normals[a] += face;
                normals[b] += face;
                normals[c] += face;
            }
        for (var i = 0; i < normals.Length; i++)
            normals[i] = normals[i] == default ? Vector3.UnitY : Vector3.Normalize(normals[i]);
        Normals = normals;
        Changed();
    }

    /// <summary>A square of side 1 in x and z that faces up.</summary>
    public static Mesh Plane() => new("Plane")
    {
        Positions = [new(-0.5f, 0, -0.5f), new(-0.5f, 0, 0.5f), new(0.5f, 0, 0.5f), new(0.5f, 0, -0.5f)],
        Normals = [Vector3.UnitY, Vector3.UnitY, Vector3.UnitY, Vector3.UnitY],
        Uvs = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
        Parts = [[0, 1, 2, 0, 2, 3]],
    };
}

/// <summary>How two bones share a corner of a mesh.</summary>
/// <param name="First">How much of it follows the first one, from 0 to 1.</param>
public readonly record struct BoneShare(ushort A, ushort B, float First);
