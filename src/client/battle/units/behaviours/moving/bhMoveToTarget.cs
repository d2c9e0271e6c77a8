/*
 * Carries out a requested move. CheckEntry settles the place to return to and starts walking;
 * Execute takes one step per call until the unit arrives, leaps, is stopped or the request is
 * gone. If an ally holds the goal, a unit on a mana break queues behind it, and others turn to a
 * free cell by rewriting _moveTarget, which the next step reads. The request flag is cleared here
 * on arrival or on giving up, so a walk cut short by an enemy can be entered again.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>Walks to the point that was asked for, or to a free cell near it.</summary>
public sealed class bhMoveToTarget(CharaBehavior chara) : bhWalk(chara, eBehaviorMode.MoveToTarget)
{
    const float AlmostThere = 0.6f;

    /// <summary>Squares of the distances within which an ally takes up a point, and a cell.</summary>
    const float OnThePoint = 0.02f, OnTheCell = 0.3f;

    public override bool CheckEntry()
    {
        if (_chara._isSubCharacter || !_chara._isMoveReq || !IsReady)
            return false;
        // Done before the last test, so the return place is settled even if contact with an enemy
        // then refuses the walk.
        MakeGoalHome();
        return (_chara._isAvoidReq || !Touches) && Walk();
    }

    public override bool Execute()
    {
        if (MustStop || IsStoppedByEnemy())
            return true;
        if (!_chara._isMoveReq)
            return EndOrderedWalk();
        // Getting away is over once no enemy is near; from then on any touch ends the walk.
        _chara._isAvoidReq &= _chara._nearEnemyList.Count > 0;
        var goal = _chara._moveTarget;
        var left = _chara.MoveTo(goal);
        if (LeapsTo(goal, _chara._moveTargetJumpReq))
            return EndOrderedWalk();
        if (!_charaBattleParam.isBigBossType)
        {
            if (_chara._isMoveManaBreak && AllyAt(goal, OnThePoint, selectable: false) is { } ahead)
                return QueueBehind(ahead);
            // At 0.5 from the goal, an ally counts if its squared distance is below 0.25, so
            // whoever is nearer keeps the place. At 0.1 the floor of 0.02 applies instead, a
            // distance of about 0.14.
            if (!_chara._isMoveManaBreak && left < AlmostThere && AllyAt(goal, Math.Max(left * left, OnThePoint), selectable: true)
                && NearestFreeCell(goal) is var other && other != goal)
            {
                _chara._moveTarget = other;
                return false;
            }
        }
        if (left >= Constants.POSITION_DIFF_THRES)
            return false;
        _chara._isMoveReq = _chara._isAvoidReq = false;
        MakeGoalHome();
        return EndOrderedWalk();
    }

    void MakeGoalHome()
    {
        if (!_chara.IsPlayer || IsInPlayerArea(_chara._moveTarget))
            _chara._returnTarget = _chara._moveTarget;
        KeepReturnAtHome();
    }

    CharaBehavior? AllyAt(Vector3 point, float squared, bool selectable)
    {
        // Walking allies are passed over, since they may only be crossing the point.
        foreach (var ally in Arena.Units(_chara._type))
            if (ally && ally != _chara && ally.IsFighting && ally._state != eCharaState.Walk && (!selectable || ally.isSelectableChara)
                && Vector3.DistanceSquared(ally.Position, point) < squared)
                return ally;
        return null;
    }

    /// <summary>Mana thieves line up within their column; one for whom there is no room gives up.</summary>
    bool QueueBehind(CharaBehavior ahead)
    {
        // Radii of 0.4 and 0.6 put the unit 0.5 behind the goal, towards smaller X.
        var x = _chara._moveTarget.X - (_chara.Radius + ahead.Radius) / 2;
        if (x >= 0 && GroundManager.GetGroundX(x) == GroundManager.GetGroundX(_chara._moveTarget.X))
        {
            _chara._moveTarget.X = x;
            return false;
        }
        _chara._isMoveReq = _chara._isAvoidReq = _chara._isMoveManaBreak = false;
        return EndOrderedWalk();
    }

    /// <summary>A party member looks all over its half, an enemy around the goal. Without a free one it is the goal's own cell.</summary>
    Vector3 NearestFreeCell(Vector3 goal)
    {
        var (column, lane) = (GroundManager.GetGroundX(goal.X), GroundManager.GetGroundZ(goal.Z));
        // Both ends are inclusive and the loops cut them to the field, so Columns and Rows end at
        // the last column and row.
        var (left, right, first, last) = _chara.IsPlayer ? (Arena.EnemyColumns, Arena.Columns, 0, Arena.Rows) : (column - 1, column + 1, lane - 1, lane + 1);
        var (best, nearest) = (GroundManager.GetPos(column, lane), float.MaxValue);
        for (var x = Math.Max(left, 0); x <= Math.Min(right, Arena.Columns - 1); x++)
            for (var z = Math.Max(first, 0); z <= Math.Min(last, Arena.Rows - 1); z++)
            {
                var cell = GroundManager.GetPos(x, z);
                // Distance counts from the unit, not from the goal.
                if ((x, z) != (column, lane) && Vector3.DistanceSquared(Position, cell) is var squared && squared < nearest && !AllyAt(cell, OnTheCell, selectable: false))
                    (best, nearest) = (cell, squared);
            }
        return best;
    }
}
