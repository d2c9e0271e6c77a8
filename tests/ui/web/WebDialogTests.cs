/*
 * Drives web pages inside a dialog, a caution window and an area of a screen, the way a player
 * would: by tapping, pressing the back key and reading what the stage shows. A test first puts the
 * pages and replies it needs into Answers, then opens its window, acts, and waits with
 * Stage.WaitUntil, because pages arrive only after some time. The dialog's callbacks write into
 * _said, so both the number and the order of reports can be checked. Requests are read back from
 * Server.Calls.
 */
namespace Veylorn.Tests;

/// <summary>
/// "Lottery" goes to the base class as an empty scene, because the test of ExchangeGacha ends by
/// going there.
/// </summary>
public sealed class WebDialogTests() : PageTest("Lottery")
{
    /// <summary>
    /// xUnit builds a new instance for each test case, so the list starts empty every time.
    /// </summary>
    readonly List<string> _said = [];

    /// <summary>
    /// The pattern in the wait is false while no WebView exists, so the method can't return before
    /// the view has been made and has finished loading.
    /// </summary>
    PanelWebDialog OpenDialog(string path)
    {
        var dialog = PanelWebDialog.Create("Panel_Web")!;
        dialog.SetWebViewDialog(_ => _said.Add("closed"), () => _said.Add("gone"), "標題", DataAccessor.getWebURL(path), null, false);
        Stage.WaitUntil(() => World.Find<WebView>() is { IsLoading: false }, Patience);
        return dialog;
    }

    [Fact]
    public void The_back_key_turns_back_pages_and_then_closes()
    {
        Answers["/web/first"] = "<p>第一頁</p><a class='button' href='second'>下一頁</a>";
        Answers["/web/second"] = "<p>第二頁</p>";
        var dialog = OpenDialog("web/first");
        Stage.Tap("下一頁").WaitUntil(() => Stage.Sees("返回"), Patience);
        // The first press is used up by the page history, so the dialog must still be open and
        // silent afterwards. With no page left to go back to, the next press reaches the dialog
        // itself.
        Stage.PressBack().WaitUntil(() => Stage.Sees("第一頁") && !Stage.Sees("返回"), Patience);
        Assert.Empty(_said);
        Stage.PressBack();
        // Dismissing straight after the back key must not report twice: the list at the end holds
        // "closed" once, followed by "gone".
        dialog.Dismiss(destroy: true);
        // The page has to be out of sight at once, while the dialog object may live on until the
        // wait below ends.
        Assert.False(Stage.Sees("第一頁"));
        Stage.WaitUntil(() => !dialog, Patience);
        Assert.Equal(["closed", "gone"], _said);
    }

    [Theory]
    [InlineData(1280, 800)]
    [InlineData(900, 600)]
    public void It_can_be_closed_in_a_window_that_has_changed_its_shape(int width, int height)
    {
        Answers["/web/first"] = "<p>第一頁</p>";
        Screen.Resize(1280, 720);
        OpenDialog("web/first");
        Screen.Resize(width, height);
        Stage.Run(2);
        // The background's clip must follow the new width of the UI root to within one unit.
        Assert.Equal(UiRoot.Current!.Size.X, World.Find("_Panel_BG")!.Get<Panel>()!.Clip.Size.X, 1f);
        Stage.Tap("_closeButton");
        // Read directly after the tap, when "closed" has been reported but "gone" has not yet.
        Assert.Equal(["closed"], _said);
    }

    [Fact]
    public void A_page_opened_without_a_title_names_itself()
    {
        Answers["/web/first"] = "<title>交換所</title><p>商品</p>";
        // The title passed in is empty, so the label can get its text only from the page's title
        // element.
        PanelWebDialog.Create()!.SetWebViewDialog((Action<bool>?)null, "", DataAccessor.getWebURL("web/first"), null, false);
        Stage.WaitUntil(() => Stage.Sees("商品") && Stage.TextOf("_titleLabel") == "交換所", Patience);
    }

    [Fact]
    public void A_page_that_wants_to_close_says_so_until_somebody_listens()
    {
        Answers["/web/first"] = "<a class='button' href='game:CloseWebViewer'>離開</a>";
        var dialog = OpenDialog("web/first");
        Stage.Tap("離開").Run(2);
        // The callback here doesn't dismiss the dialog, so the request to close stays open and is
        // reported again: more than one entry after a short run.
        Assert.True(_said.Count > 1);
        // Without destroy the dialog only turns inactive, and the same object is set up again
        // below.
        dialog.Dismiss(destroy: false);
        Stage.WaitUntil(() => !dialog.Object.Active, Patience);
        // No answer is written for this address. The text waited for belongs to /web/info, which
        // the PageTest constructor provides.
        dialog.SetWebViewDialog((Action<bool>?)null, "", DataAccessor.getWebURL("xxx.xxx"), null, false);
        Stage.WaitUntil(() => Stage.Sees("消息"), Patience);
    }

    [Theory]
    [InlineData("type=item&shop_id=4&page=2", 0, "道具已經送到禮物箱囉。", "/web/exchange/shop2?page=2")]
    [InlineData("type=card&shop_id=2", 0, "卡片已經送到禮物箱囉。", "/web/casino/shop")]
    [InlineData("type=card", 2704, "[c][D61900]連線失敗[/c][-]\n請稍候再試\n(Err:2704)", "/web/exchange/shop1")]
    public void An_exchange_is_asked_done_and_told(string query, int result, string told, string next)
    {
        // Ampersands must be escaped inside an HTML attribute. The text parameter is
        // percent-encoded UTF-8 for 要嗎, the question expected after the tap.
        Answers["/web/shop"] = $"<a class='button' href='game:Exchange?{query.Replace("&", "&amp;")}&amp;text=%E8%A6%81%E5%97%8E'>交換</a>";
        Answers["/exchange"] = $$"""{"res":{{result}}}""";
        Answers[next] = "<p>商店</p>";
        OpenDialog("web/shop");
        Stage.Tap("交換").WaitUntil(() => Stage.Sees("要嗎"), Patience);
        // The page stays visible behind the question.
        Assert.NotNull(WebViewer.FindWebViewInstance(null, visibleOnly: true));
        Stage.Tap("是").WaitUntil(() => Stage.Sees(told), Patience).Tap("OK").WaitUntil(() => Stage.Sees("商店"), Patience);
        // The query must arrive unchanged and be followed by at least one more parameter, hence
        // the closing "&".
        Assert.Contains(Server.Calls, call => call.Path.StartsWith("/exchange?" + query + "&", StringComparison.Ordinal));
        // After OK the last request is for the shop that fits the query: type=item with shop_id=4
        // and page=2 leads to shop2?page=2, while a card without shop_id leads to shop1, even
        // after an error.
        Assert.Equal(next, Server.Calls[^1].Path);
    }

    [Fact]
    public void A_character_costs_one_of_the_bonus()
    {
        DataManager.chara.FromJSONDictionary((Dictionary<string, object?>)Json.Deserialize("""{"charainfo":[{"cid":101,"name":"璃音"}]}""")!);
        Answers["/web/shop"] = "<a class='button' href='game:ExchangeGacha?cid=101&amp;num=1'>交換</a>";
        Answers["/gacha/exchange"] = """{"res":607}""";
        OpenDialog("web/shop");
        Stage.Tap("交換").WaitUntil(() => Stage.Sees("確定"), Patience);
        // The link asks for num=1, so the message counts from 1 down to 0.
        Assert.Contains("（交換Bonus：1⇒0)", Stage.TextOf("_txtMessage"));
        // Cancelling first shows that the page can still be used and asks again. Result 607 then
        // brings the message, and its OK leads to the Lottery scene.
        Stage.Tap("取消").Tap("交換").Tap("確定").WaitUntil(() => Stage.Sees("本轉蛋已經結束。\n再次進行讀取。"), Patience).Tap("OK")
            .WaitUntil(() => Scenes.Current == "Lottery", Patience);
    }

    [Fact]
    public void A_warning_can_be_accepted_once_its_page_was_read()
    {
        Answers["/web/support/article"] = "<p>規範</p>";
        var dialog = Resources.Instantiate<CautionDialog>("2D/Prefab/Common/Ver3/CautionDialog", Stage.Root)!;
        dialog.BringIn(() => _said.Add("ok"), null, "標題", "內文");
        Stage.Tap("同意");
        Assert.Empty(_said);
        Stage.Tap("閱讀使用規範").WaitUntil(() => Stage.Sees("規範"), Patience);
        // Called directly while the page is still open: having opened it is not enough, it must be
        // closed before consent counts.
        dialog.OnTapOk();
        Assert.Empty(_said);
        // Once accepted, the link to the rules no longer opens a page, which the last assertion
        // checks along with the single "ok".
        Stage.Tap("_closeButton").WaitUntil(() => !dialog.IsWebOpen(), Patience).Tap("同意").Tap("閱讀使用規範");
        Assert.Equal(("ok", false), (_said.Single(), dialog.IsWebOpen()));
    }

    [Fact]
    public void A_part_of_a_screen_keeps_its_page()
    {
        Answers["/web/area"] = "<a class='button' href='game:Gacha?id=1'>召喚</a>";
        var screen = new SceneObject("Screen", Stage.Root);
        var frame = screen.Add<Widget>();
        frame.SetSize(600, 400);
        var area = Resources.Instantiate<CommonWebArea>("2D/Prefab/Common/Ver3/CommonWebArea", screen)!;
        var owner = area.Add<Owner>();
        area.Initialize(null, frame, null);
        Assert.Null(area.GetWebViewer());

        // The first call loads the page, the second has the same address without force and keeps
        // it, and the third is forced to load again. That makes two requests for three calls.
        foreach (var force in new[] { false, false, true })
        {
            area.BringIn(DataAccessor.getWebURL("web/area"), force);
            Stage.WaitUntil(() => World.Find<WebView>() is { IsLoading: false }, Patience);
        }
        Assert.Equal(2, Server.Calls.Length);
        var page = World.Find<WebView>()!.Object.Find("_frame")!.Get<Widget>()!;
        Assert.Equal((600, 400), (page.Width, page.Height));

        Stage.Tap("召喚");
        Assert.Equal("id=1", owner.Drawn);
        area.SetWebViewVisible(false);
        Assert.Null(WebViewer.FindWebViewInstance(null, visibleOnly: true));
    }

    /// <summary>
    /// Sits on the same object as the web area. Nothing here calls WebViewGacha: the page's Gacha
    /// command reaches it by name, with the text after the question mark, so renaming it would
    /// break the test.
    /// </summary>
    sealed class Owner : Component
    {
        public string Drawn = "";
        void WebViewGacha(string param) => Drawn = param;
    }
}
