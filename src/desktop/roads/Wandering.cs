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
            for (var left = minutes; left > 0;)
            {
                var length = Math.Min(left, random.Next(ShortestLeg, LongestLeg));
                left -= length;
                // What faults leave behind must not outlast them: with a sound server everything is in order again.
                string[][] stretches = arguments.Has("--faults") ? [["--faults"], []] : [[]];
                foreach (var faults in stretches)
                {
                    string[] leg = ["--wander-leg", $"{length / stretches.Length}", "--seed", $"{random.Next()}", "--data", data, "--blind", .. arguments.Only("--as", "--date"), .. faults];
                    if (Roads.RunSelf(leg).Result is (not 0, var said))
                        throw new StageException($"{said}The way there: ./play --road {Keep(WanderLog.Read(data), arguments["--as"] ?? "new", seed)} --shot out");
                }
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
            foreach (var step in FirstSteps(arguments, heading, isRestart: log.Road.Count > 0))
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

    /// <summary>The login fetches the tables, so it also meets the damage.</summary>
    static IEnumerable<string> FirstSteps(Arguments arguments, Dictionary<string, string> heading, bool isRestart)
    {
        var damage = $"damage {(arguments.Has("--faults") ? arguments.Number("--seed", 1) : 0)}";
        return isRestart ? ["restart " + damage, "start"]
            : [damage, .. heading.Select(static pair => $"{pair.Key} {pair.Value}"), .. heading.ContainsKey("as") ? Array.Empty<string>() : ["start"]];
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
