namespace Veylorn;

/// <summary>One event in an event area of the map.</summary>
public sealed class EventAreaInfo : QuestGroup
{
    public int area_id;
    /// <summary>The first and the last second of the event; 0 or less sets no limit.</summary>
    public int start, end;
    public int cid;
    public int gacha_id;

    public bool enable
    {
        get
        {
            var now = DataManager.getServerTime();
            return (start <= 0 || start <= now) && (end <= 0 || now <= end);
        }
    }
}

/// <summary>Some of an event's quests under a heading.</summary>
public sealed class EventAreaMidInfo
{
    public int event_area_id;
    public int priority;
    public string title = "";
    public int[]? quest_list;
}
