/*
 * Answers which events run now and which one a town should open on. The lookups of events go
 * through Running, which checks each event against the server time whenever it is enumerated, so
 * two calls can differ once an event ends.
 */
namespace Veylorn;

public sealed class MasterEventAreaInfo
{
    public EventAreaInfo[]? event_area_info;
    public EventAreaMidInfo[]? event_area_mid_info;

    IEnumerable<EventAreaInfo> Running => (event_area_info ?? []).Where(info => info.enable);

    /// <summary>The running events of a place's area, the most important first.</summary>
    public EventAreaInfo[] GetEventAreaInfoList(daPlaceInfo place) =>
        [.. Running.Where(info => info.area_id == place.areaId).OrderByDescending(info => info.priority)];

    /// <summary>
    /// Null means that there are no groups at all; an empty array means that none belongs to this
    /// event.
    /// </summary>
    public EventAreaMidInfo[]? GetEventAreaMidInfoList(int eventId) => event_area_mid_info is not { Length: > 0 } ? null :
        [.. event_area_mid_info.Where(group => group.event_area_id == eventId).OrderByDescending(group => group.priority)];

    /// <summary>The event of that area that the player visited last, if it still runs.</summary>
    public EventAreaInfo? GetEventAreaInfo(int areaId)
    {
        var last = DataManager.clientData.LastEventOf(areaId);
        return Running.FirstOrDefault(info => info.id == last && info.area_id == areaId);
    }

    public EventAreaInfo? GetEventAreaInfo(daPlaceInfo place, int eventId) =>
        GetEventAreaInfoList(place).FirstOrDefault(info => info.id == eventId);

    public int GetEventAreaID(int questId) => Running.FirstOrDefault(info => info.IsEnableQuest(questId))?.id ?? -1;

    public int GetPriorityEventID() => QuestGroup.TopId(Running);

    /// <summary>
    /// The fallback takes the top event of any area, not just areaId, and gives -1 when none
    /// qualifies.
    /// </summary>
    public int GetLastEventID(int areaId) => GetEventAreaInfo(areaId)?.id ?? GetPriorityEventID();
}
