namespace Veylorn;

/// <summary>Grows with the way that a unit walks, and is lost a while after it stops.</summary>
internal sealed class cAbilityMoveUpWork(BattleParam owner, skillParameter row) : SteppedWork(owner, row, AbilityStep.UpdateAbilityMoveUp)
{
    float _totalMoveLen, _time;
    bool _wasWalking;

    protected override PowerUp Sum => Owner._abilityMoveUpData;
    protected override int Reached => Steps(_totalMoveLen, Row.param0);
    protected override int _maxCount => (int)Row.param7;

    /// <summary>The way is lost in any pause, and not only while the unit has nothing to do.</summary>
    bool _isDecAllState => (int)Row.param8 == 0;
    bool IsIdle => Unit._state == eCharaState.Wait && BattleManager.Get()?.GetBattleTime() > Unit._actionTime;

    protected override void Advance(float moved, float dt)
    {
        var isWalking = Unit._state == eCharaState.Walk;
        if (isWalking && _wasWalking)
            (_totalMoveLen, _time) = (_totalMoveLen + moved, Row.param6);
        else if (_isDecAllState || IsIdle)
        {
            _time = Math.Max(0, _time - dt);
            if (_time <= 0)
                _totalMoveLen = 0;
        }
        _wasWalking = isWalking;
    }

    protected override void AddToSum(int steps)
    {
        Sum.Lasts(_time);
        Sum.Add(Row.param1 * steps, Row.param2 * steps, Row.param3 * steps, Row.param4 * steps);
        Sum.AddCritical(Row.param5 * steps, Row.param9 * steps);
        if (steps == _maxCount)
            Sum._attackFlagNormal |= Row.flag;
    }

    protected override void ClipSum()
    {
        Sum.Clip(attackMax: 3, move: (0, 3), guard: (-1, 2));
        Sum.ClipCritical(rate: (-1, 1), damage: (-1.5f, 2));
    }
}
