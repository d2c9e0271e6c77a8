/*
 * Puts the world's picture behind the home, and waits for the same asset through _picture so that
 * IsReady can tell when loading is over; before Initialize it is false.
 */
namespace Veylorn;

/// <summary>The world's map behind the fourth home, under drifting clouds.</summary>
public sealed class PanelV4HomeBackground : Component
{
    const string BgBundlePath = "HomeSelect", BgBundleName = "Main_V4WorldMap01";

    [Ui] Picture _bgTexture;
    [Ui] PanelWorldCloud _panelWorldCloud;

    AssetWait<Texture>? _picture;

    public PanelWorldCloud Clouds => _panelWorldCloud;
    public bool IsReady => _picture is { IsOver: true };

    public void Initialize()
    {
        _picture = new(BgBundlePath, BgBundleName);
        _bgTexture.LoadTextureFromBundle(BgBundlePath, BgBundleName);
    }
}
