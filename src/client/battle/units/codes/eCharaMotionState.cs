namespace Veylorn;

/// <summary>What a body can be doing; each state's clip bears the state's name.</summary>
public enum eCharaMotionState
{
    MotionNone = -1,
    MotionWalk,
    MotionWalkWarn,
    MotionWait,
    MotionWaitWarn,
    MotionAttack,
    MotionSpAttack,
    MotionShot,
    MotionSpShot,
    MotionGuard,
    MotionStun,
    MotionColliHit,
    MotionDamageS,
    MotionDamageL,
    MotionDead,
    MotionWin,
    MotionSkill,
    MotionSkillAccumulate,
    MotionDenju,
    MotionDenjuAccumulate,
    MotionEscape,
    MotionExtra,
}
