/*
 * Plays single quests against a test server whose clock is moved to chosen dates, and checks how
 * the weekday, a running event and the party change cost and reward. Each test first picks an
 * account with Start and then sets the time. Enter opens a battle and Win reports it as won, so
 * the two go in that order for the same quest. The numbers compared come from the JSON answers to
 * these requests.
 */
using System.Text.Json.Nodes;
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>What the calendar and the right company add to a win.</summary>
public sealed class GoodDayTests : RuleTest
{
    const int Morning = 510101, Stairs = 510401, RollCall = 510301, Signpost = 513701, FleaMarket = 510103;
    const int Alone = -1, WithTheBridgeKeeper = 9000003;

    [Fact]
    public void On_its_weekday_a_quest_costs_half_or_teaches_twice_as_much()
    {
        Start("veteran");
        (int Cost, int Learnt, int Gold) Play(string day, int quest)
        {
            LogInAt(day + "T12:00:00+09:00");
            // The refill time less the present is the wait until AP are full. Divided by the
            // seconds per AP, that is the quest's cost, provided AP were full before it.
            var seconds = (int)Enter(quest, Alone)["stmRefillTime"]! - _server.Clock.Now;
            var earns = Win(quest)["earns"]!;
            return (seconds / _server.World.Constants.stamina_recover, (int)earns["chara_exp"]!, (int)earns["gold"]!);
        }

        var (saturday, sunday) = (Play("2027-01-16", Morning), Play("2027-01-17", Morning));
        var (monday, tuesday) = (Play("2027-01-18", Stairs), Play("2027-01-19", Stairs));
        // Only the field named after "with" may differ, so Sunday must halve the cost and leave
        // experience and gold as they were on Saturday.
        Assert.Equal(saturday with { Cost = saturday.Cost / 2 }, sunday);
        Assert.Equal(tuesday with { Learnt = 2 * tuesday.Learnt }, monday);
    }

    [Fact]
    public void The_weekends_quest_can_be_played_three_times_each_weekend()
    {
        Start("veteran");
        int Play(string day)
        {
            LogInAt(day + "T12:00:00+09:00");
            var result = (int)Enter(FleaMarket, Alone)["res"]!;
            Win(FleaMarket);
            return result;
        }

        // A Thursday (508), two plays on Saturday and one on Sunday that use up the three, a
        // fourth refused with 509, a Monday (508), and the next Saturday, when the count has begun
        // anew.
        string[] days = ["2027-01-07", "2027-01-09", "2027-01-09", "2027-01-10", "2027-01-10", "2027-01-11", "2027-01-16"];
        Assert.Equal([508, 0, 0, 0, 509, 508, 0], days.Select(Play));
    }

    /// <summary>The server's day turns an hour before the player's calendar does.</summary>
    [Theory]
    [InlineData(30)]
    [InlineData(90)]
    public void A_festivals_first_gift_lies_within_its_days(int minutes)
    {
        Start("veteran");
        // 30 and 90 minutes after a round begins lie on either side of the hour between the two
        // day changes.
        _server.Clock.Now = Calendar.RoundOf(_server.Clock.Now, days: 28).Next.Start + minutes * 60;

        var bonus = _client.LogIn()["login"]!["login_bonus"]!["event_bonus"]!;

        Assert.Equal(DataManager.getDateTime(_server.Clock.Now).Date, DataManager.getDateTime((int)bonus["start_time"]!).Date);
    }

    /// <summary>The veteran's first party has one who finds more medals, and nobody who knows the signposts.</summary>
    [Theory]
    [InlineData(RollCall, Alone, NodeType.Medals, "cnt", 2 * 5 * 12 / 10 + 3)]
    [InlineData(Signpost, Alone, NodeType.Cover, "total_point", 100)]
    [InlineData(Signpost, WithTheBridgeKeeper, NodeType.Cover, "total_point", 120)]
    public void Friends_of_an_event_bring_more_from_it(int quest, int helper, NodeType node, string count, int expected)
    {
        Start("veteran");
        LogInAt(node == NodeType.Medals ? MedalHunt.RoundOf(_server.Clock.Now).Next.Start : CoverRow.RoundOf(_server.Clock.Now + 28 * Calendar.DaySeconds, isMopUp: false).At(1));
        Enter(quest, helper);
        // For the roll call, 2 * 5 * 12 / 10 + 3 is worked from left to right: 120 / 10 + 3 = 15.
        // The bridge keeper raises 100 points to 120.
        Assert.Equal(expected, (int)Node(Win(quest), node)[count]!);
    }

    [Fact]
    public void A_battle_that_outlasts_the_hunt_still_brings_its_medals()
    {
        const int HuntDays = 10;
        Start("veteran");
        var end = MedalHunt.RoundOf(_server.Clock.Now).Next.At(HuntDays);
        LogInAt(end - 60);
        Enter(RollCall, Alone);
        // The battle begins a minute before the hunt's end and is won a minute after it, so the
        // medals must depend on the entry.
        _server.Clock.Now = end + 60;

        Assert.Contains(Win(RollCall)["body"]!.AsArray(), row => (int)row!["type"]! == (int)NodeType.Medals && (int)row["data"]!["cnt"]! > 0);
    }

    JsonNode Enter(int quest, int helper) =>
        _client.Post($"/quest/entry?type={_server.World.Quests[quest].Type}&fid={helper}&htype=0&pt=0&qid={quest}");

    JsonNode Win(int quest) => _client.Post($"/quest/result?qid={quest}&res=1");
}
