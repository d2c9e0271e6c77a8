/*
 * Watches the gauge on each update and strikes once, when a unit that is not a hero first has it
 * full.
 */
namespace Veylorn;

/// <summary>Strikes the foes around a unit when it first awakens.</summary>
internal sealed class cAbilityAwakeningBurstWork(BattleParam owner, skillParameter row) : BlastWork(owner, row, AbilityStep.UpdateAwakeningBurst)
{
    bool _isBurst;

    public override void Update(float dt)
    {
        if (!_isBurst && !Owner.isHero && Owner.isAwakenGaugeFull)
            ExecAwakeningBurst();
    }

    void ExecAwakeningBurst()
    {
        // Nothing lowers this again, and it is raised even if no foe is near.
        _isBurst = true;
        FindTargets();
        Strike(1, Row.param2, Row.flag, "");
    }
}
