/*
 * Waits frame by frame until the event pictures are ready, then hands the enabled banners, highest
 * priority first, to the sliding strip. Taps come back as messages to this component, which runs
 * ExecBanner with itself as owner. Messages from there that have a method here are passed on to
 * the owner given to Initialize.
 */
namespace Veylorn;

/// <summary>The strip of banners on a home. It takes the banners once, when their pictures are there.</summary>
public sealed partial class PanelV3Banner : Component
{
    [Ui] SceneObject _nullRoot;
    [Ui] SelectV3BannerItem _selectV3BannerItem;

    EventBannerManager? _eventBannerManager;
    SceneObject? _owner;
    bool _initialized;

    public static PanelV3Banner? Create(SceneObject parent) => Resources.Instantiate<PanelV3Banner>("2D/Prefab/Map/Ver3/Home/Panel_V3Banner", parent);

    public void Initialize(SceneObject owner, EventBannerManager? eventBannerManager) => (_owner, _eventBannerManager, _nullRoot.Active) = (owner, eventBannerManager, false);

    protected override void OnFrame()
    {
        if (_initialized || _eventBannerManager?.IsReady() != true)
            return;
        _initialized = true;
        // The sort is stable: priorities 5, 9, 5 become 9 and then the two fives in the order they
        // came.
        BannerInfo[] banners =
            [.. (DataManager.gameinfo.banner ?? []).Where(banner => banner is { type: not BannerType.Mission } && banner.IsEnable()).OrderByDescending(banner => banner.priority)];
        _nullRoot.Active = banners.Length > 0;
        // An empty list must not reach the strip, whose index wraps by a division by the count.
        if (_nullRoot.Active)
            _selectV3BannerItem.Initialize(Object, banners, 0, _eventBannerManager);
    }

    void OnTouchBanner(BannerInfo banner) => ExecBanner(Object, banner);
    void SelectRaidBoss() => _owner?.Send(nameof(SelectRaidBoss), required: true);
    void ShowFirstVer3WithBannerInfo(BannerInfo banner) => _owner?.Send(nameof(ShowFirstVer3WithBannerInfo), banner, required: true);
    void CallOpenMission(daMission.EventMissionId tabId) => _owner?.Send(nameof(CallOpenMission), tabId, required: true);
}
