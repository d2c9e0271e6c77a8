namespace Veylorn;

// The assets in memory.
public sealed partial class AssetBundleManager
{
    /// <param name="assetPath">The bundle folder.</param>
    /// <param name="isStatic">It stays when the scene ends.</param>
    public sealed record AssetInfo(string assetPath, string assetName, Type objType, object assetObject, bool isStatic);

    /// <summary>By name; few names are in more than one folder.</summary>
    readonly Dictionary<string, List<AssetInfo>> _objectList = [];

    /// <summary>What was loaded under that name, of any type or from any folder if none is given; it never begins to load anything.</summary>
    public object? GetObject(Type? type, string? name, string? path = null) => GetAssetInfo(type, name, path)?.assetObject;

    public T? GetObject<T>(string? name, string? path = null) where T : class => GetObject(typeof(T), name, path) as T;

    public bool IsAssetInMemory(Type? type, string? name, string? path = null) => GetAssetInfo(type, name, path) is not null;

    public AssetInfo? GetAssetInfo(Type? type, string? name, string? path = null)
    {
        if (name is not null && _objectList.TryGetValue(name, out var entries))
            foreach (var entry in entries)
                if ((type is null || type == entry.objType) && (path is null || path == entry.assetPath))
                    return entry;
        return null;
    }

    /// <summary>The asset, read within this call if its bundle is on the device; else none.</summary>
    public object? GetObjectImmediate(Type type, string? name, string? path)
    {
        if (GetObject(type, name, path) is { } loaded)
            return loaded;
        if (string.IsNullOrEmpty(path) || string.IsNullOrEmpty(name))
            return null;
        var info = new LoadInfo(type, path, name, ePriority.High);
        return Read(info, isChecked: false) is { } file && Open(info, file) is { } asset
            ? Keep(new(path, name, type, asset, isStatic: false)).assetObject : null;
    }

    public T? GetObjectImmediate<T>(string? name, string? path) where T : class => GetObjectImmediate(typeof(T), name, path) as T;

    AssetInfo Keep(AssetInfo entry)
    {
        if (GetAssetInfo(entry.objType, entry.assetName, entry.assetPath) is { } known)
            return known;
        if (!_objectList.TryGetValue(entry.assetName, out var entries))
            _objectList[entry.assetName] = entries = [];
        entries.Add(entry);
        return entry;
    }
}
