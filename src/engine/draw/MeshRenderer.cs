/*
 * Gives each camera the same mesh with the object's current matrix; its world box, empty without a
 * mesh, follows from both.
 */
using System.Numerics;

namespace Veylorn.Engine;

/// <summary>Shows a mesh at its object's place.</summary>
public class MeshRenderer : Renderer
{
    public Mesh? Mesh { get; set; }

    public override Bounds Bounds => Place(Mesh?.Bounds ?? Bounds.Empty, Object.ToWorld);

    internal override Mesh? Shape(Camera camera, out Matrix4x4 toWorld)
    {
        toWorld = Object.ToWorld;
        return Mesh;
    }
}
