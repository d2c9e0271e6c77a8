namespace Veylorn;

/// <summary>Who gave a support or a timed heal, and by what. One from the same source can be refreshed instead of added.</summary>
readonly record struct SupportSource(CharaBehavior? Chara, int AbilityID, ABILITY_TYPE AbilityType, SKILL_TYPE Skill)
{
    public bool Is(CharaBehavior? chara, SKILL_TYPE skill) => Chara == chara && Skill == skill;
}
