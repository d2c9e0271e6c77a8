using System.Numerics;

namespace Veylorn;

/// <summary>An effect's flight to a point, or to a place on an object.</summary>
public sealed class HomingEffect2 : HomingFlight
{
    /// <param name="len">Units a second.</param>
    public void Initialize(Action<object?>? func, object? obj, Vector3 target_pos, float len, float height) =>
        InitializeTime(func, obj, target_pos, TimeTo(target_pos, len), height);

    public void InitializeTime(Action<object?>? func, object? obj, Vector3 target_pos, float time, float height) => Fly(func, obj, null, target_pos, time, height);

    public void InitializeTime(Action<object?>? func, object? obj, SceneObject target_tr, Vector3 offset, float time, float height) =>
        Fly(func, obj, target_tr, offset, time, height);
}
