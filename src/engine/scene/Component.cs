using System.Collections;

namespace Veylorn.Engine;

/// <summary>A part of a scene object with a behaviour of its own.</summary>
public abstract class Component : EngineObject
{
    bool _enabled = true;
    internal bool Created, Started, Live, Queued;
    internal Hooks Hooks;

    /// <summary>The object that carries this; the same one for the component's whole life.</summary>
    public SceneObject Object { get; internal set; }

    public string Name => Object.Name;

    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value || IsDestroyed)
                return;
            _enabled = value;
            Object.RefreshComponent(this);
        }
    }

    /// <summary>Enabled, on an object that is active together with all above it.</summary>
    public bool IsLive => Live;

    /// <summary>Runs once, inside the call that adds the component or brings its template into the scene, as soon as its object is active.</summary>
    protected internal virtual void OnCreate() { }
    protected internal virtual void OnEnable() { }
    /// <summary>Runs once, before the first step or frame.</summary>
    protected internal virtual void OnStart() { }
    protected internal virtual void OnStep() { }
    protected internal virtual void OnFrame() { }
    /// <summary>Runs each frame when all frame callbacks and routines are through.</summary>
    protected internal virtual void OnLate() { }
    protected internal virtual void OnDisable() { }
    protected internal virtual void OnDestroy() { }
    /// <summary>The window was minimised (true) or is back.</summary>
    protected internal virtual void OnPause(bool paused) { }
    protected internal virtual void OnQuit() { }

    public T? Get<T>() where T : class => Object.Get<T>();
    public T Add<T>() where T : Component, new() => Object.Add<T>();

    /// <summary>Starts a routine; its first step runs inside this call. It ends with the object's deactivation or destruction, not with <see cref="Enabled"/>.</summary>
    public Routine StartRoutine(IEnumerator steps) => Routines.Start(this, steps);

    /// <summary>The same for steps that fetch what others wait for. They go before all else of a frame, so that nobody loses one.</summary>
    protected Routine StartSupply(IEnumerator steps) => Routines.Start(this, steps, isSupply: true);
    public void StopRoutine(Routine? routine) => routine?.Stop();

    /// <summary>Stops the routines of this component that were made by the method of that name.</summary>
    public void StopRoutine(string method) => Routines.Stop(this, method);
    public void StopAllRoutines() => Routines.Stop(this, null);

    public void Destroy() => World.Destroy(this);
    public void DestroyNow() => World.DestroyNow(this);

    /// <summary>Takes back what was lent for as long as the component is live.</summary>
    internal Action? Withdraw;

    internal void Disable()
    {
        Withdraw?.Invoke();
        Withdraw = null;
        OnDisable();
    }

    internal void MarkDestroyed() => IsDestroyed = true;
    /// <summary>A twin for a copied object. What belongs to one component alone, such as its drawn quads, is left out.</summary>
    internal virtual Component Copy()
    {
        var copy = (Component)MemberwiseClone();
        copy.Withdraw = null;
        return copy;
    }

    public override string ToString() => $"{GetType().Name} on {Object}";
}
