using System.Collections.Concurrent;

namespace Veylorn.Engine;

/// <summary>Where pictures and sounds come from that are asked for by name. The program fills it in at its start.</summary>
public static class Artwork
{
    static readonly ConcurrentDictionary<string, SpriteAtlas?> Known = new(StringComparer.OrdinalIgnoreCase);
    static readonly Dictionary<string, Lazy<ModelFile?>> Prepared = [];

    /// <summary>Makes or opens an atlas; null for a name that it doesn't know.</summary>
    public static Func<string, SpriteAtlas?> Atlases
    {
        get;
        set { field = value; Known.Clear(); }
    } = static _ => null;

    /// <summary>Makes or opens a picture by its path, as in "Card_Icon/cha_2d_icon_07015". Any thread may ask.</summary>
    public static Func<string, Texture?> Pictures { get; set; } = static _ => null;

    /// <summary>Makes or opens a sound by its path, as in "SE/SE_FIX", "BGM/BGM_MENU" or "Voice/...". Any thread may ask. Silent unless set.</summary>
    public static Func<string, AudioClip?> Sounds { get; set; } = static path => AudioClip.Silence(Path.GetFileName(path));

    /// <summary>Makes a model by its path, as in "Character/char07015_body"; null for a path that it doesn't know. Any thread may ask.</summary>
    public static Func<string, ModelFile?> Models
    {
        get;
        set { field = value; Prepared.Clear(); }
    } = static _ => null;

    /// <summary>Makes a model beside the game and keeps it, so that no frame has to when it is asked for.</summary>
    public static void PrepareModel(string path)
    {
        if (Prepared.ContainsKey(path))
            return;
        var make = Models;
        var model = Prepared[path] = new(() =>
        {
            var made = make(path);
            made?.Unpack(Path.GetFileName(path));
            return made;
        });
        Workers.Run(() => model.Value);
    }

    /// <summary>The prepared model, or a new one.</summary>
    public static ModelFile? Model(string path) => Prepared.TryGetValue(path, out var model) ? model.Value : Models(path);

    public static SpriteAtlas? Atlas(string name) => Known.GetOrAdd(name, static name => Atlases(name));
}
