namespace Veylorn;

/// <summary>A charge that ends in a shot.</summary>
public sealed class btlSkillChargeShoot : btlSkillChargeBase
{
    protected override void OnAttack(float chargeTime)
    {
        var strength = StrengthAfter(chargeTime);
        SkillUtil.ShootBullet_Common(strength.Rate, strength.Push, strength.Flags, SkillUtil.ShotEffect(SkillUtil.str2));
    }
}
