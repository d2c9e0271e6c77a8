namespace Veylorn;

/// <summary>Which third-part main quests lead to which.</summary>
public sealed class daQuestRoute
{
    public MasterQuestRouteData masterData { get; private set; } = new([]);

    public void FromJSONDictionary(Dictionary<string, object?> dic)
    {
        if (Json.ReadRows<QuestRouteData>(dic, "quest_route") is { } rows)
            masterData = new(rows);
    }

    public void ClearMaster() => masterData = new([]);
}

/// <summary>The rows in the table's order.</summary>
public sealed class MasterQuestRouteData(QuestRouteData[] rows)
{
    readonly ILookup<int, QuestRouteData> _byQuest = rows.ToLookup(row => row.quest_id);

    public QuestRouteData? GetQuestRouteData(int quest_id) => _byQuest[quest_id].FirstOrDefault();

    /// <summary>The quest with which the hero's story goes on; -1 when none does.</summary>
    public int GetNextQuestID(int hero_id, int quest_id) =>
        rows.FirstOrDefault(row => row.IsMustReachiQuest(quest_id) && DataManager.quest.findDigest(row.quest_id) is { } quest
            && (quest.hero == hero_id || quest.is_gathering || hero_id == 0 && quest.accompany_hero))?.quest_id ?? -1;

    /// <summary>The quests whose first way in is this one; null when there are none.</summary>
    public QuestDigest[]? GetNextQuestList(int quest_id) =>
        rows.Where(row => row.must_reachi_1 == quest_id).Select(row => DataManager.quest.findDigest(row.quest_id))
            .OfType<QuestDigest>().ToArray() is { Length: > 0 } quests ? quests : null;
}
