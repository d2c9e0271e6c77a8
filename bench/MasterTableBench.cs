/*
 * Splits the cost of reading a table of 5,000 rows into stages, all from the same UTF-8 bytes.
 * Serializer fills typed rows directly and is the baseline; Document only parses and counts. Parse
 * runs the game's own reader, and ParseAndFill goes on from its result to typed rows, so the
 * difference between these two is the price of filling.
 */
using System.Text;
using System.Text.Json;
using BenchmarkDotNet.Attributes;

namespace Veylorn.Bench;

/// <summary>What reading and filling a master table costs, beside what the bare serializer needs for the same bytes.</summary>
[MemoryDiagnoser]
public class MasterTableBench
{
    public class Row
    {
        public int id, rarity, jobtype, homeid, attack, critical, guard, hp, exp, ring = -1, sp_ring;
        public string name, profile, model;
        public float atkrange, modelscale, speed;
        public bool weaponChange, hidden;
        public int[]? skills;
        public long flag;
    }

    public record Table(int res, Row[] list);

    /// <summary>
    /// The serializer ignores public fields by default, and Row has nothing else, so without this
    /// its rows would stay empty.
    /// </summary>
    static readonly JsonSerializerOptions Fields = new() { IncludeFields = true };

    /// <summary>
    /// Row 1 gets id 10001, model char00001_body and atkrange 0.2. The flag is multiplied as a
    /// long, since from row 3 on it exceeds an int.
    /// </summary>
    readonly byte[] _table = Encoding.UTF8.GetBytes("""{"res":0,"list":[""" + string.Join(',', Enumerable.Range(1, 5000).Select(i =>
        $$"""
        {"id":{{i + 10000}},"name":"守護者{{i}}","profile":"在邊境的村子長大，成為騎士的少女。\n第{{i}}位。","model":"char{{i:D5}}_body","rarity":{{i % 6}},"jobtype":{{i % 5}},"homeid":{{i % 20}},"attack":{{i * 7 % 9000}},"critical":{{i * 5 % 9000}},"guard":{{i * 3 % 9000}},"hp":{{i * 11 % 20000}},"exp":{{i % 3}},"ring":{{i % 700}},"atkrange":0.{{i % 9 + 1}},"modelscale":0.8,"weaponChange":true,"skills":[{{i}},{{i + 1}}],"flag":{{i * 1000000007L}}}
        """)) + "]}");

    [Benchmark(Baseline = true)]
    public object? Serializer() => JsonSerializer.Deserialize<Table>(_table, Fields);

    [Benchmark]
    public object? Document()
    {
        using var document = JsonDocument.Parse(_table);
        return document.RootElement.GetProperty("list").GetArrayLength();
    }

    [Benchmark]
    public object? Parse() => Json.Deserialize(_table);

    [Benchmark]
    public object? ParseAndFill() => Json.ReadRows<Row>(Json.Deserialize(_table) as Dictionary<string, object?>, "list");
}
