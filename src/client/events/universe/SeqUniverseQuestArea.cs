/*
 * Runs the scene as a chain of states. OnStart sets up the embedded map, then either opens the
 * area or resumes the helper selection. OpenArea prepares the panel and starts Arrive, which waits
 * for the background, the transition and the battle result before it decides where to go.
 * Selecting a quest hides the panel behind the helper selection, and BackFromHelperSelect opens
 * the area anew. SetState also governs the touch block, so states should be changed through it.
 */
using static Veylorn.UniverseQuestData;

namespace Veylorn;

/// <summary>
/// The scene of the anomalies. After each battle it stays open, turns into the special area, or sends the player back to the headquarters.
/// Its embedded map does all that follows the choice of a quest.
/// </summary>
public sealed class SeqUniverseQuestArea : Component
{
    enum State { Init, LoadingArea, WaitQuestResult, SpStory, QuestSelect, HelperSelect, End }

    const float MusicFade = 0.3f;

    [Ui] SceneObject _nullMapCommon, _nullQuestArea, _nullNotify, _nullQuestResult, _nullDrama, _nullHelperSelect, _nullCommonDialog, _touchBlock;
    [Ui] PanelV3Map _dummyV3Map;

    State _state;
    AreaMode _areaMode;
    PanelUniverseQuestArea? _panelUniverseQuestArea;

    public bool IsManipulatable => _state is State.QuestSelect or State.HelperSelect;

    static ClientData Client => DataManager.clientData;
    static UniverseQuestData Universe => DataManager.headquarters.universeQuest;
    static bool IsStayArea => DataManager.headquarters.IsGaugeMax;
    /// <summary>
    /// Needs the recorded change, a full gauge and the occurrence itself; if one is missing, Arrive
    /// goes on to its other cases.
    /// </summary>
    static bool IsChangeXwr => Universe.Mode == ChangeMode.XwrUniverseOccured && IsStayArea && DataManager.headquarters.home.IsXwrUniverseOccured();

    /// <summary>The player had left the helper selection for another scene, such as the party's.</summary>
    static bool IsHelperSelectStart => Client.lastQuestID != -1 || DataManager.totalwar.clientData.selected_target_id != -1 || PanelHelperSelect._isHelperSelected;

    public void SetTapEnable(bool enable) => _touchBlock.Active = !enable;

    public void CallSelectQuest(QuestDigest questDigest)
    {
        // Taps get through while a result is showing, because its own windows need them, so the
        // state has to be checked here.
        if (IsManipulatable)
            SelectQuest(questDigest.quest_id);
    }

    /// <summary>The map says this while the screen is covered.</summary>
    public void BackFromHelperSelect() => OpenArea();

    public void CallExit()
    {
        if (!IsManipulatable)
            return;
        Sfx.Play("SE_FIX");
        Exit(TransitionType.FadeWait);
    }

    protected override void OnStart()
    {
        Client.Arrive(PanelV3Map.UNIVERSEQUEST_AREA_ID, PanelV3Map.UNIVERSEQUEST_PLACE_ID);
        DataManager.quest.updateMap();
        var mapCommon = Resources.Instantiate<PanelMapCommon>(PanelMapCommon.TemplatePath, _nullMapCommon)!;
        mapCommon.InitializeV4(Object, null, createBanner: false);
        // The map must be set up before SelectQuest or OpenArea, which both use it.
        _dummyV3Map.SetV3MapDummy(Object, mapCommon, _nullNotify, null, PanelV3Map.SequenceType.UniverseQuest,
            _nullHelperSelect, _nullQuestResult, _nullCommonDialog, _nullDrama, ignoreBackKey: false);
        mapCommon.SetBackText("返回");
        SoundManager.GetBgmPlayer().Play(AreaBgm);
        if (!IsHelperSelectStart)
        {
            OpenArea();
            return;
        }
        // The area panel doesn't exist yet on this path; it is made when the player comes back
        // from the helper selection.
        SelectQuest(Client.lastQuestID);
        SequenceManager.FinishTransition();
    }

    void SelectQuest(int questId)
    {
        _dummyV3Map.SelectQuest(questId);
        SetState(State.HelperSelect);
        StartRoutine(MakeWay());
    }

    IEnumerator MakeWay()
    {
        // The area stays visible until the helper selection has something to show, so the screen
        // isn't empty in between.
        yield return Wait.For(() => _nullHelperSelect.Children.Count > 0);
        _panelUniverseQuestArea?.Object.Active = false;
    }

    void SetState(State state)
    {
        _state = state;
        // Init, LoadingArea and End block touches; the other states let them through.
        SetTapEnable(IsManipulatable || state is State.SpStory or State.WaitQuestResult);
    }

    /// <summary>What has just ended or begun is still shown as it was when the battle began.</summary>
    void CheckInitShowMode() => _areaMode = Universe.Mode == ChangeMode.XwrUniverseFinished || Universe.Mode == ChangeMode.None && DataManager.headquarters.home.IsXwrUniverseOccured()
        ? AreaMode.XwrUniverse : AreaMode.Universe;

    void OpenArea()
    {
        // Must come before Arrive clears the change mode, because the area to show depends on it.
        CheckInitShowMode();
        var panel = _panelUniverseQuestArea ??= Resources.Instantiate<PanelUniverseQuestArea>("2D/Prefab/Universe/QuestArea/Panel_UniverseQuestArea", _nullQuestArea)!;
        panel.Object.Active = true;
        panel.Initialize(Object, _dummyV3Map, _areaMode, CallExit);
        _dummyV3Map.SetUniverseQuestArea(panel);
        // Stops a MakeWay still waiting, which would otherwise hide the panel just made active,
        // and an earlier Arrive.
        StopAllRoutines();
        StartRoutine(Arrive(panel));
    }

    IEnumerator Arrive(PanelUniverseQuestArea panel)
    {
        SetState(State.LoadingArea);
        yield return null;
        // The screen is uncovered after the background is in place.
        yield return Wait.For(() => panel.IsShowReady);
        SequenceManager.FinishTransition();
        yield return Wait.For(SequenceManager.IsTransitionStateNone);
        // The result blocks the screen by itself, except for its own windows.
        SetState(State.WaitQuestResult);
        // Both are needed: the map has stopped running the result, and the client data marks it as
        // finished.
        yield return Wait.For(() => !_dummyV3Map.IsQuestResultRun && Client.finishQuestResult);

        // Read before the next line, since clearing the mode would make this false.
        var isChangeXwr = IsChangeXwr;
        Universe.ClearChangeMode();
        if (isChangeXwr)
        {
            SetState(State.End);
            SequenceManager.ChangeSequence("UniverseQuestArea", TransitionType.XwrUniverse_Change);
        }
        else if (!IsStayArea)
        {
            // The gauge is no longer full, so the visit ends. The transition follows the area that
            // was shown, not the current occurrence.
            Universe.ClearBackupQuestIds();
            Exit(_areaMode == AreaMode.XwrUniverse ? TransitionType.XwrUniverse_Exit : TransitionType.UniverseQuest_Exit);
        }
        else
        {
            const SpDramaData.Trigger trigger = SpDramaData.Trigger.UniverseQuest;
            // Without master data, with the story already read or with none listed, the player
            // goes straight to the quests.
            if (DataManager.spdrama.masterData is { } dramas && !dramas.IsRead(trigger) && dramas.GetSpDramaDataList(trigger) is [var first, ..])
                yield return PlayDrama(first.drama_id, forbiddenSkip: false);
            SetState(State.QuestSelect);
        }
    }

    IEnumerator PlayDrama(int dramaId, bool forbiddenSkip)
    {
        SetState(State.SpStory);
        // The music fades while the screen is being covered, and the area's music starts again
        // after the story.
        SoundManager.GetBgmPlayer().FadeOut(MusicFade);
        yield return SequenceManager.Covered();
        var panelDrama = PanelDrama.Create(_nullDrama)!;
        panelDrama.PlaySpDrama(dramaId, forbiddenSkip, isSave: true, book: false);
        yield return Wait.For(panelDrama.IsDramaDone);
        // The story is removed behind a cover, so that the area doesn't appear abruptly.
        yield return SequenceManager.Covered(TransitionType.Fade);
        SequenceManager.FinishTransition();
        panelDrama.ExitEvent();
        panelDrama.Object.Destroy();
        SoundManager.GetBgmPlayer().Play(AreaBgm);
    }

    void Exit(TransitionType transition)
    {
        // End makes IsManipulatable false, so a second tap on back can't start another scene
        // change.
        SetState(State.End);
        (Client.lastAreaID, Client.lastTownID, Client.selectedQuestDigest) = (-1, -1, null);
        SequenceManager.ChangeSequence("Headquarters", transition);
    }
}
