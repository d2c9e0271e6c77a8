/*
 * Marks the user's lane from where it stands to the ground's far X as the step starts, and fires
 * the bullet when the base class calls OnAttack.
 */
namespace Veylorn;

/// <summary>A shot down a lane that was marked before.</summary>
public sealed class btlSkillWarningShoot : btlSkillWarningBase
{
    protected override void OnStart() => CreateMarker_PosLineX(_attacker.Position, _attacker.Position with { X = GroundManager.groundWidth * GroundManager.boxWidth });

    protected override void OnAttack() =>
        SkillUtil.ShootBullet_Common(SkillUtil.skillparam1, SkillUtil.skillparam3, SkillUtil.DrawnFlags(SkillUtil.skillflag), SkillUtil.ShotEffect(SkillUtil.str1));
}
