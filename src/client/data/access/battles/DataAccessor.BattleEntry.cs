/*
 * Builds the requests that begin a battle and turns their answers into the state it starts from.
 * The entry methods differ in path, parameters and a closing step of their own, and share
 * EnterBattle, which posts through Send. Its reader runs only for an OK answer, after the answer's
 * nodes have gone into the stores; it fills the shared battle store, sets the mode and start time,
 * and runs the closing step last. A few smaller requests around a battle go straight to Send and
 * prepare none of this.
 */
using static Veylorn.DataManager;

namespace Veylorn;

// The entry into a battle, for each mode of play.
public sealed partial class DataAccessor
{
    /// <summary>
    /// The kind of quest comes from clientData.selectedQuestDigest, not from the arguments, so the
    /// selection must match questID before the call. Without a selection the plain path is used,
    /// and Level and skipsDrama stay null.
    /// </summary>
    public void questEntry(Action<DP_RESULT> callback, QuestType questType, int questID, int helperID, FriendInfo.ServerHelperType helperType, int partyIdx)
    {
        if (SequenceManager.IsTutorial())
        {
            // Here the tutorial step names the battle to the server; questID serves only the
            // progress lookup and the history in EnterQuest.
            EnterQuest($"/tutorial/entry?tid={user.player!.tutorial}&pt={partyIdx}", callback, questID, null);
            return;
        }
        var now = getServerTime();
        var quest = clientData.selectedQuestDigest;
        // Null unless the boost period is valid now and the quest qualifies; EnterQuest then plays
        // at rate 1.
        int? boost = navigation.IsValidApBoost(now) && ApBoostDialog.IsQuestApBoost(quest) ? ApBoostDialog.ApBoostRate : null;
        // Only quests with a generation prefix report the choice, as 1 or 0; for others it is null
        // rather than 0.
        int? skipsDrama = Generation(quest) == "" ? null : battle.isDramaSkip ? 1 : 0;
        // The fixed guest counts only while no helper has been chosen.
        var guest = battle.helper is null ? DataManager.quest.curFixHelper?.cid : null;
        // A comparison with null is false, so a missing count gives 1 just like an expired one.
        // With validtime 1000 the count still holds at 1000, and is asked for again at 1001.
        int? recountOffers = user.offeredCount?.validtime >= now ? null : 1;
        if (quest?.IsV3MainQuest() == true)
        {
            // Saved before the request goes out, so the choice stays remembered even if the server
            // refuses the entry.
            LocalSettings.Set("LastMainQuest", questID);
            daQuest.SaveLastV3MainQuestTime(quest.hero);
            LocalSettings.Save();
        }
        // A v3 quest goes to /quest/v3_entry, one of qversion 4 to /quest/v4_entry, any other to
        // /quest/entry; v3 wins if both hold. For v3, lv is the stored difficulty of a main quest
        // and 0 for the rest.
        EnterQuest($"/quest/{Generation(quest)}entry?type={questType}&qid={questID}&fid={helperID}&htype={helperType}"
            + $"{Level(quest):lv}{skipsDrama:ds}{guest:hcid}{recountOffers:oc}&pt={partyIdx}{boost:abr}",
            callback, questID, boost);
    }

    /// <summary>Each generation of quests has paths of its own.</summary>
    static string Generation(QuestDigest? quest) => quest is { v3: true } ? "v3_" : quest is { qversion: 4 } ? "v4_" : "";

    /// <summary>The difficulty, which only quests of the third generation name.</summary>
    static int? Level(QuestDigest? quest) =>
        quest is not { v3: true } ? null : quest.type == QuestType.Main ? daQuest.GetMainQuestDifficultyPrefs() : 0;

    /// <summary>
    /// Shared by tutorial and ordinary quests, so both run in BattleMode.Quest and pass on the
    /// selected digest.
    /// </summary>
    void EnterQuest(ApiPath path, Action<DP_RESULT> callback, int questID, int? boost) =>
        EnterBattle(path, callback, BattleMode.Quest, clientData.selectedQuestDigest, answer =>
        {
            // Runs after processBattleEntry has filled the battle, so the counts of the progress
            // record win; without a record they stay as they are. A tryCount above 0 is what Tries
            // later yields for the result.
            if (quest.findCurrent(questID) is { } progress)
                (battle.tryCount, battle.waveMax) = (progress.continue_count, progress.wave);
            // Without a word about it the player has the full AP.
            user.player!.stmRefillTime = answer.Has("stmRefillTime") ? answer.Number("stmRefillTime") : getServerTime();
            user.RecordQuestHistory(questID);
            // Both values are static and outlive a battle, so they are set even without a boost,
            // to 1, and without a new raid boss, to -1.
            BattleManager.BattleApBoostRate = boost ?? 1;
            BattleManager.BattleNewRaidBossID = -1;
        });

    public void raidEntry(Action<DP_RESULT> callback, int bossID, int power, int helperID, FriendInfo.ServerHelperType helperType, int partyIdx) =>
        EnterBattle($"/raid/entry?bid={bossID}&use={power}&fid={helperID}&htype={helperType}&pt={partyIdx}", callback, BattleMode.RaidBoss, null, _ =>
        {
            // The boss is looked up once the answer's nodes are in the stores. Without a current
            // one the last_ figures keep their earlier values.
            if (raid.execCurrent is not { } boss)
                return;
            raid.clientData.last_combo_num = boss.combo_num;
            raid.clientData.last_present_mana_cnt = boss.anger_preset_mana_num;
            raid.clientData.last_anger_strength = boss.anger_strength;
        });

    /// <param name="attackType">1 for a normal attack, 2 for a full one.</param>
    public void newRaidBossEntry(Action<DP_RESULT> callback, QuestDigest? questDigest, int helperID, FriendInfo.ServerHelperType helperType, int partyIdx, int attackType)
    {
        // Without a digest -1 is both sent and kept, the same value that EnterQuest sets for a
        // battle without such a boss.
        var bossID = questDigest?.quest_id ?? -1;
        EnterBattle($"/new_raid/single_entry?bid={bossID}&use={attackType}&fid={helperID}&htype={helperType}&pt={partyIdx}", callback,
            BattleMode.NewRaidBoss, questDigest, _ => BattleManager.BattleNewRaidBossID = bossID);
    }

    /// <param name="attackType">1 for a normal attack, 2 for a full one.</param>
    public void newRaidAngerBossEntry(Action<DP_RESULT> callback, int bossID, int helperID, FriendInfo.ServerHelperType helperType, int partyIdx, int attackType) =>
        EnterBattle($"/new_raid/multi_entry?bid={bossID}&use={attackType}&fid={helperID}&htype={helperType}&pt={partyIdx}", callback,
            BattleMode.NewRaidAngerBoss, null, _ => BattleManager.BattleNewRaidBossID = bossID);

    /// <summary>
    /// No digest and no closing step go along: quest.enterQuest gets null, and EnterBattle does all
    /// the rest.
    /// </summary>
    public void conquestEntry(Action<DP_RESULT> callback, int conqID, int baseID, int partyIdx, int helperID, FriendInfo.ServerHelperType helperType, int fullAttack, int brave) =>
        EnterBattle($"/subjugation/entry?jid={conqID}&bid={baseID}&pt={partyIdx}&fid={helperID}&htype={helperType}&full={fullAttack}&brave={brave}",
            callback, BattleMode.Conquest);

    /// <summary>
    /// Prepares no battle; that is left to totalWarEntry.
    /// </summary>
    public void totalWarAccept(Action<DP_RESULT> callback, bool isRing) => Send($"/totalwar/accept?ring={isRing}", callback);

    public void totalWarEntry(Action<DP_RESULT> callback, int targetID, int helperID, FriendInfo.ServerHelperType helperType, int partyIdx) =>
        EnterBattle($"/totalwar/entry?tid={targetID}&fid={helperID}&htype={helperType}&pt={partyIdx}", callback, BattleMode.TotalWar);

    public void uzuEntry(Action<DP_RESULT> callback, int uzuId, int scheduleId, int helperId, FriendInfo.ServerHelperType helperType, int partyIdx, int uzuStage) =>
        EnterBattle($"/uzu/entry?uzid={uzuId}&scid={scheduleId}&fid={helperId}&htype={helperType}&st={uzuStage}&pt={partyIdx}", callback, BattleMode.Uzu);

    /// <summary>
    /// The tower type chooses only the first part of the path; the battle runs in BattleMode.Tower
    /// for every type.
    /// </summary>
    public void towerEntry(Action<DP_RESULT> callback, int towerId, daTower.TowerType towerType, int floorNo, int questNo, int helperId, FriendInfo.ServerHelperType helperType, int partyIdx) =>
        EnterBattle($"/{TowerPath(towerType)}/entry?twid={towerId}&floor={floorNo}&snum={questNo}&fid={helperId}&htype={helperType}&pt={partyIdx}",
            callback, BattleMode.Tower);

    /// <summary>
    /// Callers count periods from 1 and the request from 0, so period 1 goes out as pnum=0. The
    /// helper travels as hcid, like the guest in questEntry, while fid is fixed at -1.
    /// </summary>
    public void speedrunEntry(int speedrunId, int periodNum, int questId, int partyIdx, int helperId, Action<DP_RESULT> callback) =>
        EnterBattle($"/speedrun/entry?sprunid={speedrunId}&qid={questId}&fid=-1&pnum={periodNum - 1}&htype=2&pt={partyIdx}&hcid={helperId}",
            callback, BattleMode.SpeedRun, null, _ => user.RecordQuestHistory(questId));

    public void GetUserSpeedrunPlayData(Action<DP_RESULT> callback) => Send($"/speedrun/getdata", callback, answer =>
    {
        // A fresh object is filled before it replaces the old one, so nothing of the previous
        // ranking lingers, and an exception while filling leaves the old one in place.
        var period = new SpeedrunPeriodRankingData();
        answer.Fill(period);
        speedrun.periodRankInfo = period;
    });

    /// <summary>
    /// ByHand without a reader means that nothing of the answer reaches the stores; the callback
    /// hears the result alone.
    /// </summary>
    public void battleReady(Action<DP_RESULT> callback) => Send($"/quest/ready", callback, mode: DispatchMode.ByHand);

    public void recheckAPBoost(Action<DP_RESULT> callback) =>
        Send($"/quest/apboost_recheck", callback, retry: ErrorRetry.Normal, mode: DispatchMode.Always);

    public void entryBraveryTime(Action<DP_RESULT> callback) => Send($"/subjugation/brave?jid={CurrentConquest}", callback);

    /// <summary>Empty without an event.</summary>
    static string CurrentConquest => conquest.getCurrentCoquestEventData() is { } running ? $"{running.subjugation_id}" : "";

    /// <summary>
    /// Enters a battle and prepares its start data. An answer that describes no battle is a failure, but the quest counts as entered:
    /// the server has begun it.
    /// </summary>
    void EnterBattle(ApiPath path, Action<DP_RESULT> callback, BattleMode mode, QuestDigest? played = null, Action<Answer>? more = null) =>
        Send(path, callback, answer =>
        {
            // Changing the result does not end the reader: after a failure the steps below still
            // run, with battle.eneset null, and the callback hears the failure afterwards. An
            // exception in any of them turns the result into ERR_DATA_MISMATCH instead.
            answer.Result = processBattleEntry(answer);
            battle.drama = answer.ReadDrama();
            // These two have no scenes between the waves.
            if (mode is BattleMode.Conquest or BattleMode.TotalWar)
                battle.drama?.battle = null;
            // A speedrun keeps the fixed helper; the other modes clear it here, after questEntry
            // has already read it for the path.
            quest.enterQuest(played, clearFixHelper: mode != BattleMode.SpeedRun);
            battle.start(mode);
            // Server time when the answer is handled, so the wait for it does not count as battle
            // time.
            BattleManager.BattleStartTime = getServerTime();
            // Last, so that a mode's own values override what the shared steps have set.
            more?.Invoke(answer);
        });
}
