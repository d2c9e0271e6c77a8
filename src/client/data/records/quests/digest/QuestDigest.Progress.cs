/*
 * Works out the player's standing in the quest from the progress records in DataManager. Progress
 * picks the record that fits the kind of quest, while the V3 methods read only the third-part main
 * quest record. GetQuestListType decides what counts as done, and IsGetReward follows that choice.
 * Nothing is cached, so each answer reflects the records at the time of the call.
 */
namespace Veylorn;

// What the player has done in the quest, and what is left to win.
public sealed partial class QuestDigest
{
    /// <summary>
    /// GetQuestListType tests in the order Speedrun, Main, Wave, Treasure, Clear, and the first
    /// match wins: an infinite quest with treasures is a Wave quest.
    /// </summary>
    public enum ListType { Main, Wave, Clear, Treasure, Speedrun }

    QuestCurrent? V3Progress => DataManager.quest.GetV3MainQuestCurrent(quest_id);

    QuestCurrent? Progress => IsNewRaidBoss() ? DataManager.newRaid.GetBossQuestCurrent(quest_id)
        : IsV3MainQuest() ? V3Progress
        : DataManager.quest.findCurrent(quest_id);

    /// <summary>By what the quest counts as done.</summary>
    public ListType GetQuestListType() =>
        isSpeedrunQuest ? ListType.Speedrun
        : IsV3MainQuest() ? ListType.Main
        : is_infinite ? ListType.Wave
        : IsEnesetTreasure() ? ListType.Treasure
        : ListType.Clear;

    public bool IsEnesetTreasure() => eneset_treasure is not null || eneset_treasure_list is not null;

    public ItemDetail[]? EnesetTreasureList(int difficultyClass) =>
        eneset_treasure_list?.ElementAtOrDefault(difficultyClass) ?? eneset_treasure;

    /// <summary>
    /// Here the shared box comes first and the one by difficulty is the fallback, the reverse of
    /// EnesetTreasureList.
    /// </summary>
    public RewardBoxData? GetRewardBoxData(int difficulty) => reward_data ?? reward_data_list?.ElementAtOrDefault(difficulty);

    public QuestMissionData? GetMissionInfoData(int diffClass) => mission_list?.FirstOrDefault(m => m?.difficulty_kind == diffClass);
    public QuestEnemyData? GetEnemyInfoData(int difficulty) => enemy_info_list?.FirstOrDefault(e => e?.difficulty_kind == difficulty);
    public QuestEnemyData? GetEnemyInfoDataWithIndex(int index) => enemy_info_list?.ElementAtOrDefault(index);

    public bool IsV3New(int difficulty)
    {
        // A start time still ahead or an unmet opening condition rules out "new". A quest without
        // a flag counts as open.
        if (flag?.time?.start > DataManager.getServerTime() || !(flag?.IsOpenedByQuest() ?? true))
            return false;
        // With a record, a difficulty is new until it has a status of its own; without one,
        // isNewQuest decides for all difficulties.
        return V3Progress is { } progress ? progress.GetStatus(difficulty) is null : isNewQuest;
    }

    public bool IsV3Finished() => V3Progress?.IsFinished() ?? false;
    public bool IsV3Finished(int difficulty) => V3Progress?.IsFinished(difficulty) ?? false;
    /// <summary>
    /// An empty mission list counts as complete, a missing one does not.
    /// </summary>
    public bool IsMissionComplete(int diff) => V3Progress?.GetStatus(diff)?.mission?.All(cleared => cleared) ?? false;
    public bool IsMissionCleared(int diff, int index) => V3Progress?.GetStatus(diff)?.mission?.ElementAtOrDefault(index) ?? false;
    public bool IsPickupReward() => V3Progress is { pickup_reward: true };

    /// <summary>The first clear at the lower two difficulties, which costs the player next to nothing.</summary>
    public bool IsV3MainQuestFirstTry(int diffClass) => IsV3MainQuest() && diffClass is 0 or 1 && !IsV3Finished(diffClass);

    public bool IsTreasureOpened(int difficulty, int index) => Progress?.IsTreasureOpened(difficulty, index) ?? false;

    /// <summary>
    /// True when the quest has no treasures at that difficulty, since there is nothing left to
    /// open.
    /// </summary>
    public bool IsAllTreasureOpened(int difficulty) =>
        Enumerable.Range(0, EnesetTreasureList(difficulty)?.Length ?? 0).All(index => IsTreasureOpened(difficulty, index));

    public bool IsComplete(int difficulty) =>
        EnesetTreasureList(difficulty) is { } treasures ? !treasures.Any(t => t is { isClosed: true }) : stepMax == stepCurrent;

    /// <summary>Whether the player has already won what the quest shows as its reward.</summary>
    public bool IsGetReward(int difficulty) => GetQuestListType() switch
    {
        ListType.Main => IsV3Finished(difficulty),
        ListType.Wave => IsComplete(difficulty),
        ListType.Clear => stepCurrent >= chapter_cnt,
        ListType.Treasure => IsAllTreasureOpened(difficulty),
        _ => false,
    };

    /// <summary>
    /// Without a record, the quest cleared last counts as fully done, with all of chapter_cnt, and
    /// others as step 0.
    /// </summary>
    public int GetCurrentStep() =>
        Progress?.stepNow ?? (DataManager.quest.lastClearedQuestID == quest_id ? chapter_cnt : 0);

    public int GetCurrentWave() => Progress?.wave ?? 0;

    /// <summary>
    /// Compares with the highest number in chapter_list, not its length. The appended 0 keeps Max
    /// from throwing on an empty list; without a record the answer is false.
    /// </summary>
    public bool isLastChapter() =>
        DataManager.quest.findCurrent(quest_id)?.current_chapter == (chapter_list ?? []).Append(0).Max();

    public bool IsAllChaptersFinishedByLastQuest() =>
        GetQuestListType() == ListType.Clear && DataManager.quest.lastClearedQuestID == quest_id;
}
