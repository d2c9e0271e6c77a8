/*
 * Bends a mesh on the processor by moving each corner with up to two bones. Shape keeps one posed
 * mesh in world space and calls Pose again only when the mesh's version or a bone's place has
 * changed. Bake runs the same Pose on a new mesh and brings the result back into the object's
 * space.
 */
using System.Numerics;

namespace Veylorn.Engine;

/// <summary>Shows a mesh that follows the nodes of a skeleton.</summary>
public sealed class SkinRenderer : MeshRenderer
{
    Matrix4x4[] _moves = [];
    Mesh? _posed;
    long _pose = -1;

    /// <summary>In the order of the mesh's bind poses.</summary>
    public SceneObject?[] Bones { get; set; } = [];

    /// <summary>A mesh of its own that keeps the present pose, in this object's space.</summary>
    public Mesh Bake()
    {
        var baked = Copy(Mesh ?? new());
        if (Mesh is not null && Matrix4x4.Invert(Object.ToWorld, out var toLocal))
            Pose(baked, toLocal);
        return baked;
    }

    // Nobody holds their breath for long.
    private protected override int? Look => null;

    internal override Mesh? Shape(Camera camera, out Matrix4x4 toWorld)
    {
        toWorld = Matrix4x4.Identity;
        if (Mesh is null)
            return null;
        if (_posed is null || _posed.Parts != Mesh.Parts || _posed.Positions.Length != Mesh.Positions.Length)
            (_posed, _pose) = (Copy(Mesh), -1);
        // Folds the versions into one number: mesh version 2 and a single bone at 5 give 2 * 31 +
        // 5 = 67.
        long pose = Mesh.Version;
        foreach (var bone in Bones)
            pose = pose * 31 + (bone?.PlaceVersion ?? 0);
        if (_pose != pose)
        {
            _pose = pose;
            Pose(_posed, Matrix4x4.Identity);
        }
        return _posed;
    }

    internal override Component Copy()
    {
        var copy = (SkinRenderer)base.Copy();
        (copy._posed, copy._moves) = (null, []);
        return copy;
    }

    /// <summary>
    /// Positions and normals are new arrays because Pose overwrites them; the rest is shared with
    /// the source mesh.
    /// </summary>
    static Mesh Copy(Mesh mesh) => new(mesh.Name)
    {
        Positions = [.. mesh.Positions], Normals = [.. mesh.Normals], Uvs = mesh.Uvs, Colors = mesh.Colors, Parts = mesh.Parts,
    };

    void Pose(Mesh into, in Matrix4x4 fromWorld)
    {
        var rest = Mesh!;
        if (_moves.Length != rest.BindPoses.Length)
            _moves = new Matrix4x4[rest.BindPoses.Length];
        // Applied from left to right: mesh to bone, bone to world, world to the wanted space. A
        // missing bone is replaced by the object itself.
        for (var i = 0; i < _moves.Length; i++)
            _moves[i] = rest.BindPoses[i] * (i < Bones.Length && Bones[i] is { } bone ? bone.ToWorld : Object.ToWorld) * fromWorld;
        var normals = rest.Normals.Length == rest.Positions.Length;
        for (var i = 0; i < rest.Positions.Length; i++)
        {
            // A corner without a share gets bone 0 for both, and so follows the first bone alone.
            var share = i < rest.Bones.Length ? rest.Bones[i] : default;
            if (share.A >= _moves.Length || share.B >= _moves.Length)
                continue;
            // With First at 0.75 the corner takes three quarters of A's move and one quarter of
            // B's.
            var move = share.First >= 1 || share.A == share.B ? _moves[share.A] : Matrix4x4.Lerp(_moves[share.B], _moves[share.A], share.First);
            into.Positions[i] = Vector3.Transform(rest.Positions[i], move);
            if (normals)
                into.Normals[i] = Vector3.TransformNormal(rest.Normals[i], move);
        }
        into.Changed();
    }
}
