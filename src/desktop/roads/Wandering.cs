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
            for (var (left, at) = (minutes, 0); left > 0 || at % servers.Length > 0; at++)
            {
                var length = left > 0 ? Math.Min(left, random.Next(ShortestLeg, LongestLeg)) : ShortestLeg;
                left -= length;
                string[] leg = ["--wander-leg", $"{length}", "--seed", $"{random.Next()}", "--data", data, "--blind", .. arguments.Only("--as", "--date"), .. servers[at % servers.Length]];
                if (Roads.RunSelf(leg).Result is (not 0, var said))
                    throw new StageException($"{said}The way there: ./play --road {Keep(WanderLog.Read(data), arguments["--as"] ?? "new", seed)} --shot out");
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
        var heading = new[] { "date", "as" }.Where(word => arguments.Has("--" + word)).ToDictionary(word => word, word => arguments["--" + word]!);
        using var game = new ScriptedGame(arguments, heading, shots: null);
        var wanderer = new Wanderer(game, log, new(arguments.Number("--seed", 1)), arguments.Has("--faults"));
        try
        {
            foreach (var step in FirstSteps(arguments, heading, log.Road))
                wanderer.Do(step);
            if (arguments.Has("--faults"))
                wanderer.Do("faults");
            var before = Megabytes();
            wanderer.Wander(until: arguments.Number("--wander-leg", 1) * 60);
            log.Memory.Add([before, Megabytes()]);
        }
        finally
        {
            log.Templates.UnionWith(Templates.Used);
            log.Write(arguments["--data"]!);
        }
    }

    /// <summary>Damage begins, or ends, before the login: that fetches the tables.</summary>
    static string[] FirstSteps(Arguments arguments, Dictionary<string, string> heading, List<string> road)
    {
        string[] damage = arguments.Has("--faults") ? [$"damage {arguments.Number("--seed", 1)}"] : road.Exists(static step => step.Contains("damage ")) ? ["damage 0"] : [];
        if (road.Count > 0)
            return damage is [var change] ? [$"restart {change}", "start"] : ["restart"];
        return [.. damage, .. heading.Select(static pair => $"{pair.Key} {pair.Value}"), .. heading.ContainsKey("as") ? Array.Empty<string>() : ["start"]];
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
