/*
 * Keeps, for each kind of lottery, when its free rolls come back, and tells whether one can be
 * used. A roll counts once its time has come and a lottery with the same id is open, which is
 * looked up in the lists of DataManager.gacha. AppendFromJSONDictionary merges answers into the
 * held arrays, and only Clear empties them.
 */
namespace Veylorn;

/// <summary>The player's free rolls by kind of lottery.</summary>
public sealed class GachaRollInfo
{
    public GachaRollResetInfo[]? legend_fes, event_fes, story_fes, ring, ticket, additional, comeback, free;

    /// <summary>
    /// Null while no lottery data is loaded; both checks below then answer false.
    /// </summary>
    static FesInfo? Lotteries => DataManager.gacha.gacha_info?.fes;

    public void Clear() => legend_fes = event_fes = story_fes = ring = ticket = additional = comeback = free = null;

    /// <summary>Whether a free roll waits in a lottery that runs now.</summary>
    public static bool IsRollable(GachaRollResetInfo[]? resetInfos, EventData[]? eventDatas, int time) =>
        resetInfos is not null && eventDatas is not null
        && resetInfos.Any(reset => reset?.IsRollable(time) == true
            && eventDatas.Any(lottery => lottery?.gacha_id == reset.gacha_id && lottery.isOpen()));

    public bool IsRollableInPayGacha(int time) =>
        Lotteries is { } fes
        && (IsRollable(legend_fes, fes.legend_fes, time)
            || IsRollable(event_fes, fes.event_fes, time)
            || IsRollable(story_fes, fes.story_fes, time));

    public bool IsRollableInFreeGacha(int time) =>
        Lotteries is { } fes
        && (IsRollable(ring, fes.ring, time)
            || IsRollable(ticket, fes.ticket, time)
            || IsRollable(additional, fes.additional, time)
            || IsRollable(free, fes.free, time));

    /// <summary>Takes over the times that an answer carries; the others stay.</summary>
    public void AppendFromJSONDictionary(Dictionary<string, object?>? dic)
    {
        Append("legend_fes", ref legend_fes);
        Append("event_fes", ref event_fes);
        Append("story_fes", ref story_fes);
        Append("ring", ref ring);
        Append("ticket", ref ticket);
        Append("additional", ref additional);
        Append("comeback", ref comeback);
        Append("free", ref free);

        // The array is passed by ref because a merge replaces it. A key that is missing or holds
        // no list arrives as null and leaves the held array alone.
        void Append(string key, ref GachaRollResetInfo[]? held) =>
            held = AppendRollResetInfo(held, dic?.GetValueOrDefault(key) as List<object?>);
    }

    public static GachaRollResetInfo[]? AppendRollResetInfo(GachaRollResetInfo[]? targetFeses, List<object?>? arrayList)
    {
        // An empty list changes nothing either, so an answer cannot remove entries.
        if (arrayList is not { Count: > 0 })
            return targetFeses;
        // The list is new but its records are the held ones, so a known lottery gets its new time
        // in place.
        var merged = (targetFeses ?? []).ToList();
        foreach (var reset in Json.ToRecords<GachaRollResetInfo>(arrayList))
        {
            // Held 7 at 100, merged with 7 at 500 and 9 at 0, gives 7 at 500 and 9 at 0. Added
            // entries are searched too, so a repeated id in one answer ends with its last time.
            if (merged.Find(held => held.gacha_id == reset.gacha_id) is { } known)
                known.next_free_zero_time = reset.next_free_zero_time;
            else
                merged.Add(reset);
        }
        return [.. merged];
    }
}

/// <summary>When a lottery's free roll comes back.</summary>
public sealed class GachaRollResetInfo
{
    public int gacha_id, next_free_zero_time;

    public int GachaId => gacha_id;

    /// <summary>
    /// The second of the reset itself counts: with 500, a roll is ready at 500 but not at 499. An
    /// entry without an id is never ready.
    /// </summary>
    public bool IsRollable(int time) => gacha_id != 0 && time >= next_free_zero_time;
}
