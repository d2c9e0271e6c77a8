using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

/// <summary>Which kind gets which work. A kind with state needs a class and one line here.</summary>
internal static class AbilityWorks
{
    /// <param name="When">Rows that fail it get no work.</param>
    /// <param name="Replaces">Set for kinds with one work to a unit: whether a later row (the first argument) takes the place of the one that has it.</param>
    sealed record Maker(
        Func<BattleParam, skillParameter, AbilityWork?> Create,
        Func<skillParameter, bool>? When = null,
        Func<skillParameter, skillParameter, bool>? Replaces = null);

    static readonly Dictionary<ABILITY_TYPE, Maker> Table = new()
    {
        [Position] = new((unit, row) => new cAbilityPositionWork(unit, row)),
        [HitNormal] = new((unit, row) => new cAbilityHitNormalWork(unit, row, forBuddy: false)),
        [BuddyHitNormal] = new((unit, row) => new cAbilityHitNormalWork(unit, row, forBuddy: true)),
        [HitNormalPlus] = new((unit, row) => new cAbilityHitNormalPlusWork(unit, row)),
        [GuardUp] = new((unit, row) => new cAbilityGuardUpWork(unit, row, AbilityStep.GuardUp)),
        [GuardUpAll] = new((unit, row) => new cAbilityGuardUpWork(unit, row, AbilityStep.GuardUpAll)),
        [BuddyGuardUp] = new((unit, row) => new cAbilityGuardUpWork(unit, row, AbilityStep.BuddyGuard)),
        [CharaCount] = new((unit, row) => new cAbilityCharaCountWork(unit, row)),
        [StateCount] = new((unit, row) => new cAbilityStateCountWork(unit, row)),
        [MoveUp] = new((unit, row) => new cAbilityMoveUpWork(unit, row)),
        [StopUp] = new((unit, row) => new cAbilityStopUpWork(unit, row)),
        [DamagedUpPlus] = new((unit, row) => new cAbilityDamagedUpPlusWork(unit, row),
            row => IsSound(row, (int)row.param0 != 0 || (int)row.param1 != 0,
                "DamagedUpPlusで不正なパラメータが設定されています。param0とparam1が0です。")),
        [LowHP2] = new((unit, row) => new cAbilityHPWork(unit, row), row => row.param6 > 0),
        [Position2] = new((unit, row) => new cAbilityPosition2Work(unit, row), row => row.param7 > 0),
        [ChainBuff] = new((unit, row) => new cAbilityChainBuffWork(unit, row)),
        [BuddyKillUp] = new((unit, row) => new cAbilityBuddyKillUpWork(unit, row),
            row => IsSound(row, (int)row.param5 > 0 && (int)row.param6 != 0, "BuddyKillUpで不正なパラメータが設定されています。")),

        [StrengthWeapon] = new(PeriodicHealWork.For),
        [BossBattleAll] = new(PeriodicHealWork.For),
        [HoldManaAll] = new(PeriodicHealWork.For),
        [PositionAll] = new(PeriodicHealWork.For),
        [SelectCharacter] = new(PeriodicHealWork.For),
        [UnionJob] = new(PeriodicHealWork.For, Replaces: HealsMore),
        [UnionWeapon] = new(PeriodicHealWork.For, Replaces: HealsMore),
        [UnionHome] = new(PeriodicHealWork.For, Replaces: HealsMore),
        [UnionCount] = new(PeriodicHealWork.For),
        [UnionNewGeneration] = new(PeriodicHealWork.For, Replaces: HealsMore),
        [StateCountHeal] = new((unit, row) => new cAbilityStateCountHealWork(unit, row)),
        [Always2] = new((unit, row) => new cAbilityAlways2Work(unit, row), row => row.param6 >= 1),

        [ChargeAttack] = new((unit, row) => new cAbilityChargeAttackWork(unit, row)),
        [ChargeAttack2] = new((unit, row) => new cAbilityChargeAttack2Work(unit, row), Replaces: LastWins),
        [SuperCritical] = new((unit, row) => new cAbilitySuperCriticalWork(unit, row), Replaces: LastWins),
        [SuperCriticalBullet] = new((unit, row) => new cAbilitySuperCriticalWork(unit, row), Replaces: LastWins),
        [DamageSpike] = new((unit, row) => new cAbilityDamageSpikeWork(unit, row)),
        [AwakeningBurst] = new((unit, row) => new cAbilityAwakeningBurstWork(unit, row)),
        [HealDamage] = new((unit, row) => new cAbilityHealDamageWork(unit, row), Replaces: StrikesHarder),
        [CriticalHealDamage] = new((unit, row) => new cAbilityHealDamageWork(unit, row), Replaces: StrikesHarder),

        [AddSuperSkill] = new((unit, row) => new cAbilityAddSuperSkillWork(unit, row)),
        [AddSuperSkill2] = new((unit, row) => new GaugeWork(unit, row), row => row.param9 > 0, LastWins),
        [Awakening] = new((unit, row) => new cAbilityAddAwakeningWork(unit, row)),
        [HyperModeGauge] = new((unit, row) => new cAbilityAddHyperModeWork(unit, row)),

        [ManaSpend] = new((unit, row) => new cAbilityManaSpendWork(unit, row), row => row.param0 >= 1),
        [ChainCostCut] = new((unit, row) => new cAbilityChainCostCut(unit, row)),
        [KillCostCut] = new((unit, row) => new cAbilityKillCostCutWork(unit, row), Replaces: LastWins),
        [KillManaGet] = new((unit, row) => new cAbilityKillManaGetWork(unit, row)),
        [KillManaGet2] = new((unit, row) => new cAbilityKillManaGetWork(unit, row)),
        [ChainManaGet] = new((unit, row) => new cAbilityCharaManaGetWork(unit, row)),
        [ChainManaGet2] = new((unit, row) => new cAbilityCharaManaGetWork(unit, row)),
        [WaveManaGet] = new((unit, row) => new cAbilityWaveManaGetWork(unit, row)),
        [WaveManaGet2] = new((unit, row) => new cAbilityWaveManaGetWork(unit, row)),
        [CountManaGet] = new((unit, row) => new cAbilityCountManaGetWork(unit, row), Replaces: FirstWins),
        [SAutoMotionManaGet] = new((unit, row) => new cAbilitySAutoMotionManaGetWork(unit, row)),

        [AutoSkill] = new((unit, row) => new cAbilityAutoSkillWork(unit, row)),
        [SAutoMotionSkill] = new((unit, row) => new cSAutoMotionSkillWork(unit, row)),

        [ReflectionDamage] = new((unit, row) => new cAbilityReflectionDamageWork(unit, row), Replaces: FirstWins),
        [FlagAbsorb] = new((unit, row) => new cAbilityFlagAbsorbWork(unit, row),
            row => IsSound(row, row.flag != 0, "FlagAbsorbで不正なパラメータが設定されています。")),
        [DamageHeal] = new((unit, row) => new cAbilityDamageHealWork(unit, row)),
        [Invisible] = new((unit, row) => new cAbilityInvisibleWork(unit, row), row => row.param4 > 0),
        [Invisible2] = new((unit, row) => new cAbilityInvisible2Work(unit, row), row => row.param7 > 0),
    };

    /// <summary>The works of a unit's rows, in the order of their steps and, within a step, of the rows.</summary>
    public static AbilityWork[] For(BattleParam unit)
    {
        var works = new List<AbilityWork>();
        foreach (var row in unit._listSkill)
        {
            if (!Table.TryGetValue(row.ability, out var maker) || maker.When?.Invoke(row) == false || maker.Create(unit, row) is not { } work)
                continue;
            var held = maker.Replaces is null ? -1 : works.FindIndex(other => other.Row.ability == row.ability);
            if (held < 0)
                works.Add(work);
            else if (maker.Replaces!(row, works[held].Row))
                works[held] = work;
        }
        return [.. works.OrderBy(work => work.Step).ThenBy(work => work is cAbilityAutoSkillWork ? work.Row.skillid : 0)];
    }

    static bool FirstWins(skillParameter row, skillParameter held) => false;
    static bool LastWins(skillParameter row, skillParameter held) => true;
    static bool HealsMore(skillParameter row, skillParameter held) => row.param6 * row.param7 > held.param6 * held.param7;
    static bool StrikesHarder(skillParameter row, skillParameter held) => row.param0 > held.param0;

    static bool IsSound(skillParameter row, bool sound, string complaint)
    {
        if (!sound)
            Log.ErrorOnce($"Assertion Failed!! {complaint}{row.skillid}");
        return sound;
    }
}
