using System.Numerics;

namespace Veylorn;

public static class SceneObjectUtil
{
    /// <summary>Hangs an object under another, as large and as turned as it was, at that place.</summary>
    public static void SetParent(SceneObject child, SceneObject parent, Vector3 localPos)
    {
        child.SetParent(parent, keepPlace: true);
        child.LocalPosition = localPos;
    }

    /// <summary>The box around all meshes of a subtree.</summary>
    public static Bounds CalcObjectEdgeBounds(SceneObject? root, bool includeInactive)
    {
        var bounds = Bounds.Empty;
        foreach (var renderer in root?.GetAllBelow<Renderer>(includeInactive) ?? [])
            if (renderer is MeshRenderer && !renderer.Bounds.IsEmpty)
                bounds = bounds.With(renderer.Bounds.Min).With(renderer.Bounds.Max);
        return bounds.IsEmpty ? default : bounds;
    }
}
