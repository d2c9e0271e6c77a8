using System.Numerics;

namespace Veylorn;

// Walking over the field, the orders that send a unit somewhere, and the pauses between its actions.
public sealed partial class CharaBehavior
{
    const float HalfCell = Arena.Cell / 2;
    const int BumpDamage = 10;

    public int GroundX => (int)(Position.X / Arena.Cell) - (Position.X < 0 ? 1 : 0);
    public int GroundZ => (int)(Position.Z / Arena.Cell);

    /// <summary>The sign of x in which its body looks.</summary>
    public float Facing => charaMat?.GetDirection() is { } side ? side == eCharaType.PLAYER ? -1 : 1 : Forward;

    public static Vector3 checkFieldPos(Vector3 pos) => pos with { X = Math.Clamp(pos.X, 0, Arena.Length) };

    public void FaceFront() => charaMat?.SetDirection(_type);

    /// <param name="slack">It doesn't turn for a point that lies no further aside than this.</param>
    public void FaceTowards(Vector3 point, float slack = -1)
    {
        if (Math.Abs(point.X - Position.X) > slack)
            charaMat?.SetDirection(point.X >= Position.X ? eCharaType.ENEMY : eCharaType.PLAYER);
    }

    public void SetBerserk(bool flag) => _berserk = flag && !_param.Aparam.Has(ACTION_FLAG.NOBERSERK);

    /// <summary>Field units a second.</summary>
    public float GetMoveValue()
    {
        var status = _charaStatus;
        var rate = (PlayerManager.Get()?.GetAbilityEnemyCount_move(this) ?? 1) * status._walkRate * status._support_SupportMove * status.Support2._move
            * _param.getAbilityMoveRate() * _param.statusMov * (_param.weaponMove + 1) * _param.GetInvisible2Buf_move();
        return _param.moveSpeed * rate + _param.moveSpeed * (status.Support3._move - 1);
    }

    /// <summary>As near to the point as the unit can walk: a big boss's line is where a party member arrives.</summary>
    public Vector3 Approach(Vector3 point) =>
        IsPlayer && BattleManager.Get()?._bossLine is > 0 and var line ? point with { X = Math.Max(point.X, line) } : point;

    /// <summary>How far the unit has to walk to come as near to the point as it can.</summary>
    public float WayTo(Vector3 point) => Vector3.Distance(Position, Approach(point));

    /// <returns>The distance that is left.</returns>
    public float MoveTo(Vector3 target, bool force = false) => MoveTo_Speed(target, force, GetMoveValue(), true);

    /// <param name="force">All the way at once, over the boss's line too.</param>
    /// <param name="bDir">It turns to where it goes.</param>
    public float MoveTo_Speed(Vector3 target, bool force, float v, bool bDir)
    {
        const float slack = 0.1f;
        var (way, step) = ((force ? target : Approach(target)) - Position, v * Time.Step);
        var distance = way.Length();
        if (step <= 0)
            return distance;
        if (bDir && !MoveDirFixed)
            FaceTowards(target, slack);
        else if (bDir && Math.Abs(way.X) > slack)
            FaceFront();
        var arrives = distance < step || force;
        MoveCore(arrives ? way : way / distance * step, force);
        return arrives ? 0 : distance - step;
    }

    /// <summary>Edges, the boss's line and walls stop a move. Nothing holds an enemy at the party's end: that is how a battle is lost.</summary>
    public void MoveCore(Vector3 vec, bool bNoCheckBossLine = false)
    {
        var (from, field, battle) = (Position, GroundManager.GetInboundRect(), BattleManager.Get());
        var to = from + vec;
        if (!_charaStatus._pushedIgnoreWall)
        {
            if (vec.X < 0)
                to.X = Math.Max(to.X, IsPlayer && !bNoCheckBossLine && battle ? Math.Max(field.Left, battle._bossLine) : field.Left);
            if (IsPlayer)
                to.X = Math.Min(to.X, field.Right);
        }
        // But in the tutorial it waits at the line, for as long as a newcomer takes to find out what to do.
        if (!IsPlayer && to.X > Arena.Length - HalfCell && SequenceManager.IsTutorial())
            to.X = Arena.Length - HalfCell;
        to.Z = Math.Clamp(to.Z, field.Top, field.Bottom);
        _charaStatus._wallContact = false;
        if (battle?.getWallTransform() is { } walls)
            for (var i = 0; i < walls.Count; i++)
                if (walls[i])
                    MeetWall(walls[i], from, vec, ref to);
        Position = to;
    }

    /// <summary>A unit that finds itself inside a wall is thrown out of it, or bursts it.</summary>
    public void checkPushWall()
    {
        if (_charaStatus._pushedIgnoreWall || BattleManager.Get()?.getWallTransform() is not { Count: > 0 } walls || walls.Find(IsInside) is not { } wall)
            return;
        var bursts = _param.Aparam.Has(ACTION_FLAG.BREAKINWALL);
        AttackOther(eDamageType.Force, this, BumpDamage, bursts ? 0 : 2, ATTACK_FLAG.IGNORENOTPUSH.Bit() | (bursts ? 0 : ATTACK_FLAG.IGNOREWALL.Bit()));
        if (bursts)
            wall.Get<ObjectWall>()?.setBreak(0, Rng.Range(1.1f, 2), 0.3f);

        bool IsInside(SceneObject wall) => wall && GroundManager.isInboundX(wall.Position)
            && Math.Abs(wall.Position.X - Position.X) <= HalfCell && Math.Abs(wall.Position.Z - Position.Z) <= HalfCell;
    }

    /// <param name="force">It sets off at once, even in the pause after a blow.</param>
    public void RequestMoveTarget(Vector3 pos, bool force, bool jump)
    {
        OrderWalk(force, _nearEnemyList.Count > 0);
        (_moveTarget, _moveTargetJumpReq, _isBuddyMoveLockZ) = (pos, jump, false);
        buddyChara?.RequestBuddyMove(force, _isAvoidReq);
    }

    /// <summary>A buddy has no goal of its own: it keeps to its partner.</summary>
    public void RequestBuddyMove(bool force, bool isAvoidReq)
    {
        if (_isSubCharacter)
            OrderWalk(force, isAvoidReq);
    }

    public void RequestEnemyTarget(CharaBehavior? target, bool force, bool jump)
    {
        resetRequestTarget();
        (_enemyTarget, _enemyTargetSub, _enemyTargetJumpReq) = (target, target, jump);
        if (force)
            _walkTime = _returnTime = 0;
    }

    public void resetRequestTarget()
    {
        _isMoveReq = _moveTargetJumpReq = _enemyTargetJumpReq = false;
        _enemyTarget = _enemyTargetSub = null;
    }

    public void ResetActionTime(float rate, float offset) => SetActionTime(_param.attackSpeed * rate + offset);

    /// <summary>For so many seconds it neither acts nor walks.</summary>
    public void SetActionTime(float time)
    {
        _actionTimeSetValue = time;
        _actionTime = _walkTime = Arena.Now + time;
    }

    public void subActionTime(float time)
    {
        _actionTimeSetValue -= time;
        _walkTime = _actionTime -= time;
    }

    public void ResetReturnTime() => _returnTime = Arena.Now + Constants.RETURN_TIME;

    void OrderWalk(bool force, bool avoids)
    {
        (_isMoveReq, _isAvoidReq, _enemyTargetJumpReq) = (true, avoids, false);
        _enemyTarget = _enemyTargetSub = null;
        if (force)
            _walkTime = _returnTime = 0;
    }

    /// <summary>Only the part of the step that leads into the wall is lost, so that the unit slides along it.</summary>
    void MeetWall(SceneObject wall, Vector3 from, Vector3 step, ref Vector3 to)
    {
        var (at, reach) = (wall.Position, Radius + Constants.WALL_COL_RADIUS);
        if (Math.Abs(at.X - to.X) > reach || Math.Abs(at.Z - to.Z) > reach)
            return;
        _charaStatus._wallContact = true;
        if (_charaStatus._pushedIgnoreWall)
            return;
        var stopsZ = step.Z * (at.Z - to.Z) > 0 && Math.Abs(at.X - from.X) <= reach;
        var stopsX = step.X * (at.X - to.X) > 0 && Math.Abs(at.Z - from.Z) <= reach;
        (to.X, to.Z) = (stopsX ? from.X : to.X, stopsZ ? from.Z : to.Z);
        if (!(stopsX || stopsZ) || !_param.Aparam.Has(ACTION_FLAG.BREAKOUTWALL) || wall.Get<ObjectWall>() is not { } rock)
            return;
        if (Math.Abs(at.X - to.X) <= HalfCell)
            rock.setBreak(0, reach, 0.3f);
        else
            rock.setBreak(1, MathF.CopySign(reach, at.X - to.X), 2);
    }
}
