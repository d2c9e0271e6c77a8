/*
 * Turns the ability rows of a unit into the work objects that carry their state through a battle.
 * For looks up each row's kind in Table, lets the maker build a work or decline, settles which row
 * wins where a kind allows only one, and sorts the result by step. BattleParam.setupAbility stores
 * that array and groups it by step for the updates of each frame. Table is filled once and shared
 * by all units, so whatever belongs to one unit must live in its works.
 */
using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

/// <summary>Which kind gets which work. A kind with state needs a class and one line here.</summary>
internal static class AbilityWorks
{
    /// <param name="Create">Answers null for a row that needs no work.</param>
    /// <param name="Replaces">Set for kinds with one work to a unit: whether a later row (the first argument) takes the place of the one that has it.</param>
    sealed record Maker(Func<BattleParam, skillParameter, AbilityWork?> Create, Func<skillParameter, skillParameter, bool>? Replaces = null);

    // Each of these serves two kinds.
    static readonly Maker AddAbilityKillManaGet = new((unit, row) => new cAbilityKillManaGetWork(unit, row));
    /// <summary>
    /// Has no Replaces, so each row adds a work of its own: three such rows on a unit give three
    /// works.
    /// </summary>
    static readonly Maker AddAbilityChainManaGet = new((unit, row) => new cAbilityCharaManaGetWork(unit, row));
    static readonly Maker AddAbilityWaveManaGet = new((unit, row) => new cAbilityWaveManaGetWork(unit, row));
    /// <summary>
    /// Although two kinds share this maker, For compares the kinds of the rows, not the makers. A
    /// unit can therefore hold one HealDamage work and one CriticalHealDamage work side by side,
    /// and StrikesHarder only weighs rows of the same kind.
    /// </summary>
    static readonly Maker SetHealDamage = new((unit, row) => new cAbilityHealDamageWork(unit, row), StrikesHarder);

    /// <summary>
    /// Must stay below the shared makers: static fields are initialised in the order of the text,
    /// and entries that use a maker declared further down would hold null.
    /// </summary>
    static readonly Dictionary<ABILITY_TYPE, Maker> Table = new()
    {
        [Position] = new((unit, row) => new cAbilityPositionWork(unit, row)),
        [HitNormal] = new((unit, row) => new cAbilityHitNormalWork(unit, row, forBuddy: false)),
        [BuddyHitNormal] = new((unit, row) => new cAbilityHitNormalWork(unit, row, forBuddy: true)),
        [HitNormalPlus] = new((unit, row) => new cAbilityHitNormalPlusWork(unit, row)),
        [GuardUp] = new((unit, row) => new cAbilityGuardUpWork(unit, row, AbilityStep.updateAbility_GuardUp)),
        [GuardUpAll] = new((unit, row) => new cAbilityGuardUpWork(unit, row, AbilityStep.UpdateGuardUpAll)),
        [BuddyGuardUp] = new((unit, row) => new cAbilityGuardUpWork(unit, row, AbilityStep.UpdateAbilityBuddyGuardUp)),
        [CharaCount] = new((unit, row) => new cAbilityCharaCountWork(unit, row)),
        [StateCount] = new((unit, row) => new cAbilityStateCountWork(unit, row)),
        [MoveUp] = new((unit, row) => new cAbilityMoveUpWork(unit, row)),
        [StopUp] = new((unit, row) => new cAbilityStopUpWork(unit, row)),
        [DamagedUpPlus] = new(AddAbilityDamagedUpPlus),
        [LowHP2] = new(AddAbilityLowHpWork),
        [Position2] = new(AddAbilityPosition2Work),
        [ChainBuff] = new((unit, row) => new cAbilityChainBuffWork(unit, row)),
        [BuddyKillUp] = new(AddAbilityBuddyKillUp),

        [StrengthWeapon] = new(PeriodicHeal.cAbilityStrengthWeaponWork.Create),
        [BossBattleAll] = new(PeriodicHeal.cAbilityBossBattleAllWork.Create),
        [HoldManaAll] = new(PeriodicHeal.cAbilityHoldManaAllWork.Create),
        [PositionAll] = new(PeriodicHeal.cAbilityPositionAllWork.Create),
        [SelectCharacter] = new(PeriodicHeal.cAbilitySelectCharacterWork.Create),
        [UnionJob] = new(PeriodicHeal.cAbilityUnionJobWork.Create, Replaces: HealsMore),
        [UnionWeapon] = new(PeriodicHeal.cAbilityUnionWeaponWork.Create, Replaces: HealsMore),
        [UnionHome] = new(PeriodicHeal.cAbilityUnionHomeWork.Create, Replaces: HealsMore),
        [UnionCount] = new(PeriodicHeal.cAbilityUnionCountWork.Create),
        [UnionNewGeneration] = new(PeriodicHeal.cAbilityUnionNewGenerationWork.Create, Replaces: HealsMore),
        [StateCountHeal] = new((unit, row) => new cAbilityStateCountHealWork(unit, row)),
        [Always2] = new((unit, row) => row.param6 >= 1 ? new cAbilityAlways2Work(unit, row) : null),

        [ChargeAttack] = new((unit, row) => new cAbilityChargeAttackWork(unit, row)),
        [ChargeAttack2] = new((unit, row) => new cAbilityChargeAttack2Work(unit, row), Replaces: LastWins),
        [SuperCritical] = new((unit, row) => new cAbilitySuperCriticalWork(unit, row), Replaces: LastWins),
        [SuperCriticalBullet] = new((unit, row) => new cAbilitySuperCriticalWork(unit, row), Replaces: LastWins),
        [DamageSpike] = new((unit, row) => new cAbilityDamageSpikeWork(unit, row)),
        [AwakeningBurst] = new((unit, row) => new cAbilityAwakeningBurstWork(unit, row)),
        [HealDamage] = SetHealDamage,
        [CriticalHealDamage] = SetHealDamage,

        [AddSuperSkill] = new((unit, row) => new cAbilityAddSuperSkillWork(unit, row)),
        [AddSuperSkill2] = new(AddAbilityAddSuperSkill2, Replaces: LastWins),
        [Awakening] = new((unit, row) => new cAbilityAddAwakeningWork(unit, row)),
        [HyperModeGauge] = new((unit, row) => new cAbilityAddHyperModeWork(unit, row)),

        [ManaSpend] = new((unit, row) => row.param0 >= 1 ? new cAbilityManaSpendWork(unit, row) : null),
        [ChainCostCut] = new((unit, row) => new cAbilityChainCostCut(unit, row)),
        [KillCostCut] = new((unit, row) => new cAbilityKillCostCutWork(unit, row), Replaces: LastWins),
        [KillManaGet] = AddAbilityKillManaGet,
        [KillManaGet2] = AddAbilityKillManaGet,
        [ChainManaGet] = AddAbilityChainManaGet,
        [ChainManaGet2] = AddAbilityChainManaGet,
        [WaveManaGet] = AddAbilityWaveManaGet,
        [WaveManaGet2] = AddAbilityWaveManaGet,
        [CountManaGet] = new((unit, row) => new cAbilityCountManaGetWork(unit, row), Replaces: FirstWins),
        [SAutoMotionManaGet] = new((unit, row) => new cAbilitySAutoMotionManaGetWork(unit, row)),

        [AutoSkill] = new((unit, row) => new cAbilityAutoSkillWork(unit, row)),
        [SAutoMotionSkill] = new((unit, row) => new cSAutoMotionSkillWork(unit, row)),

        [ReflectionDamage] = new((unit, row) => new cAbilityReflectionDamageWork(unit, row), Replaces: FirstWins),
        [FlagAbsorb] = new(AddAbilityFlagAbsorb),
        [DamageHeal] = new((unit, row) => new cAbilityDamageHealWork(unit, row)),
        [Invisible] = new(AddAbilityInvisibleWork),
        [Invisible2] = new(AddAbilityInvisible2Work),
    };

    /// <summary>The works of a unit's rows, in the order of their steps and, within a step, of the rows.</summary>
    public static AbilityWork[] For(BattleParam unit)
    {
        var works = new List<AbilityWork>();
        foreach (var row in unit._listSkill)
        {
            // Kinds without an entry are passed over silently. Create runs before any contest, so
            // a row that is declined here can't push out an earlier one, while a work that loses
            // below has already been constructed and is dropped without Clear.
            if (!Table.TryGetValue(row.ability, out var maker) || maker.Create(unit, row) is not { } work)
                continue;
            // Stays -1 for kinds that may have many works, which sends them straight to Add. A
            // winner takes over the loser's slot in the list, not the end of it.
            var held = maker.Replaces is null ? -1 : works.FindIndex(other => other.Row.ability == row.ability);
            if (held < 0)
                works.Add(work);
            else if (maker.Replaces!(row, works[held].Row))
                works[held] = work;
        }
        // Steps sort by their place in the enum: rows for GuardUpAll, GuardUp and BuddyGuardUp
        // come out in the reverse order. setupAbility relies on this, since its grouping keeps the
        // order in which steps first appear. The sort is stable, so works of one step stay in row
        // order, except that auto skills go by skillid.
        return [.. works.OrderBy(work => work.Step).ThenBy(work => work is cAbilityAutoSkillWork ? work.Row.skillid : 0)];
    }

    /// <summary>
    /// Like the four below it, declines a row without a log entry when its value is zero or less.
    /// </summary>
    static cAbilityHPWork? AddAbilityLowHpWork(BattleParam unit, skillParameter row) => row.param6 > 0 ? new(unit, row) : null;
    static cAbilityPosition2Work? AddAbilityPosition2Work(BattleParam unit, skillParameter row) => row.param7 > 0 ? new(unit, row) : null;
    /// <summary>
    /// The deciding column differs between the two kinds: param4 here, param7 for Invisible2.
    /// </summary>
    static cAbilityInvisibleWork? AddAbilityInvisibleWork(BattleParam unit, skillParameter row) => row.param4 > 0 ? new(unit, row) : null;
    static cAbilityInvisible2Work? AddAbilityInvisible2Work(BattleParam unit, skillParameter row) => row.param7 > 0 ? new(unit, row) : null;
    static GaugeWork? AddAbilityAddSuperSkill2(BattleParam unit, skillParameter row) => row.param9 > 0 ? new(unit, row) : null;

    /// <summary>
    /// The casts cut off fractions, so 0.5 counts as 0. One value other than 0 is enough, and it
    /// may be negative.
    /// </summary>
    static AbilityWork? AddAbilityDamagedUpPlus(BattleParam unit, skillParameter row) => (int)row.param0 != 0 || (int)row.param1 != 0
        ? new cAbilityDamagedUpPlusWork(unit, row) : Refuse(row, "DamagedUpPlusで不正なパラメータが設定されています。param0とparam1が0です。");

    /// <summary>
    /// Needs both values: param5 must be at least 1, while param6 may be negative but not a
    /// fraction between -1 and 1.
    /// </summary>
    static AbilityWork? AddAbilityBuddyKillUp(BattleParam unit, skillParameter row) => (int)row.param5 > 0 && (int)row.param6 != 0
        ? new cAbilityBuddyKillUpWork(unit, row) : Refuse(row, "BuddyKillUpで不正なパラメータが設定されています。");

    static AbilityWork? AddAbilityFlagAbsorb(BattleParam unit, skillParameter row) => row.flag != 0
        ? new cAbilityFlagAbsorbWork(unit, row) : Refuse(row, "FlagAbsorbで不正なパラメータが設定されています。");

    /// <summary>
    /// Any later row of the kind is ignored, whatever its values.
    /// </summary>
    static bool FirstWins(skillParameter row, skillParameter held) => false;
    static bool LastWins(skillParameter row, skillParameter held) => true;
    /// <summary>
    /// Compares products, and a tie keeps the held row. If the held row has 1 and 8, a later one
    /// with 2 and 3 is dropped (6 against 8), while one with 3 and 3 takes its slot (9 against 8).
    /// </summary>
    static bool HealsMore(skillParameter row, skillParameter held) => row.param6 * row.param7 > held.param6 * held.param7;
    static bool StrikesHarder(skillParameter row, skillParameter held) => row.param0 > held.param0;

    /// <summary>
    /// Always answers null, which For treats as a row without a work, so a bad row costs the unit
    /// that one ability's work and setup goes on. The skillid at the end of the message tells which
    /// row it was.
    /// </summary>
    static AbilityWork? Refuse(skillParameter row, string complaint)
    {
        Log.ErrorOnce($"Assertion Failed!! {complaint}{row.skillid}");
        return null;
    }
}
