namespace Veylorn;

/// <summary>The conquest: an expedition that advances step by step, each step guarded by a set of enemy bases.</summary>
public sealed partial class daConquest
{
    /// <summary>The bravery points shown while no event runs.</summary>
    const int BraveWithoutEvent = 6;

    public ConquestData? data;
    public ConquestParam[]? conquestEventList;
    public ConquestExpenditionData[]? subjugation_expedition_info;
    public string? total_point_reward_text;

    // The target chosen for the next battle; the entry sends the two modes as numbers.
    public ConquestParam? execCurrent;
    public int fullAttack;
    public int bravery;

    static int Now => DataManager.getServerTime();
    static ConquestEvent[]? Events => DataManager.gameinfo.subjugation;

    public bool isConquestOpen() => data is not null;
    public bool isValid() => data is { subjugation_id: not 0 };

    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        subjugation_expedition_info = Json.ReadRows<ConquestExpenditionData>(dic, "subjugation_expedition_info") ?? subjugation_expedition_info;

    public void clearMaster() => subjugation_expedition_info = null;

    public void ClearProgress()
    {
        listEnable = false;
        conquestEventList = null;
        execCurrent = null;
    }

    /// <summary>The running event; of several the one that ends last.</summary>
    public ConquestEvent? getCoquestEventData() => Events?.Where(IsRunning).MaxBy(e => e.event_end);

    /// <summary>The event that the player takes part in, as long as no newer one has taken its place.</summary>
    public ConquestEvent? getCurrentCoquestEventData()
    {
        if (!isValid())
            return getCoquestEventData();
        var own = Events?.FirstOrDefault(e => e.subjugation_id == data!.subjugation_id);
        var isSuperseded = own is not null && Events!.Any(e => e != own && IsRunning(e) && e.event_end > own.event_end);
        return isSuperseded ? null : own;
    }

    public ConquestExpenditionData? getCurrentExpenditionData()
    {
        var id = getCurrentCoquestEventData()?.subjugation_id ?? 0;
        return subjugation_expedition_info?.FirstOrDefault(row => row.subjugation_id == id);
    }

    public ConquestBlockData? getCurrentBlock(int cnt) => FindBlock(cnt).Block;
    public int getBlockNum(int cnt) => FindBlock(cnt).Number;
    public int getCurrentBlockNum() => getBlockNum(data?.expedition_cnt ?? 0);
    public int getLastExpenditionNum() => getCurrentExpenditionData()?.blocks?.LastOrDefault()?.end_expedition_cnt ?? 0;

    /// <summary>The next reward for a step that the player has never reached.</summary>
    public FirstClearReward? getCurrentFirstClearReward() =>
        getCurrentExpenditionData()?.first_clear_reward?.FirstOrDefault(reward => reward.num > (data?.reached_expedition_cnt ?? 0));

    public bool isConquestPlayable() =>
        getCurrentExpenditionData() is not null && getCurrentCoquestEventData() is not null && getCoquestEventData()?.isPlayable() == true;

    public int getConquestStartDate() => Events is { Length: > 0 } events ? events.Min(e => e.event_start) : 0;
    public int getConquestEndDate() => Events?.Aggregate(0, (end, e) => Math.Max(end, e.event_end)) ?? 0;
    public int getCurrentSuicideId() => getCurrentCoquestEventData()?.suicide_id ?? 0;

    public int braveryTime => (data?.bravely_time ?? 0) - Now;
    public bool isbraveryTime => braveryTime > 0;
    public int braveFillTime => getCoquestEventData() is null ? 0 : (data?.cmdRefillTime ?? 0) - Now;
    public int bonusTime => (data?.rare_expedition?.escape_at ?? 0) - Now;

    /// <summary>The bravery points left; each takes the event's recovery time to return.</summary>
    public int braveNow
    {
        get
        {
            if (getCoquestEventData() is not { } running)
                return BraveWithoutEvent;
            var missing = Math.Max(0, braveFillTime);
            var perPoint = Math.Max(1, running.recovery_time);
            return running.cmdMax - (missing + perPoint - 1) / perPoint;
        }
    }

    static bool IsRunning(ConquestEvent e) => e.event_start <= Now && Now < e.event_end;

    (ConquestBlockData? Block, int Number) FindBlock(int cnt)
    {
        foreach (var row in subjugation_expedition_info ?? [])
            if (Array.FindIndex(row.blocks ?? [], block => block.Contains(cnt)) is >= 0 and var number)
                return (row.blocks![number], number);
        return default;
    }
}
