namespace Veylorn.Tests;

/// <summary>Gives a test a scripted server and a client that talks to it, on a clock that runs only while the test waits.</summary>
public abstract class NetTest : IDisposable
{
    const float Patience = 300;

    private protected ScriptedServer Server;
    private protected readonly List<string> Errors = [];
    readonly string _folder = Directory.CreateTempSubdirectory("veylorn-test").FullName;

    /// <summary>What the server says to each call; the test sets it.</summary>
    private protected Func<ScriptedServer.Call, ScriptedServer.Reply> Script = _ => """{"res":0}""";

    protected NetTest()
    {
        World.Reset();
        SequenceManager.Reset();
        DataManager.Reset();
        LocalSettings.Open(null);
        DataManager.CreateInstance();
        FileLoader.DocumentsPath = _folder;
        Server = new(call => Script(call));
        ServerProvider.ServerHost = Server.Address;
        DataManager.session.sid = "aa";
        Log.Written += Note;
    }

    protected static ServerProvider Provider => DataAccessor.provider!;

    /// <summary>The window that stands before the player, as "text|button|button"; empty without one.</summary>
    protected static string Window =>
        World.Find<SystemWindow>() is { } window
            ? string.Join('|', new[] { "_message", "_okMsg", "_cancelMsg" }.Select(name => window.Object.Find(name)).Where(part => part is { IsLive: true }).Select(part => part!.Get<Label>()!.Text))
            : "";

    /// <summary>Presses OK or cancel, and waits until the window is gone.</summary>
    protected void Press(bool ok)
    {
        var window = World.Find<SystemWindow>()!;
        window.Object.Send(ok ? "Execute" : "Cancel", required: true);
        WaitUntil(() => window.IsDestroyed);
    }

    protected Routine Run(IEnumerator steps) => DataManager.accessor.StartRoutine(steps);

    /// <summary>The game's clock runs fast while nothing is on its way, and faster while the server stays silent.</summary>
    protected void WaitUntil(Func<bool> condition)
    {
        for (var end = Time.RealNow + Patience; !condition();)
        {
            Assert.True(Time.RealNow < end, $"Nothing has happened for minutes after {string.Join(' ', Server.Calls.TakeLast(4).Select(call => call.Name))}: {Window}");
            Assert.Null(Server.Fault);
            // On a busy machine no more frames pass than on an idle one.
            SpinWait.SpinUntil(static () => !Workers.AreBusy, millisecondsTimeout: 100);
            Thread.Sleep(1);
            World.RunFrame(Server.IsBusy ? 0.001f : Server.IsSilent ? 0.1f : 1 / Time.FramesPerSecond);
        }
    }

    public virtual void Dispose()
    {
        Log.Written -= Note;
        Server.Dispose();
        World.Reset();
        SequenceManager.Reset();
        DataManager.Clock = TimeProvider.System;
        DataManager.Reset();
        AppInit.needSoftUpdate = false;
        AppInit.ClearServerError();
        LocalSettings.Open(null);
        Directory.Delete(_folder, recursive: true);
    }

    void Note(string message, string detail) => Errors.Add(message);
}
