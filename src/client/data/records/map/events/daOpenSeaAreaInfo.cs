namespace Veylorn;

/// <summary>The open-sea quests, in groups that a town lists.</summary>
public sealed class daOpenSeaAreaInfo
{
    public MasterOpenSeaAreaInfo? masterData { get; private set; }

    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        masterData = new() { open_sea_info = Json.ReadRows<OpenSeaAreaInfo>(dic, "open_sea_info") };

    public void ClearMaster() => masterData = null;
}

public sealed class OpenSeaAreaInfo : QuestGroup;

public sealed class MasterOpenSeaAreaInfo
{
    public OpenSeaAreaInfo[]? open_sea_info;

    OpenSeaAreaInfo[] Groups => open_sea_info ?? [];

    /// <summary>All groups, the most important first.</summary>
    public OpenSeaAreaInfo[] GetOpenSeaAreaInfoList() => [.. Groups.OrderByDescending(group => group.priority)];

    public OpenSeaAreaInfo? GetOpenSeaAreaInfo(int id) => Array.Find(Groups, group => group.id == id);

    public int GetOpenSeaAreaID(int questId) =>
        questId < 0 ? -1 : Array.Find(Groups, group => group.IsEnableQuest(questId))?.id ?? -1;

    public int GetPriorityEventID() => QuestGroup.TopId(Groups);

    /// <summary>The group visited last, or the most important one when the table no longer has it.</summary>
    public int GetLastEventID() => GetOpenSeaAreaInfo(DataManager.clientData.lastOpenSeaID)?.id ?? GetPriorityEventID();
}
