/*
 * Plays road files in child processes and reports which of them failed. The parent side splits
 * each road at its restart lines and starts this same program with --leg, the road and the index
 * of the line to begin at; in the child, PlayLeg plays from there up to the next restart. Both
 * sides expand the road with LinesOf, so an index means the same line in each. Legs of one run go
 * one after another and share a data folder, and each answers with its exit code and error output.
 */
using System.Diagnostics;
using Veylorn.Engine;

namespace Veylorn.Desktop;

/// <summary>
/// Plays roads side by side. Much of the game lives as long as its process, so each road gets a process of its own, and a new
/// one at each restart: a leg.
/// </summary>
static class Roads
{
    const string Restart = "restart", Follow = "follow", Account = "--as";

    public static void Play(Arguments arguments)
    {
        string[] roads = [.. arguments.After("--road").SelectMany(Find)];
        if (roads.Length == 0)
            throw new ArgumentException("Name a road or a folder of them, as in --road tests/roads/map");
        if (arguments.Has("--blind") && arguments.Shot is not null)
            throw new ArgumentException("Without a window there are no pictures: leave out --blind or --shot");
        var isWatched = !arguments.Has("--blind") && arguments.Shot is null;
        // A watched run takes one road at a time and ignores --jobs; blind runs and runs that take
        // pictures go side by side.
        var atOnce = new ParallelOptions { MaxDegreeOfParallelism = isWatched ? 1 : arguments.Number("--jobs", Environment.ProcessorCount) };
        var failed = 0;
        Parallel.ForEachAsync(roads, atOnce, async (road, _) =>
        {
            var clock = Stopwatch.StartNew();
            var failure = await Play(road, arguments);
            if (failure is not null)
                Interlocked.Increment(ref failed);
            Console.WriteLine(failure is null ? $"{road}: {clock.Elapsed.TotalSeconds:0.0} s" : $"{road} FAILED\n{failure}");
        }).Wait();
        // Waits for all roads, because each leg writes its own list as it ends.
        if (arguments["--opened"] is { } lists)
            OpenedTemplates.TellUnopened(lists);
        Console.WriteLine($"{roads.Length - failed} passed, {failed} failed");
        Environment.ExitCode = failed > 0 ? 1 : 0;
    }

    static IEnumerable<string> Find(string path) =>
        Directory.Exists(path) ? Directory.GetFiles(path, "*.road", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        : File.Exists(path) ? [path] : throw new ArgumentException($"There is no road {path}");

    /// <summary>A line "follow ../tutorial/whole.road" stands for all the lines of that road.</summary>
    static (string Place, string Text)[] LinesOf(string road) =>
    [
        .. File.ReadAllLines(road).SelectMany((line, at) =>
            Road.Split(line) is (Follow, var other) ? LinesOf(Path.Combine(Path.GetDirectoryName(road)!, other)) : [($"{road}({at + 1})", line)]),
    ];

    public static string[] FirstLeg(string road) => [.. LinesOf(road).Select(static line => line.Text).TakeWhile(static line => Road.Split(line).Word != Restart)];

    /// <returns>What went wrong; null when nothing did.</returns>
    static async Task<string?> Play(string road, Arguments arguments)
    {
        // An "as" line with one name, or none, needs a single run, whose legs read the line
        // themselves. "as A B" gives two runs, and the first failure skips the remaining accounts.
        if (Heading(LinesOf(road).Select(static line => line.Text)).GetValueOrDefault("as")?.Split(' ') is not { Length: > 1 } accounts)
            return await Play(road, arguments, []);
        foreach (var account in accounts)
            if (await Play(road, arguments, [Account, account]) is { } failure)
                return $"as {account}: {failure}";
        return null;
    }

    /// <param name="who">Names one of the road's accounts, if it has several.</param>
    static async Task<string?> Play(string road, Arguments arguments, string[] who)
    {
        // Carries the saved game and its clock from leg to leg. A folder named by --data is kept,
        // a temporary one goes even after a failure.
        var data = arguments["--data"] ?? Directory.CreateTempSubdirectory("veylorn-road").FullName;
        try
        {
            // Restarts at indices 4 and 9 give three legs, from 0, 4 and 9.
            var restarts = LinesOf(road).Index().Where(static line => Road.Split(line.Item.Text).Word == Restart).Select(static line => line.Index);
            foreach (var from in restarts.Prepend(0))
                if (await RunSelf(["--leg", road, $"{from}", "--data", data, .. who, .. arguments.Only("--blind", "--hurry", "--shot", "--size", "--opened")]) is (not 0, var said))
                    return said;
            return null;
        }
        finally
        {
            if (arguments["--data"] is null)
                Directory.Delete(data, recursive: true);
        }
    }

    /// <summary>Starts this program once more and waits for its end. One that hangs within a frame is ended.</summary>
    public static async Task<(int Code, string Said)> RunSelf(IEnumerable<string> arguments)
    {
        using var leg = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, arguments) { RedirectStandardError = true })!;
        using var patience = new CancellationTokenSource(TimeSpan.FromMinutes(30));
        // Killing the leg closes its error stream, which ends the read below.
        patience.Token.Register(leg.Kill);
        // Read to the end before waiting for the exit: a leg blocked on a full pipe would never
        // exit.
        var said = await leg.StandardError.ReadToEndAsync();
        await leg.WaitForExitAsync();
        // A crash in native code says nothing.
        return (leg.ExitCode, leg.ExitCode > 1 ? $"{said}The game died with the code {leg.ExitCode}.\n" : said);
    }

    /// <summary>The lines that say who plays and when.</summary>
    public static Dictionary<string, string> Heading(IEnumerable<string> lines) =>
        lines.Select(Road.Split).Where(static step => step.Word is "as" or "date" or "watch").ToDictionary();

    /// <summary>Plays from the beginning, or from a restart, up to the next one.</summary>
    public static void PlayLeg(Arguments arguments)
    {
        if (arguments.After("--leg").ToArray() is not [var road, var first])
            throw new ArgumentException("Only --road starts a leg");
        var (lines, from) = (LinesOf(road), int.Parse(first));
        var heading = Heading(lines.Select(static line => line.Text));
        // Replaces the whole list of the "as" line with the one account of this run.
        if (arguments[Account] is { } account)
            heading["as"] = account;
        // A road tests/roads/map/win.road becomes "map-win". The full path supplies a folder name
        // even when the road is given as a bare file name.
        var name = $"{Path.GetFileName(Path.GetDirectoryName(Path.GetFullPath(road)))}-{Path.GetFileNameWithoutExtension(road)}";
        Camera.ChecksStills = arguments.Has("--hurry");
        // Disposing the game writes the clock file from which the next leg takes its time.
        using var game = new ScriptedGame(arguments, heading, arguments.Shot is { } folder ? Path.Combine(folder, name) : null);
        // A leg from 4 begins on a restart line, so that line is played and only a later one ends
        // the leg.
        for (var at = from; at < lines.Length && (at == from || Road.Split(lines[at].Text).Word != Restart); at++)
            try
            {
                game.Road.Play(lines[at].Text);
            }
            catch (StageException e)
            {
                // Taken here because leaving the method disposes the game and its window.
                game.Snap("failed");
                throw new StageException($"{lines[at].Place}: {lines[at].Text}\n{e.Message}");
            }
        if (arguments["--opened"] is { } lists)
            OpenedTemplates.Write(lists, $"{name}-{from}");
    }
}
