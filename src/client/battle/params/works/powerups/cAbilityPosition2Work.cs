namespace Veylorn;

/// <summary>Supports a unit each time it has stood long enough at one end of the field.</summary>
internal sealed class cAbilityPosition2Work(BattleParam owner, skillParameter row) : AbilityWork(owner, row, AbilityStep.UpdateAbilityPosition2Work)
{
    float _time;

    public override void Update(float dt)
    {
        if (!Owner.StandsInZone(Row.param0, Row.param8))
            _time = 0;
        else if ((_time += dt) >= Row.param6)
        {
            _time = 0;
            Unit.Support(Unit, Row, Row.SupportFrom(1, critical: true), Row.param7, refresh: true);
        }
    }
}
