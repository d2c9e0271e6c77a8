/*
 * Counts kills by the rules of KillCounterWork and pays param1 orbs for each reward.
 */
namespace Veylorn;

/// <summary>Gives orbs for kills.</summary>
internal sealed class cAbilityKillManaGetWork(BattleParam owner, skillParameter row) : KillCounterWork(owner, row, AbilityStep.UpdateAbilityKillManaGet)
{
    /// <param name="index">Which of the gauge's counters is this work's.</param>
    public void OnKill(eDamageType damageType, int index)
    {
        if (!CountsKill(damageType))
            return;
        _EnemyCount++;
        Gauge?.changeNumKillManaGet(index, _EnemyCount, EnemyCountMax);
        if (!TakeReward())
            return;
        // TakeReward has already booked this reward, so the last one closes the counter on the
        // gauge and is still paid below.
        if (IsUsedUp)
            Gauge?.requestEndKillManaGet(index);
        Owner.PayMana(Row, (int)Row.param1, Row.ability == ABILITY_TYPE.KillManaGet2 ? Row.param4 : null);
    }

    protected override void StartCounter() => Gauge?.startKillManaGet(EnemyCountMax);
}
