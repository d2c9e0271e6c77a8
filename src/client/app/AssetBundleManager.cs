namespace Veylorn;

/// <summary>Loads assets out of bundles, and fetches the bundles that are missing.</summary>
public sealed partial class AssetBundleManager : Component
{
    [Unbuilt("the manager in the scene")]
    public static AssetBundleManager Get() => new();

    /// <summary>Something is still on its way.</summary>
    [Unbuilt("requests")]
    public bool isLoadRequestFile() => false;

    [Unbuilt("requests")]
    public void LoadRequest(Type type, string path, string name) => Log.Unbuilt();
}
