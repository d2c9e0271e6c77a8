using BenchmarkDotNet.Attributes;

namespace Veylorn.Bench;

/// <summary>A frame without a window in a scene with 5,000 live components, against a loop that calls as many objects.</summary>
[MemoryDiagnoser, ShortRunJob]
public class SceneBench
{
    const int Nodes = 1250;

    class Turner : Component
    {
        float _turn;

        public void Turn() => _turn += Time.Delta;
        protected override void OnFrame() => Turn();
    }

    readonly List<Turner> _turners = [];

    [GlobalSetup]
    public void Fill()
    {
        World.Reset();
        var root = UiRoot.Create();
        var row = root;
        // A screenful as the game has it: each node is seen, can be touched, and has something to do.
        for (var i = 0; i < Nodes; i++)
        {
            var node = new SceneObject("node", i % 10 == 0 ? root : row);
            if (i % 10 == 0)
                row = node;
            node.Add<Sprite>().SpriteName = Sprite.Plain;
            node.Add<Collider>();
            _turners.Add(node.Add<Turner>());
            _turners.Add(node.Add<Turner>());
        }
        World.RunFrame();
    }

    [Benchmark(Baseline = true)]
    public void ByHand()
    {
        foreach (var turner in _turners)
            turner.Turn();
    }

    [Benchmark]
    public void Frame() => World.RunFrame();

    /// <summary>Something comes or goes in every frame, so the order of calls is found anew.</summary>
    [Benchmark]
    public void FrameWithChange()
    {
        _turners[^1].Object.Active = !_turners[^1].Object.Active;
        World.RunFrame();
    }

    [GlobalCleanup]
    public void Clear() => World.Reset();
}
