/*
 * Plays the headquarters requests against a real GameServer on a temporary folder and checks the
 * result codes and the home data that come back. Enter starts the server with a sample account,
 * logs the client in and returns its home; later requests change that same account, so their order
 * matters. The name and rank rules are called directly and need no server.
 */
using System.Text.Json.Nodes;
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>What the server lets a player do in the headquarters.</summary>
public sealed class RoomRuleTests : IDisposable
{
    const string Heart = "/head_quarter/set_direct_beloved_state?cid=", Present = "/head_quarter/set_item_beloved_state?cid=", Coins = "/head_quarter/receive_daily_item";

    readonly string _folder = Directory.CreateTempSubdirectory("veylorn").FullName;
    GameServer _server;
    WireClient _client;

    /// <summary>
    /// The client and server go before the folder whose files they may hold. Both are null in tests
    /// that never call Enter.
    /// </summary>
    public void Dispose()
    {
        _client?.Dispose();
        _server?.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    JsonNode Enter(string account)
    {
        _server = TestWorld.StartSample(_folder, account);
        (_client = new(_server)).LogIn();
        return Home("/head_quarter/get_home");
    }

    /// <summary>
    /// An answer can carry several nodes; the last one of the home type is taken, and an answer
    /// without one throws.
    /// </summary>
    JsonNode Home(string path) => _client.Post(path)["body"]!.AsArray().Last(node => (int)node!["type"]! == (int)NodeType.Home)!["data"]!;

    static int[] Ids(JsonNode? list) => [.. list!.AsArray().Select(id => (int)id!)];

    [Fact]
    public void A_heart_counts_once_and_a_present_must_be_held_and_go_to_a_resident()
    {
        var home = Enter("beginner");
        var cid = Ids(home["heart"])[0];
        (string Path, int Result)[] steps =
        [
            ($"{Heart}{cid}", 0), ($"{Heart}{cid}", 4206), ($"{Heart}1471", 4201),
            ($"{Present}{cid}&ii=3901&c=-1", 2), ($"{Present}{cid}&ii=10&c=1", 4204), ($"{Present}{cid}&ii=3901&c=4", 703),
            ($"{Present}1471&ii=3901&c=1", 4201), ($"{Present}{cid}&ii=3901&c=3", 0), ($"{Present}{cid}&ii=3901&c=1", 703), (Coins, 4211),
        ];
        Assert.Equal(steps, steps.Select(step => (step.Path, _client.Result(step.Path))));
        Assert.Equal(4211, _client.Result("/interior/open_room", ("rid", "2")));
    }

    [Fact]
    public void Coins_and_rooms_are_given_once_and_the_residents_stay_over_night()
    {
        var cid = Ids(Enter("veteran")["heart"])[0];
        Assert.Equal([0, 4211], new[] { _client.Result(Coins), _client.Result(Coins) });
        Assert.Equal([0, 4210, 4212, 4212], new[] { "2", "2", "1", "5" }.Select(room => _client.Result("/interior/open_room", ("rid", room))));

        // After a full day and a new login, the opened room and the resident remain. The count of
        // cleared quests is back to 0, and the coins are still refused.
        _server.Clock.Now += Calendar.DaySeconds;
        _client.LogIn();
        var home = Home("/head_quarter/get_home");
        Assert.Equal((5, 0), (Ids(home["cid"]).Length, (int)home["quest_clear_cnt"]!));
        Assert.Equal([2], Ids(home["open_room"]));
        Assert.Contains(cid, Ids(home["cid"]));
        Assert.Equal(4211, _client.Result(Coins));
    }

    /// <summary>
    /// Ten characters fit and eleven do not. A lone full-width space, a line break or an emoji
    /// makes a name unfit.
    /// </summary>
    [Theory]
    [InlineData("茶室", true)]
    [InlineData("一二三四五六七八九十", true)]
    [InlineData("一二三四五六七八九十一", false)]
    [InlineData("　", false)]
    [InlineData("茶\n室", false)]
    [InlineData("茶室🍵", false)]
    public void A_name_has_up_to_ten_plain_letters(string name, bool fits) => Assert.Equal(fits, Room.IsFitName(name));

    /// <summary>
    /// Each rank costs 100 more than the last: 650 less 100, 200 and 300 leaves 50 of the 400
    /// needed at level 4. The top level, 99, shows 0 points and a border of -1.
    /// </summary>
    [Theory]
    [InlineData(99, 1, 99, 100)]
    [InlineData(100, 2, 0, 200)]
    [InlineData(650, 4, 50, 400)]
    [InlineData(int.MaxValue, 99, 0, -1)]
    public void Each_rank_needs_more_furniture_than_the_last(int growth, int level, int points, int border) =>
        Assert.Equal((level, points, border), RoomRank.Of(growth) is var rank ? (rank.Level, rank.Points, rank.Border) : default);
}
