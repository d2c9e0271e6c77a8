/*
 * Splits a long unattended game into legs and runs each as a run of its own, handing over through
 * a log in a temporary folder. Start draws each leg's length and seed and passes them to
 * Roads.RunSelf as arguments, which PlayLeg reads back. PlayLeg takes up the log, brings the game
 * to a beginning or a restart, plays until its time is up and writes the log again. When a leg
 * fails, Start keeps the road walked so far and throws; otherwise Tell sums up the log.
 */
using Veylorn.Engine;

namespace Veylorn.Desktop;

/// <summary>Lets a <see cref="Wanderer"/> loose without a window, restarts the game under it now and then, and tells what it met.</summary>
static class Wandering
{
    const int ShortestLeg = 5, LongestLeg = 25;

    public static void Start(Arguments arguments)
    {
        var (minutes, seed) = (arguments.Number("--wander", 10), arguments.Number("--seed", 1));
        var data = Directory.CreateTempSubdirectory("veylorn-wander").FullName;
        var random = new Random(seed);
        try
        {
            // What faults leave behind must not outlast them: after each leg with them comes one with a sound server.
            string[][] servers = arguments.Has("--faults") ? [["--faults"], []] : [[]];
            // With faults the loop also needs an even count of legs. If the first takes all 10
            // minutes, left is 0 but at is 1, so a sound leg of 5 follows and at 2 it ends.
            for (var (left, at) = (minutes, 0); left > 0 || at % servers.Length > 0; at++)
            {
                // The upper bound is exclusive, so a leg lasts 5 to 24 minutes, or less if less is
                // left; equal bounds give a waverer 5.
                var length = left > 0 ? Math.Min(left, random.Next(ShortestLeg, Wavers(arguments) ? ShortestLeg : LongestLeg)) : ShortestLeg;
                left -= length;
                string[] leg = ["--wander-leg", $"{length}", "--seed", $"{random.Next()}", "--data", data, "--blind", .. arguments.Only("--as", "--date", "--road"), .. servers[at % servers.Length]];
                // The road is copied while the message is built, before the finally block deletes
                // the folder it comes from.
                if (Roads.RunSelf(leg).Result is (not 0, var said))
                    throw new StageException($"{said}The way there: ./play --road {Keep(WanderLog.Read(data), Path.GetFileNameWithoutExtension(arguments["--road"]) ?? arguments["--as"] ?? "new", seed)} --shot out");
            }
            Tell(WanderLog.Read(data));
        }
        finally
        {
            Directory.Delete(data, recursive: true);
        }
    }

    public static void PlayLeg(Arguments arguments)
    {
        var log = WanderLog.Read(arguments["--data"]!);
        var random = new Random(arguments.Number("--seed", 1));
        var beginning = Beginning(arguments, random);
        using var game = new ScriptedGame(arguments, Roads.Heading(beginning), shots: null);
        var wanderer = new Wanderer(game, log, random, arguments.Has("--faults"));
        try
        {
            foreach (var step in FirstSteps(arguments, beginning, log.Road))
                wanderer.Do(step);
            if (arguments.Has("--faults"))
                wanderer.Do("faults");
            var before = Megabytes();
            var until = Time.RealNow + arguments.Number("--wander-leg", 1) * 60;
            if (Wavers(arguments))
                new Waverer(arguments["--road"]!, random, wanderer.Do).Waver(until);
            else
                wanderer.Wander(until);
            // Reached only by a leg that ends well, while the road and templates are written after
            // a failure too, since Start needs the road then.
            log.Memory.Add([before, Megabytes()]);
        }
        finally
        {
            log.Templates.UnionWith(Templates.Used);
            log.Write(arguments["--data"]!);
        }
    }

    /// <summary>A folder holds no road to follow, but ways to choose from.</summary>
    static bool Wavers(Arguments arguments) => Directory.Exists(arguments["--road"]);

    /// <summary>Who plays, and when; then perhaps a road, which is left somewhere before its first restart.</summary>
    static string[] Beginning(Arguments arguments, Random random)
    {
        if (arguments["--road"] is { } road && !Wavers(arguments))
        {
            var lines = Roads.FirstLeg(road);
            // Keeps at least everything up to the first "as" or "start", and at most all: with
            // that word at index 1 of 6 lines, 2 to 6 lines stay.
            return lines[..random.Next(Array.FindIndex(lines, static line => Road.Split(line).Word is "as" or "start") + 1, lines.Length + 1)];
        }
        var heading = new[] { "date", "as" }.Where(word => arguments.Has("--" + word)).Select(word => $"{word} {arguments["--" + word]}");
        return [.. heading, .. arguments.Has("--as") ? Array.Empty<string>() : ["start"]];
    }

    /// <summary>Damage begins, or ends, before the login: that fetches the tables.</summary>
    static string[] FirstSteps(Arguments arguments, string[] beginning, List<string> road)
    {
        string[] damage = arguments.Has("--faults") ? [$"damage {arguments.Number("--seed", 1)}"] : road.Exists(static step => step.Contains("damage ")) ? ["damage 0"] : [];
        // A road already in the log means a later leg, which restarts instead of beginning anew. A
        // change of damage travels with the restart, as in "restart damage 0", and then needs its
        // own "start".
        if (road.Count > 0)
            return damage is [var change] ? [$"restart {change}", "start"] : ["restart"];
        return [.. damage, .. beginning];
    }

    static double Megabytes() => GC.GetTotalMemory(forceFullCollection: true) / (double)(1 << 20);

    static string Keep(WanderLog log, string account, int seed)
    {
        var road = Path.Combine("artifacts", "wander", $"{account}-{seed}.road");
        Directory.CreateDirectory(Path.GetDirectoryName(road)!);
        File.WriteAllLines(road, log.Road);
        return road;
    }

    static void Tell(WanderLog log)
    {
        var unseen = Templates.Paths.Except(log.Templates, StringComparer.OrdinalIgnoreCase).ToList();
        Console.WriteLine("Memory, from each start to its end: " + string.Join(", ", log.Memory.Select(static leg => $"{leg[0]:0} to {leg[1]:0} MB")));
        Console.WriteLine("Scenes seen: " + string.Join(' ', log.Scenes));
        Console.WriteLine($"{unseen.Count} templates never seen: " + string.Join(' ', unseen));
    }
}
