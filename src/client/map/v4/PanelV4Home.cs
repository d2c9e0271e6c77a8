/*
 * Builds the home from its background, vignette, banners and buttons, and holds the story's
 * opening while that is due. Initialize makes the opening ahead of time but does not play it;
 * ShowV4StoryStartEffect plays it later and removes it. IsReady needs the background, so it may be
 * asked only after Initialize.
 */
namespace Veylorn;

/// <summary>The home of the fourth map, and the one-time opening of its story.</summary>
public sealed class PanelV4Home : Component
{
    [Ui] SceneObject _nullBanner, _nullVipLoginBonus, _nullEffect;
    [Ui] PanelV4ContentsSelect _contentsSelect;
    [Ui] V4VignetteManager _vignetteManager;

    PanelV4HomeBackground _background;
    PanelV4StoryStartEffect? _v4StoryStartEffect;

    public PanelV4ContentsSelect ContentsSelect => _contentsSelect;
    /// <summary>
    /// No opening counts as ready; one that exists must have finished loading.
    /// </summary>
    public bool IsReady => _v4StoryStartEffect is not { IsReady: false } && _background.IsReady;
    /// <summary>
    /// True from the making of the opening until it is removed, so also while it waits to be
    /// played.
    /// </summary>
    public bool IsDispWindow => _v4StoryStartEffect;

    public void Initialize(SceneObject root3D, SceneObject rootBG)
    {
        _background = PanelV4Map.Create<PanelV4HomeBackground>("Home/Panel_V4HomeBackGoround", rootBG);
        // Made here in its first position, so that it already lies over the home before the result
        // flow starts it.
        if (V4MapManager.ShowV4MainStartEffect())
            CreateV4StoryStartEffect();
        _vignetteManager.Initialize(root3D);
        _background.Initialize();
        PanelV3Banner.Create(_nullBanner)?.Initialize(Object, V4MapManager.Instance!.EventBanner);
        HomeVipLoginBonusInfo.Create(_nullVipLoginBonus)?.Initialize();
        _contentsSelect.Initialize();
    }

    public void ShowV4StoryStartEffect(Action? callback) => CreateV4StoryStartEffect().StartOpenEffect(() =>
    {
        // The opening is removed and marked as shown before the callback runs, so the callback
        // already finds IsDispWindow false.
        _v4StoryStartEffect!.Object.Destroy();
        _v4StoryStartEffect = null;
        V4MapManager.SetV4MainStartEffectFlg(V4MapManager.StartEffectShown);
        callback?.Invoke();
    });

    PanelV4StoryStartEffect CreateV4StoryStartEffect()
    {
        // An opening made by Initialize is played as it is; a second one would lie over it.
        if (_v4StoryStartEffect)
            return _v4StoryStartEffect;
        _v4StoryStartEffect = PanelV4Map.Create<PanelV4StoryStartEffect>("Home/Panel_V4StoryStartEffect", _nullEffect);
        _v4StoryStartEffect.InitOpenEffect();
        return _v4StoryStartEffect;
    }

    // What the banners and the vignette send.
    void CallOpenMission(daMission.EventMissionId tabId) => V4MapManager.Instance!.V4CommonContents.CallOpenMission(tabId);
    void ShowFirstVer3WithBannerInfo(BannerInfo banner) => V4MapManager.Instance!.V4CommonContents.ShowFirstVer3WithBannerInfo(banner);
    void UpdateWorldCloud(Color[] colors) => _background.Clouds.SetColor(colors);
    void ResetWorldCloud() => _background.Clouds.SetColor(null);

    protected override void OnDestroy()
    {
        // The background hangs under another root and would outlive this panel if it were not
        // destroyed here.
        if (_background)
            _background.Object.Destroy();
    }
}
