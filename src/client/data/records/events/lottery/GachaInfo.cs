/*
 * Answers which lotteries run and which one the lottery screen opens with. The checks end in
 * EventData.isOpen, and a missing fes, list or entry counts as closed. Festivals lists the kinds
 * that compete for the top place, and Best picks the winner, first within a kind and then among
 * the kinds. That pick also writes the kind into the EventData held here.
 */
namespace Veylorn;

/// <summary>The lotteries, and which of them run now.</summary>
public sealed class GachaInfo
{
    public FesInfo? fes;
    public RareGachaInfo[]? v3_rare_gacha;

    public bool IsFesOpen() => Festivals().Any(festival => IsAnyOpen(festival.Events));

    /// <summary>The festival that the lottery screen opens with.</summary>
    public EventData? GetTopEventData()
    {
        // Read once, so that the kinds are compared at the same second.
        var now = DataManager.getServerTime();
        // If the legend winner has priority 2 and the event winner priority 1, the event lottery
        // is returned.
        return Best(Festivals().Select(festival => GetTopPriorityEventData(now, festival.Events, festival.Type)));
    }

    /// <summary>
    /// Null when nothing in the list runs at that time.
    /// </summary>
    public static EventData? GetTopPriorityEventData(int time, EventData[]? eventDatas, FesType fesType)
    {
        var best = Best((eventDatas ?? []).Where(lottery => lottery?.isOpen(time) == true));
        // The winner is the held record and not a copy, so its kind stays readable through
        // GetGachaType afterwards.
        best?.SetGachaType(fesType);
        return best;
    }

    public bool IsLegendFesOpen(int gachaId) => IsOpen(fes?.legend_fes, gachaId);

    public bool IsEventFesOpen(int gachaId) => IsOpen(fes?.event_fes, gachaId);

    public bool IsStoryFesOpen(int gachaId) => IsOpen(fes?.story_fes, gachaId);

    public bool IsAdRewardOpen(int gachaId) => IsOpen(fes?.adreward, gachaId);

    public bool IsComebackFesOpen(int gachaId) => IsComeback() && IsOpen(fes?.comeback, gachaId);

    public bool IsRingOpen() => IsAnyOpen(fes?.ring);

    public bool IsJewelOpen() => IsAnyOpen(fes?.additional);

    public bool IsCampaignOpen() => IsAnyOpen(fes?.ticket);

    public bool IsFreeOpen() => IsAnyOpen(fes?.free);

    public bool IsAnyAdRewardOpen() => IsAnyOpen(fes?.adreward);

    public EventData? CurrentRing => FirstOpen(fes?.ring);

    public EventData? CurrentJewel => FirstOpen(fes?.additional);

    // The comeback festival is for players on a comeback bonus only.
    IEnumerable<(EventData[]? Events, FesType Type)> Festivals()
    {
        yield return (fes?.legend_fes, FesType.FesTypeLegend);
        yield return (fes?.event_fes, FesType.FesTypeEvent);
        yield return (fes?.story_fes, FesType.FesTypeStory);
        if (IsComeback())
            yield return (fes?.comeback, FesType.FesTypeComeback);
    }

    static bool IsComeback() => DataManager.navigation.data?.exp_bonus?.isComeBackGacha() ?? false;

    /// <summary>
    /// Nulls from kinds without a running lottery drop out first. Of priority 1 start 100, priority
    /// 1 start 200 and priority 2 start 300, the second wins. The sort is stable, so a full tie
    /// goes to the earlier entry.
    /// </summary>
    static EventData? Best(IEnumerable<EventData?> lotteries) =>
        lotteries.OfType<EventData>().OrderBy(lottery => lottery.priority).ThenByDescending(lottery => lottery.start).FirstOrDefault();

    /// <summary>
    /// Goes by the order of the list; priority plays no part here.
    /// </summary>
    static EventData? FirstOpen(EventData[]? lotteries) => lotteries?.FirstOrDefault(lottery => lottery?.isOpen() == true);

    static bool IsAnyOpen(EventData[]? lotteries) => FirstOpen(lotteries) is not null;

    static bool IsOpen(EventData[]? lotteries, int gachaId) =>
        lotteries?.Any(lottery => lottery?.gacha_id == gachaId && lottery.isOpen()) ?? false;
}

/// <summary>The timed lotteries by kind.</summary>
public sealed class FesInfo
{
    public EventData[]? legend_fes, event_fes, story_fes, ring, ticket, additional, comeback, free, adreward;
}

/// <summary>A lottery that a quest unlocks.</summary>
public sealed class RareGachaInfo
{
    public int gacha_id, quest_id;
}
