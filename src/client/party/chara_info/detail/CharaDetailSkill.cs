/*
 * Chooses up to three of a character's skill patterns, gives each a tab, and colours and labels it
 * by its kind. Fill sorts the patterns into _tabs; DressTab, TabSpriteOf and GetCurrentBossPattern
 * then read that array by the tab's index, so it must be filled before a tab is dressed or
 * selected. A null entry stands for the character's own skill and counts as Normal. The voices are
 * gathered apart from the tabs, so a pattern without a tab can still give one.
 */
using static Veylorn.BOSS_PATTERN_FLAG;

namespace Veylorn;

/// <summary>A character's special skills, one to a tab.</summary>
public sealed partial class CharaDetailSkill : CharaDetailBase
{
    public readonly record struct SkillVoice(int id, bool isUnionOrder);

    /// <summary>In the order of the tabs.</summary>
    enum Kind { UnionOrder, Sympathy, Normal }

    /// <summary>The places of the tabs.</summary>
    enum SkillTabType { Skill_1, Skill_2, Skill_3, SkillMax, Denju_From = SkillMax }

    /// <summary>
    /// The order carries meaning twice: the value indexes _skillSpriteNames, and DressTab adds a
    /// number to the plain label, so Skill1 to Skill3 must directly follow Skill, and the numbered
    /// Sympathy values Sympathy.
    /// </summary>
    enum TabSpriteName { Skill, Skill1, Skill2, Skill3, Kessen, Sympathy, Sympathy1, Sympathy2, Sympathy3, KSympathy, SSympathy }

    /// <param name="Label">Of a lone skill of the kind; the numbered ones follow it.</param>
    sealed record Look(string Window, string LeftTab, string Tab, string Band, string Name, string Text, TabSpriteName Label);

    const int SkillTabs = (int)SkillTabType.SkillMax;

    /// <summary>By <see cref="TabSpriteName"/>.</summary>
    static readonly string[] _skillSpriteNames =
    [
        "prt_Skill_text_01", "prt_Skill_text_02", "prt_Skill_text_03", "prt_Skill_text_04", "prt_gui_text_46",
        "prt_gui_text_48", "prt_gui_text_50", "prt_gui_text_51", "prt_gui_text_52", "prt_gui_text_57", "prt_gui_text_58",
    ];

    /// <summary>
    /// Indexed by Kind, so both must keep the same order. The three entries differ in their values,
    /// which lets DressTab compare two looks to learn whether two tabs are of one kind.
    /// </summary>
    static readonly Look[] Looks =
    [
        new("Prt_Window_07", "Prt_Tab_14", "Prt_Tab_14", "B88D1E", "FFFFFF", "FFF92D", TabSpriteName.Kessen),
        new("Prt_Window_08", "Prt_Tab_15", "Prt_Tab_16", "39598E", "80FFFC", "C6FFFF", TabSpriteName.Sympathy),
        new("Prt_Window_01", ActiveLeftTab, ActiveNormalTab, "922D2D", "FFFFFF", "D2C29F", TabSpriteName.Skill),
    ];

    [Ui] SkillSheet[] _sheets;
    [Ui] Sprite[] _tabLabel;

    readonly List<SkillVoice> _skillVoiceList = [];
    /// <summary>What each tab shows, and what the model plays for it; without a pattern, the character's own skill.</summary>
    BattleBossPattern?[] _tabs = [];

    /// <summary>
    /// The search goes one level deep: a sub-skill is asked with findChild off, so its own
    /// sub-skills are not looked into. An id of 0 gives false before any lookup.
    /// </summary>
    public static bool HasAbility(int abilityId, ABILITY_TYPE type, bool findChild) =>
        abilityId != 0 && DataManager.skill.get(abilityId) is { } skill
        && (skill.ability == type || findChild && skill.sub?.Any(id => HasAbility(id, type, findChild: false)) == true);

    /// <summary>
    /// Hands out the live list, which the next Fill empties and refills.
    /// </summary>
    public IReadOnlyList<SkillVoice> GetSkillVoiceIdList() => _skillVoiceList;
    /// <summary>
    /// Null both for the character's own skill and for an index beyond the skill tabs.
    /// </summary>
    public BattleBossPattern? GetCurrentBossPattern() => _tabs.ElementAtOrDefault(_curSelTabIdx);

    protected override bool Fill(charaParameter chara)
    {
        // Ids of 0 or less and ids without a pattern drop out; the rest stand in rising order of
        // id, on which the choices below build.
        var patterns = chara.GetBossPatternList().Where(id => id > 0).Order().Select(DataManager.bossparameter.getBossPattern).OfType<BattleBossPattern>().ToArray();
        _skillVoiceList.Clear();
        // Where several patterns share a voice, the one with the lowest id decides whether it
        // counts as a union order.
        _skillVoiceList.AddRange(patterns.Where(pattern => pattern.voiceId >= 1).DistinctBy(pattern => pattern.voiceId)
            .Select(pattern => new SkillVoice(pattern.voiceId, pattern.skillinfo != "" && KindOf(pattern) == Kind.UnionOrder)));

        var described = Array.FindAll(patterns, pattern => pattern.skillinfo != "");
        // Only Normal patterns must pass IsValidBossPattern. The sort is stable, so ids still rise
        // within a kind: Normal 3, Normal 5 and UnionOrder 9 become 9, 3, 5. With nothing left,
        // DefaultIfEmpty leaves a single null, so there is at least one tab.
        _tabs = [.. described.Where(pattern => KindOf(pattern) != Kind.Normal || IsValidBossPattern(pattern)).OrderBy(KindOf).Take(SkillTabs).DefaultIfEmpty()];
        for (var i = 0; i < SkillTabs; i++)
            HideTab(i, i >= _tabs.Length);
        foreach (var (i, pattern) in _tabs.Index())
        {
            // The count is of all described patterns, before the filter and the cut to three. With
            // just one, the character's own texts are shown, while the tab keeps the pattern for
            // its look and for the model.
            if (pattern is null || described.Length < 2)
                _sheets[i].Show(chara.skillname, chara.skilltext, chara.skill_cost, chara.jobtype);
            else
                _sheets[i].Show(pattern.skillname, pattern.skillinfo, pattern.skillcost, chara.jobtype);
            DressTab(i);
        }
        FillDenju(chara);
        SelectTab((int)SkillTabType.Skill_1);
        return true;
    }

    protected override string TabSpriteOf(int index, bool isSelected) =>
        index == DenjuTab ? isSelected ? "Prt_Tab_11" : "Prt_Tab_12"
        : !isSelected ? base.TabSpriteOf(index, false)
        : index == 0 ? LookOf(_tabs[index]).LeftTab : LookOf(_tabs[index]).Tab;

    /// <summary>
    /// A union order wins over sympathy when both flags are set. A null pattern has flag 0 and no
    /// special label, and so falls to Normal.
    /// </summary>
    static Kind KindOf(BattleBossPattern? pattern) => (pattern?.flag ?? 0) switch
    {
        var flag when flag.Has(UNION_ORDER) => Kind.UnionOrder,
        var flag when flag.Has(SYMPATHY_FLAG) || SpecialLabelOf(pattern) is not null => Kind.Sympathy,
        _ => Kind.Normal,
    };

    static TabSpriteName? SpecialLabelOf(BattleBossPattern? pattern) =>
        pattern is null ? null : pattern.flag.Has(KSYMPATHY_FLAG) ? TabSpriteName.KSympathy : pattern.flag.Has(SSYMPATHY_FLAG) ? TabSpriteName.SSympathy : null;

    static Look LookOf(BattleBossPattern? pattern) => Looks[(int)KindOf(pattern)];

    /// <summary>
    /// Each flag asks for its own ability, and a pattern with both flags needs both.
    /// </summary>
    bool IsValidBossPattern(BattleBossPattern pattern) =>
        (!pattern.flag.Has(SSKILL_FULL) || HasAbility(ABILITY_TYPE.AddSuperSkill)) && (!pattern.flag.Has(CHANGE_FORM) || HasAbility(ABILITY_TYPE.ChangeFormUp));

    bool HasAbility(ABILITY_TYPE type)
    {
        // The weapon is that of the slot now chosen on the screen. With no weapon found, skill 0
        // is appended, which the static HasAbility refuses.
        var weapon = DataManager.weapon.get(Card.WeaponReserve(_panelParent.GetCurrentWeaponIdx())?.weaponid ?? -1);
        return (Card.skillid ?? []).Append(weapon?.skill ?? 0).Any(id => HasAbility(id, type, findChild: true));
    }

    void DressTab(int tab)
    {
        var (pattern, look) = (_tabs[tab], LookOf(_tabs[tab]));
        // For UnionOrder, Normal, Normal the first Normal is at 1, so tabs 1 and 2 get the numbers
        // 1 and 2 and the labels Skill1 and Skill2. A lone Normal at 0 gets number 0 and plain
        // Skill. A special label replaces the sum altogether.
        var first = Array.FindIndex(_tabs, other => LookOf(other) == look);
        // After the skills of another kind, even a lone one has a number.
        var isNumbered = first > 0 || _tabs.Count(other => LookOf(other) == look && SpecialLabelOf(other) is null) > 1;
        // All orders to the whole party are called alike.
        var number = KindOf(pattern) == Kind.UnionOrder ? 0 : tab - first + (isNumbered ? 1 : 0);
        (_tabLabel[tab].SpriteName, _baseSprite[tab].SpriteName) = (_skillSpriteNames[(int)(SpecialLabelOf(pattern) ?? look.Label + number)], look.Window);
        _sheets[tab].SetColors(Color.Parse(look.Band), Color.Parse(look.Name), Color.Parse(look.Text));
        AdjustWindowSize(tab);
    }
}
