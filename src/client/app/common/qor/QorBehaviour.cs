namespace Qor;

/// <summary>A component that takes others with it when it goes.</summary>
public abstract class QorBehaviour : Component
{
    List<EngineObject>? _autoDestroyObjects;

    /// <summary>Destroys the object together with this component, the newest first.</summary>
    public T AutoDestroy<T>(T target) where T : EngineObject
    {
        (_autoDestroyObjects ??= []).Add(target);
        return target;
    }

    protected override void OnDestroy()
    {
        for (var i = (_autoDestroyObjects?.Count ?? 0) - 1; i >= 0; i--)
            World.Destroy(_autoDestroyObjects![i]);
        _autoDestroyObjects = null;
    }
}
