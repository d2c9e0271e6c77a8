namespace Veylorn;

/// <summary>Heals a unit by some points. Runes bring many such rows, so those that are due together show one number.</summary>
internal sealed class cAbilityAlways2Work(BattleParam owner, skillParameter row) : AbilityWork(owner, row, AbilityStep.UpdateSelfHeal)
{
    float _timer;

    public override void UpdateStep(AbilityWork[] works, float dt)
    {
        var amount = 0;
        foreach (cAbilityAlways2Work work in works)
            if (Beats(ref work._timer, dt, work.Row.param7))
                amount = SaturationUtils.Add(amount, (int)work.Row.param6);
        if (amount >= 1)
            Unit.Heal(amount, healer: Unit);
    }
}
