using System.Numerics;

namespace Veylorn;

/// <summary>
/// Two fingers zoom a map within limits. One finger drags nothing meanwhile, and for a moment afterwards taps are to be
/// ignored, since the last finger to leave looks like one.
/// </summary>
public sealed class PinchZoom : Component
{
    public enum PinchStatus { None, Move }

    const float QuietSeconds = 0.2f;

    public SceneObject? _nullScaleObject, _transClip;
    public Panel? _panelClip;
    public DragHandle? _dragObject;
    public Collider? _collider;
    public float _min = 0.9f, _max = 1.1f;

    readonly List<SceneObject> _colliderObjList = [];
    PinchStatus _status;
    float _pinchLength, _startScale, _noTouchTimer;
    Vector3 _startPos;

    /// <summary>A touch of this object may begin a pinch, too.</summary>
    public void AddColliderObject(SceneObject obj) => _colliderObjList.Add(obj);

    /// <summary>A pinch is going on or has only just ended: what looks like a tap is none.</summary>
    public bool IsPinchZoom() => _noTouchTimer > 0 || _status != PinchStatus.None;
    public PinchStatus GetPinchStatus() => _status;

    public void SetStatus(PinchStatus status)
    {
        if (_status == status)
            return;
        _status = status;
        if (_dragObject)
            _dragObject.Enabled = status == PinchStatus.None;
    }

    protected override void OnFrame()
    {
        if (!_nullScaleObject)
            return;
        _noTouchTimer = Math.Max(0, _noTouchTimer - Time.Delta);
        var fingers = Input.Fingers;
        if (fingers.Count < 2 || !IsPressed())
        {
            // Also when both fingers left in the same frame, as a mouse's always do.
            if (_status == PinchStatus.Move)
                _noTouchTimer = QuietSeconds;
            SetStatus(PinchStatus.None);
            return;
        }
        var length = Vector2.Distance(fingers[0].Position, fingers[1].Position);
        if (_status == PinchStatus.None)
            (_pinchLength, _startScale, _startPos) = (length, _nullScaleObject.LocalScale.X, _transClip?.LocalPosition ?? default);
        else if (fingers[0].Phase is FingerPhase.Moved or FingerPhase.Stationary)
            Zoom(length);
        else
        {
            SetStatus(PinchStatus.None);
            return;
        }
        SetStatus(PinchStatus.Move);
    }

    bool IsPressed() => _collider is { IsPressed: true } || _colliderObjList.Exists(Input.IsPressed);

    void Zoom(float length)
    {
        if (_pinchLength <= 0)
            return;
        var scale = Math.Max(_min, Math.Min(_max, length * _startScale / _pinchLength));
        _nullScaleObject!.LocalScale = new(scale, scale, _nullScaleObject.LocalScale.Z);
        if (!_transClip)
            return;
        var place = _startPos * (scale / _startScale);
        _transClip.LocalPosition = place with { Z = _transClip.LocalPosition.Z };
        _panelClip?.ConstrainToBounds(_transClip);
    }
}
