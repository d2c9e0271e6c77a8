using System.Diagnostics;
using System.Globalization;
using Veylorn.Engine;
using Veylorn.Server;

namespace Veylorn.Desktop;

static partial class Gallery
{
    const double Megabyte = 1 << 20;

    /// <summary>Opens and closes everything in the gallery without a window, as fast as the machine can. An error line or growing memory ends it.</summary>
    public static void Soak(Arguments arguments)
    {
        if (!double.TryParse(arguments["--soak"], CultureInfo.InvariantCulture, out var minutes))
            throw new ArgumentException("Say how many minutes, as in --soak 10");
        GameArt.Install(folder: null, new GameWorld(Path.Combine(AppContext.BaseDirectory, "world")).TraitsOf);
        using var stage = Stage.Open();
        stage.Root.Add<WkitRootCustom>();

        // The first rounds read templates and paint pictures; from then on nothing may be added.
        OpenAll(stage);
        OpenAll(stage);
        var (clock, rounds, start) = (Stopwatch.StartNew(), 0, Memory());
        Console.WriteLine($"{start:0.0} MB at the start");
        for (var told = 0.0; clock.Elapsed.TotalMinutes < minutes; rounds++)
        {
            OpenAll(stage);
            if (clock.Elapsed.TotalMinutes - told < minutes / 10)
                continue;
            told = clock.Elapsed.TotalMinutes;
            Console.WriteLine($"{Memory():0.0} MB after {told:0.0} minutes");
        }
        var end = Memory();
        Console.WriteLine($"{end:0.0} MB at the end, after {rounds * All.Count()} windows");
        if (end > start * 1.05 + 1)
            throw new InvalidOperationException("The memory grows");
    }

    static void OpenAll(Stage stage)
    {
        foreach (var exhibit in All.Except(Models))
        {
            var place = Open(exhibit, stage.Root);
            stage.Run(exhibit.Moments[^1]);
            stage.WaitUntil(static () => World.Find<WebView>() is not { IsLoading: true }, seconds: 1e6f);
            place.Destroy();
            stage.Run();
        }
    }

    static double Memory() => GC.GetTotalMemory(forceFullCollection: true) / Megabyte;
}
