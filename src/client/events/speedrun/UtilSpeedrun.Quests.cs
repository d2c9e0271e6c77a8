/*
 * Builds quest digests from the event's master and the player's records, and fills a row or window
 * with their marks. GetCurrentOpenQuestDigestList checks the event's state, then CreateDigest
 * makes each digest and takes its speedrun_info from GetUserQuestInfo. IsApFree and
 * SetSpeedrunQuestInfo later read that speedrun_info, so a digest without one is neither free nor
 * marked. The player's data is read from DataManager.speedrun at each call, and nothing is kept
 * here.
 */
namespace Veylorn;

// The event's quests are in no table of quests: they are made from its master and the player's times.
public static partial class UtilSpeedrun
{
    static bool IsSpBattleOpen => DataManager.speedrun.playData is { is_open_sp_battle: true };

    /// <summary>None while nothing can be played or looked at.</summary>
    public static List<QuestDigest>? GetCurrentOpenQuestDigestList(int currentTime, SpeedrunMaster? master = null)
    {
        master ??= GetCurrentEventMaster(currentTime);
        if (master is not { quest_list.Length: > 0 } || GetEventState(currentTime, master, out _) is not (EventState.Battlable or EventState.LossTime))
            return null;
        return [.. master.quest_list.Select(quest => CreateDigest(quest, master))];
    }

    public static daSpeedrun.SpeedrunInfo GetUserQuestInfo(SpeedrunQuest quest, int speedrunId)
    {
        var info = new daSpeedrun.SpeedrunInfo { speedrun_id = speedrunId, sp_flag = quest.sp_flag, border_time = quest.border_time, is_ap_free = true, rules = quest.rules };
        if (GetUserQuestDictionary().GetValueOrDefault(quest.quest_id) is not { } own)
            return info;
        (info.is_get_reward, info.is_ap_free, info.high_order, info.rank) = (own.is_get_reward, own.is_ap_free, own.high_order, own.rank);
        (info.last_week_best_time, info.this_week_best_time, info.period_num) = (own.last_week_best_time, own.this_week_best_time, -1);
        return info;
    }

    /// <summary>
    /// A quest_id listed twice would make ToDictionary throw, so the entries are grouped first and
    /// the last of each wins. Without play data the dictionary is empty.
    /// </summary>
    public static Dictionary<int, SpeedrunUserQuestData> GetUserQuestDictionary() =>
        (DataManager.speedrun.playData?.quest_data_list ?? []).GroupBy(static own => own.quest_id).ToDictionary(static same => same.Key, static same => same.Last());

    /// <summary>
    /// All three must hold: the quest's own flag, an open SP battle if it is an SP quest, and a
    /// week in progress. During aggregation or loss time no try is free.
    /// </summary>
    public static bool IsApFree(QuestDigest? questDigest, int currentTime, bool isOpenSpBattle, SpeedrunMaster? master = null) =>
        questDigest?.speedrun_info is { is_ap_free: true } run && (isOpenSpBattle || !run.sp_flag) && GetEventState(currentTime, master, out _) == EventState.Battlable;

    /// <summary>
    /// A null list, as outside Battlable and LossTime, counts as 0; in LossTime the list exists,
    /// but IsApFree refuses each quest, so the count is 0 as well.
    /// </summary>
    public static int GetChallengableApFreeQuestNum(int currentTime, SpeedrunMaster? master) =>
        GetCurrentOpenQuestDigestList(currentTime, master)?.Count(quest => IsApFree(quest, currentTime, IsSpBattleOpen, master)) ?? 0;

    /// <summary>The battle that has just ended beat its border for the first time.</summary>
    public static bool IsExistSpeederunBorderTimeReward() =>
        DataManager.clientData.selectedQuestDigest is { isSpeedrunQuest: true, reward: not null } && DataManager.speedrun.isGetBorderTimeClearReward();

    /// <summary>Fills those of the speedrun's marks that a row or a window has.</summary>
    public static void SetSpeedrunQuestInfo(QuestDigest? questDigest, SceneObjectBinder? binder, CardResourceManager? cardResourceManager = null)
    {
        if (questDigest is not { speedrun_info: { } run } || !binder)
            return;
        var (isFree, isOver) = (IsApFree(questDigest, Now, IsSpBattleOpen), GetEventState(Now, null, out _) == EventState.LossTime);
        // For the quest whose battle has just earned the reward, GetBorderTimeReward is held back
        // while BorderTimeClear already shows. The ! holds because the left side is true only with
        // a selected digest.
        var isRewardToCome = IsExistSpeederunBorderTimeReward() && DataManager.clientData.selectedQuestDigest!.quest_id == questDigest.quest_id;
        Show("FirstPlayPopUp", isFree);
        Show("GetBorderTimeReward", run.is_get_reward && !isRewardToCome);
        Show("BorderTimeClear", run.is_get_reward);
        Show("ThisWeekNull", true);
        Show("Null_EndLock", isOver);
        // An SP quest shows this while its battle is closed, or while periodRankInfo has both
        // show_result and is_open set; in LossTime it is hidden.
        Show("UnlockSpBattle", run.sp_flag && !isOver && (!IsSpBattleOpen || DataManager.speedrun.periodRankInfo is { show_result: true, is_open: true }));
        Show("Null_Sp", run.sp_flag);
        Show("Null_Normal", !run.sp_flag);

        Write("ThisWeekBestTime", BestTime(run.this_week_best_time));
        Write("LastWeekBestTime", BestTime(run.last_week_best_time));
        if (run.sp_flag)
            Write("ThisMonthBestTime", BestTime(run.this_week_best_time));
        Write("BorderTime", ConvertToTime(run.border_time));
        // A val of 3 gives ×3; a val of 1 or no reward leaves the label empty.
        Write("RewardNum", questDigest.reward is { val: >= 2 and var count } ? $"×{count}" : "");
        if (run.high_order > 0)
            Write("TimeRankPercent", $"{run.high_order}");
        // Both AP labels are written, one of them empty, so a row that is filled again keeps no
        // old number.
        Write("UseApValue", isFree ? "" : $"{questDigest.stamina}");
        Write("UseApValueFirstPlay", isFree ? "0" : "");

        if (questDigest.reward is { } reward)
            binder.Find<CommonItemIcon>("RewardItemIcon")?.Initialize(reward.type, reward.id, cardResourceManager, null, forceAssignIconName: false);
        // Below 1 there is no grade, and the pictures stay as they are.
        if (run.rank < 1)
            return;
        string[] grades = run.high_order > 0 ? ["EvaluationTexture", "EvaluationTexture1", "EvaluationTexture2"] : [];
        foreach (var name in grades.Append("EvaluationDialogTexture"))
            binder.Find<Picture>(name)?.ShowEvaluation(ConvertToSortieEvaluation((SpeedrunEvaluation)run.rank));

        void Show(string name, bool active) => binder.Find(name)?.Active = active;
        void Write(string name, string text) => binder.Find<Label>(name)?.Text = text;
        // A time of 0 gives ---.--, while 6543 gives 65.43.
        static string BestTime(int time) => time < 1 ? "---.--" : ConvertToTime(time);
    }

    static QuestDigest CreateDigest(SpeedrunQuest quest, SpeedrunMaster master)
    {
        var digest = new QuestDigest
        {
            name = quest.title, quest_id = quest.quest_id, type = QuestType.Speedrun, v3 = true, difficulty = quest.difficulty, stamina = quest.stamina,
            bg_list = [quest.bg], enemy_info_list = quest.enemy_info is { } enemies ? [enemies] : null, fixed_help = quest.helpers, helpers = [quest.helpers],
            reward = quest.reward is { } reward ? new() { type = reward.type, id = reward.id, val = reward.val } : null,
            speedrun_info = GetUserQuestInfo(quest, master.sprun_id), flag = new() { time = new() { start = master.start, end = master.end } },
        };
        digest.AddLimitBattleData(quest.rules);
        return digest;
    }
}
