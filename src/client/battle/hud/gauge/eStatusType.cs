namespace Veylorn;

/// <summary>What a popup over a unit tells.</summary>
public enum eStatusType
{
    Critical, Counter, Miss, AttackUp, GuardUp, RegistUp, WeaponUp, Poison, Blind, Bone, Slow, Freeze, Down, Silent, Curse, Crackup,
    Cancel, GuardBreak, HuntPowerup, HuntSpark, HealReverse, HealCut, WeakFire, WeakIce, NonDead, DownPerformance,
}
