using System.Text.Json;
using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>The tables as the client gets them today: the world's files, with the calendar's periods written into those that have any.</summary>
public sealed class DatedTables(GameWorld world)
{
    readonly Lock _gate = new();
    Dictionary<string, MasterTable> _tables = [];
    int _day = -1;

    public IReadOnlyDictionary<string, MasterTable> At(int now)
    {
        lock (_gate)
        {
            if (_day != Calendar.Day(now))
                (_tables, _day) = (Make(now), Calendar.Day(now));
            return _tables;
        }
    }

    /// <summary>The constants have no version and are always fetched.</summary>
    public Dictionary<string, int> Versions(int now) => At(now).Where(table => table.Key != "const").ToDictionary(table => table.Key, table => table.Value.Version);

    Dictionary<string, MasterTable> Make(int now)
    {
        var dated = new Dictionary<string, JsonNode>();
        foreach (var feature in Feature.All)
            feature.Date(world, now, name => dated.GetValueOrDefault(name) ?? (dated[name] = world.Read(name)));
        var tables = new Dictionary<string, MasterTable>(world.Tables);
        foreach (var (name, table) in dated)
            tables[name] = new(JsonSerializer.SerializeToUtf8Bytes(table, Answer.Json));
        return tables;
    }
}
