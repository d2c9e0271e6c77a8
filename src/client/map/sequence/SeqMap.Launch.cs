/*
 * Sends the entry request for each kind of battle and turns the answer into a start or a refusal.
 * The Exec methods build a request and a mapping from result to Refusal, and hand both to Enter,
 * which locks the map while it waits. OK puts the state on DecAP, from where DecreaseAP leads to
 * the battle; any other result shows the refusal's text and then runs its Then, or
 * CloseHelperSelect if it has none. The selection (quest, boss, target or stage), the helper and
 * the party must be settled before an Exec method is called.
 */
using static Veylorn.DP_RESULT;

namespace Veylorn;

// The entry into each kind of battle, and where a refusal leaves the player.
public sealed partial class SeqMap
{
    const string CostOver = "PT數值超過總COST。\n請配合總COST\n來編排隊伍。", NoEntriesLeft = "無任務剩餘次數。", QuestEnded = "任務結束，\n無法出擊。";
    const string MemberAway = "內含探索中的角色。\n請確認隊伍後\n再重新選擇一次。";
    internal const string EventOver = "活動結束。\n返回主頁。", UzuGone = "深淵之渦好像消失了…";

    /// <param name="Then">Where the player goes when he has read it; back to the map unless given.</param>
    readonly record struct Refusal(string Text, Action? Then = null);

    static (int Id, FriendInfo.ServerHelperType Type) Helper => MapCommonUtil.Helper;
    static int Party => DataManager.battle.partyIdx;

    /// <summary>The war and the conquest only tell teachers and students from all others.</summary>
    static FriendInfo.ServerHelperType MentorType => (int)Helper.Type is 1 or 2 ? Helper.Type : 0;

    /// <summary>
    /// Only an infinite quest passes a warning text, so other quests are entered without a
    /// question. _selectedQuest must be set, as it is dereferenced at once.
    /// </summary>
    public void ExecQuest()
    {
        Client.selectedQuestDigest = DataManager.quest.findDigest(_selectedQuest!.quest_id);
        EnterQuest(_selectedQuest, _selectedQuest.is_infinite ? "因為使用道具，到達的WAVE數與\n無接關次數記錄將不會更新。" : null);
    }

    /// <summary>
    /// The text is passed every time, but EnterQuest shows it only while onStatusUpAffect holds.
    /// </summary>
    public void ExecTimeAttack() => EnterQuest(_selectedQuest!, "因為道具在使用中，所以計時制的\n自己記錄將不會更新。");
    public void ExecCasino() => ExecTimeAttack();

    /// <param name="noRecord">The quest keeps a record, which doesn't count while an item makes the party stronger.</param>
    void EnterQuest(QuestDigest quest, string? noRecord)
    {
        // The state is locked before the question opens, so the map doesn't react behind the
        // dialog.
        _state = MapSeqState.Max;
        if (noRecord is null || !Player.onStatusUpAffect)
        {
            Enter(answer => DataManager.accessor.questEntry(answer, quest.type, quest.quest_id, Helper.Id, Helper.Type, Party), QuestRefusal);
            return;
        }
        _commonDialog.Ask(noRecord, "開始！", "取消", yes =>
        {
            // The second call passes null, which meets the condition above and goes straight to
            // the request, so the player is asked once.
            if (yes)
                EnterQuest(quest, null);
            else
                BackToHelperList();
        }, okSound: "SE_TOUCH", cancelSound: "SE_TOUCH");
    }

    /// <summary>
    /// An arm without a Then closes the helper selection. Exceeded cost goes back to the helper
    /// list instead, and an ended event leaves the area altogether.
    /// </summary>
    Refusal QuestRefusal(DP_RESULT result) => result switch
    {
        ERR_USER_NOT_ENOUGH_STAMINA => new("任務所需ＡＰ不足。\n請重新選擇。"),
        ERR_CARD_COST_OVER => new(CostOver, WarnOfCost),
        ERR_QUEST_NOT_ENOUGH_CASINO_COIN => new("任務所需的賭場金幣不足夠\n請重新選擇。"),
        ERR_QUEST_NOT_OPEN_QUEST => new("因任務已結束，\n無法出擊。"),
        ERR_QUEST_ENTRY_CNT_OVER => new(NoEntriesLeft),
        ERR_COVER_FINISHED => new(EventOver, LeaveEndedEvent),
        ERR_DEPATURED_CARD_USED => new(MemberAway),
        _ => Failure("進行失敗了。\n請重新選擇。", result),
    };

    public void ExecRaid()
    {
        // Enter clears this too, but the early return below never gets there.
        _selectedQuestId = -1;
        // Comparing with true also treats missing raid data as closed.
        if (DataManager.gameinfo.raid?.isOpen() != true)
        {
            _commonDialog.Tell("魔神討伐活動結束", LeaveEndedRaid);
            return;
        }
        var raid = DataManager.raid;
        // A boss already in execCurrent wins over the one selected on the map. It is remembered
        // before the answer, so it stays set even when the entry is refused.
        var boss = Client.lastPlayedRaidInfo = raid.execCurrent ?? _selectedRaidInfo;
        Enter(answer => DataManager.accessor.raidEntry(answer, boss!.boss_id, raid.usingSoul, Helper.Id, Helper.Type, Party), result => result switch
        {
            ERR_USER_NOT_ENOUGH_POWER => new($"魔神討伐所需的{daRaid.RaidStaminaName}不足。\n請重新選擇。"),
            ERR_CARD_COST_OVER => new("PT數值超出總COST。\n請配合總COST\n來編排隊伍", WarnOfCost),
            ERR_RAID_FINISHED or ERR_RAID_EVENT_FINISHED => new("魔神已被擊殺。"),
            ERR_RAID_TIMEOUT => new("魔神已經逃跑。"),
            ERR_DEPATURED_CARD_USED => new("包含了探索中的角色。\n請確認隊伍後\n再重新選擇一次。"),
            _ => Failure("魔神討伐失敗。\n請重新選擇。", result),
        });
    }

    /// <summary>
    /// Takes the player out of the raid's town and rewrites the place before the helper selection
    /// closes. From area 200 he lands on that area, from area -1 on the world, in both cases with
    /// the town at -1.
    /// </summary>
    void LeaveEndedRaid()
    {
        DestroyRaidBossIcon();
        PanelTown.lastMode = PanelTown.LastMode.FromMap;
        HelperList?.DismissPartyCheck();
        _panelTown?.Dismiss(false);
        (_currentMapType, _currentTownID) = (_currentAreaID > 0 ? MapType.Area : MapType.World, -1);
        CloseHelperSelect();
    }

    /// <summary>
    /// Every refusal ends the same way, with the target forgotten and the area reloaded. The switch
    /// therefore picks only the text, and takes just the Text of Failure.
    /// </summary>
    public void ExecTotalWar() =>
        Enter(answer => DataManager.accessor.totalWarEntry(answer, _selectedTotalWarTargetInfo!.target_id, Helper.Id, MentorType, Party), result => new(result switch
        {
            ERR_QUEST_NOT_OPEN_QUEST => QuestEnded,
            ERR_QUEST_ENTRY_CNT_OVER => NoEntriesLeft,
            ERR_ITEM_LACK => "因為戒指不夠，\n無法進行挑戰。\n",
            ERR_TOTALWAR_STATE_CLOSE or ERR_TOTALWAR_STATE_EXPIRED => "因為委託的有效時間已過，\n所以不能挑戰。",
            ERR_TOTALWAR_STATE_EXPIRED_RING => "因為委託的有效時間已過，\n無法進行挑戰。\n" + Red("※不會消費戒指"),
            _ => Failure("任務遊玩失敗。\n請重新選擇。", result).Text,
        }, () =>
        {
            DataManager.totalwar.clientData.selected_target_id = -1;
            ReloadOn(MapType.Area);
        }));

    public void ExecUzu()
    {
        // The local keeps the chosen stage for the request, whatever happens to _selectedUzu
        // later.
        var stage = _selectedUzu!;
        // Missing data leads back to the world, a changed schedule to the current area if there is
        // one.
        Enter(answer => DataManager.accessor.uzuEntry(answer, stage._uzuId, stage._scheduleId, Helper.Id, Helper.Type, Party, stage._stageNo), result => result switch
        {
            ERR_UZU_NOT_FOUND_UZU_DATA or ERR_UZU_NOT_FOUND_UZU_SCHEDLE or ERR_UZU_NOT_FOUND_UZU_STAGE_DATA =>
                new(MapCommonUtil.WithCode("深淵之渦不存在。即將回到主畫面。", result), () => LeaveVanishedUzu(toArea: false)),
            ERR_UZU_DIFFERENT_SCHEDULE_ID => new(UzuGone, () => LeaveVanishedUzu(toArea: _currentAreaID > 0)),
            ERR_UZU_SHORT_UZU_KEY_COUNT => new("無法出發進行關卡。"),
            _ => Failure("關卡進行失敗。\n請再度重新選取。", result),
        });
    }

    void LeaveVanishedUzu(bool toArea)
    {
        ForgetUzu();
        ReloadOn(toArea ? MapType.Area : MapType.World);
    }

    public void ExecConquest()
    {
        var conquest = DataManager.conquest;
        // Without data or a chosen base the ids become 0, and the request is sent all the same.
        var (eventId, baseId) = (conquest.data?.subjugation_id ?? 0, conquest.execCurrent?.base_id ?? 0);
        Enter(answer => DataManager.accessor.conquestEntry(answer, eventId, baseId, Party, Helper.Id, MentorType, conquest.fullAttack, conquest.bravery), result => result switch
        {
            ERR_CARD_COST_OVER => new(CostOver, WarnOfCost),
            ERR_QUEST_NOT_OPEN_QUEST => new(QuestEnded),
            ERR_QUEST_ENTRY_CNT_OVER => new(NoEntriesLeft),
            ERR_SUBJUGATION_EVENT_FINISHED => new("討伐戰活動已經結束。\n回到首頁。", () => ReloadOn(MapType.World)),
            ERR_SUBJUGATION_INVALID_DECK_ID => new("選擇了討伐戰隊伍中尚未被設定的隊伍。\n請重新進行選擇。"),
            ERR_SUBJUGATION_INVALID_ASSIGNMENT => new("這個隊伍無法在這個戰場進行戰鬥。\n請重新進行選擇。"),
            ERR_SUBJUGATION_BRAVELY_TIME_EXPIRED => new("BRAVELY TIME已經結束。\n將回到地圖畫面。", () => ReloadOn(_currentMapType)),
            ERR_DEPATURED_CARD_USED => new(MemberAway),
            _ => Failure("任務進行失敗。\n請重新進行選擇。", result),
        });
    }

    /// <summary>
    /// The shared path of all entries. The state Max blocks input until the answer, and clearing
    /// _selectedQuestId keeps a reloaded scene from opening in the helper selection.
    /// </summary>
    void Enter(Action<Action<DP_RESULT>> send, Func<DP_RESULT, Refusal> refusalOf)
    {
        (_state, _selectedQuestId) = (MapSeqState.Max, -1);
        this.Request(send, result =>
        {
            if (result == OK)
            {
                MapCommonUtil.OnEntered();
                _state = MapSeqState.DecAP;
                return;
            }
            MapCommonUtil.LeaveTutorialOnError();
            var (text, then) = refusalOf(result);
            ShowError(text, then ?? CloseHelperSelect);
        });
    }

    void DecreaseAP()
    {
        // Leaving DecAP before the panel starts keeps the deduction from being started again by
        // code that acts on that state. The jump waits for the panel's callback.
        _state = MapSeqState.WaitDecAP;
        _panelMapCommon!.DecleaseAP(_ =>
        {
            _state = MapSeqState.Max;
            MapCommonUtil.JumpToBattleAndDrama(withParty: false);
        });
    }

    void BackToHelperList()
    {
        // Undoes the lock set by EnterQuest or Enter. The id below takes the boss first, then the
        // quest; with neither it is -1.
        _state = MapSeqState.SelectHelper;
        // The party's screen leads back here only with the quest's id.
        _selectedQuestId = _selectedRaidInfo?.boss_id ?? _selectedQuest?.quest_id ?? -1;
        ResetHelperSelectButtons();
    }

    /// <summary>
    /// Keeps the helper selection open, unlike the default refusal, so that the player can change
    /// his party from there.
    /// </summary>
    void WarnOfCost()
    {
        BackToHelperList();
        HelperList?.setCostWarning(true);
    }

    /// <summary>
    /// World clears area and town, Area keeps the area and clears the town, and Town leaves the
    /// place as it is. The place is static and must be set before the scene changes, since the new
    /// scene starts from it.
    /// </summary>
    static void ReloadOn(MapType type)
    {
        if (type == MapType.World)
            SetWorldMap();
        else if (type == MapType.Area)
            (_currentMapType, _currentTownID) = (type, -1);
        PanelHelperSelect._isHelperSelected = false;
        SequenceManager.ChangeSequence("Map");
    }

    /// <summary>The cover event has ended while the player was in its area.</summary>
    internal static void LeaveEndedEvent()
    {
        Client.BeginJourney();
        ReloadOn(MapType.World);
    }

    /// <summary>
    /// Carries no Then, so in Enter it leads to CloseHelperSelect.
    /// </summary>
    static Refusal Failure(string text, DP_RESULT result) => new(MapCommonUtil.Failure("網路錯誤", text, result));
    internal static string Red(string text) => WkitFontColorTag.red + text + WkitFontColorTag.end;
}
