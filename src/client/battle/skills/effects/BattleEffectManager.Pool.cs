namespace Veylorn;

// What is costly in an effect, its particle systems with their meshes, is used again. The object around them is new each time:
// its holders name it, hang things on it, and tell by its destruction that it is over.
public sealed partial class BattleEffectManager
{
    const int MostSpare = 24;

    readonly Dictionary<string, Stack<SceneObject>> _spareLooks = [];
    int _seed;

    /// <summary>Where what is spare lies, out of the scene's work.</summary>
    internal SceneObject Shelf => field ??= new("Spare", Object) { Active = false };
    internal SceneObject BulletShelf => field ??= new("Bullets", Shelf);

    /// <summary>Ends an effect at once.</summary>
    public static void Release(SceneObject? effect)
    {
        if (!effect)
            return;
        if (Get() is { } manager && effect.Child(EffectBrush.LookName) is { } look
            && manager._spareLooks.TryGetValue(look.Tag, out var spare) && spare.Count < MostSpare)
        {
            look.SetParent(manager.Shelf);
            spare.Push(look);
        }
        effect.Destroy();
    }

    /// <summary>Lets an effect die away where it is, while what carried it goes.</summary>
    public static void FadeOut(SceneObject? effect)
    {
        if (!effect)
            return;
        if (effect.GetAllBelow<ParticleSystem>() is not [var first, ..] systems || !effect.IsLive)
        {
            Release(effect);
            return;
        }
        systems.ForEach(static system => system.Stop(withChildren: false));
        effect.SetParent(BattleManager.Get()?.Group_Effect, keepPlace: true);
        effect.GetOrAdd<BattleEffectParticleLifeCtrl>().Begin(first, systems.Max(static system => system.Life.Y * system.LifeFactor));
    }

    /// <summary>An instance of a template, from the pool: use this in place of Clone.</summary>
    public SceneObject? Instantiate(SceneObject? template)
    {
        if (!template)
            return null;
        if (template is not { Components.Count: 0, Children: [{ Name: EffectBrush.LookName } original] })
            return template.Clone();
        if (!_spareLooks.TryGetValue(template.Name, out var spare))
            _spareLooks[template.Name] = spare = [];
        var effect = new SceneObject(template.Name);
        var look = spare.TryPop(out var used) ? used : original.Clone(effect);
        look.Tag = template.Name;
        for (var i = 0; i < look.Components.Count; i++)
            if (look.Components[i] is ParticleSystem system)
                (system.Seed, system.SpeedFactor) = (++_seed, 1);
        look.SetParent(effect);
        return effect;
    }

    void Forget(string name, SceneObject template)
    {
        _effectHashTable.Remove(name);
        if (_spareLooks.Remove(template.Name, out var spare))
            foreach (var look in spare)
                look.Destroy();
    }
}
