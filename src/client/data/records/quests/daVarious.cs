/*
 * Keeps the list of timed quest bonuses and checks it against the server clock on each lookup, so
 * an entry starts and stops applying without a reload.
 */
namespace Veylorn;

/// <summary>Bonuses that run on listed quests for a time.</summary>
public sealed class daVarious
{
    QuestEventData[]? _questEventList;

    public void ToObject(object? list) => _questEventList = Json.ToRecords<QuestEventData>(list);

    /// <summary>
    /// The first running entry that lists the quest wins; overlapping ones are not combined.
    /// </summary>
    public QuestEventData? GetQuestEventData(int questId)
    {
        var now = DataManager.getServerTime();
        return _questEventList?.FirstOrDefault(data =>
            data is not null && IsTimeValid(data.start, data.end, now)
            && data.quest_list?.Any(quest => quest.quest_id == questId) == true);
    }

    public bool IsExistEventData(int questId) => GetQuestEventData(questId) is not null;

    /// <summary>
    /// With start 100 and end 200, 100 is inside and 200 is not.
    /// </summary>
    public static bool IsTimeValid(int start, int end, int now) => start <= now && now < end;

    /// <summary>What a quest's AP cost is multiplied by.</summary>
    public float GetAPBonus(int questId) => GetQuestEventData(questId)?.param is { ap: > 0 and var ap } ? ap : 1;
}
