/*
 * Holds the unit in its wait state until Execute returns true. The checks run in order: death,
 * contact or a pending request, an enemy target, the way home, and last whoever hurt it. Here only
 * targets and requests are set; the walks that follow belong to other behaviours.
 */
namespace Veylorn;

/// <summary>What is left when there is nothing to do. From here a party member takes up an old order again, goes home, or turns on its attacker.</summary>
public sealed class bhWait(CharaBehavior chara) : bhWalk(chara, eBehaviorMode.Wait)
{
    public override bool CheckEntry() => Enter(eCharaState.Wait);

    public override bool Execute()
    {
        if (!_chara.IsAlive)
            return true;
        if (_chara._attackTarget && !_chara._attackTarget.IsAlive)
        {
            _chara._attackTarget = null;
            _chara.ResetReturnTime();
        }
        if (Touches || _chara._isMoveReq || _chara._isHealReq)
            return false;
        if (Arena.Lives(_chara._enemyTarget))
            return true;
        if (!_chara._enemyTarget && _chara._enemyTargetSub)
        {
            _chara._enemyTarget = _chara._enemyTargetSub;
            return true;
        }
        if (_chara.IsPlayer && Arena.Now > _chara._returnTime && GoesHome())
            return true;
        _chara.FaceFront();
        // The "or" is part of the pattern, so the other conditions bind both jobs.
        if (_chara.IsPlayer && _charaBattleParam.jobType is JOB_TYPE.WARRIOR or JOB_TYPE.SHIELD && Arena.Lives(_chara._damagedTarget) && !_chara._enemyTarget)
            _chara.RequestEnemyTarget(_chara._damagedTarget, false, false);
        return false;
    }

    bool GoesHome()
    {
        // Must come before measuring, or the way could be taken to a place in the enemies' half.
        KeepReturnAtHome();
        var follows = _chara._isSubCharacter && _chara.buddyChara;
        if (_chara.WayTo(follows ? _chara.GetBuddyWaitPosition() : _chara._returnTarget) <= Constants.POSITION_DIFF_RETURN)
            return false;
        if (follows)
            _chara.RequestBuddyReturn();
        else
            _chara.RequestMoveTarget(_chara._returnTarget, false, false);
        return true;
    }
}
