namespace Veylorn;

/// <summary>The kinds that heal some of the side again and again. They differ only in these values.</summary>
/// <param name="Amount">The parameter with the share of the maximum; the next one has the seconds.</param>
/// <param name="IsFlat">The amount is in points.</param>
internal sealed record PeriodicHeal(AbilityStep Step, int Amount, PeriodicHeal.Beat Clock, PeriodicHeal.Reach Reaches, bool IsFlat = false, bool AtOnce = false)
{
    public enum Beat
    {
        /// <summary>Beats whether or not anybody is healed.</summary>
        Steady,
        /// <summary>Once due, it waits for somebody to heal.</summary>
        Waiting,
        /// <summary>Stands still while the row's condition fails.</summary>
        Gated,
    }

    public delegate bool Reach(skillParameter row, BattleParam holder, BattleParam unit);

    public static readonly PeriodicHeal cAbilityStrengthWeaponWork = new(AbilityStep.UpdateWeaponHeal, 5, Beat.Steady,
        PartyFolds.ReachesByWeapon, IsFlat: true);

    public static readonly PeriodicHeal cAbilityBossBattleAllWork = new(AbilityStep.UpdateBossHeal, 4, Beat.Steady,
        (_, _, _) => BattleParam.IsBossWave);

    public static readonly PeriodicHeal cAbilityHoldManaAllWork = new(AbilityStep.UpdateHeldManaHeal, 4, Beat.Waiting,
        (row, _, unit) => unit.Matches(row.iParam1, row.flag, row.param9) && BattleParam.HoldsMana(row, everyJob: row.param6 != 0));

    public static readonly PeriodicHeal cAbilityPositionAllWork = new(AbilityStep.UpdateZoneHeal, 4, Beat.Waiting,
        (row, _, unit) => unit.Matches(row.iParam1, row.flag, row.param9)
            && BattleParam.IsInPositionAbility(row.param0 == 0, row.param6, unit.myCharaBehavior.Position));

    public static readonly PeriodicHeal cAbilitySelectCharacterWork = new(AbilityStep.UpdateSelectedHeal, 4, Beat.Waiting,
        PartyFolds.ReachesWhileSelected, AtOnce: true);

    public static readonly PeriodicHeal cAbilityUnionJobWork = new(AbilityStep.UpdateUnionJobHeal, 6, Beat.Gated,
        (row, _, unit) => unit.HasJob(row.iParam0));

    public static readonly PeriodicHeal cAbilityUnionWeaponWork = new(AbilityStep.UpdateUnionWeaponHeal, 6, Beat.Gated,
        (row, _, unit) => unit.HasWeapon(row.flag));

    public static readonly PeriodicHeal cAbilityUnionHomeWork = new(AbilityStep.UpdateUnionHomeHeal, 6, Beat.Gated,
        (row, _, unit) => unit.MatchesAny(0, 0, row.param8));

    public static readonly PeriodicHeal cAbilityUnionCountWork = new(AbilityStep.UpdateUnionCountHeal, 6, Beat.Gated,
        (row, _, unit) => unit.MatchesAny(row.iParam1, row.flag1, row.param9));

    public static readonly PeriodicHeal cAbilityUnionNewGenerationWork = new(AbilityStep.UpdateUnionGenerationHeal, 6, Beat.Gated,
        (row, _, unit) => unit.IsNewGeneration && unit.MatchesAny(row.iParam0, row.flag, row.param9));

    /// <summary>Most rows of these kinds only strengthen; one that would not heal its holder by a point gets no work.</summary>
    public PeriodicHealWork? Create(BattleParam owner, skillParameter row) => AmountFor(row, owner) >= 1 ? new(owner, row, this) : null;

    public int AmountFor(skillParameter row, BattleParam unit) => IsFlat ? (int)row.GetParam(Amount) : unit.HpShare(row.GetParam(Amount));
    public float PeriodOf(skillParameter row) => row.GetParam(Amount + 1);
}
