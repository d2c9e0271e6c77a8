namespace Veylorn.Engine;

/// <summary>
/// Lends objects of one make, which come back by <see cref="SceneObject.Recycle"/>. Each comes out as it was made: with its name and place,
/// without what was hung on it, and with behaviours that begin a new life. Renderers keep their meshes and settings.
/// Whoever keeps an object that others may end keeps it as a <see cref="Held{T}"/>.
/// </summary>
/// <param name="keeper">The spare ones lie under it, and go with it.</param>
public sealed class ObjectPool(SceneObject keeper, Func<SceneObject> make)
{
    /// <summary>What an object was when it was made.</summary>
    internal sealed class Origin(ObjectPool pool, SceneObject made)
    {
        public readonly ObjectPool Pool = pool;
        public readonly SceneObject[] Children = [.. made.Children];
        public readonly Component[] Components = [.. made.Components];
        public readonly (string Name, string Tag, int Layer) Marks = (made.Name, made.Tag, made.Layer);
        public readonly (System.Numerics.Vector3, System.Numerics.Quaternion, System.Numerics.Vector3) Place = (made.LocalPosition, made.LocalRotation, made.LocalScale);
    }

    readonly SceneObject _shelf = new("Spare", keeper) { Active = false };

    /// <summary>One that is used again takes part in the very next step; else it waits for its start, as a new one does.</summary>
    public bool StaysStarted { get; init; }

    public SceneObject Take(SceneObject? parent = null)
    {
        if (_shelf.Children is not [.., { Origin: { } origin } lent])
        {
            lent = make();
            lent.Origin = new(this, lent);
            lent.SetParent(parent);
            return lent;
        }
        // Only now, since its last user may still read it after its end.
        foreach (var component in origin.Components)
            if (component is not Renderer)
            {
                BlankFields.Restore(component);
                (component.Enabled, component.Started) = (true, component.Started && StaysStarted);
            }
        (lent.Name, lent.Tag, lent.Active) = (origin.Marks.Name, origin.Marks.Tag, true);
        (lent.LocalPosition, lent.LocalRotation, lent.LocalScale) = origin.Place;
        lent.SetLayer(origin.Marks.Layer);
        lent.SetParent(parent);
        return lent;
    }

    /// <summary>Destroys the spare ones, and those that are out when they end.</summary>
    public void Close() => _shelf.DestroyNow();

    internal static void Recycle(SceneObject used)
    {
        var origin = used.Origin;
        if (used.IsDestroyed || (origin is not null && ReferenceEquals(used.Parent, origin.Pool._shelf)))
            return;
        for (var i = used.Children.Count - 1; i >= 0; i--)
            if (i < used.Children.Count && (origin is null || !Has(origin.Children, used.Children[i])))
                Recycle(used.Children[i]);
        if (origin is null || !origin.Pool.TakeBack(used, origin))
            used.DestroyNow();
    }

    /// <returns>False for one that has lost a part, and when the pool is closed.</returns>
    bool TakeBack(SceneObject used, Origin origin)
    {
        for (var i = used.Components.Count - 1; i >= 0; i--)
            if (i < used.Components.Count && !Has(origin.Components, used.Components[i]))
                used.Components[i].DestroyNow();
        if (_shelf.IsDestroyed || used.Children.Count != origin.Children.Length || used.Components.Count != origin.Components.Length)
            return false;
        used.SetParent(_shelf);
        used.Generation++;
        foreach (var component in origin.Components)
        {
            component.Generation++;
            if (component is Renderer || !component.Created)
                continue;
            component.Created = false;
            World.Guard(component, static c => c.OnDestroy());
        }
        return true;
    }

    static bool Has<T>(T[] own, T part) where T : EngineObject => Array.IndexOf(own, part) >= 0;
}
