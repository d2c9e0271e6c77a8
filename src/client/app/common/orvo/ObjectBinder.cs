namespace ORVO;

/// <summary>Finds the parts of a template by name; "panel/button" looks inside the binder of the part "panel".</summary>
public class ObjectBinder : Component
{
    public SceneObject? FindSceneObject(string name)
    {
        if (name.Split('/', 2) is [var first, var rest] && Object.Find(first)?.Get<ObjectBinder>() is { } inner)
            return inner.FindSceneObject(rest);
        return Object.Find(name);
    }

    public T? FindObject<T>(string name) where T : Component => FindSceneObject(name)?.Get<T>();
}
