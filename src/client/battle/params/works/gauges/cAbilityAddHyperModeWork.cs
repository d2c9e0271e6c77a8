/*
 * Adds the ticks of its rows to the hyper gauge in each step, full or not, and starts or ends the
 * looks when the full flag changes.
 */
namespace Veylorn;

/// <summary>Fills the hyper gauge, and drains it once it was full.</summary>
internal sealed class cAbilityAddHyperModeWork(BattleParam owner, skillParameter row) : ModeGaugeWork(owner, row, AbilityStep.UpdateAbilityAddHyperMode)
{
    /// <summary>
    /// A row with param8 of 0 gives nothing in either state, since Fill returns before it reads
    /// this.
    /// </summary>
    protected override float TickValue => Owner.isHyperGaugeFull ? Row.param9 : Row.param8;

    public override void UpdateStep(AbilityWork[] works, float dt)
    {
        if (Owner.isHyperGaugeFull && !WasFull)
        {
            var look = works[^1].Row;
            Enter(FullSound, effect: look.str1, node: look.str0, aura: look.str2);
        }
        else if (!Owner.isHyperGaugeFull && WasFull)
        {
            Clear();
            Gauge?.ShowHyperModeGauge();
        }
        Owner.AddHyperMode(Fill(works, dt), false);
    }
}
