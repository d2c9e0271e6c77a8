namespace Veylorn;

/// <summary>A hero's special form: when it enters the field, how long it stays, and what it can do.</summary>
public sealed class HeroicSkillParameter
{
    public int skillid;
    public string name = "", text = "";

    /// <summary>Length of the form, and what each use of its skills takes from that.</summary>
    public float time, used_skilltime;

    /// <summary>Skills that the hero gains meanwhile; below 1 for none.</summary>
    public int powup1, powup2, powup3;

    /// <summary>Boss patterns of the form's own skills; 0 for none.</summary>
    public int boss_pattern, boss_pattern2, boss_pattern3;

    /// <summary>Motions of entry and exit, where they differ from the model's own.</summary>
    public string appear = "", withdrawal = "";
    public daHeroicSkill.AppearType appear_flag;

    /// <summary>The wave of the entry, or how often the hero may enter.</summary>
    public int appear_flag_num;
    public string aura_effect = "";
}
