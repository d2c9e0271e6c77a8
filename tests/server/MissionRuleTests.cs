/*
 * Checks how missions, chapter rewards and party abilities are counted after certain deeds. Some
 * tests act through the client and read the rows from /user/all_data, which Progress does for a
 * single mission. Others build a Player and a Call by hand and run one feature directly, taking
 * only the world's tables from the started server.
 */
using System.Text.Json.Nodes;
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>What counts for a mission, and what doesn't.</summary>
public sealed class MissionRuleTests : RuleTest
{
    const int Draws = 112, Sale = 114, WeeksDraws = 13;

    (int Count, int Status) Progress(int mission)
    {
        // Single also fails when the mission is missing or listed twice.
        var row = Node(_client.Post("/user/all_data"), NodeType.Missions).AsArray().Single(row => (int)row!["mission_id"]! == mission)!;
        return ((int)row["num"]!, (int)row["status"]!);
    }

    [Fact]
    public void Ten_cards_at_once_are_ten_draws()
    {
        Start("veteran");
        _client.LogIn();
        Assert.Equal(0, _client.Result("/gacha?gacha_id=11&offer=1"));
        // The draw of ten is counted card by card and stops at the mission's goal of 3. Counted as
        // one request, it would show 1 and still be running.
        Assert.Equal((3, Missions.Cleared), Progress(Draws));
        var weekly = Node(_client.Post("/user/all_data"), NodeType.RepeatMissions)["weekly"]![0]!.AsArray().Single(row => (int)row!["mission_id"]! == WeeksDraws)!;
        Assert.Equal((3, Missions.Cleared), ((int)weekly["num"]!, (int)weekly["status"]!));
    }

    [Fact]
    public void Who_sells_nothing_has_not_sold()
    {
        Start("veteran");
        _client.LogIn();
        // A sale without cards must leave the count at 0, which is checked before a real sale
        // raises it to 1.
        _client.Post("/card/sell");
        Assert.Equal((0, Missions.Running), Progress(Sale));
        // Takes a card that has a selling price, so that the sale is not refused for the card's
        // sake.
        var spare = Node(_client.Post("/user/all_data"), NodeType.Cards).AsArray().Last(card => (int)card!["sellPrice"]! > 0)!["idx"];
        Assert.Equal(0, _client.Result("/card/sell", ("c", $"{spare}")));
        Assert.Equal((1, Missions.Cleared), Progress(Sale));
    }

    [Fact]
    public void First_steps_count_before_their_turn_and_all_up_to_the_first_open_one_are_rewarded_at_once()
    {
        Start("beginner");
        _client.LogIn();
        _client.Post("/quest/entry?type=2&fid=-1&htype=0&pt=0&qid=210105");
        _client.Post("/quest/result?qid=210105&res=1");
        // One won quest clears missions 1 to 4, although the later ones have not had their turn,
        // and leaves 5 and 6 running.
        Assert.Equal([Missions.Cleared, Missions.Cleared, Missions.Cleared, Missions.Cleared, Missions.Running, Missions.Running],
            Enumerable.Range(1, 6).Select(id => Progress(id).Status));
        Assert.Equal(0, _client.Result("/mission/get_reward", ("mission_data", """[{"mission_id":1},{"mission_id":2},{"mission_id":3},{"mission_id":4}]""")));
    }

    [Fact]
    public void The_reward_for_all_chapters_is_paid_once_even_when_chapters_are_added()
    {
        Start("veteran");
        var chapters = _server.World.StoryBuffs.SelectMany(static row => row.quest_id_ary).ToArray();
        // All chapters are finished and the buffs of all but the first are taken, so a single
        // Receive completes the set.
        var player = new Player { storyBuffs = [.. chapters[1..]], finished = [.. chapters] };
        int Take()
        {
            var before = player.present.Count;
            // The lambda answers each parameter with the first chapter's id, the only one that
            // Receive is to take here.
            new StoryBuffs().Receive(new(_server.World, 1, player, 0, name => $"{chapters[0]}", Random.Shared));
            return player.present.Count - before;
        }

        Assert.Equal(1, Take());
        // Makes the set incomplete again, as a newly added chapter would. Taking that buff
        // completes it a second time, but must bring no second present.
        player.storyBuffs.Remove(chapters[0]);
        Assert.Equal(0, Take());
    }

    [Fact]
    public void The_last_party_ability_leaves_with_its_card()
    {
        Start("veteran");
        var call = new Call(_server.World, 1, new(), 0, static _ => default, Random.Shared);
        // The call's player owns no cards, while the state compared with it holds one with a party
        // ability.
        new Heroes().OnChange(call, new() { card = [new() { id = _server.World.PassiveHolders.First() }] });
        // The node must be in the answer even when it is empty, or there would be nothing to tell
        // that the ability is gone.
        Assert.Equal("{}", Node(JsonNode.Parse(call.Answer.ToBytes())!, NodeType.UnionPassives).ToJsonString());
    }

    [Fact]
    public void A_prepared_veterans_steps_are_counted()
    {
        Start("veteran");
        _client.LogIn();
        // Each starting mission counts as done for this account, so the user's number must equal
        // that of the starting rows in the tables.
        Assert.Equal(_server.World.Missions.Values.Count(static row => row.IsStart), (int)Node(_client.Post("/user/all_data"), NodeType.User)["mission"]!);
    }
}
