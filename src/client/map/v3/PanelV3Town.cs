/*
 * Builds the contents of one town and leads a tapped quest to its start. Initialize comes first:
 * it stores the map that later callbacks call and picks the town's panel by area and place. A tap
 * passes the question of an AP boost, then Prepare checks AP and room for cards. The quest then
 * goes to the special party window, to QuestChosen or to the map, in that order of preference.
 * _apBoostDialogCheck and the window fields keep a second tap from opening the same thing twice.
 */
namespace Veylorn;

/// <summary>A town of the third map: its background, what stands in it, and the checks between a tap on a quest and the choice of a helper.</summary>
public sealed class PanelV3Town : Component
{
    [Ui] SceneObject _nullSwitchTown, _nullBG, _nullCommonWindow;
    [Ui] CardResourceManager _cardResourceManager;
    [Ui] CommonStatusCheck _statusCheck;

    PanelV3Map _panelV3Map;
    PanelNormalTown? _panelNormalTown;
    PanelCasino? _panelCasino;
    PanelSpeedrunTown? _panelSpeedrun;
    PanelSPPartyWindow? _panelSPPartyWindow;
    ApBoostDialog? _apBoostDialog;
    SceneObject? _objBG;
    /// <summary>
    /// True from a tap until the answer about the AP boost arrives, when no dialog exists yet to
    /// block further taps.
    /// </summary>
    bool _apBoostDialogCheck;

    public bool ready { get; private set; }

    /// <summary>An event's scene takes the quest in place of the map.</summary>
    public Action<QuestDigest>? QuestChosen { get; set; }
    public IQuestListEffects? QuestList => _panelNormalTown;

    /// <summary>
    /// The pending AP boost question counts as a window too, so the town reads as busy before
    /// anything is visible.
    /// </summary>
    public bool IsDispWindow() => SystemWindow.isWindowExist() || _apBoostDialog || _apBoostDialogCheck || _panelSPPartyWindow
        || _panelNormalTown?.IsDispWindow() == true || _panelCasino?.IsDispWindow() == true || _statusCheck.IsDispWindow()
        || _panelSpeedrun?.IsDispWindow() == true;

    /// <summary>Events and collaborations bring their own.</summary>
    public static int BackgroundOf(daPlaceInfo place) =>
        (place.IsEventArea() && place.IsEventTown() ? DataManager.eventAreaInfo.masterData?.GetEventAreaInfo(place.areaId)?.bg
            : (place.areaId, place.placeId) == (PanelV3Map.OPEN_SEA_AREA_ID, PanelV3Map.OPEN_SEA_PLACE_ID) && DataManager.openSeaAreaInfo.masterData is { } seas
                ? seas.GetOpenSeaAreaInfo(seas.GetLastEventID())?.bg
            : DataManager.collabo.isCollaboOpen() ? DataManager.collabo.getCurrentInfo(place.areaId, place.placeId)?.bg
            : null) ?? place.bg;

    public void Initialize(PanelV3Map owner, daPlaceInfo placeInfo)
    {
        (_panelV3Map, ApBoostDialog.ApBoostQuest) = (owner, null);
        // The speedrun case matches on the area alone, whatever the place; the casino, vortex and
        // tower cases need both IDs to match. Everything else is a normal town.
        switch (placeInfo.areaId, placeInfo.placeId)
        {
            case (PanelV3Map.SPEEDRUN_AREA_ID, _):
                (_panelSpeedrun = Resources.Instantiate<PanelSpeedrunTown>(PanelSpeedrunTown.TemplatePath, _nullSwitchTown))?.Initialize(Object, _cardResourceManager);
                UpdateBG(placeInfo);
                break;
            // Only the background is needed here. The return skips the reset below, so a
            // HomeInitOpenType of Portal survives a visit to these places.
            case (PanelV3Map.UZU_AREA_ID, PanelV3Map.UZU_PLACE_ID) or (PanelV3Map.TOWER_AREA_ID, PanelV3Map.TOWER_PLACE_ID):
                UpdateBG(placeInfo);
                return;
            case (PanelV3Map.CASINO_AREA_ID, PanelV3Map.CASINO_PLACE_ID):
                (_panelCasino ??= PanelCasino.Create(_nullSwitchTown))?.Initialize(OnClickBack);
                SetObjectActiveOff(PanelMapCommon.ObjectType.EventBanner_Town);
                SetObjectActiveOff(PanelMapCommon.ObjectType.ExpUp);
                UpdateBG(placeInfo);
                break;
            default:
                NewQuestIcon.SaveVisit(placeInfo.areaId);
                (_panelNormalTown ??= Resources.Instantiate<PanelNormalTown>(PanelNormalTown.TemplatePath, _nullSwitchTown))?.Initialize(Object, placeInfo, _cardResourceManager);
                break;
        }
        if (DataManager.clientData.HomeInitOpenType == ClientData.HomeOpenType.Portal)
            DataManager.clientData.HomeInitOpenType = ClientData.HomeOpenType.None;
    }

    void UpdateBG(daPlaceInfo place)
    {
        // Stops a picture that is still loading for an earlier call, so it can't arrive late and
        // replace the newer one. Any other routine of this component stops as well.
        StopAllRoutines();
        StartRoutine(ServedPicture.Place("Town/Prefab", $"Panel_TownBG_{BackgroundOf(place):D2}", _nullBG, made =>
        {
            // The old background stays until the new one is made, so the town is not left empty
            // meanwhile. The number is padded to two digits: background 7 loads Panel_TownBG_07.
            _objBG?.Destroy();
            (_objBG, ready) = (made, true);
            SequenceManager.FinishTransition();
        }));
    }

    /// <summary>The status check says this again when the player has recovered AP.</summary>
    void OnTouchQuest(QuestDigest quest)
    {
        if (_apBoostDialog || _apBoostDialogCheck)
            return;
        _apBoostDialogCheck = true;
        ApBoostDialog.IsCreateDialog(quest, offers =>
        {
            // The answer comes through a callback, and the town may have been destroyed by then.
            if (this.IsDestroyedWithAssert())
                return;
            _apBoostDialogCheck = false;
            var dialog = offers ? ApBoostDialog.CreateDialog(_nullCommonWindow) : null;
            _apBoostDialog = dialog;
            // With no boost on offer, or no dialog created, the quest goes straight on to the
            // checks. With a dialog it goes on only if the player confirms.
            if (!dialog)
            {
                Prepare(quest);
                return;
            }
            dialog.SetData(quest);
            dialog.SetCallback(confirmed =>
            {
                dialog.Dismiss(true);
                _apBoostDialog = null;
                if (confirmed)
                    Prepare(quest);
            });
        });
    }

    void Prepare(QuestDigest quest)
    {
        // A quest that is free in a speedrun costs 0. Otherwise the cost for the chosen main quest
        // difficulty is multiplied by the boost rate if a boost applies: 20 AP at a rate of 2
        // would need 40.
        var ap = UtilSpeedrun.IsApFree(quest, DataManager.getServerTime(), true) ? 0
            : quest.GetApIncludeBonus(daQuest.GetMainQuestDifficultyPrefs()) * (ApBoostDialog.IsQuestApBoost(quest) ? ApBoostDialog.ApBoostRate : 1);
        // AP is checked first, and a failure there ends the test, so the warning about cards
        // doesn't appear on top of it.
        if (!_statusCheck.CheckAP(ap, quest) || !HasRoomForCards())
            return;
        if (quest.isSpeedrunQuest)
            DataManager.speedrun.SetSelectedInfo(quest);
        if (quest.CheckSpParty())
            ShowSPPartyWindow(quest);
        else if (QuestChosen is { } chosen)
            chosen(quest);
        else
            _panelV3Map.SelectQuest(quest.quest_id);
    }

    bool HasRoomForCards()
    {
        // A missing player or card list counts as having room. Exactly full still passes: with
        // cardMax 100, 100 cards are accepted and 101 bring the warning.
        if (DataManager.user.player is not { } player || !(player.card?.Length > player.cardMax))
            return true;
        _statusCheck.SetCardNumOverWarning(null);
        return false;
    }

    void ShowSPPartyWindow(QuestDigest quest)
    {
        if (_panelSPPartyWindow)
            return;
        var window = PanelSPPartyWindow.Create(_nullCommonWindow);
        _panelSPPartyWindow = window;
        if (!window)
            return;
        window.Initialize(Object, _cardResourceManager, quest);
        // The three callbacks are for closing the window, entering the character info and leaving
        // it. The town's contents are hidden while the info is open and come back afterwards.
        window.BringIn(confirmed =>
        {
            window.Dismiss(true);
            _panelSPPartyWindow = null;
            if (!confirmed)
                return;
            (DataManager.clientData.lastQuestID, DataManager.battle.selectedHelper) = (quest.quest_id, null);
            // This path bypasses SelectQuest, so the quest ID is stored and the chosen helper
            // cleared just before the request.
            _panelV3Map.ExecQuestRequest();
        }, () =>
        {
            _nullSwitchTown.Active = false;
            _panelV3Map.EnterSpPartyCharaInfo();
        }, () =>
        {
            _nullSwitchTown.Active = true;
            _panelV3Map.ExitSpPartyCharaInfo();
        });
    }

    /// <summary>
    /// No AP is checked here, only room for cards, and without room the target is not stored. Quest
    /// ID -1 means no quest; the stored target is what makes StartStep open the helper selection.
    /// </summary>
    void SelectTotalWarTarget(int targetId)
    {
        if (!HasRoomForCards())
            return;
        DataManager.totalwar.clientData.selected_target_id = targetId;
        _panelV3Map.SelectQuest(-1);
    }

    /// <summary>
    /// Switching an object on also sets the text of the back button, while SetObjectActiveOff
    /// leaves that text alone.
    /// </summary>
    void SetObjectActiveOn(PanelMapCommon.ObjectType type)
    {
        _panelV3Map.SetObjectActive(type, true);
        _panelV3Map.SetBackText("地圖");
    }

    void SetObjectActiveOff(PanelMapCommon.ObjectType type) => _panelV3Map.SetObjectActive(type, false);
    void ShowMissionInfo(int missionId) => _panelV3Map.ShowMissionInfo(missionId);
    void OnClickBack() => _panelV3Map.OnClickBack();
}
