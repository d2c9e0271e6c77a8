using System.Text.Json;
using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>
/// The tables as a client gets them today: the world's files, with the calendar's periods written into those that have any. Whatever has a
/// "from_day" comes to a player with that day of playing, so that a first evening isn't spent on announcements.
/// </summary>
public sealed class DatedTables(GameWorld world)
{
    /// <summary>From then on a player has everything.</summary>
    public const int LastDay = 7;

    const string FromDay = "from_day";

    readonly Lock _gate = new();
    readonly Dictionary<int, Dictionary<string, MasterTable>> _tables = [];
    readonly Dictionary<string, JsonNode> _growing = [];
    Dictionary<string, MasterTable> _common = [];
    int _day = -1;

    /// <param name="playerDay">Which day of playing it is for whoever asks.</param>
    public IReadOnlyDictionary<string, MasterTable> At(int now, int playerDay = LastDay)
    {
        lock (_gate)
        {
            if (_day != Calendar.Day(now))
                Date(now);
            return _tables.GetValueOrDefault(playerDay) ?? (_tables[playerDay] = TablesOn(playerDay));
        }
    }

    /// <summary>With the time, for a client that has to set its clock. The constants have no version and are always fetched.</summary>
    public Dictionary<string, int> Versions(int now, int playerDay) =>
        new(At(now, playerDay).Where(table => table.Key != "const").Select(table => KeyValuePair.Create(table.Key, table.Value.Version))) { ["servertime"] = now, ["reload"] = 1 };

    void Date(int now)
    {
        var dated = new Dictionary<string, JsonNode>();
        JsonNode Table(string name) => dated.GetValueOrDefault(name) ?? (dated[name] = world.Read(name));
        foreach (var feature in Feature.All)
            feature.Date(world, now, Table);
        (_day, _common) = (Calendar.Day(now), new(world.Tables));
        _tables.Clear();
        foreach (var (name, _) in world.Tables.Where(static table => table.Value.Grows))
            _growing[name] = Table(name);
        foreach (var (name, table) in dated.ExceptBy(_growing.Keys, static table => table.Key))
            _common[name] = Pack(table);
    }

    Dictionary<string, MasterTable> TablesOn(int playerDay)
    {
        var tables = new Dictionary<string, MasterTable>(_common);
        foreach (var (name, whole) in _growing)
        {
            var table = whole.DeepClone();
            HoldBack(table, playerDay);
            tables[name] = Pack(table);
        }
        return tables;
    }

    static MasterTable Pack(JsonNode table) => new(JsonSerializer.SerializeToUtf8Bytes(table, Answer.Json));

    static void HoldBack(JsonNode? node, int playerDay)
    {
        bool IsEarly(JsonNode? part) => part is JsonObject row && row.Remove(FromDay, out var day) && (int)day! > playerDay;

        if (node is JsonArray list)
            list.RemoveAll(IsEarly);
        else if (node is JsonObject record)
            foreach (var (key, _) in record.Where(part => IsEarly(part.Value)).ToList())
                record.Remove(key);
        foreach (var part in node is JsonArray rows ? rows : (node as JsonObject)?.Select(static part => part.Value) ?? [])
            HoldBack(part, playerDay);
    }
}
