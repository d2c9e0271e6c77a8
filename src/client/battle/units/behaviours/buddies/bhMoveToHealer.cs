/*
 * CheckEntry picks whom to fall back to and sets _isHealReq, and Execute follows that unit's
 * waiting place until the buddy arrives, is stopped or has recovered.
 */
namespace Veylorn;

/// <summary>A charging buddy that is badly hurt falls back to a healer, or to its partner, until it is well again.</summary>
public sealed class bhMoveToHealer(CharaBehavior chara) : bhBuddyWalk(chara, eBehaviorMode.MoveToHealer)
{
    const double Hurt = 0.3, Well = 0.7;

    CharaBehavior? _targetChara;

    public override bool CheckEntry()
    {
        if (_chara.IsPlaySkillFinishMotion() || (_chara._isSubCharacter && !Partner))
            return false;
        _targetChara = !_chara._isSubCharacter || !Arena.Lives(Partner) ? null
            : Arena.Units(_chara._type).FindLast(static ally => Arena.Lives(ally) && ally._isActive && ally._param.jobType == JOB_TYPE.HEALER) ?? Partner;
        // Between 0.3 and 0.7 no new retreat begins, but a request already made stands; only above
        // 0.7, or with nobody to go to, is it withdrawn.
        if (_targetChara is null || _charaBattleParam.hpRate > Well)
            return _chara._isHealReq = false;
        var place = _chara.GetBuddyWaitPosition(_targetChara.Position);
        if (_charaBattleParam.hpRate > Hurt || IsBeside(place))
            return false;
        _moveTarget = place;
        // This already takes a step, and if that one reaches the place there is no walk to begin.
        if (Step(place))
            return false;
        _chara._isAvoidReq = _chara._isHealReq = true;
        return Walk();
    }

    public override bool Execute()
    {
        if (MustStop || !_targetChara || CatchesUp(_chara.GetBuddyWaitPosition(_targetChara.Position)))
            return true;
        if (_charaBattleParam.hpRate <= Well)
            return IsStoppedOnTheWay();
        _chara._isHealReq = _chara._isAvoidReq = false;
        return Done();
    }
}
