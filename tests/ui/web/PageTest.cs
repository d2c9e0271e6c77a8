using System.Text;

namespace Veylorn.Tests;

/// <summary>The game with a server whose pages the test writes.</summary>
public abstract class PageTest : ShellTest
{
    /// <summary>The stage's seconds pass much faster than the server's.</summary>
    protected const float Patience = 60;

    private protected readonly ScriptedServer Server;
    protected readonly Dictionary<string, string> Pages = new() { ["/web/info"] = "<p>消息</p>" };

    protected PageTest(params string[] emptyScenes) : base(emptyScenes)
    {
        Server = new(Answer);
        Stage.Pace = TimeSpan.FromMilliseconds(5);
        _ = Stage.Root;
        DataManager.CreateInstance();
        ServerProvider.ServerHost = Server.Address;
        DataManager.session.sid = "aa";
        DataManager.user.player = new() { tutorial = 257 };
    }

    ScriptedServer.Reply Answer(ScriptedServer.Call call) =>
        Pages.TryGetValue(call.Path, out var page) || Pages.TryGetValue(call.Name, out page)
            ? new(Encoding.UTF8.GetBytes(page), "Content-Type: text/html; charset=utf-8\r\n")
            : new([], Status: "404 Not Found");

    public override void Dispose()
    {
        base.Dispose();
        Server.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Opens a page over the whole screen and waits until it is there.</summary>
    protected WebViewer Open(string path, SceneObject? owner = null)
    {
        var viewer = WebViewer.CreateWebViewInstance(new(0, 0, Screen.Width, Screen.Height), DataAccessor.getWebURL(path), owner)!.Get<WebViewer>()!;
        Stage.WaitUntil(() => viewer._finishLoad, Patience);
        return viewer;
    }
}
