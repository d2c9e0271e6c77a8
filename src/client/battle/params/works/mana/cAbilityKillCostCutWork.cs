/*
 * Raises Cut by param1 for every param0 counted kills, until Reset takes it back to 0.
 */
namespace Veylorn;

/// <summary>Makes a unit's next skill cheaper for kills.</summary>
internal sealed class cAbilityKillCostCutWork(BattleParam owner, skillParameter row) : KillCounterWork(owner, row, AbilityStep.UpdateAbilityKillCostCut)
{
    public int Cut { get; private set; }

    public void OnKill(eDamageType damageType)
    {
        var stacks = Row.param4 != 0;
        // Without param4, kills are not even counted while a cut waits to be used; with it cuts
        // add up, so two rewards of 2 make 4.
        if (!CountsKill(damageType) || Cut > 0 && !stacks || (int)Row.param1 < 1)
            return;
        _EnemyCount++;
        Gauge?.changeNumKillCostCut(_EnemyCount, EnemyCountMax);
        if (!TakeReward())
            return;
        Cut += (int)Row.param1;
        if (IsUsedUp)
            Gauge?.requestEndKillCostCut();
    }

    public void Reset() => Cut = 0;

    protected override void StartCounter() => Gauge?.startKillCostCut(EnemyCountMax);
}
