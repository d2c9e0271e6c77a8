namespace Qor;

/// <summary>A component of which a scene has one. Whoever asks first finds it, and it is told once that it is the one.</summary>
public abstract class SceneSingleton<T> : QorBehaviour where T : SceneSingleton<T>
{
    static T? _sInstance;

    public static bool Exists => _sInstance;

    public static T? Instance
    {
        get
        {
            if (!_sInstance)
                Take(World.Find<T>());
            return _sInstance;
        }
    }

    protected virtual void OnSingletonAwake() { }
    protected virtual void OnSingletonDestroy() { }

    static void Take(T? found)
    {
        _sInstance = found;
        found?.OnSingletonAwake();
    }

    protected override void OnCreate()
    {
        if (!_sInstance)
            Take((T)this);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (!ReferenceEquals(_sInstance, this))
            return;
        OnSingletonDestroy();
        _sInstance = null;
    }
}
