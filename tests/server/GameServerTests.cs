using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using Veylorn.Server;

namespace Veylorn.Tests;

public sealed class GameServerTests : IDisposable
{
    const int Cards = 1, Items = 2, MainQuests = 5, Presents = 13;
    const int Replace = 0, Append = 2, Remove = 3;

    readonly string _folder = Directory.CreateTempSubdirectory("veylorn").FullName;
    GameServer _server;
    WireClient _client;

    public GameServerTests()
    {
        _server = Start();
        _client = new(_server);
        _client.LogIn();
    }

    public void Dispose()
    {
        _client.Dispose();
        _server.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    GameServer Start() => GameServer.Start(new() { DataFolder = _folder, BundleFolder = Path.Combine(Path.GetTempPath(), "veylorn-test-bundles") });

    [Fact]
    public void A_new_device_gets_a_player_who_can_win_through_the_story()
    {
        SkipTutorial();
        var all = _client.Post("/user/all_data");
        Assert.Equal(0, (int)all["body"]![0]!["type"]!);
        Assert.Equal("210101", Ids(all, MainQuests, Replace));

        foreach (var (quest, next) in new[] { (210101, "210102"), (210102, "") })
        {
            var entry = _client.Post($"/quest/entry?type=2&qid={quest}&fid=-1&htype=0&pt=0");
            Assert.NotEmpty(JsonNode.Parse((string)entry["battleInfo"]!["eneset"]!)!.AsArray());
            Assert.NotNull(entry["drama"]?["opening"]);

            var result = _client.Post($"/quest/result?qid={quest}&res=1&bt=3000&time=3.50&d=1&s=0&wn=1", ("mission", "{}"));
            Assert.Equal(30, (int)result["earns"]!["exp"]!);
            Assert.Equal(1, (int)result["quest_reward"]!["val"]!);
            Assert.Equal($"{quest}", Ids(result, MainQuests, Remove));
            Assert.Equal(next, Ids(result, MainQuests, Append));
        }
        Assert.Equal(508, _client.Result("/quest/entry?type=2&qid=210101&fid=-1&htype=0&pt=0"));
    }

    [Fact]
    public void A_repeated_request_gets_its_answer_again_and_acts_once_even_after_a_crash()
    {
        SkipTutorial();
        _server.Faults.Add("/gacha", new() { Cut = true });
        Assert.ThrowsAny<Exception>(() => _client.Post("/gacha?c=1&gacha_id=1"));

        // Nothing is closed properly: what was answered must lie in the file already.
        var copy = Directory.CreateTempSubdirectory("veylorn").FullName;
        foreach (var file in Directory.GetFiles(_folder))
            File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
        using (var revived = GameServer.Start(new() { DataFolder = copy }))
        {
            using var client = new WireClient(revived) { Sid = _client.Sid };
            Assert.Equal(5, Node(client.Post("/user/all_data"), Cards, Replace)!.AsArray().Count);
        }
        Directory.Delete(copy, recursive: true);

        var drawn = _client.Again();
        Assert.Single(Node(drawn, Cards, Append)!.AsArray());
        Assert.Equal(drawn.ToJsonString(), _client.Again().ToJsonString());
        Assert.Equal(5, Node(_client.Post("/user/all_data"), Cards, Replace)!.AsArray().Count);
    }

    /// <summary>What a player may not do, and the code that the client has a text for.</summary>
    public static TheoryData<string, string, int> Refusals => new()
    {
        { "/quest/entry?type=2&qid=210102&fid=-1&htype=0&pt=0", "", 508 },
        { "/quest/entry?type=2&qid=210101&fid=-1&htype=0&pt=7", "", 101 },
        { "/quest/entry?type=2&qid=210101&fid=-1&htype=0&pt=0&abr=3", "", 512 },
        { "/quest/entry?type=2&qid=x&fid=-1&htype=0&pt=0", "", 2 },
        { "/quest/result?qid=210101&res=1&bt=1&wn=1", "", 1301 },
        { "/user/recover_ap?type=0", "", 109 },
        { "/user/parties?pt=0", "m0=1&m0=99", 321 },
        { "/user/parties?pt=0", "m0=1&m0=1", 316 },
        { "/user/parties?pt=0", "m0=1&m0=2&m0=3&m0=4&m0=4", 101 },
        { "/user/set_favorite_chara?cid=20001", "", 301 },
        { "/user/rename?name=%5BFF0000%5D", "", 106 },
        { "/gacha?gacha_id=99", "", 203 },
        { "/present/recv?p=99", "", 801 },
        { "/shop/buy?g=1&c=-5", "", 2 },
        { "/shop/buy?g=1&c=1000", "", 1001 },
        { "/card/sell", "c=1", 304 },
        { "/friend/offer?fid=12", "", 407 },
        { "/raid/entry?bid=1&use=1&fid=1&htype=0&pt=0", "", 607 },
        { "/no/such/path", "", 8 },
    };

    [Theory, MemberData(nameof(Refusals))]
    public void What_a_player_may_not_do_is_refused_and_changes_nothing(string path, string form, int result)
    {
        SkipTutorial();
        var before = _client.Post("/user/all_data").ToJsonString();

        Assert.Equal(result, _client.Result(path, [.. form.Split('&', StringSplitOptions.RemoveEmptyEntries).Select(field => (field.Split('=')[0], field.Split('=')[1]))]));
        Assert.Equal(before, _client.Post("/user/all_data").ToJsonString());
    }

    [Fact]
    public void AP_runs_out_and_comes_back_with_time_or_for_a_stone()
    {
        SkipTutorial();
        int Patrol()
        {
            var result = _client.Result("/quest/entry?type=4&qid=510101&fid=-1&htype=0&pt=0");
            _client.Post("/quest/result?qid=510101&res=0&bt=1&wn=1");
            return result;
        }

        while (Patrol() == 0) { }
        Assert.Equal(103, Patrol());
        _server.Clock.Now += 2 * 180;
        Assert.Equal(0, Patrol());
        Assert.Equal(103, Patrol());
        Assert.Equal(0, _client.Result("/user/recover_ap?type=0"));
        Assert.Equal(0, Patrol());
    }

    [Fact]
    public void The_first_login_of_a_day_brings_a_present()
    {
        SkipTutorial();
        _server.Clock.Now += 86400;
        var login = _client.LogIn()["login"]!;
        Assert.Equal(7, login["login_bonus"]!["crnt_week_items"]!.AsArray().Count);
        Assert.Null(_client.LogIn()["login"]!["login_bonus"]);

        var present = Node(_client.Post("/present/list"), Presents, Replace)!.AsArray()[^1]!;
        var gold = Gold(_client.Post("/user/all_data"), Replace);
        var received = _client.Post($"/present/recv?p={present["idx"]}");
        Assert.Equal(gold + 1000, Gold(received, 1));
        Assert.Single(Node(received, Presents, Remove)!.AsArray());

        static long Gold(JsonNode answer, int proc) => (long)Node(answer, Items, proc)!.AsArray().Single(item => (int)item!["item_id"]! == 10)!["cnt"]!;
    }

    [Fact]
    public void The_tutorial_is_played_step_by_step()
    {
        int Step(JsonNode answer) => (int)Node(answer, 0, 1)!["tutorial"]!;
        void Fight(int step)
        {
            var entry = _client.Post($"/tutorial/entry?tid={step}&pt=0");
            Assert.NotNull(entry["battleInfo"]);
        }

        Assert.Equal(1, Step(_client.Post("/tutorial?tid=0&s=0")));
        var named = _client.Post("/tutorial?tid=1&name=%E5%B0%8F%E9%9B%AA&hero=%E5%B0%8F%E9%9B%AA");
        Assert.Equal((2, "小雪"), (Step(named), (string)Node(named, 0, 1)!["heroName"]!));
        Fight(2);
        Fight(3);
        for (var step = 4; step <= 20; step++)
        {
            if (step is 6 or 8 or 10 or 13 or 15 or 17 or 18)
            {
                var quest = Ids(_client.Post("/user/data?half=0&part=1&mission=0"), MainQuests, Replace);
                if (quest != "")
                {
                    Fight(step);
                    Assert.Equal(step + 1, Step(_client.Post($"/quest/result?qid={quest}&res=1&bt=1&wn=1")));
                    continue;
                }
            }
            if (step == 12)
                Assert.NotEmpty(Node(_client.Post("/tutorial?tid=12"), Cards, Append)!.AsArray());
            Assert.Equal(step == 20 ? 257 : step + 1, Step(_client.Post($"/tutorial?tid={step}&s=0")));
        }
        Assert.Equal(1201, _client.Result("/tutorial?tid=21&s=0"));
    }

    [Fact]
    public void An_account_moves_to_another_device_with_its_password()
    {
        var account = (string)_client.Post("/user/get_account")["account"]!;
        Assert.Equal(0, _client.Result("/user/set_password", ("pass", "secret")));
        Assert.DoesNotContain("secret", Encoding.Latin1.GetString(File.ReadAllBytes(Path.Combine(_folder, "players.db-wal"))));
        using var other = new WireClient(_server, "other");
        int Take(string id, string pass) => other.Result("/user/takeover", ("uuid", "other"), ("account", id), ("pass", pass));

        Assert.Equal(114, Take("NOBODY", "secret"));
        Assert.Equal(112, Take(account, "guess"));
        Assert.Equal(0, Take(account, "secret"));
        Assert.Equal(113, Take(account, "secret"));
        Assert.Equal(1, _client.Result("/user/all_data"));
        Assert.Equal(1, (int)other.LogIn()["login"]!["uid"]!);
    }

    [Fact]
    public void The_contents_host_lists_every_bundle_with_its_hash()
    {
        var root = (string)_client.LogIn()["ctroot"]!;
        var list = _client.Get(root + "Bdl21_And/files.json?cnt=1");
        var files = JsonNode.Parse(list)!["files"]!.AsObject();
        Assert.Equal(CalcSHA1.CheckData(list), (string)JsonNode.Parse(_client.Get(root + "Bdl21_And/sum2.json"))!["files"]!);

        foreach (var (folder, names) in files)
            foreach (var (name, entry) in names!.AsObject())
            {
                var bundle = _client.Get($"{root}Bdl21_And/{folder}/{name}");
                Assert.Equal(((string)entry![0]!, (int)entry[1]!), (CalcSHA1.CheckData(bundle), bundle.Length));
                Assert.Equal(Path.GetFileNameWithoutExtension(name), BundleFile.Read(bundle)!.Name);
            }
        var picture = ServerProvider.DecodeRotData(_client.Get(root + "Resource/Card/cha_2d_card_07015.scr"))!;
        Assert.Equal("\x89PNG", Encoding.Latin1.GetString(picture, 0, 4));
        Assert.Equal("IEND", Encoding.Latin1.GetString(picture, picture.Length - 8, 4));
        Assert.Throws<HttpRequestException>(() => _client.Get(root + "Bdl21_And/Tips/%2e%2e/%2e%2e/players.db"));
    }

    [Fact]
    public void Faults_come_as_the_script_says()
    {
        _server.Faults.Add("/tmp", new() { Result = 5, Text = "維護中", Url = "web/info" });
        _server.Faults.Add("/tmp", new() { Damage = true });
        Assert.Equal("維護中", (string)_client.Post("/tmp")["text"]!);
        Assert.ThrowsAny<System.Text.Json.JsonException>(() => _client.Post("/tmp"));
        Assert.Equal(0, _client.Result("/tmp"));
    }

    void SkipTutorial()
    {
        _client.Post("/tutorial/skip");
        _client.Post("/tutorial?tid=20&s=0");
    }

    static JsonNode? Node(JsonNode answer, int type, int proc) =>
        answer["body"]!.AsArray().FirstOrDefault(node => (int)node!["type"]! == type && (int)node["proc"]! == proc)?["data"];

    static string Ids(JsonNode answer, int type, int proc) =>
        string.Join(',', Node(answer, type, proc)?.AsArray().Select(quest => (int)quest!["id"]!) ?? []);
}
