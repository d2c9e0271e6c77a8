using System.Numerics;

namespace Veylorn;

/// <summary>An arrow in an effect: it flies while the effect lasts, or until it meets a unit of the other side.</summary>
public sealed class SpriteArrow : Component
{
    [Ui] ParticleSystem _parentObj;

    float _initialVelocity, _yRot, _counter, _maxDispTime;

    protected override void OnStart()
    {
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
        var ownSide = MathF.Abs(_yRot) < 1 ? "Chara" : "Enemy";
        if (Physics.Cast(new(Object.Position, way), out var hit, step) && hit.Object.Tag == "Player" && !hit.Object.Name.Contains(ownSide))
            Object.Destroy();
        Object.Position += way * step;
        _counter += Time.Delta;
    }
}
