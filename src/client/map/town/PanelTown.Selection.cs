/*
 * Turns a tap into a state for the scene to act on. SelectQuest may first offer a boost, then
 * subSelectQuest checks the cover event, the cards and the present box; SelectTimeAttack and
 * SelectUzu have shorter paths of their own. A path ends in CardNumOver, CheckAP or
 * CheckChallengeKey, or in a dialog whose answer settles the state. The chosen quest is kept in
 * the static _selectedQuest for the steps that follow.
 */
namespace Veylorn;

// What stands between a tap on a quest and the scene's check of its cost.
public sealed partial class PanelTown
{
    ApBoostDialog? _apBoostDialog;
    bool _apBoostDialogCheck;

    /// <summary>
    /// Without a player or a card array the comparison is false, so neither blocks a selection.
    /// </summary>
    static bool HasTooManyCards => DataManager.user.player is { } player && player.card?.Length > player.cardMax;
    static bool IsPresentBoxFull => DataManager.user.player?.IsAvailablePresentBox(PlayerInfo.QuestNeedPresentBoxSpaceNum) == false;

    public void SelectQuest(QuestDigest questDigest)
    {
        // Taps are dropped while the boost check is under way or its dialog stands, or a second
        // quest could be chosen beneath it.
        if (_state != LandmarkState.Update || SeqMap._isNotify || _apBoostDialog || _apBoostDialogCheck)
            return;
        // Set before the call, since the answer comes by callback and may arrive in a later frame.
        _apBoostDialogCheck = true;
        ApBoostDialog.IsCreateDialog(questDigest, offers =>
        {
            // The town may have been destroyed before the answer came.
            if (this.IsDestroyedWithAssert())
                return;
            _apBoostDialogCheck = false;
            _apBoostDialog = offers ? ApBoostDialog.CreateDialog(Object.Parent) : null;
            if (_apBoostDialog)
                OfferBoost(_apBoostDialog, questDigest);
            else
                subSelectQuest(questDigest);
        });
    }

    void OfferBoost(ApBoostDialog dialog, QuestDigest quest)
    {
        dialog.SetData(quest);
        dialog.SetCallback(goOn =>
        {
            // A refusal changes no state, so the list is ready for the next tap. Either way the
            // field is cleared, which lets SelectQuest work again.
            if (goOn)
                subSelectQuest(quest);
            dialog.Dismiss(destroy: true);
            _apBoostDialog = null;
        });
    }

    void subSelectQuest(QuestDigest quest)
    {
        BeginSelection(quest);
        // When not admitted, _state and _selectedQuest stay as they were.
        if (!CoverEventGate.Admits(_commonDialog))
            return;
        _selectedQuest = quest;
        // The first case that applies wins: too many cards go before a tight present box, and that
        // before a full one, which matters here just for the last step of a chain story.
        if (HasTooManyCards)
            _state = LandmarkState.CardNumOver;
        else if (CoverEventGate.IsPresentBoxTight)
            CoverEventGate.WarnOfPresentBox(_commonDialog, OnPresentBoxAnswer);
        else if (checkLastChainStory(quest) && IsPresentBoxFull)
            checkPresentBoxRecommend(SelectQuestType.Normal);
        else
            _state = LandmarkState.CheckAP;
    }

    public void SelectTimeAttack(QuestDigest questDigest)
    {
        if (_state != LandmarkState.Update)
            return;
        BeginSelection(questDigest);
        // The quest may have run out since its row was made; the dialog then leads out of the
        // town.
        if (!questDigest.isTimeExecutable)
        {
            ShowTimeAttackEventNotOpen();
            return;
        }
        _selectedQuest = questDigest;
        if (HasTooManyCards)
            _state = LandmarkState.CardNumOver;
        else if (IsPresentBoxFull)
            checkPresentBoxRecommend(SelectQuestType.TimeAttack);
        else
            _state = LandmarkState.CheckAP;
    }

    public void SelectUzu()
    {
        if (_state != LandmarkState.Update)
            return;
        var (stage, now) = (DataManager.Uzu.selectedInfo, DataManager.getServerTime());
        var schedule = stage is null ? null : DataManager.Uzu.GetUzuMaster(stage._uzuId)?.GetMasterSchedule(stage._scheduleId);
        // A missing schedule makes the comparison false and counts as gone. Both ends belong to
        // it: one from 100 to 200 is open at 200 and gone at 201.
        if (!(schedule?.start <= now && now <= schedule.end))
        {
            TellUzuGone("Exit");
            return;
        }
        (PanelMissionBase._selectedQuestMission, PanelHelperSelect._isConquest, _selectedQuest) = (-1, false, null);
        // The vortex asks for a challenge key where quests check AP, and has no quest digest.
        _state = HasTooManyCards ? LandmarkState.CardNumOver : LandmarkState.CheckChallengeKey;
    }

    public void OustUzu() => TellUzuGone("ExitUzu");

    void TellUzuGone(string message) => _commonDialog.Tell(SeqMap.UzuGone, () =>
    {
        // The scene is looked up when the dialog calls back, as it may have gone by then.
        SeqMap.getInstance()?.Object.Send(message);
        SeqMap.getInstance()?.getPanelAreaMap()?.RecreateUzuIcon();
    });

    public void Lottery()
    {
        Sfx.Play("SE_FIX");
        SoundManager.GetBgmPlayer().FadeOut(0.5f);
        // The lottery must know the place before the scene changes.
        SeqLottery.SetAreaPlaceMode(_areaID, _townID);
        SequenceManager.ChangeSequence("Lottery", TransitionType.FadeWait);
    }

    static void BeginSelection(QuestDigest quest) =>
        (DataManager.clientData.selectedQuestDigest, PanelMissionBase._selectedQuestMission, PanelHelperSelect._isConquest) = (quest, -1, false);

    /// <summary>The last step of a chain story, whose rewards go to the present box.</summary>
    static bool checkLastChainStory(QuestDigest quest) => quest.type == QuestType.Campaign && quest.stepMax == quest.stepCurrent + 1
        && DataManager.episode.getCampaginEpisode().SelectMany(story => story.episode ?? []).Any(episode => episode.quest is [.., var last] && last == quest.quest_id);

    void checkPresentBoxRecommend(SelectQuestType type)
    {
        var (cause, question) = type == SelectQuestType.Normal ? ("連鎖故事獎勵獲得的話\n", "就進行任務嗎？") : ("活動獎勵道具獲得的話\n", "就進行活動嗎？");
        _commonDialog.Ask($"{SeqMap.Red("禮物箱已經滿囉！")}\n\n{cause}舊的道具就有可能會消失。\n\n確定要不整理禮物箱\n{question}", "是", "否", OnPresentBoxAnswer);
    }

    /// <summary>
    /// Yes keeps the quest and goes on to the AP check; no forgets it and makes the list respond to
    /// taps again.
    /// </summary>
    void OnPresentBoxAnswer(bool goOn) => (_state, _selectedQuest) = goOn ? (LandmarkState.CheckAP, _selectedQuest) : (LandmarkState.Update, null);
}
