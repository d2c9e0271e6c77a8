using static Veylorn.PanelQuestResult.SequenceType;

namespace Veylorn;

// The rewards of the quest itself, of its guest and of its missions.
public sealed partial class PanelQuestResult
{
    const float ShowQuestDetailWindowWaitTime = 0.5f, PickupCharaEffectWaitTime = 1, MissionClearEffectWaitTime = 1, MissionCompleteEffectWaitTime = 1;
    const int ItemEffectDepth = 1100;

    /// <summary>A reward, and how it is taken off the list of things to show.</summary>
    sealed record Reward(ItemDetail Item, string Message, Action Forget, PanelGetItem.Type Effect = PanelGetItem.Type.Get1)
    {
        /// <summary>It always comes in a box, and only a card that the player never had gets its own scene.</summary>
        public bool IsOfQuest { get; init; }
        public Action? Leaving { get; init; }
    }

    /// <summary>A speedrun has none; its rewards are shown all the same.</summary>
    PanelQuestDetailWindow? _panelQuestDetailWindow;

    static daBattleEarning? Earned => DataManager.battle.earning;
    static int[] Achieved => [.. Client.isMissionUpdate.Index().Where(mission => mission.Item).Select(mission => mission.Index)];

    static bool QuestReward_Check() => Earned?.quest_reward is not null;
    static bool PickupChara_Check() => Earned?.pickup_reward is not null;
    static bool MissionClear_Check() => Earned?.q_mission_clear_reward is not null;
    static bool MissionComplete_Check() => Earned?.q_mission_all_clear_reward is not null;
    bool ShowQuestDetailWindow_Check() => _quest is not null && (PickupChara_Check() || MissionClear_Check() || MissionComplete_Check());

    IEnumerator QuestReward_Box_Start() => Give(new(Earned!.quest_reward!, "收到了任務過關獎勵！", () => Earned?.quest_reward = null) { IsOfQuest = true },
        QuestReward_Box_Wait, QuestReward_Box_Reward, QuestReward_Get_Wait);

    IEnumerator ShowQuestDetailWindow()
    {
        var earned = Earned!;
        yield return Until(ShowQuestDetailWindow_Wait, IsUncovered);
        if (!_quest!.isSpeedrunQuest)
            OpenQuestDetailWindow(_quest);
        yield return Pause(ShowQuestDetailWindow_Wait, ShowQuestDetailWindowWaitTime);
        if (PickupChara_Check())
            yield return PickupChara_Effect_Start(earned);
        if (MissionClear_Check())
            yield return MissionClear_Effect_Start(earned);
        if (MissionComplete_Check())
            yield return MissionComplete_Effect_Start(earned);
        CloseQuestDetailWindow();
    }

    /// <summary>It shows the quest as it was before the battle.</summary>
    void OpenQuestDetailWindow(QuestDigest quest)
    {
        if ((_panelQuestDetailWindow = PanelQuestDetailWindow.Create(_nullQuestDetailWindow)) is not { } window)
            return;
        window.Initialize(Object, _cardResourceManager, _cardResourceManager.GetDummyIconTex());
        window.BringIn(quest, PanelQuestDetailWindow.ButtonType.None, static _ => { });
        Array.ForEach(Achieved, index => window.SetMissionClear(index, false));
        if (PickupChara_Check())
            window.SetPickupClear(false);
        if (MissionComplete_Check())
            window.SetMissionComplete(false);
    }

    void CloseQuestDetailWindow()
    {
        _panelQuestDetailWindow?.Dismiss(true);
        _panelQuestDetailWindow = null;
    }

    IEnumerator PickupChara_Effect_Start(daBattleEarning earned)
    {
        _panelQuestDetailWindow?.PlayPickupEffect();
        yield return Pause(PickupChara_Effect_Wait, PickupCharaEffectWaitTime);
        yield return Give(new(earned.pickup_reward!, " 收到了SP故事獎勵！", () => earned.pickup_reward = null),
            PickupChara_Box_Wait, PickupChara_Box_Reward, PickupChara_Get_Wait);
    }

    IEnumerator MissionClear_Effect_Start(daBattleEarning earned)
    {
        var achieved = Achieved;
        Array.ForEach(achieved, index => _panelQuestDetailWindow?.PlayMissionEffect(index, 0, isDelay: false));
        Array.Clear(Client.isMissionUpdate);
        if (achieved.Length > 0)
            SoundManager.GetSePlayer().PlaySE("SE_MISSION_CLEAR_QX3");
        yield return Pause(MissionClear_Effect_Wait, MissionClearEffectWaitTime);
        yield return Give(new(earned.q_mission_clear_reward!, "收到了任務達成報酬！", () => earned.q_mission_clear_reward = null),
            MissionClear_Box_Wait, MissionClear_Box_Reward, MissionClear_Get_Wait);
    }

    IEnumerator MissionComplete_Effect_Start(daBattleEarning earned)
    {
        _panelQuestDetailWindow?.PlayMissionCompleteEffect();
        yield return Pause(MissionComplete_Effect_Wait, MissionCompleteEffectWaitTime);
        var message = UtilSpeedrun.IsExistSpeederunBorderTimeReward() ? "獲得規定時間達成報酬！" : " 收到了全任務過關獎勵！";
        yield return Give(new(earned.q_mission_all_clear_reward!, message, () => earned.q_mission_all_clear_reward = null, PanelGetItem.Type.Get2),
            MissionComplete_Box_Wait, MissionComplete_Box_Reward, MissionComplete_Get_Wait);
    }

    IEnumerator Give(Reward reward, SequenceType inBox, SequenceType leaving, SequenceType shown)
    {
        var item = reward.Item;
        yield return Uncovered;
        if (reward.IsOfQuest || item.isCharaCard())
        {
            var box = ShowTreasureBox(item);
            yield return Until(inBox, box.IsAnimationEnd);
            if (!reward.IsOfQuest || IsNewCard(item))
            {
                Announce(item);
                reward.Forget();
                reward.Leaving?.Invoke();
                yield return Leave(leaving, "Reward");
            }
            box.Object.Destroy();
        }
        yield return ShowItemGet(reward, shown);
    }

    IEnumerator ShowItemGet(Reward reward, SequenceType shown)
    {
        reward.Forget();
        if (PanelGetItem.Create(_nullGetItem, reward.Effect, isMultiple: false) is not { } effect)
            yield break;
        effect.Get<Panel>()?.Depth = ItemEffectDepth;
        effect.InitEffect(reward.Item, reward.Message, _cardResourceManager, _cardResourceManager.GetDummyIconTex());
        effect.SetEffect();
        yield return Until(shown, effect.IsEffectEnd);
        effect.DestroyEffect();
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
    }
}
