namespace Veylorn.Server;

/// <summary>The faults to come, by path; each is used once, in the order in which they were added.</summary>
public sealed class FaultScript
{
    readonly Dictionary<string, Queue<Fault>> _faults = [];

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
            return _faults.TryGetValue(path, out var queue) && queue.TryDequeue(out var fault) ? fault : null;
    }
}
