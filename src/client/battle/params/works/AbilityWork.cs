namespace Veylorn;

/// <summary>What one ability row remembers during a battle: timers, counters, an effect that it shows.</summary>
internal abstract class AbilityWork(BattleParam owner, skillParameter row, AbilityStep step = AbilityStep.None)
{
    Held<SceneObject> _effectData;

    public BattleParam Owner => owner;
    public skillParameter Row => row;
    public AbilityStep Step => step;

    protected CharaBehavior Unit => owner.myCharaBehavior;
    protected StatusGage? Gauge => owner.Gauge;

    /// <summary>The power-up that the works of this step build together.</summary>
    protected virtual PowerUp? Sum => null;

    /// <summary>Called on the first work of a step for all of them, so that one also keeps what they share.</summary>
    public virtual void UpdateStep(AbilityWork[] works, float dt)
    {
        Sum?.init();
        foreach (var work in works)
            work.Update(dt);
    }

    public virtual void Update(float dt) { }

    /// <summary>The work is dropped: whatever it shows goes with it.</summary>
    public virtual void Clear()
    {
        Sum?.init();
        HideEffect();
    }

    /// <summary>Lowers a timer that runs, and tells whether it has run out just now.</summary>
    protected static bool RunsOut(ref float timer, float dt) => timer > 0 && (timer -= dt) <= 0;

    /// <summary>A timer that begins again with each beat.</summary>
    protected static bool Beats(ref float timer, float dt, float period)
    {
        timer -= dt;
        if (timer > 0)
            return false;
        timer = period;
        return true;
    }

    protected static int Steps(float amount, float step) => step > 0 ? (int)(amount / step) : 0;

    protected void ShowEffect()
    {
        if (_effectData.Value is null)
            _effectData = AbilityEffects.AbilityEffectCreate(Unit, row.str0);
    }

    protected void HideEffect()
    {
        _effectData.Value?.Recycle();
        _effectData = default;
    }
}
