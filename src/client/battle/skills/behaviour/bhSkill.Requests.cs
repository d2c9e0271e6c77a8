/*
 * Turns requests into the steps that the behaviour runs. An enemy's timer and damage count raise a
 * request by themselves; TakeRequest then builds the list from one source, and TakeQueued serves
 * patterns that abilities have queued once no steps are left. The Fill methods set the pattern,
 * the steps and the marks for taught and sympathy skills. OnStartSkill reads those marks, so it
 * has to run after the list is built.
 */
using System.Numerics;

namespace Veylorn;

// From a request to the list of steps: an enemy's own triggers, the choice of the pattern, and what a use sets off as it begins.
public sealed partial class bhSkill
{
    /// <summary>With more living enemies than this nobody summons.</summary>
    const int MostEnemies = 9;
    const int OwnSkillPattern = -1;

    /// <summary>
    /// They remember which trigger asked, so that OnStartSkill can raise the matching count. They
    /// stay set through the steps of a pattern and are cleared when it ends.
    /// </summary>
    bool _bSkillAutoTime, _bSkillDamageAutoTime;
    int _nSkillNum_time, _nSkillNum_damage;
    /// <summary>
    /// Counts down by the time step, and is refilled when a step starts or when a request finds
    /// nothing to use.
    /// </summary>
    float _skillTime;

    /// <summary>The uses that the unit has begun.</summary>
    public int _nSkillNum { get; private set; }

    /// <summary>
    /// The first value counts until a timed use has begun. With firstautoSkill 5 and autoSkill 0
    /// the timer serves one use and is then off.
    /// </summary>
    bool isEnemySkill_time => (_nSkillNum_time == 0 && Param.firstautoSkill > 0) || Param.autoSkill > 0;
    bool isEnemySkill_damage => (_nSkillNum_damage == 0 && Param.firstdamageautoSkill > 0) || Param.damageautoSkill > 0;
    CharaStatus.EnchantUnionSkill Union => _chara._charaStatus.GetEnchantUnionSkillParam();

    /// <summary>Builds the use for the pattern that the player has chosen.</summary>
    public void CreateExecSkillList(int patternId, bool isDenju, bool isUnion, bool isHeroic)
    {
        // Steps left from an earlier use are dropped first, so this choice replaces them. A heroic
        // or taught choice that the unit can't meet falls through to the branches below.
        BeginList();
        if (isHeroic && Param.isHero)
        {
            _chara._heroicSkillRequest = false;
            FillOwn(UsePattern(Param.heroicListPattern, patternId));
        }
        else if (isUnion)
            FillUnion((int)(Union._skillparam?.skillparam1 ?? 0));
        else if (isDenju && Param.hasDenjuSkill)
            FillTaught(UsePattern(Param.denjuListPattern, patternId));
        else
            FillOwn(TakeSympathy(patternId > 0 ? UsePattern(Param._listPattern, patternId) : null));
    }

    /// <summary>Appends the steps of a pattern that an ability calls for. They run as plain steps, without the pattern's waits.</summary>
    public void CreateSkillList_SkillID(int pattern_Id)
    {
        // The flags of an earlier pattern must not last into these steps, and this pattern's own
        // flags are not taken over.
        TakeSympathy(null);
        var pattern = DataManager.bossparameter.getBossPattern(pattern_Id);
        pattern?.makeListBattleBossSkill();
        // An unknown id adds nothing, except -1, which adds the unit's own skill as a single step.
        // _execPattern stays as it is, and without one SetExecSkill sets no action time.
        ReadOnlySpan<BattleBossSkill> steps = pattern is not null ? pattern.getListBattleBossSkill()
            : pattern_Id == OwnSkillPattern && BtlCharaUtil.CharaParamToBossSkill(_chara) is { } own ? new[] { own } : [];
        foreach (var step in steps)
        {
            CharacterFactory.setAnimationAtBossSkill(_chara, step);
            _execSkillList.Add(step);
        }
    }

    /// <summary>
    /// With firstautoSkill 5 and autoSkill 12 the first wait is 5 and the later ones are 12.
    /// </summary>
    float getAutoSkillTime() => _nSkillNum_time == 0 && Param.firstautoSkill > 0 ? Param.firstautoSkill : Param.autoSkill;

    /// <summary>
    /// The threshold grows with the rate: 100 at a rate of 1.5 asks for a damage count of 150.
    /// </summary>
    int getAutoSkillDamage() => SaturationUtils.CastToInt(
        (_nSkillNum_damage == 0 && Param.firstdamageautoSkill > 0 ? Param.firstdamageautoSkill : Param.damageautoSkill) * Param.EnesetRate);

    /// <summary>
    /// False stops CheckEntry altogether; true only lets it go on, whether or not a skill was
    /// requested. A silenced enemy leaves before RunTimer, so its timer stands still meanwhile.
    /// </summary>
    bool CheckEntry_enemy()
    {
        if (_chara._charaStatus.isSilent || (_chara._charaStatus.isChangedForm && Param.IsOnlyChangeFormSkill()))
            return false;
        var isTime = isEnemySkill_time && RunTimer();
        // A threshold of 0 or less never fires; without this test a count of 0 would already meet
        // it.
        var isHurt = isEnemySkill_damage && getAutoSkillDamage() is > 0 and var threshold && Param.damageAutoCount >= threshold;
        _bSkillAutoTime |= isTime;
        if (isHurt)
            (_bSkillDamageAutoTime, Param.damageAutoCount) = (true, 0);
        if (isTime || isHurt)
            _chara.RequestSkill(1);
        return true;
    }

    /// <summary>
    /// An attacking skill's timer pauses while the enemy walks and fires only while it waits. Other
    /// kinds count down in any state. A summon also needs at most nine enemies, and without a
    /// battle the comparison with null is false, so it holds back.
    /// </summary>
    bool RunTimer()
    {
        var attacks = Constants.isSkillAttackForEnemy(Param.atvSkillID);
        if (!attacks || _chara._state != eCharaState.Walk)
            _skillTime -= Time.Step;
        return _skillTime <= 0 && (attacks ? _chara._state == eCharaState.Wait
            : Param.atvSkillID != SKILL_TYPE.SUMMON || SkillScene.Battle?.GetMemberCount(eCharaType.ENEMY, onlyActive: false) <= MostEnemies);
    }

    /// <summary>
    /// _skillRequestInvoke is up just while the list is built and the use begins, and goes down on
    /// both outcomes.
    /// </summary>
    void TakeRequest()
    {
        (_chara._skillRequest, _chara._skillRequestInvoke) = (false, true);
        // A list that is already there, such as one built from the player's choice, is used as it
        // stands.
        if (_execSkillList.Count == 0)
            CreateExecSkillList();
        if (_execSkillList.Count > 0)
            OnStartSkill();
        else
        {
            // Nothing to use: an enemy would ask again in every step.
            (_execPattern, _skillTime) = (null, getAutoSkillTime());
            _bSkillAutoTime = _bSkillDamageAutoTime = _chara._deadSkillRequest = false;
        }
        _chara._skillRequestInvoke = false;
    }

    /// <summary>
    /// Called when no steps are left. False means that the queue gave none either, and CheckEntry
    /// then ends.
    /// </summary>
    bool TakeQueued()
    {
        if (_chara.IsSkillSpecialExist())
            CreateSkillList_SkillID(_chara.GetFirstSkillSpecial());
        if (_execSkillList.Count == 0)
            return false;
        // The queued steps take the place of whatever else was asked for, so the pending marks are
        // dropped before the use begins.
        _chara._skillUsedExRes = _chara._denjuSkillRequest = _chara._deadSkillRequest = _chara._skillRequest = _isDenjuSkill = false;
        _chara._skillRequestInvoke = true;
        OnStartSkill();
        _chara._skillRequestInvoke = false;
        return true;
    }

    /// <summary>Builds the use for the most urgent request, with a drawn pattern.</summary>
    void CreateExecSkillList()
    {
        BeginList();
        // The order is the priority: heroic, union, taught, own. A request whose condition fails
        // gives way to the next branch.
        if (_chara._heroWork._bHero && _chara.haveHeroicSkill() && _chara._heroicSkillRequest)
        {
            _chara._heroicSkillRequest = false;
            FillOwn(DrawPattern(Param.heroicListPattern, 0));
        }
        else if (Union.IsEffective() && _chara._unionSkillRequest)
            FillUnion(Union._skillPattern?.skillcost ?? 0);
        else if (Param.hasDenjuSkill && _chara._denjuSkillRequest)
            FillTaught(DrawPattern(Param.denjuListPattern, Param.denju?.skillcost ?? 0));
        else
        {
            // The gauge is filled before DrawPattern gets the parameters, so the draw already sees
            // it full.
            if (_chara._superSkillRequest && Param.hasSupperSkill)
                Param.sskillGauge = Constants.SUPER_SKILL_GAUGE_MAX;
            _chara._superSkillRequest = false;
            FillOwn(TakeSympathy(DrawPattern(Param._listPattern, Param.skillCost)));
        }
    }

    void BeginList()
    {
        continueReset();
        _isDenjuSkill = false;
        TakeSympathy(null);
    }

    BattleBossPattern? DrawPattern(List<BossPatternCtrl> known, int cost) =>
        bhExAttack.think_attack(Param, known, cost, bFirst: false, bAllRandom: false, bSkillCount: true, subMana: false, nextChain: false);

    /// <summary>
    /// Counts the use on the entry it finds. An unknown id gives null, and the Fill methods then
    /// fall back to the single plain step.
    /// </summary>
    static BattleBossPattern? UsePattern(List<BossPatternCtrl> known, int patternId)
    {
        var found = known.Find(entry => entry._pattern.patternid == patternId);
        found?._useNum += 1;
        return found?._pattern;
    }

    /// <summary>
    /// Hands the pattern through so that it can wrap a draw; null clears the three flags.
    /// </summary>
    BattleBossPattern? TakeSympathy(BattleBossPattern? pattern)
    {
        var flag = pattern?.flag ?? 0;
        SympathySkill = flag.Has(BOSS_PATTERN_FLAG.SYMPATHY_FLAG);
        KSympathySkill = flag.Has(BOSS_PATTERN_FLAG.KSYMPATHY_FLAG);
        SSympathySkill = flag.Has(BOSS_PATTERN_FLAG.SSYMPATHY_FLAG);
        return pattern;
    }

    void FillOwn(BattleBossPattern? pattern)
    {
        // The list stays empty, which TakeRequest reads as nothing to use.
        if (pattern is null && Param.atvSkillID == SKILL_TYPE.NONE)
            return;
        Fill(pattern, BtlCharaUtil.CharaParamToBossSkill(_chara), Param.skillCost);
        if (pattern?.flag.Has(BOSS_PATTERN_FLAG.SSKILL_FULL) != true)
            return;
        const int Full = Constants.SUPER_SKILL_GAUGE_MAX;
        // The pattern costs one full gauge and the surplus stays. With AddSuperSkill2 the surplus
        // is rescaled from its own limit: were a full gauge 100 and the limit 50, a gauge of 125
        // would leave 25, which becomes 50. The product is taken as long against overflow, and a
        // limit of 0 leaves nothing instead of dividing by it.
        var rest = Math.Max(0, Param.sskillGauge - Full);
        if (rest > 0 && Param.haveAbility(ABILITY_TYPE.AddSuperSkill2))
            rest = Param._overSSkillGageMax == 0 ? 0 : (int)Math.Clamp((long)rest * Full / Param._overSSkillGageMax, 0, Full);
        Param.sskillGauge = rest;
    }

    void FillTaught(BattleBossPattern? pattern)
    {
        // Set before Fill, which passes it on to the missions.
        _isDenjuSkill = true;
        Fill(pattern, Param.denjuSkill, Param.denju?.skillcost ?? 0);
    }

    void FillUnion(int cost)
    {
        Fill(Union._skillPattern, Union._skillparam, cost);
        // A use is counted only when a pattern was set, not for the plain step. Fill has copied
        // the steps by now, so clearing the enchantment at 0 doesn't take them away.
        if (_execPattern is not null && Union.IsCounted)
        {
            Union._usableCount--;
            if (Union._usableCount <= 0)
                _chara._charaStatus.ClearEnchantUnionSkill();
        }
    }

    /// <param name="plain">The only step when there is no pattern.</param>
    void Fill(BattleBossPattern? pattern, BattleBossSkill? plain, int cost)
    {
        var missions = _chara.IsPlayer ? SkillScene.Battle : null;
        _execPattern = pattern;
        if (pattern is not null)
        {
            pattern.makeListBattleBossSkill();
            // The list gets its own entries, so nextPattern can remove steps without shortening
            // the pattern.
            _execSkillList.AddRange(pattern.getListBattleBossSkill());
            missions?.Mission_execSkillPattern(_chara, pattern, cost, _isDenjuSkill, _chara._isSubCharacter);
        }
        else if (plain is not null)
        {
            _execSkillList.Add(plain);
            missions?.Mission_execSkill((SKILL_TYPE)plain.skillid0, plain.s_ability, cost, _isDenjuSkill, _chara._isSubCharacter);
        }
    }

    /// <summary>
    /// Runs once for each use, not for each step, so the counts here are of whole uses.
    /// </summary>
    void OnStartSkill()
    {
        _chara.execSkill_ability(this);
        if (_isDenjuSkill && Param.denju is { weaponChange: true })
            ShowDenjuWeapon(true);
        _chara._PCommandParamWork.initializeSkill();
        if (!_chara.IsPlayer && _chara.isMutated && Param._CharaParameter?.SkillVoice is { Length: > 0 } voice)
            SoundManager.GetSePlayer().PlayVoice(voice, Vector3.Zero, 1, pitch: 1.2f);
        var mana = _chara.IsPlayer ? Param.LastSkillUsedMana : 0;
        var party = PlayerManager.Get();
        party?.checkSkillPartyAbility(_chara, Param.skillCost);
        if (SympathySkill || KSympathySkill || SSympathySkill)
        {
            // One effect for each use: a pattern with several flags takes K first, then S, then
            // the plain count.
            if (KSympathySkill)
                Param.ExecKSympathy();
            else if (SSympathySkill)
                Param.ExecSSympathy();
            else
                party?.incSympathySkillCount();
            party?.checkSympathyySkillAbility(_chara, mana);
        }
        _nSkillNum++;
        _nSkillNum_time += _bSkillAutoTime ? 1 : 0;
        _nSkillNum_damage += _bSkillDamageAutoTime ? 1 : 0;
    }
}
