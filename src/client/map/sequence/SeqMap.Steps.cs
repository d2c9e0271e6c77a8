/*
 * Polls the visible panel once per frame and turns its state into an action of the scene. OnFrame
 * calls StepWorldMap, StepAreaMap or StepTown according to _state; each first makes sure that its
 * panel exists and is ready, then deals with notices and fever effects, and last hands the panel's
 * state to the matching Update method. Those methods move on to another screen, start a reward,
 * check a cost or send the player towards a battle through GoToQuest. Costs are checked in one
 * frame and the quest is entered in a later one, when the panel reports its next state.
 */
using static Veylorn.PanelAreaMap;
using static Veylorn.PanelHome;
using static Veylorn.PanelTown;

namespace Veylorn;

// What the scene does about each state of its three screens.
public sealed partial class SeqMap
{
    /// <summary>Touches wait while the screen isn't ready.</summary>
    bool Allows(bool isReady)
    {
        SetTouchBlock(!isReady);
        return isReady;
    }

    void StepWorldMap()
    {
        // Without a panel Allows isn't reached, so the touch block keeps its last value.
        if (!_panelWorldMap || !Allows(IsUncovered))
            return;
        if (_panelWorldMap.GetCurrentState() == HomeState.Update && !_commonDialog.IsOpen)
            _panelNotify.CheckNotification();
        UpdateWorldMap(_panelWorldMap.GetCurrentState());
    }

    void StepAreaMap()
    {
        // Besides the cover, effects and a texture still loading hold back both touches and
        // choices. GetAreaMapState reports the same loading to the tutorial as PlayingEffects.
        if (!_panelAreaMap || !Allows(IsUncovered && _panelAreaMap.GetCurrentState() != AreaMapState.PlayingEffects && !_panelAreaMap.IsLoadingTexture()))
            return;
        if (_panelAreaMap.GetCurrentState() == AreaMapState.Update)
        {
            if (_showCoverFeverEffect && DataManager.cover.feverMode != FeverType.None)
            {
                ShowCoverFeverEffect(next_quest: false);
                // Leaving here puts off both the notices and the panel's choice while the fever
                // effect is due.
                return;
            }
            // The flag was set when the map started, but the fever mode is none by now, so it is
            // dropped without an effect.
            if (_showCoverFeverEffect)
                ForgetFeverEffect();
            _panelNotify.CheckNotification();
        }
        UpdateAreaMap(_panelAreaMap, _panelAreaMap.GetCurrentState());
    }

    void StepTown()
    {
        if (!_panelTown || !Allows(IsUncovered && _panelTown.GetCurrentState() is not (LandmarkState.PlayingEffects or LandmarkState.RaidResult)))
            return;
        // In a normal casino town the button is only ever hidden here, never shown, so whatever
        // else set it there holds.
        if (_disableExitButton || !isNormalCasinoTown)
            ShowExitButton(!_disableExitButton);
        SetRaidBossButtonActive(true);
        if (isRaidTown && DataManager.cover.isPlayable)
            HideCoverInfoButton();
        if (_panelTown.GetCurrentState() == LandmarkState.Update)
        {
            if (_showCoverFeverEffect)
                ShowCoverFeverEffect(next_quest: false);
            else if (!InformNextQuest())
                _panelNotify.CheckNotification();
        }
        // The state is read again, so that a choice in the town isn't acted on if one of the calls
        // above has moved the scene on. A raid chosen in the raid panel takes the place of the
        // town's own state.
        if (_state == MapSeqState.SelectQuest)
            UpdateTown(_panelTown, _panelRaid is { IsRaidSelected: true } ? LandmarkState.SelectRaid : _panelTown.GetCurrentState());
    }

    void UpdateWorldMap(HomeState homeState)
    {
        switch (homeState)
        {
            case HomeState.Update:
                TakeRaidChoice();
                break;
            case HomeState.SelectArea:
                checkRefreshTmpData();
                _currentAreaID = _panelWorldMap!.GetSelectedArea();
                // It loads while the cover still closes.
                if (DataManager.map.getAreaInfo(_currentAreaID) is { } area)
                    _mapTexManager.LoadAreaMapTex(area.tex);
                LeaveWorldFor(MapType.Area);
                break;
            case HomeState.SelectBanner:
                // The ids aren't set in this case; _isArea only tells which kind of screen they
                // stand for.
                LeaveWorldFor(_isArea ? MapType.Area : MapType.Town);
                break;
            case HomeState.SelectPresent:
                TellTutorial();
                Leave("Present");
                break;
            case HomeState.CoverOpeningDrama:
                Leave("Event", TransitionType.FadeWait);
                break;
        }
    }

    /// <summary>
    /// All three steps run behind the cover. The type has to be set before CreateMap reads it, and
    /// World as the last screen makes CreateMap choose the music anew.
    /// </summary>
    void LeaveWorldFor(MapType type) => Cover(TransitionType.FadeWait, () =>
    {
        DestroyWorldMap();
        _currentMapType = type;
        CreateMap(MapType.World);
    });

    void UpdateAreaMap(PanelAreaMap area, AreaMapState areaState)
    {
        switch (areaState)
        {
            case AreaMapState.Update:
                // A raid asked for from elsewhere opens by itself once the map is idle; the check
                // for _panelRaid keeps it from being opened over one that is there.
                if (!_panelRaid && Client.goRaidArea > 0)
                    SelectRaidBoss();
                TakeRaidChoice();
                break;
            case AreaMapState.SelectLandmark:
                EnterTown(area.GetSelectedLandmark());
                break;
            case AreaMapState.CardNumOver:
                area.ClearSelectedState();
                SetCardNumOverWarning();
                break;
            case AreaMapState.CheckAP:
                SetHomeSideButtonActive(false, false, false, false, false);
                // The quest is stored first because the check reads its cost from _selectedQuest.
                // If the check fails, SelectItem hands the choice back to the panel.
                Select(quest: area.GetSelectedQuest());
                if (CheckAP(ApOf(_selectedQuest)))
                    area.ExecTarget();
                else
                    area.SelectItem();
                TellTutorial();
                break;
            case AreaMapState.SelectBattleTarget:
                GoToQuest(area.GetSelectedQuest(), TownExecMode.Quest, helpersFrom: TutorialManager.TutorialStep.TownEvent_HelperActive);
                break;
            case AreaMapState.TreasureGet:
                OpenTreasureBox(area.GetEarnedItem()!);
                break;
            case AreaMapState.RouteRewardGet:
                // A reward for a route has no chest, so it skips the box and goes straight to
                // Present.
                SetRewardGetEffect(area.GetPlaceReward()!);
                break;
        }
    }

    /// <summary>
    /// Goes from the area to one of its towns without a cover. The id and type are set before
    /// CreateMap, which reads both, and the area map stays in place behind the town.
    /// </summary>
    void EnterTown(int townId)
    {
        checkRefreshTmpData();
        TellTutorial();
        (_currentTownID, _currentMapType) = (townId, MapType.Town);
        if (!isRaidTown && !isUzuTown)
            SavePartyPlace(_currentAreaID, townId);
        // StepTown shows the button again when the town is ready, unless it is disabled or this is
        // a normal casino town.
        ShowExitButton(false);
        DismissMenuBalloon();
        CreateMap(MapType.Area);
    }

    void UpdateTown(PanelTown town, LandmarkState townState)
    {
        switch (townState)
        {
            case LandmarkState.CardNumOver:
                town.ClearSelectedState();
                SetCardNumOverWarning();
                break;
            case LandmarkState.CheckAP:
                Select(quest: town.GetSelectedQuestDigest());
                // Unlike on the area map, the cost here includes the boost, and a passed check
                // goes on to UseAP instead of back to the panel.
                if (CheckAP(BoostedApOf(_selectedQuest)))
                    UseAP();
                else
                    town.SelectItem();
                TellTutorial();
                break;
            case LandmarkState.SelectQuest:
                GoToQuest(town.GetSelectedQuestDigest(), TownExecMode.Quest, helpersFrom: TutorialManager.TutorialStep.RouteBattle_2);
                break;
            case LandmarkState.SelectCasino:
                GoToQuest(town.GetSelectedQuestDigest(), TownExecMode.Casino);
                break;
            case LandmarkState.SelectTimeAttack:
                GoToQuest(town.GetSelectedQuestDigest(), TownExecMode.TimeAttack);
                break;
            // Without a chosen raid boss no case matches, and the town is simply asked again in
            // the next frame.
            case LandmarkState.CheckSoul when _panelRaid?.GetSelectedRaidBossInfo() is { } raid:
                Select(raid: raid);
                CheckSoul();
                // The choice goes back to the panel whatever CheckSoul found.
                town.SelectItem();
                break;
            case LandmarkState.SelectRaid:
                TakeRaidChoice();
                break;
            case LandmarkState.ExitRaid:
                ExitRaid();
                break;
            case LandmarkState.ExitCasino or LandmarkState.ExitTimeAttack or LandmarkState.ExitUzu:
                Exit();
                break;
            // A quest with a reward goes through the chest first. The case below catches the rest,
            // so the order of the two matters.
            case LandmarkState.QuestClear when DataManager.quest.lastPlayedQuest?.reward is { } reward:
                OpenTreasureBox(reward);
                break;
            case LandmarkState.QuestClear:
                town.ClearSelectedState();
                break;
            case LandmarkState.SelectUzu:
                Select(uzu: DataManager.Uzu.selectedInfo);
                // A stage below 1, or no chosen vortex, is passed on as -1: stage 3 gives 3, stage
                // 0 gives -1.
                GoToHelperSelect(TownExecMode.Uzu, _selectedUzu is { _stageNo: >= 1 } ? _selectedUzu._stageNo : -1);
                break;
            case LandmarkState.CheckChallengeKey:
                Select(uzu: DataManager.Uzu.selectedInfo);
                if (CheckChallengeKeys())
                    town.ExecUzu();
                else
                    town.SelectItem();
                TellTutorial();
                break;
        }
    }

    /// <param name="helpersFrom">Before this step of the tutorial the party goes alone.</param>
    void GoToQuest(QuestDigest? quest, TownExecMode mode, TutorialManager.TutorialStep helpersFrom = TutorialManager.TutorialStep.None)
    {
        // Null is stored as well, so no earlier quest stays selected when the method returns
        // early.
        Select(quest: quest);
        if (quest is null)
            return;
        // Outside the tutorial the helper choice comes first. In it, a town quest before
        // RouteBattle_2 skips that and starts at once, with no helper.
        if (!IsTutorial || TutorialManager._tutorialStep >= helpersFrom)
        {
            GoToHelperSelect(mode, quest.quest_id);
            return;
        }
        (_execMode, lastMode) = (mode, LastMode.AfterQuest);
        HideEventPanels();
        // A helper left from an earlier battle would otherwise still be set when ExecQuest runs.
        DataManager.battle.selectedHelper = null;
        ExecQuest();
    }
}
