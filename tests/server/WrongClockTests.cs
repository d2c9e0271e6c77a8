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
}
