/*
 * Holds three tables, each with its own ids: weapons, evolve cards and reinforcing materials. One
 * answer fills them in turn and clear empties them together. A card leads to its weapon through
 * evol_dst, and getEvolveByWepId goes the opposite way.
 */
namespace Veylorn;

/// <summary>Weapons, the cards that stand for them, and the materials that strengthen them.</summary>
public sealed partial class daWeapon
{
    readonly MasterList<weaponParameter> _weapons = new(row => row.id);
    readonly MasterList<weaponEvolve> _evolve = new(row => row.id);
    readonly MasterList<weaponReinforce> _reinforce = new(row => row.id);

    public weaponParameter[]? weaponlist => _weapons.Rows;
    public weaponEvolve[]? evolve => _evolve.Rows;
    public weaponReinforce[]? reinforce => _reinforce.Rows;

    /// <summary>
    /// Negative ids end here without a lookup.
    /// </summary>
    public weaponParameter? get(int id) => id < 0 ? null : _weapons.Find(id);
    public weaponEvolve? getEvolve(int id) => _evolve.Find(id);
    public weaponReinforce? getReinforce(int id) => _reinforce.Find(id);
    /// <summary>
    /// Scans the cards in table order, so the first of several for one weapon wins; null before any
    /// are loaded.
    /// </summary>
    public weaponEvolve? getEvolveByWepId(int wepId) => evolve?.FirstOrDefault(card => card.evol_dst == wepId);

    public void clear()
    {
        _weapons.Clear();
        _evolve.Clear();
        _reinforce.Clear();
    }

    public void FromJSONDictionary(Dictionary<string, object?> dic)
    {
        _weapons.Publish(Json.ReadRows<weaponParameter>(dic, "weaponlist"));
        _evolve.Publish(Json.ReadRows<weaponEvolve>(dic, "evolve"));
        _reinforce.Publish(Json.ReadRows<weaponReinforce>(dic, "reinforce"));
    }
}
