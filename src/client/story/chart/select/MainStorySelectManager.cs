/*
 * Runs the scene in which a hero's story is chosen: OnStart fills the frame, the cards and the
 * reward badge, and then ends the transition. The dialog and the reward window are made on demand,
 * and their fields are emptied when they close. IsDispWindow reads those fields, and while it is
 * true the chart, the close button and the back key do nothing. The cards come back here through
 * JumpToV3MainQuest, which stores the destination before it changes to the map.
 */
namespace Veylorn;

/// <summary>The choice among the heroes' stories of the third part, with the ways to the chart and to the chapters' rewards.</summary>
public sealed class MainStorySelectManager : SceneSingleton<MainStorySelectManager>
{
    [Ui] StoryFrame _frame;
    [Ui] StoryRewardBadge _nullNotReceivedReward;
    [Ui] SelectMainStoryList _list;

    CommonVariableDialog? _commonDialog;
    PanelStoryRewardWindow? _panelStoryReward;

    public bool IsDispWindow => _frame.IsDispWindow || _commonDialog || _panelStoryReward;

    public static void JumpToV3MainQuest(QuestDigest? quest)
    {
        if (quest is null)
            return;
        SeqMap.ReturnFromCoverEvent();
        DataManager.clientData.BeginJourney(quest.area_id, quest.place_id);
        LocalSettings.Set("MainQuestFilter", quest.hero);
        daQuest.SetActiveQuestTabPrefs(0);
        ChoosePlayableDifficulty(quest);
        SequenceManager.ChangeSequence("Map");
    }

    public static void ChoosePlayableDifficulty(QuestDigest quest)
    {
        // A missing list, or a saved difficulty beyond its end, counts as not playable. With
        // [true, true] and a saved 2, ElementAtOrDefault gives false, and the quest's own choice
        // is saved instead.
        if (quest.playable_difficult?.ElementAtOrDefault(daQuest.GetMainQuestDifficultyPrefs(0)) != true)
            daQuest.SetMainQuestDifficultyPrefs(quest.GetEnableDifficulty());
    }

    protected override void OnStart()
    {
        _frame.Initialize();
        _list.Initialize();
        _nullNotReceivedReward.UpdateStoryNotReceivedNum();
        _frame.IntroduceRewards();
        SoundManager.GetBgmPlayer().Play("BGM_MENU");
        SequenceManager.FinishTransition();
    }

    public void ShowCloseDetailDialog(string text)
    {
        if (!_commonDialog)
            _commonDialog = Resources.Instantiate<CommonVariableDialog>("2D/Prefab/Common/Ver3/CommonVariableDialog", _frame.DialogHolder)!;
        // Emptying the field on closing lets IsDispWindow fall back to false.
        _commonDialog.BringIn(text, null, () => _commonDialog = null, isDestroy: true);
    }

    void OnSelectStoryChart()
    {
        if (IsDispWindow)
            return;
        Sfx.Play("SE_FIX");
        if (SequenceManager.GetPrefsSequenceMap(0) == 1)
            V4MapManager.Remember("StoryButtonDate", DataManager.questTree.masterData.GetLastUpdate());
        PanelStoryChart.CharaQuestOpenFlag = false;
        SequenceManager.ChangeSequence("StoryChart");
    }

    void OnSelectClearBonus()
    {
        Sfx.Play("SE_TOUCH");
        if (!_panelStoryReward)
            _panelStoryReward = PanelStoryRewardWindow.Create(_frame.DialogHolder, offersWays: true);
        _panelStoryReward.OnSelectReward(_ =>
        {
            // The window has already cleared onShow when it calls back, so the Dismiss in here
            // returns at once and cannot call back a second time.
            CloseStoryRewardWindow();
            _nullNotReceivedReward.UpdateStoryNotReceivedNum();
        });
    }

    void CloseStoryRewardWindow()
    {
        _panelStoryReward?.Dismiss(true);
        _panelStoryReward = null;
    }

    void OnSelectHelp() => _frame.ShowHelpWindow("help/about_mainstory_v3.html");

    void OnTouchClose()
    {
        if (!IsDispWindow)
            SequenceManager.ChangeSequence("Map");
    }

    protected override void OnFrame()
    {
        if (!SequenceManager.PollBackButton() || IsDispWindow || !SequenceManager.PollBackButton(this))
            return;
        Sfx.Play("SE_FIX");
        OnTouchClose();
    }
}
