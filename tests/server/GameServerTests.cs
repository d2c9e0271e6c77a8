/*
 * Runs a real game server on a small test world and talks to it through a WireClient, checking the
 * result codes and the JSON that come back. The constructor gives each test its own temporary
 * folder, a running server and a client already logged in; Dispose ends them and deletes the
 * folder. Start can run further servers on other data folders. Tests move time by setting the
 * server's clock, and some write to the database directly and log in again to have it read.
 */
using System.Text;
using System.Text.Json.Nodes;
using Veylorn.Server;

namespace Veylorn.Tests;

public sealed partial class GameServerTests : IDisposable
{
    /// <summary>
    /// How a node changes what the client holds, compared with its proc field. One answer can carry
    /// the same type twice, such as a quest removed and its successor appended.
    /// </summary>
    const int Replace = 0, Override = 1, Append = 2, Remove = 3;
    /// <summary>
    /// This is 04:00 UTC on a Tuesday, eleven hours before the game's day turns at 15:00 UTC, so
    /// tests start well inside a day and a week.
    /// </summary>
    const int TuesdayNoon = 1799121600;

    readonly string _folder = Directory.CreateTempSubdirectory("veylorn").FullName;
    readonly GameServer _server;
    readonly WireClient _client;

    public GameServerTests()
    {
        _server = Start("data");
        _client = new(_server);
        // This login uses up the first one of the day, so a test that expects the daily bonus must
        // move the clock first.
        _client.LogIn();
    }

    public void Dispose()
    {
        _client.Dispose();
        // The server works on files in the folder, so it must stop before they are deleted.
        _server.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>
    /// Servers with different data names keep separate players, but each call writes the one world
    /// folder again. A tutorial of 257 is a finished one, the value that
    /// The_tutorial_is_played_step_by_step ends on; 0 is its beginning.
    /// </summary>
    GameServer Start(string data, int tutorial = 257) => GameServer.Start(new()
    {
        DataFolder = Path.Combine(_folder, data),
        WorldFolder = TestWorld.Write(Path.Combine(_folder, "world"), tutorial),
        BundleFolder = TestWorld.OwnBundles,
        // Answers name times, so two of them are alike only while the clock stands.
        Time = new StoppedClock(TuesdayNoon),
    });

    /// <summary>
    /// The first two cases are one second apart: Sunday is day 6, Monday day 0, and the day turns
    /// at 15:00 UTC, midnight at UTC+9. The third lies in the last hour of week 0.
    /// </summary>
    [Theory]
    [InlineData("2027-01-03T14:59:59Z", 157, 6)]
    [InlineData("2027-01-03T15:00:00Z", 158, 0)]
    [InlineData("2023-12-31T14:00:00Z", 0, 6)]
    public void Weeks_turn_on_monday_with_the_day(string time, int week, int day)
    {
        var now = (int)DateTimeOffset.Parse(time).ToUnixTimeSeconds();
        var round = Calendar.Week(now);
        Assert.Equal((week, day, day), (round.Number, round.DayOf(now), Calendar.Weekday(now)));
        Assert.Equal(round.Next, Calendar.Week(round.End + 1));
    }

    /// <summary>
    /// The stored state has fields the server does not know and lacks others, such as costMax, and
    /// still has to load. It is written while the server runs, and the next login reads it from the
    /// database.
    /// </summary>
    [Fact]
    public void A_player_saved_by_an_earlier_server_can_play_on()
    {
        _client.Post("/user/all_data");
        using (var data = new Database(Path.Combine(_folder, "data")))
            data.Save(1, """{"user":{"name":"舊人","tutorial":257,"gone":1},"card":[{"idx":1,"id":7015}],"forms":[{"main":[1,-1,-1,-1]}],"gone":[]}"""u8.ToArray());
        _client.LogIn();
        Assert.Equal("舊人", (string)_client.Post("/user/all_data")["body"]![0]!["data"]!["name"]!);
    }

    /// <summary>
    /// HttpClient is used directly to set the content type by hand. .NET does not offer UTF-7 by
    /// default, and the answer must be the same code 2 that malformed numbers get.
    /// </summary>
    [Fact]
    public async Task A_form_in_an_unknown_character_set_is_refused()
    {
        using var http = new HttpClient();
        using var form = new ByteArrayContent("a=1"u8.ToArray());
        form.Headers.ContentType = new("application/x-www-form-urlencoded", "utf-7");
        var answer = await http.PostAsync(_server.Address + "/user/rename", form, TestContext.Current.CancellationToken);
        Assert.Equal("""{"res":2}""", await answer.Content.ReadAsStringAsync(TestContext.Current.CancellationToken));
    }

    [Fact]
    public void A_repeated_request_gets_its_answer_again_and_acts_once_even_after_a_crash()
    {
        // Cut loses the answer after the server has acted: the card is drawn, but the client sees
        // only an exception.
        _server.Faults.Add("/gacha", new() { Cut = true });
        Assert.ThrowsAny<Exception>(() => _client.Post("/gacha?c=1&gacha_id=1"));

        // Nothing is closed: what was answered must lie in the files already.
        var copy = Directory.CreateDirectory(Path.Combine(_folder, "copy")).FullName;
        foreach (var file in Directory.GetFiles(Path.Combine(_folder, "data")))
            File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
        // The copy stands for a server after a crash. It takes the old session id without a login
        // and already has the drawn card: four to start with plus one.
        using (var revived = Start("copy"))
        {
            using var client = new WireClient(revived) { Sid = _client.Sid };
            Assert.Equal(5, CardCount(client));
        }

        // The client's last request is still the draw that was cut. Repeating it must bring the
        // stored answer and no second draw, so the count stays at 5.
        var drawn = _client.Again();
        Assert.Single(Node(drawn, NodeType.Cards, Append)!.AsArray());
        Assert.Equal(drawn.ToJsonString(), _client.Again().ToJsonString());
        Assert.Equal(5, CardCount(_client));

        static int CardCount(WireClient client) => Node(client.Post("/user/all_data"), NodeType.Cards, Replace)!.AsArray().Count;
    }

    /// <summary>What a player may not do, and the code for which the client has a text.</summary>
    public static TheoryData<string, string, int> Refusals => new()
    {
        { "/quest/entry?type=2&qid=23&fid=-1&htype=0&pt=0", "", 508 },
        { "/quest/entry?type=2&qid=21&fid=-1&htype=0&pt=7", "", 101 },
        { "/quest/entry?type=2&qid=21&fid=5&htype=0&pt=0", "", 407 },
        { "/quest/entry?type=2&qid=21&fid=-1&htype=0&pt=0&abr=3", "", 512 },
        { "/quest/entry?type=2&qid=x&fid=-1&htype=0&pt=0", "", 2 },
        { "/quest/result?qid=21&res=1&bt=1&wn=1", "", 1301 },
        { "/user/recover_ap?type=2&s=0", "", 5201 },
        { "/item/use?item=23&prm=0", "", 703 },
        { "/user/continue?type=0", "", 1301 },
        { "/user/parties?pt=0", "m0=1&m0=99", 321 },
        { "/user/parties?pt=0", "m0=1&m0=1", 316 },
        { "/user/parties?pt=0", "m0=1&m0=2&m0=3&m0=4&m0=4", 101 },
        { "/user/parties?pt=0", "m0=1&sm0=2", 118 },
        { "/user/helpers?h=1&hs=2", "", 118 },
        { "/tower/parties?tpt=0", "m0=1&m0=1", 316 },
        { "/user/parties?pt=0", "m0=-1", 101 },
        { "/user/set_favorite_chara?cid=5", "", 301 },
        { "/user/rename?name=%5BFF0%5D", "", 106 },
        { "/user/rename?hero=七個字的名字喔", "", 106 },
        { "/gacha?gacha_id=99", "", 203 },
        { "/web/gacha/chances?gacha_id=x", "", 2 },
        { "/present/recv?p=99", "", 801 },
        { "/shop/buy?g=1&c=-5", "", 2 },
        { "/shop/buy?g=1&c=3", "", 901 },
        { "/card/sell", "c=1", 305 },
        { "/card/sell", "c=2", 304 },
        { "/card/compose?ba=1", "mt=2", 304 },
        { "/card/extends", "c=400&t=stone", 108 },
        { "/card/extends", "c=1&t=item&ii=13", 1404 },
        { "/friend/offer?fid=12", "", 407 },
        { "/raid/entry?bid=1&use=1&fid=1&htype=0&pt=0", "", 607 },
        { "/no/such/path", "", 8 },
    };

    [Theory, MemberData(nameof(Refusals))]
    public void What_a_player_may_not_do_is_refused_and_changes_nothing(string path, string form, int result)
    {
        var before = _client.Post("/user/all_data").ToJsonString();

        // Each pair goes in as its own field, so a repeated name survives: m0=1&m0=99 becomes two
        // fields m0. An empty form gives no fields.
        var fields = form.Split('&', StringSplitOptions.RemoveEmptyEntries).Select(field => field.Split('=')).Select(pair => (pair[0], pair[1]));
        Assert.Equal(result, _client.Result(path, [.. fields]));
        Assert.Equal(before, _client.Post("/user/all_data").ToJsonString());
    }

    [Fact]
    public void A_party_that_costs_too_much_is_kept_but_cannot_set_out()
    {
        _client.Post("/user/all_data");
        // The limit is lowered in the stored text itself. Should the spelling there not match,
        // nothing is replaced and the 317 below does not come.
        using (var data = new Database(Path.Combine(_folder, "data")))
            data.Save(1, Encoding.UTF8.GetBytes(Encoding.UTF8.GetString(data.Load(1)).Replace("\"costMax\":75", "\"costMax\":15")));
        _client.LogIn();

        Assert.Equal(0, _client.Result("/user/parties?pt=0", ("m0", "1"), ("m0", "2")));
        Assert.Equal(317, _client.Result("/quest/entry?type=2&qid=21&fid=-1&htype=0&pt=0"));
    }

    [Fact]
    public void The_tower_keeps_its_own_parties_and_their_cards_cannot_be_sold()
    {
        Assert.Equal(0, _client.Result("/user/parties?pt=0", ("m0", "1")));
        // Card 2 stands in two groups, m0 and m3, which is allowed; twice within one group is
        // refused with 316, as Refusals shows.
        Assert.Equal(0, _client.Result("/tower/parties?tpt=3", ("m0", "2"), ("m3", "2"), ("m3", "4")));

        Assert.Contains("\"towerFormIdx\":3", _client.Post("/user/all_data").ToJsonString());
        // The first party was cut down to card 1 above, so it is the tower party that holds card 4
        // back.
        Assert.Equal(304, _client.Result("/card/sell", ("c", "4")));
    }

    [Fact]
    public void A_character_grows_with_its_like_for_gold()
    {
        var drawn = Node(_client.Post("/gacha?c=1&gacha_id=1"), NodeType.Cards, Append)![0]!;
        var like = Node(_client.Post("/user/all_data"), NodeType.Cards, Replace)!.AsArray().First(card => (int)card!["id"]! == (int)drawn["id"]!)!["idx"];

        var grown = _client.Post($"/card/compose?ba={like}&mt={drawn["idx"]}");
        var card = Node(grown, NodeType.Cards, Override)![0]!;
        Assert.Equal(1, (int)card["limit_break"]!);
        // The measure is a card of the same level without a limit break, so a gain from levels
        // alone does not pass.
        var unbroken = Growth.NewCard(_server.World, (int)card["id"]!, (int)card["lv"]!);
        Assert.True((int)card["hp"]! > unbroken.hp && (int)card["atk"]! > unbroken.atk);
        Assert.Equal("""[{"item_id":10,"cnt":4900}]""", Node(grown, NodeType.Items, Override)!.ToJsonString());
        Assert.Equal((int)drawn["idx"]!, (int)Node(grown, NodeType.Cards, Remove)![0]!["idx"]!);
    }

    [Fact]
    public void AP_runs_out_and_comes_back_with_time_or_for_a_stone()
    {
        // A full bar pays for ten patrols; 103 says that AP is short. Two times 180 seconds bring
        // back what one patrol costs, and no more.
        for (var i = 0; i < 10; i++)
            Assert.Equal(0, Patrol());
        Assert.Equal(103, Patrol());
        _server.Clock.Now += 2 * 180;
        Assert.Equal(0, Patrol());
        Assert.Equal(103, Patrol());

        // Stones add the maximum, up to twice the maximum.
        int[] recoveries = [.. Enumerable.Range(0, 3).Select(_ => _client.Result("/user/recover_ap?type=0"))];
        Assert.Equal([0, 0, 109], recoveries);
        for (var i = 0; i < 20; i++)
            Assert.Equal(0, Patrol());
        Assert.Equal(103, Patrol());
    }

    [Theory]
    [InlineData(-8)]
    [InlineData(400)]
    public void A_clock_that_shows_another_day_for_a_while_takes_no_AP_and_keeps_none_away(int days)
    {
        Assert.Equal(0, Patrol());
        _server.Clock.Now += days * 86400;
        // With the clock 8 days back nothing is regained or lost, so the first patrol leaves 9 of
        // the 10. With it 400 days ahead the bar is full again and pays for all 10.
        for (var i = 0; i < (days < 0 ? 9 : 10); i++)
            Assert.Equal(0, Patrol());
        Assert.Equal(103, Patrol());
        _server.Clock.Now -= days * 86400;
        _client.LogIn();
        // Nobody can tell a clock that was behind from a player who was away.
        Assert.Equal(days < 0 ? 0 : 103, Patrol());
        // Once the clock is back from the future, recovery must count from the present time, or
        // the player would wait 400 days for the next AP.
        _server.Clock.Now += 2 * 180;
        Assert.Equal(0, Patrol());
    }

    /// <summary>
    /// Returns the result code of the entry alone. The battle is reported as lost, since a win
    /// would bring experience, and a new rank fills the bar. After a refused entry the answer to
    /// the report does not matter.
    /// </summary>
    int Patrol()
    {
        var result = _client.Result("/quest/entry?type=4&qid=51&fid=-1&htype=0&pt=0");
        _client.Post("/quest/result?qid=51&res=0&bt=1&wn=1");
        return result;
    }

    [Fact]
    public void Damaged_players_are_kept_aside_and_the_game_goes_on()
    {
        var damaged = new string('x', 5000);
        Directory.CreateDirectory(Path.Combine(_folder, "broken"));
        File.WriteAllText(Path.Combine(_folder, "broken", "players.db"), damaged);
        using var server = Start("broken");
        using var client = new WireClient(server);
        Assert.NotNull(client.LogIn()["login"]);
        Assert.Equal(damaged, File.ReadAllText(Path.Combine(_folder, "broken", "players.db.damaged")));
    }

    /// <summary>
    /// The damage is an empty file, half a file, nothing but zeros, and a changed byte that keeps
    /// the file's length, so that the content itself has to be checked. Nobody calls KeepCopy here,
    /// so creating or closing the database must leave the copy.
    /// </summary>
    [Fact]
    public void Players_whose_file_is_damaged_are_back_as_they_last_were()
    {
        var (folder, state) = (Path.Combine(_folder, "copied"), $$"""{"user":{"name":"{{new string('x', 50_000)}}"} }""");
        var file = Path.Combine(folder, "players.db");
        using (var data = new Database(folder))
            data.Create("device", Encoding.UTF8.GetBytes(state));
        foreach (var damage in new Func<byte[], byte[]>[]
        {
            static _ => [],
            static all => all[..(all.Length / 2)],
            static all => new byte[all.Length],
            static all => Encoding.Latin1.GetBytes(Encoding.Latin1.GetString(all).Replace("{\"user\"", "?\"user\"")),
        })
        {
            // Each round damages the file that the round before restored, so the kinds of damage
            // do not add up.
            File.WriteAllBytes(file, damage(File.ReadAllBytes(file)));
            using var data = new Database(folder);
            Assert.Equal(state, Encoding.UTF8.GetString(data.Load(data.FindDevice("device")!.Value)));
            Assert.Contains("備份還原", data.Notice);
        }
    }

    [Fact]
    public void Players_whose_latest_changes_are_lost_are_back_as_they_were_at_the_last_copy()
    {
        var (folder, rest) = (Path.Combine(_folder, "crashed"), Directory.CreateDirectory(Path.Combine(_folder, "rest")).FullName);
        using var data = new Database(folder);
        data.Create("device", "{}"u8.ToArray());
        data.KeepCopy();
        // The database is still open and its write-ahead log is not copied, so what stands only in
        // the log is missing from the new folder.
        foreach (var file in new[] { "players.db", "players.db.backup" })
            File.Copy(Path.Combine(folder, file), Path.Combine(rest, file));
        using var left = new Database(rest);
        Assert.NotNull(left.FindDevice("device"));
        Assert.Null(left.Notice);
    }

    [Fact]
    public void An_empty_copy_is_not_said_to_bring_anybody_back()
    {
        var folder = Directory.CreateDirectory(Path.Combine(_folder, "empty")).FullName;
        foreach (var file in new[] { "players.db", "players.db.backup" })
            File.WriteAllBytes(Path.Combine(folder, file), []);
        // Console.Error belongs to the whole process, so the finally block puts it back even if
        // opening throws.
        var (console, said) = (Console.Error, new StringWriter());
        Console.SetError(said);
        try
        {
            new Database(folder).Dispose();
        }
        finally
        {
            Console.SetError(console);
        }
        Assert.Contains("They start anew", said.ToString());
    }

    [Fact]
    public void A_gift_code_brings_its_present_once()
    {
        _client.LogIn();
        int Presents() => Node(_client.Post("/present/list"), NodeType.Presents, Replace)!.AsArray().Count;
        int Redeem(string code) => (int)_client.Post("/present/serial?campaign=a&code=" + code)["res"]!;
        var before = Presents();
        Assert.Equal([(int)Result.NotUsable, 0, (int)Result.IncentiveFinished], [Redeem("c"), Redeem("b"), Redeem("b")]);
        Assert.Equal(before + 1, Presents());
    }

    [Fact]
    public void The_first_login_of_a_day_brings_a_present()
    {
        Assert.Null(_client.LogIn()["login"]!["login_bonus"]);
        // This is the Tuesday of the following week, so the run of days begins anew at 1 and the
        // week's stamps at 0.
        _server.Clock.Now = Calendar.Week(_server.Clock.Now).Next.Start + 86400;
        Comes(stamp: 0, daysInARow: 1);
        _server.Clock.Now += 86400;
        Comes(stamp: 1, daysInARow: 2);
        // A day is skipped. The run starts over at 1, but the stamp goes on to 2, since it counts
        // the week's logins and not its weekdays.
        _server.Clock.Now += 2 * 86400;
        Comes(stamp: 2, daysInARow: 1);

        void Comes(int stamp, int daysInARow)
        {
            var login = _client.LogIn()["login"]!;
            Assert.Equal((stamp, daysInARow), ((int)login["login_bonus"]!["bonus_idx"]!, (int)login["continuous_total"]!));
        }

        var presents = Node(_client.Post("/present/list"), NodeType.Presents, Replace)!.AsArray();
        var gold = presents.First(present => (int)present!["data"]!["id"]! == 10)!["idx"];
        var received = _client.Post($"/present/recv?p={gold}");
        Assert.Equal("""[{"item_id":10,"cnt":6000}]""", Node(received, NodeType.Items, Override)!.ToJsonString());
        Assert.Equal(presents.Count - 1, (int)Node(received, NodeType.Counters, Override)!["present_cnt"]!);
    }

    [Fact]
    public void The_tutorial_is_played_step_by_step()
    {
        static int Step(JsonNode answer) => (int)Node(answer, NodeType.User, Override)!["tutorial"]!;

        using var server = Start("tutorial", tutorial: 0);
        using var client = new WireClient(server);
        client.LogIn();
        Assert.Equal(1, Step(client.Post("/tutorial?tid=0&s=0")));
        var named = client.Post("/tutorial?tid=1&name=%E5%B0%8F%E9%9B%AA&hero=%E5%B0%8F%E9%9B%AA");
        Assert.Equal((2, "小雪"), (Step(named), (string)Node(named, NodeType.User, Override)!["heroName"]!));
        client.Post("/tutorial?tid=2&s=0");
        Assert.Equal(3, Step(client.Post("/tutorial/entry?tid=2&pt=0")));
        // Entering the battle again, as after a restart, gives the battle but no node for the
        // player, because the step stays at 3.
        var again = client.Post("/tutorial/entry?tid=3&pt=0");
        Assert.Equal((201, null), ((int)again["battleInfo"]!["id"]!, Node(again, NodeType.User, Override)));
        client.Post("/quest/result?qid=0&res=1&bt=1&wn=1");
        Assert.Equal(4, Step(client.Post("/tutorial/entry?tid=3&pt=0")));
        // Whoever closes the game on the result's screen has won all the same, and finds no second pay.
        Assert.Equal(6, Step(client.Post("/quest/result?qid=0&res=1&bt=1&wn=1")));
        Assert.Equal(1201, client.Result("/tutorial/entry?tid=4&pt=0"));
        Assert.Equal(6, (int)Node(client.Post("/tutorial?tid=4&s=0"), NodeType.User, Replace)!["tutorial"]!);
        Assert.Equal(1201, client.Result("/tutorial?tid=6&s=0"));
        for (var step = 6; step < 10; step += 2)
        {
            // From here on the battles are the story's own.
            var quest = (int)client.Post($"/tutorial/entry?tid={step}&pt=0")["battleInfo"]!["id"]! / 10;
            // Battle ids carry one more digit than the quest's: 213 / 10 would give 21. The win
            // moves one step on and the confirmation another: 6, 7, 8, then 8, 9, 10.
            Assert.Equal(step + 1, Step(client.Post($"/quest/result?qid={quest}&res=1&bt=1&wn=1")));
            Assert.Equal(step + 2, Step(client.Post($"/tutorial?tid={step + 1}&s=0")));
        }

        Assert.Equal(20, Step(client.Post("/tutorial/skip")));
        Assert.Equal(257, Step(client.Post("/tutorial?tid=20&s=0")));
        Assert.Equal(1201, client.Result("/tutorial?tid=20&s=0"));

        // Who skips it all misses no reward.
        using var hasty = new WireClient(server, "hasty");
        hasty.LogIn();
        Assert.Equal(50 + 4, (int)Node(hasty.Post("/tutorial/skip"), NodeType.User, Override)!["soulStone"]!);
    }

    [Fact]
    public void An_account_moves_to_another_device_with_its_password()
    {
        var account = (string)_client.Post("/user/get_account")["account"]!;
        Assert.Equal(0, _client.Result("/user/set_password", ("pass", "secret")));
        // The server is still running, so what it has just written is to be looked for in the
        // write-ahead log.
        Assert.DoesNotContain("secret", Encoding.Latin1.GetString(File.ReadAllBytes(Path.Combine(_folder, "data", "players.db-wal"))));
        using var other = new WireClient(_server, "other");
        int Take(string id, string pass) => other.Result("/user/takeover", ("uuid", "other"), ("account", id), ("pass", pass));

        Assert.Equal(114, Take("NOBODY", "secret"));
        Assert.Equal(112, Take(account, "guess"));
        Assert.Equal(0, Take(account, "secret"));
        Assert.Equal(113, Take(account, "secret"));
        // The move ends the old device's session, and the new device then logs in as the same
        // player 1.
        Assert.Equal(1, _client.Result("/user/all_data"));
        Assert.Equal(1, (int)other.LogIn()["login"]!["uid"]!);
    }

    [Fact]
    public void The_contents_host_lists_every_bundle_with_its_hash()
    {
        var root = (string)_client.LogIn()["ctroot"]!;
        var list = _client.Get(root + "Bdl21_And/files.json?cnt=1");
        // Spaces keep the line open until the list is complete.
        Assert.Equal(CalcSHA1.CheckData(list.AsSpan().TrimStart((byte)' ')), (string)JsonNode.Parse(_client.Get(root + "Bdl21_And/sum2.json"))!["files"]!);

        foreach (var (folder, names) in JsonNode.Parse(list)!["files"]!.AsObject())
            foreach (var (name, entry) in names!.AsObject())
            {
                var bundle = _client.Get($"{root}Bdl21_And/{folder}/{name}");
                Assert.Equal(((string)entry![0]!, (int)entry[1]!), (CalcSHA1.CheckData(bundle), bundle.Length));
                Assert.Equal(Path.GetFileNameWithoutExtension(name), BundleFile.Read(bundle)!.Name);
            }
        // Whoever joins the player says something.
        Assert.IsType<AudioClip>(BundleFile.Read(_client.Get(root + "Bdl21_And/Voice/VOICE_07015_1.bdl"))!.Open());
        // The large picture is the card's own, only scrambled.
        var card = BundleFile.Read(_client.Get(root + "Bdl21_And/Card_OrgSize/cha_2d_card_07015.bdl"))!;
        Assert.Equal(card.Payload, ServerProvider.DecodeRotData(_client.Get(root + "Resource/Card/cha_2d_card_07015.scr")));
        // The slashes are escaped because .NET would fold a plain ../ away before sending, and the
        // server would not see a path that leaves the bundles' folder.
        Assert.Throws<HttpRequestException>(() => _client.Get(root + "Bdl21_And/..%2f..%2fplayers.db"));
    }

    [Fact]
    public void Faults_come_as_the_script_says()
    {
        // Faults for one path are used up in the order they were added, one per request, so the
        // third request is answered normally.
        _server.Faults.Add("/tmp", new() { Result = 5, Text = "維護中", Url = "web/info" });
        _server.Faults.Add("/tmp", new() { Damage = true });
        Assert.Equal("維護中", (string)_client.Post("/tmp")["text"]!);
        Assert.ThrowsAny<System.Text.Json.JsonException>(() => _client.Post("/tmp"));
        Assert.Equal(0, _client.Result("/tmp"));
    }

    [Fact]
    public void Damage_follows_from_its_seed_and_spares_most_answers()
    {
        var sound = _client.Get(_server.Address + "/data/itemlist");
        var tables = Damaged(3);
        Assert.Equal(tables, Damaged(3));
        Assert.NotEqual(tables, Damaged(4));
        Assert.InRange(tables.Count(table => !table.SequenceEqual(sound)), 1, 15);

        byte[][] Damaged(int seed)
        {
            // Setting the seed starts the sequence afresh, so the same 40 requests meet the same
            // damage.
            _server.Faults.Damage = new(seed);
            return [.. Enumerable.Range(0, 40).Select(_ => _client.Get(_server.Address + "/data/itemlist"))];
        }
    }

    /// <summary>
    /// Fails at once if the entry is refused; the result's code is left to the caller. The entry
    /// must already contain a question mark, because the quest is added with an ampersand.
    /// </summary>
    JsonNode Win(string entry, int quest)
    {
        Assert.Equal(0, _client.Result($"{entry}&qid={quest}&fid=-1&htype=0&pt=0"));
        return _client.Post($"/quest/result?qid={quest}&res=1&bt=3000&wn=1");
    }

    /// <summary>
    /// Gives the data of the first node with this type and proc, or null if there is none. An
    /// answer without a body throws.
    /// </summary>
    static JsonNode? Node(JsonNode answer, NodeType type, int proc) =>
        answer["body"]!.AsArray().FirstOrDefault(node => (int)node!["type"]! == (int)type && (int)node["proc"]! == proc)?["data"];

    /// <summary>
    /// Keeps the order of the answer, so quests 41 and 42 read as 41,42. A missing node gives an
    /// empty string, just like an empty list.
    /// </summary>
    static string Ids(JsonNode answer, NodeType type, int proc) =>
        string.Join(',', Node(answer, type, proc)?.AsArray().Select(quest => (int)quest!["id"]!) ?? []);
}
