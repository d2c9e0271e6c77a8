/*
 * Moves a unit within its column when its own lane holds no living, visible opponent; a berserk
 * one runs down its lane instead. CheckEntry draws a single candidate lane and takes it only if it
 * has a target and no earlier ally stands there. Execute walks over and clears the move request.
 */
namespace Veylorn;

/// <summary>An enemy that shoots leaves an empty lane for one with targets.</summary>
public sealed class bhSearchLine(CharaBehavior chara) : bhWalk(chara, eBehaviorMode.SearchLine)
{
    public override bool CheckEntry()
    {
        if (!MayWalk || _chara._isCounterReq || _chara._isMoveReq || _chara._state == eCharaState.Attack)
            return false;
        if (_chara._berserk)
            return !Touches && RunDownLane();
        if (HasTarget(_chara.GroundZ))
            return false;
        var lane = GroundManager.GetRandomLine(_chara.GroundZ, 2);
        // The tests run left to right, so a refused lane leaves _moveTarget untouched, and the
        // flag is set only once walking has begun.
        return _chara._isMoveReq = HasTarget(lane) && !IsTaken(lane) && WalkTo(GroundManager.GetPos(_chara.GroundX, lane));
    }

    public override bool Execute()
    {
        if (!StepAndSettle(_chara._moveTarget))
            return false;
        _chara._isMoveReq = false;
        return true;
    }

    bool HasTarget(int lane)
    {
        foreach (var unit in Arena.Units(_chara.OtherSide))
            if (unit && unit._isActive && unit._isVisible && unit.IsAlive && unit.GroundZ == lane)
                return true;
        return false;
    }

    /// <summary>Only those who came before it have the right of place.</summary>
    bool IsTaken(int lane)
    {
        foreach (var ally in Arena.Units(_chara._type))
        {
            // A later unit yields to an earlier one but not the reverse, so two can't block each
            // other.
            if (ally == _chara)
                break;
            if (ally && ally.GroundX == _chara.GroundX && ally.GroundZ == lane)
                return true;
        }
        return false;
    }
}
