namespace Veylorn;

/// <summary>What ships with the game, by path.</summary>
public static partial class Resources
{
    /// <summary>Builds a template below a parent; null, and a line in the log, when there is none of that path.</summary>
    public static T? Instantiate<T>(string path, SceneObject? parent = null) where T : Component => Templates.Create<T>(path, parent);

    /// <summary>A text such as "Data/revision"; null, and a line in the log, when there is none.</summary>
    public static string? LoadText(string path)
    {
        var file = Path.Combine(Templates.Folder, "texts", path + ".txt");
        if (File.Exists(file))
            return File.ReadAllText(file);
        Log.ErrorOnce($"There is no text \"{path}\"");
        return null;
    }
}
