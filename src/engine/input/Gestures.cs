using System.Numerics;

namespace Veylorn.Engine;

/// <summary>
/// What the fingers mean, anywhere on the screen. Points are pixels from the bottom left. The interface has had the
/// touch before: <see cref="UiCamera.LastHit"/> tells what it met.
/// </summary>
public static class Gestures
{
    // Two fingers were down together: neither may tap any more, even when one has left.
    static bool _pair;
    static bool _followed;
    static float _distance;
    static Vector2 _middle;
    static bool _pinching, _turning;

    public static bool Enabled { get; set; } = true;

    /// <summary>Lets a finger begin (true) or keeps it from every listener here: finger and point.</summary>
    public static Func<int, Vector2, bool>? Filter { get; set; }

    public static event Action<int, Vector2>? FingerDown;
    /// <summary>Finger, point, and how many seconds it was held.</summary>
    public static event Action<int, Vector2, float>? FingerUp;
    public static event Action<int, Vector2>? Tap;
    /// <summary>Finger, point, and where it came down.</summary>
    public static event Action<int, Vector2, Vector2>? DragBegin;
    /// <summary>Finger, point, and the way since the last frame.</summary>
    public static event Action<int, Vector2, Vector2>? DragMove;
    public static event Action<int, Vector2>? DragEnd;

    /// <summary>Two fingers that move together: the point between them.</summary>
    public static event Action<Vector2>? TwoFingerDragBegin;
    /// <summary>The point between them, and the way since the last frame.</summary>
    public static event Action<Vector2, Vector2>? TwoFingerDragMove;
    public static event Action<Vector2>? TwoFingerDragEnd;

    /// <summary>Two fingers that move apart or together: both points.</summary>
    public static event Action<Vector2, Vector2>? PinchBegin;
    public static event Action<Vector2, Vector2>? PinchMove;
    public static event Action<Vector2, Vector2>? PinchEnd;

    static readonly HashSet<int> Refused = [], Dragged = [];

    /// <summary>Somebody waits for a tap wherever it lands, also on what hears nothing itself.</summary>
    internal static bool HearTaps => Tap is not null || FingerDown is not null || FingerUp is not null;

    /// <summary>For a component's <c>OnEnable</c>: it hears of these until it is disabled.</summary>
    public static void Listen(Component owner, Action<int, Vector2>? fingerDown = null, Action<int, Vector2, float>? fingerUp = null, Action<int, Vector2>? tap = null,
        Action<int, Vector2, Vector2>? dragBegin = null, Action<int, Vector2, Vector2>? dragMove = null, Action<int, Vector2>? dragEnd = null)
    {
        (FingerDown, FingerUp, Tap) = (FingerDown + fingerDown, FingerUp + fingerUp, Tap + tap);
        (DragBegin, DragMove, DragEnd) = (DragBegin + dragBegin, DragMove + dragMove, DragEnd + dragEnd);
        owner.Withdraw += () =>
        {
            (FingerDown, FingerUp, Tap) = (FingerDown - fingerDown, FingerUp - fingerUp, Tap - tap);
            (DragBegin, DragMove, DragEnd) = (DragBegin - dragBegin, DragMove - dragMove, DragEnd - dragEnd);
        };
    }

    internal static void Advance(List<Finger> fingers)
    {
        for (var i = 0; i < fingers.Count; i++)
            Advance(fingers[i], fingers.Count > 1);
        AdvancePair(fingers);
    }

    static void Advance(Finger finger, bool several)
    {
        var (id, at) = (finger.Id, finger.Position);
        if (finger.Phase == FingerPhase.Began && (!Enabled || finger.IsUnmeant || Filter?.Invoke(id, at) == false))
            Refused.Add(id);
        if (Refused.Contains(id))
        {
            if (!finger.IsDown)
                Refused.Remove(id);
            return;
        }
        switch (finger.Phase)
        {
            case FingerPhase.Began:
                // Still there when a listener failed at the end of the last drag.
                Dragged.Remove(id);
                FingerDown?.Invoke(id, at);
                return;
            case FingerPhase.Stationary:
                return;
        }
        if (!several && finger.Dragging && finger.Delta != Vector2.Zero)
        {
            if (Dragged.Add(id))
                DragBegin?.Invoke(id, at, finger.Start);
            DragMove?.Invoke(id, at, finger.Delta);
        }
        if (finger.IsDown)
            return;
        FingerUp?.Invoke(id, at, finger.Held);
        if (Dragged.Remove(id))
            DragEnd?.Invoke(id, at);
        else if (finger is { Phase: FingerPhase.Ended, Dragging: false } && !several && !_pair)
            Tap?.Invoke(id, at);
    }

    static void AdvancePair(List<Finger> fingers)
    {
        if (fingers.Count < 2 || Refused.Count > 0)
        {
            // The last finger of a pair leaves without a tap.
            _pair = _pair && fingers.Exists(static f => f.IsDown);
            _followed = false;
            return;
        }
        var (a, b) = (fingers[0].Position, fingers[1].Position);
        var (middle, distance) = ((a + b) / 2, Vector2.Distance(a, b));
        if (!_followed)
        {
            (_pair, _followed, _middle, _distance) = (true, true, middle, distance);
            return;
        }
        var slop = Touch.Slop / Input.UnitsPerPixel;
        if (!_turning && Vector2.Distance(middle, _middle) > slop)
        {
            _turning = true;
            TwoFingerDragBegin?.Invoke(_middle);
        }
        if (!_pinching && MathF.Abs(distance - _distance) > slop)
        {
            _pinching = true;
            PinchBegin?.Invoke(a, b);
        }
        if (_turning && middle != _middle)
        {
            TwoFingerDragMove?.Invoke(middle, middle - _middle);
            _middle = middle;
        }
        if (_pinching && distance != _distance)
        {
            PinchMove?.Invoke(a, b);
            _distance = distance;
        }
        if (fingers[0].IsDown && fingers[1].IsDown)
            return;
        if (_turning)
            TwoFingerDragEnd?.Invoke(middle);
        if (_pinching)
            PinchEnd?.Invoke(a, b);
        _turning = _pinching = _followed = false;
    }

    internal static void Reset()
    {
        Enabled = true;
        Filter = null;
        _pair = false;
        _followed = false;
        _pinching = false;
        _turning = false;
        Refused.Clear();
        Dragged.Clear();
        FingerDown = Tap = DragEnd = null;
        FingerUp = null;
        DragBegin = DragMove = null;
        TwoFingerDragBegin = TwoFingerDragEnd = null;
        TwoFingerDragMove = PinchBegin = PinchMove = PinchEnd = null;
    }
}
