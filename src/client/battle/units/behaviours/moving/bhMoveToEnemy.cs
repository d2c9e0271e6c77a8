/*
 * Carries out an order to approach _enemyTarget. Execute first checks that the order still stands,
 * then whether something stops the unit, and only then moves. Arrival, a lost target or a dead one
 * ends the order through EndOrderedWalk.
 */
namespace Veylorn;

/// <summary>Walks up to the enemy that the unit was sent against. Another one in the way ends the order.</summary>
public sealed class bhMoveToEnemy(CharaBehavior chara) : bhWalk(chara, eBehaviorMode.MoveToEnemy)
{
    public override bool CheckEntry() => !_chara._isSubCharacter && Arena.Lives(_chara._enemyTarget) && IsReady && !Reaches(_chara._enemyTarget) && Walk();

    public override bool Execute()
    {
        if (_chara._enemyTarget is not { IsDestroyed: false } target || _chara.IsPlaySkillFinishMotion())
            return EndOrderedWalk();
        // Tested before the step, so that the unit does not walk on past whoever blocks it.
        if (Touches && IsStoppedOnTheWayTo(target))
            return true;
        if (!target.IsAlive)
        {
            _chara.ResetReturnTime();
            return EndOrderedWalk();
        }
        _chara.MoveTo(target.Position);
        // While a leap is requested and not yet under way, leaping or standing at the spot counts
        // as arrival; otherwise being in reach does. EndOrderedWalk runs on arrival alone.
        return (_chara._enemyTargetJumpReq && !_chara.isJump ? LeapsTo(target.Position, true) || IsAt(target.Position) : Reaches(target)) && EndOrderedWalk();
    }

    /// <summary>For one behind a big boss's line it waits there.</summary>
    bool Reaches(CharaBehavior target) => _chara.GetNearEnemy(target, Constants.NEAR_ATTACK_RATE) || IsAt(target.Position);

    bool IsStoppedOnTheWayTo(CharaBehavior target)
    {
        foreach (var (enemy, _) in _chara._nearEnemyList)
        {
            // With a longer reach, contact with the target itself stops the walk but leaves
            // _enemyTarget set.
            if (enemy == target && _charaBattleParam.GetAbilityNearAtkRangeRate() > 1 && Reaches(target))
                return true;
            if (!enemy || enemy == target || !Blocks(enemy, target.Position))
                continue;
            _chara._enemyTarget = null;
            Bump(target.Position);
            return true;
        }
        return false;
    }
}
