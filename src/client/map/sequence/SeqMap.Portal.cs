/*
 * Opens the event portal on the map and puts up the small banners of the total war and the medal
 * hunt. Each creator returns early while its panel exists, so repeated calls don't stack panels.
 * The banners also require that the player is outside the cover events' area and that
 * DispSingleBanner names their event.
 */
namespace Veylorn;

// The portal, and the banner of the medal hunt.
public sealed partial class SeqMap
{
    /// <summary>Puts the left edge of a small banner where that of a race's wide one lies.</summary>
    const float SmallBannerX = -76;

    PanelPortal? _panelPortal;
    PanelMedalHuntBanner? _panelMedalHuntBanner;
    TotalWarBannerItem? _panelTotalwarBanner;

    void ClickedHomeEventButton()
    {
        DataManager.portal.ResetFirstView();
        Sfx.Play("SE_TOUCH");
        CreatePortal();
    }

    /// <summary>Whoever leaves the scene through the portal finds it open again at the next home.</summary>
    void CreatePortal()
    {
        if (_panelPortal)
            return;
        var portal = PanelPortal.Create(_nullPortal);
        _panelPortal = portal;
        // Without a panel, HomeInitOpenType stays untouched, so the next home isn't told to open a
        // portal.
        if (!portal)
            return;
        // The callback takes back the mark set below and frees the field, so that CreatePortal can
        // build a new portal.
        portal.Initialize(Object, _eventBannerManager, () => (Client.HomeInitOpenType, _panelPortal) = (ClientData.HomeOpenType.None, null), _cardResourceManager, _mapTexManager);
        Client.HomeInitOpenType = ClientData.HomeOpenType.Portal;
        portal.BringIn(tweenSkip: false);
    }

    void CallPortalBringIn() => _panelMapCommon?.RefreshPortalButton();

    void ShowFirstVer3WithBannerInfo(BannerInfo info)
    {
        if (_commonDialog.Create() is { } dialog)
            SequenceManager.ShowFirstVer3(agrees =>
            {
                // The dialog goes away on either answer, and before the jump.
                _commonDialog.Dismiss("SE_TOUCH");
                if (agrees)
                    SequenceManager.GoToPlaceWithEventAreaID(info.area_id, info.place_id, info.event_area_name);
            }, dialog, isCharaQuest: false);
    }

    void CreateTotalWarBanner()
    {
        // The total war also needs its data; the medal hunt below has no such condition.
        if (_panelTotalwarBanner || IsInCoverEventsArea || DataManager.totalwar.data is null || SingleEventBannerCtrl.DispSingleBanner() != SingleEventBannerCtrl.BannerEvent.TotalWar)
            return;
        (_panelTotalwarBanner = PanelTotalWar.Create<TotalWarBannerItem>("TotalWarBannerItem", _nullPanelTouhaBanner)).Initialize(isHome: false);
        _panelTotalwarBanner.Object.LocalX = SmallBannerX;
    }

    void CreateMedalHuntBanner()
    {
        if (_panelMedalHuntBanner || IsInCoverEventsArea || SingleEventBannerCtrl.DispSingleBanner() != SingleEventBannerCtrl.BannerEvent.Medal)
            return;
        _panelMedalHuntBanner = PanelMedalHuntBanner.Create(_nullPanelTouhaBanner, PanelMedalHuntBanner.BannerSize.Mini);
        _panelMedalHuntBanner?.Object.LocalX = SmallBannerX;
    }
}
