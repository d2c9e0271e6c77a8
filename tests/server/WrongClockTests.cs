/*
 * Moves the server's clock ahead and back under a playing client and checks that logins, AP,
 * searches, plans, deletions and standings come out right once the date is mended. A test logs in,
 * changes _server.Clock.Now, either directly or through LogInAt, acts under the wrong date and
 * then compares with what held before. The helpers read the clock at the moment of the call, so a
 * sortie, a season or a wait belongs to the date that the server shows then. Answers are compared
 * by their result code, and 0 means that the request went through.
 */
using System.Text.Json.Nodes;
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>Machines forget the date, and players mend it.</summary>
public sealed class WrongClockTests : RuleTest
{
    static readonly int[] Hours = [8, 26, 3 * 24, 14 * 24, 31 * 24, 3 * 365 * 24];

    /// <summary>
    /// Each error is tried ahead and behind, which makes 12 cases between 8 hours and three years
    /// of 365 days.
    /// </summary>
    public static TheoryData<int> Errors => [.. Hours, .. Hours.Select(static hours => -hours)];

    [Theory]
    [MemberData(nameof(Errors))]
    public void An_evening_with_a_wrong_clock_costs_nothing_and_makes_nobody_wait(int hours)
    {
        Start("veteran");
        var evening = CoverRow.RoundOf(_server.Clock.Now + 28 * Calendar.DaySeconds, isMopUp: false).At(3) + 18 * Calendar.Hour;
        LogInAt(evening - Calendar.DaySeconds);
        LogInAt(evening);
        Sortie(damage: 500000);
        Climb();
        Assert.Equal((0, 0), (_client.Result("/quest/entry?type=6&fid=-1&htype=0&pt=0&qid=513702"), _client.Result("/quest/result?qid=513702&res=1")));
        var standing = Standing();

        LogInAt(evening + hours * Calendar.Hour);
        // This damage is far below the 500000 of before, so a record that the wrong date had
        // replaced would show when the standings are compared.
        Sortie(damage: 1);
        _client.Result($"/tower/accept?twid={Tower.SeasonOf(_server.Clock.Now).Number}");
        // Quests are entered until the server refuses one, and each is closed by a result before
        // the next. The wait measured afterwards is therefore that of a player who can't enter
        // again.
        while (_client.Result("/quest/entry?qid=510201&type=4&pt=0") == 0)
            _client.Result("/quest/result?qid=510201&res=0");
        Search();
        var wait = Wait();

        LogInAt(evening + Calendar.Hour);
        _client.Result($"/tower/accept?twid={Tower.SeasonOf(_server.Clock.Now).Number}");
        Assert.Equal(standing, Standing());
        // The wait under the wrong clock is the upper bound: mending the date may shorten it but
        // not lengthen it.
        Assert.InRange(Wait(), 0, wait);
        LogInAt(evening + Calendar.DaySeconds);
        // Three days in a row are counted: the day before, the evening and this one. The login
        // under the wrong date neither breaks the row nor adds to it.
        Assert.Equal((3, 0), ((int)_client.LogIn()["login"]!["continuous_total"]!, Wait()));
        // The search sent off under the wrong date must be over or gone by now; SearchNotEnded
        // would fail here.
        Assert.Contains(_client.Result("/explorer/result?explorer_idx=1"), new[] { 0, (int)Result.SearchNonExist });
    }

    /// <param name="asked">On which day of the clock the deletion was asked for. The last login before it was on day 0.</param>
    /// <param name="logins">The day that the clock shows at each, and who plays then; "!" ends the tutorial, and "-" is no login.</param>
    /// <param name="result">What the deleted player's password brings after them.</param>
    [Theory]
    [InlineData("0", "14>1 15>2! 16>2 31>2 32>2 33>2", Result.NonExistAccount)]
    // The clock is ahead for an evening, and the new player has begun in earnest or not.
    [InlineData("0", "14>1 365>2 366>2 1>1 14>1 16>2", Result.ExpiredPassword)]
    [InlineData("0", "365>2! 1>2 13>2 800>2 801>2 14>2", Result.Ok)]
    // It is behind for an evening, or by some hours.
    [InlineData("0", "16>2 18>2! -1000>2 19>2 20>2", Result.ExpiredPassword)]
    [InlineData("0", "16>2 -1000>1 -999>1 17>2 18>2", Result.ExpiredPassword)]
    [InlineData("0", "16>2 16.1>2 15.8>2 16.2>2", Result.ExpiredPassword)]
    // It was wrong when the deletion was asked for.
    [InlineData("-1000", "0.1>1 1>1 14>1 15.1>2", Result.ExpiredPassword)]
    [InlineData("-1000", "20>1 33>1 35.1>2", Result.ExpiredPassword)]
    [InlineData("-1000", "30-", Result.Ok)]
    [InlineData("365", "1>1 30>1", Result.Ok)]
    public void Neither_a_deleted_player_nor_the_next_one_is_lost_by_the_clock(string asked, string logins, Result result)
    {
        Start("veteran");
        _client.LogIn();
        var start = _server.Clock.Now;
        // Days count from the first login and not from the last setting, so "14" is the same
        // moment whatever the clock showed in between.
        void SetClock(string day) => _server.Clock.Now = After(start, day);

        SetClock(asked);
        _client.LogIn();
        var account = (string)_client.Post("/user/get_account")["account"]!;
        Assert.Equal(0, _client.Result("/user/set_password", ("pass", "secret")));
        var shown = (int)_client.Post("/user/remove_user_account", ("uuid", "ANDdevice"), ("account", account), ("pass", "secret"))["delete_time"]!;
        // The term runs from the later of the first login and the present clock. Asked for on day
        // -1000 it ends about day 14, and on day 365 about day 379.
        Assert.InRange(shown - Math.Max(start, _server.Clock.Now), 13.5 * Calendar.DaySeconds, 15 * Calendar.DaySeconds);

        foreach (var login in logins.Split(' '))
        {
            // Only a "-" at the end is cut off, so "30-" gives day 30 while "-1000>2" keeps its
            // sign.
            var day = login.Split('>')[0].TrimEnd('-');
            SetClock(day);
            if (login.EndsWith('-'))
                continue;
            // The day is put back before the uid that the login brings, so "15>2!" is compared as
            // "15>2" and a failure names the step.
            Assert.Equal(login.TrimEnd('!'), $"{day}>{_client.LogIn()["login"]!["uid"]}");
            if (login.EndsWith('!'))
                Assert.Equal([0, 0], new[] { "/tutorial/skip", "/tutorial?tid=20&s=0" }.Select(path => _client.Result(path)));
        }
        // The takeover comes from a second device, with the clock still at the last day of the
        // list.
        using var other = new WireClient(_server, "other");
        Assert.Equal((int)result, other.Result("/user/takeover", ("uuid", "other"), ("account", account), ("pass", "secret")));
    }

    /// <param name="clock">The days of a purchase and of the logins after it; "+" buys thirty days more of the plan.</param>
    /// <param name="spent">How many days have passed for a guide of three and the plan.</param>
    [Theory]
    [InlineData("0 365 1", 1)]
    [InlineData("365 1.1", 0)]
    [InlineData("365 366 1 2", 2)]
    [InlineData("0 1 -1000 -999 2", 2)]
    [InlineData("-1000 1 2", 1)]
    [InlineData("40 1 28+ 41", 40)]
    public void What_helps_the_player_lasts_as_long_as_was_promised(string clock, int spent)
    {
        Start("veteran");
        _client.LogIn();
        var (start, days, bought) = (_server.Clock.Now, clock.Split(' '), 0);
        // In "40 1 28+ 41" day 40 uses the items and buys, day 28 buys again, and the others only
        // log in. That makes 60 days bought; with 40 spent, the plan has 20 left and the guide
        // ended 37 days ago.
        foreach (var day in days)
        {
            LogInAt(After(start, day.TrimEnd('+')));
            if (day == days[0])
                Assert.Equal([0, 0], new[] { 29, 23 }.Select(item => _client.Result($"/item/use?item={item}&val=1")));
            if (day != days[0] && !day.EndsWith('+'))
                continue;
            Assert.Equal(0, _client.Result("/purchase/android_gpbl", ("data", (string)_client.Post("/practice_store/order?product=plan_1")["order"]!)));
            bought += 30;
        }

        var boosts = Node(_client.Post("/user/all_data"), NodeType.User)["limited_param"]!;
        int Left(string boost) => (int)boosts[boost]!["time"]! - _server.Clock.Now;
        var plan = Node(_client.LogIn(), NodeType.Navigation)["vip_bonus"]!.AsArray().Single();
        Assert.Equal((3 - spent, bought - spent), (Left("cost") / Calendar.DaySeconds, (int)plan!["days_left"]!));
        // This boost may have run out long ago, so only the upper bound matters: no jump of the
        // clock may leave it more than 600 seconds.
        Assert.InRange(Left("atk"), int.MinValue, 600);
    }

    /// <summary>
    /// The invariant culture reads "16.1" alike on machines that write a decimal comma. Fractions
    /// are parts of a day, and negative days lie before the start.
    /// </summary>
    static int After(int start, string days) => start + (int)(double.Parse(days, System.Globalization.CultureInfo.InvariantCulture) * Calendar.DaySeconds);

    void Sortie(int damage) => Assert.Equal(0, _client.Result($"/sortie/entry?sortie_id={Sorties.RoundOf(_server.Clock.Now).Number}&damage={damage}"));

    void Climb()
    {
        var season = Tower.SeasonOf(_server.Clock.Now).Number;
        // The order matters, as the season is accepted before the floor is entered and the result
        // closes that entry.
        Assert.Equal([0, 0, 0], new[] { $"/tower/accept?twid={season}", $"/tower/entry?twid={season}&floor=0&snum=0&pt=0", "/tower/result?res=1" }.Select(path => _client.Result(path)));
    }

    /// <summary>How long until the AP are full.</summary>
    int Wait() => Math.Max((int)Node(NodeType.User)["stmRefillTime"]! - _server.Clock.Now, 0);

    /// <summary>What was reached in the week's sortie, in the tower's season and in the race of the cover event.</summary>
    (int, int, int) Standing() => ((int)Node(NodeType.Sortie)["max_damage"]!, (int)Node(NodeType.Tower)["record_quest"]!, (int)Node(NodeType.Cover)["total_point"]!);

    /// <summary>
    /// All data are fetched anew at each call, so a value read after a change of the clock is never
    /// a stale one.
    /// </summary>
    JsonNode Node(NodeType type) => Node(_client.Post("/user/all_data"), type);

    /// <summary>Sends somebody away; the server knows who is favoured today.</summary>
    void Search()
    {
        var card = (long)Node(NodeType.Cards)[0]!["idx"]!;
        // It is enough that one of the two values of pickup is accepted.
        Assert.Contains(0, Enumerable.Range(0, 2).Select(pickup => _client.Result($"/explorer/entry?explorer_idx=1&location_id=1&interval=1&card_idx={card}&pickup={pickup}")));
    }

    [Fact]
    public void What_was_used_up_while_the_clock_was_ahead_comes_back_in_time()
    {
        Start("veteran");
        _client.LogIn();
        var now = _server.Clock.Now;
        int View() => _client.Result("/user/recover_ap?type=2");

        LogInAt(now + 30 * Calendar.DaySeconds);
        // The body is empty because View itself uses one up; the first refusal ends the loop.
        while (View() == 0)
            ;
        Search();

        LogInAt(now);
        Assert.Equal(0, View());
        // Sent off 30 days ahead, the search still runs at the right time but must be over one day
        // later. Had its end stayed at the wrong date, the last request would bring SearchNotEnded
        // too.
        Assert.Equal((int)Result.SearchNotEnded, _client.Result("/explorer/result?explorer_idx=1"));
        LogInAt(now + Calendar.DaySeconds);
        Assert.Equal(0, _client.Result("/explorer/result?explorer_idx=1"));
    }

    [Fact]
    public void A_clock_that_slips_back_over_midnight_brings_no_day_and_no_week_twice()
    {
        Start("veteran");
        var monday = Calendar.Week(_server.Clock.Now).Next.Start;
        var (free, sortie) = (_server.World.Lotteries.First(static row => row.type == "free").id, Sorties.RoundOf(monday).Number);
        int Draw() => _client.Result($"/gacha?gacha_id={free}&offer=0");
        string Everything() => _client.Post("/user/all_data").ToJsonString();

        LogInAt(monday + 300);
        Assert.Equal([0, (int)Result.FreeGachaClosed], [Draw(), Draw()]);
        Assert.Equal(0, _client.Result($"/sortie/entry?sortie_id={sortie}&damage=500000"));
        var before = Everything();

        LogInAt(monday - 300);
        // The whole answer is compared as text, so a bonus, a reset or a counter touched by the
        // step back over the week's start would show.
        Assert.Equal(before, Everything());
        Assert.Equal((int)Result.FreeGachaClosed, Draw());

        LogInAt(monday + Calendar.DaySeconds);
        Assert.Equal(0, Draw());
    }
}
