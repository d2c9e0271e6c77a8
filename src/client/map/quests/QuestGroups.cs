/*
 * Turns a flat sequence of quests into sorted groups. Gather does the work for all entry points:
 * it puts each quest into the first group that Joins accepts, opens a new group for it, or leaves
 * it out, and sorts only when every quest is placed. CreateEventAreaList first fills the groups
 * that an event names and hands Gather the rest. Activity is read from DataManager, so the same
 * quests can give other groups as the player goes on.
 */
using static Veylorn.QuestDigest;

namespace Veylorn;

/// <summary>Gathers a town's quests into the groups of its list, in the order in which they are shown.</summary>
public static class QuestGroups
{
    const int V4MainPriority = 100;

    public static List<QuestHeaderData> Of(IEnumerable<QuestDigest> quests) => Gather([], quests);

    /// <summary>Each episode also learns how many chapters it has here.</summary>
    public static List<QuestHeaderData> WithChapters(IReadOnlyList<QuestDigest> quests)
    {
        var groups = Of(quests);
        foreach (var group in groups)
        {
            // Counted over all quests given, not over the group's own list, because Gather can
            // leave out main quests that are not active.
            var chapters = quests.Where(quest => quest.type == QuestType.Main && group.IsEpisodeOf(quest)).ToList();
            (group.chapter, group.chapter_progress) = (chapters.Count, chapters.Count(quest => quest.IsV3Finished()));
        }
        return groups;
    }

    /// <summary>An event may name groups of its own; quests that it puts in none are grouped as everywhere.</summary>
    public static List<QuestHeaderData> CreateEventAreaList(EventAreaInfo info, IReadOnlyList<QuestDigest> quests)
    {
        if (DataManager.eventAreaInfo.masterData?.GetEventAreaMidInfoList(info.id) is not { Length: > 0 } named)
            return WithChapters(quests);
        List<QuestHeaderData> groups = [];
        foreach (var mid in named.Where(mid => quests.Count > 0 && mid.quest_list is { Length: > 0 }))
        {
            groups.Add(new() { type = HeaderType.EventArea, _title = mid.title, priority = mid.priority });
            groups[^1].SetQuestDigestList(mid.quest_list, quests);
        }
        // Quests that a named group lists are held back here, or they could show up a second time.
        return Gather(groups, quests.Where(quest => !named.Any(mid => mid.quest_list?.Contains(quest.quest_id) == true)));
    }

    /// <summary>
    /// An inactive quest opens no group, except the version 4 main quest cleared last. Outside the
    /// main story it may still join a group opened earlier, so the order of the input matters.
    /// </summary>
    static List<QuestHeaderData> Gather(List<QuestHeaderData> groups, IEnumerable<QuestDigest> quests)
    {
        foreach (var quest in quests)
            if (groups.Find(group => Joins(quest, group)) is { } found)
                found.questDigestList.Add(quest);
            else if (DataManager.quest.isActive(quest) || quest.IsV4MainQuest() && quest.quest_id == DataManager.quest.lastClearedQuestID)
                groups.Add(new()
                {
                    type = quest.GetHeaderType(), hero = quest.hero, story = quest.story, episode = quest.episode, version = quest.qversion, _title = quest.GetEpisodeTitle(),
                    priority = quest.qversion != 4 ? 0 : quest.type == QuestType.Main ? V4MainPriority : (int)quest.type,
                    questDigestList = { quest },
                });
        groups.ForEach(group => group.SortQuestDigestDefault());
        // This sort is stable: groups that compare equal keep the order in which they were opened.
        return [.. groups.Order(Comparer<QuestHeaderData>.Create(QuestHeaderData.CompareDefault))];
    }

    /// <summary>
    /// A version 4 main quest joins no group, so each one opens its own.
    /// </summary>
    static bool Joins(QuestDigest quest, QuestHeaderData group) => quest.type switch
    {
        QuestType.Main => quest.qversion != 4 && group.type == HeaderType.Main && group.IsEpisodeOf(quest) && DataManager.quest.isActive(quest),
        QuestType.Secret when !DataManager.secretQuest.IsEnableQuest(quest.quest_id) => false,
        _ => group.type == quest.GetHeaderType(),
    };
}
