using BenchmarkDotNet.Attributes;
using Raylib_cs;
using Veylorn.Desktop;
using Veylorn.Engine;

namespace Veylorn.Bench;

/// <summary>A drawn frame of the sortie's first clashes, a hundred figures against ninety. Needs a screen.</summary>
[MemoryDiagnoser, InProcess, WarmupCount(1), IterationCount(5), InvocationCount(48)]
public class SortieBench
{
    static readonly string[] WayIn = ["as veteran", "scene Map"];

    readonly string _data = Directory.CreateTempSubdirectory("veylorn").FullName;
    ScriptedGame _game;

    [GlobalSetup]
    public void SetOut()
    {
        _game = new(new(["--data", _data, "--size", "1136x640"]), new Dictionary<string, string> { ["as"] = "veteran" }, shots: _data);
        Raylib.ClearWindowState(ConfigFlags.VSyncHint);
        Array.ForEach(WayIn, _game.Road.Play);
        SequenceManager.ChangeSequence("Sortie");
        Array.ForEach(["scene Sortie", "read"], _game.Road.Play);
        World.Find<SeqSortie>()!.StopAllRoutines();
        var main = World.Find("Null_Main")!;
        main.Active = World.Find(PanelSortie.ObjectName)!.Active = false;
        var field = new SceneObject("Field", main.Parent);
        field.Add<GalleryScene>().StartRoutine(Gallery.FullSortie(field));
        _game.Road.Play("see _chainAnim");
    }

    [Benchmark]
    public void Frame() => _game.ShowFrame();

    [GlobalCleanup]
    public void Close()
    {
        _game.Dispose();
        Directory.Delete(_data, recursive: true);
    }
}
