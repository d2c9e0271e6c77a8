using System.Numerics;

namespace Veylorn.Engine;

/// <summary>Shows a mesh at its object's place.</summary>
public class MeshRenderer : Renderer
{
    public Mesh? Mesh { get; set; }

    /// <summary>Stands in for the mesh before a camera that <see cref="Camera.IsRough"/>. Most rooms have no such camera, so it is made when first asked for.</summary>
    public Lazy<Mesh>? RoughMesh { get; set; }

    public override Bounds Bounds => Place(Mesh?.Bounds ?? Bounds.Empty, Object.ToWorld);

    private protected override int? Look
    {
        get
        {
            var look = HashCode.Combine(Mesh, Mesh?.Version, Object.PlaceVersion, Materials.Length);
            foreach (var material in Materials)
            {
                if (material is { IsSteady: false })
                    return null;
                look = HashCode.Combine(look, material, material?.Shader, material?.Version);
            }
            return look;
        }
    }

    internal override Mesh? Shape(Camera camera, out Matrix4x4 toWorld)
    {
        toWorld = Object.ToWorld;
        return camera.IsRough && RoughMesh is not null ? RoughMesh.Value : Mesh;
    }
}
