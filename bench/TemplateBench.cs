using BenchmarkDotNet.Attributes;

namespace Veylorn.Bench;

/// <summary>Opens a window from its template, against the same nodes and widgets made by hand.</summary>
[MemoryDiagnoser, ShortRunJob]
public class TemplateBench
{
    SceneObject _root;
    List<(int Parent, Type[] Parts)> _nodes = [];

    [GlobalSetup]
    public void SetUp()
    {
        World.Reset();
        _root = UiRoot.Create();
        _nodes = [];
        Note(Templates.Create("Common/Panel_Common", _root)!, -1);
    }

    void Note(SceneObject at, int parent)
    {
        // The window's own class can't live without the fields that its template fills.
        _nodes.Add((parent, [.. at.Components.Select(static c => c.GetType()).Where(static type => type.Assembly == typeof(Component).Assembly)]));
        var index = _nodes.Count - 1;
        foreach (var child in at.Children)
            Note(child, index);
    }

    [Benchmark(Baseline = true)]
    public void ByHand()
    {
        var made = new SceneObject[_nodes.Count];
        for (var i = 0; i < made.Length; i++)
        {
            made[i] = new("node", i == 0 ? _root : made[_nodes[i].Parent]);
            foreach (var part in _nodes[i].Parts)
                made[i].Add(part);
        }
        made[0].DestroyNow();
    }

    [Benchmark]
    public void FromTemplate() => Templates.Create("Common/Panel_Common", _root)!.DestroyNow();
}
