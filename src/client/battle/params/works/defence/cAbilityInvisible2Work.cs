namespace Veylorn;

/// <summary>Heaps buffs on a unit while it stays unseen. Each has a life and a heal of its own.</summary>
internal sealed class cAbilityInvisible2Work(BattleParam owner, skillParameter row) : AbilityWork(owner, row, AbilityStep.UpdateAbilityInvisible2Work)
{
    /// <summary>Buffs without an end multiply without one; a factor that overflows would turn hits into no number.</summary>
    const float MostFactor = 1e6f;

    readonly record struct cAbilityInvisible2BufWork(float Age, float HealTime);

    readonly List<cAbilityInvisible2BufWork> _bufWork = [];
    float _time;

    protected override PowerUp Sum => Owner._Invisible2BufParamTotal;

    public override void Update(float dt)
    {
        _time = Unit._isVisible ? 0 : _time + dt;
        if (Unit._isVisible && (int)Row.param9 == 1)
            _bufWork.Clear();
        if (_time >= Row.param7)
        {
            _time = 0;
            _bufWork.Add(default);
        }
        for (var i = 0; i < _bufWork.Count; i++)
            if (!UpdateBuf(i, dt))
                _bufWork.RemoveAt(i--);
    }

    bool UpdateBuf(int index, float dt)
    {
        var (age, healTime) = (_bufWork[index].Age + dt, _bufWork[index].HealTime + dt);
        var heals = Row.param4 > 0 && healTime >= Row.param4;
        _bufWork[index] = new(age, heals ? healTime - Row.param4 : healTime);
        if (heals)
            Unit.HealShare(Row.param3, Unit, Row.flag | Row.flag1);
        if (Row.param8 > 0 && age >= Row.param8)
            return false;
        Sum._bPowerup = true;
        Sum.Multiply(Row.param0, Row.param0, Row.param1, Row.param2);
        Sum.Clip(MostFactor, move: (-MostFactor, MostFactor), guard: (-MostFactor, MostFactor));
        Sum.AddCritical(Row.param5, Row.param6);
        return true;
    }
}
