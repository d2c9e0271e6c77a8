/*
 * Fills one row from a banner and passes taps, with that banner, to the window, which decides
 * where they lead.
 */
namespace Veylorn;

/// <summary>One event of the list: its kind, its banner, and the time that is left.</summary>
public sealed class V3EventWindowItem : Component
{
    [Ui] Picture _textureIcon, _textureBanner;
    [Ui] SceneObject _nullTime, _nullNew;
    [Ui] Label _labelTime;
    [Ui] Button _buttonInfo;

    PanelV3EventWindow _owner;
    BannerInfo _bannerInfo;

    public void Initialize(PanelV3EventWindow owner, EventBannerManager pictures, BannerInfo banner)
    {
        (_owner, _bannerInfo, _textureBanner.Object.Name) = (owner, banner, banner.name);
        (_textureIcon.Texture, _textureBanner.Texture) = (pictures.GetTexture(banner.GetIconFileName()), pictures.GetTexture(banner.name));
        (_nullTime.Active, _labelTime.Text) = (banner.end > 0, banner.end > 0 ? DataManager.getDiffTime(banner.end) : "");
        // The stored time is that of the last listing: 1000 with a start of 1200 shows the mark, a
        // start of 1000 doesn't. PanelV3EventWindow saves the new time after the rows are filled.
        _nullNew.Active = LocalSettings.GetInt(PanelEventButton._playerPrefsEventWindowTime) < banner.start;
        _buttonInfo.IsEnabled = !banner.url.IsNullOrEmpty();
    }

    void OnTouchBanner()
    {
        Sfx.Play("SE_FIX");
        _owner.OnTouchBanner(_bannerInfo);
    }

    void OnTouchInfo()
    {
        Sfx.Play("SE_TOUCH");
        _owner.OnTouchInfo(_bannerInfo);
    }
}
