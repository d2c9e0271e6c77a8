/*
 * Holds the reward steps that Run plays: the quest's own reward, the tower's, then those of pickup
 * and missions. Each step wraps what was earned in a Reward and mostly hands it to Give, which
 * opens a treasure box where one is due and then either leaves for the "Reward" scene or ends in
 * ShowItemGet. The rewards live in shared battle and tower data, and showing one sets its field to
 * null. That is what lets a later pass skip it and go on with the next.
 */
namespace Veylorn;

// The rewards of the quest itself, of its missions and of the tower.
public sealed partial class PanelQuestResult
{
    const float WindowPause = 0.5f, MarkSeconds = 1;
    const int ItemEffectDepth = 1100;

    /// <summary>A reward, and how it is taken off the list of things to show.</summary>
    sealed record Reward(ItemDetail Item, string Message, Action Forget, PanelGetItem.Type Effect = PanelGetItem.Type.Get1)
    {
        /// <summary>It always comes in a box, and only a card that the player never had gets its own scene.</summary>
        public bool IsOfQuest { get; init; }
        /// <summary>
        /// Runs after Forget and just before the change to the "Reward" scene, so a reward that
        /// stays on the map never triggers it.
        /// </summary>
        public Action? Leaving { get; init; }
    }

    static daBattleEarning? Earned => DataManager.battle.earning;

    IEnumerator ShowQuestReward()
    {
        // The earning object is captured here, so Forget clears the field on the very object the
        // reward came from.
        if (Earned is { quest_reward: { } item } earned)
            yield return Give(new(item, "收到了任務過關獎勵！", () => earned.quest_reward = null) { IsOfQuest = true });
    }

    IEnumerator ShowTower()
    {
        if (_map.Tower is not { } panel)
            yield break;
        // The result may be null: the tower's next effect still plays then, but the quest and
        // floor rewards are skipped.
        var (tower, result) = (DataManager.tower, DataManager.tower._towerResultInfo);
        if (result?.IsQuestClear() == true)
        {
            yield return Wait.Seconds(ListPause);
            yield return Uncovered;
            panel.PlayTowerQuestClearEffect();
            yield return Wait.Seconds(0.3f);
            yield return Wait.For(panel.IsFinishTowerQuestClearEffect);
        }
        // Only the first entry is shown, yet Forget drops the whole list. A null or empty list
        // doesn't match the pattern.
        if (tower.IsTowerBattleBack && result?.tower_result is { quest_reward: [var first, ..] } won)
            yield return Give(new(first.GetItemDetail(), "獲得任務通關報酬！", () => won.quest_reward = null) { IsOfQuest = true, Leaving = () => tower.IsQuestRewardJump = true });
        // Reached with or without a reward, but not when Give has left the scene; the pass after
        // the return gets here, as the reward is null by then.
        panel.SetFinishGetQuestReward();
        panel.PlayTowerQuestNextEffect();
        yield return Wait.Seconds(ListPause);
        yield return Wait.For(panel.IsFinishTowerFloorEffect);
        if (!tower.IsTowerBattleBack || result is null)
            yield break;

        if (result.IsFloorClear())
        {
            yield return Wait.For(() => !panel.IsPlayingFloorClearEffect());
            if (result.tower_result is { floor_reward: [var prize, ..] } floor)
            {
                // Goes straight to ShowItemGet, so a floor reward gets no treasure box and no
                // "Reward" scene.
                yield return ShowItemGet(new(prize.GetItemDetail(), "階層通關報酬入手！", () => floor.floor_reward = null, PanelGetItem.Type.Get2));
                if (Client.add_veyskill >= 1)
                {
                    // Has to be set before Leave, which never finishes.
                    tower.IsFloorRewardJump = true;
                    yield return Leave("VeySkill");
                }
            }
            panel.SetFinishGetFloorReward();
        }
        if (result.IsUpdated(tower.NowTowerType))
            yield return Wait.For(panel.IsFinishTowerFloorUpdate);
    }

    IEnumerator ShowDetails()
    {
        // The ?? chain yields the first reward still present, so the step is skipped only when all
        // three are gone. After a return from the "Reward" scene with the pickup forgotten, the
        // mission rewards still bring it back here.
        if (_quest is null || Earned is not { } earned || (earned.pickup_reward ?? earned.q_mission_clear_reward ?? earned.q_mission_all_clear_reward) is null)
            yield break;
        yield return Uncovered;
        // Flags of true, false, true give 0 and 2. The array is a copy, so it keeps its length
        // after the flags are cleared below.
        int[] achieved = [.. Client.isMissionUpdate.Index().Where(mission => mission.Item).Select(mission => mission.Index)];
        // A speedrun has no window; its rewards are shown all the same.
        var window = _quest.isSpeedrunQuest ? null : PanelQuestDetailWindow.Create(_nullQuestDetailWindow);
        window?.Initialize(Object, _cardResourceManager, _cardResourceManager.GetDummyIconTex());
        window?.BringIn(_quest, PanelQuestDetailWindow.ButtonType.None, static _ => { });
        // The marks are taken off first, so that the effects below can put them on.
        Array.ForEach(achieved, index => window?.SetMissionClear(index, false));
        if (earned.pickup_reward is not null)
            window?.SetPickupClear(false);
        if (earned.q_mission_all_clear_reward is not null)
            window?.SetMissionComplete(false);
        yield return Wait.Seconds(WindowPause);

        if (earned.pickup_reward is { } pickup)
        {
            window?.PlayPickupEffect();
            yield return Wait.Seconds(MarkSeconds);
            yield return Give(new(pickup, " 收到了SP故事獎勵！", () => earned.pickup_reward = null));
        }
        if (earned.q_mission_clear_reward is { } each)
        {
            Array.ForEach(achieved, index => window?.PlayMissionEffect(index, 0, isDelay: false));
            // Cleared before Give, as a card reward leaves the scene and nothing after it would
            // run.
            Array.Clear(Client.isMissionUpdate);
            if (achieved.Length > 0)
                SoundManager.GetSePlayer().PlaySE("SE_MISSION_CLEAR_QX3");
            yield return Wait.Seconds(MarkSeconds);
            yield return Give(new(each, "收到了任務達成報酬！", () => earned.q_mission_clear_reward = null));
        }
        if (earned.q_mission_all_clear_reward is { } all)
        {
            window?.PlayMissionCompleteEffect();
            yield return Wait.Seconds(MarkSeconds);
            // Run drops this speedrun flag only after all the steps, so it still holds here.
            var message = UtilSpeedrun.IsExistSpeederunBorderTimeReward() ? "獲得規定時間達成報酬！" : " 收到了全任務過關獎勵！";
            yield return Give(new(all, message, () => earned.q_mission_all_clear_reward = null, PanelGetItem.Type.Get2));
        }
        window?.Dismiss(true);
    }

    /// <summary>
    /// A quest reward always asks for a box but leaves the scene only for a new card; any other
    /// reward asks for one only as a character card, and then leaves even if the player owns it. So
    /// a quest item gets box and effect, a mission item the effect alone. If the box can't be made,
    /// the effect is all that plays.
    /// </summary>
    IEnumerator Give(Reward reward)
    {
        var item = reward.Item;
        yield return Uncovered;
        if ((reward.IsOfQuest || item.isCharaCard()) && Resources.Instantiate<ItemTreasureBox>("2D/Prefab/Common/Panel_TreasureBox", _nullTreasureBox) is { } box)
        {
            box.Initialize(item, setBG: true, isUzu: false, rank: 0, isArcanaNameIndention: false);
            box.StartAnimation(0);
            yield return Wait.For(box.IsAnimationEnd);
            if (!reward.IsOfQuest || IsNewCard(item))
            {
                // The new card list is emptied and made again before the item goes in, so that
                // earlier cards don't linger. Forget and Leaving must come before Leave, or the
                // same reward would be given again on return.
                RewardManager._isInvalid = false;
                RewardManager.ClearNewCardList();
                RewardManager.CreateNewCardList();
                RewardManager.AddCardList(item);
                reward.Forget();
                reward.Leaving?.Invoke();
                yield return Leave("Reward");
            }
            box.Object.Destroy();
        }
        yield return ShowItemGet(reward);
    }

    IEnumerator ShowItemGet(Reward reward)
    {
        // Forgotten first, so the reward counts as shown even when no effect panel can be created.
        reward.Forget();
        if (PanelGetItem.Create(_nullGetItem, reward.Effect, isMultiple: false) is not { } effect)
            yield break;
        effect.Get<Panel>()?.Depth = ItemEffectDepth;
        effect.InitEffect(reward.Item, reward.Message, _cardResourceManager, _cardResourceManager.GetDummyIconTex());
        effect.SetEffect();
        yield return Wait.For(effect.IsEffectEnd);
        effect.DestroyEffect();
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
    }

    static bool IsNewCard(ItemDetail item)
    {
        // The list of owned cards must be loaded before the item is compared with it.
        RewardManager.LoadAlreadyCardList();
        return item.isCardType() && RewardManager.IsNewByAlreadyCardList(item);
    }
}
