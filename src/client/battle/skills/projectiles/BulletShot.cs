using System.Numerics;

namespace Veylorn;

/// <summary>What every projectile is fired with.</summary>
/// <param name="Velocity">Along the lanes, and upwards; for those that steer, across the lanes instead.</param>
public readonly record struct BulletShot(CharaBehavior Owner, eCharaType Side, Vector2 Velocity, int Damage, long Flags, float Push, eDamageType DamageType);
