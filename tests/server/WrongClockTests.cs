using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>Machines forget the date, and players mend it.</summary>
public sealed class WrongClockTests : RuleTest
{
    [Fact]
    public void What_was_used_up_while_the_clock_was_ahead_comes_back_in_time()
    {
        Start("veteran");
        _client.LogIn();
        var (now, card) = (_server.Clock.Now, (long)_client.Post("/user/all_data")["body"]![1]!["data"]![0]!["idx"]!);
        int View() => _client.Result("/user/recover_ap?type=2");
        bool Send() => Enumerable.Range(0, 2).Any(pickup => _client.Result($"/explorer/entry?explorer_idx=1&location_id=1&interval=1&card_idx={card}&pickup={pickup}") == 0);

        LogInAt(now + 30 * Calendar.DaySeconds);
        while (View() == 0)
            ;
        Assert.True(Send());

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
