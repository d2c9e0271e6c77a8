using System.Globalization;
using Veylorn.Art;
using Veylorn.Engine;
using Veylorn.Server;

namespace Veylorn.Desktop;

/// <summary>
/// The whole game, from its start to its end or restart, under the fingers of a script. The clock and the work beside
/// the game are tied to its frames and the draws to its scenes, so the same steps meet the same game, with a window or without.
/// </summary>
sealed class ScriptedGame : IDisposable
{
    const int Seed = 1, Height = 640, FramesInAHurry = 90;
    static readonly int[] Widths = [960, 1024, 1136];

    /// <summary>Pictures are the same for all scripts, and take longer to draw than most roads to play.</summary>
    static readonly string Pictures = Path.Combine(Path.GetTempPath(), "veylorn-test-bundles");

    readonly Game _game;
    readonly ArtBook _art;
    readonly WindowHost? _window;
    readonly ScriptClock _clock;
    readonly string _clockFile;
    readonly string? _shots;
    readonly PlayerSteps _player;
    readonly bool _watchesNotices;
    readonly Dictionary<string, int> _visits = [];
    readonly DamageWatch _damageWatch = new();
    double _slowUntil;

    public Stage Stage { get; }
    public Road Road { get; }
    public GameServer Server => _game.Server!;

    /// <summary>Runs each of the script's frames, and so decides which are shown.</summary>
    public Action Director { get; set; }

    /// <param name="heading">The road's lines that say who plays and when: "as", "date" and "watch".</param>
    /// <param name="shots">Where pictures go; null takes none.</param>
    public ScriptedGame(Arguments arguments, IReadOnlyDictionary<string, string> heading, string? shots)
    {
        var data = arguments["--data"]!;
        (_clockFile, _shots) = (Path.Combine(data, "clock"), shots);
        var date = File.Exists(_clockFile) ? File.ReadAllText(_clockFile) : heading.TryGetValue("date", out var day) ? day + " 12:00 +08:00" : null;
        DataManager.Clock = _clock = new(date is null ? ScriptClock.FirstDay : DateTimeOffset.Parse(date, CultureInfo.InvariantCulture));
        (Workers.AreHeld, daFile.ComparesHashes, Texture.KeepsPixels) = (true, false, true);
        ScreenCheck.IsStandIn = static texture => ArtBook.IsGuessed(texture.Name);
        NativePlugin.Platform = new ScriptPlatform();
        Rng.Seed(Seed);
        Scenes.Changing += SeedScene;

        var account = heading.GetValueOrDefault("as");
        _game = new(data, account, new() { DataFolder = data, BundleFolder = Pictures, ListsHashes = false, Time = _clock, Seed = Seed });
        _art = GameArt.Install(Path.Combine(Pictures, "art"), Server.World.TraitsOf, isSilent: true);
        var (width, height) = arguments["--size"] is null ? (Widths[0], Height) : arguments.Size;
        Screen.Resize(width, height);
        _window = arguments.Has("--blind") ? null : new(Game.Title, width, height);

        // Who wants only the pictures need not wait for the frames between them.
        var (isWatched, hurries) = (shots is null && _window is not null, arguments.Has("--hurry"));
        Director = () => RunFrame(isWatched && (!hurries || Time.Frame % FramesInAHurry == 0));
        Stage = Stage.Over(() => Director());
        Stage.WatchTwins();
        Stage.Pace = !isWatched || hurries ? default : TimeSpan.FromSeconds(1 / Time.FramesPerSecond);
        Road = new(Stage) { Steps = { ["date"] = static _ => { }, ["pass"] = _clock.Pass, ["slow"] = Slow, ["shot"] = Shot, ["snap"] = SnapPassing } };
        (_player, _watchesNotices, Road.Steps["watch"]) = (new(Stage, Server), heading.ContainsKey("watch"), static _ => { });
        _player.AddTo(Road);
        Scenes.Load("Boot");
    }

    public void RunFrame(bool isShown)
    {
        RunGameFrame(isShown);
        PassNotices();
    }

    public void RunGameFrame(bool isShown)
    {
        if (Time.RealNow >= _slowUntil)
            Workers.CatchUp();
        if (isShown && _window is not null)
            _window.Step();
        else
            World.RunFrame();
        if (Server.Faults.Damage is not null)
            _damageWatch.Check(Stage, isServed: Time.RealNow >= _slowUntil);
        // This exception is how the game goes back to its title, and some of what a faulty server refuses leaves a line.
        Stage.Errors.RemoveAll(error => error.Contains(nameof(ReturnToTitleException))
            || Server.Faults.Chance is not null && (error.StartsWith("*** API error") || error.StartsWith("Invalid Error")));
    }

    /// <summary>Tapping them away takes frames of its own.</summary>
    public void PassNotices()
    {
        if (!_watchesNotices)
            _player.PassNoticesThatCame();
    }

    /// <summary>The second battle of a road has the same luck, however long the way to it took and whichever screens lay on it.</summary>
    void SeedScene(string scene)
    {
        _visits[scene] = _visits.GetValueOrDefault(scene) + 1;
        var seed = Rng.SeedOf(scene, Seed + _visits[scene]);
        Rng.Seed(seed);
        BattleManager.Seed = seed;
    }

    /// <summary>For so many seconds no answer and no file arrives.</summary>
    void Slow(string seconds) => _slowUntil = Time.RealNow + Road.Number(seconds);

    /// <summary>Waits until the screen is at rest and sound, at all widths, and takes its picture.</summary>
    void Shot(string name)
    {
        const float MostMovement = 3;
        Stage.WaitUntil(SequenceManager.IsTransitionStateNone, what: "the cover to open");
        for (var end = Time.RealNow + MostMovement; Time.RealNow < end && (IsMoving() || Faults().Count > 0);)
            Stage.Run();
        Stage.WaitUntil(static () => Time.RealNow > DramaText.NextPieceBy, what: "the text to be typed");
        var (width, height) = (Screen.Width, Screen.Height);
        var faults = new List<string>();
        foreach (var other in Widths)
        {
            Resize(other, Height);
            faults.AddRange(Faults().Select(fault => $"at {other}: {fault}"));
        }
        Resize(width, height);
        // Not sooner: a file that has just arrived reaches its widget a frame later.
        Snap(name);
        if (faults.Count > 0)
            throw new StageException("The screen has faults:\n" + string.Join('\n', faults));
    }

    List<string> Faults() => [.. ScreenCheck.Run(), .. FaceCheck.Run(_art)];

    bool IsMoving() => AssetBundleManager.Get().isLoadRequestFile() || Stage.Sees("_progressText")
        || World.FindAll<Tween>().Exists(static tween => tween is { IsLive: true, Loop: TweenLoop.Once });

    /// <summary>The window itself stays as it is, so these frames are not shown.</summary>
    static void Resize(int width, int height)
    {
        Screen.Resize(width, height);
        World.RunFrame();
        World.RunFrame();
    }

    /// <summary>The picture of this very frame. Only of what a shot would let pass is something asked.</summary>
    void SnapPassing(string name)
    {
        Snap(name);
        if (FaceCheck.BadgesOnFaces().FirstOrDefault() is { } fault)
            throw new StageException(fault);
    }

    /// <summary>The picture of this very frame, unchecked.</summary>
    public void Snap(string name)
    {
        if (_shots is not null)
            _window?.Shot($"{_shots}-{name}.png");
    }

    public void Dispose()
    {
        const int MostFramesToSave = 60;
        var farewell = new Farewell();
        for (var frame = 0; frame < MostFramesToSave && !farewell.IsOver(); frame++)
            RunGameFrame(isShown: false);
        File.WriteAllText(_clockFile, _clock.GetUtcNow().AddMinutes(1).ToString("o", CultureInfo.InvariantCulture));
        if (_window is null)
        {
            World.Quit();
            LocalSettings.Save();
        }
        _window?.Dispose();
        _game.Dispose();
    }
}
