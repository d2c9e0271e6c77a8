namespace Veylorn;

/// <summary>A picture in the first home's table of banners. Its parent hears "ResetBannerPosition" when the picture has come, and the taps.</summary>
public class TopBannerItem : Component
{
    [Ui] Picture _bannerTex;
    [Ui] SceneObject _nullBanner;

    SceneObject? _parentObj;
    BannerInfo? _info;
    bool _isTextureReady, _isNavigation;

    public virtual bool isLimited() => _info is { end: >= 1 } or { type: BannerType.CompMapEvent or BannerType.RaidBoss or BannerType.Conquest };
    public bool isTextureReady() => _isTextureReady;
    public void setTextureActive(bool active) => _nullBanner.Active = active;

    /// <param name="isNavigation">It stands for the navigation's page instead of a banner.</param>
    public virtual void Initialize(SceneObject parent, Texture? dummyTex, BannerInfo info, bool isNavigation = false)
    {
        (_parentObj, _info, _isNavigation, _bannerTex.Texture) = (parent, info, isNavigation, dummyTex);
        _isTextureReady = _nullBanner.Active = info.name.IsNullOrEmpty();
        if (!_isTextureReady)
            StartRoutine(EventBannerManager.Fetch(EventBannerManager.BannerFolder, info.name, picture =>
            {
                (_bannerTex.Texture, _isTextureReady) = (picture, true);
                parent.Send("ResetBannerPosition");
            }));
    }

    protected void SelectEvent()
    {
        if (_isNavigation)
            _parentObj?.Send("SelectNavigation");
        else if (_isTextureReady)
            _parentObj?.Send("SelectBanner", _info);
    }
}
