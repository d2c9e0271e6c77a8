/*
 * Runs the story screen, which shows one of three views: chart, quest list or chapter rewards.
 * OnStart picks the first view, the touch handlers change it through Switch, and SetView sets the
 * title, buttons and panels for it. Windows for filtering, node details and drama open on top and
 * hand their answers to callbacks here. IsDispWindow joins their state into one test that guards
 * most input, so the window fields must be cleared when a window closes.
 */
using static Veylorn.StoryFrame;
using Edge = Veylorn.PanelCommonEdge.ObjectType;
using Filter = Veylorn.PanelHeroRefineWindow.CallBackType;

namespace Veylorn;

/// <summary>The chart of the third story, the list of other quests and the chapters' rewards. Away from the third map it is only the list.</summary>
public sealed class PanelStoryChart : Component
{
    enum View { Chart, Quests, Rewards }

    /// <summary>
    /// Compared with the saved map number in OnStart; on any other map the chart and rewards
    /// buttons stay hidden.
    /// </summary>
    const int ThirdMap = 1;

    /// <summary>It opens on the characters' own quests.</summary>
    public static bool CharaQuestOpenFlag;

    [Ui] StoryFrame _frame;
    [Ui] Camera _uiCamera;
    [Ui] PanelChartMap _panelChartMap;
    [Ui] PanelStoryChartEffect _panelStoryChartEffect;
    [Ui] PanelStorySelect _panelStorySelect;
    [Ui] StoryRewardBadge _nullNotReceivedReward;
    [Ui] SceneObject _nullPanelStoryChartCloud, _nullPanelStorySelect, _nullPanelQuestJump, _nullPanelStoryReward, _nullHelpButton;
    [Ui] SceneObject _nullDesk, _nullStoryChartDetailWindow, _nullPanelHeroRefineWindow, _nullPanelDrama;
    [Ui] SceneObject _buttonRefine, _buttonQuest, _buttonStoryChart, _buttonStoryReward;
    [Ui] Label _labelTitle, _labelRefine;

    /// <summary>
    /// Lives only while the quest list is on view: ShowQuestJump makes it and SetView destroys it
    /// when another view comes.
    /// </summary>
    PanelQuestJump? _panelQuestJump;
    PanelStoryRewardWindow? _panelStoryReward;
    PanelStoryChartDetailWindow? _panelStoryChartDetailWindow;
    PanelHeroRefineWindow? _panelHeroRefineWindow;
    /// <summary>
    /// Made for the first drama and then kept: later ones hide it and use it again.
    /// </summary>
    PanelDrama? _panelDrama;
    /// <summary>
    /// Kept here so that the next filter window can mark the choice in force.
    /// </summary>
    Filter _currentRefine = Filter.All;
    bool _hasChart, _isPlayingDrama;

    /// <summary>
    /// True while anything lies over the view or an effect or drama runs. Whatever is to block the
    /// buttons has to be added here.
    /// </summary>
    public bool IsDispWindow => _frame.IsDispWindow || _panelStoryChartEffect.IsPlaying || _panelHeroRefineWindow || _panelStorySelect.IsDispWindow
        || _panelQuestJump is { IsDispWindow: true } || _panelStoryReward || _panelStoryChartDetailWindow || _isPlayingDrama;

    protected override void OnStart()
    {
        _hasChart = SequenceManager.GetPrefsSequenceMap(0) == ThirdMap;
        // Takes the chart's layer out of what this camera draws and leaves its other layers alone.
        _uiCamera.Layers &= ~(1 << PanelChartMap.Layer);
        _frame.Initialize();
        _frame.Edge.SetObjectActive(Edge.Back, SequenceManager.GetLastSequenceName() == "V3MainStorySelect");
        if (_hasChart)
            _panelChartMap.Initialize(this);
        if (_hasChart && !CharaQuestOpenFlag)
            ShowChartMap();
        else
            ShowQuestJump();
        // Cleared once it has chosen the view, so the request holds for one opening and the next
        // starts on the chart again.
        CharaQuestOpenFlag = false;
        _panelStoryChartEffect.Initialize(_panelChartMap);
        // The introduction is skipped if something is already on display, such as an effect that
        // has just begun.
        if (_hasChart && !IsDispWindow)
            _frame.IntroduceRewards();
    }

    void ShowChartMap() => SetView(View.Chart, "路線地圖");

    void ShowQuestJump()
    {
        // SetView spares an existing list when the view is Quests, so showing the list again
        // reuses the panel and only initialises it anew.
        SetView(View.Quests, "任務一覽");
        (_panelQuestJump ??= Create<PanelQuestJump>("Panel_QuestJump", _nullPanelQuestJump)).Initialize(Object);
    }

    void ShowStoryRewardWindow()
    {
        SetView(View.Rewards, "章節通關報酬一覽");
        _panelStoryReward = PanelStoryRewardWindow.Create(_nullPanelStoryReward, offersWays: true);
        // While this window is open IsDispWindow blocks the view buttons, so the way back to the
        // chart leads through this callback, whatever the answer is.
        _panelStoryReward.OnSelectReward(_ =>
        {
            CloseStoryRewardWindow();
            ShowChartMap();
        });
    }

    void CloseStoryRewardWindow()
    {
        _panelStoryReward?.Dismiss(true);
        // IsDispWindow looks at this field, and the next view is usable once it is empty.
        _panelStoryReward = null;
    }

    void SetView(View view, string title)
    {
        var isChart = view == View.Chart;
        _labelTitle.Text = title;
        _nullHelpButton.Active = !isChart;
        _buttonQuest.Active = _buttonRefine.Active = _nullPanelStoryChartCloud.Active = _nullPanelStorySelect.Active = isChart;
        _buttonStoryChart.Active = _hasChart && view == View.Quests;
        _buttonStoryReward.Active = _hasChart && view != View.Rewards;
        // The map stays active behind the rewards and is turned off only for the quest list.
        _panelChartMap.SetPanelActive(view != View.Quests);
        _nullDesk.Active = view == View.Quests;
        _nullNotReceivedReward.UpdateStoryNotReceivedNum();
        // What follows clears away the quest list, so it must not run while that list is the view
        // being shown.
        if (view == View.Quests)
            return;
        _frame.SetObjectActiveOff(Edge.Sort);
        _panelQuestJump?.Object.Destroy();
        _panelQuestJump = null;
    }

    /// <summary>
    /// The common guard for changing views: with a window open the tap is ignored, without a sound.
    /// </summary>
    void Switch(Action show)
    {
        if (IsDispWindow)
            return;
        Sfx.Play("SE_TOUCH");
        show();
    }

    void OnTouchQuest() => Switch(ShowQuestJump);
    void OnTouchChartMap() => Switch(ShowChartMap);
    void OnTouchStoryReward() => Switch(ShowStoryRewardWindow);
    void OnTouchHelp() => _frame.ShowHelpWindow(QuestListHelp);
    void OnTouchBack() => Leave(SequenceManager.GetLastSequenceName());
    void OnTouchClose() => Leave("Map");

    void Leave(string scene)
    {
        if (!IsDispWindow)
            SequenceManager.ChangeSequence(scene);
    }

    /// <summary>
    /// Without a quest list there is nothing to sort, and the tap does nothing.
    /// </summary>
    void OnTouchSort()
    {
        if (!IsDispWindow)
            _panelQuestJump?.OnTouchSort(_nullStoryChartDetailWindow);
    }

    protected override void OnFrame()
    {
        // The poll that takes this component runs only if the first poll saw the button and no
        // window is open.
        if (!SequenceManager.PollBackButton() || IsDispWindow || !SequenceManager.PollBackButton(this))
            return;
        // The key does what the visible button would: to the previous scene if the back button is
        // shown, otherwise to the map.
        var goesBack = _frame.Edge.IsObjectActive(Edge.Back);
        Sfx.Play(goesBack ? "SE_CANCEL" : "SE_FIX");
        Leave(goesBack ? SequenceManager.GetLastSequenceName() : "Map");
    }

    void OnTouchRefine()
    {
        if (IsDispWindow)
            return;
        Sfx.Play("SE_TOUCH");
        // The local keeps hold of this window for the callback, whatever the field holds by then.
        var window = _panelHeroRefineWindow = Create<PanelHeroRefineWindow>("Panel_HeroRefine", _nullPanelHeroRefineWindow);
        window.SetButton(_currentRefine);
        window.BringIn(filter =>
        {
            window.Dismiss(true);
            _panelHeroRefineWindow = null;
            // None means that the window was closed without a choice, so label and filter stay as
            // they are.
            if (filter == Filter.None)
                return;
            // Stores the new filter while reading its text, so the label and the next window agree
            // with the map.
            _labelRefine.Text = PanelHeroRefineWindow.GetRefineText(_currentRefine = filter);
            _panelChartMap.RefineHeroType(filter);
        });
    }

    public void SetStoryLabel(int story) => _panelStorySelect.SetStoryLabel(story);

    public void ShowStoryChartDetailWindow(QuestTreeData[] node)
    {
        // At least one active row is required, because the detail window selects its first hero
        // icon and makes icons for active rows only.
        if (IsDispWindow || !node.Any(row => row.IsActive()))
            return;
        var window = _panelStoryChartDetailWindow = Create<PanelStoryChartDetailWindow>("Panel_StoryChartDetailWindow", _nullStoryChartDetailWindow);
        window.Initialize(node);
        window.BringIn(answer =>
        {
            window.Dismiss(true);
            _panelStoryChartDetailWindow = null;
            // The answer is still read from the window after its dismissal. For a drama the quest
            // ids are collected into an array before the routine starts, leaving out those that do
            // not exist.
            if (answer == PanelStoryChartDetailWindow.CallBackType.Quest)
                MainStorySelectManager.JumpToV3MainQuest(window._curQuestTreeData.GetQuestDigest());
            else if (answer == PanelStoryChartDetailWindow.CallBackType.Drama)
                StartRoutine(PlayDrama(node, [.. window.GetQuestList().Where(DataManager.quest.isQuestExist)]));
        });
    }

    IEnumerator PlayDrama(QuestTreeData[] node, int[] questIds)
    {
        // Set before the first wait, so that input stays blocked through the fade, the drama and
        // the return.
        _isPlayingDrama = true;
        SoundManager.GetBgmPlayer().FadeOut(0.3f);
        yield return SequenceManager.Covered();
        // The map is switched off only once the screen is covered, so that its vanishing is not
        // seen.
        _panelChartMap.SetPanelActive(false);
        var drama = _panelDrama ??= PanelDrama.Create(_nullPanelDrama)!;
        drama.EnableMenuButton(true);
        drama.PlayV3MainDrama(questIds);
        yield return Wait.For(drama.IsDramaDone);
        // The drama may have ended behind a cover that waits for its owner.
        yield return SequenceManager.Covered();
        _panelChartMap.SetPanelActive(true);
        SoundManager.GetBgmPlayer().Play("BGM_MENU");
        drama.ExitEvent();
        drama.Hide(true);
        SequenceManager.FinishTransition();
        // This must come before the next call, which returns at once while IsDispWindow is true.
        _isPlayingDrama = false;
        // Opens a new detail window on the same node, so the player returns to where the drama was
        // started.
        ShowStoryChartDetailWindow(node);
    }
}
