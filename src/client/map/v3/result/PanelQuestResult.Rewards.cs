/*
 * Moves the result screen through its rewards, one at a time: the quest's own, then, over the
 * quest's detail window, the guest's, the missions' and the one for all missions. StepRewards
 * looks at currentType, waits for its condition and returns the next sequence; the _Check methods
 * skip what wasn't earned. A reward is forgotten as it is shown, so a check that comes later
 * passes over it. The tower's steps come between the quest's reward and the window, and
 * CloseQuestDetailWindow hands over to the story.
 */
using static Veylorn.PanelQuestResult.SequenceType;

namespace Veylorn;

// The rewards of the quest itself, of its guest and of its missions. The quest's always comes in a box, and only a card that the player
// never had gets its own scene; the others have both whenever they are characters.
public sealed partial class PanelQuestResult
{
    const float ShowQuestDetailWindowWaitTime = 0.5f, PickupCharaEffectWaitTime = 1, MissionClearEffectWaitTime = 1, MissionCompleteEffectWaitTime = 1;

    /// <summary>A reward, and how it is taken off the list of things to show.</summary>
    sealed record Reward(ItemDetail Item, string Message, Action Forget, PanelGetItem.Type Effect = PanelGetItem.Type.Get1);

    /// <summary>A speedrun has none; its rewards are shown all the same.</summary>
    PanelQuestDetailWindow? _panelQuestDetailWindow;

    static daBattleEarning? Earned => DataManager.battle.earning;
    /// <summary>
    /// Flags of [false, true, true] give [1, 2]. It is worked out anew on each read, so it is empty
    /// once the flags are cleared.
    /// </summary>
    static int[] Achieved => [.. Client.isMissionUpdate.Index().Where(mission => mission.Item).Select(mission => mission.Index)];

    /// <summary>
    /// Like the three below, it can be read only while its reward is there: it builds a new record
    /// from Earned, and would fail after Forget.
    /// </summary>
    static Reward QuestReward => new(Earned!.quest_reward!, "收到了任務過關獎勵！", static () => Earned?.quest_reward = null);
    static Reward PickupReward => new(Earned!.pickup_reward!, " 收到了SP故事獎勵！", static () => Earned?.pickup_reward = null);
    static Reward MissionReward => new(Earned!.q_mission_clear_reward!, "收到了任務達成報酬！", static () => Earned?.q_mission_clear_reward = null);

    static Reward CompleteReward => new(Earned!.q_mission_all_clear_reward!,
        UtilSpeedrun.IsExistSpeederunBorderTimeReward() ? "獲得規定時間達成報酬！" : " 收到了全任務過關獎勵！",
        static () => Earned?.q_mission_all_clear_reward = null, PanelGetItem.Type.Get2);

    /// <summary>
    /// The quest's own reward doesn't count, as it is shown before the window.
    /// </summary>
    bool IsExistDetailWindow => _quest is not null && (Earned?.pickup_reward ?? Earned?.q_mission_clear_reward ?? Earned?.q_mission_all_clear_reward) is not null;

    /// <summary>
    /// Null means that the current sequence isn't one of these or still has to wait. A mission item
    /// that isn't a character goes from MissionClear_Effect_Wait through Give and Show to
    /// MissionClear_Get_Wait, and when it is taken, MissionComplete_Check looks for the next
    /// reward.
    /// </summary>
    SequenceType? StepRewards() => currentType switch
    {
        QuestReward_Box_Start when IsUncovered => OpenBox(QuestReward, QuestReward_Box_Wait),
        QuestReward_Box_Wait when IsBoxOpen => IsNewCard(QuestReward.Item) ? Present(QuestReward, QuestReward_Box_Reward) : Show(QuestReward, QuestReward_Get_Wait),
        QuestReward_Get_Wait when IsItemTaken => CheckTowerQuestReward(),

        ShowQuestDetailWindow when IsUncovered => OpenQuestDetailWindow(_quest!),
        ShowQuestDetailWindow_Wait when HasWaited(ShowQuestDetailWindowWaitTime) => PickupChara_Check(),

        PickupChara_Effect_Wait when HasWaited(PickupCharaEffectWaitTime) => Give(PickupReward, PickupChara_Box_Wait, PickupChara_Get_Wait),
        PickupChara_Box_Wait when IsBoxOpen => Present(PickupReward, PickupChara_Box_Reward),
        PickupChara_Get_Wait when IsItemTaken => MissionClear_Check(),

        MissionClear_Effect_Wait when HasWaited(MissionClearEffectWaitTime) => Give(MissionReward, MissionClear_Box_Wait, MissionClear_Get_Wait),
        MissionClear_Box_Wait when IsBoxOpen => Present(MissionReward, MissionClear_Box_Reward),
        MissionClear_Get_Wait when IsItemTaken => MissionComplete_Check(),

        MissionComplete_Effect_Wait when HasWaited(MissionCompleteEffectWaitTime) => Give(CompleteReward, MissionComplete_Box_Wait, MissionComplete_Get_Wait),
        MissionComplete_Box_Wait when IsBoxOpen => Present(CompleteReward, MissionComplete_Box_Reward),
        MissionComplete_Get_Wait when IsItemTaken => CloseQuestDetailWindow(),
        _ => null,
    };

    SequenceType QuestReward_Check() => Earned?.quest_reward is not null ? QuestReward_Box_Start : CheckTowerQuestReward();
    SequenceType ShowQuestDetailWindow_Check() => IsExistDetailWindow ? ShowQuestDetailWindow : CheckStory();
    /// <summary>
    /// The checks call one another, so empty steps need no waiting: with the all-missions reward
    /// alone, this runs through to MissionComplete_Effect_Start in one call.
    /// </summary>
    SequenceType PickupChara_Check() => Earned?.pickup_reward is not null ? PickupChara_Effect_Start() : MissionClear_Check();
    SequenceType MissionClear_Check() => Earned?.q_mission_clear_reward is not null ? MissionClear_Effect_Start() : MissionComplete_Check();
    SequenceType MissionComplete_Check() => Earned?.q_mission_all_clear_reward is not null ? MissionComplete_Effect_Start() : CloseQuestDetailWindow();

    /// <summary>It shows the quest as it was before the battle.</summary>
    SequenceType OpenQuestDetailWindow(QuestDigest quest)
    {
        // Later steps reach the window with a null check, so they run without one.
        if (quest.isSpeedrunQuest)
            return ShowQuestDetailWindow_Wait;
        var window = PanelQuestDetailWindow.Create(_nullQuestDetailWindow);
        _panelQuestDetailWindow = window;
        if (!window)
            return ShowQuestDetailWindow_Wait;
        window.Initialize(Object, _cardResourceManager, _cardResourceManager.GetDummyIconTex());
        window.BringIn(quest, PanelQuestDetailWindow.ButtonType.None, static _ => { });
        // The marks won just now are switched off here, and their effects come later over the open
        // window.
        Array.ForEach(Achieved, index => window.SetMissionClear(index, false));
        if (Earned?.pickup_reward is not null)
            window.SetPickupClear(false);
        if (Earned?.q_mission_all_clear_reward is not null)
            window.SetMissionComplete(false);
        return ShowQuestDetailWindow_Wait;
    }

    SequenceType CloseQuestDetailWindow()
    {
        _panelQuestDetailWindow?.Dismiss(true);
        _panelQuestDetailWindow = null;
        return CheckStory();
    }

    SequenceType PickupChara_Effect_Start()
    {
        _panelQuestDetailWindow?.PlayPickupEffect();
        return PickupChara_Effect_Wait;
    }

    SequenceType MissionClear_Effect_Start()
    {
        // Kept before the flags are cleared: Achieved would be empty afterwards, and the sound
        // wouldn't play.
        var achieved = Achieved;
        Array.ForEach(achieved, index => _panelQuestDetailWindow?.PlayMissionEffect(index, 0, isDelay: false));
        Array.Clear(Client.isMissionUpdate);
        if (achieved.Length > 0)
            Sfx.Play("SE_MISSION_CLEAR_QX3");
        return MissionClear_Effect_Wait;
    }

    SequenceType MissionComplete_Effect_Start()
    {
        _panelQuestDetailWindow?.PlayMissionCompleteEffect();
        return MissionComplete_Effect_Wait;
    }

    /// <summary>
    /// Characters wait in the box for Present, while other items are shown at once.
    /// </summary>
    SequenceType Give(Reward reward, SequenceType inBox, SequenceType shown) => reward.Item.isCharaCard() ? OpenBox(reward, inBox) : Show(reward, shown);

    SequenceType OpenBox(Reward reward, SequenceType next)
    {
        ShowTreasureBox(reward.Item);
        return next;
    }

    SequenceType Show(Reward reward, SequenceType next)
    {
        // The record still holds the item, so the reward can be dropped from Earned before it is
        // shown.
        reward.Forget();
        ShowItemGet(reward.Item, reward.Message, _cardResourceManager, reward.Effect);
        return next;
    }

    static SequenceType Present(Reward card, SequenceType last)
    {
        // Forgotten before the card is announced, so that a check made afterwards doesn't find it
        // again. StepRewards itself doesn't move on from the Box_Reward sequences.
        card.Forget();
        Announce(card.Item);
        return last;
    }
}
