/*
 * Holds the cells of the third part's story chart and works out which heroes to show on them.
 * GetLastHeroList walks the quests of the given cells and lets AddHeroes append to one shared
 * list, stopping as soon as a cell gathers everybody. The quest store decides where a line stands;
 * a cell marked as next delivery speaks for heroes whose next quest is yet to come.
 */
namespace Veylorn;

/// <summary>The story chart of the third part.</summary>
public sealed class daQuestTree
{
    /// <summary>Columns of the chart.</summary>
    public const int COLS_NUM = 5;
    public const int V3_LAST_STORY_NO = 13;

    public MasterQuestTreeData masterData { get; private set; } = new([]);

    public void FromJSONDictionary(Dictionary<string, object?> dic)
    {
        if (Json.ReadRows<QuestTreeData>(dic, "quest_tree") is { } cells)
            masterData = new(cells);
    }

    public void ClearMaster() => masterData = new([]);

    /// <summary>
    /// Takes the story of the hero's current quest, or of the next delivery when no quest is
    /// current. With neither the comparison with null is false; story 12 gives false, 13 true.
    /// </summary>
    public bool IsReachedLastStory()
    {
        const int hero = (int)daQuest.HeroType.HOME_01;
        var story = DataManager.quest.GetLastMainQuest(hero)?.story ?? masterData.GetNextDeliverData(hero)?.story;
        return story >= V3_LAST_STORY_NO;
    }

    /// <summary>The heroes whose lines stand at one of the cells, as far as the chart's filter admits them.</summary>
    public int[]? GetLastHeroList(IReadOnlyCollection<QuestTreeData>? questTreeDataList, PanelHeroRefineWindow.CallBackType filterType)
    {
        if (questTreeDataList is null or { Count: 0 })
            return null;
        var heroes = new List<int>();
        foreach (var cell in questTreeDataList)
        {
            foreach (var questId in cell.quest_ary ?? [])
                if (AddHeroes(heroes, cell, questId, filterType))
                    return [.. heroes];
            // The player's line (0) joins only beside the cell's own hero, so this must follow the
            // loop that adds that hero.
            if (cell.is_accompany_hero && !heroes.Contains(0) && heroes.Contains(cell.hero_id))
                heroes.Add(0);
        }
        return [.. heroes];
    }

    /// <summary>True when all heroes stand at the cell, so no other can add any.</summary>
    static bool AddHeroes(List<int> heroes, QuestTreeData cell, int questId, PanelHeroRefineWindow.CallBackType filterType)
    {
        if (questId > 0 && DataManager.quest.findDigest(questId) is { } quest)
        {
            if (quest.is_gathering && !quest.IsV3Finished())
                return daQuest.AddAllHero(heroes, quest);
            if (DataManager.quest.IsLastMainQuest(quest, quest.hero) && PanelHeroRefineWindow.IsHeroConcerned(filterType, quest.hero))
                heroes.Add(quest.hero);
        }
        else if (questId == QuestTreeData.NextDelivery && cell.IsHeroWaiting())
        {
            if (cell.is_gathering)
            {
                // The whole cast with the cell's hero in front, without the filter: hero 3 gives
                // 3, 1, 2, 4, 5, 0.
                heroes.AddRange(daQuest.GetHeroList(true, false, cell.hero_id));
                return true;
            }
            if (PanelHeroRefineWindow.IsHeroConcerned(filterType, cell.hero_id) && !cell.IsStoryOver())
                heroes.Add(cell.hero_id);
        }
        return false;
    }
}
