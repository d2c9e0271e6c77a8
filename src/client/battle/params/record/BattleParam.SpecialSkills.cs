/*
 * Keeps the state of a unit's extra skills and tells which of them it has, has chosen or is
 * running. The initializers look up patterns and rows from the character, supporter or card, and
 * most of the has properties are read off what they leave. Each of the two sympathy skills goes
 * through Set, Can, Exec and Finish, and relies on initializeSympathySkill having run first.
 * PatternsOf, StepAbilitiesOf and WithSubRows are the shared lookups from ids to patterns and
 * rows.
 */
namespace Veylorn;

// The skills that a unit has besides its own: taught by its supporter, heroic, union and sympathy.
public sealed partial class BattleParam
{
    public BattleDenju? denju;
    public BattleBossSkill? denjuSkill, heroicSkill;
    /// <summary>The weapons shown while the taught skill runs.</summary>
    public int denjuWeponId1, denjuWeponId2;
    public List<BossPatternCtrl> denjuListPattern = [], heroicListPattern = [];
    public List<skillParameter> unionSkillList = [];
    public bool isUsedUnionSkill;

    /// <summary>
    /// The raw choices. The properties hide them while the skill is missing or a form is changed,
    /// so read the properties instead of these.
    /// </summary>
    bool _isSelectDenjuSkill, _isSelectUnionSkill;
    bool _canKSympathy, _isExecKSympathy, _canSSympathy, _isExecSSympathy;

    public bool hasSympathySkill { get; private set; }
    public bool hasKSympathySkill { get; private set; }
    public bool hasSSympathySkill { get; private set; }

    public bool hasDenjuSkill => denju is not null;
    public bool hasdenjuListPattern => denjuListPattern.Count > 0;
    public bool hasUnionSkill => unionSkillList.Count > 0;
    public bool hasHeroicSkill => heroicSkill is not null;
    public bool hasSupperSkill => _listPattern.Exists(static one => one._pattern.flag.Has(BOSS_PATTERN_FLAG.SSKILL_FULL));

    // A changed form has only its own skill; the player's choice comes back with the old one.
    public bool isSelectDenjuSkill { get => _isSelectDenjuSkill && hasDenjuSkill && !IsInEitherForm; set => _isSelectDenjuSkill = value; }
    public bool isSelectUnionSkill { get => _isSelectUnionSkill && hasUnionSkill && !IsInEitherForm; set => _isSelectUnionSkill = value; }

    bool IsInEitherForm => charaStat is { isChangedForm: true } or { isChangedForm2: true };

    /// <summary>
    /// A pattern with an empty skillinfo does not count even if it carries the flag, and a null
    /// character has no patterns, which gives false.
    /// </summary>
    public static bool IsCharaSympathySkill(charaParameter? chara, BOSS_PATTERN_FLAG flag = BOSS_PATTERN_FLAG.SYMPATHY_FLAG) =>
        PatternsOf(chara).Any(pattern => pattern.skillinfo != "" && pattern.flag.Has(flag));

    /// <summary>
    /// Arms the skill only if the unit has it. ExecKSympathy disarms it again, so each further use
    /// needs another call of this; FinishKSympathy ends the running state alone. The S methods
    /// below work the same way on their own two flags.
    /// </summary>
    public void SetKSympathy() => _canKSympathy = hasKSympathySkill;
    public bool CanKSympathy() => hasSympathySkill && _canKSympathy;
    public void ExecKSympathy() => (_canKSympathy, _isExecKSympathy) = (false, hasKSympathySkill);
    public void FinishKSympathy() => _isExecKSympathy = false;
    public bool IsExecKSympathy() => _isExecKSympathy;

    public void SetSSympathy() => _canSSympathy = hasSSympathySkill;
    public bool CanSSympathy() => hasSympathySkill && _canSSympathy;
    public void ExecSSympathy() => (_canSSympathy, _isExecSSympathy) = (false, hasSSympathySkill);
    public void FinishSSympathy() => _isExecSSympathy = false;
    public bool IsExecSSympathy() => _isExecSSympathy;

    /// <summary>
    /// Steps are looked at only when the unit has exactly one pattern. With none, with several, or
    /// when no step of the single one changes the form, atvSkillID decides.
    /// </summary>
    public bool IsOnlyChangeFormSkill()
    {
        if (_listPattern is [var only])
            foreach (var step in only._pattern.getListBattleBossSkill())
                if (ChangesForm((SKILL_TYPE)step.skillid0))
                    return true;
        return ChangesForm(atvSkillID);

        static bool ChangesForm(SKILL_TYPE kind) => kind is SKILL_TYPE.CHANGE_FORM or SKILL_TYPE.CHANGE_FORM2;
    }

    /// <summary>The rows that go with a pattern's steps, each followed by its sub rows.</summary>
    internal static IEnumerable<skillParameter> StepAbilitiesOf(BattleBossPattern pattern)
    {
        // The step list is made before it is read. Both happen at the call, while the rows are
        // looked up only when the result is walked.
        pattern.makeListBattleBossSkill();
        return WithSubRows(pattern.getListBattleBossSkill().ToArray().Select(step => step.s_ability));
    }

    internal static IEnumerable<BattleBossPattern> PatternsOf(charaParameter? chara) => PatternsOf(chara?.GetBossPatternList());

    /// <summary>
    /// Ids of 0 or below are skipped and a null list gives no patterns. The query is lazy, so
    /// walking the result twice looks the patterns up twice.
    /// </summary>
    internal static IEnumerable<BattleBossPattern> PatternsOf(IEnumerable<int>? ids) =>
        (ids ?? []).Where(id => id > 0).Select(DataManager.bossparameter.getBossPattern).OfType<BattleBossPattern>();

    /// <summary>
    /// Goes one level deep: a row A with subs B and C gives A, B, C, and the subs of B are left
    /// out.
    /// </summary>
    static IEnumerable<skillParameter> WithSubRows(IEnumerable<int> ids) => KnownRows(ids).SelectMany(row => KnownRows(row.sub ?? []).Prepend(row));

    /// <summary>Just enough for a body in a menu to get the motions of the skill that it is taught.</summary>
    public static BattleParam ForTaughtSkill(charaParameter teacher, int limitBreak)
    {
        var param = new BattleParam { supporterCID = teacher.cid, supporterLimitBreak = limitBreak };
        param.InitlizeDenjuSkill(teacher, limitBreak, DataManager.limitBreakDenju.GetDenju(teacher.cid, limitBreak), null);
        return param;
    }

    /// <summary>
    /// Without a taught skill every field stays as it was, so hasDenjuSkill remains false on a new
    /// unit.
    /// </summary>
    void InitlizeDenjuSkill(charaParameter supporter, int limitBreak, BattleDenju? taught, CardInfo? card)
    {
        if (taught is null)
            return;
        denju = taught;
        taught.MakePatternList();
        BtlCharaUtil.GetDenjuSkill(supporter, limitBreak, out denjuSkill, out var patterns);
        denjuListPattern = BossPatternCtrl.ListOf([.. (patterns ?? []).Select(pattern => pattern.patternid)]);
        // A card's skin wins over its weapon: skin_id 0 with weaponid 12 gives 12, skin_id 40
        // gives 40. Without a card the supporter's own weapon is shown. DenjuWeaponParameter is
        // looked up by this id, so it has to be set afterwards.
        denjuWeponId1 = card is null ? supporter.weaponid : card.skin_id >= 1 ? card.skin_id : card.weaponid;
        denjuWeponId2 = supporter.weaponid2;
        DenjuWeaponParameter = DataManager.weapon.get(denjuWeponId1);
    }

    void InitlizeHeroicSkill(CardInfo card)
    {
        if (isHero && DataManager.heroicSkill.GetActiveHeroicSkill(card) is { } skill)
            heroicListPattern = BossPatternCtrl.ListOf([skill.boss_pattern, skill.boss_pattern2, skill.boss_pattern3]);
    }

    /// <summary>
    /// The character's own rows come first, then those from the steps of its UNION_ORDER patterns.
    /// A row reached both ways is listed twice. The list is replaced as a whole, so a repeated call
    /// does not pile rows up.
    /// </summary>
    void InitializeUnionSkill(charaParameter chara) => unionSkillList =
    [
        .. WithSubRows([chara.s_ability])
            .Concat(PatternsOf(chara).Where(pattern => pattern.flag.Has(BOSS_PATTERN_FLAG.UNION_ORDER)).SelectMany(StepAbilitiesOf))
            .Where(row => row.ability == ABILITY_TYPE.SA_UnionSkill),
    ];

    /// <summary>
    /// Reads _CharaParameter, so that must be set by now. CanKSympathy and CanSSympathy ask for
    /// hasSympathySkill as well as their own armed flag.
    /// </summary>
    void initializeSympathySkill()
    {
        hasSympathySkill = IsCharaSympathySkill(_CharaParameter);
        hasKSympathySkill = IsCharaSympathySkill(_CharaParameter, BOSS_PATTERN_FLAG.KSYMPATHY_FLAG);
        hasSSympathySkill = IsCharaSympathySkill(_CharaParameter, BOSS_PATTERN_FLAG.SSYMPATHY_FLAG);
    }
}
