namespace Veylorn;

/// <summary>
/// A picture, template or sound of a bundle on its way. A routine can yield it, a panel can ask it each frame.
/// It always ends: with the asset, with a plain stand-in, or with nothing when the request was released.
/// </summary>
public sealed class AssetWait<T> : Wait where T : class
{
    readonly string _folder, _name;

    /// <param name="folder">The folder below "Bundle".</param>
    public AssetWait(string folder, string name)
    {
        (_folder, _name) = ("Bundle/" + folder, name);
        AssetBundleManager.Get().LoadRequest(typeof(T), _folder, name, AssetBundleManager.ePriority.High, (_, asset) => Asset = asset.assetObject as T);
    }

    public T? Asset { get; private set; }

    public override bool IsOver => Asset is not null || !AssetBundleManager.Get().IsLoadingObject(typeof(T), _name, _folder);

    public override bool MayBeOverAtOnce => true;
}
