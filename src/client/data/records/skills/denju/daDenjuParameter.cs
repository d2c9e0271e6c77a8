/*
 * Keeps the rows under "denju" keyed by teacher; daLimitBreakDenju falls back on them when it
 * finds no skill for a character.
 */
namespace Veylorn;

/// <summary>The taught skills, by teaching character.</summary>
public sealed class daDenjuParameter
{
    readonly MasterList<BattleDenju> _rows = new(row => row.denjuId);

    public BattleDenju[]? denjuArray => _rows.Rows;

    public BattleDenju? GetInfo(int id) => _rows.Find(id);

    public void clear() => _rows.Clear();

    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        _rows.Publish(Json.ReadRows<BattleDenju>(dic, "denju"));
}
