/*
 * Counts one row's timer down and, once due, heals the fighting members of the owner's side that
 * the kind's Reaches accepts.
 */
namespace Veylorn;

/// <summary>The clock of one row that heals again and again.</summary>
internal sealed class PeriodicHealWork(BattleParam owner, skillParameter row, PeriodicHeal kind) : AbilityWork(owner, row, kind.Step)
{
    float _timer = kind.AtOnce ? 0 : kind.PeriodOf(row);

    public override void Update(float dt)
    {
        if (kind.Clock == PeriodicHeal.Beat.Gated && !Owner.IsEnableAbility(Row))
            return;
        _timer -= dt;
        if (_timer > 0)
            return;
        // At 0 a Waiting kind looks again on the next update; its full period starts only when a
        // unit is reached below.
        _timer = kind.Clock == PeriodicHeal.Beat.Waiting ? 0 : kind.PeriodOf(Row);
        foreach (var unit in Members.Fighting(Owner._CharaType))
        {
            if (!kind.Reaches(Row, Owner, unit._param))
                continue;
            _timer = kind.PeriodOf(Row);
            unit.Heal(kind.AmountFor(Row, unit._param), healer: Unit);
        }
    }
}
