/*
 * Connects the map with the overlay that lies over its screens. The short methods pass calls on
 * and do nothing when the scene has no overlay. EnterSpPartyCharaInfo and ExitSpPartyCharaInfo
 * work as a pair around _backupObjectActive, and OpenPortal keeps _panelPortal and
 * Client.HomeInitOpenType in step with each other.
 */
using static Veylorn.PanelMapCommon.ObjectType;

namespace Veylorn;

// What the steps ask of the overlay, and what the overlay asks of the map.
public sealed partial class PanelV3Map
{
    /// <summary>
    /// Filled on entering and emptied on leaving, so leaving without having entered changes
    /// nothing.
    /// </summary>
    readonly Dictionary<PanelMapCommon.ObjectType, bool> _backupObjectActive = [];
    PanelPortal? _panelPortal;

    public void SetObjectActive(PanelMapCommon.ObjectType type, bool active) => _panelMapCommon?.SetObjectActive(type, active);
    public void SetBackText(string str) => _panelMapCommon?.SetBackText(str);

    public void SetHomeSideButtonActive(bool story, bool uzuOrBeginner, bool tower, bool speedrun, bool homeEvent) =>
        _panelMapCommon?.SetHomeSideButtonActive(story, uzuOrBeginner, tower, speedrun, homeEvent);

    /// <summary>The overlay leaves while a member of a fixed party is looked at.</summary>
    public void EnterSpPartyCharaInfo()
    {
        foreach (var part in new[] { ButtonBack, GameInfo, EventBanner_Town, ExpUp })
        {
            // Read before the part is hidden. Entering twice without leaving would record the
            // hidden state, and the parts would then stay hidden.
            _backupObjectActive[part] = _panelMapCommon?.GetObjectActive(part) == true;
            SetObjectActive(part, false);
        }
    }

    public void ExitSpPartyCharaInfo()
    {
        foreach (var (part, active) in _backupObjectActive)
            SetObjectActive(part, active);
        _backupObjectActive.Clear();
    }

    public void CallPortalBringIn() => _panelMapCommon?.RefreshPortalButton();
    public void CallOpenMission(daMission.EventMissionId tabId) => _panelMapCommon?.ShowMissionWindow(tabId);
    public void ShowMissionInfo(int missionId) => _panelMapCommon?.ShowMissionWindow(PanelMissionWindow.MissionGroup.Event, missionId);
    public void ShowFirstVer3WithBannerInfo(BannerInfo info) => ShowFirstVer3(info.area_id, info.place_id, info.event_area_name);

    public void ClickedHomeEventButton()
    {
        DataManager.portal.ResetFirstView();
        Sfx.Play("SE_TOUCH");
        OpenPortal();
    }

    public void ShowFirstVer3(int area_id, int place_id, int event_area_id)
    {
        // If no dialog can be made, nothing is asked and the player stays where he is.
        if (_commonDialog.Create() is { } dialog)
            SequenceManager.ShowFirstVer3(goes =>
            {
                // The dialog is closed for either answer, and before the jump to the place.
                _commonDialog.Dismiss("SE_TOUCH");
                if (goes)
                    SequenceManager.GoToPlaceWithEventAreaID(area_id, place_id, event_area_id);
            }, dialog, false);
    }

    void OpenPortal()
    {
        // One portal at a time: a second call while it is open does nothing, and neither does a
        // map without a parent object for it.
        if (_panelPortal || !_nullPortal)
            return;
        var portal = PanelPortal.Create(_nullPortal);
        _panelPortal = portal;
        if (!portal)
            return;
        // The closing callback clears both records. If _panelPortal stayed set, the portal could
        // not be opened again and the back key would stay blocked.
        portal.Initialize(Object, _eventBannerManager, () => (Client.HomeInitOpenType, _panelPortal) = (ClientData.HomeOpenType.None, null), Get<CardResourceManager>(), _mapTextureManager);
        // InitHome reads this, so a home that is built again while the portal was open brings the
        // portal back.
        Client.HomeInitOpenType = ClientData.HomeOpenType.Portal;
        portal.BringIn(false);
    }
}
