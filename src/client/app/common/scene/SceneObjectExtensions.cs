/*
 * Helpers for placing copies of templates and for switching objects that may be absent.
 */
using System.Numerics;

namespace Veylorn;

public static class SceneObjectExtensions
{
    /// <summary>Copies the template's object under the parent, at its origin and on its layer.</summary>
    public static T InstantiateChild<T>(this SceneObject parent, T template) where T : Component
    {
        var copy = template.Object.Clone(parent);
        // Has to follow the cloning, since the local values are relative to the new parent.
        copy.ResetLocal();
        copy.Layer = parent.Layer;
        return copy.Get<T>()!;
    }

    public static void SetCheckActive(this SceneObject? target, bool active)
    {
        // The engine's own truth test, by which IsDestroyed also judges, so null and destroyed
        // targets are passed over.
        if (target)
            target.Active = active;
    }

    public static void ResetLocal(this SceneObject target)
    {
        target.LocalPosition = Vector3.Zero;
        target.LocalRotation = Quaternion.Identity;
        target.LocalScale = Vector3.One;
    }
}
