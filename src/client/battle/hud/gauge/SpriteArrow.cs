using System.Numerics;

namespace Veylorn;

/// <summary>An arrow in an effect: it flies while the effect lasts, or until it meets a unit of the other side.</summary>
public sealed class SpriteArrow : Component
{
    ParticleSystem _parentObj;

    float _initialVelocity, _yRot, _counter, _maxDispTime;

    protected override void OnStart()
    {
        _parentObj = Object.GetAbove<ParticleSystem>()!;
        (_counter, _yRot, _maxDispTime) = (0, _parentObj.Angle.X, _parentObj.Duration);
        Object.LocalRotation *= Angles.About(Vector3.UnitY, Object.Rotation.Y + _yRot);
    }

    protected override void OnFrame()
    {
        if (_counter >= _maxDispTime)
        {
            Object.Active = false;
            return;
        }
        var (way, step) = (Object.Right, _initialVelocity * Time.Delta);
        // The effects of enemies are turned round.
        var isPartys = MathF.Abs(_yRot) < 1;
        if (Physics.Cast(new(Object.Position, way * MathF.Sign(step)), out var hit, MathF.Abs(step)) && hit.Object.GetAbove<CharaBehavior>()?.IsPlayer == !isPartys)
            Object.Destroy();
        Object.Position += way * step;
        _counter += Time.Delta;
    }
}
