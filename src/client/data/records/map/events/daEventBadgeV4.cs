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

    /// <summary>The badge's area, once for each badge; -1 when the player has seen it.</summary>
    public int GetFirstViewAreaId()
    {
        if (GetCurrentV4BadgeData() is not { } badge)
            return -1;
        if (LocalSettings.GetInt(PlayerPrefsLastFocusDate, -1) is >= 1 and var seen && seen >= badge.start)
            return -1;
        if (badge.area_id > 0)
        {
            LocalSettings.Set(PlayerPrefsLastFocusDate, badge.start);
            LocalSettings.Save();
        }
        return badge.area_id;
    }
}

public sealed class EventBadgeDataV4
{
    public string? texture;
    public int start, end;
    public int area_id;

    public bool IsValid(int time) => start <= time && time < end;
}
