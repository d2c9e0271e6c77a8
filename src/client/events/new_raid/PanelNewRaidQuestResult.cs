/*
 * Runs the result sequence after a raid battle, holding a touch block until it is done. StartCheck
 * decides whether there is anything to play; Run then goes through the quest's row, the reward and
 * the bosses, and ClearResultFlags ends it by wiping the marks that started it. Those marks live
 * in shared client data and are left standing if a new card leads to the Reward scene, so the
 * sequence can start afresh on return. What must not be repeated is cleared as it is shown.
 */
namespace Veylorn;

/// <summary>Plays, one thing after another, what a battle of the new raid has earned. A new card leads into another scene, and afterwards all begins again.</summary>
public sealed class PanelNewRaidQuestResult : Component, IWindow
{
    const float ListPause = 0.5f, MissionSeconds = 2;
    const int ItemEffectDepth = 1100;

    [Ui] SceneObject _nullTouchBlock, _nullDialog;

    PanelNewRaid _panel;
    CardResourceManager _resourceManager;

    /// <summary>
    /// The touch block doubles as the running flag, and PanelNewRaid.Open waits for it to go down.
    /// </summary>
    public bool IsExecutingResult => _nullTouchBlock.Active;

    static ClientData Client => DataManager.clientData;
    static daNewRaid Store => DataManager.newRaid;
    static Wait Uncovered => Wait.For(SequenceManager.IsTransitionStateNone);

    public bool IsOpen() => IsExecutingResult;
    public void Initialize(PanelNewRaid panel, CardResourceManager resourceManager) => (_panel, _resourceManager) = (panel, resourceManager);

    public void StartCheck()
    {
        // Needs both the mark set by DecreaseAP and something that was played. Otherwise the flags
        // are wiped, so leftovers do not set off a later check.
        if (Store._record.NewRaidAreaBattle && (Client.selectedQuestDigest is not null || Client.PlayedNewRaidQuestInfo is not null))
            StartRoutine(Run(Client.selectedQuestDigest));
        else
            ClearResultFlags();
    }

    IEnumerator Run(QuestDigest? quest)
    {
        // Raised before the first wait, so no tap gets in between and the caller sees the sequence
        // as running.
        _nullTouchBlock.Active = true;
        var hasEffect = MapCommonUtil.IsExistQuestEffect(quest);
        // finishQuestResult is false from ShowArrows until ClearResultFlags. A sequence cut short
        // by a new card therefore still removes the finished row the next time, even if the effect
        // is gone.
        var isFinished = (hasEffect || !Client.finishQuestResult) && quest?.IsAllChaptersFinishedByLastQuest() == true;
        // A quest outside the shown list has no row to animate, but its reward still follows.
        if (quest is not null && _panel.ListOf(quest) is { } list)
        {
            if (hasEffect)
                yield return ShowArrows(list, quest);
            yield return ShowMission(list, quest);
            if (isFinished)
                list.RemoveQuestItem(quest.quest_id);
        }
        Client.finishMissionEffect = true;
        yield return Uncovered;
        if (quest is not null && DataManager.battle.earning is { quest_reward: { } earned } earning)
        {
            var played = DataManager.quest.lastPlayedQuest;
            // The quest's own knows the kind of its box.
            var reward = played?.reward ?? earned;
            // Cleared before the box is shown, since a new card leaves this scene for good. On
            // return the pattern above fails and the box does not open twice; the local variable
            // keeps the reward for the steps below.
            earning.quest_reward = null;
            played?.reward = null;
            yield return ShowTreasureBox(reward);
            yield return ShowItemGet(reward, quest.IsNewRaidBoss() ? $"獲得{quest.name}的過關報酬！" : "獲得任務過關的報酬！");
        }
        yield return ShowBosses();
        ClearResultFlags();
    }

    static IEnumerator ShowArrows(NewRaidQuestList list, QuestDigest quest)
    {
        // Marks the effect as begun. The arrow is hidden first, so that it can appear with the
        // animation once the cover is off.
        Client.finishQuestResult = false;
        list.SetArrowActive(quest, false);
        yield return Wait.Seconds(ListPause);
        yield return Uncovered;
        list.PlayArrowEffect(quest);
        Client.questUpdateMain = Client.questUpdateWave = Client.questUpdateClear = false;
        Client.questUpdateTreasure.Clear();
        yield return Wait.Seconds(ListPause);
    }

    static IEnumerator ShowMission(NewRaidQuestList list, QuestDigest quest)
    {
        if (!DataManager.missionlist.IsMissionClear(quest.quest_id))
            yield break;
        yield return Wait.Seconds(ListPause);
        yield return Uncovered;
        list.SetMissionClearEffect(quest.quest_id);
        yield return Wait.Seconds(MissionSeconds);
    }

    IEnumerator ShowTreasureBox(ItemDetail item)
    {
        var box = Resources.Instantiate<ItemTreasureBox>("2D/Prefab/Common/Panel_TreasureBox", _nullDialog)!;
        box.Get<Panel>()!.Depth = ItemEffectDepth;
        box.Initialize(item, setBG: true, isUzu: false, rank: 0, isArcanaNameIndention: false);
        box.StartAnimation(0);
        yield return Wait.For(box.IsAnimationEnd);
        // The list of cards already owned has to be loaded before the test for a new one.
        RewardManager.LoadAlreadyCardList();
        if (item.isCardType() && RewardManager.IsNewByAlreadyCardList(item))
        {
            RewardManager.ClearNewCardList();
            RewardManager.CreateNewCardList();
            RewardManager.AddCardList(item);
            SequenceManager.ChangeSequence("Reward");
            // Never completes: it stops the sequence here while the scene changes, so
            // ClearResultFlags does not run and the marks remain for the return.
            yield return Wait.For(static () => false);
        }
        box.Object.Destroy();
    }

    IEnumerator ShowItemGet(ItemDetail item, string message)
    {
        var effect = PanelGetItem.Create(_nullDialog, PanelGetItem.Type.Get1, isMultiple: false)!;
        effect.Get<Panel>()!.Depth = ItemEffectDepth;
        effect.InitEffect(item, message, _resourceManager, _resourceManager.GetDummyIconTex());
        effect.SetEffect();
        yield return Wait.For(effect.IsEffectEnd);
        effect.DestroyEffect();
    }

    IEnumerator ShowBosses()
    {
        var (client, record) = (Store._client, Store._record);
        // Finds the fought boss in the current list by its id, to show its latest state. With no
        // boss stored the id is null, nothing matches, and both windows are skipped.
        if (client._isPlayedAngerBoss && Store._raidInfos?.LastOrDefault(one => one.boss_id == client._selectedData.AngerQuestInfo?.boss_id) is { } boss)
        {
            yield return Shown(AngerBossDamageCutIn.Create(_nullDialog), (band, done) => band.BringIn(boss.QuestTitle, client._angerBossDamaged, done));
            yield return Shown(AngerBossStatusWindow.Create(_nullDialog), (window, done) => window.BringIn(AngerBossStatusWindow.Mode.MidFlow, _resourceManager, boss, done));
        }
        if (record.IsNeedDefeatPtRewardDialog())
            yield return Shown(NewRaidBossGetDefeatPointDialog.Create(_nullDialog),
                (dialog, done) => dialog.BringIn(_resourceManager, record.DefeatPointDiff, Store._userData?.smash_point ?? 0, record.GetDefeatPointRewards(), done));
        // Comes last, so a newly appeared boss is announced after the results of the old one.
        if (record.IsAngerAppear())
            yield return Shown(PanelCoopNewRaidCutIn.Create(_nullDialog), (cutIn, done) =>
            {
                cutIn.Initialize();
                cutIn.BringIn(done);
            });
    }

    /// <summary>A window that could not be made is passed over.</summary>
    static Wait Shown<T>(T? window, Action<T, Action> bringIn) where T : Component
    {
        // Starts as true for a missing window, so the wait ends at once. Otherwise the window's
        // done callback ends it.
        var isOver = !window;
        if (window)
            bringIn(window, () => isOver = true);
        return Wait.For(() => isOver);
    }

    void ClearResultFlags()
    {
        (_nullTouchBlock.Active, Client.finishQuestResult, PanelTown._setQuestEffect) = (false, true, false);
        // Must run before the selection is set to null below, as the row is found through it.
        if (Client.selectedQuestDigest is { } quest)
            _panel.ListOf(quest)?.UpdateResultFinish(quest);
        if (UtilSpeedrun.IsExistSpeederunBorderTimeReward())
            DataManager.speedrun.SetBorderTimeClearRewardFlag(false);
        (Client.selectedQuestDigest, Client.SelectNewRaidQuestInfo, Client.PlayedNewRaidQuestInfo) = (null, null, null);
        Store._client.ClearInResultFinish();
        // Removes the battle mark too, so opening the list again does not replay the results.
        Store._record.ClearAll();
    }
}
