/*
 * Runs a betting race for one player, kept in the player's race. OfferRace draws the runners'
 * strengths and odds, TakeBets takes the stakes and at once fixes the order and the prize, and
 * TellRace reports them. The prize is paid by SettleRace, from TellRace or, if the result was not
 * asked for, from the next OfferRace. An empty order marks a race that hasn't run, and isPaid one
 * that is settled.
 */
using System.Text.Json;

namespace Veylorn.Server;

// The race: a runner's condition sets its chance, and its odds return nine tenths of all bets.
public sealed partial class Casino
{
    const int Lanes = 5, ReturnTenths = 9, Forecasters = 3, LastMark = 3, StrengthSpread = 10;

    /// <summary>By condition, from the worst to the best.</summary>
    static readonly int[] Strengths = [10, 18, 28, 42, 60];

    sealed record RaceBets(RaceBet?[]? race_bets);
    sealed record RaceBet(int lane_num, int bet_num);

    static void OfferRace(Call call)
    {
        var (world, random, id) = (call.World, call.Random, call.Int("tournament_id"));
        var tournament = Array.Find(world.Tournaments, row => row.tournament_id == id) ?? throw new Refusal(Result.TournamentNotExist);
        var course = world.CasinoRules.courses.First(row => row.tournament_id == id);
        // Must come before the new race replaces the old one, or an unpaid prize would be lost.
        SettleRace(call);

        var runners = course.runners.ToArray();
        random.Shuffle(runners);
        int[] conditions = [.. Enumerable.Range(0, Lanes).Select(_ => random.Next(Strengths.Length))];
        // Adds 0 to 9 to the base, so condition 2 gives a strength of 28 to 37.
        var strengths = Array.ConvertAll(conditions, condition => Strengths[condition] + random.Next(StrengthSpread));
        // Odds are in tenths and rounded down. Strengths 10, 20, 30, 45 and 60 sum to 165, so the
        // weakest gets 9 * 165 / 10 = 148, or 14.8 times the bet, and the strongest 24.
        var race = call.Player.race = new()
        {
            id = (call.Player.race?.id ?? 0) + 1, tournament = id, strengths = strengths,
            odds = Array.ConvertAll(strengths, strength => ReturnTenths * strengths.Sum() / strength),
        };
        // Forecasts are separate draws with the same strengths; the real order isn't known until
        // the bets are in. Places count from 0, and the last two both show as 3.
        var favourites = Enumerable.Range(0, Forecasters).Select(_ => DrawOrder(random, strengths)).ToList();
        call.Answer["race_table"] = JsonSerializer.Serialize(new
        {
            race_id = race.id, race_name = $"{tournament.tournament_name} 第{race.id}場", place_type_id = Any(course.grounds), course.bgm_id,
            tournament.bet_min, tournament.bet_max, race_start = tournament.start, race_end = tournament.end, servertime = call.Now,
            racers = runners.Take(Lanes).Select((cid, lane) => new
            {
                cid, lane_num = lane + 1, world.Characters[cid].name, condition = conditions[lane], odds = race.odds[lane],
                comment = Any(world.CasinoRules.comments[conditions[lane]]),
                predictions = favourites.Select(order => Math.Min(Array.IndexOf(order, lane), LastMark)),
            }),
        }, Answer.Json);

        T Any<T>(T[] choices) => choices[random.Next(choices.Length)];
    }

    /// <summary>
    /// The id grows with every offer, so a request about an earlier race is refused.
    /// </summary>
    static Race RaceOf(Call call) => call.Player.race is { } race && race.id == call.Int("race_id") ? race : throw new Refusal(Result.RaceNotExist);

    static void TakeBets(Call call)
    {
        var race = RaceOf(call);
        call.Require(race.order.Length == 0, Result.RaceAlreadyStarted);
        var tournament = Array.Find(call.World.Tournaments, row => row.tournament_id == race.tournament) ?? throw new Refusal(Result.TournamentEnded);
        var stakes = new long[Lanes];
        foreach (var bet in call.Json<RaceBets>("bet_info").race_bets ?? [])
        {
            // A stake already on the lane refuses a second bet there, and a null entry fails the
            // pattern.
            call.Require(bet is { lane_num: >= 1 and <= Lanes } && stakes[bet.lane_num - 1] == 0
                && bet.bet_num >= tournament.bet_min && bet.bet_num <= tournament.bet_max, Result.RaceInvalidBets);
            stakes[bet!.lane_num - 1] = bet.bet_num;
        }
        // All bets are checked before any coin is taken; a request without bets has a sum of 0 and
        // is refused.
        call.Require(stakes.Sum() > 0 && stakes.Sum() <= call.Player.Count(ItemId.CasinoCoin), Result.RaceInvalidBets);
        Rewards.PayItem(call, ItemId.CasinoCoin, stakes.Sum());

        var order = race.order = DrawOrder(call.Random, race.strengths);
        // Divides by 10 because odds are in tenths: 100 coins at 148 win 1480.
        race.prize = stakes[order[0]] * race.odds[order[0]] / 10;
        // Lanes go out counted from 1: an order that begins 2, 0 is sent as r1 = 3, r2 = 1.
        call.Answer["race_entry_result"] = order.Index().ToDictionary(place => $"r{place.Index + 1}", place => place.Item + 1);
    }

    static void TellRace(Call call)
    {
        var (race, rules) = (RaceOf(call), call.World.CasinoRules);
        call.Require(race.order.Length > 0, Result.RaceNotStarted);
        // Does nothing when already paid, so the result can be asked for again and reports the
        // same prize.
        SettleRace(call);
        call.Answer["race_result"] = new { user_win = race.prize > 0, get_coin = race.prize, get_point = rules.race_points, rules.threshold1, rules.threshold2 };
    }

    static void SettleRace(Call call)
    {
        if (call.Player.race is not { order.Length: > 0, isPaid: false } race)
            return;
        race.isPaid = true;
        PayCoins(call, race.prize);
        AddPoints(call, call.World.CasinoRules.race_points);
    }

    /// <returns>The lanes from 0, the winner's first.</returns>
    static int[] DrawOrder(Random random, int[] strengths)
    {
        // Works on a copy, since the race keeps its strengths. A placed runner's weight drops to
        // 0, which takes it out of the later draws.
        var (left, order) = (strengths.ToArray(), new int[strengths.Length]);
        for (var place = 0; place < order.Length; place++)
            left[order[place] = Draw(random, left)] = 0;
        return order;
    }
}
