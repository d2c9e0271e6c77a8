using System.Diagnostics;
using System.Globalization;
using Raylib_cs;
using Veylorn.Desktop;
using static Veylorn.LoadingTransition;

namespace Veylorn.Bench;

/// <summary>
/// How long the player looks at the cover: from the frame in which it has closed to the one in which the scene says that it is ready.
/// These frames are drawn, and each lasts at least its thirtieth of a second. A cover's own show is not counted.
/// </summary>
sealed class SceneOpenings
{
    const string Title = "TitleTop";
    const char Gap = '\t';

    readonly ScriptedGame _game;
    readonly bool _measuresLogin;
    string _shownScene = "";
    (int Frames, double Wall, double Thread) _sum;

    SceneOpenings(ScriptedGame game, bool measuresLogin) => (_game, _measuresLogin) = (game, measuresLogin);

    /// <summary>A battle opens the cover at once and loads behind one of its own.</summary>
    static bool IsOpening => SequenceManager.GetTransitionState() == (int)TransitionState.WaitTransition && !SequenceManager.TransitionFlag
        || BattleManager.Get()?.battleSeq is eBattleSeq.BGMTableLoadInit or eBattleSeq.BGMTableLoadWait or eBattleSeq.Init or eBattleSeq.Loading;

    public static void Measure()
    {
        var found = new List<(string Scene, int Frames, double Wall, double Thread)>();
        var (roads, bundles) = (FewestRoads(), Directory.CreateTempSubdirectory("veylorn").FullName);
        // Once unseen, to fill the device with the files.
        Parallel.ForEachAsync(roads, async (road, _) => await Play(road, bundles, "--blind")).Wait();
        // One after the other, since a single game's pixels take all cores.
        foreach (var road in roads)
            foreach (var line in Play(road, bundles, road == roads[^1] ? "--login" : "--drawn").Result)
                if (line.Split(Gap) is [var scene, var frames, var wall, var thread])
                    found.Add((scene, int.Parse(frames), Road.Number(wall), Road.Number(thread)));
        Directory.Delete(bundles, recursive: true);

        Console.WriteLine($"\n{"Scene",-30}{"openings",9}{"frames",8}{"median ms",11}{"slowest ms",12}{"thread",9}");
        foreach (var scene in found.GroupBy(static one => one.Scene).OrderByDescending(static scene => scene.Max(static one => one.Wall)))
        {
            var sorted = scene.OrderBy(static one => one.Wall).ToList();
            var usual = sorted[(sorted.Count - 1) / 2];
            Console.WriteLine($"{scene.Key,-30}{sorted.Count,9}{usual.Frames,8}{usual.Wall,11:0}{sorted[^1].Wall,12:0}{usual.Thread,9:0}");
        }
        var all = Directory.GetFiles("content/scenes").Select(Path.GetFileNameWithoutExtension).Order();
        Console.WriteLine("Not opened behind a cover: " + string.Join(", ", all.Except(found.Select(static one => one.Scene))));
    }

    /// <returns>The lines that it printed.</returns>
    static async Task<string[]> Play((string File, int Lines) road, string bundles, string option)
    {
        var data = Directory.CreateTempSubdirectory("veylorn");
        Directory.CreateSymbolicLink(Path.Combine(data.CreateSubdirectory("files").FullName, "Bundle"), bundles);
        string[] arguments = ["--openings", road.File, $"{road.Lines}", "--data", data.FullName, "--size", "1136x640", option];
        var start = new ProcessStartInfo(Environment.ProcessPath!, arguments) { RedirectStandardOutput = true };
        // Where nothing is measured, compiling the hot code anew would take longer than the road.
        if (option == "--blind")
            start.Environment["DOTNET_TC_CallCounting"] = "0";
        using var leg = Process.Start(start)!;
        var said = await leg.StandardOutput.ReadToEndAsync();
        await leg.WaitForExitAsync();
        data.Delete(recursive: true);
        return said.Split('\n');
    }

    /// <summary>Beginnings of roads that together enter every scene that a road names before its first restart.</summary>
    static List<(string File, int Lines)> FewestRoads()
    {
        var entries = (
            from file in Directory.GetFiles("tests/roads", "*.road", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            from step in File.ReadLines(file).Select(Road.Split).TakeWhile(static step => step.Word is not ("restart" or "follow" or "slow" or "faults")).Index()
            where step.Item.Word == "scene"
            select (File: file, Lines: step.Index + 1, Scene: step.Item.Text)).ToList();
        var chosen = new List<(string File, int Lines)>();
        // Those that lie deepest in their roads bring others along.
        foreach (var nearest in entries.GroupBy(static entry => entry.Scene, static (_, ways) => ways.MinBy(static way => way.Lines)).OrderByDescending(static way => way.Lines))
            if (!entries.Exists(entry => entry.Scene == nearest.Scene && chosen.Exists(road => road.File == entry.File && road.Lines >= entry.Lines)))
                chosen.Add((nearest.File, nearest.Lines));
        return chosen;
    }

    /// <summary>Plays the beginning of one road and prints a line for each opening.</summary>
    public static void Play(Arguments arguments)
    {
        var asked = arguments.After("--openings").ToArray();
        var lines = File.ReadLines(asked[0]).Take(int.Parse(asked[1])).ToList();
        using var game = new ScriptedGame(arguments, Roads.Heading(lines), shots: null);
        if (!arguments.Has("--blind"))
        {
            Raylib.ClearWindowState(ConfigFlags.VSyncHint);
            // The player reads the title meanwhile.
            Templates.ReadAhead().Wait();
        }
        (game.Stage.Pace, game.Director) = (default, new SceneOpenings(game, arguments.Has("--login")).RunFrame);
        // Whether a picture is sound is not measured here.
        game.Road.Steps["shot"] = _ => game.Stage.WaitUntil(SequenceManager.IsTransitionStateNone, what: "the cover to open");
        try
        {
            lines.ForEach(game.Road.Play);
        }
        catch (StageException e)
        {
            // What it has measured until then counts all the same.
            Console.Error.WriteLine($"{asked[0]} stops early: {e.Message.Split('\n')[0]}");
            return;
        }
        game.Stage.WaitUntil(static () => !IsOpening && SequenceManager.IsTransitionStateNone() || SystemWindow.isWindowExist());
    }

    void RunFrame()
    {
        TimeFrame();
        _game.PassNotices();
    }

    void TimeFrame()
    {
        // All roads begin alike.
        if (_shownScene is "" or "Boot" or Title && !_measuresLogin)
        {
            _game.RunGameFrame(isShown: false);
            _shownScene = IsOpening ? _shownScene : Scenes.Current;
            return;
        }
        // The last frames before a change bring the old scene's pictures and shaders to the screen, where the player has had them all along.
        if (!IsOpening || SystemWindow.isWindowExist())
        {
            _game.RunGameFrame(isShown: SequenceManager.GetTransitionState() is (int)TransitionState.FadeIn or (int)TransitionState.FadeWait && Time.Frame % 3 == 0);
            if (_sum.Frames == 0)
                _shownScene = Scenes.Current;
            return;
        }
        var cost = Cost.Of(() => _game.RunGameFrame(isShown: true));
        _sum = (_sum.Frames + 1, _sum.Wall + Math.Max(cost.Wall, 1000 / Time.FramesPerSecond), _sum.Thread + cost.Thread);
        if (IsOpening)
            return;
        var name = Scenes.Current == _shownScene ? $"within {_shownScene}" : _shownScene == Title ? "login" : Scenes.Current;
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name}{Gap}{_sum.Frames}{Gap}{_sum.Wall:0}{Gap}{_sum.Thread:0}"));
        (_sum, _shownScene) = (default, Scenes.Current);
    }
}
