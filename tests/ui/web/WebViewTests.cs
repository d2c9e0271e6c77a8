/*
 * Checks how the web view sets out HTML, scrolls, follows links, keeps its history and sends
 * forms. A test writes its pages into Answers, opens one with Open, acts through Stage or Input,
 * and then compares positions, visible texts or the requests in Server.Calls. Texts on a page can
 * be found in the world by their own wording, which is how their positions are measured. One
 * theory takes its pages from the server's own code and a sample world instead of writing them.
 */
using System.Text.RegularExpressions;
using Veylorn.Server;

namespace Veylorn.Tests;

public sealed class WebViewTests : PageTest
{
    /// <summary>
    /// Static, so the world is read from disk once and shared by the cases, and so that
    /// SamplePages, which must be static for MemberData, can use it.
    /// </summary>
    static readonly GameWorld Sample = new(Path.Combine(AppContext.BaseDirectory, "world"));

    /// <summary>
    /// Looked up anew at each use, since there is no view before a page has been opened.
    /// </summary>
    WebView View => World.Find<WebView>()!;

    /// <summary>
    /// Sorting gives the cases the same sequence in every run, whatever order the keys come in.
    /// </summary>
    public static TheoryData<string> SamplePages() => [.. Sample.Pages.Keys.Append("gacha").Order()];

    /// <summary>No text of the server's pages runs into another or over the edge, and no link of theirs leads nowhere.</summary>
    [Theory, MemberData(nameof(SamplePages))]
    public void A_page_is_set_clearly(string name)
    {
        // The server's code renders the page once beforehand; the result is then served as fixed
        // text, and its links are searched below.
        Answers["/web/" + name] = Pages.Get(new(), "web/" + name, new(Sample, 0, new(), 0, _ => default, Random.Shared));
        Open("web/" + name);

        var sheet = World.Find("_sheet")!.Get<Widget>()!;
        // Boxes are measured relative to the sheet, so the scroll position and the window size
        // don't matter.
        var texts = sheet.Object.GetAllBelow<Label>(inactive: false).Select(label => (label.Text, Box: Bounds.Of(label.Object, sheet.Object))).ToList();
        Assert.NotEmpty(texts);
        foreach (var (text, box) in texts)
        {
            // On the sheet y falls from the top, so the lower edge lies at -Height.
            Assert.True(box.Min.X >= 0 && box.Max.X <= sheet.Width && box.Min.Y >= -sheet.Height, $"\"{text}\" runs over the edge");
            // The comparison of boxes lets a label pass when it meets itself in the list.
            Assert.True(texts.TrueForAll(other => other.Box == box || !Overlap(other.Box, box)), $"Something lies over \"{text}\"");
        }
        // The group stops at a quote, question mark or hash, so href="/web/shop?page=2" yields
        // "shop". Such a name must be a page of the sample world or be known to the routes.
        foreach (var link in Regex.Matches(Answers["/web/" + name], "href=\"/web/([^\"?#]*)").Select(match => match.Groups[1].Value))
            Assert.True(Sample.Pages.ContainsKey(link) || new Routes().FindPage(link) is not null, $"There is no page \"{link}\"");
    }

    /// <summary>
    /// Measures the shared width and height: the smaller of the far edges minus the larger of the
    /// near ones. Both must exceed 1, so boxes that merely touch or round into each other don't
    /// count. Spans 0 to 10 and 9.5 to 20 share 0.5 and pass; 0 to 10 and 8 to 20 share 2 and
    /// overlap if the other axis does too.
    /// </summary>
    static bool Overlap(Bounds a, Bounds b) =>
        MathF.Min(a.Max.X, b.Max.X) - MathF.Max(a.Min.X, b.Min.X) > 1 && MathF.Min(a.Max.Y, b.Max.Y) - MathF.Max(a.Min.Y, b.Min.Y) > 1;

    /// <summary>What its screen has around it doesn't move either.</summary>
    [Fact]
    public void A_page_within_a_screen_keeps_its_place_when_the_window_changes_its_shape()
    {
        Answers["/web/first"] = "<p>第一頁</p>";
        Screen.Resize(1280, 720);
        Open("web/first");
        // Gives the page a fixed rectangle, unlike the full-screen one it was opened with.
        View.Place(left: 115, top: 140, right: 925, bottom: 640);
        var before = Place();
        Screen.Resize(1280, 800);
        Stage.Run(2);
        Assert.Equal(before, Place());

        // Measured relative to the UI root, and compared exactly: even a small shift fails.
        Bounds Place() => Bounds.Of(World.Find("_frame")!, UiRoot.Current!.Object);
    }

    /// <summary>
    /// One case makes the window taller after opening, the other makes it lower.
    /// </summary>
    [Theory]
    [InlineData(640, 710)]
    [InlineData(710, 640)]
    public void A_page_over_the_whole_window_begins_at_its_upper_edge_in_every_shape(int height, int later)
    {
        Answers["/web/first"] = string.Concat(Enumerable.Repeat("<p>很長的一頁</p>", 40));
        Show(height);
        Open("web/first");
        var before = Gap();
        Show(later);
        Stage.Run(2);
        Assert.Equal(before, Gap(), 0.5f);

        // Sets the root's height along with the window's, so the two stay equal in both shapes.
        static void Show(int height)
        {
            Screen.Resize(1136, height);
            UiRoot.Current!.ManualHeight = height;
        }

        // The distance from the frame's upper edge down to the sheet's. It must stay the same to
        // within half a unit; a sheet left behind by the resize would change it.
        float Gap() => Bounds.Of(World.Find("_frame")!, UiRoot.Current!.Object).Max.Y - Bounds.Of(World.Find("_sheet")!, UiRoot.Current.Object).Max.Y;
    }

    [Fact]
    public void Links_lead_on_and_back_to_where_the_player_was()
    {
        // The relative link resolves against /web/long to /web/next?a=1. The fragment is not sent
        // to a server, so the answer below is stored without "#here".
        Answers["/web/long"] = string.Concat(Enumerable.Repeat("<p>很長的一頁</p>", 40)) + "<p id=\"end\"><a href=\"next?a=1#here\">下一頁</a></p>";
        Answers["/web/next?a=1"] = string.Concat(Enumerable.Repeat("<p>第二頁</p>", 40)) + "<p id=\"here\">到了</p><p><a href=\"javascript:alert(1)\">不動</a></p>";
        // Opening at "#end" scrolls down to the link, which makes it reachable for a tap and gives
        // a place worth remembering.
        var viewer = Open("web/long#end");
        var place = World.Find("下一頁")!.Position;
        Stage.Tap("下一頁").WaitUntil(() => Stage.Sees("到了"), Patience);
        Assert.True(viewer._canGoBack);
        Assert.InRange(World.Find("到了")!.Position.Y, -1, 1);
        // A javascript link must not start a load.
        Stage.Tap("不動");
        Assert.False(View.IsLoading);
        viewer.Back();
        Stage.WaitUntil(() => Stage.Sees("下一頁"), Patience);
        // Going back must restore the exact scroll position, not just the page, and leave the
        // history empty.
        Assert.Equal((false, place.Y), (viewer._canGoBack, World.Find("下一頁")!.Position.Y));
        Assert.All(Server.Calls, call => Assert.Equal("sid=aa", call.Headers["Cookie"]));
    }

    [Fact]
    public void Two_quick_steps_back_pass_over_a_page()
    {
        Answers["/web/first"] = "<a href=\"second\">往二</a>";
        Answers["/web/second"] = "<a href=\"third\">往三</a>";
        Answers["/web/third"] = "<p>三</p>";
        var viewer = Open("web/first");
        Stage.Tap("往二").WaitUntil(() => Stage.Sees("往三"), Patience);
        Stage.Tap("往三").WaitUntil(() => Stage.Sees("三"), Patience);
        // Three steps are asked for without waiting, though the history holds only two pages. The
        // first two lead past the second page to the first, and the third finds nothing to go back
        // to.
        viewer.Back();
        viewer.Back();
        viewer.Back();
        Stage.WaitUntil(() => !View.IsLoading, Patience);
        Assert.Equal((true, false), (Stage.Sees("往二"), viewer._canGoBack));
    }

    /// <summary>
    /// Fields are sent in document order. The news box is tapped twice, so it ends unticked and is
    /// left out. With get the form body is empty, which leaves the trailing space in the expected
    /// text.
    /// </summary>
    [Theory]
    [InlineData("get", "GET /web/go?name=%E6%98%9F&size=2&kind=b&hidden=x ")]
    [InlineData("post", "POST /web/go name=%E6%98%9F&size=2&kind=b&hidden=x")]
    public void Forms_send_what_the_player_filled_in(string method, string request)
    {
        Answers["/web/form"] = $"""
            <form action="go" method="{method}"><input name="name">
            <select name="size"><option value="1">小</option><option value="2">大</option></select>
            <label><input type="radio" name="kind" value="a" checked>甲</label><label><input type="radio" name="kind" value="b">乙</label>
            <label><input type="checkbox" name="news">消息</label><input type="hidden" name="hidden" value="x"><button>送出</button></form>
            """;
        // This one answer must serve the get case too, although its path carries a query.
        Answers["/web/go"] = "<p>收到</p>";
        Open("web/form");
        Stage.Tap("Input").Type("星").Tap("大").Tap("乙").Tap("消息").Tap("消息").Tap("送出").WaitUntil(() => Stage.Sees("收到"), Patience);
        var call = Server.Calls[^1];
        Assert.Equal(request, $"{call.Method} {call.Path} {call.Form}");
    }

    [Fact]
    public void Enter_sends_the_form_and_leaving_the_field_does_not()
    {
        Answers["/web/form"] = "<form action=go><input name=name> <button type=button>清除</button> <button>送出</button></form><p>別處</p>";
        // Stored under the full query, so the reply comes only if the typed 星 (%E6%98%9F) is still
        // in the field when Enter sends it.
        Answers["/web/go?name=%E6%98%9F"] = "<p>收到</p>";
        Open("web/form");
        // Tapping elsewhere ends the typing, which must not count as Enter.
        Stage.Tap("Input").Type("星").Tap("別處").Run(2);
        Assert.False(View.IsLoading);
        Stage.Tap("Input").Press(EditKey.Submit).WaitUntil(() => Stage.Sees("收到"), Patience);
    }

    /// <summary>
    /// Each control shows 送出, so the same tap fits all cases. Only the reset button changes the
    /// field, emptying it; the others leave 星 in place.
    /// </summary>
    [Theory]
    [InlineData("<button type=button>送出</button>", "星")]
    [InlineData("<button disabled>送出</button>", "星")]
    [InlineData("<a class=button>送出</a>", "星")]
    [InlineData("<input type=reset value=送出>", "")]
    public void Other_buttons_send_nothing(string button, string left)
    {
        Answers["/web/form"] = $"<form action=go><input name=name>{button}</form>";
        Open("web/form");
        Stage.Tap("Input").Type("星").Tap("送出").Run(2);
        Assert.False(View.IsLoading);
        Assert.Equal(left, World.Find("Input")!.Get<InputField>()!.Value);
    }

    [Fact]
    public void Links_within_a_page_lead_into_its_tables_and_back_to_the_top()
    {
        // Long enough to push each target out of view, so a tap succeeds only if the jump before
        // it worked. The targets are an id inside a table, a named anchor and the bare "#" for the
        // top.
        var gap = string.Concat(Enumerable.Repeat("<p>很長的一頁</p>", 40));
        Answers["/web/long"] = $"""
            <a class=button href="#cell">去表格</a>{gap}<table><tr><td>一</td><td id=cell><a class=button href="#old">往下</a></td></tr></table>{gap}
            <a name=old></a><a class=button href="#">回開頭</a>{gap}
            """;
        Open("web/long");
        // A finger reaches only what is in view.
        Stage.Tap("去表格").Tap("往下").Tap("回開頭").Tap("去表格");
    }

    [Fact]
    public void A_cell_over_two_rows_pushes_the_lower_one_aside()
    {
        Answers["/web/table"] = "<table><tr><td rowspan=2>高</td><td>上</td></tr><tr><td>下</td></tr><tr><td colspan=2>寬</td></tr></table>";
        Open("web/table");
        var (high, above, below) = (World.Find("高")!.Position, World.Find("上")!.Position, World.Find("下")!.Position);
        // 下 is the first cell written in its row, but the tall cell still holds the first column,
        // so it must stand under 上 in the second.
        Assert.Equal(above.X, below.X);
        // The tall cell's text is centred over both rows: with the others at 0.2 and 0.1 it stands
        // at 0.15.
        Assert.Equal((above.Y + below.Y) / 2, high.Y, 0.01);
    }

    /// <summary>
    /// Tags that are never closed nest as deep as they are repeated, and the colspan is far beyond
    /// any real table. A stack overflow can't be caught in .NET and would end the whole test run,
    /// so depth and column counts must stay bounded.
    /// </summary>
    [Theory]
    [InlineData("<div>", 5000)]
    [InlineData("<table><tr><td colspan=999999999>", 60)]
    [InlineData("<blockquote>", 200)]
    public void A_senseless_page_does_no_harm(string tag, int times)
    {
        Answers["/web/odd"] = "<p>開始</p>" + string.Concat(Enumerable.Repeat(tag, times)) + "深處";
        Open("web/odd");
        Assert.True(Stage.Sees("開始"));
    }

    [Fact]
    public void A_page_that_comes_again_stands_where_the_player_was()
    {
        Answers["/web/shop"] = string.Concat(Enumerable.Repeat("<p>商品</p>", 40)) + "<p id=last>剩餘2</p>";
        var viewer = Open("web/shop#last");
        // Scrolls away from "#last", so that a reload which merely jumped to the anchor again
        // would miss the remembered place.
        Input.Wheel(1, Screen.Size / 2);
        Stage.Run(30);
        var place = World.Find("剩餘2")!.Position.Y;
        // The changed number shows when the new page has arrived, since the old one looks the same
        // otherwise.
        Answers["/web/shop"] = Answers["/web/shop"].Replace("剩餘2", "剩餘1");
        viewer.Reload();
        Stage.WaitUntil(() => Stage.Sees("剩餘1"), Patience);
        Assert.Equal(place, World.Find("剩餘1")!.Position.Y, 0.001);
    }

    [Fact]
    public void The_wheel_moves_the_page()
    {
        Answers["/web/long"] = string.Concat(Enumerable.Repeat("<p>很長的一頁</p>", 40));
        Open("web/long");
        var before = World.Find("_sheet")!.Position.Y;
        Input.Wheel(-1, Screen.Size / 2);
        Stage.Run(30);
        // Turning the wheel by -1 moves the sheet up, so y grows. The bounds allow a rise of 0.25
        // to 0.4375 in world units.
        Assert.InRange((World.Find("_sheet")!.Position.Y - before) * 320, 80, 140);
    }
}
