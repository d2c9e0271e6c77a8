namespace Veylorn.Engine;

/// <summary>A node of the scene: a name, a place, children and components.</summary>
public sealed partial class SceneObject : EngineObject
{
    readonly List<SceneObject> _children = [];
    readonly List<Component> _components = [];
    bool _active = true;

    /// <summary>Null unless it is a pool's.</summary>
    internal ObjectPool.Origin? Origin;

    /// <summary>Makes an object under <paramref name="parent"/>, or at the top of the scene for null. Under a destroyed one it never comes to life.</summary>
    public SceneObject(string name, SceneObject? parent = null) : this(name, detached: false)
    {
        if (parent is not null)
            Layer = parent.Layer;
        Attach(parent ?? World.Top);
    }

    SceneObject(string name, bool detached) => Name = name;

    /// <summary>An object outside every scene. Nothing in it is created before <see cref="SetParent"/> brings it in.</summary>
    public static SceneObject Detached(string name) => new(name, detached: true);

    public string Name { get; set; }
    public string Tag { get; set; } = "";
    public int Layer { get; set; }

    public SceneObject? Parent { get; private set; }
    public ListView<SceneObject> Children => new(_children);
    public ListView<Component> Components => new(_components);

    /// <summary>The object's own flag. See <see cref="IsLive"/> for what the player sees.</summary>
    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value || IsDestroyed)
                return;
            _active = value;
            Refresh();
        }
    }

    /// <summary>Active, with all above it, and part of a scene.</summary>
    public bool IsLive { get; private set; }

    /// <summary>Stays when another scene is loaded. Only for objects at the top.</summary>
    public bool Survives { get; set; }

    public void SetLayer(int layer)
    {
        Layer = layer;
        foreach (var child in _children)
            child.SetLayer(layer);
    }

    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Type type) => Add((Component)Activator.CreateInstance(type)!);

    Component Add(Component component)
    {
        component.Object = this;
        component.Hooks = HookTable.Of(component.GetType());
        if (IsDestroyed)
        {
            component.MarkDestroyed();
            return component;
        }
        _components.Add(component);
        World.OrderChanged();
        RefreshComponent(component);
        return component;
    }

    public T? Get<T>() where T : class
    {
        foreach (var component in _components)
            if (component is T found && !component.IsDestroyed)
                return found;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>Whether this is that object or somewhere under it.</summary>
    public bool IsBelow(SceneObject other)
    {
        for (var at = this; at is not null; at = at.Parent)
            if (ReferenceEquals(at, other))
                return true;
        return false;
    }

    /// <summary>The first component of the type here or above.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var at = this; at is not null; at = at.Parent)
            if (at.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>The first component of the type here or below, depth first.</summary>
    public T? GetBelow<T>(bool inactive = true) where T : class
    {
        if (!inactive && !IsLive)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in _children)
            if (child.GetBelow<T>(inactive) is { } found)
                return found;
        return null;
    }

    /// <summary>All components of the type here and below, parents before children.</summary>
    public List<T> GetAllBelow<T>(bool inactive = true) where T : class => GetAllBelow<T>([], inactive);

    /// <summary>The same in a list that is used again.</summary>
    public List<T> GetAllBelow<T>(List<T> found, bool inactive = true) where T : class
    {
        found.Clear();
        Collect(found, inactive);
        return found;
    }

    void Collect<T>(List<T> found, bool inactive) where T : class
    {
        if (!inactive && !IsLive)
            return;
        foreach (var component in _components)
            if (component is T match && !component.IsDestroyed)
                found.Add(match);
        foreach (var child in _children)
            child.Collect(found, inactive);
    }

    /// <summary>The direct child of that name.</summary>
    public SceneObject? Child(string name)
    {
        foreach (var child in _children)
            if (child.Name == name)
                return child;
        return null;
    }

    /// <summary>The first object of that name here or below, depth first, inactive ones included.</summary>
    public SceneObject? Find(string name)
    {
        if (Name == name)
            return this;
        foreach (var child in _children)
            if (child.Find(name) is { } found)
                return found;
        return null;
    }

    /// <summary>Moves this under another object, or to the top of the scene.</summary>
    /// <param name="keepPlace">Keep the place in the world; else the local values stay.</param>
    public void SetParent(SceneObject? parent, bool keepPlace = false)
    {
        if (IsDestroyed || parent is not null && parent.IsDestroyed)
            return;
        var (position, rotation, scale) = keepPlace ? (Position, Rotation, Scale) : default;
        Parent?._children.Remove(this);
        Attach(parent ?? World.Top);
        if (!keepPlace)
            return;
        Position = position;
        Rotation = rotation;
        var above = Parent!.Scale;
        LocalScale = new(Share(scale.X, above.X), Share(scale.Y, above.Y), Share(scale.Z, above.Z));
        static float Share(float own, float above) => above == 0 ? own : own / above;
    }

    public int SiblingIndex
    {
        get => Parent?._children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null)
                return;
            Parent._children.Remove(this);
            Parent._children.Insert(Math.Clamp(value, 0, Parent._children.Count), this);
            World.OrderChanged();
        }
    }

    public void Destroy() => World.Destroy(this);
    public void Destroy(float afterSeconds) => World.Destroy(this, afterSeconds);
    public void DestroyNow() => World.DestroyNow(this);

    /// <summary>Ends it when <see cref="Destroy(float)"/> would, but whatever of it has come from a pool goes back there.</summary>
    public void Recycle(float afterSeconds = 0) => World.Recycle(this, afterSeconds);
    public void RecycleNow() => ObjectPool.Recycle(this);

    public override string ToString() => Parent is null || Parent == World.Top ? Name : $"{Parent}/{Name}";

    void Attach(SceneObject? parent)
    {
        Parent = parent;
        parent?._children.Add(this);
        PlaceChanged();
        Refresh();
        World.OrderChanged();
    }

    internal static SceneObject MakeTop() => new("", detached: true) { IsLive = true };

    /// <summary>Brings this subtree's liveness up to date and tells the components that it concerns.</summary>
    void Refresh()
    {
        var live = _active && !IsDestroyed && Parent is { IsLive: true };
        if (live == IsLive)
            return;
        IsLive = live;
        World.OrderChanged();
        if (!live)
            Routines.Stop(this);
        // A callback may add, remove or switch things while this walks. What took the place of one that left has its turn, too.
        for (var i = 0; i < _components.Count;)
        {
            var component = _components[i];
            RefreshComponent(component);
            if (i < _components.Count && ReferenceEquals(_components[i], component))
                i++;
        }
        for (var i = 0; i < _children.Count && IsLive == live;)
        {
            var child = _children[i];
            child.Refresh();
            if (i < _children.Count && ReferenceEquals(_children[i], child))
                i++;
        }
    }

    internal void RefreshComponent(Component component)
    {
        if (component.IsDestroyed)
            return;
        if (IsLive && !component.Created)
        {
            component.Created = true;
            World.Guard(component, static c => c.OnCreate());
        }
        var live = IsLive && component.Enabled && !component.IsDestroyed;
        if (live == component.Live)
            return;
        component.Live = live;
        World.Guard(component, live ? static c => c.OnEnable() : static c => c.Disable());
        if (live && !component.Started)
            World.QueueStart(component);
    }

    internal void Remove(Component component)
    {
        if (component.IsDestroyed)
            return;
        if (component.Live)
        {
            component.Live = false;
            World.Guard(component, static c => c.Disable());
        }
        Routines.Stop(component, null);
        if (component.Created)
        {
            // It may destroy its object, which comes here again.
            component.Created = false;
            World.Guard(component, static c => c.OnDestroy());
        }
        component.MarkDestroyed();
        _components.Remove(component);
        World.OrderChanged();
    }

    internal void Dissolve()
    {
        if (IsDestroyed)
            return;
        // What comes in while this goes must go, too.
        while (_children.Count + _components.Count > 0)
            if (_children.Count > 0)
                _children[^1].Dissolve();
            else
                Remove(_components[^1]);
        IsLive = false;
        IsDestroyed = true;
        Parent?._children.Remove(this);
        World.OrderChanged();
    }
}
