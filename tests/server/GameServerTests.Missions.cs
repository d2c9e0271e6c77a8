/*
 * Tests how long the reward of a cleared daily mission can still be claimed, with the server,
 * client and helpers that the rest of the class sets up.
 */
using System.Text.Json.Nodes;
using Veylorn.Server;

namespace Veylorn.Tests;

public sealed partial class GameServerTests
{
    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 0)]
    [InlineData(5, (int)Result.MissionMismatch)]
    public void A_daily_reward_waits_for_some_days_and_is_given_once(int days, int result)
    {
        var cleared = Node(Win("/quest/entry?type=4", 51), NodeType.RepeatMissions, Replace)!["daily"]![0]![0]!;
        Assert.Equal(Missions.Cleared, (int)cleared["status"]!);
        _server.Clock.Now += days * 86400;
        _client.LogIn();

        // A JsonNode may have only one parent, so the array needs a clone.
        var wanted = ("mission_data", new JsonArray(cleared.DeepClone()).ToJsonString());
        Assert.Equal(result, _client.Result("/repeat_mission/get_reward", wanted));
        Assert.NotEqual(0, _client.Result("/repeat_mission/get_reward", wanted));
    }
}
