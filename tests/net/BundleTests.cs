using Veylorn;

namespace Veylorn.Tests;

/// <summary>Assets from a server that has these bundles. Whatever it does, whoever waits gets something.</summary>
public class BundleTests : NetTest
{
    const string Folder = "Bundle/Tips";

    readonly Dictionary<string, byte[]> _bundles = new()
    {
        ["Tips/a"] = Text("a", "from the server"),
        ["Tips/wrong"] = Text("other", ""),
        ["Tips/broken"] = [.. Enumerable.Repeat((byte)7, 20)],
        ["Tips/lost"] = [],
        ["Tips/quiet"] = [],
        ["Card_Material/b_mat"] = new BundleFile("b_mat", BundleAsset.Material, """<material shader="Glass" _Speed="0.5 2"/>"""u8.ToArray()).ToBytes(),
    };

    public BundleTests()
    {
        Script = call => call.Name switch
        {
            "/session/login" => $$"""{"res":0,"login":{"sid":"bb"},"ctroot":"{{Server.Address}}/"}""",
            "/Bdl21_And/files.json" => Json.Serialize(new Dictionary<string, object?>
            {
                ["res"] = 0,
                ["files"] = _bundles.GroupBy(file => Path.GetDirectoryName(file.Key)!).ToDictionary(folder => folder.Key, folder => (object?)folder
                    .ToDictionary(file => Path.GetFileName(file.Key) + ".bdl", file => (object?)CalcSHA1.CheckData(file.Value))),
            }),
            var path => _bundles.GetValueOrDefault(path["/Bdl21_And/".Length..^AssetBundleManager.BundleExt.Length]) is { Length: > 0 } file
                ? new ScriptedServer.Reply(file) : new ScriptedServer.Reply([], Status: "404 Not Found"),
        };
    }

    static AssetBundleManager Assets => AssetBundleManager.Get();

    static byte[] Text(string name, string text) => BundleFile.OfText(name, text).ToBytes();

    static string PathOf(string name) => BundleFolder.PathOf("Tips", name + ".bdl")!;

    void Login()
    {
        var login = Run(Provider.login(answer => Provider.checkLogin(answer), processError: true));
        WaitUntil(() => login.IsDone);
        DP_RESULT? list = null;
        DataManager.accessor.getMasterFileList(result => list = result, ErrorRetry.Never);
        WaitUntil(() => list == DP_RESULT.OK);
    }

    int Downloads(string name) => Server.Calls.Count(call => call.Name.EndsWith($"/{name}.bdl", StringComparison.Ordinal));

    object? Load(string name)
    {
        object? asset = null;
        Assets.LoadRequest(typeof(string), Folder, name, AssetBundleManager.ePriority.Normal, (_, info) => asset = info.assetObject);
        WaitUntil(() => !Assets.isLoadRequestFile() || Window != "");
        return asset;
    }

    [Fact]
    public void A_bundle_is_fetched_once_and_again_when_the_file_is_damaged()
    {
        Login();
        var order = new List<object?>();
        foreach (var number in new[] { 1, 2 })
            Assets.LoadRequest(typeof(string), Folder, "a", AssetBundleManager.ePriority.Low, (option, _) => order.Add(option), number);
        Assert.Equal("from the server", Load("a"));
        Assert.Equal([1, 2], order);
        Assert.Equal("from the server", Assets.GetObject<string>("a"));
        Assert.Null(Assets.GetObject<string>("a", "Bundle/Other"));
        Assert.Null(Assets.GetObject<Texture>("a"));

        Assets.ReleaseObject(typeof(string), "a");
        Assert.Null(Assets.GetObject<string>("a"));
        Assert.Equal("from the server", Assets.GetObjectImmediate<string>("a", Folder));
        Assets.ReleaseObject(typeof(string), "a");
        File.WriteAllBytes(PathOf("a"), Text("a", "damaged"));
        Assert.Null(Assets.GetObjectImmediate<string>("a", Folder));
        Assert.Equal(1, Downloads("a"));
        Assert.Equal("from the server", Load("a"));
        Assert.Equal(2, Downloads("a"));
        Assert.Empty(Errors);
    }

    /// <param name="downloads">Before the player is asked, and in all.</param>
    [Theory]
    [InlineData("unlisted", 0, 0, 0)]
    [InlineData("../../x", 0, 0, 0)]
    [InlineData("wrong", 1, 3, 4)]
    [InlineData("broken", 1, 3, 4)]
    [InlineData("lost", 3, 1, 4)]
    public void What_the_server_cannot_deliver_ends_with_something_plain(string name, int questions, int downloads, int all)
    {
        Login();
        var asset = Load(name);
        Assert.Equal(downloads, Downloads(name));
        for (var i = 0; i < questions; i++)
        {
            Assert.Null(asset);
            Assert.Matches(@"(?s)資料下載失敗。.*\n\(Err:-[0-9]+\)\|重試$", Window);
            Press(ok: true);
            WaitUntil(() => !Assets.isLoadRequestFile() || Window != "");
        }
        Assert.Equal("", Assets.GetObject<string>(name, Folder));
        Assert.Equal(all, Downloads(name));
        Assert.Contains(Errors, error => error.Contains($"\"{Folder}/{name}\""));
    }

    [Fact]
    public void One_question_stands_for_all_that_failed()
    {
        Login();
        var bundles = Script;
        Script = call => call.Name.EndsWith(".bdl", StringComparison.Ordinal) ? new([], Status: "503 Busy") : bundles(call);
        Assets.LoadRequest(typeof(string), Folder, "quiet", ignoreErr: true);
        WaitUntil(() => !Assets.isLoadRequestFile());
        Assert.Equal("", Assets.GetObject<string>("quiet"));
        Assets.LoadRequest(typeof(string), Folder, "a");
        Assets.DownloadRequest(typeof(string), Folder, "wrong");
        WaitUntil(() => Window != "" && Downloads("a") + Downloads("wrong") == 2);
        Script = bundles;
        Press(ok: true);
        WaitUntil(() => !Assets.isLoadRequestFile());
        Assert.Equal("", Window);
        Assert.Equal("from the server", Assets.GetObject<string>("a"));
        Assert.True(File.Exists(PathOf("wrong")));
    }

    [Fact]
    public void Background_requests_leave_room_and_the_newest_comes_first()
    {
        foreach (var number in Enumerable.Range(1, 5))
            _bundles[$"Tips/{number}"] = Text($"{number}", "");
        Login();
        var bundles = Script;
        using var gate = new ManualResetEventSlim();
        Script = call =>
        {
            if (call.Name.EndsWith(".bdl", StringComparison.Ordinal))
                gate.Wait();
            return bundles(call);
        };
        foreach (var number in Enumerable.Range(1, 5))
            Assets.LoadRequest(typeof(string), Folder, $"{number}", AssetBundleManager.ePriority.Low);
        WaitUntil(() => Downloads("5") + Downloads("4") + Downloads("3") == 3);
        Assets.LoadRequest(typeof(string), Folder, "a");
        WaitUntil(() => Downloads("a") == 1);
        Assert.Equal(0, Downloads("1") + Downloads("2"));
        Assert.Equal(6, Assets.GetLoadRequestNum());
        gate.Set();
        WaitUntil(() => !Assets.isLoadRequestFile());
        Assert.Equal(1, Downloads("1"));
    }

    [Fact]
    public void A_scene_takes_its_assets_with_it()
    {
        Login();
        Assets.LoadRequest(typeof(string), Folder, "a", isStatic: true);
        WaitUntil(() => !Assets.isLoadRequestFile());
        Load("old");
        var builder = Scenes.Builder;
        Scenes.Builder = name =>
        {
            var scene = SceneObject.Detached(name);
            scene.Add<NewScene>();
            return scene;
        };
        var change = Scenes.Load("next");
        WaitUntil(() => change.IsOver && !Assets.isLoadRequestFile());
        Scenes.Builder = builder;
        Assert.Equal(("from the server", null, ""), (Assets.GetObject<string>("a"), Assets.GetObject<string>("old"), Assets.GetObject<string>("wanted")));
        Assets.ReleaseStaticWithIgnoreList([Folder + "/a"]);
        Assert.True(Assets.IsAssetInMemory(typeof(string), "a"));
        Assets.ReleaseAll(force: true, bGC: false);
        Assert.False(Assets.IsAssetInMemory(typeof(string), "a"));
    }

    [Fact]
    public void A_card_shows_its_material_where_the_server_has_one()
    {
        Login();
        var widget = new SceneObject("card").Add<Picture>();
        var card = new CardResource();
        Assert.False(card.SetOrLoad(widget, "b"));
        WaitUntil(() => !Assets.isLoadRequestFile());
        Assert.True(card.SetOrLoad(widget, "b"));
        Assert.Equal(("Glass", 0.5f), (widget.Material?.Shader, widget.Material!.GetFloat("_Speed")));

        // Nobody has asked for this one before.
        var showing = Run(card.Load(widget, "plain", immediate: false));
        WaitUntil(() => showing.IsDone);
        Assert.Equal((null, "plain"), (widget.Material, widget.Texture?.Name));
    }

    sealed class NewScene : Component
    {
        protected override void OnCreate() => Assets.LoadRequest(typeof(string), Folder, "wanted");
    }
}
