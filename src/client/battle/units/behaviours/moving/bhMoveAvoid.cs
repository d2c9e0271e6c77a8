/*
 * Walks to the end of a lane and weighs the lanes beside it on each Execute. _lane starts as the
 * unit's own and moves by one at most per call; SideStep then heads for its end.
 */
namespace Veylorn;

/// <summary>An enemy walks down the field and changes to a neighbouring lane that is clear for longer.</summary>
public sealed class bhMoveAvoid(CharaBehavior chara) : bhWalk(chara, eBehaviorMode.MoveAvoid)
{
    const float WorthIt = 0.2f;

    int _lane;

    public override bool CheckEntry()
    {
        if (!IsReady || Touches || IsPastTheEnd)
            return false;
        _lane = _chara.GroundZ;
        return Walk();
    }

    public override bool Execute()
    {
        if (MustStop)
            return true;
        // A neighbour must be clear for over 0.2 more. An empty lane is infinitely clear, so
        // nothing beats it.
        var needed = ClearAhead(_lane) + WorthIt;
        var (below, above) = (_lane > 0 && ClearAhead(_lane - 1) > needed, _lane + 1 < Arena.Rows && ClearAhead(_lane + 1) > needed);
        // If both sides are better, a coin decides.
        if (above || below)
            _lane += above && (!below || Rng.Range(0, 2) == 0) ? 1 : -1;
        return SideStep(EndOf(_lane));
    }

    float ClearAhead(int lane)
    {
        var clear = float.PositiveInfinity;
        foreach (var unit in Arena.Units(_chara.OtherSide))
            if (IsInPlay(unit) && unit.GroundZ == lane && unit.Position.X > Position.X)
                clear = Math.Min(clear, unit.Position.X - Position.X);
        return clear;
    }
}
