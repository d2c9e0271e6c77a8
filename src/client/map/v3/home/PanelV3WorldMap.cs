namespace Veylorn;

/// <summary>The picture of the third world, behind its home.</summary>
public sealed class PanelV3WorldMap : Component
{
    [Ui] ServedPicture _AssetBundleTexture;

    public bool IsReady() => _AssetBundleTexture.IsReady;
    public void RequestAssetBundle() => _AssetBundleTexture.Object.Active = true;
}
