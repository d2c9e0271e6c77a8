namespace Veylorn;

/// <summary>What a unit is doing. Each state begins with a motion of its own.</summary>
public enum eCharaState
{
    None = -1,
    Walk,
    Wait,
    Attack,
    SpAttack,
    Shot,
    SpShot,
    Guard,
    Stun,
    ColliHit,
    DamageS,
    DamageL,
    Dead,
    Disappear,
    Win,
    Skill,
    SkillAccumulate,
    Extra,
}
