/*
 * Loads the shop's two pictures and opens the hunt's web page over the shop. Load, run by the
 * shop's panel while it opens, also stores that panel; OnOpenEventWeb needs it to hide the shop's
 * page and to show it again.
 */
namespace Veylorn;

/// <summary>The medal shop's pictures, and the button to the hunt's own page.</summary>
public sealed class MedalHuntShopBasePanel : Component
{
    [Ui] Picture _background, _howTo;

    MedalHuntShopPanel _owner;
    PanelWebDialog? _webDialog;

    public IEnumerator Load(MedalHuntShopPanel owner)
    {
        _owner = owner;
        var store = DataManager.medalHunt;
        var ground = Fetch(daMedalHunt.BackgroundBundlePath, store.GetBackgroundBundleName(), daMedalHunt.DefaultBackgroundBundleName);
        var howTo = Fetch(daMedalHunt.HowToImageBundlePath, store.GetHowToImageBundleName(), daMedalHunt.DefaultHowToImageBundleName);
        yield return ground;
        // Textures are assigned only after both waits, so the two pictures appear together.
        yield return howTo;
        (_background.Texture, _howTo.Texture) = (ground.Asset, howTo.Asset);
    }

    /// <summary>
    /// Falls back to the default bundle when the server has no file of the wanted name.
    /// </summary>
    static AssetWait<Texture> Fetch(string folder, string name, string otherwise) => new(folder, DataManager.file.isServerFileExists(folder, name) ? name : otherwise);

    void OnOpenEventWeb()
    {
        // A tap does nothing while a page is open, without a current hunt, or when the address is
        // empty. The address is url while the event is open and url_after otherwise.
        if (_webDialog || DataManager.medalHunt.GetCurrentMaster() is not { } hunt || (hunt.IsEventOpen() ? hunt.url : hunt.url_after) is not { Length: > 0 } page)
            return;
        Sfx.Play("SE_TOUCH");
        // Hidden while the event's page lies over it; the closing callback shows it again with a
        // forced reload.
        _owner.ShowWebView(false, reload: false);
        _webDialog = MapCommonUtil.CreateWeb(
            Object, "活動詳情", HelpPage.Address(page), () => _owner.ShowWebView(true, reload: true), false);
    }
}
