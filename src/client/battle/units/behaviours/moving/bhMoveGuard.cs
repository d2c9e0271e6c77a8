/*
 * Chases an intruder, or runs down its lane when berserk. CheckEntry picks the nearest intruder
 * and Execute keeps after that one without choosing again, until it is reached, lost or out of the
 * guarded columns.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>An enemy goes for whoever enters its half; one that shoots only takes that lane.</summary>
public sealed class bhMoveGuard(CharaBehavior chara) : bhWalk(chara, eBehaviorMode.MoveGuard)
{
    CharaBehavior? _target;

    public override bool CheckEntry()
    {
        if (!IsReady || Touches)
            return false;
        if (_chara._berserk)
            return RunDownLane();
        _target = null;
        foreach (var unit in Arena.Units(_chara.OtherSide))
            if (IsInPlay(unit) && Intrudes(unit) && (_target is null || Distance(unit) < Distance(_target)))
                _target = unit;
        return _target && Walk();
    }

    public override bool Execute()
    {
        if (MustStop)
            return true;
        if (_chara._berserk)
        {
            var isThere = StepAndSettle(_chara._moveTarget);
            // Withdraws the move request on arrival, and leaves it alone before that.
            _chara._isMoveReq &= !isThere;
            return isThere;
        }
        if (!_target || !Intrudes(_target))
            return true;
        // A shooter keeps its own X, so just the way across the lanes remains.
        var goal = _charaBattleParam.battleType == BATTLE_TYPE.LONG_ATTACK ? _target.Position with { X = Position.X } : _target.Position;
        return _chara.MoveTo(goal) < Constants.FIND_NEAR_THRES;
    }

    static bool Intrudes(CharaBehavior unit) => unit.GroundX < Arena.EnemyColumns;
    /// <summary>
    /// Squared is enough to compare distances, and spares the root.
    /// </summary>
    float Distance(CharaBehavior unit) => Vector3.DistanceSquared(Position, unit.Position);
}
