using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

// Making the works, and advancing them: in each frame on the field, in each fixed step in reserve.
public sealed partial class BattleParam
{
    /// <summary>Frames between two refreshes of the power-up marks.</summary>
    const int MarkPeriod = 9;
    const int ToflaJobs = 5;

    public int _nUpdateCount;
    AbilityWork[] _works = [];
    AbilityWork[][] _earlySteps = [], _lateSteps = [];

    static bool IsFighting => BattleManager.Get()?.GetBattleSequence() == eBattleSeq.Battle;

    internal StatusGage? Gauge => myCharaBehavior?._statusGage;
    internal WorksOf<T> Works<T>() where T : AbilityWork => new(_works);

    /// <summary>Spreads what need not run in every frame, so that neighbours don't all do it in the same one.</summary>
    internal bool IsTurn(int period, int shift = 0) => _nUpdateCount == 0 || (_nUpdateCount + myCharaBehavior._index + shift) % period == 0;

    /// <summary>Starts every ability afresh from the rows; a mutation does so in the middle of a battle.</summary>
    public void setupAbility()
    {
        ClearWorks();
        _nAttackNum = _nGuardNum = 0;
        _abilityAutoSkillData = default;
        resetSuperCritical();
        _isHeroOneHealEnabled = false;
        setupAbilityFlag();

        _works = AbilityWorks.For(this);
        var steps = _works.Where(work => work.Step != AbilityStep.None).GroupBy(work => work.Step)
            .ToLookup(step => step.Key < AbilityStep.UpdatePartyGuard, step => step.ToArray());
        (_earlySteps, _lateSteps) = ([.. steps[true]], [.. steps[false]]);
        _overSSkillGageMax = (int?)_cAbilityAddOverSuperSkill?.Row.param9 ?? Constants.SUPER_SKILL_GAUGE_MAX;
        if (_CharaParameter is { is_enemy: false } && BattleManager.Get() is { } battle)
            foreach (var row in GetAbilityList(ToflaExtend))
                CallMascot(battle, row);
    }

    /// <summary>Takes back what the works have built up, and their auras with it.</summary>
    public void ClearWorks()
    {
        foreach (var work in _works)
            work.Clear();
    }

    public void UpdateParam()
    {
        if (IsTurn(MarkPeriod))
        {
            _AbilityAttackValue = GetAbilityAttack(_CharaType, null, true, eDamageType.Normal);
            _AbilityDefenceValue = GetAbilityDefence(_CharaType, null, true, eDamageType.Normal);
        }
        if (_uzuDown && !_uzuDownEffect && IsFighting)
        {
            _uzuDownEffect = true;
            AbilityEffects.ShowWeakened(myCharaBehavior);
        }
        UpdateAdditionalAbility();
        if (IsFighting)
            update_ability(Time.Delta);
        _nUpdateCount++;
    }

    public void UpdateParamSub()
    {
        if (!IsFighting)
            return;
        UpdateSubAbilityBackupHeal(Time.Delta);
        UpdateSubAbilityBackupTargetStage(Time.Delta);
    }

    internal void update_ability(float dt)
    {
        update_ManaCycle(dt);
        foreach (var works in _earlySteps)
            works[0].UpdateStep(works, dt);
        GatherPartyGuard();
        foreach (var works in _lateSteps)
            works[0].UpdateStep(works, dt);
        if (haveAddHealerParamAbility())
            UpdateHealerParamAdd();
    }

    // An attack brings these two up to date first: the unit may have stepped into its zone since the last frame.
    public void updateAbilityPosition()
    {
        _abilityPositionData.init();
        foreach (var work in Works<cAbilityPositionWork>())
            work.Update(0);
    }

    public void updateAbilityCharaCount()
    {
        _abilityCharaCountData.init();
        foreach (var work in Works<cAbilityCharaCountWork>())
            work.internal_updateAbilityCharaCount();
    }

    void GatherPartyGuard()
    {
        _abilityGuardUpAllData_UseBuffData.init();
        foreach (var unit in Members.OnField(_CharaType))
        {
            var given = unit._param._abilityGuardUpAllData;
            _abilityGuardUpAllData_UseBuffData.Multiply(given._attackNormal, given._attackSkill, given._move, given._guard);
            _abilityGuardUpAllData_UseBuffData.AddCritical(given._critical, given._criticalDmg);
        }
    }

    static void CallMascot(BattleManager battle, skillParameter row)
    {
        var mode = (int)row.param0;
        if (mode is 1 or 2)
            battle.AddToflaHelpMana((int)Constants.ConvJobFlagToElementFlag(row.iParam1), mode == 2);
        for (var job = 0; mode == 0 && job < ToflaJobs; job++)
            if (row.iParam0.Has((JOB_TYPE)job))
                battle.AddToflaHelpMana((int)Constants.ConvJobTypeToElementFlag((JOB_TYPE)job), true);
        battle.AddToflaHelpSound(row.str0);
    }

    /// <summary>Hands out the rows that other rows name, and takes them back.</summary>
    void UpdateAdditionalAbility()
    {
        if (!haveAdditionalAbility())
            return;
        var before = _listSkill;
        // Rows that name each other could come and go without end; each is visited once at most.
        for (var i = 0; i < _listSkill.Length && i < before.Length + _abilityGetBufferSize; i++)
        {
            var row = _listSkill[i];
            if (row.ability == StPartyAbility)
                ShareAbility(row);
            else if (row.ability == AddAbilityLowHP && DataManager.skill.get((int)row.param1) is { } added
                && hpRate <= row.param2 != Array.IndexOf(before, added) >= 0)
                SetAdditionalAbility(added, hpRate <= row.param2);
        }
    }

    void ShareAbility(skillParameter row)
    {
        if (DataManager.skill.get(NumberIn(row.str0)) is not { } shared)
            return;
        foreach (var unit in Members.Fighting(_CharaType))
            if ((unit._param != this || (int)row.param0 != 0) && unit._param.Matches(row.iParam0, WeaponsOf(row) == 0 ? 0 : row.flag, row.param1))
                unit._param.SetAdditionalAbility(shared, myCharaBehavior.IsAlive);
    }

    void SetAdditionalAbility(skillParameter row, bool held)
    {
        if (held)
            AddAdditionalAbility(row);
        else
            RemoveAdditionalAbility(row);
    }
}
