/*
 * Initialize hides both widgets, sets the text and starts a routine. That waits for the bundle's
 * texture, then enables the picture and one frame later the label. The running routine is kept, so
 * that a later call can stop it.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A picture out of a bundle with a text on it. Nothing is seen before both are there.</summary>
public sealed class SimpleTexBanner : Component
{
    [Ui] Picture _bannerTex;
    [Ui] Label _txtInfo;

    Routine? _loading;

    protected override void OnCreate() => Hide();

    public void Initialize(string texPath, string texName, string text)
    {
        Hide();
        _txtInfo.Text = text;
        // Otherwise an earlier routine could still put its own picture into the banner after this
        // call.
        StopRoutine(_loading);
        _loading = StartRoutine(Load(texPath, texName));
    }

    public void SetTextPosition(Vector2 pos) => (_txtInfo.Object.LocalX, _txtInfo.Object.LocalY) = (pos.X, pos.Y);

    public void SetTextColor(Color baseCol, Color effectCol) => (_txtInfo.Color, _txtInfo.EffectColor) = (baseCol, effectCol);

    void Hide()
    {
        _bannerTex.Enabled = false;
        _txtInfo.Object.Active = false;
    }

    IEnumerator Load(string path, string name)
    {
        Texture? picture = null;
        AssetBundleManager.Get().LoadRequest(typeof(Texture), path, name, AssetBundleManager.ePriority.Normal, (_, asset) => picture = (Texture)asset.assetObject);
        // The answer only fills the local, so one that comes after the routine was stopped touches
        // no widget.
        while (picture is null)
            yield return null;
        _bannerTex.Texture = picture;
        yield return null;
        _bannerTex.SetPixelSize();
        _bannerTex.Enabled = true;
        yield return null;
        _txtInfo.Object.Active = _txtInfo.Text.Length > 0;
    }
}
