namespace Veylorn;

/// <summary>Heals a unit by the number of units that suffer certain statuses.</summary>
internal sealed class cAbilityStateCountHealWork(BattleParam owner, skillParameter row) : AbilityWork(owner, row, AbilityStep.UpdateStateCountHeal)
{
    float _timer;

    public override void Update(float dt)
    {
        if (Beats(ref _timer, dt, Row.param2) && cAbilityStateCountWork.Sufferers(Owner, Row) is > 0 and var count)
            Unit.HealShare(Row.param1 + Row.param3 * count, Unit);
    }
}
