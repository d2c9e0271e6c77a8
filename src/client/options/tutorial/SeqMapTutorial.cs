/*
 * Plays the scripts of parts C and D over the map. StartTutorial picks the script and decides
 * whether quests are held back; Locate, SequenceCommand and IsMet then turn the script's words
 * into map objects, actions and states. When a script ends, OnDramaEnd loads the next section in
 * place or moves the tutorial on, except after a Login hold, where the login's callback does so.
 */
using static Veylorn.CommonMenuItem;
using static Veylorn.SeqMapTutorial.TutorialSeqState;
using static Veylorn.TutorialManager;

namespace Veylorn;

/// <summary>The lessons on the map: the first road, the first town, the menu and the farewell.</summary>
public sealed class SeqMapTutorial : TutorialGuide
{
    /// <summary>Which of the two scripts is played.</summary>
    public enum TutorialSeqState { partC, partD }

    /// <summary>The scripts call them by these names.</summary>
    enum PointCommand { Error = -1, TargetIcon, LandmarkIcon, MainQuest, QuestStep, QuestBonus, BarButton, ExitButton, ArcanaSubParty, ArcanaSubCompose, PresentIcon, Max }

    const string Login = "Login", EndDialog = "EndDialog";

    /// <summary>A town keeps its quests back until the lesson brings them in.</summary>
    public static bool _showQuestList = true;

    TutorialSeqState _state;
    /// <summary>
    /// Remembers the last pointer asked for, with Max for none yet. EnableCurrentCollider points
    /// there again, and ShowEndDialog chooses its text by it.
    /// </summary>
    PointCommand _lastPtCmd = PointCommand.Max;

    string Script => _state == partC ? PartC : PartD;
    static SeqMap Map => SeqMap.getInstance()!;

    public override void StartTutorial()
    {
        _state = GetCurrentPartName() == "C" ? partC : partD;
        Load(Script);
        // Since and binds tighter than or, quests are held back before MainQuest_1_1 and also from
        // TownEvent_DirectToBar through MainQuest_2_1, both ends included.
        _showQuestList = _tutorialStep is not (< TutorialStep.MainQuest_1_1 or >= TutorialStep.TownEvent_DirectToBar and <= TutorialStep.MainQuest_2_1);
    }

    public override void OnTapGUI()
    {
        base.OnTapGUI();
        // A tap releases only a hold on UserInput; here any other hold is left standing.
        if (!IsPlaying || _holdCommand != UserInput)
            return;
        Release();
        CheckEnd();
    }

    /// <summary>The player has backed out of what the tap began, and has to tap again.</summary>
    public void EnableCurrentCollider(bool setPointer)
    {
        _dummyTouchObj.Object.Active = true;
        // The value is written as its name, which Parse reads back: TargetIcon becomes the text
        // TargetIcon and then the same value again.
        if (setPointer)
            SetPointerIcon($"{_lastPtCmd}");
    }

    protected override void OnFrame()
    {
        // While the end notice is due, the base's work for the frame is left out and the map is
        // called instead, on each frame until the flag falls.
        if (_showTutorialEndNotify)
            Map.EndTutorial();
        else
            base.OnFrame();
    }

    protected override void SetPointerIcon(string keyword)
    {
        _lastPtCmd = Parse(keyword);
        base.SetPointerIcon(keyword);
    }

    /// <summary>
    /// Case counts: MainQuest is found, but mainQuest gives Error, for which Locate has no spot.
    /// </summary>
    static PointCommand Parse(string keyword) => Enum.TryParse<PointCommand>(keyword, out var command) ? command : PointCommand.Error;

    /// <summary>
    /// MainQuest, QuestStep and QuestBonus share one object and differ only in the position given
    /// with it. Without a next main quest the landmark of place 1 is used.
    /// </summary>
    protected override Spot? Locate(string keyword) => Parse(keyword) switch
    {
        PointCommand.TargetIcon => new(Map.GetCurrentTargetIcon(), new(-20, 24)),
        PointCommand.LandmarkIcon => new(Map.GetLandmarkIcon(DataManager.quest.nextMainQuest?.place_id ?? 1), new(-30, 30)),
        PointCommand.MainQuest => new(Map.GetMainQuestItem(), new(-160, 10)),
        PointCommand.QuestStep => new(Map.GetMainQuestItem(), new(-160, -30)),
        PointCommand.QuestBonus => new(Map.GetMainQuestItem(), new(235, -5)),
        PointCommand.BarButton => new(Map.GetBarButton(), new(30, 20), FlipX: true),
        PointCommand.ExitButton => new(Map.GetExitButton(), new(62, 22), FlipX: true),
        PointCommand.ArcanaSubParty => new(Map.GetMenuBtnObj(CommonMenuType.Party), new(0, 30)),
        PointCommand.ArcanaSubCompose => new(Map.GetMenuBtnObj(CommonMenuType.Compose), new(-30, 30)),
        PointCommand.PresentIcon => new(Map.GetPresentIcon(), new(-4, -58), FlipY: true),
        _ => null,
    };

    protected override void SequenceCommand(string command)
    {
        switch (command)
        {
            case "BringQuestList":
                // The flag is static, so the change outlasts this object.
                _showQuestList = true;
                Map.BringQuestListIn();
                break;
            case "BringMainMenu": Map.BringMainMenuIn(CommonMenuType.Alcana); break;
            case "HidePanel": _panelTutorial.HidePanel(); break;
            case "DisableTouchBlock": StartRoutine(FreeTouches()); break;
            case "ShowCommonDialog": ShowEndDialog(); break;
            case Login: TutorialLogin(); break;
        }
    }

    /// <summary>The second half of a double click on the text would choose whoever lies under it.</summary>
    IEnumerator FreeTouches()
    {
        while (_panelTutorial.TakesClicks)
            yield return null;
        _panelTutorial.EnableTouchBlock(false);
    }

    /// <summary>
    /// TutorialStep is met at fixed sets of part, chapter and step: chapter 3 of part C needs step
    /// 8, so step 7 fails, while in part D a step above 20 will do in any chapter. Login and
    /// EndDialog are not listed and so are never met here; ShowEndDialog releases the latter.
    /// </summary>
    protected override bool IsMet(string hold) => hold switch
    {
        "LoadScene" or "OpenRouteEffect" => Map.GetAreaMapState() == PanelAreaMap.AreaMapState.Update,
        "LoadWorld" => Map.GetWorldMapState() == PanelHome.HomeState.Update,
        "OpenTownPanel" => Map.GetTownState() == PanelTown.LandmarkState.Update,
        "DismissTownPanel" => Map.GetTownState() == PanelTown.LandmarkState.Max,
        "OpenHelperPanel" => Map.GetMapSeqState() == SeqMap.MapSeqState.SelectHelper,
        "OpenMainMenu" => Map.IsMainMenuAnimEnd(),
        "QuestListIn" => Map.IsQuestInAnimEnd(),
        "TutorialStep" => (_state, GetCurrentChapterNo(), GetCurrentTutorialStep())
            is (partC, 1, 6) or (partC, 3, 8) or (partC, 5, 10) or (partD, 4, 15) or (partD, 6, 17) or (partD, _, > 20),
        _ => false,
    };

    protected override void OnDramaEnd()
    {
        // TutorialLogin moves the sequence on when the login has answered; doing it here as well
        // would advance it twice.
        if (_holdCommand == Login)
            return;
        // At these three steps the script is loaded again and the scene stays. At other steps the
        // scene is left, unless the script ended on a UserInput hold: TownEvent_ChapterInfo gives
        // leaves as false, and another step held on LoadScene gives true.
        var goesOnHere = _tutorialStep is TutorialStep.TownEvent_IntroToMainQuest or TutorialStep.TownEvent_ChapterInfo or TutorialStep.TownEvent_HelperActive;
        var leaves = !goesOnHere && _holdCommand != UserInput;
        if (goesOnHere)
            Load(Script);
        if (IsTutorialSequence())
            NextTutorialSequence(leaves);
    }

    void ShowEndDialog()
    {
        // The text about the reward in the present box goes to a player who has skipped the
        // lessons or was last pointed to the exit; others are told where to follow the quests.
        var message = LocalSettings.GetInt(_playerPrefSkipTutorial) > 0 || _lastPtCmd == PointCommand.ExitButton
            ? "禮物箱裡\n收到了新手教學達成報酬。\n從禮物畫面右下角的禮物箱圖像中\n可以進行領取。以上新手教學結束。\n辛苦了！"
            : "任務的後續與活動資訊等內容、\n可以從首頁畫面中進行確認請按主線鍵移動。";
        PanelCommonDialog.Ask(Object, message, _ =>
        {
            // The dialog can also be answered under another hold, which must not be released by
            // it.
            if (_holdCommand == EndDialog)
                Release();
        }, okSound: "SE_FIX");
    }

    /// <summary>Brings the bonuses that were kept back while the lessons ran.</summary>
    void TutorialLogin()
    {
        // Shown before the request, so that even an answer that comes at once takes the icon down
        // again.
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.startLogin(_ =>
        {
            SequenceManager.ShowProgressIcon(false);
            NextTutorialSequence(changeSequence: false);
        }, processError: true);
    }
}
