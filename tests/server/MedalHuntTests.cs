using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>What the medals' shop must refuse, whatever its page says.</summary>
public sealed class MedalHuntTests : IDisposable
{
    const int Ticket = 1, Stone = 2;

    readonly string _folder = Directory.CreateTempSubdirectory("veylorn").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Goods_cost_their_own_price_up_to_their_limit_and_medals_end_with_their_hunt()
    {
        using var server = TestWorld.StartSample(_folder, "veteran");
        using var client = new WireClient(server);
        var round = MedalHunt.RoundOf(server.Clock.Now);
        server.Clock.Now = round.Start;
        client.LogIn();
        int Buy(int goods, Round of) => client.Result($"/medal/buy?goods={goods}&round={of.Number}&price=0&val=99");

        // The veteran has 500 medals; the ticket costs 300, a stone 100.
        Assert.Equal([3702, 0, 3703, 0, 0, 3704], new[] { 99, Ticket, Ticket, Stone, Stone, Stone }.Select(goods => Buy(goods, round)));
        server.Clock.Now = MedalHunt.ShopRound(round.Start).End + 1;
        client.LogIn();
        Assert.Equal(3700, Buy(Stone, round));
        server.Clock.Now = round.Next.Start;
        client.LogIn();
        Assert.Equal((3700, 3704), (Buy(Stone, round), Buy(Ticket, round.Next)));
    }
}
