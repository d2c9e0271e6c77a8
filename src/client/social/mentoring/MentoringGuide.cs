/*
 * Loads the textures that the derived class names into the picture slots by position; surplus
 * names or slots are left alone.
 */
namespace Veylorn;

/// <summary>A window that explains with pictures.</summary>
public abstract class MentoringGuide(params string[] _assetBundleName) : MentoringWindow
{
    [Ui] Picture[] _AssetBundleTexture;

    public void Initialize()
    {
        foreach (var (picture, name) in _AssetBundleTexture.Zip(_assetBundleName))
            picture.LoadTextureFromBundle("DramaItem", name, Object);
    }
}
