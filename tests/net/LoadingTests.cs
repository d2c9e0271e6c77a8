/*
 * Runs the loads of the title screen against a server that answers with the sample tables, and
 * checks the number of requests, the tolerated failure, the error window and the loss of the
 * session. Login has to come first, as it gives the client the server's address and a version for
 * each table. Play then steps SettingFiles until it is done or shows an error, and leaves the last
 * state in _state.
 */
namespace Veylorn.Tests;

/// <summary>The loads behind the bar on the title.</summary>
public class LoadingTests : NetTest
{
    SettingFiles.State2 _state;

    ScriptedServer.Reply Serve(ScriptedServer.Call call) => call.Name switch
    {
        "/session/login" => $$"""{"res":0,"login":{"sid":"bb"},"ctroot":"{{Server.Address}}/"}""",
        "/Bdl21_And/files.json" => """{"res":0,"files":{}}""",
        // The sample tables lack only the result.
        _ => """{"res":0,""" + File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "world", Path.GetFileName(call.Name) + ".json"))[1..],
    };

    void Login()
    {
        var login = Run(Provider.login(answer => Provider.checkLogin(answer), processError: true));
        WaitUntil(() => login.IsDone);
        // Reflection sets each public field of the version to 1, so a table added later is covered
        // without a change here.
        var version = DataManager.gameinfo.version = new();
        foreach (var table in version.GetType().GetFields())
            table.SetValue(version, 1);
    }

    /// <summary>
    /// Other states just go on to the next step, and an exception from Update2 passes through to
    /// the test.
    /// </summary>
    void Play(SettingFiles loads) => WaitUntil(() => (_state = loads.Update2()) is SettingFiles.State2.Done or SettingFiles.State2.ShowError);

    [Fact]
    public void All_tables_come_from_the_server_and_later_from_the_device()
    {
        Script = Serve;
        Login();
        var loads = new SettingFiles(isNewGame: false);
        Play(loads);
        Assert.Equal((SettingFiles.State2.Done, 73), (_state, loads.FinishWorkNum));
        // This count includes the login and the file list.
        Assert.Equal(71, Server.Calls.Length);
        Assert.NotNull(DataManager.chara.charainfo?.FirstOrDefault());

        var frames = Time.Frame;
        Play(new(isNewGame: false));
        // The second run adds one request to the 71, for /data/const; the other tables no longer
        // need the server.
        Assert.Equal((SettingFiles.State2.Done, 72), (_state, Server.Calls.Length));
        Assert.Equal("/data/const", Server.Calls[^1].Name);
        // Several tables share a frame, also where the machine is busy.
        Assert.InRange(Time.Frame - frames, 1, 60);
    }

    [Fact]
    public void A_server_without_mentoring_is_good_enough()
    {
        // Only this one table may be missing: the loads still finish, and no window opens.
        Script = call => call.Name == "/data/teacherdisciple" ? new([], Status: "404 Not Found") : Serve(call);
        Login();
        Play(new(isNewGame: false));
        Assert.Equal((SettingFiles.State2.Done, ""), (_state, Window));
    }

    /// <summary>What goes wrong with one table, and the window that follows.</summary>
    [Theory]
    [InlineData("""{"res":5,"text":"明天見"}""", "明天見|重試")]
    [InlineData("""{"res":103}""", "【資料取得錯誤】\n無法進行資料更新。\n請過一會兒後再重新嘗試|重試")]
    [InlineData("""{"res":0}""", "【資料取得錯誤】\n無法進行資料更新。\n請過一會兒後再重新嘗試|重試")]
    public void A_failure_is_told_once_and_everything_begins_anew(string answer, string window)
    {
        // Two tables fail in the same run, yet the player must read a single message.
        Script = call => call.Name is "/data/booklist" or "/data/honor" ? answer : Serve(call);
        Login();
        var loads = new SettingFiles(isNewGame: false);
        Play(loads);
        Assert.Equal(SettingFiles.State2.ShowError, _state);
        WaitUntil(() => Window != "");
        Assert.Equal(window, Window);

        // The server is mended before the press, since the same loads object then starts over. At
        // the end the stored error message must be empty too.
        Script = Serve;
        Press(ok: true);
        Play(loads);
        Assert.Equal((SettingFiles.State2.Done, "", ""), (_state, Window, AppInit.serverErrorMsg));
    }

    [Fact]
    public void A_lost_session_leads_to_a_new_login()
    {
        // Code 1 for a single table ends everything: no retry is offered, and the exception comes
        // out of Update2 itself.
        Script = call => call.Name == "/data/booklist" ? """{"res":1}""" : Serve(call);
        Login();
        Assert.Throws<ReturnToTitleException>(() => Play(new(isNewGame: false)));
        Assert.StartsWith("伺服器工作階段發生錯誤", AppInit.serverErrorMsg);
    }
}
