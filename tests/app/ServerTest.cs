using System.Text;

namespace Veylorn.Tests;

/// <summary>The game with a server that answers what the test writes: for screens that ask it something.</summary>
public abstract class ServerTest : ShellTest
{
    /// <summary>The stage's seconds pass much faster than the server's.</summary>
    protected const float Patience = 60;

    private protected readonly ScriptedServer Server;

    /// <summary>By path, with or without the query; everything else is not found.</summary>
    protected readonly Dictionary<string, string> Answers = [];

    protected ServerTest(params string[] emptyScenes) : base(emptyScenes)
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
        Answers.TryGetValue(call.Path, out var answer) || Answers.TryGetValue(call.Name, out answer)
            ? new(Encoding.UTF8.GetBytes(answer), "Content-Type: text/html; charset=utf-8\r\n")
            : new([], Status: "404 Not Found");

    public override void Dispose()
    {
        base.Dispose();
        Server.Dispose();
    }
}
