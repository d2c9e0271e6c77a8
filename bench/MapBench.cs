using BenchmarkDotNet.Attributes;
using Veylorn.Desktop;

namespace Veylorn.Bench;

/// <summary>A frame of the world map while nobody touches it, without a window. It must allocate nothing.</summary>
[MemoryDiagnoser, InProcess]
public class MapBench
{
    readonly string _data = Directory.CreateTempSubdirectory("veylorn").FullName;
    ScriptedGame _game;

    [GlobalSetup]
    public void Open()
    {
        string[] road = ["as veteran", "scene Map", "wait 10"];
        _game = new(new(["--data", _data, "--blind"]), Roads.Heading(road), shots: null);
        Array.ForEach(road, _game.Road.Play);
    }

    [Benchmark]
    public void IdleFrame() => World.RunFrame();

    [GlobalCleanup]
    public void Close()
    {
        _game.Dispose();
        Directory.Delete(_data, recursive: true);
    }
}
