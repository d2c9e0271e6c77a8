/*
 * Gives picture windows their single answer, their downloads and a web window on top. BringIn
 * stores the callback and clears _selected; Answer and Dismiss set it, after which taps, the back
 * key and new web windows have no effect. The back key counts as Ok, but not while the web window
 * is open.
 */
namespace Veylorn;

/// <summary>A window that explains something with pictures. It answers once, and its owner dismisses it.</summary>
public abstract class PictureDialog : DialogBase, IAnsweringWindow
{
    Action<bool>? _callback;
    PanelWebDialog? _webDialog;

    protected bool _selected;

    public void BringIn(Action<bool>? callback)
    {
        (_callback, _selected) = (callback, false);
        BringIn();
    }

    public override void Dismiss(bool destroy)
    {
        _selected = true;
        base.Dismiss(destroy);
    }

    protected void Answer(string sound)
    {
        if (_selected)
            return;
        // Set before the callback runs, so a callback that leads back here does not answer a
        // second time.
        _selected = true;
        Sfx.Play(sound);
        _callback?.Invoke(true);
    }

    protected static void Fetch(AssetBundleInfo picture, Action<Texture> arrived) => AssetBundleManager.Get().LoadRequest(
        typeof(Texture), picture._path, picture._name, AssetBundleManager.ePriority.High, (_, asset) => arrived((Texture)asset.assetObject));

    protected void CreateWebDialog(string title, string url, Action? closed = null)
    {
        if (_webDialog || _selected)
            return;
        Sfx.Play("SE_TOUCH");
        _webDialog = PanelWebDialog.Create("Panel_Web");
        _webDialog?.SetWebViewDialog(_ =>
        {
            _webDialog.Dismiss(true);
            closed?.Invoke();
        }, title, url, null, alwaysHideGoBackButton: false);
    }

    protected override bool TakesBackKey => IsOpen() && !_selected && !_webDialog;
    protected override void OnBackKey() => Ok();
}
