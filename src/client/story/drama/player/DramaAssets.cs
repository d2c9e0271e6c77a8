/*
 * Fetches a section's assets from bundles and keeps them by name. Request raises a counter that
 * the load callback lowers, so IsReady turns true when nothing is outstanding, and Find then
 * answers from the table, with null for an unknown name or another type. Release gives the
 * requested objects back and empties both tables.
 */
using static Veylorn.CharacterFactory;

namespace Veylorn;

/// <summary>The pictures and effects of one section, fetched before it begins so that no line waits for them.</summary>
public sealed class DramaAssets
{
    public const string Backgrounds = "Bundle/Event_BG", Items = "Bundle/DramaItem", Effects = "Bundle/EventEffect";
    public const string Figures = "Bundle/Trimmed_Whole", Faces = "Bundle/Trimmed_BustUp";

    /// <summary>Ships with the game: it speaks before anything is downloaded.</summary>
    const int BuiltInCharacter = 80004;

    /// <summary>
    /// Keyed by name alone, so names must differ across bundles and types.
    /// </summary>
    readonly Dictionary<string, object> _loaded = [];
    readonly HashSet<(Type Type, string Path, string Name)> _requested = [];
    int _pending;

    public bool IsReady => _pending == 0;

    public T? Find<T>(string name) where T : class => _loaded.GetValueOrDefault(name) as T;

    public void RequestFigure(int charaId)
    {
        var name = GetCharaTextureNameWhole(charaId);
        // The built-in figure comes from Resources within this call, so it is neither counted as
        // pending nor handed back in Release.
        if (charaId != BuiltInCharacter)
            Request<Texture>(Figures, name);
        else if (Resources.Load<Texture>("2D/Texture/Character/" + name) is { } picture)
            _loaded[name] = picture;
    }

    public void Request<T>(string path, string name)
    {
        // A repeated request stops here, so that one load is matched by one release.
        if (name == "" || !_requested.Add((typeof(T), path, name)))
            return;
        _pending++;
        AssetBundleManager.Get().LoadRequest(typeof(T), path, name, AssetBundleManager.ePriority.High, (_, asset) =>
        {
            _pending--;
            _loaded[name] = asset.assetObject;
        });
    }

    public void Release()
    {
        foreach (var (type, path, name) in _requested)
            AssetBundleManager.Get().ReleaseObject(type, path, name, bGC: false);
        _requested.Clear();
        _loaded.Clear();
        AppInit.CleanupMemory();
    }
}
