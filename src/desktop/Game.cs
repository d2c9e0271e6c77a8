using System.Diagnostics;
using Veylorn.Engine;
using Veylorn.Server;

namespace Veylorn.Desktop;

/// <summary>The game's files and its server: its own, unless server.ini names another.</summary>
sealed class Game : IDisposable
{
    public const string Title = "Brasswyn";

    /// <summary>Where a player's files lie unless one asks for another place.</summary>
    public static string Home =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Veylorn");

    readonly FileStream _own;
    readonly Task<GameServer>? _server;

    /// <summary>Waits until it has started.</summary>
    public GameServer? Server => _server?.GetAwaiter().GetResult();

    /// <param name="account">The prepared account as which a new folder begins; null for a new player.</param>
    public Game(string data, string? account, GameServerOptions options)
    {
        Scenes.Builder = Templates.Scene;
        _own = Occupy(data);
        LocalSettings.Open(Path.Combine(data, "settings.json"));
        FileLoader.DocumentsPath = Path.Combine(data, "files");
        options = options with { DataFolder = Path.Combine(data, "server") };
        if (account is not null)
            options = options with { Prepare = (PrepareDevice(new GameWorld(options.WorldFolder).Prepared(account), new ServerClock(options.Time).Now), account) };

        // The server gets ready while the window opens and the logos are seen.
        if (ServerAddress.FromFile(Path.Combine(data, "server.ini")) is { } address)
            AppInit.Server = Task.FromResult(address);
        else
        {
            PurchasePlugin.Store = new PracticeStore();
            _server = Task.Run(() => GameServer.Start(options with { HasPracticeStore = true }));
            AppInit.Server = AddressOf(_server);
            AppInit.ServerNotice = () => _server.Result.Notice;
            AppInit.ServerReadiness = () => _server.IsCompletedSuccessfully ? _server.Result.PreparedShare : 0;
        }
        VeylornAdMovie.HasStandIn = _server is not null;
    }

    /// <returns>The device's id.</returns>
    static string PrepareDevice(PreparedAccount account, int now)
    {
        if (!LocalSettings.Has("UUID"))
            foreach (var (key, value) in account.SettingsAt(now))
                LocalSettings.Set(key, value);
        DataManager.InitUUID();
        return DataManager.UUID!;
    }

    /// <summary>Two games would write over each other's settings, down to the player's identity. The system gives the folder back when this one ends.</summary>
    static FileStream Occupy(string folder)
    {
        var mark = Path.Combine(folder, "running");
        try
        {
            Directory.CreateDirectory(folder);
            return new(mark, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException) when (IsHeld(mark))
        {
            throw new InvalidOperationException($"The game is already running with the files in {folder}. With --data FOLDER another one can run beside it");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new InvalidOperationException($"The player's files can't be kept in {folder}: {e.Message.TrimEnd('.')}. With --data FOLDER they lie elsewhere");
        }
    }

    /// <summary>A disk that is only read refuses to open it, too, but not for reading.</summary>
    static bool IsHeld(string mark)
    {
        try
        {
            new FileStream(mark, FileMode.Open, FileAccess.Read, FileShare.None).Dispose();
            return false;
        }
        catch (IOException)
        {
            return File.Exists(mark);
        }
    }

    static async Task<string> AddressOf(Task<GameServer> server) => (await server).Address;

    public static void Play(Arguments arguments) => InWindow(arguments, static window => window.Run());

    /// <summary>The time that the machine needs: logos and guideline are tapped away, and no frame waits for the clock.</summary>
    public static void UntilTitle(Arguments arguments) => InWindow(arguments, static window =>
    {
        using var stage = Stage.Over(window.Step);
        while (Scenes.Current != "TitleTop")
            stage.TapAt(Screen.Size / 2);
        stage.Run();
        var start = Process.GetCurrentProcess().StartTime;
        Console.WriteLine($"{(DateTime.Now - start).TotalSeconds:0.00} s from the start to the title");
    });

    static void InWindow(Arguments arguments, Action<WindowHost> run)
    {
        var account = arguments["--as"];
        var data = arguments["--data"] ?? (account is null ? Home : $"{Home}-{Path.GetFileName(account)}");
        DataManager.Clock = arguments.Clock;
        using var game = new Game(data, account, new() { DataFolder = data, Time = DataManager.Clock });
        GameArt.Install(Path.Combine(data, "art"));

        // Nobody else needs templates until the window is there.
        var screens = Task.Run(static () =>
        {
            foreach (var first in new[] { "scenes/Boot", "Common/LoadingTransition", "Tutorial/Panel_PlayGuide", "scenes/TitleTop" })
                Templates.Check(first);
        });
        var (width, height) = arguments.Size;
        using var window = new WindowHost(Title, width, height);
        using var signals = new EndSignals(window.Close);
        screens.Wait();
        AppInit.Quit = window.Close;
        window.IsReadyToEnd = new Farewell().IsOver;
        Scenes.Loaded += ReadScreensAhead;
        Scenes.Load("Boot");
        run(window);
    }

    /// <summary>The player looks at the title for a while, and the start itself needs all cores.</summary>
    static void ReadScreensAhead(string scene, bool isAdded)
    {
        if (scene != "TitleTop")
            return;
        Scenes.Loaded -= ReadScreensAhead;
        // The start leaves tens of megabytes behind that nothing would clear away as long as the player only looks.
        Templates.ReadAhead().ContinueWith(static _ => GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true));
    }

    public void Dispose()
    {
        if (_server is { IsCompletedSuccessfully: true })
            _server.Result.Dispose();
        _own.Dispose();
    }
}
