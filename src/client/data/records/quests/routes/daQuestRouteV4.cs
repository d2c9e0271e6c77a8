/*
 * Keeps the table that says what opens each fourth-part main quest. FromJSONDictionary builds a
 * new table when the data yields rows and otherwise leaves the old one standing; ClearMaster
 * empties it. Lookups by quest go through an index, and IsQuestOpen leaves the verdict to the row,
 * which asks the quest store about cleared quests and areas.
 */
namespace Veylorn;

/// <summary>What opens each fourth-part main quest.</summary>
public sealed class daQuestRouteV4
{
    public MasterV4QuestRouteData V4QuestRouteMaster { get; private set; } = new([]);

    public void FromJSONDictionary(Dictionary<string, object?> dic)
    {
        if (Json.ReadRows<V4QuestRouteData>(dic, "v4_quest_route") is { } rows)
            V4QuestRouteMaster = new(rows);
    }

    public void ClearMaster() => V4QuestRouteMaster = new([]);

    public bool IsV4PrologueQuest(QuestDigest? digest) =>
        digest?.area_id == V4QuestRouteData.PrologueCorpseAreaID
        || digest?.area_id == V4QuestRouteData.AldraAreaID && V4QuestRouteData.PrologueAldraQuestList.Contains(digest.quest_id);

    public bool IsV4MainPrologueCleared() => DataManager.quest.IsV4PrologueCleared();
}

/// <summary>The rows in the table's order.</summary>
public sealed class MasterV4QuestRouteData(V4QuestRouteData[] rows)
{
    readonly ILookup<int, V4QuestRouteData> _byQuest = rows.ToLookup(row => row.quest_id);

    public V4QuestRouteData? GetV4QuestRouteData(int questId) => _byQuest[questId].FirstOrDefault();
    /// <summary>
    /// Where several quests wait for this one, the first row in table order wins.
    /// </summary>
    public int GetNextQuest(int questId) => rows.FirstOrDefault(row => row.must_reach == questId)?.quest_id ?? -1;
    /// <summary>
    /// A quest without a row is closed.
    /// </summary>
    public bool IsQuestOpen(int questId) => GetV4QuestRouteData(questId)?.IsPlayable() ?? false;
}
