using System.Numerics;

namespace Veylorn;

/// <summary>What the walks of a buddy have in common: all of them take their cue from its partner.</summary>
public abstract class bhBuddyWalk(CharaBehavior chara, eBehaviorMode mode) : bhWalk(chara, mode)
{
    readonly List<NearEnemy> _inLane = new(8);

    /// <summary>The place beside somebody that it walked to in the last step.</summary>
    protected Vector3 _moveTarget = chara.Position;

    protected CharaBehavior? Partner => _chara.buddyChara;

    /// <summary>Whom the partner fights, or is sent against.</summary>
    protected CharaBehavior? PartnersFoe =>
        Partner is not { } partner ? null : partner._attackTarget ? partner._attackTarget : partner._enemyTarget ? partner._enemyTarget : null;

    /// <summary>It is a buddy, has its partner, and is not away to be healed.</summary>
    protected bool MayFollow => _chara._isSubCharacter && Partner && !_chara.IsPlaySkillFinishMotion()
        && !(_chara._isHealReq && _charaBattleParam.moveType == MOVE_TYPE.BUDDY_CHARGE_OPERATION);

    protected bool IsBeside(Vector3 point) => Vector3.Distance(Position, point) <= (_charaBattleParam.bodyRadius + (Partner?._param.bodyRadius ?? 0)) * 0.7f;

    /// <summary>The nearest enemy in the lane of the partner's place.</summary>
    protected CharaBehavior? FoeInPartnersLane()
    {
        _inLane.Clear();
        if (Arena.Lives(Partner))
            BattleManager.Get()?.FindLine(_inLane, _chara, _chara.OtherSide, Partner._moveTarget, Constants.FIND_LINE, true, true);
        return _inLane is [var nearest, ..] ? nearest.Chara : null;
    }

    /// <summary>One step to a place that moves; true when it is there.</summary>
    protected bool CatchesUp(Vector3 place)
    {
        (_chara._returnTarget, _moveTarget) = (_moveTarget, place);
        if (!Step(place))
            return false;
        _chara._isMoveReq = _chara._isAvoidReq = false;
        return true;
    }

    protected bool IsStoppedOnTheWay()
    {
        if (!Touches)
            _chara.FaceTowards(_moveTarget, slack: 0);
        return IsStoppedByEnemy();
    }

    protected bool Done()
    {
        _chara._isMoveReq = false;
        return true;
    }
}
