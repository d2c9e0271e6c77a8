/*
 * Buys a card for a character whom the account has yet to meet, and checks that it is refused both
 * as a party member and as a helper.
 */
using Veylorn.Server;

namespace Veylorn.Tests;

public sealed class MeetingRuleTests : RuleTest
{
    const int NotForParties = 321;

    [Fact]
    public void WhoHasYetToBeMetJoinsNoPartyAndHelpsNobody()
    {
        Start("finisher");
        LogInAt("2027-01-05T12:00+08:00");
        Assert.Equal(0, _client.Result("/destiny_shop/buy?tab_id=2&pid=205&id=1036&price=60"));
        var (leader, unmet) = (CardOf(1001), CardOf(1036));

        Assert.Equal(NotForParties, _client.Result("/user/parties?pt=0", ("m0", leader), ("m0", unmet)));
        Assert.Equal(NotForParties, _client.Result($"/user/helpers?h={unmet}"));
    }

    /// <summary>
    /// Requests name a card by its idx, not by its character's id. First throws if no such card is
    /// owned, so the purchase must come before.
    /// </summary>
    string CardOf(int id) => $"{Node(_client.Post("/user/all_data"), NodeType.Cards).AsArray().First(card => (int)card!["id"]! == id)!["idx"]}";
}
