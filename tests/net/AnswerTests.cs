/*
 * Sends API calls to a scripted server and checks what the caller gets, which window the player
 * sees and when the session ends. A test sets Script, starts a routine with Run or Begin and
 * drives it with WaitUntil, while Press answers the windows. The callbacks leave the result code
 * in _result, which stays null for as long as no callback has run. The number of requests in
 * Server.Calls then shows how often a call was sent.
 */
namespace Veylorn.Tests;

public class AnswerTests : NetTest
{
    const string Lost = "與伺服器通訊失敗", Over = "發生無法修復的通訊錯誤";

    /// <summary>
    /// The keys are the words used as answers in the test data; Begin looks them up and sends any
    /// other text as the body itself. "cut connection" announces 500 bytes but sends 9, and "cut
    /// gzip" sends only the first 30 bytes of a packed answer, marked by a Content-Bundle header
    /// instead of Content-Encoding.
    /// </summary>
    static readonly Dictionary<string, ScriptedServer.Reply> Accidents = new()
    {
        ["silence"] = ScriptedServer.Silence,
        ["cut connection"] = new("""{"res":0}"""u8.ToArray(), Length: 500),
        ["broken gzip"] = new([0x1F, 0x8B, 8, 0, 1, 2, 3], "Content-Encoding: gzip\r\n"),
        ["cut gzip"] = new(ScriptedServer.Pack("""{"res":0,"long":"abcdefghijklmnopqrstuvwxyz"}""")[..30], "Content-Bundle: exec\r\n"),
        ["failure"] = new([], Status: "500 Internal Server Error"),
    };

    /// <param name="answer">The server's first one; later it says that all is well.</param>
    /// <param name="window">What the player then reads, if anything; a retry follows.</param>
    /// <param name="result">What the caller gets in the end.</param>
    [Theory]
    [InlineData("""{"res":0}""", "", 0)]
    [InlineData("""{"res":"0"}""", "", 0)]
    [InlineData("""{"res":103}""", "", 103)]
    [InlineData("""{"res":9}""", "", 9)]
    [InlineData("""{"res":9,"mVer":{"servertime":1700000000}}""", "", 0)]
    [InlineData("""{"res":10,"mVer":{"servertime":1700000000}}""", "", 10)]
    [InlineData("""{"res":-1}""", Lost, 0)]
    [InlineData("""{"res":-90,"text":"別的"}""", Lost, 0)]
    [InlineData("""{"res":-95,"text":"請稍候"}""", "請稍候\n(Err:-95)", 0)]
    [InlineData("""{"res":-2001}""", "(Err:-2001)", 0)]
    [InlineData("""{"answer":1}""", "(Err:-6)", 0)]
    [InlineData("""{"res":0,"body":[""", "(Err:-7)", 0)]
    [InlineData("[0]", "(Err:-7)", 0)]
    [InlineData("broken gzip", "(Err:-7)", 0)]
    [InlineData("cut gzip", "(Err:-7)", 0)]
    [InlineData("cut connection", "(Err:-2)", 0)]
    [InlineData("failure", "(Err:-2)", 0)]
    [InlineData("silence", "(Err:-3)", 0)]
    public void An_answer_reaches_the_caller_or_offers_a_retry(string answer, string window, int result)
    {
        var call = Begin(answer);
        if (window != "")
        {
            WaitUntil(() => Window != "");
            Assert.Contains(window, Window);
            // The buttons stand after the message, so this ending also proves that giving up is
            // not offered yet.
            Assert.EndsWith("|重試", Window);
            Press(ok: true);
        }
        WaitUntil(() => call.IsDone);
        // A retry gets {"res":0}, so each row with a window ends in 0. Without a window the first
        // code reaches the caller as it is, except for 9 with a server time: that call is repeated
        // without asking and also ends in 0.
        Assert.Equal((result, ""), (_result, Window));
        // Begin stops the clock at 1700000500, so the time can only be 1700000000 if the client
        // has taken it over from the answer.
        Assert.Equal(1700000000 == DataManager.getServerTime(), answer.Contains("servertime"));
    }

    [Theory]
    [InlineData("""{"res":1}""", "伺服器工作階段發生錯誤")]
    [InlineData("""{"res":5}""", "伺服器正在維修中", "維修的公告")]
    [InlineData("""{"res":5,"text":"明天見","url":"https://example.com/"}""", "明天見", "維修的公告")]
    [InlineData("""{"res":6}""", "App正在更新")]
    [InlineData("""{"res":11}""", "PC版服務已結束", "PC版服務結束的公告")]
    [InlineData("""{"res":107}""", "停權")]
    [InlineData("""{"res":-101}""", Over + "[/c][-]\n\n結束遊戲，返回標題畫面\n(Err:-101)")]
    [InlineData("""{"res":-3101}""", "由於在更新使用者情報")]
    [InlineData("""{"res":-2003}""", "轉蛋發生錯誤")]
    public void An_end_of_the_session_leads_to_the_title(string answer, string message, string title = "")
    {
        // An older message is put in first, so the test fails if the new answer does not replace
        // it.
        AppInit.serverErrorMsg = "what an earlier answer said";
        var call = Begin(answer);
        WaitUntil(() => call.IsDone);
        // The caller's callback must not run here: the routine fails instead, and its exception is
        // what Errors holds.
        Assert.True(call.HasFailed && _result is null);
        Assert.Equal(["Exception: ReturnToTitle"], Errors);
        Assert.Contains(message, AppInit.serverErrorMsg);
        Assert.Equal(title, AppInit.serverErrorTitle);
    }

    [Fact]
    public void The_player_may_give_up_at_the_third_failure()
    {
        // Each request fails, so only the player can bring the call to an end.
        Script = _ => Accidents["failure"];
        var call = Run(Provider.callAPI("/test", data => _result = Json.ToConvertInt32(data!["res"]), null, ErrorRetry.Normal, "真的要放棄嗎？"));
        foreach (var (message, buttons, ok) in new[]
        {
            (Lost, "|重試", true), (Lost, "|重試", true), (Lost, "|重試|放棄", true), (Lost, "|重試|放棄", false),
            ("真的要放棄嗎？", "|是|否", false), (Lost, "|重試|放棄", false), ("真的要放棄嗎？", "|是|否", true),
        })
        {
            // The text alone would not do, since the same message comes first without and later
            // with the button for giving up.
            WaitUntil(() => Window.Contains(message) && Window.EndsWith(buttons));
            Press(ok);
        }
        WaitUntil(() => call.IsDone);
        // Five requests: the first, one for each of the three retries, and one more after the
        // player answers No to giving up. The Yes at the end hands -2 to the caller.
        Assert.Equal((-2, 5), (_result, Server.Calls.Length));
    }

    [Fact]
    public void A_call_that_is_never_retried_shows_no_window()
    {
        Script = _ => ScriptedServer.Silence;
        var call = Run(Provider.callAPI_ErrorIgnore("/test", data => _result = Json.ToConvertInt32(data!["res"])));
        WaitUntil(() => call.IsDone);
        // The same -3 that a silent server otherwise shows in a window goes straight to the
        // callback, after a single request.
        Assert.Equal((-3, "", 1), (_result, Window, Server.Calls.Length));
    }

    [Fact]
    public void A_server_that_stays_busy_ends_the_session()
    {
        Script = _ => """{"res":-2001}""";
        var call = Run(Provider.callAPI("/test", _ => _result = 0, null, ErrorRetry.Infinite));
        // Even with ErrorRetry.Infinite only two windows come: the third busy answer makes the
        // call fail, so three requests are counted and the callback never runs.
        for (var i = 0; i < 2; i++)
        {
            WaitUntil(() => Window.Contains("(Err:-2001)"));
            Press(ok: true);
        }
        WaitUntil(() => call.HasFailed);
        Assert.Equal((null, 3), (_result, Server.Calls.Length));
    }

    [Fact]
    public void A_call_with_an_old_session_waits_for_the_new_one()
    {
        // Only the session "bb" that the login hands out is accepted; a call with any other cookie
        // is told 1, which on its own would end the session.
        Script = call => call.Name == "/session/login" ? """{"res":0,"login":{"sid":"bb","uid":7,"svrtime":1700000000}}"""
            : call.Headers["Cookie"] == "sid=bb" ? """{"res":0}""" : """{"res":1}""";
        // This call starts before the login, so it still goes out with the old session and must be
        // sent again once the new one is there.
        var old = Run(Provider.callAPI("/test", data => _result = Json.ToConvertInt32(data!["res"]), null, ErrorRetry.Normal));
        var login = Run(Provider.login(answer => Provider.checkLogin(answer), processError: true));
        WaitUntil(() => old.IsDone && login.IsDone);
        Assert.Equal((0, "bb", 7), (_result, DataManager.session.sid, DataManager.session.uid));
        Assert.Equal(["sid=INVALID", "sid=aa", "sid=bb"], Server.Calls.Select(call => call.Headers["Cookie"]).Order(StringComparer.Ordinal));
    }

    [Fact]
    public void A_refused_login_waits_for_no_login()
    {
        // Code 1 makes other calls wait for a running login; a login that did the same would wait
        // for itself. The flag onLogin must be down again afterwards, or later calls would go on
        // waiting.
        Script = _ => """{"res":1}""";
        var login = Run(Provider.login(answer => _result = (int)Provider.checkLogin(answer), processError: false));
        WaitUntil(() => login.IsDone);
        Assert.Equal((1, false), (_result, ServerProvider.onLogin));
    }

    int? _result;

    Routine Begin(string answer)
    {
        DataManager.Clock = new StoppedClock(1700000500);
        // The request being answered is already counted, so the first one sees a length of 1 and
        // gets the scripted answer, and each later one gets success.
        Script = _ => Server.Calls.Length > 1 ? """{"res":0}""" : Accidents.TryGetValue(answer, out var accident) ? accident : answer;
        return Run(Provider.callAPI("/test", data => _result = Json.ToConvertInt32(data!["res"]), null, ErrorRetry.Normal));
    }
}
