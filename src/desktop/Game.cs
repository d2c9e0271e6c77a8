using System.Diagnostics;
using Veylorn.Engine;
using Veylorn.Server;

namespace Veylorn.Desktop;

/// <summary>The game itself, with the server in it unless server.ini names another.</summary>
sealed class Game : IDisposable
{
    readonly FileStream _own;
    readonly Task<GameServer>? _server;
    readonly WindowHost _window;

    Game(Arguments arguments)
    {
        var data = arguments["--data"] ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Veylorn");
        _own = Occupy(data);
        // The server gets ready while the window opens and the logos are seen.
        if (ServerAddress.FromFile(Path.Combine(data, "server.ini")) is { } address)
            AppInit.Server = Task.FromResult(address);
        else
        {
            _server = Task.Run(() => GameServer.Start(new() { DataFolder = Path.Combine(data, "server") }));
            AppInit.Server = AddressOf(_server);
        }
        LocalSettings.Open(Path.Combine(data, "settings.json"));
        FileLoader.DocumentsPath = Path.Combine(data, "files");
        GameArt.Install(Path.Combine(data, "art"));
        // Nobody else needs templates until the window is there.
        var screens = Task.Run(static () =>
        {
            foreach (var first in new[] { "scenes/Boot", "Common/LoadingTransition", "Tutorial/Panel_PlayGuide", "scenes/TitleTop" })
                Templates.Check(first);
        });
        var (width, height) = arguments.Size;
        _window = new("Veylorn", width, height);
        screens.Wait();
        AppInit.Quit = _window.Close;
        Scenes.Load("Boot");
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
        catch (IOException) when (File.Exists(mark))
        {
            throw new InvalidOperationException($"The game is already running with the files in {folder}. With --data FOLDER another one can run beside it");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new InvalidOperationException($"The player's files can't be kept in {folder}: {e.Message} With --data FOLDER they lie elsewhere");
        }
    }

    static async Task<string> AddressOf(Task<GameServer> server) => (await server).Address;

    public static void Play(Arguments arguments)
    {
        using var game = new Game(arguments);
        game._window.Run();
    }

    /// <summary>The time that the machine needs: logos and guideline are tapped away, and no frame waits for the clock.</summary>
    public static void UntilTitle(Arguments arguments)
    {
        using var game = new Game(arguments);
        using var stage = Stage.In(game._window);
        while (Scenes.Current != "TitleTop")
            stage.TapAt(Screen.Size / 2);
        stage.Run();
        var start = Process.GetCurrentProcess().StartTime;
        Console.WriteLine($"{(DateTime.Now - start).TotalSeconds:0.00} s from the start to the title");
    }

    public static void PlayRoad(Arguments arguments)
    {
        var road = File.ReadAllLines(arguments["--road"] ?? throw new ArgumentException("Name a script, as in --road start.txt"));
        using var game = new Game(arguments);
        using var stage = Stage.In(game._window);
        stage.Pace = TimeSpan.FromSeconds(1 / Time.FramesPerSecond);
        Road.Play(stage, road, game._window.Shot);
    }

    public void Dispose()
    {
        _window.Dispose();
        if (_server is { IsCompletedSuccessfully: true })
            _server.Result.Dispose();
        _own.Dispose();
    }
}
