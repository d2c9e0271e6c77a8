/*
 * Keeps count of spent orbs, sums what makes a unit's skills cheaper and puts new orbs on the
 * field. Events such as a chain, kill, hit or wave are handed to the works that count them, and
 * works that owe orbs call back into PayMana or PayManaByType. A mana cycle has two halves that
 * start and end together: _skillManaCycle counts and pays, while _manaCycle holds the factors that
 * the GetManaCycle methods read.
 */
using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

// What abilities do with orbs: they count those spent, make skills cheaper and put new ones on the field.
public sealed partial class BattleParam
{
    /// <summary>Orbs spent in this battle by the unit, by the whole party, and on the unit's last skill.</summary>
    public int SkillUsedMana, PtSkillUsedMana, LastSkillUsedMana;
    public bool IsUsedNatureMana;
    /// <summary>-1 once the unit has had its free skill.</summary>
    public int ExecExtraResourse;

    /// <summary>How often each row has answered a skill by its orbs.</summary>
    readonly Dictionary<skillParameter, int> _autoMotion2Use = [];
    cSkillManaCycleWork? _skillManaCycle;

    /// <summary>
    /// For this kind and the next two only the first work is used, so further rows of them do
    /// nothing here; the chain, spend, wave and kill-orb works are looped over instead. Callers
    /// take null to mean that the unit lacks the ability.
    /// </summary>
    cAbilityKillCostCutWork? _cAbilityKillCostCutWork => Works<cAbilityKillCostCutWork>().First();
    cAbilityCountManaGetWork? GetAbilityWorkCountManaGet => Works<cAbilityCountManaGetWork>().First();
    internal cAbilitySAutoMotionManaGetWork? GetAbilityWorkSAutoMotionManaGet => Works<cAbilitySAutoMotionManaGetWork>().First();

    int ChainCut
    {
        get
        {
            var cut = 0;
            foreach (var work in Works<cAbilityChainCostCut>())
                cut += work.Cut;
            return cut;
        }
    }

    /// <param name="limit">Negative for none.</param>
    internal static bool IsUsedUp(int uses, float limit) => (int)limit >= 0 && uses >= (int)limit;

    /// <param name="filter">0 for any hit, 1 for blows and shots, 2 for skills.</param>
    internal static bool IsCountedHit(float filter, eDamageType damageType) => (int)filter switch
    {
        0 => true,
        1 => damageType is eDamageType.Normal or eDamageType.Critical,
        2 => damageType == eDamageType.Skill,
        _ => false,
    };

    /// <summary>
    /// Sums the cuts from all sources: a chain cut of 1, a kill cut of 2 and a FlagUp row with
    /// param7 of 1 make 4. The sum is not held against the price of a skill, so that is left to the
    /// caller.
    /// </summary>
    public int GetAbilityManaCostCut(bool isDenju)
    {
        if (isDenju)
            return 0;
        // Negative values of the generation, HeroOne and FlagUp rows count as 0 here and below, so
        // they cannot use up the cuts from elsewhere.
        var cut = ChainCut + (_cAbilityKillCostCutWork?.Cut ?? 0) + Math.Max((int)(GetAbility_ParamN(UnionNewGeneration, 8, high: true)?.param8 ?? 0), 0);
        foreach (var row in GetAbilityList(HeroOne))
            if (row.param9 > 0 && HasEnoughComrades(row, row.param8))
                cut += (int)row.param9;
        foreach (var row in GetAbilityList(FlagUp))
            cut += Math.Max((int)row.param7, 0);
        return cut;
    }

    public void StartAbilityChainCostCut(CharaBehavior attacker, int chainNum)
    {
        var before = ChainCut;
        foreach (var work in Works<cAbilityChainCostCut>())
            work.Start(chainNum);
        // The effect shows only when the total rises; a chain that merely renews the time of a
        // running cut stays silent.
        if (ChainCut > before)
            BtlEffectUtil.SetEffect_PowerUp(myCharaBehavior);
    }

    /// <summary>
    /// Ends the chain cuts before their time; the cut from kills stays until
    /// ResetAbilityKillCostCut.
    /// </summary>
    public void DeleteReqAbilityChainCostCut()
    {
        foreach (var work in Works<cAbilityChainCostCut>())
            work.Clear();
    }

    /// <summary>
    /// A row that has not answered yet has no entry and counts as 0.
    /// </summary>
    public int GetCurrentAutoMotionUseNum(skillParameter row) => _autoMotion2Use.GetValueOrDefault(row);
    public void IncleaseCurrentAutoMotionUseNum(skillParameter row) => _autoMotion2Use[row] = GetCurrentAutoMotionUseNum(row) + 1;

    public void ResetAbilityKillCostCut() => _cAbilityKillCostCutWork?.Reset();

    public void OnUseSkillAbilityManaSpend(CharaBehavior skilluser)
    {
        foreach (var work in Works<cAbilityManaSpendWork>())
            work.OnSpent(skilluser);
    }

    public void OnExecSkillAbilityChainManaGet(CharaBehavior attacker, int chainNum)
    {
        foreach (var work in Works<cAbilityCharaManaGetWork>())
            work.OnChain(chainNum);
    }

    public void OnExecWaveBonusAbilityWaveManaGet(int waveNum)
    {
        if (waveNum > 0)
            foreach (var work in Works<cAbilityWaveManaGetWork>())
                work.OnWave();
    }

    void OnExecSkillAbilityKillManaGet(eDamageType damageType)
    {
        // The place in the list picks the work's counter on the gauge, so it must go up for each
        // work, even one that ignores this kill.
        var counter = 0;
        foreach (var work in Works<cAbilityKillManaGetWork>())
            work.OnKill(damageType, counter++);
    }

    void OnExecSkillAbilityKillCostCut(eDamageType damageType) => _cAbilityKillCostCutWork?.OnKill(damageType);

    void manaCycleEnemyCount(CharaBehavior enemy) => _skillManaCycle?.OnKill(enemy);

    public void countAttack_CountManaGet(eDamageType damageType) => GetAbilityWorkCountManaGet?.OnHit(damageType);

    public void changeNumSAutoMotionManaGet(int num)
    {
        if (GetAbilityWorkSAutoMotionManaGet is { } work)
            Gauge?.changeNumSAutoMotionManaGet(num, (int)work.Row.param3);
    }

    /// <summary>How much the last slot counts: its two or three orbs times the rate given for them, else 1.</summary>
    public static float GetManaSlotUpRate(float mana2, float mana3) => BattleManager.Get()?.ManaNumFromManaSlot switch
    {
        null => 0,
        2 => 2 * mana2,
        3 => 3 * mana3,
        _ => 1,
    };

    /// <param name="jobFlag">The orbs have the colours of all these jobs; 0 for orbs of any colour.</param>
    public void ProduceManaFromField(int jobFlag, int manaNum)
    {
        if (jobFlag == 0)
            Arena.Mana?.ProduceRandomManaFromField(manaNum, myCharaBehavior.Position, true);
        else
            PlayerManager.GenerateMultiManasBonus(Arena.Mana, manaNum, myCharaBehavior.Position, jobFlag, false);
    }

    public void startManaCycle(bhSkillUtil? skill)
    {
        // A null skill, or one of another type, leaves a running cycle as it is.
        if (skill is not { SkillType: SKILL_TYPE.MANA_CYCLE or SKILL_TYPE.COUNT_MANA_CYCLE })
            return;
        // Takes the place of a cycle that is still running, whose count is dropped and whose
        // unpaid orbs are not given.
        _skillManaCycle = new(this, skill);
        var (attack, guard) = (skill.skillparam1, skill.skillparam2);
        // Must come before the factors are set, so that they do not build on those of the cycle
        // just replaced.
        _manaCycle.init();
        _manaCycle.Multiply(attack, attack, skill.skillparam3, guard);
        _manaCycle.AddCritical(skill.skillparam7, skill.skillparam8);
        // Guard works the other way round from attack: below 1 is a gain and above 1 a loss.
        // Attack 1.2 with guard 1.5 therefore shows both the power-up and the power-down effect.
        if (attack > 1)
            Gauge?.SetResultStatus(eStatusType.AttackUp);
        if (guard < 1)
            Gauge?.SetResultStatus(eStatusType.GuardUp);
        if (attack > 1 || guard < 1)
            BtlEffectUtil.SetEffect_PowerUp(myCharaBehavior);
        if (attack < 1 || guard > 1)
            BtlEffectUtil.SetEffect_PowerDown(myCharaBehavior);
    }

    public void manaCycleAttackCount(eDamageType damageType) => _skillManaCycle?.OnHit(damageType);
    public float GetManaCycleAtk() => _manaCycle._attackNormal;
    public float GetManaCycleDef() => _manaCycle._guard;
    public float GetManaCycleMove() => _manaCycle._move;
    public float GetManaCycleCriticalRate() => _manaCycle._critical;
    public float GetManaCycleCriticalDamage() => _manaCycle._criticalDmg;
    /// <summary>
    /// Lives in the cycle object, not in _manaCycle, so it falls back to 0 as soon as the cycle is
    /// dropped.
    /// </summary>
    public float GetManaCycleAtkSpeed() => _skillManaCycle?.AtkSpeed ?? 0;

    /// <param name="manaType">The later kinds name a type of orb; the first ones give plain orbs of the row's jobs.</param>
    internal void PayMana(skillParameter row, int count, float? manaType)
    {
        if (manaType is { } type)
            PlayerManager.Get()?.GenerateManaTypeUtil(myCharaBehavior.Position, row.iParam0, (int)type, count);
        else
            ProduceManaFromField(row.iParam0, count);
    }

    /// <summary>As the party's own orbs of a type, but job orbs only for jobs that are on the field.</summary>
    internal void PayManaByType(int count, int manaType, int jobs)
    {
        if (count <= 0)
            return;
        // The jobs are ignored for this type: 0 asks for orbs of any colour.
        if (manaType == (int)ManaType.PartyColour)
            ProduceManaFromField(0, count);
        else if (manaType == (int)ManaType.BoostedJob)
            PlayerManager.GenerateJobManasBonusCheckPlayer(Arena.Mana, count, myCharaBehavior.Position, jobs, true);
        else
            PlayerManager.Get()?.GenerateManaTypeUtil(myCharaBehavior.Position, jobs, manaType, count);
    }

    internal void ProduceOwnMana(int count) => DropOrbs(PlayerManager.OrbOf(jobType), count);

    void DropOrbs(int colours, int count)
    {
        // Drops the orbs one by one; a count of 0 or less drops none.
        for (var i = 0; i < count; i++)
            Arena.Mana?.ProduceManaFromField(colours, myCharaBehavior.Position);
    }

    void update_ManaCycle(float dt)
    {
        // Comparing with true also covers a unit without a cycle. A cycle pays its orbs itself
        // before it returns true, so only the state is left to clear.
        if (_skillManaCycle?.Update(dt) != true)
            return;
        _skillManaCycle = null;
        _manaCycle.init();
        Gauge?.endManaCycle();
    }

    void startSAutoMotionManaGet() => StartCounter(GetAbilityWorkSAutoMotionManaGet?.Row.param3);
    void startCountManaGet() => StartCounter(GetAbilityWorkCountManaGet?.Row.param0);

    void StartCounter(float? goal)
    {
        // No goal means that the unit lacks the ability, and then no counter is put on the gauge.
        if (goal is not null)
            Gauge?.startAbilityNumberStatus((int)goal);
    }
}
