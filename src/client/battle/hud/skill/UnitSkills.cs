namespace Veylorn;

/// <summary>What several panels need to know of a unit's skills.</summary>
static class UnitSkills
{
    public static bool HasUnionEnchant(this CharaBehavior unit) => unit._charaStatus.IsEnchantedUnionSkill();
    public static bool IsTransformed(this CharaBehavior unit) => unit._charaStatus.isChangedForm || unit._charaStatus.isChangedForm2;

    /// <summary>It has a skill at hand that may cost nothing.</summary>
    public static bool HasFreeSkill(this CharaBehavior unit) => unit.HasUnionEnchant() || unit._param.CanKSympathy() || unit._param.CanSSympathy();

    public static bool HasFlag(this BattleBossPattern? pattern, BOSS_PATTERN_FLAG flag) => pattern is not null && (pattern.flag >> (int)flag & 1) != 0;

    /// <summary>The first of the patterns that it could use now. Looking uses nothing up and draws no lot.</summary>
    public static BattleBossPattern? NextPattern(this BattleParam param, List<BossPatternCtrl> patterns, int cost) =>
        bhExAttack.think_attack(param, patterns, cost, true, false, false, true, true);

    public static HeroicSkillParameter? HeroicSkill(this BattleParam param) => DataManager.heroicSkill.GetActiveHeroicSkill(daExpansion.GetCardInfoBattle(param));
}
