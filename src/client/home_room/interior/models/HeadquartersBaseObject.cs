namespace Veylorn;

/// <summary>On the room's model: the files that its own scripts need.</summary>
public sealed class HeadquartersBaseObject : Component
{
    public InteriorAssetBundleInfo BundleInfo { get; } = new();
    public bool HaveLoadData => BundleInfo.HaveLoadData;

    public IEnumerator ExecRequestBundleLoad() => BundleInfo.ExecRequestBundleLoad();
}
