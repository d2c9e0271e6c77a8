/*
 * Finds a move or a step by its id in two layers of rows. The rows from the JSON dictionary come
 * first, and those of an archive answer only for ids that the first layer lacks. An id in neither
 * gives null.
 */
namespace Veylorn;

/// <summary>The moves of battle units, and the steps of which they consist.</summary>
public sealed class daBattleBossParameter
{
    readonly MasterList<BattleBossPattern> _patterns = new(pattern => pattern.patternid), _abPatterns = new(pattern => pattern.patternid);
    readonly MasterList<BattleBossSkill> _skills = new(skill => skill.skillid), _abSkills = new(skill => skill.skillid);

    public BattleBossPattern? getBossPattern(int id) => _patterns.Find(id) ?? _abPatterns.Find(id);
    public BattleBossSkill? getBosSkill(int id) => _skills.Find(id) ?? _abSkills.Find(id);

    /// <summary>
    /// Empties the archive's layer alone: ids that the JSON dictionary brought are still found.
    /// </summary>
    public void clearAB()
    {
        _abPatterns.Clear();
        _abSkills.Clear();
    }

    public void FromJSONDictionary(Dictionary<string, object?> dic)
    {
        _patterns.Publish(Json.ReadRows<BattleBossPattern>(dic, "bosspattern"));
        _skills.Publish(Json.ReadRows<BattleBossSkill>(dic, "bossskill"));
    }

    public void FromScriptableObject(VeylornArchiveData archive)
    {
        _abPatterns.Publish(Json.ReadRows<BattleBossPattern>(archive.mdBossInfo, "bosspattern"));
        _abSkills.Publish(Json.ReadRows<BattleBossSkill>(archive.mdBossInfo, "bossskill"));
    }
}
