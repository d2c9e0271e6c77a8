using BenchmarkDotNet.Attributes;

namespace Veylorn.Bench;

/// <summary>A big game table: finding one row must stay under 50 ns and allocate nothing.</summary>
[MemoryDiagnoser]
public class MasterListBench
{
    const int Rows = 20_000;

    readonly MasterList<sameCharacter> _list = new(row => row.cid);
    readonly sameCharacter[] _rows = [.. Enumerable.Range(1, Rows).Select(i => new sameCharacter { cid = i * 7 })];
    readonly int[] _wanted = new int[1024];
    Dictionary<string, object?> _table = [];
    int _at;

    [GlobalSetup]
    public void Setup()
    {
        _list.Publish(_rows);
        var random = new Random(1);
        for (var i = 0; i < _wanted.Length; i++)
            _wanted[i] = random.Next(1, Rows + 1) * 7;
        _table = new()
        {
            ["samechara"] = _rows
                .Select(object? (row) => new Dictionary<string, object?> { ["cid"] = row.cid, ["src_cid"] = row.src_cid })
                .ToList(),
        };
    }

    [Benchmark]
    public sameCharacter? Find() => _list.Find(_wanted[_at++ & 1023]);

    /// <summary>Compare the allocation with what the rows themselves take: 20,000 times 24 bytes.</summary>
    [Benchmark]
    public void Fill() => _list.Publish(Json.ReadRows<sameCharacter>(_table, "samechara"));
}
