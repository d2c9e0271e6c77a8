using BenchmarkDotNet.Attributes;
using Veylorn.Desktop;
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Bench;

/// <summary>Battles without a window: seven against waves of ten on the large field.</summary>
[MemoryDiagnoser, InProcess, WarmupCount(4), IterationCount(5)]
public class BattleBench
{
    const int Minutes = 3;

    [GlobalSetup]
    public void Install() => InstallPlainArt();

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
        while (BattleManager.Get()?.battleSeq != eBattleSeq.Battle)
            World.RunFrame();
        AutoCtrlManager.enableAutoCtrl = true;
    }

    [Benchmark]
    public void ThreeMinutes()
    {
        for (var frame = 0; frame < Minutes * 60 * Time.FramesPerSecond; frame++)
            World.RunFrame();
        if (BattleManager.Get()!.battleSeq != eBattleSeq.Battle)
            throw new InvalidOperationException("The battle was decided before its time");
    }
}
