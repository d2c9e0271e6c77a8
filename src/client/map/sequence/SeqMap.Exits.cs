/*
 * Leads the player back one level, from a town to its area or from an area to the world, and out
 * of an event's area to where the player was before. Exit chooses the way by _currentMapType. An
 * animated LeaveTown sets TownAnimWait and leaves the area's map to StepLeavingTown, which waits
 * for the town's effects; a town without an area goes straight to the world. updateBackKey makes
 * sure that no window or transition claims the key before it acts on the current screen.
 */
using System.Numerics;

namespace Veylorn;

// The ways back: from a town to its area, from an area to the world, and the back key.
public sealed partial class SeqMap
{
    public void OnTapExit()
    {
        Sfx.Play("SE_FIX");
        Exit();
    }

    public void Exit()
    {
        // Taps are ignored in these waiting states and in Max, which Launch sets when it hands
        // over to the battle.
        if (_state is MapSeqState.InfoWait or MapSeqState.FadeWait or MapSeqState.Max)
            return;
        DismissMenuBalloon();
        if (_currentMapType == MapType.Town)
        {
            ShowExitButton(false);
            if (_currentAreaID < 0)
                Cover(TransitionType.Fade, () => LeaveTown(animate: false));
            else
                LeaveTown(animate: true);
        }
        else if (_currentMapType == MapType.Area && IsInCoverEventsArea && (_lastAreaID != -1 || Client.goTouhaArea >= 1))
        {
            // The assignment below reads its right side first, so the old _lastAreaID is still
            // used: with 5 there and goTouhaArea 1 the player returns to area 5, with goTouhaArea
            // 2 to -1, which is no area. goTouhaArea may be cleared only after that.
            SetWorldMap();
            (_currentAreaID, _lastAreaID) = (Client.goTouhaArea == 2 ? -1 : _lastAreaID, -1);
            Client.goTouhaArea = 0;
            Leave("Map");
        }
        else if (_currentMapType == MapType.Area)
        {
            PanelHomeMap.RequestPictures(_currentWorldID);
            Cover(TransitionType.FadeWait, LeaveArea);
        }
        TellTutorial();
    }

    public void ExitUzu()
    {
        if (_state == MapSeqState.InfoWait)
            return;
        Cover(TransitionType.FadeWait, () =>
        {
            _disableExitButton = false;
            switch (_currentMapType)
            {
                case MapType.Town: LeaveTown(animate: false); break;
                case MapType.Area: LeaveArea(); break;
                default: CreateMap(MapType.World); break;
            }
            TellTutorial();
        });
    }

    void LeaveTown(bool animate)
    {
        if (isUzuTown)
            ForgetUzu();
        _currentTownID = -1;
        if (_currentAreaID < 0)
        {
            _panelTown?.Dismiss(false);
            _currentMapType = MapType.World;
            CreateMap(MapType.Area);
            return;
        }
        _currentMapType = MapType.Area;
        // With a login owed, the area's map loads the scene again.
        _panelAreaMap?.ClearSelectedState();
        if (_checkReloginAfter)
            return;
        _panelTown?.Dismiss(animate);
        HideEventPanels();
        // CreateHelperSelect prefers a total war target to a quest, so one left over would
        // displace the quest chosen next.
        _selectedTotalWarTargetInfo = null;
        PlayBGM();
        _state = MapSeqState.TownAnimWait;
    }

    void StepLeavingTown()
    {
        if (!_panelTown || !Allows(_panelTown.GetCurrentState() != PanelTown.LandmarkState.PlayingEffects))
            return;
        // _currentMapType already names the map to show, while CreateMap is given Town, the one
        // being left.
        _currentMapType = MapType.Area;
        _expUpIcon?.ShowButton(ExpUpIcon.Bonus is not null);
        CreateMap(MapType.Town);
    }

    void LeaveArea()
    {
        _panelAreaMap?.DestroyMapItems();
        SetWorldMap();
        CreateMap(MapType.Area);
    }

    /// <summary>
    /// Both copies have to go: ReopenHelperSelect restores the choice from DataManager, and
    /// CreateHelperSelect prefers the scene's copy to a quest.
    /// </summary>
    void ForgetUzu()
    {
        DataManager.Uzu.ClearSelectedUzuInfo();
        _selectedUzu = null;
    }

    bool IsWindowOpen => _commonDialog.IsOpen || _panelTown?.IsDispWindow() == true || _panelMapCommon is { IsProtectedBackKey: true }
        || _panelNotify.notifyMode != PanelNotify.NotifyMode.None || _panelRecoverSelect && _panelRecoverSelect.IsDispWindow || _panelRaid is { IsDispWindow: true }
        || _panelPortal || IsEventWindowOpen() || World.Find("Panel_Web") || World.Find("Panel_ExpUpWindow");

    /// <returns>Whether the press was used up.</returns>
    bool updateBackKey()
    {
        // In the other states whoever is on the screen hears the key.
        if (_state is not (MapSeqState.WorldMap or MapSeqState.AreaMap or MapSeqState.SelectQuest) || !SequenceManager.PollBackButton()
            || IsTutorial || !SequenceManager.IsTransitionStateNone() || IsWindowOpen || !SequenceManager.PollBackButton(this))
            return false;
        if (_panelRaid)
        {
            _panelRaid.ButtonExit();
            return false;
        }
        if (_state == MapSeqState.WorldMap)
        {
            ClearMapStaticValues();
            Leave("TitleTop");
            return true;
        }
        if (_state == MapSeqState.AreaMap && _panelAreaMap?.IsDigestPanelIn() == true)
        {
            Sfx.Play("SE_CANCEL");
            _panelAreaMap.DismissDigestPanel();
            return true;
        }
        // These cases use up the press without leaving the map. CloseCasinoRewardWindow closes the
        // window while it answers, and it runs only in that casino's town and with no full-present
        // dialog open.
        if (_panelAreaMap?.IsPresentFullDialogOpen() == true || isPresonCasinoTown && CloseCasinoRewardWindow() || _panelCardNumOver || _panelStorageExpansion)
            return true;
        if (isNormalCasinoTown)
        {
            _panelTown?.OnTapBack();
            return false;
        }
        // The key stands in for a tap on the exit button, so it counts only where a tap would
        // land: the hit test at the button's own position must find the button and not something
        // lying over it.
        if (!_btnExit.IsLive || !_btnExit.IsEnabled || Ui.HitTest(_camera.WorldToScreen(_btnExit.Object.Position).AsVector2())?.Object != _btnExit.Object)
            return false;
        OnTapExit();
        return true;
    }
}
