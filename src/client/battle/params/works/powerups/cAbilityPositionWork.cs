/*
 * Multiplies the row's values into the sum in each step that finds the unit in its zone, and heals
 * it by a timer that leaving the zone sets back to 0.
 */
namespace Veylorn;

/// <summary>Strengthens and heals a unit while it stands at one end of the field.</summary>
internal sealed class cAbilityPositionWork(BattleParam owner, skillParameter row) : AbilityWork(owner, row, AbilityStep.internal_updateAbilityPosition)
{
    float _areaWaitTime;

    protected override PowerUp Sum => Owner._abilityPositionData;

    public override void Update(float dt)
    {
        if (!Owner.StandsInZone(Row.param0, Row.param6))
        {
            _areaWaitTime = 0;
            return;
        }
        if (dt > 0 && Beats(ref _areaWaitTime, dt, Row.param5))
            Unit.HealShare(Row.param4, Unit);
        Sum.Multiply(Row.param1, Row.param1, Row.param2, Row.param3);
        Sum.AddCritical(Row.param7, Row.param8);
        // Zero leaves the speed alone; multiplying by it would make the speed 0.
        if (Row.param9 != 0)
            Sum._attackSpeed *= Row.param9;
    }
}
