namespace Veylorn;

public sealed partial class AssetBundleManager
{
    /// <summary>What was loaded under that name, from any folder if none is given; it never begins to load anything.</summary>
    [Unbuilt("loaded assets")]
    public object? GetObject(Type type, string name, string? path) => null;
}
