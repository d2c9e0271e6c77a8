/*
 * Tests the cover event in two ways. Some tests send requests through a WireClient to a sample
 * server with a veteran player, and show what is accepted or refused. The others hand a made-up
 * Player and Call straight to Covers, where points, stamina and time can be set exactly. The time
 * is taken from CoverRow.RoundOf, mostly as At(1), when the prologue is over and both towns are
 * open.
 */
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>What the cover event must refuse, and the rewards that no road plays long enough for.</summary>
public sealed class CoverRuleTests : IDisposable
{
    const string Fruit = "/item/use?item=4&prm=", Entry = "/quest/entry?type=6&fid=-1&htype=0&pt=0&qid=";
    const int FirstTown = 513701, SecondTown = 513702, LastSignpost = 513703;

    readonly string _folder = Directory.CreateTempSubdirectory("veylorn").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void The_prologue_has_one_town_and_no_fever_and_after_the_end_nothing_is_entered()
    {
        using var server = TestWorld.StartSample(_folder, "veteran");
        using var client = new WireClient(server);
        var round = CoverRow.RoundOf(server.Clock.Now + 28 * Calendar.DaySeconds, isMopUp: false);
        // Moves the clock, logs in anew and tells which of the three requests are accepted. They
        // are really carried out, so the fruit used here at At(1) starts the fever that the next
        // lines build on.
        bool[] Allowed(int now)
        {
            server.Clock.Now = now;
            client.LogIn();
            return [.. new[] { Entry + FirstTown, Entry + SecondTown, Fruit + 0 }.Select(path => client.Result(path) == 0)];
        }

        Assert.Equal([true, false, false], Allowed(round.Start));
        Assert.Equal([true, true, true], Allowed(round.At(1)));
        var longer = client.Post(Fruit + 1)["body"]!.AsArray().Last(node => (int)node!["type"]! == (int)NodeType.Cover)!["data"]!;
        // Ten minutes from the fruit that Allowed used and ten more from this one, as the clock
        // stood still between them.
        Assert.Equal(20, ((int)longer["fever"]!["validtime"]! - round.At(1)) / 60);
        server.Clock.Now = round.At(1) + Calendar.Hour;
        // The same request that prolonged a running fever is refused an hour later, when the 20
        // minutes are long over.
        Assert.Equal(704, client.Result(Fruit + 1));
        Assert.Equal([false, false, false], Allowed(round.End + 1));
    }

    [Fact]
    public void A_fever_fruit_also_fills_the_AP_up_to_twice_their_maximum()
    {
        var now = CoverRow.RoundOf(28 * Calendar.DaySeconds, isMopUp: false).At(1);
        var player = new Player { user = { tutorial = Tutorial.Finished, staminaMax = 100 }, item = { [ItemId.SuperApFruit] = 2 } };
        var call = new Call(new GameWorld(WorldTests.Folder), 1, player, now, _ => default, new Random(1));
        // The AP are full only in 30 refill steps, so the player has 70 of 100 now. The first
        // fruit makes that 170, which is 70 over the maximum; the second would make it 270, but
        // stops at 200, which is 100 over.
        player.user.stmRefillTime = now + 30 * call.World.Constants.stamina_recover;

        int Use()
        {
            Covers.UseFruit(call);
            return player.user.staminaOver;
        }

        Assert.Equal((70, 100), (Use(), Use()));
    }

    [Fact]
    public void The_last_signpost_is_found_with_1500_points()
    {
        using var server = TestWorld.StartSample(_folder, "veteran");
        using var client = new WireClient(server);
        server.Clock.Now = CoverRow.RoundOf(server.Clock.Now + 28 * Calendar.DaySeconds, isMopUp: false).At(1);
        client.LogIn();
        var refused = 0;
        // Three wins of 250 points, then a fever.
        for (; client.Result(Entry + LastSignpost) != 0 && refused < 10; refused++)
        {
            client.Post(Entry + SecondTown);
            client.Post($"/quest/result?qid={SecondTown}&res=1");
        }
        Assert.Equal(5, refused);
    }

    [Fact]
    public void A_story_of_the_event_is_told_once_and_then_goes_on()
    {
        const int story = 513711, nextStory = 513712;
        using var server = TestWorld.StartSample(_folder, "veteran");
        using var client = new WireClient(server);
        server.Clock.Now = CoverRow.RoundOf(server.Clock.Now + 28 * Calendar.DaySeconds, isMopUp: false).At(1);
        client.LogIn();
        Assert.NotEqual(0, client.Result(Entry + nextStory));

        client.Post(Entry + story);
        client.Post($"/quest/result?qid={story}&res=1");
        // The new login shows that the story counts as told beyond the session in which it was
        // won.
        client.LogIn();

        Assert.NotEqual(0, client.Result(Entry + story));
        Assert.Equal(0, client.Result(Entry + nextStory));
    }

    /// <summary>
    /// Without the bonus a win brings 100 points, and in a mop-up 10 acorns. Weapon 61 raises that
    /// to 120 and 12 there, while 63 does so only in the race, which gives no acorns.
    /// </summary>
    [Theory]
    [InlineData(true, 513801, 61, 120, 12)]
    [InlineData(true, 513801, 63, 100, 10)]
    [InlineData(false, FirstTown, 63, 120, 0)]
    public void Whoever_carries_the_events_own_weapon_brings_a_fifth_more(bool isMopUp, int quest, int weapon, int total, int acorns)
    {
        var player = new Player { user = { tutorial = Tutorial.Finished }, card = [new() { idx = 1, id = 1007, weaponid = weapon }] };
        var call = new Call(new GameWorld(WorldTests.Folder), 1, player, CoverRow.RoundOf(28 * Calendar.DaySeconds, isMopUp).At(1), _ => default, new Random(1));

        new Covers().OnWin(call, new() { quest = quest, stamina = 4, party = [1] }, []);

        Assert.Equal((total, acorns), (player.covers.Values.Single().total, player.exchangePoints.GetValueOrDefault(1)));
    }

    /// <summary>A rush lasts for two battles, a fever for ten minutes, and grows with the next.</summary>
    [Theory]
    [InlineData(true, 513801, new[] { 100, 100, 100, 200, 200, 100, 200 })]
    [InlineData(false, FirstTown, new[] { 100, 100, 100, 200, 200, 200, 300 })]
    public void Every_third_win_raises_the_next_points(bool isMopUp, int quest, int[] points)
    {
        var player = new Player { user = { tutorial = Tutorial.Finished } };
        var call = new Call(new GameWorld(WorldTests.Folder), 1, player, CoverRow.RoundOf(28 * Calendar.DaySeconds, isMopUp).At(1), _ => default, new Random(1));

        // The clock stands still, so a fever never runs out here: wins 4 to 6 bring 200, and the
        // sixth raises the seventh to 300. A rush is spent after wins 4 and 5, so the sixth brings
        // 100 again and sets off the next rush.
        Assert.Equal(points, points.Select(_ =>
        {
            // Points are measured as a difference of sums, which also works before the first win,
            // when there is no entry yet and the sum is 0.
            var before = player.covers.Values.Sum(static race => race.total);
            new Covers().OnWin(call, new() { quest = quest, stamina = 4 }, []);
            return player.covers.Values.Sum(static race => race.total) - before;
        }).ToArray());
    }

    [Fact]
    public void A_battle_counts_though_it_ends_after_the_race()
    {
        var (world, race) = (new GameWorld(WorldTests.Folder), CoverRow.RoundOf(28 * Calendar.DaySeconds, isMopUp: false));
        var player = new Player { user = { tutorial = Tutorial.Finished }, covers = { [1] = new() { round = race.Number, total = 400, wins = 2 } } };
        var call = new Call(world, 1, player, race.End + Calendar.Hour, _ => default, new Random(1));

        // Entered one second before the end and won an hour after it, the battle still adds its
        // 100 to the 400. It is the third win, yet feverEnd stays 0.
        new Covers().OnWin(call, new() { quest = FirstTown, stamina = 4, entered = race.End - 1 }, []);

        Assert.Equal((500, 0), (player.covers[1].total, player.covers[1].feverEnd));
        Assert.Equal(5000, player.present.Single().data.val);
    }

    [Fact]
    public void A_limited_reward_comes_again_until_it_is_used_up()
    {
        var race = new CoverRow { rewards = [new() { points = 500, every = 200, times = 3 }, new() { points = 600 }] };
        // The first reward comes at 500, 700 and 900, with Left counting down from 3 and including
        // the goal itself. The one without times comes once, with 0, and is sorted in between.
        Assert.Equal([(500, 3), (600, 0), (700, 2), (900, 1)], race.Goals.Select(goal => (goal.Points, goal.Left)));
    }
}
