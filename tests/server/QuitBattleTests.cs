/*
 * Leaves a battle open and compares what the server tells of the player before the entry and after
 * the next login. The entries of several modes go through one theory: it moves the clock into the
 * next raid round, clears the way with the requests that must come before, then enters, continues
 * and logs in again. A second test lets half a day pass and looks at the spare AP alone.
 */
using System.Text.Json.Nodes;
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>A closed window or a crash in the middle of a battle must not cost the player anything.</summary>
public sealed class QuitBattleTests : RuleTest
{
    const string Quest = "/quest/entry?qid=510201&type=4&pt=0", Run = "/speedrun/entry?sprunid=EVENT&qid=3201001&fid=-1&pt=0&hcid=1001";
    const string Vortex = "/uzu/entry?uzid=1&scid=WEEK&st=1&pt=0", Boss = "/raid/entry?bid=1&use=1&pt=0";

    [Theory]
    [InlineData("captain", Quest)]
    [InlineData("captain", Run)]
    [InlineData("captain", Run, Run, "/speedrun/result?res=0&qid=3201001")]
    [InlineData("veteran", Vortex, Vortex, "/uzu/result?res=0")]
    [InlineData("veteran", Boss, "/raid/list", Boss, "/raid/result?bid=1&res=0&damage=1")]
    [InlineData("veteran", "/new_raid/multi_entry?bid=1&use=2&pt=0", "/new_raid/recover?type=1")]
    public void Whoever_leaves_a_battle_open_has_all_that_its_entry_cost_at_the_next_login(string account, string entry, params string[] before)
    {
        Start(account);
        // The new raids count their days by themselves, so their entries take the main day from
        // NewRaids and the others from Raids; two hours more lead past the turn of the day.
        var now = (entry.Contains("new_raid") ? NewRaids.RoundOf(_server.Clock.Now).Next.At(NewRaids.MainDay) : Raids.RoundOf(_server.Clock.Now).Next.At(Raids.MainDay)) + 2 * Calendar.Hour;
        LogInAt(now);
        // Attributes take constants alone, so the numbers of the event and the week are filled in
        // here, once the time is known.
        int Call(string path) => _client.Result(path.Replace("EVENT", $"{Calendar.RoundOf(now, 28).Number}").Replace("WEEK", $"{Calendar.Week(now).Number}"));
        // AP that were full for long say so by another time than those that were just refilled.
        Assert.All([Quest, "/quest/result?qid=510201&res=0", .. before], path => Assert.Equal(0, Call(path)));
        var owned = Owned();

        Assert.Equal((0, 0), (Call(entry), Call("/user/continue?type=0")));
        // Without this an entry that cost nothing would pass the last comparison and prove
        // nothing.
        Assert.NotEqual(owned, Owned());
        // The clock has not moved since the entry, so AP that came back with time cannot hide a
        // loss.
        _client.LogIn();

        Assert.Equal(owned, Owned());
    }

    [Fact]
    public void A_night_after_a_battle_left_open_brings_no_more_AP_than_any_other()
    {
        Start("captain");
        LogInAt(_server.Clock.Now);
        var spare = Spare();
        Assert.Equal(0, _client.Result(Quest));

        LogInAt(_server.Clock.Now + 12 * Calendar.Hour);

        Assert.Equal(spare, Spare());
    }

    int Spare() => (int)_client.Post("/user/all_data")["body"]!.AsArray().Select(node => node!["data"]).OfType<JsonObject>().First(data => data.ContainsKey("staminaOver"))["staminaOver"]!;

    /// <summary>All that the server knows of the player.</summary>
    string Owned() => string.Join('\n', _client.Post("/user/all_data")["body"]!.AsArray().Select(node => node!.ToJsonString()));
}
