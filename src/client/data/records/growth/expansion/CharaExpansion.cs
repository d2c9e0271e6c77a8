namespace Veylorn;

/// <summary>One expansion of a character: what opens it, and what each of its levels gives.</summary>
public sealed partial class CharaExpansion
{
    public int id;
    public TargetQuest? border_quest;

    /// <summary>Levels that other expansions of the character must have reached.</summary>
    public TargetExpansionAbirity[]? border_skills;

    /// <summary>An <see cref="ExpansionSkillType"/>.</summary>
    public int skill_type;

    /// <summary>What each level gives, the first at 0.</summary>
    public ExpansionAbility?[]? lv_list;

    public bool IsNormalSkill() => skill_type == (int)ExpansionSkillType.Normal;
    public bool IsHeroicSkill() => skill_type == (int)ExpansionSkillType.Heroic;
    public bool IsGetArcanaSkill() => skill_type == (int)ExpansionSkillType.GetArcana;

    public ExpansionAbility? GetAbility(int lvIndex) => lv_list?.ElementAtOrDefault(lvIndex);
    public int GetMaxLevel() => lv_list?.Length ?? 0;
    public ExpansionAbility? GetLvMaxAbility() => lv_list?.LastOrDefault();
}

public enum ExpansionSkillType { Invalid = -1, Normal, Heroic, GetArcana, Max }
