namespace Veylorn;

/// <summary>What an area of the fourth story waits for: another area's end, and a quest. 0 stands for none.</summary>
public sealed record AreaOpenCondition(int _clearAreaId = 0, int _clearQuestId = 0)
{
    bool WaitsForArea => _clearAreaId > 0 && !DataManager.quest.IsV4MainStoryComplete(_clearAreaId);

    public bool IsReleased() => !WaitsForArea && (_clearQuestId <= 0 || DataManager.quest.isCleared(_clearQuestId));

    public string GetConditionText()
    {
        if (WaitsForArea && NameOf(_clearAreaId) is { Length: > 0 } area)
            return area + "通關開放";
        return _clearQuestId > 0 && DataManager.quest.findDigest(_clearQuestId) is { } quest && NameOf(quest.area_id) is { Length: > 0 } name
            ? $"{name} {quest.episode}話通關開放"
            : "";
    }

    public static string NameOf(int areaId) => DataManager.map.getAreaInfo(areaId)?.name ?? "";
}
