/*
 * Marks the lane from the attacker towards the field's end when the skill starts, and fires when
 * the base class calls OnAttack.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A shot down a lane that was marked before.</summary>
public sealed class btlSkillWarningShoot : btlSkillWarningBase
{
    protected override void OnStart()
    {
        const float Cell = GroundManager.boxWidth;
        var way = GroundManager.groundWidth * Cell - _attacker.Position.X;
        // The attacker's own cell counts too: a way of 4.5 cells gives 5 markers, at 0 to 4 cells.
        CreateMarkers((int)(MathF.Abs(way) / Cell) + 1, i => _attacker.Position + Vector3.UnitX * MathF.Sign(way) * Cell * i);
    }

    protected override void OnAttack() =>
        SkillUtil.ShootBullet_Common(SkillUtil.skillparam1, SkillUtil.skillparam3, SkillUtil.DrawnFlags(SkillUtil.skillflag), SkillUtil.ShotEffect(SkillUtil.str1));
}
