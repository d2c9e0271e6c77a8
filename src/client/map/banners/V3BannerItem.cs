namespace Veylorn;

/// <summary>A cell of the strip. It is called after the picture that it shows.</summary>
public sealed class V3BannerItem : Component
{
    [Ui] Picture _textureBanner;

    EventBannerManager? _eventBannerManager;
    BannerInfo? _bannerInfo;
    SceneObject? _owner;

    public void Initialize(SceneObject owner, EventBannerManager manager) => (_owner, _eventBannerManager) = (owner, manager);

    public void SetBannerInfo(BannerInfo banner) =>
        (_bannerInfo, _textureBanner.Texture, _textureBanner.Object.Name) = (banner, _eventBannerManager?.GetTexture(banner.name), banner.name);

    void OnTouchBanner()
    {
        Sfx.Play("SE_TOUCH");
        _owner?.Send(nameof(OnTouchBanner), _bannerInfo);
    }
}
