using System.Text.Json;

namespace Veylorn.Server;

/// <summary>
/// A machine's clock may be ahead or behind for an evening, by hours or by years, and nobody can tell which time was the wrong one. So whoever
/// waits never waits longer for it, what began anew is found again when its time comes back, and what is lost for good waits for a second day
/// with a login. What helps the player lasts as long as it was promised.
/// </summary>
public sealed partial class Player
{
    const string Logins = "login";

    /// <summary>Of all that begins anew now and then, the turn that the player left last.</summary>
    public SortedDictionary<string, LeftTurn> leftTurns = [];

    /// <summary>The last day that is surely over or has come: the last two days with a login agree on it.</summary>
    public int SureDay => Math.Min(loginDay, leftTurns.GetValueOrDefault(Logins)?.turn ?? 0);

    /// <summary>The day from which the clock was last set back to an earlier one, and how many days had had a login by then.</summary>
    public int leftDay, leftLogins;

    /// <summary>That day, as long as it may still have been the right one: an evening behind it touches two days at most.</summary>
    int DoubtfulDay => loginDays <= leftLogins + 2 ? leftDay : 0;

    /// <summary>From when to count what may not be over too soon: if the clock may be behind, from the end of the day that it has left.</summary>
    public int LaterOf(int now) => Calendar.Day(now) < DoubtfulDay ? Calendar.StartOf(DoubtfulDay + 1) - 1 : now;

    /// <summary>Whether the clock was behind when the player was last here: the day that it had left has come again.</summary>
    public bool WasBehind(int now) => loginDay < DoubtfulDay && DoubtfulDay <= Calendar.Day(now);

    /// <summary>Whether the clock was behind when it set that end.</summary>
    public bool IsFromBehind(int end, int now) => WasBehind(now) && Calendar.Day(end) < DoubtfulDay;

    /// <summary>Goes on to another turn of something, or back to the one before.</summary>
    /// <param name="begin">Makes the state of a turn that is new to the player.</param>
    public T Turn<T>(string what, int from, T state, int to, Func<T> begin)
    {
        var next = Recall(what, to, begin);
        leftTurns[what] = new(from, JsonSerializer.SerializeToElement(state, Answer.Json));
        return next;
    }

    public T Recall<T>(string what, int turn, Func<T> begin) =>
        leftTurns.GetValueOrDefault(what) is { } left && left.turn == turn ? left.state.Deserialize<T>(Answer.Json)! : begin();

    /// <returns>Whether it is the first login of that day.</returns>
    public bool BeginDay(int today)
    {
        if (today == loginDay)
            return false;
        if (today < loginDay && DoubtfulDay <= loginDay)
            (leftDay, leftLogins) = (loginDay, loginDays);
        var yesterdays = loginDay == today - 1 ? Math.Max(1, loginStreak) : Recall(Logins, today - 1, static () => 0);
        (loginStreak, loginDay) = (Turn(Logins, loginDay, loginStreak, today, static () => 0), today);
        if (loginStreak > 0)
            return false;
        (loginStreak, loginDays) = (yesterdays + 1, loginDays + 1);
        return true;
    }

    /// <summary>When the clock has been set back, as much is left to wait as before, and what began later than now begins now.</summary>
    public void FollowClock(int now)
    {
        var (back, today) = (latest - now, Calendar.Day(now));
        foreach (var benefit in plans.Values.Concat<TimedBenefit>(user.limited_param?.All() ?? []))
            benefit.FollowClock(now, latest, isFromBehind: WasBehind(now) && Calendar.Day(benefit.since) >= loginDay - 1);
        vipMissions = plans.GetValueOrDefault(PlanRow.Pass)?.FullDays();
        if (back <= 0)
            return;
        user.stmRefillTime -= back;
        user.pwrRefillTime -= back;
        foreach (var search in searches)
            search.end_time -= back;
        foreach (var boss in raid.bosses.Concat(newRaid.bosses))
            boss.ComeNearer(back);
        foreach (var bond in bonds.students.Append(bonds.teacher).OfType<Bond>())
            (bond.since, bond.fought, bond.cheered) = (Math.Min(bond.since, today), Math.Min(bond.fought, now), Math.Min(bond.cheered, now));
        foreach (var plan in plans.Values)
            plan.boostDay = Math.Min(plan.boostDay, today);
    }
}

public sealed record LeftTurn(int turn, JsonElement state);
