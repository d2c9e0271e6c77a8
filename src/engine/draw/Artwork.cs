namespace Veylorn.Engine;

/// <summary>Where pictures and sounds come from that are asked for by name. The program fills it in at its start.</summary>
public static class Artwork
{
    static readonly Dictionary<string, SpriteAtlas?> Known = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Makes or opens an atlas; null for a name that it doesn't know.</summary>
    public static Func<string, SpriteAtlas?> Atlases
    {
        get;
        set { field = value; Known.Clear(); }
    } = static _ => null;

    /// <summary>Makes or opens a picture by its path.</summary>
    public static Func<string, Texture?> Pictures { get; set; } = static _ => null;

    /// <summary>Makes or opens a sound by its path.</summary>
    public static Func<string, AudioClip?> Sounds { get; set; } = static _ => null;

    public static SpriteAtlas? Atlas(string name)
    {
        if (!Known.TryGetValue(name, out var atlas))
            Known[name] = atlas = Atlases(name);
        return atlas;
    }
}
