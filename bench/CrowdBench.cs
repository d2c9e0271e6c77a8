using BenchmarkDotNet.Attributes;
using Raylib_cs;
using Veylorn.Desktop;
using Veylorn.Server;

namespace Veylorn.Bench;

/// <summary>Drawn frames from all over the two most crowded shows: seven against fifteen, and a sortie of 190. Needs a screen.</summary>
[MemoryDiagnoser, InProcess, WarmupCount(3), IterationCount(60)]
public class CrowdBench
{
    const int FramesBetween = 8;

    WindowHost _host;
    int _most;

    [Params("battle", "sortie")]
    public string Show { get; set; }

    [GlobalSetup]
    public void Open()
    {
        GameArt.Install(Path.Combine(Path.GetTempPath(), "veylorn-bench-art"), new GameWorld(Path.Combine(AppContext.BaseDirectory, "world")).TraitsOf, isSilent: true);
        Workers.AreHeld = true;
        _host = new("bench", 1136, 640);
        Raylib.ClearWindowState(ConfigFlags.VSyncHint);
        if (Show == "battle")
        {
            BattleBench.Begin(enemies: 15, hp: 600);
            return;
        }
        var root = UiRoot.Create();
        root.Add<WkitRootCustom>();
        Gallery.Open(Gallery.Named("sortie-crowd"), root);
        while (!World.Find<SortieBattleManager>())
            Skip();
    }

    /// <summary>The last of them is shown, so that the measured one need not bring the new pictures of them all to the screen.</summary>
    [IterationSetup]
    public void Skip()
    {
        for (var frame = 0; frame < FramesBetween; frame++)
        {
            Workers.CatchUp();
            World.RunFrame();
        }
        _host.Step();
        _most = Math.Max(_most, BattleManager.Get()?.GetAllCharaList().Count(static unit => unit.CanBeFound) ?? 0);
    }

    [Benchmark]
    public void Frame() => _host.Step();

    [GlobalCleanup]
    public void Close()
    {
        if (_most > 0)
            Console.WriteLine($"// up to {_most} on the field");
        _host.Dispose();
    }
}
