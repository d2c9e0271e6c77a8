/*
 * Keeps supporter abilities in two tables of one row type, one filled from a JSON answer and one
 * from archive data. Each is published and cleared on its own, so reloading one leaves the other's
 * rows in place.
 */
namespace Veylorn;

/// <summary>The abilities that supporters give.</summary>
public sealed class daSupporterAbility
{
    readonly MasterList<supAbilityParameter> _abilities = new(row => row.ability_id);
    readonly MasterList<supAbilityParameter> _abAbilities = new(row => row.ability_id);

    public supAbilityParameter[]? abilityList => _abilities.Rows;
    public supAbilityParameter[]? ab_abilityList => _abAbilities.Rows;

    /// <summary>
    /// An id present in both tables yields the row from _abilities.
    /// </summary>
    public supAbilityParameter? get(int id) => _abilities.Find(id) ?? _abAbilities.Find(id);

    public void clear() => _abilities.Clear();
    public void clearAB() => _abAbilities.Clear();

    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        _abilities.Publish(Json.ReadRows<supAbilityParameter>(dic, "supporterskill"));

    public void FromScriptableObject(VeylornArchiveData obj) =>
        _abAbilities.Publish(Json.ReadRows<supAbilityParameter>(obj.mdSAbirity, "supporterskill"));
}
