/*
 * Downloads bundles, loads assets and pictures and fetches the file list, with a scripted server
 * that also plays the host of the files. Serve answers from _content, _listed and _status at the
 * moment of each request, so a test changes what the server says by setting these fields between
 * two steps. Tests that need Serve log in first, because the login's answer carries the address
 * under which the client looks for files. Play runs a routine to its end, and Download uses it to
 * hand back the result of one file.
 */
namespace Veylorn.Tests;

public class BundleTests : NetTest
{
    byte[] _content = "a bundle"u8.ToArray();
    string _listed = "", _status = "200 OK";
    DP_RESULT? _result;

    /// <summary>
    /// The ctroot in the login's answer points back to this same server; without it the requests
    /// for the list and the bundles would not arrive here.
    /// </summary>
    ScriptedServer.Reply Serve(ScriptedServer.Call call) => call.Name switch
    {
        "/session/login" => $$"""{"res":0,"login":{"sid":"bb"},"ctroot":"{{Server.Address}}/"}""",
        "/Bdl21_And/files.json" => $$"""{"res":0, "files": {"Voice": {"a.bdl": ["{{_listed}}", 8] } } }""",
        "/Bdl21_And/Voice/lost.bdl" => new ScriptedServer.Reply([], Status: "404 Not Found"),
        _ => new(_content, Status: _status),
    };

    void Play(IEnumerator steps)
    {
        var routine = Run(steps);
        WaitUntil(() => routine.IsDone);
    }

    /// <summary>
    /// The handle is released only after the routine has ended, and the result is what the callback
    /// left in _result.
    /// </summary>
    DP_RESULT? Download(string dir, string name)
    {
        var handle = Provider.requestDownloadBundle(new(dir, name));
        Play(Provider.downloadFile2(result => _result = result, handle, 0));
        Provider.releaseDownload2(handle);
        return _result;
    }

    /// <summary>The hash that the client knows, the one that the server lists now, and what comes of it.</summary>
    [Theory]
    [InlineData("Voice", "a.bdl", true, true, DP_RESULT.OK)]
    [InlineData("Voice", "a.bdl", false, true, DP_RESULT.OK)]
    [InlineData("Voice", "a.bdl", false, false, DP_RESULT.ERR_WRONG_FILEHASH)]
    [InlineData("Voice", "unlisted.bdl", true, true, DP_RESULT.OK)]
    [InlineData("Voice", "lost.bdl", true, true, DP_RESULT.ERR_NOT_FOUND)]
    [InlineData("Voice", "../../a.bdl", true, true, DP_RESULT.ERR_ARG_MISMATCH)]
    [InlineData("/etc", "a.bdl", true, true, DP_RESULT.ERR_ARG_MISMATCH)]
    [InlineData("C:", "a.bdl", true, true, DP_RESULT.ERR_ARG_MISMATCH)]
    [InlineData("Full", "a.bdl", true, true, DP_RESULT.ERR_STORAGE_SHORTAGE)]
    public void Only_a_sound_bundle_is_saved(string dir, string name, bool isKnown, bool isListed, DP_RESULT expected)
    {
        Script = Serve;
        Play(Provider.login(answer => Provider.checkLogin(answer), processError: true));
        // A file where the folder should be is as good as a full disk.
        Directory.CreateDirectory(FileLoader.GetDocumentsPath() + "/Bundle");
        File.WriteAllText(FileLoader.GetDocumentsPath() + "/Bundle/Full", "");
        var digest = CalcSHA1.CheckData(_content);
        // The client first stores a list with either the right hash or "old"; afterwards the
        // server's list is changed. With "old" known and the right hash listed now, the download
        // still succeeds. With "old" known and "other" listed, no list vouches for the content and
        // the result is ERR_WRONG_FILEHASH.
        _listed = isKnown ? digest : "old";
        DataManager.gameinfo.version = new();
        Play(Provider.getDeliverList((list, hash) => DataManager.file.processServerBundleFileList(list, hash), ErrorRetry.Never));

        _listed = isListed ? digest : "other";
        Assert.Equal(expected, Download(dir, name));
        // For "../../a.bdl" this path leads out of the Bundle folder, so a file written outside it
        // would be noticed as well.
        Assert.Equal(expected == DP_RESULT.OK, File.Exists($"{FileLoader.GetDocumentsPath()}/Bundle/{dir}/{name}"));
    }

    /// <summary>How the server answers each download, how often the player is asked, and what comes in the end.</summary>
    [Theory]
    [InlineData("200 OK", true, 0, "hello")]
    [InlineData("503 Service Unavailable", true, 5, "hello")]
    [InlineData("404 Not Found", true, 3, "")]
    [InlineData("200 OK", false, 1, "")]
    public void Whoever_asks_for_an_asset_gets_an_end(string status, bool isBundle, int questions, string expected)
    {
        // Without this the content stays plain text: its hash agrees with the list, but it cannot
        // be read as a bundle, so the player is asked once and the asset comes out empty.
        if (isBundle)
            _content = BundleFile.OfText("a", "hello").ToBytes();
        (_status, _listed) = (status, CalcSHA1.CheckData(_content));
        Script = Serve;
        Play(Provider.login(answer => Provider.checkLogin(answer), processError: true));
        DataManager.gameinfo.version = new();

        var assets = AssetBundleManager.Get();
        var texts = new List<object>();
        // Each request adds one entry to texts when it is answered, even if the asset is empty.
        void Ask() => assets.LoadRequest(typeof(string), "Bundle/Voice", "a", AssetBundleManager.ePriority.Normal, (_, asset) => texts.Add(asset.assetObject));
        Ask();
        for (var i = 1; i <= questions; i++)
        {
            WaitUntil(() => Window != "");
            // Asking again while the window is open joins the load under way: one request stays
            // pending, yet this asker must get an answer too.
            Ask();
            Assert.Equal(1, assets.GetLoadRequestNum());
            if (i == 5)
                _status = "200 OK";
            // The status is changed before the press, because the press sets off the next try.
            // With 503 the fifth retry therefore succeeds, whereas with 404 the load ends empty
            // after three questions.
            Press(ok: true);
        }
        WaitUntil(() => texts.Count > 0);
        // One answer for the first request and one for each question, so five questions make six
        // times "hello".
        Assert.Equal(Enumerable.Repeat(expected, questions + 1), texts);
        // A single release is enough to take the asset out of memory, however many have asked for
        // it.
        assets.ReleaseObject(assets.GetAssetInfo(typeof(string), "a")!);
        Assert.False(assets.IsAssetInMemory(typeof(string), "a"));
    }

    /// <summary>Two screens want the same, and one goes before it is there.</summary>
    [Fact]
    public void Who_waits_for_an_asset_gets_it_whatever_others_release()
    {
        var (assets, calls) = (AssetBundleManager.Get(), 0);
        assets.LoadRequest(typeof(string), "Bundle/Tips", "shared", AssetBundleManager.ePriority.Normal, (_, _) => calls++);
        for (var i = 0; i < 2; i++)
        {
            // First while it is queued, then while it is being loaded.
            assets.ReleaseObject(typeof(string), "Bundle/Tips", "shared", bGC: false);
            assets.ReleaseAll(force: true, bGC: false);
            // A frame moves the request on from the queue to loading, so the second round releases
            // it in that state.
            World.RunFrame();
        }
        WaitUntil(() => assets.GetLoadRequestNum() == 0);
        // One call means that the releases neither dropped the waiting request nor had it answered
        // twice.
        Assert.Equal(1, calls);
    }

    [Fact]
    public void A_card_picture_that_comes_late_leaves_the_newer_one()
    {
        var (widget, card, hasCome) = (new SceneObject("card").Add<Picture>(), new CardResource(), false);
        // SetOrLoad returns true once the picture is in place, so it is repeated until "new" has
        // been loaded.
        WaitUntil(() => card.SetOrLoad(widget, "new"));
        card.SetOrLoad(widget, "late", () => hasCome = true);
        // "new" is loaded already and is set at once, while "late" is still on its way.
        Assert.True(card.SetOrLoad(widget, "new"));
        WaitUntil(() => hasCome);
        // The load of "late" has ended by now, and it would show here if it set its picture
        // without looking at what the widget wants.
        Assert.Equal("new", widget.Texture!.Name);
    }

    [Fact]
    public void A_list_is_good_for_a_minute()
    {
        Script = Serve;
        var now = 1700000000;
        DataManager.Clock = new StoppedClock(now);
        Play(Provider.login(answer => Provider.checkLogin(answer), processError: true));
        DataManager.gameinfo.version = new();
        var results = new List<DP_RESULT>();
        void Load() => DataManager.accessor.getMasterFileList(results.Add, ErrorRetry.Never);
        // Two loads start without a wait in between: one fetches the list, and the other learns
        // that nothing has changed.
        Load();
        Load();
        WaitUntil(() => results.Count == 2);
        // Counted from the first load, the list still holds at 59 seconds and is fetched again at
        // 60.
        foreach (var later in new[] { 59, 60 })
        {
            DataManager.Clock = new StoppedClock(now + later);
            Load();
            WaitUntil(() => results.Count == (later == 59 ? 3 : 4));
        }
        Assert.Equal([DP_RESULT.OK, DP_RESULT.ERR_API_NOT_MODIFIED, DP_RESULT.ERR_API_NOT_MODIFIED, DP_RESULT.OK], results);

        // A routine that is stopped on the way leaves the road free.
        DataManager.file.needFilelistUpdate = true;
        Run(Provider.getDeliverList((_, _) => { }, ErrorRetry.Never)).Stop();
        Load();
        // Only the arrival of a fifth result counts; its value is not checked.
        WaitUntil(() => results.Count == 5);
    }
}
