namespace Veylorn;

/// <summary>May turn a critical blow or shot into something more, and then rests.</summary>
internal sealed class cAbilitySuperCriticalWork(BattleParam owner, skillParameter row) : AbilityWork(owner, row, AbilityStep.UpdateSuperCritical)
{
    float _timer;

    float _super_critical_cool_time => Row.param9;

    public override void Update(float dt) => RunsOut(ref _timer, dt);

    /// <summary>The rest begins with the draw, whether or not the attack lands.</summary>
    public bool TryArm(float chance)
    {
        if (_timer > 0 || Rng.Value > chance)
            return false;
        _timer = _super_critical_cool_time;
        return true;
    }
}
