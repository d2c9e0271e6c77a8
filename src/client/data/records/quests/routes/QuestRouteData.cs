namespace Veylorn;

/// <summary>A third-part main quest and the quests, on up to six hero lines, that lead to it.</summary>
public sealed class QuestRouteData
{
    public int quest_id;
    public int must_reachi_1, must_reachi_2, must_reachi_3, must_reachi_4, must_reachi_5, must_reachi_6;

    public int[] must_reachi => [must_reachi_1, must_reachi_2, must_reachi_3, must_reachi_4, must_reachi_5, must_reachi_6];

    IEnumerable<int> Ways => must_reachi.Where(questId => questId != 0);

    /// <summary>The player has come along one of the ways.</summary>
    public bool IsOpen() => must_reachi_1 == 0 || Ways.Any(questId => Progress(questId) is { } current && current.IsFinished());

    /// <summary>No way is still being walked; one never entered doesn't hold the quest back.</summary>
    public bool IsPlayable() => !Blocking.Any();

    // The story chart asks this of every route for each of its cells, so it must not allocate.
    public bool IsMustReachiQuest(int quest_id) => quest_id != 0
        && (quest_id == must_reachi_1 || quest_id == must_reachi_2 || quest_id == must_reachi_3
            || quest_id == must_reachi_4 || quest_id == must_reachi_5 || quest_id == must_reachi_6);

    public int GetReachiQuestID(int heroType) => WayOf(heroType)?.quest_id ?? -1;
    public bool IsClearMustReachQuest(int heroType) => WayOf(heroType)?.IsV3Finished() ?? false;

    /// <summary>Whether the hero has finished everything up to this quest.</summary>
    public bool IsReachedBy(int heroType) => WayOf(heroType) is { } way && (Progress(way.quest_id)?.IsFinished() ?? false);

    public string GetStoryLockText(bool storyInfoOnly) =>
        string.Join('\n', Blocking.Select(questId => $"「{DataManager.quest.findDigest(questId)?.GetEpisodeTitle()}」{(storyInfoOnly ? "" : "過關")}"));

    IEnumerable<int> Blocking => Ways.Where(questId => Progress(questId) is { } current && !current.IsFinished());

    static QuestCurrent? Progress(int questId) => DataManager.quest.GetV3MainQuestCurrent(questId);

    QuestDigest? WayOf(int heroType) => Ways.Select(DataManager.quest.findDigest).FirstOrDefault(quest => quest?.hero == heroType);
}
