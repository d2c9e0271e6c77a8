namespace Veylorn.Engine;

/// <summary>Loads scenes by name. Only one load runs at a time, later ones wait their turn.</summary>
public static class Scenes
{
    static readonly Queue<SceneLoad> Waiting = new();
    static readonly HashSet<string> Added = [];

    /// <summary>Builds the named scene's objects, detached, or answers null for a name that it doesn't know.</summary>
    public static Func<string, SceneObject?> Builder { get; set; } = Templates.Scene;

    /// <summary>The scene that was last loaded alone.</summary>
    public static string Current { get; private set; } = "";

    /// <summary>A scene is there: its name, and whether it was added to others.</summary>
    public static event Action<string, bool>? Loaded;

    /// <summary>The old scene is gone, and the named one not awake yet.</summary>
    public static event Action<string>? Changing;

    /// <summary>Loads in the background; alone, it takes the place of all that does not survive.</summary>
    public static SceneLoad Load(string name, bool add = false)
    {
        var load = new SceneLoad(name, add);
        Waiting.Enqueue(load);
        return load;
    }

    /// <summary>Alone, or added to others.</summary>
    public static bool IsLoaded(string name) => Current == name || Added.Contains(name);

    /// <summary>Removes a scene that was added to others.</summary>
    public static void Unload(string name)
    {
        Added.Remove(name);
        World.Top.Child(name)?.Destroy();
    }

    internal static void Advance()
    {
        if (Waiting.TryPeek(out var next) && next.Frame != Time.Frame)
            Run(Waiting.Dequeue());
    }

    static void Run(SceneLoad load)
    {
        SceneObject? scene = null;
        try
        {
            scene = Builder(load.Name);
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
        if (scene is null)
        {
            Log.Error($"There is no scene \"{load.Name}\"; the player stays in \"{Current}\"");
            load.End(found: false);
            return;
        }
        if (load.Add)
            Added.Add(load.Name);
        else
        {
            Added.Clear();
            foreach (var old in World.Top.Children.Where(static o => !o.Survives).ToArray())
                old.DestroyNow();
            Current = load.Name;
            World.Guard(() => Changing?.Invoke(load.Name));
        }
        scene.SetParent(null);
        load.End(found: true);
        World.Guard(() => Loaded?.Invoke(load.Name, load.Add));
    }

    internal static void Reset()
    {
        Waiting.Clear();
        Added.Clear();
        Current = "";
        (Loaded, Changing) = (null, null);
    }
}
