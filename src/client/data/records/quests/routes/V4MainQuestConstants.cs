namespace Veylorn;

/// <summary>The last main quest of each area of the fourth part.</summary>
public sealed class V4MainQuestConstants
{
    V4LastMainQuestData[]? _lastQuestData;

    public void SetServerData(Dictionary<string, object?> data) =>
        _lastQuestData = Json.ReadRows<V4LastMainQuestData>(data, "v4_last_quest_ids") ?? _lastQuestData;

    public void Clear() => _lastQuestData = null;

    public int GetLastMainQuestId(int areaId) => _lastQuestData?.FirstOrDefault(last => last.AreaId == areaId)?.QuestId ?? 0;
    public bool IsLastMainQuest(int questId) => _lastQuestData?.Any(last => last.QuestId == questId) ?? false;
    public List<V4LastMainQuestData>? GetLastMainData() => _lastQuestData?.ToList();

    /// <summary>How many areas the player has completed; the prologue and special areas don't count.</summary>
    public int GetV4AreaCompleteNum() => _lastQuestData?.Count(last =>
        last.AreaId != V4QuestRouteData.PrologueCorpseAreaID
        && !DataManager.config.IsXwrArea(last.AreaId)
        && DataManager.quest.isCleared(last.QuestId)) ?? 0;
}

public sealed class V4LastMainQuestData
{
    [JsonKey("area")] public int AreaId { get; private set; }
    [JsonKey("quest_id")] public int QuestId { get; private set; }
}
