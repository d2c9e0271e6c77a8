/*
 * Reports a finished battle to the server, with a method for each mode that builds the path from
 * the BattleReport and the mode's own state and hands it to SendResult. The before callbacks
 * prepare the mode or note old values; the after callbacks take over rewards and close what the
 * battle left open. Both kinds share the Take helpers, which copy optional parts of the answer
 * into the shared managers. What the path needs is read when it is built, so a mode may reset its
 * selection only in its after callback.
 */
using static Veylorn.DataManager;

namespace Veylorn;

// What each mode of play reports of a battle, and what is its own in the answer.
public sealed partial class DataAccessor
{
    void subBattleResult_Quest(BattleReport report)
    {
        var selected = clientData.selectedQuestDigest;
        // The level may be null; for the reward box below it then counts as 0.
        var level = Level(selected);
        var (normal, rare) = (report.TargetsBeaten(TargetInfo.TargetType.Normal), report.TargetsBeaten(TargetInfo.TargetType.Rare));
        // A waveMax below 0 means no value and is sent as null, while 0 is a real one.
        int? bestWave = battle.waveMax >= 0 ? battle.waveMax : null;
        SendResult($"/quest/{Generation(selected)}result?qid={quest.lastPlayedQuest?.quest_id ?? 0}&res={report.Result}&bt={report.BattleTime}{level:lv}"
            + $"{report.Time:time}{report.NoLosses:d}{report.SkillAtEnd:s}{normal:mtn}{rare:mtr}{Tries:cc}{bestWave:wc}&wn={battle.BattleWave}",
            report, ["mission", "bl", "blf", "ds"], presentsTreasure: true,
            before: answer =>
            {
                TakeFever(answer);
                OnPreDispatchServerData_BattleResult();
            },
            after: (answer, _) =>
            {
                OnPostDispatchServerData_BattleResult();
                TakeOwnedBoss(answer);
                // Runs before exitQuest, since both the box and the reward belong to
                // quest.lastPlayedQuest.
                TakeQuestReward(answer, quest.lastPlayedQuest?.GetRewardBoxData(level ?? 0));
                TakeResultCharacter(answer);
                // An answer without a target treasure sets null here, so none of an earlier battle
                // stays. Without a BattleManager nothing is read.
                BattleManager.Get()?._targetTreasure = answer.Read<TargetInfo.TargetTreasure>("target_treasure");
                // The secret quest is filled first and only then marked as newly open.
                if (answer.Has("open_quest"))
                {
                    answer.Fill(secretQuest);
                    secretQuest.SetNewOpen();
                }
                quest.exitQuest(report.Result);
            });
    }

    void subBattleResult_Raid(BattleReport report) =>
        SendResult($"/raid/result?bid={raid.execCurrent?.boss_id ?? 0}&res={report.Result}&damage={battle.raidDamage}{battle.treasureOwnerIndex:t}",
            report, ["mission", "ds"], before: answer =>
            {
                TakeFever(answer);
                TakeResultCharacter(answer);
            });

    void subBattleResult_NewRaid(BattleReport report) =>
        SendNewRaidResult($"/new_raid/single_result?bid={BattleManager.BattleNewRaidBossID}&res={report.Result}{battle.treasureOwnerIndex:t}",
            report, presentsTreasure: true, answer =>
            {
                // Only the anger flag is taken from this part; the boss itself is not noted here
                // as TakeOwnedBoss does for the quest and total war.
                if (answer.Part("raid") is { } found)
                    newRaid._record.SetAngerAppear(Answer.FlagOf(found.GetValueOrDefault("anger_flg")));
                if (answer.Has("quest_reward"))
                    quest.lastPlayedQuest?.reward = answer.Read<ItemDetail>("quest_reward");
            });

    void subBattleResult_NewRaidAnger(BattleReport report) =>
        SendNewRaidResult($"/new_raid/multi_result?bid={BattleManager.BattleNewRaidBossID}&res={report.Result}&damage={battle.raidDamage}{battle.treasureOwnerIndex:t}",
            report, presentsTreasure: false, null);

    /// <summary>
    /// Shared by both kinds of new raid. The caller's own step, if there is one, runs first in the
    /// before callback.
    /// </summary>
    void SendNewRaidResult(ApiPath path, BattleReport report, bool presentsTreasure, Action<Answer>? before)
    {
        // Carries the player's smash points from the before callback to the after callback, which
        // both capture this variable.
        var points = 0;
        SendResult(path, report, ["mission", "ds"], presentsTreasure,
            before: answer =>
            {
                before?.Invoke(answer);
                newRaid._record.DefeatPointRewardNum = answer.Number("smash_pt_reward_cnt");
                newRaid._record._ptRewards = Json.ReadRows<NewRaidDefeatPointReward>(answer.Data, "smash_pt_reward_list");
                // Has to be read while _userData still holds the old points; read later, the
                // difference would come out as 0.
                points = newRaid._userData?.smash_point ?? 0;
            },
            after: (_, _) =>
            {
                // With 120 points noted before and 150 now, the difference is 30. Missing user
                // data counts as 0 on either side.
                newRaid._record.DefeatPointDiff = (newRaid._userData?.smash_point ?? 0) - points;
                newRaid.ResetRaidInfoListUpdateTime();
            });
    }

    void subBattleResult_Conquest(BattleReport report)
    {
        // Both ids are fixed before sending. The base id also serves the after callback, should
        // execCurrent be null by then.
        var (eventId, baseId) = (conquest.data?.subjugation_id ?? 0, conquest.execCurrent?.base_id ?? 0);
        SendResult($"/subjugation/result?res={report.Result}&jid={eventId}&bid={baseId}&wc={battle.BattleWave}"
            + $"&bt={report.BattleTime}{Tries:cc}{report.Time:time}{report.NoLosses:d}{report.SkillAtEnd:s}",
            report, ["mission", "ds"],
            before: _ => conquest.setPreReachedExpeditionCnt(),
            after: (answer, _) =>
            {
                // Points and first clear item are set only when the answer brings them, so without
                // them this step leaves the values of conquest alone. The points are narrowed to
                // int, the item's values are passed as they come.
                if (answer.Read<ItemDetail>("subjugation_reward") is { } points)
                    conquest.setRewardPoint(points.id, (int)points.val, (int)points.treasure);
                if (answer.Read<ItemDetail>("first_clear_reward") is { } item)
                    conquest.setRewardItem(item.id, item.val, item.type, item.treasure);
                if (answer.Has("total_point_reward_text"))
                    conquest.total_point_reward_text = answer.Text("total_point_reward_text");
                TakeResultCharacter(answer);
                // The base current when the answer is handled goes first; the one noted before
                // sending is the fallback.
                conquest.setPreBattleBaseId(conquest.execCurrent?.base_id ?? baseId);
            });
    }

    void subBattleResult_TotalWar(BattleReport report) =>
        SendResult($"/totalwar/result?res={report.Result}&tid={totalwar.clientData.selected_target_id}{report.Time:time}{report.NoLosses:d}{report.SkillAtEnd:s}",
            report, ["mission", "ds"],
            before: TakeFever,
            after: (answer, _) =>
            {
                TakeOwnedBoss(answer);
                // Takes the box straight from reward_data, where an ordinary quest picks it by
                // level.
                TakeQuestReward(answer, quest.lastPlayedQuest?.reward_data);
                TakeResultCharacter(answer);
                quest.exitQuest(report.Result);
                // The target's id went into the path above, so it can be given up only now. -1
                // stands for no target.
                totalwar.clientData.selected_target_id = -1;
                clientData.lastTotalWarTargetInfo = null;
            });

    /// <summary>
    /// BeginResult gets null when the answer has no uzu_result. It and EndResult enclose the
    /// handling of the answer, and tower battles are handled the same way.
    /// </summary>
    void subBattleResult_Uzu(BattleReport report) =>
        SendResult($"/uzu/result?res={report.Result}&uzid={Uzu.selectedInfo?._uzuId ?? 0}", report, ["mission"],
            before: answer => Uzu.BeginResult(answer.Read<UzuBattleResultData>("uzu_result")),
            after: (_, _) => Uzu.EndResult());

    void subBattleResult_Tower(BattleReport report)
    {
        // Held in a local so that path and id come from the same tower. With none selected the
        // default type and id 0 are sent.
        var selected = tower._selectedInfo;
        SendResult($"/{TowerPath(selected?._towerType ?? default)}/result?res={report.Result}&twid={selected?._towerId ?? 0}"
            + $"{report.Time:time}&wc={WavesWon(report)}{report.NoLosses:d}{report.SkillAtEnd:s}",
            report, ["mission"], presentsTreasure: true,
            before: answer => tower.BeginResult(answer.Read<TowerBattleResultData>("tower_result")),
            after: (_, _) => tower.EndResult(report.Result));
    }

    void subBattleResult_SpeedRun(BattleReport report)
    {
        // The time sent below is LossTime, where quest, conquest, total war and tower send Time.
        var selected = speedrun.GetSelectedInfo();
        SendResult($"/speedrun/result?res={report.Result}&sprunid={selected?.speedrun_info?.speedrun_id ?? 0}&qid={selected?.quest_id ?? 0}"
            + $"&time={report.LossTime}&bt={report.BattleTime}&wc={WavesWon(report)}{report.NoLosses:d}{report.SkillAtEnd:s}",
            report, ["si", "cs", "mission"], after: (answer, earning) =>
            {
                // The digest is renewed first, on the left of the &&, so that it happens even when
                // there is no border reward. The reward shown is then read from the renewed
                // digest.
                var hasReward = UpdateSelectedSpeedrunQuestDigest() && answer.Has("border_reward");
                speedrun.SetBorderTimeClearRewardFlag(hasReward);
                if (hasReward)
                    earning.q_mission_all_clear_reward = clientData.selectedQuestDigest?.reward;
            });
    }

    /// <summary>Takes the selected quest anew from the running event, with the player's new times.</summary>
    static bool UpdateSelectedSpeedrunQuestDigest()
    {
        var selected = clientData.selectedQuestDigest;
        // Cleared at once, so that each early return leaves no outdated quest selected. The old
        // digest lives on in the local, whose id is needed for the search.
        clientData.selectedQuestDigest = null;
        if (selected is not { isSpeedrunQuest: true })
        {
            DebugUtils.LogError("選択中クエスト情報が不適");
            return false;
        }
        // Without a list of open quests the selection stays null, and this is not logged.
        if (UtilSpeedrun.GetCurrentOpenQuestDigestList(getServerTime()) is not { } open)
            return false;
        // Find gives null when the quest is no longer among the open ones; the method then returns
        // false and the caller grants no border reward.
        clientData.selectedQuestDigest = open.Find(one => one.quest_id == selected.quest_id);
        if (clientData.selectedQuestDigest is null)
            DebugUtils.LogError("Invalid Error");
        return clientData.selectedQuestDigest is not null;
    }

    /// <summary>
    /// Used after battles and after an item is used. Without these keys the modes of cover stay as
    /// they are; for the rush its presence alone counts, no value is read.
    /// </summary>
    static void TakeFever(Answer answer)
    {
        if (answer.Has("fever"))
            cover.setFeverMode(answer.Text("fever"));
        if (answer.Has("rush"))
            cover.setRushMode();
    }

    /// <summary>The raid boss that the player has just found.</summary>
    static void TakeOwnedBoss(Answer answer)
    {
        // A raid part without boss_eneid names no found boss and changes nothing.
        if (answer.Part("raid") is { } found && found.TryGetValue("boss_eneid", out var boss))
            raid.setOwnedBoss(Json.ToConvertInt32(boss), Json.ToConvertInt32(found.GetValueOrDefault("lv")), Answer.FlagOf(found.GetValueOrDefault("anger_flg")));
    }

    static void TakeQuestReward(Answer answer, RewardBoxData? box)
    {
        // Set before the early return, so a result without a quest reward still renews the flag.
        quest.hasCampaignPresent = answer.Has("campaign_present");
        if (quest.lastPlayedQuest is not { } played || answer.Read<ItemDetail>("quest_reward") is not { } reward)
            return;
        // The box known on the client goes before the treasure that the answer names. With no box
        // the answer's own value stays.
        reward.treasure = box?.box ?? reward.treasure;
        played.reward = reward;
    }

    static void TakeResultCharacter(Answer answer)
    {
        // Text and image are needed together; with only one of them no character is shown.
        if (answer.Part("message_info") is { } message && message.TryGetValue("text", out var text) && message.TryGetValue("image", out var image))
            BattleManager.Get()?.setResultCharacter(Json.ToConvertString(image), Json.ToConvertString(text));
    }
}
