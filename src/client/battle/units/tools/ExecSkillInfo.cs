namespace Veylorn;

/// <summary>The skill that a unit would use now.</summary>
/// <param name="patternID">-1 for none.</param>
public readonly record struct ExecSkillInfo(string name, int mana, int patternID = -1, bool isSSkill = false, bool isDenju = false, bool isHeroic = false,
    bool isUnionOrder = false, bool isUnionSkill = false, bool isSympathy = false, bool isKSympathy = false, bool isSSympathy = false);
