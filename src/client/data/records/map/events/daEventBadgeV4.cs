namespace Veylorn;

/// <summary>The picture on the button of the fourth main story, and the area that its list first opens on.</summary>
public sealed class daEventBadgeV4
{
    const string PlayerPrefsLastFocusDate = "LastFocusV4AreaDate";

    public EventBadgeDataV4[]? v4_event_badge { get; private set; }

    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        v4_event_badge = Json.ReadRows<EventBadgeDataV4>(dic, "v4_event_badge") ?? v4_event_badge;

    public void ClearMaster() => v4_event_badge = null;

    public EventBadgeDataV4? GetCurrentV4BadgeData()
    {
        var now = DataManager.getServerTime();
        return v4_event_badge?.FirstOrDefault(badge => badge.IsValid(now));
    }

    public string GetV4MainStoryBtnTexture() => GetCurrentV4BadgeData()?.texture ?? "";

    /// <summary>The badge's area, until the list has opened on it; -1 afterwards.</summary>
    public int NewAreaId => GetCurrentV4BadgeData() is { } badge && !(LocalSettings.GetInt(PlayerPrefsLastFocusDate, -1) is >= 1 and var seen && seen >= badge.start)
        ? badge.area_id : -1;

    /// <summary>The same, for the list that opens on it: once for each badge.</summary>
    public int GetFirstViewAreaId()
    {
        var area = NewAreaId;
        if (area > 0)
        {
            LocalSettings.Set(PlayerPrefsLastFocusDate, GetCurrentV4BadgeData()!.start);
            LocalSettings.Save();
        }
        return area;
    }
}

public sealed class EventBadgeDataV4
{
    public string? texture;
    public int start, end;
    public int area_id;

    public bool IsValid(int time) => start <= time && time < end;
}
