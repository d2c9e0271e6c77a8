/*
 * Steers an enemy's shot over the ground towards a point at the mana gauge, which Initialize picks
 * once. Each step turns the velocity, moves the shot, and then either tests for units in the way
 * or, on arrival, damages the gauge and removes the shot. Here _velocity.Y runs across the lanes,
 * not upwards.
 */
using System.Numerics;
using static Veylorn.SkillScene;

namespace Veylorn;

/// <summary>An enemy's shot that swerves to the mana gauge and damages it. A unit in its way takes it instead.</summary>
public sealed class BulletBreak : Bullet
{
    const float SwerveTime = 0.7f, StraightWithin = 1.5f;

    Vector3 _targetPosition;
    float _lifeTime;

    protected override bool HasLeftField => base.HasLeftField || IsPastRows(1);

    public override void Initialize(SceneObject? effect, CharaBehavior owner, eCharaType side, Vector2 velocity, int damage, long flags, float pushPower,
        eDamageType damageType, bool checkAbility, float halfDepth = UsualRadius)
    {
        const int FullerGauge = 5;
        base.Initialize(effect, owner, side, velocity, damage, flags, pushPower, damageType, checkAbility, halfDepth: 0);
        // With fewer than 5 mana, or no gauge, it aims at column 1, otherwise at column 0.
        _targetPosition = new(GroundManager.GetPosX((Arena.Mana?.GetCurrentManaNum() ?? 0) < FullerGauge ? 1 : 0) + 0.71f, 0, 0.2f);
    }

    protected override void OnStep()
    {
        _lifeTime += Time.Step;
        Steer();
        Move(new(_velocity.X, 0, _velocity.Y));
        if (Vector3.DistanceSquared(Position, _targetPosition) > Time.Step * _velocity.Length())
        {
            checkBulletCollision();
            return;
        }
        Arena.Mana?.shakeManaPanel(1, 18);
        Arena.Mana?.addManaDamage(1);
        Remove();
    }

    void Steer()
    {
        var (speed, way) = (_velocity.Length(), (_targetPosition - Position) with { Y = 0 });
        if (!IsSet(speed) || !IsSet(way.LengthSquared()))
            return;
        var (heading, wanted, share) = (new Vector3(_velocity.X, 0, _velocity.Y) / speed, Direction(way), _lifeTime / SwerveTime);
        // The turn grows with the square of the time: at 0.35 s, share is 0.5 and the step turns
        // by a quarter of the angle. Later, or close by, it heads straight for the target.
        if (way.Length() > StraightWithin && share <= 1)
        {
            // Rounding can push the dot product just past 1, where Acos gives NaN.
            var angle = MathF.Acos(Math.Clamp(Vector3.Dot(heading, wanted), -1, 1));
            wanted = Vector3.Transform(heading, Quaternion.CreateFromAxisAngle(Vector3.UnitY, share * share * angle));
        }
        _velocity = new Vector2(wanted.X, wanted.Z) * speed;
        TurnEffect(wanted);
    }
}
