/*
 * Holds one group's key, its quests and the questions asked of them. Hero, story and episode
 * together identify an episode. Whether the group is offered, clear or complete is worked out from
 * questDigestList on each call, so nothing has to be refreshed when the list changes. Filling the
 * list does not sort it; SortQuestDigestDefault has to follow.
 */
using static Veylorn.QuestDigest;

namespace Veylorn;

/// <summary>One group of a town's list: an episode of the story, or all quests of one kind.</summary>
public sealed class QuestHeaderData
{
    public string _title = "";

    /// <summary>How many chapters the episode has here, and how many of them are finished.</summary>
    public int chapter, chapter_progress;
    public HeaderType type;
    public int hero, story, episode, version;

    /// <summary>0 for none; the higher comes first.</summary>
    public int priority;
    public readonly List<QuestDigest> questDigestList = [];

    /// <summary>
    /// Follows the first quest, so sorting can change it.
    /// </summary>
    public string IconName => questDigestList.FirstOrDefault()?.GetHeaderIconName() ?? "";

    public string Title => type switch
    {
        HeaderType.Main or HeaderType.EventArea => _title,
        HeaderType.Secret => daQuest.SecretQuestName,
        HeaderType.Event => "活動",
        HeaderType.Chain => "連鎖故事",
        HeaderType.Side => "外傳",
        HeaderType.Chara => "角色任務",
        HeaderType.Challenge => "挑戰任務",
        HeaderType.Free => "自由任務",
        HeaderType.Etc => "其他",
        HeaderType.Speedrun => "Time Attack",
        HeaderType.UniverseArea => "在各地發生中的異變",
        HeaderType.XwrUniverseArea => "新世界發生中的異變",
        _ => "",
    };

    /// <summary>A quest that says nothing of a difficulty has it.</summary>
    public static bool IsOffered(QuestDigest quest, int difficulty) => quest.playable_difficult is not { } offered || difficulty >= offered.Length || offered[difficulty];

    /// <summary>
    /// Two episodes go by hero upwards, then by story and episode downwards: within one story,
    /// episode 3 stands before episode 1. Otherwise a priority on either side decides, so 100
    /// precedes 5 and 5 precedes 0; with none, the type does.
    /// </summary>
    public static int CompareDefault(QuestHeaderData a, QuestHeaderData b) =>
        a.type == HeaderType.Main && b.type == HeaderType.Main ? (a.hero, b.story, b.episode).CompareTo((b.hero, a.story, a.episode))
        : a.priority >= 1 || b.priority >= 1 ? b.priority.CompareTo(a.priority)
        : a.type.CompareTo(b.type);

    public bool IsSelectedQuest() => DataManager.clientData.selectedQuestDigest is { } selected && IsExistQuest(selected.quest_id);
    public bool IsExistQuest(int quest_id) => questDigestList.Exists(quest => quest.quest_id == quest_id);
    public bool IsEnableDifficulty(int difficulty) => questDigestList.Exists(quest => IsOffered(quest, difficulty));
    /// <summary>
    /// Also true when no quest is playable at this difficulty, as All holds for an empty sequence;
    /// the same goes for IsClear below.
    /// </summary>
    public bool IsComplete(int difficulty) => PlayableAt(difficulty).All(quest => quest.IsMissionComplete(difficulty));
    public bool IsClear(int difficulty) => PlayableAt(difficulty).All(quest => quest.IsV3Finished(difficulty));
    public bool IsClear() => questDigestList.TrueForAll(quest => quest.IsV3Finished());
    public bool IsEpisodeOf(QuestDigest quest) => (hero, story, episode) == (quest.hero, quest.story, quest.episode);
    public void SortQuestDigestDefault() => questDigestList.Sort(type == HeaderType.Main ? CompareChapter : CompareSort);

    /// <summary>
    /// Keeps the order of the ids and drops those that match no quest; null for either argument
    /// leaves the group empty.
    /// </summary>
    public void SetQuestDigestList(int[]? questIds, IReadOnlyList<QuestDigest>? questDigests)
    {
        questDigestList.Clear();
        questDigestList.AddRange((questIds ?? []).Select(id => questDigests?.FirstOrDefault(quest => quest.quest_id == id)).OfType<QuestDigest>());
    }

    /// <summary>
    /// Stricter than IsOffered: with [true, false], difficulty 2 is offered there but not counted
    /// here, and a quest without the array is left out too.
    /// </summary>
    IEnumerable<QuestDigest> PlayableAt(int difficulty) => questDigestList.Where(quest => quest.playable_difficult?.ElementAtOrDefault(difficulty) == true);
}
