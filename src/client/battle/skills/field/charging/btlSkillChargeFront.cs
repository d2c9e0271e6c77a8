namespace Veylorn;

/// <summary>A charge that ends in a blow on a rectangle ahead. It goes on gaining until the blow falls.</summary>
public sealed class btlSkillChargeFront : btlSkillChargeBase
{
    protected override void OnAttack(float chargeTime)
    {
        var strength = StrengthAfter(_timeCounter);
        var targets = BtlTargetUtil.GetEnemies_SkillRectXXYYZZV(_attacker, (int)SkillUtil.skillparam0, 0.5f);
        SkillUtil.AttackList_Common(targets, strength.Rate, strength.Push * SkillUtil._skillChainRate, SkillUtil.DrawnFlags(strength.Flags));
    }
}
