using System.Numerics;

namespace Veylorn;

/// <summary>An explosion, round or in the form of a cross, whose damage changes from its middle to its edge.</summary>
/// <param name="Type">0 for a round one.</param>
/// <param name="Radius">Of a cross, the length of each arm.</param>
/// <param name="Effect">As a row names it; empty for the usual one.</param>
public readonly record struct BulletBlast(int Type, float Radius, float ArmWidth, int MiddleDamage, int EdgeDamage, string Effect = "")
{
    /// <summary>Those of the living whom it reaches: of a cross the lane's first.</summary>
    public IEnumerable<CharaBehavior> Reached(List<CharaBehavior> units, Vector3 middle)
    {
        var radius = Radius;
        HitRect along = new(middle.X, middle.Z, Radius * 2, ArmWidth), across = new(middle.X, middle.Z, ArmWidth, Radius * 2);
        return Type == 0 ? units.FindAll(unit => Vector3.Distance(unit.Position, middle) <= radius)
            : units.FindAll(unit => BtlHitUtil.IsHit_Rect(unit, along, 1)).Union(units.FindAll(unit => BtlHitUtil.IsHit_Rect(unit, across, 1)));
    }

    public int DamageAt(float distance) => Radius <= 0.01f ? MiddleDamage
        : SaturationUtils.Add(MiddleDamage, SaturationUtils.CastToInt(MathF.Min(distance / Radius, 1) * ((long)EdgeDamage - MiddleDamage)));
}
