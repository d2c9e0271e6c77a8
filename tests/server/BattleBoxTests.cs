/*
 * Plays quests through the server's client and compares what entering a battle announces with what
 * its result hands out. Entering returns the waves of enemies with their treasure boxes, and the
 * result returns the earned treasure. Each test starts the veteran save and logs in at a fixed
 * time, as login sets the state that the battles build on.
 */
using System.Text.Json.Nodes;
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>What a battle promises, its result keeps.</summary>
public sealed class BattleBoxTests : RuleTest
{
    /// <summary>
    /// Despite its name this is one span of 60 days, the absence after which the welcome applies.
    /// </summary>
    const int Now = 1800000000, Weeks = 60 * Calendar.DaySeconds;

    // The first has drops by chance, the second none: there the enemies' own boxes are left when the quest's three treasures are gone.
    [Theory]
    [InlineData(510301)]
    [InlineData(512101)]
    public void As_many_boxes_fall_as_the_result_opens(int quest)
    {
        Start("veteran");
        LogInAt(Now);
        for (var i = 0; i < 5; i++)
        {
            var entry = _client.Post($"/quest/entry?type=4&qid={quest}&fid=-1&pt=0");
            // The enemy set is JSON text inside the JSON answer, so it is parsed a second time. An
            // enemy without a treasure counts as 0.
            var falling = JsonNode.Parse((string)entry["battleInfo"]!["eneset"]!)!.AsArray()
                .SelectMany(wave => wave!["enemy"]!.AsArray()).Select(enemy => (int?)enemy!["treasure"] ?? 0).ToList();

            // Asking for the result also ends the battle, so the next round draws new boxes.
            var treasure = _client.Post($"/quest/result?qid={quest}&res=1")["earns"]!["treasure"]!.AsArray();

            Assert.Equal(falling.Count(static box => box > 0), treasure.Count);
            // The last to come carries the best.
            Assert.Equal(falling.Max(), falling[^1]);
            Assert.All(treasure, item => Assert.True((long)item!["val"]! > 0));
        }
    }

    [Fact]
    public void A_battle_that_is_left_and_entered_again_has_the_same_boxes_until_it_ends()
    {
        const string Entry = "/quest/entry?type=4&qid=510302&fid=-1&pt=0";
        Start("veteran");
        LogInAt(Now);
        string Boxes() => (string)_client.Post(Entry)["battleInfo"]!["eneset"]!;
        var boxes = Enumerable.Range(0, 8).Select(_ =>
        {
            var first = Boxes();
            // The boxes must outlast a new login, not just a second entry.
            _client.LogIn();
            Assert.Equal(first, Boxes());
            // Ends the battle without a win, so the next of the eight rounds may draw other boxes.
            Assert.Equal(0, _client.Result("/quest/result?qid=510302&res=0"));
            return first;
        }).ToHashSet();

        // Without this, boxes that are the same in each battle would pass too.
        Assert.True(boxes.Count > 1);
    }

    [Fact]
    public void The_result_tells_of_the_experience_that_a_welcome_adds()
    {
        Start("veteran");
        LogInAt(Now);
        Assert.False(IsRaised());
        // The order matters: the first login sets the time from which the 60 days of absence are
        // counted.
        LogInAt(Now + Weeks);
        Assert.True(IsRaised());

        bool IsRaised()
        {
            _client.Post("/quest/entry?type=4&qid=512101&fid=-1&pt=0");
            return (bool)_client.Post("/quest/result?qid=512101&res=1")["earns"]!["is_comeback_exp_up"]!;
        }
    }
}
