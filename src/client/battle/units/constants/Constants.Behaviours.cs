/*
 * Ranks what units may do, in a table with one row for each supported combination of side, way of
 * moving and way of fighting. The first three values of a row are its key; the rest is its list of
 * modes, whose order is their rank. Modes stand for behaviours such as bhMoveToTarget or
 * bhSaveField, whose CheckEntry tells whether they can start now. The static usings let rows name
 * members bare, and letter case then tells a way of fighting, HEAL or MUTATE, from a mode, Heal or
 * Mutate.
 */
using static Veylorn.BATTLE_TYPE;
using static Veylorn.eBehaviorMode;
using static Veylorn.eCharaType;
using static Veylorn.MOVE_TYPE;

namespace Veylorn;

public static partial class Constants
{
    /// <summary>What a unit of a side, a way of moving and a way of fighting can do, the most urgent first.</summary>
    public sealed record sBehaviorMode(eCharaType _charaType, MOVE_TYPE _moveType, BATTLE_TYPE _battleType, params eBehaviorMode[] _modeArray);

    /// <summary>
    /// Closes each row as the fallback: bhWait asks for nothing beyond entering its state, while
    /// bhSaveField, for one, needs an enemy close by. Being a const, it has its value before the
    /// table is built.
    /// </summary>
    const eBehaviorMode Rest = eBehaviorMode.Wait;

    /// <summary>
    /// No key occurs twice, and not every pairing has a row: BUDDY_SUPPORT has none with
    /// SHORT_ATTACK. Order carries the rules. Where a row has both, MoveToTarget precedes
    /// AttackNear, so an ordered walk outranks a fight at hand. In the WRAP row MoveWrap precedes
    /// MoveToPlayer, so running down the lane comes after going around someone. Skill leads except
    /// in the rows of BOSS, BOSS2, MUTATE and MANA_BREAK. The readonly keyword fixes the reference
    /// alone; the elements are shared by all readers, so a write to one would change it for them
    /// all.
    /// </summary>
    public static readonly sBehaviorMode[] _BehaviorModeArray =
    [
        new(PLAYER, MOVE_TYPE.NONE, SHORT_ATTACK, Skill, MoveToTarget, MoveToEnemy, AttackNear, SaveField, Rest),
        new(PLAYER, MOVE_TYPE.NONE, LONG_ATTACK, Skill, MoveToTarget, MoveToEnemy, AttackNear, AttackLine, Rest),
        new(PLAYER, MOVE_TYPE.NONE, HEAL, Skill, MoveToTarget, MoveToEnemy, AttackNear, Heal, Rest),
        new(PLAYER, BUDDY_TRACKING, SHORT_ATTACK, Skill, MoveToBuddy, AttackNear, MoveToBuddyTarget, SaveField, Rest),
        new(PLAYER, BUDDY_TRACKING, LONG_ATTACK, Skill, MoveToBuddy, AttackNear, MoveToBuddyTarget, AttackLine, Rest),
        new(PLAYER, BUDDY_TRACKING, HEAL, Skill, MoveToBuddy, AttackNear, MoveToBuddyTarget, Heal, Rest),
        new(PLAYER, BUDDY_TRACKING_OPERATION, SHORT_ATTACK, Skill, MoveToBuddy, MoveToTarget, MoveToEnemy, AttackNear, MoveToBuddyTarget, SaveField, Rest),
        new(PLAYER, BUDDY_TRACKING_OPERATION, LONG_ATTACK, Skill, MoveToBuddy, MoveToTarget, MoveToEnemy, AttackNear, MoveToBuddyTarget, AttackLine, Rest),
        new(PLAYER, BUDDY_TRACKING_OPERATION, HEAL, Skill, MoveToBuddy, MoveToTarget, MoveToEnemy, AttackNear, MoveToBuddyTarget, Heal, Rest),
        new(PLAYER, BUDDY_SUPPORT, LONG_ATTACK, Skill, MoveToBuddy, AttackNear, MoveToBuddyTargetLine, AttackLine, Rest),
        new(PLAYER, BUDDY_SUPPORT, HEAL, Skill, MoveToBuddy, AttackNear, MoveToBuddyTargetLine, Heal, Rest),
        new(PLAYER, BUDDY_CHARGE, SHORT_ATTACK, Skill, MoveToBuddy, AttackNear, MoveToEnemyOnBuddyLine, SaveField, Rest),
        new(PLAYER, BUDDY_SUPPORT_OPERATION, LONG_ATTACK, Skill, MoveToBuddy, MoveToTarget, MoveToEnemy, AttackNear, MoveToBuddyTargetLine, AttackLine, Rest),
        new(PLAYER, BUDDY_SUPPORT_OPERATION, HEAL, Skill, MoveToBuddy, MoveToTarget, MoveToEnemy, AttackNear, MoveToBuddyTargetLine, Heal, Rest),
        new(PLAYER, BUDDY_CHARGE_OPERATION, SHORT_ATTACK, Skill, MoveToHealer, MoveToBuddy, MoveToTarget, MoveToEnemy, AttackNear, MoveToEnemyOnBuddyLine, SaveField, Rest),
        new(ENEMY, WALK, SHORT_ATTACK, Skill, MoveToTarget, MoveToEnemy, AttackNear, MoveToPlayer, Rest),
        new(ENEMY, STOP, SHORT_ATTACK, Skill, MoveToTarget, MoveToEnemy, AttackNear, MoveAlone, Rest),
        new(ENEMY, WRAP, SHORT_ATTACK, Skill, MoveToTarget, MoveToEnemy, AttackNear, MoveWrap, MoveToPlayer, Rest),
        new(ENEMY, AVOID, SHORT_ATTACK, Skill, MoveToTarget, MoveToEnemy, AttackNear, MoveAvoid, Rest),
        new(ENEMY, AVOID2, SHORT_ATTACK, Skill, MoveToTarget, MoveToEnemy, AttackNear, MoveAvoid2, Rest),
        new(ENEMY, GUARD, SHORT_ATTACK, Skill, MoveToTarget, MoveToEnemy, AttackNear, MoveGuard, Rest),
        new(ENEMY, STOP, LONG_ATTACK, Skill, MoveToTarget, MoveToEnemy, AttackNear, AttackLine, Rest),
        new(ENEMY, GUARD, LONG_ATTACK, Skill, MoveToTarget, MoveToEnemy, AttackNear, AttackLine, MoveGuard, Rest),
        new(ENEMY, STOP, HEAL, Skill, MoveToTarget, MoveToEnemy, AttackNear, MoveAlone, Heal, Rest),
        new(ENEMY, AROUND, LONG_ATTACK, Skill, MoveToTarget, MoveToEnemy, AttackNear, SearchLine, AttackLine, Rest),
        new(ENEMY, WEAK, LONG_ATTACK, Skill, MoveToTarget, MoveToEnemy, AttackNear, MoveWeak, AttackLine, Rest),
        new(ENEMY, WALK, EXPLOSION, Skill, MoveToTarget, MoveToEnemy, Explosion, MoveToPlayer, Rest),
        new(ENEMY, BACK, SHORT_ATTACK, Skill, MoveBack, AttackNear, Rest),
        new(ENEMY, BOSS, SHORT_ATTACK, MoveToTarget, AttackDragon, MoveToPlayer, Rest),
        new(ENEMY, WEAK, SHORT_ATTACK, Skill, MoveToTarget, MoveToEnemy, AttackNear, MoveWeak, Rest),
        new(ENEMY, WALK, MUTATE, Mutate, MoveToTarget, MoveToEnemy, Rest),
        new(ENEMY, WALK, MANA_BREAK, ManaBreak, Skill, MoveToTarget, MoveToEnemy, AttackNear, MoveToPlayer, Rest),
        new(ENEMY, AVOID, MANA_BREAK, ManaBreak, Skill, MoveToTarget, MoveToEnemy, AttackNear, MoveAvoid, Rest),
        new(ENEMY, WEAK, MANA_BREAK, ManaBreak, Skill, MoveToTarget, MoveToEnemy, AttackNear, MoveWeak, Rest),
        new(ENEMY, STOP, LONG_MANA_BREAK, Skill, MoveToTarget, MoveToEnemy, AttackNear, AttackLine, Rest),
        new(ENEMY, BOSS2, SHORT_ATTACK, ExAttack, MoveToTarget, MoveToPlayer, Rest),
        new(ENEMY, BOSS2, LONG_ATTACK, ExAttack, MoveToTarget, MoveToPlayer, Rest),
    ];
}
