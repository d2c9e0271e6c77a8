/*
 * Shows the chosen furniture model as a picture and turns it. Attach connects the viewer, and
 * ShowModel puts a piece into it and decides whether that kind may turn. From then on OnFrame
 * turns it, while the finger handlers stop, restart or spin it. They share a few flags, so what
 * lifting the finger does depends on what touching and dragging have set before.
 */
using System.Numerics;

namespace Veylorn;

// The model turns by itself. A tap stops or starts that, a drag spins it.
public abstract partial class PanelInteriorBase
{
    /// <summary>
    /// Scaled by the frame time, 30 degrees a second makes a full turn in 12 seconds. A drag of 10
    /// pixels turns the model by 7 degrees.
    /// </summary>
    const float AutoRotateDegree = 30, DegreesPerPixel = 0.7f;

    [Ui] Picture _interiorTexture;
    [Ui] Collider _panelModelCollider;

    CharaModelWithRenderTexture? _viewer;
    bool _canModelRotate, _autoRotating, _rotateModel, _resumesTurning;
    int _rotDirection = 1;
    Vector2 _fingerMoveDelt;

    bool IsModelTouched => _viewer && IsActive && _canModelRotate && UiCamera.LastHit == _panelModelCollider;

    protected override void OnEnable()
    {
        Gestures.Listen(this, fingerDown: OnFingerDown, fingerUp: OnFingerUp, dragBegin: OnFingerDragBegin, dragMove: OnFingerDragMove, dragEnd: OnFingerDragEnd);
    }

    protected override void OnFrame()
    {
        // Waits while the viewer is still spinning from a drag, so the two motions don't add up.
        if (_autoRotating && _viewer is { IsRotating: false })
            _viewer.Rotate(Vector3.UnitY, AutoRotateDegree * _rotDirection * Time.Delta);
    }

    void Attach(CharaModelWithRenderTexture? viewer)
    {
        // A viewer that already has its render texture isn't set up again. Null detaches the
        // viewer and hides the picture.
        if ((_viewer = viewer) is not null && viewer!.GetRenderTexture() is null)
            viewer.InitData(_interiorTexture.Width, _interiorTexture.Height);
        (_interiorTexture.Texture, _interiorTexture.Enabled) = (viewer?.GetRenderTexture(), viewer is not null);
    }

    void ShowModel(InteriorEntry entry)
    {
        _viewer?.CreateInteriorModel(entry.Group.type, entry.Info.group_id, entry.Info.variation_id, CharaModelWithRenderTexture.CameraType.Default);
        _canModelRotate = _autoRotating = !InteriorDefine.NonRotateSetTypes.Contains(entry.Group.type);
        if (!_canModelRotate)
            ResetTurning();
    }

    void ResetTurning()
    {
        _viewer?.ResetRotateToIdentity();
        _rotDirection = 1;
    }

    /// <summary>
    /// Both flags are worked out from the state before the touch. A turning model stops and stays
    /// so, a resting one starts when the finger lifts, and one spinning from a drag is merely
    /// stopped.
    /// </summary>
    void OnFingerDown(int finger, Vector2 at)
    {
        if (!IsModelTouched)
            return;
        (_resumesTurning, _autoRotating) = (!_autoRotating && !_viewer!.IsRotating, false);
        _viewer!.StopRotate();
    }

    void OnFingerUp(int finger, Vector2 at, float heldFor)
    {
        if (IsModelTouched)
            _autoRotating = _resumesTurning;
    }

    void OnFingerDragBegin(int finger, Vector2 at, Vector2 start)
    {
        // A drag isn't a tap, so lifting the finger afterwards mustn't start the turning.
        if (IsModelTouched)
            (_rotateModel, _resumesTurning, _fingerMoveDelt) = (true, false, default);
    }

    void OnFingerDragMove(int finger, Vector2 at, Vector2 delta)
    {
        // Goes by the flag from the drag's beginning, so the drag still works once the finger has
        // left the model.
        if (!_rotateModel)
            return;
        (_fingerMoveDelt, _rotDirection) = (delta, delta.X > 0 ? -1 : 1);
        _viewer!.Rotate(Vector3.UnitY, -DegreesPerPixel * delta.X);
    }

    void OnFingerDragEnd(int finger, Vector2 at)
    {
        // The last movement sets the spin: (3, 4) gives a speed of 5, with the direction taken
        // from X. Without sideways movement at the end the model stays where it is.
        if (_rotateModel && _fingerMoveDelt.X != 0)
            _viewer!.SetRotate(_fingerMoveDelt.Length(), _rotDirection);
        _rotateModel = false;
    }
}
