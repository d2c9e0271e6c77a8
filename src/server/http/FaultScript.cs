namespace Veylorn.Server;

/// <summary>The faults to come, by path; each is used once, in the order in which they were added.</summary>
public sealed class FaultScript
{
    readonly Dictionary<string, Queue<Fault>> _faults = [];

    static readonly Fault[] Mishaps = [new() { Result = (int)Result.NotUsable }, new() { Cut = true }, new() { Damage = true }];

    /// <summary>With it, one of twenty requests that have no fault of their own is refused, cut or damaged. Files and tables are spared.</summary>
    public Random? Chance { get; set; }

    /// <summary>With it, some of the answers that have no fault of their own are spoilt, tables included.</summary>
    public DamagedAnswers? Damage { get; set; }

    public void Add(string path, Fault fault, int times = 1)
    {
        lock (_faults)
        {
            if (!_faults.TryGetValue(path, out var queue))
                _faults[path] = queue = [];
            for (var i = 0; i < times; i++)
                queue.Enqueue(fault);
        }
    }

    public void Clear()
    {
        lock (_faults)
            _faults.Clear();
    }

    internal Fault? Take(string path)
    {
        lock (_faults)
            return _faults.TryGetValue(path, out var queue) && queue.TryDequeue(out var fault) ? fault : Draw(path);
    }

    Fault? Draw(string path)
    {
        var isCall = path.Split('/') is not [_, "contents" or "data" or "web", ..];
        return isCall && Chance?.Next(20) == 0 ? Mishaps[Chance.Next(Mishaps.Length)] : null;
    }
}
