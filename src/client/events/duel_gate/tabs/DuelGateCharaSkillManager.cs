/*
 * Picks the boss patterns of a character that a given card allows and sorts them into the list
 * that the tabs read by index. CreateSkillInfoListForTabBox replaces that list as a whole; until
 * it has run, GetTabSkillInfo finds nothing.
 */
using static Veylorn.BOSS_PATTERN_FLAG;

namespace Veylorn;

/// <summary>A character's skills in the order of their tabs.</summary>
public sealed class DuelGateCharaSkillManager
{
    /// <param name="BossPatternId">0 for the character's own skill.</param>
    public sealed record TabSkillInfo(int BossPatternId, string SkillName, string SkillText, int SkillCost);

    /// <summary>
    /// The query sorts by these values, so their order here is the order of the tabs.
    /// </summary>
    enum Kind { UnionOrder, Sympathy, KizunaSympathy, Normal }

    List<TabSkillInfo> _skills = [];

    public int SkillNumMax => _skills.Count;

    /// <summary>
    /// Each of the two flags demands its own ability, and a pattern with both needs both. Without
    /// them even a null card will do.
    /// </summary>
    public static bool IsValidBossPattern(CardInfo? cardInfo, BattleBossPattern? bossPattern) => bossPattern is not null
        && (!bossPattern.flag.Has(SSKILL_FULL) || HasAbility(cardInfo, ABILITY_TYPE.AddSuperSkill))
        && (!bossPattern.flag.Has(CHANGE_FORM) || HasAbility(cardInfo, ABILITY_TYPE.ChangeFormUp));

    /// <summary>
    /// Looks through the card's skills and its weapon's. A missing skill list counts as empty, and
    /// a missing weapon adds the id 0.
    /// </summary>
    public static bool HasAbility(CardInfo? cardInfo, ABILITY_TYPE type) => cardInfo is not null
        && (cardInfo.skillid ?? []).Append(cardInfo.GetCacheWeaponParam()?.skill ?? 0).Any(id => CharaDetailSkill.HasAbility(id, type, findChild: true));

    public TabSkillInfo? GetTabSkillInfo(int tabIndex) => _skills.ElementAtOrDefault(tabIndex);

    public void CreateSkillInfoListForTabBox(charaParameter charaParam, CardInfo? cardInfo)
    {
        // Ids of 0 are skipped before the lookup, and patterns with an empty text after it. Kind
        // goes before id: a Sympathy pattern 9 stands ahead of a Normal pattern 5.
        _skills =
        [
            .. from id in charaParam.GetBossPatternList()
               where id != 0
               let pattern = DataManager.bossparameter.getBossPattern(id)
               where IsValidBossPattern(cardInfo, pattern) && pattern.skillinfo != ""
               orderby KindOf(pattern), id
               select new TabSkillInfo(id, pattern.skillname, pattern.skillinfo, pattern.skillcost),
        ];
        // A single pattern gives way to the character's own skill just as none does, so after this
        // the list has at least one entry.
        if (_skills.Count <= 1)
            _skills = [new(0, charaParam.skillname, charaParam.skilltext, charaParam.skill_cost)];
    }

    /// <summary>
    /// The first match decides: a pattern with both UNION_ORDER and SYMPATHY_FLAG is a UnionOrder.
    /// </summary>
    static Kind KindOf(BattleBossPattern pattern) =>
        pattern.flag.Has(UNION_ORDER) ? Kind.UnionOrder
        : pattern.flag.Has(SYMPATHY_FLAG) ? Kind.Sympathy
        : pattern.flag.Has(KSYMPATHY_FLAG) || pattern.flag.Has(SSYMPATHY_FLAG) ? Kind.KizunaSympathy : Kind.Normal;
}
