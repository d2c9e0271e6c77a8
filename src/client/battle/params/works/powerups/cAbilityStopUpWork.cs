namespace Veylorn;

/// <summary>Grows while a unit stands still, and is lost with its first step.</summary>
internal sealed class cAbilityStopUpWork(BattleParam owner, skillParameter row) : SteppedWork(owner, row, AbilityStep.UpdateAbilityStopUp)
{
    /// <summary>Long enough that the mark on the gauge never blinks.</summary>
    const float ShownSeconds = 10;

    float _time;

    protected override PowerUp Sum => Owner._abilityStopUpData;
    protected override int Reached => Steps(_time, Row.param1);
    protected override int _maxCount => (int)Row.param0;

    protected override void Advance(float moved, float dt) => _time = moved > 0 ? 0 : _time + dt;

    protected override void AddToSum(int steps)
    {
        Sum.Lasts(ShownSeconds);
        Sum.Add(Row.param2 * steps, Row.param2 * steps, 0, Row.param3 * steps);
        Sum.AddCritical(Row.param4 * steps, Row.param5 * steps);
        Sum._attackSpeed += Row.param6 * steps;
    }

    protected override void ClipSum()
    {
        Sum.Clip(attackMax: 3, move: (1, 1), guard: (-1, 2));
        Sum.ClipCritical(rate: (0, 1), damage: (0, 3));
        Sum._attackSpeed = Math.Clamp(Sum._attackSpeed, 0, 2);
    }
}
