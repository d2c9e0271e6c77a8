/*
 * Tests the vortexes and anomalies at two levels. Two tests start a server on a temporary folder
 * and compare result codes; the other two call the rules directly, with a player or a progress
 * built by hand. The class keeps its own folder and takes server and client as locals, so they are
 * closed before Dispose deletes the folder.
 */
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>What the vortexes and the anomalies must refuse and count, whatever the screens say.</summary>
public sealed class VortexRuleTests : IDisposable
{
    /// <summary>
    /// Fixes NextDouble, so that the anomaly's draw comes out the same on each run.
    /// </summary>
    sealed class Unlucky : Random
    {
        public override double NextDouble() => 0.21;
    }

    readonly string _folder = Directory.CreateTempSubdirectory("veylorn").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    GameServer Start(string account) => TestWorld.StartSample(_folder, account);

    [Fact]
    public void Entries_need_this_week_an_open_stage_and_a_key()
    {
        using var server = Start("veteran");
        using var client = new WireClient(server);
        var week = Calendar.Week(server.Clock.Now).Next;
        server.Clock.Now = week.Start;
        client.LogIn();
        int Enter(int vortex = 1, int stage = 1, int weeksAgo = 0) => client.Result($"/uzu/entry?uzid={vortex}&scid={week.Number - weeksAgo}&st={stage}&pt=0");
        int Recover() => client.Result("/user/recover_uzu?type=1&item_id=35");
        // Enters until the first refusal and counts the successes; the cap of 20 ends the loop if
        // no limit holds.
        int Entries() => Enumerable.Range(0, 20).TakeWhile(_ => Enter() == 0).Count();

        // None of these may use up an entry, as ten must still be possible afterwards. The
        // recovery is refused too while nothing has been spent.
        Assert.Equal([2801, 2812, 2809, 2807, 126], [Enter(weeksAgo: 1), Enter(stage: 2), Enter(stage: 11), Enter(vortex: 3), Recover()]);
        Assert.Equal((10, 2803), (Entries(), Enter()));
        Assert.Equal((0, 1), (Recover(), Entries()));
        Assert.Equal([0, 1301], [client.Result("/uzu/result?res=1"), client.Result("/uzu/result?res=1")]);
        server.Clock.Now = week.At(1);
        client.LogIn();
        // The next day brings five entries, not the ten of the week's start.
        Assert.Equal(5, Entries());
    }

    [Fact]
    public void A_low_rank_and_a_dark_mirror_open_nothing()
    {
        using var server = Start("beginner");
        using var client = new WireClient(server);
        client.LogIn();

        string[] paths = ["/uzu/opening?uzid=1", "/quest/entry?type=4&qid=220102", "/quest/entry?type=10&qid=310101", "/quest/entry?type=11&qid=310201"];

        Assert.Equal([2814, 508, 508, 508], paths.Select(path => client.Result(path)));
    }

    [Fact]
    public void An_anomaly_that_brings_no_special_one_spends_the_light_and_raises_the_chance()
    {
        var player = new Player { home = { gauge = 1000, quests = [310101], xwrFails = 1 } };
        var call = new Call(new GameWorld(WorldTests.Folder), 1, player, 0, _ => default, new Unlucky());

        // The draw of 0.21 has to miss after one earlier failure: light and quests are then spent,
        // and the failures rise from 1 to 2.
        new Anomalies().OnWin(call, new() { quest = 310101 }, []);

        Assert.Equal((0, 0, 2, false), (player.home.gauge, player.home.quests.Length, player.home.xwrFails, player.home.isXwr));
    }

    [Fact]
    public void Points_and_souls_run_through_their_laps_and_the_last_one_repeats()
    {
        // The border also serves as the item's id, so the ids that come back read as the borders
        // that were passed.
        static VortexRow.Lap Lap(params int[] borders) => new([.. borders.Select(border => new VortexRow.Step(ItemKind.Item, border, 1, border))]);
        var (row, progress) = (new VortexRow { reward_map = [Lap(100, 200), Lap(50, 300)], boss_border = [5, 20] }, new VortexProgress());

        Assert.Equal([100], progress.AddPoints(row, 100).Select(item => item.id));
        // With the 100 from before there are 560 points: 200 end the first lap, 300 the second,
        // and 60 remain in the second lap's repetition, where they pass 50 again.
        Assert.Equal([200, 50, 300, 50], progress.AddPoints(row, 460).Select(item => item.id));
        Assert.Equal((60, 1, 2), (progress.point, progress.lap, progress.total_lap));
        // 4 souls stay below 5. With 42 more there are 46: laps of 5, 20 and 20 are completed and
        // 1 soul is left.
        Assert.Equal((0, 3), (progress.AddSouls(row, 4), progress.AddSouls(row, 42)));
        Assert.Equal((1, 1, 3), (progress.soul, progress.soul_lap, progress.total_soul_lap));
    }
}
