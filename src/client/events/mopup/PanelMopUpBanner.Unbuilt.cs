/*
 * Shows the mop-up's name and whether the event is running or just its exchange shop is open. Both
 * texts are read once, in Initialize, which also stores the owner that a tap is sent to.
 */
namespace Veylorn;

/// <summary>The banner of the mop-up.</summary>
[Unbuilt("its points and its timer")]
public sealed partial class PanelMopUpBanner : Component
{
    [Ui] HomeBannerBase _bannerBase;
    [Ui] Label _labelName, _labelState;

    SceneObject? _owner;

    /// <summary>
    /// Without a cover the name is empty. The texts do not follow later changes of the state by
    /// themselves.
    /// </summary>
    public void Initialize(SceneObject owner, MapTextureManager? pictures, Action? tapped, bool isHome, bool isShop)
    {
        (_owner, _labelName.Text, _labelState.Text) = (owner, DataManager.gameinfo.cover?.name ?? "", DataManager.cover.isPlayable ? "舉行中" : "交換所開放中");
        _bannerBase.Initialize(HomeBannerBase.BannerType.MopUp);
    }

    void OnTouch() => _owner?.Send("OnTouchMopUpBanner");
}
