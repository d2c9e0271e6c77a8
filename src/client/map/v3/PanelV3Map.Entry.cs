/*
 * Sends the player's party and helper into battle and deals with the answer. Each Exec method
 * checks request first, since it may be called in every frame, and the flag is set before anything
 * is sent or asked. Ordinary and universe quests go through MapCommonUtil.ExecQuestRequest, the
 * other modes through Send; both lead to DecleaseAP and then to the battle. A refusal leads to
 * another step through GiveUp, which clears request, or to another scene. While request is set,
 * OnClickBack does nothing either.
 */
using static Veylorn.DP_RESULT;
using static Veylorn.MapCommonUtil;

namespace Veylorn;

// The entry into a battle of each mode, and where a refusal leaves the player. The helper selection asks for it in every frame.
public sealed partial class PanelV3Map
{
    const string RaidOver = "魔神討伐活動結束";

    /// <summary>An entry is on its way.</summary>
    bool request;

    static int PartyIdx => DataManager.battle.partyIdx;
    /// <summary>
    /// Null when no helper selection is on the screen, so callers reach it with a null check.
    /// </summary>
    PanelHelperSelect? HelperList => _panelV3HelperSelect?.HelperSelect;

    public static PanelCommonDialog ShowAttentionForChallenge(SceneObject parent, Action<bool>? callback) =>
        PanelCommonDialog.Ask(parent, "アイテム使用中のため、到達WAVE数と\nコンティニュー回数の記録が更新されません。", callback, "始める！", "やめる");

    /// <summary>
    /// TakeQuest sets request before the question is asked, so the calls of the following frames
    /// cannot open a second dialog or send the entry behind it.
    /// </summary>
    public void ExecQuestRequest()
    {
        if (TakeQuest() is not { } quest)
            return;
        // The question comes up just for an endless quest while the player's status effect is on.
        // A missing player counts as having none.
        if (!quest.is_infinite || DataManager.user.player?.onStatusUpAffect != true)
        {
            ExecQuest_sub(quest);
            return;
        }
        _commonDialog.Ask("因為使用道具，到達的WAVE數與\n無接關次數記錄將不會更新。", "開始！", "取消", starts =>
        {
            if (starts)
            {
                ExecQuest_sub(quest);
                return;
            }
            // A fixed-party quest is forgotten on cancel. Other quests keep lastQuestID, which
            // TakeQuest looks up at the next try.
            if (quest.is_sp_party)
                (Client.lastQuestID, Client.lastPlayedRaidInfo) = (-1, null);
            _panelV3HelperSelect?.resetButtons();
            // The selection stays open after a cancel, and without this the player could neither
            // start again nor go back.
            request = false;
        }, "SE_TOUCH", "SE_TOUCH");
    }

    /// <summary>
    /// A refused quest goes back to the event or raid it came from; AfterRefusal runs the inner
    /// function when there is none, leading to the universe quest scene or the last town.
    /// </summary>
    void ExecQuest_sub(QuestDigest quest) =>
        MapCommonUtil.ExecQuestRequest(quest.type, quest.quest_id, PartyIdx, DecleaseAP, _ => AfterRefusal(resetsQuest: false, () =>
        {
            if (Client.IsUniverseQuestArea())
                SequenceManager.ChangeSequence("UniverseQuestArea", TransitionType.FadeWait);
            else
                GiveUp(SequenceType.Town, Client.lastTownID);
        }));

    /// <summary>
    /// Asks no question about items, and a refusal skips AfterRefusal. In an embedded scene the
    /// step given here makes ReturnsToOwner send the player back to that scene.
    /// </summary>
    public void ExecUniverseQuest()
    {
        if (TakeQuest() is { } quest)
            MapCommonUtil.ExecQuestRequest(quest.type, quest.quest_id, PartyIdx, DecleaseAP, _ => GiveUp(SequenceType.UniverseQuest, -1));
    }

    public void ExecRaid()
    {
        if (request)
            return;
        var raid = DataManager.raid;
        if (!IsRaidOpen || raid.execCurrent is not { } boss)
        {
            // Nothing is sent here, yet the flag is needed: the next frame's call would open the
            // dialog again. GiveUp clears it.
            request = true;
            _commonDialog.Tell(RaidOver, () =>
            {
                HelperList?.DismissPartyCheck();
                GiveUp(SequenceType.Raid, Client.lastTownID);
            });
            return;
        }
        // Set before the request is sent; a refusal clears it below, except when the party costs
        // too much.
        Client.lastPlayedRaidInfo = boss;
        Send(answer => DataManager.accessor.raidEntry(answer, boss.boss_id, raid.usingSoul, Helper.Id, Helper.Type, PartyIdx), EntryRefusals.OfRaid, result =>
        {
            // Too costly a party can be changed on the spot, so the player stays in the list, with
            // its buttons and request released for another try.
            if (result == ERR_CARD_COST_OVER)
            {
                HelperList?.resetButtons();
                HelperList?.setCostWarning(true);
                request = false;
                return;
            }
            this.Request(DataManager.accessor.updateRaidInfo, _ =>
            {
                // InitHelperSelect picks the raid whenever execCurrent is set, so a boss left here
                // would turn up for a later choice. It is cleared whatever the reload answers.
                raid.clearExecCurrent();
                Client.lastPlayedRaidInfo = null;
                GiveUp(SequenceType.Raid, Client.lastTownID);
            });
        });
    }

    public void ExecTotalWar()
    {
        if (request)
            return;
        var war = DataManager.totalwar.clientData;
        Send(answer => DataManager.accessor.totalWarEntry(answer, war.selected_target_id, Helper.Id, Helper.Type, PartyIdx), EntryRefusals.OfTotalWar, _ => AfterRefusal(resetsQuest: true, () =>
        {
            // Outside the total war's area the map itself can show the last area. Inside it, the
            // target is cleared and the scene is loaded afresh.
            if (!Client.IsTotalWarArea())
            {
                GiveUp(SequenceType.Area, Client.lastAreaID);
                return;
            }
            (Client.lastTotalWarTargetInfo, war.selected_target_id) = (null, -1);
            SequenceManager.ChangeSequence("TotalWar", TransitionType.FadeWait);
        }));
    }

    public void ExecUzu()
    {
        if (request || DataManager.Uzu.selectedInfo is not { } stage)
            return;
        Send(answer => DataManager.accessor.uzuEntry(answer, stage._uzuId, stage._scheduleId, Helper.Id, Helper.Type, PartyIdx, stage._stageNo), EntryRefusals.OfUzu, result =>
        {
            // The request has been answered and stage holds its own reference, so the selection
            // can go before the result is sorted.
            DataManager.Uzu.ClearSelectedUzuInfo();
            // A known refusal, other than a different schedule, returns to the vortex step. An
            // unknown vortex or a changed schedule cannot be shown there, so those leave for the
            // "Map" scene.
            if (!EntryRefusals.IsUzuUnknown(result) && result != ERR_UZU_DIFFERENT_SCHEDULE_ID)
            {
                Client.ResetQuestData(true);
                GiveUp(SequenceType.Uzu, DataManager.Uzu.NowUzuId);
                return;
            }
            // Picks what that scene opens on. A changed schedule with current area 33 opens area
            // 33 without a town; an unknown vortex, or an area of 0 or less, opens the world map.
            if (EntryRefusals.IsUzuUnknown(result) || SeqMap._currentAreaID <= 0)
                SeqMap.SetWorldMap();
            else
                (SeqMap._currentTownID, SeqMap._currentMapType) = (-1, SeqMap.MapType.Area);
            SequenceManager.ChangeSequence("Map");
        });
    }

    public void ExecTower()
    {
        if (request)
            return;
        // A missing selection is sent as an entry of zeros, where ExecUzu and ExecSpeedrun return
        // without sending.
        var (tower, quest) = (DataManager.tower, DataManager.tower._selectedInfo ?? new(0, 0, 0, 0, "", 0, 0));
        Client.selectedQuestDigest = null;
        Send(answer => DataManager.accessor.towerEntry(answer, quest._towerId, quest._towerType, quest._floorNo, quest._questNo, Helper.Id, Helper.Type, PartyIdx), EntryRefusals.OfTower, result =>
        {
            tower._selectedInfo = null;
            // Has to be set before the scene is loaded again below, so that a tower that has ended
            // opens at its top display.
            if (result is ERR_TOWER_END or ERR_TOWER_CLOSE)
                tower.NowTowerDispMode = daTower.TowerDispMode.Top;
            // After these results the tower can still be entered through a fresh V3Map scene; any
            // other result leads home.
            if (result is ERR_TOWER_END or ERR_TOWER_CLOSE or ERR_CARD_NOT_HAVE_CARDS or ERR_DEPATURED_CARD_USED or ERR_TOWER_NOT_PLAYING_QUEST or ERR_TOWER_SHORT_TOWER_TICKET
                or ERR_TOWER_USED_CID_IN_DECK)
                SequenceManager.ChangeSequence("V3Map", TransitionType.FadeWait);
            else
                GoHome(TransitionType.Fade);
        });
    }

    /// <summary>
    /// Needs a selected quest that carries speedrun_info. It sends the card id of the fixed helper,
    /// or 0 without one, in place of the Helper values that the other modes send.
    /// </summary>
    public void ExecSpeedrun()
    {
        if (request || DataManager.speedrun.GetSelectedInfo() is not { speedrun_info: { } run } quest)
            return;
        Client.selectedQuestDigest = quest;
        Send(answer => DataManager.accessor.speedrunEntry(run.speedrun_id, run.period_num, quest.quest_id, PartyIdx, DataManager.quest.curFixHelper?.cid ?? 0, answer), GetErrorMessage, _ =>
        {
            DataManager.speedrun.ClearSelectedInfo();
            GoHome(TransitionType.Fade);
        }, changesFirstMap: false);
    }

    /// <summary>
    /// Returns null while an entry is on its way or when lastQuestID has no digest. Otherwise
    /// request is now set, and the caller has to see that it is cleared if no battle follows.
    /// </summary>
    QuestDigest? TakeQuest()
    {
        if (request)
            return null;
        Client.selectedQuestDigest = DataManager.quest.findDigest(Client.lastQuestID);
        if (Client.selectedQuestDigest is not { } quest)
            return null;
        request = true;
        return quest;
    }

    /// <summary>
    /// Expects the caller to have checked request. The refused action is handed to the error window
    /// and not run when the answer arrives, so request stays set while the message is shown and no
    /// second entry goes out.
    /// </summary>
    void Send(Action<Action<DP_RESULT>> send, Func<DP_RESULT, string> reason, Action<DP_RESULT> refused, bool changesFirstMap = true)
    {
        request = true;
        this.Request(send, result =>
        {
            if (result != OK)
            {
                LeaveTutorialOnError();
                SequenceManager.SetErrorWindow(_ => refused(result), reason(result), "OK");
                return;
            }
            if (changesFirstMap)
                OnEntered();
            else
                SoundManager.GetBgmPlayer().FadeOut(0.3f);
            DecleaseAP();
        });
    }

    /// <summary>
    /// The jump is handed to the overlay as a callback, so the AP display comes first. Without an
    /// overlay the jump is immediate.
    /// </summary>
    void DecleaseAP()
    {
        if (_panelMapCommon)
            _panelMapCommon.DecleaseAP(_ => JumpToBattleAndDrama());
        else
            JumpToBattleAndDrama();
    }

    /// <summary>Back to the event from which the quest was chosen, if it was from one.</summary>
    void AfterRefusal(bool resetsQuest, Action elsewhere)
    {
        // The answer may arrive after the map has gone, and then there is no step left to change.
        if (this.IsDestroyedWithAssert())
            return;
        // The first match wins: event, raid, new raid, then elsewhere. Both raids reload their
        // data before the step changes, and go on whatever the reload answers.
        if (Client.goEventArea >= 1)
            Return(SequenceType.EventArea);
        else if (Client.goRaidArea >= 1)
            this.Request(DataManager.accessor.updateRaidInfo, _ => Return(SequenceType.Raid));
        else if (Client.goNewRaidArea >= 1)
            this.Request(DataManager.accessor.UpdateNewRaidInfo, _ => Return(SequenceType.NewRaid));
        else
            elsewhere();

        void Return(SequenceType step)
        {
            if (resetsQuest)
                Client.ResetQuestData(false);
            GiveUp(step, Client.lastTownID);
        }
    }

    /// <summary>
    /// Ends a refused entry that stays in this map. Refusals that load another scene do not pass
    /// through here.
    /// </summary>
    void GiveUp(SequenceType step, int param)
    {
        // The list stands until the screen is covered, and would send the entry again meanwhile.
        HelperList?.SetState(PanelHelperSelect.eHelperSelectState.Exit);
        request = false;
        ChangeSequence(step, param);
    }
}
