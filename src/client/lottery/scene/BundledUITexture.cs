namespace Veylorn;

/// <summary>One picture of a world's scenery, and its name in the bundle.</summary>
public sealed class BundledUITexture : Component
{
    public string fileName = "";

    [Ui] public Picture uiTexture;

    /// <summary>Also when the server doesn't have the picture.</summary>
    public bool IsReady { get; private set; }

    public IEnumerator Load(string bundlePath)
    {
        var loading = new AssetWait<Texture>(bundlePath, fileName);
        yield return loading;
        (uiTexture.Texture, IsReady) = (loading.Asset, true);
    }
}
