using System.Numerics;

namespace Veylorn.Engine;

/// <summary>
/// Fingers, the back key and typed text. The host, a window or a <see cref="Stage"/>, calls the methods of the first
/// half whenever something happens; the game reads the rest, which changes once a frame.
/// </summary>
public static class Input
{
    readonly record struct Raw(int Finger, FingerPhase Phase, Vector2 At, bool IsTwin = false);

    /// <summary>Each finger is this far from the mouse when the right button stands in for two.</summary>
    const float TwinDistance = 40;
    const int WheelFrames = 4;

    static readonly List<Raw> Waiting = [];
    static readonly List<Finger> Down = [];
    static readonly HashSet<int> HeldBack = [];
    // Text and keys in the order in which they came: Enter after a word takes the whole word.
    static readonly Queue<(string? Text, EditKey Key)> Typed = new();
    static bool _backNext;
    static float _wheel, _spread;
    static int _wheelFrames;
    static Vector2 _wheelAt;

    public static void Press(int finger, Vector2 at) => Waiting.Add(new(finger, FingerPhase.Began, at));
    public static void Move(int finger, Vector2 at) => Waiting.Add(new(finger, FingerPhase.Moved, at));
    public static void Release(int finger, Vector2 at) => Waiting.Add(new(finger, FingerPhase.Ended, at));
    /// <summary>The system took the touch away.</summary>
    public static void Cancel(int finger) => Waiting.Add(new(finger, FingerPhase.Cancelled, default));

    /// <summary>The right mouse button: two fingers side by side.</summary>
    public static void SecondButton(FingerPhase phase, Vector2 at) => AddTwins(phase, at, TwinDistance);

    static void AddTwins(FingerPhase phase, Vector2 middle, float distance)
    {
        Waiting.Add(new(0, phase, middle - new Vector2(distance, 0), IsTwin: true));
        Waiting.Add(new(1, phase, middle + new Vector2(distance, 0), IsTwin: true));
    }

    /// <summary>The mouse wheel: it moves the list under the pointer, and elsewhere pinches around it. Positive notches go up, or spread the fingers.</summary>
    public static void Wheel(float notches, Vector2 at)
    {
        _wheel += notches;
        _wheelAt = at;
    }

    /// <summary>Escape, or a phone's back key.</summary>
    public static void Back() => _backNext = true;

    /// <summary>Finished text, also what an input method composed, or what was pasted.</summary>
    public static void Type(string text) => Typed.Enqueue((text ?? "", default));

    public static void Edit(EditKey key) => Typed.Enqueue((null, key));

    /// <summary>Where the mouse is, pressed or not; null while it is elsewhere, and where there is none.</summary>
    public static Vector2? Mouse { get; set; }

    /// <summary>How the device is held; null where no sensor tells it.</summary>
    public static Gyroscope? Gyroscope { get; set; }

    /// <summary>The fingers on the screen, in the order in which they came, with those that left in this frame.</summary>
    public static IReadOnlyList<Finger> Fingers => Down;

    /// <summary>The back key was pressed since the last frame; true for the whole frame.</summary>
    public static bool BackPressed { get; private set; }

    /// <summary>Whether a finger began on this object or on something below it and is still down.</summary>
    public static bool IsPressed(SceneObject? on)
    {
        if (on is null)
            return false;
        foreach (var finger in Down)
            if (finger.IsDown && finger.Hit is { } hit && hit.Object.IsBelow(on))
                return true;
        return false;
    }

    /// <summary>Whether a finger holds this object or something below it, or the mouse rests there.</summary>
    public static bool IsOver(SceneObject on) => IsPressed(on) || Mouse is { } at && Ui.HitTest(at)?.Object.IsBelow(on) == true;

    /// <summary>UI units for each pixel: every threshold is measured in UI units, whatever the window's size.</summary>
    public static float UnitsPerPixel => UiRoot.Current?.PixelSize ?? 640f / Screen.Height;

    internal static void Advance()
    {
        (BackPressed, _backNext) = (_backNext, false);
        Down.RemoveAll(static f => !f.IsDown);
        foreach (var finger in Down)
            (finger.Phase, finger.Delta, finger.Fresh) = (FingerPhase.Stationary, Vector2.Zero, true);
        TurnWheel();
        // Where one thing waits, all that the finger did after it waits, too: a release that overtook its press would leave the finger down for ever.
        HeldBack.Clear();
        for (var i = 0; i < Waiting.Count; i++)
            if (!HeldBack.Contains(Waiting[i].Finger) && Take(Waiting[i]))
                Waiting.RemoveAt(i--);
            else
                HeldBack.Add(Waiting[i].Finger);
        Down.ForEach(Touch.Rest);
        Gestures.Advance(Down);
        while (Typed.TryDequeue(out var typed))
            if (typed.Text is { } text)
                InputField.Selected?.Insert(text);
            else
                InputField.Selected?.Take(typed.Key);
    }

    /// <summary>A press and its release never share a frame: who polls would miss it. The release waits.</summary>
    static bool Take(Raw raw)
    {
        Finger? finger = null;
        foreach (var known in Down)
            if (known.Id == raw.Finger)
                finger = known;
        if (raw.Phase == FingerPhase.Began)
        {
            if (finger is not null)
                return finger.IsDown;
            finger = new(raw.Finger) { Position = raw.At, Start = raw.At, Since = Time.RealNow, IsTwin = raw.IsTwin };
            Down.Add(finger);
            Touch.Begin(finger);
            return true;
        }
        if (finger is not { IsDown: true })
            return true;
        if (!finger.Fresh)
            return false;
        if (raw.Phase != FingerPhase.Cancelled)
        {
            finger.Delta += raw.At - finger.Position;
            finger.Position = raw.At;
        }
        finger.Phase = raw.Phase;
        if (finger.Delta != Vector2.Zero)
            Touch.Move(finger);
        if (!finger.IsDown)
            Touch.End(finger);
        return true;
    }

    static void TurnWheel()
    {
        if (_wheel == 0 && _wheelFrames == 0)
            return;
        if (_wheelFrames == 0 && Ui.HitTest(_wheelAt)?.Object.GetAbove<ScrollView>() is { IsLive: true } list && list.Roll(_wheel))
        {
            _wheel = 0;
            return;
        }
        var phase = _wheelFrames == 0 ? FingerPhase.Began : FingerPhase.Moved;
        if (phase == FingerPhase.Began)
        {
            _spread = Screen.Width * 0.1f;
            _wheelFrames = WheelFrames;
        }
        else if (_wheel != 0)
        {
            _spread = Math.Max(4, _spread + _wheel * Screen.Width * 0.02f);
            (_wheel, _wheelFrames) = (0, WheelFrames);
        }
        else if (--_wheelFrames == 0)
            phase = FingerPhase.Ended;
        AddTwins(phase, _wheelAt, _spread / 2);
    }

    internal static void Reset()
    {
        Waiting.Clear();
        Down.Clear();
        Typed.Clear();
        Touch.Reset();
        (BackPressed, _backNext, _wheel, _wheelFrames, Mouse) = (false, false, 0, 0, null);
    }
}

/// <summary>Keys that work on the text of the selected input field.</summary>
public enum EditKey { Backspace, Delete, Left, Right, Home, End, Submit, Cancel }
