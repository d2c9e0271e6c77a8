/*
 * Turns finger gestures into camera moves and furniture moves. OnFingerDragBegin decides once per
 * drag whether the finger holds the selected piece or the view, and the drag moves follow that
 * choice until the end. A two-finger gesture takes the drag away, and a pinch silences turning.
 * View changes end in Pose, which also updates the walls and the lowest angle, and nearly every
 * handler first asks IsTapOpCancel whether the room takes input now.
 */
using System.Numerics;
using static Veylorn.InteriorUserData;

namespace Veylorn;

// One finger slides the view or a piece, two turn it or zoom.
public sealed partial class HeadquartersCameraCtrl
{
    const float _dragMaxLen = 4, TurnShare = 0.3f, LeastTurn = 0.3f, PinchShare = 0.16f;

    readonly RayHit[] _raycastHitArray = new RayHit[64];
    bool _twoFingerRotOp, _twoFingerPinchOp, _enableDrag = true;
    float _pinchLen, _pinch12Len;
    /// <summary>
    /// The finger that owns the drag, or -1 for none; other fingers can neither move nor end it.
    /// </summary>
    int _fingerIndex = -1;

    /// <summary>From the finger to the foot of the piece that it drags.</summary>
    Vector2 _grip;
    /// <summary>
    /// Null while the drag slides the view.
    /// </summary>
    InteriorObject? _singleDragStartInterior;

    public bool TwoFingerOp => _twoFingerRotOp || _twoFingerPinchOp;
    public bool IsFingerDrag => _fingerIndex >= 0;

    public void EnableDrag(bool flag) => _enableDrag = flag;

    /// <summary>Hands the pieces under a point of the screen to the test, the nearest first, until it answers false.</summary>
    public void GetTapInteriorObject(Vector2 fingerPos, Func<RayHit, InteriorObject, bool> func)
    {
        // Hits that belong to no piece are passed over without asking the test.
        foreach (var hit in InteriorManager.HitsAt(_camera, fingerPos, _camera.Far * 1.2f, _raycastHitArray))
            if (InteriorManager.searchParentInteriorObject(hit.Object) is { } piece && !func(hit, piece))
                return;
    }

    protected override void OnEnable()
    {
        Gestures.Listen(this, tap: OnFingerTap, dragBegin: OnFingerDragBegin, dragMove: OnFingerDragMove, dragEnd: OnFingerDragEnd);
        // These are added by hand, so each one needs its counterpart in OnDisable, or handlers
        // would pile up with every enabling.
        Gestures.TwoFingerDragBegin += OnTwoFingerDragBegin;
        Gestures.TwoFingerDragMove += OnTwoFingerDragMove;
        Gestures.TwoFingerDragEnd += OnTwoFingerDragEnd;
        Gestures.PinchBegin += OnPinchBegin;
        Gestures.PinchMove += OnPinchMove;
        Gestures.PinchEnd += OnPinchEnd;
    }

    protected override void OnDisable()
    {
        Gestures.TwoFingerDragBegin -= OnTwoFingerDragBegin;
        Gestures.TwoFingerDragMove -= OnTwoFingerDragMove;
        Gestures.TwoFingerDragEnd -= OnTwoFingerDragEnd;
        Gestures.PinchBegin -= OnPinchBegin;
        Gestures.PinchMove -= OnPinchMove;
        Gestures.PinchEnd -= OnPinchEnd;
    }

    bool IsTapOpCancel() => !_parentManager || !_parentManager.IsCameraOperationMode() || _parentManager.IsTouchOnInterface
        || InteriorEditManager.Instance is { IsInteriorLoading: true } || SeqHeadquarters.Instance is not { IsIdle: true };

    void OnFingerTap(int finger, Vector2 at)
    {
        if (!IsTapOpCancel())
            GetTapInteriorObject(at, static (hit, piece) =>
            {
                // Answering false at once leaves the tap to the nearest piece alone.
                piece.OnTapInterior(hit.Point, piece);
                return false;
            });
    }

    void OnFingerDragBegin(int finger, Vector2 at, Vector2 start)
    {
        if (IsTapOpCancel() || !_enableDrag || TwoFingerOp || _mode == Mode.Chara || IsFingerDrag)
            return;
        (_fingerIndex, _singleDragStartInterior) = (finger, null);
        // Leaving here keeps the finger index but no piece, so the drag slides the view; a
        // selected rug ends here too.
        if (InteriorEditManager.Instance is not { SelectInterior: { IsRugInteriorType: false } selected } editor || !editor.GetEnable())
            return;
        // The search goes on past other pieces until it meets the selected one, so that can be
        // grabbed even behind something.
        if (editor.IsMoveMode || editor.IsSelectMode)
            GetTapInteriorObject(start, (_, piece) => (_singleDragStartInterior = piece == selected ? piece : null) is null);
        if (!_singleDragStartInterior)
            return;
        if (editor.IsSelectMode)
            editor.TouchMoveMode();
        // With the foot at (300, 400) and the finger down at (320, 380) the grip is (-20, 20).
        // Adding it on each move keeps the piece from jumping to the finger.
        _grip = _camera.WorldToScreen(selected.Object.Position).AsVector2() - start;
    }

    void OnFingerDragMove(int finger, Vector2 at, Vector2 delta)
    {
        // The drag isn't resumed when the second finger lifts; a new one must begin.
        if (TwoFingerOp)
            _fingerIndex = -1;
        if (finger != _fingerIndex || IsTapOpCancel())
            return;
        // A floor piece is tested at its foot, finger plus grip, and may land on the floor or on
        // another piece that carries things. A wall piece is tested right under the finger, and
        // floor beside a wall will do as well.
        if (_singleDragStartInterior is not { } dragged)
            Slide(delta * Input.UnitsPerPixel);
        else if (dragged.IsFloorInteriorType)
            DropOnFirst(at + _grip, (_, piece) => piece.Entry.pl == InteriorPlace.Floor
                || piece != dragged && piece is { Entry.pl: >= InteriorPlace.OnFloor and <= InteriorPlace.OnCenterWall, IsInteriorOnInterior: true });
        else if (dragged.IsWallInteriorType)
            DropOnFirst(at, static (hit, piece) => piece.Entry.pl == InteriorPlace.Wall
                || piece.Entry.pl == InteriorPlace.Floor && InteriorManager.Instance is { } room && room.IsFloorByWall(room.Convert3DtoRoom2D(hit.Point)));
    }

    void OnFingerDragEnd(int finger, Vector2 at)
    {
        if (finger == _fingerIndex)
            _fingerIndex = -1;
    }

    /// <summary>
    /// A hit that is refused passes the search on to the next one behind it, so the first that
    /// accepts gets the piece.
    /// </summary>
    void DropOnFirst(Vector2 at, Func<RayHit, InteriorObject, bool> takes) => GetTapInteriorObject(at, (hit, piece) =>
    {
        if (!takes(hit, piece))
            return true;
        piece.TapPositionInteriorMove(_singleDragStartInterior, hit.Point, piece, isAnim: true);
        return false;
    });

    void Slide(Vector2 way)
    {
        // The way is turned with the camera, so the slide keeps its direction on the screen. The
        // pivot stays within -5.5 to 5.5 across and -4 to 7 in depth.
        var to = _nullCamera.Position + Vector3.Transform(new Vector3(way.X * 0.01f, 0, way.Y * 0.02f), Angles.About(Vector3.UnitY, _nowPosition.AngleH));
        _nullCamera.Position = Vector3.Clamp(to, new(-_dragMaxLen - 1.5f, 0, -_dragMaxLen), new(_dragMaxLen + 1.5f, 0, _dragMaxLen + 3));
        // The angles are unchanged, but walls and lift depend on where the camera now stands.
        Pose(_nowPosition);
    }

    void OnTwoFingerDragBegin(Vector2 at) => _twoFingerRotOp = !IsTapOpCancel();
    void OnTwoFingerDragEnd(Vector2 at) => _twoFingerRotOp = false;

    void OnTwoFingerDragMove(Vector2 at, Vector2 delta)
    {
        if (!_twoFingerRotOp || _twoFingerPinchOp || IsTapOpCancel())
            return;
        // A drag over 30% of the screen's width turns 90 degrees: on 1000 pixels, 30 give a share
        // of 0.1 and so 9 degrees.
        var (h, v, least, share) = (_nowPosition.AngleH, _nowPosition.AngleV, GetAngleMinV(), delta / (TurnShare * Screen.Size));
        if (MathF.Abs(delta.X) > LeastTurn)
            h = Math.Clamp(h + share.X * 2 * MostAngleH, -MostAngleH, MostAngleH);
        // The range starts at 15 degrees over the floor and at 5 outside, so over the floor a
        // share of 0.1 lowers the view by 7.
        if (MathF.Abs(delta.Y) > LeastTurn)
            v = Math.Clamp(v - share.Y * (MostAngleV - least), least, MostAngleV);
        Pose(_nowPosition with { AngleH = h, AngleV = v });
    }

    /// <summary>It counts from where the fingers came down, or one notch of the wheel would do nothing.</summary>
    void OnPinchBegin(Vector2 a, Vector2 b)
    {
        var apart = Input.Fingers is [var first, var second, ..] ? Vector2.Distance(first.Start, second.Start) : Vector2.Distance(a, b);
        (_twoFingerPinchOp, _pinch12Len, _pinchLen) = (!IsTapOpCancel(), apart, _nowPosition.Length);
    }

    void OnPinchEnd(Vector2 a, Vector2 b) => _twoFingerPinchOp = false;

    void OnPinchMove(Vector2 a, Vector2 b)
    {
        // Measured from the start of the pinch, so closing the fingers again restores the length.
        // On a width of 1000 the full range takes 160 pixels: from length 20 in the bird's-eye
        // view, 80 pixels further apart give 20 - 6.5 = 13.5.
        if (_twoFingerPinchOp && !IsTapOpCancel())
            AdjustCameraLength(_pinchLen + (_pinch12Len - Vector2.Distance(a, b)) / (PinchShare * Screen.Width) * (MaxLength - MinLength));
    }
}
