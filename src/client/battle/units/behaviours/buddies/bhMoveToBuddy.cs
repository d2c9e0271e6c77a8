using System.Numerics;

namespace Veylorn;

/// <summary>A buddy keeps beside its partner while there is nobody to fight.</summary>
public sealed class bhMoveToBuddy(CharaBehavior chara) : bhBuddyWalk(chara, eBehaviorMode.MoveToBuddy)
{
    /// <summary>One that fights hand to hand stands before a partner who doesn't; all others stand behind.</summary>
    public static Vector3 GetOffset(JOB_TYPE myJob, JOB_TYPE buddyJob) =>
        myJob is JOB_TYPE.WARRIOR or JOB_TYPE.SHIELD && buddyJob is JOB_TYPE.ARCHERY or JOB_TYPE.WIZARD or JOB_TYPE.HEALER ? -Vector3.UnitX : Vector3.UnitX;

    public override bool CheckEntry()
    {
        if (!MayFollow || !(_chara._isBuddyMoveTracking || _chara._isMoveReq) || Arena.Now < _chara._walkTime || PartnersFoe || Arena.Lives(_chara._enemyTarget))
            return false;
        var place = _chara.GetBuddyWaitPosition();
        if (IsBeside(place) || (_chara._isBuddyMoveCharget && Touches && Partner?.GroundZ == _chara.GroundZ && FoeInPartnersLane()))
            return false;
        _moveTarget = place;
        return Walk();
    }

    public override bool Execute() => MustStop || CatchesUp(_chara.GetBuddyWaitPosition()) || IsStoppedOnTheWay();
}
