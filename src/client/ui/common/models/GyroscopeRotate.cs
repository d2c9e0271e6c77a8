using System.Numerics;

namespace Veylorn;

/// <summary>Tilts a node as the player tilts the device. Without the sensor it stays as it is.</summary>
public sealed class GyroscopeRotate : Component
{
    [Ui] SceneObject _targetPoint;
    [Ui(Optional = true)] Label? _labelDebug;

    /// <summary>Degrees about each axis: the middle, and how far it may turn from there.</summary>
    Vector3 _center, _limit = new(10, 10, 0);
    /// <summary>The way in which the player holds the device at first counts as upright.</summary>
    bool _useDiff;
    bool _useSmoothly;
    /// <summary>Degrees in each frame.</summary>
    float _smoothRotatiionSpeed = 0.1f;

    Quaternion _init;

    public void OnDebugButton() => _labelDebug?.Object.Active = !_labelDebug.Object.Active;

    protected override void OnFrame()
    {
        if (Input.Gyroscope is not { } sensor)
            return;
        var attitude = sensor.Attitude;
        if (_useDiff && (attitude.X > 0 || attitude.Y > 0 || attitude.Z > 0))
            (_init, _useDiff) = (attitude, false);
        var tilt = new Vector3(attitude.X - _init.X, attitude.Y - _init.Y, attitude.Z - _init.Z) * new Vector3(-10, 10, 10);
        var target = _center + Vector3.Clamp(tilt * _limit, -_limit, _limit);
        var angles = _useSmoothly ? StepTowards(_targetPoint.LocalAngles, target) : target;
        _targetPoint.LocalAngles = angles;
        _labelDebug?.Text = $"_init{_init}\ntargetValue{target}\ntemp{angles}\nattitude{attitude}\ngravity{sensor.Gravity}\n" +
            $"rotationRate{sensor.RotationRate}\nrotationRateUnbiased{sensor.RotationRateUnbiased}\n";
    }

    Vector3 StepTowards(Vector3 angles, Vector3 target)
    {
        for (var axis = 0; axis < 3; axis++)
        {
            // Angles are read from 0 to 360: 359 is one degree from the middle, not 359.
            var way = MathF.IEEERemainder(target[axis] - angles[axis], 360);
            if (MathF.Abs(way) > _smoothRotatiionSpeed)
                angles[axis] += MathF.CopySign(_smoothRotatiionSpeed, way);
        }
        return angles;
    }
}
