/*
 * Fills one unit's row in the pause menu, either with icons lit for raised values or with buttons
 * for its skills. Initialize chooses between the two; for buttons, OfferedButtons first has
 * GetSkillNum gather the usable patterns, then decides which buttons appear. A tap reaches Select,
 * which turns the button's place in the grid into a ButtonType, has Describe build the text and
 * cost, and hands them to the callback. Describe relies on the patterns and the count left by
 * Initialize.
 */
using static Veylorn.BOSS_PATTERN_FLAG;

namespace Veylorn;

/// <summary>One unit's row in the pause menu: which of its values are raised, or a button for each of its skills.</summary>
public sealed class PauseCharaStatus : Component
{
    public enum ItemType { Status, Skill, Heroic, Buddy, Passive }

    /// <summary>
    /// The values are the places of the buttons under the grid, so both orders must change
    /// together. Skill1 to Skill3 must stay in a row, because they are reached by adding to and
    /// subtracting Skill1.
    /// </summary>
    public enum ButtonType { Sympathy, UnionOrder, Passive, Skill1, Skill2, Skill3, KSympathy, SSympathy, Denju }

    public const int HEROIC_BOSSPATTERN_BUFFSIZE = 3;

    const int SkillButtons = 3;

    static readonly Color Unlit = new(0.25f, 0.25f, 0.25f);

    [Ui] Picture _charaIcon;
    [Ui] Grid _gridButtons, _gridStatus;

    [Ui] Sprite _statusIconAttack, _statusIconDefence, _statusIconMoveSpeed, _statusIconAttackSpeed, _statusIconCriticalRate, _statusIconCriticalDamage;

    BattleParam _param;
    Action<BattlePauseSkillInfo>? _show;

    /// <summary>The described patterns that the unit can use, in the order of its buttons.</summary>
    List<BattleBossPattern> _patterns = [];
    int _enableSkillNum = 1;

    /// <summary>
    /// The buffer needs room for three ids. Ids below 1 are left out and the rest move up, so 12,
    /// 0, 15 gives 12, 15; without an active skill the result is empty.
    /// </summary>
    public static Span<int> GetHeroicBossPattern(Span<int> buffer, CardInfo? card)
    {
        var count = 0;
        if (DataManager.heroicSkill.GetActiveHeroicSkill(card) is { } skill)
            foreach (var id in (ReadOnlySpan<int>)[skill.boss_pattern, skill.boss_pattern2, skill.boss_pattern3])
                if (id >= 1)
                    buffer[count++] = id;
        return buffer[..count];
    }

    public void Initialize(CharaBehavior unit, ItemType type, Action<BattlePauseSkillInfo> show)
    {
        (_param, _show) = (unit._param, show);
        InterfaceManager.Get()?._charaTexMgr.Show(_charaIcon, CharaTexManager.TextureType.Icon, _param.cid);
        (_gridStatus.Object.Active, _gridButtons.Object.Active) = (type == ItemType.Status, type != ItemType.Status);
        if (type == ItemType.Status)
        {
            LightRaisedValues(unit);
            return;
        }
        var offered = type == ItemType.Passive ? [ButtonType.Passive] : OfferedButtons(type);
        foreach (var button in _gridButtons.Object.Children)
            button.Active = offered.Contains((ButtonType)button.SiblingIndex);
        _gridButtons.Reposition();
        // Up to four buttons keep full size; five shrink to 0.8 and six to two thirds. The inner
        // Max keeps an empty row from dividing by zero.
        _gridButtons.Object.LocalScale = new(Math.Min(1, 4f / Math.Max(1, offered.Count)));
    }

    // Defence and attack speed are factors of damage taken and of the wait between blows: less is better.
    void LightRaisedValues(CharaBehavior unit)
    {
        var (param, status, party) = (unit._param, unit._charaStatus, PlayerManager.Get()!);
        var (second, third) = (status.Support2, status.Support3);
        // Sources joined by "or" light the icon alone, even if another lowers the value. Those
        // multiplied together can cancel out: 1.2 times 0.8 is 0.96 and lights nothing.
        Light(_statusIconAttack, status.Support4._attackNormal > 1 || third._attackNormal > 1 || party.GetAbilityEnemyCount_attack(unit) > 1
            || status._support_SupportAttack * second._attackNormal * param.GetManaCycleAtk() * param.GetInvisible2Buf_attack() > 1);
        Light(_statusIconDefence, status._support_SupportGuard >= 1 || param.GetInvisible2Buf_defense() < 1 || third._defense < 1
            || second._defense * param.GetManaCycleDef() < 1 || party.GetAbilityEnemyCount_def(unit) < 1);
        // The third support's gain is added to the product of the others: 1.1 with a product of
        // 0.95 gives 1.05, which lights the icon.
        Light(_statusIconMoveSpeed, (third._move - 1)
            + param.GetInvisible2Buf_move() * status._support_SupportMove * second._move * param.GetManaCycleMove() * party.GetAbilityEnemyCount_move(unit) > 1);
        // The mana cycle's part is added to the factor, not multiplied: 1 with -0.1 gives 0.9 and
        // lights the icon.
        Light(_statusIconAttackSpeed, status._support_SupportAtkSpeed * status.GetSupportAtkSpeed2to4() + param.GetManaCycleAtkSpeed() < 1);
        Light(_statusIconCriticalRate,
            param.GetInvisible2Buf_critical() + status._support_SupportCritical + second._critical + third._critical + param.GetManaCycleCriticalRate() > 0);
        Light(_statusIconCriticalDamage,
            second._criticalDmgRate + param.GetManaCycleCriticalDamage() > 0 || third._criticalDmgRate > 0 || param.GetInvisible2Buf_criticalDmgRate() > 0);

        static void Light(Sprite icon, bool isRaised) => icon.Color = isRaised ? Color.White : Unlit;
    }

    /// <summary>The first of those whose passive ability reaches the character.</summary>
    public static ReleaseUnionPassiveCharacter? PassiveGiver(charaParameter? chara) =>
        DataManager.unionPassive.Released.GetValidUnionPassiveCharas(chara)?.FirstOrDefault();

    /// <summary>Gathers the patterns that the unit can use.</summary>
    /// <returns>How many have a description, usable or not.</returns>
    int GetSkillNum(ItemType type, out int enabled)
    {
        // A hero's ids keep the order of their slots, while other units' ids are sorted upward and
        // zeros dropped. This order decides which pattern each skill button describes.
        int[] ids = type == ItemType.Heroic
            ? [.. GetHeroicBossPattern(new int[HEROIC_BOSSPATTERN_BUFFSIZE], daExpansion.GetCardInfoBattle(_param))]
            : [.. _param._CharaParameter?.GetBossPatternList().Where(static id => id != 0).Order().ToArray() ?? []];
        var described = ids.Select(DataManager.bossparameter.getBossPattern).OfType<BattleBossPattern>().Where(static p => p.skillinfo.Length > 0).ToList();
        // A pattern flagged for the full super skill or for a change of form counts as usable just
        // when the unit has the matching ability.
        _patterns = described.FindAll(pattern => (!pattern.HasFlag(SSKILL_FULL) || _param.haveAbility(ABILITY_TYPE.AddSuperSkill))
            && (!pattern.HasFlag(CHANGE_FORM) || _param.haveAbility(ABILITY_TYPE.ChangeFormUp)));
        enabled = _patterns.Count;
        return described.Count;
    }

    BattleBossPattern? GetBattleBossPattern(int index) => _patterns.ElementAtOrDefault(index);

    /// <summary>
    /// Searches the unit's own pattern list, not the gathered one, and passes over patterns without
    /// a description.
    /// </summary>
    static BattleBossPattern? GetSympathySkill(BattleParam param, BOSS_PATTERN_FLAG flag) =>
        param._listPattern.Select(static entry => entry._pattern).FirstOrDefault(pattern => pattern.HasFlag(flag) && pattern.skillinfo.Length > 0);

    List<ButtonType> OfferedButtons(ItemType type)
    {
        // With at most one described pattern the count is 1, even if none is usable, so that the
        // unit's basic skill can have a button. With more, the usable ones count: three described
        // and two usable give 2.
        _enableSkillNum = GetSkillNum(type, out var enabled) > 1 ? enabled : 1;

        List<ButtonType> offered = [];
        if (type != ItemType.Heroic)
        {
            if (_param.hasSympathySkill)
                offered.Add(ButtonType.Sympathy);
            // The two kinds share one place; the K kind wins if a unit has both.
            if (_param.hasKSympathySkill || _param.hasSSympathySkill)
                offered.Add(_param.hasKSympathySkill ? ButtonType.KSympathy : ButtonType.SSympathy);
            if (_param.hasUnionSkill)
                offered.Add(ButtonType.UnionOrder);
        }
        // Special buttons use up part of the count: four usable patterns with a sympathy and a
        // union button leave two plain ones. A result of zero or less adds none.
        var plain = Math.Min(SkillButtons, _enableSkillNum - offered.Count);
        for (var i = 0; i < plain; i++)
            offered.Add(ButtonType.Skill1 + i);
        // Comes after the plain buttons are counted, so a taught skill takes no place from them.
        if (BtlCharaUtil.EnableDenjuSkill(_param.cid, _param.supporterCID, _param.supporterLimitBreak))
            offered.Add(ButtonType.Denju);
        return offered;
    }

    void Select(SceneObject button)
    {
        Sfx.Play("SE_TOUCH");
        // Without character data the callback still gets an info, but an empty one. Otherwise the
        // job type is added here, for whichever skill was described.
        _show?.Invoke(_param._CharaParameter is { } chara ? Describe((ButtonType)button.SiblingIndex, chara) with { _jobType = _param.jobType } : new());
    }

    BattlePauseSkillInfo Describe(ButtonType button, charaParameter chara) => button switch
    {
        ButtonType.Sympathy => DescribeSympathy(SYMPATHY_FLAG, chara),
        ButtonType.KSympathy => DescribeSympathy(KSYMPATHY_FLAG, chara),
        ButtonType.SSympathy => DescribeSympathy(SSYMPATHY_FLAG, chara),
        ButtonType.Passive => PassiveGiver(chara) is { } giver && giver.GetUnionPassiveAbility() is { } gift
            ? new(gift.GetName(), gift.GetText(), _supporter_id: giver.CharaId, _isPassive: true) : new(),
        ButtonType.Denju => DataManager.limitBreakDenju.GetDenju(_param.supporterCID, _param.supporterLimitBreak) is { } taught
            ? new(taught.skillname, taught.skilltext, taught.skillcost, _param.supporterCID, taught.lv, _isDenju: true) : new(),
        _ => DescribeOwn(button, chara),
    };

    /// <summary>
    /// A pattern without a name borrows the character's skill name; with no matching pattern, name,
    /// text and cost all come from the character and its parameters.
    /// </summary>
    BattlePauseSkillInfo DescribeSympathy(BOSS_PATTERN_FLAG flag, charaParameter chara) =>
        GetSympathySkill(_param, flag) is { } pattern
            ? new(pattern.skillname.Length > 0 ? pattern.skillname : chara.skillname, pattern.skillinfo, pattern.skillcost)
            : new(chara.skillname, chara.skilltext, _param.skillCost);

    BattlePauseSkillInfo DescribeOwn(ButtonType button, charaParameter chara)
    {
        var isOrder = button == ButtonType.UnionOrder;
        // Looks among the first three patterns, starting at the button's own place: Skill2 skips
        // one. UnionOrder lies before Skill1, so its skip is negative, which skips nothing, and it
        // takes the first pattern flagged as a union order. If nothing fits, the third pattern is
        // used, or none if there are fewer.
        var pattern = _patterns.Take(SkillButtons).Skip(button - ButtonType.Skill1)
            .FirstOrDefault(p => isOrder ? p.HasFlag(UNION_ORDER) : !_param.hasUnionSkill || p.HasFlag(NON_UNION_ORDER))
            ?? GetBattleBossPattern(SkillButtons - 1);
        // A unit other than a hero with a count of at most 1 shows the character's own skill for
        // Skill1 and the buttons before it, whatever pattern was found.
        BattlePauseSkillInfo info = button <= ButtonType.Skill1 && _enableSkillNum <= 1 && !_param.isHero ? new(chara.skillname, chara.skilltext, chara.skill_cost)
            : pattern is null ? new() : new(pattern.skillname, pattern.skillinfo, pattern.skillcost);
        // A hero's cost is the skill's time, cut to a whole number, in place of mana.
        var cost = _param.isHero && _param.HeroicSkill() is { } heroic ? (int)heroic.used_skilltime : info._manaCost;
        return info with { _manaCost = cost, _isHeroic = _param.isHero, _isBuddy = chara.IsBuddy() };
    }
}
