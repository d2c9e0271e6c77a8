namespace Veylorn;

/// <summary>The gateway to all running events, in groups of entries.</summary>
public sealed class daPortal
{
    const string PortalHomeButtonNewPrefs = "PortalHomeButtonNewPrefs";

    public PortalGroup[]? event_portal { get; private set; }
    PortalEvent.Category _firstViewCategory = PortalEvent.Category.Invalid;

    /// <summary>Raids, the guild and the hunts share one category: whoever comes back from one finds its own page.</summary>
    public PortalEvent.Kind? FirstViewKind { get; private set; }

    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        event_portal = Json.ReadRows<PortalGroup>(dic, "event_portal") ?? event_portal;

    public void ClearMaster() => event_portal = null;

    /// <summary>What the portal shows: higher groups first, then lower categories, and the favourite quests last.</summary>
    public List<PortalEvent>? GetPortalEvents(int time) => event_portal is null ? null :
    [
        .. event_portal.SelectMany(group => group.GetPortalEvents(time) ?? [])
            .OrderByDescending(entry => entry.ParentPriority).ThenBy(entry => entry.category),
        PortalEvent.GreateFavoriteQuestPortalEvent(),
    ];

    /// <summary>Remembers the category to open on; the buttons that lead elsewhere don't count.</summary>
    public void SetFirstView(PortalEvent.Category category, PortalEvent.Kind? kind = null)
    {
        if (category is not (PortalEvent.Category.home or PortalEvent.Category.misson))
            (_firstViewCategory, FirstViewKind) = (category, kind);
    }

    public void ResetFirstView() => (_firstViewCategory, FirstViewKind) = (PortalEvent.Category.Invalid, null);

    public PortalEvent.Category GetFirstViewCategory(int time)
    {
        var entries = GetPortalEvents(time) ?? [];
        var first = entries.Find(entry => entry.category == _firstViewCategory)
            ?? entries.Where(entry => entry.priority >= 0).MaxBy(entry => entry.priority);
        return first?.category ?? PortalEvent.Category.Invalid;
    }

    public int GetNewestBannerStartTime(int time) => (GetPortalEvents(time) ?? []).Where(entry => entry.IsDisplayHomeNew())
        .Aggregate(0, (newest, entry) => Math.Max(newest, entry.GetNewestBannerStartTime(time)));

    public bool IsThereNewBanner(int time) => LocalSettings.GetInt(PortalHomeButtonNewPrefs, -1) < GetNewestBannerStartTime(time);

    public void SavePortalHomeButtonNewPrefs()
    {
        if (GetNewestBannerStartTime(DataManager.getServerTime()) is > 0 and var newest)
            LocalSettings.Set(PortalHomeButtonNewPrefs, newest);
    }
}

public sealed class PortalGroup
{
    public int _id;
    public PortalEvent[]? events;
    public int priority;

    public List<PortalEvent>? GetPortalEvents(int time)
    {
        var running = events?.Where(entry => entry?.IsTimeValid(time) == true).ToList();
        running?.ForEach(entry => entry.ParentPriority = priority);
        return running;
    }
}
