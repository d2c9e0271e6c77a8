using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

/// <summary>Heals some of the side again and again. The kinds differ only in their line of the table.</summary>
internal sealed class PeriodicHealWork : AbilityWork
{
    enum Clock
    {
        /// <summary>Beats whether or not anybody is healed.</summary>
        Steady,
        /// <summary>Once due, it waits for somebody to heal.</summary>
        Waiting,
        /// <summary>Stands still while the row's condition fails.</summary>
        Gated,
    }

    delegate bool Reach(skillParameter row, BattleParam holder, BattleParam unit);

    /// <param name="Amount">The parameter with the share of the maximum; the next one has the seconds.</param>
    /// <param name="IsFlat">The amount is in points.</param>
    sealed record Kind(AbilityStep Step, int Amount, Clock Clock, Reach Reaches, bool IsFlat = false, bool AtOnce = false);

    static readonly Dictionary<ABILITY_TYPE, Kind> Table = new()
    {
        [StrengthWeapon] = new(AbilityStep.WeaponHeal, 5, Clock.Steady, PartyFolds.ReachesByWeapon, IsFlat: true),
        [BossBattleAll] = new(AbilityStep.BossHeal, 4, Clock.Steady, (_, _, _) => BattleParam.IsBossWave),
        [HoldManaAll] = new(AbilityStep.HeldManaHeal, 4, Clock.Waiting, (row, _, unit) =>
            unit.Matches(row.iParam1, row.flag, row.param9) && BattleParam.HoldsMana(row, everyJob: row.param6 != 0)),
        [PositionAll] = new(AbilityStep.ZoneHeal, 4, Clock.Waiting, (row, _, unit) =>
            unit.Matches(row.iParam1, row.flag, row.param9) && BattleParam.IsInPositionAbility(row.param0 == 0, row.param6, unit.myCharaBehavior.Position)),
        [SelectCharacter] = new(AbilityStep.SelectedHeal, 4, Clock.Waiting, PartyFolds.ReachesWhileSelected, AtOnce: true),
        [UnionJob] = new(AbilityStep.UnionJobHeal, 6, Clock.Gated, (row, _, unit) => unit.HasJob(row.iParam0)),
        [UnionWeapon] = new(AbilityStep.UnionWeaponHeal, 6, Clock.Gated, (row, _, unit) => unit.HasWeapon(row.flag)),
        [UnionHome] = new(AbilityStep.UnionHomeHeal, 6, Clock.Gated, (row, _, unit) => unit.MatchesAny(0, 0, row.param8)),
        [UnionCount] = new(AbilityStep.UnionCountHeal, 6, Clock.Gated, (row, _, unit) => unit.MatchesAny(row.iParam1, row.flag1, row.param9)),
        [UnionNewGeneration] = new(AbilityStep.UnionGenerationHeal, 6, Clock.Gated, (row, _, unit) =>
            unit.IsNewGeneration && unit.MatchesAny(row.iParam0, row.flag, row.param9)),
    };

    readonly Kind _kind;
    float _timer;

    PeriodicHealWork(BattleParam owner, skillParameter row, Kind kind) : base(owner, row, kind.Step)
    {
        _kind = kind;
        _timer = kind.AtOnce ? 0 : Period;
    }

    float Period => Row.GetParam(_kind.Amount + 1);

    /// <summary>Most rows of these kinds only strengthen; one that would not heal its holder by a point gets no work.</summary>
    public static PeriodicHealWork? For(BattleParam owner, skillParameter row) =>
        new PeriodicHealWork(owner, row, Table[row.ability]) is var work && work.AmountFor(owner) >= 1 ? work : null;

    public override void Update(float dt)
    {
        if (_kind.Clock == Clock.Gated && !Owner.IsEnableAbility(Row) || (_timer -= dt) > 0)
            return;
        _timer = _kind.Clock == Clock.Waiting ? 0 : Period;
        foreach (var unit in Members.Fighting(Owner._CharaType))
        {
            if (!_kind.Reaches(Row, Owner, unit._param))
                continue;
            _timer = Period;
            unit.Heal(AmountFor(unit._param), healer: Unit);
        }
    }

    int AmountFor(BattleParam unit) => _kind.IsFlat ? (int)Row.GetParam(_kind.Amount) : unit.HpShare(Row.GetParam(_kind.Amount));
}
