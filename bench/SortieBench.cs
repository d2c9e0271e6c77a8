using BenchmarkDotNet.Attributes;
using Raylib_cs;
using Veylorn.Desktop;
using Veylorn.Server;

namespace Veylorn.Bench;

/// <summary>Drawn frames from all over a sortie of 190 figures. Needs a screen.</summary>
[MemoryDiagnoser, InProcess, WarmupCount(3), IterationCount(60)]
public class SortieBench
{
    const int FramesBetween = 8;

    WindowHost _host;

    [GlobalSetup]
    public void Open()
    {
        GameArt.Install(Path.Combine(Path.GetTempPath(), "veylorn-test-bundles", "art"),
            new GameWorld(Path.Combine(AppContext.BaseDirectory, "world")).TraitsOf, isSilent: true);
        Workers.AreHeld = true;
        _host = new("bench", 1136, 640);
        Raylib.ClearWindowState(ConfigFlags.VSyncHint);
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
    }

    [Benchmark]
    public void Frame() => _host.Step();

    [GlobalCleanup]
    public void Close() => _host.Dispose();
}
