namespace Veylorn;

/// <summary>Grows with the way that a unit walks, and is lost a while after it stops.</summary>
internal sealed class cAbilityMoveUpWork(BattleParam owner, skillParameter row) : SteppedWork(owner, row, AbilityStep.MoveUp)
{
    float _totalMoveLen, _time;
    bool _wasWalking;

    protected override PowerUp Sum => Owner._moveUp;
    protected override int Reached => Steps(_totalMoveLen, Row.param0);
    protected override int Limit => (int)Row.param7;

    bool IsIdle => Unit._state == eCharaState.Wait && BattleManager.Get()?.GetBattleTime() > Unit._actionTime;

    protected override void Advance(float moved, float dt)
    {
        var isWalking = Unit._state == eCharaState.Walk;
        if (isWalking && _wasWalking)
            (_totalMoveLen, _time) = (_totalMoveLen + moved, Row.param6);
        else if (((int)Row.param8 == 0 || IsIdle) && RunsOut(ref _time, dt))
            _totalMoveLen = 0;
        _wasWalking = isWalking;
    }

    protected override void AddToSum(int steps)
    {
        Sum.Lasts(_time);
        Sum.Add(Row.param1 * steps, Row.param2 * steps, Row.param3 * steps, Row.param4 * steps);
        Sum.AddCritical(Row.param5 * steps, Row.param9 * steps);
        if (steps == Limit)
            Sum._attackFlagNormal |= Row.flag;
    }

    protected override void ClipSum()
    {
        Sum.Clip(attackMax: 3, move: (0, 3), guard: (-1, 2));
        Sum.ClipCritical(rate: (-1, 1), damage: (-1.5f, 2));
    }
}
