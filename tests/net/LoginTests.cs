/*
 * Checks what a login brings into the session, when a new one is due, and how the map's daily
 * check logs in again and fetches the player's data. The helper Login lets the server give one
 * answer to everything and waits for the login to end, leaving the outcome of checkLogin in
 * _result. The tests about a new day stop the clock, log in and then set the clock forward. The
 * last two also count requests, to show that nothing is fetched twice.
 */
namespace Veylorn.Tests;

public class LoginTests : NetTest
{
    DP_RESULT? _result;

    void Login(string answer)
    {
        Script = _ => answer;
        var login = Run(Provider.login(data => _result = Provider.checkLogin(data), processError: true));
        WaitUntil(() => login.IsDone);
    }

    [Fact]
    public void A_login_brings_the_session_and_its_notices()
    {
        // Both flags start as true. The answer brings an old_login_bonus, so that flag must fall,
        // while the countdown's flag stays because the answer holds nothing for it.
        DataManager.session.clientData.old_login_bonus_done = DataManager.session.clientData.countdown_loginbonus_done = true;
        Login("""
            {"res":7,"ctroot":"http://files.example/","mVer":{"reload":3,"charainfo":8},
             "login":{"sid":"0aff","uid":5,"svrtime":1700000000,"offset_sec":60,"teacher_disciple":{"not_cheered":"True","rankup_presesnt_not_sent":[3]},
                      "old_login_bonus":{"text":"戒指ゲット！\n\nあと連続2日、あと連続3日、続く"}}}
            """);
        var session = DataManager.session;
        // The answer's code is 7 and not 0, and the login still counts as OK.
        Assert.Equal((DP_RESULT.OK, "0aff", 5, 8), (_result, session.sid, session.uid, DataManager.gameinfo.version?.charainfo));
        // The blank line parts the notice: what stands before it is the text, and what follows
        // gives the days, without the closing "、続く".
        Assert.Equal(("戒指ゲット！", "あと連続2日、あと連続3日"), (session.old_login_bonus?.text, session.day_to_bonus));
        Assert.Equal((false, true), (session.clientData.old_login_bonus_done, session.clientData.countdown_loginbonus_done));
        Assert.True(DataManager.teacher.data.not_cheered && DataManager.teacher.data.hasRankupPresentList());
        // The address came with http and is kept with https.
        Assert.Equal("https://files.example/", Provider.strContentsRoot);
        // The clock is not stopped here, so the server's time may have moved on by up to a minute.
        Assert.InRange(DataManager.getServerTime(), 1700000000, 1700000060);
    }

    [Fact]
    public void A_login_that_no_record_can_hold_has_failed()
    {
        // The number 5 stands where the record expects something else; that must end in a result
        // code and not in an exception.
        Login("""{"res":0,"login":{"sid":"0a","login_bonus":5}}""");
        Assert.Equal(DP_RESULT.ERR_DATA_MISMATCH, _result);
    }

    [Fact]
    public void A_login_with_a_wrong_clock_is_repeated()
    {
        // The first answer only corrects the clock; the second login must follow by itself,
        // without a question to the player.
        Script = _ => Server.Calls.Length > 1 ? """{"res":0,"login":{"sid":"0a"}}""" : """{"res":10,"mVer":{"servertime":1600000000}}""";
        var login = Run(Provider.login(data => _result = Provider.checkLogin(data), processError: true));
        WaitUntil(() => login.IsDone);
        Assert.Equal((DP_RESULT.OK, 2), (_result, Server.Calls.Length));
    }

    /// <summary>Login and now, as hours and minutes of one day in UTC.</summary>
    [Theory]
    [InlineData(14, 00, 14, 59, 0, false)]
    [InlineData(14, 59, 15, 00, 0, true)]
    [InlineData(14, 59, 15, 00, 3600, false)]
    public void A_new_day_asks_for_a_new_login(int hour, int minute, int nowHour, int nowMinute, int offset, bool isNeeded)
    {
        // The whole-number division cuts the time down to midnight in UTC: 19675 full days, or
        // 1699920000.
        const int day = 1700000000 / 86400 * 86400;
        var login = day + hour * 3600 + minute * 60;
        DataManager.Clock = new StoppedClock(login);
        Login($$$"""{"res":0,"login":{"sid":"0a","svrtime":{{{login}}},"offset_sec":{{{offset}}}}}""");
        DataManager.Clock = new StoppedClock(day + nowHour * 3600 + nowMinute * 60);
        // With no offset the day turns at 15:00 UTC, so going from 14:59 to 15:00 asks for a
        // login. An offset of 3600 moves the turn, and the same minute stays within one day.
        Assert.Equal(isNeeded, Provider.isNeedRelogin());

        // Zero leaves the state as it was, whereas -1 demands a new login whatever the time.
        Provider.CheckForceRelogin(0);
        Assert.Equal(isNeeded, Provider.isNeedRelogin());
        Provider.CheckForceRelogin(-1);
        Assert.True(Provider.isNeedRelogin());
    }

    [Fact]
    public void The_map_logs_in_again_on_a_new_day_and_then_fetches_the_players_data()
    {
        var results = new List<int>();
        DataManager.Clock = new StoppedClock(1700000000);
        Login($$"""{"res":0,"login":{"sid":"0a","svrtime":1700000000},"mVer":{"reload":3},"ctroot":"{{Server.Address}}/"}""");
        Script = call => call.Name == "/session/login" ? """{"res":0,"login":{"sid":"0b","svrtime":1700086400},"mVer":{}}""" : """{"res":0}""";
        // The first time is a minute after the login and ends with 3, without another login. The
        // second is 86400 seconds after it, so a login and the player's data follow, and the 0
        // comes from that last answer.
        foreach (var now in new[] { 1700000060, 1700086400 })
        {
            DataManager.Clock = new StoppedClock(now);
            var check = Run(Provider.checkDayProceed(answer => results.Add(Json.ToConvertInt32(answer!["res"]))));
            WaitUntil(() => check.IsDone);
        }
        Assert.Equal([3, 0], results);
        Assert.Equal(["/session/login", "/Bdl21_And/sum2.json", "/Bdl21_And/sum2.json", "/session/login", "/user/data"], Server.Calls.Select(call => call.Name));
        Assert.Contains("half=0&part=1&mission=0", Server.Calls[^1].Path);
    }

    [Fact]
    public void Two_maps_that_open_on_a_new_day_log_in_once()
    {
        var (sid, logins, heard) = ("", 0, new List<string>());
        // Building the login's answer also changes the state: it counts the login and makes its
        // sid, such as "b1", the only one accepted from then on.
        Script = call => call.Name switch
        {
            // Each login ends the session before it.
            "/session/login" => $$$"""{"res":0,"login":{"sid":"{{{sid = $"b{++logins}"}}}","svrtime":1700000000},"mVer":{"reload":{{{logins}}}},"ctroot":"{{{Server.Address}}}/"}""",
            "/Bdl21_And/sum2.json" => """{"res":0}""",
            _ => call.Headers["Cookie"] == "sid=" + sid ? """{"res":0}""" : """{"res":1}""",
        };
        DataManager.Clock = new StoppedClock(1700000000);
        DataManager.accessor.startLogin(_ => { }, processError: true);
        // The server counts the login before the client has dealt with the answer, so the end of
        // onLogin is awaited as well.
        WaitUntil(() => logins == 1 && !ServerProvider.onLogin);
        Provider.CheckForceRelogin(-1);
        // Both checks start without a wait in between, so the second meets the first one's login
        // under way.
        for (var map = 0; map < 2; map++)
            DataManager.accessor.checkDayProceed(result => heard.Add($"{result}, {Server.Calls.Count(call => call.Name == "/user/data")} answer"));
        // An error ends the wait too, so that the next check shows it at once.
        WaitUntil(() => heard.Count == 2 || Errors.Count > 0);
        Assert.Empty(Errors);
        Assert.Equal(2, logins);
        // Both hear back only after /user/data has been answered once: the first gets OK, and the
        // second learns that there is nothing new to fetch.
        Assert.Equal(["OK, 1 answer", "ERR_API_NOT_MODIFIED, 1 answer"], heard);
    }
}
