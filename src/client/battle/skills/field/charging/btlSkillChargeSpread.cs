namespace Veylorn;

/// <summary>A charge that ends in a shot that explodes, the wider when the charge was full.</summary>
public sealed class btlSkillChargeSpread : btlSkillChargeBase
{
    protected override void OnAttack(float chargeTime)
    {
        var (s, strength) = (SkillUtil, StrengthAfter(chargeTime));
        var (damage, radius) = (s.Damage(strength.Rate), strength.IsFull ? s.skillparam8 : s.skillparam7);
        s.ShootSpread(s.str2, s.Shot(damage, strength.Push, strength.Flags), new(0, radius, radius, damage, damage, s.str3));
    }
}
