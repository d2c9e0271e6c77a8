namespace Veylorn;

// Effects, bullets and their leaders come from pools. One that is destroyed instead of recycled is only lost to its pool.
public sealed partial class BattleEffectManager
{
    /// <summary>Null for a template that is copied each time.</summary>
    readonly Dictionary<SceneObject, ObjectPool?> _effectPools = new(ReferenceEqualityComparer.Instance);
    readonly Dictionary<Type, ObjectPool> _bulletPools = [];
    static readonly List<ParticleSystem> Systems = [];

    /// <summary>Ends an effect with this frame.</summary>
    public static void Release(SceneObject? effect) => effect?.Recycle();

    /// <summary>Lets an effect die away where it is, while what carried it goes.</summary>
    public static void FadeOut(SceneObject? effect)
    {
        if (!effect)
            return;
        if (SystemsOf(effect) is not [var first, ..] systems || !effect.IsLive)
        {
            Release(effect);
            return;
        }
        var longest = 0f;
        foreach (var system in systems)
        {
            system.Stop(withChildren: false);
            longest = MathF.Max(longest, system.Life.Y * system.LifeFactor);
        }
        effect.SetParent(BattleManager.Get()?._Group_Effect, keepPlace: true);
        effect.GetOrAdd<BattleEffectParticleLifeCtrl>().Begin(first, longest);
    }

    /// <summary>A bullet, or a leader of bullets, in the battle's bullet group.</summary>
    public static T TakeBullet<T>(string name) where T : Component, new()
    {
        var group = BattleManager.Get()?._Group_Bullet;
        if (Get() is not { } manager)
            return new SceneObject(name, group).Add<T>();
        if (!manager._bulletPools.TryGetValue(typeof(T), out var pool))
            manager._bulletPools[typeof(T)] = pool = new(manager.Object, static () => SceneObject.Detached("").Add<T>().Object) { StaysStarted = typeof(T) == typeof(Bullet) };
        var taken = pool.Take(group);
        taken.Name = name;
        return taken.Get<T>()!;
    }

    /// <summary>An instance of a template, from the pool: use this in place of Clone.</summary>
    public SceneObject? Instantiate(SceneObject? template)
    {
        if (!template)
            return null;
        if (!_effectPools.TryGetValue(template, out var pool))
            _effectPools[template] = pool = PoolFor(template);
        if (pool is null)
            return template.Clone();
        var effect = pool.Take();
        foreach (var system in SystemsOf(effect))
            system.SpeedFactor = 1;
        return effect;
    }

    /// <summary>Good until the next call.</summary>
    static List<ParticleSystem> SystemsOf(SceneObject effect) => effect.GetAllBelow(Systems);

    /// <summary>Only for what is merely seen, and is left as it was: not for areas and wires, nor for particles whose picture is flipped.</summary>
    ObjectPool? PoolFor(SceneObject template) =>
        template.GetAllBelow<Component>().TrueForAll(static part => part is Renderer and not ParticleSystem { Plane: ParticlePlane.None }) ? new(Object, () =>
        {
            var effect = template.Clone(Object);
            effect.Add<BattleEffectParticleLifeCtrl>();
            // No two shall throw the same sparks.
            SystemsOf(effect).ForEach(static system => system.Seed = 0);
            return effect;
        }) : null;

    void Forget(string name, SceneObject template)
    {
        _effectHashTable.Remove(name);
        if (_effectPools.Remove(template, out var pool))
            pool?.Close();
    }
}
