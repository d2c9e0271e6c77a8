/*
 * Enters two speedrun quests with the fighter's same party: the one with a cost limit answers 504,
 * the one without admits it.
 */
using Veylorn.Server;

namespace Veylorn.Tests;

public sealed class SpeedrunLimitTests : RuleTest
{
    [Fact]
    public void A_party_that_costs_too_much_runs_only_where_no_limit_is_set()
    {
        Start("fighter");
        var race = Speedruns.EventOf(_server.Clock.Now).Next;
        LogInAt(race.Start);
        int Enter(int quest, int helper) => _client.Result($"/speedrun/entry?sprunid={race.Number}&qid={quest}&fid=-1&pt=0&hcid={helper}");

        Assert.Equal((504, 0), (Enter(3201003, 1009), Enter(3201001, 1001)));
    }
}
