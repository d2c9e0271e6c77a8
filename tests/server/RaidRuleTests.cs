/*
 * Drives the two kinds of raid over the wire and compares result codes, where 0 means accepted.
 * The constructor prepares the veteran and picks the round after the current one; each test then
 * logs in at the day of that round which it needs. Most steps build on the state that the requests
 * before them have left, so their order is part of the test.
 */
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>What the raids must refuse, and pay only once, whatever a client sends.</summary>
public sealed class RaidRuleTests : RuleTest
{
    const string Party = "&fid=-1&htype=0&pt=0";

    readonly Round _week;

    public RaidRuleTests()
    {
        Start("veteran");
        // Taken before a test moves the clock; read later, Next would lead one round further.
        _week = Raids.RoundOf(_server.Clock.Now).Next;
    }

    [Fact]
    public void A_boss_takes_no_more_than_its_hp_and_pays_once()
    {
        LogInAt(_week.At(Raids.MainDay));
        var boss = Node(_client.Post("/raid/list"), NodeType.RaidBosses)[0]!;
        var (id, hp) = ((int)boss["boss_id"]!, (int)boss["boss_param"]!["hp"]!);

        // Record, surrender and result are refused while no battle is open, and so is an entry
        // with use=0. The entry with use=3 opens the battle that the win below closes; the refused
        // one after it must leave that battle as it is.
        Assert.Equal([602, 609, 605, 1301, 0, 104], Results(
            $"/raid/record?bid={id}", $"/raid/give_up?bid={id}", $"/raid/entry?bid={id}&use=0{Party}", $"/raid/result?bid={id}&res=1&damage=1",
            $"/raid/entry?bid={id}&use=3{Party}", $"/raid/entry?bid={id}&use=1{Party}"));
        // Nine times the boss's hp is claimed, yet the answer must show just its hp as damage.
        var won = _client.Post($"/raid/result?bid={id}&res=1&damage={hp * 9}");
        Assert.Null(won["earns"]!["bonus"]);
        var fallen = Node(won, NodeType.RaidBosses)[0]!;
        Assert.Equal((true, hp), ((bool)fallen["smashed"]!, (int)fallen["attacker"]![1]!["damage"]!));
        // The win has closed the battle, so a second result finds none (1301), and the fallen boss
        // admits nobody (603).
        Assert.Equal([1301, 603, 0], Results($"/raid/result?bid={id}&res=1&damage=1", $"/raid/entry?bid={id}&use=1{Party}", "/raid/pulled_list"));

        // The veteran's 500, 100 for the defeat, and nine tenths of the 200 for damage.
        Assert.Equal(780, (int)Node(_client.Post($"/raid/record?bid={id}"), NodeType.Items)[0]!["cnt"]!);
        Assert.Equal(601, _client.Result($"/raid/record?bid={id}"));
    }

    [Fact]
    public void The_raids_lottery_is_closed_during_the_prologue()
    {
        // The borders on both sides: one second before the main day is still closed, the round's
        // End is still open, and the next round's Start is closed again.
        int[] results = [.. new[] { _week.At(Raids.MainDay) - 1, _week.At(Raids.MainDay), _week.End, _week.Next.Start }.Select(time =>
        {
            LogInAt(time);
            return _client.Result("/gacha?gacha_id=28&offer=0");
        })];
        Assert.Equal([607, 0, 0, 607], results);
    }

    [Theory]
    [InlineData(-1, 3)]
    [InlineData(9000006, 4)]
    public void A_special_character_brings_more_bells_also_as_helper(int helper, int bells)
    {
        LogInAt(_week.At(NewRaids.MainDay));
        const int Quest = 529101;
        Assert.Equal(0, _client.Result($"/quest/entry?type={_server.World.Quests[Quest].Type}&qid={Quest}&fid={helper}"));
        Assert.Equal(bells, (int)Node(_client.Post($"/quest/result?qid={Quest}&res=1"), NodeType.NewRaid)["call_bell"]!);
    }

    /// <summary>The client lists what is open by its period.</summary>
    [Fact]
    public void Event_quests_are_told_with_the_raids_days()
    {
        LogInAt(_week.At(NewRaids.CloseDay));
        var quest = Node(_client.Post("/user/all_data"), NodeType.OtherQuests).AsArray().Single(row => (int)row!["id"]! == 529101)!;
        // The login falls on the very second at which the period ends, and the quest must still be
        // listed then.
        Assert.Equal((_week.Start, _week.At(NewRaids.CloseDay)), ((int)quest["start"]!, (int)quest["end"]!));
    }

    [Fact]
    public void The_new_raid_gives_its_souls_once_a_day_and_a_raging_boss_its_box_once()
    {
        LogInAt(_week.At(NewRaids.MainDay));
        var id = (int)Node(_client.Post("/new_raid/list"), NodeType.NewRaidBosses)[0]!["boss_id"]!;
        var entry = $"/new_raid/multi_entry?bid={id}&use=2{Party}";

        // The entry is refused until a recovery has been taken, and a second recovery on the same
        // day is refused too. After the battle the record still answers 5102 and the box 5105, as
        // neither can be had yet.
        Assert.Equal([5114, 0, 5112, 703, 5109, 0, 0, 5102, 5105], Results(
            entry, "/new_raid/recover?type=1", "/new_raid/recover?type=1", $"/new_raid/single_entry?bid=529201&use=1{Party}", $"/new_raid/call?bid={id}",
            entry, $"/new_raid/multi_result?bid={id}&res=2&damage=3000", $"/new_raid/record?bid={id}", "/new_raid/open_treasure_box?val=1"));
        // An hour later the entry is refused, while the record pays once and then answers 5101.
        // Counts of -1 and 2 must not use up the one box that val=1 opens next.
        LogInAt(_server.Clock.Now + Calendar.Hour);
        Assert.Equal([5108, 0, 5101, 5105, 5105, 0, 5105], Results(
            entry, $"/new_raid/record?bid={id}", $"/new_raid/record?bid={id}", "/new_raid/open_treasure_box?val=-1", "/new_raid/open_treasure_box?val=2",
            "/new_raid/open_treasure_box?val=1", "/new_raid/open_treasure_box?val=1"));
    }

    /// <summary>
    /// The requests run one after another in the order given, so an expected row reads as a history
    /// of codes.
    /// </summary>
    int[] Results(params string[] paths) => Array.ConvertAll(paths, path => _client.Result(path));
}
