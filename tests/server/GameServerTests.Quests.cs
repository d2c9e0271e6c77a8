/*
 * Plays quests over the wire and checks what the answers bring: quests opened and closed, pay,
 * treasures, missions and the effect of party abilities. Win enters a quest and reports a victory,
 * while Node and Ids pick the changes out of the answer. Progress builds up within a test, so the
 * order of its requests matters. The two ability tests start a server of their own, because the
 * world's files have to be changed before a server reads them.
 */
using System.Text.Json.Nodes;
using Veylorn.Server;

namespace Veylorn.Tests;

// Stories, missions, and what a won battle brings.
public sealed partial class GameServerTests
{
    [Fact]
    public void The_first_story_goes_on_quest_by_quest()
    {
        var all = _client.Post("/user/all_data");
        Assert.Equal(0, (int)all["body"]![0]!["type"]!);
        Assert.Equal("21", Ids(all, NodeType.MainQuests, Replace));

        var entry = _client.Post("/quest/entry?type=2&qid=21&fid=900&htype=3&pt=0");
        // The eneset field is JSON packed into a string, so it has to be parsed a second time.
        Assert.Equal(9, (int)JsonNode.Parse((string)entry["battleInfo"]!["eneset"]!)![0]!["enemy"]![0]!["eneid"]!);
        Assert.Equal(21, (int)entry["drama"]!["dramaID"]!);
        var result = _client.Post("/quest/result?qid=21&res=1&bt=3000&time=3.50&d=1&s=0&wn=1", ("mission", "{}"));
        Assert.Equal((30, 4), ((int)result["earns"]!["exp"]!, (int)result["quest_reward"]!["val"]!));
        // Two of the three goals: the result's board says 60 %.
        Assert.Equal(0.6, (double)result["earns"]!["bonus_gold"]! / (double)result["earns"]!["gold"]!, 3);
        Assert.Equal(("21", "22"), (Ids(result, NodeType.MainQuests, Remove), Ids(result, NodeType.MainQuests, Append)));

        // On a route the treasure counts as a step, also among the grounds, and the end opens the next place.
        Assert.Equal(501, _client.Result("/quest/treasure?type=2&qid=22"));
        // Quest 22 goes battle, treasure, battle, treasure, and 23 opens with the last treasure. A
        // treasure asked for before its battle gives 501.
        Win("/quest/entry?type=2", 22);
        Assert.Equal(0, _client.Result("/quest/treasure?type=2&qid=22"));
        Assert.Equal(2, (int)_client.Post("/quest/entry?type=2&qid=22&fid=-1&htype=0&pt=0")["battleInfo"]!["bg"]!);
        _client.Post("/quest/result?qid=22&res=1&bt=3000&wn=1");
        var treasure = _client.Post("/quest/treasure?type=2&qid=22");
        Assert.Equal(400, (int)treasure["treasure"]!["val"]!);
        Assert.Equal("""[{"area_id":1,"place_id":[1,2]}]""", Node(treasure, NodeType.Places, Override)!.ToJsonString());
        Assert.Equal("23", Ids(treasure, NodeType.MainQuests, Append));
        Win("/quest/entry?type=2", 23);
        // An absent node and an empty list both read as an empty string; either way no story quest
        // is left.
        Assert.Equal("", Ids(_client.Post("/user/all_data"), NodeType.MainQuests, Replace));
    }

    [Fact]
    public void The_third_story_is_won_by_difficulty_and_the_fourth_along_its_route()
    {
        // Quest 32 stays shut until 31 is won. The lv field picks the difficulty, and the two
        // tried here pay their own first rewards, 1 and 3.
        Assert.Equal(508, _client.Result("/quest/v3_entry?type=2&qid=32&fid=-1&htype=0&lv=0&pt=0"));
        var easy = Win("/quest/v3_entry?type=2&lv=0", 31);
        Assert.True((bool)Node(easy, NodeType.V3MainQuests, Append)![0]!["easy"]!["finished"]!);
        Assert.Equal(1, (int)easy["quest_reward"]!["val"]!);
        var again = Win("/quest/v3_entry?type=2&lv=0", 31);
        Assert.Null(again["quest_reward"]);
        // The first time costs less, but teaches as much.
        Assert.Equal((int)again["earns"]!["chara_exp"]!, (int)easy["earns"]!["chara_exp"]!);
        var hard = Win("/quest/v3_entry?type=2&lv=2", 31);
        Assert.Equal((3, 300), ((int)hard["quest_reward"]!["val"]!, (int)hard["earns"]!["treasure"]![0]!["val"]!));
        Win("/quest/v3_entry?type=2&lv=0", 32);

        Assert.Equal("41", Ids(_client.Post("/user/all_data"), NodeType.V4MainQuests, Replace));
        var next = Win("/quest/v4_entry?type=2", 41);
        Assert.Equal(("41", "42", "41"), (Ids(next, NodeType.V4MainQuests, Remove), Ids(next, NodeType.V4MainQuests, Append), Ids(next, NodeType.V4Finished, Append)));
    }

    [Fact]
    public void Repeated_quests_give_their_treasures_once_and_clear_missions()
    {
        var first = Win("/quest/entry?type=4", 51);
        Assert.Equal(300, (int)first["earns"]!["treasure"]![0]!["val"]!);
        // By now the archer has the level that her own quest asks for.
        Assert.Equal("71", Ids(first, NodeType.CharaQuests, Append));
        Assert.Equal("[0]", Skills(first));
        // One win does not yet clear mission 5; after the third the same claim goes through.
        Assert.Equal(1710, _client.Result("/mission/get_reward", ("mission_data", """[{"mission_id":5}]""")));
        // The list holds the indexes of the treasures already taken, which is why the third win
        // finds none.
        Assert.Equal("[0,1]", Node(Win("/quest/entry?type=4", 51), NodeType.OtherQuests, Append)![0]!["treasure_idx"]!.ToJsonString());
        Assert.Empty(Win("/quest/entry?type=4", 51)["earns"]!["treasure"]!.AsArray());

        // The client adds the mission to its own count.
        Assert.False(Node(_client.Post("/mission/get_reward", ("mission_data", """[{"mission_id":5}]""")), NodeType.User, Override)!.AsObject().ContainsKey("mission"));
        Assert.Equal(1, (int)Node(_client.Post("/user/all_data"), NodeType.User, Replace)!["mission"]!);
        Win("/quest/entry?type=4", 52);
        Assert.Equal(509, _client.Result("/quest/entry?type=4&qid=52&fid=-1&htype=0&pt=0"));
        // One second past the end of the day is enough to open quest 52 again.
        _server.Clock.Now = Calendar.EndOfDay(_server.Clock.Now) + 1;
        _client.LogIn();
        Win("/quest/entry?type=4", 52);
        Assert.Equal("[0,1000]", Skills(Win("/quest/entry?type=0", 71)));

        static string Skills(JsonNode answer) =>
            Node(answer, NodeType.Cards, Override)!.AsArray().Single(card => (int)card!["id"]! == 101)!["skillid"]!.ToJsonString();
    }

    // Three of the four have it; one has yet to learn it in her quest.
    [Theory]
    [InlineData(ABILITY_TYPE.Gold, "0.1", 30, 390, 0)]
    [InlineData(ABILITY_TYPE.Experience, "0.1", 39, 300, 0)]
    [InlineData(ABILITY_TYPE.WalkPoint, "1", 30, 300, 2)]
    public void The_abilities_of_the_whole_party_raise_what_a_win_pays(ABILITY_TYPE kind, string value, int exp, int gold, int apBack)
    {
        // Three bearers at 0.1 each add up: 300 gold × (1 + 3 × 0.1) = 390, and 30 experience
        // becomes 39 the same way. Start writes the world into this folder again, so the test
        // relies on that leaving skilllist.json as it is.
        File.WriteAllText(Path.Combine(_folder, "world", "skilllist.json"), $$"""{"skilllist":[{"skillid":1000,"ability":{{(int)kind}},"param0":{{value}}}]}""");
        using var server = Start("gifted");
        using var client = new WireClient(server);
        client.LogIn();

        client.Post("/quest/entry?type=2&qid=21&pt=0&fid=-1");
        var answer = client.Post("/quest/result?qid=21&res=1&bt=1&wn=1");

        // An answer without recovery_val counts as 0 AP back.
        Assert.Equal((exp, gold, apBack), ((int)answer["earns"]!["exp"]!, (int)answer["earns"]!["gold"]!, (int?)answer["recovery_val"] ?? 0));
    }

    /// <summary>
    /// A drop of 1 % with three bearers at 33 makes 1 + 3 × 33 = 100 %, so the item must fall. Were
    /// only two of them counted, the chance would be 67 %.
    /// </summary>
    [Fact]
    public void The_abilities_of_the_whole_party_raise_the_chance_of_a_drop()
    {
        var world = TestWorld.Write(Path.Combine(_folder, "lucky-world"));
        File.WriteAllText(Path.Combine(world, "skilllist.json"), """{"skilllist":[{"skillid":1000,"ability":101,"param0":33}]}""");
        var battles = Path.Combine(world, "play", "battles.json");
        File.WriteAllText(battles, File.ReadAllText(battles).Replace("\"quest\":21,", """ "quest":21,"drops":[{"percent":1,"item":{"type":5,"val":7}}], """));
        // Start is of no use here, as it takes its world from another folder and not from the
        // changed one.
        using var server = GameServer.Start(new() { DataFolder = Path.Combine(_folder, "lucky"), WorldFolder = world, BundleFolder = TestWorld.OwnBundles });
        using var client = new WireClient(server);
        client.LogIn();

        client.Post("/quest/entry?type=2&qid=21&pt=0&fid=-1");

        Assert.Contains(client.Post("/quest/result?qid=21&res=1&bt=1&wn=1")["earns"]!["treasure"]!.AsArray(), item => (int)item!["val"]! == 7);
    }

    /// <summary>
    /// After 2 days the cleared mission is still paid, after 5 it is refused. Five days from
    /// Tuesday is Sunday of the same week, so the refusal does not come from a new week.
    /// </summary>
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

        var wanted = ("mission_data", new JsonArray(cleared.DeepClone()).ToJsonString());
        Assert.Equal(result, _client.Result("/repeat_mission/get_reward", wanted));
        // Whatever the first claim brought, a second one must fail.
        Assert.NotEqual(0, _client.Result("/repeat_mission/get_reward", wanted));
    }
}
