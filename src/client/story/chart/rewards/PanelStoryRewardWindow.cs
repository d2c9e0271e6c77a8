using static Veylorn.StoryRewardListItem;

namespace Veylorn;

/// <summary>The lasting rewards for the chapters of the third story. A tap takes one that waits.</summary>
public sealed class PanelStoryRewardWindow : AnswerWindow<bool>
{
    public const string TutorialKey = "TutorialStoryReward";

    [Ui] UIEndlessGrid _list;
    [Ui] SceneObject _nullCommonDialog;

    bool _isReceiving;

    /// <returns>None during the tutorial, when it counts as closed at once.</returns>
    public static PanelStoryRewardWindow? Open(SceneObject parent, Action closed)
    {
        if (SequenceManager.IsTutorial())
        {
            closed();
            return null;
        }
        var window = StoryFrame.Create<PanelStoryRewardWindow>("Panel_StoryRewardWindow", parent);
        window.BringIn(_ =>
        {
            window.Dismiss(true);
            closed();
        });
        window.CreateRewardList();
        return window;
    }

    public static PanelCommonDialog ShowTutorialStoryReward(SceneObject owner, SceneObject parent, Action? callback)
    {
        const string hint = "第3部主線故事章節過關後\n可以獲得特別報酬「Veylorn的祝福」！\n\n在畫面右側的「[c][CD143C]章節過關報酬[/c][-]」\n確認可以獲得的報酬吧！";
        return PanelCommonDialog.Ask(parent, hint, _ =>
        {
            if (!owner)
                return;
            LocalSettings.Set(TutorialKey, 1);
            callback?.Invoke();
        }, title: "章節過關報酬", okSound: "SE_FIX");
    }

    void CreateRewardList()
    {
        var rewards = (from buff in DataManager.storyBuff.GetCurrentBuffList() ?? []
                       from quest in (buff?.quest_id_ary ?? []).Select(DataManager.quest.findDigest).OfType<QuestDigest>()
                       let state = !quest.IsV3Finished() ? ClearState.Active : DataManager.storyBuff.ReceivedQuest(quest.quest_id) ? ClearState.Finished : ClearState.Cleared
                       orderby state, quest.story, quest.hero
                       select new Reward(buff, quest, state)).ToArray();
        _list.Show<StoryRewardListItem>(rewards.Length, (cell, i) => cell.Initialize(rewards[i], RecieveReward));
    }

    void RecieveReward(Reward reward)
    {
        if (_isReceiving || IsAnswered)
            return;
        _isReceiving = true;
        MapCommonUtil.Request(answer => DataManager.accessor.GetStoryBuff(answer, reward.Quest.quest_id), result =>
        {
            if (!this)
                return;
            if (result != DP_RESULT.OK)
            {
                var wasTaken = result is DP_RESULT.ERR_MISSION_ALREADY_COMPLETED or DP_RESULT.ERR_PLAYERBUFF_REWARD_ALREADY;
                PanelCommonDialog.Ask(_nullCommonDialog, wasTaken ? "達成報酬\n已領取。" : $"發生錯誤\n無法取得達成報酬。\n(Err: {(int)result})", OnRead, okSound: "SE_FIX");
                return;
            }
            StoryFrame.Sound("SE_QUEST_NEXT_02");
            var text = $"{reward.Quest.GetEpisodeStory()}通關\n已接受Veylorn的祝福！\n\n[c][FF0000FF]{reward.Text}[/c][-]";
            PanelCommonDialog.Ask(_nullCommonDialog, text, OnRead, title: "章節通關報酬", okSound: "SE_FIX");
        });
    }

    void OnRead(bool _)
    {
        _isReceiving = false;
        CreateRewardList();
    }

    protected override void Close() => Back();

    protected override void Back()
    {
        if (!_isReceiving)
            Answer(false);
    }
}
