namespace Veylorn;

/// <summary>An area that characters can search.</summary>
public sealed class SearchAreaData
{
    public int location;
    public string name = "";
    public SearchType[]? gold;
    public string info = "";
    /// <summary>Both above 0 for an event area, which is open for that time.</summary>
    public int start, end;
    public long timestamp;
    public SearchItem[]? get_item;
    /// <summary>The quest that opens the area.</summary>
    public QuestType quest_type;
    public int quest_id, v3_quest_id;
    public string text = "";
    public int tab;
    public string img_id = "";
    public int event_bg;
    /// <summary>Above 0, sending that many characters opens the area in place of a quest.</summary>
    public int open_chara_num;

    public string AreaBgBundleName => $"search_EventBG_thum_{event_bg}";

    public bool isEventArea() => start > 0 && end > 0;

    public bool isEventAreaOpen() => DataManager.getServerTime() is var now && start <= now && now < end;

    /// <summary>Event areas count only while they are open.</summary>
    public bool IsValid() => !isEventArea() || isEventAreaOpen();

    public int GetGold(daSearchMaterial.IntervalIdType intervalId) =>
        gold?.FirstOrDefault(price => price.IntervalId == intervalId)?.val ?? 0;
}

/// <summary>How long a search of a kind takes.</summary>
public sealed class SearchInfo
{
    public int interval_id;
    /// <summary>Minutes.</summary>
    public int time;

    public daSearchMaterial.IntervalIdType IntervalId => daSearchMaterial.GetIntervalId(interval_id);
}

/// <summary>The gold that a search of a kind costs.</summary>
public sealed class SearchType
{
    public int interval_id, val;

    public daSearchMaterial.IntervalIdType IntervalId => daSearchMaterial.GetIntervalId(interval_id);
}

/// <summary>An item that an area can yield.</summary>
public sealed class SearchItem
{
    public TreasureKind type;
    public int id, val, priority, limit;
}
