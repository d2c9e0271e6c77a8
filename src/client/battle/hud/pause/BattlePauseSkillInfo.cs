namespace Veylorn;

/// <summary>What the pause menu tells of one skill.</summary>
/// <param name="_manaCost">Orbs, or seconds for a hero.</param>
/// <param name="_supporter_id">Who has taught or given it; 0 for the unit's own.</param>
public sealed record BattlePauseSkillInfo(
    string _skillName = "", string _skillInfo = "", int _manaCost = 0, int _supporter_id = 0, string _skillLv = "",
    JOB_TYPE _jobType = default, bool _isDenju = false, bool _isHeroic = false, bool _isBuddy = false, bool _isPassive = false);
