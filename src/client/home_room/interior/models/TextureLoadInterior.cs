/*
 * Loads one texture when the component starts and puts it on a material of the target renderer.
 * The loaded asset is entered in InteriorManager's cache and kept in a field, so that OnDestroy
 * can release the same entry.
 */
namespace Veylorn;

/// <summary>Puts a picture from a bundle onto a surface of a piece, once that stands.</summary>
public sealed class TextureLoadInterior : Component
{
    [Ui] Renderer _targetRenderer;

    int _targetMaterialIndex;
    string _textureProperty = "", _bundlePath = "", _bundleFilename = "";
    AssetBundleManager.AssetInfo? _loadTextureInfo;

    protected override void OnStart() =>
        AssetBundleManager.Get().LoadRequest(typeof(Texture), "Bundle/" + _bundlePath, _bundleFilename, AssetBundleManager.ePriority.Normal, (_, asset) =>
        {
            // The load may finish after the component is gone. Stopping here leaves nothing in the
            // cache that OnDestroy, already past, would have had to release.
            if (!this)
                return;
            setTexture(asset.assetObject as Texture);
            InteriorManager.Instance?.AddInteriorCacheData(_loadTextureInfo = asset);
        });

    protected override void OnDestroy()
    {
        // Still null if the load never came through, and then there is nothing to release.
        if (_loadTextureInfo is not null)
            InteriorManager.Instance?.ReleaseInteriorCacheData(_loadTextureInfo);
    }

    void setTexture(Texture? picture) =>
        _targetRenderer.Materials.ElementAtOrDefault(_targetMaterialIndex)?.Set(_textureProperty.Length > 0 ? _textureProperty : "_MainTex", picture);
}
