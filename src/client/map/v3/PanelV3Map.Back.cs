/*
 * Decides what going back means in each step of the map. TakesBackKey tells whether the map may
 * react to the key, OnBackKey passes the key to an embedded scene's panel or to OnClickBack, and
 * OnClickBack picks the next step from currentType. The target is read from shared Client state
 * (lastAreaID, lastTownID, goEventArea), so those values must be right before the player goes
 * back.
 */
namespace Veylorn;

// The back key and the overlay's back button.
public sealed partial class PanelV3Map
{
    /// <summary>A destination is stored as the map from which it was chosen, plus one.</summary>
    const int FromThirdMap = 2, FromFourthMap = 3;

    /// <summary>
    /// A missing notify panel counts as waiting and a missing overlay as unprotected, so neither
    /// blocks the key. The portal, vortex, tower and helper selection block it by merely existing,
    /// the home and town while they have a window open.
    /// </summary>
    bool TakesBackKey => SequenceManager.IsTransitionStateNone() && IsReady && !SystemWindow.isWindowExist() && !_ignoreBackKey && !World.Find("Panel_Web")
        && !IsQuestResultRun && panelNotify?.IsWaitMode() != false && !_commonDialog.IsOpen && _panelMapCommon is not { IsProtectedBackKey: true }
        && _panelV3Town?.IsDispWindow() != true && !_panelUzu && !_panelTower && !_panelPortal && !_panelV3HelperSelect && _panelV3Home?.IsWindowOpen() != true;

    public void ExitRaid() => OnClickBack();
    public void ExitUzu() => OnClickBack();
    public void ExitTower() => OnClickBack();

    public void OnClickBack()
    {
        // The quest has been paid for, and the battle is about to begin.
        if (request)
            return;
        // A step without a matching case, such as the helper selection, changes no step here and
        // just runs Client.LeaveRaid below.
        switch (currentType)
        {
            case SequenceType.Home:
                SequenceManager.ChangeSequence("TitleTop");
                break;
            case SequenceType.Area:
                ChangeSequence(SequenceType.Home, 0);
                break;
            case SequenceType.Town:
                LeaveTown();
                break;
            case SequenceType.Raid or SequenceType.NewRaid:
                ReturnToLastPlace();
                Client.ResetQuestData(back: false);
                break;
            // The last place is rewritten first, because ReturnToLastPlace reads it: a version 3
            // area is reopened without a town, anything else becomes -1 and leads home.
            case SequenceType.Uzu:
                (Client.lastAreaID, Client.lastTownID) = (DataManager.map.getAreaInfo(DataManager.Uzu.MapSelectedAreaId) is { } area && area.isVer3Area() ? area.areaId : -1, -1);
                ReturnToLastPlace();
                break;
            // Area 37 is the tower's own and no place to return to, so it leads home. Another area
            // is reopened, and with -1 neither tower case matches.
            case SequenceType.Tower when _panelTower && Client.lastAreaID == TOWER_AREA_ID:
                GoHome(TransitionType.Tower_Exit);
                break;
            case SequenceType.Tower when _panelTower && Client.lastAreaID != -1:
                ChangeSequence(SequenceType.Area, Client.lastAreaID);
                break;
            // The condition belongs to the total war alone; a speedrun goes home in an embedded
            // scene too.
            case SequenceType.Speedrun:
            case SequenceType.TotalWar when !_dummyInitialized:
                GoHome(TransitionType.Speedrun_Exit);
                break;
            case SequenceType.EventArea:
                ReturnToLastPlace();
                (Client.goEventArea, Client.isEventArea) = (0, false);
                break;
        }
        Client.LeaveRaid();
    }

    void OnBackKey()
    {
        // A panel that has a window open swallows the key: its own branch fails, and the last
        // branch needs all three panels to be absent.
        if (_panelRaid is { IsDispWindow: false })
            _panelRaid.BackRaid();
        else if (_panelEventArea?.IsDispWindow() == false)
            _panelEventArea.OnClickBack();
        else if (_panelUniverseQuestArea?.IsDispWindow() == false)
            _panelUniverseQuestArea.Back();
        else if (!_panelRaid && !_panelEventArea && !_panelUniverseQuestArea)
            OnClickBack();
    }

    void LeaveTown()
    {
        var isEvent = Client.goEventArea >= 1 && SeqEventArea._eventAreaType == SeqEventArea.EventAreaType.Event;
        // With goEventArea 3 this leads to the V4 home and with 1 to the V1V2 home. With 2 the
        // event was chosen on this map, so the branch below shows this map's home.
        if (isEvent && Client.goEventArea != FromThirdMap)
            MapCommonUtil.JumpToHome(Client.goEventArea == FromFourthMap ? MapCommonUtil.HomeType.Home_V4 : MapCommonUtil.HomeType.Home_V1V2, true, TransitionType.Fade);
        else if (isEvent || Client.lastAreaID == OPEN_SEA_AREA_ID)
        {
            Client.BeginJourney();
            ChangeSequence(SequenceType.Home, 0);
        }
        else if (Client.lastAreaID != -1)
            ChangeSequence(SequenceType.Area, Client.lastAreaID);
    }

    void ReturnToLastPlace()
    {
        // Area 0 or less means home. Town 0 still counts as a town, and a negative one means the
        // area: area 33 with town -1 reopens area 33.
        if (Client.lastAreaID <= 0)
            ChangeSequence(SequenceType.Home, 0);
        else if (Client.lastTownID < 0)
            ChangeSequence(SequenceType.Area, Client.lastAreaID);
        else
            ChangeSequence(SequenceType.Town, Client.lastTownID);
    }
}
