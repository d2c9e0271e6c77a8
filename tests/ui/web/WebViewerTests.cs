/*
 * Checks what the viewer does with the "game:" links of a page: change the scene, explain in a
 * system window why it can't, hand the command to the owner object, or refuse it. Tests write a
 * page with such links, open it, tap, and read the current scene, the window's message or what the
 * owner heard. The others cover pages that fail to load and the touch sound. Master data and local
 * settings that a command depends on must be set before the tap.
 */
namespace Veylorn.Tests;

/// <summary>
/// The names go to the base class as empty scenes; the scenes expected below are among them.
/// </summary>
public sealed class WebViewerTests() : PageTest("Friend", "Lottery", "MedalHuntShop", "Map", "UzuHome", "ExchangeShop")
{
    /// <summary>
    /// Artwork.Sounds is static and one test replaces it, so the value found at construction is
    /// kept here and put back in Dispose. Otherwise later tests would get the silent clips.
    /// </summary>
    readonly Func<string, AudioClip?> _sounds = Artwork.Sounds;

    public override void Dispose()
    {
        base.Dispose();
        Artwork.Sounds = _sounds;
    }

    /// <summary>
    /// The expected text is a scene name, a window's message, or empty when neither may appear, as
    /// for a copy without dialog or a link with no command before its question mark.
    /// </summary>
    [Theory]
    [InlineData("GoFriend", "Friend")]
    [InlineData("GoMedalHuntShop", "MedalHuntShop")]
    [InlineData("GoMopUpShop?type=3", "ExchangeShop")]
    [InlineData("GoRing?type=2", "Lottery")]
    [InlineData("GoGacha", "Lottery")]
    [InlineData("GoGacha?area=0&place=1&type=normal", "Lottery")]
    [InlineData("GoGacha?type=legend&gacha_id=3", "本轉蛋目前尚未開放。")]
    [InlineData("GoGacha?type=raid", "本轉蛋目前尚未開放。")]
    [InlineData("GoHornorShop", "目前無法前往討伐站商店。\n")]
    [InlineData("GoUzuHome", "深淵之渦尚未開放\n深淵之渦需要玩家RANK達到[c][00CD00]50[/c][-]才能遊玩")]
    [InlineData("GoRaidArea", "魔神襲來活動即將開放\n還請各位玩家稍候。")]
    [InlineData("GoSortie", "『絆之大出擊』達成以下條件，\n即可解放。\n\n・玩家Rank1以上")]
    [InlineData("CopyClipboard?text=%E6%98%9F&dialog=1", "已複製")]
    [InlineData("CopyClipboard?text=a&dialog=0", "")]
    [InlineData("?GoFriend", "")]
    public void A_command_leads_to_a_scene_or_says_why_not(string command, string expected)
    {
        Answers["/web/info"] = $"<a class=\"button\" href=\"game:{command.Replace("&", "&amp;")}\">前往</a>";
        Open("web/info");
        Stage.Tap("前往").Run(20);
        // Without a window this is empty and the current scene is compared instead: GoFriend opens
        // none and must end in "Friend".
        var window = World.Find<SystemWindow>() is { } open ? open.Object.Find("_message")!.Get<Label>()!.Text : "";
        Assert.Equal(expected, window == "" ? Scenes.Current : window);
    }

    /// <summary>
    /// Town 1 exists and is enabled, town 2 exists but stays closed, and town 3 is not in the data.
    /// The last two must both fall back to the area map.
    /// </summary>
    [Theory]
    [InlineData(1, SeqMap.MapType.Town)]
    [InlineData(2, SeqMap.MapType.Area)]
    [InlineData(3, SeqMap.MapType.Area)]
    public void A_town_that_is_still_closed_gives_way_to_its_area(int town, SeqMap.MapType shown)
    {
        DataManager.map.createAreaInfo((Dictionary<string, object?>)Json.Deserialize("""
            {"world":[],"place_bg":[],"chara_place":[],"route":[],"area":[{"areaId":7,"worldId":1,"name":"岸"}],"place":[{"areaId":7,"placeId":1,"name":"港"},{"areaId":7,"placeId":2,"name":"塔"}]}
            """)!);
        LocalSettings.Set("ForceJumpV4", 1);
        var area = DataManager.map.getAreaInfo(7)!;
        (area.enable, area.getPlace(1)!.enable) = (true, true);
        Answers["/web/info"] = $"<a class=\"button\" href=\"game:GoSpecifiedAreaOrMap?area=7&amp;place={town}\">前往</a>";
        Open("web/info");
        Stage.Tap("前往").WaitUntil(() => Scenes.Current == "Map");
        Assert.Equal((shown, 7), (SeqMap._currentMapType, SeqMap._currentAreaID));
    }

    [Fact]
    public void Only_the_games_own_pages_give_orders()
    {
        // A second server plays the foreign site. It is addressed as localhost because cookies are
        // kept apart by host name, not by port.
        using var other = new ScriptedServer(_ => "<a class='button' href='game:CloseWebViewer'>離開</a><a class='button' href='game:GoFriend'>詐騙</a>");
        var viewer = WebViewer.CreateWebViewInstance(new(0, 0, 960, 640), other.Address.Replace("127.0.0.1", "localhost"), null)!.Get<WebViewer>()!;
        Stage.Tap("離開");
        // Closing is the one order taken from a foreign page here; the session cookie must not be
        // sent to it, and GoFriend is refused with an exception from the tap.
        Assert.True(viewer.IsRequestClose());
        Assert.DoesNotContain("Cookie", other.Calls[0].Headers.Where(header => header.Value.Contains("aa")).Select(header => header.Key));
        Assert.Contains("may not say \"GoFriend\"", Assert.Throws<StageException>(() => Stage.Tap("詐騙")).Message);
    }

    [Fact]
    public void A_page_that_does_not_come_can_be_asked_for_again()
    {
        // The server is disposed as soon as its address has been taken, so nothing answers there
        // any more.
        using (var gone = new ScriptedServer(_ => ""))
            ServerProvider.ServerHost = gone.Address;
        // Open waits for _finishLoad, so the flag must also be set when loading fails.
        var viewer = Open("web/info");
        Assert.StartsWith("[c][D61900]與伺服器通訊失敗[/c][-]\n\n確認電波訊號", Stage.TextOf("_message"));
        Assert.Null(WebViewer.FindWebViewInstance(null, visibleOnly: true));
        // Still true from the failed load; without clearing it the wait below would end at once
        // and prove nothing.
        viewer._finishLoad = false;
        Stage.Tap("重試").WaitUntil(() => viewer._finishLoad, Patience);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_link_is_heard_but_not_a_page_that_comes_anew(bool isLink)
    {
        // Gives every path a silent clip, so a sound source can exist and be looked for by name.
        Artwork.Sounds = static path => AudioClip.Silence(Path.GetFileName(path));
        var viewer = Open("web/info");
        Stage.Run(30);
        if (isLink)
            viewer.UpdateURL(DataAccessor.getWebURL("web/info"));
        else
            viewer.Reload();
        Assert.Equal(isLink, SoundManager.GetSePlayer().GetSESource("SE_TOUCH") is not null);
    }

    [Fact]
    public void The_owner_hears_what_it_must_carry_out()
    {
        Answers["/web/info"] = "<a class='button' href='game:Token?id=1&amp;text=a%26b'>代幣</a><a class='button' href='game:Exchange?id=1&amp;text=%E8%A6%81%E5%97%8E&amp;x'>交換</a><a class='button' href='game:Nonsense'>胡說</a>";
        var owner = new SceneObject("Owner").Add<Owner>();
        Open("web/info", owner.Object);
        Stage.Tap("代幣").Tap("交換").Tap("胡說");
        // Token arrives undecoded, so "%26" is kept. Exchange arrives as two strings, the query
        // without its text and the decoded text, and the bare "x" survives. Nonsense is not passed
        // on, although the owner has a method for it.
        Assert.Equal(["id=1&text=a%26b", "id=1&x", "要嗎"], owner.Heard);
    }

    /// <summary>
    /// The data holds a single town. If it is town 0 that town is shown; if it is town 1 there is
    /// no town 0, and the id becomes -1.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, -1)]
    public void A_page_leads_to_the_event_quests_of_the_first_map_from_the_fourth_too(int town, int shown)
    {
        DataManager.map.createAreaInfo((Dictionary<string, object?>)Json.Deserialize($$"""
            {"world":[],"place_bg":[],"chara_place":[],"route":[],"area":[{"areaId":1,"worldId":1}],"place":[{"areaId":1,"placeId":{{town}}}]}
            """)!);
        var area = DataManager.map.getAreaInfo(1)!;
        area.enable = area.getPlace(town)!.enable = true;
        LocalSettings.Set("ForceJumpV4", 1);
        SequenceManager.SetPrefsSequenceMap(2);
        Answers["/web/info"] = """<a class="button" href="game:GoSPQuest">前往</a>""";
        Open("web/info");
        // Accepts any scene whose name ends in "Map", so a wrong map is named by the assertion
        // below instead of the wait running out.
        Stage.Tap("前往").WaitUntil(() => Scenes.Current.EndsWith("Map", StringComparison.Ordinal));
        Assert.Equal(("Map", 1, shown), (Scenes.Current, SeqMap._currentAreaID, SeqMap._currentTownID));
    }

    /// <summary>
    /// These methods are reached by name from the page's commands. WebViewNonsense is there to show
    /// that a matching method alone is not enough.
    /// </summary>
    sealed class Owner : Component
    {
        public readonly List<string> Heard = [];
        void WebViewToken(string param) => Heard.Add(param);
        void WebViewNonsense(string param) => Heard.Add(param);
        void CheckWebRequest(string[] request) => Heard.AddRange(request);
    }
}
