namespace Veylorn;

/// <summary>What ships with the game, by path.</summary>
public static class Resources
{
    /// <param name="Form">How bundles hold it.</param>
    /// <param name="Find">Null for a path that is not known.</param>
    /// <param name="Plain">Stands in under a name that is nowhere.</param>
    sealed record Kind(BundleAsset Form, Func<string, object?> Find, Func<string, object> Plain)
    {
        public BundleAsset OtherForm { get; init; } = Form;
    }

    static readonly Dictionary<Type, Kind> Kinds = new()
    {
        [typeof(string)] = new(BundleAsset.Text, FindText, _ => ""),
        [typeof(Texture)] = new(BundleAsset.Texture, path => Artwork.Pictures(path), PlainPicture),
        [typeof(AudioClip)] = new(BundleAsset.Sound, path => Artwork.Sounds(path.StartsWith("Sound/", StringComparison.Ordinal) ? path[6..] : path), AudioClip.Silence),
        [typeof(SceneObject)] = new(BundleAsset.Template, FindObject, SceneObject.Detached) { OtherForm = BundleAsset.Model },
        [typeof(Clip)] = new(BundleAsset.Clip, path => Templates.HasClip(path) ? Templates.Clip(path) : MotionClips.Find(path), name => new Clip(name, 0)),
        [typeof(Material)] = new(BundleAsset.Material, _ => null, name => new Material("Transparent") { Name = name, MainTexture = PlainPicture(name) }),
        [typeof(SpriteAtlas)] = new(BundleAsset.Atlas, path => Artwork.Atlas(Path.GetFileName(path)), name => new SpriteAtlas(name, _ => null)),
    };

    /// <summary>A picture, sound, text, clip, or a template to copy; null when there is none of that path.</summary>
    public static T? Load<T>(string path) where T : class => Load(typeof(T), path) as T;

    public static object? Load(Type type, string path) => KindOf(type).Find(path);

    /// <summary>Builds a template below a parent; null, and a line in the log, when there is none of that path.</summary>
    public static T? Instantiate<T>(string path, SceneObject? parent = null) where T : Component => Templates.Create<T>(path, parent);

    /// <summary>A text such as "Data/revision"; null, and a line in the log, when there is none.</summary>
    public static string? LoadText(string path)
    {
        if (FindText(path) is { } text)
            return text;
        Log.ErrorOnce($"There is no text \"{path}\"");
        return null;
    }

    /// <summary>What a bundle holds; null when it is of another type or damaged.</summary>
    internal static object? Open(Type type, BundleFile bundle) => KindOf(type) is var kind && (bundle.Type == kind.Form || bundle.Type == kind.OtherForm) ? bundle.Open() : null;

    internal static object Plain(Type type, string name) => KindOf(type).Plain(name);

    /// <summary>Whether such assets may be loaded beside the game.</summary>
    internal static bool IsForAnyThread(Type type) => KindOf(type).Form is BundleAsset.Text or BundleAsset.Texture or BundleAsset.Sound or BundleAsset.Clip or BundleAsset.Material;

    static Kind KindOf(Type type) => Kinds.GetValueOrDefault(type) ?? throw new ArgumentException($"No asset is a {type.Name}");

    static SceneObject? FindObject(string path) => Artwork.Model(path)?.Build(Path.GetFileName(path)) ?? Templates.Original(path) ?? EffectLooks.Build(path);

    static string? FindText(string path)
    {
        var file = Path.Combine(Templates.Folder, "texts", path + ".txt");
        return File.Exists(file) ? File.ReadAllText(file) : null;
    }

    static Texture PlainPicture(string name)
    {
        const int size = 64;
        var pixels = new byte[size * size * 4];
        Array.Fill(pixels, (byte)0x90);
        return new(name, size, size) { Pixels = pixels };
    }
}
