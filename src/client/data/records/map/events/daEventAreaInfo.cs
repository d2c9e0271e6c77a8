namespace Veylorn;

/// <summary>The events that run in the event areas of the map.</summary>
public sealed class daEventAreaInfo
{
    public MasterEventAreaInfo? masterData { get; private set; }

    public void FromJSONDictionary(Dictionary<string, object?> dic) => masterData = new()
    {
        event_area_info = Json.ReadRows<EventAreaInfo>(dic, "event_area_info"),
        event_area_mid_info = Json.ReadRows<EventAreaMidInfo>(dic, "event_area_mid_info"),
    };

    public void ClearMaster() => masterData = null;
}
