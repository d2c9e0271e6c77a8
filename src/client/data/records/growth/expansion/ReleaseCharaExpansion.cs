/*
 * Joins a released level to the ability found for it, and looks up name and text on demand, among
 * heroic or ordinary skills as the type decides.
 */
namespace Veylorn;

/// <summary>A released expansion with the skill that it gives now.</summary>
public sealed class ReleaseCharaExpansion(int id = 0, int lvIndex = 0, int type = -1, ExpansionAbility? ability = null)
{
    public int id { get; } = id;
    public int lvIdx { get; } = lvIndex;

    /// <summary>An <see cref="ExpansionSkillType"/>.</summary>
    public int type { get; } = type;

    /// <summary>
    /// Ignores the type, so the caller must know that skill_id means a heroic skill.
    /// </summary>
    public HeroicSkillParameter? GetHeroicSkillParam() => ability is null ? null : DataManager.heroicSkill.get(ability.skill_id);
    public skillParameter? GetExpSkillParam() => ability is null ? null : DataManager.skill.get(ability.skill_id);

    /// <summary>
    /// A missing ability or skill row ends in an empty string.
    /// </summary>
    public string GetSkillName() => (IsHeroic ? GetHeroicSkillParam()?.name : GetExpSkillParam()?.name)?.WithLineBreaks() ?? "";
    public string GetSkillTxt() => (IsHeroic ? GetHeroicSkillParam()?.text : GetExpSkillParam()?.text)?.WithLineBreaks() ?? "";
    public string GetLvTxt() => $"Lv.{lvIdx + 1}";
    public int GetAbilityId() => ability?.skill_id ?? -1;

    bool IsHeroic => type == (int)ExpansionSkillType.Heroic;
}
