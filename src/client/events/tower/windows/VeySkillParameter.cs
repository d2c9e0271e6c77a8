namespace Veylorn;

/// <summary>What the party's special skill does at one level.</summary>
public sealed record VeySkillParameter(int _level, int _damage, float _pushPower, int[] _effectIdList)
{
    /// <summary>The ailments that are named, in this order.</summary>
    static readonly int[] DispEffectIdList = [4, 5, 6, 7, 11, 12, 13, 14, 15, 16, 17, 18, 19, 21, 37];

    public static VeySkillParameter Of(int level, VeylornSkill skill)
    {
        var started = false;
        skill.Exec_ATTACK_ALL(level, ref started, onlyInfo: true);
        return new(level, skill.VeySkillDamage, skill.VeySkillPushPower, Array.FindAll(DispEffectIdList, id => (skill.VeySkillAttackFlagValue >> id & 1) != 0));
    }
}
