using System.Numerics;

namespace Veylorn;

/// <summary>What all behaviours that walk somewhere have in common.</summary>
public abstract class bhWalk(CharaBehavior chara, eBehaviorMode mode) : baseBehavior(chara, mode)
{
    /// <summary>Cosine of the angle within which an enemy stands in the way.</summary>
    const float InTheWay = 0.70710678f;

    protected bool IsReady => MayWalk && !_chara.IsPlaySkillFinishMotion();
    protected bool MustStop => !_chara.IsAlive || _chara.IsPlaySkillFinishMotion();
    protected bool IsPastTheEnd => _chara.GroundX >= Arena.Columns;

    /// <summary>Half a cell beyond the party's end of the field.</summary>
    protected static Vector3 EndOf(int lane) => GroundManager.GetPos(Arena.Columns, lane);

    /// <summary>In the field's bounds, and able to fight.</summary>
    protected static bool IsInPlay(CharaBehavior unit) => unit && unit.IsFighting && GroundManager.isInbound(unit.Position);

    protected static bool IsInPlayerArea(Vector3 point) => GroundManager.isPlayerArea(GroundManager.GetGroundX(point.X), GroundManager.GetGroundZ(point.Z));

    protected bool Walk() => Enter(eCharaState.Walk);

    protected bool WalkTo(Vector3 point)
    {
        _chara._moveTarget = point;
        return Walk();
    }

    /// <summary>The unit stands there, or as near as it can come.</summary>
    protected bool IsAt(Vector3 point) => _chara.WayTo(point) < Constants.POSITION_DIFF_THRES;

    /// <summary>One step; true on arrival.</summary>
    protected bool Step(Vector3 point) => _chara.MoveTo(point) < Constants.POSITION_DIFF_THRES;

    /// <summary>A step towards the unit's goal, which becomes its place to return to; true on arrival.</summary>
    protected bool StepAndSettle(Vector3 point)
    {
        if (!Step(point))
            return false;
        _chara._moveTarget = _chara._returnTarget = Position;
        return true;
    }

    /// <summary>Two steps at once: one across the lanes, one towards the point.</summary>
    protected bool SideStep(Vector3 point)
    {
        _chara.MoveTo(new(Position.X, 0, point.Z));
        return Step(point);
    }

    /// <summary>Sets off for the party's end of its lane, unless it is there.</summary>
    protected bool RunDownLane() => !IsPastTheEnd && WalkTo(_chara._returnTarget = EndOf(_chara.GroundZ));

    /// <summary>A party member returns to no place in the enemies' half.</summary>
    protected void KeepReturnAtHome()
    {
        while (_chara.IsPlayer && !IsInPlayerArea(_chara._returnTarget) && GroundManager.GetGroundX(_chara._returnTarget.X) < Arena.Columns - 1)
            _chara._returnTarget.X += Arena.Cell;
    }

    protected bool Blocks(CharaBehavior enemy, Vector3 goal)
    {
        Vector3 way = goal - Position, toEnemy = enemy.Position - Position;
        var lengths = way.Length() * toEnemy.Length();
        return lengths < 1e-15f || Vector3.Dot(way, toEnemy) / lengths > InTheWay;
    }

    protected void Bump(Vector3 goal)
    {
        if (_chara.IsPlayer)
            _chara.reqState(eCharaState.ColliHit);
        _chara.FaceTowards(goal);
    }

    /// <summary>An enemy that it touches ends the walk; one that is told to get away only stops for an enemy in its way.</summary>
    protected bool IsStoppedByEnemy()
    {
        if (!Touches || !_chara._isAvoidReq)
            return Touches;
        foreach (var (enemy, _) in _chara._nearEnemyList)
            if (enemy && Blocks(enemy, _chara._moveTarget))
            {
                _chara._isAvoidReq = false;
                Bump(_chara._moveTarget);
                return true;
            }
        return false;
    }

    /// <summary>The end of an ordered walk is a leap.</summary>
    protected bool LeapsTo(Vector3 goal, bool isAsked)
    {
        const float leapLength = 1.2f;
        if (!isAsked || _chara.isJump || Vector3.Distance(Position, goal) >= leapLength)
            return false;
        _chara.setJump(0.55f, 1.5f, goal);
        return true;
    }

    protected bool EndOrderedWalk()
    {
        _chara._moveTargetJumpReq = _chara._enemyTargetJumpReq = false;
        return true;
    }
}
