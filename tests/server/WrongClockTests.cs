using System.Text.Json.Nodes;
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>Machines forget the date, and players mend it.</summary>
public sealed class WrongClockTests : RuleTest
{
    static readonly int[] Hours = [8, 26, 3 * 24, 14 * 24, 31 * 24, 3 * 365 * 24];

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
        Sortie(damage: 1);
        _client.Result($"/tower/accept?twid={Tower.SeasonOf(_server.Clock.Now).Number}");
        while (_client.Result("/quest/entry?qid=510201&type=4&pt=0") == 0)
            _client.Result("/quest/result?qid=510201&res=0");
        Search();
        var wait = Wait();

        LogInAt(evening + Calendar.Hour);
        _client.Result($"/tower/accept?twid={Tower.SeasonOf(_server.Clock.Now).Number}");
        Assert.Equal(standing, Standing());
        Assert.InRange(Wait(), 0, wait);
        LogInAt(evening + Calendar.DaySeconds);
        Assert.Equal((3, 0), ((int)_client.LogIn()["login"]!["continuous_total"]!, Wait()));
        Assert.Contains(_client.Result("/explorer/result?explorer_idx=1"), new[] { 0, (int)Result.SearchNonExist });
    }

    [Fact]
    public void A_deleted_player_is_back_when_the_clock_was_ahead_and_gone_when_it_agrees_again()
    {
        Start("veteran");
        _client.LogIn();
        var (now, account) = (_server.Clock.Now, (string)_client.Post("/user/get_account")["account"]!);
        Assert.Equal(0, _client.Result("/user/set_password", ("pass", "secret")));
        Assert.Equal(0, _client.Result("/user/remove_user_account", ("uuid", "ANDdevice"), ("account", account), ("pass", "secret")));
        int PlayerAt(int day)
        {
            _server.Clock.Now = now + day * Calendar.DaySeconds;
            return (int)_client.LogIn()["login"]!["uid"]!;
        }

        Assert.Equal([1, 2, 2, 1, 1, 3, 3], new[] { 14, 365, 366, 1, 14, 16, 31 }.Select(PlayerAt));
        Assert.Equal((int)Result.NonExistAccount, _client.Result("/user/takeover", ("uuid", "other"), ("account", account), ("pass", "secret")));
    }

    void Sortie(int damage) => Assert.Equal(0, _client.Result($"/sortie/entry?sortie_id={Sorties.RoundOf(_server.Clock.Now).Number}&damage={damage}"));

    void Climb()
    {
        var season = Tower.SeasonOf(_server.Clock.Now).Number;
        Assert.Equal([0, 0, 0], new[] { $"/tower/accept?twid={season}", $"/tower/entry?twid={season}&floor=0&snum=0&pt=0", "/tower/result?res=1" }.Select(path => _client.Result(path)));
    }

    /// <summary>How long until the AP are full.</summary>
    int Wait() => Math.Max((int)Node(NodeType.User)["stmRefillTime"]! - _server.Clock.Now, 0);

    /// <summary>What was reached in the week's sortie, in the tower's season and in the race of the cover event.</summary>
    (int, int, int) Standing() => ((int)Node(NodeType.Sortie)["max_damage"]!, (int)Node(NodeType.Tower)["record_quest"]!, (int)Node(NodeType.Cover)["total_point"]!);

    JsonNode Node(NodeType type) => Node(_client.Post("/user/all_data"), type);

    /// <summary>Sends somebody away; the server knows who is favoured today.</summary>
    void Search()
    {
        var card = (long)Node(NodeType.Cards)[0]!["idx"]!;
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
        while (View() == 0)
            ;
        Search();

        LogInAt(now);
        Assert.Equal(0, View());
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
        Assert.Equal(before, Everything());
        Assert.Equal((int)Result.FreeGachaClosed, Draw());

        LogInAt(monday + Calendar.DaySeconds);
        Assert.Equal(0, Draw());
    }
}
