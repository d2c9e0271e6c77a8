namespace Veylorn;

/// <summary>Stands at a template's root and hands out its parts by their names, so that a screen need not know where they hang.</summary>
public class SceneObjectBinder : Component
{
    public SceneObject? Find(string itemName) => Object.Find(itemName);
    public T? Find<T>(string itemName) where T : Component => Find(itemName)?.Get<T>();

    public SceneObject? FindWith(string itemName, Action<SceneObject> action) => With(Find(itemName), action);
    public T? FindWith<T>(string itemName, Action<T> action) where T : Component => With(Find<T>(itemName), action);

    /// <summary>The same for a part that must be there: its lack is an error line.</summary>
    public SceneObject? Require(string itemName)
    {
        var found = Find(itemName);
        DebugUtils.Assert(found, $"SceneObjectBinder: '{itemName}' not found.");
        return found;
    }

    public T? Require<T>(string itemName) where T : Component => Require(itemName)?.Get<T>();

    public SceneObject? RequireWith(string itemName, Action<SceneObject> action) => With(Require(itemName), action);
    public T? RequireWith<T>(string itemName, Action<T> action) where T : Component => With(Require<T>(itemName), action);

    static T? With<T>(T? found, Action<T> action) where T : EngineObject
    {
        if (found)
            action(found);
        return found;
    }
}
