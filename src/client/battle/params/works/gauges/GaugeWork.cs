namespace Veylorn;

/// <summary>Fills a gauge by itself, with param8 points every param7 seconds.</summary>
internal class GaugeWork(BattleParam owner, skillParameter row, AbilityStep step = AbilityStep.None) : AbilityWork(owner, row, step)
{
    /// <summary>The most that one tick, hit, heal or kill moves a gauge.</summary>
    public const float MostGain = 100;

    float _time, _waitTime;

    protected virtual float TickValue => Row.param8;

    /// <summary>A gain from an event makes the clock pause.</summary>
    public void Pause()
    {
        if (Row.param9 > 0)
            (_waitTime, _time) = (Row.param9, 0);
    }

    public float Fill(float dt)
    {
        RunsOut(ref _waitTime, dt);
        if (_waitTime > 0 || Row.param8 == 0)
            return 0;
        var ticks = Steps(_time += dt, Row.param7);
        _time -= ticks * Row.param7;
        return ticks * Math.Clamp(TickValue, -MostGain, MostGain);
    }

    protected static int Fill(AbilityWork[] works, float dt)
    {
        var sum = 0f;
        foreach (GaugeWork work in works)
            sum += work.Fill(dt);
        return (int)sum;
    }
}
