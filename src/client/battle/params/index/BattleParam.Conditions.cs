/*
 * Decides whether an ability row counts at this moment, from the holder's state, the target, the
 * battle and the units on the field. Queries that heed conditions put each row they try to
 * IsEnableAbility, so the answer may change between two calls. The union kinds use HasUnion, a
 * head count over the living, active units of the holder's side, the holder included if it is one
 * of them. A kind without a case passes, so a new one is unconditional until it gets a line in the
 * switch.
 */
using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

// When a row applies. Nothing is remembered: a condition that stops holding stops its row at once.
public sealed partial class BattleParam
{
    public bool IsEnableAbility(skillParameter? row, CharaBehavior? target = null) => row is not null && row.ability switch
    {
        LowHP => hpRate <= row.param0,
        FullHP => hp >= hpMax,
        HighHP => hpRate >= row.param0,
        FlagUp => row.flag != 0 && Suffers(row.flag),

        TargetCID => target != null && target._param.cid == (int)row.param0,
        TargetCategory => target != null && (int)target._param.genderType == (int)row.param0,
        FlagKiller => row.flag != 0 && target != null && target._param.Suffers(row.flag),

        BossBattle or BossBattleAll => IsBossWave,
        TargetStage => IsTargetStage((int)row.param0),
        TargetEneset => DataManager.battle.id == (int)row.param0,
        TargetRaidID => IsTargetRaid(row),

        SuperSkillFull => isSSkillGaugeFull,
        AwakeningFull => isAwakenGaugeFull,
        HyperModeUp => hyperGauge > 0,
        ChangeFormUp or ChangeFormUp2 => IsChangedForm,
        ChargeAttack2 => IsEffectiveChargeAttack2(),
        SuperCritical => IsEffectiveSuperCritical(),
        SuperCriticalBullet => IsEffectiveSuperCriticalBullet(),

        UnionJob => HasUnionOfJobs(row),
        UnionWeapon => HasUnionOfWeapons(row),
        UnionHome => HasUnionOfHomes(row),
        UnionCount => HasFilter(row, row.param8) && HasUnion(row, static (r, unit) => unit.MatchesAny(r.iParam0, r.flag, r.param8)),
        UnionNewGeneration => (HasFilter(row, row.param9) || HasNoFilter(row)) && HasUnion(row, IsOfNewGenerationUnion),
        _ => true,
    };

    bool IsChangedForm => charaStat is { isChangedForm: true };

    internal bool Suffers(long statuses) => charaStat is not null && charaStat.isBadState(statuses);

    internal static bool IsOfNewGenerationUnion(skillParameter row, BattleParam unit) =>
        unit.IsNewGeneration && (HasNoFilter(row) || unit.MatchesAny(row.iParam0, row.flag, row.param9));

    /// <summary>
    /// The battle mode picks the parameter that holds the raid's id: param5 for the new raids,
    /// param0 for RaidBoss. Raid info that is null matches no id.
    /// </summary>
    static bool IsTargetRaid(skillParameter row) => DataManager.battle.lastMode switch
    {
        BattleMode.NewRaidBoss or BattleMode.NewRaidAngerBoss => DataManager.gameinfo.new_raid?.EventId == (int)row.param5,
        BattleMode.RaidBoss => DataManager.gameinfo.raid?.raid_id == (int)row.param0,
        _ => false,
    };

    /// <summary>
    /// The home code is passed in because UnionCount keeps it in param8 and UnionNewGeneration in
    /// param9.
    /// </summary>
    static bool HasFilter(skillParameter row, float home) => (int)home > 0 || row.iParam0 > 0 || WeaponsOf(row) != 0;
    static bool HasNoFilter(skillParameter row) => (int)row.param9 == 0 && row.iParam0 == 0 && WeaponsOf(row) == 0;

    bool HasUnion(skillParameter row, Func<skillParameter, BattleParam, bool> belongs) =>
        Members.OnField(_CharaType).Count(row, belongs) >= (int)row.param0;

    bool HasUnionOfJobs(skillParameter row)
    {
        // Each unit strikes its own job's bit from the wanted set, so 0 at the end means that
        // every job is present. With iParam0 = 6 and param0 = 3, units of jobs 1, 1 and 2 take 6
        // to 4, 4 and 0 and pass; three units of job 1 stop at 4 and fail despite their number.
        var missing = row.iParam0;
        foreach (var unit in Members.OnField(_CharaType))
            missing &= ~(1 << (int)unit._param.jobType);
        return row.iParam0 > 0 && missing == 0 && HasUnion(row, static (r, unit) => unit.HasJob(r.iParam0));
    }

    bool HasUnionOfWeapons(skillParameter row)
    {
        var missing = row.flag;
        foreach (var unit in Members.OnField(_CharaType))
            missing &= ~unit._param.weaponTypeAttackFlag;
        return WeaponsOf(row) != 0 && missing == 0 && HasUnion(row, static (r, unit) => unit.HasWeapon(r.flag));
    }

    /// <summary>
    /// A param8 of 302 names homes 2 and 3, which BitsOf turns into 4 + 8 = 12, and FieldHomeType
    /// must hold both bits. Without a player manager no home is present, so the test fails.
    /// </summary>
    bool HasUnionOfHomes(skillParameter row) =>
        (int)row.param8 > 0 && (BitsOf((int)row.param8) & ~(PlayerManager.Get()?.FieldHomeType ?? 0)) == 0
        && HasUnion(row, static (r, unit) => IsTargetHome((int)r.param8, unit));
}
