using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using Raylib_cs;
using Veylorn.Desktop;
using Veylorn.Server;

namespace Veylorn.Bench;

/// <summary>A drawn frame of seven against fifteen, while one skill follows the other. Needs a screen.</summary>
[MemoryDiagnoser, InProcess, WarmupCount(1), IterationCount(4), InvocationCount(128)]
public class BattleFrameBench
{
    const int Enemies = 15, FramesBetweenSkills = 20;

    WindowHost _host;
    TimeSpan _cpuAtStart;
    int _frames;

    [GlobalSetup]
    public void Open()
    {
        GameArt.Install(Path.Combine(Path.GetTempPath(), "veylorn-test-bundles", "art"),
            new GameWorld(Path.Combine(AppContext.BaseDirectory, "world")).TraitsOf, isSilent: true);
        _host = new("bench", 1136, 640);
        Raylib.ClearWindowState(ConfigFlags.VSyncHint);
        BattleBench.Begin(Enemies, hp: 100_000);
        while (BattleManager.Get()!.GetMemberCount(eCharaType.ENEMY, onlyInGround: true) < Enemies)
            World.RunFrame();
        _host.Step();
        _cpuAtStart = Process.GetCurrentProcess().TotalProcessorTime;
    }

    [Benchmark]
    public void Frame()
    {
        var battle = BattleManager.Get()!;
        if (++_frames % FramesBetweenSkills == 0 && battle.GetAllCharaList(eCharaType.PLAYER) is var party)
            party[_frames / FramesBetweenSkills % party.Count].RequestSkill(1);
        // Nobody may break through, or it would be the picture of a defeat that is measured.
        foreach (var enemy in battle.GetAllCharaList(eCharaType.ENEMY))
            if (enemy.GroundX >= GroundManager.GetGroundXMax())
                enemy.Position = GroundManager.GetPos(0, enemy.GroundZ);
        _host.Step();
    }

    [GlobalCleanup]
    public void Close()
    {
        // On a machine that others use, this says more than the clock.
        var cpu = Process.GetCurrentProcess().TotalProcessorTime - _cpuAtStart;
        Console.WriteLine($"// {cpu.TotalMilliseconds / _frames:F1} ms of all cores together for each frame");
        _host.Dispose();
    }
}
