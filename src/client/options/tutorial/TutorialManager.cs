namespace Veylorn;

/// <summary>Leads a new player through the first steps. The server counts them; this knows where each is played and what ends it.</summary>
public static partial class TutorialManager
{
    public const string _playerPrefSkipTutorial = "SkipTutorial";
    public const string ShownHowToMultiPicPrefsName = "ShownHowToMultiPicDlalogPrefs";
    public const string HowToMultiPicDialogTitle = "Brasswyn的玩法", HowToMultiPicDialogBundlePath = "Bundle/Tutorial";
    public static readonly string[] HowToMultiPicDialogImageNames = ["Tutorial_00_01", "Tutorial_00_02", "Tutorial_00_03", "Tutorial_00_04", "Tutorial_00_05"];

    /// <summary>What the setting <see cref="_playerPrefSkipTutorial"/> says.</summary>
    public enum SkipState { None, Running, Finished }

    const int OwnQuest = 210001, Completed = 257;

    /// <summary>A copy of the player's step, as of the last scene change or answer.</summary>
    public static TutorialStep _tutorialStep = TutorialStep.Max;
    public static int _tutorialDramaChapter = 1, _tutorialQuestID = OwnQuest;

    /// <summary>The last step has ended; the map takes its guide away.</summary>
    public static bool _showTutorialEndNotify;

    public static SkipState Skip
    {
        get => (SkipState)LocalSettings.GetInt(_playerPrefSkipTutorial);
        set
        {
            LocalSettings.Set(_playerPrefSkipTutorial, (int)value);
            LocalSettings.Save();
        }
    }

    static TutorialStep PlayerStep => (TutorialStep?)DataManager.user.player?.tutorial ?? TutorialStep.Max;
    static bool IsSkipping => Skip == SkipState.Running && _tutorialStep < TutorialStep.DirectToPresent;

    public static bool IsTutorial() => PlayerStep is >= TutorialStep.IntroDrama and < TutorialStep.Max;

    public static int GetCurrentTutorialStep() => (int)_tutorialStep;
    public static int GetCurrentChapterNo() => _tutorialDramaChapter;
    public static void NextChapter() => _tutorialDramaChapter++;
    public static void UpdateTutorialStep() => _tutorialStep = PlayerStep;

    public static void UpdateDramaChapter()
    {
        if (GetDramaChapter((int)_tutorialStep) is > 0 and var chapter)
            _tutorialDramaChapter = chapter;
    }

    public static void ClearTutorialData() => (_tutorialStep, _tutorialDramaChapter, _tutorialQuestID, _showTutorialEndNotify) = (TutorialStep.Max, 1, OwnQuest, false);

    /// <summary>Prepares the step at which the player stopped.</summary>
    public static string StartTutorial(bool changeSequence) => StartTutorial(PlayerStep, changeSequence);

    public static string StartTutorial(TutorialStep step, bool changeSequence)
    {
        (_tutorialStep, _tutorialDramaChapter, _showTutorialEndNotify) = (step, Math.Max(1, GetDramaChapter((int)step)), false);
        PlaceOnMap(IsSkipping ? TutorialStep.IntroDrama : step);
        if (step == TutorialStep.SelectRouteQuest && !IsSkipping)
            return NextTutorialSequence(false);
        if (!changeSequence)
            return IsSkipping ? "Intro" : "Map";
        if (step is TutorialStep.TutorialQuest_1 or TutorialStep.TutorialQuest_2 && !IsSkipping)
        {
            EnterTutorialQuest();
            return "Map";
        }
        var scene = GetTutorialSeqName((int)step);
        SequenceManager.ChangeSequence(scene, TransitionType.Fade);
        return scene;
    }

    /// <summary>Ends the current step on the server.</summary>
    /// <returns>The scene of the next one.</returns>
    public static string NextTutorialSequence(bool changeSequence)
    {
        var (next, active) = (GetNextTutorialSequence(), Scenes.Current);
        if (_tutorialStep is TutorialStep.IntroEnd or TutorialStep.TutorialQuest_1)
            EnterTutorialQuest();
        else if (_tutorialStep == TutorialStep.SelectRouteQuest && active == "Event")
        {
            next = GetTutorialSeqName((int)PlayerStep);
            GoOn();
        }
        else
            Ask(answer => DataManager.accessor.proceedTutorial(answer, (int)_tutorialStep), GoOn);
        return next;

        void GoOn()
        {
            UpdateTutorialStep();
            UpdateDramaChapter();
            if (!IsTutorial())
                End();
            else if (changeSequence && active != next)
                SequenceManager.ChangeSequence(next, TransitionType.Fade);
        }
    }

    /// <summary>Whoever has played the lessons needs no pages that tell the same.</summary>
    static void End()
    {
        _showTutorialEndNotify = true;
        FirstDays.Begin();
        if (Skip == SkipState.None)
            SavePrefsShownHowToMultiPicDialog();
    }

    /// <summary>Goes into the next battle of the tutorial's own quest, by way of its drama.</summary>
    public static void EnterTutorialQuest()
    {
        var battle = DataManager.battle;
        battle.selectedHelper = null;
        Ask(answer => DataManager.accessor.questEntry(answer, QuestType.Main, _tutorialQuestID, helperID: -1, helperType: 0, partyIdx: 0), () =>
        {
            PanelTown._setQuestEffect = PanelAreaMap._setRouteOpenEffect = true;
            UpdateTutorialStep();
            if (battle.hasDrama())
            {
                SeqEvent.SetDramaInfo(battle.drama!.dramaID, battle.drama.chapter, isBattleAfter: false, battle.drama, null);
                SequenceManager.ChangeSequence("Event", TransitionType.FadeWait);
            }
            else
                SequenceManager.ChangeSequence(SequenceManager.ChangePattern.Battle);
        });
    }

    /// <summary>A lesson can't go on from a step that the server has refused; the title finds out where the player stands.</summary>
    public static void Ask(Action<Action<DP_RESULT>> operation, Action then)
    {
        SequenceManager.ShowProgressIcon(true);
        operation(result =>
        {
            SequenceManager.ShowProgressIcon(false);
            if (result != DP_RESULT.OK)
                throw new ReturnToTitleException();
            then();
        });
    }

    static void PlaceOnMap(TutorialStep step)
    {
        var isOwnQuest = step is >= TutorialStep.IntroDrama and <= TutorialStep.TutorialQuest_2;
        var isOnRoad = step is >= TutorialStep.SelectRouteQuest and <= TutorialStep.TownEvent_IntroToMainQuest or >= TutorialStep.RouteBattle_2 and < TutorialStep.Max;
        (SeqMap._currentMapType, SeqMap._currentAreaID, SeqMap._currentTownID) =
            isOnRoad && Skip > SkipState.None ? (SeqMap.MapType.World, -1, -1)
            : isOnRoad || isOwnQuest ? (SeqMap.MapType.Area, 1, -1)
            : (SeqMap.MapType.Town, 1, 1);
        (SeqMap._currentWorldID, _tutorialQuestID) = (1, isOwnQuest ? OwnQuest : -1);
        if (isOwnQuest && step <= TutorialStep.IntroEnd)
            InitPlayerPrefs();
    }

    /// <summary>The first map as a new player finds it.</summary>
    public static void InitPlayerPrefs()
    {
        LocalSettings.Set("WorldId", 1);
        LocalSettings.Set("BattlePartyIdx", 0);
        foreach (var area in DataManager.map.getAreas() ?? [])
        {
            LocalSettings.Set($"LastFrom{area.areaId}", -1);
            LocalSettings.Set($"LastTo{area.areaId}", -1);
            // The first tavern is introduced by the tutorial itself.
            foreach (var place in area.places.Where(place => place.gacha >= 1))
                LocalSettings.Set($"FirstTimeGachaFlg_{place.gacha}", place.gacha == 1 ? 1 : 0);
        }
    }

    /// <summary>Called with each answer about the tutorial.</summary>
    public static void FinishTutorial()
    {
        if (DataManager.user.player?.tutorial >= Completed)
            NativePlugin.Platform.ReportMilestone("tutorial_complete", ("tutorial_end", "1"));
    }

    public static void SavePrefsShownHowToMultiPicDialog() => LocalSettings.Set(ShownHowToMultiPicPrefsName, 1);
    public static void ClearPrefsShownHowToMultiPicDialog() => LocalSettings.Delete(ShownHowToMultiPicPrefsName);
    public static bool IsShownHowToMultiPicDialogByPrefs() => LocalSettings.GetInt(ShownHowToMultiPicPrefsName) != 0;
}
