/*
 * Holds one static reference for each T, filled by OnCreate or by a search of the world when
 * Instance is read first, and emptied when the held component is destroyed.
 */
namespace Veylorn;

/// <summary>A component of which a scene has one; a second one is an error and stays unused.</summary>
public abstract class SceneSingleton<T> : Component where T : SceneSingleton<T>
{
    static T? _instance;

    public static bool Exists() => _instance;

    public static T? Instance
    {
        get
        {
            if (_instance)
                return _instance;
            _instance = World.Find<T>();
            if (!_instance)
                DebugUtils.LogError(typeof(T).FullName + "が存在しません");
            return _instance;
        }
    }

    protected override void OnCreate()
    {
        if (_instance && !ReferenceEquals(_instance, this))
            DebugUtils.AssertionFailed(typeof(T).FullName + "（Singleton）が多重起動されています");
        else
            _instance = (T)this;
    }

    protected override void OnDestroy()
    {
        // A duplicate that goes must not clear the reference to the one in use.
        if (ReferenceEquals(_instance, this))
            _instance = null;
    }
}
