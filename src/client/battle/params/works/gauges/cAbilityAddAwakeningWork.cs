/*
 * Compares the owner's full flag with WasFull in each step, so the sound, effects and gauge change
 * only on the step where the flag turns.
 */
namespace Veylorn;

/// <summary>Fills the awakening gauge, which then stays full.</summary>
internal sealed class cAbilityAddAwakeningWork(BattleParam owner, skillParameter row) : ModeGaugeWork(owner, row, AbilityStep.UpdateAbilityAddAwakening)
{
    string Sound
    {
        get
        {
            foreach (var burst in Owner.Works<cAbilityAwakeningBurstWork>())
                if (burst.Row.str2 != "")
                    return burst.Row.str2;
            return FullSound;
        }
    }

    public override void UpdateStep(AbilityWork[] works, float dt)
    {
        if (Owner.isAwakenGaugeFull && !WasFull)
        {
            var look = works[^1].Row;
            Enter(Sound, effect: look.str0, node: look.str1, aura: look.str2);
            Gauge?.SetAwaken();
        }
        else if (!Owner.isAwakenGaugeFull && WasFull)
        {
            Clear();
            Gauge?.ShowAwakenGauge();
        }
        // WasFull is already up to date here, so neither the gauge nor the rows' clocks move while
        // it is full, and filling resumes in the same step that Clear runs.
        if (!WasFull)
            Owner.AddAwakening(Fill(works, dt), false);
    }
}
