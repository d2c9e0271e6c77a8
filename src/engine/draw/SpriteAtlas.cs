namespace Veylorn.Engine;

/// <summary>Pictures by name, in any case. Whoever supplies the art says truthfully which names there are.</summary>
public sealed class SpriteAtlas(string name, Func<string, SpriteImage?> find)
{
    readonly Dictionary<string, SpriteImage?> _known = new(StringComparer.OrdinalIgnoreCase);

    public string Name { get; } = name;

    public bool Has(string sprite) => Find(sprite) is not null;

    public SpriteImage? Find(string sprite)
    {
        if (string.IsNullOrEmpty(sprite))
            return null;
        if (!_known.TryGetValue(sprite, out var image))
            _known[sprite] = image = find(sprite);
        return image;
    }
}
