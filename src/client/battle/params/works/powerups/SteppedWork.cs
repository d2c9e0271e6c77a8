using System.Numerics;

namespace Veylorn;

/// <summary>A power-up that grows in steps with the way that its unit walks, or with the time that it stands.</summary>
internal abstract class SteppedWork(BattleParam owner, skillParameter row, AbilityStep step) : AbilityWork(owner, row, step)
{
    Vector3 _prevPos;

    protected abstract override PowerUp Sum { get; }

    /// <summary>Whole steps reached, and the most that count; a limit below 1 is none.</summary>
    protected abstract int Reached { get; }
    protected abstract int _maxCount { get; }

    public override void UpdateStep(AbilityWork[] works, float dt)
    {
        var (moved, wasUp, gained) = (Vector3.Distance(_prevPos, Unit.Position), Sum._bPowerup, false);
        _prevPos = Unit.Position;
        Sum.init();
        foreach (SteppedWork work in works)
        {
            var before = work.Reached;
            work.Advance(moved, dt);
            var steps = BattleParam.UpTo(work.Reached, work._maxCount);
            gained |= before < steps;
            if (steps <= 0)
            {
                work.HideEffect();
                continue;
            }
            work.AddToSum(steps);
            if (!wasUp)
                work.ShowEffect();
        }
        ClipSum();
        if (gained)
            BtlEffectUtil.SetEffect_PowerUp(Unit);
    }

    protected abstract void Advance(float moved, float dt);
    protected abstract void AddToSum(int steps);
    protected abstract void ClipSum();
}
