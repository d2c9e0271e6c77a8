namespace Veylorn;

/// <summary>Every skill and ability of the game, by id.</summary>
public sealed class daSkill
{
    readonly MasterList<skillParameter> _skills = new(row => row.skillid);
    readonly MasterList<skillParameter> _abSkills = new(row => row.skillid);

    public skillParameter[]? skilllist => _skills.Rows;
    public skillParameter[]? ab_skilllist => _abSkills.Rows;

    public skillParameter? get(int id) => _skills.Find(id) ?? _abSkills.Find(id);

    public void clear() => _skills.Clear();
    public void clearAB() => _abSkills.Clear();

    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        _skills.Publish(Json.ReadRows<skillParameter>(dic, "skilllist"));

    public void FromScriptableObject(VeylornArchiveData obj) =>
        _abSkills.Publish(Json.ReadRows<skillParameter>(obj.mdSkill, "skilllist"));

    /// <summary>Completes new rows on the main thread, and renews what other stores keep of the old ones.</summary>
    public void initSkillParameter()
    {
        foreach (var skill in skilllist ?? [])
            skill.CalcSkillFilterType();
        foreach (var skill in ab_skilllist ?? [])
            skill.CalcSkillFilterType();
        DataManager.sympathyAbility.initSympathyAbility();
    }
}
