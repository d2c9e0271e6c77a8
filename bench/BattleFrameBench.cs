using BenchmarkDotNet.Attributes;
using Raylib_cs;
using Veylorn.Desktop;
using Veylorn.Server;

namespace Veylorn.Bench;

/// <summary>A drawn frame of seven against fifteen, while one skill follows the other. Needs a screen.</summary>
[MemoryDiagnoser, InProcess, WarmupCount(1), IterationCount(80), InvocationCount(16)]
public class BattleFrameBench
{
    const int Enemies = 15, FramesBetweenSkills = 20, FramesUntilAllIsSeen = 1300;

    WindowHost _host;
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
        // Each effect is made when it is first seen.
        while (_frames < FramesUntilAllIsSeen)
        {
            Command();
            World.RunFrame();
        }
        _host.Step();
    }

    [Benchmark]
    public void Frame()
    {
        Command();
        _host.Step();
    }

    [GlobalCleanup]
    public void Close() => _host.Dispose();

    void Command()
    {
        var battle = BattleManager.Get()!;
        if (++_frames % FramesBetweenSkills == 0 && battle.GetAllCharaList(eCharaType.PLAYER) is var party)
            party[_frames / FramesBetweenSkills % party.Count].RequestSkill(1);
        // Nobody may break through, or it would be the picture of a defeat that is measured.
        foreach (var enemy in battle.GetAllCharaList(eCharaType.ENEMY))
            if (enemy.GroundX >= GroundManager.GetGroundXMax())
                enemy.Position = GroundManager.GetPos(0, enemy.GroundZ);
    }
}
