/*
 * Gives the casino's screens one camera pair to reach through Get, and converts points between
 * them. Conversions go by way of screen pixels, the space that both cameras share. SetShake stores
 * a length and a strength, and OnFrame then moves the world camera up and down around the position
 * noted in OnCreate.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>The camera behind the tables: it sees as wide on every screen, and can shake.</summary>
public sealed class CasinoCameraManager : Component
{
    const float ShakePower = 0.2f, SecondCycleWeight = 0.1f;

    static CasinoCameraManager? _instance;

    [Ui] Camera _camera, _guiCamera;

    Vector3 _startPosition;
    float _shakeCount, _shakeCountMax = 1, _shakeScale = 1;

    /// <summary>
    /// A component that is gone tests false, so callers get null for it.
    /// </summary>
    public static CasinoCameraManager? Get() => _instance ? _instance : null;
    public Camera GetCamera() => _camera;
    public Camera GetGuiCamera() => _guiCamera;
    public int GetGUIWidth() => _guiCamera.Object.GetAbove<WkitRootCustom>()?.manualWidth ?? 0;
    public Vector3 GetPositionGuiToWorld(Vector3 point) => _camera.ScreenToWorld(_guiCamera.WorldToScreen(point));
    public Vector3 GetPositionScreenToWorld(Vector3 point) => _camera.ScreenToWorld(point);
    public Vector3 GetPositionWorldToGui(Vector3 point) => _guiCamera.ScreenToWorld(_camera.WorldToScreen(point));
    public void SetShake(float seconds, float scale) => (_shakeCount, _shakeCountMax, _shakeScale) = (seconds, seconds, scale);

    protected override void OnCreate()
    {
        if (!_instance)
            _instance = this;
        (_startPosition, _camera.Depth, _camera.Layers) = (_camera.Object.Position, -1, Layers.Mask("Player"));
        // With 0.8 of the design's aspect, the angle grows by 1 / 0.8 = 1.25.
        _camera.FieldOfView *= CameraManager.DesignAspect / Screen.Aspect;
    }

    protected override void OnFrame()
    {
        if (_shakeCount <= 0)
            return;
        _shakeCount = Math.Max(_shakeCount - Time.Delta, 0);
        // The strength fades with the time left: halfway through, at scale 1, it is 0.2 * 0.5 =
        // 0.1. At zero the camera is back at its start.
        var offset = _shakeScale * ShakePower * _shakeCount / _shakeCountMax * CameraManager.Tremble(_shakeCount, SecondCycleWeight);
        _camera.Object.Position = _startPosition + offset * Vector3.UnitY;
    }
}
