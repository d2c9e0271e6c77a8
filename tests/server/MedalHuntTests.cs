/*
 * Checks the medal shop's refusals and which battles bring medals, on a server started from a
 * sample account in a temporary folder. The clock is set within a known hunt before the client
 * logs in, because both the goods and the medals depend on the round. Results are read as codes,
 * with 0 for success, or as the medal count before and after a series of calls.
 */
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>What brings medals, and what their shop must refuse, whatever its page says.</summary>
public sealed class MedalHuntTests : IDisposable
{
    const int Ticket = 1, Stone = 2;

    readonly string _folder = Directory.CreateTempSubdirectory("veylorn").FullName;

    /// <summary>
    /// Runs after the test's using declarations have closed the client and server, which work in
    /// this folder.
    /// </summary>
    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Goods_cost_their_own_price_up_to_their_limit_and_medals_end_with_their_hunt()
    {
        using var server = TestWorld.StartSample(_folder, "veteran");
        using var client = new WireClient(server);
        var round = MedalHunt.RoundOf(server.Clock.Now);
        server.Clock.Now = round.Start;
        client.LogIn();
        // The price and val sent along are deliberately wrong; the balance below works out only if
        // the server goes by its own table.
        int Buy(int goods, Round of) => client.Result($"/medal/buy?goods={goods}&round={of.Number}&price=0&val=99");

        // The veteran has 500 medals; the ticket costs 300, a stone 100.
        Assert.Equal([3702, 0, 3703, 0, 0, 3704], new[] { 99, Ticket, Ticket, Stone, Stone, Stone }.Select(goods => Buy(goods, round)));
        server.Clock.Now = MedalHunt.ShopRound(round.Start).End + 1;
        client.LogIn();
        Assert.Equal(3700, Buy(Stone, round));
        server.Clock.Now = round.Next.Start;
        client.LogIn();
        // In the next hunt the old round's number is refused with 3700, and the new one is
        // accepted as a round but finds too few medals.
        Assert.Equal((3700, 3704), (Buy(Stone, round), Buy(Ticket, round.Next)));
    }

    /// <summary>
    /// A speedrun won at the first try pays nothing, but one won after a lost run pays, since the
    /// second entry costs AP.
    /// </summary>
    [Theory]
    [InlineData(true, "captain", "/quest/entry?qid=510201&type=4&pt=0", "/quest/result?qid=510201&res=1")]
    [InlineData(false, "captain", "/speedrun/entry?sprunid=EVENT&qid=3201001&fid=-1&pt=0&hcid=1001", "/speedrun/result?res=1&bt=9000&qid=3201001")]
    [InlineData(true, "captain", "/speedrun/entry?sprunid=EVENT&qid=3201001&fid=-1&pt=0&hcid=1001", "/speedrun/result?res=0&qid=3201001",
        "/speedrun/entry?sprunid=EVENT&qid=3201001&fid=-1&pt=0&hcid=1001", "/speedrun/result?res=1&bt=9000&qid=3201001")]
    [InlineData(false, "veteran", "/uzu/entry?uzid=1&scid=WEEK&st=1&pt=0", "/uzu/result?res=1")]
    [InlineData(false, "climber", "/tower/accept?twid=SEASON", "/tower/entry?twid=SEASON&floor=0&snum=0&pt=0", "/tower/result?res=1")]
    [InlineData(false, "climber", "/quest/entry?qid=513611&type=4&pt=0", "/quest/result?qid=513611&res=0", "/totalwar/accept?ring=0", "/totalwar/entry?tid=1&pt=0", "/totalwar/result?res=1&tid=1")]
    public void A_win_brings_medals_only_for_AP_that_were_spent(bool doesPay, string account, params string[] calls)
    {
        using var server = TestWorld.StartSample(_folder, account);
        using var client = new WireClient(server);
        var now = server.Clock.Now = MedalHunt.RoundOf(server.Clock.Now).Next.Start + 2 * Calendar.Hour;
        client.LogIn();
        int Medals() => (int)client.Post("/medal/data")["body"]![0]!["data"]!["cnt"]!;
        var before = Medals();

        // The attributes cannot know the current rounds, so EVENT, WEEK and SEASON are replaced by
        // their numbers here. Each call must succeed, or the medal count would prove nothing.
        Assert.All(calls, call => Assert.Equal(0, client.Result(call.Replace("EVENT", $"{Calendar.RoundOf(now, 28).Number}")
            .Replace("WEEK", $"{Calendar.Week(now).Number}").Replace("SEASON", $"{Tower.SeasonOf(now).Number}"))));

        Assert.Equal(doesPay, Medals() > before);
    }
}
