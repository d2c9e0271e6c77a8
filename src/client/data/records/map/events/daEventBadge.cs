/*
 * Holds the badge table and picks from it by server time.
 */
namespace Veylorn;

/// <summary>The texts on the menu's buttons.</summary>
public sealed class daEventBadge
{
    public EventBadgeData[]? event_badge { get; private set; }

    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        event_badge = Json.ReadRows<EventBadgeData>(dic, "event_badge") ?? event_badge;

    public void ClearMaster() => event_badge = null;

    /// <summary>
    /// Checks the time alone, so badges without text are still in the list.
    /// </summary>
    public List<EventBadgeData>? GetNowEventBadgeList()
    {
        var now = DataManager.getServerTime();
        return event_badge?.Where(badge => badge.IsRunning(now)).ToList();
    }

    /// <summary>
    /// The badge must run at the current server time and also be valid at the given time.
    /// </summary>
    public string? GetEvetBadgeText(EventBadgeData.BadgeNo badgeNo, int time) =>
        GetNowEventBadgeList()?.Find(badge => badge.position == badgeNo && badge.IsValid(time))?.text;
}
