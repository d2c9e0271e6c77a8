/*
 * Keeps the filters of the town's quests and hands them to the two lists. ShowTabs sets them up
 * from _questList: it enables the difficulties on offer, builds the hero buttons, settles the
 * stored values and opens a tab. After that a new choice is kept first and then ends in
 * ApplyConditions, which passes difficulty, refinement and hero to the lists. Difficulty, tab and
 * hero are stored preferences, while the refinement lives only in this object.
 */
namespace Veylorn;

// Which of the town's quests are seen: the tab, and for the story its difficulty, its hero and what is left to do.
public sealed partial class PanelNormalTown
{
    public enum RefineType { All, NoComplete, NoClear, Max }

    public const int AllHeroes = (int)daQuest.HeroType.Max;
    const int MainTab = 0, SubTab = 1, OthersDifficulty = 1, SeasonedRank = 50, V4Generation = 2;

    /// <summary>
    /// Indexed by RefineType like s_refineList, so both must keep the order of the enum.
    /// </summary>
    static readonly string[] s_strList = ["全部", "未全通", "未過關"];

    /// <summary>By <see cref="RefineType"/>.</summary>
    static readonly PanelQuestRefine.CallBackType[] s_refineList =
        [PanelQuestRefine.CallBackType.All, PanelQuestRefine.CallBackType.NoComplete, PanelQuestRefine.CallBackType.NoClear];

    [Ui] ClipPlayer _animDifficulty;
    [Ui] Toggle[] _tabs;
    [Ui] Button[] _buttonDifficulty;
    [Ui] SceneObject[] _spriteDifficultyArrow;
    [Ui] SceneObject _nullRefineButton;
    [Ui] Label _labelRefineType;
    [Ui] MainQuestFilter _mainQuestFilter;

    PanelQuestRefine? _panelQuestRefine;
    RefineType _refineType;
    int _refineHeroType = AllHeroes;

    /// <summary>The story stands among the other quests, and its filters rest.</summary>
    bool _isOneList;

    /// <summary>
    /// A filter outside 0 to AllHeroes - 1 admits every hero; one inside that range admits just its
    /// own.
    /// </summary>
    public static bool Admits(int heroFilter, int hero) => heroFilter is < 0 or >= AllHeroes || heroFilter == hero;

    /// <summary>The stored difficulty, or one that the town has.</summary>
    public int GetSavedDifficulty()
    {
        if (SequenceManager.GetPrefsSequenceMap(0) == V4Generation)
            return 0;
        int[] choices = [daQuest.GetMainQuestDifficultyPrefs(DataManager.user.player?.lv >= SeasonedRank ? 1 : 0), 1, 2, 0];
        // Takes the first choice whose button is enabled. If 0 is stored and only 1 and 2 are
        // enabled, 1 wins, as it comes before 2 among the fallbacks; with none enabled the result
        // is 1 as well.
        return choices.FirstOrDefault(choice => _buttonDifficulty.ElementAtOrDefault(choice) is { IsEnabled: true }, 1);
    }

    public void SetHeroRefine(int heroType)
    {
        LocalSettings.Set(MainQuestFilter._playerPrefsMainQuestFilter, _refineHeroType = heroType);
        LocalSettings.Save();
        ApplyConditions();
    }

    void ShowTabs(QuestTabType tabs)
    {
        foreach (var (i, header) in _nullQuestTab.Index())
            header.Active = i == (int)tabs;
        // Must come before GetSavedDifficulty, which asks these buttons what the town has.
        UpdateDifficultyButton();
        var story = _questList.FindAll(quest => quest.type == QuestType.Main);
        // A filter for a hero who has no button here would empty the list, with no way to lift it.
        if (!_isOneList && !_mainQuestFilter.Initialize(Object, story, _refineHeroType))
            _refineHeroType = AllHeroes;
        // Without a story tab the refine button is hidden, so a kept choice could not be changed.
        if (tabs == QuestTabType.SubOnly)
            _refineType = RefineType.All;
        if (tabs != QuestTabType.SubOnly || _isOneList)
            daQuest.SetMainQuestDifficultyPrefs(GetSavedDifficulty());
        // A town with one kind of quest opens its tab without touching the stored one.
        ShowTab(tabs switch { QuestTabType.Both => daQuest.GetActiveQuestTabPrefs(MainTab), QuestTabType.MainOnly => MainTab, _ => SubTab }, animate: false);
        // SetHeroRefine would overwrite the stored hero; in one list that choice is left alone.
        if (_isOneList)
            ApplyConditions();
        else
            SetHeroRefine(_refineHeroType);
    }

    void HideTabs() => Array.ForEach(_nullQuestTab, header => header.Active = false);

    void ShowTab(int index, bool animate)
    {
        var isMain = index == MainTab;
        _panelMainQuestList.Object.Active = _nullRefineButton.Active = _mainQuestFilter.Object.Active = _animDifficulty.Object.Active = isMain;
        _panelSubQuestList.Object.Active = !isMain;
        foreach (var (i, tab) in _tabs.Index())
            tab.SetSilently(i == index);
        if (animate && isMain)
            _animDifficulty.Play("Town_Difficulty_in01");
    }

    void UpdateDifficultyButton()
    {
        // One active story quest playable at index i is enough; a missing or shorter array counts
        // as not playable.
        foreach (var (i, button) in _buttonDifficulty.Index())
            button.IsEnabled = _questList.Exists(quest => quest.IsV3MainQuest() && DataManager.quest.isActive(quest) && quest.playable_difficult?.ElementAtOrDefault(i) == true);
        _buttonDifficulty[0].Object.Active = _buttonDifficulty[0].IsEnabled;
    }

    void ApplyConditions()
    {
        var difficulty = daQuest.GetMainQuestDifficultyPrefs();
        foreach (var (i, marker) in _spriteDifficultyArrow.Index())
            marker.Active = i == difficulty;
        _labelRefineType.Text = s_strList[(int)_refineType];
        _panelMainQuestList.SetCondition(difficulty, _refineType, _refineHeroType);
        // The other quests ignore refinement and hero. Only when the story stands among them does
        // the chosen difficulty reach this list; otherwise it gets 1.
        _panelSubQuestList.SetCondition(_isOneList ? difficulty : OthersDifficulty, RefineType.All, AllHeroes);
    }

    void OnTouchTabMain() => ChooseTab(MainTab);
    void OnTouchTabSub() => ChooseTab(SubTab);

    void ChooseTab(int index)
    {
        if (daQuest.GetActiveQuestTabPrefs(MainTab) == index)
            return;
        Sfx.Play("SE_TOUCH");
        daQuest.SetActiveQuestTabPrefs(index);
        ShowTab(index, animate: true);
        ApplyConditions();
    }

    void SetDifficultyTag(SceneObject button)
    {
        var difficulty = Array.FindIndex(_buttonDifficulty, one => one.Object == button);
        if (difficulty == daQuest.GetMainQuestDifficultyPrefs())
            return;
        Sfx.Play("SE_TOUCH");
        daQuest.SetMainQuestDifficultyPrefs(difficulty);
        ApplyConditions();
    }

    void OnTouchRefine()
    {
        Sfx.Play("SE_TOUCH");
        if (_panelQuestRefine)
            return;
        var window = Resources.Instantiate<PanelQuestRefine>(Folder + "Panel_QuestRefine", _nullCommonWindow);
        _panelQuestRefine = window;
        if (!window)
            return;
        window.SetButton(s_refineList[(int)_refineType]);
        window.BringIn(answer =>
        {
            window.Dismiss(true);
            _panelQuestRefine = null;
            if (answer == PanelQuestRefine.CallBackType.None)
                return;
            // The answer's place in s_refineList is the RefineType: NoClear stands at 2.
            _refineType = (RefineType)Array.IndexOf(s_refineList, answer);
            ApplyConditions();
        });
    }
}
