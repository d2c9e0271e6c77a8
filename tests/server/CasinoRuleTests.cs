/*
 * Plays the casino's races, card runs, roulette, time attack wheels and coin exchange against the
 * real world tables. Ask sends a query through the routes to the same player, and the tests
 * compare the coins, presents and progress left on that player with sums they keep themselves. The
 * world is loaded once and shared, while player and random source belong to one test. The seed is
 * fixed, so the measured shares come out the same on each run.
 */
using System.Text.Json.Nodes;
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>The casino pays what its tables say, and once.</summary>
public sealed class CasinoRuleTests
{
    /// <summary>
    /// The purse must outlast all plays: 20000 bets of 10 cost at most 200000 coins, so no bet
    /// fails for want of money.
    /// </summary>
    const int Plays = 20000, Purse = 100000000, TimeAttack = 512331;

    static readonly GameWorld World = new(Path.Combine(AppContext.BaseDirectory, "world"));
    static readonly Routes Routes = new();

    readonly Player _player = new() { item = { [ItemId.CasinoCoin] = Purse } };
    readonly Random _random = new(1);

    /// <summary>
    /// Holds for tests that start from the full purse; those that set another number of coins
    /// compare the count itself.
    /// </summary>
    long Gain => _player.Count(ItemId.CasinoCoin) - Purse;

    /// <summary>
    /// Each call shares the player and the random source, so state carries over from one to the
    /// next. A field absent from the query reads as null.
    /// </summary>
    Call CallOf(string query)
    {
        var fields = System.Web.HttpUtility.ParseQueryString(query);
        return new(World, 1, _player, 1800000000, name => fields[name], _random);
    }

    JsonNode Ask(string path, string query = "")
    {
        var call = CallOf(query);
        Routes.Find(path)(call);
        return JsonNode.Parse(call.Answer.ToBytes())!;
    }

    /// <summary>
    /// Fails if the call goes through, and gives the reason the server named.
    /// </summary>
    Result RefusalOf(string path, string query = "") => Assert.Throws<Refusal>(() => Ask(path, query)).Result;
    JsonNode NextRace() => JsonNode.Parse((string)Ask("/casino/racetable", "tournament_id=1")["race_table"]!)!;
    /// <summary>
    /// The JSON goes into the query unescaped, so bets must not hold characters such as &amp; or +.
    /// </summary>
    static string Bets(JsonNode race, string bets) => $$"""race_id={{race["race_id"]}}&bet_info={"race_bets":[{{bets}}],"race_table_hash":""}""";

    [Fact]
    public void Races_pay_their_odds_once_and_return_nine_tenths()
    {
        long promised = 0;
        for (var play = 0; play < Plays; play++)
        {
            var race = NextRace();
            var winner = (int)Ask("/casino/raceentry", Bets(race, """{"lane_num":3,"bet_num":10}"""))["race_entry_result"]!["r1"]!;
            // The odds are in tenths, so a bet of 10 pays exactly the odds: 25 would bring 25
            // coins. Lane 3 is at index 2, as lanes count from 1.
            promised += winner == 3 ? (int)race["racers"]![2]!["odds"]! : 0;
            // Left before its result, asked once, or asked twice.
            for (var asked = 0; asked < play % 3; asked++)
                Ask("/casino/raceresult", $"race_id={race["race_id"]}");
        }
        // A race whose result was not asked for is paid by a later call, so one more is made
        // before the coins are counted.
        NextRace();

        Assert.Equal(promised - 10 * Plays, Gain);
        Assert.InRange(promised / (10.0 * Plays), 0.85, 0.93);
    }

    /// <summary>
    /// In turn: no bet, a null bet, an unknown lane, one coin over the bound, a negative bet hidden
    /// in a valid sum, a lane named twice, and two allowed bets that together cost 400 of the 300
    /// coins.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("""{"lane_num":6,"bet_num":10}""")]
    [InlineData("""{"lane_num":1,"bet_num":201}""")]
    [InlineData("""{"lane_num":1,"bet_num":20},{"lane_num":2,"bet_num":-10}""")]
    [InlineData("""{"lane_num":1,"bet_num":10},{"lane_num":1,"bet_num":10}""")]
    [InlineData("""{"lane_num":1,"bet_num":200},{"lane_num":2,"bet_num":200}""")]
    public void Bets_outside_the_lanes_the_bounds_or_the_purse_are_refused(string bets)
    {
        _player.item[ItemId.CasinoCoin] = 300;

        Assert.Equal(Result.RaceInvalidBets, RefusalOf("/casino/raceentry", Bets(NextRace(), bets)));
    }

    [Fact]
    public void Runs_of_cards_are_judged_by_attack_and_pay_their_rung()
    {
        var (deck, promised) = (World.Decks[0], 0L);
        for (var play = 0; play < Plays / 10; play++)
        {
            // The goal runs through each rung from 1 to the last, and odd plays guess high, even
            // ones low.
            var (goal, wins, isLost) = (play % deck.rate.Length + 1, 0, false);
            for (; wins < goal && !isLost; wins++)
            {
                // The open card is read before the guess is judged, since the verdict is checked
                // against the two attack values.
                var open = (int)Ask("/casino/entry_hal", $"deck_id=1&stage={wins}")["entry"]!["own_card"]!["atk"]!;
                var judged = Ask("/casino/start_hal", $"deck_id=1&stage={wins}&high={play % 2}")["game_result"]!;
                isLost = (string?)judged["result"] == "lose";
                // The sign is turned round for a low guess, so a win gives 1 and a loss -1. Equal
                // attack would give 0 and fail, so no tie may be dealt.
                Assert.Equal(isLost ? -1 : 1, Math.Sign((int)judged["next_card"]!["atk"]! - open) * (play % 2 == 1 ? 1 : -1));
            }
            // Stages count from 0: after three wins the last is 2, which pays rate[2]. A lost run
            // is over already and is not ended here.
            if (!isLost)
                Ask("/casino/end_hal", $"deck_id=1&stage={wins - 1}");
            // The fee is owed once for a whole run, not for each card.
            promised += (isLost ? 0 : deck.rate[wins - 1]) - deck.entry_fee;
            // Won or lost, the run is gone, so it can't be paid a second time.
            Assert.Equal(Result.HighAndLowNoRun, RefusalOf("/casino/end_hal", $"deck_id=1&stage={wins - 1}"));
        }

        Assert.Equal(promised, Gain);
    }

    [Fact]
    public void No_rung_pays_a_player_who_always_takes_the_likelier_side_more_than_his_fees() => Assert.All(World.Decks, deck =>
    {
        var others = deck.cards.Length - 1;
        // The chance of a right guess when the likelier side is taken, averaged over each place
        // the open card can have. With three cards there are two others: 0, 1 or 2 of them lower
        // give 1, 0.5 and 1, so 5/6.
        var chance = Enumerable.Range(0, others + 1).Average(lower => Math.Max(lower, others - lower) / (double)others);
        // Rung index 0 needs one win, hence the power of index + 1. The expected prize must be 0.6
        // to 0.9 of the fee.
        Assert.All(deck.rate.Index(), rung => Assert.InRange(rung.Item * Math.Pow(chance, rung.Index + 1) / deck.entry_fee, 0.6, 0.9));
    });

    [Fact]
    public void Who_has_seen_the_next_card_can_neither_retire_nor_ask_for_another()
    {
        _player.cardRun = new() { deck = 1, wins = 2 };
        // Deals the card for the third guess. From here the two wins can no longer be cashed in,
        // and asking again must not swap the card.
        Ask("/casino/entry_hal", "deck_id=1&stage=2");

        Assert.Equal(Result.HighAndLowWrongStage, RefusalOf("/casino/end_hal", "deck_id=1&stage=1"));
        Assert.Equal(Result.HighAndLowWrongStage, RefusalOf("/casino/entry_hal", "deck_id=1&stage=2"));
        new Casino().OnLogin(CallOf(""), [], isNewDay: false);
        // A new login must not pay the open run either.
        Assert.Equal(0, Gain);
    }

    [Fact]
    public void The_mini_roulette_takes_a_full_gauge_and_hits_as_often_as_its_sectors_are_wide()
    {
        var hits = new int[Casino.MiniSlots.Length];
        for (var play = 0; play < Plays; play++)
        {
            // Each spin uses up the gauge, so it is filled again before the next. After the loop
            // it is empty, which the refusal at the end relies on.
            _player.roulettePoints = World.Constants.casino_roulette_border;
            var index = (int)Ask("/casino/roulette")["lot_data"]!["idx"]!;
            Assert.Equivalent(World.MiniPrizes[index].Item, _player.present[play].data);
            hits[index]++;
        }

        // The sector widths are counted in parts of 32; 0.01 allows 200 hits more or less in
        // 20000.
        Assert.All(hits.Zip(Casino.MiniSlots), sector => Assert.Equal(sector.Second / 32.0, sector.First / (double)Plays, 0.01));
        Assert.Equal(Result.RoulettePointsNotEnough, RefusalOf("/casino/roulette"));
    }

    /// <summary>
    /// 3000 is still gold and 3001 already silver, so the bound belongs to the better wheel.
    /// </summary>
    [Theory]
    [InlineData(3000, "gold")]
    [InlineData(3001, "silver")]
    [InlineData(6001, "copper")]
    public void The_time_chooses_the_wheel_whose_limited_prizes_run_out(int time, string wheel)
    {
        // The quest must be on the player before a win is reported, as record and payouts are kept
        // in its progress.
        Quests.Offer(World, _player, TimeAttack);
        for (var play = 0; play < Plays; play++)
            new Casino().OnWin(CallOf($"bt={time}"), new() { quest = TimeAttack }, []);

        var (progress, wheels) = (_player.quest[TimeAttack], World.Quests[TimeAttack].casino_reward!);
        var prizes = wheel switch { "gold" => wheels.gold, "silver" => wheels.silver, _ => wheels.copper };
        var lasting = prizes.Where(prize => prize.limited == 0).Sum(prize => prize.mass);
        Assert.Equal((time, wheel), (progress.time_record, progress.casino_pay_out!.Keys.Single()));
        // A limited prize must come out exactly as often as its limit. The others share the plays
        // by mass; the few plays that go to limited prizes are ignored in the sum and covered by
        // the margin of 200.
        Assert.All(prizes.Zip(progress.casino_pay_out[wheel]), sector => Assert.Equal(
            sector.First.limited > 0 ? sector.First.limited : Plays * sector.First.mass / (double)lasting, sector.Second, sector.First.limited > 0 ? 0 : Plays * 0.01));
    }

    [Fact]
    public void A_new_record_doubles_the_prizes_that_never_run_out()
    {
        Quests.Offer(World, _player, TimeAttack);
        var wheel = World.Quests[TimeAttack].casino_reward!.gold;
        var unlimited = wheel.Where(prize => prize.limited == 0 && !prize.Item.IsCard).ToArray();
        // Gives how many times over the prize was paid. The presents are cleared first so that
        // Single finds just this win. The list is empty when a limited prize or a card came up.
        long[] Won(int time)
        {
            _player.present.Clear();
            new Casino().OnWin(CallOf($"bt={time}"), new() { quest = TimeAttack }, []);
            var won = _player.present.Single().data;
            return [.. unlimited.Where(prize => (prize.type, prize.id) == (won.type, won.id)).Select(prize => won.val / prize.val)];
        }

        // The first time sets the record without doubling, and equal times do not beat it.
        Assert.All(Enumerable.Range(0, 50), _ => Assert.DoesNotContain(2, Won(2900)));
        // Each play is one faster than the last and so a new record. One doubled prize is enough,
        // as some wins may bring prizes that do not double.
        Assert.Contains(Enumerable.Range(0, 50), play => Won(2899 - play).Contains(2));
    }

    [Fact]
    public void A_strengthened_party_sets_no_record()
    {
        Quests.Offer(World, _player, TimeAttack);
        foreach (var (time, isBoosted) in new[] { (2800, true), (2900, false), (2700, true) })
            new Casino().OnWin(CallOf($"bt={time}"), new() { quest = TimeAttack, isBoosted = isBoosted }, []);

        // 2800 comes first but is boosted, so 2900 still sets the record; the faster 2700 is
        // boosted too and leaves it alone.
        Assert.Equal(2900, _player.quest[TimeAttack].time_record);
    }

    [Fact]
    public void Coins_cost_the_servers_price_up_to_the_limit()
    {
        (_player.item[ItemId.CasinoCoin], _player.item[ItemId.Gold]) = (4800, 15000);

        // The price of 1 sent along is ignored: 100 coins cost 10000 gold, 100 each.
        Ask("/exchange", "shop_id=3&val=100&price=1");

        Assert.Equal((4900, 5000), (_player.Count(ItemId.CasinoCoin), _player.Count(ItemId.Gold)));
        // 51 coins would cost 5100 of the 5000 gold left. 101 would bring the coins to 5001 and is
        // refused for the limit, although the gold falls short as well, so the limit is judged
        // first.
        Assert.Equal([Result.ExchangeNotEnough, Result.ExchangeOverLimit, Result.WrongFormat],
            new[] { 51, 101, -1 }.Select(count => RefusalOf("/exchange", $"shop_id=3&val={count}")));
    }
}
