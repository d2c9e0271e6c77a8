namespace Veylorn;

/// <summary>One cell of the story chart: the quests of one episode of one hero.</summary>
public sealed class QuestTreeData
{
    /// <summary>Stands in the quest list for a story that is not released yet.</summary>
    public const int NextDelivery = -1;

    public int hero_id;
    /// <summary>The chart's column.</summary>
    public int area_id;
    /// <summary>The chart's row.</summary>
    public int cell;
    public int story;
    public int episode;
    public int icon;
    public int destiny;
    public int boss;
    public int pub;
    public int treasure;
    public string? title;
    public string? summary;
    public int[]? quest_ary;
    public int update_time;
    public int size;
    /// <summary>The heroes whose lines cross here.</summary>
    public int[]? x_hero_ary;
    public int gathering;
    public int accompany_hero;

    public bool is_gathering => gathering != 0;
    public bool is_accompany_hero => accompany_hero != 0;
    public bool IsNextDelivery => quest_ary is [NextDelivery, ..];

    IEnumerable<QuestDigest> Quests => (quest_ary ?? []).Where(id => id > 0).Select(DataManager.quest.findDigest).OfType<QuestDigest>();

    public bool IsOf(int heroType) => is_gathering || hero_id == heroType;
    public bool HasQuestID(int quest_id) => quest_ary?.Contains(quest_id) ?? false;

    /// <summary>The quest to go on with, or the last one played; null when none has reached the player.</summary>
    public QuestDigest? GetQuestDigest()
    {
        var active = Quests.Where(DataManager.quest.isActive).ToArray();
        return active.FirstOrDefault(quest => !quest.IsV3Finished()) ?? active.LastOrDefault();
    }

    public bool IsActive()
    {
        foreach (var questId in quest_ary ?? [])
        {
            if (questId > 0 && DataManager.quest.isActive(questId))
                return true;
            if (questId != NextDelivery)
                continue;
            if (IsStoryOver())
                return false;
            if (IsHeroWaiting())
                return true;
        }
        return false;
    }

    public bool IsAllFinished() => quest_ary is { Length: > 0 } && Quests.All(quest => quest.IsV3Finished());

    /// <summary>The cell in another row where the hero's story goes on.</summary>
    public QuestTreeData? GetNextTreeData()
    {
        var tree = DataManager.questTree.masterData;
        var routes = DataManager.questRoute.masterData;
        return (quest_ary ?? []).Where(id => id > 0)
            .Select(id => tree.GetData(hero_id, routes.GetNextQuestID(hero_id, id)))
            .FirstOrDefault(next => next is not null && next.cell != cell && next.story <= daQuestTree.V3_LAST_STORY_NO);
    }

    /// <summary>The heroes who have come as far as this cell.</summary>
    public List<int> GetActiveHeroList() =>
    [
        .. (quest_ary ?? []).Select(id => DataManager.questRoute.masterData.GetQuestRouteData(id)).OfType<QuestRouteData>()
            .SelectMany(route => daQuest.HeroTypes.Where(route.IsReachedBy)).Distinct(),
    ];

    /// <summary>The hero's line has ended for good, so nothing more will be delivered.</summary>
    internal bool IsStoryOver() =>
        DataManager.quest.V3MainConstantData.IsMainStoryComplete(hero_id) && DataManager.questTree.IsReachedLastStory();

    /// <summary>The hero has played all there is, and the others don't stand at a gathering.</summary>
    internal bool IsHeroWaiting() =>
        DataManager.quest.GetLastMainQuest(hero_id) is null && DataManager.quest.IsHeroRelease(hero_id) && !DataManager.quest.IsLastMainQuestGathering();
}
