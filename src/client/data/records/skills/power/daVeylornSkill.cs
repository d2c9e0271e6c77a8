/*
 * Keeps two tables in memory, the special skills and their growth steps, each looked up by its own
 * id. Both are filled from one answer and emptied together, since a skill row names its steps by
 * levelid.
 */
namespace Veylorn;

/// <summary>The party's special skills and how they grow.</summary>
public sealed class daVeylornSkill
{
    readonly MasterList<VeylornSkillParameter> _skills = new(row => row.id);
    readonly MasterList<VeylornSkillLevel> _levels = new(row => row.levelid);

    public VeylornSkillParameter[]? veylorn_power => _skills.Rows;
    public VeylornSkillLevel[]? veylorn_power_level => _levels.Rows;

    public VeylornSkillParameter? get(int id) => _skills.Find(id);
    public VeylornSkillLevel? get_level(int id) => _levels.Find(id);

    public void clear()
    {
        _skills.Clear();
        _levels.Clear();
    }

    /// <summary>Battles need both lists, so an answer without one of them fails.</summary>
    public void FromJSONDictionary(Dictionary<string, object?> dic)
    {
        var skills = Json.ReadRows<VeylornSkillParameter>(dic, "veylorn_power");
        var levels = Json.ReadRows<VeylornSkillLevel>(dic, "veylorn_power_level");
        // Checked before the first Publish: a throw between the two would leave new skills beside
        // old levels.
        if (skills is null || levels is null)
            throw new InvalidDataException("The special skills came without one of their lists.");
        _skills.Publish(skills);
        _levels.Publish(levels);
    }
}
