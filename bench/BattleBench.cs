/*
 * Measures three minutes of simulated battle, one frame after the other. Before each measured run
 * Load calls Begin, which resets the static managers, loads the tables and plays on until the
 * fight itself has started; ThreeMinutes then only advances the world. When the runs are over,
 * WatchMemory starts fresh battles to count the frames that allocate nothing and to compare the
 * memory held early and late.
 */
using BenchmarkDotNet.Attributes;
using Veylorn.Desktop;
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Bench;

/// <summary>Battles without a window: seven against waves of ten on the large field.</summary>
/// <remarks>The runtime compiles some 7,000 methods anew during the first eight battles.</remarks>
[MemoryDiagnoser, InProcess, WarmupCount(8), IterationCount(5)]
public class BattleBench
{
    const int Minutes = 3;

    [GlobalSetup]
    public void Install() => InstallPlainArt();

    /// <summary>
    /// With an iteration setup BenchmarkDotNet calls the benchmark once per iteration by default,
    /// so each measured run gets a battle of its own.
    /// </summary>
    [IterationSetup(Target = nameof(ThreeMinutes))]
    public void Load() => Begin(enemies: 10, hp: 60);

    internal static void Begin(int enemies, int hp)
    {
        World.Reset();
        DataManager.Reset();
        SequenceManager.Reset();
        LocalSettings.Open(null);
        Screen.Resize(1136, 640);
        SequenceManager.CreateLoadingTransition();
        LoadTables();
        BattleManager.Seed = 1;
        Scenes.Load(EnterCrowd(enemies, hp));
        // While there is no manager yet the left side is null, which also differs from Battle, so
        // the loop waits for both.
        while (BattleManager.Get()?.battleSeq != eBattleSeq.Battle)
            World.RunFrame();
        AutoCtrlManager.enableAutoCtrl = true;
    }

    [Benchmark]
    public void ThreeMinutes()
    {
        for (var frame = 0; frame < Minutes * 60 * Time.FramesPerSecond; frame++)
            World.RunFrame();
        // Frames after the end of a battle would be other work than the fight, and would falsify
        // the mean.
        if (BattleManager.Get()!.battleSeq != eBattleSeq.Battle)
            throw new InvalidOperationException("The battle was decided before its time");
    }

    [GlobalCleanup]
    public void WatchMemory()
    {
        const int Frames = 60 * (int)Time.FramesPerSecond;
        Load();
        Console.WriteLine($"// {Enumerable.Range(0, Frames).Count(static _ => Cost.Of(static () => World.RunFrame()).Bytes == 0)} of a minute's {Frames} frames allocate nothing");
        PlayFifty();
    }

    void PlayFifty()
    {
        double[] megabytes = [.. Enumerable.Range(0, 50).Select(battle =>
        {
            Load();
            for (var frame = 0; frame < 3 * Time.FramesPerSecond; frame++)
                World.RunFrame();
            // A full collection is slow, so only the two battles that are printed pay for it:
            // index 4 is the 5th, 49 the 50th.
            return battle is 4 or 49 ? GC.GetTotalMemory(forceFullCollection: true) / 1e6 : 0;
        })];
        Console.WriteLine($"// {megabytes[4]:0.0} MB in the 5th battle of three seconds, {megabytes[49]:0.0} MB in the 50th");
    }
}
