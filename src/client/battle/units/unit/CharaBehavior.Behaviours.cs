/*
 * Picks and runs one behaviour at a time from a list ordered by priority, with _base at index 0.
 * Act is the step: a script in _exBehavior shuts out the rest, otherwise an earlier behaviour may
 * take over from the running one, which is then executed. Each change goes through
 * SetBehaviorIndex, which ends the old behaviour before it starts the new. An index equal to the
 * list's length means idle.
 */
using static Veylorn.eBehaviorMode;

namespace Veylorn;

// Which of its behaviours the unit follows.
public sealed partial class CharaBehavior
{
    /// <summary>
    /// The cast turns a negative index into a huge one, so a single test covers both ends; idle
    /// gives null.
    /// </summary>
    baseBehavior? Running => (uint)_behaviorIndex < _behaviorArray.Length ? _behaviorArray[_behaviorIndex] : null;

    public eBehaviorMode GetBehaviorMode() => Running?.mode ?? MAX;

    public void ExecActionEvent() => Running?.ExecActionEvent();

    /// <param name="index">The length of the list for none.</param>
    public void SetBehaviorIndex(int index)
    {
        if (Running is { } old)
        {
            // Going idle counts as a proper end, a move to another behaviour as an interruption.
            // The index still names the old behaviour during these calls.
            if (index == _behaviorArray.Length)
                old.Terminate();
            else
                old.Interrupted();
            old.finishTask();
            // A counter outlasts only the flinching and falling that the first behaviour plays.
            if (_isCounterReq && old != _base && index != 0)
                (_isCounterReq, _CounterTarget) = (false, null);
        }
        (_behaviorIndex, _behaviorTime) = (index, Arena.Now);
        if (Running is not { } next)
            return;
        // Only these three modes keep the target of the behaviour before. Going idle has returned
        // above and leaves it alone.
        if (next.mode is not (AttackNear or eBehaviorMode.Wait or JumpAttack))
            _attackTarget = null;
        // Comes last, so that the behaviour starts with its own index and time already set.
        next.startTask();
    }

    /// <summary>Imposes an entrance, the pose of the result or a retreat; any other mode changes nothing.</summary>
    public baseBehavior? SetExBehaviorMode(eBehaviorMode mode) =>
        mode is eBehaviorMode.exAppearRight or eBehaviorMode.exResult or eBehaviorMode.exRunAway ? _exBehavior = CreateBehaviour(mode) : _exBehavior;

    /// <summary>Gives the unit the behaviours of its way of moving and fighting, and leaves it idle.</summary>
    public void AIClassSetup(eCharaType side)
    {
        var row = Array.Find(Constants._BehaviorModeArray, row => row._charaType == side && row._moveType == _param.moveType && row._battleType == _param.battleType);
        if (row is null)
            DebugUtils.LogError($"{Name}: **** BehaviorPattern Not Found ****");
        SetBehaviours(row?._modeArray ?? [eBehaviorMode.Wait]);
    }

    public void SetBehaviours(params eBehaviorMode[] modes)
    {
        // The running behaviour has to end while the old list and its length still hold; after the
        // swap the index could point at another one.
        SetBehaviorIndex(_behaviorArray.Length);
        _behaviorArray = [_base, .. modes.Select(CreateBehaviour)];
        (_behaviorIndex, _behaviorTime) = (_behaviorArray.Length, 0);
    }

    void Act()
    {
        if (_exBehavior is { } script)
        {
            // The script may have put another in its place while it ran, and that one must not be
            // thrown away.
            if (script.Execute() && _exBehavior == script)
                _exBehavior = null;
            return;
        }
        UpdateNearEnemyList();
        // Only behaviours before the running one are asked. With four in the list and index 2
        // running, 0 and 1 may break in; when idle the index is 4 and all four are asked.
        for (var i = 0; i < _behaviorIndex; i++)
            if (_behaviorArray[i].CheckEntry())
            {
                SetBehaviorIndex(i);
                break;
            }
        // A behaviour that has just taken over already executes in this same step. True means that
        // it is done.
        if (Running?.Execute() == true)
        {
            SetBehaviorIndex(_behaviorArray.Length);
            finishHeroic();
        }
        if (GetBehaviorMode() is Skill or ExAttack)
            callRSFunc();
        else if (!_bSkillAction)
            clearRSFunc();
    }

    baseBehavior CreateBehaviour(eBehaviorMode mode) => mode switch
    {
        Skill => new bhSkill(this),
        MoveToTarget => new bhMoveToTarget(this),
        MoveToEnemy => new bhMoveToEnemy(this),
        MoveToPlayer => new bhMoveToPlayer(this),
        MoveAlone => new bhMoveAlone(this),
        MoveWrap => new bhMoveWrap(this),
        MoveAvoid => new bhMoveAvoid(this),
        MoveWeak => new bhMoveWeak(this),
        MoveGuard => new bhMoveGuard(this),
        AttackNear => new bhAttackNear(this),
        AttackLine => new bhAttackLine(this),
        AttackDragon => new bhAttackDragon(this),
        SaveField => new bhSaveField(this),
        eBehaviorMode.Heal => new bhHeal(this),
        Explosion => new bhExplosion(this),
        SearchLine => new bhSearchLine(this),
        JumpAttack => new bhJumpAttack(this),
        JumpSkip => new bhJumpSkip(this),
        Mutate => new bhMutate(this),
        ManaBreak => new bhManaBreak(this),
        ExAttack => new bhExAttack(this),
        MoveAvoid2 => new bhMoveAvoid2(this),
        MoveBack => new bhMoveBack(this),
        MoveToBuddy => new bhMoveToBuddy(this),
        MoveToBuddyTarget => new bhMoveToBuddyTarget(this),
        MoveToBuddyTargetLine => new bhMoveToBuddyTargetLine(this),
        MoveToEnemyOnBuddyLine => new bhMoveToEnemyOnBuddyLine(this),
        MoveToHealer => new bhMoveToHealer(this),
        eBehaviorMode.exAppearRight => new exAppearRight(this),
        eBehaviorMode.exResult => new exResult(this),
        eBehaviorMode.exRunAway => new exRunAway(this),
        _ => new bhWait(this),
    };
}
