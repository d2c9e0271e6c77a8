/*
 * Holds what the player has chosen to play and runs the helper selection up to the launch.
 * GoToHelperSelect records mode and quest id and opens the selection under a cover;
 * StepHelperSelect then watches the list's state, closing the selection when it is left and
 * calling Launch on a decision. ReopenHelperSelect restores the choice after the party's screen.
 * Launch picks the battle by _execMode, so the mode has to agree with the selected field.
 */
using static Veylorn.PanelHelperSelect;

namespace Veylorn;

// What the player has chosen to play, and the helper selection that stands between that and the battle.
public sealed partial class SeqMap
{
    QuestDigest? _selectedQuest;
    RaidInfo? _selectedRaidInfo;
    TotalWarTargetInfo? _selectedTotalWarTargetInfo;
    UzuSelectedInfo? _selectedUzu;
    PanelV3HelperSelect? _panelV3HelperSelect;

    PanelHelperSelect? HelperList => _panelV3HelperSelect?.HelperSelect;

    public void ResetHelperSelectButtons() => HelperList?.resetButtons();

    public void CreateHelperSelect()
    {
        ShowOverlay(false, PanelMapCommon.ObjectType.GameInfo);
        ShowOverlayOfWorld(false);
        ShowExitButton(false);
        ShowEventHolders(raidBoss: false, banners: false);
        _panelMapCommon?.CloseWindow();
        DissmissExpUpWindow();
        SetTouchBlock(false);

        var helpers = _panelV3HelperSelect ??= Create<PanelV3HelperSelect>("Map/Ver3/HelperSelect/Panel_V3HelperSelect", _nullHelperSelect);
        _state = MapSeqState.SelectHelper;
        // The order settles which choice is shown when several are set: raid, total war, uzu,
        // quest. The raid is read from DataManager and not from _selectedRaidInfo, so it hides
        // other choices for as long as execCurrent is set. With no choice at all the selection
        // closes again.
        if (DataManager.raid.execCurrent is { } raid)
            helpers.Initialize(null, raid, 0);
        else if (_selectedTotalWarTargetInfo is { } target)
            helpers.Initialize(null, target, 0, _root3D);
        else if (_selectedUzu is { } uzu)
            helpers.Initialize(null, uzu, 0, _root3D);
        else if (_selectedQuest is { } quest)
            helpers.Initialize(null, quest, 0, _root3D);
        else
            CloseHelperSelect();
    }

    public void CloseHelperSelect()
    {
        Client.ResetQuestData(back: true);
        Cover(TransitionType.FadeWait, () =>
        {
            Remove(ref _panelV3HelperSelect);
            ShowOverlay(true, PanelMapCommon.ObjectType.GameInfo);
            ClearScreensSelection();
            // When the raid list does come back, the transition is not finished here.
            if (!ReturnToRaidList())
                SequenceManager.FinishTransition();
            _selectedQuest = null;
            // With a login owed, the area's map or the town has loaded the scene again.
            if (!_checkReloginAfter)
                CreateMap(_currentMapType);
            else
                Leave("Map");
        });
    }

    /// <summary>
    /// Arguments left out become null, so a new choice wipes the former ones and CreateHelperSelect
    /// cannot pick up an old target or uzu ahead of a quest.
    /// </summary>
    void Select(QuestDigest? quest = null, RaidInfo? raid = null, TotalWarTargetInfo? target = null, UzuSelectedInfo? uzu = null) =>
        (_selectedQuest, _selectedRaidInfo, _selectedTotalWarTargetInfo, _selectedUzu) = (quest, raid, target, uzu);

    void ClearScreensSelection()
    {
        if (_currentMapType == MapType.Area)
            _panelAreaMap?.ClearSelectedState();
        else
            _panelTown?.ClearSelectedState();
    }

    /// <param name="questId">With this the scene finds its way back into the selection.</param>
    void GoToHelperSelect(TownExecMode mode, int questId)
    {
        (_execMode, _selectedQuestId) = (mode, questId);
        Cover(TransitionType.Fade, () =>
        {
            HideScreens();
            CreateHelperSelect();
        });
    }

    /// <summary>Back from the party's screen.</summary>
    void ReopenHelperSelect()
    {
        SequenceManager.FinishTransition();
        HideScreens();
        DestroyWorldMap();
        // The kind of town tells which choice to restore. If the lookup yields null and no raid is
        // under way, CreateHelperSelect finds nothing to show and goes to CloseHelperSelect.
        if (isRaidTown)
            Select(raid: DataManager.raid.execCurrent);
        else if (isTotalWarTown)
            Select(target: DataManager.totalwar.targetdata?.getTargetInfo(DataManager.totalwar.clientData.selected_target_id));
        else if (isUzuTown)
            Select(uzu: DataManager.Uzu.selectedInfo);
        else
            Select(quest: DataManager.quest.getDigestProgress(_selectedQuestId));
        CreateHelperSelect();
    }

    void HideScreens()
    {
        _panelWorldMap?.Object.Active = false;
        _panelRaid?.Object.Active = false;
        _panelAreaMap?.Dismiss();
        _panelTown?.Dismiss(false);
        HideEventPanels();
        _expUpIcon?.ShowButton(false);
    }

    void StepHelperSelect()
    {
        switch (HelperList?._state)
        {
            // A list that no longer exists counts as left, so the scene returns to the map instead
            // of waiting for a decision.
            case null or eHelperSelectState.Disable or eHelperSelectState.Exit:
                CloseHelperSelect();
                break;
            case eHelperSelectState.Decide:
                Launch();
                break;
        }
    }

    /// <summary>
    /// The switch only names the method to run, so a missing selection is caught before anything
    /// starts. Casino and TimeAttack share ExecTimeAttack, and a mode without its own arm is
    /// launched as a plain quest.
    /// </summary>
    void Launch()
    {
        (object? Selection, string Name, PanelTown.LastMode Mode, Action Exec) launch = _execMode switch
        {
            TownExecMode.Raid => (_selectedRaidInfo, "RaidInfo", PanelTown.LastMode.AfterRaid, ExecRaid),
            TownExecMode.TotalWar => (_selectedTotalWarTargetInfo, nameof(_selectedTotalWarTargetInfo), PanelTown.LastMode.AfterTotalWar, ExecTotalWar),
            TownExecMode.Uzu => (_selectedUzu, nameof(_selectedUzu), PanelTown.LastMode.AfterUzu, ExecUzu),
            TownExecMode.Casino or TownExecMode.TimeAttack => (_selectedQuest, nameof(_selectedQuest), PanelTown.LastMode.AfterQuest, ExecTimeAttack),
            _ => (_selectedQuest, nameof(_selectedQuest), PanelTown.LastMode.AfterQuest, ExecQuest),
        };
        // Mode and selection disagree here. The field's name goes into the assertion, and the
        // player returns to the map rather than entering a battle without a target.
        if (launch.Selection is null)
        {
            DebugUtils.AssertionFailed($"SeqMap: {_execMode}が選ばれているのに、{launch.Name}がnullです");
            CloseHelperSelect();
            return;
        }
        (PanelTown.lastMode, _state) = (launch.Mode, MapSeqState.Max);
        // Max is set before this call: Exit refuses to act in that state and updateBackKey does
        // not listen, so neither can interfere with the launch.
        launch.Exec();
    }
}
