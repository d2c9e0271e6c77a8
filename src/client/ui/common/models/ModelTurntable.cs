using System.Numerics;

namespace Veylorn;

/// <summary>Turns the furniture in a view. It turns by itself; a tap on this object stops or starts that, and a drag spins it.</summary>
public sealed class ModelTurntable : Component
{
    const float AutoRotateDegree = 30, DegreesPerPixel = 0.7f;

    CharaModelWithRenderTexture? _viewer;
    bool _canModelRotate, _autoRotating, _rotateModel;

    /// <summary>What went on when the finger came down: the player's own spin, the slow turn.</summary>
    bool _userRotated, _autoRotated;
    int _rotDirection = 1;
    Vector2 _fingerMoveDelta;

    bool IsModelTouched => _viewer && _canModelRotate && UiCamera.LastHit == Get<Collider>();

    /// <summary>What has only one side to be seen from stands still.</summary>
    public void Show(CharaModelWithRenderTexture? viewer, InteriorDefine.SetType kind, int groupId, int variationId, CharaModelWithRenderTexture.CameraType camera)
    {
        (_viewer = viewer)?.CreateInteriorModel(kind, groupId, variationId, camera);
        _canModelRotate = _autoRotating = !InteriorDefine.NonRotateSetTypes.Contains(kind);
        if (!_canModelRotate)
            ResetTurning();
    }

    public void ResetTurning()
    {
        _viewer?.ResetRotateToIdentity();
        _rotDirection = 1;
    }

    protected override void OnEnable() =>
        Gestures.Listen(this, fingerDown: OnFingerDown, fingerUp: OnFingerUp, dragBegin: OnFingerDragBegin, dragMove: OnFingerDragMove, dragEnd: OnFingerDragEnd);

    protected override void OnFrame()
    {
        if (_autoRotating && _viewer && !_viewer.IsRotating)
            _viewer.Rotate(Vector3.UnitY, AutoRotateDegree * _rotDirection * Time.Delta);
    }

    void OnFingerDown(int finger, Vector2 at)
    {
        if (!IsModelTouched)
            return;
        (_userRotated, _autoRotated, _autoRotating) = (_viewer!.IsRotating, _autoRotating, false);
        _viewer.StopRotate();
    }

    void OnFingerUp(int finger, Vector2 at, float heldFor)
    {
        if (IsModelTouched)
            _autoRotating = !_userRotated && !_autoRotated;
    }

    void OnFingerDragBegin(int finger, Vector2 at, Vector2 start)
    {
        if (IsModelTouched)
            (_rotateModel, _userRotated, _fingerMoveDelta) = (true, true, default);
    }

    void OnFingerDragMove(int finger, Vector2 at, Vector2 delta)
    {
        if (!_rotateModel)
            return;
        (_fingerMoveDelta, _rotDirection) = (delta, delta.X > 0 ? -1 : 1);
        _viewer!.Rotate(Vector3.UnitY, -DegreesPerPixel * delta.X);
    }

    /// <summary>Only a finger that is still moving flings it.</summary>
    void OnFingerDragEnd(int finger, Vector2 at)
    {
        if (_rotateModel && Input.Fingers.Any(one => one.Id == finger && one.Delta != Vector2.Zero))
            _viewer!.SetRotate(_fingerMoveDelta.Length(), _rotDirection);
        _rotateModel = false;
    }
}
