namespace Veylorn.Engine;

/// <summary>Builds screens from the files below content/ui.</summary>
public static class Templates
{
    /// <summary>Builds a template below a parent, in the parent's layer. Null, and one line in the log, when there is none of that path.</summary>
    /// <param name="path">As in "Common/Panel_Common", in any case, with or without "2D/Prefab/" before it.</param>
    [Unbuilt("reading templates")]
    public static SceneObject? Create(string path, SceneObject? parent = null)
    {
        Log.Unbuilt();
        return null;
    }

    /// <summary>The same, for the component that the template's top node carries.</summary>
    public static T? Create<T>(string path, SceneObject? parent = null) where T : Component => Create(path, parent)?.GetBelow<T>();

    [Unbuilt("reading templates")]
    public static bool Exists(string path) => false;
}
