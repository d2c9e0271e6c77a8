/*
 * Plays the tower and the total war through bare requests on the climber's account, each from the
 * start of a coming season or week. The asserts hold tuples of calls, which run from left to
 * right, so a code depends on all that was sent before it. In the total war the tests also move
 * the clock past midnight without a login, to separate a battle that is under way from a request
 * that comes too late.
 */
using System.Text.Json.Nodes;
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>What the tower and the total war must refuse or pay, whatever their screens would let a player ask.</summary>
public sealed class TowerAndTotalWarTests : RuleTest
{
    public TowerAndTotalWarTests() => Start("climber");

    [Fact]
    public void The_tower_keeps_its_order_and_pays_a_battle_once_a_season()
    {
        var season = Tower.SeasonOf(_server.Clock.Now).Next;
        LogInAt(season.Start);
        int Enter(int quest, int party, string tower = "tower") => _client.Result($"/{tower}/entry?twid={season.Number}&floor=0&snum={quest}&pt={party}");
        // Counts the rewards of a win: one for the first win in a battle, none when the same
        // battle is won again in the season.
        int Win() => _client.Post("/tower/result?res=1")["tower_result"]!["quest_reward"]!.AsArray().Count;

        Assert.Equal((3303, 0), (Enter(0, 0), _client.Result($"/tower/accept?twid={season.Number}")));
        // Battle 1 is closed until battle 0 is won, and the ex tower and the skip are refused as
        // well.
        Assert.Equal((3305, 3319, 3323), (Enter(1, 0), Enter(0, 0, "ex_tower"), _client.Result("/tower/skip")));
        Assert.Equal((0, 1, 1301), (Enter(0, 0), Win(), _client.Result("/tower/result?res=1")));
        // Party 0 has won battle 0 and may not fight the next one on this floor; party 1 may.
        Assert.Equal((3313, 0), (Enter(1, 0), Enter(1, 1)));
        // A battle that is left open is lost, and with it the floor.
        _client.Post("/tower/recheck");
        Assert.Equal((1301, 0, 0), (_client.Result("/tower/result?res=1"), Enter(0, 0), Win()));
        _client.Post($"/tower/retire?twid={season.Number}");
        // After the retreat the floor can be entered once more; a further entry gets 3312.
        Assert.Equal((0, 3312), (Enter(0, 0), Enter(0, 0)));
        LogInAt(season.At(12));
        Assert.Equal(3304, Enter(0, 0));
    }

    [Fact]
    public void A_win_on_each_day_of_the_week_brings_the_special_reward_even_after_midnight()
    {
        var week = Calendar.Week(_server.Clock.Now).Next;
        List<bool> gotCharacter = [];
        for (var day = 0; day < week.Days; day++)
        {
            LogInAt(week.At(day) + 2 * Calendar.Hour);
            // No request can be accepted until the quest below has been entered, and ring=1 is
            // refused while one is to be had with ring=0.
            Assert.Equal(2102, _client.Result("/totalwar/accept?ring=0"));
            Assert.Equal(0, _client.Result("/quest/entry?qid=513611&type=4&pt=0"));
            Assert.Equal((2102, 0), (_client.Result("/totalwar/accept?ring=1"), _client.Result("/totalwar/accept?ring=0")));
            Assert.Equal((1399, 0), (_client.Result("/totalwar/entry?tid=16&pt=0"), _client.Result("/totalwar/entry?tid=1&pt=0")));
            // 61 minutes into the next day, with the battle still open. The win must count for the
            // day on which it was entered; the next turn of the loop logs in 59 minutes later.
            _server.Clock.Now = week.At(day + 1) + Calendar.Hour + 60;
            var treasure = (JsonArray)_client.Post("/totalwar/result?res=1&tid=1")["earns"]!["treasure"]!;
            gotCharacter.Add(treasure.Any(item => (int)item!["type"]! == 0));
            Assert.Equal(1301, _client.Result("/totalwar/result?res=1&tid=1"));
        }

        // Seven entries, one for each day: the character comes with the seventh win and not
        // before.
        Assert.Equal([false, false, false, false, false, false, true], gotCharacter);
    }

    [Fact]
    public void Whoever_comes_too_late_for_a_request_that_costs_rings_hears_that_they_are_not_spent()
    {
        var week = Calendar.Week(_server.Clock.Now).Next;
        LogInAt(week.Start + 2 * Calendar.Hour);
        Assert.Equal((0, 0), (_client.Result("/quest/entry?qid=513611&type=4&pt=0"), _client.Result("/quest/entry?qid=513611&type=4&pt=0")));
        // Uses up the three requests that come with ring=0, so that the next one is accepted with
        // ring=1.
        for (var request = 0; request < 3; request++)
            Assert.Equal((0, 0, 0), (_client.Result("/totalwar/accept?ring=0"), _client.Result("/totalwar/entry?tid=1&pt=0"), _client.Result("/totalwar/result?res=1&tid=1")));
        Assert.Equal(0, _client.Result("/totalwar/accept?ring=1"));

        _server.Clock.Now = week.At(1) + Calendar.Hour + 60;
        // Unlike a result, an entry after midnight is refused, and 2107 is the code that tells of
        // the rings.
        Assert.Equal(2107, _client.Result("/totalwar/entry?tid=1&pt=0"));
    }
}
