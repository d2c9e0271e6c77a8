using System.Xml;
using System.Xml.Linq;

namespace Veylorn.Engine;

/// <summary>Builds screens from the files below content/ui, and scenes from those below content/scenes.</summary>
public static class Templates
{
    const string Prefix = "2D/Prefab/";

    /// <summary>Held while a template or a clip is looked up or read, since that may go on beside the game.</summary>
    static readonly Lock Gate = new();

    static readonly Dictionary<string, TemplatePlan?> Plans = new(StringComparer.OrdinalIgnoreCase);
    static Dictionary<string, string>? _files;
    static readonly Dictionary<string, Clip?> Clips = new(StringComparer.OrdinalIgnoreCase);
    static Dictionary<string, string>? _clipFiles;
    static Styles? _styles;

    /// <summary>The content folder. A change of it forgets everything that was read.</summary>
    public static string Folder
    {
        get;
        set { field = value; Reload(); }
    } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>Reads all files anew when they are next needed.</summary>
    public static void Reload()
    {
        lock (Gate)
        {
            Plans.Clear();
            Clips.Clear();
            (_files, _clipFiles, _styles) = (null, null, null);
        }
    }

    /// <summary>Reads all templates beside the game, one after the other, so that no frame has to where a screen first opens.</summary>
    public static Task ReadAhead() => Task.Run(static () =>
    {
        foreach (var key in Paths)
            Plan(key);
    });

    /// <summary>Fetches the pictures that a scene names, beside the game, while the old one is being covered.</summary>
    public static void PrepareScene(string name) => Task.Run(() => Plan("scenes/" + name)?.FetchPictures());

    /// <summary>Somebody has built a template below a parent: its path, and what came of it.</summary>
    internal static event Action<string, SceneObject>? Made;

    /// <summary>Builds a template below a parent, in the parent's layer. Null, and one line in the log, when there is none of that path.</summary>
    /// <param name="path">As in "Common/Panel_Common", in any case, with or without "2D/Prefab/" before it.</param>
    public static SceneObject? Create(string path, SceneObject? parent = null)
    {
        var made = Build(Key(path), parent?.Layer ?? Layers.Default);
        if (made is null)
        {
            Log.ErrorOnce($"There is no template \"{path}\"");
            return null;
        }
        made.SetParent(parent);
        Made?.Invoke(path, made);
        return made;
    }

    /// <summary>The same, for a component that the template carries.</summary>
    public static T? Create<T>(string path, SceneObject? parent = null) where T : Component => Create(path, parent)?.GetBelow<T>();

    /// <summary>Builds a template outside the scene, for others to copy; null when there is none of that path.</summary>
    public static SceneObject? Original(string path) => Build(Key(path), Layers.Default);

    /// <summary>The same from a template's text.</summary>
    internal static SceneObject Read(string name, string text) =>
        Told(TemplateCompiler.Compile(name, text, StyleSets, path => Plan(Key(path)))).Build(Layers.Default);

    /// <summary>
    /// Builds only what is to be seen, at the end of its movements and without the game's classes, which would hide or fill it.
    /// </summary>
    public static SceneObject? Sketch(string path, SceneObject parent)
    {
        var made = Build(Key(path), parent.Layer);
        foreach (var component in made?.GetAllBelow<Component>() ?? [])
            if (component.GetType().Assembly != typeof(Component).Assembly)
                component.DestroyNow();
        foreach (var tween in made?.GetAllBelow<Tween>() ?? [])
        {
            tween.Enabled = false;
            tween.Sample(1, isFinished: true);
        }
        foreach (var label in made?.GetAllBelow<Label>() ?? [])
            if (label.Text.Length == 0)
                label.Text = label.Name.TrimStart('_');
        made?.SetParent(parent);
        return made;
    }

    public static bool Exists(string path)
    {
        lock (Gate)
            return Files.ContainsKey(Key(path));
    }

    /// <summary>Builds a scene for <see cref="Scenes.Builder"/>; null when there is none of that name.</summary>
    public static SceneObject? Scene(string name)
    {
        if (Build("scenes/" + name, Layers.Default) is not { } scene)
            return null;
        scene.Name = name;
        return scene;
    }

    public static bool HasClip(string path)
    {
        lock (Gate)
            return (_clipFiles ??= List("clips")).ContainsKey(path);
    }

    /// <summary>A clip from content/clips, called after its file; null, and one line in the log, when it isn't there or can't be read.</summary>
    public static Clip? Clip(string path)
    {
        lock (Gate)
            return Clips.TryGetValue(path, out var clip) ? clip : ReadClip(path);
    }

    static Clip? ReadClip(string path)
    {
        Clip? clip = null;
        _clipFiles ??= List("clips");
        try
        {
            if (_clipFiles.TryGetValue(path, out var file))
                clip = ClipReader.Read(XElement.Load(file), Path.GetFileNameWithoutExtension(file));
            else
                Log.Error($"There is no clip \"{path}\"");
        }
        catch (Exception e) when (e is FormatException or XmlException)
        {
            Log.Error($"clips/{path}.xml: {e.Message}");
        }
        return Clips[path] = clip;
    }

    /// <summary>The paths of all templates, scenes as "scenes/NAME".</summary>
    public static IEnumerable<string> Paths
    {
        get
        {
            lock (Gate)
                return Files.Keys.Order(StringComparer.Ordinal).ToList();
        }
    }

    /// <summary>The paths of those that were asked for so far, by the game or by another template.</summary>
    public static IEnumerable<string> Used => Plans.Keys;

    /// <summary>What is wrong with a template, by file and line.</summary>
    public static IReadOnlyList<TemplateProblem> Check(string path) =>
        Plan(Key(path)) is { } plan ? plan.Problems : [new(path, 0, "there is no such template")];

    /// <summary>What is wrong with the styles.</summary>
    public static IReadOnlyList<TemplateProblem> CheckStyles() => StyleSets.Problems;

    static Styles StyleSets => _styles ??= Styles.Read(Path.Combine(Folder, "ui", "styles.xml"));

    static Dictionary<string, string> Files
    {
        get
        {
            if (_files is not null)
                return _files;
            _files = List("ui");
            _files.Remove("styles");
            foreach (var (name, file) in List("scenes"))
                _files["scenes/" + name] = file;
            return _files;
        }
    }

    /// <summary>The files of a content folder by their path without extension, in any case.</summary>
    static Dictionary<string, string> List(string folder)
    {
        var files = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        var top = Path.Combine(Folder, folder);
        if (Directory.Exists(top))
            foreach (var file in Directory.EnumerateFiles(top, "*.xml", SearchOption.AllDirectories))
                files[Path.ChangeExtension(Path.GetRelativePath(top, file), null).Replace('\\', '/')] = file;
        return files;
    }

    static string Key(string path) => path.StartsWith(Prefix, StringComparison.OrdinalIgnoreCase) ? path[Prefix.Length..] : path;

    static SceneObject? Build(string key, int layer) => Plan(key)?.Build(layer);

    static TemplatePlan? Plan(string key)
    {
        lock (Gate)
            return FindPlan(key);
    }

    static TemplatePlan? FindPlan(string key)
    {
        if (Plans.TryGetValue(key, out var plan) || !Files.TryGetValue(key, out var file))
            return plan;
        // A template that uses itself finds nothing here, and says so.
        Plans[key] = null;
        plan = TemplateCompiler.Compile(Path.GetRelativePath(Folder, file), File.ReadAllText(file), StyleSets, path => Plan(Key(path)));
        return Plans[key] = Told(plan);
    }

    static TemplatePlan Told(TemplatePlan plan)
    {
        foreach (var problem in plan.Problems)
            Log.Error(problem.ToString());
        return plan;
    }
}
