namespace Veylorn.Server;

public sealed partial class Player
{
    /// <summary>What was bought of offers whose stock comes back.</summary>
    public SortedDictionary<string, Tally> tallies = [];

    /// <summary>The store's orders that wait for their receipt, with their products, and those that were delivered.</summary>
    public SortedDictionary<string, string> orders = [];
    public SortedSet<string> deliveredOrders = [];

    /// <summary>Every plan that the player has ever had, by its kind.</summary>
    public SortedDictionary<int, PlanState> plans = [];

    /// <summary>The points of the exchange, by their kind.</summary>
    public SortedDictionary<int, long> exchangePoints = [];

    public int BoughtIn(int round, string key) => tallies.GetValueOrDefault(key) is { } tally && tally.round == round ? tally.count : 0;
}

public sealed record Tally(int round, int count);

public sealed class PlanState : TimedBenefit
{
    /// <summary>Its last day, and the day of its latest gift.</summary>
    public int lastDay, giftDay;
    public bool trial;

    /// <summary>The pass's points for AP boosts, as they stood on a day.</summary>
    public int boostPoints, boostDay;

    protected override bool Runs(int now) => Calendar.Day(now) <= lastDay;
    protected override void Move(int seconds) => lastDay += (int)Math.Round((double)seconds / Calendar.DaySeconds);

    /// <summary>From the day after its purchase to its end.</summary>
    public Period FullDays() => new() { start = Calendar.EndOfDay(since) + 1, end = Calendar.StartOf(lastDay + 1) };
}

public sealed partial class Profile
{
    /// <summary>Until then a banner tells a new player of the pack that is sold once.</summary>
    public int startsale_expire;
}

public sealed partial class Battle
{
    /// <summary>So many times its AP were paid.</summary>
    public int boost = 1;

    public int StaminaSpent() => stamina * boost;
}
