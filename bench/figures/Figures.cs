using System.Diagnostics;

namespace Veylorn.Bench;

/// <summary>All figures in one short run. Much of the game lives as long as its process, so each bench gets one of its own.</summary>
static class Figures
{
    const string Peer = "Peer", Title = "Title", Openings = "Scenes";

    /// <param name="wanted">Parts of the benches' names; none for all.</param>
    public static void Measure(string[] wanted)
    {
        Cost.PrintHeading();
        foreach (var bench in typeof(Figures).Assembly.GetExportedTypes().Where(static type => type.Name.EndsWith("Bench", StringComparison.Ordinal)))
        {
            if (IsWanted(bench.Name))
                for (var variant = 0; variant < QuickRun.Variants(bench).Length; variant++)
                    Run(Environment.ProcessPath!, "--one", bench.Name, $"{variant}");
            // Right after ours, while the machine is in the same mood.
            if (bench == typeof(InterfaceBench) && IsWanted(Peer) && Path.Combine(AppContext.BaseDirectory, "peer", Peer) is var peer && File.Exists(peer))
                Run(peer);
        }
        if (IsWanted(Title))
            StartTwice();
        if (IsWanted(Openings))
            SceneOpenings.Measure();

        bool IsWanted(string name) => wanted.Length == 0 || wanted.Any(name.Contains);
    }

    /// <summary>The first start draws its pictures, the second finds them.</summary>
    static void StartTwice()
    {
        var data = Directory.CreateTempSubdirectory("veylorn").FullName;
        foreach (var start in new[] { "First start: ", "Second start: " })
        {
            Console.Write(start);
            Run(Environment.ProcessPath!, "--until", "title", "--data", data);
        }
        Directory.Delete(data, recursive: true);
    }

    static void Run(string program, params string[] arguments)
    {
        using var process = Process.Start(program, arguments);
        process.WaitForExit();
        if (process.ExitCode != 0)
            Environment.ExitCode = 1;
    }
}
