namespace Veylorn;

/// <summary>Supports a unit as soon as it is hurt enough, and again and again while it stays so.</summary>
internal sealed class cAbilityHPWork(BattleParam owner, skillParameter row) : AbilityWork(owner, row, AbilityStep.UpdateAbilityHpWork)
{
    float _wait;

    public override void Update(float dt)
    {
        if (Owner.hpRate > Row.param0)
            _wait = 0;
        else if (Unit.IsAlive && Beats(ref _wait, dt, Row.param6))
            Unit.Support(Unit, Row, Row.SupportFrom(1, critical: true), Row.param6, refresh: true);
    }
}
