namespace Veylorn;

/// <summary>An effect's flight to a unit.</summary>
public sealed class HomingEffect : HomingFlight
{
    /// <param name="len">Units a second.</param>
    public void Initialize(Action<object?>? func, object? obj, CharaBehavior target, float len, float height) =>
        InitializeTime(func, obj, target, TimeTo(target.Position, len), height);

    public void InitializeTime(Action<object?>? func, object? obj, CharaBehavior? target, float time, float height) =>
        Fly(func, obj, target?.Object, default, time, height);
}
